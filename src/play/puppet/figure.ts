import { type NodeSpec, node, type PartSpec, type Place, part, picture, Sprite, shape } from '#engine';
import { ink } from '../scenery/palette';
import type { Animal } from './animals';
import { EDGE } from './art';
import { eyesPicture, FEATURES, mouthPicture } from './features';
import { GRID } from './heads';
import { limb } from './Limb';
import { binPicture, boxPicture, creamPicture, shoePicture } from './things';
import { Upright } from './Upright';

/** A puppet's size at scale 1; the height is from the feet to the ears. */
export const PUPPET = { width: 250, height: 590 };

/** Where hands, feet and tail rest: hands in the space of the body, the others in that of the figure. */
export const REST = { hand: { x: 100, y: 50 }, foot: { x: 40, y: 30 }, tail: { x: -74, y: 186 } };
/** The size of a thing held in both arms. */
const LOAD = 190;

const HIPS = 150;
const NECK = 212;
/** One unit of the heads' grid, in px. */
const UNIT = 8.9;

type Side = 1 | -1;
const hidden = { active: false };
/** An empty sprite; the outfit or an animation sets its picture. */
const slot = (name: string, place: Place, ...more: PartSpec[]) => node(name, place, part(Sprite), ...more);

const longNeck = (length: number) =>
  shape('neck', { y: NECK + length / 2, width: 112, height: length + 90 }, { line: ink, lineWidth: EDGE, radius: 40 });

/** The parts of a puppet. The first hand and foot are on the side to which it looks. */
export function figure({ eyes, mouth, crown, neck = 0 }: Animal): NodeSpec[] {
  const aboveChin = (gridY: number) => (30 - gridY) * UNIT - 8;
  const onHead = (gridY: number, { width, height }: typeof PUPPET): Place => ({
    y: aboveChin(gridY),
    width: width * UNIT,
    height: height * UNIT,
  });
  const square = (width: number, place: Place): Place => ({ width, height: width, ...hidden, ...place });

  const arm = (n: 1 | 2, side: Side) => {
    const shoulder = node(`shoulder${n}`, { x: 80 * side, y: 164 });
    const hand = node(
      `hand${n}`,
      { x: REST.hand.x * side, y: REST.hand.y, width: 64, height: 64 },
      part(Sprite),
      node(`daoju0${n}`),
      node(`item${n}`, { ...hidden, x: 8 * side, y: 36, scale: 0.8 }, part(Sprite, { fitsPicture: true })),
    );
    const line = limb(`arm${n}`, {
      from: shoulder,
      to: hand,
      length: 124,
      bend: { x: 0.55 * side, y: -0.83 },
      width: 40,
    });
    return [shoulder, line, hand];
  };
  const hips = [1, 2].map(n => node(`hip${n}`, { x: n === 1 ? 38 : -38, y: 8 }));
  const ankles = [1, 2].map(n => node(`ankle${n}`, { y: 15 }));
  const feet = [1, 2].map(n => {
    const place = { x: REST.foot.x * (n === 1 ? 1 : -1), y: REST.foot.y, width: 108, height: 72, anchorX: 44 / 108 };
    return node(`foot${n}`, place, part(Sprite), ankles[n - 1]!);
  });
  const legs = [0, 1].map(i =>
    limb(`leg${i + 1}`, {
      from: hips[i]!,
      to: ankles[i]!,
      length: 107,
      bend: { x: 1, y: 0 },
      slack: 1.06,
      width: 50,
    }),
  );

  return [
    shape('shadow', { ...hidden, y: 6, width: 250, height: 50, opacity: 45 }, { form: 'circle', fill: ink }),
    node(
      'figure',
      {},
      slot('back', { ...hidden, y: 320, width: 340, height: 520 }),
      slot('tail', { ...REST.tail, width: 200, height: 230, anchorX: 0.85, anchorY: 60 / 230 }),
      legs[1]!,
      legs[0]!,
      node(
        'body',
        { y: HIPS },
        ...hips,
        ...(neck ? [longNeck(neck)] : []),
        slot('top', { y: -14, width: 340, height: 350, anchorY: 76 / 350 }),
        node(
          'head',
          { y: NECK + neck },
          // Actions turn the head and moods turn this node, so that the two add up.
          node(
            'tilt',
            {},
            slot('face', onHead(GRID / 2, { width: GRID + 2, height: GRID + 2 })),
            picture('eyes', eyesPicture('open'), onHead(eyes, FEATURES.eyes)),
            picture('mouth', mouthPicture('smile'), onHead(mouth, FEATURES.mouth)),
            slot('accessory', { ...hidden, ...onHead(eyes, FEATURES.accessory) }),
            picture('cream', creamPicture(), { ...hidden, y: aboveChin(19) }),
            slot('hat', { ...hidden, y: aboveChin(crown), width: 260, height: 200, anchorY: 0.2 }),
            ...[0, 1, 2].map(i => picture(`star${i}`, 'star', square(56, { y: aboveChin(crown - 3) }))),
            slot('sign', square(100, { x: 140, y: aboveChin(crown + 1) }), part(Upright)),
          ),
        ),
        slot('load', square(LOAD, { y: 76 })),
        ...arm(2, -1),
        ...arm(1, 1),
      ),
      feet[1]!,
      feet[0]!,
      picture('bin', binPicture(), { ...hidden, y: 230 }),
    ),
    node(
      'box',
      hidden,
      ...[-1, 1].map(side => picture(side < 0 ? 'toe2' : 'toe1', shoePicture('#8A5A3A'), { x: 44 * side, y: 30 })),
      picture('carton', boxPicture(), { anchorY: 0 }),
    ),
  ];
}
