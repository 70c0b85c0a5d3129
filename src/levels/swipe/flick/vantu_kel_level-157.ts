/*
 * Sends a dolphin under water to fetch a ball after a downward swipe on its touch area. The swipe
 * calls dive, which starts the down_up animation and two timers, one for the second splash and one
 * for gameRight. The timers don't listen to the animation: they agree with it because the
 * keyframes use the same moments, so the two have to be changed together. A miss just makes the
 * trainer shrug.
 */
import {
  always,
  audio,
  burst,
  float,
  keys,
  type Node,
  needs,
  node,
  once,
  picture,
  Skeletal,
  Skeleton,
  type Sound,
  shape,
  skeletal,
  smooth,
  sound,
  wobble,
} from '#engine';
import { onSwipe } from '#gestures';
import { ClassicLevel, level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { openSky, paint, painting, pink, square, WINDOW, water, white, wood } from '#scenery';
import { swipe } from '#solving';

/**
 * Both values also stand in the list of moments inside during: 2.3 is the surfacing and 3.5 the
 * end, which is the length of down_up as well.
 */
const SECONDS = { underWater: 2.3, inAll: 3.5 };

/** The ball has sunk: swipe the dolphin down, and it dives for it. */
export class vantu_kel_level_157 extends ClassicLevel {
  /** The dolphin's touch area. */
  girlNode!: Node;
  womanBodyArmature = needs(Skeleton);
  sinkingSound!: Sound;
  trainer = needs(Friend);
  minLength = 50;
  protected override winTimes = { start: 0, before: 0.2, after: 2 };

  override start() {
    onSwipe(this, this.girlNode, {
      way: 'down',
      min: this.minLength,
      start: () => this.onBtnSound(),
      hit: () => this.dive(),
      miss: () => this.trainer.act('shrug'),
    });
  }

  private dive() {
    this.decideWin();
    this.womanBodyArmature.play('down_up', 1);
    this.trainer.feel('amazed');
    this.splash();
    // The first splash comes as the dive starts, the second when the dolphin breaks the surface on
    // its way up.
    this.after(SECONDS.underWater, () => this.splash());
    this.after(SECONDS.inAll, () => this.gameRight());
  }

  private splash() {
    audio.effect(this.sinkingSound);
    burst(this.node, 'water', { x: this.girlNode.x, y: SURFACE });
  }
}

const { block, disc, dome, line, outlined, oval, row } = paint;
/**
 * The water line. Splashes, depths, veil, waves, jetty and trainer are placed from it, so they
 * move together when it changes.
 */
const SURFACE = 20;
const DOLPHIN = { x: 130, y: 70 };

/** Values at the moments of the dive: start, head down, bottom, turn, surface, top of the leap, end. */
const during = (...values: number[]) =>
  values.map((value, i) => [[0, 0.4, 1.2, 1.6, 2.3, 2.8, 3.5][i]!, value, smooth] as const);
/**
 * Each during call gives seven values, one per moment; an eighth would have no time to go with it.
 * The ball's y stays 0 up to 1.2 seconds, when the dolphin is down at -310, and the ball rises
 * from there with it.
 */
const swimming = new Skeletal(
  [picture('dolphin', 'dolphin', square(0, 0, 360)), picture('ball', 'volleyball', square(-150, -470, 130))],
  {
    idle: always(2.4, float('dolphin', 14), wobble('dolphin', 4)),
    down_up: once(
      SECONDS.inAll,
      keys('dolphin', {
        x: during(0, 0, -50, -50, 0, 0, 0),
        y: during(0, -40, -310, -340, -60, 90, 0),
        angle: during(0, 60, 60, 0, -40, -30, -25),
      }),
      keys('ball', {
        x: during(0, 0, 0, -60, 30, 20, 10),
        y: during(0, 0, 0, 130, 570, 770, 640),
        angle: during(0, 0, 0, 40, 200, 400, 720),
      }),
    ),
  },
);
const armature = skeletal('swimmer', swimming, DOLPHIN, { animation: 'idle' });
/**
 * Separate from the picture, so the target holds still while the dolphin floats in its idle
 * animation. At 400 it is also a little larger than the picture's 360.
 */
const touchArea = node('dolphin area', square(DOLPHIN.x, DOLPHIN.y, 400));
/**
 * With anchorY 1 the shape hangs down from the water line: a height of 520 reaches from 20 to
 * -500, one of 340 to -320.
 */
const below = (height: number) => ({ y: SURFACE, width: WINDOW.width, height, anchorY: 1 });
const depths = shape('depths', below(520), { fill: { from: water, to: '#55B4E0' } });
const sea = painting('sea', {}, [
  dome(0, -950, 2600, 520, '#F3DFA8'),
  [-330, -290, 250, 300].map((x, i) =>
    line('#5DBB8A', 20, x, -470, x - 16, -400, x + 14, -330, x - 8, -280 + (i % 2) * 60),
  ),
  paint.star(170, -490, 70, pink),
  [0, 1, 2].map(i => disc(-20 + (i % 2) * 26, -300 + i * 70, 22 + i * 6, `${white}88`)),
]);
/** Tints what dips into the water. It ends above the ball, which answers a touch. */
const veil = shape('veil', below(340), { fill: { from: `${water}88`, to: `${water}00` } });
const waves = painting(
  'waves',
  { y: SURFACE },
  row(14, 90, x => oval(x, 0, 100, 22, '#D8F2FC')),
);
const jetty = painting(
  'jetty',
  { x: -330, y: SURFACE },
  outlined(
    row(2, 220, x => block(x, -480, 34, 520, paint.darker(wood, 0.2), 8)),
    block(-80, 30, 520, 40, wood, 12),
  ),
);
/**
 * The jetty's deck spans 50 to 90 in the scene, so feet at 20 + 66 = 86 stand on its planks.
 */
const trainer = friend(
  'trainer',
  { animal: 'penguin', wears: 'sailor', feels: 'sad', reacts: true },
  { x: -245, y: SURFACE + 66, size: 300 },
);

export default level(
  vantu_kel_level_157,
  '让海豚潜个水。',
  { girlNode: touchArea, womanBodyArmature: armature, sinkingSound: sound('splash'), trainer },
  openSky({ variant: 12 }),
  depths,
  sea,
  jetty,
  trainer,
  armature,
  veil,
  waves,
  touchArea,
  rightMark({ y: -230 }),
);

export const solve = [swipe('swimmer > dolphin', { by: [0, -140] })];
