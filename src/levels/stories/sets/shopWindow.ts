/*
 * Draws a dirty window from close by, together with the squeegee that wipes it. The squeegee is
 * made first because the wipe layer takes it as both its offset node and its touch node. The same
 * objects then go into the drawn list and into `own`, so a stage that works on them changes what
 * is on screen. The drawn list runs from back to front.
 */
import { type NodeSpec, node, shape } from '#engine';
import { coral, glow, groundShadow, guideHand, ink, sky, square, sun, water, white } from '#scenery';
import { wipeLayer } from '#wipe';
import { awning, board } from './places';

/** Its blade is as wide as the brush. */
const squeegee = () =>
  node(
    'item0',
    { x: 200, y: -380, width: 150, height: 310 },
    node(
      'tool',
      {},
      shape('pole', { y: 40, width: 24, height: 130 }, { fill: white, line: ink, lineWidth: 5 }),
      shape('handle', { y: -60, width: 54, height: 130 }, { fill: coral, line: ink, radius: 22 }),
      shape('holder', { y: 114, width: 66, height: 26 }, { fill: sun, line: ink, radius: 8 }),
      shape('rubber', { y: 134, width: 84, height: 22 }, { fill: '#5BB4E0', line: ink, lineWidth: 5, radius: 4 }),
    ),
  );
/**
 * The middle foam ball is listed last and sits 10 higher, so it overlaps the other two. The rim
 * follows the foam and hides its lower edge.
 */
const bucket = () =>
  node(
    'bucket',
    { x: 50, y: -505 },
    groundShadow(0, 0, 220),
    shape('handle', { y: 116, width: 126, height: 130 }, { form: 'circle', line: ink }),
    shape('pail', { y: 60, width: 136, height: 120 }, { fill: water, line: ink, radius: 26 }),
    ...[-38, 36, 0].map(x =>
      shape(`foam ${x}`, square(x, x ? 128 : 138, 52), { form: 'circle', fill: white, line: ink }),
    ),
    shape('rim', { y: 112, width: 152, height: 26 }, { fill: sky, line: ink, radius: 13 }),
  );

/** The bakery's window from close by: the panel, the guide and the fields of a `WindowCleaning` stage. */
export function shopWindow(inside: NodeSpec, dirt: NodeSpec) {
  const item0 = squeegee();
  // The offset of 20 matches the `y` of the frame and outline below; move all three together.
  const daub0 = wipeLayer('daub0', dirt, { offsetNode: item0, touchNode: item0 }, { y: 20 });
  const guide = guideHand('guide', { x: 200, y: -430 }, [-260, 330]);
  // Bricks look scattered but are the same each time. Brick 3 has column 21 % 17 = 4, so x is
  // -400, and y is 3 * 110 - 640 = -310. As 17 and 13 share no factor, none of the 40 lands on
  // another.
  const closeUp = [
    shape('wall', { width: 1700, height: 1900 }, { fill: '#FFE2B3', line: ink, lineWidth: 24 }),
    ...Array.from({ length: 40 }, (_, i) =>
      shape(
        `brick ${i}`,
        { x: ((i * 7) % 17) * 100 - 800, y: (i % 13) * 110 - 640, width: 90, height: 40 },
        { fill: '#FBD49A', radius: 10 },
      ),
    ),
    shape('pavement', { y: -700, width: 1700, height: 500 }, { fill: '#D8CAB6', line: ink }),
    bucket(),
    awning({ y: 350, width: 1680, height: 130 }),
    inside,
    daub0,
    shape('frame', { y: 20, width: 490, height: 450 }, { line: white, lineWidth: 32, radius: 16 }),
    shape('outline', { y: 20, width: 496, height: 456 }, { line: ink, radius: 20 }),
    board('sill', { y: -226, width: 580, height: 44 }, white),
    glow(item0),
    item0,
  ];
  return { closeUp, guide, own: { daub0, item0, guide, pane: inside } };
}
