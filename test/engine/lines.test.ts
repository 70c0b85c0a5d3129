/*
 * Checks where breakLines ends a line in several languages, and that it still works on a device
 * without word segmentation. Each text is broken at a width counted in letters and joined again
 * with slashes, so one string shows all the breaks.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { breakLines, widthOf } from '../../src/engine/show/text';

afterEach(() => void vi.unstubAllGlobals());

const broken = (text: string, letters: number, by = breakLines) =>
  by(text, letters, line => widthOf(line, 1, '')).join('/');

// Limits yield to words: 'Donaudampfschiff' stays whole at 6, and even at 0 each word gets a line.
// A newline in the text always breaks.
test.each([
  [12, '铲屎官也有今天，还附赠一个惊喜。', '铲屎官也有今天，/还附赠一个惊喜。'],
  [6, '说再见也要漂亮', '说再见/也要漂亮'],
  [8, '今晚的戏叫《真命天子》！', '今晚的戏叫/《真命天子》！'],
  [9, '苏格兰侦探！……怎么有条裤腿？', '苏格兰侦探！……/怎么有条裤腿？'],
  [9, '把这件T恤和3个苹果放好', '把这件T恤和/3个苹果放好'],
  [11, '今日のアイデアもキラキラだ！', '今日のアイデアも/キラキラだ！'],
  [8, 'お気に入りの魚を探してみよう', 'お気に入りの魚を/探してみよう'],
  [10, 'さらば！花びんとかけおちっス！', 'さらば！花びんと/かけおちっス！'],
  [8, 'グラフが下がってる。', 'グラフが/下がってる。'],
  [11, '番号なんて忘れた。スマホに顔を見せてあげて。', '番号なんて忘れた。/スマホに顔を/見せてあげて。'],
  [11, 'いちばんくさいくつ下は、いちばん下。', 'いちばんくさい/くつ下は、いちばん下。'],
  [11, '服をひと箱詰めて、着ているのは雪。', '服をひと箱詰めて、/着ているのは雪。'],
  [10, '‘몽땅’이면 정말 몽땅이에요.', '‘몽땅’이면 정말/몽땅이에요.'],
  [12, '고양이는 뻥쳐도 사진은 안 쳐요.', '고양이는 뻥쳐도/사진은 안 쳐요.'],
  [10, 'Oh no! The cake is gone.', 'Oh no!/The cake is gone.'],
  [6, 'Taschen-Check', 'Taschen-/Check'],
  [6, 'Donaudampfschiff ahoi', 'Donaudampfschiff/ahoi'],
  [4, '一\n二三四五六', '一/二三四/五六'],
  [0, 'Oh no!', 'Oh/no!'],
])('in %i letters a line ends after a phrase or word: %s', (letters, text, lines) => {
  expect(broken(text, letters)).toBe(lines);
});

test('a device that cannot tell words apart still begins no line with a stop', async () => {
  vi.stubGlobal('Intl', {});
  // Makes the import below load the module afresh, so whatever it takes from Intl on loading comes
  // from the empty stub.
  vi.resetModules();
  const { breakLines } = await import('../../src/engine/show/text');
  // The full seven letters do not fit into six. The break falls inside a word here, but the
  // question mark is not left to begin a line.
  expect(broken('谁躲在后面呢？', 6, breakLines)).toBe('谁躲在后/面呢？');
  expect(broken('Who hides here?', 6, breakLines)).toBe('Who hides/here?');
});
