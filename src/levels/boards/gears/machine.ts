import {
  ClipPlayer,
  type Color,
  clip,
  evenly,
  type NodeSpec,
  node,
  type Point,
  part,
  point,
  sound,
  track,
} from '#engine';
import { Gear2, SECONDS_PER_TURN } from '#gears';
import { level, type Own, rightMark } from '#level';
import { coral, glow, ink, leaf, lilac, paint, painting, square, sun, water, white } from '#scenery';
import { drag, wait } from '#solving';
import { vantu_kel_level_149 } from './GearLevel';

const { arc, at, curve, darker, disc, edged, lighter, outlined, times } = paint;

/** Loose gears differ by 50 px, so that one size too small leaves a visible gap and one too large jams. */
const LOOSE = { 90: leaf, 140: water, 190: coral, 240: lilac };
type Size = keyof typeof LOOSE;
const STEEL = '#C9D2DC';
/** How far meshing gears reach into each other, and by how much a body is smaller than its gear. */
const BITE = 16;
const BODY_INSET = 20;
/** The side of a slot's box; small, so that a large gear doesn't reach the next slot too. */
const AXLE_REACH = 20;
const TOOTH = { depth: 16, pitch: 40 };
const WAYS = { left: { x: -1, y: 0 }, right: { x: 1, y: 0 }, up: { x: 0, y: 1 } };

/** Spins its node for ever; clockwise for a negative time. */
export function spinning(seconds: number) {
  const turn = track('', evenly(Math.abs(seconds), { angle: [0, 360 * Math.sign(seconds)] }));
  const clips = [clip('spin', { tracks: [turn], times: Number.POSITIVE_INFINITY })];
  return part(ClipPlayer, { clips, playsOnLoad: true });
}

function cog(size: number, color: Color) {
  const [tip, root] = [size / 2 - 1, size / 2 - 1 - TOOTH.depth];
  const teeth = Math.round((Math.PI * size) / TOOTH.pitch);
  const corner = (radius: number, tooth: number) => point.turned({ x: radius, y: 0 }, (tooth * 360) / teeth);
  const points = times(teeth, i => [
    corner(root, i - 0.3),
    corner(tip, i - 0.16),
    corner(tip, i + 0.16),
    corner(root, i + 0.3),
  ]);
  const holes = size > 120 ? Math.round(size / 40) : 0;
  return [
    outlined({ color, points: points.flat() }),
    disc(0, 0, root * 1.62, lighter(color, 0.35)),
    times(holes, i => at(0, 0, edged(disc(root * 0.54, 0, root * 0.3, darker(color, 0.15))), 1, (i * 360) / holes)),
    outlined(disc(0, 0, 24, white)),
  ];
}

const gear = (name: string, { x, y }: Point, size: number, color: Color) =>
  node(
    name,
    square(x, y, size),
    node('body', square(0, 0, size - BODY_INSET)),
    painting('wheel', {}, cog(size, color)),
  );

const axle = [curve(`${white}80`, 4, arc(0, 0, 28, 28, 0, 360)), outlined(disc(0, 0, 28, sun)), disc(0, 0, 9, ink)];

/** The gears of a solved machine: the driving one, then each further one's size and where it lies from the last. */
export function gearChain(start: Point, size: number, ...further: [keyof typeof WAYS, number][]) {
  const chain = [{ ...start, size }];
  for (const [way, next] of further) {
    const last = chain.at(-1)!;
    chain.push({ ...point.add(last, point.times(WAYS[way], (last.size + next) / 2 - BITE)), size: next });
  }
  return chain;
}

interface Machine extends Pick<Own<vantu_kel_level_149>, 'relief' | 'runningSound'> {
  chain: ReturnType<typeof gearChain>;
  /** Where each loose gear waits. */
  loose: Record<Size, [x: number, y: number]>;
  /** From the backdrop to the casing; the owner and the fan stand among them. */
  scene: NodeSpec[];
  owner: NodeSpec;
  fanNode?: NodeSpec;
  /** What drives the first gear: painted around its axle. */
  motor: { x: number; y: number; art: paint.Art };
  /** The machine at rest, and what takes its place. */
  resting: NodeSpec[];
  running: NodeSpec[];
  /** In front of the machine at all times. */
  front?: NodeSpec[];
  mark: Point;
}

/** A whole gear level. */
export function gearMachine({ chain, loose, scene, motor, resting, running, front = [], mark, ...own }: Machine) {
  const [first, last] = [chain[0]!, chain.at(-1)!];
  const drivingGearNode = gear('driving gear', first, first.size, sun);
  const drivenGearNode = gear('driven gear', last, last.size, STEEL);
  const slots = chain
    .slice(1, -1)
    .map(({ x, y }, i) => painting(`${i} slot`, square(x, y, AXLE_REACH), axle, node('placeholder')));
  const gears = Object.entries(loose).map(([size, [x, y]], i) =>
    gear(`${i} gear ${size}`, { x, y }, Number(size), LOOSE[Number(size) as Size]),
  );
  const containerRootNode = node('slots', {}, ...slots);
  const gearRootNode = node('gears', {}, ...gears.flatMap(each => [glow(each), each]));
  const goldenGears = chain.map(({ x, y, size }, i) =>
    node(
      'golden gear',
      { x, y },
      spinning(i % 2 ? SECONDS_PER_TURN : -SECONDS_PER_TURN),
      painting('wheel', {}, cog(size, i % 2 ? '#FFB02E' : sun)),
    ),
  );
  const golden = node('golden gears', { opacity: 0 }, ...goldenGears);
  const motorAt = { x: motor.x, y: motor.y };
  const maskNode = [node('resting', {}, ...resting), painting('motor', motorAt, motor.art)];
  // opaque as soon as it shows, while the other motor fades in front of it
  const runningMotor = node(
    'running motor',
    { ...motorAt, active: false },
    spinning(-1),
    painting('motor', {}, motor.art),
  );
  const runningMachine = node('running', { opacity: 0, active: false }, ...running);
  return level(
    vantu_kel_level_149,
    '让它运转。',
    { ...own, maskNode, rightImg: [runningMachine, runningMotor], golden },
    part(Gear2, { drivingGearNode, drivenGearNode, containerRootNode, gearRootNode, matchSound: sound('ratchet') }),
    ...scene,
    runningMotor,
    ...maskNode,
    containerRootNode,
    runningMachine,
    golden,
    drivingGearNode,
    drivenGearNode,
    ...front,
    gearRootNode,
    rightMark(mark),
  );
}

/** An open casing around a middle point. */
export const casing = (x: number, y: number, width: number, height: number, color: Color) => [
  outlined(paint.block(x, y - height / 2, width, height, color, 34)),
  outlined(paint.block(x, y - height / 2 + 16, width - 32, height - 32, darker(color, 0.5), 22)),
];

/** A drive belt between two axles. */
export const belt = (from: Point, to: Point) => [
  curve(ink, 34, [from, to]),
  curve('#B9A48F', 22, [from, to]),
  curve(ink, 8, [from, to]),
];

/** Drags the gears of these sizes into the slots, in order. */
export const install = (...sizes: Size[]) =>
  sizes.flatMap((size, slot) => [
    drag(`${Object.keys(LOOSE).indexOf(`${size}`)} gear ${size}`, { to: `${slot} slot` }),
    wait(0.4),
  ]);
