/*
 * Sends a skater down a slope towards a woman, with a mud pit in the way. His slider has two
 * colliders: a ball that rolls on the ground and a sensor box that stands for his body. Contacts
 * of the box pass through onManContact() to onManBeginContact(), where the woman means a win and
 * the rest is left to the parent class. If neither happens before the time is up, the attempt is
 * lost.
 */
import { burst, type Node, needs, node, part, pic, picture, point, sound, tween } from '#engine';
import { rightMark } from '#level';
import { backWall, GROUND, groundUnder, lands, Man, restingOn, terrain } from '#lines';
import { BoxCollider, type Collider, type Contact } from '#physics';
import { Friend, type FriendLook, friend } from '#puppet';
import { coral, farm, paint, painting, square, sun } from '#scenery';
import { stroke, wait } from '#solving';
import { aftermath, barrier, bystander, dazed, slider } from './kit/figures';
import { ManRescue, manLevel } from './kit/ManRescue';

/**
 * Here man marks the skater's own sensor box, while woman and mud mark what it can meet.
 */
const Tag = { woman: 1, mud: 2, man: 3 };

/** He has flowers and a skateboard, she has a cake. Between them lies a pig's mud bath. */
export class vantu_kel_level_55 extends ManRescue {
  woman = needs(Friend);
  pig = needs(Friend);
  bouquet!: Node;
  /** Not shown: a skater who is stuck for so long has lost. */
  protected override resultTime = 9;

  /**
   * Passing false reports a failed drawing without ending the level, so the woman keeps her
   * expression.
   */
  override onDrawFailCallBack() {
    this.gameWrong(false);
  }

  override onManBeginContact(contact: Contact, own: Collider, other: Collider) {
    other.tag === Tag.woman ? this.gameRight() : super.onManBeginContact(contact, own, other);
  }

  override gameWrong(ends = true) {
    // Tested before the parent call, since that call can end the game and the condition would then
    // fail. After a decided game her face stays as it is.
    if (ends && this.isGame) this.woman.feel('sad');
    super.gameWrong(ends);
  }

  /** The board's contacts are not his. */
  protected override onManContact(contact: Contact, own: Collider, other: Collider) {
    if (own.tag === Tag.man) this.onManBeginContact(contact, own, other);
  }

  protected override onRelease() {
    this.figure.feel('amazed');
  }

  protected override onTimeEnd() {
    this.gameWrong();
  }

  protected celebrate() {
    this.figure.feel('love');
    this.woman.feel('kiss');
    this.throwBouquet();
    // Cancels the tilt of the slider: at a leaning of 20 the figure gets -20 and stands upright,
    // while the board keeps its slant.
    this.figure.node.angle = -this.stone.node.child('leaning')!.angle;
    burst(this.node, 'hearts', { x: 200, y: 80 }, { amount: 18, endSize: 80 });
  }

  /** Whoever catches it is the next bride. */
  private throwBouquet() {
    // Empties his hand, because a separate bouquet node flies from here on.
    this.figure.hold(null);
    tween(this.bouquet).to(0.6, { scale: 1 });
    // The jump takes an offset, not a target: from (170, -10) to CATCH that is (-190, -320). It
    // lasts as long as the growth above, so the bouquet reaches full size on landing.
    tween(this.bouquet)
      .show()
      .jump(0.6, point.sub(CATCH, this.bouquet), 160)
      .call(() => this.pig.wear({ hat: 'flowers', back: 'veil' }).feel('blush').poseHands('cheeks'));
  }
}

const { block, bothSides, disc, edged, outlined, oval, row } = paint;
/**
 * A slope down to (-140, -100), a pit with its floor at -450, then a flat bank at -180 where the
 * woman stands. The opening is 280 wide and the far bank lies 80 lower.
 */
const SURFACE = '-400,70 -140,-100 -130,-450 130,-450 140,-180 360,-180';
const MUD = '#8A5A3B';
/** Between the pig's teeth. */
const CATCH = { x: -20, y: -330 };
/** The group of all that the skater himself can meet. */
const DATE = 'date';

/**
 * Shared with the dazed figure below, so that he wears the same things after a fall.
 */
const look: FriendLook = { animal: 'fox', wears: 'shirtAndTie', holds: pic('bouquet'), feels: 'blush', shadow: false };
const figure = friend('skater', look, { y: 36, size: 270 });
const board = painting('skateboard', {}, outlined(bothSides(disc(42, 13, 26, sun)), block(0, 22, 150, 18, coral, 9)));
/**
 * The two colliders split the work. The ball ignores the meetings group, so neither mud nor woman
 * pushes it; the box ignores the default and ground groups, so it reports the meetings instead of
 * the terrain.
 */
const man = slider(
  restingOn(SURFACE, -305, 62),
  { radius: 62, friction: 0, ignores: [DATE] },
  [board, figure],
  part(BoxCollider, {
    width: 110,
    height: 260,
    offset: { x: 0, y: 100 },
    tag: Tag.man,
    sensor: true,
    ignores: ['', GROUND],
  }),
  part(Man),
);
const date = bystander(
  'woman',
  { animal: 'rabbit', wears: 'sundress', holds: pic('birthday-cake'), feels: 'blush', looks: 'left' },
  { x: 280, y: -180, size: 310 },
  Tag.woman,
);
const pig = friend(
  'pig',
  { animal: 'pig', wears: 'muddy', feels: 'happy', shadow: false },
  { x: -68, y: -455, size: 210 },
);
const mud = painting('mud', {}, [
  edged(block(0, -460, 280, 110, MUD)),
  row(4, 62, (x, i) => oval(x, -380 - (i % 2) * 30, 30, 12, '#A8775A')),
]);
/**
 * Hidden and at half size until the throw shows it.
 */
const bouquet = picture('bouquet', 'bouquet', { ...square(170, -10, 110), scale: 0.5, active: false });

export default manLevel(
  vantu_kel_level_55,
  '摆脱恋人未满的状态',
  {
    man,
    stone: man,
    figure,
    woman: date.figure,
    pig,
    bouquet,
    stoneSoundContact: sound('splash'),
    watchAt: { active: false },
  },
  farm({ variant: 2, time: 'dusk', bare: true, horizon: -170 }),
  backWall('-150,-200 150,-200 150,-460 -150,-460', lands.pasture),
  pig,
  aftermath(
    man,
    dazed(look, { x: 55, y: -410, size: 270 }, [
      oval(-10, 490, 170, 80, MUD),
      oval(-50, 450, 36, 80, MUD),
      oval(20, 170, 150, 110, MUD),
    ]),
  ),
  mud,
  terrain(groundUnder(SURFACE), { ...lands.pasture, plant: undefined }),
  // no grass grows under the mud
  painting('bare floor', {}, block(0, -483, 259, 30, lands.pasture.soil)),
  node(
    'meetings',
    { group: DATE },
    barrier('mud bath', { y: -410, width: 280, height: 100 }, { tag: Tag.mud }),
    date.body,
  ),
  man,
  bouquet,
  rightMark({ x: -60, y: 200 }),
);

/**
 * Spans the pit from the left rim to beyond the right edge at x 140, as a ramp down to the woman.
 */
export const solve = [stroke([-160, -100], [170, -180]), wait(3)];
/**
 * Only 200 wide, too short to bridge an opening of 280.
 */
export const wrong = [stroke([-100, 250], [100, 250]), wait(3)];
