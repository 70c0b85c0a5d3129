import { type EventName, type Point, stage, time } from '../../src/engine';
import { toPage } from '../../src/engine/browser/pointers';
import { everyFrame } from '../../src/engine/time/loop';
import { findNode, Hands, type LevelFile, movesOf, playMoves, recordEvents, WINS } from '../../src/play/solving';

const files = import.meta.glob<LevelFile>('../../src/levels/**/vantu_kel_level*.ts');
const placed = () => findNode(stage.root, 'levelNode')!.children.at(-1);

const waiting: { frame: number; go: () => void }[] = [];
everyFrame('end', () => {
  for (const each of waiting.splice(0)) time.frame >= each.frame ? each.go() : waiting.push(each);
});

/** Hands inside the page: their pointer events come at exact frames, however busy the machine is. */
class PageHands extends Hands {
  private readonly canvas = document.querySelector('canvas')!;
  private readonly events = recordEvents(WINS);

  constructor() {
    super();
    // only a real finger can be captured
    this.canvas.setPointerCapture = () => {};
  }
  protected level() {
    return placed()!;
  }
  wait(seconds: number) {
    const frame = time.frame + Math.max(1, Math.round(seconds * 60));
    return new Promise<void>(go => void waiting.push({ frame, go }));
  }
  heard(event: EventName) {
    return this.events.includes(event);
  }
  protected override send(kind: 'down' | 'move' | 'up', pointerId: number, at: Point) {
    const { x: clientX, y: clientY } = toPage(at);
    const how = { pointerId, clientX, clientY, bubbles: true, pointerType: 'touch' };
    this.canvas.dispatchEvent(new PointerEvent(`pointer${kind}`, how));
  }
}

/** Solves the level on the screen; a story by the moves of one of its stages. */
export async function solve(levelID: string, step = 1) {
  const path = Object.keys(files).find(file => file.endsWith(`/vantu_kel_level${levelID}.ts`))!;
  const { solve } = await files[path]!();
  await play(movesOf(solve, step)!);
}

/** Plays moves on the level on the screen, once it is the player's turn. */
export async function play(moves: Parameters<typeof playMoves>[0]) {
  const hands = new PageHands();
  while (!placed() || !hands.takesMoves()) await hands.wait(0.1);
  // a story's panel flies in, and what has just come takes no taps
  await hands.wait(1);
  await playMoves(moves, hands);
}
