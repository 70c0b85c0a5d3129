/*
 * Sets up the ballroom: three guests, a clock with a separate minute hand, and what the guests
 * say. Pieces are built before whatever takes them in, so the cook and the princess must come
 * before `lines`, and the hand before the clock.
 */
import { pic, picture } from '#engine';
import { endsUp } from '#finale';
import { friend } from '#puppet';
import { lilac, papered, swaying } from '#scenery';
import { lines } from './CaseLevel';

/**
 * The princess is set 20 higher, at -430, and drawn behind the other two.
 */
const GROUND = -450;
const guard = friend(
  'guard',
  { animal: 'crocodile', wears: 'knight', feels: 'sly' },
  { x: -245, y: GROUND, size: 450 },
  endsUp('surprise', 'point'),
);
export const cook = friend(
  'cook',
  { animal: 'pig', wears: 'royalLady', looks: 'left' },
  { x: 240, y: GROUND, size: 450 },
  endsUp('blush', 'stand', pic('pot-of-food')),
);
const princess = friend(
  'princess',
  { animal: 'frog', wears: 'royalLady', color: lilac, feels: 'proud' },
  { y: GROUND + 20, size: 440 },
  endsUp('laugh', 'laugh'),
);
/** The minute hand: it points left at angle 0. */
export const imgMin = picture('minute hand', 'ballroom-clock-hand', { y: -6, anchorX: 0.87 });
/**
 * The hand is a child of the clock and sways along with it. It can still be turned by itself,
 * around a pivot near its right end.
 */
export const clockNode = picture('clock', 'ballroom-clock', { y: 295 }, swaying(3), imgMin);

export const { fields, bubbles } = lines({
  typesItself: true,
  opening: [
    ['今晚有一位公主是假的。', { x: -245, y: 20, width: 330 }],
    ['十二点前我得走……', { x: 240, y: 20, width: 370 }],
  ],
  asides: [
    { speaker: cook, line: ['别看那个钟！', { x: 240, y: 20, width: 370 }] },
    { speaker: princess, line: ['午夜一到，真假便知！', { x: -245, y: 20, width: 330 }] },
  ],
  punchLine: ['糟了，我的汤还在火上！', { x: 240, y: 70, width: 260 }],
});

/** A ball shortly before midnight, from back to front. */
export const ballroom = [
  papered({ variant: 0, tone: 'lilac', horizon: -270 }),
  ...[-1, 1].map(side => picture('banner', 'ballroom-banner', { x: side * 260, y: 300 })),
  clockNode,
  princess,
  guard,
  cook,
];
