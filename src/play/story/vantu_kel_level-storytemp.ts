import { bus, Component, Label, type Node, type Point, point, pop, type Touch, tween } from '#engine';
import type { DrawGraphisCom } from '../drawing/DrawGraphisCom';
import { type DragRules, draggable } from '../gestures/dragging';
import { trackFinger } from '../gestures/gesture';
import { givesWay } from '../gestures/givingWay';
import { listen, type TouchHandlers } from '../gestures/listening';
import { shake } from '../gestures/shake';
import { placeInWorld } from '../gestures/space';
import type { LevelScript } from '../level/levelScript';
import type { DrawLineBody } from '../lines/DrawLineBody';
import { setGlow } from '../scenery/Glow';
import type { Daub } from '../wipe/Daub';
import { type WipeRules, wipe } from '../wipe/wiping';
import type { LevelStory } from './LevelStory';

const LET_GO = '就是这里，松手！';
/** The height above a role's feet at which a thrown garment lands. */
const CHEST = 200;

interface Ending {
  /** Plays the star sound. */
  chime?: boolean;
  /** Seconds until right mark number `mark` shows. */
  markAfter?: number;
  mark?: number;
  /** Seconds until the panel goes and the story resumes. */
  resumeAfter?: number;
  /** The story waits for a panel that shrinks. */
  panel?: 'hides' | 'fades' | 'shrinks';
}

interface DropRules {
  /** Whether letting go now would count. It is asked at every move, so it changes nothing. */
  isThere: (touch: Touch) => boolean;
  arrived: () => void;
  start?: (touch: Touch) => void;
  missed?: (touch: Touch) => void;
}

type BringRules = DropRules & Pick<DragRules, 'x' | 'y' | 'home' | 'front' | 'handle' | 'pinned' | 'move' | 'returned'>;

interface SearchRules extends BringRules {
  /** The node that glows in place of the lens. */
  glows?: Node;
}

interface Remark {
  /** Hangs the line under the speaker's chin. */
  below?: boolean;
  /** Can be pulled a little way, and springs back. */
  gives?: Node;
}

interface TakeOffRules extends Omit<DropRules, 'start'> {
  /** The wearer's skins with the garment and without it. */
  skins: [on: string, off: string];
}

/** What the scripts of all stories share: each stage is set up by its own `initEventGame…`, and its panel comes in. */
export class vantu_kel_level_storytemp extends Component implements LevelScript {
  storyGame!: LevelStory;
  /** The stage entered last. */
  gameId = '';
  /** True until that stage is decided. */
  isInGame = false;
  private isWinTold = false;
  protected entryLine = '进入游戏: ';
  /** What the signs said before `askToLetGo` changed them. */
  private readonly instructions = new Map<Label, string>();
  private readonly wipedLayers = new Set<Daub>();

  override onLoad() {
    this.storyGame.onEnterGame = stage => this.onEnterGame(stage);
    this.storyGame.onTimeJumpCallBack = () => this.resetView();
  }

  onEnterGame(stage: string) {
    this.gameId = stage;
    this.isInGame = true;
    this.isWinTold = false;
    for (const [sign, text] of this.instructions) sign.text = text;
    const own = this as unknown as Record<string, (() => void) | undefined>;
    if (own[`initEventGame${stage}`]) {
      own[`initEventGame${stage}`]!();
      console.log(this.entryLine, stage);
    }
    this.showPanel(this.panelOf(stage));
  }

  takesMoves() {
    return this.isInGame;
  }

