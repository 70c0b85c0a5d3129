/*
 * Judges two kinds of wiping layer at once: mud patches that should go and a painting that should
 * stay. Each stroke reports to onDaubCallBack, which stores the layer's progress in rateArr and
 * calls isJudge; that compares the progress of each kind, weighted by area, with its limit. Too
 * much painting lost leads to ruin and a restart, enough mud gone leads to takeOff and the win.
 * The index lists and total areas are worked out once in start and must be ready before the first
 * judgement.
 */
import { audio, bus, label, type Node, needs, node, type Point, pic, picture, type Sound, sound, tween } from '#engine';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { groundShadow, saying, square, street, swaying } from '#scenery';
import { gone, rub } from '#solving';
import { crumbs, type Daub, wipeLayer } from '#wipe';
import { ovalOutline, twinkles } from '../rub/pieces';
import { daubParts, LayeredWipe } from './LayeredWipe';

/** The progress, weighted by area, on the mud that wins and on the painting that loses. */
const CLEAN_ENOUGH = 0.7;
/**
 * Lower than the limit for the mud. With a single painting the area cancels out, so its own
 * progress of 0.3 loses.
 */
const RUINED = 0.3;

/**
 * The node's name decides the kind, so a painting must keep "error" in its name and a mud patch
 * must not have it.
 */
const isPainting = (layer: Daub) => layer.node.name.includes('error');

/** The mud must go and the wet unicorn must stay. Once it is clean, the van takes after its painting and flies. */
export class vantu_kel_level_419 extends LayeredWipe {
  roleNode!: Node;
  tipNode!: Node;
  starNode!: Node;
  starSound!: Sound;
  finalNode!: Node;
  rainbow!: Node;
  shadow!: Node;
  painter = needs(Friend);
  private rateArr: number[] = [];
  private readonly errArrIndex: number[] = [];
  private readonly rightArrIndex: number[] = [];
  private allErrArea = 0;
  private allRightArea = 0;
  private isErr = false;

  override start() {
    super.start();
    this.openAllLayers();
    this.rateArr = this.daubGame.daubs.map(() => 0);
    for (const [i, layer] of this.daubGame.daubs.entries())
      (isPainting(layer) ? this.errArrIndex : this.rightArrIndex).push(i);
    // Must follow the loop above, since the totals are summed over the index lists it fills.
    this.allErrArea = this.getAllErrArea();
    this.allRightArea = this.getAllRightArea();
  }

  override onDaubCallBack(layer: number, at: Point, ratio: number) {
    super.onDaubCallBack(layer, at, ratio);
    this.rateArr[layer] = this.progress(layer, ratio);
    this.isJudge();
  }

  /**
   * Loss is tested before the win, so a stroke that reaches both limits loses. Each kind needs at
   * least one layer: with a total of 0 the quotient is NaN, the comparison is false and that
   * outcome never comes.
   */
  isJudge() {
    if (this.isErr) return;
    if (this.getCurrentErrArea() / this.allErrArea >= RUINED) this.ruin();
    else if (this.getCurrentRightArea() / this.allRightArea >= CLEAN_ENOUGH) this.takeOff();
  }

  protected shareOf() {
    return 0.9;
  }

  /**
   * Keeps a painting from being treated as a finished layer, however far it is wiped; its loss is
   * decided in isJudge alone.
   */
  protected override finishLayer(layer: number) {
    if (!isPainting(this.daubGame.daubs[layer]!)) super.finishLayer(layer);
  }

  private getNodeArea(layer: number) {
    const { width, height } = this.daubGame.daubs[layer]!.displayNode;
    return width * height;
  }

  private getAllErrArea() {
    return this.sumAreas(this.errArrIndex, () => 1);
  }

  private getAllRightArea() {
    return this.sumAreas(this.rightArrIndex, () => 1);
  }

  private getCurrentErrArea() {
    return this.sumAreas(this.errArrIndex, layer => this.rateArr[layer]!);
  }

  private getCurrentRightArea() {
    return this.sumAreas(this.rightArrIndex, layer => this.rateArr[layer]!);
  }

