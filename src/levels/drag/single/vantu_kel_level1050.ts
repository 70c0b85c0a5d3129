/*
 * Runs a shredder that has to be switched on before it accepts any of four papers. An accepted
 * paper is moved into a masked mouth, sinks out of sight while coloured strips rain down, and
 * raises the heap by a quarter. Papers may overlap in time, so acceptance and completion are
 * counted apart: the fourth accepted decides the win, and the fourth swallowed starts the finale.
 * The power state matters when a paper is dropped, and papers already taken go on regardless of
 * it.
 */
import {
  backOut,
  box,
  burst,
  type Color,
  copy,
  Mask,
  type Node,
  node,
  part,
  pics,
  picture,
  point,
  random,
  shape,
  tween,
} from '#engine';
import { onTap, shake, squash } from '#gestures';
import { LooseDrag, level } from '#level';
import { friend } from '#puppet';
import {
  coral,
  glow,
  groundShadow,
  ink,
  leaf,
  office,
  paint,
  painting,
  remark,
  speakUp,
  square,
  sun,
  swaying,
  white,
} from '#scenery';
import { drag, tap, wait } from '#solving';

/**
 * Has to match the number of photo fields, since both the win and the height of the heap are
 * worked out from it.
 */
const PAPERS = 4;
/**
 * At one strip every 0.04 seconds this lasts 1.2 seconds, less than the 2 seconds a paper takes to
 * sink.
 */
const STRIPS_PER_PAPER = 30;

const pastel = () => {
  // With random() running from 0 up to 1 a channel lies between 100 and 254, or 64 to fe in hex.
  // That keeps the colours light and the digits at two per channel, as the colour string needs.
  const channel = () => Math.floor(100 + 155 * random()).toString(16);
  return `#${channel()}${channel()}${channel()}` as Color;
};

/** Wake the shredder, then feed it four old papers. */
export class vantu_kel_level1050 extends LooseDrag {
  shredder!: Node;
  light!: Node;
  onBtn!: Node;
  offBtn!: Node;
  barAnimRoot!: Node;
  barPrefab!: Node;
  targetArea!: Node;
  photo0!: Node;
  photo1!: Node;
  photo2!: Node;
  photo3!: Node;
  openEyes!: Node;
  snore!: Node;
  heap!: Node;
  /** The confetti around the clerk, and on his head. */
  drifts!: Node[];
  burp!: Node;
  /**
   * Papers accepted by the mouth. This runs ahead of completedCount, because a paper takes about
   * 2.6 seconds from drop to swallow.
   */
  private fed = 0;
  private completedCount = 0;
  private isOn = false;

  override onLoad() {
    this.setPower(false);
    this.click_event1(this.shredder);
    for (const photo of [this.photo0, this.photo1, this.photo2, this.photo3]) {
      // The test refers to held before this statement has finished. That works because it isn't
      // run until a drag, and the written return type spares TypeScript a circular inference. A
      // mere tap on a paper doesn't feed it.
      const held = this.click_event2(photo, {
        // the mouth's own box: what it has swallowed hangs far below
        fits: (): boolean => this.isOn && !held.wasTap && box.overlap(photo.worldBox(), this.targetArea.plainBox()),
        hit: () => this.shred(photo),
        miss: () => {
          this.clickMusic();
          // The reason, that the machine is still asleep, is given just when the power is off.
          // With the power on, a miss is marked without one.
          this.markAtHome(photo, { why: this.isOn ? undefined : '碎纸机还在睡呢。' });
        },
      });
    }
    const flip = () => {
      this.clickMusic();
      this.setPower(!this.isOn);
      squash(this.shredder, 0.06);
    };
    // One handler serves both buttons, because setPower shows just the one that would change the
    // current state.
    onTap(this, [this.onBtn, this.offBtn], flip, { on: 'lift', hearsCancel: false, always: true });
  }

  private setPower(isOn: boolean) {
    // Keeps the flag and the pictures in step: the off button and open eyes go with power, the on
    // button and the snore with none.
    this.isOn = this.offBtn.active = this.openEyes.active = isOn;
    this.onBtn.active = this.snore.active = !isOn;
  }

