import { Component, Label, type Node, type Point, point, pop, type Touch, tween } from '#engine';
import type { DrawGraphisCom } from '../drawing/DrawGraphisCom';
import { draggable } from '../gestures/dragging';
import { trackFinger } from '../gestures/gesture';
import { listen, type TouchHandlers } from '../gestures/listening';
import { placeInWorld } from '../gestures/space';
import type { DrawLineBody } from '../lines/DrawLineBody';
import { setGlow } from '../scenery/Glow';
import type { Daub } from '../wipe/Daub';
import { type WipeRules, wipe } from '../wipe/wiping';
import type { LevelStory } from './LevelStory';

const LET_GO = '就是这里，松手！';

interface BringRules {
  /** Whether letting go now would count. It is asked at every move, so it changes nothing. */
  isThere: (touch: Touch) => boolean;
  arrived: () => void;
  start?: (touch: Touch) => void;
  missed?: (touch: Touch) => void;
  /** The limits of the node's position. */
  x?: [from: number, to: number];
  y?: [from: number, to: number];
}

interface TakeOffRules extends Pick<BringRules, 'isThere' | 'arrived'> {
  /** The wearer's skins with the garment and without it. */
  skins: [on: string, off: string];
}

/** What the scripts of all stories share: each stage is set up by its own `initEventGame…`, and its panel comes in. */
export class vantu_kel_level_storytemp extends Component {
  storyGame!: LevelStory;
  /** The stage entered last. */
  gameId = '';
  /** True until that stage is decided. */
  isInGame = false;
  /** What the signs said before `askToLetGo` changed them. */
  private readonly instructions = new Map<Label, string>();

  onLoad() {
    this.storyGame.onEnterGame = stage => this.onEnterGame(stage);
    this.storyGame.onTimeJumpCallBack = () => this.resetView();
  }

