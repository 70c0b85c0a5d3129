import {
  audio,
  backOut,
  box,
  burst,
  inPolygon,
  label,
  type Node,
  type NodeSpec,
  needs,
  node,
  type PartSpec,
  type Place,
  type Point,
  part,
  particles,
  pic,
  point,
  type Sound,
  shape,
  sound,
  type Touch,
  tween,
} from '#engine';
import { rightMark } from '#level';
import { backWall, groundUnder, type Land, lands, lineLevel, Portal, parseCorners, terrain } from '#lines';
import { Body, BoxCollider } from '#physics';
import { edgesAlong, lengthOf } from '#polygons';
import { Friend, friend } from '#puppet';
import { beckoning, coral, ink, lilac, paint, painting, remark, snow, speakUp, white, wood } from '#scenery';
import { stroke, wait } from '#solving';
import { LineRule, Tag } from './kit/LineRule';
import { solid } from './kit/props';

const ICE_Y = -400;
const OFFICE_Y = 40;
const PORTAL_X = 290;
/** Seconds of work before the next nap, and how long that lasts. */
const WAKEFUL = 1;
const NAP = 4;
/** The shortest line that can push him over the doorstep. */
const HEAVY = 150;
/** From these speeds on, in px/s, he is being pushed, and a line still falls. */
const SHOVED = 60;
const FALLING = 150;
/** Seconds in which he may still arrive when the time is up. */
const GRACE = 2;
/** Below the roof. */
const INDOORS = -100;
/** Seconds after which a line has fallen or got stuck. */
const FALLS = 1.1;

/**
 * The penguin has overslept in his igloo. A light line only rocks him; what falls down the chimney and is long, and so
 * heavy, lands behind his back and pushes him over the doorstep.
 */
export class vantu_kel_level_204 extends LineRule {
  mainProtal = needs(Portal);
  transferSound?: Sound;
  transferEff!: Node;
  penguin = needs(Friend);
  boss = needs(Friend);
  /** What he mumbles when he slides back, and what the boss says to a line that doesn't fit the chimney. */
  mumble!: Node;
  tooWide!: Node;
  protected readonly onTime = 'lose';
  private wasNudged = false;
  /** The last line was heavy enough. */
  private isHeavy = false;
  /** Why the last line has only rocked him. */
  private weakness = '';

  override start() {
    this.mainProtal.onTransfer = () => this.arrive();
  }

  override update(seconds: number) {
    super.update(seconds);
    const speed = Math.abs(this.heroBody.velocity.x);
    if (this.penguin.mood === 'sleep' && speed > 20) {
      this.wasNudged = true;
      this.penguin.feel('surprise').act('slip');
    }
    // a push that was too weak only rocks him
    if (this.penguin.mood !== 'surprise' || speed >= 15 || this.isOut) return;
    this.penguin.feel('sleep').act('stand');
    if (this.isGame && !this.mumble.active) speakUp(this.mumble);
  }

  private get isOut() {
    return this.hero.x > DOORSTEP;
  }

  /** A new line finds its way free: what lies on the chimney, or has come to rest behind him, is gone. */
  private makeWay() {
    const isPushed = this.isOut || Math.abs(this.heroBody.velocity.x) > SHOVED;
    for (const line of this.lines.slice(0, -1)) {
      const { x, y } = line.node.toSpaceOf(this.node);
      const isSpent = x < this.hero.x && y < INDOORS && !isPushed && point.length(line.velocity) < FALLING;
      if (!this.isCork(line) && !isSpent) continue;
      burst(this.node, 'dust', line.node.toSpaceOf(this.node), { amount: 8 });
      line.node.destroy();
    }
  }

  /** Whether a line lies on the chimney. */
  private isCork(line: Body) {
    const points = this.lineLocalPoints[this.lines.indexOf(line)] ?? [];
    const { x, y, width } = box.around(points.map(at => line.node.toSpaceOf(this.node, at)));
    return width > 0 && y > -60 && x < -160 && x + width > -235 && point.length(line.velocity) < 30;
  }

