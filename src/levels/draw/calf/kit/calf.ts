/*
 * Builds the calf as a puppet of nested, named parts with looping and one-shot animations, and
 * lets its eyes follow a point. `calfAt` picks an outfit, has `partsOf` assemble the drawing, and
 * hangs the resulting skeleton under a physics body. Animations find parts by name, so the names
 * in the drawing and in the animation table must agree. Gaze works beside them: it moves `face`
 * and `pupils`, which no animation here touches, while the animations swing the `head` around
 * them.
 */
import {
  always,
  breathe,
  Component,
  float,
  hide,
  hop,
  keys,
  type Node,
  node,
  once,
  type Point,
  part,
  picture,
  point,
  pulse,
  Skeletal,
  Skeleton,
  shake,
  show,
  skeletal,
  wobble,
} from '#engine';
import { PhysicsContact } from '#lines';
import { Body, BoxCollider } from '#physics';
import { coral, groundShadow, ink, leaf, lilac, paint, painting, sun, water, white } from '#scenery';
import { PARTY, STRAND, trinket, WOOL } from './art';
import { Tag } from './tags';

/** The judged box is smaller than the picture: ears, horns and hats may be brushed. */
const BOX = { width: 104, height: 128 };
/**
 * Applied to the actor only, so changing it resizes the drawing but leaves the judged box at 104
 * by 128.
 */
const PICTURE_SCALE = 1.08;
/** How far the pupils move, in px. */
const GLANCE = 4.5;

/** Turns the calf's eyes and head to what it watches. */
export class Gaze extends Component {
  /** A point of the world. */
  target: Point | null = null;
  /**
   * The smoothed direction of the look, kept from frame to frame; its length stays between 0 and
   * 1.
   */
  private way: Point = { x: 0, y: 0 };

  /**
   * Each call covers a fifth of what is left to the wanted direction, so a look to the right grows
   * as 0.2, 0.36, 0.488. The pace depends on the number of frames, not on seconds. Without a
   * target the wanted direction is zero, and the eyes drift back to the middle.
   */
  override update() {
    const skeleton = this.node.get(Skeleton)!;
    const face = skeleton.part('face') as Node;
    // Measured from the face itself and cut to a direction, so a far target turns the eyes no more
    // than a near one.
    const wanted = this.target ? point.unit(face.fromWorld(this.target)) : { x: 0, y: 0 };
    this.way = point.between(this.way, wanted, 0.2);
    skeleton.part('pupils')!.position = point.times(this.way, GLANCE);
    face.position = point.times(this.way, 3);
    // Positive angles turn counterclockwise, so the minus tips the top of the head towards the
    // target, by up to 7 degrees.
    face.angle = -this.way.x * 7;
  }
}

const { arc, at, block, bothSides, curve, disc, dome, line, oval, polygon, star, times } = paint;
/**
 * The starting state of every part that waits for an animation to show it.
 */
const hidden = { active: false };

/**
 * Hiding `eyes` takes whites, pupils and brows along. Both pupils are one painting, so a single
 * shift moves the pair.
 */
const eyes = node(
  'eyes',
  { y: 9 },
  painting('whites', {}, bothSides([disc(20, 0, 33, ink), disc(20, 0, 27, white)])),
  painting(
    'pupils',
    {},
    [-19, 19].map(x => [disc(x, 0, 17, ink), disc(x + 3, 4, 6, white)]),
  ),
  painting('brows', {}, bothSides(line(ink, 4, 12, 25, 29, 20))),
);
/**
 * Ten points make a turn, so 20 give nearly two. The radius grows from 1 to 12.4, which keeps the
 * stroke inside the white disc of radius 14.5.
 */
const spiral = times(20, i => point.turned({ x: 1 + i * 0.6, y: 0 }, i * 36));
const faces = [
  eyes,
  painting('shut eyes', hidden, bothSides(line(ink, 5, 30, 17, 12, 9, 30, 2))),
  painting('glad eyes', hidden, bothSides(curve(ink, 5, arc(20, 5, 11, 11, 10, 170)))),
  painting('dizzy eyes', hidden, bothSides([disc(20, 9, 29, white), at(20, 9, curve(ink, 3, spiral))])),
  painting('worry', {}, line(ink, 4, -12, -34, -6, -31, 0, -35, 6, -31, 12, -34)),
  painting('gasp', hidden, oval(0, -33, 15, 15, ink)),
  painting('smile', hidden, [dome(0, -27, 28, -16, ink), oval(0, -38, 14, 7, coral)]),
  painting('tongue', hidden, [trinket(dome(3, -31, 18, -22, coral)), curve(ink, 4, arc(0, -27, 16, 6, 180, 360))]),
];

