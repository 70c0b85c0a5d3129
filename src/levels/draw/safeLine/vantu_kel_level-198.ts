import {
  audio,
  backOut,
  burst,
  type Node,
  needs,
  node,
  part,
  pic,
  picture,
  point,
  Sprite,
  sound,
  tween,
} from '#engine';
import { rightMark } from '#level';
import { LINE_TAG, lineLevel, PhysicsContact } from '#lines';
import { Body, CircleCollider, type Collider, type Contact, StrokeCollider } from '#physics';
import { Friend, friend, hatPicture } from '#puppet';
import { breathing, coral, groundShadow, ink, paint, painting, park, pink, sun, swaying, white, wood } from '#scenery';
import { stroke, wait } from '#solving';
import { LineRule, Tag } from './kit/LineRule';
import { hazard } from './kit/props';

/** Its lift, as a share of gravity. */
const LIFT = 1.5;
/** How it pushes on along a line in search of the edge, in px/s². */
const SNEAKS = 120;
/** Seconds for which it looks cross after a bump. */
const SULKS = 0.5;

/**
 * Everybody at the party has a hat but the balloon, so it leaves. Under any flat lid it sneaks to the edge; only what
 * comes down on both sides, like a hat, holds it.
 */
export class vantu_kel_level_198 extends LineRule {
  koala = needs(Friend);
  duck = needs(Friend);
  face = needs(Sprite);
  wish!: Node;
  partyHat!: Node;
  string!: Node;
  flames!: Node[];
  protected readonly onTime = 'win';
  /** Towards which side it looks for the edge; 0 until it has bumped into a line. */
  private way = 0;

  override update(seconds: number) {
    super.update(seconds);
    const { heroBody } = this;
    if (heroBody.kind === 'static') return;
    heroBody.velocity = point.add(heroBody.velocity, { x: this.way * SNEAKS * seconds, y: 0 });
  }

  override onFirstDrawEnd() {
    this.wish.active = false;
    this.koala.feel('afraid');
    this.duck.feel('afraid');
    // a candle for each second
    for (const [i, flame] of this.flames.entries())
      this.after(i + 0.9, () => {
        if (this.isGame) tween(flame).set({ active: true, scale: 0 }).to(0.25, { scale: 1 }, backOut);
      });
  }

  override onBreakObjBeginContact(contact: Contact, own: Collider, other: Collider) {
    super.onBreakObjBeginContact(contact, own, other);
    if (own.tag !== Tag.hero || other.tag !== LINE_TAG || !this.isGame) return;
    audio.effect(sound('boing'));
    this.way = this.sideOf(other, contact);
    this.face.picture = pic('balloon-cross');
    this.after(SULKS, () => {
      if (this.isGame) this.face.picture = pic('balloon-eager');
    });
  }

  /** Up the slope, and under a level line to its nearer end. */
  private sideOf(line: Collider, { normal }: Contact) {
    if (Math.abs(normal.x) > LEVEL) return -Math.sign(normal.x);
    const ends = line instanceof StrokeCollider ? line.points.map(at => line.node.toSpaceOf(this.node, at).x) : [];
    return this.hero.x < (Math.min(...ends) + Math.max(...ends)) / 2 ? -1 : 1;
  }

  protected celebrate() {
    this.face.picture = pic('balloon-glad');
    this.partyHat.active = this.string.active = true;
    this.koala.feel('happy').poseHands('raise');
    this.duck.feel('laugh').act('clap');
    burst(this.node, 'confetti', this.hero.position);
    this.hero.zIndex = 1;
    tween(this.hero).wait(0.3).to(0.6, IN_PAW);
  }

  protected override mishap() {
    this.advice ??= this.way ? '找到边儿了，拜拜！' : '就我没有帽子？那我走了！';
    if (this.isGame) this.wrongNode.position = { x: 0, y: 110 };
    this.face.picture = pic('balloon-glad');
    this.koala.feel('cry').act('wave');
    this.duck.feel('sad');
  }
}

