/*
 * Asks which of two sheep is the lion's wife and lets a marriage booklet decide. Tapping the
 * closed booklet runs licenseHandle, which moves gameState from SEARCHING to ANSWERING, fills the
 * clue counter and opens the booklet. Once it is open, the faces give the result away, and the
 * player picks one of the options.
 */
import { audio, Label, type Node, needs, needsAll, node } from '#engine';
import { clicks } from '#gestures';
import { level, rightMark } from '#level';
import { Friend } from '#puppet';
import { beckoning, square } from '#scenery';
import { shown, tap, wait, when } from '#solving';
import { option } from './Answer';
import { lines } from './CaseLevel';
import { clueCounter, evidenceTip } from './evidence';
import { booklet, closeUp, husband, licence, openBooklet, rival, road, table, wife } from './marriage';
import { ANSWERING, QuestionLevel, SEARCHING } from './QuestionLevel';

/** Two sheep claim one lion; the photo in the marriage booklet settles it. */
export class vantu_kel_level_70 extends QuestionLevel {
  /** The open booklet. It flies to the origin of its parent. */
  licenseNode!: Node;
  booklet!: Node;
  amountLabel = needs(Label);
  wife = needs(Friend);
  losers = needsAll(Friend);
  override rightOption = '1';

  /**
   * The state changes before the animation starts, so a second tap on the booklet returns at once
   * and cannot open it twice.
   */
  licenseHandle() {
    if (this.gameState !== SEARCHING) return;
    this.gameState = ANSWERING;
    audio.effect(this.clickSound);
    this.amountLabel.text = '1/1';
    openBooklet(this.booklet, this.licenseNode).call(() => {
      this.wife.feel('happy');
      for (const loser of this.losers) loser.feel('cry');
    });
  }

  /**
   * Tapping the lion gives a click and nothing else, for he is not one of the options.
   */
  onClick() {
    audio.effect(this.clickSound);
  }

  protected override showTip() {
    super.showTip(this.errorSound);
  }
}

/**
 * The handler is passed by name, so the string has to match the method in the class; the same
 * holds for the booklet below.
 */
const lion = husband(clicks(vantu_kel_level_70, 'onClick'));
const closed = booklet(beckoning(0.05), clicks(vantu_kel_level_70, 'licenseHandle'));
/**
 * The first argument is the key that rightOption refers to; '1' belongs to the wife, whose letter
 * is A.
 */
const optionRootNode = node('options', {}, option('1', 'A', wife), option('2', 'B', rival));
const { count, plate } = clueCounter(1, { x: 0, y: -460 });
const tipNode = evidenceTip(-110);

const { fields, bubbles } = lines({
  opening: [
    ['我才是他老婆！', { x: -245, y: 205 }],
    ['别听她的，我才是！', { x: 245, y: 205 }],
  ],
  punchLine: ['回家！碗还没洗呢。', { x: -245, y: 205, width: 350 }],
  reply: ['哦，我是伴娘！', { x: 245, y: 205, width: 330 }],
});

export default level(
  vantu_kel_level_70,
  '谁是他老婆？',
  {
    ...fields,
    licenseNode: licence,
    booklet: closed,
    amountLabel: count,
    wife,
    losers: [rival, lion],
    optionRootNode,
    tipNode,
  },
  road,
  lion,
  wife,
  rival,
  table,
  optionRootNode,
  closed,
  closeUp,
  plate,
  ...bubbles,
  tipNode,
  rightMark(square(-175, -400, 130)),
);

export const solve = [when(shown('booklet'), tap('booklet')), wait(0.6), tap('1')];
export const wrong = [tap('booklet'), wait(0.6), tap('2')];
