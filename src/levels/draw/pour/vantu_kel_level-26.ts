/*
 * Lays out a level where hearts fall from a cloud to the left of a jar. The scene is made of node
 * specs at module level, and some of them also go to the script as its fields. While the game
 * runs, a timer keeps asking for more hearts at the x of `startPosNode`. `celebrate` swaps the
 * solid open lid for the painted closed jar, then clears the lines and lets the hearts shrink
 * away.
 */
import { ClipPlayer, type Node, needs, node, part, pic, picture, tween } from '#engine';
import { level, rightMark } from '#level';
import { lineSheet } from '#lines';
import { Body, BoxCollider } from '#physics';
import { friend } from '#puppet';
import {
  breathing,
  coral,
  counter,
  farm,
  fillBar,
  groundShadow,
  paint,
  painting,
  pink,
  square,
  swaying,
  white,
} from '#scenery';
import { stroke, wait } from '#solving';
import { container } from './kit/container';
import { HeartRain, heartPrefab } from './kit/HeartRain';
import { glassJar } from './kit/jar';

/** No new hearts come while more than these are in play. */
const MOST_IN_PLAY = 80;

/** Granny wants to make jam of the hearts, but the cloud rains beside her jar. */
export class vantu_kel_level_26 extends HeartRain {
  /** The open lid. */
  cap = needs(Body);
  /** The closed jar. */
  cap1!: Node;
  wenhaos = needs(ClipPlayer);
  protected readonly heartsToWin = 24;

  override onEnable() {
    super.onEnable();
    this.cap.node.active = true;
    this.cap1.active = false;
  }

  protected initLoveBallGenerate() {
    this.every(0.1, () => {
      // The test is `<=`, so a tick that finds exactly 80 hearts in play still scatters, while one
      // that finds 81 does nothing and leaves it to the next tick.
      if (this.isGame && this.hearts.inPlay.size <= MOST_IN_PLAY) this.scatter(2, this.startPosNode.x, 100);
    });
  }

  protected celebrate() {
    this.cap.node.active = false;
    this.cap1.active = this.wenhaos.node.active = true;
    // `set` puts the jar at opacity 0 first, so it fades in over 0.4 s instead of popping up at
    // full strength.
    tween(this.cap1).set({ opacity: 0 }).to(0.4, { opacity: 255 });
    this.cleanAllLine();
    this.cleanAllBall();
  }

  cleanAllBall() {
    for (const heart of this.hearts.inPlay) {
      // With its body off, the heart is no longer moved by the physics while it shrinks.
      heart.get(Body)!.enabled = false;
      tween(heart)
        .to(0.5, { scale: 0 })
        .call(() => {
          // The heart goes back only after its half second of shrinking, so this loop never
          // changes `inPlay` while walking it. Its body is switched on again so that it can fall
          // the next time it is used.
          this.hearts.takeBack(heart);
          heart.get(Body)!.enabled = true;
        });
    }
  }
}

const JAR = { x: 100, y: -430, width: 240, height: 220 };
const { at, block, bothSides, disc, oval, outlined, row } = paint;
const lid = [outlined(block(0, -16, 270, 32, coral, 10)), row(6, 42, x => disc(x, 0, 12, white))];
/**
 * Half of the 270 px lid, turned by 84 degrees, reaches about 134 px down from its middle at y
 * -78. Its lower end is thus near -212, level with the jar's rim at -210.
 */
const cap = painting('cap', { x: JAR.x + 142, y: JAR.y + JAR.height + 132, angle: 84, width: 270, height: 32 }, lid);
/**
 * The fixed body makes the open lid a wall on the jar's right side. This one spec serves both as
 * the `cap` field and as the node in the scene.
 */
const openLid = { ...cap, parts: [...cap.parts, part(Body, { kind: 'static' }), part(BoxCollider)] };
const cap1 = painting(
  'cap1',
  { x: JAR.x, y: JAR.y },
  [block(0, 4, 232, 196, pink, 20), outlined(oval(0, 100, 150, 120, white)), at(0, JAR.height + 12, lid)],
  picture('label', 'sparkling-heart', square(0, 98, 90)),
  picture('bow', 'ribbon', square(0, JAR.height + 56, 110)),
);
const spare = painting(
  'spare jar',
  { x: 305, y: -400 },
  outlined(block(0, 0, 90, 100, '#E4F4FB', 18), block(0, 96, 76, 16, '#E4F4FB', 6)),
);
const wenhaos = picture('wenhaos', 'red-question-mark', { ...square(305, -230, 90), active: false }, swaying(14, 0.8));
const cloud = node(
  'cloud',
  { x: -215, y: 330 },
  breathing(1.2),
  painting('fluff', {}, [
    paint.inked(
      paint.merged(oval(0, -10, 290, 100, '#FFD9E3'), disc(-55, 25, 110, '#FFD9E3'), disc(40, 25, 125, '#FFD9E3')),
    ),
    bothSides([paint.curve('#493222', 6, paint.arc(36, 5, 13, 12, 0, 180)), disc(68, -14, 24, pink)]),
    paint.curve('#493222', 6, paint.arc(0, -14, 16, 14, 180, 360)),
  ]),
);
const startPosNode = node('start', { x: -215, y: 320 });
const loveBallLayer = node('hearts');
const meter = fillBar(
  'meter',
  { x: JAR.x + 15, y: -472, width: 230, height: 40 },
  { fill: pink, icon: pic('growing-heart') },
);
const { sheet, fields } = lineSheet();

export default level(
  vantu_kel_level_26,
  '把爱心装满！',
  {
    ...fields,
    loveBall: heartPrefab(pic('growing-heart'), 56),
    startPosNode,
    loveBallLayer,
    cap: openLid,
    cap1,
    wenhaos,
    meter,
  },
  ...container({ x: JAR.x, y: JAR.y + JAR.height / 2 - 10, width: JAR.width - 20, height: JAR.height - 20 }),
  farm({ variant: 2, bare: true }),
  friend('granny', { animal: 'sheep', wears: 'granny', feels: 'think', reacts: true }, { x: -215, y: -440, size: 440 }),
  counter({ y: -330, depth: 170 }),
  groundShadow(JAR.x, JAR.y - 6, 300),
  spare,
  ...glassJar(JAR, loveBallLayer, cap1),
  openLid,
  startPosNode,
  cloud,
  wenhaos,
  meter,
  sheet,
  rightMark({ x: -60, y: 90 }),
);

/**
 * The stroke passes under the cloud at x -215 and drops 320 px over 355. It ends at x 10, within
 * the jar's span of -20 to 220 and 60 px above its rim.
 */
export const solve = [stroke([-345, 170], [10, -150]), wait(4)];
