import { type Color, Drawing, Layout, type NodeSpec, node, Prefab, part, picture, shape, sound } from '#engine';
import { level, rightMark } from '#level';
import { LineMatching, LineMatching2 } from '#matching';
import { type FriendLook, friend } from '#puppet';
import { ink, paint, painting, remark, square, sun, white } from '#scenery';
import { drag, stroke, wait } from '#solving';
import { BELOW_COLUMNS, CARD } from './cards';
import { type Encore, vantu_kel_level_100 } from './MatchingLevel';

type Pictures = NodeSpec | NodeSpec[];
type Spot = readonly [x: number, y: number];

interface Match {
  cards: Pictures[];
  together: Pictures;
  /** What the first card says when it has got the wrong partner. */
  protest?: string;
  /** Turns the last card's frame on its head, and the medallion too. */
  upsideDown?: boolean;
}

interface Board {
  script?: typeof vantu_kel_level_100;
  backdrop: NodeSpec;
  /** Stands behind the cards until the win. */
  props?: NodeSpec[];
  /** A figure below the columns that leaves with the props. */
  bystander?: NodeSpec;
  /** The frame of the cards in each of two columns or three rows. */
  frames: paint.Art[];
  /** What belongs together, a card for each frame, and the picture that they make at the win. */
  matches: Match[];
  /** Stands below the columns or lies below the rows, and the winning pictures hang above it. Without one they stand on the floor. */
  host?: FriendLook & { encore: Encore };
  /** What the figure below the columns says at the start, and when it is tapped. */
  advice?: string;
  /** Pops up behind the host at the win. */
  surprise?: NodeSpec;
  /** The frame of winning pictures that hang, painted at the size of a card. */
  medallion?: paint.Art;
  /** A hand shows the first link. */
  guided?: boolean;
}

const TITLE = '连线题。';
const MIDDLE_Y = -30;
const LETTERS = ['a', 'b', 'c'];
/** Two columns and what carries them are painted taller than they stand: a figure has room below every line. */
const SHORTER = { y: 60, scaleY: 0.85 };
/** By the number of cards in a column: their scale, their distance, and the columns' x. */
const COLUMNS = { 3: { scale: 1.02, step: 246, x: 240 }, 4: { scale: 0.85, step: 189, x: 255 } };
/** The side of the box that catches a passing finger; small enough for a slanted line to pass its neighbours. */
const CATCH = 130;
const SHORT_CATCH = 112;
/** Lies between the columns and hangs on its card, so that it goes along when the cards are dealt anew. */
const protestBubble = (words: string) => remark('protest', words, { x: 264, width: 262, height: 128 }, 'left');
/** The colours of the flowers on pairs that were once found. */
const PETALS: Color[] = ['#2F7BE8', '#FF9A3D', '#FF7BB5', white];
/** Its middle is the pin. */
const flower = (color: Color) =>
  paint.inked(paint.merged(paint.times(6, i => paint.at(0, 0, paint.disc(19, 0, 25, color), 1, i * 60))));

/** By the number of matches: where the right mark and the winning pictures go. */
// biome-ignore format: a table
const FINALES: Record<'hanging' | 'standing', Record<3 | 4, { mark: Spot; places: Spot[] }>> = {
  hanging: {
    3: { mark: [0, 10], places: [[-222, 20], [0, 270], [222, 20]] },
    4: { mark: [0, 128], places: [[-195, 275], [195, 275], [-195, -20], [195, -20]] },
  },
  standing: {
    3: { mark: [0, -220], places: [[-220, -450], [0, -20], [220, -450]] },
    4: { mark: [0, -20], places: [[-190, 10], [190, 10], [-190, -450], [190, -450]] },
  },
};

interface Card {
  frame: paint.Art;
  pictures: Pictures;
  pins: Spot[];
  /** The place of its match. */
  match: number;
  scale?: number;
  side?: number;
  protest?: string;
}

function item(name: string, { frame, pictures, pins, match, scale = 1, side = CATCH, protest }: Card) {
  const rim = paint.strokesOf(frame).filter(area => !area.lineWidth);
  // a line starts at a knob, and only passes through an eyelet
  const pin = pins.length > 1 ? { size: 24, fill: white } : { size: 36, fill: sun };
  const halo = (color: Color, lineWidth: number) => rim.map(area => ({ ...area, color, lineWidth, isEdge: true }));
  return node(
    name,
    square(0, 0, side),
    node(
      'card',
      // as wide as the pins reach
      { width: CARD * scale + 46, height: (CARD + 24) * scale },
      painting('mark', { scale, active: false }, [halo(ink, 34), halo(white, 26)]),
      painting('face', { scale }, frame, ...[pictures].flat()),
      ...pins.flatMap(([x, y]) => [
        painting('flower', { x: x * scale, y: y * scale, active: false }, flower(PETALS[match]!)),
        shape('pin', square(x * scale, y * scale, pin.size), { form: 'circle', fill: pin.fill, line: ink }),
      ]),
      ...(protest ? [protestBubble(protest)] : []),
    ),
  );
}

