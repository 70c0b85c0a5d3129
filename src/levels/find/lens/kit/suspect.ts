import { type Color, type NodeSpec, node, type Picture, type Point, picture, shape } from '#engine';
import { darker, lighter, type Mood } from '#puppet';
import { glow, groundShadow, ink, type paint, painting, remark, square } from '#scenery';
import {
  armPicture,
  type Coat,
  coatPicture,
  coversArms,
  legsPicture,
  liningPicture,
  pocketPicture,
  SHOULDER,
} from './coats';
import { face, type Looks } from './Face';
import { bystanderOf, layoutOf, type Setting, tickBeside } from './glass';

/** A thing's picture and its place, counted from the middle of the coat. The coat spans x ±200 and y −250…230. */
export type Hidden = readonly [picture: Picture, x: number, y: number];

/** Somebody in a suspiciously wide coat, at a checkpoint. */
export interface Search extends Setting {
  suspect: Looks & Coat;
  /** An alibi, and an excuse for each thing. */
  says?: [alibi: string, first: string, second: string, third: string];
  /** The excuses come in this order, whatever is found first. */
  inTurn?: true;
  /** How the bystander takes each thing. */
  stirs: [Mood, Mood, Mood];
  /** What joins the scene at the win. */
  finale?: NodeSpec[];
  /** Pinned to the coat. */
  badge?: NodeSpec;
  emptyPockets: [x: number, y: number][];
  /** The colour of the three boxes. */
  boxes: Color;
  /** What the boxes and the bystander stand on. It is mirrored with the layout. */
  furniture?: paint.Art;
  /** Tapping the suspect counts as a wrong move. */
  isTouchy?: boolean;
}

export const SEARCH_TITLE = '搜她的身，找到武器。';
export const THING_SIZE = 104;
const SOLES = -306;

const onSide = ({ side }: Search, { x, y }: Point): Point => ({ x: side * x, y });
const middleOf = (search: Search) => onSide(search, layoutOf(search).coat);
const faceOf = ({ suspect, side }: Search) => face(suspect, { y: 170, scale: 0.91 }, side);

/** From the coat's coordinates to the level's. */
export function onCoat(search: Search, x: number, y: number): Point {
  const middle = middleOf(search);
  return { x: middle.x + x, y: middle.y + y };
}

/** The coat inside out, as a lens shows it. */
export function lining(search: Search) {
  const head = faceOf(search);
  const { suspect } = search;
  const clothes = [picture('legs', legsPicture(suspect)), picture('lining', liningPicture(suspect))];
  return { head, figure: node('inside out', middleOf(search), ...clothes, head) };
}

/** A halo that leans as its thing does. */
function haloOf(thing: NodeSpec): NodeSpec {
  const halo = glow(thing);
  return { ...halo, props: { ...halo.props, angle: thing.props.angle ?? 0 } };
}

/** Each thing in a pocket of the lining, with its halo; and the empty pockets. */
export const inPockets = (search: Search, things: readonly NodeSpec[]): NodeSpec[] => [
  ...search.emptyPockets.map(([x, y]) =>
    picture('empty pocket', pocketPicture(96, 80), { ...onCoat(search, x, y), opacity: 150 }),
  ),
  ...things.map(({ props: { x, y, width = 0, height = 0, angle = 0 } }) =>
    picture('pocket', pocketPicture(width + 30, Math.round(height * 0.86)), { x, y, angle, anchorY: 0.62 }),
  ),
  ...things.flatMap(thing => [haloOf(thing), thing]),
];

const box = (i: number, { x, y }: Point, color: Color) =>
  node(
    `box ${i}`,
    square(x, y, 120),
    shape('crate', { width: 132, height: 108 }, { fill: color, line: ink, radius: 24 }),
    shape('bottom', { width: 104, height: 80 }, { fill: lighter(color), line: darker(color), radius: 14 }),
    picture('right', 'mark-right', { ...square(46, -36, 60), zIndex: 1, active: false }),
  );

/** All of a coat search but its lenses: the script's fields, the suspect's face, and the nodes from back to front. */
export function checkpoint(search: Search) {
  const { suspect, side, badge } = search;
  const middle = middleOf(search);
  const head = faceOf(search);
  const arms = [-1, 1].map(way =>
    picture('arm', armPicture(suspect, suspect.animal.fur), {
      x: way * SHOULDER.x,
      y: SHOULDER.y,
      anchorY: 0.85,
      angle: way * 14,
    }),
  );
  const cloth = picture('cloth', coatPicture(suspect));
  const clothes = [
    picture('legs', legsPicture(suspect)),
    ...(coversArms(suspect) ? [...arms, cloth] : [cloth, ...arms]),
  ];
  const coat = node('coat', {}, ...clothes, ...(badge ? [badge] : []));
  const figure = node('suspect', { ...middle, width: 440, height: 740, anchorY: 0.41 }, coat, head);
  const places = layoutOf(search).boxes.map(at => onSide(search, at));
  const boxNodes = places.sort((a, b) => a.x - b.x).map((at, i) => box(i, at, search.boxes));
  const boxShadows = places.map(({ x, y }) => groundShadow(x, y - 54, 150));
  const furniture = search.furniture ? [painting('furniture', { scaleX: side }, search.furniture)] : boxShadows;
  const bystander = bystanderOf(search);
  const shadow = groundShadow(middle.x, middle.y + SOLES + 4, 400);
  const { bubble, coat: at } = layoutOf(search);
  const beside = side > 0 ? 'right' : 'left';
  const lines = search.says ? [...search.says, '轻点，我怕痒！'] : [];
  const bubbles = lines.map((words, i) => {
    const place = { ...bubble, ...onSide(search, bubble) };
    const line = remark(`line ${i}`, words, place, bubble.x === at.x ? 'below' : beside);
    return i ? line : { ...line, props: { ...line.props, active: true } };
  });
  return {
    fields: {
      boxNodes,
      figure,
      lines: bubbles,
      coat,
      arms,
      bystander,
      ending: search.ending,
      inTurn: !!search.inTurn,
      stirs: search.stirs,
      roleNode: search.isTouchy ? figure : null,
    },
    head,
    bubbles,
    nodes: [
      search.place,
      shadow,
      ...furniture,
      figure,
      ...boxNodes,
      bystander,
      ...(search.finale ?? []),
      tickBeside(search),
    ],
  };
}
