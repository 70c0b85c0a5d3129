import { label, picture, shape } from '#engine';
import { ink, white } from '#scenery';
import { head } from './traveller';
import { twoLenses } from './vantu_kel_level-32';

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

export { solve } from './vantu_kel_level-32';
