/*
 * Has the player drag one block into its groove on a board of sleeping shapes. A one-second timer
 * counts idle time and hints with a pulse of the block and, at most once, a looping hand; a touch
 * on block or board ends the hints through stopHinting(). A release in the groove goes to tuckIn()
 * and the win, any other to refuse(), which locks input until the block is home again. The private
 * flags carry this state between the timer and the gestures.
 */
import {
  audio,
  burst,
  copy,
  type Node,
  node,
  OverlapPolygon,
  part,
  picture,
  pop,
  type Sound,
  sound,
  tween,
} from '#engine';
import { appearsAtEnd, playFinale, vanishesAtEnd } from '#finale';
import { type Drag, draggable, onTap, standsIn } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { blue, coral, FINGERTIP, glow, ink, leaf, lilac, paint, painting, patterned, sun, white, wood } from '#scenery';
import { drag, tap } from '#solving';

/**
 * Start of the hand's loop. The block takes just x from here and lies a little higher, at -390.
 */
const HOME = { x: 56.025, y: -416.829 };
const GROOVE = { x: 56.025, y: -137.654 };
const IDLE_SECONDS = 2;
/** A wrongly dropped block lies still for this long before it jumps home. */
const SECONDS_REFUSED = 0.3;

/** All blocks are asleep in their grooves but the curly one. */
export class vantu_kel_level_366 extends vantu_kel_level_base {
  imgBgNode!: Node;
  rightEndNode!: Node;
  touchNode!: Node;
  fingerNode!: Node;
  imgSNode!: Node;
  starSound?: Sound;
  private canTouchFlag = true;
  private _showFingerFlag = true;
  private _curTimeCount = 0;
  /** Only a release of the block clears it. */
  private _touchingFlag = false;

  override onLoad() {
    // Shared by block and board, so both fall silent while a refused block is on its way home, and
    // both stop the hints when touched.
    const rules = { when: () => this.canTouchFlag, start: () => this.stopHinting() };
    const block = draggable(this, this.touchNode, {
      ...rules,
      home: false,
      // Once the player has moved the block, the hand has nothing left to teach and will not be
      // shown.
      move: () => void (this._showFingerFlag = false),
      fits: () => standsIn(this.touchNode, this.rightEndNode),
      hit: () => this.tuckIn(),
      miss: () => this.refuse(block),
    });
    onTap(this, this.imgBgNode, touch => this.showWrong(touch), { ...rules, on: 'lift' });
    this.every(1, () => this.timeCallback());
  }

  timeCallback() {
    // The count rises at the end of the test, so ticks during a touch or outside play are not
    // counted. With a limit of 2 the first tick returns at 1 and the second gives the hint.
    if (this._touchingFlag || !this.isGame || ++this._curTimeCount < IDLE_SECONDS) return;
    this._curTimeCount = 0;
    this.imgSNode.stopTweens();
    tween(this.imgSNode).to(0.5, { scale: 1.25 }).to(0.5, { scale: 1 });
    if (!this._showFingerFlag) return;
    this._showFingerFlag = false;
    this.fingerNode.active = true;
    // Glides to the groove in 1 s, jumps back and repeats until stopHinting() stops it.
    tween(this.fingerNode).forever(way => way.to(1, GROOVE).set(HOME));
  }

  showWinEffect() {
    audio.effect(this.starSound);
    // A copy of the letter rises 50 px out of the block while it fades, and is then removed; the
    // original stays in place.
    tween(this.touchNode.addChild(copy(this.imgSNode)))
      .by(0.5, { y: 50, opacity: -255 })
      .remove();
    // The outline's points are in the board's own space, so each is converted before its burst of
    // stars.
    for (const corner of this.imgBgNode.get(OverlapPolygon)!.points) {
      burst(this.node, 'stars', this.imgBgNode.toSpaceOf(this.node, corner), { amount: 6 });
    }
  }

  private stopHinting() {
    this._touchingFlag = true;
    this.imgSNode.stopTweens();
    // The pulse may be cut off anywhere between 1 and 1.25, so the size is put back by hand.
    this.imgSNode.scale = 1;
    this.fingerNode.stopTweens();
    this.fingerNode.active = false;
  }

