import { type Color, type Node, node, type PartSpec, picture, Sprite, tween } from '#engine';
import { animals, headPicture, type Mood } from '#puppet';
import { blue, coral, ink, leaf, lilac, paint, painting, papered, pink, square, wood } from '#scenery';

const { block, bothSides, cycle, dome, edged, line, outlined, polygon, times } = paint;
const SIDE = 6;
const TIGER = 22;
const FURS: Color[] = ['#FF9A3C', '#FFB02E', '#C9C4CC', '#F59A4A', '#FFE2B8', '#FF9A3C', '#D98B4F'];
const MOODS: Mood[] = ['standard', 'happy', 'yum', 'standard', 'chew'];

const EMPTY_BOWL = -68;

const seat = (i: number) => ({ x: ((i % SIDE) - 2.5) * 118, y: 335 - Math.floor(i / SIDE) * 146 });
export const TIGER_SEAT = seat(TIGER);
const catFace = (i: number, mood: Mood) => headPicture({ ...animals.cat, fur: cycle(FURS, i * 3) }, mood);

/** A paper ear; its lower edge follows the tiger's skull. */
const EAR = [12, 45, 25, 57, 43, 66, 50, 52, 51, 36, 46, 8, 44, 18, 34, 33, 20, 42];

/** Six shelves of cats at their bowls. One is a tiger in paper ears. */
export function catCanteen(button: (isTiger: boolean) => PartSpec[] = () => []) {
  const ears = bothSides([polygon(animals.tiger.fur, ...EAR), line(ink, 3.5, ...EAR, ...EAR.slice(0, 2))]);
  const guests = times(SIDE * SIDE, i => {
    const isTiger = i === TIGER;
    // a raised bowl hides the tiger's white muzzle
    const isDrinking = i % 7 === TIGER % 7;
    const face = isTiger ? headPicture(animals.tiger) : catFace(i, cycle(MOODS, i * 2 + Math.floor(i / 7)));
    return node(
      isTiger ? 'tiger' : `cat ${i}`,
      { ...seat(i), width: 116, height: 140 },
      painting('body', { y: -64 }, outlined(dome(0, 0, 84, 56, isTiger ? animals.tiger.fur : cycle(FURS, i * 3)))),
      picture('head', face, square(0, 10, 116)),
      ...(isTiger ? [painting('paper ears', {}, [ears, bothSides(polygon('#FF8687', 28, 44, 40, 57, 44, 32))])] : []),
      painting(
        'bowl',
        { y: isDrinking ? -36 : EMPTY_BOWL },
        outlined(polygon(cycle([blue, coral, leaf, lilac, pink], i), -34, 0, 34, 0, 26, 22, -26, 22)),
      ),
      ...button(isTiger),
    );
  });
  const shelves = painting(
    'shelves',
    {},
    times(SIDE, i => edged(block(0, seat(i * SIDE).y - 84, 730, 18, wood, 8))),
  );
  return [papered({ variant: 9, horizon: -480 }), shelves, node('guests', {}, ...guests)];
}

export function showMood(cat: Node, mood: Mood) {
  cat.child('head')!.get(Sprite)!.picture = catFace(Number(cat.name.split(' ')[1]), mood);
}

/** The paper ears drop, the tiger blushes, and every cat jumps with fright. */
export function unmaskTiger(guests: Node) {
  const tiger = guests.child('tiger')!;
  for (const cat of guests.children.filter(guest => guest !== tiger)) {
    showMood(cat, 'afraid');
    tween(cat.child('head')!).jump(0.3, { x: 0, y: 0 }, 22);
  }
  tiger.zIndex = 1;
  tiger.child('head')!.get(Sprite)!.picture = headPicture(animals.tiger, 'blush');
  tween(tiger.child('head')!).to(0.25, { scale: 1.35 });
  tween(tiger.child('bowl')!).to(0.25, { y: EMPTY_BOWL });
  tween(tiger.child('paper ears')!).by(0.6, { x: 70, y: 110, angle: -120, opacity: -255 });
}
