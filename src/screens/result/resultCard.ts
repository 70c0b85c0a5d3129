import {
  type Color,
  Layout,
  label,
  type NodeSpec,
  node,
  type Picture,
  type Place,
  part,
  pic,
  picture,
  RichText,
  shape,
} from '#engine';
import { Shrinks } from '../../frame/fit/Shrinks';
import { mainPill, pill, pressable } from '../../play/scenery/buttons';
import { ink, white } from '../../play/scenery/palette';
import { confetti } from '../parts/confetti';
import { cardClose, panel } from '../parts/panel';
import { paragraph } from '../parts/paragraph';
import { KEYS_PER_RESULT_VIDEO } from '../parts/purse';
import { shining } from '../parts/shining';

const HEIGHT = 700;
const TOP = HEIGHT / 2;

export const winLine = paragraph('lblText', '恭喜过关', { y: -22, width: 530, height: 130 }, { size: 46 });

/** The idle and the chosen picture of a rating button. */
const faces = (name: string, idle: Picture, chosen: Picture) => [
  picture(`${name}Idle`, idle, { width: 54, height: 54 }),
  picture(`${name}Chosen`, chosen, { width: 72, height: 72, active: false }),
];
export const good = faces('sprGood', pic('thumbs-up'), pic('smiling-face-with-heart-eyes'));
export const bad = faces('sprBad', pic('thumbs-down'), pic('sad-but-relieved-face'));

const round = { width: 96, height: 96 };
export const ratings = node(
  'buttonLayout',
  { y: -TOP - 90 },
  pressable('btnGood', { ...round, x: -78 }, {}, ...good),
  pressable('btnBad', { ...round, x: 78 }, {}, ...bad),
);

/** A small sign on the corner of a button. */
const sign = (icon: Picture, place: Place, fill: Color = white): NodeSpec =>
  shape(
    '_sign',
    { ...place, width: 56, height: 56 },
    { form: 'circle', fill, line: ink, lineWidth: 5 },
    picture('_icon', icon, { width: 32, height: 32 }),
  );

const size = { width: 252, height: 108 };
const count = (name: string) => label(name, '', { y: -84, active: false }, { size: 34 });
const row = part(Layout, { gapX: 28 });

/** One of these button groups shows, depending on the player's keys and the host. */
const groups = [
  node('Normal', {}, mainPill('btnNext', '下一关', { ...size, width: 320 }, {}, count('lblNormalNextCount'))),
  node(
    'Video',
    {},
    row,
    pill(
      'btnVideo',
      `+${KEYS_PER_RESULT_VIDEO}`,
      size,
      { icon: pic('key'), size: 48 },
      sign(pic('clapper-board'), { x: 108, y: 46 }),
    ),
    mainPill('btnVideoNext', '下一关', size, {}, count('lblVideoNextCount')),
  ),
  node(
    'Share',
    {},
    mainPill('btnShareNext', '下一关', { y: 66, width: 320, height: 88 }),
    pressable(
      'btnShare',
      { y: -40, width: 320, height: 88 },
      {},
      picture('_power', 'high-voltage', { x: -122, width: 46, height: 46 }),
      label('sharePowerLabel', '', { x: -86 }, { size: 38 }),
      label('lblShare', '分享录屏', { x: 36 }, { size: 38 }, part(Shrinks, { room: 200 })),
    ),
  ),
];

const popper = (name: string, side: number) =>
  node(
    name,
    { x: side * 262, y: TOP + 30 },
    picture('_popper', 'party-popper', { width: 150, height: 150, scaleX: -side }),
  );

/** The card with everything on it and around it. */
export const card = node(
  'card',
  { y: 50 },
  popper('imgPopper', -1),
  popper('imgPopper2', 1),
  panel(
    '成功通关',
    { height: HEIGHT },
    shining('imgPrize', pic('trophy'), { y: 165, width: 215 }),
    winLine,
    node('lblAim', { y: -115 }, part(RichText, { size: 34, align: 'center' })),
    node('buttons', { y: -222 }, ...groups),
    cardClose(HEIGHT),
  ),
  ratings,
  pill('btnOppoMore', '更多精彩', { y: -TOP - 220, active: false }),
  confetti('confetti', { y: TOP + 40 }),
);
