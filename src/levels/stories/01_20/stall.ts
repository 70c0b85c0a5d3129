/*
 * Builds a night market with a cook behind a booth, and the food for his tray: two halves of a
 * fish cake and a sprig of parsley. The food is placed by TRAY but isn't part of the scene, so it
 * can be shown and moved separately. Inside the scene the order runs from back to front.
 */
import { node, picture } from '#engine';
import { dot, drawn, friend, stroke, within } from '#puppet';
import { coral, paint, painting, street, sun, white, wood } from '#scenery';
import { bakedFish } from '../sets/fishBiscuit';
import { awning } from '../sets/places';

const { at, block, curve, arc, edged, outlined, oval, row, cycle, line } = paint;

export const TRAY = { x: 262, y: -140 };

/**
 * Clips the same fish at its middle line, side -1 keeping the left and 1 the right. Both halves
 * have the same frame and place, so together they look whole.
 */
const half = (name: string, side: number) =>
  picture(
    name,
    drawn(`fish cake ${name}`, [-80, -48, 160, 96], () => within(`M0-50H${side * 80}V50H0Z`, bakedFish)),
    { x: TRAY.x, y: TRAY.y + 48, width: 170, height: 102 },
  );
export const headHalf = half('head half', -1);
export const tailHalf = half('tail half', 1);

export const parsley = picture(
  'parsley',
  drawn(
    'sprig of parsley',
    [-40, -45, 80, 90],
    () =>
      stroke('M0 40V-10M0 20L-20 0M0 20L20 0', '#3F8A3A', 6) +
      dot(-20, -4, 15, '#6CC04A', 4) +
      dot(20, -4, 15, '#6CC04A', 4) +
      dot(0, -24, 17, '#6CC04A', 4),
  ),
  { x: TRAY.x + 70, y: TRAY.y + 26, width: 62, height: 70, angle: -40 },
);

/**
 * Hangs 4 below the cord by the same cosine, so a change to one curve needs the same change in the
 * other. At x 0 they are 328 and 332, at 490 about 370.5 and 374.5.
 */
const lantern = (x: number, i: number) =>
  at(x, 368 - 40 * Math.cos(x / 300), [
    paint.disc(0, -44, 140, '#FFF3B840'),
    edged(block(0, -92, 30, 96, '#C98A55', 5), oval(0, -44, 88, 76, cycle([coral, sun], i))),
    curve('#FFFFFF70', 4, arc(0, -44, 20, 34, 0, 360)),
  ]);
/**
 * A flat list of x and y in turn, for 23 points from -550 to 550.
 */
const cord = paint.times(23, i => (i - 11) * 50).flatMap(x => [x, 372 - 40 * Math.cos(x / 300)]);

export const nightMarket = node(
  'night market',
  {},
  street({ variant: 3, time: 'dusk', sunless: true }),
  painting('lanterns', {}, [line('#8A6F5A', 4, ...cord), row(8, 140, lantern)]),
  painting('booth', { x: 300, y: -340 }, [
    edged(block(0, 0, 270, 520, '#FFE9B8')),
    outlined(row(2, 270, x => block(x, 0, 18, 520, wood, 4))),
  ]),
  friend('cook', { animal: 'panda', wears: 'apron', hat: 'bandana', feels: 'happy' }, { x: 292, y: -255, size: 380 }),
  awning({ x: 300, y: 195, width: 330, height: 90 }),
  painting('counter', { x: 300, y: -360 }, [
    outlined(block(0, 0, 290, 195, coral, 8), block(0, 185, 320, 28, wood, 10)),
    row(3, 90, x => block(x, 6, 40, 174, '#FFFFFF55')),
  ]),
  painting('tray', TRAY, outlined(oval(0, 4, 204, 34, white))),
);
