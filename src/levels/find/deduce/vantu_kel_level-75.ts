/*
 * The pieces of `lostPups` are put together here with a clue counter and lettered answers, of
 * which B is the solution. The counter and both tap lists are derived from `touchNodeArr`, so they
 * follow when a clue is added or removed there.
 */
import { level, rightMark } from '#level';
import { remark, square } from '#scenery';
import { tap } from '#solving';
import { answerButtons } from './ButtonLevel';
import { clueCounter, counterTip } from './evidence';
import { vantu_kel_level_75 } from './FeatureHunt';
import { bubbles, covers, fields, pups, scene, touchNodeArr } from './lostPups';

const { count, plate } = clueCounter(touchNodeArr.length, { x: -270, y: 160 });
const imgEvidenceBg = counterTip({ x: -254, y: 160 });
const claim = remark('claim', '别拉扯！点一下就行！', { x: 160, y: 366, width: 364, height: 92 }, 'below');

export default level(
  vantu_kel_level_75,
  '谁是他们的小孩？',
  { ...fields, touchNodeArr, covers, amountLabel: count, imgEvidenceBg, claim },
  ...scene,
  ...answerButtons(pups, 'B', { y: -435, reach: 330, why: { A: '没有雀斑！', C: '发型不对！' } }),
  ...touchNodeArr,
  plate,
  ...bubbles,
  claim,
  imgEvidenceBg,
  rightMark(square(85, -420, 120)),
);

/**
 * Taps go by node name, so the clues need distinct names.
 */
const circleAll = touchNodeArr.map(({ name }) => tap(name));
export const solve = [circleAll, tap('B')];
export const wrong = [circleAll, tap('A')];
