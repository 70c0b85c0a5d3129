import {
  audio,
  backOut,
  box,
  burst,
  clamp,
  DESIGN,
  inPolygon,
  instantiate,
  type Node,
  needs,
  node,
  type Point,
  part,
  pic,
  picture,
  point,
  Sprite,
  sound,
  type Touch,
  tween,
} from '#engine';
import { rightMark } from '#level';
import { LINE_TAG, lineLevel, PhysicsContact, pointsOn } from '#lines';
import { Body, CircleCollider, type Collider, type Contact, StrokeCollider } from '#physics';
import { Friend, friend, hatPicture } from '#puppet';
import {
  breathing,
  coral,
  groundShadow,
  lilac,
  paint,
  painting,
  park,
  pink,
  sun,
  swaying,
  white,
  wood,
} from '#scenery';
import { stroke, wait } from '#solving';
import { LineRule, Tag } from './kit/LineRule';
import { hazard } from './kit/props';

/** Its lift, as a share of gravity. */
const LIFT = 1.5;
/** How it pushes on along a line in search of the edge, in px/s². */
const SNEAKS = 120;
/** Seconds for which it looks cross after a bump. */
const SULKS = 0.5;
/** Seconds for which a string holds it. */
const TUGS = 0.8;
/** Seconds until a hat sits well. */
const SETTLES = 0.6;
const RADIUS = 92;
const START_Y = -40;
/** How far out it turns round when there is no edge to be found. */
const TURNS_AT = DESIGN.width / 2 - RADIUS;
/** How far a hat comes down on both sides, at least and as a share of its width; and how wide it is, at least. */
const HAT = { drop: 30, share: 0.25, width: 30 };
/** Px between the places at which a line is measured; its corners lie farther apart. */
const GRAIN = 5;

/** A drawn hat: its line, its outline and the middle of its top. */
interface Hat {
  line: Body;
  outline: Point[];
  top: Point;
}

/**
 * Everybody at the party has a hat but the balloon, so it leaves. It slips out of a string and sneaks to the edge of a
 * flat lid, if there is one in the picture; for a hat it comes back and stays.
 */
export class vantu_kel_level_198 extends LineRule {
  koala = needs(Friend);
  duck = needs(Friend);
  face = needs(Sprite);
  wish!: Node;
  partyHat!: Node;
  flames!: Node[];
  protected readonly onTime = 'win';
  /** Towards which side it looks for the edge; 0 until it has bumped into a line. */
  private way = 0;
  /** The hat that it wants to wear. */
  private hat?: Hat;
  /** The paper of the hat that it wears. */
  private paper?: Node;
  private isTied = false;

  override update(seconds: number) {
    super.update(seconds);
    const { hat, hero, heroBody } = this;
    if (heroBody.kind === 'static') return;
    const { x, y } = heroBody.velocity;
    if (hat) {
      const left = hat.top.x - hero.x;
      // first below the hat, then up into it
      heroBody.velocity = { x: clamp(left * 8, -500, 500), y: Math.abs(left) > 40 ? 0 : Math.min(y, 300) };
    } else {
      const turns = Math.abs(hero.x) > TURNS_AT && hero.x * x > 0 && this.isShutIn;
      if (turns) this.way = -Math.sign(x);
      heroBody.velocity = { x: turns ? -x / 2 : x + this.way * SNEAKS * seconds, y: this.isTied ? 0 : y };
    }
  }

  /** Whether it is under a lid that runs from side to side of the picture, in one line or in several. */
  private get isShutIn() {
    const dots = pointsOn(this.strokes.filter(corners => corners.some(({ y }) => y > START_Y)));
    const over = (x: number) => dots.filter(at => Math.abs(at.x - x) < 20);
    return over(this.hero.x).some(at => at.y > this.hero.y) && SPAN.every(x => over(x).length);
  }

  override onDrawEndCallBack(touch: Touch) {
    super.onDrawEndCallBack(touch);
    if (this.paper) return;
    const drawn = this.drawPoints.map(at => this.node.fromWorld(at));
    const line = this.lines.at(-1)!;
    const top = topOfHat(drawn);
    if (top && top.y > this.hero.y) this.offer({ line, outline: drawn, top });
    else if (isString(drawn, this.hero)) this.tie(line);
  }

