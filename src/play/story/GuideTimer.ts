import { bus, type Node, storage, TouchWatcher } from '#engine';
import type { vantu_kel_level_storytemp } from './vantu_kel_level-storytemp';

/** Seconds without a touch until the hand comes to help. */
export const GUIDE_DELAY = 4;
/** The same where a line is drawn; in a riddle, the seconds that the player has for finding the answer. */
export const ANSWER_DELAY = 12;
/** Opacity a second. */
const FADE = 1200;
const STORAGE_KEY = 'storyGestures';

export type Gesture = 'tap' | 'drag' | 'wipe' | 'draw' | 'lens' | (string & {});

const verbs: [RegExp, Gesture][] = [
  [/放大镜/, 'lens'],
  [/擦除/, 'wipe'],
  [/^画/, 'draw'],
  [/^(拖动|帮她|合并|拉开)/, 'drag'],
  [/^(点击(?!移动)|选择|寻找)/, 'tap'],
];

/** The gesture that an instruction asks for. An unusual instruction is a gesture of its own. */
export const gestureOf = (instruction: string): Gesture =>
  verbs.find(([verb]) => verb.test(instruction))?.[1] ?? instruction;

/** Whether an instruction leaves open what to take: finding that is the fun. */
export const isOpenQuestion = (instruction: string) => /^(寻找|点击物件|拖动物件)/.test(instruction);

const delayFor = (gesture?: Gesture) => (gesture === 'draw' ? ANSWER_DELAY : GUIDE_DELAY);

const knownGestures = () => storage.get(STORAGE_KEY)?.split(',') ?? [];

/**
 * Decides when a stage's guide hand is seen: at once if the player has never won with its gesture, otherwise after some
 * idle seconds. In a riddle, and where a line is drawn, it comes only to somebody who is stuck. A touch on anything
 * playable sends it away again.
 */
export class GuideTimer extends TouchWatcher {
  script!: vantu_kel_level_storytemp;
  /** By stage id: its gesture, and the node that holds its guides. */
  stages: Record<string, { gesture: Gesture; guides: Node; isRiddle?: boolean }> = {};
  private wasPlaying = false;
  private secondsLeft = 0;

  override onLoad() {
    bus.on('game_success2', this.rememberGesture, this);
  }

  watch() {
    this.secondsLeft = Math.max(this.secondsLeft, delayFor(this.stages[this.script.gameId]?.gesture));
  }

  override lateUpdate(seconds: number) {
    const { gameId, isInGame } = this.script;
    const stage = this.stages[gameId];
    if (!stage) return;
    const { gesture, guides, isRiddle } = stage;
    if (isInGame && !this.wasPlaying) {
      const waits = gesture === 'draw' || knownGestures().includes(gesture);
      this.secondsLeft = isRiddle ? ANSWER_DELAY : waits ? delayFor(gesture) : 0;
      for (const guide of guides.children) guide.active = true;
    }
    this.wasPlaying = isInGame;
    this.secondsLeft -= seconds;
    const isDue = isInGame && this.secondsLeft <= 0;
    guides.opacity = isDue
      ? Math.min(255, guides.opacity + FADE * seconds)
      : Math.max(0, guides.opacity - FADE * seconds);
  }

  private rememberGesture() {
    const stage = this.stages[this.script.gameId];
    if (stage) storage.set(STORAGE_KEY, [...new Set([...knownGestures(), stage.gesture])].join());
  }
}
