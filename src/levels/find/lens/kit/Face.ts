import { Component, type Node, type NodeSpec, needs, node, type Place, part, picture, Sprite } from '#engine';
import { shake } from '#gestures';
import {
  type Accessory,
  type Animal,
  accessoryPicture,
  blankHeadPicture,
  eyesPicture,
  FEATURES,
  GRID,
  type Hat,
  hatPicture,
  type Mood,
  moods,
  mouthPicture,
  preloadFeatures,
} from '#puppet';
import { beckoning, square } from '#scenery';

/** One unit of the heads' grid, in px; hats are drawn to this scale. */
const UNIT = 8.9;
const BLINK_EVERY = 2.8;
const BLINK_SECONDS = 0.13;
/** The share of the way to its mood's tilt that the head turns in a second. */
const TILT_SPEED = 10;
/** How far sunglasses slide down the nose, in px. */
const SLIP = 38;

/** A puppet's head for a body that is too big for a puppet: it blinks and shows the same moods. */
export class Face extends Component {
  eyes = needs(Sprite);
  mouth = needs(Sprite);
  sign = needs(Sprite);
  /** Sunglasses slide down whenever the mood isn't the calm one, so that the eyes show. */
  sunglasses: Node | null = null;
  calm: Mood = 'standard';
  private lasting: Mood | null = null;
  private passing: Mood | null = null;
  private passingUntil = 0;
  private age = 0;

  override onLoad() {
    preloadFeatures();
  }

  get mood() {
    return (this.age < this.passingUntil ? this.passing : this.lasting) ?? this.calm;
  }

  /** Shows a mood from now on, or for some seconds. Null is the calm mood. */
  feel(mood: Mood | null, seconds = 0) {
    if (!seconds) return void (this.lasting = mood);
    this.passing = mood;
    this.passingUntil = this.age + seconds;
  }

  /** Shows a mood from now on, and cuts a passing one short. */
  settle(mood: Mood) {
    this.lasting = mood;
    this.passingUntil = 0;
  }

  refuse() {
    this.feel('angry', 0.9);
    shake(this.node, { times: 4, reach: 12 });
  }

  override update(seconds: number) {
    this.age += seconds;
    const { eyes, mouth, sign, tilt = 0 } = moods[this.mood];
    const isBlinking = this.mood === this.calm && this.age % BLINK_EVERY > BLINK_EVERY - BLINK_SECONDS;
    this.eyes.picture = eyesPicture(isBlinking ? 'closed' : eyes);
    this.mouth.picture = mouthPicture(mouth);
    this.sign.node.active = !!sign;
    if (sign) this.sign.picture = sign;
    this.node.angle += (tilt - this.node.angle) * TILT_SPEED * seconds;
    if (this.sunglasses) this.sunglasses.y = this.eyes.node.y - (this.mood === this.calm ? 0 : SLIP);
  }
}

export interface Looks {
  animal: Animal;
  hat?: Hat;
  accessory?: Accessory;
  /** The mood while no lens is near. */
  calm: Mood;
}

/** A head whose chin is at its place, about 260 px wide. A mood's sign floats to one side of it. */
export function face({ animal, hat, accessory, calm }: Looks, place: Place, side: number, ...extras: NodeSpec[]) {
  const at = (gridY: number, { width, height }: { width: number; height: number }) => ({
    y: (30 - gridY) * UNIT,
    width: width * UNIT,
    height: height * UNIT,
  });
  const eyes = picture('eyes', eyesPicture(moods[calm].eyes), at(animal.eyes, FEATURES.eyes));
  const mouth = picture('mouth', mouthPicture(moods[calm].mouth), at(animal.mouth, FEATURES.mouth));
  const { scale = 1 } = place;
  const signPlace = square((side * 150) / scale, 234, 82 / scale);
  const sign = picture('sign', 'sweat-droplets', { ...signPlace, active: false }, beckoning());
  const worn = accessory && picture('accessory', accessoryPicture(accessory), at(animal.eyes, FEATURES.accessory));
  const hatPlace = { y: (30 - animal.crown) * UNIT, width: 260, height: 200, anchorY: 0.2 };
  return node(
    'face',
    place,
    part(Face, { eyes, mouth, sign, calm, sunglasses: accessory === 'shades' ? worn! : null }),
    picture('head', blankHeadPicture(animal), at(GRID / 2, { width: GRID + 2, height: GRID + 2 })),
    eyes,
    mouth,
    ...(worn ? [worn] : []),
    ...(hat ? [picture('hat', hatPicture(hat), hatPlace)] : []),
    ...extras,
    sign,
  );
}
