/*
 * Lets the player drag either the fire or the sweet potato and wins as soon as standsIn finds the
 * one at the other. Each move runs follow and then checkWin, so the win comes in the middle of a
 * drag and needs no lift. frighten swaps the potato's two faces as a drag starts, ends or wins.
 * The win hands over to showWinAni, whose parallel tweens end in gameRight.
 */
import { audio, type Node, needs, node, picture, Sprite, sound, type Touch, tween } from '#engine';
import { standsIn } from '#gestures';
import { level, rightMark } from '#level';
import { beckoning, forest, square, swaying } from '#scenery';
import { drag } from '#solving';
import { CookingLevel } from './CookingLevel';

/** The fire and the sweet potato have to meet; it wins as soon as they do. */
export class vantu_kel_level_374 extends CookingLevel {
  /** The sweet potato. */
  touchNode!: Node;
  gridiron!: Node;
  imgRoastChickenNode!: Node;
  imgChickenFace1 = needs(Sprite);
  imgChickenFace2 = needs(Sprite);

  override onLoad() {
    // Both faces are built active, so one has to be hidden before play starts.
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

  override onTouchStart(touch: Touch) {
    if (this.take(touch.current)) this.frighten(true);
  }

  onTouchMove(touch: Touch) {
    this.follow(touch);
    this.checkWin(touch);
  }

  onTouchEnd(touch: Touch) {
    // Once play is closed, a lift must neither send the held node back nor calm the face while the
    // closing tweens run.
    if (!this.canPlay) return;
    this.putBack(touch);
    this.frighten(false);
  }

  checkWin(touch: Touch) {
    if (!this.canPlay || !standsIn(this.touchNode, this.fireNode)) return;
    // Moves keep coming while the finger is down, so play is closed before the animation starts.
    this._canTouchFlag = false;
    this.showWinAni(touch);
  }

  showWinAni(_touch: Touch) {
    const { fireNode, touchNode, gridiron, imgRoastChickenNode: roast, starNode } = this;
    this.frighten(true);
    // The fire stays lit until 0.5 + 2.5 = 3 seconds, past the stars, which come at 1 + 0.5 + 0.8
    // = 2.3 seconds.
    tween(fireNode).to(0.5, { x: 0, y: -245.461 }).wait(2.5).to(0.5, { opacity: 0 });
    // Two separate tweens run side by side: the potato has arrived after 0.5 seconds and has faded
    // after 1, just when the grill and the roasted potato begin to show.
    tween(touchNode).to(0.5, { x: 0, y: 10 });
    tween(touchNode).to(1, { opacity: 0 });
    // Both are built inactive; opacity 0 lets them fade in instead of popping up.
    for (const node of [gridiron, roast]) Object.assign(node, { active: true, opacity: 0 });
    tween(gridiron).wait(1).to(0.5, { opacity: 255 });
    this.resetNodeParent(roast);
    tween(roast)
      .wait(1)
      .to(0.5, { opacity: 255 })
      .wait(0.8)
      .call(() => {
        audio.effect(this.starSound);
        starNode.active = true;
      })
      .together(
        part => part.to(0.3, { x: 0, y: 10 }),
        part => part.to(0.5, { opacity: 255 }),
      )
      .call(() => this.gameRight());
  }

  private frighten(isAfraid: boolean) {
    this.imgChickenFace1.node.active = !isAfraid;
    this.imgChickenFace2.node.active = isAfraid;
  }
}

const calm = picture('calm', 'face-calm', { y: 0 });
const startled = picture('startled', 'face-startled', { y: 6 });
const raw = picture('raw', 'sweet-potato');
const potato = node('potato', { x: -215, y: -85, width: 250, height: 170 }, raw, calm, startled);
const fire = picture('fire', 'campfire', { x: 190, y: -340 });
const grill = picture('grill', 'grill', { y: -190, active: false });
const roast = picture(
  'roast',
  'sweet-potato-roasted',
  { y: 10, active: false },
  picture('steam', 'steam', { y: 130 }, swaying(5)),
);
const stars = node(
  'stars',
  { y: 10, active: false },
  ...[-200, 200].map(x => picture('star', 'sparkles', { x, y: 40, width: 130, height: 130 }, beckoning(0.2))),
);

export default level(
  vantu_kel_level_374,
  '怎样烤熟这个红薯？',
  {
    fireNode: fire,
    touchNode: potato,
    gridiron: grill,
    imgRoastChickenNode: roast,
    imgChickenFace1: calm,
    imgChickenFace2: startled,
    starNode: stars,
    starSound: sound('star'),
  },
  forest({ variant: 11 }),
  picture('stump', 'wood', square(-222, -240, 220)),
  fire,
  potato,
  grill,
  roast,
  stars,
  rightMark({ y: 270 }),
);

export const solve = [drag('potato', { to: 'fire' })];
/**
 * This lifts the potato from y -85 to 65, away from the fire at y -340, so the lift puts it back.
 */
export const wrong = [drag('potato', { by: [0, 150] })];
