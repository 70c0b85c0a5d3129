import {
  audio,
  backOut,
  bounceOut,
  burst,
  type Color,
  clamp,
  type Node,
  needs,
  node,
  type Picture,
  type Place,
  type Point,
  pic,
  picture,
  point,
  shape,
  sound,
  type Touch,
  tween,
} from '#engine';
import { boxesMeet, listen, moveWindow, onTap } from '#gestures';
import { lens, roundMask } from '#lens';
import { BagDrag, level, STAGE } from '#level';
import { animals, Friend, friend, headPicture, type Mood } from '#puppet';
import {
  coral,
  glow,
  groundShadow,
  ink,
  leaf,
  lilac,
  paint,
  painting,
  papered,
  pink,
  remark,
  setGlow,
  sky,
  speakUp,
  square,
  sun,
  swaying,
  white,
} from '#scenery';
import { drag, tap } from '#solving';
import { Front } from '../../../frame/layers';

/** How near the lens has to be let go to the kitten. */
const SNAP = { x: 78.5, y: 25 };
/** How far from the middle of the lens the kitten still shows its face. */
const FACE_SEEN = 130;
/** How near the middle of the lens a hidden thing is seen well. */
const IN_VIEW = { x: 75, y: 65 };
/** The top of the child's head above its feet, in its own px. */
const CROWN = 570;
/** How long the tail gets when it is pulled. */
const STRETCH = 1.5;
/** Of a lid on its box. */
const LID_Y = 66;

/** A lens shows what the presents hold: stop where the kitten is, or tap once it lies under the middle. */
export class vantu_kel_level1012 extends BagDrag {
  child = needs(Friend);
  /** The lid of the kitten's box. */
  lid!: Node;
  /** The kitten's. */
  whiskers!: Node;
  /** They stand above the boxes' own touch areas. */
  bows!: Node[];
  /** What looks like the kitten's tail. */
  tail!: Node;
  /** What flies out of the red box at the end and becomes the kitten's scarf. */
  sockScarf!: Node;
  /** What the child says to a lens beside all boxes, to a guess, about whiskers, and to a tug at a box or the tail. */
  lookFirst!: Node;
  noFingers!: Node;
  whose!: Node;
  noUnwrapping!: Node;
  noMeow!: Node;
  /** And to a kitten near the lens's edge, to one that the lens has left, and to what else the lens shows. */
  nearly!: Node;
  stay!: Node;
  socks!: Node;
  mouse!: Node;
  longSock!: Node;
  noKitten!: Node;
  private mood: Mood = 'think';
  /** The lens has shown the kitten. */
  private hasFound = false;
  protected override slack = 5;
  protected override reach = { low: -450, high: 450 };
  /** 1 while the lens was last left over the kitten. */
  protected finshArr = [0];

  /** The entry that decides is the spot in the middle of the lens. */
  protected override get answer() {
    return this.bagArray.length - 2;
  }

  private get boxes() {
    return this.bagArray.filter((_, i) => i !== 0 && i !== this.answer);
  }

  /** The picture inside the lens. */
  private get view() {
    return this.bagArray[0]!.child(0)!.child(0)!;
  }

  private get isOverKitten() {
    const left = point.sub(this.target.position, this.bagArray[0]!.position);
    return Math.abs(left.x) < SNAP.x && Math.abs(left.y) < SNAP.y;
  }

  private get showsKitten() {
    return point.distance(this.target.position, this.bagArray[0]!.position) < FACE_SEEN;
  }

  override onLoad() {
    super.onLoad();
    const { tail } = this;
    onTap(this, this.child.node, () => this.isEnd || this.advise(() => this.nameThing()));
    onTap(this, this.whiskers, () => this.isEnd || this.advise(() => speakUp(this.whose)));
    onTap(this, this.bows, () => this.isEnd || this.preferLens());
    listen(this, tail, {
      move: ({ delta }) => {
        if (!this.isEnd) Object.assign(tail, stretched(clamp(tail.scaleY + delta.y / 120, 0.9, STRETCH)));
      },
      lift: () => {
        if (this.isEnd) return;
        audio.effect(sound('boing'));
        tween(tail).to(0.1, stretched(1.2)).to(0.3, stretched(1), backOut);
        speakUp(this.noMeow);
      },
    });
  }

  protected override canMove(index: number) {
    return index === 0;
  }

  protected override moved(index: number, touch: Touch) {
    this.carry(index, touch, [this.view]);
    this.comment();
    setGlow(this.bagArray[0]!, this.isOverKitten);
  }

