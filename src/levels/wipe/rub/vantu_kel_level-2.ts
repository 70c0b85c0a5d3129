import {
  audio,
  backOut,
  bounceOut,
  burst,
  clamp,
  copy,
  Mask,
  type Node,
  needs,
  node,
  type Picture,
  type Point,
  part,
  pic,
  picture,
  shape,
  sound,
  tween,
} from '#engine';
import { listen, onTap, shake } from '#gestures';
import { ClassicLevel, level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import {
  coral,
  FloatEffect,
  hush,
  ink,
  livingRoom,
  oneLine,
  paint,
  painting,
  remark,
  saying,
  speakUp,
  square,
  swaying,
  water,
  white,
  wood,
} from '#scenery';
import { stroke } from '#solving';
import { Daub, drops, wipeLayer } from '#wipe';

/** The brush's radius, and the width of a stream. */
const RADIUS = 20;
const SHARE_TO_DRAIN = 0.8;
/** The height of the cork's middle that is measured: a stroke along the cork needn't be exact. */
const MEASURED = 8;
/** How far the streams empty the tank before the cork gives way, and how fast: a little, and more for a wider hole. */
const LOWEST = 0.6;
const LEAK_SPEED = { least: 0.02, widest: 0.12 };
/** Seconds after which the otter urges on a player who only watches the water run. */
const PATIENCE = 6;
const FALL = 1000;
/** How wide the pool's water is before any has run into it. */
const SHALLOW = 0.5;
const TANK = { x: -85, bottom: -50, width: 480, height: 420 };
const SEAL = { width: TANK.width, height: 40 };
const POOL_Y = -350;
/** Streams run in front of the tank and behind its seal and the floor. */
const LAYER = { streams: 1, floor: 2, photo: 3 };

/** The phone lies in the fish tank. Rubbing the tank's bottom away lets the water out, and the fish with it. */
export class vantu_kel_level_2 extends ClassicLevel {
  daubCom = needs(Daub);
  bigSea!: Node;
  plants!: Node;
  /** The pattern of a stream. */
  sea!: Node;
  frame1!: Node;
  photo!: Node;
  wow!: Node;
  phone!: Node;
  tooDeep!: Node;
  /** What the otter says to a hand on the lid. */
  stuck!: Node;
  /** What the otter says while only a part of the cork is open. */
  tooSlow!: Node;
  /** The water in the pool below, which rises as the tank's sinks. */
  pool!: Node;
  /** What the fish that takes pictures of itself says when one of them is disturbed. */
  selfie!: Node;
  fish!: Node[];
  cork!: Node;
  /** The paddling pool, and what it is there for. */
  basin!: Node;
  catcher!: Node;
  lid!: Node;
  drips!: Node[];
  otter = needs(Friend);
  protected override winTimes = { start: 0.2, before: 0.2, after: 2, front: false };
  private readonly seaList: Node[] = [];
  /** The share of the cork that is open. */
  private hole = 0;
  /** Seconds since the cork was last rubbed, or the otter last urged the player on. */
  private idleFor = 0;

  override start() {
    this.daubCom.init(RADIUS);
    this.daubCom.onDaubCallBack = (at, share) => this.onDaubCallBack(at, share);
    listen(this, this.phone, { start: () => this.reachForPhone() });
    // what sinks or stands before the cork leaves the rubbing to it
    for (const each of [this.otter.node, ...this.fish]) each.touchesGoThrough = true;
    listen(this, this.lid, { start: () => this.reachForPhone(this.stuck) });
    onTap(this, this.otter.node, () => this.reachForPhone());
    onTap(this, this.basin, () => this.takesMoves() && speakUp(this.catcher));
    onTap(this, this.fish, ({ current }) => this.disturb(current));
    listen(this, this.cork, {
      start: () => this.takesMoves() && audio.effect(sound('crunch')),
      lift: () => this.takesMoves() && this.seaList.length && this.urge(),
    });
  }

  /** The water sinks, and all that swims in it. */
  override update(seconds: number) {
    const { scaleY } = this.bigSea;
    if (!this.takesMoves() || !this.hole) return;
    this.idleFor += seconds;
    if (this.idleFor > PATIENCE) this.urge();
    if (scaleY <= LOWEST) return;
    const { least, widest } = LEAK_SPEED;
    this.bigSea.scaleY = Math.max(LOWEST, scaleY - seconds * (least + (widest - least) * this.hole));
    this.pool.scale = SHALLOW + (1 - SHALLOW) * (1 - this.bigSea.scaleY);
    for (const each of [this.phone, ...this.fish])
      each.y = TANK.bottom + ((each.y - TANK.bottom) * this.bigSea.scaleY) / scaleY;
  }

  onDaubCallBack(at: Point, share: number) {
    const stream = this.addStream(at);
    this.idleFor = 0;
    if (!this.takesMoves()) tween(stream).by(1, { y: -FALL });
    else if (share >= SHARE_TO_DRAIN) this.drain();
    else this.hole = share;
  }

  /** Once water runs, only a wider hole helps. */
  private reachForPhone(words = this.tooDeep) {
    if (!this.takesMoves()) return;
    this.otter.act('shrug');
    if (this.seaList.length) this.urge();
    else speakUp(words);
  }

  private urge() {
    this.idleFor = 0;
    this.otter.feel('sweat', 2.4);
    speakUp(this.tooSlow);
  }

  private disturb(touched: Node) {
    shake(touched.child('body')!);
    const { x, y } = this.fish[0]!;
    this.selfie.position = { x, y: y + 110 };
    speakUp(this.selfie);
  }

  private addStream({ x }: Point) {
    if (!this.seaList.length) {
      audio.effect(sound('pour'));
      for (const drip of this.drips) drip.active = false;
      this.otter.feel('afraid').feel('amazed', 2).act('stand');
    }
    const reach = (SEAL.width - RADIUS) / 2;
    // the finger may rub beside the seal, but water only comes out of the tank
    const leak = { x: clamp(x, -reach, reach), y: SEAL.height / 2 };
    const stream = this.node.addChild(copy(this.sea));
    stream.position = this.daubCom.displayNode.parent!.toSpaceOf(this.node, leak);
    Object.assign(stream, { width: RADIUS, height: 0, active: true });
    this.seaList.push(stream);
    tween(stream).to(2, { height: FALL });
    return stream;
  }

  private drain() {
    this.decideWin();
    hush(this.tooSlow, this.tooDeep, this.stuck);
    audio.effect(sound('splash'));
    tween(this.pool).to(0.8, { scale: 1 });
    // what the brush has left of the cork
    tween(this.daubCom.displayNode).to(0.2, { opacity: 0 });
    for (const each of [this.bigSea, this.plants, ...this.seaList]) tween(each).by(1, { y: -FALL });
    for (const [i, fish] of this.fish.entries()) {
      const landing = { x: TANK.x + (i - 1) * 150, y: POOL_Y + 22 };
      tween(fish)
        .set({ zIndex: LAYER.floor })
        .jump(0.6 + 0.1 * i, { x: landing.x - fish.x, y: landing.y - fish.y }, 120)
        .call(() => burst(this.node, 'water', landing, { amount: 10 }));
    }
    tween(this.phone)
      .to(0.6, { y: TANK.bottom + 70, angle: 0 }, bounceOut)
      .hide();
    this.frame1.opacity = 255;
    tween(this.frame1).wait(0.4).to(0.4, { scale: 1 }, backOut);
    tween(this.photo)
      .to(1, { opacity: 255 })
      .call(() => {
        this.gameRight();
        this.otter.feel('laugh').poseHands(null).act('laugh');
        tween(this.wow).to(0.3, { scale: 1 }, backOut);
      });
  }
}

const { at, block, bothSides, darker, disc, edged, lighter, line, outlined, oval, row, times } = paint;
const { width, height } = TANK;
const stand = painting('stand', { x: TANK.x, y: TANK.bottom }, [
  outlined(bothSides(block(width / 2 + 12, -290, 26, 320, darker(wood, 0.15), 8))),
  block(0, 0, width, height, '#F1FAFD'),
]);
const waves = row(8, 60, x => oval(x, height - 62, 70, 30, water));
const weed = (x: number, tall: number) =>
  line('#4DB08A', 16, ...times(tall, i => [x + (i % 2) * 14, 30 + i * 34]).flat());
const bigSea = painting('bigSea', {}, [
  block(0, 0, width, height - 60, water),
  waves,
  times(5, i => disc(60 + (i % 2) * 22, 220 + i * 26, 10 + i * 2, lighter(water, 0.6))),
]);
const plants = painting('plants', {}, [weed(-205, 6), weed(-172, 4), weed(190, 5)]);
const inside = node('inside', { x: TANK.x, y: TANK.bottom, width, height, anchorY: 0 }, part(Mask), bigSea, plants);
const glass = painting('glass', { x: TANK.x, y: TANK.bottom, zIndex: LAYER.floor }, [
  bothSides(line(ink, 7, width / 2, 0, width / 2, height)),
  line('#FFFFFF88', 12, -205, 280, -160, 335),
  outlined(block(0, height - 8, width + 30, 24, darker(wood, 0.15), 10)),
]);
const cork = painting('cork', { ...SEAL, height: MEASURED }, [
  outlined(block(0, -14, width, 28, '#D9A066', 6)),
  row(15, 31, (x, i) => disc(x, (i % 3) * 6 - 6, 6, '#A9713C')),
  line(ink, 4, ...times(25, i => [i * 20 - 240, i % 2 ? 5 : -5]).flat()),
]);
const lid = node('lid', { x: TANK.x, y: TANK.bottom + height + 4, width: width + 30, height: 60 });
const touchNode = node('rubbing area', { x: TANK.x, y: TANK.bottom + 20, width: width + 60, height: 110 });
const daubCom = wipeLayer(
  'seal',
  cork,
  { touchNode, sheds: drops() },
  { x: TANK.x, y: TANK.bottom + 20, zIndex: LAYER.floor },
);
const drips = [-190, -65, 60, 185].map(x =>
  picture('drip', 'droplet', square(TANK.x + x, TANK.bottom - 22, 36), part(FloatEffect)),
);
const sea = picture('sea', 'water-stream', { anchorY: 1, active: false, zIndex: LAYER.streams });
const phone = picture(
  'phone',
  'grinning-phone',
  { ...square(TANK.x - 10, 125, 170), angle: 18 },
  part(FloatEffect, { reach: 8 }),
);
const swimmer = (icon: Picture, x: number, y: number, size: number) =>
  node(icon.name, square(TANK.x + x, y, size), picture('body', icon, square(0, 0, size), swaying(7, 1.3)));
const fish = [
  swimmer(pic('selfie-fish'), -150, 215, 116),
  swimmer(pic('tropical-fish'), 135, 130, 135),
  swimmer(pic('blowfish'), 160, 255, 90),
];
const pool = painting('pool', { x: TANK.x, y: -30, scale: SHALLOW }, edged(oval(0, 0, 500, 88, water)));
const floor = painting(
  'floor',
  { y: POOL_Y + 30, zIndex: LAYER.floor },
  [
    block(0, -700, 1400, 700, wood),
    times(7, i => block(0, -i * 85 - 4, 1400, 4, darker(wood, 0.14))),
    at(TANK.x, -34, [
      outlined(oval(0, -56, 570, 130, coral), oval(0, -28, 570, 130, white), oval(0, 0, 570, 130, coral)),
      edged(oval(0, 4, 500, 88, darker(coral, 0.15))),
    ]),
  ],
  pool,
);
const basin = node('basin', { x: TANK.x, y: -370, width: 560, height: 170 });
const otter = friend(
  'otter',
  { animal: 'otter', wears: 'stripedJumper', feels: 'cry', hands: 'cheeks', looks: 'left' },
  { x: 254, y: -460, size: 370, zIndex: LAYER.floor },
);
const photo = picture('photo', 'fish-selfie', { opacity: 0 });
const frame1 = shape(
  'frame1',
  { x: TANK.x, y: 150, width: 290, height: 440, angle: 5, opacity: 0, scale: 0, zIndex: LAYER.photo },
  { fill: '#5B6B8C', line: ink, radius: 36 },
  photo,
);
const wow = saying(
  'wow',
  { x: 245, y: 30, width: 200, height: 110, scale: 0, zIndex: LAYER.photo },
  { tail: 20 },
  oneLine('哇！', 160, 52),
);
const otterSays = (name: string, words: string) =>
  remark(name, words, { x: 265, y: 0, width: 212, height: 130, zIndex: LAYER.photo }, 'below');
const tooDeep = otterSays('too deep', '水太深，够不着！');
const stuck = otterSays('stuck', '盖子卡死了！');
const tooSlow = otterSays('too slow', '太慢了！全都打开！');
const catcher = otterSays('catcher', '水流下来，它来接！');
const selfie = remark('selfie talk', '别挡镜头！', { width: 230, height: 84, zIndex: LAYER.photo }, 'below');

export default level(
  vantu_kel_level_2,
  '手机掉水里了！',
  {
    daubCom,
    bigSea,
    plants,
    sea,
    frame1,
    photo,
    wow,
    tooDeep,
    stuck,
    tooSlow,
    pool,
    selfie,
    basin,
    catcher,
    phone,
    fish,
    cork: touchNode,
    lid,
    drips,
    otter,
  },
  livingRoom({ variant: 2, bare: true, horizon: POOL_Y + 30 }),
  stand,
  inside,
  phone,
  ...drips,
  daubCom,
  glass,
  lid,
  touchNode,
  sea,
  floor,
  basin,
  ...fish,
  otter,
  frame1,
  wow,
  tooDeep,
  stuck,
  tooSlow,
  catcher,
  selfie,
  rightMark({ x: 255, y: 270, zIndex: LAYER.photo }),
);

export const solve = [stroke([-300, -30], [140, -30], [140, -12], [-310, -12], [-310, -48], [140, -48])];
