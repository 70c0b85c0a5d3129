/*
 * Paints farmland: sky, hills, a scatter of distant trees, a lawn, and then barns, mills,
 * haystacks and fences. The far trees are shrunk to 0.22 and faded towards white to look distant.
 * They stand 310 apart with up to 70 of drift either way, so two neighbours stay at least 170
 * apart.
 */
import type { Color } from '#engine';
import {
  type Art,
  arch,
  at,
  block,
  disc,
  dome,
  edged,
  lighter,
  line,
  polygon,
  row,
  shade,
  times,
  tinted,
} from '../paint/art';
import { cottage, FOLIAGE, fence, heavens, hills, lawn, TIMBER, tree } from '../paint/nature';
import { type Setting, scenery } from '../paint/setting';
import { cream, white } from '../palette';

/**
 * The first thin line draws both door posts and both diagonals in one stroke, and the second adds
 * the top bar. The thick roof trim ends at 140, which gives eaves 10 beyond the wall.
 */
const barn = (color: Color): Art => [
  edged(
    polygon(color, -130, 0, 130, 0, 130, 170, 84, 250, 0, 290, -84, 250, -130, 170),
    block(0, 0, 130, 134, lighter(color, 0.25)),
    disc(0, 206, 48, cream),
  ),
  line(cream, 14, -140, 160, -88, 254, 0, 296, 88, 254, 140, 160),
  line(cream, 8, -62, 4, -62, 132, 62, 4, 62, 132, -62, 4),
  line(cream, 8, -62, 132, 62, 132),
];

/**
 * The four sails turn about the hub at y 236, at 35, 125, 215 and 305 degrees; the hub disc comes
 * last to cover where they meet.
 */
const windmill = (s: Setting): Art => [
  edged(
    polygon(cream, -70, 0, 70, 0, 44, 230, -44, 230),
    dome(0, 228, 104, 56, s.accent),
    arch(0, 0, 44, 76, s.second),
  ),
  times(4, i => at(0, 236, edged(block(0, 0, 8, 160, TIMBER), block(22, 44, 38, 116, white, 4)), 1, 35 + i * 90)),
  edged(disc(0, 236, 24, TIMBER)),
];

const haystack: Art = [
  shade(180),
  edged(dome(0, 0, 160, 130, '#F6DC92')),
  row(4, 30, (x, i) => line('#E5C474', 4, x, 24 + (i % 2) * 36, x * 0.85, 52 + (i % 2) * 36)),
];

export const farm = scenery('sky', s => [
  heavens(s),
  hills(s, s.any<Color>('#E9D67E', '#AEDB88')),
  s.across(310, x => at(x + s.random(-70, 70), 36, tinted(tree(), white, 0.3), 0.22)),
  lawn(s, s.floor('#BCDF84', '#CBDF8C')),
  s.furniture(
    [at(160, -4, fence(10, lighter(TIMBER))), at(-240, -12, barn('#EE9F8E')), at(290, -26, haystack)],
    [at(-200, -4, fence(8)), at(250, -10, windmill(s)), at(-290, -26, haystack, 0.85)],
    [at(-230, -10, cottage(s)), at(30, -4, fence(6)), at(290, -18, tree(FOLIAGE, '#F5A794'))],
  ),
  s.wings(fence(8), haystack, tree(FOLIAGE, '#F5A794'), barn(s.accent)),
]);
