/*
 * A water pistol has to be stretched with two fingers before its shot can wash a sandcastle away.
 * `spread` listens on the pistol and sets `isBig` once, and the fire button reads that flag to
 * choose the outcome. Each shot is a copy of the hidden drop that flies to the castle and ends in
 * `tickle` or `washAway`. A small shot costs nothing, so the player can fire, see the crab's taunt
 * and try again.
 */
import {
  audio,
  burst,
  copy,
  type Node,
  needs,
  node,
  picture,
  point,
  type Sound,
  sound,
  type Touch,
  tween,
} from '#engine';
import { listen } from '#gestures';
import { level, rightMark, StandingMarkLevel } from '#level';
import { Friend, friend } from '#puppet';
import {
  beach,
  coral,
  groundShadow,
  ink,
  mainPill,
  mouseSign,
  paint,
  painting,
  remark,
  speakUp,
  square,
  swaying,
} from '#scenery';
import { multiTouch, tap, wait } from '#solving';

/** Two fingers that lie further apart on either axis enlarge the pistol. */
const SPREAD = 100;
const GROUND = -300;

/** The crab laughs at the little water pistol, until two fingers stretch it. */
export class vantu_kel_level355 extends StandingMarkLevel {
  boss!: Node;
  brokenBoss!: Node;
  boom!: Node;
  hero!: Node;
  shootBtn!: Node;
  bulletRoot!: Node;
  bullerPrefab!: Node;
  bulletEffect?: Sound;
  boomEffect?: Sound;
  taunt!: Node;
  otter = needs(Friend);
  /**
   * Goes from false to true once and is not reset, so the pistol keeps its size when the fingers
   * lift.
   */
  private isBig = false;

  override onLoad() {
    listen(this, this.hero, { move: touch => this.spread(touch) });
    listen(this, this.shootBtn, { end: () => this.shootBtnClick() });
  }

  /**
   * `isBig` is copied at the moment of firing, so stretching the pistol while a small drop is in
   * the air does not change that drop's result. For a big shot the win is settled before the
   * half-second flight, not on impact.
   */
  shootBtnClick() {
    if (!this.only1) return;
    const { isBig, boss } = this;
    if (isBig) this.decideWin();
    const bullet = this.bulletRoot.addChild(copy(this.bullerPrefab));
    // The template is inactive and so is its copy, hence `active: true`. The pistol's position
    // fits because the drops' parent sits at the origin.
    Object.assign(bullet, this.hero.position, { active: true, scale: isBig ? 2 : 1 });
    this.playBtnSound();
    audio.effect(this.bulletEffect);
    // The castle is anchored at its top, so half its height is subtracted to hit the middle: 80 -
    // 190 gives -110.
    tween(bullet)
      .to(0.5, { x: boss.x, y: boss.y - boss.height / 2 })
      .call(() => (isBig ? this.washAway() : this.tickle(bullet)))
      .remove();
  }

  /**
   * Compares the gap between the fingers now, not how much it has grown, so fingers that land wide
   * apart count on their first move. In the solution the gap goes from 60 to 200 and passes
   * `SPREAD` on the way. With one finger `b` is missing and nothing happens.
   */
  private spread({ fingers: [a, b] }: Touch) {
    if (!this.only1 || this.isBig || !a || !b) return;
    if (Math.max(Math.abs(a.point.x - b.point.x), Math.abs(a.point.y - b.point.y)) <= SPREAD) return;
    this.isBig = true;
    tween(this.hero).to(0.5, { scale: 2 });
    audio.effect(sound('boing'));
    this.otter.feel('sly');
  }

  /**
   * A small drop may still land after a big one has been fired, and the guard keeps the taunt out
   * of the win.
   */
  private tickle(bullet: Node) {
    if (!this.only1) return;
    burst(this.node, 'water', bullet.position);
    speakUp(this.taunt);
    this.otter.feel('cross', 1);
  }

  /**
   * The castle is swapped for the heap at 0.15, when the splash is at its largest and hides the
   * change. The splash is gone at 1.15, which leaves half a second before the mark.
   */
  private washAway() {
    this.after(1.65, () => this.playRightAction());
    audio.effect(this.boomEffect);
    this.otter.feel('laugh');
    this.boom.stopTweens();
    tween(this.boom)
      .set({ scale: 1, opacity: 255, active: true })
      .to(0.15, { scale: 1.5 })
      .call(() => {
        this.boss.active = false;
        this.brokenBoss.active = true;
      })
      .to(1, { opacity: 0 });
  }
}

