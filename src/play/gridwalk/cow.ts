/*
 * Builds the cow's skeletons for three views from shared part helpers. Animations address parts by
 * node name, so `cow`, `head`, `leg1` and `leg2` must exist in each view. `DrawOneRole` swaps the
 * views and plays `newAnimation`, so all three define it.
 */
import {
  always,
  breathe,
  hop,
  keys,
  type NodeSpec,
  nod,
  node,
  type Picture,
  pic,
  picture,
  Skeletal,
  wobble,
} from '#engine';

const leg = (name: string, x: number) => picture(name, 'walker-leg', { x, y: 30, anchorY: 0.9 });
const tail = (x: number, y: number, angle: number) => picture('tail', 'walker-tail', { x, y, angle, anchorY: 0.9 });
const eyes = (...xs: number[]) => node('eyes', { y: 6 }, ...xs.map(x => picture('eye', 'walker-eye', { x })));
/**
 * `DrawOneRole` moves the hat to `crown` and copies the angle of its parent, so `crown` must stay
 * a direct child of the head.
 */
const head = (view: Picture, x: number, ...face: NodeSpec[]) =>
  picture('head', view, { x, y: 88 }, ...face, node('crown', { y: 26 }));
const cow = (...parts: NodeSpec[]) => [node('cow', {}, ...parts)];

/** Two hops, one for each cell that the cow crosses in that time. */
const TROT_SECONDS = 0.4;
/**
 * The opposite signs swing the legs against each other.
 */
const trot = () => always(TROT_SECONDS, hop('cow', 16, 2), wobble('head', 5), wobble('leg1', 24), wobble('leg2', -24));
/**
 * Shuts between 2.4 and 2.48 s and reopens by 2.58 s, within the 3 s of `waiting`.
 */
const blink = keys('eyes', {
  scaleY: [
    [0, 1],
    [2.4, 1],
    [2.48, 0.1],
    [2.58, 1],
  ],
});

export const cowFromFront = new Skeletal(
  cow(
    leg('leg1', -16),
    leg('leg2', 16),
    picture('body', 'walker-chest', { y: 42 }),
    head(pic('walker-face'), 0, eyes(-17, 17)),
  ),
  { newAnimation: trot(), waiting: always(3, breathe('cow', 0.025, 2), nod('head', 6), blink) },
);

export const cowFromBehind = new Skeletal(
  cow(
    head(pic('walker-nape'), 0),
    leg('leg1', -17),
    leg('leg2', 17),
    picture('body', 'walker-rump', { y: 42 }),
    tail(0, 52, 12),
  ),
  { newAnimation: trot() },
);

/**
 * Faces left, head at negative x; `setDir` mirrors the node for `Dir.R`.
 */
export const cowFromSide = new Skeletal(
  cow(
    tail(52, 58, 35),
    leg('leg1', -12),
    leg('leg2', 36),
    picture('body', 'walker-flank', { x: 12, y: 44 }),
    head(pic('walker-profile'), -18, eyes(-22, 2)),
  ),
  { newAnimation: trot() },
);
