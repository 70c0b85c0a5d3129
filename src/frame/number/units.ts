const letters = [...'abcdefghijklmnopqrstuvwxyz'];

/** The words for 1, a thousand, a million and so on: a blank, K, M, B, T, then "aa" to "oz". */
export const units = [
  ' ',
  ...['K', 'M', 'B', 'T'],
  ...letters.slice(0, letters.indexOf('o') + 1).flatMap(first => letters.map(second => first + second)),
];
