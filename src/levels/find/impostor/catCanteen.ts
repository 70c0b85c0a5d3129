/*
 * A grid of 36 guests is drawn here, 35 cats and one tiger behind a cat's face, along with the
 * animation that unmasks it. Colours, moods and bowls are all worked out from a guest's index, so
 * the scene comes out the same each time. The later functions find their parts by the node names
 * given in `catCanteen`, and those names must stay in step.
 */
import { type Color, type Node, node, type PartSpec, picture, Sprite, tween } from '#engine';
import { animals, headPicture, type Mood } from '#puppet';
import { blue, coral, leaf, lilac, paint, painting, papered, pink, square, wood } from '#scenery';

const { block, cycle, darker, dome, edged, line, outlined, polygon, times } = paint;
const SIDE = 6;
const TIGER = 22;
const FURS: Color[] = ['#FF9A3C', '#FFB02E', '#C9C4CC', '#F59A4A', '#FFE2B8', '#FF9A3C', '#D98B4F'];
const MOODS: Mood[] = ['standard', 'happy', 'yum', 'standard', 'chew'];

const EMPTY_BOWL = -68;

/**
 * Six columns 118 apart, centred on x 0, with rows going down by 146. The tiger's 22 is column 4
 * of row 3, so x is 1.5 * 118 = 177 and y is 335 - 438 = -103.
 */
const seat = (i: number) => ({ x: ((i % SIDE) - 2.5) * 118, y: 335 - Math.floor(i / SIDE) * 146 });
export const TIGER_SEAT = seat(TIGER);
const catFace = (i: number, mood: Mood) => headPicture({ ...animals.cat, fur: cycle(FURS, i * 3) }, mood);

/**
 * Uses the same step of 3 as `catFace`, so the patch matches the mask it lies on: 66 wraps round
 * the seven furs to index 3.
 */
const MASK_FUR = cycle(FURS, TIGER * 3);
/** On the tiger's mask. They run across; a cat's run down. */
const stripes = painting('stripes', {}, [
  block(0, 8, 30, 17, MASK_FUR),
  [19, 10].map((y, i) => line(darker(MASK_FUR, 0.4), 4, 3 * i - 12, y, 12 - 3 * i, y)),
]);

/** Six shelves of cats at their bowls. One is a tiger behind a paper mask. */
export function catCanteen(button: (isTiger: boolean) => PartSpec[] = () => []) {
  const guests = times(SIDE * SIDE, i => {
    const isTiger = i === TIGER;
    // 22 % 7 is 1, so guests 1, 8, 15, 22 and 29 have their bowls raised. The tiger shares this
    // with four cats and can't be told by it alone.
    const isDrinking = i % 7 === TIGER % 7;
    const face = catFace(i, cycle(MOODS, i * 2 + Math.floor(i / 7)));
    return node(
      isTiger ? 'tiger' : `cat ${i}`,
      { ...seat(i), width: 116, height: 140 },
      painting('body', { y: -64 }, outlined(dome(0, 0, 84, 56, cycle(FURS, i * 3)))),
      ...(isTiger ? [picture('head', headPicture(animals.tiger), { ...square(0, 10, 116), scale: 0.8 })] : []),
      picture(isTiger ? 'mask' : 'head', face, square(0, 10, 116), ...(isTiger ? [stripes] : [])),
      painting(
        'bowl',
        { y: isDrinking ? -36 : EMPTY_BOWL },
        outlined(polygon(cycle([blue, coral, leaf, lilac, pink], i), -34, 0, 34, 0, 26, 22, -26, 22)),
      ),
      ...button(isTiger),
    );
  });
  // Each shelf hangs 84 below the seats of its row; the first is at 335 - 84 = 251.
  const shelves = painting(
    'shelves',
    {},
    times(SIDE, i => edged(block(0, seat(i * SIDE).y - 84, 730, 18, wood, 8))),
  );
  return [papered({ variant: 9, horizon: -480 }), shelves, node('guests', {}, ...guests)];
}

/**
 * The number in the name "cat 7" leads back to the same fur, so only the mood changes. The tiger
 * has no number in its name and must not be passed in.
 */
export function showMood(cat: Node, mood: Mood) {
  cat.child('head')!.get(Sprite)!.picture = catFace(Number(cat.name.split(' ')[1]), mood);
}

/** The mask drops, the tiger blushes, and every cat jumps with fright. */
export function unmaskTiger(guests: Node) {
  const tiger = guests.child('tiger')!;
  for (const cat of guests.children.filter(guest => guest !== tiger)) {
    showMood(cat, 'afraid');
    tween(cat.child('head')!).jump(0.3, { x: 0, y: 0 }, 22);
  }
  // The head grows to 1.35 * 116, about 157 wide, while the seats are only 118 apart, so it has to
  // lie above its neighbours.
  tiger.zIndex = 1;
  tiger.child('head')!.get(Sprite)!.picture = headPicture(animals.tiger, 'blush');
  tween(tiger.child('head')!).to(0.25, { scale: 1.35 });
  tween(tiger.child('bowl')!).to(0.25, { y: EMPTY_BOWL });
  // `by` adds to the current values, so an opacity of 255 ends at 0. The mask becomes invisible
  // but stays among the tiger's children.
  tween(tiger.child('mask')!).by(0.6, { x: 70, y: 110, angle: -120, opacity: -255 });
}
