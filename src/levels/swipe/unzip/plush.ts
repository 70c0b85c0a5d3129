import {
  always,
  breathe,
  frames,
  type Motion,
  type NodeSpec,
  node,
  once,
  type Picture,
  part,
  pic,
  picture,
  pulse,
  Skeletal,
  Skeleton,
  wobble,
} from '#engine';

/** Two eyes, so far from the middle, in a head of a soft toy. */
export const eyes = (aside: number, y: number): NodeSpec[] => [
  picture('left eye', 'plush-eye', { x: -aside, y }),
  picture('right eye', 'plush-eye', { x: aside, y, scaleX: -1 }),
];

const looks = (look: Picture): Motion[] => ['left eye', 'right eye'].flatMap(eye => frames(eye, look));

const waving = (degrees: number) => [...wobble('left arm', degrees), ...wobble('right arm', -degrees)];

/** A soft toy out of parts, among them "head", "tail" and two arms: it rests, is tickled, waits, is glad. */
export const plushToy = (...parts: NodeSpec[]) =>
  new Skeletal(parts, {
    1: always(2.6, breathe('head', 0.02), wobble('tail', 3), waving(3), looks(pic('plush-eye'))),
    2: always(0.5, wobble('head', 4), wobble('tail', 8), waving(14), looks(pic('plush-eye-squeezed'))),
    3: always(2.6, wobble('head', 3), wobble('tail', 3), waving(5), looks(pic('plush-eye'))),
    4: always(0.7, pulse('head', 1.06), wobble('tail', 12), waving(22), looks(pic('plush-eye-glad'))),
  });

/** The belly as long as its zip is not closed again. It moves only while the zip does. */
export const softBelly = (belly: NodeSpec, slit: NodeSpec) => {
  const wave = breathe(belly.name, 0.02);
  const data = new Skeletal([belly], {
    1: always(2, wave),
    2: always(2, wave),
    3: once(1, pulse(belly.name, 1.04)),
    5: once(3, wave),
  });
  return node('tummy', {}, part(Skeleton, { data, animation: '1', speed: 1e-5 }), slit);
};
