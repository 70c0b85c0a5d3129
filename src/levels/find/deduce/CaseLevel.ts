import { burst, type Node, type NodeSpec, needsAll, node, type Touch, tween } from '#engine';
import { playFinale } from '#finale';
import { onTap } from '#gestures';
import { ClassicLevel, type WinTimes } from '#level';
import { Friend } from '#puppet';
import { hush } from '#scenery';
import { type BubblePlace, converse, Dialogue, dialogue, selfTyping } from '#talk';

/** Seconds from the punch line to its reply. */
const REPLY = 0.8;

/** A detective case: it opens with some talk, which never holds up play, and closes with a punch line. */
export abstract class CaseLevel extends ClassicLevel {
  /** Holds the opening lines and the asides. */
  talk!: Node;
  /** Each holds an opening bubble, which goes on typing while its line is hidden. */
  openingLines!: Node[];
  dialogueNode = needsAll(Dialogue);
  /** The punch line, and sometimes a reply. */
  closing = needsAll(Dialogue);
  /** Whoever is touched says the aside of the same index. */
  speakers!: Node[];
  asides = needsAll(Dialogue);
  override winTimes: WinTimes = { start: 0.2, before: 0.2, after: 2 };

  override onLoad() {
    converse(this.dialogueNode);
    for (const [i, speaker] of this.speakers.entries()) onTap(this, speaker, () => this.sayAside(i));
  }

  /** For a moment it takes the place of the other asides, and of the opening line at its spot. */
  protected sayAside(index: number) {
    const { node } = this.asides[index]!;
    for (const aside of this.asides) {
      // one that is cut off mustn't bring the opening lines back
      aside.cancel();
      hush(aside.node);
    }
    for (const line of this.openingLines) line.active = line.child(0)!.x !== node.x;
    this.asides[index]!.init(() => {
      tween(node)
        .wait(1)
        .to(0.15, { scale: 0 })
        .hide()
        .call(() => {
          for (const line of this.openingLines) line.active = true;
        });
    });
  }

  /** Everybody reacts, and the punch line replaces the opening talk. `pause` puts it off by so many seconds. */
  protected closeCase(pause = 0) {
    this.talk.active = false;
    for (const [i, line] of this.closing.entries()) this.after(pause + i * REPLY, () => line.init());
    playFinale(this.node);
  }

  /** Hides a figure's whole body for the moment in which it changes. */
  protected smokeOver({ x, y }: Node) {
    burst(this.node, 'smoke', { x, y: y + 200 }, { spread: 180, speed: 420, lasts: 0.7, during: 0.1 });
  }

  /** Marks a wrong move where the finger is; everybody shakes their head. */
  protected wrongAt(touch: Touch) {
    for (const figure of this.node.getAll(Friend)) figure.act('shakeHead');
    this.wrongTouch(touch);
  }
}

type Line = readonly [words: string, place: BubblePlace];

interface Lines {
  opening?: Line[];
  punchLine: Line;
  reply?: Line;
  /** What the suspects say when they are touched. */
  asides?: { speaker: NodeSpec; line: Line }[];
  /** The opening bubbles type themselves at fixed times, instead of one waiting for the other. */
  typesItself?: boolean;
}

const TYPING_DELAYS = [0.3, 2.5];

/** The bubbles of a case: `fields` for its script, `bubbles` for the front of its scene. */
export function lines({ opening = [], punchLine, reply, asides = [], typesItself }: Lines) {
  const spoken = opening.map((line, i) =>
    typesItself ? selfTyping(`bubble ${i + 1}`, ...line, TYPING_DELAYS[i]) : dialogue(`bubble ${i + 1}`, ...line),
  );
  const said = asides.map(({ line }, i) => dialogue(`aside ${i + 1}`, ...line));
  const openingLines = spoken.map(bubble => node('line', {}, bubble));
  const talk = node('talk', {}, ...openingLines, ...said);
  const closing = [punchLine, ...(reply ? [reply] : [])].map(([words, place], i) =>
    dialogue(i ? 'reply' : 'punch line', words, { width: 460, ...place }),
  );
  const speakers = asides.map(({ speaker }) => speaker);
  const fields = { talk, openingLines, closing, speakers, asides: said, dialogueNode: typesItself ? [] : spoken };
  return { fields, bubbles: [talk, ...closing] };
}
