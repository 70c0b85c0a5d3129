/*
 * This level runs on the same class as the one with the lost pups and differs in the scene, clues
 * and answers it passes in. It hands over no `claim`, so the class can't count on that field being
 * set.
 */
import { level, rightMark } from '#level';
import { square } from '#scenery';
import { tap } from '#solving';
import { answerButtons } from './ButtonLevel';
import { clueCounter, counterTip } from './evidence';
import { vantu_kel_level_75 } from './FeatureHunt';
import { bubbles, covers, fields, racers, scene, touchNodeArr } from './race';

const { count, plate } = clueCounter(touchNodeArr.length, { x: -12, y: 300 });
const imgEvidenceBg = counterTip({ x: -10, y: 312 });

export default level(
  vantu_kel_level_75,
  '谁会赢这场比赛？',
  { ...fields, touchNodeArr, covers, amountLabel: count, imgEvidenceBg },
  ...scene,
  ...answerButtons(racers, 'A', { why: { B: '火箭装反了！', C: '它刚睡着。' } }),
  ...touchNodeArr,
  plate,
  ...bubbles,
  imgEvidenceBg,
  rightMark(square(-160, -405, 130)),
);

/**
 * Built from the clues themselves, so both lists still cover every clue when the race gains one.
 */
const circleAll = touchNodeArr.map(({ name }) => tap(name));
export const solve = [circleAll, tap('A')];
export const wrong = [circleAll, tap('B')];