  /**
   * Weights each layer's share by its area. With a share of 1 it gives the total. For three equal
   * patches, two at 1 and one at 0 give 2/3, just short of 0.7, so the third must be begun as
   * well.
   */
  private sumAreas(layers: number[], shareOf: (layer: number) => number) {
    return layers.reduce((sum, layer) => sum + this.getNodeArea(layer) * shareOf(layer), 0);
  }

  private ruin() {
    // Set first, so that strokes during the half second before the restart are no longer judged.
    this.isErr = true;
    this.gameBase.showWrong(this.daubGame.daubs.find(isPainting)!.node);
    this.painter.feel('cry');
    this.after(0.5, () => bus.emit('onRestartBtn'));
  }

  private takeOff() {
    // The win is decided at once, while gameRight waits for the end of the flight half a second
    // later.
    this.gameBase.decideWin();
    this.tipNode.active = false;
    // Clears what mud is left, as the win comes before the last of it is wiped. The painting layer
    // goes too, and the unicorn picture inside finalNode takes its place.
    for (const layer of this.daubGame.daubs) layer.canDraw = layer.node.active = false;
    this.finalNode.active = true;
    this.painter.feel('amazed').act('cheer');
    tween(this.shadow).to(0.5, { opacity: 0 });
    tween(this.rainbow).to(0.5, { opacity: 255 });
    tween(this.roleNode)
      .to(0.5, { scale: 0.6, x: -125, y: 210, angle: -12 })
      .call(() => {
        audio.effect(this.starSound);
        this.starNode.active = true;
        this.gameBase.gameRight(1);
      });
  }
}

const VAN = { y: -215 };
/**
 * Used for the painting layer and again for the unicorn in winged, so the swap at take-off does
 * not shift the picture.
 */
const DOOR = square(3, 50, 200);
const PATCHES = [
  { x: -232, y: -40 },
  { x: 234, y: 110 },
  { x: 238, y: -44 },
];
const patches = PATCHES.map((place, i) =>
  wipeLayer(
    `mud ${i}`,
    picture('patch', 'van-mud-patch', { width: 170, height: 140 }),
    { outline: ovalOutline(146, 116), sheds: crumbs('#8A6240', '#6F4B2E') },
    place,
  ),
);
const painting = wipeLayer(
  'error painting',
  picture('unicorn', 'unicorn', square(0, 0, 200)),
  { outline: ovalOutline(190, 190), sheds: crumbs('#FF9DB5', '#FFFFFF') },
  DOOR,
);
const winged = node(
  'winged',
  { active: false },
  picture('wing', 'van-wing', { x: 110, y: 150, anchorX: 0.05, anchorY: 0.05 }, swaying(16, 0.5)),
  picture('unicorn', 'unicorn', DOOR),
);
const stars = twinkles({}, 760, 500);
/**
 * The patches, the painting, the wing and the stars are children of the van, so its one tween
 * carries and shrinks them together.
 */
const van = node('van', VAN, picture('body', 'unicorn-van'), ...patches, painting, winged, stars);
const painter = friend(
  'painter',
  { animal: 'raccoon', wears: 'apron', hat: 'beret', holds: pic('held-brush'), feels: 'sweat', looks: 'left' },
  { x: 235, y: -120, size: 410 },
);
const warning = saying(
  'warning',
  { x: -90, y: 270, width: 400 },
  { tail: 140, lean: 60 },
  label('words', '画还没干！', {}, { size: 46 }),
);
const shadow = groundShadow(0, -445, 700);
const rainbow = picture('rainbow', 'rainbow-road', { y: -90, scaleX: -1, opacity: 0 });
const { gameBase, daubGame } = daubParts([...patches, painting]);

export default level(
  vantu_kel_level_419,
  '只擦泥巴，别擦花画。',
  {
    daubGame,
    roleNode: van,
    tipNode: warning,
    starNode: stars,
    starSound: sound('star'),
    finalNode: winged,
    rainbow,
    shadow,
    painter,
  },
  gameBase,
  daubGame,
  street({ variant: 4, horizon: -80 }),
  rainbow,
  painter,
  warning,
  shadow,
  van,
  rightMark({ x: -120, y: -330 }),
);

export const solve = patches.map(({ name }) => rub(name, { until: gone(name) }));
export const wrong = [rub('error painting', { until: 'onRestartBtn' })];
