import type { Picture } from '#engine';
import { ink } from '../scenery/palette';
import { dot, drawn, EDGE, inked, plain, stroke, within } from './art';

const tube = (d: string, width: number, color: string) => stroke(d, ink, width + 2 * EDGE) + stroke(d, color, width);
const bush = 'M6-6C-40-20-64 10-104-16C-140-42-150-104-116-138C-110-92-70-104-44-72C-22-46 0-36 14-22Z';

/** Behind the back, grown at 0, 0 and turned to the left. */
const tails = {
  cat: () => tube('M0 0C-54 30-104 4-92-46C-84-78-104-100-124-96', 24, '#FFB02E'),
  fox: () =>
    plain(bush, '#FF822D') +
    within(bush, plain('M-160-150H-96Q-70-100-116-84L-150-60Z', '#FFDEA7')) +
    stroke(bush, ink, EDGE),
  bear: () => dot(-24, -4, 22, '#8C5543', EDGE),
  rabbit: () => dot(-24, 0, 28, '#F4F0F8', EDGE),
  tortoise: () => inked('M0 14L-62 20L0-18Z', '#9CCB5A'),
  pig: () => tube('M0 0C-30 10-56-6-44-24C-34-38-16-22-32-10C-50 4-74-8-78-30', 9, '#FF8687'),
  raccoon: () =>
    tube('M0 0C-60 24-112-10-108-74', 40, '#9B9B9B') +
    [
      [-34, 8, 66],
      [-78, -8, 36],
      [-106, -50, 4],
    ]
      .map(
        ([x, y, turn]) =>
          `<g transform="translate(${x} ${y}) rotate(${turn})">${stroke('M-20 0H20', '#4A4757', 13)}</g>`,
      )
      .join(''),
  dog: () => tube('M0 0C-40 6-74-22-66-64', 22, '#F3C07B'),
  alpaca: () => dot(-20, -4, 20, '#FFF6E8', EDGE),
};
export type Tail = keyof typeof tails;

export const tailPicture = (tail: Tail): Picture => drawn(`puppet tail ${tail}`, [-170, -170, 200, 230], tails[tail]);
