import { type Color, type Node, type NodeSpec, node, type PartSpec, pic, picture, point, tween } from '#engine';
import { coral, ink, paint, painting, square, sun, swaying, water, white } from '#scenery';

const { arc, block, bothSides, curve, disc, inked, merged, outlined, row } = paint;
const MACHINE = { width: 320, height: 290 };
const DRUM_Y = -22;
export const MUD = '#B98A55';
const DIRT = '#7A4E2C';

const answers = [
  { name: 'socks', color: '#FFB3C4', x: -163, y: 248 },
  { name: 'towel', color: '#FFE08A', x: 163, y: 248 },
  { name: 'water', color: '#B5E3A0', x: -163, y: -44 },
  { name: 'soap', color: '#CDB8F0', x: 163, y: -44 },
] as const;

const drop = (fill: Color) => outlined({ color: fill, points: [{ x: 0, y: 84 }, ...arc(0, -18, 58, 58, 148, 392)] });
const eyes = bothSides([disc(19, -6, 26, white), disc(19, -9, 13, ink)]);
const face = [eyes, curve(ink, 5, arc(0, -34, 18, 14, 200, 340))];
const towel = [
  outlined(block(0, -72, 122, 144, '#8FD3F4', 12)),
  [52, -62].map(y => block(0, y, 114, 10, white)),
  row(7, 17, x => block(x, -86, 6, 14, ink, 3)),
];
const loads = {
  socks: [picture('thing', pic('socks'), square(0, 4, 168)), painting('face', { x: 14, y: 22, scale: 0.8 }, face)],
  towel: [painting('thing', {}, [towel, face])],
  water: [painting('thing', {}, [drop(water), face])],
  soap: [picture('thing', pic('soap'), square(0, 4, 168)), painting('face', { scale: 0.9 }, face)],
};
const muddyDrop = painting('muddy drop', { opacity: 0 }, [
  drop(MUD),
  [disc(4, 38, 16, DIRT), disc(-38, -40, 18, DIRT), disc(36, -46, 12, DIRT)],
  eyes,
  curve(ink, 5, arc(0, -52, 16, 13, 20, 160)),
]);
const stains = [disc(-42, -22, 20, DIRT), disc(40, -46, 15, DIRT), disc(6, 32, 13, DIRT)];

const casing = (color: Color) => [
  outlined(block(0, -145, MACHINE.width, MACHINE.height, color, 28), disc(-122, 110, 36, white)),
  row(2, 30, (x, i) => outlined(disc(x + 112, 116, 20, i ? coral : sun))),
  inked(merged(disc(0, DRUM_Y + 8, 236, '#E8EDF3'))),
  outlined(disc(0, DRUM_Y + 8, 200, '#E3F6FD')),
  row(5, 28, (x, i) => paint.edged(disc(x, DRUM_Y - 66 + Math.abs(i - 2) * 9, 36, white))),
];

/** Four washing machines with an answer in each; `partsOf` gives a machine its components. */
export const washingMachines = (partsOf: (name: string) => PartSpec[] = () => []): NodeSpec[] =>
  answers.map(({ name, x, y, color }) =>
    node(
      name,
      { x, y, ...MACHINE },
      ...partsOf(name),
      painting('casing', {}, casing(color)),
      node(
        'drum',
        { y: DRUM_Y + 8 },
        swaying(14, 1.3 + name.length / 10),
        ...loads[name],
        painting('stains', {}, stains),
        ...(name === 'water' ? [muddyDrop] : []),
      ),
    ),
  );

/** The stains leave the other three and end up in the water. */
export function muddy(waterMachine: Node) {
  for (const machine of waterMachine.parent!.children) {
    const dirt = machine.child('drum')?.child('stains');
    if (dirt) tween(dirt).to(0.3, { ...point.times(point.sub(waterMachine, machine), 0.6), opacity: 0 });
  }
  tween(waterMachine.find('drum/muddy drop')!).to(0.4, { opacity: 255 });
}
