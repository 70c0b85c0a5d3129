/*
 * Lays out the title scene as a node tree and hands its nodes to two scripts. The scene script
 * gets the start, prompt and settings buttons and the pictures that vary by platform, while the
 * inner node's script gets the mode menu and the button that toggles it. Children are listed from
 * back to front, so their order decides what covers what.
 */
import { Align, label, node, part, pic, pics, Sprite, sound } from '#engine';
import { FillsWindow } from '../../frame/fit/FillsWindow';
import { Shrinks } from '../../frame/fit/Shrinks';
import { mainPill, pill, roundButton } from '../../play/scenery/buttons';
import { sky } from '../../play/scenery/palette';
import { androidHome } from '../oppo/androidHome';
import { ground } from '../parts/ground';
import { scene } from '../parts/scene';
import { wordmark } from '../parts/wordmark';
import { btnPrompt, cow, cowBack, cowMoves } from './Cow';
import { gameModeMenu } from './GameModeMenu';
import { UIGameStart } from './GameStart';
import { game_start1 } from './game_start1';
import { hills, ideas, meadow, nearHill, skyThings } from './landscape';

/**
 * The order must match eTitleArt, because TitleRef holds indexes into this list: Pellith is 2 and
 * finds title-pellith. A picture inserted in the middle would shift all that follow.
 */
const titles = [
  ...pics('title-lumera', 'title-orvenna', 'title-pellith', 'title-merrow', 'title-dostrel'),
  ...pics('title-quessa', 'title-hollina', 'title-fable-wick'),
];
const imgTitle = node('imgTitle', { y: 232 }, part(Sprite, { fitsPicture: true }));
const imgLogo = node('imgLogo', { width: 90, height: 90 }, part(Sprite), part(Align, { right: 30, bottom: 30 }));
/**
 * Shares its height with imgTitle; the scene script hides this one when the platform has a
 * picture.
 */
const gameName = wordmark({ y: 232 });
const btnStart = mainPill('btnStart', '开始游戏', { y: -436, width: 430, height: 130 }, { size: 60 });
const btnGameMenu = pill(
  'btnGameMenu',
  '模式',
  { y: -586, width: 270, height: 88 },
  { icon: pic('card-index-dividers') },
);
const btnSetting = roundButton('btnSetting', pic('gear'), {});

/**
 * androidHome is entry 0 of the panels, the index that SubPanelRef gives. The mode button comes
 * after the menu, so it stays above the dimmed background and can close the menu again.
 */
export default scene(
  'kestrin_start1',
  part(game_start1, {
    bgm: sound('music-title'),
    imgTitleFrames: titles,
    imgTitle,
    imgLogo,
    wordmark: gameName,
    btnStart,
    btnPrompt,
    btnSetting,
    subPanelPrefabs: [androidHome],
  }),
  ground(sky),
  node(
    'UIGameStart',
    {},
    part(FillsWindow),
    part(UIGameStart, { gameModeMenu, btnGameMenu }),
    cowMoves,
    ...skyThings,
    ...hills,
    cowBack({ y: -250, scale: 1.15 }),
    nearHill,
    imgTitle,
    gameName,
    label('lblMotto', '一肚子鬼点子', { y: 128 }, { size: 42 }, part(Shrinks, { room: 440 })),
    ...ideas,
    cow({ y: -262, scale: 1.15 }),
    ...meadow,
    btnStart,
    gameModeMenu,
    btnGameMenu,
  ),
  imgLogo,
  node('corner', { width: 88, height: 88 }, part(Align, { top: 36, left: 28 }), btnSetting),
);
