/*
 * Builds the nodes of the office popup and hands them out twice: as the tree `officePanel`, and in
 * `officeFields` under the names of the view's fields. Both refer to the same node constants, so a
 * node that the view needs has to be put in both places. The nodes start without the office's
 * data, which `UIOfficeView` fills in, calling `team` for the heads.
 */
import { type Color, Label, node, partOf, pic, picture } from '#engine';
import { fillBar, leaf, mainPill, white } from '#scenery';
import { paragraph } from '../../play/scenery/paragraph';
import { adviserHead } from '../art/figures';
import { choiceItem } from '../parts/ChoiceItem';
import {
  amount,
  cornerClose,
  FAINT,
  GOLD,
  GREY,
  line,
  plate,
  popup,
  scrollList,
  sized,
  TALL,
  VIDEO,
  videoPill,
} from '../parts/widgets';
import { UIOfficeItem } from './UIOfficeItem';

const BUTTON = { y: -14, width: 440, height: 100 };
/** Beside the picture, under the level limit. */
const NOTE = { x: 135, y: 175 };

/**
 * The name is a parameter because one of the badges, `btnUse`, is also clicked by way of the view,
 * while the other is mere decoration.
 */
const badge = (name: string, words: string, fill: Color) =>
  plate(name, BUTTON, fill, line('_words', words, {}, 44, 380));

/** The heads of those who work there, closer together the more they are. */
export function team(ids: number[]) {
  // Four heads stand 90 apart, at -135, -45, 45 and 135. Five would be wider than 290, so they
  // move up to 290 / 4 = 72.5. With one head or none the divisor stays at 1.
  const step = Math.min(90, 290 / Math.max(1, ids.length - 1));
  const heads = ids.map((id, i) => node('_seat', { x: (i - (ids.length - 1) / 2) * step }, adviserHead(id, 90)));
  return node(`team of ${ids.length}`, {}, ...heads);
}

/**
 * This is the whole amount; the view needs just the `Label` in it, which `officeFields` takes out
 * with `partOf`.
 */
const cost = amount('lblUnlockCost', GOLD, { ...NOTE, y: 160 }, 60, 360);
const lockVideoIcon = picture('lockVideoIcon', VIDEO, sized(60, { x: -160 }));
const btnUnlock = mainPill('btnUnlock', '建造', BUTTON, {}, lockVideoIcon);
const buildable = node('Lock', {}, cost, btnUnlock);

const lblBuildCost = line('lblBuildCost', '', { x: 235, y: 195 }, 46, 170);
const buildProgress = fillBar('buildProgress', { x: NOTE.x, y: 132, width: 370, height: 48 });
const btnBuild = videoPill('btnBuild', '立即完成', BUTTON);
const building = node(
  'Building',
  {},
  line('_building', '建造中', { x: 40, y: 195, color: FAINT }, 34, 170),
  lblBuildCost,
  buildProgress,
  btnBuild,
);

const lblGotoDesc = paragraph('lblGotoDesc', '', { ...NOTE, y: 162, width: 370, height: 110 }, { size: 36 });
const btnGoto = mainPill('btnGoto', '去地图', BUTTON, { icon: pic('world-map') });
const outOfReach = node('Goto', {}, lblGotoDesc, btnGoto);

/**
 * Empty until the view puts a fresh `team` in it.
 */
const staff = node('team', { ...NOTE, y: 160 });
const inUse = node('Using', {}, staff, badge('_badge', '使用中', leaf));

const imgKey = picture('imgKey', 'old-key', sized(96, { ...NOTE, y: 160 }));
const btnUse = badge('btnUse', '已拥有', GREY);
const owned = node('IsGet', {}, imgKey, btnUse);

const btnClose = cornerClose(TALL);
const lblName = line('lblName', '', { y: 406 }, 44, 520);
const infoImgDisplay = node('infoImgDisplay', { x: -195, y: 230 });
const lblInfoCurrLevel = line('lblInfoCurrLevel', '', { y: -20 }, 46, 330);
const scrollView = scrollList(
  'ScrollView',
  { y: -286, width: 670, height: 384 },
  choiceItem(UIOfficeItem, 152, 176),
  12,
);

/**
 * The five state pages are siblings in the same area, and the view shows one at a time. Their
 * order here is free, unlike that of `pages` in `officeFields`, where the position stands for the
 * state.
 */
export const officePanel = popup(
  '办公室',
  TALL,
  btnClose,
  lblName,
  infoImgDisplay,
  plate(
    'limit',
    { x: NOTE.x, y: 295, width: 370, height: 120 },
    white,
    line('_limit', '顾问等级上限', { y: 26, color: FAINT }, 30, 330),
    lblInfoCurrLevel,
  ),
  buildable,
  building,
  outOfReach,
  inUse,
  owned,
  scrollView,
);
/** What the view needs of the panel. */
export const officeFields = {
  btnClose,
  scrollView,
  lblName,
  infoImgDisplay,
  lblInfoCurrLevel,
  pages: [buildable, inUse, owned, outOfReach, building],
  lblUnlockCost: partOf(cost, Label),
  btnUnlock,
  lockVideoIcon,
  staff,
  imgKey,
  btnUse,
  lblGotoDesc,
  btnGoto,
  lblBuildCost,
  buildProgress,
  btnBuild,
};
