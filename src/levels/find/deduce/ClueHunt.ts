import {
  audio,
  backOut,
  Label,
  type Node,
  type NodeSpec,
  needs,
  node,
  type Place,
  sound,
  type Touch,
  tween,
} from '#engine';
import { vanishesAtEnd } from '#finale';
import { clicks, onTap } from '#gestures';
import { Answer } from './Answer';
import { redRing, runProgressAction } from './evidence';
import { ANSWERING, QuestionLevel, SEARCHING } from './QuestionLevel';

/** A case in which every clue must be circled before the answer. */
export class ClueHunt extends QuestionLevel {
  /** Holds the clues, each made with `clue`. */
  clues!: Node;
  amountLabel = needs(Label);
  private readonly evidenceArr: string[] = [];
  private readonly tapped = new Set<Node>();

  override onLoad() {
    super.onLoad();
    if (this.optionRootNode.active) return;
    const suspects = this.optionRootNode.children.map(option => option.get(Answer)!.suspect);
    onTap(this, suspects, () => this.showTip(), { when: () => this.gameState === SEARCHING });
  }

  evidenceHandle({ current: clue }: Touch) {
    if (this.tapped.has(clue)) return;
    this.tapped.add(clue);
    audio.effect(sound('ding'));
    tween(clue.child('note')!).to(0.3, { scale: 1 }, backOut);
    runProgressAction(clue.child(0)!).call(() => this.count(clue));
  }

  private count(clue: Node) {
    const total = this.clues.children.length;
    const found = this.evidenceArr.push(clue.name);
    this.amountLabel.text = `${found}/${total}`;
    if (found < total) return;
    this.gameState = ANSWERING;
    this.optionRootNode.active = true;
  }
}

/** A touch area over something in the scene, with the `note` that it brings up. */
export const clue = (name: string, place: Place, note: NodeSpec) =>
  node(
    name,
    place,
    clicks(ClueHunt, 'evidenceHandle'),
    vanishesAtEnd(),
    redRing('ring', { width: place.width, height: place.height }),
    note,
  );
