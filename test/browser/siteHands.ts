// Runs inside the finished site. The game is stepped from here; every touch goes out to the test and comes back from
// the browser as a real pointer event.
import { type Point, resources, time } from '../../src/engine';
import { draw, picturesLoaded } from '../../src/engine/browser';
import { toPage } from '../../src/engine/browser/pointers';
import { stopRefresh } from '../../src/engine/browser/refresh';
import { type Moves, playMoves, TELLING } from '../../src/play/solving';
import { untilPainted } from '../../tools/bench/graphics';
import { enterLevel, openHint, placedLevel } from '../../tools/look/levelScreen';
import { Viewing } from '../../tools/look/Viewing';

/** What one finger does, in the page's px. */
export interface Report extends Point {
  kind: 'down' | 'move' | 'up';
  id: number;
}
declare const touchScreen: (reports: Report[]) => Promise<void>;

/** A machine without a graphics card would take hours to paint every frame. */
const DRAW_EVERY = 20;

class SiteHands extends Viewing {
  private readonly reports: Report[] = [];

  protected override send(kind: Report['kind'], id: number, at: Point) {
    this.reports.push({ kind, id, ...toPage(at) });
  }

  override async frame() {
    if (this.reports.length) await touchScreen(this.reports.splice(0));
    await super.frame();
    if (time.frame % DRAW_EVERY) return;
    draw();
    untilPainted();
  }
}

stopRefresh();

/** Plays one stage in the level screen up to its result, and then opens its hint. Tells whether it was won. */
export async function play(levelID: string, step: number, moves: Moves) {
  await resources.load('prefab', `vantu_kel_level${levelID}`);
  const hands = new SiteHands(levelID, 1, placedLevel, []);
  await enterLevel(hands, levelID, step);
  if (!(await hands.until(() => placedLevel() && (hands.takesMoves() || hands.isWon), TELLING)))
    throw new Error('it never begins');
  await hands.wait(1);
  await playMoves(moves, hands);
  const isWon = await hands.until(() => hands.heard('game_success2'), TELLING);
  await hands.wait(0.5);
  openHint();
  await hands.wait(1);
  await picturesLoaded();
  return isWon;
}
