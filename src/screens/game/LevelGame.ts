import {
  Align,
  type Color,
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
} from '../../engine';
import { FillsWindow } from '../../frame/FillsWindow';
import { Shrinks } from '../../frame/Shrinks';
import { cream, ink, sun, white } from '../../play/look';
import { currency } from '../currency/currency';
import { mainPill, pill, pressable, roundButton } from '../parts/buttons';
import { ground } from '../parts/ground';
import { ClickSound } from './ClickSound';
import { LevelGameView } from './LevelGameView';

/** A small tag on a button's corner; which one shows follows what the player can pay. */
const badge = (name: string, icon: string, words: string, fill: Color = white): NodeSpec =>
  shape(
    name,
    { x: 52, y: 54, width: words ? 112 : 60, height: 48, opacity: 0 },
    { fill, line: ink, lineWidth: 4, radius: 24 },
    ...(icon ? [picture(`_icon`, icon, { x: words ? -30 : 0, width: 34, height: 34 })] : []),
    ...(words ? [label('_price', words, { x: icon ? 18 : 0 }, { size: 30 })] : []),
  );

const bar = (name: string, edge: PartSpec, height: number, ...things: NodeSpec[]): NodeSpec =>
  node(name, { width: 750, height }, edge, ...things);

const size: Place = { width: 214, height: 100 };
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
      label('lblVideo', '+50'),
    ),
  ),
  pill(
    'btnTips',
    '提示',
    { ...size },
    { icon: 'light-bulb', fill: sun },
    ...[
      badge('imgTipsVideoNode', 'clapper-board', ''),
      badge('tipsKeyNode', 'key', '-50'),
      badge('tipsFreeNode', '', '免费'),
    ],
  ),
  pill(
    'btnNext',
    '跳过',
    { ...size, x: 238 },
    { icon: 'fast-forward-button' },
    ...[badge('imgSkipVideoNode', 'clapper-board', ''), badge('skipKeyNode', 'key', '-100')],
  ),
);

const top = bar(
  'Top',
  part(Align, { top: 36 }),
  100,
  roundButton('btnBack', 'left-arrow', { x: -320 }),
  roundButton('btnRestart', 'counterclockwise-arrows-button', { x: -224 }),
  roundButton('btnSetting', 'gear', { x: -128 }),
  roundButton('btnHome', 'house', { x: 114 }),
  label('lblLevel', '', { x: -7 }, { size: 44 }, part(Shrinks, { room: 126 })),
  label('lblLevelID', '', { y: -50, active: false }, { size: 30 }),
  currency({ x: 264 }),
);

const comingSoon = node(
  'comingSoon',
  { active: false },
  picture('_builder', 'construction-worker', { y: 120, width: 240, height: 240 }),
  label('_soon', '未完待续，敬请期待', { y: -60 }, { size: 54 }, part(Shrinks, { room: 690 })),
  mainPill('btnOtherLevels', '选择主题', { y: -200, width: 340 }),
);

const touchNode = node('touchNode', { touchesGoThrough: true }, part(FillsWindow));
const window = part(FillsWindow);

export default new Prefab(
  node(
    'LevelGame',
    { width: 750, height: 1334 },
    part(LevelGameView, { buttonSound: sound('click'), bgm: sound('music-play'), touchNode }),
    ground(cream),
    node('levelNode'),
    comingSoon,
    shape('transform', { active: false }, { fill: cream }, window),
    top,
    bottom,
    node('clicks', { touchesGoThrough: true }, part(FillsWindow), part(ClickSound, { clickSound: sound('click') })),
    touchNode,
    node('eventBreak', { active: false }, part(FillsWindow), part(InputBlocker)),
  ),
);
