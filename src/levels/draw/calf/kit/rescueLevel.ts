import { pencilSign } from '#drawing';
import { box, clamp, inPolygon, label, Mask, type NodeSpec, node, type Point, part, point, sound } from '#engine';
import { type Own, rightMark, STAGE } from '#level';
import { backWall, type Corner, groundUnder, lineLevel, noDrawZone, noPencilSign, parseCorners, terrain } from '#lines';
import {
  beckoning,
  coral,
  guideHand,
  ink,
  oneLine,
  paint,
  painting,
  paragraph,
  remark,
  saying,
  veil,
  white,
} from '#scenery';
import type { CalfRescue } from './CalfRescue';
import { calfAt } from './calf';
import type { Land } from './lands';

/** One level's scene. Outlines are written as in an SVG: "x,y x,y …". */
export interface Rescue {
  backdrop: NodeSpec;
  land: Land;
  /** The top of the ground, from left to right. */
  surface: string;
  groundFriction?: number;
  lineFriction?: number;
  /** Further pieces of ground, clockwise. */
  ledges?: string[];
  /** The outline of the wall behind a pit. */
  pit?: string;
  /** Scenery without colliders: behind the ground, and painted on its face. Each piece of the list answers touches. */
  skyline?: paint.Art[];
  facade?: paint.Art[];
  /** Who else lives there, in front of the ground. */
  bystanders?: NodeSpec[];
  /** Where the calf's feet are. */
  calf: Corner;
  /** These wait for the first line. */
  hazards?: NodeSpec[];
  /** Planks that wait with them, and those that move from the start. */
  planks?: NodeSpec[];
  freePlanks?: NodeSpec[];
  balloons?: NodeSpec[];
  /**
   * Where nothing can be drawn: outlines, or two opposite corners of a box; and the places of the signs that say so.
   * The pencil shows its stroke around `free`, where one can.
   */
  noDraw?: { areas: string[]; signs: string; free: Corner };
  /** What a hazard, or its gunner, says when a line is stopped beside it. */
  protest?: string;
  /** Why the calf was hit, after a line was in a hazard's way, and after none was. */
  passed?: string;
  missed?: string;
  /** A straight line that a hand shows; without one the calf calls for help. */
  guide?: string;
  /** Where the tick of the win stands, if not above the calf. */
  tick?: Corner;
  /** Where the cross of a loss stands, if not above the calf. It moves on if it would hide what went wrong. */
  cross?: Corner;
  /** Pictures that pop up at the win. */
  rewards?: NodeSpec[];
  /** Where the hazards leap at the win, to turn into the rewards. */
  lastStop?: Corner;
}

function guideLine(text: string) {
  const [from, to] = parseCorners(text) as [Point, Point];
  const count = Math.round(point.distance(from, to) / 28);
  const dots = paint.times(count + 1, i => {
    const { x, y } = point.between(from, to, i / count);
    return [paint.disc(x, y, 17, ink), paint.disc(x, y, 10, white)];
  });
  const hand = guideHand('hand', { ...from, active: true }, [to.x - from.x, to.y - from.y]);
  return node('help', {}, painting('dots', {}, dots), hand);
}

/** Points all over the stage that lie in none of these outlines. */
const outside = (outlines: Point[][]) =>
  paint
    .times(46, row => paint.times(37, column => ({ x: (column - 18) * 20, y: STAGE.bottom + row * 20 })))
    .flat()
    .filter(at => !outlines.some(outline => inPolygon(at, outline)));

const placeOf = ([x, y]: Corner) => ({ x, y });
const outlineOf = (corners: string) => {
  const given = parseCorners(corners);
  return given.length > 2 ? given : box.corners(box.around(given));
};

/** Light that fades away from the middle of the free place and ends at what is barred. */
const lightAround = ({ x, y }: Point, barred: Point[][]) =>
  painting(
    'light',
    {},
    barred.map(points => ({ color: white, points })),
    part(Mask, { shape: 'drawing', inverted: true }),
    painting(
      'glow',
      {},
      paint.times(16, i => paint.disc(x, y, 120 + 40 * i, '#FFFFFF0C')),
    ),
  );

const piecesOf = (name: string, pieces: paint.Art[] = []) => pieces.map(piece => painting(name, {}, piece));

/**
 * It stands on the ground under the calf, so that all free space is left to the line; beside its feet where the buttons
 * of a short phone would cover it.
 */
const callForHelp = ({ x, y }: Point) => {
  const lowest = STAGE.bottom + 36;
  const aside = y - 100 < lowest ? 1 : 0;
  return node(
    'help',
    { x: x + 100 * aside, y: Math.max(y - 100, lowest) },
    beckoning(0.06),
    saying(
      'call',
      { width: 124, height: 66, angle: 180 },
      { tail: 6 * aside, lean: 48 * aside },
      label('sos', 'SOS', { color: coral, angle: 180 }, { size: 36 }),
    ),
  );
};

