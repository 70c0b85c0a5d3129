import { expect, test } from 'vitest';
import { Language, packTexts } from '../../src/data/Language';
import { translate } from '../../src/data/texts';
import { sliceLetters } from '../../tools/plugins/letters';
import { allTexts, levelIn } from '../../tools/plugins/texts';
import { cutTexts } from '../../tools/plugins/translations';

test('in the finished site a level brings its own texts, and the start only those of the screens', () => {
  const { byModule, atStart } = cutTexts();
  const english = (texts: { en?: string }[]) => texts.map(({ en }) => en);
  const story = english([...byModule].find(([file]) => levelIn(file) === '-story01_02')![1]);
  const all = allTexts();
  const [hint, line] = ['牵着她，走到车门旁边。', '您好，闪电快车。'].map(zh => all.get(zh)!.en);
  expect(story).toEqual(expect.arrayContaining([hint, line]));
  expect(english(atStart)).toContain('Energy');
  expect(english(atStart)).not.toContain(hint);
});

test('the texts that a level brings are shown at once, and after a change of language', () => {
  Language.instance.lan = 'en';
  packTexts([{ zh: '一只新来的猫', en: 'A new cat', tw: '一隻新來的貓' }]);
  expect(translate('一只新来的猫')).toBe('A new cat');
  Language.instance.lan = 'tw';
  expect(translate('一只新来的猫')).toBe('一隻新來的貓');
});

test('every character but the Korean ones is in one slice of the typeface, and English needs only the first', () => {
  const slices = sliceLetters().map(([, letters]) => letters);
  const all = new Set(slices.flat());
  const texts = [...allTexts().values()];
  expect(all.size).toBe(slices.flat().length);
  expect(
    [...new Set(texts.flatMap(({ ko: _, ...others }) => Object.values(others)).join(''))].filter(
      letter => !all.has(letter),
    ),
  ).toEqual([]);
  expect(slices[0]).toEqual(expect.arrayContaining([...'Kestrin’s 50…']));
});
