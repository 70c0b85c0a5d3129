/*
 * Builds a level screen from nodes that are mostly written in place, and hands LevelGameView the
 * two price buttons, the sounds and the touch node. Those three nodes are constants because each
 * is both a child in the tree and a reference for the view.
 */
import {
  Align,
  InputBlocker,
  Layout,
  label,
  type NodeSpec,
  node,
  type PartSpec,
  type Place,
  Prefab,
  part,
  picture,
  shape,
  sound,
} from '#engine';
import { FillsWindow } from '../../frame/fit/FillsWindow';
import { Shrinks } from '../../frame/fit/Shrinks';
import { pill, pressable, roundButton } from '../../play/scenery/buttons';
import { cream, sun, white } from '../../play/scenery/palette';
import { currency } from '../currency/currency';
import { ground } from '../parts/ground';
import { KEYS_PER_VIDEO } from '../parts/purse';
import { ClickSound } from './ClickSound';
import { LevelGameView } from './LevelGameView';
import { hintPrice, skipPrice } from './prices';

/**
 * Both bars share the screen's width of 750 and differ in height and in the edge that their Align
 * part holds them to.
 */
const bar = (name: string, edge: PartSpec, height: number, ...things: NodeSpec[]): NodeSpec =>
  node(name, { width: 750, height }, edge, ...things);

/**
 * Each button spreads this and adds its own x, so a change here resizes all three.
 */
const size: Place = { width: 214, height: 100 };
const btnTips = pill('btnTips', '提示', { ...size }, { icon: 'light-bulb', fill: sun }, ...hintPrice());
const btnNext = pill('btnNext', '跳过', { ...size, x: 238 }, { icon: 'fast-forward-button' }, ...skipPrice());
/**
 * The bar has no Layout, so its buttons stand where their x puts them. Inside btnVideo a Layout
 * sets the icon and the label side by side, 10 apart.
 */
const bottom = bar(
  'Bot',
  part(Align, { bottom: 40 }),
  110,
  pressable(
    'btnVideo',
    { ...size, x: -238 },
    {},
    node(
      'imgVideoBg',
      {},
      part(Layout, { gapX: 10 }),
      picture('imgBotVideo', 'clapper-board', { width: 60, height: 60 }),
      label('lblVideo', `+${KEYS_PER_VIDEO}`),
    ),
  ),
  btnTips,
  btnNext,
);

/**
 * The three left buttons stand 96 apart, at -320, -224 and -128.
 */
const top = bar(
  'Top',
  part(Align, { top: 36 }),
  100,
  roundButton('btnBack', 'left-arrow', { x: -320 }),
  roundButton('btnRestart', 'counterclockwise-arrows-button', { x: -224 }),
  roundButton('btnSetting', 'gear', { x: -128 }),
  roundButton('btnHome', 'house', { x: 114 }),
  label('lblLevel', '', { x: -7 }, { size: 44, outline: { color: white, width: 7 } }, part(Shrinks, { room: 126 })),
  label('lblLevelID', '', { y: -50, active: false }, { size: 30 }),
  currency({ x: 264 }),
);

/**
 * Fills the window after the bars in the tree, so without touchesGoThrough it would keep taps from
 * their buttons.
 */
const touchNode = node('touchNode', { touchesGoThrough: true }, part(FillsWindow));
const window = part(FillsWindow);

/**
 * The cover follows levelNode but precedes the bars, so it can hide the level and leave the
 * buttons in view.
 */
export default new Prefab(
  node(
    'LevelGame',
    { width: 750, height: 1334 },
    part(LevelGameView, {
      hintPrice: btnTips,
      skipPrice: btnNext,
      buttonSound: sound('click'),
      bgm: sound('music-play'),
      touchNode,
    }),
    ground(cream),
    node('levelNode'),
    shape('transform', { active: false }, { fill: cream }, window),
    top,
    bottom,
    node('clicks', { touchesGoThrough: true }, part(FillsWindow), part(ClickSound, { clickSound: sound('click') })),
    touchNode,
    node('eventBreak', { active: false }, part(FillsWindow), part(InputBlocker)),
  ),
);
