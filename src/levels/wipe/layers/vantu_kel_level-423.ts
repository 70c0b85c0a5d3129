/*
 * Has the player clear three frosted windows and then tap the passenger with the balloon. The
 * panes open together, and layerGone counts them in times; until that count reaches the number of
 * panes, touchStart2 ignores taps on the seats. After that a tap on seat '1' wins and another seat
 * only brings a refusal, so the player may try again. Seats and panes are matched by index.
 */
import {
  audio,
  burst,
  Mask,
  type Node,
  type NodeSpec,
  needs,
  node,
  part,
  pic,
  picture,
  shape,
  sound,
  type Touch,
} from '#engine';
import { listen } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { beckoning, blue, ink, leaf, lilac, snow, square, sun, swaying, WINDOW } from '#scenery';
import { gone, rub, shown, tap, when } from '#solving';
import { crumbs, wipeLayer } from '#wipe';
import { daubParts, LayeredWipe } from './LayeredWipe';

/** Something round shows in every window of the train: a lollipop, a bubble of gum, and one real balloon. */
export class vantu_kel_level_423 extends LayeredWipe {
  boysNode: Node[] = [];
  greeter = needs(Friend);
  private times = 0;

  override start() {
    super.start();
    this.openAllLayers();
    // Each listener closes over its own seat, which is how touchStart2 knows who was tapped.
    for (const seat of this.boysNode) listen(this, seat, { start: touch => this.touchStart2(touch, seat) });
  }

  touchStart2(touch: Touch, seat: Node) {
    if (this.times < this.daubGame.daubs.length || !this.takesMoves()) return;
    // The passenger must be the first child of the seat, ahead of the thing it shows.
    const passenger = seat.children[0]!.get(Friend)!;
    // Names and positions differ here: the seat called '1' is the third one, at x 236, and holds
    // the real balloon.
    if (seat.name !== '1') {
      this.gameBase.showWrong(touch);
      passenger.refuse('cross');
      return;
    }
    this.gameBase.gameRight(0.5);
    passenger.feel('laugh');
    this.greeter.feel('love').act('wave');
    burst(this.node, 'hearts', seat.position);
  }

  protected shareOf() {
    return 0.5;
  }

  protected override protest() {
    this.greeter.refuse();
  }

  protected override layerGone(layer: number) {
    this.times++;
    audio.effect(sound('ding'));
    // The layer index also picks the seat, so boysNode must keep the order of the panes.
    burst(this.node, 'stars', this.boysNode[layer]!.position);
  }
}

const CARRIAGE_Y = 130;
const PANE = { y: CARRIAGE_Y + 54, width: 200, height: 240 };
const PANES_X = [-236, 0, 236];
const SEATED = { x: -22, y: -250, size: 350 };
/**
 * Each entry is a seat's name followed by its contents, listed from left to right to go with
 * PANES_X.
 */
const passengers: [string, ...NodeSpec[]][] = [
  [
    '0',
    friend('rabbit', { animal: 'rabbit', wears: 'jumper', color: leaf, feels: 'yum' }, SEATED),
    picture('lollipop', 'lollipop', { ...square(52, -40, 110), angle: 20 }),
  ],
  [
    '2',
    friend('panda', { animal: 'panda', wears: 'hoodie', color: lilac, feels: 'standard' }, SEATED),
    picture('gum', 'gum-bubble', { x: 4, y: -42 }, beckoning(0.15, 1.6)),
  ],
  [
    '1',
    friend('bear', { animal: 'bear', wears: 'anorak', color: sun, feels: 'happy' }, { ...SEATED, x: -36 }),
    picture('balloon', 'red-party-balloon', { x: 54, y: -85, anchorY: 0 }, swaying(3)),
  ],
];
/**
 * The mask cuts the passengers off at the window frame. They stand at y -250, while the pane, 240
 * high, ends at -120.
 */
const seats = passengers.map(([name, ...inside], i) => node(name, { ...PANE, x: PANES_X[i] }, part(Mask), ...inside));
/**
 * The ice is 204 by 244 over a pane of 200 by 240, so it overlaps the edges by 2 on each side.
 */
const panes = PANES_X.map((x, i) =>
  wipeLayer(
    `frost ${i}`,
    picture('ice', 'carriage-frost', { width: 204, height: 244 }),
    { sheds: crumbs('#CFE9F7', '#FFFFFF') },
    { x, y: PANE.y },
  ),
);
const greeter = friend(
  'greeter',
  { animal: 'otter', wears: 'winterCoat', color: blue, hat: 'beanie', holds: pic('bouquet'), feels: 'think' },
  { x: -170, y: -470, size: 400 },
);
const { gameBase, daubGame } = daubParts(panes);

export default level(
  vantu_kel_level_423,
  '擦开窗户，找到拿气球的朋友。',
  { daubGame, bgNode: [greeter], boysNode: seats, greeter },
  gameBase,
  daubGame,
  snow({ variant: 0, time: 'dusk', horizon: -60 }),
  shape('rail', { y: -148, width: WINDOW.width, height: 24 }, { fill: '#8A94A6', line: ink }),
  picture('carriage', 'winter-carriage', { y: CARRIAGE_Y }),
  ...seats,
  ...panes,
  greeter,
  rightMark({ x: 236, y: -20 }),
);

/**
 * Both move lists start with this, since a tap on a seat counts only after the last pane has gone.
 */
const clearAll = panes.map(({ name }) => when(shown(name), rub(name, { until: gone(name) })));
export const solve = [...clearAll, tap('1')];
export const wrong = [...clearAll, tap('2')];
