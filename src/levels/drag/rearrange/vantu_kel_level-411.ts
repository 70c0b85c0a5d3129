/*
 * Sets up a slingshot duel with a balloon that sidesteps a single ball but cannot escape a
 * basketful. `fire` starts the balloon's dodge and then picks `shootBall` or `shootBasket` by
 * `isPair`, which `load` sets once the basket has been dropped on the pouch. After a single ball,
 * the end of the dodge calls `reload`, which brings the ball back and allows the next shot. The
 * basket shot cuts the dodge short, so nothing is reloaded.
 */
import { audio, burst, type Node, needs, node, pick, type Sound, sound, tween } from '#engine';
import { draggable, listen, onTap } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { Friend, friend } from '#puppet';
import { coral, glow, groundShadow, ink, meadow, paint, painting, square, swaying, white } from '#scenery';
import { drag, tap, wait } from '#solving';

const DODGE = 209.565;
const POUCH = { x: 0, y: -408.002 };
/**
 * Shares the pouch's height, so a fresh ball slides to the pouch in a straight level line.
 */
const BASKET = { x: 254.596, y: POUCH.y };
const BALLOON_Y = 250;

/** The balloon dodges any single ball, but not the whole basket. */
export class vantu_kel_level_411 extends vantu_kel_level_normal {
  birlNode!: Node;
  stonesNode!: Node;
  touchNode!: Node;
  largeStonesNode!: Node;
  largeStonesPosNode!: Node;
  rope0!: Node;
  rope1!: Node;
  trajectoryNode!: Node;
  xiuSound?: Sound;
  hitSound?: Sound;
  clickNode!: Node[];
  shooter = needs(Friend);
  /**
   * Locks the slingshot from the shot until the new ball lies in the pouch.
   */
  private isMove = false;
  private isPair = false;

  override start() {
    const { largeStonesNode: basket, largeStonesPosNode: pouch, gameBase } = this;
    // Plays the click on touch, apart from what the drag or tap handlers do with the same node.
    for (const each of this.clickNode) listen(this, each, { start: () => gameBase.onClickSound() });
    onTap(this, this.touchNode, () => this.fire(), { on: 'lift', when: () => !this.isMove });
    draggable(this, basket, {
      target: pouch,
      home: 0.2,
      miss: () => gameBase.showWrong(basket),
      hit: () =>
        tween(basket)
          .to(0.2, pouch.position)
          .call(() => this.load()),
    });
  }

  private load() {
    this.isPair = true;
    // The single ball gives way to the basket, and the shadow goes because the basket no longer
    // stands on the ground.
    this.stonesNode.active = this.node.child('basket shadow')!.active = false;
    // the basket now covers the pouch and takes its touches
    onTap(this, this.largeStonesNode, () => this.fire(), { on: 'lift', when: () => !this.isMove });
    this.shooter.feel('sly');
    this.birlNode.child('cheeky')!.active = false;
    this.birlNode.child('worried')!.active = true;
  }

  private fire() {
    // Set before anything else, so a second tap cannot start another shot over this one.
    this.isMove = true;
    this.setSling(false);
    audio.effect(this.xiuSound);
    // The balloon is away for 0.4 + 0.3 + 0.4 = 1.1 seconds, and `reload` takes 0.3 more, so the
    // next shot is possible after 1.4.
    tween(this.birlNode)
      .to(0.4, { x: pick([-DODGE, DODGE]) })
      .call(() => void (this.trajectoryNode.active = false))
      .wait(0.3)
      .to(0.4, { x: 0 })
      .call(() => this.reload());
    this.isPair ? this.shootBasket() : this.shootBall();
  }

  private shootBall() {
    // The ball reaches the balloon's height just as the sidestep ends, then flies on past it,
    // shrinking and fading.
    tween(this.stonesNode).to(0.4, { y: BALLOON_Y, scale: 0.6 }).to(0.2, { y: 400, scale: 0.3, opacity: 0 });
    // The flight line shows from 0.3 seconds until the dodge hides it at 0.4.
    this.after(0.3, () => {
      this.trajectoryNode.active = true;
      this.shooter.feel('angry', 1).act('stomp', 1);
    });
  }

