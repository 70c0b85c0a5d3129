import { appears, artwork, hops, travels, vanishes } from '#artwork';
import { node, picture } from '#engine';
import { level } from '#level';
import { friend } from '#puppet';
import { bedroom, blue, square, swaying } from '#scenery';
import { LogUtils } from '../../../frame/log/LogUtils';
import { ColoringLevel } from './ColoringLevel';
import { HIGH_HORIZON } from './canvas';
import { freeBoards } from './freeBoards';

export class vantu_kel_level_50 extends ColoringLevel {
  protected override winTimes = { start: 0.2, before: 0.7, after: 3 };
  protected override endFadeSeconds = 0.3;
  protected override opensMasks = true;

  start() {
    this.updateColoring();
  }

  /** The boards line their pictures up with the finished picture instead of the grey one. */
  updateColoring() {
    LogUtils.log('更新位置222');
    this.puzzle.alignWith(this.endWordNode);
  }
}

const sunrise = node(
  'sun',
  { y: 35 },
  travels(0, 60, 1.6),
  picture('asleep', 'sun-sleepy', {}, vanishes(0.8)),
  picture('awake', 'sun-waking', {}, appears(0.6), swaying(8, 1.4)),
);
const art = artwork(
  'village at sunrise',
  480,
  400,
  picture('sky', 'dawn-sky'),
  sunrise,
  picture('village', 'hill-village'),
  picture('rooster', 'rooster', square(170, -25, 70), appears(1), hops(14)),
  picture('dove', 'dove', square(270, 120, 70), appears(), travels(-110, 30, 2.5)),
);
const { endWordNode, things, moves } = freeBoards(art, {
  frame: blue,
  boards: [
    { size: [300, 220], from: [-170, -160], to: [-115, 85] },
    { size: [300, 220], from: [170, -160], to: [115, 85] },
    { size: [500, 200], from: [0, -382], to: [0, -95] },
  ],
});
const viewer = friend(
  'viewer',
  { animal: 'koala', wears: 'pyjamas', hat: 'nightcap', feels: 'yawn', looks: 'left', reacts: true },
  { x: 312, y: -36, size: 250 },
);

export default level(
  vantu_kel_level_50,
  '将图片的颜色补全。',
  { endWordNode },
  bedroom({ variant: 2, tone: 'blue', bare: true, horizon: HIGH_HORIZON }),
  viewer,
  ...things,
);

export const solve = moves();
