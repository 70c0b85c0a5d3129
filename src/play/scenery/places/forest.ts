/*
 * Paints the inside of a wood, where nearly every green is derived from one leaf colour. Pale
 * trunks, undergrowth and a light canopy form the distance; the lawn, furniture and wings follow,
 * and a second canopy covers the tops of the near trunks. By day the backdrop is solid, and at
 * other times it gets the opacity suffix 66, about 40 percent, which needs lighter to return a
 * six-digit hex colour. Glowing dots are added at night.
 */
import { type Color, mixColors } from '#engine';
import {
  type Art,
  at,
  block,
  bothSides,
  darker,
  disc,
  dome,
  edged,
  lighter,
  line,
  oval,
  peak,
  polygon,
  shade,
  shining,
} from '../paint/art';
import { bush, fir, lawn, rock, TIMBER } from '../paint/nature';
import { type Setting, scenery } from '../paint/setting';
import { cream, white } from '../palette';

const toadstool = (color: Color): Art => [
  edged(block(0, 0, 22, 40, cream, 8), dome(0, 32, 76, 42, color)),
  disc(-14, 48, 12, white),
  disc(12, 58, 10, white),
];
const log: Art = [
  shade(230),
  edged(block(0, 0, 200, 62, darker(TIMBER, 0.1), 26), oval(78, 31, 46, 62, lighter(TIMBER))),
  oval(78, 31, 18, 28, TIMBER),
];
const tent = (s: Setting): Art => [
  shade(300),
  edged(peak(0, 0, 290, 200, s.accent), peak(0, 0, 110, 150, darker(s.accent, 0.2))),
];

/**
 * Half-widths are 0.85 of the width at the ground, 0.5 at y 60 and 0.4 at the top, so a width of
 * 84 flares to about 143 at the foot. It runs up to s.above, and a canopy has to hide the upper
 * end.
 */
const trunk = (s: Setting, width: number, color: Color): Art =>
  polygon(
    color,
    -width * 0.85,
    0,
    width * 0.85,
    0,
    width / 2,
    60,
    width * 0.4,
    s.above,
    -width * 0.4,
    s.above,
    -width / 2,
    60,
  );

export const forest = scenery('sky', s => {
  const leaves = s.time === 'night' ? '#8CD6B4' : s.any<Color>('#9CD190', '#8CCBA8', '#F3B984', '#B5D784');
  // Discs along y turn the straight lower edge of the block into leaves. They are at least 170
  // across at a spacing of 150, so they overlap without gaps.
  const canopy = (y: number, color: Color) => [
    block(0, y, s.width, s.above, color),
    s.across(150, x => disc(x, y, s.random(170, 250), color)),
  ];
  const oak = [edged(trunk(s, 84, '#CFAA84')), oval(4, 300, 30, 46, '#B08E6E'), line('#BE9A76', 5, -14, 90, -14, 190)];
  return [
    block(0, 0, s.width, s.above, s.time === 'day' ? lighter(leaves, 0.72) : `${lighter(leaves, 0.6)}66`),
    s.across(140, x => at(x + s.random(-40, 40), 0, trunk(s, s.random(26, 48), lighter(leaves, 0.4)))),
    s.across(170, x => dome(x, 0, 250, s.random(80, 150), lighter(leaves, 0.25))),
    // between a high horizon and the leaves only scraps of sky would show
    s.top < 340 && block(0, 0, s.width, s.top, lighter(leaves, 0.25)),
    canopy(s.top - 20, lighter(leaves, 0.25)),
    lawn(s, s.floor(mixColors(leaves, '#C2E290', 0.8))),
    s.furniture(
      [bothSides(at(330, -24, oak)), at(-230, -30, toadstool('#F2A192')), at(220, -14, bush(leaves), 0.8)],
      [at(-290, -16, fir(), 1.3), at(-150, -6, fir(), 0.75), at(340, -24, oak), at(210, -30, log)],
      [at(-340, -24, oak), at(330, -8, fir(), 1.15), at(210, -24, tent(s)), at(-230, -20, rock(), 0.7)],
    ),
    s.wings(oak, at(0, 0, fir(), 1.3), [oak, bush(leaves)]),
    canopy(s.top + 90, leaves),
    s.strew(s.top + 60, s.above, 210, () => oval(0, 0, 70, 36, lighter(leaves, 0.18))),
    s.time === 'night' &&
      shining(s.strew(60, s.top - 120, 230, () => [disc(0, 0, 26, '#FFF3A030'), disc(0, 0, 8, '#FFF3A0')])),
  ];
});
