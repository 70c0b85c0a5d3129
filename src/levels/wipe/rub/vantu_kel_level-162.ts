/*
 * Runs a three-step car wash in which each step has its own tool, its own layer to rub off and its
 * own third of the progress bar. A touch passes through take, carry and resetItem, while the
 * current layer reports back through onDaubCallBack, which moves the bar and opens the next step
 * or ends in shine. The step number ties it all together: layers, groups, tools and STEPS are
 * indexed by it, so their orders must agree. Bringing the jet near the hippo is an extra that
 * doesn't affect progress.
 */
import {
  always,
  audio,
  burst,
  label,
  type Node,
  needs,
  needsAll,
  node,
  type Point,
  ProgressBar,
  particles,
  pic,
  picture,
  point,
  pulse,
  Skeletal,
  Skeleton,
  type Sound,
  shape,
  skeletal,
  sound,
  type Touch,
} from '#engine';
import { clicks, follow, trackFinger } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { Friend, friend } from '#puppet';
import { fillBar, groundShadow, paint, square, street, water, white } from '#scenery';
import { drag, fieldIs, rub } from '#solving';
import { CLICK_PAUSE, crumbs, Daub, glints, puffs, wipeLayer } from '#wipe';
import { toolDish, twinkles } from './pieces';

/**
 * The jet's splash is drawn 2 * BRUSH across, so a new radius changes both the rubbing and the
 * look of the water.
 */
const BRUSH = 40;
/** Water, sponge, wax: where each tool works, and the share above which its step is done. */
const STEPS = [
  { offset: { x: 48, y: 80 }, share: 0.6 },
  { offset: { x: 0, y: 10 }, share: 0.7 },
  { offset: { x: 0, y: 10 }, share: 0.7 },
];
/**
 * Three full steps add up to 0.999. Halfway through the second step the bar stands at 0.333 * (1 +
 * 0.5) = 0.4995.
 */
const BAR_PER_STEP = 0.333;
/** How near the jet must come to the hippo's head to wash him as well. */
const SHOWER = 110;

/** The hippo's heap of mud is really a strawberry on wheels. */
export class vantu_kel_level_162 extends vantu_kel_level_base {
  dirtys = needsAll(Daub);
  steps!: Node[];
  items!: Node[];
  progBar = needs(ProgressBar);
  waterArmature!: Node;
  endEff!: Node;
  blinkSound!: Sound;
  owner = needs(Friend);
  step = 0;
  private itemOriginPos: Point[] = [];
  /**
   * Index of the tool last picked up, or -1 before the first. Putting a tool back doesn't clear
   * it, so isTouch is what tells whether one is being held.
   */
  private selIndex = -1;
  private isTouch = false;
  /** The held tool hasn't been over the car yet. */
  private firstDaub = false;
  private isShowered = false;
  private soundLimitCount = 0;
  /**
   * From the jet to the sprayer, (-48, -80) as the scene is laid out. Subtracting it from the
   * tool's position puts the jet back at the nozzle.
   */
  private waterOffset: Point = { x: 0, y: 0 };

  private get layer() {
    return this.dirtys[this.step]!;
  }

  override onLoad() {
    for (const layer of this.dirtys) layer.touchNode = this.node;
  }

  override start() {
    this.showStep(0);
    this.initTouchEvent();
    // Measured while sprayer and jet are still where the scene put them; once carry has moved the
    // tool, the difference would be meaningless.
    this.waterOffset = point.sub(this.items[0]!.position, this.waterArmature.position);
  }

  override update(seconds: number) {
    this.soundLimitCount += seconds;
  }

  initTouchEvent() {
    this.itemOriginPos = this.items.map(tool => tool.position);
    for (const [i, tool] of this.items.entries()) {
      const move = (touch: Touch) => this.carry(i, touch);
      trackFinger(this, tool, { always: true }, { start: () => this.take(i), move, lift: () => this.resetItem(i) });
    }
  }

