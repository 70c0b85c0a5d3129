import { bus, ClipPlayer, instantiate, type Node, type Prefab, Skeleton, sound, tween } from '#engine';
import { Cfg } from '../../data/Cfg';
import { GameData } from '../../data/GameData';
import type { DialogRow } from '../../data/rows';
import { blendOf, trackOf } from './animationNames';
import { LevelDialogue } from './LevelDialogue';
import { StageTools } from './StageTools';
import { SOUNDS } from './sounds';
import type { Speaker } from './speaker';
import type { Staging } from './timeline';

/**
 * Plays a story: clip 0 of its node holds all segments one after the other, clip 1 the bad ending. The clips call
 * the operations here by name. Bubbles and stages hold the clip, each with a lock of its own.
 */
export class LevelStory extends StageTools {
  roles!: Node[];
  dialogueUIPrefab!: Prefab;

  protected dialogueUI!: LevelDialogue;
  protected storyAnim!: ClipPlayer;
  dialogConfig = new Map<number, DialogRow>();
  /** From the start of a jump until the clip has caught up: nothing is said, entered or won meanwhile. */
  isJump = false;
  jumpTime = 0;
  /** The second from which a lost stage is replayed. */
  saveTime = 0;
  /** The number of the segment, from 1. */
  step = 0;
  /** True once the current segment has been won and told to its end. */
  isWon = false;
  currentAnimNameByTracks = new Map<number, { roleName: string; actionName: string }>();
  private soundAfterJump = false;

  /** Callbacks that the story's script assigns. */
  onEnterGame = (_stage: string) => {};
  onTimeJumpCallBack = () => {};
  onRegameCallBack = () => {};
  onSkeletonAnimChangeCallBack = (_skeleton: Skeleton, _name: string, _before: string) => {};

  override onLoad() {
    super.onLoad();
    this.storyAnim = this.node.get(ClipPlayer)!;
    bus.on('load-level', this.setLevelTime, this);
    bus.on('story-time-jump', this.onTimeJump, this);
    bus.on('story-speed-change', this.setAnimSpeed, this);
    bus.on('story-play-stop', this.setAnimIsPlay, this);
    bus.on('dialog-end', this.dialogEnd, this);
    // an aside that has been said makes way for what the player does
    bus.on('level-touched', () => this.storyAnim.held && this.dialogueUI.isSaid && this.hush(), this);
    this.initDialogConfig();
    this.fetchSounds();
    const bubble = instantiate(this.dialogueUIPrefab);
    this.dialogueUI = bubble.get(LevelDialogue)!;
    this.node.addChild(bubble);
    bus.emit('hide-bottom');
  }

  /** Stops looping sounds, such as the steps of an unfinished walk. */
  override onDestroy() {
    bus.emit('audio-stop-all');
  }

  private initDialogConfig() {
    for (const row of Object.values(Cfg.Dialog.getAll())) this.dialogConfig.set(row.dialogID, row);
  }

  private fetchSounds() {
    for (const [, operation, id] of this.storyAnim.clips[0]!.events) {
      const row = operation === 'playSound' && Cfg.Sound.get(id as number);
      if (row) sound(row.fileName);
    }
  }

  override update() {
    bus.emit('story-time', this.storyAnim.time);
  }

  // ---- where the story is

  /** Jumps to the segment that the current mode's level map names for a level. */
  setLevelTime(level?: number) {
    const row = level && GameData.instance.getLevelMapCfg().get(level);
    if (!row) return;
    this.step = row.step ?? 0;
    GameData.instance.setGameStep(this.step);
    this.onTimeJump(row.levelIn);
  }

  /** Jumps to a segment without a level map, by the clip's own `levelIn` events. */
  startSegment(step: number) {
    this.step = step;
    const starts = this.storyAnim.clips[0]!.events.filter(([, operation]) => operation === 'levelIn');
    this.onTimeJump(starts[step - 1]?.[0]);
  }

  onTimeJump(seconds = 0) {
    this.isJump = true;
    this.isWon = false;
    this.jumpTime = seconds;
    this.soundAfterJump = true;
    this.storyAnim.play(0, seconds);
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

  /** Spares a player who loses the stage most of its lead-in. */
  saveHere(second: number) {
    this.saveTime = second;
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

  showText(dialogID: number, { speaker, below }: Staging = {}) {
    const node = speaker ? this.node.find(speaker) : null;
    this.showLine(dialogID, node && { node, below });
  }

  /** For a script: a line that fills the seconds of a stage's ending. With `isPause` the clip goes on only after it. */
  say(dialogID: number, speaker: Node, { below = false }: { below?: boolean } = {}) {
    this.showLine(dialogID, { node: speaker, below });
    this.playSound(SOUNDS.bubble);
  }

  /** Cuts off a line whose moment is over. */
  hush() {
    this.dialogueUI.hideAll();
    this.dialogEnd();
  }

  private showLine(dialogID: number, speaker: Speaker | null) {
    const row = this.dialogConfig.get(dialogID);
    if (this.isJump || !row) return;
    if (row.isPause === 1) this.storyAnim.paused = true;
    this.dialogueUI.hideAll();
    this.dialogueUI.setData(row, speaker);
  }

  /** Pauses the clip until the line that is up has ended. */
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
    this.isWon = true;
    bus.emit('game_success2', preloads);
    if (preloads) bus.emit('preload-level');
  }

  /** During a jump all passed sounds are skipped, except the one at the jump's own second. */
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
    // a sound just after that second is played by the clip anyway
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

  /** Shows a right mark, then resumes the clip. Runs as a tween of the node, and stops with its tweens. */
  storyRight(node: Node, index = 0): Promise<void> {
    node.stopTweens();
    return tween(node)
      .wait(0.2)
      .call(() => this.showImgRight(index))
      .wait(1.2)
      .call(() => this.resume())
      .done();
  }

  /** Plays a lost stage again from its save point. */
  async regame() {
    await this.showWrong();
    bus.emit('hide-bottom');
    console.log('[LevelStory] --> regame', this.saveTime);
    this.onTimeJump(this.saveTime);
    this.onRegameCallBack();
  }

  /** Plays the bad ending, which stays on its last picture until the player restarts. */
  playBadEnd() {
    this.storyAnim.onEnd = () => bus.emit('story-lost');
    this.storyAnim.play(1);
  }

  // ---- fixed names; the game itself never calls them

  /** A clip calls this in place of `showText` for a line that is left out. */
  showText1(..._line: unknown[]) {}
}
