import { audio, cubicIn, node, part, picture, pop, sound, tween } from '#engine';
import { appearsAtEnd, endsUp, Finale, movesAtEnd } from '#finale';
import { level, rightMark } from '#level';
import { accessoryPicture, friend } from '#puppet';
import { breathing, groundShadow, lilac, meadow, paint, painting, square, standingAt, swaying } from '#scenery';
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

const { at, dome, line, outlined, peak, polygon, times } = paint;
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
  picture('cup', 'trophy', { ...square(-62, 190, 120), scale: 0 }, appearsAtEnd()),
);
const shades = picture('shades', accessoryPicture('shades'), square(0, 0, 285));
const hare = friend(
  'hare',
  {
    animal: 'rabbit',
    wears: 'redKit',
    hat: 'headband',
    hands: 'hips',
    feels: 'yawn',
    carries: { face: node('before his eyes', {}, shades) },
  },
  { y: GROUND, size: 480 },
  endsUp('dizzy', 'totter'),
);
/** Hides a heap of luggage, but could be over a rocket. */
const blanket = painting('blanket', { x: -25, y: 158, width: 200, height: 250, anchorY: 0 }, [
  outlined(
    polygon(lilac, -100, 0, 100, 0, 88, 44, 62, 74, 60, 176, 38, 224, 0, 250, -38, 224, -60, 176, -62, 74, -88, 44),
  ),
  [-1, 0, 1].map(side => line('#8E6FCB', 5, side * 24, 190, side * 30, 90, side * 62, 14)),
]);
const snail = node(
  'snail',
  { x: 245, y: GROUND },
  movesAtEnd({ x: 260, y: GROUND }, 2),
  groundShadow(0, 0, 210),
  node('facing the goal', { scaleX: -1 }, picture('body', 'snail', standingAt(0, 0, 230), breathing())),
  picture('case', 'luggage', { ...square(-25, 160, 190), anchorY: 0.06 }, swaying(4)),
  blanket,
);
const tallGrass = painting(
  'tall grass',
  { x: -235, y: GROUND - 8, width: 260, height: 130, anchorY: 0 },
  outlined(
    dome(0, 0, 240, 124, '#7CC55B'),
    times(9, i => at(i * 26 - 104, 0, peak(0, 0, 44, i % 2 ? 96 : 122, i % 2 ? '#7CC55B' : '#8FD46B'), 1, 16 - i * 4)),
  ),
);
const touchNodeArr = [
  feature('skates', { x: -235, y: -258, width: 230, height: 150 }),
  feature('eyes', { y: 60, width: 200, height: 110 }, picture('snore', 'zzz', { ...square(120, 70, 90), scale: 0 })),
  feature('luggage', { x: 222, y: -45, width: 200, height: 250 }),
];
const { count, plate } = clueCounter(touchNodeArr.length, { x: 265, y: 130 });
const imgEvidenceBg = evidenceTip(310);

const { fields, bubbles } = lines({
  typesItself: true,
  opening: [
    ['这还用比？冠军是我！', { x: 20, y: 205, shift: 130 }],
    ['我今天换了双新鞋。', { x: -240, y: 205, width: 290 }],
  ],
  asides: [{ speaker: tortoise, line: ['先看看底下！', { x: -240, y: 205, width: 290 }] }],
  punchLine: ['啊？已经比完了？', { x: 10, y: 205 }],
  reply: ['我第二！', { x: 262, y: 45 }],
});

export default level(
  vantu_kel_level_75,
  '谁会赢这场比赛？',
  { ...fields, touchNodeArr, covers: [tallGrass, shades, blanket], amountLabel: count, imgEvidenceBg },
  meadow({ variant: 0, horizon: -110 }),
  picture('track', 'running-lanes', { y: -290 }),
  hare,
  snail,
  tortoise,
  tallGrass,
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