  /** A small hat sits on the balloon, even if it was drawn over its face; a wide one is pulled over its head. */
  private offer(hat: Hat) {
    const { y: foot, width } = box.around(hat.outline);
    const crown = this.hero.y + RADIUS + 8;
    const isClosed = point.distance(hat.outline[0]!, hat.outline.at(-1)!) < 50;
    // what comes down all around the balloon holds it, but is a cage
    if (foot < this.hero.y - RADIUS / 2) return;
    if ((isClosed || width < 2 * RADIUS) && foot < crown) {
      const up = { x: 0, y: crown - foot };
      hat.line.node.position = point.add(hat.line.node.position, up);
      hat.outline = hat.outline.map(at => point.add(at, up));
      hat.top = point.add(hat.top, up);
    }
    this.hat = hat;
  }

  /** It is tied only until it notices. */
  private tie(line: Body) {
    this.advice = '气球又不是小狗，拴不住！';
    this.isTied = true;
    hidePins(line);
    this.face.picture = pic('balloon-cross');
    this.after(TUGS, () => {
      this.isTied = false;
      audio.effect(sound('snap'));
      line.kind = 'dynamic';
      if (this.isGame && !this.paper) this.face.picture = pic('balloon-eager');
    });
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
    if (other.tag === Tag.hazard && this.isShutIn) return this.stopHero();
    super.onBreakObjBeginContact(contact, own, other);
    if (own.tag !== Tag.hero || other.tag !== LINE_TAG || !this.isGame || this.paper) return;
    audio.effect(sound('boing'));
    if (this.hat?.line.node === other.node) return this.putOn(this.hat);
    this.hat = undefined;
    this.way = this.sideOf(other, contact);
    this.face.picture = pic('balloon-cross');
    this.after(SULKS, () => {
      if (this.isGame && !this.paper) this.face.picture = pic('balloon-eager');
    });
  }

  /** The drawn hat becomes one of coloured paper. */
  private putOn({ line, outline, top }: Hat) {
    this.paper = this.node.addChild(instantiate(painting('paper hat', top, paperHat(outline, top))));
    this.paper.index = this.hero.index;
    hidePins(line);
    tween(this.paper).set({ scale: 0.6 }).to(0.3, { scale: 1 }, backOut);
    this.face.picture = pic('balloon-glad');
    this.koala.feel('happy');
    this.duck.feel('laugh');
    // from now on nothing that is drawn pushes it about
    this.after(SETTLES, () => this.stopHero());
  }

  /** Up the slope, and under a level line to its nearer end. */
  private sideOf(line: Collider, { normal }: Contact) {
    if (Math.abs(normal.x) > LEVEL) return -Math.sign(normal.x);
    const ends = line instanceof StrokeCollider ? line.points.map(at => line.node.toSpaceOf(this.node, at).x) : [];
    return this.hero.x < (Math.min(...ends) + Math.max(...ends)) / 2 ? -1 : 1;
  }

  /** It is full of air, so it blows out the candles. */
  protected celebrate() {
    this.face.picture = pic('balloon-glad');
    this.koala.feel('happy').poseHands('raise');
    this.duck.feel('laugh').act('clap');
    burst(this.node, 'confetti', this.hero.position);
    const worn = this.paper && this.hat ? [this.paper, this.hat.line.node] : [];
    if (!this.paper) this.partyHat.active = true;
    const way = point.sub(AT_CAKE, this.hero.position);
    // a wide hat would come down over the guests
    if (this.paper && this.hat && box.around(this.hat.outline).width > 260) way.y = 0;
    for (const each of [this.hero, ...worn]) tween(each).to(0.5, point.add(each.position, way));
    this.after(0.7, () => {
      audio.effect(sound('whoosh'));
      for (const flame of this.flames) {
        flame.stopTweens();
        flame.active = false;
        burst(this.node, 'smoke', flame.position, WISP);
      }
    });
  }

  /** It waves from afar. */
  protected override mishap() {
    // what was drawn under it has only pushed it up
    const hadLid = this.way && this.strokes.flat().some(({ y }) => y > START_Y);
    this.advice ??= hadLid ? '它摸到边儿，溜了！' : '大家都有帽子，就它没有！';
    if (this.isGame) this.placeCross({ x: -170, y: 325 }, { x: 0, y: 20 });
    // before the stopwatch
    this.hero.index = Number.POSITIVE_INFINITY;
    this.face.picture = pic('balloon-glad');
    this.koala.feel('cry').act('wave');
    this.duck.feel('sad');
    this.stopHero();
    tween(this.hero).to(1.5, { ...FAR_AWAY, scale: 0.4 });
  }
}

