/*
 * Lays out a bonus round in which the player hits the biscuit doll. The shared scene stays, while
 * the page with the progress bar and hit button gives way to the page with the two closing
 * buttons. Everything is built once, when the module loads. `boxingRing` holds the three roots and
 * `giftFields` the same node objects by name, so a node changed through one is changed in the
 * other.
 */
import { Layout, label, node, ProgressBar, part, pic, picture, shape, skeletal } from '#engine';
import { mainPill, pill } from '../../play/scenery/buttons';
import { ink, leaf, sun, white } from '../../play/scenery/palette';
import { inPlace } from '../parts/ground';
import { ribbon } from '../parts/panel';
import { rays } from '../parts/shining';
import { powerComponent } from '../stamina/UIPowerComponent.prefab';
import { biscuitDoll } from './biscuitDoll';

/**
 * Height of both the floor ellipse's centre and the doll's base, so the doll stays on the ground
 * when this moves.
 */
const FLOOR = -270;

/** Its size is its touch area. */
const skeleton = skeletal('skeleton', biscuitDoll, { y: FLOOR, width: 420, height: 520, anchorY: 0 });

const lblPowerRewardNum = label('lblPowerRewardNum', 'x0', {}, { size: 76 });
const powerRoot = node(
  'powerRoot',
  { y: 318 },
  part(Layout, { gapX: 12 }),
  picture('imgPower', 'high-voltage', { width: 92, height: 92 }),
  lblPowerRewardNum,
);
const common = node(
  'Common',
  {},
  rays({ y: 20 }, 1000),
  shape('_floor', { y: FLOOR, width: 660, height: 170 }, { form: 'circle', fill: leaf, line: ink }),
  node('title', { y: 20 }, ribbon('奖励关卡', 880)),
  powerRoot,
  skeleton,
  inPlace(powerComponent()),
);

/**
 * Anchored at its left end: 508 wide from x -254, it ends at 254 and leaves 11 on both sides of
 * the 530 wide frame.
 */
const bar = shape('bar', { x: -254, width: 508, height: 36, anchorX: 0 }, { fill: sun, radius: 18 });
const progress = shape(
  'Progress',
  { y: -390, width: 530, height: 58 },
  { fill: white, line: ink, radius: 29 },
  part(ProgressBar, { bar }),
  bar,
);
const place = { y: -505, width: 560, height: 124 };
const btnHit = mainPill('btnHit', '狂扁渣男拿体力', place, { icon: pic('boxing-glove') });
const hitting = node('Normal', {}, progress, btnHit);

/**
 * Two buttons of 290 centred at -160 and 160 leave a gap of 30 between them.
 */
const size = { width: 290, height: 112 };
const btnGiveUp = pill('btnGiveUp', '放弃', { ...size, x: -160, y: -492 });
const btnReward = mainPill('btnReward', '领取', { ...size, x: 160, y: -492 }, { icon: pic('clapper-board') });
// fades in once its buttons work
const reward = node('Reward', { active: false, opacity: 0 }, btnGiveUp, btnReward);

export const boxingRing = [common, hitting, reward];
export const giftFields = {
  skeleton,
  powerRoot,
  lblPowerRewardNum,
  hitting,
  progress,
  btnHit,
  reward,
  btnReward,
  btnGiveUp,
};
