/*
 * Draws a clockwork beetle and three confetti pictures in code, then wires them to a `Cockroach2`
 * as one prefab. The two splats must stay ahead of the body among the children, since `Cockroach2`
 * fades the third child when hit.
 */
import {
  always,
  node,
  Prefab,
  part,
  partOf,
  picture,
  pulse,
  Skeletal,
  Skeleton,
  Sprite,
  skeletal,
  wobble,
} from '#engine';
import { dot, drawn, inked, mirrored, oval, repeated, star, stroke } from '../puppet/art';
import { blue, coral, ink, leaf, lilac, pink, sun } from '../scenery/palette';
import { Cockroach2 } from './Cockroach2';
import { toyBeetle } from './toyBeetle';

const legs = drawn('toy beetle legs', [-54, -34, 108, 80], () =>
  mirrored(stroke('M20 -8L46 -26M20 8H50M20 22L44 40', ink, 6)),
);
const key = drawn(
  'toy beetle key',
  [-36, -20, 72, 44],
  () => inked('M-5 -16H5V8H-5Z', sun, 4) + mirrored(oval(16, 8, 15, 11, sun, 4) + dot(18, 8, 4, ink)),
);

const beetle = new Skeletal(
  [picture('legs', legs, {}), picture('key', key, { y: -56 }), picture('shell', toyBeetle, {})],
  {
    scurry: always(0.4, wobble('legs', 14, 2), wobble('key', 16), pulse('shell', 1.04, 2)),
  },
);

const confetti = [
  [sun, blue],
  [pink, leaf],
  [lilac, coral],
].map((colors, kind) =>
  drawn(`toy beetle confetti ${kind}`, [-28, -28, 56, 56], () =>
    repeated(11, i => {
      // Pieces wind outwards in a spiral, 2.4 radians and 1.6 units apart: at i = 10 the centre is
      // 7 + 16 = 23 out, inside the box's half-width of 28. `kind` turns the whole pattern.
      const [turn, reach] = [i * 2.4 + kind, 7 + i * 1.6];
      const [x, y, color] = [reach * Math.cos(turn), reach * Math.sin(turn), colors[i % 2]!];
      return i % 3 ? dot(x, y, 2.6, color) : star(x, y, 5, color);
    }),
  ),
);
/**
 * This picture is only a start value; `hit` puts a random one from `confetti` in its place.
 */
const splat = (name: string) => picture(name, confetti[0]!, { active: false });
const [first, second] = [splat('confetti'), splat('more confetti')];
const body = skeletal('body', beetle, { width: 84, height: 100 }, { animation: 'scurry' });

/** A clockwork beetle that goes up in confetti. */
export default new Prefab(
  node(
    'beetle',
    { width: 90, height: 90 },
    first,
    second,
    body,
    part(Cockroach2, {
      dieSpriteFrame: confetti,
      dieSprite: partOf(first, Sprite),
      dieSprite2: partOf(second, Sprite),
      itemArmature: partOf(body, Skeleton),
    }),
  ),
);