  /** What is drawn into a wall sticks there, or the wall would shoot it out at him. */
  override onDrawEndCallBack(touch: Touch) {
    super.onDrawEndCallBack(touch);
    const line = this.lines.at(-1)!;
    const drawn = this.drawPoints.map(at => this.node.fromWorld(at));
    // a bent one rocks for a while
    for (const seconds of [FALLS, 2 * FALLS])
      this.after(seconds, () => {
        if (this.isGame && !this.tooWide.active && this.isCork(line)) speakUp(this.tooWide);
      });
    if (drawn.length > 1) {
      this.makeWay();
      const isHigh = drawn.some(at => at.y > 0);
      this.isHeavy = lengthOf(edgesAlong(drawn)) >= HEAVY;
      if (!this.isHeavy) this.weakness = '没劲！换根长的，从高处丢下来。';
      else this.weakness = isHigh ? '差一点！他刚才动了。' : '没劲！从空隙上面丢下来。';
    }
    const inside = (...outlines: Point[][]) => drawn.filter(at => outlines.some(outline => inPolygon(at, outline)));
    // its end may touch the ground, and the chimney's edge may be brushed
    if (inside(...SOLID).length <= drawn.length / 3 && !inside(...CORES).length) return;
    line.kind = 'static';
    this.advice = '线卡在墙里了。';
  }

  override onTimeEnd() {
    // the clock waits for whoever had a good push
    if (!this.isOut || !this.isHeavy) return this.beLate();
    this.setCanDraw(false);
    this.after(GRACE, () => this.isGame && this.beLate());
  }

  private beLate() {
    if (this.isOut) this.advice = '迟到了一秒！线再长点，从高处丢。';
    if (this.lines.some(line => this.isCork(line))) this.advice = '太宽了，空隙塞不下！';
    this.advice ??= this.wasNudged ? this.weakness : '线要丢进两个红砖垛中间，落在他背后。';
    // the words stand below the mark's place, and must leave the sign in sight
    this.placeCross({ x: -50, y: 262 }, { x: 60, y: 262 });
    super.onTimeEnd();
    this.wrongNode.x = -130;
    this.boss.feel('angry').act('stomp');
  }

  protected celebrate() {
    this.penguin.feel('proud').act('salute');
    this.boss.feel('happy').act('clap');
    this.after(WAKEFUL, () => {
      this.penguin.feel('sleep', NAP).act('stand', NAP);
      this.boss.feel('surprise', NAP).act('stand', NAP);
    });
  }

  private arrive() {
    audio.effect(this.transferSound);
    this.transferEff.active = true;
    this.stopHero();
    this.penguin.turn('left').feel('sweat').act('stand');
    tween(this.hero).set({ y: OFFICE_Y, scale: 0.3 }).to(0.4, { x: 205, scale: 1 }, backOut);
    this.win();
  }
}

const { at, block, curve, arc, oval, times, outlined } = paint;

/** The sensor is a strip at the far side, so that the penguin is inside the ring when he goes. */
const portal = (name: string, floor: number, relay: PartSpec): NodeSpec =>
  node(
    name,
    { x: PORTAL_X, y: floor + 140 },
    part(Body, { kind: 'static' }),
    part(BoxCollider, { width: 30, height: 280, offset: { x: 35, y: 0 }, sensor: true, tag: Tag.harmless }),
    relay,
    node(
      'ring',
      {},
      beckoning(0.04),
      painting('swirl', {}, [
        outlined(oval(0, 0, 120, 280, lilac)),
        oval(0, 0, 88, 240, '#7A5CC0'),
        times(3, i => curve('#E9DDFF', 6, arc(0, 0, 34 - i * 11, 100 - i * 32, i * 120, i * 120 + 250))),
      ]),
    ),
  );
const exit = part(Portal);
const mainProtal = portal('portal at home', ICE_Y, part(Portal, { connect: exit }));

const signpost = (words: string, place: Place) =>
  shape(
    'sign',
    { width: 160, height: 60, ...place },
    { fill: white, line: ink, radius: 18 },
    label('words', words, {}, { size: 36 }),
  );

