import { type Color, Layout, label, node, Prefab, part, particles, pic, picture } from '#engine';
import { closeButton, mainPill, pressable, roundButton, sky, sun, white } from '#scenery';
import { Shrinks } from '../../frame/fit/Shrinks';
import { panel } from '../../screens/parts/panel';
import { paragraph } from '../../screens/parts/paragraph';
import { withGuideRing } from '../guide/guided';
import { choiceItem } from '../parts/ChoiceItem';
import { amount, FAINT, GOLD, line, plate, richLine, scrollList, sized, TALL, videoPill } from '../parts/widgets';
import { UIAdviserItem } from './UIAdviserItem';

const column = (name: 'Curr' | 'Next', title: string, x: number, fill: Color) =>
  plate(
    `${name}Column`,
    { x, y: 255, width: 196, height: 236 },
    fill,
    line('_title', title, { y: 84, color: FAINT }, 30, 170),
    line(`lblInfo${name}Level`, '', { y: 36 }, 42, 170),
    amount(`lblInfo${name}Mul`, GOLD, { y: -22 }, 32, 172),
    amount(`lblInfo${name}Timer`, 'stopwatch', { y: -74 }, 32, 172),
  );

const UPGRADE = { width: 440, height: 100 };
const upgradeButton = pressable(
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
    label('lblCost', '', {}, { size: 44 }),
  ),
);

const hired = node(
  'Unlock',
  {},
  plate(
    'portrait',
    { x: -215, y: 255, width: 214, height: 236 },
    sky,
    node('infoImgDisplay', { y: -64, scale: 0.62 }),
    line('lblInfoCurrDesc', '', { y: -88 }, 30, 190),
  ),
  column('Curr', '现在', 2, white),
  column('Next', '下一级', 224, '#E6F7CF'),
  picture('_next', 'play-button', sized(44, { x: 113, y: 290 })),
  richLine('lblInfoDesc', { x: -45, y: 84 }, 34, 530),
  roundButton('btnHelp', 'chequered-flag', { x: 280, y: 84, width: 84 }),
  node('haveGold', { y: -14 }, withGuideRing(upgradeButton)),
  node('notGold', { y: -14, active: false }, videoPill('btnUpgradeVideo', '免费升5级', UPGRADE)),
);

const notHired = node(
  'Lock',
  { active: false },
  picture('_lock', 'locked', sized(120, { y: 305 })),
  line('lblHiredAt', '', { y: 206, color: FAINT }, 34, 600),
  paragraph('lblLocked', '在地图上闯关，就能请到这位顾问！', { y: 115, width: 600, height: 110 }, { size: 36 }),
  mainPill('btnGoto', '去地图', { y: -14, ...UPGRADE }, { icon: 'world-map' }),
);

/** Coins that jump out of the button with every level bought. */
export const moneyEff = new Prefab(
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

export const adviserPanel = [
  panel(
    '顾问',
    TALL,
    line('lblName', '', { y: 406 }, 44, 520),
    hired,
    notHired,
    scrollList('ScrollView', { y: -286, width: 670, height: 384 }, choiceItem(UIAdviserItem, 120, 176), 12),
  ),
  withGuideRing(closeButton({ x: TALL.width / 2 - 34, y: TALL.height / 2 - 10 })),
];