  onEnterGame(stage: string) {
    this.gameId = stage;
    this.isInGame = true;
    for (const [sign, text] of this.instructions) sign.text = text;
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

  /** Called after every jump: restores the scene as the stages before `storyGame.step` left it. */
  resetView() {}

  protected showPanel(panel?: Node) {
    this.storyGame.showUI(panel);
  }

  /** For panels that grow in instead of fading. */
  protected growPanel(panel: Node, seconds = 0.3): Promise<void> {
    Object.assign(panel, { active: true, opacity: 255, scale: 0 });
    return tween(panel).to(seconds, { scale: 1 }, pop).done();
  }

  /** Wins the stage: shows the right mark for a second, shrinks the panel and resumes the story. */
  protected winWithTick(): Promise<void> {
    const { storyGame } = this;
    this.isInGame = false;
    storyGame.showImgRight();
    return tween(this.panelOf()!)
      .wait(1)
      .to(0.3, { scale: 0 })
      .call(() => storyGame.resume())
      .done();
  }

  /** Wins the stage by `storyRight`: a right mark, and after 1.4 s the story resumes and the panel is hidden. */
  protected async winWithMark(index = 0) {
    const panel = this.panelOf()!;
    this.isInGame = false;
    await this.storyGame.storyRight(this.node, index);
    panel.active = false;
  }

  /** Wins the stage: hides the panel and resumes the story at once. */
  protected winStage() {
    this.isInGame = false;
    this.panelOf()!.active = false;
    this.storyGame.resume();
  }

  /** Wins the stage at once and plays the star sound. */
  protected winWithChime() {
    this.storyGame.playStarSound();
    this.winStage();
  }

  /** Wins the stage on timers: right mark `index` shows after `mark` seconds, and the story goes on after `resume`. */
  protected winOnTimers({ mark, index = 0, resume }: { mark?: number; index?: number; resume: number }) {
    this.isInGame = false;
    if (mark !== undefined) this.after(mark, () => this.storyGame.showImgRight(index));
    this.after(resume, () => this.winStage());
  }

  /** Fades the stage's panel out. */
  protected fadePanel() {
    tween(this.panelOf()!).to(0.2, { opacity: 0 });
  }

  protected panelOf(stage = this.gameId) {
    return (this as unknown as Record<string, Node | undefined>)[`GameUI${stage}`];
  }

  /** Listens to a thing until the stage is decided; a stage that is played again listens anew. */
  protected touch(thing: Node, handlers: TouchHandlers) {
    this.stopListening(thing);
    const own = Object.entries(handlers).map(([phase, handler]) => [
      phase,
      (touch: Parameters<typeof handler>[0]) => this.isInGame && handler(touch),
    ]);
    listen(this, thing, Object.fromEntries(own));
  }

  protected stopListening(...things: Node[]) {
    for (const thing of things) thing.off({ target: this });
  }

  /** Calls back at the first touch of a node, and only then. */
  protected onTap(thing: Node, act: (touch: Touch) => void) {
    const start = (touch: Touch) => {
      this.stopListening(thing);
      act(touch);
    };
    this.touch(thing, { start });
  }

  /** Lets the player drag a node to its target; after a miss it slides home. */
  protected bring(thing: Node, { isThere, arrived, start, missed, x, y }: BringRules) {
    this.stopListening(thing);
    const take = (touch: Touch) => {
      thing.stopTweens();
      start?.(touch);
    };
    const hit = () => {
      this.stopListening(thing);
      arrived();
    };
    const feel = { home: 0.2, front: false, offStage: true };
    draggable(this, thing, { ...feel, x, y, start: take, fits: isThere, hit, miss: missed });
  }

  /** Lets the player pull a garment off a role. It shows only under the finger; after a miss the role wears it again. */
  protected takeOff(wearer: Node, garment: Node, { skins: [on, off], isThere, arrived }: TakeOffRules) {
    const { storyGame } = this;
    const carry = (touch: Touch) => {
      placeInWorld(garment, storyGame.inStory(touch));
      setGlow(garment, isThere(touch));
    };
    const start = (touch: Touch) => {
      garment.active = true;
      storyGame.setSkin(wearer.name, off);
      carry(touch);
    };
    const lift = (touch: Touch, counts: boolean) => {
      garment.active = false;
      if (!counts || !isThere(touch)) return storyGame.setSkin(wearer.name, on);
      this.stopListening(wearer);
      arrived();
    };
    this.stopListening(wearer);
    trackFinger(this, wearer, {}, { start, move: carry, lift });
  }

  /** The point of the world at a height above a role's feet, whatever the role's scale. */
  protected above(role: Node, height: number): Point {
    return role.parent!.toWorld(point.add(role.position, { x: 0, y: height }));
  }

  /** How far the finger is from that point. */
  protected fingerFrom(role: Node, height: number, touch: Touch) {
    return point.distance(this.storyGame.inStory(touch), this.above(role, height));
  }

  /** For a lens, where nobody expects that only letting go counts: it glows, and the sign says so. Call it at every move. */
  protected askToLetGo(lens: Node, wouldCount: boolean) {
    const sign = this.panelOf()!.find('t3/lbl1')!.get(Label)!;
    if (!this.instructions.has(sign)) this.instructions.set(sign, sign.source);
    const text = wouldCount ? LET_GO : this.instructions.get(sign)!;
    if (sign.source !== text) sign.text = text;
    setGlow(lens, wouldCount);
  }

  /** Lets the player draw one solid line on a clean sheet, and calls `drawn` when the finger lifts. */
  protected drawOneLine(pen: DrawLineBody, drawn: () => void) {
    pen.onFirstDrawEndCallBack = () => {
      pen.setCanDraw(false);
      drawn();
    };
    pen.init();
  }

  /** Lets the player trace a figure. A line that strays is cleared, and the player may begin again. */
  protected trace(figure: DrawGraphisCom, done: () => void, strayed = () => {}) {
    figure.onSuccessCallBack = done;
    figure.onFailCallBack = strayed;
    figure.init();
  }

  /** Lets the player wipe a layer, and calls `done` when more than `share` of it is gone. */
  protected wipe(layer: Daub, share: number, done: () => void, rules: Omit<WipeRules, 'share' | 'done'> = {}) {
    wipe(this, layer, { ...rules, share, done });
  }
}
