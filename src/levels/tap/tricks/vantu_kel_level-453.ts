/*
 * Walks a sheep from corner to corner of its pen, one corner per tap, until the gate has been
 * opened; the next tap then leads it out to the grass and wins. The choice between the round and
 * walkOut falls in walk, by isOpenDoor, and both move through walkTo, which calls back on arrival.
 * While sheepIsMove is set, taps cannot start a second walk on top of the first. It stays set
 * after the way out, so the sheep hears no more taps.
 */
import {
  always,
  breathe,
  burst,
  type Color,
  float,
  keys,
  type Node,
  needs,
  node,
  Skeletal,
  Skeleton,
  skeletal,
  tween,
  wobble,
} from '#engine';
import { showInstead } from '#finale';
import { onTap } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { coral, ink, meadow, paint, painting, pink, sun, white } from '#scenery';
import { tap } from '#solving';

/**
 * Each leg takes this long whatever its length, so the sheep covers the 380 px sides faster than
 * the 150 px ones.
 */
const LEG_SECONDS = 1;

/** The sheep trudges round its bare pen at every tap, until somebody thinks of the gate. */
export class vantu_kel_level_453 extends vantu_kel_level_normal {
  sheepNode!: Node;
  sheepSkeleton = needs(Skeleton);
  /** The gate, shut and open. */
  doors!: Node[];
  /**
   * The sheep must begin at the first corner, for walk adds to pIndex before using it.
   */
  pointNodes!: Node[];
  /** The gateway, then the grass. */
  endposNode!: Node[];
  private pIndex = 0;
  private sheepIsMove = false;
  private isOpenDoor = false;

  override onLoad() {
    onTap(this, this.sheepNode, () => this.walk(), { when: () => !this.sheepIsMove });
    // Heard even while the sheep is walking. It then finishes its leg to the corner, and the next
    // tap takes it out.
    onTap(this, this.doors[0]!, () => this.openDoor(), { when: () => !this.isOpenDoor });
  }

  private openDoor() {
    this.isOpenDoor = true;
    showInstead(this.doors[0]!, this.doors[1]!);
  }

  private walk() {
    this.sheepIsMove = true;
    this.sheepSkeleton.set(0, 'walk', true);
    if (this.isOpenDoor) return this.walkOut();
    this.pIndex = (this.pIndex + 1) % this.pointNodes.length;
    this.walkTo(this.pointNodes[this.pIndex]!, () => {
      this.sheepIsMove = false;
      this.sheepSkeleton.set(0, 'idle', true);
    });
  }

  private walkOut() {
    this.gameBase.decideWin();
    const [gateway, grass] = this.endposNode;
    this.walkTo(gateway!, () => {
      // Raised at the gateway and not before, so the sheep passes in front of the fence once it
      // leaves the pen.
      this.sheepNode.zIndex = 1;
      this.walkTo(grass!, () => {
        this.sheepSkeleton.set(0, 'idle', true);
        // A second track, so grazing plays on top of idle rather than replacing it.
        this.sheepSkeleton.set(1, 'graze', true);
        // The reverse of openDoor: the gate shuts behind the sheep.
        showInstead(this.doors[1]!, this.doors[0]!);
        burst(this.node, 'hearts', { x: grass!.x, y: grass!.y + 200 });
        this.gameBase.gameRight(1);
      });
    });
  }

  /**
   * Turns the sheep towards its goal first. Math.abs drops the earlier sign, so turning twice
   * cannot cancel out. From x 190 to -190 it faces left with a positive scaleX; on a leg with no
   * change in x it gets the negative one and faces right.
   */
  private walkTo({ x, y }: Node, arrived: () => void) {
    const sheep = this.sheepNode;
    // The drawing faces left.
    sheep.scaleX = Math.abs(sheep.scaleX) * (x < sheep.x ? 1 : -1);
    tween(sheep).to(LEG_SECONDS, { x, y }).call(arrived);
  }
}

const { at, block, bothSides, curve, disc, edged, inked, line, merged, outlined, oval, peak, row, times } = paint;
const SKIN = '#F3CDB0';
/**
 * Pinned near the top, with the leg hanging 66 down, so that walk swings it from the hip.
 */
