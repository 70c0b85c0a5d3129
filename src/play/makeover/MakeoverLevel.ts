import { audio, clamp, type Node, needs, type Point, type Sound, tween } from '#engine';
import type { Mood } from '../puppet/moods';
import { STAGE } from '../scenery/stageSize';
import { DaubGameBase } from '../wipe/DaubGameBase';
import { CLICK_PAUSE } from '../wipe/withTools';
import { pulseTwice } from './fades';
import { MakeUpProgress } from './MakeUpProgress';
import { ToolTouchMove } from './ToolTouchMove';

/** Where a finished tool flies to, beside the stage. */
const TOOL_EXIT = { x: 554.164, y: -393.007 };
export const FLIGHT_SECONDS = 0.5;
/** How far from the middle a tool may go sideways. */
export const TOOL_REACH = 340;

/** A beauty routine: tool i wipes layer i, one step after the other, and nothing can go wrong. */
export abstract class MakeoverLevel extends DaubGameBase {
  starSound!: Sound;
  /** The guide hand. */
  fingerRootNode!: Node;
  makeUpProgress = needs(MakeUpProgress);
  /** For each layer, the share that must be wiped. */
  thresholds: number[] = [];
  /** For the pickers' storage keys. */
  levelID = 0;
  /** Seconds until the next wiping sound. */
  soundLimmit = CLICK_PAUSE;
  abstract customer: { feel(mood: Mood, seconds?: number): unknown };

  /** The wiping tools, then the tool of any other stage. */
  protected get tools(): Node[] {
    return this.items;
  }

  /** The layer of a step is wiped and closed; `gameStep` is the next one already. */
  protected abstract finishStep(step: number): void;

  /** The current layer has been wiped a little more; `progress` passes 1 at the step's threshold. */
  protected wiped(_progress: number) {}

  override start() {
    this.node.child('toolTouchNode')!.get(ToolTouchMove)!.initAllNode(this.tools);
  }

  override update(seconds: number) {
    this.soundLimmit -= seconds;
  }

  startTouch() {
    this.fingerRootNode.active = false;
  }

  dropTip() {
    for (const tool of this.tools) if (tool.active) pulseTwice(tween(tool));
  }

  override onItemDragStart(index: number) {
    this.startTouch();
    if (index === this.gameStep) this.daubs[index]!.canDraw = true;
  }

  /** A tool stays where it is dropped, so it must not get under the bars of the screen. */
  override onItemDragMove(index: number) {
    const tool = this.items[index]!;
    tool.position = { x: clamp(tool.x, -TOOL_REACH, TOOL_REACH), y: clamp(tool.y, STAGE.bottom, STAGE.top) };
  }

  override onItemDragEnd() {}

  override onDaubCallBack(_at: Point, share: number) {
    const step = this.gameStep;
    const uncapped = share / this.thresholds[step]!;
    const progress = Math.min(1, uncapped);
    this.makeUpProgress.updateProgress(progress);
    this.wiped(uncapped);
    if (progress === 1) {
      this.gameStep++;
      this.daubs[step]!.drawFinish();
      this.finishStep(step);
    }
    if (this.soundLimmit > 0) return;
    this.onClickSound();
    this.soundLimmit = CLICK_PAUSE;
    if (progress > 0 && progress < 1) this.customer.feel('laugh', 0.4);
  }

  protected flyOff(tool: Node) {
    return tween(tool).to(FLIGHT_SECONDS, TOOL_EXIT);
  }

  /** Ticks a step of the bar, and empties the bar for the next one. */
  protected tickOff(barStep: number) {
    this.makeUpProgress.checkOff(barStep);
    this.makeUpProgress.updateProgress(0);
  }

  protected playStarSound() {
    audio.effect(this.starSound);
  }
}
