import { BottleBall, BottleBallLine } from '#bottle';
import {
  burst,
  cubicIn,
  instantiate,
  label,
  needs,
  node,
  part,
  pic,
  picture,
  Sprite,
  shape,
  sound,
  tween,
} from '#engine';
import { clicks } from '#gestures';
import { level, rightMark, WrapperLevel } from '#level';
import { Body, BoxCollider } from '#physics';
import { Friend, friend } from '#puppet';
import { classroom, groundShadow, ink, paint, painting, square, white } from '#scenery';
import { repeat, repeatUntil, tap, wait } from '#solving';
import { glassJar } from './kit/jar';

/** After the games lesson every ball must go back into the jar, below the red line. */
export class vantu_kel_level__154 extends WrapperLevel<BottleBall> {
  coach = needs(Friend);
  protected readonly mechanic = BottleBall;

  override start() {
    this.puzzle.onDrop = isLast => isLast && this.coach.feel('think', 3);
  }

  /** The balls are gone at once; their pictures fly back up the chute. */
  override gameError(...mark: Parameters<WrapperLevel<BottleBall>['gameError']>) {
    super.gameError(...mark);
    const { ballRootNode } = this.puzzle;
    for (const ball of ballRootNode.children) {
      const { width, height, angle } = ball;
      const place = { ...ball.toSpaceOf(this.node), width, height, angle };
      const copy = this.node.addChild(instantiate(picture('returning ball', ball.get(Sprite)!.picture!, place)));
      copy.index = ballRootNode.index;
      tween(copy).to(0.5, { x: JAR.x, y: 400 }, cubicIn).remove();
    }
  }

  protected override celebrate() {
    burst(this.node, 'confetti', { x: JAR.x, y: LINE_Y });
  }
}

const JAR = { x: -160, y: -440, width: 320, height: 510 };
/** Filled from large to small the balls reach about 415 px high, the other way round 434 and more. */
const LINE_Y = JAR.y + 427;
const BALLS = [
  { name: 'large', shows: pic('beach-ball'), size: 140, count: 3 },
  { name: 'middle', shows: pic('foot-ball'), size: 100, count: 4 },
  { name: 'small', shows: pic('tennis-ball'), size: 60, count: 6 },
];

const optionPlace = (i: number) => ({ x: 200, y: 320 - i * 175, width: 280, height: 160 });
const cards = BALLS.map((_, i) =>
  shape('card', optionPlace(i), { fill: white, line: ink, radius: 40 }, label('times', '×', { x: 42 }, { size: 44 })),
);
const optionNode = node(
  'options',
  {},
  ...BALLS.map(({ name, shows, size, count }, i) =>
    node(
      name,
      optionPlace(i),
      clicks(BottleBall, 'createBallHandle', { grow: 1.1 }),
      picture('sample', shows, square(-54, 0, size)),
      label('count', count, { x: 88 }, { size: 68 }),
    ),
  ),
);
const ballRootNode = node('balls', { x: JAR.x, y: -200 });
/** It reaches up from the line, so that a ball which lies wholly above it counts too. */
const bottleBallLine = node(
  'line',
  { x: JAR.x, y: LINE_Y },
  part(Body, { kind: 'static', reports: true }),
  part(BoxCollider, { width: JAR.width, height: 180, offset: { x: 0, y: 94 }, sensor: true }),
  part(BottleBallLine),
  painting(
    'dashes',
    {},
    paint.row(7, 45, x => paint.line('#F8312F', 9, x - 13, 0, x + 13, 0)),
  ),
);
/** Unseen walls above the jar keep a hurried stack from spilling. */
const guides = node(
  'guides',
  { x: JAR.x, y: JAR.y + JAR.height },
  part(Body, { kind: 'static' }),
  ...[-1, 1].map(side =>
    part(BoxCollider, { width: 40, height: 900, offset: { x: side * (JAR.width / 2 + 20), y: 450 } }),
  ),
);
const chute = painting(
  'chute',
  { x: JAR.x, y: 300 },
  paint.outlined(paint.block(0, 20, 170, 700, '#C9D3DF'), paint.block(0, -20, 200, 50, '#AEBBCB', 12)),
);
const coach = friend(
  'coach',
  { animal: 'tiger', wears: 'tracksuit', looks: 'left', does: 'point', reacts: true },
  { x: 215, y: -470, size: 340 },
);

export default level(
  vantu_kel_level__154,
  '把球装进罐子，别过线。',
  { coach },
  part(BottleBall, { ballRootNode, optionNode, bottleBallLine, dropSound: sound('pop') }),
  classroom({ variant: 2, bare: true }),
  groundShadow(JAR.x, JAR.y - 10, 400),
  ...glassJar(JAR, ballRootNode),
  bottleBallLine,
  guides,
  chute,
  coach,
  ...cards,
  optionNode,
  rightMark({ x: JAR.x, y: 170 }),
);

const dropAll = (balls: typeof BALLS) => [
  ...balls.flatMap(({ name, count }) => repeat(count, tap(name), wait(0.4))),
  wait(3),
];
/** The balls bounce at random, and now and then even the right order leaves one on the line. */
export const solve = [repeatUntil('game_success1', ...dropAll(BALLS), wait(1.5))];
export const wrong = dropAll([...BALLS].reverse());
