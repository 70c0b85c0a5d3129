import {
  audio,
  backOut,
  burst,
  DEGREE,
  type Node,
  type Picture,
  type Point,
  point,
  type Schedule,
  smooth,
  sound,
  tween,
} from '#engine';
import { onTap, popUp, shake } from '#gestures';
import { SLOW_WIN, WrapperLevel } from '#level';
import { cardOf, Matching, SHUFFLE_SECONDS } from '#matching';
import { type ActionWord, Friend, type Mood } from '#puppet';
import { speakUp } from '#scenery';

const GATHER_SECONDS = 0.35;
const CLOSER = 1.7;
const PROTEST_SECONDS = 3;
/** The same while another card waits for its turn. */
const GLANCE_SECONDS = 2;
/** From the middle of a protest to that of the wrong mark, which stands above it or, below the title, under it. */
const MARK_GAP = 138;
const HIGHEST_MARK = 335;
const HIGHEST_WORDS = 362;
/** From words to the line that they stand above or below. */
const LINE_GAP = 18;
/** Words beside a card below this height would hide the figure there. They hang above it instead. */
const ABOVE_FIGURE = -222;
/** From the middle of a protest to beside its card's pin, where the tail ends. */
const TAIL_END_X = -154;
/** A tail's base lies a little above its place, the tip below it. */
const TAIL = { base: 4, length: 54 };

interface Speaker {
  item: Node;
  partner: Node;
}

/** What the host does at the win. */
export interface Encore {
  feels: Mood;
  does: ActionWord;
  holds?: Picture;
}

/** The winning pictures leave room for a larger host in their middle. */
function stepForward(host: Node) {
  const { scaleX, scaleY } = host;
  tween(host).to(GATHER_SECONDS, { x: 0, scaleX: scaleX * CLOSER, scaleY: scaleY * CLOSER }, smooth);
}

const protestOf = (item: Node) => cardOf(item).child('protest');

/** The script of the matching boards, with either mechanic. At the win the cards of each match merge into one picture. */
export class vantu_kel_level_100 extends WrapperLevel<Matching> {
  /** The picture of each match, in the order of the answer. */
  together!: Node[];
  /** What stands around the cards and goes with them. */
  props!: Node;
  bystander?: Node;
  hostNode?: Node;
  /** A host who lies below the cards has no room to get up and shake his head. */
  hostLies = false;
  encore?: Encore;
  surprise?: Node;
  /** What the figure beside the cards says at the start, when it is tapped, and to a line that ends nowhere. */
  advice?: Node;
  /** The cards with a wrong partner that have something to say. The highest begins: its words stay off the figure below. */
  private speakers: Speaker[] = [];
  private nextWords?: Schedule;
  protected readonly mechanic = Matching;
  protected override winTimes = SLOW_WIN;

  override onLoad() {
    super.onLoad();
    this.puzzle.onMismatch = (item, chain) => {
      if (protestOf(item)) this.speakers.push({ item, partner: chain.find(other => other !== item)! });
      shake(cardOf(item).child('face')!);
      for (const figure of item.getAll(Friend)) figure.refuse('cross');
      const host = this.hostNode?.get(Friend);
      if (this.hostLies) host?.feel('cross', 1.2);
      else host?.refuse();
    };
    // once found, a pair is known again by its flowers
    this.puzzle.onMatch = item => {
      for (const each of cardOf(item).children) if (each.name === 'flower' && !each.active) popUp(each);
    };
    this.puzzle.onMiss = () => this.advise();
    const figures = this.node.children.filter(child => child.get(Friend));
    onTap(this, figures, ({ current }) => this.startle(current!.get(Friend)!));
    this.after(0.4, () => this.advise(4));
  }

  /** By now the cards are dealt. */
  override start() {
    this.hangProtests();
  }

  private startle(figure: Friend) {
    audio.effect(sound('gasp'));
    if (this.hostLies) figure.feel('yawn', 1.2);
    else figure.feel('surprise', 0.9).act('jump', 0.9);
    this.advise();
  }

  private advise(seconds?: number) {
    if (this.advice && this.takesMoves()) speakUp(this.advice, seconds);
  }

  /** Puts the words of each card beside it, or above the figure. */
  private hangProtests(seconds = 0) {
    for (const item of this.puzzle.answer.flat()) {
      const { y } = item.toSpaceOf(this.node);
      if (protestOf(item)) this.hang(item, Math.max(y, this.lowestWords(y)) - y, seconds);
    }
  }

