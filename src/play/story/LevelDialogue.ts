import { bus, ClipPlayer, Component, type Label, type Node, pop, tween } from '#engine';
import type { DialogRow } from '../../data/rows';
import { fitBubble, lineUp } from '../talk/bubble';
import { Typing } from '../talk/typing';

const HEIGHT = 400;

/** The speech bubble of the stories: types a line, or plays a picture of its own, and tells when it is over. */
export class LevelDialogue extends Component {
  textRootNode!: Node;
  /** Carries the clip of the picture bubble. */
  noTextRootNode!: Node;
  textLabel!: Label;
  subscriptNode!: Node;
  bubbleNode!: Node;
  /** Seconds for a letter. */
  speed = 0.07;
  private readonly typing = new Typing(this);

  private get anim(): ClipPlayer {
    return this.noTextRootNode.get(ClipPlayer)!;
  }

  get isShown() {
    return this.textRootNode.active || this.noTextRootNode.active;
  }

  setData(row: DialogRow) {
    this.cancel();
    this.textRootNode.stopTweens();
    if (row.type === 1) this.showText(row);
    else if (row.type === 2) this.showPicture(row);
  }

  /** What is cut off this way never says that it is over. */
  hideAll() {
    this.anim.stop();
    this.cancel();
    this.textRootNode.stopTweens();
    this.textRootNode.active = this.noTextRootNode.active = false;
  }

  private showText({ content, contentDir, offsetY, time }: DialogRow) {
    const root = this.textRootNode;
    this.noTextRootNode.active = false;
    root.y = HEIGHT + offsetY;
    lineUp(this.subscriptNode, contentDir);
    root.scale = 0;
    root.active = true;
    fitBubble(root, this.textLabel, this.typing.set(this.textLabel, content));
    tween(root)
      .to(0.3, { scale: 1 }, pop)
      .wait(0.2)
      .call(() => this.typing.start(this.speed, () => this.after(time, () => this.end(root))));
  }

  private showPicture({ contentDir, time }: DialogRow) {
    const root = this.noTextRootNode;
    this.textRootNode.active = false;
    root.active = true;
    this.bubbleNode.scaleX = contentDir === 0 ? 1 : -1;
    this.anim.onEnd = () => this.after(time, () => this.end(root));
    this.anim.play();
  }

  private end(bubble: Node) {
    bubble.active = false;
    bus.emit('dialog-end');
  }
}
