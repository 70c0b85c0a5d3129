/*
 * Paints one lake at three hours. The shared `landscape` and `fairyLights` are made once at load,
 * and `lakeAt` combines them with the sky, stars, orb and glitter of an `Hour`, from back to
 * front. Scattered things get their places from fixed formulas, so a scene looks the same each
 * time.
 */
import { type Color, node, shape } from '#engine';
import { ink, paint, painting, sun, white } from '#scenery';

const { at, block, curve, disc, dome, edged, line, lit, oval, outlined, row, shining, star, times } = paint;

const SHORE = -310;
const FAR_SHORE = 50;

/** A point of the fairy lights' sagging wire. */
const onWire = (x: number) => ({ x, y: 404 - 40 * Math.abs(Math.sin((x / 375) * Math.PI)) });
const fairyLights = [
  curve(
    ink,
    5,
    times(91, i => onWire(i * 20 - 900)),
  ),
  row(21, 84, (x, i) =>
    at(x, onWire(x).y, shining(disc(0, 0, 62, '#FFF3B840'), outlined(disc(0, 0, 28, i % 2 ? sun : white)))),
  ),
];
/**
 * Heights grow with i: the stalks end at 150, 180 and 210, and the brown heads start 20 lower, so
 * they cover the stalk tips.
 */
const reeds = row(3, 30, (x, i) =>
  at(
    x,
    0,
    [line('#5FA04E', 9, 0, 0, 0, 150 + i * 30), edged(block(0, 130 + i * 30, 24, 70, '#A8744C', 12))],
    1,
    -x / 5,
  ),
);
const lily = [
  edged(oval(0, 0, 96, 26, '#86C77A')),
  edged(row(3, 14, x => at(x, 4, oval(0, 14, 20, 34, '#FFD0DE'), 1, -2 * x))),
];
/**
 * Later entries cover earlier ones, so hills come before water and planks. Bushes with x from -250
 * to 10 are left out, which keeps a gap in front of the orb at x -120.
 */
const landscape = [
  row(5, 420, (x, i) => dome(x + 130, FAR_SHORE, 560, 110 + (i % 2) * 60, '#D9B3B8')),
  row(
    19,
    92,
    (x, i) => Math.abs(x + 120) > 130 && dome(x, FAR_SHORE, 130, 46 + ((i * 29) % 50), i % 2 ? '#8DB884' : '#7FAE7C'),
  ),
  block(0, SHORE, 1700, FAR_SHORE - SHORE, '#78BBDD'),
  block(0, FAR_SHORE - 12, 1700, 16, '#7FB069'),
  times(14, i => block(((i * 397) % 1300) - 650, -40 - ((i * 71) % 240), 90 + (i % 3) * 20, 9, '#BFE3F2', 4)),
  at(250, -20, lily, 0.8),
  at(-290, -40, lily, 0.7),
  paint.bothSides(at(350, SHORE, reeds)),
  block(0, -950, 1700, 950 + SHORE, '#D49A66'),
  row(13, 130, x => line('#B87F4F', 5, x, SHORE, x * 1.9, -950)),
  edged(block(0, SHORE - 14, 1720, 26, '#E2B07C')),
];

interface Hour {
  sky: { from: Color; to: Color };
  /** The colour that the light lays on the land. */
  light: Color;
  /** The y of the sun or the moon. */
  orb: number;
  stars?: number;
}

/**
 * More than 20 stars also means a smaller orb: dusk with 14 keeps 240, night with 40 gets 130. The
 * orb is painted before the land, so at dusk, with its centre just 40 above the far shore, the
 * water hides its foot.
 */
const lakeAt = (name: string, { sky, light, orb, stars = 0 }: Hour) =>
  node(
    name,
    {},
    shape('sky', { y: FAR_SHORE, width: 1700, height: 900, anchorY: 0 }, { fill: sky }),
    painting('lake', {}, [
      times(stars, i => star(((i * 397) % 1100) - 550, 220 + ((i * i * 53) % 600), 16 + (i % 3) * 8, '#FFF1BC', 4)),
      disc(-120, orb, stars > 20 ? 130 : 240, '#FFF0B0'),
      lit(landscape, light),
      times(3, i => block(-120, 10 - i * 30, 190 - i * 60, 11, '#FFF0B0', 5)),
      fairyLights,
    ]),
  );

export const lake = lakeAt('lake', { sky: { from: '#F79B8C', to: '#FFE3A6' }, light: white, orb: 190 });
export const lakeAtDusk = lakeAt('lake at dusk', {
  sky: { from: '#8E7CC9', to: '#FFB9B0' },
  light: '#EBD9F2',
  orb: 90,
  stars: 14,
});
export const lakeAtNight = lakeAt('lake at night', {
  sky: { from: '#272B5E', to: '#5D569E' },
  light: '#9C9CD2',
  orb: 280,
  stars: 40,
});
