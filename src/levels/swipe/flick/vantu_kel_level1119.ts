/*
 * Downward drags over the booth fold away one cloth after another, and the third pull uncovers the
 * rabbit and wins. A single counter drives this: it picks the cloth to fold, the node to show
 * behind it and the moment of the reveal. A short lock after each pull keeps one drag from
 * stripping everything at once. Meanwhile an opening animation drops a hat over the first rabbit
 * and leaves a hat that can be tapped as a wrong answer. The order of the node arrays and of the
 * scene's layers is part of the logic.
 */
import { burst, type Color, label, type Node, needs, node, type Point, picture, point, tween } from '#engine';
import { clicks, isSwipe, listen } from '#gestures';
import { level, rightMark, StandingMarkLevel } from '#level';
import { Friend, friend } from '#puppet';
import {
  beckoning,
  blue,
  coral,
  groundShadow,
  ink,
  paint,
  painting,
  square,
  sun,
  swaying,
  theatre,
  white,
} from '#scenery';
import { type Exceptions, repeat, swipe, tap, wait } from '#solving';

/**
 * Pulls needed to win, and also the index of the stars in breastNode.
 */
const CLOTHS = 3;
const SHORTEST_PULL = 2;
/**
 * Longer than the 0.25 s that a cloth takes to fold.
 */
const SECONDS_LOCKED = 0.3;
/** The code of the button that is no wrong answer. */
const HARMLESS = 2;
const HAT_DROP = 150;

/** The rabbit vanishes under the hat, and waits behind the three cloths of the magic booth. */
export class vantu_kel_level1119 extends StandingMarkLevel {
  touchNode!: Node;
  /** The booth; its first child is the front cloth. */
  girlNode!: Node;
  /** The second cloth, the third, the lit inside and its stars. */
  breastNode!: Node[];
  /** The hat that flies, and the one that lies where it landed. */
  hatNode!: Node[];
  /** The rabbit that vanishes, and the one in the booth. */
  rabbitNode!: Node[];
  /** The tips of the ears that show above the cloths. */
  ears!: Node;
  magician = needs(Friend);
  protected override quakes = false;
  protected override tellsIdle = false;
  /**
   * Cloths pulled so far, from 0 to CLOTHS.
   */
  private count = 0;
  /**
   * True during the lock after a pull.
   */
  private isPlaying1 = false;
  private isMoving = false;
  private startPos: Point = { x: 0, y: 0 };

  override onLoad() {
    // Touches count from the start, even while the hat is still in the air.
    this.setTouch(this.touchNode);
    const [hat, landedHat] = this.hatNode as [Node, Node];
    const rabbit = this.rabbitNode[0]!;
    // The hat stops 150 px above the rabbit and then falls by the same 150, so it ends exactly at
    // the rabbit's position, 1.2 s after loading.
    tween(hat)
      .wait(0.5)
      .to(0.5, point.add(rabbit.position, { x: 0, y: HAT_DROP }))
      .by(0.2, { y: -HAT_DROP })
      .call(() => {
        this.clickMusic();
        rabbit.active = hat.active = false;
        // The landed hat is a node of its own with a button. It takes over the place of the flying
        // one and can't be tapped before this.
        Object.assign(landedHat, hat.position, { active: true });
        burst(this.node, 'stars', hat.position);
        // Three quick pulls need little more than two locks of 0.3 s, so the game can be won
        // before the hat lands; the magician then keeps his cheer.
        if (!this.isEnd) this.magician.feel('sweat').act('point');
      });
  }

  override takesMoves() {
    return !this.isEnd && !this.isPlaying1;
  }

  /** The start point outlasts a pull, so one long drag goes on pulling after each lock. */
  setTouch(area: Node) {
    listen(this, area, {
      start: touch => {
        if (!this.takesMoves()) return;
        this.isMoving = true;
        this.startPos = touch.point;
      },
      move: touch => {
        // y grows upwards, so start minus current is the way down: 3 px is enough, 2 px is not.
        if (!this.takesMoves() || !this.isMoving || this.startPos.y - touch.point.y <= SHORTEST_PULL) return;
        // With a minimum of 0 the length is left to the check above, and this one judges the
        // direction.
        if (isSwipe({ start: this.startPos, point: touch.point }, { way: 'down', min: 0 })) this.pull();
      },
      end: () => {
        if (this.takesMoves()) this.isMoving = false;
      },
    });
  }

  onBtn({ node: button }: { node: Node }, data: string | number) {
    // The buttons pass their code as text, hence the conversion. Hat "1" and sleeve "3" count as
    // wrong, the plinth's "2" does nothing.
    if (!this.isEnd && Number(data) !== HARMLESS) this.playWrongAction(this.node, button.position);
  }

  private pull() {
    // Locked at once, or the next move event of the same drag would take another cloth.
    this.isPlaying1 = true;
    this.after(SECONDS_LOCKED, () => void (this.isPlaying1 = false));
    this.clickMusic();
    // With count 0 the index is -1, which finds nothing and falls back to the front cloth; 1 gives
    // the second cloth and 2 the third.
    const cloth = this.breastNode[this.count - 1] ?? this.girlNode.child(0)!;
    tween(cloth).to(0.25, { scaleY: 0 }).hide();
    // Reads the index before raising it: the pulls show the second cloth, the third and then the
    // light. After the last one count is 3, which leads to reveal().
    this.breastNode[this.count++]!.active = true;
    if (this.count === CLOTHS) this.reveal();
    else this.magician.feel('surprise', 0.8);
  }