  get isWon() {
    return this.storyGame.isWon;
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

  /** Its right mark goes with it. */
  protected shrinkPanel(panel: Node) {
    for (const mark of this.storyGame.imgRight ?? []) tween(mark).to(0.3, { scale: 0 });
    return tween(panel).to(0.3, { scale: 0 });
  }

  /** Decides the stage as won. A script that plays something of its own before `winStage` calls it first. */
  protected decideWin() {
    this.isInGame = false;
    if (!this.isWinTold) bus.emit('level-won');
    this.isWinTold = true;
  }

  /** Wins the stage and resumes the story; by default at once, and without a mark. */
  protected winStage({ chime, mark = 0, markAfter, resumeAfter, panel: exit = 'hides' }: Ending = {}) {
    const { storyGame } = this;
    const panel = this.panelOf()!;
    const resume = () => storyGame.resume();
    const close = () => {
      if (exit === 'shrinks') return void this.shrinkPanel(panel).call(resume);
      if (exit === 'fades') tween(panel).to(0.2, { opacity: 0 });
      else panel.active = false;
      resume();
    };
    this.decideWin();
    if (chime) storyGame.playStarSound();
    if (markAfter !== undefined) this.after(markAfter, () => storyGame.showImgRight(mark));
    if (resumeAfter) this.after(resumeAfter, close);
    else close();
  }

  /** Wins the stage by `storyRight`: a right mark, and after 1.4 s the story resumes and the panel is hidden. */
  protected async winWithMark(index = 0) {
    const panel = this.panelOf()!;
    this.decideWin();
    await this.storyGame.storyRight(this.node, index);
    panel.active = false;
  }

  /** Loses the stage: shows a wrong mark, at the touch if there is one, and plays the stage again. */
  protected async replayStage(touch?: Touch, mark = 0) {
    this.isInGame = false;
    await this.storyGame.showWrong(touch, mark);
    this.panelOf()!.active = false;
    await this.storyGame.regame();
  }

  /** Loses the stage and plays the story's bad ending. */
  protected endBadly() {
    this.isInGame = this.panelOf()!.active = false;
    this.storyGame.playBadEnd();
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

  /** The hand that shows this thing alone, such as "coat guide", stays away while the player does the others. */
  protected dropGuide(thing: Node) {
    const guide = this.panelOf()?.find(`guides/${thing.name} guide`);
    if (guide) guide.active = false;
  }

  /** Somebody has a line for a thing that isn't the answer, as often as it is touched. */
  protected remark(thing: Node, line: number, speaker = thing, { gives, ...staging }: Remark = {}) {
    const answer = () => this.storyGame.say(line, speaker, staging);
    const start = () => {
      shake(thing);
      answer();
    };
    if (!gives) return this.touch(thing, { start });
    this.stopListening(thing);
    givesWay(this, thing, answer, gives);
  }

  /** Calls back at the first touch of a node, and only then. */
  protected onTap(thing: Node, act: (touch: Touch) => void) {
    const start = (touch: Touch) => {
      this.stopListening(thing);
      this.dropGuide(thing);
      act(touch);
    };
    this.touch(thing, { start });
  }

  /** Lets the player drag a node to its target; after a miss it slides home, or with `home: false` stays. */
  protected bring(thing: Node, { isThere, arrived, start, missed, home = 0.2, ...rules }: BringRules) {
    const handle = rules.handle ?? thing;
    const take = (touch: Touch) => {
      thing.stopTweens();
      start?.(touch);
    };
    const hit = () => {
      this.stopListening(handle);
      this.dropGuide(thing);
      this.storyGame.hush();
      arrived();
    };
    // only what comes back by itself may leave the stage
    const feel = { home, front: false, offStage: home !== false };
    this.stopListening(handle);
    draggable(this, thing, { ...feel, ...rules, start: take, fits: isThere, hit, miss: missed });
  }

  /** Lets the player carry a thing that isn't the answer: `put` is called wherever it is let go, and it slides home. */
  protected carry(thing: Node, put: (touch: Touch) => void, rules: Pick<DragRules, 'front'> = {}) {
    this.bring(thing, { ...rules, isThere: () => false, arrived: () => {}, missed: put });
  }

  /** Lets the player drag a lens, which stays where it is let go and shows when letting go would count. */
  protected search(lens: Node, { glows = lens, ...rules }: SearchRules) {
    const move = (touch: Touch, way: Point) => {
      rules.move?.(touch, way);
      this.askToLetGo(glows, rules.isThere(touch));
    };
    const arrived = () => {
      setGlow(glows, false);
      rules.arrived();
    };
    this.bring(lens, { ...rules, home: false, move, arrived });
  }

  /** Lets the player take a thing from its holder. The thing shows only while it is under the finger. */
  protected takeFrom(holder: Node, thing: Node, { isThere, arrived, start, missed }: DropRules) {
    const carry = (touch: Touch) => {
      placeInWorld(thing, this.storyGame.inStory(touch));
      setGlow(thing, isThere(touch));
    };
    const take = (touch: Touch) => {
      thing.active = true;
      start?.(touch);
      carry(touch);
    };
    const lift = (touch: Touch, counts: boolean) => {
      thing.active = false;
      if (!counts || !isThere(touch)) return missed?.(touch);
      this.stopListening(holder);
      arrived();
    };
    this.stopListening(holder);
    trackFinger(this, holder, {}, { start: take, move: carry, lift });
  }

  /** Lets the player pull a garment off a role; after a miss the role wears it again. */
  protected takeOff(wearer: Node, garment: Node, { skins: [on, off], missed, ...rules }: TakeOffRules) {
    const wear = (skin: string) => this.storyGame.setSkin(wearer.name, skin);
    const putBackOn = (touch: Touch) => {
      wear(on);
      missed?.(touch);
    };
    this.takeFrom(wearer, garment, { ...rules, start: () => wear(off), missed: putBackOn });
  }

  /** Flies a garment to a role's chest and hides it there. */
  protected async throwTo(role: Node, garment: Node) {
    await tween(garment)
      .to(0.3, garment.parent!.fromWorld(this.above(role, CHEST)))
      .done();
    garment.active = false;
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

  /** Lets the player draw one solid line on a clean sheet, and calls `drawn` when the finger lifts, also after a tap. */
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
    const wiped = () => {
      this.dropGuide(layer.node);
      done();
    };
    wipe(this, layer, { ...rules, share, done: wiped });
    this.takeStrokes(layer);
  }

  /** Lets a stroke that begins anywhere in the story wipe a layer. A layer with a tool keeps to its tool. */
  protected takeStrokes(layer: Daub) {
    if (layer.offsetNode || this.wipedLayers.has(layer)) return;
    this.wipedLayers.add(layer);
    layer.touchSwitch(false);
    listen(this, this.node, { start: touch => layer.onTouchStart(touch), move: touch => layer.onTouchMove(touch) });
  }

  // ---- fixed names; the game itself never calls them

  getIsInGame(stage: string) {
    return this.gameId === stage && this.isInGame;
  }
}
