import { Component, Label, type Node, needs, Prefab, part, tween } from '#engine';
import { fitBubble, lineUp, speechBubble } from './bubble';
import { Typing } from './typing';

/** A bubble that types a line for a talk with choices, and stays until it is hidden. */
export class DialogGameBubble extends Component {
  lblText = needs(Label);
  bubbleArrow!: Node;
  private readonly typing = new Typing(this);

  /** Settles when the line is typed. */
  showText(text: string, side = 0): Promise<void> {
    const { node } = this;
    lineUp(this.bubbleArrow, side);
    fitBubble(node, this.lblText, this.typing.set(this.lblText, text));
    node.stopTweens();
    node.scale = 0;
    node.active = true;
    return new Promise(typed => {
      tween(node)
        .wait(0.2)
        .to(0.3, { scale: 1 })
        .call(() => this.typing.start(0.02, typed));
    });
  }
}

const { bubble, text, tail } = speechBubble('DialogGameBubble');
const script = part(DialogGameBubble, { lblText: text, bubbleArrow: tail });
export const dialogGameBubble = new Prefab({ ...bubble, parts: [...bubble.parts, script] });
