import {
  Align,
  InputBlocker,
  Label,
  Node,
  needs,
  node,
  type Point,
  Prefab,
  part,
  partOf,
  point,
  Shape,
  shape,
  tween,
} from '#engine';
import { guideHand, ink, saying } from '#scenery';
import { typewriterDialogue } from '#talk';
import { FillsWindow } from '../../frame/fit/FillsWindow';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { TapGuard } from '../../screens/parts/TapGuard';
import { guideFigure } from '../art/figures';
import { tapToGoOn, typedText } from '../parts/typedText';
import { GuideType } from '../rows';
import { UIGuideCtrl } from './UIGuideCtrl';

const VEIL = '#00000096';
/** The veil is a ring so thick that it covers every window. */
const VEIL_REACH = 2400;
const HOLE_MARGIN = 90;
const AROUND_BUTTON = HOLE_MARGIN + 2 * VEIL_REACH;

/** The tutorial's overlay: Mr. Bright speaks, or one button of another screen is lifted above a dark veil. */
export class UIGuideView extends View {
  /** Shown while Mr. Bright speaks. */
  textGuide!: Node;
  textMask!: Node;
  npc!: Node;
  guideDialog = needs(typewriterDialogue);
  tapOn!: Node;
  /** Keeps taps that were meant for the last button from what he says next. */
  guard = needs(TapGuard);

  /** Shown while a button is lifted, which lies in the hole of the veil `mask`. */
  btnGuide!: Node;
  hole!: Node;
  mask = needs(Shape);
  hand!: Node;

  /** The lifted button, and an empty node that keeps its place meanwhile. */
  private borrowed?: { button: Node; place: Node };
  private npcOriginPos!: Point;

  override clickHandlers(): ClickEntry[] {
    return [[this.textMask, this.onTouchEnd]];
  }

  override registerEventListener() {
    this.on('guide-end', this.giveBack, this);
  }

  override onLoadComplete() {
    this.npcOriginPos = this.npc.position;
  }

  override onOpen() {
    this.runGuide();
  }

  private runGuide() {
    const { data, instance } = UIGuideCtrl;
    const step = data.getCurGuide();
    const before = this.borrowed?.button;
    this.giveBack();
    if (!step) return instance.closeView();
    this.textGuide.active = step.guideType === GuideType.Text;
    this.btnGuide.active = step.guideType === GuideType.Button;
    if (before) this.guard.raise();
    if (step.guideType === GuideType.Text) return this.speak(step.guideDesc);
    const button = data.getGuideButtonInfo(step.buttonID)?.node;
    // from the second tap on one button on, the player is to see what the taps do
    this.mask.node.opacity = button === before ? 90 : 255;
    button?.isLive ? this.borrow(button) : this.onNextGuide();
  }

  private onNextGuide() {
    UIGuideCtrl.data.nextStep();
    if (UIGuideCtrl.data.getCurGuide()) this.emit('guide-run');
    this.runGuide();
  }

  private speak(text: string) {
    const { npc } = this;
    this.guideDialog.setText(text);
    if (UIGuideCtrl.data.getGuideStep() !== 1) return;
    const { x } = this.npcOriginPos;
    npc.x = x - 300;
    tween(npc).to(0.5, { x });
  }

  private onTouchEnd() {
    const step = UIGuideCtrl.data.getCurGuide();
    if (step?.guideType !== GuideType.Text || !step.isClickAny) return;
    this.guideDialog.getIsAnimation() ? this.guideDialog.stopAnim() : this.onNextGuide();
  }

  /** The button's own handler was there first, so a tap does its usual work before the next step comes. */
  private borrow(button: Node) {
    const place = button.parent!.addChild(new Node('_guidedPlace'), button.index);
    place.position = button.position;
    this.borrowed = { button, place };
    this.btnGuide.addChild(button);
    button.child('tp')!.active = true;
    button.on('end', this.onNextGuide, this);
    const { node: veil } = this.mask;
    Object.assign(veil, { width: button.width + AROUND_BUTTON, height: button.height + AROUND_BUTTON });
    this.mask.radius = veil.height / 2;
    this.lateUpdate();
  }

  private giveBack() {
    if (!this.borrowed) return;
    const { button, place } = this.borrowed;
    this.borrowed = undefined;
    button.off({ target: this });
    button.child('tp')!.active = false;
    button.position = place.position;
    if (place.isValid) place.parent!.addChild(button, place.index);
    else button.destroy();
    place.removeFromParent();
  }

  /** The button stays over its place when the window changes. */
  override lateUpdate() {
    this.tapOn.active = !this.guideDialog.getIsAnimation();
    if (!this.borrowed) return;
    const { button, place } = this.borrowed;
    // its screen has gone
    if (!place.isLive) return this.onNextGuide();
    const { hand } = this;
    this.hole.position = button.position = place.toSpaceOf(this.btnGuide);
    // near the lower or the right edge the hand comes from the other side
    const side = { x: button.x > 200 ? -1 : 1, y: button.y < -440 ? -1 : 1 };
    Object.assign(hand, { scaleX: side.x, scaleY: side.y });
    hand.position = point.add(button.position, { x: button.width * 0.3 * side.x, y: -button.height * 0.2 * side.y });
  }
}

const words = typedText({ width: 430, height: 190 }, 34);
const textMask = shape('textMask', {}, { fill: '#00000055' }, part(FillsWindow));
const npc = node('npc', { x: -235, y: -70 }, guideFigure({ scale: 1.6 }));
const guideDialog = saying(
  'guideDialog',
  { x: 115, y: 470, width: 470, height: 230 },
  { tail: -160, lean: -50 },
  part(typewriterDialogue, { label: partOf(words, Label), incrementScale: 0.06 }),
  words,
);
const tapOnPlace = { x: 165, y: 335, width: 370, height: 64, scale: 0.8 };
const tapOn = shape('tapOn', tapOnPlace, { fill: ink, radius: 32 }, tapToGoOn({}));
const speaker = node('speaker', { anchorY: 0 }, part(Align, { bottom: 0 }), npc, guideDialog, tapOn);
const guard = node('guard', {}, part(FillsWindow), part(TapGuard));
const textGuide = node('textGuide', {}, part(FillsWindow), textMask, speaker, guard);

const mask = shape('mask', {}, { line: VEIL, lineWidth: VEIL_REACH }, part(InputBlocker));
const hole = node('hole', {}, mask);
const hand = guideHand('hand', { active: true, zIndex: 1 });
const btnGuide = node('btnGuide', { active: false }, hole, hand);

export default new Prefab(
  node(
    'UIGuide',
    {},
    part(UIGuideView, { textGuide, textMask, npc, guideDialog, tapOn, guard, btnGuide, hole, mask, hand }),
    textGuide,
    btnGuide,
  ),
);
