import { node, picture, shape } from '#engine';
import { guideHand, square } from '#scenery';
import { place } from '../sets/places';

const RING = { width: 160, height: 131 };
export const ring = picture('ring', 'ring-front', { ...RING, y: 340 });
export const ringDown = picture('ring, behind', 'ring-back', { ...RING, y: 340 });
export const ringDownLayer = node('behind the finger');
export const finger = picture('finger', 'rabbit-finger', { y: 170, width: 560, height: 980, anchorY: 1 - 130 / 980 });
export const g2_guide = guideHand('guide ring', { x: 40, y: 330 }, [0, -180]);
export const closeUp = place(
  'close-up',
  { wall: '#FFD9B0', floor: '#FFD9B0', horizon: -900 },
  shape('glow', square(0, 170, 700), { form: 'circle', fill: '#FFEBC4' }),
);
export const nest = picture('nest', 'nest-with-eggs', { ...square(190, 92, 120), active: false });
export const web = picture('web', 'spider-web-plain', { ...square(285, -70, 120), active: false });
