/*
 * Lets the player assemble a figure from six loose parts and hand it in with a button. start()
 * collects the parts, scatters them over the tray slots and makes each one draggable; every drop
 * inside the frame then refreshes the button's throb and the guide hand. Pressing the button leads
 * to submit(), which asks for a matching layout and for parts that lie in the frame, and goes on
 * to winAnim() or to a wrong mark. Parts, tray slots and layout places are matched by index, so
 * their order must stay the same throughout.
 */
import { type Box, burst, type Color, type Node, node, point, shuffle, tween } from '#engine';
import { type Drag, onTap, placeInWorld, squash, throb } from '#gestures';
import { LooseDrag, level } from '#level';
import {
  coral,
  guideHand,
  ink,
  leaf,
  mainPill,
  paint,
  painting,
  square,
  sun,
  swaying,
  tabletop,
  white,
} from '#scenery';
import { drag, type Exceptions, tap } from '#solving';

/** Boxes that share an edge are not inside each other. */
const checkRectRectInclude = (inner: Box, outer: Box) =>
  inner.x > outer.x &&
  inner.y > outer.y &&
  inner.x + inner.width < outer.x + outer.width &&
  inner.y + inner.height < outer.y + outer.height;

/** Put the robot together anywhere in the frame, then press OK. */
export class vantu_kel_level_325 extends LooseDrag {
  /** How far any two parts may be off their offset in the figure, on each axis. */
  errorV1 = 30;
  frameRoot!: Node;
  answerRoot1!: Node;
  answerRoot2!: Node;
  submmitBtn!: Node;
  guidHand?: Node;
  subRoot!: Node;
  protected override tellsIdle = false;
  private parts: Node[] = [];
  private drags: Drag[] = [];
  /**
   * Remembers the last state shown, so that checkShowBtnAnim() acts on a change and not on every
   * drop.
   */
  private btnAnimIsPlaying = false;

  override start() {
    // Must come before randomPos(), which moves the parts out of their slots; after that these
    // paths would no longer find them.
    this.parts = this.subRoot.children.map((_, i) => this.subRoot.find(`sub${i}/part${i}`)!);
    this.randomPos();
    this.drags = this.parts.map(piece => this.loosen(piece));
    // With several fingers a part can still be in the air, so OK does not answer until every part
    // has been let go.
    const when = () => !this.drags.some(({ isHeld }) => isHeld);
    onTap(this, this.submmitBtn, () => this.submit(), { on: 'lift', hearsCancel: false, when });
  }

  randomPos() {
    const slots = shuffle([...this.subRoot.children]);
    for (const [i, piece] of this.parts.entries()) {
      // The part gets its new parent first and its place second, because placeInWorld() has to
      // work from the parent it will keep.
      piece.moveTo(this.node);
      placeInWorld(piece, slots[i]!.toWorld());
    }
  }

  checkAllPartInFrameRootBox() {
    return this.parts.every(piece => this.isInFrame(piece));
  }

  /**
   * Compares the arrangement and not the place: each shift is how far a part lies from its spot in
   * the layout, and a robot built 80 px too far left still fits because its shifts are equal.
   */
  checkSimilarity() {
    const shifts = this.parts.map((piece, i) => point.sub(piece.toWorld(), this.answerRoot2.child(i)!.toWorld()));
    // No absolute value is needed, since every pair is met in both orders. Shifts of 100 and 125
    // pass (25 and -25); 100 and 131 fail, because one order gives 31.
    return shifts.every(a => shifts.every(b => a.x - b.x <= this.errorV1 && a.y - b.y <= this.errorV1));
  }

  checkShowBtnAnim() {
    const isReady = this.checkAllPartInFrameRootBox();
    if (isReady === this.btnAnimIsPlaying) return;
    this.btnAnimIsPlaying = isReady;
    // A stopped throb leaves the button at whatever size it had reached, hence the reset to 1
    // before a new one may start.
    this.submmitBtn.stopTweens();
    this.submmitBtn.scale = 1;
    if (isReady) throb(this.submmitBtn, 1.15, 0.5);
  }

  /**
   * The hand follows the layout at each drop in the frame, so a later drop that spoils the figure
   * hides it again.
   */
  checkShowGuidHand() {
    if (this.guidHand) this.guidHand.active = this.checkSimilarity();
  }

  winAnim() {
    this.decideWin();
    if (this.guidHand) this.guidHand.active = false;
    for (const [i, piece] of this.parts.entries()) {
      // Wherever the figure was built, its parts glide to the layout's places, where the finished
      // robot will stand.
      tween(piece).to(0.3, this.answerRoot2.child(i)!.toSpaceOf(this.node)).hide();
    }
    // Same length as the glide above, so the whole robot appears just as the loose parts hide.
    this.after(0.3, () => {
      this.frameRoot.child('sketch')!.active = false;
      this.answerRoot1.active = true;
      squash(this.answerRoot1);
      burst(this.node, 'stars', this.frameRoot.position);
    });
    this.after(0.5, () => this.playRightAction(this.node, { x: 100, y: -57 }));
  }

  private loosen(piece: Node) {
    // Read once, while the part still has its tray scale of 0.56. Reading it at pick-up would give
    // 1 for a part that already lies in the frame.
    const startScale = piece.scale;
    return this.click_event2(piece, {
      oneAtATime: true,
      again: true,
      start: () => {
        piece.scale = 1;
        this.clickMusic();
      },
      fits: () => this.isInFrame(piece),
      hit: () => {
        this.checkShowBtnAnim();
        this.checkShowGuidHand();
      },
      miss: () => void (piece.scale = startScale),
    });
  }

