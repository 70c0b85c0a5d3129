/*
 * A goat gallops to the right towards a picnic, and a drawn line has to hold it off until time is
 * up. The end of the first draw starts the charge, and while isRunning is true, update forces the
 * gallop on each call. Touching a line then has one of three results: the goat tramples it, runs
 * on over it, or clears isRunning and recoils until a timer starts the next charge. Both endings
 * clear isRunning too, so that the goat can stand still and munch.
 */
import {
  always,
  audio,
  burst,
  float,
  frames,
  hop,
  type Node,
  needs,
  nod,
  node,
  type Point,
  part,
  pic,
  picture,
  Skeletal,
  Skeleton,
  skeletal,
  sound,
  tween,
  wobble,
} from '#engine';
import { rightMark } from '#level';
import { groundUnder, LINE_TAG, lands, lineLevel, PhysicsContact, terrain } from '#lines';
import { Body, BoxCollider, type Collider, type Contact, StrokeCollider } from '#physics';
import { Friend, friend } from '#puppet';
import { blue, coral, farm, paint, painting, standingAt, sun, white } from '#scenery';
import { stroke, wait } from '#solving';
import { LineRule, Tag } from './kit/LineRule';
import { hazard, soapBubbles, suds } from './kit/props';

/** In px/s. */
const GALLOP = 250;
/** The goat runs up a line that is flatter than this sine of its slope. */
const TOO_STEEP = 0.5;
/** It tramples what doesn't reach this high above its hooves. */
const TOO_LOW = 55;
/** Seconds between two attempts to break through. */
const GRUDGE = 1.1;

/** A goat charges at the picnic. */
export class vantu_kel_level_199 extends LineRule {
  niu = needs(Skeleton);
  picnicker = needs(Friend);
  sandwich!: Node;
  protected readonly onTime = 'win';
  /**
   * While this is true, update owns the goat's x speed. Whatever wants another speed has to clear
   * it first, or the next update puts x back to 250.
   */
  private isRunning = false;

  override onFirstDrawEnd() {
    this.picnicker.feel('afraid');
    this.charge();
  }

  override update(seconds: number) {
    super.update(seconds);
    // Only x is forced. The y speed is handed back as it was, so falling and climbing are left to
    // the physics.
    if (this.isRunning) this.heroBody.velocity = { x: GALLOP, y: this.heroBody.velocity.y };
  }

  override onBreakObjBeginContact(contact: Contact, own: Collider, other: Collider) {
    // Should super end the round here, the ending has cleared isRunning and the next check drops
    // the contact. The same check ignores lines touched during a recoil.
    super.onBreakObjBeginContact(contact, own, other);
    if (!this.isRunning || own.tag !== Tag.hero || other.tag !== LINE_TAG) return;
    // One high point is enough to save a line: with a corner 60 px above the hooves it goes on to
    // the slope test. Trampling leaves isRunning true, so it costs the goat no speed.
    if (other.node.get(StrokeCollider)!.points.every(at => this.heightOf(other.node, at) < TOO_LOW))
      return this.trample(other.node);
    // A sine of 0.5 belongs to 30 degrees. Anything flatter leaves the gallop alone, and so does a
    // normal whose x is negative.
    if (contact.normal.x < TOO_STEEP) return;
    this.isRunning = false;
    this.heroBody.velocity = { x: -90, y: 70 };
    this.niu.play('sulk');
    this.picnicker.feel('laugh');
    audio.effect(sound('bonk'));
    burst(this.hero, 'stars', { x: 90, y: 170 });
    // The recoil lasts until this fires. The charge checks isGame itself, so a timer that outlives
    // the round does nothing.
    this.after(GRUDGE, () => this.charge());
  }

  /** A goat that can't have the sandwich eats the fence. */
  protected celebrate() {
    this.isRunning = false;
    this.heroBody.velocity = { x: 0, y: 0 };
    this.niu.play('munch');
    this.niu.skin = 'full';
    audio.effect(sound('crunch'));
    for (const { node } of this.lines) node.destroy();
    // The sandwich on the blanket goes as the picnicker gets a picture of one to hold; otherwise
    // two would be seen.
    this.sandwich.active = false;
    this.picnicker.hold(pic('sandwich')).feel('yum');
  }

  /**
   * The points of a line are in its own node's space, so they are converted before the goat's y is
   * taken off. That y is at hoof level, because the box is 220 high and raised by 110.
   */
  private heightOf(line: Node, at: Point) {
    return line.toSpaceOf(this.node, at).y - this.hero.y;
  }

