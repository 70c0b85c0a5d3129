import { level } from '#level';
import { friend } from '#puppet';
import { bedroom, paint, painting, sun, white, wood } from '#scenery';
import { LogUtils } from '../../../frame/log/LogUtils';
import { ColoringLevel } from './ColoringLevel';
import { movesAlong } from './canvas';
import { endWordNode, things, ways } from './sunrise';

const { at, block, bothSides, disc, edged, polygon, row, star, times } = paint;

export class vantu_kel_level_50 extends ColoringLevel {
  protected override winTimes = { start: 0.2, before: 0.7, after: 3 };
  protected override endFadeSeconds = 0.3;
  protected override opensMasks = true;

  override start() {
    this.updateColoring();
  }

  /** The boards line their pictures up with the finished picture instead of the grey one. */
  updateColoring() {
    LogUtils.log('更新位置222');
    this.puzzle.alignWith(this.endWordNode);
  }
}

const viewer = friend(
  'viewer',
  { animal: 'koala', wears: 'pyjamas', hat: 'nightcap', feels: 'yawn', looks: 'left', reacts: true },
  { x: 284, y: -50, size: 330 },
);
/** The picture is the window over the koala's bed, and the boards are patches on his quilt. */
const bed = painting('bed', {}, [
  at(-62, 0, bothSides(edged(polygon(sun, 250, 424, 310, 424, 316, -30, 250, -30)))),
  bothSides(edged(block(372, -560, 36, 600, wood, 16), disc(372, 50, 52, wood))),
  edged(block(0, -90, 730, 70, white, 30)),
  edged(block(0, -520, 750, 470, '#CDBDF0', 40)),
  times(4, i => row(6, 120, x => star(x + (i % 2) * 40 - 20, -110 - i * 118, 40, '#F0E9FF'))),
]);

export default level(
  vantu_kel_level_50,
  '将图片的颜色补全。',
  { endWordNode, viewer },
  bedroom({ variant: 2, tone: 'blue', bare: true, horizon: -120 }),
  bed,
  viewer,
  ...things,
);

export const solve = movesAlong(ways);
