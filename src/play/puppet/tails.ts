/*
 * Draws tails as SVG markup in the colour of the fur, and tailPicture wraps one as a named
 * picture. That name holds the tail's name and the fur but not the drawing function, so two
 * different tails need different names.
 */
import type { Color, Picture } from '#engine';
import { darker, dot, drawn, EDGE, lighter, patterned, plain, tube } from './art';

/** Draws a tail that grows from 0, 0 to the left. */
export type Tail = (fur: Color) => string;

const BUSH = 'M6-6C-40-20-64 10-104-16C-140-42-150-104-116-138C-110-92-70-104-44-72C-22-46 0-36 14-22Z';
const ARC = 'M0 0C-60 24-112-10-108-74';
const CURVE = 'M0 0C-54 30-104 4-92-46C-84-78-104-100-124-96';

export const tails = {
  long: fur => tube(CURVE, 24, fur),
  thin: () => tube(CURVE, 8, '#FFB3BA', 6),
  short: fur => tube('M0 0C-40 6-74-22-66-64', 22, fur),
  bushy: fur => patterned(BUSH, fur, plain('M-160-150H-96Q-70-100-116-84L-150-60Z', lighter(fur, 0.7))),
  // The rings are dashes along the same path as the tail. The offset of -26 puts the first at 26
  // to 40 units from the body and the next at 70 to 84.
  ringed: fur =>
    `${tube(ARC, 40, fur)}<path d="${ARC}" fill="none" stroke="#4A4757" stroke-width="40" stroke-dasharray="14 30" stroke-dashoffset="-26"/>`,
  // The tuft is centred just beyond the end of ARC at -108, -74, so it must move if the arc
  // changes.
  tufted: fur => tube(ARC, 12, fur) + dot(-108, -80, 20, darker(fur, 0.35), EDGE),
  curly: fur => tube('M0 0C-30 10-56-6-44-24C-34-38-16-22-32-10C-50 4-74-8-78-30', 9, fur),
  stub: fur => dot(-24, -4, 22, fur, EDGE),
  puff: fur => dot(-24, 0, 28, lighter(fur, 0.8), EDGE),
} satisfies Record<string, Tail>;

export const tailPicture = ({ name, fur, tail }: { name: string; fur: Color; tail?: Tail }): Picture =>
  drawn(`puppet tail ${name} ${fur}`, [-170, -170, 200, 230], () => tail?.(fur) ?? '');
