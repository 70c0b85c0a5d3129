/*
 * Draws a hatted ant from above and from the side and turns each view into something that moves.
 * The view from above becomes a skeleton with wobbling legs and shell, held in a prefab beside two
 * inactive hat pictures and a `Cockroach2` that is given all of them. The side view becomes a
 * swaying node that can carry a picture. Both views share one hat and one face, so a change to
 * either shows in both.
 */
import {
  always,
  node,
  type Picture,
  type Place,
  Prefab,
  part,
  partOf,
  picture,
  Skeletal,
  Skeleton,
  Sprite,
  skeletal,
  wobble,
} from '#engine';
import { dot, drawn, inked, mirrored, moved, oval, stroke } from '#puppet';
import { ink, leaf, square, sun, swaying, white } from '#scenery';
import { Cockroach2 } from '#targets';

const SHELL = '#E8623B';

const partyHat = inked('M-17 20L0-19L17 20Z', sun, 4) + stroke('M-8 7L6 1', leaf, 5) + dot(0, -19, 6, white, 3);
/**
 * The hat comes first so that the head covers its lower edge. At y -28 that edge lies at -47,
 * while the head reaches up to -51.
 */
const face = (x: number, y: number) =>
  [
    moved(x, y - 39, partyHat),
    oval(x, y, 27, 23, SHELL, 5),
    ...[-11, 11].map(side => dot(x + side, y - 4, 8, white) + dot(x + side, y - 5, 4, ink)),
    stroke(`M${x - 8} ${y + 10}Q${x} ${y + 17} ${x + 8} ${y + 10}`, white, 3),
  ].join('');

const fromAbove = drawn('party ant', [-50, -96, 100, 176], () =>
  [
    mirrored(stroke('M18-44Q34-52 38-68', ink, 5)),
    oval(0, 46, 24, 28, SHELL, 5),
    dot(0, 6, 16, SHELL, 5),
    face(0, -28),
  ].join(''),
);
const legs = drawn('party ant legs', [-60, -30, 120, 90], () =>
  mirrored(stroke('M10 0L36-4L48-22M10 8L38 14L54 8M10 14L34 32L44 52', ink, 6)),
);
const fromTheSide = drawn('party ant marching', [-70, -125, 140, 130], () =>
  [
    stroke('M-4-30L-24 0M2-30L2 0M8-30L26 0', ink, 6),
    oval(-38, -34, 27, 21, SHELL, 5) + dot(0, -34, 15, SHELL, 5),
    face(32, -56),
  ].join(''),
);

/** All that is left of an ant that has run for it. */
const lostHat = drawn('lost party hat', [-30, -30, 60, 60], () => partyHat);

/**
 * The legs are listed before the shell, which hides where they join. One loop of 0.4 seconds
 * drives both.
 */
const scurrying = new Skeletal([picture('legs', legs, { y: -15 }), picture('shell', fromAbove, { y: 8 })], {
  scurry: always(0.4, wobble('legs', 14, 2), wobble('shell', 5)),
});
/**
 * Inactive at first; the prefab passes the sprites of both puffs to `Cockroach2`.
 */
const puff = (name: string) => picture(name, lostHat, { ...square(0, 0, 40), active: false });
const [first, second] = [puff('puff'), puff('second puff')];
const body = skeletal('body', scurrying, {}, { animation: 'scurry' });

/** An ant in a party hat. Its touch area is generous, for it is quick. */
export const ant = new Prefab(
  node(
    'ant',
    { width: 190, height: 210 },
    first,
    second,
    body,
    part(Cockroach2, {
      dieSpriteFrame: [lostHat],
      dieSprite: partOf(first, Sprite),
      dieSprite2: partOf(second, Sprite),
      itemArmature: partOf(body, Skeleton),
    }),
  ),
);

/** An ant of the cartoon, dancing on the spot, perhaps under a load. */
export const partyGuest = (name: string, place: Place, load?: Picture) =>
  node(
    name,
    place,
    node(
      'dance',
      {},
      swaying(10, 0.4),
      ...(load ? [picture('load', load, { x: -30, y: 88, width: 84, height: 84 })] : []),
      picture('guest', fromTheSide, { y: 60 }),
    ),
  );
