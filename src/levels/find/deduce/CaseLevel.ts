import { type Node, needs, needsAll, node, type Touch } from '#engine';
import { playFinale } from '#finale';
import { ClassicLevel, type WinTimes } from '#level';
import { Friend } from '#puppet';
import { type BubblePlace, converse, Dialogue, dialogue, selfTyping } from '#talk';

/** A detective case: it opens with some talk, which never holds up play, and closes with a punch line. */
export abstract class CaseLevel extends ClassicLevel {
  /** Holds the opening bubbles. */
  talk!: Node;
  dialogueNode = needsAll(Dialogue);
  punchLine = needs(Dialogue);
  winTimes: WinTimes = { start: 0.2, before: 0.2, after: 2 };

  onLoad() {
    converse(this.dialogueNode);
  }

  /** Everybody reacts, and the punch line replaces the opening talk. */
  protected closeCase() {
    this.talk.active = false;
    this.punchLine.init();
    playFinale(this.node);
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
  /** The opening bubbles type themselves at fixed times, instead of one waiting for the other. */
  typesItself?: boolean;
}

const TYPING_DELAYS = [0.3, 2.5];

/** The bubbles of a case: `fields` for its script, `bubbles` for the front of its scene. */
export function lines({ opening = [], punchLine: [words, place], typesItself }: Lines) {
  const spoken = opening.map((line, i) =>
    typesItself ? selfTyping(`bubble ${i + 1}`, ...line, TYPING_DELAYS[i]) : dialogue(`bubble ${i + 1}`, ...line),
  );
  const talk = node('talk', {}, ...spoken);
  const punchLine = dialogue('punch line', words, { width: 460, ...place });
  return { fields: { talk, punchLine, dialogueNode: typesItself ? [] : spoken }, bubbles: [talk, punchLine] };
}
