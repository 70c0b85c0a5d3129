/*
 * Asks where the tiger is and takes the word for it, set apart from the rest of the question, as
 * the right tap. The five buttons send codes to onBtn: 1 to 4 for the cats, 5 for the word. onLoad
 * lays out the question for the language, then pins the ring, the right mark and the shrunken
 * paper tiger to the word, from where found lets the tiger grow.
 */
import { backOut, type Color, label, type Node, node, picture, point, shape, type Touch, tween } from '#engine';
import { endsUp, playFinale } from '#finale';
import { clicks } from '#gestures';
import { level } from '#level';
import { animals, Friend, type FriendLook, friend, headPicture } from '#puppet';
import { cream, forest, ink, square, swaying, white } from '#scenery';
import { type Exceptions, tap } from '#solving';
import { Language } from '../../../data/Language';
import { redCircle, TigerHunt } from './TigerHunt';

const LETTER_SIZE = 41;

/** Four cats play at being tigers. The only real one is the word in the question. */
export class vantu_kel_level216 extends TigerHunt {
  /** The cats, then the word. */
  btnNode!: Node[];
  /** The question without the word. */
  rest!: Node;
  plate!: Node;
  paperTiger!: Node;
  protected readonly answer = 5;

  /**
   * The level's own title is hidden because rest and word spell the same question. checkLanguage
   * has to run before the word's position is read, or the ring, the mark and the paper tiger would
   * miss the word.
   */
  override onLoad() {
    this.node.child('title')!.active = false;
    this.checkLanguage();
    const { position } = this.btnNode[4]!;
    this.redCircleNode.position = this.paperTiger.position = position;
    this.rightNode.position = point.add(position, { x: 10, y: -60 });
  }

  /**
   * In Chinese the word opens the sentence and rest runs on to its right: two letters of 41 px
   * around -151 end near -110, and rest starts at -108. Otherwise rest ends at 191 and the word
   * follows around 260.
   */
  checkLanguage() {
    const isChinese = Language.instance.lan === 'zh';
    this.btnNode[4]!.position = isChinese ? { x: -151, y: 360 } : { x: 260, y: 357 };
    Object.assign(this.rest, isChinese ? { x: -108, y: 360, anchorX: 0 } : { x: 191, y: 357, anchorX: 1 });
    this.plate.width = isChinese ? 460 : 736;
  }

  protected wrongPlace({ node: button }: Touch) {
    return button.position;
  }

  protected accused(cat: Node) {
    cat.child('figure')!.get(Friend)!.refuse('laugh');
  }

  protected found() {
    tween(this.paperTiger).to(0.6, { x: 0, y: 170, scale: 1 }, backOut);
    playFinale(this.node);
  }
}

const answers = (code: number) => clicks(vantu_kel_level216, 'onBtn', { text: `${code}` });
const ORANGE: Color = '#FF9A3C';
const pretenders: [x: number, y: number, Partial<FriendLook>][] = [
  [-262, -150, { fur: '#C9C4CC', wears: 'stripedJumper', color: ORANGE, feels: 'sly' }],
  [88, -150, { fur: ORANGE, wears: 'refereeShirt', feels: 'angry', looks: 'left' }],
  [-88, -270, { fur: '#FFE2B8', wears: 'pyjamas', color: ORANGE, feels: 'yawn' }],
  [262, -270, { fur: '#D98B4F', wears: 'hero', color: ORANGE, feels: 'proud', looks: 'left' }],
];
const cats = pretenders.map(([x, y, look], i) =>
  node(
    `cat ${i + 1}`,
    { x, y, width: 170, height: 400 },
    friend('figure', { animal: 'cat', ...look }, { y: -200, size: 400 }, endsUp('laugh', 'laugh')),
    answers(i + 1),
  ),
);
/**
 * Codes count from 1 but btnNode from 0, so the word must stay last in that list: code 5 is
 * btnNode[4].
 */
const word = node('word', { width: 130, height: 100 }, label('letters', '老虎', {}, { size: LETTER_SIZE }), answers(5));
const rest = label('question', '到底藏在哪里？', {}, { size: LETTER_SIZE });
const plate = shape('plate', { y: 358, width: 736, height: 92 }, { fill: white, line: ink, radius: 44 });
const redCircleNode = redCircle({ x: 0, y: 0 }, 66, 50);
const paperTiger = node(
  'paper tiger',
  { scale: 0 },
  shape(
    'sheet',
    square(0, 0, 220),
    { fill: cream, line: ink, radius: 8 },
    picture('head', headPicture(animals.tiger, 'wink'), square(0, 0, 200)),
    swaying(8),
  ),
);

export default level(
  vantu_kel_level216,
  '老虎到底藏在哪里？',
  { btnNode: [...cats, word], rest, plate, paperTiger, redCircleNode },
  forest({ variant: 0 }),
  ...cats,
  paperTiger,
  plate,
  rest,
  word,
  redCircleNode,
);

export const solve = [tap('word')];
export const wrong = [tap('cat 2')];
export const exceptions: Exceptions = { announcesTwice: 'Both the red ring and the right mark announce the win.' };
