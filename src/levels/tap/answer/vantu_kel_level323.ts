/*
 * A choice among washing machines, of which the one with the water is right. A tap reaches onBtn
 * with the machine and its number: a wrong one gets the mark and an excuse from its contents, and
 * the right one brings mud, a splash and a complaint. Pulling at a machine, or tapping the duck,
 * the foam or the washer, brings a remark but counts as no answer. Machines and excuses find each
 * other by name, so the names have to agree.
 */
import { audio, backOut, burst, type Node, needs, pic, picture, sound, tween } from '#engine';
import { clicks, listen, onTap, popUp, squash } from '#gestures';
import { level, NumberedLevel } from '#level';
import { Friend, friend } from '#puppet';
import {
  bathroom,
  groundShadow,
  hush,
  paint,
  painting,
  paragraph,
  pink,
  remark,
  saying,
  speakUp,
  square,
  white,
} from '#scenery';
import { tap } from '#solving';
import { melt, muddy, washingMachines } from './launderette';

/**
 * Must agree with the text '2' that the water machine's clicks hand to onBtn; the others hand over
 * '1'.
 */
const WATER = 2;

/** It is water that gets dirtier the more it washes, and here it is still a snowman. */
export class vantu_kel_level323 extends NumberedLevel {
  washer = needs(Friend);
  /** What is in the machines says this, by their names. */
  excuses!: Node[];
  musing!: Node;
  complaint!: Node;
  machines!: Node[];
  /** Sits in the suds, where it is no answer. */
  duck!: Node;
  foam!: Node;
  duckSpeaks!: Node;

  override onLoad() {
    melt(this.machines.find(({ name }) => name === 'water')!);
    for (const machine of this.machines) {
      // whoever pulls at what is in a machine has not answered yet
      listen(this, machine, { lift: ({ phase }) => phase === 'cancel' && !this.isEnd && this.object(machine) });
    }
    onTap(this, [this.duck, this.foam], () => {
      if (this.isEnd) return;
      squash(this.foam);
      speakUp(this.duckSpeaks);
    });
    onTap(this, this.washer.node, () => this.isEnd || speakUp(this.musing));
  }

  onBtn({ node: card }: { node: Node }, answer: number | string) {
    if (this.isEnd) return;
    // the mark hangs on the card and reaches over its neighbours; the washer jumps in front of them
    card.index = this.washer.node.index - 1;
    // The answer comes as text from the clicks below, so it is turned into a number before the
    // strict comparison.
    if (Number(answer) !== WATER) {
      this.playWrongAction(card);
      return this.object(card);
    }
    this.decideWin();
    // The water's own excuse sits at almost the same spot as the complaint, so remarks that are
    // still up are cleared before it appears.
    hush(this.musing, this.duckSpeaks, ...this.excuses);
    muddy(card);
    audio.effect(sound('splash'));
    // The end colour is the same brown with an alpha of 00, so the drops fade out without changing
    // their hue.
    burst(this.node, 'water', card.position, { startColor: '#A9773F', endColor: '#A9773F00' });
    this.washer.feel('surprise');
    this.complaint.index = Number.POSITIVE_INFINITY;
    // The complaint comes at 0.2 seconds and the soap shrinks at 0.8, so the two don't compete for
    // the eye.
    this.after(0.2, () => popUp(this.complaint));
    this.after(0.8, () => this.shrink());
    this.playRightAction(card, { x: 120, y: -100 }, 1.5);
  }

  /**
   * Shared by wrong answers and cancelled pulls. The excuse is looked up as the machine's name
   * plus 'speaks'; a new machine needs one too, or setting its index would throw.
   */
  private object(card: Node) {
    squash(card.child('drum')!);
    const excuse = this.excuses.find(({ name }) => name === `${card.name} speaks`)!;
    // Lifts the remark in front of the machines and the washer, whatever its place in the level's
    // list.
    excuse.index = Number.POSITIVE_INFINITY;
    speakUp(excuse);
  }

  /** Soap would have to wash the water, and makes itself small. */
  private shrink() {
    const soap = this.machines.find(({ name }) => name === 'soap')!;
    // The drum alone shrinks; the machine around it keeps its size.
    tween(soap.child('drum')!).to(0.3, { scale: 0.4 }, backOut);
  }
}

const washer = friend(
  'washer',
  { animal: 'raccoon', wears: 'apron', feels: 'think', looks: 'left', reacts: true },
  { x: 190, y: -494, size: 285 },
);
const machines = washingMachines(name => [
  clicks(vantu_kel_level323, 'onBtn', { text: name === 'water' ? '2' : '1', grow: 1.05 }),
]);
/** In the strip above each window. */
const excuse = (machine: string, words: string, x: number, y: number) =>
  remark(`${machine} speaks`, words, { x, y, width: 310, height: 100 }, 'below');
/**
 * Two columns at x -163 and 163, two rows 286 apart.
 */
const excuses = [
  excuse('money', '我越洗越干净，别问！', -163, 358),
  excuse('socks', '我们越洗越少！', 163, 358),
  excuse('water', '我快化了！', -163, 72),
  excuse('soap', '我越洗越小。', 163, 72),
];
/**
 * Starts inactive, and onBtn brings it up after the right answer.
 */
const complaint = saying(
  'complaint',
  { x: -163, y: 80, width: 330, height: 124, active: false },
  { tail: 0, lean: 0 },
  paragraph('words', '那谁来洗我？', { width: 290, height: 108 }, { size: 46 }),
);
const musing = remark('musing', '脏东西都去哪儿了？', { x: -55, y: -275, width: 270, height: 110 }, 'right');

const { block, disc, edged, outlined } = paint;
/**
 * With anchorY 0 it stands on its y, and the tub and suds are measured upwards from there.
 */
const foam = painting('foam', { x: -165, y: -478, width: 300, height: 180, anchorY: 0 }, [
  edged([
    disc(-104, 104, 84, white),
    disc(104, 106, 88, white),
    disc(-44, 116, 92, '#EAF6FC'),
    disc(34, 120, 104, white),
  ]),
  outlined(block(0, 0, 280, 96, pink, 34)),
  outlined(block(0, 78, 312, 28, pink, 14)),
]);
const duck = picture('duck', pic('duck'), { ...square(-238, -306, 138), scaleX: -1 });
const duckSpeaks = remark('duck speaks', '我越洗越湿！', { x: -35, y: -285, width: 300, height: 84 }, 'left');

/**
 * The duck comes before the foam, so the suds cover its lower edge and it seems to sit in them.
 */
export default level(
  vantu_kel_level323,
  '什么东西越洗越脏？',
  { washer, excuses, musing, complaint, machines, duck, foam, duckSpeaks },
  bathroom({ variant: 1, bare: true, tone: 'blue', horizon: -130 }),
  groundShadow(0, -190, 720),
  groundShadow(-165, -478, 300),
  duck,
  foam,
  ...machines,
  washer,
  ...excuses,
  musing,
  duckSpeaks,
  complaint,
);

export const solve = [tap('water')];
export const wrong = [tap('money')];
