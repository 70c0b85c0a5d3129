import {
  audio,
  backOut,
  type Color,
  Component,
  copy,
  type Node,
  needs,
  type OverlapShape,
  Skeleton,
  sound,
  tween,
} from '#engine';

/** The heights of the blocks of paint in the glass. */
export const BLOCKS = { lowest: 75, step: 43 };
const BLOCK_SECONDS = 0.3;

const slurps = [sound('slurp-1'), sound('slurp-2'), sound('slurp-3')];
const plops = [sound('plop-1'), sound('plop-2'), sound('plop-3')];

export interface PaintBlock {
  /** The region that the paint came from. */
  tag: number;
  color: Color;
}

/** The pipette. It shows the colours that it holds as a stack, with the next one to drop at the bottom. */
export class DropPaintNeedle extends Component {
  /** The hidden template of a block. */
  block!: Node;
  needleArmature = needs(Skeleton);
  readonly blockDataList: PaintBlock[] = [];
  private readonly blockUIList: Node[] = [];

  onCollisionEnter(_other: OverlapShape, _self: OverlapShape) {}
  onCollisionStay(_other: OverlapShape, _self: OverlapShape) {}
  onCollisionExit(_other: OverlapShape, _self: OverlapShape) {}

  addBlock(record: PaintBlock) {
    audio.effect(slurps[this.blockUIList.length]);
    this.restack(1);
    const block = this.block.parent!.addChild(copy(this.block), 0);
    Object.assign(block, { color: record.color, active: true, scale: 0 });
    tween(block).to(BLOCK_SECONDS, { scale: 1 }, backOut);
    this.blockDataList.push(record);
    this.blockUIList.push(block);
  }

  popBlock() {
    const block = this.blockUIList.pop();
    if (!block) return;
    audio.effect(plops[this.blockUIList.length]);
    block.stopTweens();
    tween(block)
      .to(BLOCK_SECONDS, { scale: 0 })
      .call(() => block.destroy());
    this.restack(0);
    return this.blockDataList.pop();
  }

  showNeedleAnim() {
    const armature = this.needleArmature;
    armature.onEnd = animation => animation === 'a' && armature.play('b', 1);
    armature.play('a', 1);
  }

  /** Slides the blocks to their heights above so many free places. */
  private restack(free: number) {
    for (const [i, block] of this.blockUIList.entries()) {
      const place = free + this.blockUIList.length - 1 - i;
      block.stopTweens();
      block.scale = 1;
      tween(block).to(BLOCK_SECONDS, { y: BLOCKS.lowest + BLOCKS.step * place });
    }
  }
}
