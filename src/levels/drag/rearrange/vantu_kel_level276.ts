import { box, burst, type Node, type NodeSpec, node, pic, picture, shape, tween } from '#engine';
import { type DragRules, distanceBetween, draggable, listen, onTap, popUp, squash } from '#gestures';
import { level, NO_ANSWER, rightMark, StandingMarkLevel } from '#level';
import { Friend, friend } from '#puppet';
import {
  breathing,
  bubbleTail,
  coral,
  farm,
  ink,
  paint,
  painting,
  paragraph,
  pink,
  remark,
  shadowed,
  speakUp,
  standingAt,
  water,
  white,
} from '#scenery';
import { drag, tap } from '#solving';

/** One of the sheep is a wolf: not the one with the tail, but the one with the wrong shadow. Meat proves it. */
export class vantu_kel_level276 extends StandingMarkLevel {
  sheepRoot!: Node;
  /** The grass that each sheep's shadow falls on. */
  shaded!: Node[];
  targetNode1!: Node;
  waterSheep!: Node;
  targetSheep!: Node;
  wolf!: Node;
  grass1!: Node;
  grass2!: Node;
  rock!: Node;
  pork!: Node;
  /** What each sheep says, in the order of the flock. */
  lines!: Node[];
  /** What the sheep with the tail says to the herbs, to the rock and to meat that nobody is near. */
  replies!: Node[];
  fakeTail!: Node;
  /** Where the fake tail sticks out of its sheep. */
  tailGrip!: Node;
  letdown!: Node;
  protected override rightStay = 0.5;

  /** Plain boxes, because a wrong mark may still hang on the meat. */
  private get isEating() {
    return box.overlap(this.pork.plainBox(), this.targetNode1.plainBox());
  }

  override onLoad() {
    for (const sheep of this.sheepRoot.children) this.click_event2(sheep);
    // to look at a shadow is no accusation
    for (const [i, grass] of this.shaded.entries()) onTap(this, grass, () => this.bleat(this.sheepRoot.children[i]!));
    // the sheep hears the touch too, and answers
    listen(this, this.tailGrip, { start: () => this.only1 && squash(this.fakeTail) });
    const [thanks, stone, tooFar] = this.replies as [Node, Node, Node];
    for (const herb of [this.grass1, this.grass2]) this.click_event(herb, thanks);
    this.click_event(this.rock, stone);
    this.click_event(this.pork, tooFar, {
      move: () => {
        this.waterSheep.active = this.isEating;
        this.targetSheep.active = !this.isEating;
      },
      fits: () => this.isEating,
      hit: () => this.unmask(),
    });
  }

  click_event(item: Node, reply: Node, rules: DragRules = {}) {
    const miss = () => {
      const guest = item === this.pork && this.guestAt(item);
      if (guest) this.bleat(guest);
      else speakUp(reply);
      this.after(0.1, () => this.only1 && this.onBtn(item));
    };
    draggable(this, item, { miss, ...rules });
  }

  private guestAt(meat: Node) {
    const flock = this.sheepRoot.children;
    const near = flock.find(sheep => distanceBetween(sheep, meat) < 125);
    if (near || !box.overlap(this.tailGrip.plainBox(), meat.plainBox())) return near;
    return flock.find(sheep => sheep.name === 'sheep with a tail');
  }

  click_event2(sheep: Node) {
    const beWrong = () => {
      this.onBtn(sheep);
      this.bleat(sheep);
    };
    onTap(this, sheep, beWrong, { on: 'lift', hearsCancel: false });
    // a pull at the wool isn't judged
    listen(this, sheep, { cancel: () => this.only1 && this.bleat(sheep) });
  }

  /** The wrong mark hangs on the node and travels with it. */
  onBtn(thing: Node, code?: number | string) {
    if (Number(code) !== NO_ANSWER) this.playWrongAction(thing);
  }

  private bleat(sheep: Node) {
    squash(sheep);
    speakUp(this.lines[this.sheepRoot.children.indexOf(sheep)]!);
  }

  private unmask() {
    this.decideWin();
    this.wolf.active = true;
    this.pork.active = this.targetSheep.active = this.waterSheep.active = false;
    burst(this.node, 'smoke', this.targetNode1.position, { startColor: white, spread: 180, speed: 320, lasts: 0.7 });
    for (const sheep of this.sheepRoot.children) sheep.child('fright')!.active = true;
    tween(this.wolf).repeat(3, hop =>
      hop
        .by(0.15, { y: 50 })
        .by(0.15, { y: -50 })
        .call(() => this.clickMusic()),
    );
    // the tail ends up flat on the grass before its sheep; upright, it would seem to be the next one's
    tween(this.fakeTail).together(
      tail => tail.jump(0.5, { x: 0, y: -140 }, 60),
      tail => tail.by(0.5, { angle: 122 }),
    );
    this.after(1, () => {
      this.playRightAction();
      this.leaveFlock();
    });
  }

