import { Component, type Node, type NodeSpec, needs, type Point, part, type Touch } from '#engine';
import { listen } from '#gestures';
import { type LevelScript, levelBase, vantu_kel_level_template } from '#level';
import { CLICK_PAUSE, DaubGame } from '#wipe';
import { keepInReach } from '../rub/pieces';

/** A level that holds a `DaubGame`. Each layer is finished at a share of its own, and tools stay where they are let go. */
export abstract class LayeredWipe extends Component implements LevelScript {
  daubGame = needs(DaubGame);
  /** Touching one of these nodes is a wrong move. */
  bgNode?: Node[];
  private soundLimmit = CLICK_PAUSE;

  protected get gameBase() {
    return this.daubGame.gameBase;
  }

  override onLoad() {
    for (const node of this.bgNode ?? []) listen(this, node, { start: touch => this.touchStart(touch) });
  }

  override start() {
    const game = this.daubGame;
    for (const [i, layer] of game.daubs.entries()) layer.onDaubCallBack = this.onDaubCallBack.bind(this, i);
    game.daubs[0]!.canDraw = true;
    game.resetItemPos = index => keepInReach(game.items[index]!);
    game.onItemDragStart = index => this.onItemDragStart(index);
  }

  override update(seconds: number) {
    this.soundLimmit -= seconds;
  }

  takesMoves() {
    return this.gameBase.takesMoves();
  }

  get isWon() {
    return this.gameBase.isWon;
  }

  touchStart(touch: Touch) {
    if (!this.takesMoves() || touch.fingers.length > 1) return;
    this.gameBase.showWrong(touch);
    this.protest();
  }

  onItemDragStart(index: number) {
    if (index === this.daubGame.gameStep) this.daubGame.daubs[index]!.canDraw = true;
  }

  onDaubCallBack(layer: number, _at: Point, ratio: number) {
    if (this.progress(layer, ratio) === 1) this.finishLayer(layer);
    if (this.soundLimmit > 0) return;
    this.soundLimmit = CLICK_PAUSE;
    this.clickSound();
  }

  clickSound() {
    this.gameBase.onClickSound();
  }

  /** The share of a layer that must be wiped, at least. */
  protected abstract shareOf(layer: number): number;

  /** The level's own steps once a layer is gone. */
  protected layerGone(_layer: number) {}

  /** The scene's answer to a wrong tap. */
  protected protest() {}

  protected progress(layer: number, ratio: number) {
    return Math.min(1, ratio / this.shareOf(layer));
  }

  protected finishLayer(layer: number) {
    const daub = this.daubGame.daubs[layer]!;
    daub.drawFinish();
    daub.node.active = false;
    this.layerGone(layer);
  }

  /** Lets the player wipe every layer at once, with a fine brush. */
  protected openAllLayers() {
    for (const layer of this.daubGame.daubs) {
      layer.canDraw = true;
      layer.raduis = FINE_BRUSH;
    }
  }
}

const FINE_BRUSH = 15;

/** From the middle of a hand tool to the middle of its head. */
export const TOOL_HEAD = { x: 0, y: 50 };

/** Makes a layer answer to one tool only, which wipes where it is and not where the finger is. */
export const wipedBy = (tool: NodeSpec) => ({ touchNode: tool, offsetNode: tool });

/** The level base and the `DaubGame`, for the level's root. Tool i belongs to layer i and wipes at `tip`. */
export function daubParts(daubs: NodeSpec[], items: NodeSpec[] = [], tip = TOOL_HEAD) {
  const gameBase = levelBase(vantu_kel_level_template, {});
  return { gameBase, daubGame: part(DaubGame, { gameBase, daubs, items, daubOffset: items.map(() => tip) }) };
}