  private reveal() {
    // The win is decided before the show; playRightAction() follows after two hops of 0.2 s each.
    this.decideWin();
    this.breastNode[CLOTHS]!.active = true;
    this.ears.active = false;
    this.magician.cheer();
    burst(this.node, 'confetti', { x: BOOTH.x, y: 100 });
    tween(this.rabbitNode[1]!)
      .show()
      .repeat(2, hop => hop.by(0.1, { y: 50 }).by(0.1, { y: -50 }))
      .call(() => this.playRightAction());
  }
}

const BOOTH = { x: 130, y: -290 };
const { block, darker, disc, line, outlined, polygon, row, star } = paint;
const PLUM = '#7A55A8';

/** It hangs from a rod with a handle, a little below the roof, and gathers at the floor. */
const cloth = (number: number, color: Color, active: boolean) =>
  painting(
    `cloth ${number}`,
    { active },
    [
      outlined(block(0, 0, 330, 450, color, 6)),
      row(4, 88, x => line(darker(color, 0.14), 8, x, 20, x, 420)),
      outlined(block(0, 438, 350, 24, '#F4E3C1', 12), star(0, 160, 190, white)),
      [line(ink, 14, 0, 440, 0, 390), outlined(disc(0, 362, 70, sun), disc(0, 362, 34, color))],
      [300, 274].map(y => line(white, 11, -28, y + 14, 0, y - 8, 28, y + 14)),
    ],
    label('number', number, { y: 158 }, { size: 60 }),
  );
/**
 * The numbers count down from 3 as the cloths go. Just the front one starts active; pull()
 * switches on the others.
 */
const [front, second, third] = [cloth(3, coral, true), cloth(2, blue, false), cloth(1, '#6FBF6A', false)];
const light = painting('light', { active: false }, polygon('#FFF0B3', -40, 540, 40, 540, 165, 0, -165, 0));
const stars = painting(
  'stars',
  { y: 380, active: false },
  outlined(star(-105, 0, 64, sun), star(0, 70, 80, sun), star(105, 0, 64, sun)),
  beckoning(0.15, 0.5),
);
const inside = painting(
  'inside',
  { ...BOOTH, width: 400, height: 570, anchorY: 0 },
  outlined(block(0, -10, 400, 580, PLUM, 12), block(0, 0, 336, 545, '#40305E')),
  light,
  stars,
);
const roof = painting(
  'roof',
  { y: 545 },
  outlined(polygon(PLUM, -215, 20, 215, 20, 0, 130), block(0, 0, 440, 36, sun, 18), star(0, 74, 56, sun)),
);
const plinth = painting(
  'plinth',
  { y: -45, width: 440, height: 90 },
  outlined(
    block(0, -45, 440, 90, PLUM, 14),
    row(5, 80, x => star(x, 0, 44, sun)),
  ),
  clicks(vantu_kel_level1119, 'onBtn', { text: `${HARMLESS}` }),
);
/**
 * The front cloth must stay the first child, because pull() looks for it there.
 */
const girlNode = node('booth', BOOTH, front, roof, plinth);
const ears = painting(
  'ears',
  { y: 400 },
  paint.bothSides(
    paint.at(22, 0, [outlined(paint.oval(0, 56, 44, 140, white)), paint.oval(0, 66, 18, 90, '#FFB9C9')], 1, -10),
  ),
  swaying(7, 1.3),
);
/**
 * Centred on y 0, it reaches down to the booth's floor at -290, where the plinth and its own
 * button begin.
 */
const touchNode = node('cloths', { x: BOOTH.x, y: 0, width: 400, height: 580 });
const rabbitNode = [
  picture('first rabbit', 'rabbit', square(-165, -410, 130)),
  picture('rabbit', 'rabbit', { ...square(BOOTH.x, -150, 310), active: false }),
];
const hatNode = [
  picture('flying hat', 'top-hat', square(-230, 150, 170)),
  picture(
    'hat',
    'top-hat',
    { ...square(0, 0, 170), active: false },
    clicks(vantu_kel_level1119, 'onBtn', { text: '1' }),
  ),
];
const magician = friend(
  'magician',
  { animal: 'fox', wears: 'magician', hat: undefined, feels: 'proud', reacts: true },
  { x: -232, y: -310, size: 420 },
);

/**
 * The layers run from back to front: lit inside, ears, rabbit, third cloth, second, front. This is
 * why the booth is split into several nodes at the same place.
 */
export default level(
  vantu_kel_level1119,
  '把兔子变出来。',
  { touchNode, girlNode, breastNode: [second, third, light, stars], hatNode, rabbitNode, ears, magician },
  theatre({ variant: 3 }),
  groundShadow(BOOTH.x, -380, 480),
  inside,
  node('behind the cloths', BOOTH, ears),
  rabbitNode[1]!,
  node('back cloths', BOOTH, third, second),
  girlNode,
  magician,
  node('sleeve', { x: -250, y: -100, width: 170, height: 380 }, clicks(vantu_kel_level1119, 'onBtn', { text: '3' })),
  groundShadow(-165, -470, 160),
  rabbitNode[0]!,
  ...hatNode,
  touchNode,
  rightMark({ x: -190, y: 290 }),
);

export const exceptions: Exceptions = { shortDragWins: 'A cloth comes off at the slightest pull.' };
export const solve = repeat(CLOTHS, swipe('cloths', { by: [0, -80] }), wait(0.5));
/**
 * The hat lies there from 1.2 s on, so the tap has to wait.
 */
export const wrong = [wait(1.5), tap('hat')];
