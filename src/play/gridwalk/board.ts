import {
  always,
  type Color,
  keys,
  Layout,
  type NodeSpec,
  node,
  once,
  type Picture,
  type Place,
  Prefab,
  part,
  picture,
  pulse,
  Skeletal,
  Sprite,
  shape,
  skeletal,
  wobble,
} from '#engine';
import { type Art, at, block, darker, lighter } from '../scenery/paint/art';
import { painting } from '../scenery/paint/painting';
import { ink } from '../scenery/palette';
import { groundShadow, square } from '../scenery/placing';
import { cowFromFront } from './cow';
import { DrawOneCoin } from './DrawOneCoin';
import { DrawOneGame } from './DrawOneGame';
import { DrawOneGridItem } from './DrawOneGridItem';
import { DrawOneRole } from './DrawOneRole';
import { CELL, cellCentre, type GridMap, NO_CELL } from './grid';

export interface BoardLook {
  tile: Color;
  /** Drawn on every tile, around its centre. */
  pattern: Art;
  /** What the tiles lie in. */
  bed: Color;
  trail: Color;
  /** The picture that springs up behind the cow. */
  bloom: Picture;
}

const TILE = 116;
/** The angles of the directions T, B, L and R; all pieces are drawn for a path that runs to the right. */
const HEADINGS = [90, -90, 180, 0];
/** How the bend that joins left and top is mirrored into the corners LT, RT, LB and RB. */
const CORNERS = [
  { scaleX: 1, scaleY: 1 },
  { scaleX: -1, scaleY: 1 },
  { scaleX: 1, scaleY: -1 },
  { scaleX: -1, scaleY: -1 },
];
/** From the centre of a cell; an arrow any closer would lie under the coin. */
const ARROW = 52;

function linePieces(color: Color): NodeSpec[] {
  const arrow = (name: string, place: Place) => picture(name, 'trail-arrow', place);
  const wayIn = () => picture('way in', 'trail-half', { x: -32, color }, arrow('arrow', { x: 32 - ARROW }));
  const wayOut = () => picture('way out', 'trail-half', { x: 32, color }, arrow('arrow', { x: ARROW - 32 }));
  const bend = (mirror: Place) =>
    picture(
      'corner',
      'trail-bend',
      { ...mirror, color },
      arrow('a1', { x: -ARROW }),
      arrow('a2', { y: ARROW, angle: 90 }),
    );
  return [
    ...HEADINGS.map(angle => node('straight', { angle }, wayIn(), wayOut())),
    ...HEADINGS.map(angle => node('end', { angle }, wayIn(), picture('knob', 'trail-end', { color }))),
    ...CORNERS.map(bend),
  ];
}

function cell({ tile, pattern, trail, bloom }: BoardLook) {
  const face = { width: TILE, height: TILE };
  const nLight = shape('light', face, { radius: 20, fill: `${lighter(trail, 0.55).slice(0, 7) as Color}CC` });
  const art = [
    block(0, -TILE / 2, TILE, TILE, darker(tile, 0.16), 20),
    block(0, 7 - TILE / 2, TILE, TILE - 7, tile, 20),
    at(0, 3, pattern),
  ];
  const nBloom = picture('bloom', bloom, { ...square(0, 4, 84), active: false });
  const nPlane = painting('tile', face, art, nLight, nBloom);
  const lineTypeNode = linePieces(trail);
  const item = part(DrawOneGridItem, { nPlane, nLight, nBloom, lineTypeNode });
  return new Prefab(node('cell', square(0, 0, CELL), item, nPlane, ...lineTypeNode));
}

function coin() {
  const turning = keys('disc', { scaleX: [1, 0.1, 1] });
  const moves = new Skeletal([node('coin', {}, picture('disc', 'grid-coin', square(0, 0, 68)))], {
    newAnimation: always(0.25, turning),
    flip: once(0.3, turning, pulse('coin', 1.35)),
    wiggle: once(0.7, wobble('coin', 22, 3), pulse('coin', 1.25)),
  });
  const shadowNode = groundShadow(0, -36, 54);
  const spCoinNode = skeletal('spinner', moves, { y: 4 });
  return new Prefab(node('coin', {}, part(DrawOneCoin, { spCoinNode, shadowNode }), shadowNode, spCoinNode));
}

function walker(headwear?: Picture) {
  const armature = skeletal('armature', cowFromFront, { y: -50 }, { animation: 'waiting' });
  const hat = headwear && node('hat', { width: 104, height: 80, anchorY: 0.2 }, part(Sprite, { picture: headwear }));
  const role = part(DrawOneRole, { armature, hat });
  return node('walker', {}, role, groundShadow(0, -48, 92), armature, ...(hat ? [hat] : []));
}

/** One slab in the form of the map, with an ink edge and a shadow. */
function slab(grid: GridMap, color: Color): Art {
  const centres = grid.map.flatMap((value, i) => (value === NO_CELL ? [] : [cellCentre(grid, i)]));
  const layer = (size: number, drop: number, fill: Color) =>
    centres.map(({ x, y }) => block(x, y - size / 2 - drop, size, size + drop, fill, (size - TILE) / 2 + 14));
  return [layer(CELL + 26, 16, ink), layer(CELL + 14, 16, darker(color, 0.3)), layer(CELL + 14, 0, color)];
}

/** The node of a `DrawOneGame`, with the grid around its origin. `scenery` stands between the tiles and the coins. */
export function gridBoard(grid: GridMap, look: BoardLook & { hat?: Picture }, place: Place, ...scenery: NodeSpec[]) {
  const nGridLayer = node('cells', {}, part(Layout, { direction: 'rows' }));
  const [nCoinLayer, nLineLayer] = [node('coins'), node('touches')];
  const nRole = walker(look.hat);
  const game = part(DrawOneGame, { pGrid: cell(look), pCoin: coin(), nRole, nGridLayer, nLineLayer, nCoinLayer });
  const bed = painting('slab', {}, slab(grid, look.bed));
  return node('board', place, game, bed, nGridLayer, ...scenery, nCoinLayer, nRole, nLineLayer);
}
