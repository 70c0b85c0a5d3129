import { audio, cubicIn, node, part, picture, pop, sound, tween } from '#engine';
import { appearsAtEnd, endsUp, Finale, movesAtEnd } from '#finale';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import { breathing, groundShadow, meadow, square, standingAt, swaying } from '#scenery';
import { tap } from '#solving';
import { answerButtons } from './ButtonLevel';
import { lines } from './CaseLevel';
import { clueCounter, evidenceTip } from './evidence';
import { feature, vantu_kel_level_75 } from './FeatureHunt';

const OUT_OF_SIGHT = 700;

/** Races past the others once more before it comes to a stop where it started. */
class Lap extends Finale {
  play() {
    const { x } = this.node;
    audio.effect(sound('whoosh'));
    tween(this.node)
      .to(0.35, { x: OUT_OF_SIGHT }, cubicIn)
      .set({ x: -OUT_OF_SIGHT })
      .to(0.4, { x: OUT_OF_SIGHT })
      .set({ x: -OUT_OF_SIGHT })
      .to(0.5, { x }, pop);
  }
}

const GROUND = -310;
const tortoise = node(
  'skater',
  { x: -240, y: GROUND },
  part(Lap),
  groundShadow(0, 0, 220),
  friend(
    'tortoise',
    { animal: 'tortoise', wears: 'greenKit', back: 'tortoiseShell', hat: 'headband', feels: 'sly', shadow: false },
    { y: 34, size: 440 },
    endsUp('wink', 'wave'),
  ),
  ...[-1, 1].map(side => picture('skate', 'roller-skate', standingAt(side * 42 + 6, 0, 112))),
  picture('cup', 'trophy', { ...square(-85, 190, 120), scale: 0 }, appearsAtEnd()),
);
const hare = friend(
  'hare',
  {
    animal: 'rabbit',
    wears: 'redKit',
    hat: 'nightcap',
    feels: 'yawn',
    hands: 'holdbox1',
    carries: { chest: picture('cushion', 'tasselled-pillow', { y: -15, scale: 1.1 }) },
  },
  { y: GROUND, size: 480 },
  endsUp('dizzy', 'totter'),
);
const snail = node(
  'snail',
  { x: 245, y: GROUND },
  movesAtEnd({ x: 260, y: GROUND }, 2),
  groundShadow(0, 0, 210),
  node('facing the goal', { scaleX: -1 }, picture('body', 'snail', standingAt(0, 0, 230), breathing())),
  picture('case', 'luggage', { ...square(-25, 160, 190), anchorY: 0.06 }, swaying(4)),
);
const touchNodeArr = [
  feature('skates', { x: -235, y: -258, width: 230, height: 150 }),
  feature('pillow', { y: -120, width: 240, height: 190 }),
  feature('luggage', { x: 222, y: -65, width: 190, height: 220 }),
];
const { count, plate } = clueCounter(touchNodeArr.length, { x: 265, y: 130 });
const imgEvidenceBg = evidenceTip(310);

const { fields, bubbles } = lines({
  typesItself: true,
  opening: [
    ['这还用比？我先睡会儿。', { x: 20, y: 205, shift: 130 }],
    ['我今天换了双新鞋。', { x: -240, y: 205, width: 290 }],
  ],
  punchLine: ['啊？已经比完了？', { x: 10, y: 205 }],
  reply: ['我第二！', { x: 262, y: 45 }],
});

export default level(
  vantu_kel_level_75,
  '谁会赢这场比赛？',
  { ...fields, touchNodeArr, amountLabel: count, imgEvidenceBg },
  meadow({ variant: 0, horizon: -110 }),
  picture('track', 'running-lanes', { y: -290 }),
  hare,
  snail,
  tortoise,
  ...answerButtons({ A: tortoise, B: hare, C: snail }, 'A', { why: { B: '它刚睡着。', C: '它上周就出发了。' } }),
  ...touchNodeArr,
  plate,
  ...bubbles,
  imgEvidenceBg,
  rightMark(square(-160, -405, 130)),
);

const circleAll = touchNodeArr.map(({ name }) => tap(name));
export const solve = [circleAll, tap('A')];
export const wrong = [circleAll, tap('B')];
