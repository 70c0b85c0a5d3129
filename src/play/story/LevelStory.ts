import {
  audio,
  bus,
  type Camera,
  ClipPlayer,
  Component,
  instantiate,
  type Node,
  type Point,
  type Prefab,
  point,
  Skeleton,
  type Sound,
  sound,
  type Touch,
  type TouchHandler,
  tween,
} from '#engine';
import { Cfg } from '../../data/Cfg';
import { GameData } from '../../data/GameData';
import type { DialogRow } from '../../data/rows';
import { listen } from '../gestures/listening';
import { placeInWorld } from '../gestures/space';
import { LevelDialogue } from './LevelDialogue';
import { SOUNDS } from './sounds';
import type { Speaker } from './speaker';
import type { Staging } from './timeline';

const still: Point = { x: 0, y: 0 };
/** How near a dragged thing must come to where it belongs. */
const NEAR = 200;
/** Seconds in which one pose turns into the next unless the clip says otherwise. */
const BLEND = 0.3;

/** Body, face, second hand, first hand. */
function trackOf(name: string, before: number) {
  if (name.includes('hand_')) return name.includes('02_') ? 2 : 3;
  return name.includes('face_') ? 1 : before;
}

/** "_fade1-5" is 1.5 s. */
function blendOf(names: readonly string[]) {
  const [whole, tenths] = (names.find(name => name.includes('_fade'))?.split('fade')[1] ?? '').split('-').map(Number);
  return whole === undefined || tenths === undefined ? BLEND : whole + 0.1 * tenths;
}

/**
 * Plays a story: clip 0 of its node holds all segments one after the other, clip 1 the bad ending. The clips call
 * the operations here by name. Bubbles and stages hold the clip, each with a lock of its own.
 */
export class LevelStory extends Component {
  roles!: Node[];
  cameraInPrefab!: Camera;
  dialogueUIPrefab!: Prefab;
  imgRight?: Node[];
  imgWrongs?: Node[];
  clickSound?: Sound;
  rightSound?: Sound;
  starSound?: Sound;
  wrongSound?: Sound;

  protected dialogueUI!: LevelDialogue;
  protected storyAnim!: ClipPlayer;
  dialogConfig = new Map<number, DialogRow>();
  /** From the start of a jump until the clip has caught up: nothing is said, entered or won meanwhile. */
  isJump = false;
  jumpTime = 0;
  /** Where a lost stage is played again from. */
  saveTime = 0;
  /** The number of the segment, from 1. */
  step = 0;
  currentAnimNameByTracks = new Map<number, { roleName: string; actionName: string }>();
  private soundAfterJump = false;

  /** The script's hooks. */
  onEnterGame = (_stage: string) => {};
  onTimeJumpCallBack = () => {};
  onRegameCallBack = () => {};
  onSkeletonAnimChangeCallBack = (_skeleton: Skeleton, _name: string, _before: string) => {};

  onLoad() {
    this.storyAnim = this.node.get(ClipPlayer)!;
    bus.on('load-level', this.setLevelTime, this);
    bus.on('story-time-jump', this.onTimeJump, this);
    bus.on('story-speed-change', this.setAnimSpeed, this);
    bus.on('story-play-stop', this.setAnimIsPlay, this);
    bus.on('dialog-end', this.dialogEnd, this);
    for (const row of Object.values(Cfg.Dialog.getAll())) this.dialogConfig.set(row.dialogID, row);
    this.fetchSounds();
    const bubble = instantiate(this.dialogueUIPrefab);
    this.dialogueUI = bubble.get(LevelDialogue)!;
    this.node.add(bubble);
    bus.emit('hide-bottom');
    for (const mark of [...(this.imgWrongs ?? []), ...(this.imgRight ?? [])]) mark.scale = 0;
  }

  /** Whoever leaves in the middle of a walk hears no more steps. */
  onDestroy() {
    bus.emit('audio-stop-all');
  }

  private fetchSounds() {
    for (const [, operation, id] of this.storyAnim.clips[0]!.events) {
      const row = operation === 'playSound' && Cfg.Sound.get(id as number);
      if (row) sound(row.fileName);
    }
  }

  update() {
    bus.emit('story-time', this.storyAnim.time);
  }

  // ---- where the story is

  /** A level has been placed: its number in the current mode tells which segment it is. */
  setLevelTime(level?: number) {
    const row = level && GameData.instance.getLevelMapCfg().get(level);
    if (!row) return;
    this.step = row.step ?? 0;
    GameData.instance.setGameStep(this.step);
    this.onTimeJump(row.levelIn);
  }

  /** Without a mode the story knows itself where its segments begin. */
  startSegment(step: number) {
    this.step = step;
    const starts = this.storyAnim.clips[0]!.events.filter(([, operation]) => operation === 'levelIn');
    this.onTimeJump(starts[step - 1]?.[0]);
  }

