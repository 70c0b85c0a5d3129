import {
  audio,
  box,
  Drawing,
  label,
  type Node,
  type NodeSpec,
  node,
  type PartSpec,
  type Place,
  type Point,
  Prefab,
  part,
  particles,
  picture,
  shape,
  sound,
} from '#engine';
import { PolygonCollider } from '#physics';
import { shake } from '../gestures/shake';
import { level, type Own, STAGE } from '../level/level';
import { edgesAround } from '../polygons/polyline';
import { coral, ink, white } from '../scenery/palette';
import type { DrawPhysicsLineGame } from './DrawPhysicsLineGame';

export type Corner = readonly [x: number, y: number];

const pointsOf = (corners: readonly Corner[]): Point[] => corners.map(([x, y]) => ({ x, y }));

/**
 * What a `DrawLineBody` draws on: spread `fields` into its own, and put `sheet` in front of the scenery and behind any
 * button. The sheet covers the stage unless a place says otherwise.
 */
export function lineSheet(place: Place = {}) {
  const lineBodyLayer = node('line bodies');
  const stage = { y: (STAGE.top + STAGE.bottom) / 2, width: STAGE.width, height: STAGE.top - STAGE.bottom };
  const sheet = node('sheet', { ...stage, ...place }, part(Drawing), lineBodyLayer);
  return { sheet, fields: { drawPen: sheet, lineBodyLayer } };
}

/** A stopwatch, and the label on it for `lblTime`. */
export function stopwatch(place: Place = {}) {
  const lblTime = label('lblTime', '5', {}, { size: 52 });
  const watch = node(
    'stopwatch',
    { x: -305, y: 355, ...place },
    shape('crown', { y: 46, width: 34, height: 24 }, { fill: coral, line: ink, lineWidth: 5, radius: 8 }),
    shape('case', { width: 88, height: 88 }, { form: 'circle', fill: white, line: ink }),
    lblTime,
  );
  return { watch, lblTime };
}

const HATCH_GAP = 44;

/** The pieces of the diagonals x − y = n × `HATCH_GAP` that lie inside an outline. */
function hatching(outline: readonly Point[]): Point[][] {
  const { x, y, width, height } = box.around(outline);
  const strokes: Point[][] = [];
  for (let offset = x - y - height + HATCH_GAP / 2; offset < x + width - y; offset += HATCH_GAP) {
    const crossings = edgesAround(outline).flatMap(([a, b]) => {
      const [from, to] = [a.x - a.y - offset, b.x - b.y - offset];
      if (from < 0 === to < 0) return [];
      const at = a.x + ((b.x - a.x) * from) / (from - to);
      return { x: at, y: at - offset };
    });
    crossings.sort((a, b) => a.x - b.x);
    while (crossings.length > 1) strokes.push(crossings.splice(0, 2));
  }
  return strokes;
}

/** A red hatched area for `polyNodes`, in which nothing can be drawn. */
export function noDrawZone(name: string, corners: readonly Corner[], ...inside: NodeSpec[]): NodeSpec {
  const points = pointsOf(corners);
  return node(
    name,
    {},
    part(PolygonCollider, { points }),
    shape('wash', { opacity: 45 }, { form: 'polygon', points, fill: white }),
    shape('tint', { opacity: 60 }, { form: 'polygon', points, fill: coral }),
    ...hatching(points).map(ends =>
      shape('hatch', { opacity: 110 }, { form: 'line', points: ends, line: coral, lineWidth: 6 }),
    ),
    shape('border', {}, { form: 'line', points, closed: true, line: coral, lineWidth: 6 }),
    ...inside,
  );
}

/** A crossed-out pencil: no line may go here. */
export const noPencilSign = (place: Place) =>
  node(
    'sign',
    place,
    picture('ring', 'prohibited-plain', { width: 64, height: 64 }),
    picture('pencil', 'pencil', { width: 36, height: 36 }),
    shape(
      'bar',
      {},
      {
        form: 'line',
        points: [
          { x: -18, y: 18 },
          { x: 18, y: -18 },
        ],
        line: '#F8312F',
        lineWidth: 5,
      },
    ),
  );

/** Shakes the signs that say why a line stops. */
export function shakeSigns(...signs: Node[]) {
  audio.effect(sound('snap'));
  for (const sign of signs) shake(sign, { times: 4, reach: 12 });
}

/** A harmless bang for `bombEff` and `bombAnim`. */
export const confettiPuff = new Prefab(
  particles('puff', 'confetti', {}, { amount: 40, speed: 900, spread: 180, lasts: 1.4, removesNode: true }),
);

type Given = 'drawPen' | 'lineBodyLayer' | 'lblTime';

/** Like `level`, for a `DrawPhysicsLineGame`: the sheet, the stopwatch and the bang come by themselves. */
export function lineLevel<L extends DrawPhysicsLineGame>(
  script: new () => L,
  title: string,
  { watchAt, ...own }: Omit<Own<NoInfer<L>>, Given> & { watchAt?: Place },
  ...things: (NodeSpec | PartSpec)[]
): Prefab {
  const { sheet, fields } = lineSheet();
  const { watch, lblTime } = stopwatch(watchAt);
  const all = { bombEff: confettiPuff, bombSound: sound('bang'), ...fields, lblTime, ...own } as unknown as Own<L>;
  const { spec } = level(script, title, all, ...things, sheet, watch);
  return new Prefab({ ...spec, name: 'vantu_kel_level_drawline_temlplate' });
}
