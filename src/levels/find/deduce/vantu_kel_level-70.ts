import { audio, Label, type Node, needs, needsAll, node, pic, picture, pop, tween } from '#engine';
import { endsUp } from '#finale';
import { clicks } from '#gestures';
import { level, rightMark } from '#level';
import { animals, Friend, friend, hatPicture, headPicture } from '#puppet';
import { beckoning, blue, square, street } from '#scenery';
import { shown, tap, wait, when } from '#solving';
import { option } from './Answer';
import { lines } from './CaseLevel';
import { clueCounter, evidenceTip } from './evidence';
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

  licenseHandle() {
    if (this.gameState !== SEARCHING) return;
    this.gameState = ANSWERING;
    audio.effect(this.clickSound);
    this.amountLabel.text = '1/1';
    this.booklet.active = false;
    this.licenseNode.active = true;
    tween(this.licenseNode)
      .to(0.5, { x: 0, y: 0, angle: 0, scale: 1 }, pop)
      .call(() => {
        this.wife.feel('happy');
        for (const loser of this.losers) loser.feel('cry');
      });
  }

  onClick() {
    audio.effect(this.clickSound);
  }

  protected override showTip() {
    super.showTip(this.errorSound);
  }
}

const RED = '#E2574C';
const lady = { animal: 'sheep', wears: 'partyDress', accessory: 'lashes', feels: 'cross', hands: 'hips' } as const;
const wife = friend(
  'wife',
  { ...lady, color: RED, hat: 'hairBow', hatColor: RED },
  { x: -245, y: -310, size: 480 },
  endsUp('proud', 'stand', pic('sponge')),
);
const rival = friend(
  'rival',
  { ...lady, color: blue, hat: 'beret', hatColor: blue, looks: 'left' },
  { x: 245, y: -310, size: 480 },
  endsUp('cry'),
);
const husband = friend(
  'husband',
  { animal: 'lion', wears: 'waistcoat', feels: 'sweat', hands: 'ears' },
  { y: -270, size: 480 },
  endsUp('cry', 'tremble'),
  clicks(vantu_kel_level_70, 'onClick'),
);

const booklet = picture(
  'booklet',
  'marriage-booklet',
  { y: -265, angle: -8 },
  beckoning(0.05),
  clicks(vantu_kel_level_70, 'licenseHandle'),
);
const licenseNode = picture(
  'licence',
  'marriage-booklet-open',
  { y: -30, angle: -20, scale: 0.3, active: false },
  picture('groom', headPicture(animals.lion, 'cry'), square(62, 22, 130)),
  picture('bride', headPicture(animals.sheep, 'happy'), square(-62, 18, 124)),
  picture('bow', hatPicture('hairBow', RED), { x: -62, y: 48, width: 107, height: 82, anchorY: 0.2 }),
  picture('bridesmaid', headPicture(animals.sheep, 'cry'), square(0, -30, 100)),
  picture('beret', hatPicture('beret', blue), { y: -6, width: 86, height: 66, anchorY: 0.2 }),
);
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
  { ...fields, licenseNode, booklet, amountLabel: count, wife, losers: [rival, husband], optionRootNode, tipNode },
  street({ variant: 0, horizon: -150 }),
  husband,
  wife,
  rival,
  picture('table', 'bistro-table', { y: -360 }),
  optionRootNode,
  booklet,
  node('close-up', { y: -225 }, licenseNode),
  plate,
  ...bubbles,
  tipNode,
  rightMark(square(-175, -400, 130)),
);

export const solve = [when(shown('booklet'), tap('booklet')), wait(0.6), tap('1')];
export const wrong = [tap('booklet'), wait(0.6), tap('2')];
