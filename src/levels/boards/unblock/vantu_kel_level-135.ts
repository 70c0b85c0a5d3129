/*
 * Describes a sliding-block board in a classroom, set low to leave room for a blackboard above it.
 * The chalk lesson and the full marks share that blackboard: at the end the first vanishes and the
 * second appears, while the mouse rolls in at the same height. The teacher is the waiting figure
 * and comes last in `behind`, in front of the blackboard.
 */
import { node, picture } from '#engine';
import { appearsAtEnd, vanishesAtEnd } from '#finale';
import { animals, friend, headPicture } from '#puppet';
import { classroom, ink, leaf, paint, painting, remark, square, sun, water, white, wood } from '#scenery';
import { mouseBoard, slides } from './board';

const { arc, at, block, bothSides, curve, line, outlined, times } = paint;
/**
 * The lens spans x from 1 to 31, so with its mirror image the 4 px rims meet in the middle.
 */
const spectacles = bothSides(curve(ink, 4, arc(16, -4, 15, 15, 0, 360)));

/**
 * The mouse faces left, towards the chalk cat. Its eye is a line only 1 px long, which a width of
 * 9 turns into a dot.
 */
const chalkMouse = [
  curve(white, 6, [...arc(0, 0, 62, 58, 0, 150), { x: -96, y: 0 }, { x: 62, y: 0 }]),
  curve(white, 6, arc(-26, 62, 21, 23, -30, 200)),
  curve(white, 6, [...arc(62, 22, 26, 22, 270, 360), ...arc(104, 22, 16, 20, 180, 40)]),
  line(white, 9, -58, 20, -57, 20),
];
/**
 * Three dashes start at -70, -40 and -10, and the arrow head takes over at 2. The scaled mouse's
 * nose is at 130 - 96 * 0.9, about 44, clear of the tip at 22.
 */
const lesson = node(
  'lesson',
  { x: 95, y: 290 },
  picture('chalk cat', headPicture(animals.cat, 'yum'), square(-150, 0, 130)),
  painting('plan', {}, [
    times(3, i => line(sun, 7, i * 30 - 70, 0, i * 30 - 56, 0)),
    line(sun, 7, 2, 18, 22, 0, 2, -18),
    at(130, -34, chalkMouse, 0.9),
  ]),
  vanishesAtEnd(),
);
const blackboard = painting('blackboard', { x: 95, y: 186 }, [
  outlined(block(0, 0, 510, 218, wood, 16)),
  block(0, 16, 478, 186, '#3F6F5C', 8),
]);
/**
 * Starts at scale 0, so nothing shows until the end.
 */
const fullMarks = node(
  'full marks',
  { x: 0, y: 296, scale: 0 },
  picture('mark', 'hundred-points', square(0, 0, 160)),
  appearsAtEnd(),
);
const teacher = friend(
  'teacher',
  { animal: 'owl', wears: 'cardigan', hat: 'graduate', feels: 'talk', does: 'point', shadow: false },
  { x: -255, y: 30, size: 345 },
);

/** A class of cats studies how mice are caught. Their example leaves the lesson. */
export default mouseBoard({
  // biome-ignore format: a board
  rows: [
    '..caaa',
    '..cb.e',
    'MMcb.e',
    '...dh.',
    '.ggdh.',
    'ff..h.',
  ],
  backdrop: classroom({ variant: 1, bare: true, horizon: 60, tone: 'butter' }),
  y: -160,
  wall: '#C98F5A',
  floor: ['#F6E3BD', '#EFD6A6'],
  cats: {
    cushions: [sun, water, leaf],
    resting: 'think',
    last: 'surprise',
    wear: () => painting('spectacles', {}, spectacles),
  },
  // large enough to hide the whole chalk cat, which would seem to speak
  asides: [
    remark('e says', '谁在换座位？', { x: 0, y: 290, width: 262, height: 138 }, 'left'),
    remark('c says', '上课不许传老鼠！', { x: 0, y: 290, width: 262, height: 138 }, 'left'),
  ],
  waiting: teacher,
  behind: [blackboard, lesson, fullMarks, teacher],
  arrival: { from: { x: 700, y: 194 }, to: { x: 210, y: 194 }, scale: 1, hat: 'graduate' },
});

/**
 * c can only drop three cells once g has left column 3, and b can only rise once a has left column
 * 4 of the top row. With e down as well, the third row is free.
 */
export const solve = slides('e↓2 g←1 c↓3 a←3 b↑1 M→5');
