import { bus, ClipPlayer, type Point, stage, time } from '../../src/engine';
import { toPage } from '../../src/engine/browser/pointers';
import { everyFrame } from '../../src/engine/time/loop';
import { Hands, playMoves } from '../../src/play/solving/hands';
import type { Move, Spot } from '../../src/play/solving/moves';
import { findNode, seenAt } from '../../src/play/solving/spots';

type Moves = (Move | Move[])[];
const files = import.meta.glob<{ solve: Moves | Record<number, Moves> }>('../../src/levels/**/vantu_kel_level*.ts');

const waiting: { frame: number; go: () => void }[] = [];
everyFrame('end', () => {
  for (const each of waiting.splice(0)) time.frame >= each.frame ? each.go() : waiting.push(each);
});

/** Hands inside the page: their pointer events come at exact frames, however busy the machine is. */
class PageHands extends Hands {
  private readonly canvas = document.querySelector('canvas')!;
  private readonly events: string[] = [];

  constructor() {
    super();
    // only a real finger can be captured
    this.canvas.setPointerCapture = () => {};
    for (const name of ['game_success1', 'game_success2']) bus.on(name, () => void this.events.push(name));
  }
  async find(spot: Spot) {
    return seenAt(findNode(stage.root, 'levelNode')!.children.at(-1)!, spot);
  }
  wait(seconds: number) {
    const frame = time.frame + Math.max(1, Math.round(seconds * 60));
    return new Promise<void>(go => void waiting.push({ frame, go }));
  }
  heard(event: string) {
    return this.events.includes(event);
  }
  protected send(kind: 'down' | 'move' | 'up', pointerId: number, at: Point) {
    const { x: clientX, y: clientY } = toPage(at);
    const how = { pointerId, clientX, clientY, bubbles: true, pointerType: 'touch' };
    this.canvas.dispatchEvent(new PointerEvent(`pointer${kind}`, how));
  }
}

/** A story has something to tell before the player's turn comes, and a panel that flies in. */
async function untilTurn(hands: Hands) {
  const isTurn = () => {
    const player = findNode(stage.root, 'levelNode')!.children.at(-1)?.get(ClipPlayer);
    return player?.held && player.current === player.clips[0];
  };
  while (!isTurn()) await hands.wait(0.1);
  await hands.wait(1);
}

/** Solves the level on the screen; a story by the moves of one of its stages. */
export async function solve(levelID: string, step = 1) {
  const path = Object.keys(files).find(file => file.endsWith(`/vantu_kel_level${levelID}.ts`))!;
  const { solve } = await files[path]!();
  const hands = new PageHands();
  if (Array.isArray(solve)) return playMoves(solve, hands);
  await untilTurn(hands);
  await playMoves(solve[step]!, hands);
}