const office = node(
  'office',
  { y: OFFICE_Y },
  painting('room', {}, [
    outlined(
      block(310, 0, 660, 330, '#FDEBC8'),
      block(310, 320, 690, 30, white, 14),
      block(310, -30, 690, 30, wood, 8),
    ),
    paint.edged(
      at(
        130,
        170,
        paint.row(2, 70, x => block(x, 0, 62, 100, '#CDEBFA', 6)),
      ),
    ),
  ]),
  solid('floor', { x: 310, y: -15, width: 690, height: 30 }),
  signpost('公司', { x: 150, y: 335 }),
);
const boss = friend(
  'boss',
  { animal: 'bear', fur: '#F4F4F0', wears: 'suit', feels: 'cross', holds: pic('alarm-clock') },
  { x: 50, y: OFFICE_Y, size: 280 },
);
const penguin = friend(
  'clerk',
  { animal: 'penguin', wears: 'shirtAndTie', hat: 'nightcap', feels: 'sleep', holds: pic('briefcase') },
  { size: 270 },
);
// in front of the lines, which fall across it
const mumble = remark('mumble', '挠痒痒呢……', { x: 115, y: -268, width: 210, height: 90, zIndex: 1 }, 'left');
const tooWide = remark('too wide', '太宽了，空隙塞不下！', { x: -145, y: 235, width: 250, height: 110 }, 'right');
const plea = remark('plea', '还来得及，快画！', { x: -145, y: 235, width: 250, height: 100 }, 'right');
const hero = node(
  'penguin',
  { x: -85, y: ICE_Y + 1 },
  part(Body, { turns: false }),
  part(BoxCollider, { width: 90, height: 250, offset: { x: 0, y: 125 }, density: 0.06, friction: 0, tag: Tag.hero }),
  penguin,
);
/** The doorstep keeps him in when he is only nudged. */
const ICE = `-375,${ICE_Y} -40,${ICE_Y} 15,-353 25,-353 90,${ICE_Y}`;
const WALL = `-345,${ICE_Y} -335,-240 -290,-100 -290,0 -240,0 -235,-310 -140,${ICE_Y}`;
/** Where he has left his igloo. */
const DOORSTEP = 30;
const ROOF = '-155,0 -110,0 -110,-45 -40,-52 30,-70 70,-95 -150,-95';
const SOLID = [groundUnder(ICE), parseCorners(WALL), parseCorners(ROOF)];
/** Whatever reaches these goes through a wall. */
const CORES = [
  '-325,-385 -315,-235 -272,-110 -272,-15 -258,-15 -253,-310 -253,-385',
  '-140,-15 -125,-15 -125,-62 -40,-67 25,-80 -140,-80',
].map(parseCorners);
const snowBricks: Land = { ...lands.ramparts, soil: '#D5EAF8', cover: white };
const chimney = painting(
  'chimney',
  {},
  [-265, -132].map(x => outlined(block(x, -64, 50, 64, coral), block(x, -12, 62, 22, white, 8))),
);
/** Shows what is heavy enough for the chimney: a log and a ring, brown like the lines that fall here. */
const log = (points: Point[]) => [curve(ink, 20, points), curve('#B9753F', 11, points)];
const sign = painting('sign', { x: -319, y: -100 }, [
  outlined(block(0, 0, 14, 130, wood)),
  outlined(block(0, 120, 100, 186, white, 14)),
  log([
    { x: -4, y: 158 },
    { x: -14, y: 272 },
  ]),
  log(arc(24, 252, 12, 12, 0, 360)),
  [-29, 21].map(x => outlined(block(x, 132, 24, 44, coral), block(x, 170, 30, 12, white, 4))),
]);
const transferEff = particles('sparks', 'stars', { x: PORTAL_X, y: OFFICE_Y + 140, active: false });

export default lineLevel(
  vantu_kel_level_204,
  '上班要迟到了，推他一把！',
  {
    hero,
    penguin,
    boss,
    mumble,
    tooWide,
    plea,
    mainProtal,
    transferEff,
    transferSound: sound('magic'),
    lineBreakObjs: [],
    dynamicObjs: [],
    bodyType: 'dynamic',
    friction: 0,
  },
  snow({ variant: 0, bare: true, horizon: -300 }),
  office,
  portal('portal at the office', OFFICE_Y, exit),
  boss,
  backWall(`-240,-20 -150,-20 -150,-80 55,-80 40,-240 45,${ICE_Y} -240,${ICE_Y}`, snowBricks),
  painting('post', { x: 135, y: ICE_Y }, outlined(block(0, 0, 14, 235, wood))),
  signpost('家', { x: 135, y: -175, width: 140 }),
  ...SOLID.map((outline, i) => terrain(outline, i ? snowBricks : lands.glacier, 0)),
  chimney,
  sign,
  mainProtal,
  hero,
  mumble,
  tooWide,
  plea,
  transferEff,
  rightMark({ x: -170, y: 170 }),
);

export const solve = [stroke([-195, 330], [-195, 30]), wait(4)];
export const wrong = [stroke([-190, -250], [-135, -250]), wait(6)];
