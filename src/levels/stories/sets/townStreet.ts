/*
 * Paints the town street as a backdrop on top of `outside`, with its own floor colour and horizon.
 * Houses come first, then the lamps, the road and its dashes, and the caller's things last, so
 * that a vehicle passed in is drawn over the road.
 */
import { type Color, type NodeSpec, node, shape } from '#engine';
import { coral, ink, white } from '#scenery';
import { board, outside } from './places';

/**
 * `x` is the middle of the house and part of its name. Window rows are counted down from the roof,
 * so a house 500 high has them at 410 and 270.
 */
const house = (x: number, width: number, height: number, fill: Color, roof: Color) =>
  node(
    `house ${x}`,
    { x, y: -230 },
    board('wall', { y: height / 2, width, height }, fill),
    board('roof', { y: height, width: width + 36, height: 48 }, roof),
    ...[-1, 1].flatMap(side =>
      [height - 90, height - 230].map(y =>
        board(`window ${side} ${y}`, { x: (side * width) / 4, y, width: 66, height: 86 }, '#EAF7FC'),
      ),
    ),
  );
/**
 * The pole's middle is at half its height, so the post's foot is at the node's own `y`, on the
 * street's horizon.
 */
const lamp = (x: number) =>
  node(
    `lamp post ${x}`,
    { x, y: -250 },
    shape('pole', { y: 200, width: 14, height: 400 }, { fill: ink, radius: 7 }),
    shape('light', { y: 410, width: 64, height: 64 }, { form: 'circle', fill: '#FFF1B0', line: ink }),
  );

/** The street where the taxi waits; its wheels belong at y -304. */
export const townStreet = (...things: NodeSpec[]) =>
  outside(
    'street',
    { floor: '#E2D3BE', horizon: -250 },
    house(-750, 300, 430, '#F4DDA0', coral),
    house(-430, 260, 500, '#CDE3C0', '#7FA56B'),
    house(-130, 290, 410, '#F7C9A9', '#B9774B'),
    house(190, 280, 500, '#F9E7B8', coral),
    house(500, 290, 420, '#D5CBEA', '#8A78B8'),
    house(810, 290, 480, '#CDE3C0', '#7FA56B'),
    lamp(-340),
    lamp(350),
    shape('road', { y: -322, width: 1700, height: 104 }, { fill: '#8E8794', line: ink }),
    ...Array.from({ length: 12 }, (_, i) =>
      shape(`dash ${i}`, { x: (i - 5.5) * 145, y: -326, width: 76, height: 10 }, { fill: white, radius: 5 }),
    ),
    ...things,
  );