  private shred(photo: Node) {
    if (++this.fed === PAPERS) this.decideWin();
    const mouth = this.targetArea;
    // The mouth has another parent than the paper, so its place goes through world coordinates.
    // The paper first stops 100 above it, upright, and then goes in.
    const aboveMouth = point.add(photo.parent!.fromWorld(mouth.toWorld()), { x: 0, y: 100 });
    this.clickMusic();
    tween(photo)
      .to(0.3, { ...aboveMouth, angle: 0 })
      .call(() => {
        // The place is converted before the paper changes parent, so it doesn't jump on screen.
        // Below the mouth node the mask applies. The mouth lies at the origin of its own parent,
        // so its position (0, 0) also names its centre for the paper. Sinking by the paper's
        // height of 170 then leaves its top at -85, under the mask's lower edge at -70.
        const at = mouth.fromWorld(photo.toWorld());
        mouth.addChild(photo).position = at;
      })
      .to(0.3, mouth.position)
      .call(() => {
        this.light.active = true;
        shake(this.shredder, { times: 24, reach: 3 });
        this.playBarAnim();
      })
      .by(2, { y: -photo.height })
      .call(() => this.swallow());
  }

  private swallow() {
    this.light.active = false;
    // Each swallowed paper adds a quarter to the height, so the fourth fills the heap to 1.
    tween(this.heap).to(0.4, { scaleY: ++this.completedCount / PAPERS });
    if (this.completedCount < PAPERS) return;
    squash(this.shredder, 0.2);
    burst(this.node, 'confetti', MOUTH, { amount: 180, spread: 80 });
    speakUp(this.burp);
    // The wait lets the heap finish its last growth of 0.4 seconds before it collapses into the
    // drifts.
    tween(this.heap).wait(0.4).to(0.3, { scaleY: 0.2 });
    // The final height follows each drift's own width: 0.8 leads to 1.2 on the floor and 0.5 to
    // 0.75 on the head.
    for (const drift of this.drifts)
      tween(drift)
        .wait(0.5)
        .to(0.5, { scaleY: 1.5 * drift.scaleX }, backOut);
    this.after(0.3, () => this.playRightAction(this.node, { x: 0, y: 130 }));
  }

  playBarAnim() {
    this.every(0.04, this.createBarAnim(), STRIPS_PER_PAPER);
  }

  /** Gives the tick of one paper's strips; papers that overlap each keep their own count. */
  private createBarAnim() {
    // Lives in the closure, so two papers being shredded together don't disturb each other's
    // rhythm of one sound every four strips.
    let count = 0;
    return () => {
      this.createBar();
      if (++count % 4 === 0) this.clickMusic();
    };
  }

  createBar() {
    const { width } = this.barAnimRoot;
    const side = Math.floor(20 * random()) + 20;
    // Strips start in the left part of the root and a little past its middle. With a side of 20, x
    // runs from -130 to 20.
    const place = square(-width / 2 + side + (random() * width) / 2, 0, side);
    // The pattern strip is inactive, so its copy has to be switched on.
    const bar = Object.assign(copy(this.barPrefab), place, { active: true, angle: 90 * random(), color: pastel() });
    this.barAnimRoot.addChild(bar);
    // Falling and fading are separate tweens, so strips fall at one speed but vanish after 1.5 to
    // 4.5 seconds.
    tween(bar).by(3, { y: -300 });
    tween(bar).to(1.5 + 3 * random(), { opacity: 0 });
  }
}

const { arc, at, block, bothSides, curve, cycle, disc, dome, edged, line, outlined, peak, row, times } = paint;
const MOUTH = { x: 100, y: 0 };
const FLOOR = -470;

const photos = pics('world-map', 'abacus', 'triangular-ruler', 'musical-score').map((icon, i) =>
  painting(
    `paper ${i + 1}`,
    { x: (i - 1.5) * 168, y: 296, width: 140, height: 170, angle: cycle([4, -3, 2, -5], i) },
    [outlined(block(0, -85, 140, 170, '#FFF3D0', 8)), [-50, -66].map(y => line('#CDB68A', 6, -44, y, 44, y))],
    picture('sketch', icon, square(0, 18, 104)),
  ),
);
const pinboard = painting(
  'pinboard',
  { y: 184 },
  edged(block(0, 0, 716, 224, '#C99B66', 18), block(0, 14, 688, 196, '#E2BC86', 10)),
);

const openEyes = painting(
  'open eyes',
  { x: -50, y: 10 },
  bothSides([outlined(disc(58, 0, 70, white)), disc(54, 12, 30, ink)]),
);
const snore = picture('snore', 'zzz', square(-180, 128, 90), swaying(10, 1));
const light = painting('light', { x: -50, y: -54, active: false }, outlined(block(0, -12, 120, 26, sun, 13)));
/**
 * With its centre 95 below the mouth and a height of 190, the machine has its upper edge exactly
 * at the mouth.
 */
