/*
 * Builds three alternative button layouts for the story result screen as node specs under one
 * parent. Small factories give the restart and next buttons the same size and sound, and each
 * layout puts its own copies in a row. The specs placed in the tree are the same objects that
 * buttonFields hands out, so a button has to be built once and used in both places. The lists
 * restarts and nexts gather the counterparts across the layouts, so that one loop can treat them
 * alike.
 */
import { Layout, label, type NodeSpec, node, type Place, part, pic, picture, shape } from '#engine';
import { Shrinks } from '../../frame/fit/Shrinks';
import { mainPill, pill, pressable, roundButton } from '../../play/scenery/buttons';
import { ink, leaf, white } from '../../play/scenery/palette';
import { touchSound } from '../parts/click';
import { inPlace } from '../parts/ground';
import { powerComponent } from '../stamina/UIPowerComponent.prefab';

const HEIGHT = 112;
/** The place of the button row, and the y of the control above it. */
const ROW: Place = { y: -492 };
/**
 * The row's centre is 124 lower. With half heights of 56 for the row and 48 for the reward pill,
 * 20 units stay free between them.
 */
const ABOVE = -368;
const round = { width: HEIGHT };

const row = (name: string, ...buttons: NodeSpec[]) => node(name, ROW, part(Layout, { gapX: 26 }), ...buttons);
const restart = (name: string) => roundButton(name, pic('counterclockwise-arrows-button'), round, touchSound());
const next = (name: string, look = {}) => mainPill(name, '下一关', { width: 340, height: HEIGHT }, look, touchSound());

const plainRestart = restart('btn_restart');
const plainNext = next('btn_next');
const plainRow = row('Bot_Buttons', plainRestart, plainNext);
const plain = node('Normal', {}, plainRow);

const oppoRestart = restart('btn_restart_oppo');
const oppoNext = next('btn_next_oppo');
const oppoRow = row('Bot_Buttons_oppo', oppoRestart, oppoNext);
const btnReward = pill(
  'btn_reward_oppo',
  '领取脑力币',
  { y: ABOVE, width: 420, height: 96 },
  { icon: pic('clapper-board') },
  touchSound(),
);
const oppo = node('Oppo', {}, btnReward, oppoRow);

const check = picture('check', 'check-mark', { width: 40, height: 40, active: false });
/**
 * Centred at x 26, a text of the full 500 spans -224 to 276, so it stays clear of the box, whose
 * right edge is at -239.
 */
const lblCheck = label('lblCheck', '', { x: 26 }, { size: 34 }, part(Shrinks, { room: 500 }));
const checkbox = pressable(
  'checkbox',
  { y: ABOVE, width: 620, height: 84 },
  {},
  touchSound(),
  shape('box', { x: -264, width: 50, height: 50 }, { fill: white, line: ink, radius: 14 }, check),
  lblCheck,
);
const powerRestart = restart('btnRestart_Page1');
const btnShare = roundButton('btnShare_Page1', pic('megaphone'), round, touchSound());
const powerNext = next('btnNext0_Page1');
const otherNext = next('btnNext1_Page1', { fill: leaf });
const powerRow = row('ButtonIntervalShow', powerRestart, btnShare, powerNext, otherNext);
const power = node('PowerSystem', {}, checkbox, powerRow, inPlace(powerComponent()));

/** The three button layouts; the stamina setting and the edition decide which one shows. */
export const buttonLayouts = node('buttonLayouts', {}, plain, oppo, power);

export const buttonFields = {
  restarts: [plainRestart, oppoRestart, powerRestart],
  nexts: [plainNext, oppoNext, powerNext, otherNext],
  plain,
  plainRow,
  oppo,
  oppoRow,
  btnReward,
  power,
  powerRow,
  checkbox,
  check,
  lblCheck,
  btnShare,
  powerNext,
  otherNext,
};
