/*
 * Hides a slipper under a pillow; the player wins by dragging the pillow aside and tapping the
 * slipper. gameState carries the progress: moving the pillow sets 2, which opens the slipper to
 * taps, and showing the evidence sets 1, which ends play. Meanwhile update watches the distance
 * between the two and starts a hint once the slipper is uncovered. The win runs in sequence from
 * showEvidence through confront to gameRight.
 */
import { audio, type Node, needs, node, picture, pop, shape, type Touch, tween } from '#engine';
import { distanceBetween, draggable, onTap } from '#gestures';
import { ClassicLevel, level, rightMark, type WrongForm } from '#level';
import { Friend, friend } from '#puppet';
import { ink, lilac, livingRoom, paint, painting, saying, sky, square, sun, WINDOW, white } from '#scenery';
import { drag, tap, wait } from '#solving';
import { ActionUtils } from '../../frame/ActionUtils';

/** From this distance on the pillow is out of the way. */
const UNCOVERED = 100;
const ON_SHOW = { x: -26.976, y: 122.265, scale: 1, angle: 0 };
const PILLOW_MOVED = 2;

/** She is missing a slipper, and the dog is guarding a pillow very hard. */
export class vantu_kel_level_1104 extends ClassicLevel {
  /** Its first child shows until the win, its second from then on. */
  head?: Node;
  /** The evidence under the pillow. */
  licenseNode!: Node;
  pillowNode!: Node;
  skeletonGirl = needs(Friend);
  mapNode!: Node;
  fingerNode!: Node;
  boyNode!: Node;
  question!: Node;
  spotlight!: Node;
  protected override winTimes = { start: 0.2, before: 0.2, after: 2 };
  protected override wrongForm: WrongForm = { form: 'locked' };
  private isGuide = false;

  /**
   * PILLOW_MOVED has to count as playable too, because the tap on the slipper comes after it.
   */
  override takesMoves() {
    return this.gameState !== 1;
  }

  onLoad() {
    const move = () => void (this.gameState = PILLOW_MOVED);
    draggable(this, this.pillowNode, { home: false, oneFinger: true, move });
    onTap(this, this.licenseNode, () => this.showEvidence(), { when: () => this.gameState === PILLOW_MOVED });
    // There is no state condition here, unlike for the slipper: a tap on the room is a mistake
    // whether or not the pillow has moved.
    onTap(this, this.mapNode, touch => this.miss(touch));
  }

  /**
   * Pillow and slipper start at the same point, so the distance grows from 0. A shift of (60, 60)
   * is about 85 and too little; (60, 80) is exactly 100 and enough. isGuide makes the hint start
   * just once, however often this check runs.
   */
  update() {
    if (this.isGuide || !this.takesMoves() || distanceBetween(this.pillowNode, this.licenseNode) < UNCOVERED) return;
    this.isGuide = true;
    this.fingerNode.active = true;
    tween(this.fingerNode).forever(pulse => pulse.to(0.2, { scale: 0.9 }).to(0.2, { scale: 1 }));
    this.boyNode.get(Friend)!.feel('afraid');
    // a faded pillow would still catch the tap that is meant for the slipper
    tween(this.pillowNode)
      .to(0.3, { opacity: 0 })
      .hide()
      .call(() => audio.effect(this.clickSound));
  }

  private miss(touch: Touch) {
    this.gameError(this.node.fromWorld(touch.point));
    this.skeletonGirl.refuse('think');
  }

  /**
   * State 1 is set first: it shuts out a second tap on the slipper and keeps update from starting
   * the hint during the win. Index 100 lifts the slipper above the pillow, which is listed after
   * it. The spotlight and the slipper grow together for 0.5 seconds, and confront waits for the
   * slipper's tween.
   */
  private showEvidence() {
    this.gameState = 1;
    audio.effect(this.clickSound);
    this.fingerNode.stopTweens();
    this.fingerNode.active = this.question.active = false;
    this.licenseNode.index = 100;
    tween(this.spotlight).to(0.5, { scale: 1 }, pop);
    tween(this.licenseNode)
      .to(0.5, ON_SHOW, pop)
      .call(() => this.confront());
  }