  onTimeJump(seconds = 0) {
    this.isJump = true;
    this.jumpTime = seconds;
    this.soundAfterJump = true;
    this.storyAnim.play();
    this.storyAnim.show();
    this.storyAnim.time = seconds;
    this.dialogueUI.hideAll();
    this.cancel(this.endJump);
    this.after(0, this.endJump);
  }

  setAnimSpeed(speed: number) {
    this.storyAnim.speed = speed;
  }

  setAnimIsPlay(plays: boolean) {
    if (plays && !this.storyAnim.time) this.storyAnim.play();
    this.storyAnim.held = !plays;
  }

  dialogEnd() {
    if (!this.isJump) this.storyAnim.paused = false;
  }

  private readonly endJump = () => {
    this.isJump = false;
    this.onTimeJumpCallBack();
  };

  // ---- what the clip calls

  levelIn() {
    this.saveTime = this.storyAnim.time;
    console.log('[LevelStory] --> levelIn', this.saveTime);
  }

  runAnim(roleName: string, ...names: string[]) {
    const skeleton = this.skeletonOf(roleName);
    const blend = this.isJump ? 0 : blendOf(names);
    const before = skeleton.current();
    let track = 0;
    for (const name of names) {
      if (!name.includes('anim_') || name.includes('_fade')) continue;
      track = trackOf(name, track);
      const last = this.currentAnimNameByTracks.get(track);
      if (name !== before && last?.roleName === roleName) skeleton.setBlend(last.actionName, name, blend);
      skeleton.set(track, name, true);
      this.currentAnimNameByTracks.set(track, { roleName, actionName: name });
      this.onSkeletonAnimChangeCallBack(skeleton, name, before);
    }
  }

  setSkin(roleName: string, skin: string) {
    console.log('setSkin', roleName, skin);
    const skeleton = this.skeletonOf(roleName);
    skeleton.skin = skin;
    skeleton.reset();
  }

  showText(dialogID: number, { speaker, below, runsOn }: Staging = {}) {
    const node = speaker ? this.node.find(speaker) : null;
    this.showLine(dialogID, node && { node, below }, runsOn);
  }

  /** For a script: a line that fills the seconds of a stage's ending. The clip goes on only after it. */
  say(dialogID: number, speaker: Node) {
    this.showLine(dialogID, { node: speaker });
    this.playSound(SOUNDS.bubble);
  }

  private showLine(dialogID: number, speaker: Speaker | null, runsOn = false) {
    const row = this.dialogConfig.get(dialogID);
    if (this.isJump || !row) return;
    if (row.isPause === 1 && !runsOn) this.storyAnim.paused = true;
    this.dialogueUI.hideAll();
    this.dialogueUI.setData(row, speaker);
  }

  /** A clip calls this in place of `showText` for a line that is left out. */
  showText1(..._line: unknown[]) {}

  /** Lets a line that the clip has run on under come to its end. */
  finishText() {
    if (!this.isJump && this.dialogueUI.isShown) this.storyAnim.paused = true;
  }

  enterGame(stage: string) {
    if (this.isJump) return;
    console.log('[LevelStory] ==> enter begin', stage);
    this.storyAnim.held = true;
    this.hideAllImgRight();
    console.log('[LevelStory] ==> onEnterGame');
    this.onEnterGame(stage);
    bus.emit('show-bottom');
    console.log('[LevelStory] ==> enter end', stage);
  }

  levelWin(flag?: unknown) {
    if (this.isJump) return;
    this.playRightSound();
    this.gameRight(!!flag);
    this.storyAnim.held = true;
  }

  gameRight(preloads: boolean) {
    bus.emit('game_success2', preloads);
    if (preloads) bus.emit('preload-level');
  }

  /** A jump passes all earlier sounds and plays the one that belongs to its second. */
  playSound(id: number) {
    const row = Cfg.Sound.get(this.isJump ? this.soundOfJump() : id);
    if (row) bus.emit('audio-play', row.id, !!row.loop);
  }

  stopSound(id: number) {
    const row = Cfg.Sound.get(id);
    if (row) bus.emit('audio-stop', row.id);
  }

  transitionShow(flag?: unknown) {
    bus.emit(flag ? 'transition-show' : 'transition-hide');
  }

  private soundOfJump(): number {
    const first = this.storyAnim.clips[0]!.events.find(
      ([at, operation]) => operation === 'playSound' && Math.abs(at - this.jumpTime) < 0.1,
    );
    // one that is still ahead comes by itself
    const isDue = this.soundAfterJump && first && first[0] <= this.jumpTime;
    this.soundAfterJump = false;
    return isDue ? (first[2] as number) : 0;
  }

  private skeletonOf(roleName: string): Skeleton {
    return this.roles[Number(roleName.slice('role'.length)) - 1]!.get(Skeleton)!;
  }

  // ---- what the script calls