const { arch, at, block, bothSides, dome, inked, line, merged, outlined, polygon, row, times } = paint;
const SAND = '#EBC27A';
const CASTLE = { x: -175, height: 380 };
const tower = (width: number, height: number) =>
  inked(
    merged(
      block(0, 0, width, height, SAND, 6),
      row(3, width * 0.38, x => block(x, height - 6, width * 0.24, 30, SAND, 4)),
    ),
  );
/**
 * With `anchorY` 1 the node's y is the top of the castle, so the drawing is shifted down by the
 * full height to stand on the ground.
 */
const boss = painting(
  'castle',
  { ...CASTLE, y: GROUND + CASTLE.height, width: 340, anchorY: 1 },
  at(0, -CASTLE.height, [
    tower(150, 350),
    tower(230, 170),
    bothSides(at(125, 0, [tower(90, 240), arch(0, 150, 26, 46, '#A87C50')])),
    [outlined(arch(0, 0, 84, 120, '#A87C50')), arch(0, 240, 36, 60, '#A87C50')],
  ]),
  picture('crab', 'crab', square(0, 48, 140), swaying(6, 0.8)),
);
const brokenBoss = painting(
  'heap',
  { x: CASTLE.x, y: GROUND, active: false },
  [
    paint.oval(0, 0, 390, 70, '#9ADBF2'),
    [line(ink, 6, 90, 60, 124, 170), outlined(polygon(coral, 124, 170, 174, 130, 111, 126))],
    inked(merged(dome(-30, 0, 270, 120, SAND), dome(80, 0, 170, 76, SAND))),
  ],
  picture('crab', 'crab', square(-30, 160, 140), swaying(10, 0.5)),
  picture('stars', 'dizzy', square(-30, 250, 80)),
);
/** One area: several would show their outlines through each other while it fades. */
const splash = outlined({
  color: '#9ADBF2',
  points: times(144, i => point.turned({ x: 0, y: 120 + 25 * Math.cos((i * Math.PI) / 8) }, i * 2.5)),
});
/**
 * The outline's 144 points at 2.5 degrees make one full turn. The radius swings between 95 and 145
 * every 16 points, which gives nine lobes.
 */
const boom = painting('splash', { x: CASTLE.x, y: GROUND + 190, active: false }, splash);
const hero = node('pistol', square(150, -120, 200), picture('toy', 'water-pistol', square(-14, 8, 130)));
const bullerPrefab = picture('drop', 'droplet', { ...square(0, 0, 56), angle: -90, active: false });
/**
 * Listed before the pistol in the scene, so a new drop comes out from underneath it.
 */
const bulletRoot = node('drops', {}, bullerPrefab);
const otter = friend(
  'otter',
  { animal: 'otter', wears: 'swimRing', hands: 'holdthing', looks: 'left' },
  { x: 255, y: GROUND - 10, size: 430 },
);
const shootBtn = mainPill('fire', '发射', { y: -420 });
const taunt = remark('taunt', '哈哈，好痒！', { x: -160, y: 300, width: 340, height: 100 }, 'below');

export default level(
  vantu_kel_level355,
  '水枪太小，冲不倒沙堡。',
  {
    boss,
    brokenBoss,
    boom,
    hero,
    shootBtn,
    bulletRoot,
    bullerPrefab,
    taunt,
    otter,
    bulletEffect: sound('swish'),
    boomEffect: sound('splash'),
  },
  beach({ variant: 4, horizon: -120, bare: true }),
  groundShadow(CASTLE.x, GROUND, 390),
  boss,
  brokenBoss,
  otter,
  bulletRoot,
  hero,
  boom,
  taunt,
  shootBtn,
  rightMark({ x: 20, y: 200 }),
  mouseSign(),
);

export const solve = [
  multiTouch(
    [
      [120, -120],
      [50, -120],
    ],
    [
      [180, -120],
      [250, -120],
    ],
  ),
  wait(0.5),
  tap('fire'),
];
