import { type NodeSpec, node, type Place } from '#engine';
import { groundShadow, paint, painting, wood } from '#scenery';

const { block, bothSides, outlined } = paint;
const IRON = '#6F7C99';

/** A bench from the front, 380 wide and 270 high, that stands on its place. */
export const parkBench = (place: Place, ...more: NodeSpec[]) =>
  node(
    'bench',
    place,
    groundShadow(0, 0, 400),
    painting('planks', {}, [
      outlined(bothSides(block(135, 0, 24, 270, IRON, 8))),
      outlined(
        block(0, 160, 350, 44, wood, 12),
        block(0, 216, 350, 44, wood, 12),
        block(0, 84, 380, 44, '#F0D2A8', 14),
      ),
    ]),
    ...more,
  );

/** A lamp post that stands on its place; `height` is the top of its flat lid. */
export const tallLamp = (place: Place, height: number) =>
  painting('lamp post', place, [
    outlined(block(0, 0, 18, height - 60, IRON)),
    outlined(block(0, 0, 46, 60, IRON, 10), block(0, height - 76, 64, 64, '#FFF1B0', 16)),
    outlined(block(0, height - 20, 100, 20, IRON, 10)),
  ]);