  /**
   * Tests the 90 px box at the part's middle, not its full drawing, so limbs may stick out. In the
   * 620 px wide frame the middle must stay less than 265 px from the centre: at 265 the edges
   * touch at 310, and that is refused.
   */
  private isInFrame(piece: Node) {
    return checkRectRectInclude(piece.child('box')!.worldBox(), this.frameRoot.worldBox());
  }

  private submit() {
    if (this.checkSimilarity() && this.checkAllPartInFrameRootBox()) this.winAnim();
    else this.playWrongAction(this.node, this.frameRoot.toWorld());
  }
}

const { arc, at, block, bothSides, curve, disc, dome, line, mirrored, outlined, row, strokesOf } = paint;
const TIN = '#F2A65A';
const JOINT = '#AEB9C6';
const PAPER: Color = '#5F93C8';
const CHALK: Color = '#A9C9E8';
const FRAME_Y = 125;

const head = (isAwake: boolean) => [
  line(ink, 6, 0, 50, 0, 70),
  outlined(disc(0, 74, 24, isAwake ? sun : JOINT), block(0, -24, 186, 44, JOINT, 12), block(0, -56, 156, 110, TIN, 28)),
  bothSides(isAwake ? [outlined(disc(36, 8, 44, white)), disc(34, 6, 18, ink)] : line(ink, 6, 22, 4, 52, 4)),
  isAwake ? curve(ink, 6, arc(0, -22, 24, 16, 200, 340)) : line(ink, 6, -14, -32, 14, -32),
];
const trunk = (isAwake: boolean) => [
  outlined(block(0, -80, 170, 160, TIN, 26), block(0, -14, 110, 70, white, 14)),
  isAwake ? line(coral, 6, -42, 20, -18, 20, -8, 44, 8, -2, 18, 20, 42, 20) : line(JOINT, 6, -42, 20, 42, 20),
  outlined(row(3, 40, (x, i) => disc(x, -46, 22, [coral, sun, leaf][i]!))),
];
const arm = [
  at(-32, 52, outlined(block(0, -112, 34, 112, JOINT, 14), disc(0, -118, 56, coral)), 1, 28),
  outlined(disc(-32, 52, 52, TIN)),
];
const leg = outlined(
  block(-26, -30, 40, 90, JOINT, 10),
  dome(26, -60, 100, 44, coral),
  block(-22, -60, 58, 62, coral, 10),
);

const PARTS = [
  { x: 0, y: 150, art: head(false) },
  { x: 0, y: 14, art: trunk(false) },
  { x: -138, y: 10, art: mirrored(arm) },
  { x: 138, y: 10, art: arm },
  { x: -70, y: -126, art: mirrored(leg) },
  { x: 70, y: -126, art: leg },
];
const ROBOT_Y = FRAME_Y - 20;

/**
 * The sketch hangs in the frame, whose origin is 20 px above the robot's. The head's 150 becomes
 * 130 here, and 125 + 130 equals 105 + 150. Strokes with a line width turn chalk, the others take
 * the paper's colour.
 */
const sketch = strokesOf(PARTS.map(({ x, y, art }) => at(x, y - 20, art))).map(stroke => ({
  ...stroke,
  color: stroke.lineWidth ? CHALK : PAPER,
}));
const frameRoot = painting(
  'frame',
  { y: FRAME_Y, width: 620, height: 550 },
  outlined(block(0, -275, 620, 550, PAPER, 20)),
  painting('sketch', {}, sketch),
);
/**
 * Inactive, as it serves purely as a table of places: child i is the target of part i.
 */
const answerRoot2 = node(
  'layout',
  { y: ROBOT_Y, active: false },
  ...PARTS.map(({ x, y }, i) => node(`place${i}`, { x, y })),
);
/**
 * The waving arm hangs from its shoulder so that it sways about that joint: 106 + 32 and 62 - 52
 * give the arm's usual place of 138, 10.
 */
const answerRoot1 = painting(
  'robot',
  { y: ROBOT_Y, active: false },
  [[2, 4, 5].map(i => at(PARTS[i]!.x, PARTS[i]!.y, PARTS[i]!.art)), at(0, 14, trunk(true))],
  painting('head', { y: 150 }, head(true), swaying(6, 1.4)),
  painting('waving arm', { x: 106, y: 62 }, at(0, 0, at(32, -52, arm), 1, 100), swaying(22, 0.5)),
);
const subRoot = node(
  'slots',
  { y: -240 },
  ...PARTS.map(({ art }, i) =>
    painting(
      `sub${i}`,
      { x: (i - 2.5) * 120 },
      paint.edged(block(0, -62, 114, 124, '#FFF6E3', 18)),
      painting(`part${i}`, { ...square(0, 0, 164), scale: 0.56 }, art, node('box', square(0, 0, 90))),
    ),
  ),
);
const submmitBtn = mainPill('ok', '确定', { y: -400 });
const guidHand = guideHand('guide', { x: 90, y: -400 });

export default level(
  vantu_kel_level_325,
  '把小机器人拼起来。',
  { frameRoot, answerRoot1, answerRoot2, submmitBtn, guidHand, subRoot },
  tabletop({ variant: 3, bare: true }),
  ...[frameRoot, answerRoot2, answerRoot1, subRoot, submmitBtn, guidHand],
);

export const solve = [...PARTS.map(({ x, y }, i) => drag(`part${i}`, { to: [x, y + ROBOT_Y] })), tap('ok')];
/**
 * Pressed at once, OK finds the parts still in the tray, below the frame's lower edge at -150.
 */
export const wrong = [tap('ok')];
export const exceptions: Exceptions = { needsSteadyHand: 'Any two parts must lie within 30 px of their offset.' };