  /**
   * Swaps the upright halo for the slipping one. head is optional, and without it the empty list
   * gives the loop nothing to do.
   */
  private confront() {
    for (const [i, sign] of this.head?.children.entries() ?? []) sign.active = i === 1;
    this.skeletonGirl.feel('angry').act('stomp');
    this.boyNode.get(Friend)!.feel('blush').poseHands('cheeks');
    this.gameRight(() => ActionUtils.shackAction(0.1, 3)(tween(this.boyNode)));
  }
}

const HIDING = { x: 40, y: -385 };
const room = node('room', WINDOW);
const owner = friend(
  'owner',
  { animal: 'deer', wears: 'bathrobe', color: lilac, shoes: white, feels: 'cross', hands: 'hips' },
  { x: -240, y: -440, size: 450 },
);
const question = saying(
  'question',
  { x: -160, y: 190, width: 300, height: 150 },
  { tail: -50, lean: -20 },
  picture('twin', 'bunny-slipper', { x: -40 }),
  picture('where', 'red-question-mark', square(95, 0, 84)),
);
const dog = friend(
  'culprit',
  { animal: 'dog', wears: 'stripedJumper', feels: 'whistle', does: 'sit', looks: 'left' },
  { x: 235, y: -370, size: 440 },
);
const RING = { width: 130, height: 44 };
/**
 * The shift by -angle moves a tilted ring sideways: -45 puts it 45 to the right, while the upright
 * one stays at 0.
 */
const halo = (name: string, angle: number, active: boolean) =>
  node(
    name,
    { angle, active, x: -angle },
    shape('edge', { width: RING.width + 10, height: RING.height + 10 }, { form: 'circle', line: ink, lineWidth: 20 }),
    shape('gold', RING, { form: 'circle', line: sun, lineWidth: 10 }),
  );
const innocence = node('innocence', { x: 235, y: 60 }, halo('upright', 0, true), halo('slipping', -45, false));
/**
 * y and scale must follow the spread to replace the values from ON_SHOW. At scale 0 the star stays
 * unseen until showEvidence enlarges it.
 */
const spotlight = painting(
  'spotlight',
  { ...ON_SHOW, y: 140, scale: 0 },
  paint.outlined(paint.star(0, 0, 500, sun, 14)),
  shape('plate', { width: 380, height: 270 }, { form: 'circle', fill: sky, line: ink }),
);
/**
 * Stands before the pillow in the level's list, so the pillow at the same point covers it.
 */
const slipper = picture('slipper', 'chewed-slipper', { ...HIDING, scale: 0.6, angle: -12 });
const pillow = picture('pillow', 'plaid-pillow', HIDING);
const finger = picture('finger', 'hand', {
  x: 70,
  y: -395,
  width: 100,
  height: 113,
  anchorX: 0.23,
  anchorY: 0.87,
  active: false,
});

export default level(
  vantu_kel_level_1104,
  '小狗为什么心虚？',
  {
    head: innocence,
    licenseNode: slipper,
    pillowNode: pillow,
    skeletonGirl: owner,
    mapNode: room,
    fingerNode: finger,
    boyNode: dog,
    question,
    spotlight,
  },
  livingRoom({ variant: 8 }),
  room,
  owner,
  question,
  dog,
  innocence,
  spotlight,
  slipper,
  pillow,
  finger,
  rightMark({ x: 20, y: -330 }),
);

/**
 * The pause outlasts the pillow's fade of 0.3 seconds, after which the hidden pillow no longer
 * catches the tap.
 */
export const solve = [drag('pillow', { by: [0, 260] }), wait(0.4), tap('slipper')];
export const wrong = [tap('owner')];
