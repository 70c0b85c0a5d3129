import { ClipPlayer, type Component, instantiate, type Label, type Node, type Prefab } from '#engine';
import type { Body, Collider, Contact } from '#physics';
import { placeInWorld } from '../gestures/space';
import { countDown } from './countdown';
import type { PhysicsContact } from './elements/relays';

/** What `DrawPhysicsLineGame` and `DrawLine` have in common. */
interface LineGame extends Component {
  lineBreakObjs: PhysicsContact[];
  dynamicObjs: Body[];
  lblTime: Label;
  resultTime: number;
  isGame: boolean;
  onFirstDrawEnd(): void;
  onBreakObjBeginContact(contact: Contact, own: Collider, other: Collider): void;
  onBreakObjEndContact(contact: Contact, own: Collider, other: Collider): void;
  onTimeEnd(): void;
}

/**
 * Holds the waiting bodies still and routes the contacts to the game's hooks. Returns the function that sets the scene
 * going; only its first call counts.
 */
export function prepareLineGame(game: LineGame): () => void {
  for (const relay of game.lineBreakObjs) {
    relay.onBeginContact = (...notice) => game.onBreakObjBeginContact(...notice);
    relay.onEndContact = (...notice) => game.onBreakObjEndContact(...notice);
  }
  const waiting = game.dynamicObjs.map(
    body => ({ body, kind: body.kind === 'static' ? 'dynamic' : body.kind }) as const,
  );
  for (const { body } of waiting) body.kind = 'static';
  game.lblTime.text = Math.ceil(game.resultTime);

  let hasBegun = false;
  return () => {
    if (hasBegun) return;
    hasBegun = true;
    game.onFirstDrawEnd();
    for (const { body, kind } of waiting) body.kind = kind;
    countDown(game, game.lblTime, { seconds: game.resultTime, when: () => game.isGame, end: () => game.onTimeEnd() });
  };
}

/** Plays an instance of an effect under `parent`, at the place of another node. */
export function playEffectAt(effect: Prefab | undefined, parent: Node, at: Node): Node | null {
  if (!effect) return null;
  const shown = parent.add(instantiate(effect));
  placeInWorld(shown, at.toWorld());
  shown.opacity = 255;
  shown.get(ClipPlayer)?.play();
  return shown;
}