  /** He follows the smell to the front, and the sheep with the tail learns what that is good for. */
  private leaveFlock() {
    for (const left of [this.grass1, this.rock, this.grass2]) tween(left).to(0.3, { scale: 0 });
    this.wolf.get(Friend)!.walkTo({ x: 218, y: -475 }, undefined, 0.7);
    popUp(this.letdown);
  }
}

const { arc, at, block, bothSides, curve, disc, inked, line, merged, mirrored, outlined, oval, peak, polygon, times } =
  paint;
const WOOL = '#FFFDF6';
const SKIN = '#F3CFAE';
const WOLF = '#8A93A3';
const SPOT = { x: 242, y: -84 };

const legs = outlined([-52, -22, 26, 56].map(x => block(x, -92, 20, 60, '#6B5546', 8)));
const fleece = inked(
  merged(
    oval(0, 0, 150, 100, WOOL),
    times(10, i => disc(68 * Math.cos(i * 0.628), 40 * Math.sin(i * 0.628), 58, WOOL)),
  ),
);
const onHead = (...art: paint.Art[]) => at(-52, 14, art);
const head = onHead(
  outlined(bothSides(at(48, 16, oval(0, 0, 44, 22, SKIN), 1, -20)), oval(0, 0, 84, 94, SKIN)),
  inked(merged(disc(-22, 44, 36, WOOL), disc(0, 52, 40, WOOL), disc(22, 44, 36, WOOL))),
  oval(0, -13, 18, 11, pink),
);
const calmFace = onHead(bothSides(disc(18, 6, 12, ink)), curve(ink, 4, arc(0, -22, 12, 9, 200, 340)));
const scaredFace = onHead(
  bothSides([outlined(disc(19, 8, 32, white)), disc(19, 8, 9, ink)]),
  oval(0, -29, 26, 26, ink),
  outlined(oval(52, 58, 16, 26, water)),
);
const greedyFace = onHead(
  bothSides([outlined(disc(20, 12, 32, '#FFE066')), oval(20, 12, 8, 20, ink)]),
  outlined(oval(0, -36, 74, 56, '#B5473C')),
  oval(0, -52, 36, 20, coral),
  [-21, -7, 7, 21].map(x => peak(x, -14, 14, -18, white)),
  bothSides(outlined(oval(34, -70, 16, 42, water))),
);
const tail = (angle: number) => at(78, -22, outlined(oval(16, 0, 62, 28, WOLF)), 1, angle);
const wolfEars = onHead(bothSides(outlined(at(28, 44, peak(0, 0, 36, 56, WOLF), 1, -18))));

/** On sunny grass every shadow shows who casts it. */
const SHADE = '#A3BE6C';
const FEET = -92;
const LENGTH = 0.45;
const shadowOf = (...who: paint.Art[]) =>
  painting('shadow', { y: FEET * (1 + LENGTH), scaleY: -LENGTH }, [
    [-52, -22, 26, 56].map(x => block(x, FEET, 20, 70, SHADE)),
    times(10, i => disc(68 * Math.cos(i * 0.628), 40 * Math.sin(i * 0.628), 58, SHADE)),
    oval(0, 0, 150, 100, SHADE),
    who,
  ]);
const sheepShadow = shadowOf(
  onHead(bothSides(at(48, 16, oval(0, 0, 44, 22, SHADE), 1, -20)), oval(0, 0, 84, 94, SHADE), [
    disc(-22, 44, 36, SHADE),
    disc(0, 52, 40, SHADE),
    disc(22, 44, 36, SHADE),
  ]),
);
const wolfShadow = shadowOf(
  onHead(
    oval(0, 10, 92, 94, SHADE),
    bothSides(at(27, 40, peak(0, 0, 42, 92, SHADE), 1, -14)),
    polygon(SHADE, -20, 40, -104, -4, -96, -22, -10, -34),
  ),
  at(72, 20, oval(40, 0, 104, 36, SHADE), 1, 62),
);

const sheep = (
  name: string,
  x: number,
  y: number,
  looks: 'left' | 'right',
  { shadow = sheepShadow, wears = false }: { shadow?: NodeSpec; wears?: paint.Art } = {},
  ...worn: NodeSpec[]
) =>
  node(
    name,
    { x, y, width: 200, height: 180 },
    node(
      'turned',
      { scaleX: looks === 'left' ? 1 : -1 },
      shadow,
      painting('body', {}, [legs, fleece, head, calmFace, wears], breathing(2 + Math.abs(x + y) / 500)),
      ...worn,
    ),
    painting('fright', { active: false }, looks === 'left' ? scaredFace : mirrored(scaredFace)),
  );

