/*
 * Sets up a hot dog to be cut into four for the chicks in a nest, with a worm looking on. The
 * class adds only an epilogue to the inherited win: once the pieces are counted, the dessert
 * remark is spoken and the chicks turn sly. The rest is scenery, scattered by fixed arithmetic on
 * the index, so it looks the same each time.
 */
import { type Color, type Node, node, pic, point } from '#engine';
import { appearsAtEnd } from '#finale';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import { blue, coral, ink, leaf, lilac, paint, painting, pink, remark, speakUp, swaying, veil, white } from '#scenery';
import { UNTIL_COUNTED } from '#slicing';
import { swipe } from '#solving';
import { behindFood, food, knifeBadge, vantu_kel_level_15 } from './SharingLevel';

/** Today the nest gets a hot dog in place of a worm. The worm had better not ask for dessert. */
export class vantu_kel_level_59 extends vantu_kel_level_15 {
  dessert!: Node;

  protected override gameRight() {
    super.gameRight();
    // The parent schedules its serving with the same delay and gives the diners the face 'yum'.
    // Calling super first puts this callback behind that one, so that 'sly' is the face that
    // stays.
    this.after(UNTIL_COUNTED, () => {
      speakUp(this.dessert, 4);
      for (const diner of this.diners) diner.feel('sly');
    });
  }
}

const NEST = { x: 0, y: -20 };
// the corners are evenly spaced, since a piece's label stands at their mean
const halfOutline = [...paint.arc(160, 0, 130, 130, -90, 90), ...paint.times(15, i => ({ x: 140 - 20 * i, y: 130 }))];
/**
 * The first half runs from (160, -130) round the right end and along the top to (-140, 130).
 * Negating each corner gives the left end and the bottom in the same direction, which closes the
 * outline counter-clockwise.
 */
const hotDog = food(pic('long-hot-dog'), NEST, [...halfOutline, ...halfOutline.map(corner => point.times(corner, -1))]);

const { arc, at, block, bothSides, curve, cycle, disc, edged, inked, line, oval, times } = paint;
const STRAW: Color[] = ['#C9954F', '#E2B56C', '#A9743C'];

const chick = (color: Color, x: number, y: number) =>
  friend(
    `chick ${x} ${y}`,
    {
      animal: 'chick',
      wears: 'apron',
      color,
      feels: x * y > 0 ? 'love' : 'yum',
      looks: x < 0 ? 'right' : 'left',
      shadow: false,
    },
    { x, y, size: 300 },
  );
const diners = [chick(coral, -215, 100), chick(blue, 215, 100), chick(leaf, -200, -470), chick(lilac, 200, -470)];

const foliage = painting(
  'foliage',
  {},
  times(90, i => {
    const place = point.turned({ x: 380 + ((i * 137) % 520), y: 0 }, i * 47);
    return at(
      place.x * 0.8,
      place.y,
      edged(oval(0, 0, 210, 110, cycle<Color>(['#7CC576', '#9BD67F', '#66B574'], i))),
      1,
      i * 71,
    );
  }),
);
const twigs = (radius: number, count: number) =>
  times(count, i => {
    // The inner placing lifts the twig to the rim and tilts it by -22 to 21 degrees, the outer one
    // turns it about the nest's middle. For twig 1 of 76 that is a radius of 325, a tilt of -13
    // and a turn of about 4.7 degrees.
    const twig = line(cycle(STRAW, i), 13, -70, 0, 0, 8, 70, -4);
    return at(0, 0, at(0, radius + ((i * 29) % 60), twig, 1, ((i * 53) % 44) - 22), 1, (i * 360) / count);
  });
const nest = painting('nest', NEST, [
  edged(block(0, -500, 1500, 130, '#9A6B45')),
  [-300, 20, 330].map((x, i) => line('#7E5530', 5, x - 70, -470 + (i % 2) * 30, x + 70, -470 + (i % 2) * 30)),
  inked(edged(disc(0, 0, 730, '#B58246'))),
  disc(0, 0, 590, '#7E5530'),
  disc(0, -10, 480, '#8F6339'),
  twigs(296, 76),
  edged(oval(0, 206, 70, 26, '#5E3E22')),
]);
/**
 * Drawn twice, 44 wide in ink and then 32 in pink, which leaves an outline of 6 px. The head comes
 * in between, so the pink body covers its outline at the neck.
 */
const wriggle = [...arc(0, 0, 16, 34, 270, 450), ...arc(0, 62, 16, 28, 270, 120)];
const worm = node(
  'worm',
  { y: 190 },
  swaying(7),
  painting('body', { y: 34 }, [
    curve(ink, 44, wriggle),
    inked(edged(disc(0, 100, 66, pink))),
    curve(pink, 32, wriggle),
    bothSides([disc(13, 108, 20, white), disc(12, 105, 10, ink)]),
    curve(ink, 4, arc(0, 92, 12, 10, 200, 340)),
  ]),
  painting('party hat', { y: 162, scale: 0 }, inked(edged(paint.peak(0, 0, 50, 50, coral))), appearsAtEnd()),
);
const scene = behindFood(veil('treetop', '#C8EBB0'), foliage, nest, worm, ...diners, knifeBadge({ x: 0, y: -310 }));

const dessert = remark('dessert', '那甜点吃什么？', { x: 0, y: 40, width: 330, height: 110 }, 'above');

export default level(
  vantu_kel_level_59,
  '将热狗切成四等份。',
  { ...hotDog, diners, dessert },
  scene,
  dessert,
  rightMark({ x: 0, y: -150 }),
);

const down = swipe([0, 190], { by: [0, -420] });
export const solve = [down, swipe([-340, NEST.y], { by: [680, 0] })];
/**
 * Two upright cuts leave three pieces, the right one much too small.
 */
export const wrong = [down, swipe([170, 190], { by: [0, -420] })];
