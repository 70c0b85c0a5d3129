/*
 * A flying saucer's beam travels to where the player touches, lights up what lies in the dark and
 * pulls up four supplies one by one. Each touch starts a `travel`; on arrival `judgeAbsorb` either
 * does nothing or slides the beam under the supply, after which `pull` lifts it and `stow` brings
 * on the next or ends the level. `gameState` is 2 during the slide, 3 during the pull and 0 again
 * when the beam is free. `placeBeam` keeps the light, the mask and the cone in step, so the beam
 * has to be moved through it.
 */
import {
  audio,
  burst,
  Mask,
  type Node,
  needs,
  node,
  type Point,
  part,
  pic,
  picture,
  point,
  Shape,
  shape,
  sound,
  type Touch,
  type Tween,
  tween,
} from '#engine';
import { appearsAtEnd, endsUp, playFinale } from '#finale';
import { listenToOne, moveWindow } from '#gestures';
import { ClassicLevel, level, rightMark } from '#level';
import { friend } from '#puppet';
import { beckoning, farm, ink, leaf, paint, painting, square, swaying, veil, white } from '#scenery';
import { tap, wait } from '#solving';
import { LogUtils } from '../../../frame/log/LogUtils';

/** Px a second. */
const SLIDE_SPEED = 100;
/** How far beside and above the beam a supply may lie to be caught. */
const REACH = { x: 140, y: 100 };
/**
 * The cargo bar finishes growing after 1.4 s, just before the supply reaches the saucer.
 */
const PULL_SECONDS = 1.5;
const SPOT_RADIUS = 130;

/** The saucer's beam goes where the player taps, shows what lies in the dark, and pulls it up. */
export class vantu_kel_level_8 extends ClassicLevel {
  lightNode!: Node;
  /** The mask that moves with the beam; the supplies inside it stay still on the screen. */
  followNode!: Node;
  thingNode!: Node[];
  ufoNode!: Node;
  progressNode!: Node;
  /** Gives away where the next supply lies. */
  twinkle!: Node;
  cone = needs(Shape);
  speed = 200;
  totalProgressW = 198;
  protected override winTimes = { start: 0.2, before: 0.2, after: 1, front: false };
  private stepIndex = 0;
  private move?: Tween<Node>;

  override onLoad() {
    const steer = (touch: Touch) => this.takesMoves() && this.moveUFO(touch);
    listenToOne(this, this.node, { start: steer, end: steer });
    // Draws the cone for the first time; it has no points until then.
    this.placeBeam(this.lightNode.position);
    this.showSupply();
  }

  /**
   * Valid while `stepIndex` is below the number of supplies, which is why `stow` checks the index
   * before it calls `showSupply`.
   */
  private get supply() {
    return this.thingNode[this.stepIndex]!;
  }

  private showSupply() {
    this.supply.active = this.twinkle.active = true;
    // The anchor sits 50 px above the middle of the picture, so this point puts the twinkle on the
    // middle.
    this.twinkle.position = this.supply.toSpaceOf(this.node, { x: 0, y: -ABOVE_MIDDLE });
  }

  private moveUFO(touch: Touch) {
    const end = this.node.fromWorld(touch.point);
    // Stopping the old journey also drops its arrival, so a beam that is sent elsewhere halfway
    // isn't judged at the old goal.
    this.move?.stop();
    // A touch right where the beam already is starts no journey, and so no judging either.
    if (point.distance(end, this.lightNode) > 0) this.travel(end, this.speed, () => this.judgeAbsorb());
  }

  private travel(end: Point, speed: number, arrived: () => void) {
    const from = this.lightNode.position;
    // The time follows from the distance, which keeps the speed steady: 400 px at 200 px/s take 2
    // s. The start is noted beforehand because the beam's own position changes on the way.
    this.move = tween(this.lightNode)
      .each(point.distance(from, end) / speed, share => this.placeBeam(point.between(from, end, share)))
      .call(arrived);
  }

  private placeBeam(at: Point) {
    this.lightNode.position = at;
    moveWindow(this.followNode, this.thingNode, at);
    const hatch = { x: this.ufoNode.x, y: this.ufoNode.y - 70 };
    const aside = (from: Point, x: number) => ({ x: from.x + x, y: from.y });
    // The corners run around the outline, from the hatch's left to its right and then from the
    // spot's right to its left. Another order would make the sides cross.
    this.cone.points = [aside(hatch, -45), aside(hatch, 45), aside(at, SPOT_RADIUS), aside(at, -SPOT_RADIUS)];
  }

  private judgeAbsorb() {
    const beam = this.lightNode.position;
    const at = this.supply.toSpaceOf(this.node);
    const above = at.y - beam.y;
    LogUtils.log('目标物品', this.supply.toWorld(), '光线', this.lightNode.toWorld());
    // The anchor must lie above the beam's middle, by 100 px at most. A tap on the middle of the
    // pizza at (-190, -50) finds its anchor at y = 0, so `above` is 50 and it is caught.
    if (Math.abs(at.x - beam.x) > REACH.x || above <= 0 || above > REACH.y) return;
    LogUtils.log('吸收中调整位置');
    this.gameState = 2;
    // Called as soon as the last supply is caught, while `winOnce` waits until it is stowed.
    if (this.stepIndex === this.thingNode.length - 1) this.decideWin();
    this.twinkle.active = false;
    this.travel({ x: at.x, y: beam.y }, SLIDE_SPEED, () => this.pull());
  }

