/*
 * The player drags one word out of a title sentence and drops it into a big ring. On load the
 * title is laid out for the current language, then a poll watches the word's dragger and its
 * place. Holding the word over the ring makes it glow, and letting go there ends the drag and
 * starts the winning sequence. The nodes built below reach the class through the record given to
 * the level call, and their names are what the solution refers to.
 */
import { Label, label, type Node, needsAll, node, part, pic, shape, tween } from '#engine';
import { endsUp, playFinale, vanishesAtEnd } from '#finale';
import { vantu_kel_TouchDragger } from '#gestures';
import { level, rightMark, StandingMarkLevel } from '#level';
import { friend } from '#puppet';
import { beckoning, forest, glow, groundShadow, ink, lilac, paint, painting, setGlow, square, white } from '#scenery';
import { drag } from '#solving';
import { Language } from '../../../data/Language';

/** How far from the ring's centre the word may lie, on each axis. */
const REACH = 170;
/**
 * Shared by the three title parts and the plate behind them, so the sentence stays on its plate
 * when this changes.
 */
const TITLE_Y = 377;
/** The word's place in the title, half of the gap it needs, and the size of the type. */
const LINES = { zh: { x: -46, gap: 48, size: 46 }, other: { x: 31, gap: 62, size: 40 } };

/** The word that the empty sign lacks stands in the title. */
export class vantu_kel_level13 extends StandingMarkLevel {
  textNode!: Node;
  redCircleNode!: Node;
  /** The title before the word, the word, and the rest. */
  words = needsAll(Label);
  protected override rightStay = 2;

  /**
   * The test is a square, not a circle, and its edges count. With the ring at (165, 110) it
   * accepts x from -5 to 335 and y from -60 to 280. The title at 377 lies above that, which
   * matters because a word at rest inside the square would win at the first poll.
   */
  private get isInRing() {
    const { textNode: word, redCircleNode: ring } = this;
    return Math.abs(word.x - ring.x) <= REACH && Math.abs(word.y - ring.y) <= REACH;
  }

  override onLoad() {
    this.checkLanguage();
    const dragger = this.textNode.get(vantu_kel_TouchDragger)!;
    this.poll(() => {
      setGlow(this.textNode, this.isInRing && dragger.getMoveState());
      // A word carried across the ring decides nothing until it is let go, and a drop elsewhere
      // leaves the poll waiting for another try.
      if (dragger.getMoveState() || !this.isInRing) return;
      dragger.stopMove();
      this.hush();
    });
  }

  checkLanguage() {
    // For zh the first part ends at -94 and the last begins at 2, around the word at -46. For
    // other languages the numbers are -31, 93 and 31.
    const { x, gap, size } = Language.instance.lan === 'zh' ? LINES.zh : LINES.other;
    this.textNode.position = { x, y: TITLE_Y };
    // The indices rely on the order before, word, after in the level's record. The middle label
    // sits inside textNode, so it gets a size here but no place of its own.
    this.words[0]!.node.x = x - gap;
    this.words[2]!.node.x = x + gap;
    for (const words of this.words) words.size = size;
  }

  private hush() {
    this.decideWin();
    // Word and ring are both handed straight to the level, so the ring's coordinates fit the word
    // without conversion.
    this.textNode.position = this.redCircleNode.position;
    tween(this.textNode).to(0.2, { scale: 1.8 });
    for (const { node } of [this.words[0]!, this.words[2]!]) tween(node).to(0.6, { scale: 0.6, opacity: 130 });
    playFinale(this.node);
    this.playRightAction();
  }
}

const { block, disc, line, outlined, oval } = paint;
const RING = { x: 165, y: 110 };

/**
 * Anchored at its right end, as the last part is at its left, so both grow away from the word
 * whatever their length. Their x comes from checkLanguage.
 */
const before = label('title start', '请你把', { y: TITLE_Y, anchorX: 1 });
const word = label('word', '安静');
const after = label('title end', '放进红圈里', { y: TITLE_Y, anchorX: 0 });
const textNode = node('quiet', { y: TITLE_Y, width: 130, height: 100 }, part(vantu_kel_TouchDragger), word);
const redCircleNode = painting('ring', square(RING.x, RING.y, 310), [
  outlined(block(0, -480, 30, 340, '#AEB9C6', 8), disc(0, 0, 310, '#E8503F')),
  disc(0, 0, 236, white),
]);

const stump = painting('stump', { x: -205, y: -250 }, [
  outlined(block(0, 0, 210, 170, '#B98558', 22), oval(0, 166, 216, 54, '#E7C193')),
  [-60, 0, 56].map((x, i) => line('#8A5A3A', 5, x, 24 + i * 14, x, 90 + i * 14)),
]);
const owl = friend(
  'owl',
  { animal: 'owl', wears: 'pyjamas', color: lilac, hat: 'nightcap', feels: 'angry', hands: 'ears', shadow: false },
  { x: -205, y: -88, size: 340 },
  endsUp('sleep', 'sit'),
);
const trumpeter = friend(
  'trumpeter',
  { animal: 'duck', wears: 'sailorShirt', holds: pic('trumpet'), feels: 'whistle', does: 'dance', looks: 'left' },
  { x: 20, y: -475, size: 340 },
  endsUp('blush', 'tiptoe'),
);
const note = (x: number, y: number, seconds: number) =>
  node(
    'noise',
    { x, y },
    vanishesAtEnd(),
    painting('note', {}, [oval(0, 0, 42, 32, ink), line(ink, 8, 17, 0, 17, 66, 44, 48)], beckoning(0.35, seconds)),
  );

export default level(
  vantu_kel_level13,
  '',
  { textNode, redCircleNode, words: [before, word, after] },
  forest({ variant: 3, bare: true }),
  groundShadow(-205, -250, 270),
  groundShadow(RING.x, RING.y - 480, 130),
  ...[stump, owl, redCircleNode, trumpeter, note(-150, -400, 0.4), note(-250, -350, 0.5), note(-50, -90, 0.6)],
  shape('sentence plate', { y: TITLE_Y, width: 724, height: 92 }, { fill: white, line: ink, radius: 44 }),
  ...[before, after, glow(textNode), textNode],
  rightMark({ x: 265, y: -130 }),
);

export const solve = [drag('quiet', { to: 'ring' })];
