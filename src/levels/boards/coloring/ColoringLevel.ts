import { ColorCover } from '#coloring';
import { audio, burst, Mask, type Node, sound, tween } from '#engine';
import { STAGE, WrapperLevel } from '#level';

const BOARDS_FADE_SECONDS = 0.3;

/** A grey picture is coloured with boards; at the win the boards fade and the picture comes to life. */
export class ColoringLevel extends WrapperLevel<ColorCover> {
  /** The finished picture, transparent until the win. */
  endWordNode!: Node;
  endFadeSeconds = 0.2;
  /** Seconds from the full-grown mark to the end of the level. */
  holdSeconds = 1;
  /** The boards line their pictures up with the finished picture instead of the grey one. */
  alignsWithEnd = false;
  /** At the win every board shows its whole picture. */
  opensMasks = false;
  /** At the win the grey picture fades too. */
  fadesArea = false;
  protected readonly mechanic = ColorCover;

  start() {
    this.winTimes = { ...this.winTimes, after: this.holdSeconds };
    if (this.alignsWithEnd) this.puzzle.alignWith(this.endWordNode);
  }

  protected override celebrate() {
    const { puzzle } = this;
    tween(this.endWordNode).show().to(this.endFadeSeconds, { opacity: 255 });
    const edges = puzzle.boards().map(board => board.child('edge')!);
    for (const node of [
      ...edges,
      ...puzzle.followers(),
      ...(this.fadesArea ? [puzzle.colorAreaPolygonCollider.node] : []),
    ]) {
      tween(node).to(BOARDS_FADE_SECONDS, { opacity: 0 });
    }
    if (this.opensMasks) for (const board of puzzle.boards()) board.get(Mask)!.enabled = false;
    audio.effect(sound('magic'));
    burst(this.node, 'confetti', { x: 0, y: STAGE.bottom });
  }
}
