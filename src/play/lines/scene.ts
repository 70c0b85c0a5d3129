import {
  audio,
  type Color,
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
  tween,
} from '#engine';
import { PolygonCollider } from '#physics';
import { shake } from '../gestures/shake';
import { level, type Own } from '../level/level';
import { polygonMask } from '../polygons/PolygonMask';
import * as paint from '../scenery/paint/art';
import { painting } from '../scenery/paint/painting';
import { coral, ink, white } from '../scenery/palette';
import { STAGE, WINDOW } from '../scenery/stageSize';
import type { DrawPhysicsLineGame } from './DrawPhysicsLineGame';
import { FAR } from './terrain';

export type Corner = readonly [x: number, y: number];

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

const RED: Color = '#F8312F';
const STRIPES_OPACITY = 90;
/** They rise to the right, all over the window. */
const stripes = paint.times(36, i => {
  const y = (i - 18) * 88 + 20;
  const ends = [-FAR.x, y - FAR.x, FAR.x, y + FAR.x];
  return [paint.line(white, 28, ...ends), paint.line(RED, 20, ...ends)];
});

/**
 * An area for `polyNodes`, in which nothing can be drawn. Red stripes from edge to edge are the one sign in the game for
 * that. They have no frame, which would stand around the free place beside them as well.
 */
export const noDrawZone = (name: string, points: Point[], ...inside: NodeSpec[]) =>
  node(
    name,
    {},
    part(PolygonCollider, { points }),
    ...polygonMask(),
    shape('shade', { ...WINDOW, opacity: 45 }, { fill: ink }),
    painting('stripes', { opacity: STRIPES_OPACITY }, stripes),
    ...inside,
  );

/** The stripes light up where a line runs into them. */
export function flareUp(...areas: Node[]) {
  for (const stripes of areas.flatMap(area => area.child('stripes') ?? [])) {
    stripes.stopTweens();
    tween(stripes).set({ opacity: 200 }).wait(0.3).to(0.6, { opacity: STRIPES_OPACITY });
  }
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
        line: RED,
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