  private pull() {
    LogUtils.log('吸收');
    this.gameState = 3;
    // Without this the supply would vanish as soon as it rose out of the lit circle. `stow` turns
    // the mask on again for the next search.
    this.followNode.get(Mask)!.enabled = false;
    audio.effect(sound('magic'));
    // Each of the four supplies adds 198 / 4 = 49.5 px, so the last one fills the bar.
    tween(this.progressNode)
      .wait(1.2)
      .by(0.2, { width: this.totalProgressW / this.thingNode.length });
    // The saucer's place is converted to the space of `followNode`, because that is the supply's
    // parent.
    tween(this.supply)
      .to(PULL_SECONDS, { ...this.ufoNode.toSpaceOf(this.followNode), scale: 0.5 })
      .hide()
      .call(() => this.stow());
  }

  private stow() {
    this.followNode.get(Mask)!.enabled = true;
    audio.effect(sound('pop'));
    burst(this.node, 'stars', this.ufoNode.position);
    this.gameState = 0;
    if (++this.stepIndex < this.thingNode.length) return this.showSupply();
    LogUtils.log('成功');
    this.winOnce(() => playFinale(this.node));
  }
}

const BEAM = { x: 40, y: -20 };
const SUPPLY_SIZE = 110;
/** A supply's anchor lies near its top, so that a tap on its picture stops the beam just below the anchor. */
const ABOVE_MIDDLE = 50;
const supplies = [
  [pic('pizza'), -190, -50],
  [pic('guitar'), 200, -190],
  [pic('socks'), -40, -270],
  [pic('television'), 210, -385],
] as const;
/**
 * The table gives the middle of each picture on the stage. The beam's start is subtracted because
 * the supplies are children of `followNode`, and the 50 px are added to reach the raised anchor.
 */
const thingNode = supplies.map(([icon, x, y], i) =>
  picture(icon.name, icon, {
    ...square(x - BEAM.x, y + ABOVE_MIDDLE - BEAM.y, SUPPLY_SIZE),
    anchorY: 0.5 + ABOVE_MIDDLE / SUPPLY_SIZE,
    active: !i,
  }),
);
/**
 * The corner radius is half the side, which turns the block into a circle as large as the visible
 * beam.
 */
const disc = paint.block(0, -SPOT_RADIUS, 2 * SPOT_RADIUS, 2 * SPOT_RADIUS, white, SPOT_RADIUS);
const followNode = painting('lit', BEAM, disc, part(Mask, { shape: 'drawing' }), ...thingNode);
const lightNode = shape('beam', square(BEAM.x, BEAM.y, 2 * SPOT_RADIUS), { form: 'circle', fill: '#FFF3A6B0' });
const cone = shape('cone', {}, { form: 'polygon', fill: '#FFF3A650' });
const twinkle = node('twinkle', {}, picture('sparkles', 'sparkles', square(0, 0, 90), beckoning(0.25, 0.8)));
/**
 * Shrunk to nothing inside the hull until the finale; it repeats the supplies' icons as the loot
 * on board.
 */
const party = node(
  'party',
  { scale: 0 },
  appearsAtEnd(),
  ...supplies.map(([icon], i) =>
    picture('loot', icon, square([-150, -85, 85, 150][i]!, i % 3 ? 30 : 12, 84), swaying(14, 0.5)),
  ),
);
const ufoNode = node('saucer', { y: 310 }, picture('hull', 'takeaway-saucer', {}, swaying(3, 2.4), party));
/**
 * Anchored at its left end, so it grows to the right. At its full 198 px it leaves 10 px free at
 * both ends of the 218 px bar.
 */
const progressNode = shape('cargo', { x: -99, anchorX: 0, width: 0, height: 28 }, { fill: leaf, radius: 10 });
const sleeper = { animal: 'sheep', wears: 'sleeper', feels: 'sleep' } as const;

export default level(
  vantu_kel_level_8,
  '把补给吸上飞碟。',
  { lightNode, followNode, thingNode, ufoNode, progressNode, twinkle, cone },
  farm({ variant: 2, time: 'night', horizon: 20 }),
  picture('blanket', 'night-picnic', { x: 55, y: -300 }),
  veil('dark', '#1B1F4A', 70),
  friend('sleeper', sleeper, { x: -255, y: -480, size: 280 }, endsUp('surprise', 'tremble')),
  twinkle,
  cone,
  lightNode,
  followNode,
  ufoNode,
  shape('bar', { x: -240, y: 392, width: 218, height: 48 }, { fill: white, line: ink, radius: 18 }, progressNode),
  rightMark({ y: 20 }),
);

/**
 * The wait covers the longest round: about 414 px from the pizza to the guitar take 2.1 s, and the
 * pull another 1.5 s.
 */
export const solve = supplies.flatMap(([, x, y]) => [tap([x, y]), wait(4.2)]);