const brush = [
  outlined(
    polygon(WOLF, 0, -9, 18, -20, 40, -29, 64, -32, 88, -26, 108, -12, 128, 12, 104, 20, 80, 26, 54, 27, 28, 20, 0, 9),
  ),
  polygon('#DDE2EA', 124, 10, 106, -9, 92, -19, 96, -8, 84, -4, 94, 5, 84, 12, 96, 18, 104, 16),
];
/** Only beside the sheep: a press that slides from here onto it isn't one on the sheep. */
const tailGrip = node('tail grip', { x: 49, y: 54, width: 58, height: 124 });
const fakeTail = painting(
  'fake tail',
  { x: 80, y: 14 },
  [
    at(0, 0, brush, 1, 58),
    outlined(
      at(2, 0, peak(0, 0, 30, 34, coral), 1, 75),
      at(-2, 0, peak(0, 0, 30, 34, coral), 1, -105),
      disc(0, 0, 20, coral),
    ),
  ],
  tailGrip,
);
const shades = onHead(
  bothSides(outlined(disc(20, 8, 38, '#4A4A5C'))),
  line(ink, 6, -42, 14, 42, 14),
  bothSides(outlined(at(15, -28, oval(0, 0, 36, 16, '#6B5546'), 1, -16))),
);
const targetSheep = sheep('odd sheep', SPOT.x, SPOT.y, 'left', { shadow: wolfShadow });
const sheepRoot = node(
  'flock',
  {},
  sheep('sheep 1', -238, 196, 'right'),
  sheep('sheep 2', 0, 202, 'left'),
  sheep('sheep in disguise', 242, 196, 'left', { wears: shades }),
  sheep('sheep with a tail', -236, -82, 'left', {}, fakeTail),
  sheep('sheep 3', 4, -90, 'right'),
  targetSheep,
);
const shaded = sheepRoot.children.map(({ props: { x, y = 0 } }) =>
  node('shaded grass', { x, y: y + FEET * (1 + LENGTH), width: 200, height: 80 }),
);
const waterSheep = node(
  'drooling sheep',
  { ...SPOT, active: false },
  wolfShadow,
  painting('body', {}, at(0, 8, [tail(35), legs, fleece, wolfEars, head, greedyFace], 1.12), breathing(0.3)),
);
// Meat fits on the whole sheep and on the grass before it, as far as its shadow reaches, but not on its neighbours.
const targetNode1 = node('spot', { x: SPOT.x - 6, y: SPOT.y - 65, width: 150, height: 175 });
const wolf = friend(
  'wolf',
  { animal: 'wolf', wears: 'wool', holds: pic('meat-on-bone'), feels: 'yum', looks: 'left' },
  { x: SPOT.x - 30, y: SPOT.y - 95, size: 420, active: false },
);

const spoken = (speaker: string, words: string, x: number, y: number, width: number) =>
  remark(`${speaker} speaks`, words, { x, y, width, height: 96 }, 'below');
const sayings = [
  spoken('sheep 1', '不是我！看我的影子！', -186, 364, 310),
  spoken('sheep 2', '不是我！看我的影子！', -50, 364, 310),
  spoken('sheep in disguise', '嘘！我在躲剪毛师傅。', 180, 364, 340),
  spoken('sheep with a tail', '假尾巴！专门吓狼的。', -200, 96, 310),
  spoken('sheep 3', '不是我！看我的影子！', 56, 92, 310),
  spoken('odd sheep', '我？我最像羊了！', 195, 88, 310),
];
const letdown = remark('letdown', '这尾巴不管用啊！', { x: -200, y: 96, width: 310, height: 96 }, 'below');
/** On free grass, clear of the wolf's ears. */
const replies = ['谢谢！这个我们都爱吃。', '石头？来点香的！', '这么远，谁闻得到？'].map((words, i) =>
  shape(
    `reply ${i}`,
    { x: -152, y: -270, width: 430, height: 68, active: false },
    { fill: white, line: ink, radius: 30 },
    bubbleTail('tail', { x: -40, y: 30, angle: 180, scale: 0.8 }, 0),
    paragraph('words', words, { width: 386, height: 56 }, { size: 34 }),
  ),
);

const pork = picture('meat', 'meat-on-bone', standingAt(-270, -465, 140));
const grass1 = picture('herb', 'herb', standingAt(-90, -465, 140));
const rock = picture('rock', 'rock', standingAt(90, -465, 140));
const grass2 = picture('clover', 'four-leaf-clover', standingAt(270, -465, 140));

export default level(
  vantu_kel_level276,
  '哪只羊是狼？拿出证据！',
  {
    sheepRoot,
    shaded,
    targetNode1,
    waterSheep,
    targetSheep,
    wolf,
    grass1,
    grass2,
    rock,
    pork,
    lines: sayings,
    letdown,
    replies,
    fakeTail,
    tailGrip,
  },
  farm({ variant: 1, horizon: 190, bare: true }),
  ...shaded,
  ...[sheepRoot, targetNode1, waterSheep, wolf],
  ...[grass1, rock, grass2].flatMap(shadowed),
  ...shadowed(pork),
  ...sayings,
  letdown,
  ...replies,
  rightMark({ x: -90, y: -400 }),
);

export const solve = [drag('meat', { to: 'spot' })];
export const wrong = [tap('sheep 3'), drag('herb', { to: 'spot' })];
