/*
 * Lets the player pull a phone to the right on a stretching arm until six stacked friends fit into
 * the picture. The base class moves the phone within the bounds from reach and calls on letGo,
 * which takes the photo and wins if the phone is far enough out. The friends and their heads on
 * the photo come from the same tower list.
 */
import { type Color, node, picture, shape } from '#engine';
import type { Bounds } from '#gestures';
import { level, rightMark } from '#level';
import { type AnimalName, animals, friend, headPicture } from '#puppet';
import { blue, coral, ink, leaf, lilac, park, pink, sky, square, sun, white } from '#scenery';
import { drag } from '#solving';
import { StretchingArm } from './StretchingArm';

const ALL_IN = 340;
const FARTHEST = 370;

/** Nobody fits into the picture before the arm is long enough. */
export class vantu_kel_level_125 extends StretchingArm {
  protected reach(): Bounds {
    return { axis: 'x', x: [this.home.x, FARTHEST] };
  }

  protected letGo() {
    // Released short of 340, the phone takes no photo and the player can go on pulling.
    if (this.handsetNode.x >= ALL_IN) this.takePhoto(0.8, () => this.winOnce());
  }
}

const TIER = 222;
/**
 * From the bottom up, two to a row: i = 4 gives x -308 and y 2 * 222 - 420 = 24. The lowest pair
 * has shadows, the top pair reacts.
 */
const tower: [animal: AnimalName, color: Color][] = [
  ['bear', leaf],
  ['pig', blue],
  ['rabbit', pink],
  ['monkey', sun],
  ['frog', coral],
  ['hamster', lilac],
];
const friends = tower.map(([animal, color], i) =>
  friend(
    animal,
    { animal, color, wears: i % 2 ? 'tshirt' : 'jumper', shadow: i < 2, reacts: i > 3 },
    { x: i % 2 ? -196 : -308, y: Math.floor(i / 2) * TIER - 420, size: 240 },
  ),
);

const SHOULDER = -80;
/**
 * A wedge opening to the left from the phone. At x -196 it rises 31 px above its tip with the
 * phone at -100, and 271 px with the phone at 340.
 */
const view = shape(
  'view',
  { x: -40, opacity: 90 },
  {
    form: 'polygon',
    points: [
      { x: 0, y: 0 },
      { x: -640, y: 350 },
      { x: -640, y: -310 },
    ],
    fill: '#FFF7C2',
  },
);
const flash = shape('flash', { ...square(-300, 0, 700), opacity: 0 }, { form: 'circle', fill: white });
const phone = picture(
  'phone',
  'phone',
  { x: -100, y: SHOULDER, width: 108, height: 180 },
  view,
  picture('camera', 'camera', { width: 70, height: 70 }),
  ...[34, 0, -34].map((y, i) =>
    shape(`finger ${i}`, { x: -46, y, width: 44, height: 36 }, { fill: '#A56953', line: ink, radius: 18 }),
  ),
);
/**
 * Anchored at its left end, so a growing width reaches to the right and the shoulder stays put.
 */
const arm = shape(
  'arm',
  { x: -200, y: SHOULDER, width: 90, height: 54, anchorX: 0 },
  { fill: sun, line: ink, radius: 27 },
);

/**
 * Starts at scale 0, so it can't be seen. Its heads stand in two rows of three, at x -134, 0 and
 * 134.
 */
const photo = shape(
  'photo',
  { x: 0, y: 10, width: 500, height: 470, scale: 0, angle: -4 },
  { fill: white, line: ink, radius: 20 },
  shape('sky', { y: 28, width: 440, height: 350 }, { fill: sky, radius: 8 }),
  ...tower.map(([animal], i) =>
    picture(`${animal} 2`, headPicture(animals[animal], 'happy'), square((i % 3) * 134 - 134, i < 3 ? 110 : -40, 140)),
  ),
);

export default level(
  vantu_kel_level_125,
  '给大家拍张合照。',
  { handNode: arm, handsetNode: phone, photoNode: photo, lightNode: flash },
  park({ variant: 4 }),
  ...friends,
  node('selfie', {}, arm, phone),
  flash,
  photo,
  rightMark({ x: 190, y: -190 }),
);

/**
 * From x -100 this ends at 370, past ALL_IN and just at FARTHEST.
 */
export const solve = [drag('phone', { by: [470, 0] })];