const leg = (name: string, x: number) => painting(name, { x, y: 66 }, outlined(block(0, -66, 22, 76, '#7A6355', 10)));
const fleece = times(10, i => disc(74 * Math.cos(i * 0.628), 44 * Math.sin(i * 0.628), 72, white));
const face = [
  outlined(bothSides(at(52, 12, oval(0, 0, 52, 26, SKIN), 1, -20)), oval(0, -6, 88, 100, SKIN)),
  inked(merged(row(3, 26, (x, i) => disc(x, 40 + (i % 2) * 8, 38, white)))),
  bothSides([disc(18, 0, 12, ink), disc(28, -20, 14, pink)]),
  curve(ink, 5, paint.arc(0, -24, 11, 9, 200, 340)),
];
const lamb = new Skeletal(
  [
    painting('shade', {}, paint.shade(220)),
    ...[-56, -26, 36, 64].map((x, i) => leg(`leg ${i}`, x)),
    painting('body', { y: 116 }, inked(merged(fleece, oval(0, 0, 160, 100, white)))),
    painting('head', { x: -88, y: 156 }, face),
  ],
  {
    idle: always(2, breathe('body'), wobble('head', 6)),
    walk: always(0.4, float('body', 4), float('head', 5), ...times(4, i => wobble(`leg ${i}`, i % 2 ? 22 : -22))),
    graze: always(0.5, keys('head', { x: [-22], y: [-84, -98, -84], angle: [24] })),
  },
);
const ROUND = [
  [190, 90],
  [-190, 90],
  [-190, -60],
  [190, -60],
] as const;
const points = ROUND.map(([x, y], i) => node(`corner ${i}`, { x, y }));
const wayOut = [node('gateway', { y: -130 }), node('pasture', { x: -70, y: -440 })];
const sheep = skeletal('sheep', lamb, { x: 190, y: 90, width: 280, height: 220, anchorY: 0 }, { animation: 'idle' });

const fence = (posts: number, color: Color) => [
  [28, 72].map(y => block(0, y, posts * 70, 18, color)),
  row(posts, 70, x => block(x, 0, 26, 116, color, 12)),
];
const pen = painting('pen', {}, [
  edged(block(0, -190, 720, 370, '#DDBE8E', 50)),
  curve('#CBA873', 34, paint.arc(0, 10, 230, 84, 0, 360)),
  at(0, 160, edged(fence(10, '#D2A56E'))),
  bothSides(edged(block(352, -120, 16, 370, '#D2A56E', 8))),
]);
/**
 * Each half covers x 100 to 380 on its side, leaving a 200 wide gap for the gate, whose three
 * posts take 210.
 */
const frontFence = painting('front fence', { y: -200 }, bothSides(at(240, 0, edged(fence(4, '#D2A56E')))));
const gate = [outlined(fence(3, coral)), outlined(block(84, 44, 66, 30, sun, 12))];
const doors = [
  painting('gate', { y: -204, width: 240, height: 130, anchorY: 0 }, gate),
  painting(
    'open gate',
    { x: 130, y: -204, active: false },
    outlined(
      [36, 80].map(y => at(0, y, block(56, -9, 130, 18, coral), 1, -35)),
      times(3, i => block(i * 48, i * -34, 26, 116, coral, 12)),
    ),
  ),
];
const tuft = edged(row(4, 22, (x, i) => peak(x, 0, 34, 70 + (i % 2) * 30, '#5DB53C')));
const grass = painting('grass', {}, [
  (
    [
      [-290, -370],
      [-220, -470],
      [-310, -480],
      [110, -470],
      [250, -390],
      [290, -480],
    ] as const
  ).map(([x, y], i) =>
    at(x, y, [tuft, line('#5DB53C', 6, 40, 0, 50, 70), edged(paint.star(50, 80, 48, i % 2 ? white : pink, 6))]),
  ),
]);
const base = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_453,
  '让小羊出门吃草。',
  { gameBase: base, sheepNode: sheep, sheepSkeleton: sheep, doors, pointNodes: points, endposNode: wayOut },
  base,
  meadow({ variant: 3, horizon: 230, bare: true }),
  pen,
  ...points,
  ...wayOut,
  sheep,
  frontFence,
  ...doors,
  grass,
  rightMark({ x: 0, y: 30 }),
);

export const solve = [tap('gate'), tap('sheep')];