  private shootBasket() {
    this.gameBase.decideWin();
    const basket = this.largeStonesNode;
    const balls = basket.child('balls')!.children;
    for (const [i, ball] of balls.entries()) {
      // Spreads the ten balls evenly from x -320 to 320 in three staggered heights. That is wider
      // than the dodge of about 210, so both sides are covered. The height is measured from the
      // basket, which stands at the pouch, hence the subtraction. At least two balls are needed,
      // or the division is by zero.
      const spread = { x: (i / (balls.length - 1) - 0.5) * 640, y: BALLOON_Y - POUCH.y + ((i % 3) - 1) * 90 };
      tween(ball).to(0.25, spread).by(0.3, { y: 60 });
    }
    this.after(0.25, () => {
      // Stops the dodge at 0.25 seconds, before it is complete. Otherwise its later steps would go
      // on to call `reload` in the middle of the win.
      this.birlNode.stopTweens();
      audio.effect(this.hitSound);
      burst(this.node, 'confetti', this.birlNode.position, { spread: 180, speed: 900, lasts: 3.5, gravity: 400 });
      tween(this.birlNode).to(0.1, { scale: 1.4, opacity: 0 });
      this.shooter.cheer();
      tween(basket)
        .to(0.3, { opacity: 0 })
        .call(() => this.gameBase.gameRight(1));
    });
  }

  private reload() {
    // Undoes the shrinking and fading of the last shot. The ball stays hidden if the basket was
    // loaded while that shot was still running.
    Object.assign(this.stonesNode, BASKET, { scale: 1, opacity: 255, active: !this.isPair });
    this.setSling(true);
    tween(this.stonesNode)
      .to(0.3, { x: POUCH.x })
      .call(() => void (this.isMove = false));
  }

  /**
   * One sling is shown at a time: drawn while something waits in the pouch, slack after a shot.
   */
  private setSling(isDrawn: boolean) {
    this.rope0.active = isDrawn;
    this.rope1.active = !isDrawn;
  }
}

const { arc, at, block, bothSides, curve, disc, dome, line, outlined, oval, peak, polygon, times } = paint;
const FORK = { x: 115, y: -150 };
const RUBBER = '#E8503F';

const cheeky = painting('cheeky', {}, [
  [line(ink, 7, -56, 22, -22, 16), disc(38, 20, 24, ink), line(ink, 6, 22, 48, 56, 56)],
  outlined(dome(10, -34, 40, -40, '#FFC2CE')),
  curve(ink, 6, arc(0, -12, 46, 24, 200, 340)),
]);
const worried = painting('worried', { active: false }, [
  bothSides([outlined(disc(36, 20, 54, white)), disc(34, 10, 16, ink)]),
  oval(0, -44, 34, 42, ink),
]);
const birlNode = node(
  'balloon',
  { y: BALLOON_Y },
  painting('string', { y: -120 }, line(ink, 4, 0, 0, 10, -40, -8, -80, 6, -120), swaying(10, 1.4)),
  painting('skin', {}, [
    outlined(peak(0, -136, 36, 30, coral), oval(0, 0, 206, 236, coral)),
    oval(-52, 70, 26, 42, '#FFFFFF88'),
  ]),
  cheeky,
  worried,
);

/**
 * Called twice with different widths: 52 px of ink under 40 px of wood leaves a 6 px outline on
 * each side.
 */
const limb = (color: `#${string}`, width: number) =>
  [line(color, width, 0, -470, 0, -330), bothSides(line(color, width, 0, -330, 90, -260, FORK.x, FORK.y))] as const;
/**
 * The inner shift by 300 cancels the node's own y of -300, so the wood can be drawn with the same
 * level coordinates as `FORK`.
 */
