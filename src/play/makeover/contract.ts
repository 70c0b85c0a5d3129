import type { Color, Node } from '#engine';
import type { Daub } from '../wipe/Daub';

/** By colour index. */
export const NAIL_COLORS: readonly Color[] = ['#FF2F7D', '#b339ff', '#477bff', '#9eff47'];
export const BARE_NAIL: Color = '#EACABD';

/** What the tools ask of their level. A level offers the part that its own tools use. */
export interface ToolContract {
  daubs: Daub[];
  items: Node[];
  gameStep: number;
  colorNails: Node;
  startTouch?(): void;
  singleAcneBreak(share: number): void;
  /** Called in every frame once all spots have burst. */
  acneHandleSuc(): void;
  singleBubble(share: number): void;
  /** Called in every frame once all bubbles are made. */
  bubbleOver(): void;
  rubbingNailsProgress(share: number): void;
  overCB(): void;
  setColorIndex(option: number): void;
  setDecorateIndex(option: number): void;
  suc(): void;
  dropTip(): void;
  xuxianTip?(): void;
}

/** The level is the first component of a tool's parent. */
export const levelAbove = (tool: Node) => tool.parent!.components[0] as unknown as ToolContract;
