/*
 * The player drags a sight over the scene and fires the single shot with a button.
 * onBtnShootClick() sorts the shot into three outcomes: the balloon leads to shower() and the win,
 * a monster fades before fail(), and empty air goes straight to fail(). The number of shots left
 * gates both aiming and firing, and load() keeps it equal to the number on the tank. After a
 * failure the level restores itself for another try.
 */
import {
  audio,
  box,
  burst,
  ClipPlayer,
  clip,
  evenly,
  Label,
  label,
  type Node,
  needs,
  node,
  type Point,
  part,
  picture,
  type Sound,
  shape,
  smooth,
  sound,
  track,
  tween,
} from '#engine';
import { clicks, draggable } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import {
  groundShadow,
  ink,
  leaf,
  lilac,
  mainPill,
  paint,
  painting,
  pink,
  square,
  street,
  swaying,
  white,
  wood,
} from '#scenery';
import { drag, tap, wait } from '#solving';

/** Three muddy monsters and one squirt of water: the balloon above them holds enough for all. */
export class vantu_kel_level_190 extends vantu_kel_level_base {
  frontSight!: Node;
  /** The right targets. */
  booms!: Node[];
  lblZiDanNum = needs(Label);
  monsters!: Node[];
  shootSound!: Sound;
  boomSound!: Sound;
  gun!: Node;
  /** Shots left. */
  private zidan = 1;
  /**
   * Where the sight returns after a failed shot.
   */
  private frontSightStartPos: Point = { x: 0, y: 0 };
  /** The monster that the last shot has hit. */
  private beShoot?: Node;

  override start() {
    this.frontSightStartPos = this.frontSight.position;
    this.regTouchEvent(this.node, () => this.onClickSound());
    // The whole level is the handle, so the sight can be moved without being touched itself. Once
    // the shot is spent it stays put until fail() reloads.
    draggable(this, this.frontSight, { handle: this.node, home: false, when: () => this.zidan > 0 });
    this.load(1);
  }

  onBtnShootClick() {
    // Two locks: the shot count blocks a second press from the moment of firing, and isGame blocks
    // it while the wrong mark is up.
    if (!this.isGame || this.zidan < 1) return;
    audio.effect(this.shootSound);
    this.load(this.zidan - 1);
    this.shakeNode(this.gun);
    burst(this.node, 'water', this.frontSight.position);
    // Only the sight's own point counts, not the area of its picture.
    const isAimedAt = (target: Node) => box.holds(target.plainBox(), this.frontSight.toWorld());
    // The balloon is tried before the monsters. It covers x -30 to 210 and y 115 to 375, so a
    // sight at (150, 300) wins.
    if (this.booms.some(isAimedAt)) return this.shower();
    // Written anew by each shot that misses the balloon, even with undefined, so fail() does not
    // restore a monster from an earlier try.
    this.beShoot = this.monsters.find(isAimedAt);
    if (!this.beShoot) return this.fail();
    tween(this.beShoot)
      .to(0.3, { opacity: 0 })
      .wait(0.2)
      .call(() => this.fail());
  }

  /**
   * Change the count through here, or the tank will show a different number from the one that is
   * checked.
   */
  private load(shots: number) {
    this.zidan = shots;
    this.lblZiDanNum.text = shots;
  }

  private shower() {
    this.gameRight(1);
    this.node.get(ClipPlayer)!.play();
    audio.effect(this.boomSound);
    this.after(0.6, () => {
      for (const monster of this.monsters) burst(monster, 'stars');
    });
  }

  /**
   * Both timers start together: the mark comes after 0.5 s and the new try after 1.5 s. In
   * between, isGame is off for one second.
   */
  private fail() {
    this.after(0.5, () => {
      this.showWrong();
      this.isGame = false;
    });
    this.after(1.5, () => {
      // A monster that was hit has faded to 0 and must be made visible again; after a shot into
      // empty air there is none.
      if (this.beShoot) this.beShoot.opacity = 255;
      this.load(1);
      this.isGame = true;
      this.frontSight.position = this.frontSightStartPos;
    });
  }
}

