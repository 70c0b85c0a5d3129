/*
 * Makes what the figures hold in their arms, the phone that is dragged over the gallery, and the
 * photo that it takes. Each hug is a name for a pair of hands, which the level gives to a figure
 * or builds into an animation's name. The paw shot and the snapshot start inactive, and the
 * level's code turns them on.
 */
import { keys, Mask, node, type Picture, part, pic, picture, point, shape } from '#engine';
import { animals, hand, ownHands, puppet } from '#puppet';
import { coral, ink, square, white } from '#scenery';

/**
 * Runs for each hand, but only hand 1 carries the thing, so that it isn't drawn twice.
 */
const hugging = (thing: Picture, size = 1.25) =>
  ownHands(`hug ${thing.name}`, which => [
    ...hand(which, which === 1 ? [128, 80] : [0, 70]),
    ...(which === 1
      ? keys('load', { active: [true], picture: [thing], x: [64], y: [20], scaleX: [size], scaleY: [size] })
      : []),
  ]);
export const hugsVase = hugging(pic('beloved-vase'));
export const hugsSack = hugging(pic('loot-sack'));
export const hugsFish = hugging(pic('fish'), 1.9);

/**
 * The paw shot and the case are measured from this, 26 and 12 smaller each way, so they follow
 * when it changes.
 */
const PHONE = { width: 230, height: 330 };
export const pawShot = shape(
  'paw shot',
  { width: PHONE.width - 26, height: PHONE.height - 26, active: false },
  { fill: animals.cat.fur, radius: 22 },
  picture('pads', 'paw', { ...square(0, 30, 176), angle: -14, color: '#FF8687' }),
);
/** Its screen is clear, so that it shows whatever it is held over. */
export const phone = shape(
  'phone',
  { x: 225, y: -310, ...PHONE },
  { fill: '#FFFFFF44', line: ink, lineWidth: 28, radius: 36 },
  pawShot,
  shape('case', { width: PHONE.width - 12, height: PHONE.height - 12 }, { line: coral, lineWidth: 16, radius: 30 }),
  shape('focus', square(0, 20, 120), { line: white, radius: 20 }),
  shape('shutter', square(0, -108, 48), { form: 'circle', fill: white, line: ink, lineWidth: 5 }),
);

/**
 * Odd points lie at radius 76, even ones at 104, 120, 112 and so on in turn, which gives 13 uneven
 * tips around the circle.
 */
const spikes = Array.from({ length: 26 }, (_, i) =>
  point.turned({ x: i % 2 ? 76 : 104 + (i % 3) * 8, y: 0 }, (i * 360) / 26),
);
/**
 * Shared by the yellow ground and the mask above it, so the puppet is cut off exactly at the
 * ground's edge.
 */
const PRINT = { y: 20, width: 220, height: 240 };
export const snapshot = shape(
  'snapshot',
  { x: 220, y: -300, width: 256, height: 316, angle: -7, active: false },
  { fill: white, line: ink, radius: 12 },
  shape('print', PRINT, { fill: '#FFE9A8' }),
  node(
    'view',
    PRINT,
    part(Mask),
    shape('tufts', { y: 10 }, { form: 'polygon', points: spikes, fill: animals.raccoon.fur, line: ink, lineWidth: 5 }),
    puppet('caught', 'swipe', { y: -300, scale: 0.68 }, { animation: 'anim_action_underatk_0' }),
  ),
);