  /** The least height for the words of a card at this height. */
  private lowestWords(y: number) {
    const isInTheWay = !!(this.bystander ?? this.hostNode) && !this.hostLies;
    return isInTheWay ? ABOVE_FIGURE : y;
  }

  /** Puts the words of a card so far above its middle, with the tail towards the card. */
  private hang(item: Node, lift: number, seconds = 0) {
    const protest = protestOf(item)!;
    const { width, height } = protest;
    const root = { x: 22 - width / 2, y: Math.sign(lift) * (16 - height / 2) };
    const way = point.sub({ x: TAIL_END_X, y: -lift }, root);
    const tail = protest.child('tail')!;
    const hung =
      Math.abs(lift) > height / 2 - 16
        ? {
            ...point.add(root, point.times(way, TAIL.base / TAIL.length)),
            angle: Math.atan2(way.x, -way.y) / DEGREE,
            scaleY: Math.hypot(way.x, way.y) / TAIL.length,
          }
        : { x: 4 - width / 2, y: -lift, angle: -90, scaleY: 0.8 };
    tail.stopTweens();
    if (seconds) {
      tween(protest).to(seconds, { y: lift }, smooth);
      tween(tail).to(seconds, hung, smooth);
    } else {
      protest.y = lift;
      Object.assign(tail, hung);
    }
  }

  /** Moves words that would hide their own card's line to the side from which it leads away. */
  private clearLine({ item, partner }: Speaker) {
    const { y } = item.toSpaceOf(this.node);
    if (y < this.lowestWords(y)) return;
    const rise = partner.toSpaceOf(this.node).y - y;
    const room = protestOf(item)!.height / 2 + LINE_GAP;
    const isAbove = rise < 0 || (rise === 0 && y + room < HIGHEST_WORDS);
    const height = isAbove ? Math.min(y + room, HIGHEST_WORDS) : Math.max(y - room, this.lowestWords(y - room));
    this.hang(item, height - y);
  }

  override gameError(at?: Point, then?: { gone?: () => void }) {
    const speakers = this.speakers.sort((a, b) => a.item.index - b.item.index);
    this.speakers = [];
    if (this.nextWords) this.cancel(this.nextWords);
    const [first] = speakers;
    if (!first) return super.gameError(at, then);
    // a touch that hushes words stops them on their way, too
    this.hangProtests();
    this.clearLine(first);
    const above = protestOf(first.item)!.toSpaceOf(this.node).y + MARK_GAP;
    const y = above > HIGHEST_MARK ? above - 2 * MARK_GAP : Math.max(above, 0);
    super.gameError(at ?? { x: 0, y }, then);
    this.complain(speakers.map(({ item }) => protestOf(item)!));
  }

  /** One after another, until the player goes on. */
  private complain([words, ...others]: Node[]) {
    if (!words) return;
    const seconds = others.length ? GLANCE_SECONDS : PROTEST_SECONDS;
    speakUp(words, seconds);
    this.nextWords = this.after(seconds + 0.3, () => words.active && this.takesMoves() && this.complain(others));
  }

  protected override retry() {
    audio.effect(sound('swish'));
    this.puzzle.restart();
    this.hangProtests(SHUFFLE_SECONDS);
  }

  protected override solved() {
    this.puzzle.gameState = 1;
    for (const each of [this.puzzle.resultRootNode, this.props, this.bystander])
      if (each) tween(each).to(0.2, { opacity: 0 });
    for (const [i, match] of this.puzzle.answer.entries()) this.merge(match, this.together[i]!);
    this.after(GATHER_SECONDS, () => audio.effect(sound('magic')));
  }

  protected override celebrate() {
    const { hostNode, encore, surprise } = this;
    if (surprise) popUp(surprise);
    if (!hostNode || !encore) return;
    if (!this.hostLies) stepForward(hostNode);
    const host = hostNode.get(Friend)!.poseHands(null).feel(encore.feels).act(encore.does);
    if (encore.holds) host.hold(encore.holds);
  }

  private merge(items: readonly Node[], picture: Node) {
    const middle = point.add(picture, { x: 0, y: (0.5 - picture.anchorY) * picture.height });
    for (const item of items) {
      cardOf(item).stopTweens();
      tween(cardOf(item))
        .to(GATHER_SECONDS, { ...this.node.toSpaceOf(item, middle), scale: 0.7 }, smooth)
        .hide();
    }
    tween(picture)
      .wait(GATHER_SECONDS)
      .set({ active: true, scale: 0.5 })
      .call(() => burst(this.node, 'stars', middle, { amount: 8 }))
      .to(0.3, { scale: 1 }, backOut);
  }
}
