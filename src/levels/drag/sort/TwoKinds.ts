import {
  audio,
  burst,
  type Color,
  type Node,
  type NodeSpec,
  node,
  type Picture,
  type Point,
  picture,
  shape,
  tween,
} from '#engine';
import { playFinale } from '#finale';
import { draggable, squash, standsIn } from '#gestures';
import { ClassicLevel } from '#level';
import { ink, type paint, painting, square } from '#scenery';
import { drag } from '#solving';
import { LogUtils } from '../../../frame/log/LogUtils';

/** Things of two kinds go into two frames; which kind gets which frame is up to the player. */
export class vantu_kel_level_67 extends ClassicLevel {
  frame1!: Node;
  frame2!: Node;
  frameArr1!: Node[];
  frameArr2!: Node[];
  /** The scenery of each kind, which fills the frame that holds this kind alone. */
  habitats!: Node[];
  /** What comes with each habitat at the win. */
  newcomers!: Node[];

  override onLoad() {
    for (const item of [...this.frameArr1, ...this.frameArr2]) {
      draggable(this, item, {
        home: false,
        start: () => void (item.index = this.node.children.length),
        miss: () => this.onTouchEnd(item),
      });
    }
  }

  private onTouchEnd(item: Node) {
    audio.effect(this.buttonSound);
    squash(item);
    this.decorate();
    this.checkWin();
  }

  private decorate() {
    const kinds = [this.frameArr1, this.frameArr2];
    const holds = (frame: Node, kind: number) => kinds[kind]!.some(item => standsIn(item, frame));
    for (const [kind, habitat] of this.habitats.entries()) {
      const [own, other] = [this.frame1, this.frame2].filter(each => holds(each, kind) && !holds(each, 1 - kind));
      const isShown = own && !other;
      habitat.stopTweens();
      if (isShown) habitat.position = own.position;
      tween(habitat).to(0.3, { opacity: isShown ? 255 : 0 });
    }
  }

  private checkWin() {
    const [first, second] = [this.frameOf(this.frameArr1), this.frameOf(this.frameArr2)];
    if (!first || !second || first === second) return;
    LogUtils.log('## win');
    this.winOnce(() => this.moveIn([first, second]));
  }

  /** The frame that holds all these items, while the other one holds none of them. */
  private frameOf(items: Node[]) {
    const [frame, other] = [this.frame1, this.frame2].filter(each => items.some(item => standsIn(item, each)));
    return frame && !other && items.every(item => standsIn(item, frame)) ? frame : undefined;
  }

  private moveIn(frames: Node[]) {
    playFinale(this.node);
    for (const [kind, items] of [this.frameArr1, this.frameArr2].entries()) {
      const [frame, newcomers] = [frames[kind]!, this.newcomers[kind]!];
      newcomers.position = frame.position;
      tween(newcomers).to(0.3, { opacity: 255 });
      burst(this.node, 'stars', frame.position);
      for (const [i, item] of items.entries()) {
        tween(item)
          .to(0.25, seatIn(frame, i))
          .wait(i * 0.06)
          .jump(1.2, { x: 0, y: 0 }, 18, 3);
      }
    }
  }
}

const FRAMES = [-180, 180].map(x => ({ x, y: 130 }));
const SEATS = [
  [-75, 120],
  [75, 120],
  [-100, 0],
  [100, 0],
  [-75, -120],
  [75, -120],
  [0, 0],
] as const;
const seatIn = (frame: Point, seat: number) => ({ x: frame.x + SEATS[seat]![0], y: frame.y + SEATS[seat]![1] });

type Thing = readonly [name: string, picture: Picture, kind: 0 | 1];

interface Sorting {
  things: readonly Thing[];
  /** Where each thing lies at first. */
  placeOf: (index: number) => Point;
  /** The size of the things' pictures. */
  size?: number;
  habitats: [Picture, Picture];
  /** The colour of the two frames while they are empty. */
  fill: Color;
  /** Painted in each frame while it is empty. */
  fixtures?: paint.Art;
  /** What comes with each kind's habitat at the win, placed from the middle of its frame. */
  newcomers?: [NodeSpec[], NodeSpec[]];
}

/** The fields, the nodes and the solution of a sorting level. What the things lie on goes between rooms and items. */
export function sorting({
  things,
  placeOf,
  size = 104,
  habitats: scenery,
  fill,
  fixtures = [],
  newcomers = [[], []],
}: Sorting) {
  const frames = FRAMES.map((at, i) =>
    shape(
      `frame${i + 1}`,
      { ...at, width: 330, height: 400 },
      { fill, line: ink, radius: 14 },
      painting('fixtures', {}, fixtures),
    ),
  );
  const habitats = scenery.map(name => picture('habitat', name, { opacity: 0 }));
  const arrivals = newcomers.map(all => node('newcomers', { opacity: 0 }, ...all));
  const items = things.map(([name, icon], i) => picture(name, icon, square(placeOf(i).x, placeOf(i).y, size)));
  const kinds: NodeSpec[][] = [0, 1].map(kind => items.filter((_, i) => things[i]![2] === kind));
  const solve = kinds.flatMap((all, kind) =>
    all.map(({ name }, i) => {
      const { x, y } = seatIn(FRAMES[kind]!, i);
      return drag(name, { to: [x, y] });
    }),
  );
  return {
    fields: {
      frame1: frames[0]!,
      frame2: frames[1]!,
      frameArr1: kinds[0]!,
      frameArr2: kinds[1]!,
      habitats,
      newcomers: arrivals,
    },
    rooms: [...frames, ...habitats, ...arrivals],
    items,
    solve,
  };
}