  private refuse(block: Drag) {
    // Clearing the first flag lets idle time count again; clearing the second blocks touches until
    // the glide's callback sets it.
    this._touchingFlag = this.canTouchFlag = false;
    this.showWrong(this.touchNode);
    this.after(SECONDS_REFUSED, () => block.glideTo(block.home, 0, () => void (this.canTouchFlag = true)));
  }

  private tuckIn() {
    // Groove and block have the same parent, so the position can be used without conversion.
    tween(this.touchNode).to(0.2, this.rightEndNode.position, pop);
    this.showWinEffect();
    playFinale(this.node);
    this.gameRight(1.5);
  }
}

const { arc, at, block, bothSides, curve, disc, line, outlined, oval, peak, star } = paint;
const HOLLOW = '#9C6B3F';
const BOARD = { y: 70, width: 660, height: 660 };

const S = [...arc(0, 36, 48, 36, 20, 270), ...arc(0, -36, 48, 36, 90, -160)];
/**
 * The ink line is 12 wider and drawn first, which leaves a rim of 6 on either side. The groove
 * uses 52 and the block 42, so 5 px of hollow show around the block's colour.
 */
const curl = (color: `#${string}`, width: number) => [curve(ink, width + 12, S), curve(color, width, S)];
const closedEyes = bothSides(curve(ink, 5, arc(22, 8, 12, 10, 200, 340)));
const asleep = [closedEyes, oval(0, -20, 12, 14, ink), bothSides(oval(40, -14, 18, 11, '#FFFFFF66'))];
const sleeper = (x: number, y: number, form: paint.Stroke, face = 0) =>
  at(x, y, [at(0, 0, { ...form, color: HOLLOW }, 1.16), outlined(form), at(0, face, asleep)]);

/**
 * The groove is drawn in the board's space, hence GROOVE.y - BOARD.y: -137.654 - 70 = -207.654.
 */
const imgBgNode = painting(
  'board',
  BOARD,
  [
    outlined(block(0, -344, 660, 660, '#C98F5A', 50), block(0, -330, 660, 660, wood, 50)),
    sleeper(-205, 205, disc(0, 0, 160, coral)),
    sleeper(10, 195, peak(0, -70, 190, 170, blue), -20),
    sleeper(215, 200, block(0, -70, 140, 140, lilac, 16)),
    sleeper(-170, -10, star(0, 0, 230, sun)),
    sleeper(150, 5, oval(0, 0, 220, 120, '#FF9DB5')),
    sleeper(-190, -220, block(0, -48, 190, 96, '#7FD6C2', 48)),
    at(GROOVE.x, GROOVE.y - BOARD.y, curl(HOLLOW, 52)),
  ],
  part(OverlapPolygon, { points: arc(0, 0, 320, 320, 0, 360).filter((_, i) => i % 8 === 0) }),
);
const rightEndNode = node('groove', { ...GROOVE, width: 190, height: 220 });
const head = (...face: paint.Art[]) => at(34, 58, face, 0.6);
const imgSNode = painting(
  'S',
  {},
  [...curl(leaf, 42), outlined(oval(34, 56, 72, 58, leaf))],
  painting(
    'tired face',
    {},
    head(
      bothSides([disc(22, 10, 36, white), disc(22, 6, 18, ink), line(ink, 7, 4, 20, 40, 20)]),
      oval(0, -24, 26, 28, ink),
    ),
    vanishesAtEnd(),
  ),
  painting('sleeping face', { scale: 0 }, head(asleep), appearsAtEnd()),
);
const touchNode = node('block', { ...HOME, y: -390, width: 170, height: 190 }, imgSNode);
const fingerNode = picture('hand', 'hand', { ...HOME, width: 115, height: 130, ...FINGERTIP, active: false });

export default level(
  vantu_kel_level_366,
  '把积木放进凹槽。',
  { imgBgNode, rightEndNode, touchNode, fingerNode, imgSNode, starSound: sound('star') },
  patterned({ variant: 2, tone: 'blue' }),
  ...[imgBgNode, rightEndNode, glow(touchNode), touchNode, fingerNode],
  picture('snore', 'zzz', { x: 190, y: -60, width: 90, height: 90, scale: 0 }, appearsAtEnd()),
  rightMark({ x: 230, y: -220 }),
);

export const solve = [drag('block', { to: 'groove' })];
/**
 * Hits the sleeping disc: its 205 on the board plus the board's own 70 gives 275.
 */
export const wrong = [tap([-205, 275])];
