import { Align, backOut, label, type NodeSpec, node, part, picture, shape } from '#engine';
import { FillsWindow } from '../../frame/fit/FillsWindow';
import { Shrinks } from '../../frame/fit/Shrinks';
import { beckoning } from '../scenery/idle';
import { coral, cream, ink, white } from '../scenery/palette';
import { bubbleTail } from '../scenery/saying';
import { moves, shows } from './beats';
import type { Beat } from './timeline';

/** Where the large restart button then stands in the level screen's top bar, and how far it reaches down. */
const RESTART = { x: 17, bottom: 230 };
const SIGN = { width: 620, height: 230 };

/** The sign that closes a bad ending, with its tail at the restart button, and the beats that bring it in. */
export function badEndingSign(): { sign: NodeSpec; closing: Beat[] } {
  const plate = shape(
    'plate',
    { ...SIGN, scale: 0 },
    { fill: cream, line: ink, radius: 44 },
    node('pointer', { x: RESTART.x, y: SIGN.height / 2, scaleY: -1 }, bubbleTail('tail', {}, 0, cream)),
    shape(
      'ribbon',
      { y: 50, width: 540, height: 84 },
      { fill: coral, line: ink, radius: 42 },
      label('title', '糟糕，坏结局！', { color: white }, { size: 52 }, part(Shrinks, { room: 480 })),
    ),
    node(
      'icon',
      { x: -224, y: -52 },
      beckoning(0.12),
      picture('restart', 'counterclockwise-arrows-button', { width: 76, height: 76 }),
    ),
    label('advice', '点上方按钮再试一次', { x: 50, y: -52 }, { size: 42 }, part(Shrinks, { room: 440 })),
  );
  const underBar = node('under the bar', SIGN, part(Align, { top: RESTART.bottom }), plate);
  const sign = node('bad ending', { active: false }, part(FillsWindow), underBar);
  return { sign, closing: [shows(sign), moves(plate, { scale: 1 }, 0.3, backOut)] };
}
