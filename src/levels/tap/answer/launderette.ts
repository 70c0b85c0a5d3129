/*
 * Draws four washing machines with a different load in each drum, and animates the one named
 * "water". A machine is a node with a casing and a drum, and the animations find their pieces by
 * path, such as "drum/snowman", so the names in the loads must stay in step with them. One
 * function lets the snowman shrink slowly over a growing puddle; the other ends that at once and
 * gathers the dirt of the other drums in the water.
 */
import {
  type Color,
  cubicIn,
  type Node,
  type NodeSpec,
  node,
  type PartSpec,
  pic,
  picture,
  point,
  tween,
} from '#engine';
import { coral, ink, paint, painting, square, sun, swaying, white } from '#scenery';

const { arc, at, block, bothSides, curve, disc, inked, merged, outlined, polygon, row, times } = paint;
const MACHINE = { width: 320, height: 290 };
/**
 * Shared by the painted ring and the drum node, so that a load sits in the middle of its window.
 */
const DRUM_Y = -14;
export const CLEAR = '#A9DDF3';
export const MUD = '#B98A55';
export const DIRT = '#7A4E2C';

/**
 * Each name is also a key of `loads`, which is where the machine gets the contents of its drum.
 */
const answers = [
  { name: 'money', color: '#FFE08A', x: -163, y: 248 },
  { name: 'socks', color: '#FFB3C4', x: 163, y: 248 },
  { name: 'water', color: '#B5E3A0', x: -163, y: -44 },
  { name: 'soap', color: '#CDB8F0', x: 163, y: -44 },
] as const;

const eyes = bothSides([disc(19, -6, 26, white), disc(19, -9, 13, ink)]);
const face = [eyes, curve(ink, 5, arc(0, -34, 18, 14, 200, 340))];
/** Comes out in the wash. */
const dirt = (...spots: [x: number, y: number, size: number][]) =>
  painting(
    'dirt',
    { opacity: 0 },
    spots.map(([x, y, size]) => disc(x, y, size, DIRT)),
  );

/** What the drum holds up to the height `y`. */
function pool(color: Color, y: number) {
  // The angle at which the surface meets the drum's circle of radius 96. For y = -72 it is about
  // -48.6 degrees, so the arc runs along the bottom from 228.6 to 311.4. A height beyond 96 either
  // way would give NaN.
  const edge = (Math.asin(y / 96) * 180) / Math.PI;
  const half = Math.sqrt(96 * 96 - y * y);
  // Runs from right to left, because the arc ends on the right: for y = -72 the 17 points go from
  // x = 63.5 to -63.5 and close the outline with a wavy top.
  const waves = times(17, i => ({ x: half * (1 - i / 8), y: y + 6 * Math.sin(i * 1.35) }));
  return [{ color, points: [...arc(0, 0, 96, 96, 180 - edge, 360 + edge), ...waves] }, curve(ink, 6, waves)];
}
const SNOW = '#E6F5FC';
const CARROT = polygon('#FF9A3C', 0, 6, 24, 0, 0, -6);
const loads = {
  money: [
    swaying(9, 2),
    painting('thing', { y: 2 }, [
      outlined(block(0, -44, 166, 92, '#A5D6A0', 10)),
      block(0, -34, 144, 72, '#CDEBC6', 6),
      bothSides(disc(54, 2, 22, '#A5D6A0')),
      at(0, 4, face, 0.9),
    ]),
    dirt([-48, -20, 22], [44, 26, 15]),
  ],
  socks: [
    swaying(14, 1.8),
    picture('thing', pic('socks'), square(0, 4, 168)),
    painting('face', { x: 14, y: 22, scale: 0.8 }, face),
    dirt([-40, -24, 22], [34, -34, 15], [-14, 56, 12]),
  ],
  water: [
    painting('puddle', {}, pool(CLEAR, -72)),
    painting('melted', { opacity: 0 }, pool(CLEAR, -50)),
    painting('drip', { x: 56, opacity: 0 }, outlined(disc(0, 0, 13, CLEAR))),
    node(
      'snowman',
      { y: -72 },
      swaying(5, 1.9),
      painting('thing', { scale: 1.08 }, [
        outlined(disc(0, 46, 104, SNOW), disc(0, 112, 78, SNOW)),
        [30, 52].map(y => disc(0, y, 10, ink)),
        outlined(block(0, 64, 72, 15, coral, 7)),
        bothSides(disc(14, 124, 12, ink)),
        curve(ink, 5, arc(0, 100, 16, 10, 200, 340)),
        at(0, 112, CARROT),
      ]),
    ),
    painting('muddy', { opacity: 0 }, [
      pool(MUD, 14),
      [disc(-52, -18, 18, DIRT), disc(48, -50, 15, DIRT), disc(-36, -66, 12, DIRT), disc(62, -10, 11, DIRT)],
      at(48, 18, CARROT, 1.2, 30),
      at(0, -28, [eyes, curve(ink, 5, arc(0, -46, 16, 13, 20, 160))]),
    ]),
  ],
  soap: [
    swaying(14, 1.7),
    picture('thing', pic('soap'), square(0, 4, 168)),
    painting('face', { scale: 0.9 }, face),
    dirt([42, 30, 16], [-38, -40, 14]),
  ],
};

