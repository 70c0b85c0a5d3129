/*
 * Stacks four gears upwards inside a music box, from a wind-up key at the bottom to the shaft
 * under the dancer. The belt is painted in two pieces, one before the casing and one after, so
 * that it seems to pass through the wall. The notes and the admirer belong to running and stay
 * hidden until the win, when the cobweb fades.
 */
import { node, picture, sound } from '#engine';
import { friend } from '#puppet';
import { beckoning, groundShadow, ink, paint, painting, pink, shop, square, sun, swaying, white } from '#scenery';
import { belt, casing, gearChain, gearMachine, install } from './machine';

const { block, bothSides, disc, edged, line, outlined, oval, row } = paint;

const X = -110;
/**
 * Steps of 102, 174 and 149 give the heights -294, -120 and 29, so the last gear meets the shaft
 * that starts at 30. A 190 in the second slot falls short: 70 + 95 = 165 over a distance of 174
 * leaves a gap of 9.
 */
const chain = gearChain({ x: X, y: -396 }, 96, ['up', 140], ['up', 240], ['up', 90]);
const windUpKey = [
  outlined(bothSides(oval(30, 0, 56, 66, sun)), disc(0, 0, 30, sun)),
  bothSides(outlined(disc(34, 0, 20, '#FFF0BE'))),
];
/**
 * One duration drives both the outer node's motion and the picture's swaying, so notes with
 * different values don't move in step.
 */
const note = (x: number, y: number, seconds: number) =>
  node(
    'note',
    { x, y },
    beckoning(0.25, seconds),
    picture('note', 'musical-notes', square(0, 0, 96), swaying(14, seconds)),
  );

/**
 * Stands at 136, just within the platform, whose top is 96 + 42 = 138. Changing the platform means
 * moving her too.
 */
const owner = friend(
  'ballerina',
  { animal: 'hippo', wears: 'partyDress', color: pink, hat: 'tiara', feels: 'bored', hands: 'hips', shadow: false },
  { x: X, y: 136, size: 270 },
);
const admirer = friend(
  'admirer',
  { animal: 'frog', wears: 'gentleman', feels: 'love', does: 'dance', looks: 'left' },
  { x: 230, y: -484, size: 270 },
);

/** The ballerina on the music box has been waiting for her tune for years, and somebody for her dance. */
export default gearMachine({
  chain,
  loose: { 90: [230, -390], 140: [230, -250], 190: [230, -50], 240: [230, 210] },
  scene: [
    shop({ variant: 1, bare: true, horizon: -380, tone: 'lilac' }),
    painting('pegboard', { x: 230 }, [
      edged(block(0, -460, 264, 820, '#F5E3C8', 20)),
      [-390, -250, -50, 210].map(y => disc(0, y, 18, '#C9AE8C')),
    ]),
    groundShadow(X, -482, 400),
    painting('music box', {}, [
      outlined(block(X, 96, 170, 42, white, 14), block(X, -484, 350, 44, '#E87FA0', 16)),
      row(5, 30, x => disc(X + x, 122, 12, pink)),
      belt({ x: -310, y: -396 }, { x: X - 100, y: -396 }),
      casing(X, -180, 316, 570, pink),
      belt({ x: X - 130, y: -396 }, chain[0]!),
      [line(ink, 26, X, 30, X, 100), line('#C9D2DC', 14, X, 30, X, 100)],
    ]),
    owner,
  ],
  owner,
  relief: { feels: 'proud', does: 'dance' },
  runningSound: sound('music-box'),
  motor: { x: -310, y: -396, art: windUpKey },
  resting: [picture('cobweb', 'spider-web-plain', { ...square(X - 104, 176, 110), opacity: 150 })],
  running: [note(-290, 300, 0.8), note(90, 340, 1), note(220, 210, 0.7), note(150, 60, 0.9), admirer],
  mark: { x: 230, y: -70 },
});

/**
 * From the bottom up: 140 is gear 1 into slot 0, 240 is gear 3 into slot 1. The loose 90 and 190
 * stay on the board.
 */
export const solve = install(140, 240);
