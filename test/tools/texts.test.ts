/*
 * Checks the texts and their tables from the Chinese source to the finished site: which part of
 * the site brings which text, whether the typeface has all letters, and whether the translators'
 * tables and translations still match their sources. Most tests go through the real texts; those
 * for `renew` and `faultOf` also use small made-up ones, to show each outcome.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { filesIn } from '../../tools/plugins/files';
import { sliceLetters } from '../../tools/plugins/letters';
import { allTexts, LANGUAGES, textFile, withTraditional } from '../../tools/plugins/texts';
import { cutTexts } from '../../tools/plugins/translations';
import { faultOf, renew, rowsFor, tableOf } from '../../tools/text/copies';

test('in the finished site a folder of levels brings its own texts, and the start only those of the screens', () => {
  const { atStart, parts } = cutTexts();
  const english = (texts: { en?: string }[] = []) => texts.map(({ en }) => en);
  const all = allTexts();
  // The English is looked up by its Chinese, so a better translation doesn't break this test.
  const [hint, line, task] = ['牵着她，走到车门旁边。', '您好，闪电快车。', '拖动物件'].map(zh => all.get(zh)!.en);
  expect(english(parts.get('levels/stories/01_02'))).toEqual(expect.arrayContaining([hint, line]));
  expect(english(parts.get('levels/stories/01_01'))).toContain(task);
  expect(english(atStart)).toContain('Energy');
  expect(english(atStart)).not.toContain(hint);
});

test('every character of a language is in one slice of its typeface, and English needs only the first', () => {
  const slices = sliceLetters();
  expect(slices[0]!.letters).toEqual(expect.arrayContaining([...'Kestrin’s 50…']));
  const texts = [...allTexts().values()].map(withTraditional);
  const missing = (['zh', ...LANGUAGES] as const).flatMap(language => {
    // A language has its own slices and the latin ones, as its texts mix both.
    const letters = slices.filter(({ script }) => ['latin', language].includes(script)).flatMap(slice => slice.letters);
    const all = new Set(letters);
    // The set drops repeated letters, so equal sizes prove that no letter stands in two slices.
    expect(all.size, language).toBe(letters.length);
    return texts.flatMap(text => [...(text[language] ?? '')]).filter(letter => !all.has(letter));
  });
  expect(missing).toEqual([]);
});

test.each(LANGUAGES)('the tables in %s stand beside the Chinese and English of today', language => {
  // A table without rows has no file. The lists are compared whole, so a file left over from an
  // earlier text fails as well as a missing one.
  const files = [...rowsFor(language)].filter(([, rows]) => rows.length);
  const advice = 'run `npm run texts`';
  expect(filesIn(textFile(language, ''), '.tsv'), advice).toEqual(files.map(([name]) => textFile(language, name)));
  for (const [name, rows] of files) {
    const file = textFile(language, name);
    expect(readFileSync(file, 'utf8'), `${file}: ${advice}`).toBe(tableOf(rows));
  }
});

test('translations follow their texts, are marked when the Chinese changes, and stand once', () => {
  const line = (where: string, what: string, zh: string, more = {}) => ({ where, what, zh, ...more });
  // `搬来的` stands in both files but gets one row, in the first, where `(+1)` counts its other
  // place. Translators thus see it once.
  const sources = new Map([
    ['a.tsv', [line('-1', 'title', '新的'), line('-1', 'hint', '搬来的'), line('-1', 'win', '还没有')]],
    ['b.tsv', [line('-2', 'title', '搬来的'), line('-2', 'win', '改过的')]],
  ]);
  // One row for each fate: the first moves to `a.tsv` with its text, the second keeps its place
  // but its Chinese has changed, so `alt` is marked `(old)`, and the third is dropped because its
  // text is gone.
  const german = [
    line('-2 (+1)', 'title', '搬来的', { de: 'umgezogen' }),
    line('-2', 'win', '没改的', { de: 'alt' }),
    line('-3', 'title', '没有了', { de: 'weg' }),
  ];
  // The last argument brings the English, which fills the `en` column beside the Chinese it
  // belongs to.
  const renewed = renew('de', sources, german, [line('-1', 'title', '新的', { en: 'new' })]);
  expect([...renewed.values()].map(tableOf)).toEqual([
    'where\twhat\tzh\ten\tde\n-1\ttitle\t新的\tnew\t\n-1 (+1)\thint\t搬来的\t\tumgezogen\n-1\twin\t还没有\t\t\n',
    'where\twhat\tzh\ten\tde\n-2\twin\t改过的\t\t(old) alt\n',
  ]);
});

test('every translation has the places, pictures and divisions of the Chinese, and no lone dots', () => {
  const faults = LANGUAGES.flatMap(language =>
    [...allTexts().values()].flatMap(({ zh, [language]: text }) => {
      // A text that isn't translated yet is no fault here.
      const fault = text && faultOf(zh, text);
      return fault ? `${language} "${text}" ${fault}` : [];
    }),
  );
  expect(faults).toEqual([]);
  expect(faultOf('获得%s', 'You got it')).toBe('needs %s, and has none');
  expect(faultOf('今天<img src=sleepy/>', 'today <img src=happy/>')).toMatch('sleepy');
  // The dots stand alone between two spaces, which is a fault. In the next line they are joined to
  // the word that follows, which is allowed.
  expect(faultOf('好的……下周一见。', 'Schön … bis Montag.')).toMatch('…');
  expect(faultOf('……好。', '…helfen.')).toBeUndefined();
});
