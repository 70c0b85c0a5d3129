/*
 * The player studies two clues and then chooses whom to save: the snowman is right and the penguin
 * wrong. `ClueHunt` runs the play, while the changes of the ending hang on the nodes themselves as
 * parts that hide, show or move them. The scene therefore holds both states from the start, with
 * the later one at scale 0.
 */
import { node, part, picture, shape, tween } from '#engine';
import { appearsAtEnd, endsUp, Finale, vanishesAtEnd } from '#finale';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import { breathing, ink, snow, square, white } from '#scenery';
import { tap, wait } from '#solving';
import { option } from './Answer';
import { lines } from './CaseLevel';
import { ClueHunt, clue } from './ClueHunt';
import { clueCounter, evidenceTip, note } from './evidence';

export class vantu_kel_level_81 extends ClueHunt {}

/**
 * Attached to the penguin, so `this.node` is the penguin. Read as an offset, the 120 lifts him
 * from y -335 to -215, about the height of the floe at -218.
 */
class LeapsOut extends Finale {
  play() {
    tween(this.node).jump(0.6, { x: 0, y: 120 }, 120);
  }
}

/**
 * The two pictures share one place and trade roles at the end. Vanishing sits on the outer node
 * and breathing on the inner picture, so the two effects work on different nodes.
 */
const snowman = node(
  'snowman',
  { x: -185, y: -320, width: 260, height: 440, anchorY: 0 },
  node('melting', {}, vanishesAtEnd(), picture('body', 'snowman-melting', { anchorY: 0 }, breathing(1.2))),
  picture('saved', 'snowman-in-freezer', { anchorY: 0, scale: 0 }, appearsAtEnd()),
);
// turned back, for it is mirrored with the penguin
const medal = picture('medal', '1st-place-medal', { ...square(0, 20, 150), scaleX: -1 });
const penguin = friend(
  'penguin',
  {
    animal: 'penguin',
    wears: 'sailorShirt',
    feels: 'sad',
    does: 'wave',
    looks: 'left',
    shadow: false,
    carries: { chest: medal },
  },
  { x: 195, y: -335, size: 470 },
  endsUp('blush'),
  part(LeapsOut),
);
const clues = node(
  'clues',
  {},
  clue('e0', { x: 15, y: 45, width: 130, height: 210 }, note('38 °C', { x: 0, y: -125, width: 120 })),
  clue('e1', square(195, -125, 150), note('游泳冠军', { x: -10, y: -105, width: 345 })),
);
/**
 * The options are named "0" and "1", and `rightOption` and the taps use these names, not the
 * letters A and B. The node starts inactive and has to be switched on before an answer can be
 * given.
 */
const optionRootNode = node('options', { active: false }, option('0', 'A', snowman), option('1', 'B', penguin));
const { count, plate } = clueCounter(clues.children.length, { x: 5, y: -420 });
const tipNode = evidenceTip(-300);

const { fields, bubbles } = lines({
  opening: [
    ['太阳出来了，救命！', { x: -185, y: 150, width: 320 }],
    ['我也掉水里了！', { x: 195, y: 150, shift: 30 }],
  ],
  punchLine: ['好吧，我就是想被救一次。', { x: 195, y: 245, width: 400 }],
  reply: ['关一下门，谢谢！', { x: -185, y: 150, width: 320 }],
});

/**
 * The penguin belongs between the hole and its front piece in this list, so that the front can
 * cover his lower part.
 */
export default level(
  vantu_kel_level_81,
  '该救谁？',
  { ...fields, clues, amountLabel: count, optionRootNode, tipNode, rightOption: '0' },
  snow({ variant: 0, horizon: -110 }),

  picture('thermometer', 'thermometer-post', { x: 15, y: -200, anchorY: 0 }),
  snowman,
  picture('hole', 'ice-hole', { x: 195, y: -270 }),
  shape(
    'floe',
    { x: 195, y: -218, width: 200, height: 56, scale: 0 },
    { fill: white, line: ink, radius: 28 },
    appearsAtEnd(),
  ),
  penguin,
  picture('water', 'ice-hole-front', { x: 195, y: -270 }),
  optionRootNode,
  clues,
  plate,
  ...bubbles,
  tipNode,
  rightMark(square(-270, -400, 130)),
);

const circleAll = [tap('e0'), tap('e1'), wait(0.5)];
export const solve = [circleAll, tap('0')];
export const wrong = [circleAll, tap('1')];
