import { type NodeSpec, node, type Place, picture } from '#engine';
import { drawn, inked, oval, patterned, star, stroke, tube } from '#puppet';
import { coral, sun, white } from '#scenery';

/** From the middle of the car to its axles. */
export const AXLE = 95;
/** For `at` of the driver, whose node is part of the car. */
export const DRIVING = [30, -6, { size: 0.72, looks: 'left' }] as const;

const shell = drawn(
  'pedal car',
  [-170, -170, 340, 200],
  () =>
    tube('M-70-96L-46-128', 6, '#B9C2CC', 5) +
    tube('M-60-146L-30-112', 8, '#4A4757', 5) +
    inked('M-104-98L-90-158H-78L-84-98Z', '#DDF1F8', 5) +
    patterned(
      'M-152 8V-50Q-150-100-90-102H-44Q-34-78 0-78H70Q96-78 104-116Q152-112 152-50V8Z',
      coral,
      stroke('M-160-50H160', white, 14),
      6,
    ) +
    star(4, -44, 28, sun, 5) +
    oval(-147, -62, 13, 19, sun, 5) +
    tube('M-158 4H-130M158 4H130', 12, white, 5),
);

/** Fibs's pedal car without its wheels, facing left. Its place is at the height of the axles. */
export const pedalCar = (place: Place, driver: NodeSpec, ...inFront: NodeSpec[]) =>
  node('chassis', place, driver, picture('shell', shell, { y: 70, width: 340, height: 200 }), ...inFront);
