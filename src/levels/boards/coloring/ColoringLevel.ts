import { ColorCover } from '#coloring';
import { audio, burst, Mask, type Node, sound, tween } from '#engine';
import { STAGE, WrapperLevel } from '#level';

const BOARDS_FADE_SECONDS = 0.3;

/** A grey picture is coloured with boards; at the win the boards fade and the picture comes to life. */
export class ColoringLevel extends WrapperLevel<ColorCover> {
  /** The finished picture, transparent until the win. */
  endWordNode!: Node;
  protected endFadeSeconds = 0.2;
  /** At the win every board shows its whole picture. */
  protected opensMasks = false;
  protected readonly mechanic = ColorCover;

  protected override celebrate() {
    const { puzzle } = this;
    tween(this.endWordNode).show().to(this.endFadeSeconds, { opacity: 255 });
    const edges = puzzle.boards().map(board => board.child('edge')!);
    for (const node of [...edges, ...puzzle.followers()]) tween(node).to(BOARDS_FADE_SECONDS, { opacity: 0 });
    if (this.opensMasks) for (const board of puzzle.boards()) board.get(Mask)!.enabled = false;
    audio.effect(sound('magic'));
    burst(this.node, 'confetti', { x: 0, y: STAGE.bottom });
  }
}

/** The script of the levels with boards that snap: at the win the grey picture fades too. */
export class vantu_kel_level_117 extends ColoringLevel {
  protected override celebrate() {
    super.celebrate();
    tween(this.puzzle.colorAreaPolygonCollider.node).to(BOARDS_FADE_SECONDS, { opacity: 0 });
  }
}
