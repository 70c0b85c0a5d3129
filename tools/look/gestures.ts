/*
 * Turns the text after `--do` into moves that the solving module can play. The list is cut at
 * semicolons and line breaks, and each piece is read by its first word, with numbers as amounts
 * and the rest as places. Places written as X,Y go from ruler units to the level's own, while
 * other words stay names of nodes. That conversion uses the window and the canvas of the moment,
 * so the scene must stand first. The whole list is read before anything is played, so a bad step
 * throws before the first touch.
 */
import { type Point, screen, stage } from '../../src/engine';
import {
  hold,
  lift,
  type Moves,
  multiTouch,
  press,
  repeat,
  type Spot,
  slide,
  stroke,
  swipe,
  tap,
  wait,
} from '../../src/play/solving';
import { RULER_WIDTH } from './sheets';

/** One step of the command line: moves, or a word for the tool itself. */
export interface Gesture {
  text: string;
  does: Moves | 'look' | 'turn';
}

/** The gap between two lines of rubbing, in ruler units. */
const RUB_GAP = 16;
/** Seconds that a player watches after letting go. */
const PAUSE = 0.5;

/** Converts ruler units to a point of the level. */
function inLevel({ x, y }: Point): Spot {
  // Rulers count down from the top, the level counts upwards. If 600 ruler units span a visible
  // width of 750, the scale is 1.25 and 300,400 becomes canvas.x and canvas.y taken into account
  // with 375 and 500.
  const scale = screen.visible.width / RULER_WIDTH;
  return [x * scale - stage.canvas!.x, stage.canvas!.y - y * scale];
}

/**
 * Null means that the word is no X,Y. The test is on the text, so an x of "0" still counts.
 */
function pointOf(word = ''): Point | null {
  const [, x, y] = /^(-?[\d.]+),(-?[\d.]+)$/.exec(word) ?? [];
  return x ? { x: Number(x), y: Number(y) } : null;
}

function zigzag(from: Point, to: Point): Spot[] {
  // A box 400 high gives 25 gaps and 26 lines; at least one gap keeps a flat box from dividing by
  // zero.
  const lines = Math.max(1, Math.ceil(Math.abs(to.y - from.y) / RUB_GAP));
  return Array.from({ length: lines + 1 }, (_, i) => {
    const y = from.y + ((to.y - from.y) * i) / lines;
    // Odd lines run backwards, so each starts on the side where the last one ended.
    return (i % 2 ? [to.x, from.x] : [from.x, to.x]).map(x => inLevel({ x, y }));
  }).flat();
}

function read(text: string): Gesture['does'] {
  const refuse = (why: string): never => {
    throw new Error(`"${text}" ${why}; see --help`);
  };
  // Closes up "300, 700", which would otherwise fall into two words.
  const [first = '', ...words] = text.replace(/\s*,\s*/g, ',').split(/\s+/);
  // "press2" gives the verb "press" and finger 2; without a digit it is finger 1.
  const [, verb, digit] = /^(\D*)(\d?)$/.exec(first) ?? [];
  const finger = Number(digit || 1);
  const isNumber = (word: string) => Number.isFinite(Number(word));
  const [amount] = words.filter(isNumber).map(Number);
  const spots = words.filter(word => !isNumber(word)).map(word => (pointOf(word) ? inLevel(pointOf(word)!) : word));
  // Refuses only when a verb asks for the place, so `wait` and `lift` need none.
  const spot = (i: number) => spots[i] ?? refuse('lacks a place, written as X,Y');
  const pause = wait(PAUSE);

  switch (verb) {
    case 'look':
    case 'turn':
      return verb;
    case 'wait':
      return [wait(amount ?? 1)];
    case 'tap':
      return [repeat(amount ?? 1, tap(spot(0)), wait(0.1)), pause];
    case 'hold':
      return [hold(spot(0), amount ?? 2), pause];
    case 'drag':
      return [stroke(spot(0), spot(1), ...spots.slice(2)), pause];
    case 'swipe':
      return [swipe(spot(0), { to: spot(1) }), pause];
    case 'rub': {
      // The corners must be numbers, for the lines between them are reckoned; a node's name is
      // refused here.
      const [from, to] = words.map(pointOf);
      if (!from || !to) return refuse('lacks two corners');
      // A third place comes first, so the finger takes hold there before it rubs.
      const way = [...spots.slice(2), ...zigzag(from, to)];
      return [{ do: 'drag', from: way[0]!, through: way.slice(1), quick: true }, pause];
    }
    case 'two':
      return [multiTouch([spot(0), spot(1)], [spot(2), spot(3)]), pause];
    case 'press':
      // No pause here or in `move`, for the finger is still down; `lift` brings it.
      return [press(spot(0), finger)];
    case 'move':
      return [spot(0), ...spots.slice(1)].map(to => slide(finger, to));
    case 'lift':
      return [lift(finger), pause];
    default:
      return refuse('is no gesture');
  }
}

/** Reads "tap 300,700; wait 1". The scene must stand, for places depend on the size of the window. */
export const readGestures = (list: string): Gesture[] =>
  list
    .split(/[;\n]/)
    .map(text => text.trim())
    .filter(Boolean)
    .map(text => ({ text, does: read(text) }));