  resume() {
    this.storyAnim.held = false;
    this.hideAllImgRight();
    bus.emit('hide-bottom');
  }

  /** The right mark, and on goes the story. Stopping the node's tweens meanwhile stops this too. */
  storyRight(node: Node, index = 0): Promise<void> {
    node.stopTweens();
    return tween(node)
      .wait(0.2)
      .call(() => this.showImgRight(index))
      .wait(1.2)
      .call(() => this.resume())
      .done();
  }

  showImgRight(index = 0) {
    const mark = this.imgRight?.[index];
    if (!mark) return;
    mark.active = true;
    mark.scale = 0;
    this.playRightSound();
    tween(mark).to(0.2, { scale: 1 });
  }

  hideAllImgRight() {
    for (const mark of this.imgRight ?? []) mark.active = false;
  }

  /** Settles when the mark has gone; a story without one goes on at once. */
  async showWrong(target?: Touch | Point | null, index = 0, hold = 0.2): Promise<void> {
    const mark = this.imgWrongs?.[index];
    if (!mark) return;
    mark.active = true;
    mark.stopTweens();
    mark.scale = 0;
    audio.effect(this.wrongSound);
    if (target) placeInWorld(mark, 'fingers' in target ? target.point : target);
    await tween(mark).to(0.3, { scale: 1 }).wait(hold).to(0.3, { scale: 0 }).done();
  }

  /** Plays a lost stage again from its save point. */
  async regame() {
    await this.showWrong();
    bus.emit('hide-bottom');
    console.log('[LevelStory] --> regame', this.saveTime);
    this.onTimeJump(this.saveTime);
    this.onRegameCallBack();
  }

  /** It stays on its last picture; from there only a restart leads on. */
  playBadEnd() {
    this.storyAnim.onEnd = () => bus.emit('story-lost');
    this.storyAnim.play(1);
  }

  playClickSound() {
    audio.effect(this.clickSound);
  }
  playRightSound() {
    audio.effect(this.rightSound);
  }
  playStarSound() {
    audio.effect(this.starSound);
  }

  /** Fades in the panel of a stage. */
  showUI(node?: Node | null) {
    if (!node) return;
    node.active = true;
    node.opacity = 0;
    tween(node).to(0.3, { opacity: 255 });
  }

  regTouchEvent(node?: Node | null, start?: TouchHandler, move?: TouchHandler, end?: TouchHandler) {
    if (node) listen(this, node, { start, move, lift: end });
  }

  offTouchEvent(node: Node) {
    node.off({ target: this });
  }

  /** A copy of somebody's clothes follows the finger that takes them. */
  regDragClothes(touchNode: Node, shadow: Node, options?: DragClothes) {
    const { touchStart, touchEnd, roleOffset = still } = options ?? {};
    const take = (touch: Touch) => {
      shadow.scaleX = touchNode.scaleX;
      shadow.scaleY = touchNode.scaleY;
      shadow.active = true;
      placeInWorld(shadow, this.inStory(touch));
      touchStart?.(touch);
    };
    const letGo = (touch: Touch) => {
      shadow.active = false;
      touchEnd?.(touch, point.sub(point.add(touchNode.toWorld(), roleOffset), shadow.toWorld()));
    };
    this.regTouchEvent(touchNode, take, touch => shadow.moveBy(touch.delta), letGo);
  }

  /** Something is dragged to where it belongs, or goes back. */
  regDragToEndPos(options?: DragToEndPos) {
    if (!options) return;
    const { touchNode, moveNode, end, roleOffset = still, touchStart, touchEnd } = options;
    const home = moveNode.position;
    const letGo = (touch: Touch) => {
      const probe = point.add(moveNode.position, roleOffset);
      const there = moveNode.parent?.toWorld(probe) ?? probe;
      const inRange = point.distance(there, 'children' in end ? end.toWorld() : end) < NEAR;
      console.log(inRange ? 'in range' : 'out range');
      if (!inRange) moveNode.position = home;
      touchEnd?.(touch, inRange);
    };
    this.regTouchEvent(touchNode, touchStart, touch => moveNode.moveBy(touch.delta), letGo);
  }

  /** The point of the story under a finger, wherever its camera looks. */
  inStory(touch: Touch): Point {
    return point.add(touch.point, this.cameraInPrefab.node.position);
  }
}

export interface DragClothes {
  touchStart?: TouchHandler;
  /** With the way from the shadow to the touched node, `roleOffset` added. */
  touchEnd?: (touch: Touch, offset: Point) => void;
  roleOffset?: Point;
}

export interface DragToEndPos {
  touchNode: Node;
  moveNode: Node;
  end: Node | Point;
  /** From the moved node to the point that counts. */
  roleOffset?: Point;
  touchStart?: TouchHandler;
  touchEnd?: (touch: Touch, inRange: boolean) => void;
}
