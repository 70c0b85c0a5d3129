import { type Color, type Node, type NodeSpec, node, type PartSpec, pic, picture, point, tween } from '#engine';
import { coral, ink, paint, painting, square, sun, swaying, white } from '#scenery';

const { arc, at, block, bothSides, curve, disc, inked, merged, outlined, row, times } = paint;
const MACHINE = { width: 320, height: 290 };
const DRUM_Y = -14;
const MUD = '#B98A55';
const DIRT = '#7A4E2C';

const answers = [
  { name: 'socks', color: '#FFB3C4', x: -163, y: 248 },
  { name: 'shampoo', color: '#FFE08A', x: 163, y: 248 },
  { name: 'water', color: '#B5E3A0', x: -163, y: -44 },
  { name: 'soap', color: '#CDB8F0', x: 163, y: -44 },
] as const;

const eyes = bothSides([disc(19, -6, 26, white), disc(19, -9, 13, ink)]);
const face = [eyes, curve(ink, 5, arc(0, -34, 18, 14, 200, 340))];
const stains = (...spots: [x: number, y: number, size: number][]) =>
  painting(
    'stains',
    {},
    spots.map(([x, y, size]) => disc(x, y, size, DIRT)),
  );

const waves = times(17, i => ({ x: 96 - i * 12, y: 6 * Math.sin(i * 1.35) }));
/** What the drum holds up to its middle. */
const pool = (color: Color) => [{ color, points: [...arc(0, 0, 96, 96, 180, 360), ...waves] }, curve(ink, 6, waves)];
const loads = {
  socks: [
    swaying(14, 1.8),
    picture('thing', pic('socks'), square(0, 4, 168)),
    painting('face', { x: 14, y: 22, scale: 0.8 }, face),
    stains([-40, -24, 22], [34, -34, 15], [-14, 56, 12]),
  ],
  shampoo: [
    swaying(7, 2),
    picture('thing', pic('lotion-bottle'), square(0, 4, 172)),
    // the patch hides a drop of water on the label
    painting('face', { y: -10, scale: 0.9 }, [disc(0, -2, 78, '#FBB8AB'), face]),
    stains([-34, 16, 13], [30, -62, 17]),
  ],
  water: [
    swaying(6, 1.9),
    painting('thing', {}, [pool('#A9DDF3'), at(0, -28, face)]),
    stains([-54, -6, 20], [56, -26, 14], [-42, -58, 12]),
    painting('muddy', { opacity: 0 }, [
      pool(MUD),
      [disc(-52, -18, 18, DIRT), disc(48, -50, 15, DIRT), disc(-36, -66, 12, DIRT), disc(62, -10, 11, DIRT)],
      at(0, -28, [eyes, curve(ink, 5, arc(0, -46, 16, 13, 20, 160))]),
    ]),
  ],
  soap: [
    swaying(14, 1.7),
    picture('thing', pic('soap'), square(0, 4, 168)),
    painting('face', { scale: 0.9 }, face),
    stains([42, 30, 16], [-38, -40, 14]),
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

/** All stains end up in the water, which opens its eyes. */
export function muddy(waterMachine: Node) {
  for (const machine of waterMachine.parent!.children) {
    const dirt = machine.find('drum/stains');
    if (dirt) tween(dirt).to(0.3, { ...point.times(point.sub(waterMachine, machine), 0.6), opacity: 0 });
  }
  tween(waterMachine.find('drum/muddy')!).to(0.4, { opacity: 255 });
}
