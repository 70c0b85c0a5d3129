import { bus, ClipPlayer, Component, clamp, Label, type Node, needs, type Point, point, screen, tween } from '#engine';
import type { DialogRow } from '../../data/rows';
import { fitBubble, flipBubble, lineUp, slideBubble, tipOf } from '../talk/bubble';
import { Typing } from '../talk/typing';
import { headOf, type Speaker, seenFrom } from './speaker';

/** How far a bubble with words is above this node. */
const HEIGHT = 400;
/** The tail's base stays this far from the bubble's side, clear of the round corner. */
const CORNER = 64;
/** Seconds before a bubble appears, and until it has grown and its text begins. */
const POP = { from: 0.2, to: 0.5 };
/** Kept free at the window's edges; at its top for the level screen's bar. */
const MARGIN = { side: 12, top: 150, bottom: 12 };
/** From the picture bubble's node to its smallest puff, and to the far side of its cloud. */
const THOUGHT = { tip: { x: -170, y: 100 }, reach: 140 };

type Outline = Record<'top' | 'chin', Point>;

/**
 * The speech bubble of the stories: types a line, or plays a picture of its own, and tells when it is over. Its node
 * moves so that the tail ends at the speaker.
 */
export class LevelDialogue extends Component {
  textRootNode!: Node;
  /** Carries the clip of the picture bubble. */
  noTextRootNode!: Node;
  textLabel = needs(Label);
  subscriptNode!: Node;
  bubbleNode!: Node;
  /** Seconds for a letter. */
  speed = 0.07;
  /** Whether the line that is up has typed itself out. */
  isSaid = false;
  private readonly typing = new Typing(this);
  private speaker: Speaker | null = null;
  /** From the speaker's node to the head. Measured only while the bubble pops in, so that it doesn't nod along. */
  private head = { top: { x: 0, y: 0 }, chin: { x: 0, y: 0 } };
  private secondsShown = 0;

  private get anim(): ClipPlayer {
    return this.noTextRootNode.get(ClipPlayer)!;
  }

  get isShown() {
    return this.textRootNode.active || this.noTextRootNode.active;
  }

  /** Without a speaker the voice comes from beyond the window's edge. */
  setData(row: DialogRow, speaker: Speaker | null = null) {
    this.cancel();
    this.textRootNode.stopTweens();
    this.speaker = speaker;
    this.secondsShown = 0;
    this.isSaid = false;
    if (row.type === 1) this.showText(row);
    else if (row.type === 2) this.showPicture(row);
    this.lateUpdate(0);
  }

  /** A line that is cut off this way never emits "dialog-end". */
  hideAll() {
    this.anim.stop();
    this.cancel();
    this.textRootNode.stopTweens();
    this.textRootNode.active = this.noTextRootNode.active = false;
  }

  override lateUpdate(seconds: number) {
    if (this.textRootNode.active) this.placeText();
    else if (this.noTextRootNode.active) this.placePicture();
    this.secondsShown += seconds;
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
      .wait(POP.from)
      .to(POP.to - POP.from, { scale: 1 })
      .call(() => this.typing.start(this.speed, () => this.linger(root, time)));
  }

  private showPicture({ contentDir, time }: DialogRow) {
    const root = this.noTextRootNode;
    this.textRootNode.active = false;
    root.active = true;
    this.bubbleNode.scaleX = contentDir === 0 ? 1 : -1;
    this.anim.onEnd = () => this.linger(root, time);
    this.anim.play();
  }

  private linger(bubble: Node, seconds: number) {
    this.isSaid = true;
    this.after(seconds, () => this.end(bubble));
  }

  private end(bubble: Node) {
    bubble.active = false;
    bus.emit('dialog-end');
  }

  private placeText() {
    const { node, textRootNode: root, subscriptNode: tail } = this;
    const edge = screen.visible.width / 2 - MARGIN.side;
    const ceiling = screen.visible.height / 2 - MARGIN.top;
    const head = this.findHead();
    const below = !!head && (!!this.speaker?.below || head.top.y + root.height + 50 > ceiling);
    flipBubble(root, tail, below);
    const tip = tipOf(tail);
    const target = (head && (below ? this.under(head.chin, root.height + tip.y - tail.y) : head.top)) ?? {
      x: Math.sign(tail.x) * edge,
      y: HEIGHT + tip.y,
    };
    const tailX = clamp(target.x - (tip.x - tail.x), CORNER - edge, edge - CORNER);
    node.position = { x: tailX - tail.x, y: target.y - tip.y - HEIGHT };
    slideBubble(root, this.textLabel, tail, this.typing.width, [-edge - node.x, edge - node.x]);
  }

  /** Where the tail of a hanging bubble ends; `height` is that of bubble and tail. */
  private under(chin: Point, height: number): Point {
    return { x: chin.x, y: Math.max(chin.y, MARGIN.bottom + height - screen.visible.height / 2) };
  }

  private placePicture() {
    const head = this.findHead();
    const edge = screen.visible.width / 2 - MARGIN.side - THOUGHT.reach;
    const tip = { x: THOUGHT.tip.x * this.bubbleNode.scaleX, y: THOUGHT.tip.y };
    const { x, y } = head ? point.sub(head.top, tip) : { x: 0, y: 0 };
    this.node.position = { x: clamp(x, -edge, edge), y };
  }

  /** The speaker in the space of this node's parent. */
  private findHead(): Outline | null {
    const speaker = this.speaker?.node;
    if (!speaker) return null;
    const feet = speaker.toWorld();
    if (this.secondsShown <= POP.to) {
      const { top, chin } = headOf(speaker);
      this.head = { top: point.sub(top, feet), chin: point.sub(chin, feet) };
    }
    const seen = (offset: Point) => seenFrom(this.node.parent!, speaker, point.add(feet, offset));
    return { top: seen(this.head.top), chin: seen(this.head.chin) };
  }
}
