/*
 * Either the sweet potato or the fire can be dragged, and the level is won during the drag, at the
 * moment the potato stands in the fire. The base class remembers the held node and its home; this
 * class swaps the potato's face and tests for the meeting after every move. A release before the
 * meeting sends the held node home with a wrong mark. Winning locks further moves and plays a
 * timed sequence that replaces the raw potato with the roasted one.
 */
import { audio, type Node, needs, node, picture, Sprite, sound, type Touch, tween } from '#engine';
import { standsIn } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { beckoning, breathing, coral, groundShadow, remark, snow, speakUp, square, swaying } from '#scenery';
import { drag } from '#solving';
import { CookingLevel } from './CookingLevel';

/** The fire and the sweet potato have to meet; it wins as soon as they do. Who could eat such a happy thing? */
export class vantu_kel_level_374 extends CookingLevel {
  /** The sweet potato. */
  touchNode!: Node;
  gridiron!: Node;
  imgRoastChickenNode!: Node;
  imgChickenFace1 = needs(Sprite);
  imgChickenFace2 = needs(Sprite);
  camper = needs(Friend);
  /** What the roasted potato says. */
  delight!: Node;

  override onLoad() {
    this.frighten(false);
    this.initTouchEvent();
  }

  initTouchEvent() {
    for (const node of [this.touchNode, this.fireNode]) {
      this.hold(node, {
        start: touch => this.onTouchStart(touch),
        move: touch => this.onTouchMove(touch),
        lift: touch => this.onTouchEnd(touch),
      });
    }
  }

  /**
   * `take` refuses while a node is held, and the held node isn't cleared by the win, so later
   * presses change nothing.
   */
  override onTouchStart(touch: Touch) {
    if (this.take(touch.current)) this.frighten(true);
  }

  /**
   * The node has to move first, so that the test sees where it is now.
   */
  onTouchMove(touch: Touch) {
    this.follow(touch);
    this.checkWin(touch);
  }

  /**
   * After the win the guard keeps the lifting finger from sending the node home in the middle of
   * the animation.
   */
  onTouchEnd(touch: Touch) {
    if (!this.canPlay) return;
    this.putBack(touch);
    this.frighten(false);
  }

  checkWin(touch: Touch) {
    if (!this.canPlay || !standsIn(this.touchNode, this.fireNode)) return;
    // Cleared before anything else, because further moves of the same drag would otherwise win
    // again.
    this._canTouchFlag = false;
    this.decideWin();
    this.showWinAni(touch);
  }

  showWinAni(_touch: Touch) {
    const { fireNode, touchNode, gridiron, imgRoastChickenNode: roast, starNode } = this;
    this.frighten(true);
    this.camper.feel('amazed').walkTo({ x: 262, y: -400 }, () => this.camper.turn('left').feel('yum').act('clap'));
    // The fire stays lit until 3 seconds have passed, well after the roasted potato has appeared.
    tween(fireNode).to(0.5, { x: 0, y: -245.461 }).wait(2.5).to(0.5, { opacity: 0 });
    tween(touchNode).to(0.5, { x: 0, y: 10 });
    // Runs alongside the move above: the potato arrives after 0.5 seconds and is gone after 1,
    // just as the roasted one starts to show.
    tween(touchNode).to(1, { opacity: 0 });
    // Both start out inactive, so they are switched on fully transparent and then faded in.
    for (const node of [gridiron, roast]) Object.assign(node, { active: true, opacity: 0 });
    tween(gridiron).wait(1).to(0.5, { opacity: 255 });
    // A dragged potato was brought to the front, so its replacement has to be raised above it.
    this.resetNodeParent(roast);
    // Stars and speech come at 1 + 0.5 + 0.8 = 2.3 seconds; the win is reported only after the
    // last step.
    tween(roast)
      .wait(1)
      .to(0.5, { opacity: 255 })
      .wait(0.8)
      .call(() => {
        audio.effect(this.starSound);
        starNode.active = true;
        speakUp(this.delight);
        this.camper.feel('love').act('hug');
      })
      .together(
        part => part.to(0.3, { x: 0, y: 10 }),
        part => part.to(0.5, { opacity: 255 }),
      )
      .call(() => this.gameRight());
  }

  /**
   * Exactly one of the two faces shows at a time.
   */
  private frighten(isAfraid: boolean) {
    this.imgChickenFace1.node.active = !isAfraid;
    this.imgChickenFace2.node.active = isAfraid;
  }
}

const calm = picture('calm', 'face-calm', { y: 0 });
const startled = picture('startled', 'face-startled', { y: 6 });
const raw = picture('raw', 'sweet-potato');
const potato = node('potato', { x: -205, y: -235, width: 250, height: 170, scale: 1.15 }, raw, calm, startled);
const fire = node(
  'fire',
  { x: 205, y: -335, width: 290, height: 250 },
  groundShadow(0, -108, 280),
  picture('flames', 'campfire', { y: -120, width: 290, height: 242, anchorY: 0 }, breathing(0.5)),
);
const camper = friend(
  'camper',
  { animal: 'raccoon', wears: 'winterCoat', color: coral, hat: 'beanie', feels: 'cold', does: 'shiver', reacts: true },
  { x: 30, y: -270, size: 470 },
);
const grill = picture('grill', 'grill', { y: -200, width: 330, height: 280, active: false });
/**
 * Height and scale equal those the raw potato ends with, so one fades into the other without a
 * jump.
 */
const roast = picture(
  'roast',
  'sweet-potato-roasted',
  { y: 10, scale: 1.15, active: false },
  picture('steam', 'steam', { y: 130 }, swaying(5)),
);
const delight = remark('delight', '这桑拿真舒服！', { x: -30, y: 275, width: 330, height: 90 }, 'below');
const stars = node(
  'stars',
  { y: 10, active: false },
  ...[-170, 120].map(x => picture('star', 'sparkles', square(x, 140, 100), beckoning(0.2))),
);

export default level(
  vantu_kel_level_374,
  '怎么烤熟这个红薯？',
  {
    fireNode: fire,
    touchNode: potato,
    gridiron: grill,
    imgRoastChickenNode: roast,
    imgChickenFace1: calm,
    imgChickenFace2: startled,
    starNode: stars,
    camper,
    delight,
    starSound: sound('star'),
  },
  snow({ variant: 1, time: 'night' }),
  camper,
  groundShadow(-215, -446, 250),
  picture('stump', 'tree-stump', { x: -215, y: -380 }),
  fire,
  potato,
  grill,
  roast,
  stars,
  delight,
  rightMark({ x: 265, y: 265 }),
);

export const solve = [drag('potato', { to: 'fire' })];
/**
 * Lifts the potato to y -85, far from the fire, and lets go there.
 */
export const wrong = [drag('potato', { by: [0, 150] })];
