/*
 * A cat stands on the left arm of a hinged plank and has to stay out of the puddle until time is
 * up. The player can prop up her arm, or drop a big enough line on the other one, which freezes
 * the plank. A timer started by the first draw lets the mouse tease her if the round is still on
 * and the plank can still move. The mouse is a child of the plank and has no body, so the cat's is
 * the only weight at the start.
 */
import { audio, box, burst, needs, node, part, type Sound, sound, type Touch, tween } from '#engine';
import { rightMark } from '#level';
import { groundUnder, lands, lineLevel, PhysicsContact, terrain } from '#lines';
import { Body, BoxCollider, Hinge } from '#physics';
import { Friend, friend } from '#puppet';
import { blue, coral, paint, painting, street, sun, white } from '#scenery';
import { stroke, wait } from '#solving';
import { LineRule, Tag } from './kit/LineRule';
import { hazard, soapBubbles, solid, suds } from './kit/props';

const PUDDLE = { x: -200, y: -350 };

/** Seconds until the seesaw has tipped as far as it will. */
const TIPS = 1.6;
/** Width and height of a line that weighs more than a cat, in px. */
const HEAVY = 150;

/** A cat in her best dress shares a seesaw with a mouse, and her end is over the puddle. */
export class vantu_kel_level_201 extends LineRule {
  plank = needs(Body);
  cat = needs(Friend);
  mouse = needs(Friend);
  hitSound?: Sound;
  protected readonly onTime = 'win';

  override onFirstDrawEnd() {
    this.cat.feel('afraid').act('totter', 1.5);
    this.after(TIPS, () => this.tease());
  }

  /** What is drawn above the mouse drops on its end, and outweighs the cat. */
  override onDrawEndCallBack(touch: Touch) {
    // Has to come first: the line just drawn is then the last one in lines.
    super.onDrawEndCallBack(touch);
    const { x, y, width, height } = box.around(this.drawPoints.map(at => this.node.fromWorld(at)));
    // x and y are the lower left corner of the box, so the whole line has to be right of the pivot
    // and above it. Width and height are added up: 100 by 40 px makes 140 and stays put, 100 by 60
    // makes 160 and drops.
    if (x < PIVOT.x || y < PIVOT.y || width + height < HEAVY) return;
    this.lines.at(-1)!.kind = 'dynamic';
    this.mouse.feel('surprise');
    // No weights are compared. The plank stops at whatever angle it has reached by then, and tease
    // later reads the same 'static' as a sign that there is nothing left to shake.
    this.after(0, () => (this.plank.kind = 'static'));
  }

  /** The cat is safe, so the mouse jumps to shake her off. */
  private tease() {
    if (!this.isGame || this.plank.kind === 'static') return;
    this.mouse.feel('sly').act('jump');
    this.cat.feel('cross');
  }

  protected celebrate() {
    this.cat.feel('proud').act('bow');
    this.mouse.feel('bored').act('stand');
  }

  protected override mishap() {
    // The body has to let go of the cat before the tween moves her, or both would set her place.
    this.stopHero();
    tween(this.hero).to(0.3, { x: PUDDLE.x - 20, y: PUDDLE.y - 70 });
    audio.effect(this.hitSound);
    burst(this.node, 'water', PUDDLE, { amount: 60, speed: 800 });
    this.cat.feel('cross').act('shiver').wear({ wears: 'muddy' });
    this.mouse.feel('surprise').act('totter');
  }
}

const PIVOT = { x: 50, y: -90 };
/**
 * Each arm is 290 px long. The cat stands 215 px left of the pivot and the mouse sits 235 px right
 * of it.
 */
const LENGTH = 580;
const { block, disc, line, peak, outlined } = paint;
const stand = painting('stand', { x: PIVOT.x, y: -330 }, outlined(peak(0, 0, 130, 260, blue)));
/** Stops the plank before it swings through its stand. */
const stone = solid(
  'stone',
  { x: -85, y: -365, width: 70, height: 130 },
  painting('rock', { y: -65 }, outlined(paint.arch(0, 0, 84, 140, '#BDB4C6'))),
);
/**
 * Placed from the pivot, as the plank is its parent; y 14 is the upper face of the 28 px board. It
 * tilts along with the board.
 */
const mouse = friend(
  'mouse',
  { animal: 'mouse', wears: 'stripedJumper', looks: 'left', feels: 'whistle', shadow: false },
  { x: 235, y: 14, size: 170 },
);
const plank = node(
  'plank',
  PIVOT,
  part(Body),
  part(BoxCollider, { width: LENGTH, height: 28, friction: 0.5, tag: Tag.harmless }),
  part(Hinge),
  painting('board', {}, outlined(block(0, -14, LENGTH, 28, coral, 12), disc(0, 0, 40, sun))),
  mouse,
);
const cat = friend(
  'lady',
  { animal: 'cat', wears: 'partyDress', hat: 'hairBow', feels: 'sweat', shadow: false },
  { size: 350 },
);
/**
 * The origin is at her feet, since the box is 300 high and raised by 150. At 15 above the pivot
 * she starts 1 px clear of the board.
 */
const hero = node(
  'cat',
  { x: -165, y: PIVOT.y + 15 },
  part(Body, { turns: false }),
  part(BoxCollider, { width: 60, height: 300, offset: { x: 0, y: 150 }, friction: 0.5, tag: Tag.hero }),
  part(PhysicsContact),
  cat,
);
const puddle = painting('puddle', PUDDLE, [
  block(0, -90, 340, 90, '#A9784DDD'),
  line(white, 6, -170, 0, 170, 0),
  paint.row(3, 90, (x, i) => line('#FFFFFF99', 5, x - 20, -26 - (i % 2) * 20, x + 20, -26 - (i % 2) * 20)),
]);
const bubbles = soapBubbles({ x: 110, y: 270 }, { x: 250, y: -230 });

/**
 * The puddle comes after the cat so that it is drawn over her once she has fallen in, and the
 * ground after the puddle so that the banks cover its rims.
 */
export default lineLevel(
  vantu_kel_level_201,
  '别让小猫掉进水坑。',
  {
    hero,
    plank,
    cat,
    mouse,
    hitSound: sound('splash'),
    lineBreakObjs: [hero, ...bubbles],
    dynamicObjs: [hero, plank],
    bombEff: suds,
    friction: 2,
  },
  street({ variant: 2, horizon: -250 }),
  stand,
  stone,
  plank,
  hero,
  puddle,
  terrain(groundUnder('-365,-330 -330,-425 -70,-425 -35,-330'), { ...lands.pasture, plant: undefined }),
  hazard({ x: -400, y: PUDDLE.y - 30, width: 800, height: 70 }),
  ...bubbles,
  rightMark({ x: 240, y: 210 }),
);

/**
 * A post under the cat's arm. The underside of the plank is at -90 - 14 = -104, so it sinks some
 * 26 px, about 7 degrees, before it rests on the post.
 */
export const solve = [stroke([-170, -130], [-170, -420]), wait(5)];
/**
 * It stands under the mouse's arm, which rises anyway, and it is below the pivot, so it isn't
 * dropped either.
 */
export const wrong = [stroke([150, -130], [150, -320]), wait(4)];
