/*
 * Two clues, a card and a trail of flour, point to one of three callers, and C, the baker, is the
 * answer. The class only adds a log line, so the play itself comes from `ClueHunt` and is steered
 * by the fields given to `level`. The clue zones are nodes apart from the pictures they cover, so
 * the two have to be moved together.
 */
import { node, pic, picture } from '#engine';
import { endsUp } from '#finale';
import { level, rightMark, SLOW_WIN } from '#level';
import { type FriendLook, friend } from '#puppet';
import { papered, shadowed, square, standingAt, swaying } from '#scenery';
import { tap, wait } from '#solving';
import { LogUtils } from '../../../frame/log/LogUtils';
import { lettered } from './Answer';
import { lines } from './CaseLevel';
import { ClueHunt, clue } from './ClueHunt';
import { clueCounter, evidenceTip, note } from './evidence';

export class vantu_kel_level_78 extends ClueHunt {
  /**
   * The call to `super` has to stay, or the inherited closing of the case would be lost.
   */
  protected override closeCase() {
    LogUtils.log('成功');
    super.closeCase();
  }
}

/**
 * All callers share one height and size, so only x sets them apart. The default ending is
 * surprise, which the baker replaces with a blush.
 */
const caller = (name: string, x: number, look: FriendLook, ending = endsUp('surprise')) =>
  friend(name, look, { x, y: -395, size: 290 }, ending);
const postman = caller('postman', -245, { animal: 'horse', wears: 'guard', holds: pic('envelope') });
const gardener = caller('gardener', -10, { animal: 'hedgehog', wears: 'gardener', holds: pic('tulip') });
const baker = caller(
  'baker',
  245,
  { animal: 'panda', wears: 'baker', holds: pic('baguette-bread'), looks: 'left' },
  endsUp('blush'),
);
/**
 * The letters are what the rest of the level refers to: `rightOption` and the taps in `solve` and
 * `wrong` must change if the callers swap keys.
 */
const optionRootNode = lettered({ A: postman, B: gardener, C: baker }, { y: -435, reach: 340 });
const clues = node(
  'clues',
  {},
  clue('card', square(40, 110, 140), note('面粉指印', { x: 0, y: 90, width: 230 })),
  clue('trail', { x: 105, y: -160, width: 170, height: 320 }, note('一路面粉', { x: -190, y: 105, width: 250 })),
);
/**
 * The total follows the children of `clues`, here 2. A new clue is counted by itself but has to be
 * added to `circleAll` by hand.
 */
const { count, plate } = clueCounter(clues.children.length, { x: 275, y: 394 });
const tipNode = evidenceTip(-290);

const { fields, bubbles } = lines({
  opening: [
    ['门口有一束花！', { x: -250, y: 270, width: 400 }],
    ['可是没留名字。', { x: 260, y: 217 }],
  ],
  punchLine: ['花是我送的，面粉算赠品。', { x: 245, y: -45, width: 360 }],
});

/**
 * `winTimes` is passed as a field here, where other levels override it in their class.
 */
export default level(
  vantu_kel_level_78,
  '花是谁送的？',
  { ...fields, clues, amountLabel: count, optionRootNode, tipNode, rightOption: 'C', winTimes: SLOW_WIN },
  papered({ variant: 2, tone: 'peach', horizon: 30, floor: '#B9AFA6' }),
  picture('door', 'front-door', { x: -60, y: 10, anchorY: 0 }),
  picture('flour', 'flour-trail', { x: 100, y: -190 }),
  friend(
    'lady',
    { animal: 'deer', wears: 'sundress', accessory: 'lashes', feels: 'amazed', hands: 'cheeks' },
    { x: -250, y: -15, size: 300 },
    endsUp('love', 'jump'),
  ),
  friend(
    'sister',
    { animal: 'deer', wears: 'dungarees', does: 'think', looks: 'left' },
    { x: 260, y: 0, size: 230 },
    endsUp('laugh'),
  ),
  ...shadowed(picture('bouquet', 'bouquet', standingAt(-75, -5, 200))),
  picture('gift card', 'floury-card', { x: 40, y: 110 }, swaying(6)),
  postman,
  gardener,
  baker,
  optionRootNode,
  clues,
  plate,
  ...bubbles,
  tipNode,
  rightMark(square(160, -420, 120)),
);

/**
 * Both runs circle every clue first, so they differ only in the letter that is picked.
 */
const circleAll = [tap('card'), tap('trail'), wait(0.5)];
export const solve = [circleAll, tap('C')];
export const wrong = [circleAll, tap('B')];
