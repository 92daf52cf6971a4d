// Chinese: 一 and 不 change their tone depending on the next syllable, which the engine ignores.

/// What has a falling tone: any of these signs, or a syllable from the list of words ("hui4").
const falling =
  /^ *([下个份会位件做像再到动半去变后块够大对带让是换掉放更最样次气热照爱片用画看睡破站色被要见认记过这送遍道重错问饿]|[a-z]+4)/;
const ends = /^ *([^\p{Script=Han}a-z ]|$)/u;

export const read_chinese = text =>
  text
    .replace(/(?<!一 *)(\p{Script=Han}|[a-z]+\d)( *)一(?= *\1)/gu, '$1$2 yi5 ') // 点一点
    .replace(/(?<!第)[一不]/g, (word, at, line) => {
      const after = line.slice(at + 1);
      if (falling.test(after)) return word === '一' ? ' yi2 ' : ' bu2 ';
      return word === '不' || ends.test(after) ? word : ' yi4 ';
    });