const refusalSign = () =>
  node(
    'refusal',
    { active: false, zIndex: 1 },
    // two short lines, for many strips of stripes are narrow
    paragraph(
      'words',
      '这儿画不了！',
      { width: 156, height: 78 },
      { size: 32, lineHeight: 36, outline: { color: white, width: 12 } },
    ),
  );

/** What the calf says after a mere tap; on the ground below it, where nobody draws. */
const pleaBelow = ({ x, y }: Point) => {
  const [width, height] = [310, 56];
  const reach = 360 - width / 2;
  const place = { x: clamp(x, -reach, reach), y: Math.max(y - 95, STAGE.bottom + height / 2) };
  return saying(
    'plea',
    { ...place, width, height, angle: 180, active: false },
    { tail: place.x - x },
    node('upright', { angle: 180 }, oneLine('快，画条线！', width - 50, 36)),
  );
};

/** A script with its own fields, and the nodes that it adds behind and before the hazards. */
interface Cast<L> {
  script: new () => L;
  own: Omit<Own<L>, keyof CalfRescue>;
  behind?: NodeSpec[];
  inFront?: NodeSpec[];
}

export function rescueLevelWith<L extends CalfRescue>(cast: Cast<L>, scene: Rescue) {
  const { land, hazards = [], planks = [], freePlanks = [], balloons = [], ledges = [] } = scene;
  const feet = { x: scene.calf[0], y: scene.calf[1] };
  const calf = calfAt(feet, land.outfit);
  const grounds = [...ledges.map(parseCorners), groundUnder(scene.surface)];
  const barred = scene.noDraw?.areas.map(outlineOf) ?? [];
  const polyNodes = barred.map(outline => noDrawZone('no drawing', outline));
  const signs = scene.noDraw ? parseCorners(scene.noDraw.signs).map(noPencilSign) : [];
  const free = scene.noDraw && placeOf(scene.noDraw.free);
  const borders = [...(free ? [lightAround(free, barred)] : []), ...polyNodes, ...signs];
  const pencil = free ? [pencilSign(free)] : [];
  const helpNode = scene.guide ? guideLine(scene.guide) : callForHelp(feet);
  const refusal = refusalSign();
  const protest = remark(
    'protest',
    scene.protest ?? '喂！别挡我的道！',
    { width: 330, height: 104, zIndex: 1 },
    'below',
  );
  const plea = pleaBelow(feet);
  const hazardLayer = node('hazards', {}, ...hazards);
  const [lastStop, lossAt] = [scene.lastStop, scene.cross].map(corner => (corner ? placeOf(corner) : null));
  const rewards = (scene.rewards ?? []).map(reward => ({ ...reward, props: { ...reward.props, active: false } }));
  return lineLevel(
    cast.script as new () => CalfRescue,
    '救救小牛！',
    {
      actors: [calf.actor],
      lineBreakObjs: [calf.body],
      dynamicObjs: [...hazards, ...planks],
      friction: scene.lineFriction ?? 0.2,
      bombSound: sound('splash'),
      bombSound1: sound('bang'),
      watchAt: { x: -310, y: STAGE.top + 40 },
      ...{
        helpNode,
        freePlace: barred.length ? outside([...barred, ...grounds]) : [],
        polyNodes,
        signs,
        borders,
        refusal,
        protest,
        plea,
        hazardLayer,
        balloons,
        rewards,
        lastStop,
        lossAt,
      },
      passed: scene.passed ?? '它绕过你的线了！',
      missed: scene.missed ?? '你的线只顾着看戏！',
      ...cast.own,
    },
    scene.backdrop,
    // keeps barns and towers from looking like something to land on
    veil('haze', white, 55),
    ...(scene.pit ? [backWall(scene.pit, land)] : []),
    ...piecesOf('skyline', scene.skyline),
    ...borders,
    ...grounds.map(outline => terrain(outline, land, scene.groundFriction)),
    ...piecesOf('facade', scene.facade),
    ...(scene.bystanders ?? []),
    ...pencil,
    ...(cast.behind ?? []),
    ...[...planks, ...freePlanks, ...balloons, ...rewards],
    refusal,
    protest,
    plea,
    hazardLayer,
    calf.body,
    ...(cast.inFront ?? []),
    helpNode,
    rightMark(scene.tick ? { x: scene.tick[0], y: scene.tick[1] } : { x: clamp(feet.x, -240, 240), y: 190 }),
  );
}

export const rescueLevel = (script: typeof CalfRescue, scene: Rescue) => rescueLevelWith({ script, own: {} }, scene);
