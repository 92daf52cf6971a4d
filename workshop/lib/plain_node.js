// Recipes run on Debian's own Node, 18. A newer one forgets here what that lacks, so that whoever uses it is told at once.
for (const name of ['toReversed', 'toSorted', 'toSpliced', 'with']) {
  delete Array.prototype[name];
  delete Object.getPrototypeOf(Int8Array.prototype)[name];
}
for (const name of ['difference', 'intersection', 'isSubsetOf', 'isSupersetOf', 'symmetricDifference', 'union'])
  delete Set.prototype[name];
for (const name of ['isWellFormed', 'toWellFormed']) delete String.prototype[name];
delete Object.groupBy;
delete Map.groupBy;
delete Array.fromAsync;
delete Promise.withResolvers;