function twoColumns({ frames, matches }: Board) {
  const { scale, step, x } = COLUMNS[matches.length as 3 | 4];
  return ['subject', 'option'].map((name, column) => {
    const side = column ? 1 : -1;
    const pins: Spot[] = [[-side * (CARD / 2 + 3), 0]];
    return node(
      name,
      { x: side * x, y: SHORTER.y + MIDDLE_Y * SHORTER.scaleY },
      part(Layout, { direction: 'column', gapY: step - SHORT_CATCH }),
      ...matches.map(({ cards, upsideDown, protest }, match) =>
        item(`${name[0]}${match}`, {
          frame: paint.at(0, 0, frames[column]!, 1, column && upsideDown ? 180 : 0),
          pictures: cards[column]!,
          pins,
          match,
          scale,
          side: SHORT_CATCH,
          protest: column ? undefined : protest,
        }),
      ),
    );
  });
}

function threeRows({ frames, matches, host }: Board) {
  // the rows close up and rise to make room for a host who lies below them
  const { y, height } = host ? { y: 50, height: 175 } : { y: MIDDLE_Y, height: 220 };
  const top: Spot = [0, CARD / 2];
  const bottom: Spot = [0, -CARD / 2];
  const rows = [[bottom], [top, bottom], [top]].map((pins, row) =>
    node(
      `${row}`,
      { width: 2 * 240 + CATCH, height },
      part(Layout, { gapX: 240 - CATCH, grows: false, marginY: (height - CATCH) / 2 }),
      ...matches.map(({ cards }, match) =>
        item(LETTERS[match]!, { frame: frames[row]!, pictures: cards[row]!, pins, match }),
      ),
    ),
  );
  return node('rows', { y }, part(Layout, { direction: 'column' }), ...rows);
}

function finale({ matches, host, medallion = false }: Board) {
  const { mark, places } = FINALES[host ? 'hanging' : 'standing'][matches.length as 3 | 4];
  const together = matches.map((match, i) => {
    const place = { ...square(...places[i]!, 280), anchorY: host ? 0.5 : 0, active: false };
    const ground = paint.at(0, 0, medallion, 1.44, match.upsideDown ? 180 : 0);
    return painting(`together ${i}`, place, ground, ...[match.together].flat());
  });
  return { together, mark: rightMark(square(...mark, 150)) };
}

/** A whole matching level: pairs in two columns, or chains through three rows. */
export function matchingBoard(board: Board) {
  const { script = vantu_kel_level_100, backdrop, frames, guided, surprise, bystander } = board;
  const isPairs = frames.length === 2;
  const { encore, ...look } = board.host ?? {};
  const host = board.host && friend('host', look as FriendLook, isPairs ? BELOW_COLUMNS : { y: -480, size: 320 });
  const props = node('props', isPairs ? SHORTER : {}, ...(board.props ?? []));
  const lines = node('lines');
  const band = node('band', {}, part(Drawing));
  const dots = node('dotted line', {}, part(Drawing));
  const hand = picture('guide hand', 'hand', { width: 115, height: 130, anchorX: 0.23, anchorY: 0.87, opacity: 0 });
  const settings = {
    resultRootNode: lines,
    resultPrefab: new Prefab(node('line', {}, part(Drawing))),
    graphics: band,
    matchSound: sound('line-linked'),
    fingerNode: guided ? hand : undefined,
  };
  const columns = isPairs ? twoColumns(board) : [threeRows(board)];
  const subjectRootNode = columns[0]!;
  const mechanic = isPairs
    ? part(LineMatching, { ...settings, subjectRootNode, optionRootNode: columns[1]!, xuxianNode: dots })
    : part(LineMatching2, { ...settings, subjectRootNode, dottedLineNode: dots });
  const { together, mark } = finale(board);
  const advice = board.advice && remark('advice', board.advice, { x: 165, y: -412, width: 360, height: 120 }, 'left');
  const scene = [
    backdrop,
    props,
    ...together,
    // linked lines pass behind figures and words, the one that is being drawn ends at the finger
    lines,
    ...[surprise, host, bystander, advice].flatMap(each => each || []),
    dots,
    band,
    ...columns,
    hand,
    mark,
  ];
  return level(
    script,
    TITLE,
    {
      together,
      props,
      bystander,
      hostNode: host,
      hostLies: !isPairs,
      encore,
      surprise,
      advice: advice || undefined,
    },
    mechanic,
    ...scene,
  );
}

const pair = (subject: number, option: number) => drag(`s${subject}/card`, { to: `o${option}` });
const chain = (letters: string) => stroke(...[...letters].map((letter, row) => `rows/${row}/${letter}`));

export const linkPairs = (count: number) => paint.times(count, i => pair(i, i));
/** Swaps the partners of the first two. */
export const crossPairs = (count: number) => [...paint.times(count, i => pair(i, i < 2 ? 1 - i : i)), wait(0.2)];
export const linkChains = () => ['aaa', 'bbb', 'ccc'].map(chain);
export const crossChains = () => ['aab', 'bba', 'ccc'].map(chain);
