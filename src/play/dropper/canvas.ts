import {
  box,
  Drawing,
  keys,
  linear,
  Mask,
  type NodeSpec,
  node,
  OverlapBox,
  OverlapPolygon,
  once,
  type Point,
  Prefab,
  part,
  particles,
  picture,
  point,
  type Size,
  Skeletal,
  shape,
  skeletal,
} from '#engine';
import { Front } from '../../frame/layers';
import { type Art, line, times } from '../scenery/paint/art';
import { painting } from '../scenery/paint/painting';
import { ink, sun, white } from '../scenery/palette';
import { WINDOW } from '../scenery/stageSize';
import { DropPaintGame, NEEDLE_REST, WRONG_AREA } from './DropPaintGame';
import { DropPaintMask } from './DropPaintMask';
import { BLOCKS, DropPaintNeedle } from './DropPaintNeedle';

/** An area of a painting that takes one colour. */
export interface Region {
  index: number;
  /** Outlines that touch or overlap share one ink edge. */
  outlines: Point[][];
  /** Drawn over the paint and clipped to the region. */
  marks: Art;
  /** Drawn on the paper, so that it shows only while the region is empty. */
  notes?: Art;
}

const PAINT_SECONDS = 0.35;
const EDGE = 5;
/** Regions lie over each other; only the pipette is to notice them. */
const REGIONS = { group: 'regions' };
const ignores = [REGIONS.group];

/** A wavy puddle that covers at least this radius. */
const puddle = (name: string, radius: number, opacity: number) => {
  const rim = times(63, i =>
    point.turned({ x: radius * (1.07 + 0.06 * Math.sin((i * 2 * Math.PI) / 9)), y: 0 }, (i * 360) / 63),
  );
  return shape(name, { opacity }, { form: 'polygon', points: rim, fill: white });
};

/** Paint that spreads from its node ("a") or drains into it ("b"), with a thinner wave at its edge. */
function paintOf(reach: number) {
  const flow = (paint: number[], wave: number[], turn: number) =>
    once(
      PAINT_SECONDS,
      keys('paint', { scaleX: paint, scaleY: paint, angle: [0, turn] }, linear),
      keys('wave', { scaleX: wave, scaleY: wave, angle: [0, -turn] }, linear),
    );
  return new Skeletal([puddle('wave', reach, 120), puddle('paint', reach, 255)], {
    a: flow([0, 0.1, 0.3, 0.6, 1], [0, 0.2, 0.45, 0.8, 1], 40),
    b: flow([1, 0.45, 0.22, 0.08, 0], [1, 0.65, 0.35, 0.15, 0], -60),
  });
}

/** Hatching tells an empty region from one with pale paint. */
function hatching(corners: Point[]): Art {
  const { x, y, width, height } = box.around(corners);
  const GAP = 22;
  return times(Math.ceil((width + height) / GAP), i =>
    line('#E3DDD2', 3, x + i * GAP - height, y, x + i * GAP, y + height),
  );
}

function regionNodes({ index, outlines, marks, notes = [] }: Region, zIndex: number) {
  const edge = (color: typeof ink, lineWidth: number) =>
    outlines.map(points => ({ points, color, lineWidth, isEdge: true }));
  const { width, height } = box.around(outlines.flat());
  const water = skeletal(
    `water${index}`,
    paintOf(Math.hypot(width, height) + 30),
    box.centre(box.around(outlines.flat())),
  );
  const paper = outlines.map(points => ({ points, color: white }));
  const holder = node(
    `region ${index}`,
    { zIndex, ...REGIONS },
    ...outlines.map(points => part(OverlapPolygon, { points, tag: index, ignores })),
    part(Drawing),
    part(Mask, { shape: 'drawing' }),
    part(DropPaintMask),
    painting('paper', {}, [paper, hatching(outlines.flat()), notes]),
    water,
    painting('marks', {}, marks),
  );
  const frame = painting(`frame ${index}`, { zIndex: -1 }, edge(white, EDGE));
  const border = painting('edge', { zIndex: zIndex - 1 }, edge(ink, 2 * EDGE));
  const gleam = outlines.map(points => ({ points, color: '#FFFFFF66' as const }));
  const light = painting(`light ${index}`, { zIndex, active: false }, [gleam, edge(ink, 16), edge(sun, 8)]);
  return { index, water, frame, light, nodes: [border, frame, holder, light] };
}

