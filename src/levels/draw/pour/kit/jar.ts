/*
 * Builds a see-through jar as a flat list of nodes for a level to spread into its scene: a back,
 * the contents, and a front with solid walls.
 */
import { type NodeSpec, node, part } from '#engine';
import { Body, BoxCollider } from '#physics';
import { ink, paint, painting } from '#scenery';

const GLASS = 14;

/** An open jar around its contents. `x` and `y` are the middle of its floor; width and height are those inside. */
export function glassJar(
  { x, y, width, height }: Record<'x' | 'y' | 'width' | 'height', number>,
  ...contents: NodeSpec[]
) {
  // From the middle to the centre line of a wall: at width 320 it is 167, so the wall fills 160 to
  // 174 and the inside stays 320 wide.
  const side = (width + GLASS) / 2;
  const outline = [
    { x: -side - 8, y: height + 4 },
    { x: -side, y: height - 10 },
    ...paint.arc(-side + 24, 24 - GLASS / 2, 24, 24, 180, 270),
    ...paint.arc(side - 24, 24 - GLASS / 2, 24, 24, 270, 360),
    { x: side, y: height - 10 },
    { x: side + 8, y: height + 4 },
  ];
  const walls = [
    ...[-side, side].map(x => part(BoxCollider, { width: GLASS, height, offset: { x, y: height / 2 } })),
    part(BoxCollider, { width: width + 2 * GLASS, height: GLASS, offset: { x: 0, y: -GLASS / 2 } }),
  ];
  // The contents lie between back and glass. They are siblings of the jar, not children, so `x`
  // and `y` don't shift them and the caller has to place them.
  return [
    painting('back of the jar', { x, y }, { color: '#E4F4FBD8', points: outline }),
    ...contents,
    node(
      'jar',
      { x, y },
      part(Body, { kind: 'static' }),
      ...walls,
      painting('glass', {}, [
        paint.curve(ink, GLASS + 6, outline),
        paint.curve('#CDEBFA', GLASS - 6, outline),
        paint.line('#FFFFFFAA', 12, -side + 30, height * 0.35, -side + 30, height * 0.8),
      ]),
    ),
  ];
}
