/*
 * Plays each kind of solving move on a small board and compares the touches that arrive with an
 * expected string. Board writes down where fingers land and lift, in its own coordinates, while
 * its update moves the fly and hides tapped cards, so that moves which wait or ask for a condition
 * have something changing to watch.
 */
import { expect, test } from 'vitest';
import { Component, type Node, node, Prefab, type Touch } from '../../src/engine';
import {
  drag,
  field,
  fieldIs,
  gone,
  type Moves,
  multiTouch,
  near,
  pointOn,
  repeatUntil,
  rub,
  shown,
  stroke,
  tap,
  until,
  when,
} from '../../src/play/solving';
import { openLevel } from '../levels/openLevel';

/** Notes where fingers land and lift. A tapped card goes, and the fly crosses from the left at 60 px a second. */
class Board extends Component {
  readonly notes: string[] = [];

  /**
   * Hidden cards drop out, so cards.0 is the next one left and cards.length reaches 0.
   */
  get cards() {
    return this.node.children.filter(({ name, active }) => name.startsWith('card') && active);
  }
  override onLoad() {
    const note = (sign: string) => (touch: Touch) => {
      const { x, y } = this.node.fromWorld(touch.point);
      this.notes.push(`${sign}${Math.round(x)},${Math.round(y)}${touch.fingers.length > 1 ? ' two' : ''}`);
    };
    this.node.on('start', note('↓'), this);
    this.node.on('end', note('↑'), this);
  }
  override update() {
    this.node.child('fly')!.x++;
    // Only a lift exactly on a card's centre, as the latest note, hides it.
    const tapped = (card: Node) => this.notes.at(-1) === `↑${card.x},${card.y}`;
    for (const card of this.cards.filter(tapped)) card.active = false;
  }
}

const size = { width: 100, height: 100 };
const board = new Prefab(
  node(
    'board',
    { width: 750, height: 1334 },
    { type: Board, fields: {} },
    node('card a', { ...size, x: 200, angle: 90 }),
    node('card b', { ...size, x: -200 }),
    node('fly', { x: -300, y: 300 }),
  ),
);

// Card a is turned by 90 degrees, so its point (30, 0) lies at (200, 30). A tip 40 above the
// finger reaches (0, 100) when the finger stops at (0, 60). The fly starts at -300 and first comes
// within 10 of 0 at -10. Conditions are judged when their turn comes: card b is still there for
// the first, so (1, 1) is never tapped.
test.each<[string, Moves, string]>([
  ['a stroke', [stroke([0, 0], [50, 80], [100, 0])], '↓0,0 ↑100,0'],
  ['a point on a turned thing', [tap(pointOn('card a', 30, 0))], '↓200,30 ↑200,30'],
  ["a tool's tip", [drag('card b', { to: [0, 100], tip: [0, 40] })], '↓-200,0 ↑0,60'],
  ['rubbing with a tool', [rub('card a', { with: 'card b', tip: [0, 40], gap: 98 })], '↓-200,0 ↑151,-89'],
  [
    'two fingers at once',
    [
      multiTouch(
        [
          [-20, 0],
          [-90, 0],
        ],
        [
          [20, 0],
          [90, 0],
        ],
      ),
    ],
    '↓-20,0 ↓20,0 two ↑-90,0 two ↑90,0',
  ],
  ['waiting for the moment', [until(near('fly', [0, 300], 10)), tap('fly')], '↓-10,300 ↑-10,300'],
  [
    'asking the script in every round',
    [repeatUntil(fieldIs('cards.length', 0), tap(field('cards.0')))],
    '↓200,0 ↑200,0 ↓-200,0 ↑-200,0',
  ],
  [
    'conditions',
    [when(gone('card b'), tap([1, 1])), when(shown('card b'), tap('card b')), when(gone('card b'), tap([2, 2]))],
    '↓-200,0 ↑-200,0 ↓2,2 ↑2,2',
  ],
])('%s', async (_what, moves, notes) => {
  const { root, play } = await openLevel(board);
  await play(...moves);
  expect(root.get(Board)!.notes.join(' ')).toBe(notes);
});