/** The most that a line may lean and still count as level. */
const LEVEL = 0.06;
/** The balloon, when the koala holds it by its string. */
const IN_PAW = { x: 62, y: 15 };
const { at, block, disc, oval, outlined, merged, times } = paint;

const face = picture('face', 'balloon-eager', { width: 200, height: 300, anchorY: 2 / 3 });
const partyHat = picture('party hat', hatPicture('party'), {
  y: 84,
  width: 130,
  height: 100,
  anchorY: 0.2,
  active: false,
});
const string = painting(
  'string',
  { active: false },
  paint.curve(ink, 5, [
    { x: 0, y: -112 },
    { x: 4, y: -140 },
    { x: 30, y: -160 },
    { x: 62, y: -170 },
    { x: 92, y: -195 },
  ]),
);
const hero = node(
  'balloon',
  { y: -40 },
  part(Body, { gravityScale: -LIFT, turns: false }),
  part(CircleCollider, { radius: 92, friction: 0, bounce: 0.2, tag: Tag.hero }),
  part(PhysicsContact),
  node('swaying', {}, swaying(3), string, face, partyHat),
);
const wish = node(
  'wish',
  { x: 215, y: 225 },
  breathing(1.6),
  painting('thought', {}, [
    paint.inked(
      merged(
        times(9, i => at(0, 0, disc(62, 0, 70, white), 1, i * 40)),
        disc(0, 0, 130, white),
      ),
    ),
    outlined(disc(-92, -102, 34, white), disc(-122, -142, 20, white)),
  ]),
  picture('hat', hatPicture('party'), { y: -34, width: 170, height: 131, anchorY: 0.2 }),
);

const guest = { wears: 'tshirt', hat: 'party', feels: 'sweat' } as const;
const koala = friend(
  'koala',
  { ...guest, animal: 'koala', wears: 'dungarees', looks: 'left' },
  { x: 235, y: -430, size: 330 },
);
const duck = friend(
  'duck',
  { ...guest, animal: 'duck', color: coral, hatColor: '#6CC7A2' },
  { x: -235, y: -430, size: 320 },
);

const TABLE = -345;
const candles = times(5, i => ({ x: i * 30 - 60, y: TABLE + 84 + (i % 2) * 6 }));
const cake = painting('cake', {}, [
  outlined(block(-70, -440, 16, 100, wood), block(70, -440, 16, 100, wood)),
  outlined(block(0, TABLE - 24, 220, 24, wood, 8)),
  candles.map(({ x, y }, i) => outlined(block(x, y - 10, 12, 44, i % 2 ? white : sun, 3))),
  outlined(block(0, TABLE, 170, 84, '#FFF3D6', 14)),
  block(0, TABLE + 30, 168, 14, coral),
  times(6, i => disc(i * 27 - 67, TABLE + 72, 26, pink)),
]);
const flames = candles.map(({ x, y }) =>
  node(
    'flame',
    { x, y: y + 40, active: false },
    painting('fire', {}, [outlined(oval(0, 8, 16, 26, '#FF9D3C')), oval(0, 4, 7, 12, sun)]),
  ),
);

export default lineLevel(
  vantu_kel_level_198,
  '留住要飞走的气球。',
  { hero, face, partyHat, string, wish, koala, duck, flames, lineBreakObjs: [hero], dynamicObjs: [hero], friction: 0 },
  park({ variant: 6, bare: true, sunless: true }),
  groundShadow(0, -440, 260),
  wish,
  cake,
  ...flames,
  hazard({ y: 450, width: 3000, height: 100 }),
  hazard({ x: 460, width: 100, height: 3000 }),
  hazard({ x: -460, width: 100, height: 3000 }),
  koala,
  duck,
  hero,
  rightMark({ x: -90, y: 190 }),
);

export const solve = [stroke([-190, -60], [0, 180], [190, -60]), wait(5)];
export const wrong = [stroke([-170, 110], [170, 110]), wait(5)];