/** What the calf wears in each land: on its chest, and on its head. */
const outfits = {
  bell: [[line(coral, 8, -30, 50, 0, 38, 30, 50), trinket(dome(0, 20, 24, 22, sun))], []],
  scarf: [
    trinket(block(20, 14, 18, 34, coral, 4), block(0, 36, 76, 18, coral, 9)),
    [curve(ink, 6, arc(0, 10, 50, 40, 0, 180)), bothSides(trinket(oval(48, 6, 20, 32, coral)))],
  ],
  crown: [[], trinket(polygon(sun, -17, 40, 17, 40, 22, 62, 9, 53, 0, 66, -9, 53, -22, 62))],
  cowboy: [
    trinket(polygon(coral, -32, 48, 32, 48, 0, 20)),
    trinket(block(0, 42, 44, 24, '#B9794A', 10), block(0, 37, 84, 11, '#B9794A', 5)),
  ],
  daisy: [
    [],
    at(-30, 36, [trinket(...times(5, i => at(0, 0, disc(0, 10, 14, white), 1, i * 72))), disc(0, 0, 14, sun)]),
  ],
  helmet: [
    trinket(block(0, 32, 72, 16, '#DCE3F0', 8)),
    [
      curve(ink, 9, arc(0, 6, 80, 72, -62, 242)),
      curve('#DFF4FF', 4, arc(0, 6, 80, 72, -62, 242)),
      curve(white, 6, arc(0, 6, 67, 59, 112, 142)),
    ],
  ],
} satisfies Record<string, [paint.Art, paint.Art]>;
/**
 * `satisfies` keeps the exact keys of the table, so a new outfit is accepted here at once and a
 * misspelt one is rejected.
 */
export type Outfit = keyof typeof outfits;

/**
 * Ink 11 wide lies under wool 6 wide, which leaves an outline of 2.5 on either side.
 */
const yarn = [ink, WOOL].map((color, i) => curve(color, 11 - 5 * i, arc(0, 0, 52, 12, 170, 370)));

/** What stays on the calf after a hit. */
const messes = {
  confetti: times(14, i =>
    at(((i * 37) % 96) - 48, 24 + ((i * 53) % 112), block(0, 0, 13, 7, paint.cycle(PARTY, i)), 1, i * 50),
  ),
  wool: [at(0, 22, yarn, 1, -10), at(0, 26, yarn, 1, 12), at(0, 118, yarn, 0.9, 14)],
  water: [
    oval(0, 2, 112, 18, `${water}CC`),
    ...[-50, -24, 34, 54].map((x, i) =>
      at(x, 44 + ((i * 47) % 80), [disc(0, 0, 14, water), polygon(water, -6, 3, 6, 3, 0, 16)]),
    ),
  ],
} satisfies Record<string, paint.Art>;
/**
 * One key serves as a hazard's mess, as an animation and, with " mess" added, as a part; the last
 * two are generated from the table.
 */
export type Mess = keyof typeof messes;

export const partyHat: paint.Art = [
  trinket(polygon(lilac, -25, 38, 25, 38, 0, 100)),
  [line(sun, 6, -15, 53, 18, 47), line(leaf, 6, -9, 69, 11, 65)],
  trinket(disc(0, 100, 19, coral)),
];

/**
 * The anchor near the top makes a leg swing from the hip.
 */
const leg = (name: string, x: number, y: number) => picture(name, 'calf-leg', { x, y, anchorY: 0.9 });
/**
 * The outer node mirrors the left ear and the inner picture carries the name, so the same angle
 * moves both ears symmetrically.
 */
const ear = (name: string, side: number) =>
  node(`${name} side`, { x: side * 40, y: 22, scaleX: side }, picture(name, 'calf-ear', { anchorX: 0.1 }));

/**
 * Sweat and stars hang on `head` but outside `face`, so they follow its wobble and not the gaze.
 * Messes belong to `figure`: they hop and breathe with it but stay put when the head turns.
 */
const partsOf = ([onChest, onHead]: readonly paint.Art[]) => [
  node(
    'figure',
    {},
    painting('tail', { x: -42, y: 46 }, [
      curve(ink, 6, arc(0, 22, 20, 22, 270, 170)),
      trinket(oval(-20, 30, 14, 20, '#D79A62')),
    ]),
    node('hind legs', {}, leg('hind leg', -31, 35), leg('other hind leg', 31, 35)),
    node('trunk', {}, picture('belly', 'calf-body', { y: 44 })),
    leg('left leg', -13, 33),
    leg('right leg', 13, 33),
    node(
      'upper',
      {},
      painting('chest', {}, onChest!),
      painting('knitted scarf', hidden, [
        trinket(block(22, -4, 22, 46, WOOL, 4), block(0, 28, 92, 24, WOOL, 11)),
        [-28, -10, 8, 26].map(x => line(STRAND, 4, x, 33, x + 6, 47)),
      ]),
      node(
        'head',
        { y: 90 },
        node(
          'face',
          {},
          ear('left ear', -1),
          ear('right ear', 1),
          picture('skull', 'calf-head', { y: 4 }),
          ...faces,
          painting('hat', {}, onHead!),
          painting('party hat', hidden, partyHat),
          painting('captain hat', hidden, [
            trinket(polygon(ink, -58, 30, 58, 30, 46, 62, 0, 88, -46, 62)),
            line(sun, 6, -52, 34, 52, 34),
            trinket(disc(0, 58, 26, white)),
            bothSides([disc(6, 60, 6, ink), line(white, 6, 10, 70, 15, 77)]),
          ]),
        ),
        painting('sweat', { x: 58, y: 44 }, [disc(0, 0, 15, water), polygon(water, -7, 3, 7, 3, 0, 18)]),
        painting(
          'stars',
          { y: 66, ...hidden },
          [-40, 0, 40].map(x => trinket(star(x, x ? 0 : 12, 36, sun))),
        ),
      ),
    ),
    ...Object.entries(messes).map(([name, art]) => painting(`${name} mess`, hidden, art)),
  ),
];