const casing = (color: Color) => [
  outlined(block(0, -145, MACHINE.width, MACHINE.height, color, 28), disc(-122, 110, 36, white)),
  row(2, 30, (x, i) => outlined(disc(x + 112, 116, 20, i ? coral : sun))),
  inked(merged(disc(0, DRUM_Y, 236, '#E8EDF3'))),
  outlined(disc(0, DRUM_Y, 200, '#F3FAFD')),
];

/** Four washing machines with an answer in each; `partsOf` gives a machine its components. */
export const washingMachines = (partsOf: (name: string) => PartSpec[] = () => []): NodeSpec[] =>
  answers.map(({ name, x, y, color }) =>
    node(
      name,
      { x, y, ...MACHINE },
      ...partsOf(name),
      painting('casing', {}, casing(color)),
      node('drum', { y: DRUM_Y }, ...loads[name]),
    ),
  );

/** Whoever looks on sees what a snowman is made of. */
export function melt(waterMachine: Node) {
  const [snowman, melted, drip] = ['snowman', 'melted', 'drip'].map(name => waterMachine.find(`drum/${name}`)!);
  // The node's origin is at the snowman's foot, so it sinks into the puddle instead of shrinking
  // towards its middle.
  tween(snowman!).to(18, { scaleX: 1.1, scaleY: 0.6 });
  tween(melted!).wait(2).to(6, { opacity: 255 });
  // One round takes 1.15 seconds; the drop is invisible while it waits and jumps back up before it
  // shows.
  tween(drip!).forever(drop =>
    drop.wait(0.7).set({ y: -10, opacity: 255 }).to(0.45, { y: -66 }, cubicIn).set({ opacity: 0 }),
  );
}

/** The rest melts at once, and everybody's dirt ends up in the water. */
export function muddy(waterMachine: Node) {
  for (const machine of waterMachine.parent!.children) {
    const spots = machine.find('drum/dirt');
    // The drums sit alike in their machines, so the difference between two machines is the way
    // from one drum to the other. From "money" at (-163, 248) to "water" at (-163, -44) that is
    // (0, -292). The water's own drum has no "dirt" node and is passed over.
    if (spots) tween(spots).set({ opacity: 255 }).to(0.4, point.sub(waterMachine, machine)).hide();
  }
  // The endless tween sets the opacity again in each round, so fading the drip would not keep it
  // hidden.
  waterMachine.find('drum/drip')!.active = false;
  const snowman = waterMachine.find('drum/snowman')!;
  // The slow melting would otherwise go on writing scaleX and scaleY against the quick shrinking
  // below.
  snowman.stopTweens();
  tween(snowman).to(0.3, { scale: 0 });
  tween(waterMachine.find('drum/muddy')!).to(0.4, { opacity: 255 });
}
