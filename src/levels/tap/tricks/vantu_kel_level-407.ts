/*
 * Runs a tickling game: moving the feather over the octopus fills a meter that leaks all the
 * while, and a full meter wins. Each drag step calls tickle, which looks for a touched spot, adds
 * a random gain and starts a reaction, while update takes off the drain frame by frame. Both hand
 * over to drawMeter, whose easings test for the win as they end. The methods share currentPro,
 * where 1 is full, and the scene below supplies spot and animation names that the class matches as
 * strings.
 */
import {
  always,
  audio,
  breathe,
  burst,
  hide,
  hop,
  keys,
  type Motion,
  type Node,
  needs,
  node,
  once,
  picture,
  Skeletal,
  Skeleton,
  type Sound,
  shake,
  shape,
  show,
  skeletal,
  sound,
  tween,
  wobble,
} from '#engine';
import { boxesMeet, draggable, listen } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { beckoning, coral, groundShadow, ink, paint, painting, papered, pink, square, sun, white } from '#scenery';
import { drag, field, repeatUntil, wait } from '#solving';
import { GameUtils } from '../../../frame/GameUtils';

/** Shares of the full meter: lost each second, and gained by a giggle in hundredths. */
const DRAIN = 0.03;
/**
 * Whole hundredths, spread into randomNum and divided by 100 before they are added. A gain of 12
 * is worth 0.12, which four seconds of drain would take back.
 */
const GAIN = [12, 25] as const;
/**
 * Spaces out the laugh sound alone. Reactions last 0.6 seconds, so several can play for one laugh.
 */
const SECONDS_BETWEEN_GIGGLES = 2;
/**
 * Keyed by the names of the children of areaNode, so a new spot needs an entry here and an
 * animation of that name in the octopus.
 */
const REACTIONS: Record<string, string> = { 0: 'tou', 1: 'shangshen', 2: 'shangshen', 3: 'xiashen', 4: 'xiashen' };

/** The plush octopus is determined not to laugh. Keep the feather moving until the meter is full. */
export class vantu_kel_level_407 extends vantu_kel_level_normal {
  featherNode!: Node;
  /** Its children are the ticklish spots. */
  areaNode!: Node;
  roleSkeleton = needs(Skeleton);
  progressSprite!: Node;
  aixinNode!: Node;
  jiaoshengSound!: Sound;
  wakeSound!: Sound;
  private isAnim = false;
  private isWin = false;
  private isCanjiao = true;
  private currentPro = 0;

  override start() {
    const feather = this.featherNode.get(Skeleton)!;
    draggable(this, this.featherNode, { always: true, move: () => this.tickle() });
    listen(this, this.featherNode, {
      start: () => {
        feather.paused = false;
        feather.set(0, 'animation', true);
      },
      lift: () => {
        this.gameBase.onClickSound();
        feather.paused = true;
      },
    });
    // Only the end of a reaction frees the next giggle. The looping sulk is queued behind it, and
    // its ends are ignored.
    this.roleSkeleton.onEnd = animation => {
      if (animation !== 'sulk') this.isAnim = false;
    };
  }

  override update(seconds: number) {
    if (this.isWin) return;
    this.currentPro = Math.max(0, this.currentPro - DRAIN * seconds);
    this.drawMeter();
  }

  private tickle() {
    // Children are tried in order and the first hit wins. Where the head spot overlaps the two
    // spots below it, '0' is taken.
    const area = this.areaNode.children.find(each => boxesMeet(each, this.featherNode));
    if (!area || this.isAnim || this.isWin) return;
    this.isAnim = true;
    this.currentPro += GameUtils.randomNum(...GAIN) / 100;
    this.drawMeter();
    this.roleSkeleton.set(0, REACTIONS[area.name]!);
    this.roleSkeleton.queue(0, 'sulk', true);
    if (!this.isCanjiao) return;
    this.isCanjiao = false;
    audio.effect(this.jiaoshengSound);
    this.after(SECONDS_BETWEEN_GIGGLES, () => void (this.isCanjiao = true));
  }

  /** The easings overlap. Stopping the last one each frame would let none end, and the win is tested at an end. */
  private drawMeter() {
    if (this.currentPro === 0) return;
    // Half full on the 440 wide track gives a width of 220. The test at the end reads currentPro
    // as it is by then, so an easing begun before the last giggle can already bring the win.
    tween(this.progressSprite)
      .to(0.1, { width: this.progressSprite.parent!.width * Math.min(1, this.currentPro) })
      .call(() => this.currentPro >= 1 && this.win());
  }

  private win() {
    // Several easings can end while the meter is full, so the first one through shuts out the
    // rest. The flag also stops the drain and the tickling.
    if (this.isWin) return;
    this.isWin = true;
    audio.effect(this.wakeSound);
    this.aixinNode.active = true;
    this.roleSkeleton.set(0, 'roar', true);
    burst(this.node, 'hearts', { x: 0, y: 100 });
    this.gameBase.gameRight(1);
  }
}

const { arc, block, bothSides, curve, disc, dome, line, outlined, oval, times } = paint;
const PLUSH = '#FF9A85';
const SEAM = '#D9695A';
/**
 * Points 0 to 13 run straight out to x 195 in steps of 15. The other twelve bend round a circle of
 * radius 40, up to 3.9 radians, for the rolled tip.
 */