  private trample(line: Node) {
    audio.effect(sound('crunch'));
    burst(this.node, 'dust', { x: this.hero.x + 100, y: this.hero.y });
    // the physics step that tells of the contact still needs it
    this.after(0, () => line.destroy());
  }

  private charge() {
    if (!this.isGame) return;
    this.isRunning = true;
    this.niu.play('run');
    audio.effect(sound('run'));
  }

  protected override mishap() {
    this.isRunning = false;
    this.heroBody.velocity = { x: 0, y: 0 };
    this.niu.play('munch');
    this.picnicker.feel('cry');
    audio.effect(sound('crunch'));
    // The target is worked out once from where the goat is now, which is why its speed is cleared
    // beforehand.
    tween(this.sandwich).to(0.3, { x: this.hero.x + 125, y: this.hero.y + 100, angle: -20 });
  }
}

const GROUND_Y = -290;
const leg = (name: string, x: number) => picture(name, 'goat-leg', { x, y: 84, anchorY: 0.92 });
/**
 * In a run the legs swing in diagonal pairs: the hind and far front legs start one way, the other
 * two the opposite way. Names in the animations have to match those of the nodes. Only the skin
 * 'full' lists the twig, so it belongs to the goat that ate the fence.
 */
const goat = new Skeletal(
  [
    node(
      'figure',
      {},
      leg('far hind leg', -42),
      leg('far front leg', 50),
      leg('hind leg', -66),
      leg('front leg', 26),
      picture('body', 'goat-body', { x: -16, y: 116 }),
      picture(
        'head',
        'goat-greedy',
        { x: 50, y: 140, anchorX: 0.4, anchorY: 0.3 },
        painting('twig', { x: 62, y: 2, angle: 20 }, paint.outlined(paint.block(10, -6, 90, 12, sun, 5))),
      ),
    ),
  ],
  {
    paw: always(0.8, nod('front leg', -40), float('head', 3)),
    run: always(
      0.35,
      hop('figure', 14),
      wobble('hind leg', 35),
      wobble('far hind leg', -35),
      wobble('front leg', -35),
      wobble('far front leg', 35),
    ),
    sulk: always(2, frames('head', pic('goat-sulking')), nod('head', -12)),
    munch: always(0.4, nod('head', -8)),
  },
  { hungry: [], full: ['twig'] },
);
const niu = skeletal('niu', goat, {}, { animation: 'paw', skin: 'hungry' });
const hero = node(
  'goat',
  { x: -245, y: GROUND_Y + 1 },
  part(Body, { turns: false }),
  part(BoxCollider, { width: 210, height: 220, offset: { x: 15, y: 110 }, friction: 1, tag: Tag.hero }),
  part(PhysicsContact),
  niu,
);

const blanket = painting('blanket', { x: 245, y: GROUND_Y - 34 }, [
  paint.outlined(paint.block(0, 0, 250, 44, white, 8)),
  paint.row(5, 46, (x, i) => paint.block(x, i % 2 ? 4 : 22, 44, 18, coral)),
]);
const picnicker = friend(
  'picnicker',
  {
    animal: 'pig',
    wears: 'sundress',
    color: blue,
    hat: 'straw',
    does: 'sit',
    feels: 'whistle',
    looks: 'left',
    shadow: false,
    reacts: true,
  },
  { x: 275, y: GROUND_Y + 4, size: 350 },
);
const sandwich = picture('sandwich', 'sandwich', standingAt(175, GROUND_Y, 110));
const bubbles = soapBubbles({ x: -130, y: 110 }, { x: 150, y: 150 });

/**
 * The hazard's left edge is at 260 - 120 = 140 and the front of the goat's box starts at -245 + 15
 * + 105 = -125. At 250 px/s the 265 px between them take just over a second.
 */
export default lineLevel(
  vantu_kel_level_199,
  '别让山羊冲进野餐。',
  { hero, niu, picnicker, sandwich, lineBreakObjs: [hero, ...bubbles], dynamicObjs: [hero], bombEff: suds },
  farm({ variant: 0, horizon: -170 }),
  terrain(groundUnder(`0,${GROUND_Y}`), lands.pasture),
  blanket,
  picnicker,
  hazard({ x: 260, y: GROUND_Y + 130, width: 240, height: 260 }),
  hero,
  sandwich,
  ...bubbles,
  rightMark({ y: 270 }),
);

/**
 * Upright, and its top is 249 px above the hooves, so it is neither trampled nor climbed.
 */
export const solve = [stroke([10, -40], [10, -300]), wait(5)];
/**
 * At y 20 it is above the goat's box, whose top starts at -289 + 220 = -69, so it doesn't bar the
 * way.
 */
export const wrong = [stroke([-80, 20], [100, 20]), wait(3)];