  resetItem(index: number) {
    this.items[index]!.position = this.itemOriginPos[index]!;
    this.layer.canDraw = false;
    this.waterArmature.active = false;
    this.isTouch = false;
  }

  /**
   * Drawing stays off until take or carry finds the matching tool in hand, so a tool still held
   * from the step before can't rub the new layer. The bar is set to the point where the last step
   * ended, for example 0.333 on entering the second.
   */
  showStep(step: number) {
    this.step = step;
    for (const [i, group] of this.steps.entries()) group.active = i === step;
    const { layer } = this;
    layer.init(BRUSH, STEPS[step]!.offset);
    layer.canDraw = false;
    layer.onDaubCallBack = (at, ratio) => this.onDaubCallBack(at, ratio);
    layer.onDaubCollisionCallBack = () => this.onDaubCollisionCallBack();
    this.updateProg(0);
  }

  updateProg(share: number) {
    this.progBar.progress = BAR_PER_STEP * (this.step + share);
  }

  onDaubCallBack(_at: Point, ratio: number) {
    if (this.selIndex !== this.step) return;
    if (this.soundLimitCount > CLICK_PAUSE) {
      this.soundLimitCount = 0;
      this.onClickSound();
    }
    const { share } = STEPS[this.step]!;
    // The ratio is stretched so that reaching the share fills this step's third: in the first
    // step, 0.3 of the mud gives 0.3 / 0.6 = 0.5. A ratio equal to the share still counts as
    // progress; only more than that ends the step.
    if (ratio <= share) return this.updateProg(ratio / share);
    // The finished layer has to be shut off before showStep, because the layer getter follows the
    // step and would then return the next one.
    this.layer.canDraw = false;
    this.layer.touchSwitch(false);
    if (this.step === STEPS.length - 1) return this.shine();
    audio.effect(sound('ding'));
    this.owner.feel('amazed', 1);
    this.showStep(this.step + 1);
  }

  onDaubCollisionCallBack() {
    if (!this.firstDaub || !this.isTouch) return;
    // The first contact uses up the flag even when the tool is right. The tool that has just
    // finished a step is therefore not judged wrong for still lying on the car when the next one
    // begins.
    this.firstDaub = false;
    if (this.selIndex === this.step) return;
    this.showWrong();
    // Sending the tool home also clears isTouch, so carry ignores the rest of this drag until a
    // tool is taken again.
    this.resetItem(this.selIndex);
  }

  onClick() {
    this.onClickSound();
  }

  private take(index: number) {
    this.selIndex = index;
    this.layer.canDraw = index === this.step;
    this.isTouch = this.firstDaub = true;
    // The animation is started here for whichever tool is taken in the first step, but the jet
    // remains inactive until carry sees the sprayer.
    if (this.step === 0) this.waterArmature.get(Skeleton)!.play('penshui');
    this.onClickSound();
  }

  private carry(index: number, touch: Touch) {
    if (!this.isTouch) return;
    this.layer.canDraw = this.selIndex === this.step;
    const tool = this.items[index]!;
    // The tool moves first, since the jet is placed from its new position.
    follow(tool, touch, { offStage: true });
    this.waterArmature.active = index === 0 && this.step === 0;
    this.waterArmature.position = point.sub(tool.position, this.waterOffset);
    if (this.waterArmature.active && !this.isShowered) this.shower();
  }

  private shower() {
    // With the hippo at (235, -140) this is (235, 190). The jet has to come within 110 of it, and
    // isShowered lets the wash happen only once.
    const head = point.add(this.owner.node, { x: 0, y: 330 });
    if (point.distance(this.waterArmature, head) > SHOWER) return;
    this.isShowered = true;
    burst(this.node, 'water', head, { amount: 20 });
    audio.effect(sound('splash'));
    this.owner.wear({ wears: 'dungarees' }).feel('surprise', 1);
  }