const { arc, block, curve, outlined } = paint;
/**
 * The last x equals the first, so the endless stroll repeats without a jump. The empty path stands
 * for the node that holds the player, here the crowd.
 */
const stroll = clip('stroll', {
  tracks: [track('', evenly(5, { x: [-25, 25, -25] }, smooth))],
  times: Number.POSITIVE_INFINITY,
});
/**
 * The monsters stand at x -225, 0 and 225. Each sways with a different second value (0.9, 1.05,
 * 1.2), so they are not in step.
 */
const monsters = [pink, leaf, lilac].map((color, i) =>
  node(
    `monster ${i}`,
    { x: (i - 1) * 225, y: -130, width: 190, height: 210 },
    groundShadow(0, -100, 170),
    picture('body', 'stroller', { color }, swaying(6, 0.9 + i * 0.15), picture('mud', 'stroller-mud')),
  ),
);
const balloon = picture('balloon', 'water-bomb', { x: 90, y: 245, width: 240, height: 260 }, swaying(3));
/**
 * Three rows of seven drops, nudged by remainders so that they form no grid. Drop 9 is in column 2
 * of row 1: x is -100 + 0 and y is 90 + 40 = 130.
 */
const rain = node(
  'rain',
  { opacity: 0 },
  ...paint.times(21, i =>
    picture(
      `drop ${i}`,
      'droplet',
      square(((i % 7) - 3) * 100 + (i % 3) * 14, Math.floor(i / 7) * 90 + (i % 2) * 40, 80),
    ),
  ),
);
/**
 * Each track names its target by path from the level's node, such as "crowd/monster 0/body/mud".
 * Renaming or regrouping those nodes breaks the wash.
 */
const wash = clip('wash', {
  tracks: [
    track('balloon', evenly(0.15, { scale: [1, 1.5], opacity: [255, 0] })),
    track('sight', evenly(0.15, { opacity: [255, 0] })),
    track('rain', evenly(0.9, { y: [180, -260], scaleX: [0.3, 1, 1, 1], opacity: [255, 255, 255, 0] })),
    ...monsters.map(({ name }) =>
      track(`crowd/${name}/body/mud`, evenly(0.8, { opacity: [255, 255, 0], y: [0, 0, -40] })),
    ),
  ],
});
const gun = picture('pistol', 'water-pistol', { ...square(-190, -385, 240), scaleX: -1, angle: 25 });
const shots = label('shots', 1, { x: 28 }, { size: 56 });
const sight = picture('sight', 'pistol-sight', { x: -200, y: 110 });

export default level(
  vantu_kel_level_190,
  '只有一发水弹，射中气球。',
  {
    frontSight: sight,
    booms: [balloon],
    lblZiDanNum: shots,
    monsters,
    shootSound: sound('swish'),
    boomSound: sound('splash'),
    gun,
  },
  part(ClipPlayer, { clips: [wash] }),
  street({ variant: 2, horizon: -120 }),
  painting('line', { y: 420 }, [curve(ink, 5, arc(90, 0, 700, 50, 180, 360))]),
  balloon,
  node('crowd', {}, part(ClipPlayer, { clips: [stroll], playsOnLoad: true }), ...monsters),
  rain,
  painting('stall', { y: -900 }, [
    outlined(block(0, 0, 1400, 610, wood), block(0, 0, 1400, 400, white)),
    paint.row(9, 150, x => block(x, 0, 75, 397, paint.lighter(pink, 0.6))),
  ]),
  gun,
  shape(
    'tank',
    { x: 190, y: -340, width: 150, height: 84 },
    { fill: white, line: ink, radius: 42 },
    picture('drop', 'droplet', square(-28, 0, 60)),
    shots,
  ),
  mainPill('shoot', '发射', { x: 190, y: -440, width: 280 }, {}, clicks(vantu_kel_level_190, 'onBtnShootClick')),
  sight,
  rightMark({ x: 90, y: 220 }),
);

export const solve = [drag('sight', { to: 'balloon' }), tap('shoot')];
/**
 * The 2.1 s outlast the monster's fade (0.5 s) and the reload (1.5 s), after which the level is
 * ready again.
 */
export const wrong = [drag('sight', { to: 'monster 1' }), tap('shoot'), wait(2.1)];
