import { type Color, type NodeSpec, node, type PartSpec, type Place, part, picture, Sprite, shape } from '#engine';
import { ink } from '../scenery/palette';
import { EDGE } from './art';
import type { Character } from './cast';
import { eyesPicture, GRID, headPicture } from './heads';
import { limb } from './Limb';
import { tailPicture } from './tails';
import { binPicture, boxPicture, creamPicture, pawPicture, shoePicture } from './things';
import { Upright } from './Upright';

/** From side to side, and from the feet to the ears. */
export const PUPPET = { width: 250, height: 590 };

/** Where hands and feet rest: hands in the space of the body, feet in that of the figure. */
export const REST = { hand: { x: 100, y: 50 }, foot: { x: 40, y: 30 } };
/** The size of what both arms hold. */
export const LOAD = 190;

const HIPS = 150;
const NECK = 212;

type Side = 1 | -1;
const hidden = { active: false };
/** Shows what an outfit or an animation puts there. */
const slot = (name: string, place: Place, ...more: PartSpec[]) => node(name, place, part(Sprite), ...more);

const woollyNeck = (length: number, fur: Color) =>
  shape(
    'neck',
    { y: NECK + length / 2, width: 112, height: length + 90 },
    { fill: fur, line: ink, lineWidth: EDGE, radius: 40 },
  );

/** The parts of a puppet. The first hand and foot are on the side to which it looks. */
export function figure({ head, tail, crown, neck = 0 }: Character): NodeSpec[] {
  const { size, fur } = head;
  const aboveChin = (gridY: number) => ((30 - gridY) / GRID) * size - 8;
  const whole = (size * (GRID + 2)) / GRID;
  const face: Place = { y: aboveChin(GRID / 2), width: whole, height: whole };
  const square = (width: number, place: Place): Place => ({ width, height: width, ...hidden, ...place });

  const arm = (n: 1 | 2, side: Side) => {
    const shoulder = node(`shoulder${n}`, { x: 80 * side, y: 164 });
    const hand = picture(
      `hand${n}`,
      pawPicture(fur),
      { x: REST.hand.x * side, y: REST.hand.y },
      node(`daoju0${n}`),
      node(`item${n}`, { ...hidden, x: 8 * side, y: 36, scale: 0.8 }, part(Sprite, { fitsPicture: true })),
    );
    const line = limb(`arm${n}`, {
      from: shoulder,
      to: hand,
      length: 124,
      bend: { x: 0.55 * side, y: -0.83 },
      width: 40,
      fur,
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
      fur,
    }),
  );

  return [
    node(
      'figure',
      {},
      slot('back', { ...hidden, y: 320, width: 340, height: 520 }),
      picture('tail', tailPicture(tail), { x: -74, y: 186, anchorX: 0.85, anchorY: 60 / 230 }),
      legs[1]!,
      legs[0]!,
      node(
        'body',
        { y: HIPS },
        ...hips,
        ...(neck ? [woollyNeck(neck, fur)] : []),
        slot('top', { y: -14, width: 340, height: 350, anchorY: 76 / 350 }),
        node(
          'head',
          { y: NECK + neck },
          picture('face', headPicture(head), face),
          picture('eyes', eyesPicture(head, 'closed'), { ...face, ...hidden }),
          picture('cream', creamPicture(), { ...hidden, y: aboveChin(19) }),
          slot('hat', { ...hidden, y: aboveChin(crown), width: 260, height: 200, anchorY: 0.2 }),
          ...[0, 1, 2].map(i => picture(`star${i}`, 'star', square(56, { y: aboveChin(crown - 3) }))),
          slot('sign', square(100, { x: 140, y: aboveChin(crown + 1) }), part(Upright)),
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