  private shine() {
    this.layer.drawFinish();
    this.updateProg(1);
    this.endEff.active = true;
    this.owner.feel('love').act('clap');
    this.gameRight(1.5);
    audio.effect(this.blinkSound);
  }
}

const TOOLS_Y = -395;
const sprayer = picture('sprayer', 'water-sprayer', { x: -210, y: TOOLS_Y });
const sponge = picture('sponge', 'car-sponge', { y: TOOLS_Y });
const wax = picture('wax', 'wax-tin', { x: 210, y: TOOLS_Y }, label('name', '车蜡', { y: -18 }, { size: 30 }));
const spray = new Skeletal(
  [
    shape('splash', { ...square(0, 0, 2 * BRUSH), opacity: 170 }, { form: 'circle', fill: water, line: white }),
    particles('spray', 'water', {}, { endless: true, amount: 18, lasts: 0.5, spread: 120, speed: 380 }),
  ],
  { penshui: always(0.2, pulse('splash')) },
);
const jet = skeletal('jet', spray, { ...point.add({ x: -210, y: TOOLS_Y }, STEPS[0]!.offset), active: false });

const CAR = { y: -110 };
const SIZE = { width: 640, height: 340 };
const outline = paint.polygon(white, -290, -100, 295, -100, 290, 0, 190, 30, 90, 130, -160, 130, -290, -10).points;
/**
 * Film and suds are functions because each picture appears in more than one place, and every place
 * gets a node of its own.
 */
const film = () => picture('film', 'dull-paint', SIZE);
const suds = () => picture('suds', 'car-suds', SIZE);
const layers = [
  wipeLayer('mud', picture('crust', 'caked-mud', SIZE), {
    outline,
    offsetNode: sprayer,
    sheds: crumbs('#94683F', '#7C5432'),
  }),
  wipeLayer('foam', suds(), { outline, offsetNode: sponge, sheds: puffs(white) }),
  wipeLayer('dullness', film(), { outline, offsetNode: wax, sheds: glints() }),
];
/**
 * Each group already shows what the next step will remove: under the mud lie suds over film, and
 * under the foam lies film. Switching groups therefore leaves the car looking unchanged.
 */
const steps = [
  node('rinsing', CAR, film(), suds(), layers[0]!),
  node('sponging', { ...CAR, active: false }, film(), layers[1]!),
  node('waxing', { ...CAR, active: false }, layers[2]!),
];
const owner = friend(
  'owner',
  { animal: 'hippo', wears: 'muddy', feels: 'blush', looks: 'left', reacts: true },
  { x: 235, y: -140, size: 420 },
);
const bar = fillBar('progress', { y: 365 }, { icon: pic('sparkles') });
const stars = twinkles({ x: -90, y: -70 }, 400, 270);

export default level(
  vantu_kel_level_162,
  '先洗车，再打蜡。',
  {
    dirtys: layers,
    steps,
    items: [sprayer, sponge, wax],
    progBar: bar,
    waterArmature: jet,
    endEff: stars,
    blinkSound: sound('magic'),
    owner,
  },
  street({ variant: 2, horizon: -60 }),
  owner,
  groundShadow(0, -266, 600),
  picture('car', 'strawberry-car', CAR, clicks(vantu_kel_level_162, 'onClick')),
  ...steps,
  stars,
  bar,
  ...[-210, 0, 210].map(x => toolDish(x, TOOLS_Y)),
  jet,
  sprayer,
  sponge,
  wax,
  rightMark({ x: -130, y: 190 }),
);

export const solve = [
  rub('mud', { with: 'sprayer', tip: [48, 80], until: fieldIs('step', 1) }),
  rub('foam', { with: 'sponge', tip: [0, 10], until: fieldIs('step', 2) }),
  rub('dullness', { with: 'wax', tip: [0, 10], until: fieldIs('isGame', false) }),
];
/**
 * Wax is the third tool, so taking it to the car during the first step sets off showWrong.
 */
export const wrong = [drag('wax', { to: 'car' })];
