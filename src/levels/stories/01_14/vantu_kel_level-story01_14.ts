/*
 * Runs a stage in which two frosted panes are wiped clear to win. The frost is locked on load and
 * on reset; the stage's init starts the wiping, and each finished pane reports to checkResult,
 * which wins at the last one. In the story that follows, the two behind the glass notice who is
 * outside, and a bowl comes down on a string.
 */
import { type Node, needsAll, smooth } from '#engine';
import { guideHand } from '#scenery';
import { rub } from '#solving';
import { cast, inTurn, moves, sound, story, together, vantu_kel_level_storytemp, wait } from '#story';
import { Daub } from '#wipe';
import { bowl, daubs, HOIST, hotpotHouse, string } from './hotpotHouse';

/** Working late: the printer bubbles behind two frosted windows. */
export class vantu_kel_level_story01_14 extends vantu_kel_level_storytemp {
  GameUI01_14_01!: Node;
  daubs = needsAll(Daub);

  /** How many windows are clear. */
  private daubNum = 0;

  override onLoad() {
    super.onLoad();
    this.resetView();
  }

  override resetView() {
    for (const frost of this.daubs) frost.canDraw = false;
  }

  initEventGame01_14_01() {
    // A replay must count from 0, and resetView leaves the count alone.
    this.daubNum = 0;
    for (const frost of this.daubs) this.wipe(frost, 0.6, () => this.checkResult());
  }

  private checkResult() {
    // Compares with the list's length, so the panes may be finished in either order. It relies on
    // one call for each pane.
    if (++this.daubNum === this.daubs.length) this.winStage({ panel: 'fades' });
  }
}

const [minnow, fibs, swipe] = cast('minnow', 'fibs', 'swipe');

/**
 * Fibs and Swipe are passed into the house, so their positions are relative to the windows: at y
 * about -300 their feet lie below the pane's edge at -150, where the mask hides them. In the
 * ending, string and bowl share the time 0.7 and the same easing; otherwise the bowl would part
 * from the string's end.
 */
export default story(vantu_kel_level_story01_14, {
  cast: [minnow, fibs, swipe],
  own: { daubs },
  props: daubs,
  front: [string, bowl],
  imgRight: [],
  stages: {
    '01_14_01': {
      from: 0,
      scene: hotpotHouse(fibs.node, swipe.node),
      there: [
        sound('phone'),
        minnow.at(-185, -480, { skin: 'dayi', size: 0.76 }),
        fibs.at(12, -310, { looks: 'left', size: 0.82 }),
        swipe.at(26, -300, { looks: 'left', size: 0.82 }),
      ],
      before: [
        minnow.hands('phone', 'stand'),
        fibs.hands('chopsticks', 'phone'),
        swipe.hands('chopsticks', 'stand'),
        wait(0.4),
        fibs.says(1072),
        minnow.says(1073, 'think', { below: true }),
      ],
      aside: fibs.says(1074),
      asks: '滑动擦除',
      guides: [guideHand('guide', { x: -220, y: 150 }, [130, -100])],
      after: [
        sound('gasp'),
        together(fibs.feels('surprise'), swipe.feels('surprise')),
        minnow.hands('wave', 'stand'),
        together(
          minnow.says(1075, 'laugh', { below: true }),
          inTurn(wait(1.4), fibs.feels('blush'), swipe.feels('whistle')),
        ),
        together(fibs.feels('happy'), swipe.feels('happy')),
        together(
          moves(string, { scaleY: 1 }, 0.7, smooth),
          moves(bowl, { y: HOIST.y - HOIST.drop }, 0.7, smooth),
          moves(bowl, { scale: 1 }, 0.2),
        ),
        minnow.hands('chopsticks', 'stand'),
        minnow.feels('love'),
        sound('munching'),
        wait(1.4),
      ],
    },
  },
});

export const solve = { 1: [rub('daub0'), rub('daub1')] };
