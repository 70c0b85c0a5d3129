/*
 * Builds the adviser panel out of node descriptions and hands the view the pieces that it has to
 * fill or switch. Two groups share the upper part: one for a hired adviser, with portrait, two
 * level columns and upgrade button, and one for an adviser not yet hired, with a lock and the way
 * to the map. The second group starts inactive, and so does the video button inside the first. The
 * constants in adviserFields are the very ones placed in the tree, apart from moneyEff, which is a
 * prefab of its own.
 */
import {
  type Color,
  Component,
  Label,
  Layout,
  label,
  needs,
  node,
  Prefab,
  part,
  particles,
  partOf,
  pic,
  picture,
} from '#engine';
import { mainPill, pressable, roundButton, sky, sun, white } from '#scenery';
import { formatStr } from '../../data/texts';
import { Shrinks } from '../../frame/fit/Shrinks';
import type { BigNum } from '../../frame/number/BigNum';
import { paragraph } from '../../play/scenery/paragraph';
import { panel } from '../../screens/parts/panel';
import { withGuideRing } from '../guide/guided';
import { choiceItem } from '../parts/ChoiceItem';
import {
  amount,
  cornerClose,
  FAINT,
  GOLD,
  line,
  plate,
  richLine,
  scrollList,
  sized,
  TALL,
  videoPill,
} from '../parts/widgets';
import { UIAdviserItem } from './UIAdviserItem';

/** An adviser's level, with the pay for one order and the time that it takes. */
export class LevelColumn extends Component {
  lblLevel = needs(Label);
  lblMul = needs(Label);
  lblTimer = needs(Label);

  show(level: number, pay: BigNum, seconds: number) {
    this.lblLevel.text = `LV.${level}`;
    this.lblMul.text = pay.getNumStr();
    // Rounds to whole seconds, so 12.4 is shown as 12 and 12.5 as 13.
    this.lblTimer.text = formatStr('%ss', Math.round(seconds));
  }
}

/**
 * The name goes into the node names: 'Curr' gives CurrColumn and lblInfoCurrLevel. The figures
 * come later with LevelColumn.show; partOf picks the label out of the pay and time rows, which
 * hold an icon as well.
 */
function column(name: 'Curr' | 'Next', title: string, x: number, fill: Color) {
  const lblLevel = line(`lblInfo${name}Level`, '', { y: 36 }, 42, 170);
  const pay = amount(`lblInfo${name}Mul`, GOLD, { y: -22 }, 32, 172);
  const time = amount(`lblInfo${name}Timer`, pic('stopwatch'), { y: -74 }, 32, 172);
  return plate(
    `${name}Column`,
    { x, y: 255, width: 196, height: 236 },
    fill,
    part(LevelColumn, { lblLevel, lblMul: partOf(pay, Label), lblTimer: partOf(time, Label) }),
    line('_title', title, { y: 84, color: FAINT }, 30, 170),
    lblLevel,
    pay,
    time,
  );
}

const current = column('Curr', '现在', 2, white);
/**
 * The columns are 196 wide, so the first ends at x 100 and this one begins at 126; the arrow at x
 * 113 sits in the middle of that gap.
 */
const next = column('Next', '下一级', 224, '#E6F7CF');

const UPGRADE = { width: 440, height: 100 };
const lblCost = label('lblCost', '', {}, { size: 44 });
/**
 * The words get 440 - 50 = 390 of the button's width as their room in Shrinks, since the cost can
 * grow long.
 */
const btnInfoUpgrade = withGuideRing(
  pressable(
    'btnInfoUpgrade',
    UPGRADE,
    { fill: sun },
    node(
      'upgradeWords',
      {},
      part(Layout, { gapX: 10 }),
      part(Shrinks, { room: UPGRADE.width - 50 }),
      label('_upgrade', '升级', {}, { size: 44 }),
      picture('_gold', GOLD, sized(56)),
      lblCost,
    ),
  ),
);
const btnUpgradeVideo = videoPill('btnUpgradeVideo', '免费升5级', UPGRADE);
const haveGold = node('haveGold', { y: -14 }, btnInfoUpgrade);
/**
 * Lies on the same spot as haveGold, so the two must not be active together.
 */
const notGold = node('notGold', { y: -14, active: false }, btnUpgradeVideo);

const infoImgDisplay = node('infoImgDisplay', { y: -64, scale: 0.62 });
const lblInfoCurrDesc = line('lblInfoCurrDesc', '', { y: -88 }, 30, 190);
const lblInfoDesc = richLine('lblInfoDesc', { x: -45, y: 84 }, 34, 530);
const btnHelp = roundButton('btnHelp', pic('chequered-flag'), { x: 280, y: 84, width: 84 });

const hired = node(
  'Unlock',
  {},
  plate('portrait', { x: -215, y: 255, width: 214, height: 236 }, sky, infoImgDisplay, lblInfoCurrDesc),
  current,
  next,
  picture('_next', 'play-button', sized(44, { x: 113, y: 290 })),
  lblInfoDesc,
  btnHelp,
  haveGold,
  notGold,
);

const lblHiredAt = line('lblHiredAt', '', { y: 206, color: FAINT }, 34, 600);
const btnGoto = mainPill('btnGoto', '去地图', { y: -14, ...UPGRADE }, { icon: pic('world-map') });

/**
 * Overlaps the hired group, so the view has to switch both at once.
 */
const notHired = node(
  'Lock',
  { active: false },
  picture('_lock', 'locked', sized(120, { y: 305 })),
  lblHiredAt,
  paragraph('lblLocked', '在地图上闯关，就能请到这位顾问！', { y: 115, width: 600, height: 110 }, { size: 36 }),
  btnGoto,
);

/** Coins that jump out of the button with every level bought. */
const moneyEff = new Prefab(
  particles(
    'moneyEff',
    'stars',
    {},
    {
      picture: pic('coin'),
      amount: 12,
      lasts: 1,
      startColor: '#ffffff',
      endColor: '#ffffff00',
      speed: 640,
      spread: 45,
      gravity: 1500,
      size: 44,
      endSize: 34,
    },
  ),
);

const btnClose = withGuideRing(cornerClose(TALL));
const lblName = line('lblName', '', { y: 406 }, 44, 520);
const scrollView = scrollList(
  'ScrollView',
  { y: -286, width: 670, height: 384 },
  choiceItem(UIAdviserItem, 120, 176),
  12,
);

/**
 * The close button is a sibling after the panel, not a child of it, so it lies on top.
 */
export const adviserPanel = [panel('顾问', TALL, lblName, hired, notHired, scrollView), btnClose];
/** What the view needs of the panel. */
export const adviserFields = {
  btnClose,
  scrollView,
  lblName,
  hired,
  infoImgDisplay,
  lblInfoCurrDesc,
  current,
  next,
  lblInfoDesc,
  btnHelp,
  haveGold,
  btnInfoUpgrade,
  lblCost,
  moneyEff,
  notGold,
  btnUpgradeVideo,
  notHired,
  lblHiredAt,
  btnGoto,
};
