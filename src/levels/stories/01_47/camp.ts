/*
 * Paints a camp that can pass from night to day, together with props for use on it. Three skies
 * lie on top of each other with the day at opacity 0, and a moonlit copy of the land covers the
 * daytime one, so changing opacities changes the hour. The sun, the moon and their end points are
 * separate nodes, so each can be moved by itself. Fire, blanket, washing line, bird and lake start
 * switched off and are not part of the camp node.
 */
import { type Color, type NodeSpec, node, part, picture, shape } from '#engine';
import { breathing, coral, FloatEffect, fluffyCloud, paint, painting, square, sun, sunDisc, wood } from '#scenery';

const { at, block, disc, dome, edged, line, outlined, oval, peak, polygon, row, star, times } = paint;
const HORIZON = 60;

/**
 * The air is anchored at its lower edge, so it rises from the horizon. Opacity sits on the outer
 * node, so stars or clouds fade along with their sky.
 */
const sky = (name: string, from: Color, to: Color, opacity: number, ...things: NodeSpec[]) =>
  node(
    name,
    { opacity },
    shape('air', { y: HORIZON, width: 1700, height: 900, anchorY: 0 }, { fill: { from, to } }),
    ...things,
  );
/**
 * The products and remainders scatter the stars without chance, so the sky looks the same every
 * time. Star 2 lands at x = 794 - 550 = 244 and y = 200 + 212 = 412, with size 14 + 16 = 30.
 */
const stars = times(46, i => star(((i * 397) % 1100) - 550, 200 + ((i * i * 53) % 620), 14 + (i % 3) * 8, '#FFF3B8'));
export const nightSky = sky('night sky', '#2F3578', '#7479C4', 255, painting('stars', {}, stars));
export const daySky = sky('day sky', '#93D2F3', '#E2F5FB', 0, painting('clouds', {}, at(-220, 330, fluffyCloud, 0.8)));
export const moon = picture('moon', 'crescent-moon-plain', square(-250, 340, 140));
export const risingSun = painting('sun', { x: 420, y: -100 }, sunDisc());
/**
 * An empty node that only marks a place. The sun itself starts at y = -100, below the horizon and
 * behind the land.
 */
export const sunsEnd = node('end of the sun', { x: 230, y: 340 });
export const moonsEnd = node('end of the moon', { x: -420, y: -100 });

const fir = (color: Color) => edged(peak(0, 0, 150, 130, color), peak(0, 70, 110, 120, color));
/**
 * The firs come first, so the meadow hides their feet, which reach 10 below its edge. Their scale
 * cycles through 0.7, 0.9 and 1.1 while the colour alternates, so the pattern repeats only after
 * six trees.
 */
const land = at(0, HORIZON, [
  row(13, 125, (x, i) => at(x, -10, fir(i % 2 ? '#7DBE9A' : '#93CDA5'), 0.7 + (i % 3) * 0.2)),
  block(0, -1020, 1700, 1020, '#A9D97E'),
  oval(0, -400, 1000, 420, '#C9E09A'),
  times(30, i => at(((i * 283) % 1100) - 550, -60 - ((i * 131) % 800), line('#8CC463', 5, -9, 16, 0, 0, 9, 18))),
]);
/**
 * Stands 70 below the middle, and is a constant of its own because both the daytime land and gloom
 * draw it.
 */
const tent = at(0, -70, [
  paint.shade(620),
  edged(peak(0, 0, 560, 400, '#FFB067'), peak(0, 0, 240, 330, '#B8703F')),
  edged(polygon('#FFD09B', 0, 330, 120, 0, 170, 70), polygon('#FFD09B', 0, 330, -120, 0, -170, 70)),
  line('#8A6248', 7, 0, 396, 0, 450),
  edged(polygon(coral, 2, 450, 60, 432, 2, 414)),
]);

/** The land in moonlight; it lies over the same land by day. */
export const gloom = painting('gloom', {}, paint.lit([land, tent], '#8499DC'));

/**
 * Later entries cover earlier ones: the skies lie at the back, moon and sun pass in front of them,
 * and the land hides both when they are low. The dawn sky shows only as far as the two above it
 * are faded.
 */
export const camp = node(
  'camp',
  {},
  sky('dawn sky', '#C99BDD', '#FFD9A0', 255),
  nightSky,
  daySky,
  moon,
  risingSun,
  sunsEnd,
  moonsEnd,
  painting('land', {}, [land, tent]),
  gloom,
);

const flame = (color: Color, scale: number) =>
  at(0, 20, polygon(color, -46, 0, -64, 46, -46, 100, -26, 76, 4, 156, 30, 88, 46, 108, 64, 48, 46, 0), scale);
/**
 * Only the flames breathe; the glow and the logs keep still. The inner flame is the same shape at
 * 0.6, and two logs tilted by 12 degrees each way cross in front.
 */
export const fire = node(
  'fire',
  { y: -490, active: false },
  painting('firelight', {}, [disc(0, 60, 330, '#FFD36B26'), disc(0, 60, 230, '#FFD36B33')]),
  painting('flames', {}, [outlined(flame('#FF8A4C', 1)), flame(sun, 0.6)], breathing(0.4)),
  painting('logs', {}, outlined([-12, 12].map(angle => at(0, 0, block(0, 0, 180, 34, '#B07A4E', 16), 1, angle)))),
);

/**
 * The near edge is wider than the far one, 740 against 660, and the stripes fan out to match. The
 * stripe at x = 280 is centred on 257.6 at the top and on 280 at the bottom.
 */
export const blanket = painting('blanket', { y: -400, active: false }, [
  outlined(polygon('#FFF1DC', -330, 105, 330, 105, 370, -105, -370, -105)),
  row(5, 140, x => polygon('#FBD3C0', x * 0.92 - 22, 101, x * 0.92 + 22, 101, x + 26, -101, x - 26, -101)),
]);

/**
 * Exported so that things can be hung at the height of the line.
 */
export const LINE = 340;
/**
 * The line sags by 12 in the middle. The posts reach from 520 below it to 30 above, so they stand
 * at y = -180.
 */
export const washingLine = painting('washing line', { y: LINE, active: false }, [
  line('#6B5138', 7, -362, 6, 0, -6, 362, 6),
  outlined([-362, 362].map(x => block(x, -520, 22, 550, wood, 8))),
]);

export const bird = node(
  'bird',
  { x: 520, y: 420, active: false },
  picture('robin', 'bird', square(0, 0, 110), part(FloatEffect)),
);

/**
 * The crests are 110 wide but 100 apart, so they overlap into an unbroken wavy edge. The ripples
 * are scattered by fixed products, like the grass tufts, and stay between 70 and 550 below the
 * surface.
 */
export const lake = painting('lake', { y: -1000, active: false }, [
  paint.merged(
    block(0, -800, 1700, 800, '#5FB4E6'),
    row(17, 100, x => dome(x, -2, 110, 24, '#5FB4E6')),
  ),
  times(14, i => at(((i * 283) % 900) - 450, -70 - ((i * 131) % 480), line('#A9DDF5', 7, -34, 0, 34, 0))),
]);
