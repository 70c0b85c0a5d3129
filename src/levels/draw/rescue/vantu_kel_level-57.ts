/*
 * Lets a bather slide towards a fish's open mouth, which is a sensor separate from the pictures of
 * the fish. hurts() marks that sensor as the harmful contact. Both outcomes shut the mouth by
 * swapping two pictures; a loss then raises the spout, and a win moves the bather into the water
 * beside a bus stop that pops up.
 */
import { backOut, burst, type Node, node, part, particles, picture, sound, tween } from '#engine';
import { rightMark } from '#level';
import { Man, parseCorners, restingOn } from '#lines';
import { Body, CircleCollider, type Collider, PolygonCollider } from '#physics';
import { type FriendLook, friend } from '#puppet';
import { beach, breathing, paint, painting, square, sun, water, white } from '#scenery';
import { type Exceptions, stroke, wait } from '#solving';
import { aftermath, dazed, floorAt, slider } from './kit/figures';
import { ManRescue, manLevel } from './kit/ManRescue';
import { chute, waves } from './kit/props';

const MOUTH = 1;

/** The water slide ends in a very large mouth. */
export class vantu_kel_level_57 extends ManRescue {
  gaping!: Node;
  shut!: Node;
  /** Waits behind the fish with the bather on top. */
  spout!: Node;
  busStop!: Node;

  /**
   * Only the mouth counts as harm, so touching the floor or a drawn line is no loss through this
   * check.
   */
  protected override hurts(other: Collider) {
    return other.tag === MOUTH;
  }

  protected override hit() {
    super.hit();
    this.shutMouth();
    // Rises from y -300 to its place, overshooting a little because of backOut.
    tween(this.spout).to(0.35, { y: 0 }, backOut);
  }

  protected celebrate() {
    this.shutMouth();
    this.queueUp();
    tween(this.busStop).to(0.4, { scale: 1 }, backOut);
  }

  /** The bather joins the fish at its bus stop. */
  private queueUp() {
    const { stone, figure } = this;
    this.cleanAllLine();
    // Taken out of the physics first, so that gravity and contacts don't disturb the jump.
    stone.enabled = false;
    figure.feel('whistle');
    const { x, y } = stone.node;
    // The jump wants an offset, hence target minus position: from (100, -100) to QUEUE at (200,
    // -380) it is (100, -280).
    tween(stone.node)
      .jump(0.5, { x: QUEUE.x - x, y: QUEUE.y - y }, 80)
      .call(() => burst(this.node, 'water', QUEUE));
  }

  /**
   * The pictures share the place and size in FISH, so the swap looks like one fish moving. Both
   * flags must change, or two fish or none would show.
   */
  private shutMouth() {
    this.gaping.active = false;
    this.shut.active = true;
  }
}

const SEA = -400;
const QUEUE = { x: 200, y: SEA + 20 };
/**
 * The lower end is on the left at (110, 20), so the bather, who starts at x 300 near height 151,
 * slides left towards the fish.
 */
const SLIDE = '110,20 560,330';
const look: FriendLook = {
  animal: 'panda',
  wears: 'swimRing',
  does: 'sit',
  looks: 'left',
  feels: 'surprise',
  shadow: false,
};
const figure = friend('bather', look, { size: 260 });
const man = slider(
  restingOn(SLIDE, 300, 58),
  { radius: 58, friction: 0.05 },
  [figure],
  part(CircleCollider, { radius: 48, offset: { x: -25, y: 95 }, friction: 0.05 }),
  part(Man),
);
const FISH = { y: -470, width: 440, height: 420, anchorY: 0 };
const gaping = picture('fish', 'big-fish-gaping', FISH, breathing());
const shut = picture('innocent fish', 'big-fish-shut', { ...FISH, active: false });
/** It lies deep enough that a line from lip to lip shuts it. */
const mouth = node(
  'mouth',
  {},
  part(Body, { kind: 'static' }),
  part(PolygonCollider, { points: parseCorners('-200,-90 -10,-315 -10,-340 -200,-340'), tag: MOUTH, sensor: true }),
);
const busStop = painting(
  'bus stop',
  { x: 40, y: SEA - 20, scale: 0 },
  paint.outlined(paint.block(0, 0, 16, 240, white), paint.disc(0, 270, 130, sun)),
  picture('bus', 'oncoming-bus', square(0, 272, 84)),
);
const fountain = painting(
  'fountain',
  { x: -200, y: -110 },
  paint.merged(
    paint.block(0, 0, 44, 150, water, 12),
    paint.row(4, 48, x => paint.disc(x, 150, 70, water)),
  ),
);
/**
 * Fountain and dazed bather share one node, so a single tween lifts them together.
 */
const spout = node('spout', { y: -300 }, fountain, dazed(look, { x: -200, y: 55, size: 260 }));

export default manLevel(
  vantu_kel_level_57,
  '啊！！！！！',
  { man, stone: man, figure, gaping, shut, spout, busStop, watchAt: { x: -300 }, stoneSoundContact: sound('splash') },
  beach({ variant: 4, bare: true, horizon: -420 }),
  floorAt(SEA - 40),
  mouth,
  chute(SLIDE, SEA - 40, sun, white),
  aftermath(man, particles('spray', 'water', { x: -200, y: 40 }), spout),
  node('facing the slide', { x: -170, scaleX: -1 }, gaping, shut),
  busStop,
  man,
  painting('sea', {}, waves(SEA, water)),
  rightMark({ x: -170, y: 160 }),
);

export const exceptions: Exceptions = { shortDragWins: 'The panda lands on a dash as well.' };
/**
 * Stands upright 40 to the left of the slide's lower end and blocks the way to the mouth.
 */
export const solve = [stroke([70, -60], [70, 200]), wait(5)];
export const wrong = [stroke([-80, 380], [80, 380]), wait(3)];
