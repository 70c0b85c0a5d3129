/*
 * Checks how Chinese source texts become the texts of the current language, in labels on screen
 * and in plain lookups. Most tests switch the shared Language instance through speak and then read
 * what a label, formatStr or translate gives. Every test begins in Chinese, because that instance
 * and the device language outlive a single test.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Cfg, registered } from '../../src/data/Cfg';
import { Language } from '../../src/data/Language';
import { shelveTables } from '../../src/data/shelf';
import { formatStr, translate } from '../../src/data/texts';
import { device, Label, label, resources } from '../../src/engine';
import { Run } from '../run';

const language = Language.instance;
/**
 * Await this before reading a text: setting lan only begins the change, which is complete once the
 * resources are idle and one more turn of the event loop has passed.
 */
async function speak(code: string) {
  language.lan = code;
  await resources.idle();
  await new Promise(setImmediate);
}

beforeAll(() => Cfg.initBySingleJson());
beforeEach(async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  await speak('zh');
});

test('labels change with the language, however often and however they were written', async () => {
  const run = new Run();
  const show = (text: string | number) => run.show(label('text', text)).get(Label)!;
  const plain = show('提示');
  const made = show(formatStr('第%d关', 12));
  const number = show(7);
  // These 600 further results of the same format come between the label's text and the switch, so
  // '第12关' must still lead back to its format and its 12.
  for (let i = 0; i < 600; i++) formatStr('第%d关', i + 100);
  const all = () => [plain.text, made.text, number.text];
  expect(all()).toEqual(['提示', '第12关', '7']);
  await speak('en');
  expect(all()).toEqual(['Hint', 'Level 12', '7']);
  plain.text = formatStr('跳过');
  await speak('de');
  expect(plain.text).toBe('Auslassen');
  await speak('tw');
  expect(all()).toEqual(['跳過', '第12關', '7']);
  await speak('zh');
  expect(all()).toEqual(['跳过', '第12关', '7']);
});

// Values without a fitting placeholder are appended after a space, and placeholders without a
// value stay: '%d' with 1 and 2 gives '1 2', '%s%d' with 1 gives '1%d'. The '$&' row would fail if
// values went into String.replace as replacement patterns.
test.each([
  ['第%d关', [12], '第12关'],
  ['%d天%d时%d分%d秒', [1, 2, 3, 4], '1天2时3分4秒'],
  ['%ss', ['12'], '12s'],
  ['性感指数%d%', [57], '性感指数57%'],
  ['%d', ['x'], '%d x'],
  ['%s%d', [1], '1%d'],
  ['%d', [1, 2], '1 2'],
  ['开', ['a', 0], '开 a 0'],
  ['%s', ['$&'], '$&'],
])('"%s" with %j', (format, values, text) => {
  expect(formatStr(format, ...values)).toBe(text);
});

test.each([
  ['zh-CN', 'zh'],
  ['zh-Hant-HK', 'tw'],
  ['ja-JP', 'ja'],
  ['fr-FR', 'en'],
])('a device that speaks %s starts in %s', (code, lan) => {
  device.setLanguage(code);
  language.init();
  expect(language.lan).toBe(lan);
  device.setLanguage('zh-CN');
});

test('the game knows its languages, and no part of one', () => {
  expect(['en', 'fr', 'en/', 'en/levels', 'constructor'].filter(code => Cfg.Language.knows(code))).toEqual(['en']);
});

test('what came with a level is there when it is shown, and after each change of language', async () => {
  const files: Record<string, object> = {
    'texts/en/levels/new': { 新来的猫: 'A new cat' },
    'texts/ko/': { 提示: '힌트' },
    'texts/ko/levels/new': { 新来的猫: '새 고양이' },
  };
  resources.shelve('json', { find: path => files[path] && (async () => files[path]) });
  await speak('en');
  await language.loadPart('levels/new');
  expect(translate('新来的猫')).toBe('A new cat');
  // loadPart is not called again here: the part must follow the language by itself.
  await speak('ko');
  expect([translate('新来的猫'), translate('提示')]).toEqual(['새 고양이', '힌트']);
  await speak('en');
  expect(translate('新来的猫')).toBe('A new cat');
  shelveTables(registered);
});