function pipette() {
  const bulb = picture('bulb', 'pipette-bulb', { y: 184, anchorY: 0 });
  const squeezing = new Skeletal([bulb], {
    a: once(0.1, keys('bulb', { scaleX: [1, 1.12], scaleY: [1, 0.62] })),
    b: once(0.25, keys('bulb', { scaleX: [1.12, 0.94, 1], scaleY: [0.62, 1.12, 1] })),
  });
  const needleArmature = skeletal('armature', squeezing);
  const place = { y: BLOCKS.lowest, width: 54, height: BLOCKS.step, active: false };
  const block = shape('block', place, { radius: 9, fill: white, line: `${ink}88`, lineWidth: 2 });
  const fromTip = { anchorY: 0.02 };
  return new Prefab(
    node(
      'pipette',
      { zIndex: Front.Held },
      part(DropPaintNeedle, { block, needleArmature }),
      part(OverlapBox, { width: 10, height: 10 }),
      picture('glass', 'pipette-glass', fromTip),
      node('blocks', {}, block),
      picture('gleam', 'pipette-gleam', fromTip),
      needleArmature,
    ),
  );
}

const twinkle = { amount: 1, speed: 110, gravity: 60, size: 30, endSize: 6, colors: [sun, white] };
const sparkle = new Prefab(node('sparkle', { zIndex: 90 }, particles('stars', 'stars', {}, twinkle)));

/** The zIndex of a layer on the canvas; the ink edge of a region lies one lower. */
export const depthOf = (layer: number) => 2 * layer + 1;

/**
 * The node of a `DropPaintGame`, for the middle of a level. The layers run from back to front and count from the centre
 * of `area`; a tap in that area that meets no region is wrong. The pipette waits at `rest`.
 */
export function paintCanvas(area: Point & Size, layers: readonly (Region | NodeSpec)[], rest: Point) {
  const zIndexOf = (layer: Region | NodeSpec) => depthOf(layers.indexOf(layer));
  const regions = layers.filter(layer => 'outlines' in layer).map(region => regionNodes(region, zIndexOf(region)));
  const fixed = layers
    .filter(layer => 'props' in layer)
    .map(layer => node('layer', { zIndex: zIndexOf(layer) }, layer));
  const byIndex = [...regions].sort((a, b) => a.index - b.index);
  // Overlaps are reported in the order of loading, so the region in front must come first and the wrong area last.
  const frontFirst = regions.reverse().flatMap(region => region.nodes);
  const wrongArea = node(
    'wrong area',
    { ...area, x: 0, y: 0, ...REGIONS },
    part(OverlapBox, { tag: WRONG_AREA, ignores }),
  );
  const game = part(DropPaintGame, {
    needlePrefab: pipette(),
    pFinishEff: sparkle,
    waters: byIndex.map(region => region.water),
    frames: byIndex.map(region => region.frame),
    lights: byIndex.map(region => region.light),
  });
  // The pipette has a fixed place in the game's node, so that node's origin moves while its box stays on the window.
  const origin = point.sub(rest, NEEDLE_REST);
  const anchor = { anchorX: 0.5 + origin.x / WINDOW.width, anchorY: 0.5 + origin.y / WINDOW.height };
  return node(
    'dropper',
    { ...WINDOW, ...origin, ...anchor },
    game,
    node('canvas', { ...area, ...point.sub(area, origin) }, ...frontFirst, ...fixed, wrongArea),
  );
}
