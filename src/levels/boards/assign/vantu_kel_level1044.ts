/*
 * Sets a matching puzzle in which four faces go into the thought bubbles of four guests. The
 * numbers at the top tie it together: they are the states of the faces, the answers of the slots
 * and the keys to the guests' moods. After each placement the moods are set from the board, and
 * then `MarkLevel` judges it. Guests, foods, slots and `answerDict` share one order from left to
 * right.
 */
import { burst, needsAll, node, pics, picture } from '#engine';
import { level } from '#level';
import { Friend, type FriendLook, friend, type Mood } from '#puppet';
import { cafe, counter, paint, painting, square, standingAt, white } from '#scenery';
import { MarkLevel, placeMarks } from './MarkLevel';

const [COLD, SOUR, HOT, SWEET] = [1, 2, 3, 4];
const MOODS: Record<number, Mood> = { [COLD]: 'cold', [SOUR]: 'sick', [HOT]: 'sweat', [SWEET]: 'yum' };

/** Four guests taste four things. Each tries on the face that is put into its thought bubble. */
export class vantu_kel_level1044 extends MarkLevel {
  guests = needsAll(Friend);
  protected readonly tables = { questionDict: [SOUR, HOT, SWEET, COLD], answerDict: [HOT, SOUR, COLD, SWEET] };
  protected readonly rightAt = { x: 0, y: -400 };

  /**
   * Moods come first, so that a win finds each guest with the right face; `celebrate` then adds
   * actions and leaves the moods alone. An empty slot gives `undefined`, which becomes `NaN`,
   * finds no mood and falls back to 'chew', the look that the guests start with.
   */
  override winCheck() {
    for (const [i, state] of this.markRoot.rootStateDict.entries())
      this.guests[i]!.feel(MOODS[Number(state)] ?? 'chew');
    super.winCheck();
  }

  protected frown() {
    for (const guest of this.guests) guest.refuse('cross');
  }

  protected celebrate() {
    for (const [i, action] of (['stomp', 'tremble', 'shiver', 'dance'] as const).entries()) this.guests[i]!.act(action);
    burst(this.node, 'smoke', { x: seatX(0), y: 170 }, { during: 1.5, startColor: '#FF7F6BCC' });
    burst(this.node, 'hearts', { x: seatX(3), y: 110 });
  }
}

const { at, disc, edged, inked, merged, outlined, oval, row, times } = paint;
const SPACING = 178;
const seatX = (i: number) => (i - 1.5) * SPACING;
const cast: FriendLook[] = [
  { animal: 'lion', wears: 'shirtAndTie' },
  { animal: 'koala', wears: 'cardigan' },
  { animal: 'hippo', wears: 'sailorShirt', looks: 'left' },
  { animal: 'hamster', wears: 'partyDress', looks: 'left' },
];
const guests = cast.map((look, i) =>
  friend(look.animal, { ...look, feels: 'chew' }, { x: seatX(i), y: -215, size: 400 }),
);
const BUBBLE_Y = 322;
const thought = [
  inked(
    merged(
      times(9, i => at(0, 0, disc(54, 0, 54, white), 1, i * 40)),
      disc(0, 0, 120, white),
    ),
  ),
  outlined(disc(-14, -100, 22, white)),
];
const bubbles = painting(
  'thoughts',
  { y: BUBBLE_Y },
  row(4, SPACING, x => at(x, 0, thought)),
);
const plates = painting(
  'plates',
  { y: -222 },
  row(4, SPACING, x => edged(oval(x, 0, 166, 60, white), oval(x, 2, 116, 36, white))),
);
const foods = pics('hot-pepper', 'lemon', 'ice', 'lollipop').map((food, i) =>
  picture(food.name, food, standingAt(seatX(i), -232, 140)),
);
// a face counts anywhere between the plate and the bubble
const markRoots = cast.map((_, i) =>
  node(`slot ${i}`, { x: seatX(i), y: BUBBLE_Y, width: 44, height: 560, anchorY: 0.9 }),
);
/**
 * Same order as `questionDict`: sour, hot, sweet, cold.
 */
const faces = pics('confounded-face', 'hot-face', 'face-savoring-food', 'cold-face');
/**
 * Half a face and half a slot make 65 + 22 = 87, less than half the spacing of 178, so a face
 * can't meet two slots at once.
 */
const marks = faces.map((face, i) => picture(`mark ${i}`, face, square(seatX(i), -385, 130)));
// the koala stands behind the others, whose moods have signs beside its ears
const humanRoot = node('guests', {}, ...[1, 0, 2, 3].map(i => guests[i]!));

/**
 * `guests` stays in slot order for the class, though `humanRoot` holds the same nodes in drawing
 * order.
 */
export default level(
  vantu_kel_level1044,
  '吃了它们会是什么表情？',
  { markRoots, marks, humanRoot, guests },
  cafe({ variant: 7, bare: true }),
  humanRoot,
  counter({ y: -140, depth: 330 }),
  plates,
  ...foods,
  bubbles,
  node('board', {}, ...markRoots, ...marks),
);

export const solve = placeMarks(1, 0, 3, 2);
export const wrong = placeMarks(1, 0, 2, 3);
