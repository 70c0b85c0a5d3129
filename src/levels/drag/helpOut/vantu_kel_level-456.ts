/*
 * The player drags a paper roll to a point on an elephant's trunk, and one successful drop
 * finishes the level. The scene pieces are built as constants under the class, and the `level`
 * call binds some of them to its fields. Until the drop lands, a timer makes the elephant sneeze
 * and background taps go to `onClickBg` as wrong moves. The hit leads to `wrapUp`, which starts
 * the `wrapping` clip and reports the success.
 */
import {
  audio,
  bounceOut,
  burst,
  ClipPlayer,
  clip,
  evenly,
  type Node,
  needs,
  node,
  part,
  pic,
  picture,
  Sprite,
  sound,
  type Touch,
  track,
} from '#engine';
import { clicks } from '#gestures';
import { level, rightMark } from '#level';
import { animals, Friend, friend, trunklessHead } from '#puppet';
import { bedroom, blue, glow, groundShadow, paint, painting, standingAt, WINDOW, white, wood } from '#scenery';
import { drag, tap } from '#solving';
import { gameBase, HelpLevel } from './HelpLevel';

const AT_TRUNK = 200;
const SNEEZE_EVERY = 4;

/** A cold in a very long nose. It takes the whole roll. */
export class vantu_kel_level_456 extends HelpLevel {
  paperNode!: Node;
  /** The middle of the trunk. */
  boy!: Node;
  patient = needs(Friend);

  override onLoad() {
    // The timer is not cancelled in this class. The `takesMoves` check turns a tick into nothing
    // once moves are no longer accepted.
    this.every(SNEEZE_EVERY, () => this.takesMoves() && this.patient.act('sneeze'));
    this.pickUp(this.paperNode, { target: this.boy, within: AT_TRUNK, home: 0.2, hit: () => this.wrapUp() });
  }

  onClickBg(touch: Touch) {
    this.wrongTapAt(touch);
  }

  /**
   * The `ClipPlayer` must be on the level's own node, where the `level` call puts it. Without that
   * part the first line would throw before `gameRight` is reached.
   */
  private wrapUp() {
    this.node.get(ClipPlayer)!.play();
    this.patient.feel('happy').act('stand');
    audio.effect(sound('honk'));
    burst(this.node, 'stars', this.boy.position);
    this.gameBase.gameRight(1);
    this.paperNode.active = false;
  }
}

const { block, disc, edged, merged, outlined, oval } = paint;
const elephant = friend(
  'elephant',
  {
    animal: { ...animals.elephant, name: 'trunkless elephant', draw: trunklessHead },
    wears: 'pyjamas',
    color: blue,
    hat: 'nightcap',
    feels: 'cold',
    reacts: true,
    carries: { face: picture('trunk', 'sniffly-trunk', { x: 150, y: -130 }) },
  },
  { x: -120, y: -380, size: 640 },
);
const trunk = node('trunk middle', { x: 20, y: 10 });
const roll = picture('paper', 'roll-of-paper', standingAt(240, -460, 180));
const tissues = painting(
  'used tissues',
  { y: -420 },
  [
    [-310, 0],
    [-260, -36],
    [-300, 40],
    [10, -30],
    [60, 6],
  ].map(([x = 0, y = 0]) =>
    merged(disc(x - 12, y, 34, white), disc(x + 12, y + 2, 32, white), disc(x, y + 16, 30, white)),
  ),
);
const shelf = painting(
  'shelf',
  { x: 225, y: 230 },
  edged(block(0, 0, 260, 18, wood, 6)),
  picture('burger', 'hamburger-plain', standingAt(-64, 16, 100)),
  picture('trumpet', 'trumpet-plain', standingAt(60, 16, 110)),
);
const tube = painting(
  'empty tube',
  { x: 230, opacity: 0 },
  outlined(block(0, 0, 110, 50, '#D9A566', 10), oval(50, 25, 24, 50, '#8C6A5A')),
);
/**
 * Tracks find their targets by node name, so renaming the elephant, its carried `trunk` picture or
 * the tube breaks the clip. The tube is opaque after 0.1 of its 0.8 fall.
 */
const wrapping = clip('wrapping', {
  tracks: [
    track('elephant/trunk', Sprite, { picture: [[0, pic('sniffly-trunk-wrapped')]] }),
    track('empty tube', evenly(0.8, { y: [-40, -460] }, bounceOut)),
    track('empty tube', evenly(0.1, { opacity: [0, 255] })),
  ],
});

export default level(
  vantu_kel_level_456,
  '小象感冒了，它需要什么？',
  { gameBase, paperNode: roll, boy: trunk, patient: elephant },
  gameBase,
  part(ClipPlayer, { clips: [wrapping] }),
  bedroom({ variant: 6, bare: true, tone: 'mint' }),
  node('background', WINDOW, clicks(vantu_kel_level_456, 'onClickBg')),
  shelf,
  elephant,
  trunk,
  tissues,
  groundShadow(240, -458, 150),
  tube,
  glow(roll),
  roll,
  rightMark({ x: 230, y: -220 }),
);

export const solve = [drag('paper', { to: 'trunk middle' })];
export const wrong = [tap('burger')];