const touchNode = painting(
  'slingshot',
  { y: -300, width: 290, height: 360 },
  at(0, 300, [limb(ink, 52), limb('#C98F5A', 40)]),
);
/**
 * Draws both bands from the fork's tips to a patch at height `y`, so the drawn and the slack sling
 * differ in that number alone.
 */
const band = (y: number) => [
  bothSides([line(ink, 20, FORK.x, FORK.y - 20, 40, y), line(RUBBER, 10, FORK.x, FORK.y - 20, 40, y)]),
  outlined(oval(0, y - 10, 124, 80, '#8A5A3A')),
];
const rope0 = painting('drawn sling', {}, band(POUCH.y));
const rope1 = painting('slack sling', { active: false }, band(FORK.y - 30));
const trajectoryNode = painting(
  'flight line',
  { active: false },
  times(7, i => line(white, 12, 0, -110 + i * 60, 0, -80 + i * 60)),
);

const ball = (x: number, y: number, size: number) =>
  painting('ball', { x, y }, [
    outlined(disc(0, 0, size, '#D8EE5A')),
    bothSides(curve(white, 4, arc(size * 0.5, 0, size * 0.3, size * 0.38, 120, 240))),
  ]);
const stonesNode = ball(POUCH.x, POUCH.y, 84);
/**
 * Stacks rows of one, two, three and four balls, ten in all, at heights 118, 86, 54 and 22. The
 * wicker comes last and covers the front of the pile.
 */
const largeStonesNode = node(
  'basket',
  { ...BASKET, width: 190, height: 190 },
  node(
    'balls',
    {},
    ...[1, 2, 3, 4].flatMap(count => times(count, i => ball((i - (count - 1) / 2) * 44, 150 - count * 32, 56))),
  ),
  painting('wicker', {}, [
    outlined(polygon('#E2B074', -92, 10, 92, 10, 72, -66, -72, -66), block(0, -2, 204, 24, '#C98F5A', 12)),
    [-22, -44].map(y => line('#B98558', 5, -70, y, 70, y)),
  ]),
);
/**
 * Has no picture; it only marks where the basket must be dropped.
 */
const largeStonesPosNode = node('pouch', square(POUCH.x, POUCH.y, 140));
const shooter = friend(
  'shooter',
  { animal: 'tiger', wears: 'sportsKit', hat: 'headband', feels: 'cross', reacts: true },
  { x: -235, y: -460, size: 330 },
);
const gameBase = levelBase(vantu_kel_level_template, {});

/**
 * The basket comes after the slingshot so that it is drawn over it and, once loaded, takes the
 * taps.
 */
export default level(
  vantu_kel_level_411,
  '气球会躲，怎么才能打中？',
  {
    gameBase,
    birlNode,
    stonesNode,
    touchNode,
    largeStonesNode,
    largeStonesPosNode,
    rope0,
    rope1,
    trajectoryNode,
    shooter,
    clickNode: [largeStonesNode],
    xiuSound: sound('whoosh'),
    hitSound: sound('pop'),
  },
  gameBase,
  meadow({ variant: 3, sunless: true }),
  ...[groundShadow(0, -490, 150), groundShadow(BASKET.x, -474, 190, largeStonesNode)],
  ...[shooter, trajectoryNode, birlNode, touchNode, rope0, rope1, stonesNode, largeStonesPosNode],
  ...[glow(largeStonesNode), largeStonesNode],
  rightMark({ y: 120 }),
);

/**
 * Waits a little longer than the 0.2 seconds the basket takes to settle, since `load` runs after
 * that.
 */
export const solve = [drag('basket', { to: 'pouch' }), wait(0.3), tap('slingshot')];
/**
 * The wait outlasts the 1.4 seconds of a full shot, then the basket is dropped away from the
 * pouch.
 */
export const wrong = [tap('slingshot'), wait(1.5), drag('basket', { to: [200, 100] })];
