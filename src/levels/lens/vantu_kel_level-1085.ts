/*
 * Hides a honey pot, a lollipop and a long carrot on a bear in front of a diet poster, for two
 * lenses to find.
 */
import { label, picture, shape } from '#engine';
import { ink, white } from '#scenery';
import { drag } from '#solving';
import { head } from './traveller';
import { twoLenses } from './twoLenses';

export default twoLenses(
  {
    head: head('bear'),
    wears: 'quilted',
    color: '#E2574C',
    second: '#FFF3DC',
    things: ['honey-pot', 'lollipop', 'long-carrot'],
    behind: [
      shape(
        'poster',
        { x: -288, y: 50, width: 156, height: 210, angle: 4 },
        { fill: white, line: ink, radius: 12 },
        label('words', '减肥中', { y: 62 }, { size: 42 }),
        picture('salad', 'green-salad', { y: -26, width: 120, height: 120 }),
      ),
    ],
  },
  { title: '找出他的秘密。' },
);

/**
 * The long carrot gets no drag of its own: the last two drags set the lenses on x = 0, 140 px
 * apart.
 */
export const solve = [
  drag('glassBox1', { to: 'thing 1' }),
  drag('glassBox1', { to: 'thing 2' }),
  drag('glassBox1', { to: [0, -20] }),
  drag('glassBox2', { to: [0, -160] }),
];
