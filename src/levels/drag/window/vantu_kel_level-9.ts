/*
 * Builds a drag puzzle from one penguin portrait. The picture is put together once and handed to
 * windowsOver, which returns the windows, the canvas, the level's fields and the solving moves.
 * The level lists canvas, patron and painter before the windows and the remark after them. The
 * class itself only sets one inherited flag.
 */
import { appears, artwork, hops, standingFrame } from '#artwork';
import { pic, picture } from '#engine';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import { paint, painting, remark, snow, square, sun } from '#scenery';
import { dashes, steadyHand, WindowPainting, windowsOver } from './WindowPainting';

/** A very small penguin sits for a very grand portrait: feet, body, head. */
export class vantu_kel_level_9 extends WindowPainting {
  protected override hearsCancel = false;
}

const CENTRE = { x: 0, y: 100 };
const portrait = artwork(
  'emperor penguin',
  420,
  600,
  picture('emperor', 'penguin-portrait'),
  picture('shades', 'sunglasses', square(0, 146, 150), appears(0.8)),
  picture('fish', 'fish', square(160, -230, 80), appears(0.6), hops(40, { seconds: 0.6, delay: 0.4 })),
  ...[-140, 140].map((x, i) => picture('sparkles', 'sparkles', square(x, 200, 80), appears(1 + 0.2 * i))),
);
/**
 * Three windows of 420 by 200 at y -200, 0 and 200 cover the 420 by 600 portrait without gap or
 * overlap: the middle one spans -100 to 100. The fold lines at -100 and 100 mark those seams, so
 * size, places and lines must change together.
 */
const {
  fields,
  canvas,
  windows,
  solve: moves,
} = windowsOver(
  portrait,
  CENTRE,
  { width: 420, height: 200 },
  [
    { at: { x: 0, y: -200 }, offset: { x: 130, y: 80 } },
    { at: { x: 0, y: 0 }, offset: { x: -135, y: -70 } },
    { at: { x: 0, y: 200 }, offset: { x: 125, y: -130 } },
  ],
  painting(
    'fold lines',
    CENTRE,
    [-100, 100].map(y => paint.at(0, y, dashes(10))),
  ),
);
const patron = friend(
  'model',
  { animal: 'penguin', wears: 'jumper', hat: 'party', feels: 'proud', hands: 'hips', reacts: true },
  { x: -240, y: -470, size: 240 },
);
const painter = friend(
  'painter',
  {
    animal: 'fox',
    fur: '#F4F1EC',
    wears: 'winterCoat',
    hat: 'beret',
    holds: pic('held-brush'),
    looks: 'left',
    reacts: true,
  },
  { x: 240, y: -490, size: 280 },
);
const order = remark('order', '从脚往上画！', { x: -10, y: -300, width: 270, height: 100 }, 'left');

export default level(
  vantu_kel_level_9,
  '完成下面的画作。',
  { ...fields, patron, order },
  snow({ variant: 2, horizon: -130, sunless: true }),
  standingFrame(CENTRE, portrait, sun),
  ...canvas,
  patron,
  painter,
  ...windows,
  order,
  rightMark({ y: -360 }),
);

export const solve = moves;
export const exceptions = steadyHand;
