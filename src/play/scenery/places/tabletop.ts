/*
 * Paints a surface seen from above that fills the window: planks, a checked cloth or squared
 * paper. A mat may lie on it, and small things lie beyond the mat's upper and lower edges. With
 * the horizon at 0, heights here are those of the stage itself.
 */
import type { Color } from '#engine';
import {
  type Art,
  at,
  block,
  bothSides,
  darker,
  disc,
  edged,
  lighter,
  line,
  oval,
  peak,
  row,
  times,
} from '../paint/art';
import { FOLIAGE } from '../paint/nature';
import { type Setting, scenery } from '../paint/setting';
import { cream, ink, white } from '../palette';
import { WINDOW } from '../stageSize';

/**
 * The seam is at x - 95, the left edge of a plank 190 wide. Every second plank is lightened over
 * the base colour.
 */
const planks = (s: Setting, color: Color): Art => [
  block(0, -s.below, s.width, WINDOW.height, color),
  s.across(190, (x, i) => [
    i % 2 === 1 && block(x, -s.below, 190, WINDOW.height, lighter(color, 0.12)),
    block(x - 95, -s.below, 4, WINDOW.height, darker(color, 0.09)),
  ]),
  s.strew(-s.below, s.above, 330, () => [
    line(darker(color, 0.05), 4, 0, 0, 0, 130),
    line(darker(color, 0.05), 4, 16, 40, 16, 100),
  ]),
];

/**
 * Bands in a see-through colour add up where they cross: at alpha 40, about 25%, a crossing covers
 * about 44%. A step of 140 needs 14 level bands for the 1900 px of the window, as 13.57 is rounded
 * up.
 */
const checks = (s: Setting, paper: Color, band: Color, step: number, width: number): Art => [
  block(0, -s.below, s.width, WINDOW.height, paper),
  s.across(step, x => block(x, -s.below, width, WINDOW.height, band)),
  row(Math.ceil(WINDOW.height / step), step, y => block(0, y, s.width, width, band)),
];

/**
 * Seen from above, so the order is the height: the cup covers the inner end of the handle.
 */
const teacup = (s: Setting): Art =>
  edged(
    disc(0, 0, 160, white),
    block(62, -12, 50, 24, s.accent, 11),
    disc(0, 0, 108, s.accent),
    disc(0, 0, 84, '#D9B08C'),
  );
/**
 * The shaft runs from -110 to 110 around the origin, so a turn given to `at` swings it about its
 * middle.
 */
const pencil = (color: Color): Art => edged(peak(0, 110, 24, 38, cream), block(0, -110, 24, 220, color, 3));
/**
 * Each leaf starts just above its own origin and is turned by 50 there, so it grows out of the
 * stem at -50, 0 or 50.
 */
const sprig: Art = [
  line(darker(FOLIAGE, 0.2), 4, 0, -90, 0, 60),
  times(3, i => bothSides(at(0, i * 50 - 50, edged(oval(0, 36, 30, 64, FOLIAGE)), 1, 50))),
];

/** Seen from above, for boards and cards: wood, a checked cloth or squared paper. `bare` leaves out the mat. */
export const tabletop = scenery(
  'wall',
  s => {
    // The mat spans -480 to 420, the same band as `STAGE`, and has to change with it. The shadow
    // is the same shape 10 px lower. Its alpha is appended as text, so `ink` has to be a six-digit
    // hex colour.
    const mat = (color: Color): Art => [
      block(0, -490, 724, 900, `${ink}14`, 40),
      edged(block(0, -480, 724, 900, color, 40)),
    ];
    return [
      s.layout(
        planks(s, s.floor('#EDCDA3', '#E2BA92', '#F3DDBB')),
        checks(s, lighter(cream), `${s.accent}40`, 140, 70),
        checks(s, s.wall, '#FFFFFF80', 62, 3),
      ),
      s.furniture(mat(s.wall), mat(cream), false),
      at(-340, 590, s.layout(teacup(s), sprig, pencil(s.accent)), 1, -50),
      at(330, -545, s.layout(pencil(s.second), sprig, pencil(s.second)), 0.8, 75),
      s.wings(at(0, 220, teacup(s)), at(0, -140, pencil(s.accent), 1, 25), at(0, -260, sprig, 1, -30)),
    ];
  },
  { horizon: 0 },
);
