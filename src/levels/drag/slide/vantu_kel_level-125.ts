/*
 * Has the player pull a phone sideways on a growing arm until a whole group fits into its picture.
 * The base class drags the phone, stretches the arm and lights the glow; this class adds the
 * limits of the drag, a view frame that widens with it, and the judgement at each lift. A lift far
 * enough out sets off the flash, then the photo, then the win.
 */
import { type Node, node, picture, point, shape } from '#engine';
import type { Bounds } from '#gestures';
import { level, rightMark } from '#level';
import { type FriendLook, friend } from '#puppet';
import { castle, coral, glow, ink, leaf, sky, square, sun, white } from '#scenery';
import { drag } from '#solving';
import { StretchingArm } from './StretchingArm';

/**
 * The phone's x from which a lift counts, 440 px from its start at -100; `FARTHEST` leaves 30 px
 * of play beyond it.
 */
const ALL_IN = 340;
const FARTHEST = 370;
/**
 * Also the place that `view` is built with, so the first update doesn't make the frame jump.
 */
const NARROW = { x: -255, y: -125, width: 210, height: 220 };
const WIDE = { x: 0, y: -35, width: 720, height: 860 };

/** Nobody fits into the picture before the arm is long enough. */
export class vantu_kel_level_125 extends StretchingArm {
  /** The frame around what the phone sees; it widens with the arm. */
  view!: Node;

  override update() {
    // Still needed here: it sets the arm's width and the phone's glow.
    super.update();
    // Halfway, at x 120, the share is 220 / 440 = 0.5 and the frame 465 by 540. Without the cap it
    // would outgrow `WIDE` between 340 and 370.
    const share = Math.min(1, (this.handsetNode.x - this.home.x) / (ALL_IN - this.home.x));
    this.view.position = point.between(NARROW, WIDE, share);
    this.view.width = NARROW.width + (WIDE.width - NARROW.width) * share;
    this.view.height = NARROW.height + (WIDE.height - NARROW.height) * share;
  }

  protected get isInPlace() {
    return this.handsetNode.x >= ALL_IN;
  }

  protected reach(): Bounds {
    // Reads `home`, so it may be called only after the base's `onLoad` has stored the phone's
    // place there.
    return { axis: 'x', x: [this.home.x, FARTHEST] };
  }

  protected letGo() {
    // A lift too early is not an error: nothing is judged, and the player can pull on.
    if (this.isInPlace) this.takePhoto(0.8, () => this.gameRight());
  }
}

const MONKEY = { animal: 'monkey', wears: 'jumper', color: sun } as const;
/** From the back row to the front. */
const group: [FriendLook, x: number, y: number, size: number][] = [
  [{ animal: 'giraffe', wears: 'dungarees' }, 200, -200, 470],
  [{ animal: 'elephant', wears: 'tourist' }, -110, -190, 460],
  [{ animal: 'rabbit', wears: 'sundress' }, 50, -320, 390],
  [{ animal: 'frog', wears: 'stripedJumper', color: coral }, 255, -455, 270],
];
const friends = group.map(([look, x, y, size]) =>
  friend(look.animal, { ...look, looks: 'left', reacts: true }, { x, y, size }),
);
const monkey = friend('monkey', { ...MONKEY, hands: 'point', feels: 'happy' }, { x: -255, y: -455, size: 400 });
const view = shape('view', NARROW, { line: coral, lineWidth: 12, radius: 30, fill: '#FFFFFF22' });

/**
 * Shared by phone and arm, which keeps the arm level.
 */
const SHOULDER = -240;
const flash = shape('flash', { ...square(0, 0, 900), opacity: 0 }, { form: 'circle', fill: white });
const phone = picture(
  'phone',
  'phone',
  { x: -100, y: SHOULDER, width: 108, height: 180 },
  picture('camera', 'camera', { width: 70, height: 70 }),
  ...[34, 0, -34].map((y, i) =>
    shape(`finger ${i}`, { x: -46, y, width: 44, height: 36 }, { fill: '#A56953', line: ink, radius: 18 }),
  ),
);
/**
 * Anchored at its left end, so added width grows towards the phone. Its right end stays 20 px
 * short of the phone's middle, hidden behind it.
 */
const arm = shape(
  'arm',
  { x: -180, y: SHOULDER, width: 60, height: 42, anchorX: 0 },
  { fill: sun, line: ink, radius: 21 },
);

/**
 * Invisible at scale 0 until `takePhoto` grows it. The group inside reuses the places and sizes of
 * the live one, shrunk to 0.54.
 */
const photo = shape(
  'photo',
  { y: 40, width: 580, height: 600, scale: 0, angle: -4 },
  { fill: white, line: ink, radius: 20 },
  shape('sky', { y: 28, width: 520, height: 480 }, { fill: sky, radius: 8 }),
  shape('grass', { y: -92, width: 520, height: 240 }, { fill: leaf, radius: 8 }),
  node(
    'everybody',
    { y: 62, scale: 0.54 },
    ...group.map(([look, x, y, size]) => friend('posing', { ...look, feels: 'laugh', hands: 'cheer' }, { x, y, size })),
    friend('posing', { ...MONKEY, feels: 'wink', hands: 'point' }, { x: -255, y: -455, size: 400 }),
  ),
);

export default level(
  vantu_kel_level_125,
  '给大家拍张合照。',
  { handNode: arm, handsetNode: phone, photoNode: photo, lightNode: flash, view },
  castle({ variant: 1, horizon: -130 }),
  ...friends,
  monkey,
  view,
  node('selfie', { x: -20 }, arm, glow(phone, { width: 170, height: 200 }), phone),
  flash,
  photo,
  rightMark({ x: 220, y: -230 }),
);

export const solve = [drag('phone', { by: [470, 0] })];
