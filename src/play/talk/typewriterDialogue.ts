import { bus, Component, type Label, smooth, tween } from '#engine';
import { Typing } from './typing';

/** A box that swells up and then types its text. It emits "text-end" when the whole text is typed. */
export class typewriterDialogue extends Component {
  label!: Label;
  /** While true, the box plays whenever it is shown. */
  beginShow = false;
  /** How far it swells beyond its size before it settles. */
  incrementScale = 0.2;
  /** Seconds from being shown to playing. */
  delayTime = 0;
  isAnimation = false;
  private callback?: () => void;
  private rest = { box: { scaleX: 1, scaleY: 1 }, label: { scaleX: 1, scaleY: 1 } };
  private readonly typing = new Typing(this);

  override onLoad() {
    const sizeOf = ({ scaleX, scaleY }: { scaleX: number; scaleY: number }) => ({ scaleX, scaleY });
    this.rest = { box: sizeOf(this.node), label: sizeOf(this.label.node) };
    this.node.scale = this.label.node.scale = 0;
  }

  override onEnable() {
    if (!this.beginShow) return;
    this.isAnimation = true;
    this.after(this.delayTime, () => this.showAnimation());
  }

  override onDisable() {
    bus.offTarget(this);
  }

  setText(text: string) {
    this.label.text = text;
    this.isAnimation = true;
    this.showAnimation();
  }

  /** Plays while `isAnimation` is set; otherwise does nothing and never calls back. */
  showAnimation(callback?: () => void) {
    this.callback = callback;
    if (!this.isAnimation) return;
    const { node, label, incrementScale } = this;
    const { scaleX, scaleY } = this.rest.box;
    this.cancel();
    node.stopTweens();
    node.scale = 0;
    label.node.opacity = 0;
    tween(node)
      .wait(0.35)
      .to(0.5, { scaleX: scaleX * (1 + incrementScale), scaleY: scaleY * (1 + incrementScale) }, smooth)
      .to(0.2, { scaleX, scaleY }, smooth)
      .call(() => this.type());
  }

  getIsAnimation() {
    return this.isAnimation;
  }

  /** Shows the whole text at once; no event or callback follows. */
  stopAnim() {
    if (!this.isAnimation) return;
    const { node, label } = this;
    this.isAnimation = false;
    this.cancel();
    node.stopTweens();
    node.scale = label.node.scale = 1;
    label.node.opacity = 255;
    label.text = label.source;
  }

  private type() {
    const { label } = this;
    Object.assign(label.node, this.rest.label, { opacity: 255 });
    console.log(label.text);
    this.typing.set(label, label.source);
    const end = () => {
      this.cancel();
      bus.emit('text-end');
      this.callback?.();
      this.isAnimation = false;
    };
    // the end comes one beat after the last letter
    this.typing.start(0.05, () => this.after(0.05, end));
  }
}