const curl = times(26, i => {
  const turn = (Math.max(0, i - 13) / 12) * 3.9;
  return { x: Math.min(i, 13) * 15 + 40 * Math.sin(turn), y: 40 - 40 * Math.cos(turn) };
});
const ARM_ANGLES = [22, -8, -38, -68];
const arms = [1, -1].flatMap(side =>
  ARM_ANGLES.map((angle, i) =>
    node(
      `shoulder ${side} ${i}`,
      { x: side * 34, scaleX: side },
      painting(`arm ${side} ${i}`, { angle, scale: 1 - i * 0.07 }, [
        curve(ink, 58, curl),
        curve(PLUSH, 46, curl),
        [8, 11, 14, 18].map(k => disc(curl[k]!.x, curl[k]!.y, 17, '#FFE3D6')),
      ]),
    ),
  ),
);
const head = painting(
  'head',
  {},
  [
    outlined(oval(0, 130, 330, 340, PLUSH)),
    times(4, i => line(SEAM, 5, 0, 288 - i * 24, 0, 277 - i * 24)),
    paint.at(
      -88,
      216,
      [paint.edged(block(0, -24, 56, 48, sun, 8)), line(SEAM, 4, -12, -10, 12, 10), line(SEAM, 4, -12, 10, 12, -10)],
      1,
      25,
    ),
    bothSides(oval(108, 78, 50, 30, '#FF7A7A')),
  ],
  painting('grumpy', {}, [
    bothSides([disc(60, 122, 40, ink), disc(54, 128, 11, white), line(ink, 10, 30, 146, 92, 166)]),
    curve(ink, 8, arc(0, 40, 36, 22, 20, 160)),
  ]),
  painting('giggling', { active: false }, [
    bothSides(line(ink, 10, 84, 146, 42, 124, 84, 106)),
    outlined(dome(0, 80, 110, -70, '#8C3B3B')),
    oval(0, 28, 48, 24, pink),
  ]),
);
const laughing = [...hide('grumpy'), ...show('giggling')];
/**
 * Odd rows turn one way and even rows the other, so neighbouring arms swing against each other.
 */
const flail = (rows: number[], degrees: number, count: number): Motion[] =>
  rows.flatMap(i => [1, -1].flatMap(side => wobble(`arm ${side} ${i}`, i % 2 ? degrees : -degrees, count)));
const octopus = new Skeletal([node('body', {}, ...arms, head)], {
  sulk: always(2.6, breathe('head', 0.015), flail([0, 1, 2, 3], 2, 1)),
  tou: once(0.6, laughing, wobble('head', 10, 2), flail([0], 10, 2)),
  shangshen: once(0.6, laughing, shake('head', 8, 3), flail([0, 1], 18, 2)),
  xiashen: once(0.6, laughing, hop('body', 30), flail([2, 3], 16, 2)),
  roar: always(0.6, laughing, hop('body', 40), wobble('head', 8), flail([0, 1, 2, 3], 16, 2)),
});
const roleSkeleton = skeletal('octopus', octopus, { y: -70 }, { animation: 'sulk' });
/**
 * Shares the octopus's y of -70, which keeps the boxes in step with the drawing. The two maps name
 * the left and right spots 1 and 2, then 3 and 4.
 */
const areaNode = node(
  'ticklish spots',
  { y: -70 },
  node('0', { y: 150, width: 280, height: 260 }),
  ...[-1, 1].map((side, i) => node(`${i + 1}`, { x: side * 150, y: 40, width: 270, height: 160 })),
  ...[-1, 1].map((side, i) => node(`${i + 3}`, { x: side * 110, y: -100, width: 220, height: 120 })),
);
const plume = new Skeletal([picture('plume', 'feather', square(0, 0, 190))], {
  animation: always(0.25, keys('plume', { angle: [-12, 12, -12] })),
});
const featherNode = skeletal('feather', plume, square(235, -410, 150));
const pouffe = painting('pouffe', { y: -340 }, [
  outlined(block(0, 0, 500, 130, '#8FD0C4', 50), oval(0, 125, 520, 130, '#B5E4DA')),
  paint.row(5, 90, x => disc(x, 34, 14, '#5FA89B')),
]);
const METER = 440;
/**
 * Anchored by its left edge at the left end of the track, so a growing width fills it to the
 * right.
 */
const progressSprite = shape('fill', { x: -METER / 2, anchorX: 0, width: 0, height: 36 }, { fill: coral, radius: 18 });
const meter = shape(
  'meter',
  { y: 345, width: METER + 18, height: 54 },
  { fill: white, line: ink, radius: 27 },
  node('track', { width: METER }, progressSprite),
  picture('glum', 'unamused-face', square(-272, 0, 80)),
  picture('merry', 'face-with-tears-of-joy', square(272, 0, 80)),
);
const aixinNode = picture('heart', 'sparkling-heart', { ...square(235, 200, 140), active: false }, beckoning(0.2, 0.5));
const base = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_407,
  '用羽毛逗笑章鱼。',
  {
    gameBase: base,
    featherNode,
    areaNode,
    roleSkeleton,
    progressSprite,
    aixinNode,
    jiaoshengSound: sound('laugh'),
    wakeSound: sound('cheer'),
  },
  base,
  papered({ variant: 10 }),
  groundShadow(0, -338, 560),
  pouffe,
  roleSkeleton,
  areaNode,
  meter,
  aixinNode,
  groundShadow(235, -478, 140),
  featherNode,
  rightMark({ x: -245, y: 200 }),
);

/**
 * Strokes repeat until the field is set, because random gains leave the number needed open.
 */
export const solve = [
  repeatUntil(
    field('isWin'),
    drag('feather', {
      through: [
        [-150, -150],
        [0, 100],
        [150, -30],
      ],
      to: [-150, -30],
      speed: 500,
    }),
    wait(0.4),
  ),
];