const ears = (angle: number) => ['left ear', 'right ear'].flatMap(name => keys(name, { angle: [angle] }));
/**
 * Both ears get the same sign because their parents mirror them; the legs have no such parent and
 * need 5 and -5.
 */
const flapping = (degrees: number, count: number) =>
  ['left ear', 'right ear'].flatMap(name => wobble(name, degrees, count));
/**
 * The lids close in 0.08 s and open in 0.1 s. The times count from the start of the loop, so it
 * must last longer than 2.38 s, as the 3 s of `scare` do.
 */
const blink = keys('eyes', {
  scaleY: [
    [2.2, 1],
    [2.28, 0.1],
    [2.38, 1],
  ],
});

/**
 * Moods such as `scare` and `die` run on track 0, while `knitted`, `party` and the messes go on
 * track 1 and merely show a part, so a look can join any mood. The messes are spread in last: one
 * named like an earlier entry would replace it.
 */
const animations = {
  scare: always(
    3,
    breathe('figure', 0.025, 3),
    wobble('left leg', 5, 18),
    wobble('right leg', -5, 18),
    wobble('tail', 14, 3),
    flapping(9, 2),
    keys('sweat', { y: [0, -26], opacity: [255, 255, 0] }),
    blink,
  ),
  duck: always(
    0.4,
    shake('figure', 2, 3),
    keys('upper', { y: [-9] }),
    ears(-38),
    hide('eyes', 'worry'),
    show('shut eyes', 'gasp'),
  ),
  tease: always(0.6, wobble('head', 9), wobble('tail', 30, 2), flapping(20, 2), hide('worry', 'sweat'), show('tongue')),
  happy: always(
    1.1,
    hop('figure', 24, 2),
    wobble('head', 9),
    wobble('tail', 30, 4),
    flapping(24, 2),
    hide('eyes', 'worry', 'sweat'),
    show('glad eyes', 'smile'),
  ),
  knitted: always(1, show('knitted scarf')),
  party: always(1, show('party hat')),
  captain: always(1, hide('hat'), show('captain hat')),
  // it plops down on its bottom and sees stars
  die: once(
    2.4,
    ...['upper', 'trunk', 'tail', 'left leg', 'right leg', 'hind legs'].map(name =>
      keys(name, {
        y: [
          [0, 0],
          [0.15, -15],
        ],
      }),
    ),
    keys('left leg', { angle: [-65] }),
    keys('right leg', { angle: [65] }),
    wobble('head', 12, 3),
    ears(-45),
    float('stars', 5, 4),
    pulse('stars', 0.7, 4),
    hide('eyes', 'worry', 'sweat', 'hind legs'),
    show('dizzy eyes', 'gasp', 'stars'),
  ),
  ...Object.fromEntries(Object.keys(messes).map(name => [name, always(1, show(`${name} mess`))])),
};

/** The calf with its feet on a point: `body` meets the world, `actor` is its skeleton. */
export function calfAt(feet: Point, outfit: Outfit) {
  const data = new Skeletal(partsOf(outfits[outfit]), animations);
  // Gaze must sit on the skeleton's own node, since it looks for the Skeleton there.
  const actor = skeletal('calf actor', data, { scale: PICTURE_SCALE }, { animation: 'scare' }, part(Gaze));
  // The offset of half the height puts the box from 0 to 128 above the node, so the body's
  // position is where the feet stand. The tag is how CalfRescue recognises a hit on the calf.
  const body = node(
    'calf',
    feet,
    part(Body, { turns: false }),
    part(BoxCollider, { ...BOX, offset: { x: 0, y: BOX.height / 2 }, tag: Tag.calf }),
    part(PhysicsContact),
    groundShadow(0, -2, 120),
    actor,
  );
  // The actor is already a child of the body, so only the body has to be placed in a scene; the
  // actor is for setting moods and the gaze.
  return { body, actor };
}
