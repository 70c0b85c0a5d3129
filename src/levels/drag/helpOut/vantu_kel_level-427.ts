/*
 * Moves a sun along a horizontal line and lets the flowers and the light follow it. Dragging feeds
 * followSun, which tilts the flowers, lifts the gloom and, after a short way, allows the flower to
 * be tapped. The level is then won in either of two ways, a tap on the flower or a drag all the
 * way to HIGH_NOON, and both end in bask.
 */
import { burst, clamp, type Node, needs, node, pic, picture, Sprite, type Touch, tween } from '#engine';
import { onTap, shake } from '#gestures';
import { level, rightMark } from '#level';
import { meadow, paint, painting, square, swaying, veil } from '#scenery';
import { drag, tap } from '#solving';
import { background, gameBase, HelpLevel } from './HelpLevel';

const LEFTMOST = -293.57;
/** The sun has come out once it is this far right of its start. */
const OUT_AFTER = 50;
const HIGH_NOON = 220;
const LEAN = 20;
const GLOOM = 70;

/** The sunflower and her seedlings lean after a sun that is stuck behind a cloud. */
export class vantu_kel_level_427 extends HelpLevel {
  sunNode!: Node;
  flowerNode!: Node;
  flower1Node!: Node;
  face = needs(Sprite);
  seedlings!: Node[];
  gloom!: Node;
  private isCanClick = false;
  private sunStartX = 0;

  override onLoad() {
    // Every later share is measured from this start. It must lie left of 0, since the full swing
    // is twice its distance from the middle.
    this.sunStartX = this.sunNode.x;
    this.pickUp(this.sunNode, {
      axis: 'x',
      x: [LEFTMOST, Number.POSITIVE_INFINITY],
      edge: 'drop',
      home: false,
      front: false,
      move: () => this.followSun(),
    });
    onTap(this, this.flower1Node, touch => this.tapFlower(touch));
  }

  protected override protest() {
    shake(this.face.node, { times: 3 });
  }

  private followSun() {
    const { x } = this.sunNode;
    // With the start at -250 the share is 0 there, 0.5 at x 0 and 1 at x 250. Left of the start it
    // is held at 0.
    const share = clamp((x - this.sunStartX) / (2 * Math.abs(this.sunStartX)), 0, 1);
    // The lean runs from 20 through upright to -20, so the heads turn with the sun.
    for (const flower of [this.flowerNode, ...this.seedlings]) flower.angle = LEAN * (1 - 2 * share);
    this.gloom.opacity = GLOOM * (1 - share);
    if (x - this.sunStartX >= OUT_AFTER) {
      // Never reset: once the sun has been out, a tap on the flower wins even if it is pushed
      // back.
      this.isCanClick = true;
      this.face.picture = pic('sunseeker-hoping');
    }
    // Comes last, so the basking face replaces the hoping one set just above.
    if (x >= HIGH_NOON) this.bask();
  }

  private tapFlower(touch: Touch) {
    this.isCanClick ? this.bask() : this.wrongTapAt(touch);
  }

  private bask() {
    for (const flower of [this.flowerNode, ...this.seedlings])
      flower.child('face')!.get(Sprite)!.picture = pic('sunseeker-basking');
    tween(this.gloom).to(0.3, { opacity: 0 });
    // The face is a child of the flower, so its own position would put the stars in the wrong
    // place.
    burst(this.node, 'stars', this.face.node.toSpaceOf(this.node));
    this.gameBase.gameRight();
  }
}

const { disc, dome, merged, oval } = paint;
const faceOf = () => picture('face', 'sunseeker-sulking', { y: 430 });
/**
 * The base is the anchor, so a leaning flower pivots at the soil. The default gives each seedling
 * a face of its own, while the mother's is passed in because the level also needs it directly.
 */
const flower = (name: string, x: number, y: number, scale: number, face = faceOf()) =>
  picture(name, 'sunseeker-flower', { x, y, scale, anchorY: 0, angle: LEAN }, face);
const face = faceOf();
const mother = flower('sunflower', 0, -440, 1, face);
const seedlings = [flower('left seedling', -220, -460, 0.36), flower('right seedling', 250, -460, 0.44)];
const touchArea = node('flower', { y: -130, width: 480, height: 560 });
const sun = node('sun', square(-250, 310, 210), picture('rays', 'sun-with-face', square(0, 0, 210), swaying(6)));
const cloud = painting(
  'cloud',
  { x: -290, y: 245 },
  merged(oval(0, -10, 270, 80, '#C4CCDA'), disc(-50, 30, 120, '#C4CCDA'), disc(40, 16, 90, '#C4CCDA')),
);
const gloom = veil('gloom', '#3B4A72', GLOOM);

export default level(
  vantu_kel_level_427,
  '向日葵需要什么？',
  { gameBase, bgNode: [background], sunNode: sun, flowerNode: mother, flower1Node: touchArea, face, seedlings, gloom },
  gameBase,
  meadow({ variant: 0, sunless: true }),
  gloom,
  background,
  mother,
  ...seedlings,
  painting(
    'soil',
    { y: -470 },
    merged(dome(0, 0, 220, 56, '#A9794F'), dome(-220, 0, 120, 30, '#A9794F'), dome(250, 0, 120, 30, '#A9794F')),
  ),
  touchArea,
  sun,
  cloud,
  rightMark({ x: 250, y: 60 }),
);

/**
 * The sun goes from -250 to -90, past the 50 needed but short of 220, so the tap has to finish the
 * level.
 */
export const solve = [drag('sun', { by: [160, 0] }), tap('flower')];
export const wrong = [tap('flower')];
