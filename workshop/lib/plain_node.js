// Recipes have to run on Debian's own Node, 18. This removes what it lacks from newer ones, so mistakes show at once.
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
