import { burst, Component, type Node, type Point, point, pop, type Touch, tween } from '#engine';
import { listen, type TouchHandlers } from '../gestures/listening';
import type { Daub } from '../wipe/Daub';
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

interface Wiping {
  radius?: number;
  /** From the finger, or the tool, to where it wipes. */
  offset?: Point;
  /** Shows how; it goes with the first stroke. */
  guide?: Node;
  /** Comes off in little clouds of this colour. */
  dust?: `#${string}`;
}

/** Strokes from one puff to the next. */
const PUFF = 6;

const between = (value: number, [from, to]: [number, number]) => Math.min(to, Math.max(from, value));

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
    const home = thing.position;
    const move = (touch: Touch) => {
      thing.moveBy(touch.delta);
      if (x) thing.x = between(thing.x, x);
      if (y) thing.y = between(thing.y, y);
    };
    const lift = (touch: Touch) => {
      if (isThere(touch)) {
        this.letGo(thing);
        return arrived();
      }
      tween(thing).to(0.2, home, pop);
      missed?.(touch);
    };
    const take = (touch: Touch) => {
      thing.stopTweens();
      start?.(touch);
    };
    this.touch(thing, { start: take, move, lift });
  }

  /** A layer is wiped until more than a share of it is gone. */
  protected wipe(layer: Daub, share: number, done: () => void, { radius, offset, guide, dust }: Wiping = {}) {
    let strokes = 0;
    layer.canDraw = true;
    layer.init(radius, offset);
    layer.onDaubCallBack = (at: Point, ratio: number) => {
      if (!this.isInGame) return;
      if (guide) guide.active = false;
      if (dust && strokes++ % PUFF === 0) {
        const look = { amount: 4, startColor: dust, endColor: `${dust}00` } as const;
        burst(layer.node.parent!, 'dust', point.add(layer.node.position, at), look);
      }
      if (ratio <= share) return;
      layer.drawFinish();
      done();
    };
  }
}
