import { type Class, type Component, type Node, needsAll, type Point, type Touch } from '#engine';
import { follow } from '../gestures/follow';
import { trackFinger } from '../gestures/gesture';
import type { vantu_kel_level_base } from '../level/vantu_kel_level-base';
import { Daub } from './Daub';

/** The brush radius, and the spacing of the sample points, that every layer starts with. */
export const TOOL_BRUSH = 28;
/** The least seconds between two clicks. */
export const CLICK_PAUSE = 0.1;

/** Adds wipe layers, and tools to drag over them, to a class: all that `DaubGameBase` and `DaubGame` share. */
export function withTools<B extends Class<Component>>(Base: B) {
  abstract class WithTools extends Base {
    /** The layers, one for each step. */
    daubs = needsAll(Daub);
    /** The tools. */
    items: Node[] = [];
    /** For each layer, from the finger (or the layer's `offsetNode`) to the brush. */
    daubOffset: Point[] = [];
    /** Only the level's script advances it. */
    gameStep = 0;
    itemOriginPos: Point[] = [];
    /** The held tool, or −1. */
    currTouchItemIndex = -1;
    /** Seconds until the next click may sound. */
    soundInterval = CLICK_PAUSE;

    /** The base that decides the level. */
    protected abstract get levelBase(): vantu_kel_level_base;

    override onLoad() {
      this.itemOriginPos = this.items.map(tool => tool.position);
      for (const [i, layer] of this.daubs.entries()) this.setUpLayer(layer, i);
      for (const [i, tool] of this.items.entries()) this.setUpTool(tool, i);
    }

    override update(seconds: number) {
      if (this.levelBase.isGame) this.soundInterval -= seconds;
    }

    resetItemPos(index: number) {
      this.currTouchItemIndex = -1;
      const tool = this.items[index];
      if (tool) tool.position = this.itemOriginPos[index]!;
    }

    resetAllItemPos() {
      for (const i of this.items.keys()) this.resetItemPos(i);
    }

    playClickSoundInterval() {
      if (!this.levelBase.isGame || this.soundInterval > 0) return;
      this.levelBase.onClickSound();
      this.soundInterval = CLICK_PAUSE;
    }

    onDaubCallBack(_at: Point, _ratio: number) {}

    /** A finger is over a layer, with whatever tool. */
    onDaubCollisonCallBack() {}

    onItemDragStart(_index: number, _touch: Touch) {}

    onItemDragMove(_index: number, _touch: Touch) {}

    onItemDragEnd(index: number, _touch: Touch) {
      this.resetItemPos(index);
    }

    /** Called before `onItemDragMove`, with the way that the tool went. */
    protected onToolMoved(_way: Point) {}

    /** A layer starts with wiping off. Without a touch node it hears all touches of the level. */
    private setUpLayer(layer: Daub, index: number) {
      layer.canDraw = false;
      layer.touchNode ??= this.levelBase.node;
      layer.init(TOOL_BRUSH, this.daubOffset[index]);
      layer.onDaubCallBack = this.onDaubCallBack.bind(this);
      layer.onDaubCollisionCallBack = this.onDaubCollisonCallBack.bind(this);
    }

    private setUpTool(tool: Node, index: number) {
      const start = (touch: Touch) => {
        this.currTouchItemIndex = index;
        this.onItemDragStart(index, touch);
        this.playClickSoundInterval();
      };
      const move = (touch: Touch) => {
        if (this.currTouchItemIndex === -1) return;
        this.onToolMoved(follow(tool, touch, { offStage: true }));
        this.onItemDragMove(index, touch);
      };
      const lift = (touch: Touch, counts: boolean) => {
        if (!counts) return;
        this.currTouchItemIndex = -1;
        for (const layer of this.daubs) layer.canDraw = false;
        this.onItemDragEnd(index, touch);
      };
      trackFinger(this, tool, {}, { start, move, lift });
    }
  }
  return WithTools;
}