const shredder = painting(
  'shredder',
  { x: MOUTH.x, y: MOUTH.y - 95, width: 420, height: 190 },
  [
    outlined(row(9, 32, x => peak(x, 92, 30, 26, white))),
    outlined(block(0, -95, 420, 190, '#AEB9C6', 34)),
    block(0, 66, 320, 16, ink, 8),
    at(-50, 10, bothSides(curve(ink, 7, arc(58, 6, 26, 18, 190, 350)))),
    outlined(block(-50, -66, 120, 26, '#7F8B99', 13)),
  ],
  openEyes,
  light,
  snore,
);
const powerButton = (name: string, color: Color) =>
  painting(name, square(MOUTH.x + 138, MOUTH.y - 104, 116), [
    outlined(disc(0, 0, 96, color)),
    curve(white, 8, arc(0, -2, 24, 24, 125, 415)),
    line(white, 8, 0, 2, 0, 28),
  ]);
const onBtn = powerButton('switch on', coral);
const offBtn = powerButton('switch off', leaf);

const targetArea = node('mouth', { width: 400, height: 110 });
const barPrefab = shape('strip', { ...square(0, 0, 20), active: false }, { fill: white, radius: 3 });
const barAnimRoot = node('strips', { x: MOUTH.x + 45, y: -150, width: 300 }, barPrefab);
const confetti = [
  dome(0, 0, 330, 190, '#FFE9B8'),
  times(46, i => {
    // The square root spreads the 46 scraps evenly over the area instead of crowding them in the
    // middle. The absolute sine below folds the lower half upwards, so they form a mound.
    const [reach, turn] = [Math.sqrt((i + 1) / 46), i * 2.4];
    const shred = block(0, -11, 24, 24, cycle([coral, sun, leaf, '#6CC6EA', '#B79BE0'] as const, i));
    return at(145 * reach * Math.cos(turn), 16 + 160 * reach * Math.abs(Math.sin(turn)), shred, 1, i * 37);
  }),
];
/**
 * Starts flat at scaleY 0, and swallow raises it.
 */
const heap = painting('heap', { x: MOUTH.x, y: FLOOR + 8, scaleY: 0 }, confetti);
const drift = painting('drift', { x: -238, y: FLOOR - 16, scaleX: 0.8, scaleY: 0 }, confetti);
const crown = painting('crown', { y: -14, scaleX: 0.5, scaleY: 0 }, confetti);
const clerk = friend(
  'clerk',
  { animal: 'sloth', wears: 'shirtAndTie', feels: 'bored', carries: { head: crown } },
  { x: -238, y: FLOOR, size: 400 },
);

const burp = remark('burp', '嗝！', { x: 250, y: 110, width: 150, height: 96 }, 'below');

export default level(
  vantu_kel_level1050,
  '把旧图纸全变成彩纸屑。',
  {
    shredder,
    light,
    onBtn,
    offBtn,
    barAnimRoot,
    barPrefab,
    targetArea,
    openEyes,
    snore,
    heap,
    burp,
    drifts: [drift, crown],
    photo0: photos[0]!,
    photo1: photos[1]!,
    photo2: photos[2]!,
    photo3: photos[3]!,
  },
  office({ variant: 6, bare: true }),
  pinboard,
  clerk,
  groundShadow(MOUTH.x, FLOOR, 430),
  painting('bin', { x: MOUTH.x, y: FLOOR }, outlined(block(0, 0, 370, 310, '#E4F3F8', 24))),
  drift,
  barAnimRoot,
  heap,
  // the mask hides what has sunk into the machine
  node('feed', { ...MOUTH, width: 750, height: 700, anchorY: 0.1 }, part(Mask), targetArea),
  shredder,
  onBtn,
  offBtn,
  burp,
  ...photos.flatMap(photo => [glow(photo), photo]),
);

/**
 * The waits of one second are shorter than a paper's passage, so the next one goes in while the
 * last is still sinking.
 */
export const solve = [tap('switch on'), ...photos.flatMap(({ name }) => [drag(name, { to: [100, 60] }), wait(1)])];
/**
 * The place is right, but the machine hasn't been switched on.
 */
export const wrong = [drag('paper 1', { to: [100, 60] })];
