/*
 * Builds the living room with two sash windows, the visitor behind the right one and the pictures
 * that go with him. A sash is not moved directly: it hangs from the bottom edge of a mask, and
 * whoever makes the mask taller pulls the sash down. `livingRoomWith` hands out the room together
 * with the masks and touch strips, which the stage needs for that.
 */
import { Align, Mask, type NodeSpec, node, part, picture, shape } from '#engine';
import { drawn, hand, inArms, inked, mirrored, oval, ownHands, stroke } from '#puppet';
import { coral, fluffyCloud, ink, paint, painting, papered, white, wood } from '#scenery';
import { rug } from '../sets/places';

export const WINDOW_HEIGHT = 460;
export const WINDOW_TOP = 385;
export const WINDOW_X = 172;
const WIDTH = 290;
/** How much of a sash shows while its window is open. */
const RAISED = 90;
/** A sash that is pulled all the way is still open by so much and drops the rest, so it never looks shut too soon. */
const LAST_GAP = 60;
const STINK = '#A9CF54';

const cube = (x: number, y: number) => inked(`M${x} ${y}h46v42h-46Z`, '#D9D28A', 6);
/**
 * The third cube reaches from -30 to 12, where the tops of the other two are, so it rests on both.
 */
const tofu = drawn(
  'plate of stinky tofu',
  [-100, -100, 200, 200],
  () =>
    stroke('M-44-24q-16-18 0-34t0-32M0-50q-14-12 0-24t0-20M44-24q-16-18 0-34t0-32', '#7FB02F', 9) +
    oval(0, 54, 92, 22, white, 6) +
    cube(-52, 12) +
    cube(4, 12) +
    cube(-24, -30),
);
export const carriesTofu = ownHands('stinkyTofu', which => [...hand(which, [84, 70]), ...inArms(tofu)]);

export const flatSnout = picture(
  'flat snout',
  drawn(
    'snout against glass',
    [-110, -80, 220, 160],
    () =>
      oval(0, 0, 106, 76, '#FFFFFF77') + oval(0, 0, 78, 50, '#FFC4C4', 6) + mirrored(oval(28, 0, 13, 22, '#B5565E')),
  ),
  { y: -250, width: 190, height: 138, scale: 0 },
);

/**
 * Everything hangs from the window's top middle, y 0, down to -460. The mask starts 60 above that
 * and is 150 high, so its lower edge, and the sash's with it, is at -90. Grown to the full 460 it
 * reaches -400, which leaves `LAST_GAP` open; moving its y to 0 closes the rest. The outer mask
 * `runners` hides whatever rises above the window.
 */
function sashWindow(side: number, ...outside: NodeSpec[]) {
  const fromTop = { width: WIDTH, anchorY: 1 };
  const whole = { ...fromTop, height: WINDOW_HEIGHT };
  const sash = painting(
    'sash',
    { width: WIDTH, height: WINDOW_HEIGHT, anchorY: 0 },
    [
      paint.block(0, 0, WIDTH, WINDOW_HEIGHT, '#DCF1F833'),
      paint.line('#FFFFFFAA', 10, -110, 70, -70, 130),
      paint.line('#FFFFFFAA', 10, -110, 360, -50, 440),
      paint.outlined(
        paint.row(2, WIDTH - 20, x => paint.block(x, 0, 20, WINDOW_HEIGHT, coral)),
        paint.block(0, 3, WIDTH, 44, coral, 4),
        paint.block(0, 14, 110, 24, '#FFCB45', 12),
      ),
    ],
    part(Align, { bottom: 0 }),
  );
  const mask = node('mask', { ...fromTop, y: LAST_GAP, height: LAST_GAP + RAISED }, part(Mask), sash);
  // Reaches down to -130, 40 below the raised sash, which makes the edge easier to grab. It comes
  // last in the window and so lies on top.
  const strip = node(side < 0 ? 'tNodeW1' : 'tNodeW2', { ...fromTop, y: 20, height: RAISED + 60 });
  const window = node(
    `window ${side}`,
    { x: side * WINDOW_X, y: WINDOW_TOP },
    shape(
      'casing',
      { ...fromTop, y: 16, width: WIDTH + 32, height: WINDOW_HEIGHT + 32 },
      { fill: white, line: ink, radius: 12 },
    ),
    node(
      'view',
      whole,
      part(Mask),
      shape('evening', whole, { fill: '#FFD9B0' }),
      painting('garden', { y: -WINDOW_HEIGHT }, [
        paint.at(side * 50, 270, fluffyCloud, 0.6),
        paint.dome(side * 60, 0, 460, 130, '#B5D99C'),
      ]),
      ...outside,
    ),
    node('runners', whole, part(Mask), mask),
    shape('edge', whole, { fill: null, line: ink }),
    shape('sill', { y: -WINDOW_HEIGHT - 14, width: WIDTH + 48, height: 28 }, { fill: wood, line: ink, radius: 10 }),
    strip,
  );
  return { window, mask, strip };
}

/** The visitor stands outside the right window, whose top middle is his origin. */
export function livingRoomWith(visitor: NodeSpec) {
  // Left window first. `masks` and `strips` keep this order, so the same index in both means the
  // same window.
  const windows = [sashWindow(-1), sashWindow(1, visitor, flatSnout)];
  return {
    room: node(
      'living room',
      {},
      papered({ variant: 0, tone: 'mint' }),
      rug({ y: -440, width: 680, height: 130 }),
      ...windows.map(({ window }) => window),
    ),
    masks: windows.map(({ mask }) => mask),
    strips: windows.map(({ strip }) => strip),
  };
}

const { disc, merged } = paint;
export const stink = (name: string) =>
  painting(name, { x: WINDOW_X, y: 0, scale: 0, opacity: 210 }, [
    merged(disc(-46, 0, 70, STINK), disc(0, 16, 92, STINK), disc(48, -2, 72, STINK), disc(0, -14, 66, STINK)),
    paint.curve('#6E9A2A', 5, paint.arc(0, 6, 22, 18, -60, 220)),
  ]);
