/*
 * Instead of walking the tortoise across, the player drags the whole road to her other side. The
 * road stays where it is let go, and a poll in `onLoad` watches its position against hers. Once it
 * is released far enough to the left, `arrive` settles the win, stops the drag and starts the
 * finale. The cottage and the second bubble start at scale 0 and appear at the end, while the
 * first bubble vanishes.
 */
import { label, type Node, needs, node, type Picture, pic, picture, pop, tween } from '#engine';
import { appearsAtEnd, playFinale, vanishesAtEnd } from '#finale';
import { type Drag, draggable, listen } from '#gestures';
import { level, rightMark, StandingMarkLevel } from '#level';
import { Friend, friend } from '#puppet';
import {
  cream,
  groundShadow,
  paint,
  painting,
  pink,
  saying,
  square,
  standingAt,
  swaying,
  WINDOW,
  white,
} from '#scenery';
import { drag } from '#solving';

/** How far to Grandma's left the road's middle must lie. */
const BEHIND = 140;
const ROAD_WIDTH = 240;

/** Grandma won't take a step, so the road has to cross her. */
export class vantu_kel_level34 extends StandingMarkLevel {
  grandmaNode = needs(Friend);
  roadNode!: Node;
  protected override rightStay = 2;

  override onLoad() {
    const { roadNode: road, grandmaNode: grandma } = this;
    const held = draggable(this, road, {
      y: [-130, 10],
      edge: 'setBack',
      home: false,
      front: false,
      // Within 120 of her, half the road's width, she is standing on the road, and each move
      // renews a half-second totter.
      move: () => {
        if (Math.abs(road.x - grandma.node.x) < ROAD_WIDTH / 2) grandma.feel('surprise', 0.5).act('totter', 0.5);
      },
    });
    listen(this, grandma.node, { start: () => this.only1 && grandma.refuse('cross') });
    // Waiting for the release keeps the win from firing in the middle of a drag. She stands at x
    // -10, so the road's middle must lie left of -150; a road left between that and her simply
    // stays and can be picked up again.
    this.poll(() => !held.isHeld && road.x < grandma.node.x - BEHIND && this.arrive(held));
  }

  private arrive(held: Drag) {
    this.decideWin();
    held.stop();
    // Pushes the road to -200 at least and never back to the right: released at -160 it slides to
    // -200, released at -220 it stays.
    tween(this.roadNode).to(0.4, { x: Math.min(this.roadNode.x, -200) }, pop);
    this.grandmaNode.feel('happy').act('wave');
    playFinale(this.node);
    this.playRightAction();
  }
}

const { at, block, bothSides, disc, edged, line, outlined, row, times } = paint;
const FEET = -250;
/**
 * Half of the extra 300 is more than the lowest drag position of -130, so the top end still
 * reaches 20 past the window's edge.
 */
const LENGTH = WINDOW.height + 300;
const tuft = [line('#8FC463', 5, -10, 12, -4, 0), line('#8FC463', 5, 8, 14, 4, 0)];
const daisy = [times(5, i => at(0, 0, disc(10, 0, 14, white), 1, i * 72)), disc(0, 0, 12, '#FFD966')];
const bush = edged(disc(-40, 0, 90, '#93CC74'), disc(40, 0, 90, '#93CC74'), disc(0, 26, 104, '#A2D683'));
/**
 * The remainders scatter the plants in a fixed pattern that is the same on each load. For i = 1
 * the spot is (-153, -537). Every third plant is a daisy, the rest are tufts.
 */
const lawn = painting('lawn', {}, [
  block(0, -WINDOW.height / 2, WINDOW.width, WINDOW.height, '#C3E59A'),
  times(90, i => at(((i * 397) % 1100) - 550, ((i * 263) % 1600) - 800, i % 3 ? tuft : daisy)),
  row(12, 104, x => edged(block(x, FEET - 70, 98, 150, '#EFE3CE', 14))),
  [at(-290, -10, [bush, disc(-20, 30, 18, pink), disc(30, 4, 18, pink)]), at(-230, -440, bush), at(-330, 590, bush)],
]);
const car = (icon: Picture, y: number) => picture('car', icon, square(0, y, 190), swaying(1.5, 0.3));
// The crossing is so long that it meets the pavement however far the road is dragged up or down.
const roadNode = painting(
  'road',
  { x: 220, y: -60, width: ROAD_WIDTH, height: LENGTH },
  [
    outlined(block(0, -LENGTH / 2, ROAD_WIDTH, LENGTH, '#8D8FA3')),
    bothSides(block(106, -LENGTH / 2, 6, LENGTH, cream)),
    row(4, 50, x => block(x, -340, 30, 320, white, 4)),
    block(0, 20, 200, 12, white),
    times(6, i => block(0, -450 - i * 120, 10, 70, cream, 4)),
  ],
  car(pic('oncoming-bus'), 460),
  car(pic('oncoming-taxi'), 300),
  car(pic('oncoming-automobile'), 135),
);
const grandmaNode = friend(
  'grandma',
  { animal: 'tortoise', wears: 'granny', holds: pic('shopping-bags'), feels: 'bored' },
  { x: -10, y: FEET, size: 460 },
);
/**
 * `scale` does two jobs: it is the bubble's starting size and it picks the ending. With 1 the
 * bubble shows now and vanishes at the end; with 0 it is hidden now and appears then.
 */
const says = (words: string, scale: number) =>
  saying(
    'bubble',
    { x: -150, y: 330, width: 380, height: 120, scale },
    { tail: 80, lean: 24 },
    label('words', words, { width: 340 }, { size: 36, wraps: true }),
    scale ? vanishesAtEnd() : appearsAtEnd(),
  );

export default level(
  vantu_kel_level34,
  '帮奶奶过马路。',
  { grandmaNode, roadNode },
  lawn,
  node(
    'home',
    { x: 240, y: -150, scale: 0 },
    groundShadow(0, 0, 250),
    picture('cottage', 'house-with-garden', standingAt(0, 0, 260)),
    appearsAtEnd(),
  ),
  roadNode,
  grandmaNode,
  says('我一步也走不动啦。', 1),
  says('咦，这就到了？', 0),
  rightMark({ x: 210, y: -370 }),
);

export const solve = [drag('road', { by: [-440, 0] })];
