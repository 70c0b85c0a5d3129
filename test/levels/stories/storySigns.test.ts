/*
 * Checks that each stage's sign carries the Chinese source text for the gesture it asks for.
 */
import { expect, test } from 'vitest';
import { Label } from '../../../src/engine';
import { openLevel } from '../openLevel';

test.each([
  ['01_18_03', '拖动物件'],
  ['01_32_01', '调整镜头'],
  ['01_32_02', '画线接住花球'],
  ['01_38_02', '点击物件'],
  ['01_38_03', '拖动物件'],
  ['01_39_02', '拖动物件'],
  ['01_39_04', '滑动擦除'],
])('the sign of stage %s names the gesture: %s', async (stage, words) => {
  // The first five characters name the story: 01_32_02 opens -story01_32.
  const level = await openLevel(`-story${stage.slice(0, 5)}`, { ready: false });
  expect(level.get(`GameUI${stage}`).find('t3/lbl1')!.get(Label)!.source).toBe(words);
});
