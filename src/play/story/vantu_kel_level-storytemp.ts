import { Component, type Node, pop, type Touch, tween } from '#engine';
import { draggable } from '../gestures/dragging';
import { listen, type TouchHandlers } from '../gestures/listening';
import type { Daub } from '../wipe/Daub';
import { type WipeRules, wipe } from '../wipe/wiping';
import type { LevelStory } from './LevelStory';

interface Way {
  /** Whether it may stay where it has been let go. */
  isThere: (touch: Touch) => boolean;
  arrived: () => void;
  start?: (touch: Touch) => void;
  missed?: (touch: Touch) => void;
  /** Between which values it moves. */
  x?: [from: number, to: number];
  y?: [from: number, to: number];
}

/** What the scripts of all stories share: each stage is set up by its own `initEventGame…`, and its panel comes in. */
export class vantu_kel_level_storytemp extends Component {
  storyGame!: LevelStory;
  /** The stage entered last. */
  gameId = '';
  /** It is still being played. */
  isInGame = false;

  onLoad() {
    this.storyGame.onEnterGame = stage => this.onEnterGame(stage);
    this.storyGame.onTimeJumpCallBack = () => this.resetView();
  }

  onEnterGame(stage: string) {
    this.gameId = stage;
    this.isInGame = true;
    const own = this as unknown as Record<string, (() => void) | undefined>;
    if (own[`initEventGame${stage}`]) {
      own[`initEventGame${stage}`]!();
      console.log('进入游戏: ', stage);
    }
    this.showPanel(this.panelOf(stage));
  }

  /** Gestures pause while this is false. */
  takesMoves() {
    return this.isInGame;
  }

  getIsInGame(stage: string) {
    return this.gameId === stage && this.isInGame;
  }

  /** After every jump: the scene is as the stages before `step` of the story have left it. */
  resetView() {}

  protected showPanel(panel?: Node) {
    this.storyGame.showUI(panel);
  }

  /** For panels that grow in instead of fading. */
  protected growPanel(panel: Node, seconds = 0.3): Promise<void> {
    Object.assign(panel, { active: true, opacity: 255, scale: 0 });
    return tween(panel).to(seconds, { scale: 1 }, pop).done();
  }

  /** The right mark, a second to see it, the panel goes, and on goes the story. */
  protected wellDone(): Promise<void> {
    const { storyGame } = this;
    this.isInGame = false;
    storyGame.showImgRight();
    return tween(this.panelOf()!)
      .wait(1)
      .to(0.3, { scale: 0 })
      .call(() => storyGame.resume())
      .done();
  }

  /** The stage is won. */
  protected goOn() {
    this.isInGame = false;
    this.panelOf()!.active = false;
    this.storyGame.resume();
  }

  /** The same with a bright sound. */
  protected foundIt() {
    this.storyGame.playStarSound();
    this.goOn();
  }

  /** The story goes on behind it. */
  protected fadePanel() {
    tween(this.panelOf()!).to(0.2, { opacity: 0 });
  }

  protected panelOf(stage = this.gameId) {
    return (this as unknown as Record<string, Node | undefined>)[`GameUI${stage}`];
  }

  /** Listens to a thing until the stage is decided; a stage that is played again listens anew. */
  protected touch(thing: Node, handlers: TouchHandlers) {
    this.letGo(thing);
    const own = Object.entries(handlers).map(([phase, handler]) => [
      phase,
      (touch: Parameters<typeof handler>[0]) => this.isInGame && handler(touch),
    ]);
    listen(this, thing, Object.fromEntries(own));
  }

  protected letGo(...things: Node[]) {
    for (const thing of things) thing.off({ target: this });
  }

  /** Once. */
  protected onTap(thing: Node, act: (touch: Touch) => void) {
    const start = (touch: Touch) => {
      this.letGo(thing);
      act(touch);
    };
    this.touch(thing, { start });
  }

  /** Something is dragged to where it belongs, or goes back to where it was. */
  protected bring(thing: Node, { isThere, arrived, start, missed, x, y }: Way) {
    this.letGo(thing);
    const take = (touch: Touch) => {
      thing.stopTweens();
      start?.(touch);
    };
    const hit = () => {
      this.letGo(thing);
      arrived();
    };
    const feel = { home: 0.2, front: false, offStage: true };
    draggable(this, thing, { ...feel, x, y, start: take, fits: isThere, hit, miss: missed });
  }

  /** A layer is wiped until more than a share of it is gone. */
  protected wipe(layer: Daub, share: number, done: () => void, rules: Omit<WipeRules, 'share' | 'done'> = {}) {
    wipe(this, layer, { ...rules, share, done });
  }
}
