import { ChatMode, chatScreen } from '#chat';
import { Component, instantiate, type Node, type NodeSpec, type Prefab, pic, pics } from '#engine';
import { type LevelScript, level } from '#level';
import { shown, tap, until, wait } from '#solving';

/** Places the chat screen and tells it which conversation to run. All chat levels share this script. */
export class vantu_kel_level_379 extends Component implements LevelScript {
  chatModePrefab!: Prefab;
  levelID = -1;
  chatMode: Node | null = null;

  override onLoad() {
    this.chatMode = this.node.addChild(instantiate(this.chatModePrefab));
    this.chat.setLevelID(this.levelID);
  }

  takesMoves() {
    return this.chat.takesMoves();
  }

  get isWon() {
    return this.chat.isWon;
  }

  private get chat() {
    return this.chatMode!.get(ChatMode)!;
  }
}

/** The pictures that are sent in `assets/texts/zh/levels/tap/chat.tsv`. */
export const SENT_PICTURES = [
  ...pics('sandwich', 'shortcake', 'balloon', 'taxi', 'doughnut', 'umbrella', 'spoon'),
  ...pics('nose', 'sunflower', 'pineapple', 'honey-pot', 'potted-plant'),
];

const chatModePrefab = chatScreen({
  eyes: pic('eyes'),
  heart: pic('red-heart'),
  laugh: pic('face-with-tears-of-joy'),
  party: pic('partying-face'),
  plead: pic('pleading-face'),
  shock: pic('face-screaming-in-fear'),
  sleepy: pic('sleeping-face'),
  smirk: pic('smirking-face'),
  sob: pic('loudly-crying-face'),
});

/** The conversation itself is the level's row in the table "ChatMode". */
export const chatLevel = (levelID: number, title: string, place: NodeSpec) =>
  level(vantu_kel_level_379, title, { chatModePrefab, levelID }, place);

/** The moves that pick these replies, one in each turn; 0 is the upper one. */
export const replies = (...picks: number[]) => picks.flatMap(pick => [until(shown('replies')), tap(`reply ${pick}`)]);

/** The same for picks of which the last is wrong: waits for the red banner. */
export const repliesUntilRestart = (...picks: number[]) => [...replies(...picks), until(shown('fail')), wait(0.3)];