  /** The child makes a face at what the lens shows. */
  private comment() {
    const { x, y } = this.bagArray[0]!;
    const isSeen = (at: Point) => Math.abs(at.x - x) < IN_VIEW.x && Math.abs(at.y - y) < IN_VIEW.y;
    const shown = hidden.find(([, at]) => isSeen(at))?.[2] ?? (isSeen(SOCK_TIP) ? 'surprise' : 'think');
    const mood = this.isOverKitten ? 'love' : shown;
    this.hasFound ||= this.isOverKitten;
    if (mood === this.mood) return;
    this.mood = mood;
    this.child.feel(mood);
  }

  protected released(index: number, touch: Touch, travel: number) {
    // the spot is a child of the lens, so the same touch arrives once more for the lens
    if (index === this.answer) return;
    if (this.isOverKitten) {
      moveWindow(this.bagArray[0]!, [this.view], this.target.position);
      this.isFinsh = true;
      return this.onBtn(touch, this.answer);
    }
    const judged = index || this.answer;
    const node = this.bagArray[judged]!;
    const at = index ? node.position : node.toSpaceOf(this.node);
    const last = this.bagArray.length - 1;
    const found = judged === this.answer && this.meets(last, at, node, 1 / 4);
    const isTap = travel < 5;
    this.clickMusic();
    if (this.finshArr[0] && isTap && judged === this.answer) this.isFinsh = true;
    this.finshArr[0] = found ? 1 : 0;
    if (isTap || this.isFinsh) this.onBtn(touch, judged);
    else if (this.showsKitten) {
      this.child.feel('surprise', 1.5);
      speakUp(this.nearly);
    } else if (judged !== this.answer) this.rattle(node);
    else this.nameThing();
  }

  /** Whoever has seen the kitten only has to be told how to show it. */
  private advise(otherwise: () => void) {
    if (this.showsKitten) speakUp(this.nearly);
    else if (this.hasFound) speakUp(this.stay);
    else otherwise();
  }

  private isUnderLens(box: Node) {
    return boxesMeet(box, this.bagArray[this.answer]!);
  }

  /** The child says what the lens shows, or where to hold it. */
  private nameThing() {
    if (this.mood === 'sick') speakUp(this.socks);
    else if (this.mood === 'idea') speakUp(this.mouse);
    else if (this.mood === 'surprise') speakUp(this.longSock);
    else if (this.mood !== 'think') speakUp(this.noKitten);
    else if (!this.boxes.some(box => this.isUnderLens(box))) speakUp(this.lookFirst);
  }

  /** Whoever pulls at a box lifts its lid a little. */
  private rattle(box: Node) {
    const lid = box === this.target ? this.lid : box.child('lid')!;
    tween(lid)
      .set({ y: LID_Y, angle: 0 })
      .to(0.1, { y: LID_Y + 16, angle: 5 })
      .to(0.25, { y: LID_Y, angle: 0 }, bounceOut);
    speakUp(this.noUnwrapping);
  }

  /** A wrong finger gets its mark, and the lens shows itself instead. */
  override onBtn(touch: Touch, index: number) {
    if (this.isEnd || (index === this.answer && this.isFinsh)) return super.onBtn(touch, index);
    this.child.refuse();
    this.playWrongAction(this.node, this.node.fromWorld(touch.point));
    if (index === this.answer || this.isUnderLens(this.bagArray[index]!)) this.advise(() => this.nameThing());
    else this.preferLens();
  }

  /** The lens shows itself to a finger that points at a box. */
  private preferLens() {
    this.advise(() => speakUp(this.noFingers));
    const glass = this.bagArray[0]!;
    // over a thing, the halo would call it the answer
    setGlow(glass, this.mood === 'think');
    this.after(1.2, () => setGlow(glass, this.isOverKitten));
    // the judged node itself stays as it is
    for (const part of glass.children) {
      tween(part).repeat(2, beat => beat.to(0.15, { scale: 1.12 }).to(0.2, { scale: 1 }));
    }
  }

  protected solved() {
    this.bagArray[0]!.active = false;
    tween(this.lid)
      .to(0.45, { ...this.child.node.toSpaceOf(this.lid.parent!, { x: 0, y: CROWN }), angle: -360 })
      .call(() => this.child.wear({ hat: undefined }).attach(this.lid, 'head', { x: 0, y: 30 }));
    burst(this.node, 'confetti', this.target.position);
    this.child.cheer().feel('love');
    this.tail.active = this.whiskers.active = false;
    const { x, y } = this.sockScarf;
    tween(this.sockScarf)
      .set({ ...this.tail.toSpaceOf(this.target), angle: 360 })
      .show()
      .to(0.6, { x, y, angle: 0 });
    this.target.zIndex = Front.Held + 1;
    tween(this.target)
      .to(0.3, { opacity: 255 })
      .call(() => this.playRightAction(this.node, { x: 233, y: -290 }));
  }
}

