import {
  audio,
  type Box,
  backOut,
  box,
  copy,
  type Node,
  type Picture,
  type Place,
  part,
  particles,
  picture,
  type Sound,
  tween,
} from '#engine';
import { listen, vantu_kel_TouchDragger_f } from '#gestures';
import { ClassicLevel } from '#level';
import { drag, type Moves, wait } from '#solving';

const SECONDS_BETWEEN_TESTS = 0.4;
/** A pair matches when more than this share of the smaller thing is covered. */
const MATCH_SHARE = 2 / 3;
/** A thing that has faded to this opacity matches nothing. */
const FADING = 200;

const area = ({ width, height }: Box) => width * height;

function isMatch(first: Node, second: Node) {
  const [a, b] = [first.worldBox(), second.worldBox()];
  const areVisible = first.opacity > FADING && second.opacity > FADING;
  return areVisible && box.commonArea(a, b) > MATCH_SHARE * Math.min(area(a), area(b));
}

/** Things that belong together vanish when one is laid over the other, and turn up side by side elsewhere. */
export abstract class Pairing extends ClassicLevel {
  v1!: Node;
  v2!: Node;
  v3!: Node;
  v4!: Node;
  v5!: Node;
  v6!: Node;
  v7!: Node;
  v8!: Node;
  /** Shows each pair once it is matched; inactive until then. */
  couples!: Node[];
  /** The template of the burst. */
  star!: Node;
  starAudio!: Sound;
  protected override winTimes = { start: 0.5, before: 0.2, after: 1 };
  /** Seconds that a pair takes to fade, and from there to the win test. */
  protected abstract readonly vanishing: { fade: number; rest: number };
  private sinceTest = 0;
  private matches = 0;

  protected get pairs(): [Node, Node][] {
    return [
      [this.v1, this.v2],
      [this.v3, this.v4],
      [this.v5, this.v6],
      [this.v7, this.v8],
    ];
  }

  /** The scene's answer to a pair, and to the last one. */
  protected abstract paired(): void;
  protected abstract celebrate(): void;

  override start() {
    for (const item of this.pairs.flat())
      listen(this, item, { start: () => void (item.index = Number.POSITIVE_INFINITY) });
  }

  override update(seconds: number) {
    this.sinceTest += seconds;
    if (this.sinceTest <= SECONDS_BETWEEN_TESTS) return;
    this.sinceTest = 0;
    for (const [i, [a, b]] of this.pairs.entries()) if (isMatch(a, b)) this.match(a, b, this.couples[i]!);
  }

  private match(a: Node, b: Node, couple: Node) {
    const { fade, rest } = this.vanishing;
    const isLast = ++this.matches === this.pairs.length;
    if (isLast) this.decideWin();
    tween(a).to(fade, { opacity: 0 }).wait(rest).hide();
    tween(b)
      .to(fade, { opacity: 0 })
      .wait(rest)
      .hide()
      .call(() => isLast && this.finish());
    Object.assign(this.node.addChild(copy(this.star)), { position: a.position, active: true });
    audio.effect(this.starAudio);
    tween(couple).wait(fade).set({ scale: 0 }).show().to(0.3, { scale: 1 }, backOut);
    this.paired();
  }

  private finish() {
    this.celebrate();
    this.gameRight();
  }
}

export const single = (name: string, shows: Picture, place: Place) =>
  picture(name, shows, place, part(vantu_kel_TouchDragger_f));

export const pairBurst = (effect: 'stars' | 'hearts', angle = 0) =>
  particles('star', effect, { active: false, angle }, { removesNode: true });

/** Lays the first thing of each pair on the second. */
export const pairUp = (...pairs: [string, string][]): Moves =>
  pairs.map(([thing, to]) => [drag(thing, { to }), wait(0.5)]);
