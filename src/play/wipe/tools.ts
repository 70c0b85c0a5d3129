import type { Component, Node, Point, Touch } from '#engine';
import { follow } from '../gestures/follow';
import { trackFinger } from '../gestures/gesture';
import type { vantu_kel_level_base } from '../level/vantu_kel_level-base';
import type { Daub } from './Daub';

// The core of `DaubGameBase` and `DaubGame`.

/** The brush radius, and the spacing of the sample points, that every layer starts with. */
export const TOOL_BRUSH = 28;
/** The least seconds between two clicks. */
export const CLICK_PAUSE = 0.1;

/** A script with wipe layers and tools to drag over them. */
export interface WipingWithTools extends Component {
  daubs: Daub[];
  items: Node[];
  daubOffset: Point[];
  itemOriginPos: Point[];
  currTouchItemIndex: number;
  soundInterval: number;
  onDaubCallBack(at: Point, ratio: number): void;
  onDaubCollisonCallBack(): void;
  onItemDragStart(index: number, touch: Touch): void;
  onItemDragMove(index: number, touch: Touch): void;
  onItemDragEnd(index: number, touch: Touch): void;
  playClickSoundInterval(): void;
}

/** Starts every layer with wiping off. A layer without a touch node hears all touches of the level. */
export function setUpLayers(game: WipingWithTools, level: vantu_kel_level_base) {
  for (const [i, layer] of game.daubs.entries()) {
    layer.canDraw = false;
    layer.touchNode ??= level.node;
    layer.init(TOOL_BRUSH, game.daubOffset[i]);
    layer.onDaubCallBack = game.onDaubCallBack.bind(game);
    layer.onDaubCollisionCallBack = game.onDaubCollisonCallBack.bind(game);
  }
}

/** Lets the player drag the tools while the level goes on. `moved` gets the way that a tool went. */
export function setUpTools(game: WipingWithTools, level: vantu_kel_level_base, moved = (_way: Point) => {}) {
  game.itemOriginPos = game.items.map(tool => tool.position);
  for (const [i, tool] of game.items.entries()) {
    const start = (touch: Touch) => {
      game.currTouchItemIndex = i;
      game.onItemDragStart(i, touch);
      game.playClickSoundInterval();
    };
    const move = (touch: Touch) => {
      if (game.currTouchItemIndex === -1) return;
      moved(follow(tool, touch, { offStage: true }));
      game.onItemDragMove(i, touch);
    };
    const lift = (touch: Touch, counts: boolean) => {
      if (!counts) return;
      game.currTouchItemIndex = -1;
      for (const layer of game.daubs) layer.canDraw = false;
      game.onItemDragEnd(i, touch);
    };
    trackFinger(game, tool, { when: () => level.isGame }, { start, move, lift });
  }
}

export function putToolBack(game: WipingWithTools, index: number) {
  game.currTouchItemIndex = -1;
  const tool = game.items[index];
  if (tool) tool.position = game.itemOriginPos[index]!;
}

export function clickIfDue(game: WipingWithTools, level: vantu_kel_level_base) {
  if (!level.isGame || game.soundInterval > 0) return;
  level.onClickSound();
  game.soundInterval = CLICK_PAUSE;
}