type Wrapping = [paper: Color, ribbon: Color];
const KITTEN = { x: 190, y: -300 };
const MOUSE = { x: -234, y: -300 };
const KITTEN_WRAPPING: Wrapping = [lilac, sun];
/** From the floor up, so that each box stands in front of the bow below it. */
const hidden: [thing: Picture, place: Point & { scale?: number }, makes: Mood, ...Wrapping][] = [
  [headPicture(animals.mouse, 'sly'), MOUSE, 'idea', sun, leaf],
  [pic('trumpet'), { x: -22, y: -300 }, 'whistle', leaf, white],
  [pic('socks'), { x: -215, y: -132 }, 'sick', coral, sun],
  [pic('running-shoe'), { x: -5, y: -132 }, 'dizzy', white, coral],
  [pic('teddy-bear'), { x: -135, y: 19, scale: 0.8 }, 'kiss', sky, coral],
];

function lidOf(...[paper, ribbon]: Wrapping) {
  const loop = (side: number) =>
    shape(
      'loop',
      { x: side * 32, y: 44, width: 72, height: 48, angle: side * 20 },
      { form: 'circle', fill: ribbon, line: ink },
    );
  return node(
    'lid',
    { y: LID_Y },
    loop(-1),
    loop(1),
    shape('top', { width: 206, height: 46 }, { fill: paper, line: ink, radius: 14 }),
    shape('ribbon', { width: 36, height: 40 }, { fill: ribbon }),
    shape('knot', { y: 32, width: 42, height: 36 }, { fill: ribbon, line: ink, radius: 14 }),
  );
}

const present = (name: string, place: Place, [paper, ribbon]: Wrapping, lid = lidOf(paper, ribbon)) =>
  node(
    name,
    { width: 206, height: 168, ...place },
    shape('box', { y: -8, width: 184, height: 142 }, { fill: paper, line: ink, radius: 14 }),
    shape('ribbon', { y: -8, width: 36, height: 136 }, { fill: ribbon }),
    lid,
  );

/** A long striped sock hangs out of the box with the socks. Only the lens shows that it is no tail. */
const SOCKS = { x: -215, y: -132 };
const SOCK_TIP = { x: SOCKS.x - 52, y: SOCKS.y + 150 };
/** The tail keeps its lower end in the box. */
const stretched = (scaleY: number) => ({ scaleY, y: SOCK_TIP.y + 82 * (scaleY - 1) });
const { curve, disc, line } = paint;
const ORANGE = '#FFB02E';
const RED = '#E2574C';
const sock = [{ x: -76, y: 68 }, ...paint.arc(-44, 146, 32, 32, 180, 30)];
const stripes = [86, 108, 130].map(y => line('#E07F12', 9, -86, y, -65, y));
const striped = [curve(ink, 42, sock), curve(ORANGE, 30, sock), stripes];
const tail = painting('tail', { ...SOCK_TIP, width: 110, height: 100 }, paint.at(52, -150, striped));
const wholeSock = painting('long sock', SOCKS, [
  striped,
  curve(RED, 30, sock.slice(-Math.ceil(sock.length / 2))),
  line(ink, 34, -87, 68, -61, 68),
  line(white, 22, -87, 68, -61, 68),
  [-86, -74, -62].map(x => line('#B9C4D0', 4, x, 62, x, 74)),
]);

const bows = [{ ...KITTEN, scale: 1 }, ...hidden.map(([, place]) => place)].map(({ x, y, scale = 1 }) =>
  node('bow', { x, y: y + 112 * scale, width: 140, height: 50 }),
);
const gifts = hidden.map(([, place, , ...wrapping], i) => present(`gift ${i}`, place, wrapping));
const lid = lidOf(...KITTEN_WRAPPING);
/** Whoever packs something alive thinks of its breath. */
const airHoles = [KITTEN, MOUSE].map(place =>
  painting('air holes', place, paint.bothSides([48, 72].map(x => [4, -22].map(y => disc(x, y, 13, ink))))),
);
const whiskersOf = ({ x, y }: Point) =>
  painting(
    'whiskers',
    // clear of the next box, which is an answer
    { x: x - 94, y: y + 2, width: 28, height: 64 },
    [-12, 0, 12].map(end => line(ink, 4, 22, 0, -14, end)),
  );
const whiskers = whiskersOf(KITTEN);

