/*
 * Paints the front of a restaurant and the loose pieces that move before it, as node specs which a
 * story can place and animate. Lists are painted from back to front, so their order is part of the
 * picture. One of the two boards begins inactive and the thought begins at scale 0; both stay
 * unseen until a story changes that.
 */
import { type Color, type NodeSpec, node, picture, shape } from '#engine';
import { animals, drawn, headPicture, inked, mirrored, oval, stroke } from '#puppet';
import { cream, ink, leaf, oneLine, paint, painting, square, sun, white } from '#scenery';

const { arch, at, block, bothSides, disc, dome, edged, line, polygon, row, times } = paint;
const RED: Color = '#F0503F';
const rosette = edged(
  polygon('#F58D7E', 0, 0, -34, -110, 0, -90, 34, -110),
  disc(0, 0, 74, '#F58D7E'),
  disc(0, 0, 34, '#FFE08A'),
);
const lattice = [
  edged(block(0, 0, 190, 250, '#D9906A', 16), block(0, 14, 162, 222, '#FFF0BE', 10)),
  row(3, 44, x => line('#E8B98C', 6, x, 16, x, 234)),
  times(4, i => line('#E8B98C', 6, -80, 58 + i * 45, 80, 58 + i * 45)),
];

/**
 * The wall comes first, then the doorway and awning, then the roof. The five rows of scallops lie
 * 80 apart, and odd rows are shifted by 45, half their spacing, so that the scales interlock: row
 * 1 lies at y 610, 45 to the right of row 0.
 */
export const restaurant = painting('restaurant', {}, [
  block(0, -270, 1700, 1220, '#FCE3BC'),
  edged(block(0, -270, 1720, 90, '#E9C9A0'), block(0, -960, 1720, 690, '#D9D2C8')),
  times(4, i => block(0, -350 - i * 110, 1700, 4, '#C6BEB2')),
  edged(arch(0, -270, 330, 400, '#D9906A'), arch(0, -270, 286, 378, '#FFD98F')),
  line('#D9906A', 8, 0, -268, 0, 106),
  polygon('#EE8478', -140, -270, 140, -270, 260, -950, -260, -950),
  bothSides([at(290, 60, lattice), at(590, 60, lattice), edged(block(440, -290, 54, 720, '#EE8478'))]),
  block(0, 440, 1700, 520, '#6FB5A4'),
  times(5, i => row(19, 90, x => edged(dome(x + (i % 2) * 45, 530 + i * 80, 90, -44, '#7DC2B1')))),
  edged(block(0, 428, 1720, 34, '#D9906A')),
  bothSides([edged(dome(290, 428, 270, -54, '#F58D7E')), at(165, 400, rosette, 0.8)]),
]);

export const lanternPicture = drawn(
  'opening day lantern',
  [-140, -110, 280, 220],
  () =>
    oval(0, 0, 132, 88, RED, 6) +
    mirrored(stroke('M22-84Q62 0 22 84M62-76Q132 0 62 76', '#C93A2E', 6)) +
    stroke('M-104-20Q-98-44-76-58', '#FF9C8A', 9) +
    inked('M-56-104H56V-78H-56Z', sun, 6) +
    inked('M-66 78H66V104H-66Z', sun, 6),
);

/** The node is the box in which a swipe cuts, and wider than the cord. */
export const rope = painting('rope', { y: 380, width: 70, height: 130 }, [
  paint.outlined(block(0, -62, 22, 114, '#E9C27A', 8)),
  times(5, i => line(ink, 4, -10, -50 + i * 20, 10, -38 + i * 20)),
]);

const side = (name: string, fill: Color, active: boolean, ...things: NodeSpec[]) =>
  shape(name, { width: 200, height: 190, active }, { fill, line: ink, radius: 24 }, ...things);
const dog = (mood: 'sad' | 'happy', y: number, size: number) =>
  picture('dog', headPicture({ ...animals.dog, fur: '#FFF6E8' }, mood), square(0, y, size));
/**
 * The arc runs to 370 instead of 360, so its ends overlap and the ring has no gap. The bar ends
 * about 73.5 from the middle (52 on both axes), just inside the ring's radius of 76.
 */
export const noDogs = side(
  'no dogs',
  white,
  true,
  dog('sad', 4, 130),
  painting('ban', {}, [paint.curve(RED, 14, paint.arc(0, 0, 76, 76, 0, 370)), line(RED, 14, -52, 52, 52, -52)]),
);
export const dogsWelcome = side(
  'dogs welcome',
  leaf,
  false,
  dog('happy', 32, 120),
  shape(
    'band',
    { y: -60, width: 226, height: 58 },
    { fill: cream, line: ink, radius: 16 },
    oneLine('欢迎小狗', 188, 40),
  ),
);
/**
 * Both boards share one spot and size, so only one may be active at a time. The story narrows this
 * node to scaleX 0, swaps them there and widens it again, which looks like a board being turned.
 */
export const sign = node('sign', { x: 252, y: -70 }, noDogs, dogsWelcome);

const puff = (x: number, y: number, size: number, ...inside: NodeSpec[]) =>
  shape(`puff ${size}`, square(x, y, size), { form: 'circle', fill: white, line: ink }, ...inside);
/** What Bones sees in Boss Oink. */
export const dumpling = node(
  'thought',
  { x: -120, y: -90, scale: 0 },
  puff(-15, 0, 20),
  puff(-10, 60, 28),
  puff(60, 350, 44),
  puff(150, 430, 200, picture('dumpling', 'dumpling', square(0, 0, 150))),
);
