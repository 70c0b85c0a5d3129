import { bringToLife } from '#artwork';
import { Adsorbent, ColorCover } from '#coloring';
import { audio, burst, Mask, type Node, needs, sound, tween } from '#engine';
import { playFinale } from '#finale';
import { onTap, standsIn } from '#gestures';
import { STAGE, WrapperLevel } from '#level';
import { Friend } from '#puppet';
import { hush, speakUp } from '#scenery';

const BOARDS_FADE_SECONDS = 0.3;
/** With this much colour the picture's hero may be done, and the player wonder what else is wanted. */
const MOST = 0.6;
/** How many failures pass before the viewer says more. */
const PATIENCE = 2;

/** A grey picture is coloured with boards; at the win the boards fade and the picture comes to life. */
export class ColoringLevel extends WrapperLevel<ColorCover> {
  /** The finished picture, transparent until the win. */
  endWordNode!: Node;
  /** Looks on and likes every new patch of colour, unless asleep. */
  viewer = needs(Friend);
  /** What the viewer says when touched, or when the grey picture is. */
  advice?: Node;
  /** What the title asks for, where the picture shows more: in colour it looks done, so the viewer speaks of the rest. */
  hero?: Node;
  /** What the viewer says to a picture that is still grey. */
  stillGrey?: Node;
  /** The same from the third time on that all boards lie there and grey is left. */
  beyond?: Node;
  /** What the viewer says below a board. */
  inTheDark?: Node;
  /** What the viewer says to a board that lies on colour. */
  colouredTwice?: Node;
  /** What the viewer says to a board that lies askew on the picture. */
  crooked?: Node;
  /** What the viewer says to a board that was only tapped. */
  stiff?: Node;
  protected endFadeSeconds = 0.2;
  /** At the win every board shows its whole picture. */
  protected opensMasks = false;
  protected readonly mechanic = ColorCover;
  private covered = 0;
  /** How often all boards have lain on a picture that stayed grey. */
  private failures = 0;

  override onLoad() {
    super.onLoad();
    this.puzzle.laid = isTap => this.comment(isTap);
    const { puzzle, viewer, advice } = this;
    const greyPicture = puzzle.colorAreaPolygonCollider.node.children[0]!;
    if (advice) onTap(this, [viewer.node, greyPicture], () => speakUp(advice));
  }

  /**
   * Once every board lies on the picture or its hero is done, what is still grey gets a shake of the head; a sleeper's
   * word comes earlier.
   */
  private comment(isTap: boolean) {
    const { puzzle, viewer } = this;
    if (!this.takesMoves()) return;
    if (isTap && this.stiff) return speakUp(this.stiff);
    const boards = puzzle.boards();
    const covered = puzzle.coveredBy(boards);
    const areAllLaid = boards.every(board => puzzle.coveredBy([board]));
    const isAsleep = viewer.mood === 'sleep';
    const isInTheDark = boards.some(board =>
      board
        .get(Adsorbent)
        ?.cells()
        .some(cell => standsIn(cell, viewer.node)),
    );
    const isColouredTwice = boards.some(board => board.child('on top')?.active);
    const isMostlyDone = isAsleep && covered > MOST * puzzle.sampleCount;
    const isHeroDone = this.hero && puzzle.isColoured(this.hero);
    const isCrooked = boards.some(board => puzzle.isCrooked(board));
    if (this.crooked) hush(this.crooked);
    if (areAllLaid) this.failures++;
    const needsMore = this.failures > PATIENCE && areAllLaid;
    const words =
      (isInTheDark && this.inTheDark) ||
      (isCrooked && this.crooked) ||
      (isColouredTwice && this.colouredTwice) ||
      ((areAllLaid || isMostlyDone || isHeroDone) && ((needsMore && this.beyond) || this.stillGrey));
    if (words) speakUp(words);
    if (isAsleep) return;
    if (areAllLaid || words) viewer.refuse('think');
    else if (covered > this.covered) viewer.feel('happy', 1).act('nod');
    this.covered = covered;
  }

  protected override celebrate() {
    const { puzzle, stillGrey, beyond, advice, inTheDark, colouredTwice, crooked, stiff } = this;
    for (const words of [stillGrey, beyond, advice, inTheDark, colouredTwice, crooked, stiff]) if (words) hush(words);
    bringToLife(this.endWordNode, this.endFadeSeconds);
    const edges = puzzle.boards().map(board => board.child('edge')!);
    for (const node of [...edges, ...puzzle.followers()]) tween(node).to(BOARDS_FADE_SECONDS, { opacity: 0 });
    if (this.opensMasks) for (const board of puzzle.boards()) board.get(Mask)!.enabled = false;
    playFinale(this.node);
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