const START = { x: -215, y: 285 };
const shreds = paint.times(15, i => {
  const [x, y] = [((i * 7) % 15) * 9 - 63, ((i * 4) % 5) * 13 - 26];
  const strip = [-30, -10, 10, 30].map((along, k) => ({ x: along, y: k % 2 ? 9 : -9 }));
  return paint.at(
    x,
    y,
    [ink, paint.cycle([white, sun, pink], i)].map((color, k) => paint.curve(color, 18 - k * 8, strip)),
    1,
    i * 50,
  );
});
const napping = node(
  'napping',
  KITTEN,
  picture('head', headPicture(animals.cat, 'sleep'), square(0, 0, 180), swaying()),
);
const seen = node(
  'seen',
  { x: -START.x, y: -START.y },
  shape('light', { width: STAGE.width, height: STAGE.width }, { fill: '#E3F6FF' }),
  ...hidden.flatMap(([thing, place, , ...wrapping]) => [
    present('wrapped', { ...place, opacity: 60 }, wrapping),
    picture(thing.name, thing, square(place.x, place.y, 120)),
  ]),
  present('wrapped', { ...KITTEN, opacity: 60 }, KITTEN_WRAPPING),
  wholeSock,
  painting('shreds', { x: KITTEN.x, y: KITTEN.y - 20 }, shreds),
  napping,
);
const probe = node('probe', { width: 4, height: 4 });
const glass = lens('lens', 105, START, roundMask('hole', 105, {}, seen), probe);

/** The sock around its neck, with the toe hanging down. */
const neck = [...paint.arc(0, 84, 58, 32, 350, 215), { x: -46, y: 20 }, { x: -46, y: -30 }];
const toe = [
  { x: -46, y: -26 },
  { x: -50, y: -44 },
  { x: -64, y: -52 },
];
const sockScarf = painting('sock scarf', { active: false }, [
  curve(ink, 42, [...neck, ...toe]),
  curve(ORANGE, 30, neck),
  [16, -6].map(y => line('#E07F12', 9, -56, y, -36, y)),
  curve(RED, 30, toe),
]);
const paw = (x: number) =>
  shape('paw', { x, y: 58, width: 52, height: 44 }, { form: 'circle', fill: white, line: ink });
const target = node(
  'kitten',
  { ...square(KITTEN.x, KITTEN.y, 180), opacity: 0 },
  picture('head', headPicture(animals.cat, 'happy'), { ...square(0, 50, 200), anchorY: 0 }, swaying(6, 1)),
  sockScarf,
  paw(-70),
  paw(70),
);
const child = friend(
  'child',
  { animal: 'panda', wears: 'starShirt', hat: 'party', does: 'think', looks: 'left' },
  { x: 222, y: -150, size: 460 },
);
const says = (name: string, words: string) => remark(name, words, { x: 3, y: 342, width: 210, height: 130 }, 'right');
const advice = {
  lookFirst: says('look first', '放大镜要移到礼盒上。'),
  noFingers: says('no fingers', '别用手指，用放大镜！'),
  whose: says('whose whiskers', '谁的胡子？照一照！'),
  noUnwrapping: says('no unwrapping', '不许拆！只能照！'),
  noMeow: says('no meow', '拉了也不喵？怪尾巴！'),
  nearly: says('nearly', '看见了！把它放正中间！'),
  stay: says('stay', '把放大镜放回小猫身上！'),
  socks: says('socks talk', '是袜子！小猫要透气的！'),
  mouse: says('mouse talk', '是老鼠！它也有胡子！'),
  longSock: says('long sock talk', '不是尾巴，是长袜子！'),
  noKitten: says('no kitten', '这个可不会喵喵叫！'),
};

export default level(
  vantu_kel_level1012,
  '用放大镜找到小猫！',
  {
    bagArray: [glass, ...gifts, probe, target],
    whiskers,
    bows,
    child,
    lid,
    tail,
    sockScarf,
    ...advice,
  },
  papered({ variant: 7, horizon: -90 }),
  child,
  ...[-234, -22, 190].map(x => groundShadow(x, -378, 230)),
  tail,
  ...bows,
  ...gifts,
  present('kitten box', KITTEN, KITTEN_WRAPPING, lid),
  ...airHoles,
  whiskers,
  // a tap on these is a tap on the mouse's box
  whiskersOf(MOUSE),
  target,
  glow(glass, { width: 250, height: 250 }),
  glass,
  ...Object.values(advice),
);

export const solve = [drag('lens', { to: 'kitten box' })];
export const wrong = [tap('gift 2'), tap('lens')];