/** The most that a line may lean and still count as level. */
const LEVEL = 0.06;
const AT_CAKE = { x: 0, y: -50 };
/** The smoke of a candle; it is gone before it reaches the balloon's face. */
const WISP = { amount: 3, lasts: 1, speed: 60, spread: 12, size: 10, endSize: 34 };
const FAR_AWAY = { x: 215, y: 225 };
const { at, block, disc, oval, outlined, merged, times } = paint;
/** Where a lid from side to side covers the picture; a finger may begin a little off the side. */
const SPAN = times(18, i => i * 40 - 340);

function hidePins(line: Body) {
  for (const pin of line.node.children) pin.active = false;
}

/** The middle of its top, if a line comes down on both sides like a hat. */
function topOfHat(corners: Point[]): Point | undefined {
  if (corners.length < 3) return;
  const line = corners.flatMap((to, i) => {
    const from = corners[i - 1] ?? to;
    const count = Math.ceil(point.distance(from, to) / GRAIN) || 1;
    return times(count, k => point.between(from, to, (k + 1) / count));
  });
  const { x: left, y, width, height } = box.around(line);
  const x = left + width / 2;
  const highest = y + height;
  // a bent stick has its top at an end
  const [begin, end] = [corners[0]!, corners.at(-1)!];
  const isOpen = point.distance(begin, end) > Math.max(width, height) / 2;
  if (isOpen && Math.max(begin.y, end.y) > highest - HAT.drop) return;
  const footAt = (side: number) => Math.min(...line.filter(at => (at.x - x) * side > width * 0.25).map(at => at.y));
  const drop = highest - Math.max(footAt(-1), footAt(1));
  if (width < HAT.width || drop < Math.max(HAT.drop, width * HAT.share)) return;
  const top = line.filter(at => at.y > highest - height * 0.1).map(at => at.x);
  const middle = (Math.min(...top) + Math.max(...top)) / 2;
  return Math.abs(middle - x) < width * 0.4 ? { x: middle, y: highest } : undefined;
}

/** Whether a line hangs from the balloon's knot. */
function isString(line: Point[], balloon: Point) {
  const knot = point.add(balloon, { x: 0, y: -120 });
  const ends = line.length > 1 ? [line[0]!, line.at(-1)!] : [];
  return ends.some(end => point.distance(end, knot) < 70) && ends.some(end => end.y < knot.y - 60);
}

/** Seen from its top. */
function paperHat(outline: Point[], top: Point) {
  const points = outline.map(at => point.sub(at, top));
  const { x, y, width, height } = box.around(points);
  const dots = times(400, i => ({
    x: x + (i % 20) * 44 + (Math.floor(i / 20) % 2) * 22,
    y: y + height - Math.floor(i / 20) * 34,
  })).filter(dot =>
    times(8, i => point.add(dot, point.turned({ x: 17, y: 0 }, i * 45))).every(at => inPolygon(at, points)),
  );
  return [
    { color: lilac, points },
    dots.map(dot => disc(dot.x, dot.y, 16, white)),
    outlined(disc(0, 10, clamp(width * 0.3, 16, 34), sun)),
  ];
}

const face = picture('face', 'balloon-eager', { width: 200, height: 300, anchorY: 2 / 3 });
const partyHat = picture('party hat', hatPicture('party'), {
  y: 84,
  width: 130,
  height: 100,
  anchorY: 0.2,
  active: false,
});
const hero = node(
  'balloon',
  { y: START_Y },
  part(Body, { gravityScale: -LIFT, turns: false }),
  part(CircleCollider, { radius: RADIUS, friction: 0, bounce: 0.2, tag: Tag.hero }),
  part(PhysicsContact),
  node('swaying', {}, swaying(3), face, partyHat),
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
  picture('hat', hatPicture('party'), { y: -55, width: 221, height: 170, anchorY: 0.2 }),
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
  { hero, face, partyHat, wish, koala, duck, flames, lineBreakObjs: [hero], dynamicObjs: [hero], friction: 0 },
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
  rightMark({ x: -215, y: 120 }),
);

export const solve = [stroke([-75, 70], [0, 200], [75, 70], [-75, 70]), wait(5)];
export const wrong = [stroke([-170, 110], [170, 110]), wait(5)];
