/*
 * Lets the player drag `bun` to `minnow` in a queue of three and swaps the two when the drop is
 * close enough. `initEventGame01_20_01` notes where everybody stands, leaves the drag to `bring`
 * and reacts through its callbacks. The story below places the same roles, and its closing clip
 * relies on the swap: by then `FIRST` is where `minnow` stands and `LAST` is where `bun` stands,
 * so the two halves of the cake fly to those places.
 */
import { ClipPlayer, type Node, type NodeSpec, node, type Place, type Point, point, smooth } from '#engine';
import { rightMark } from '#level';
import { glow, guideHand } from '#scenery';
import { drag } from '#solving';
import { cast, inTurn, moves, sound, story, together, vantu_kel_level_storytemp, wait } from '#story';
import { headHalf, nightMarket, parsley, tailHalf } from './stall';

/**
 * Must stay below 170, the distance between neighbours in the queue. A drop at `oink`'s place, x
 * -102, is 170 from `minnow` at -272 and therefore misses.
 */
const REACH = 130;
const PAVEMENT: [number, number] = [-370, -166];

/** One fish cake is left, three are in the queue, and Minnow is last. */
export class vantu_kel_level_story01_20 extends vantu_kel_level_storytemp {
  GameUI01_20_01!: Node;
  guide!: Node;
  private g1_roleStartPos: Point[] = [];

  override resetView() {
    this.stopListening(...this.storyGame.roles);
  }

  initEventGame01_20_01() {
    const { guide, storyGame } = this;
    const [minnow, oink, bun] = storyGame.roles as [Node, Node, Node];
    guide.active = true;
    // Taken before the drag moves anybody. The order is that of the cast: index 0 is `minnow`'s
    // place, index 2 is `bun`'s.
    this.g1_roleStartPos = storyGame.roles.map(role => role.position);
    this.remark(minnow, 1390);
    this.remark(oink, 1391);
    this.bring(bun, {
      y: PAVEMENT,
      start: () => {
        guide.active = false;
        storyGame.runAnim('role1', 'anim_face_surprise_101');
      },
      // Height counts as well as x: straight above `minnow`, whose feet are at -365, a drop at
      // -166 is 199 away and misses.
      isThere: () => point.distance(bun.position, minnow.position) < REACH,
      missed: () => {
        storyGame.runAnim('role1', 'anim_face_cry_101');
        // `start` has hidden the hand, so a miss must show it again and restart its clip.
        guide.active = true;
        guide.get(ClipPlayer)!.play();
      },
      arrived: () => {
        // Both places come from the saved list, because `bun`'s own position is now wherever the
        // drop left it.
        minnow.position = this.g1_roleStartPos[2]!;
        bun.position = this.g1_roleStartPos[0]!;
        // The opening clip turned `bun` to the left; a positive scale faces right again without
        // changing the size.
        bun.scaleX = Math.abs(bun.scaleX);
        this.GameUI01_20_01.active = false;
        storyGame.runAnim('role1', 'anim_face_amazed_101');
        storyGame.runAnim('role2', 'anim_action_stomp_107', 'anim_face_angry_107');
        storyGame.say(1119, oink);
        this.winStage({ markAfter: 0, resumeAfter: 1.5 });
      },
    });
  }
}

const [minnow, oink, bun] = cast('minnow', 'oink', 'bun');

const GROUND = -365;
const [LAST, SECOND, FIRST] = [-272, -102, 68];
const QUEUING = { size: 0.76, looks: 'right' } as const;
const PAWS = GROUND + 175;
/**
 * The last pair is an offset, not a target: -272 - 68 = -340 takes the hand from `bun`'s place to
 * `minnow`'s.
 */
const guide = guideHand('guide', { x: FIRST, y: -190 }, [LAST - FIRST, 0]);

/** Throws a thing over Boss Oink's hat. */
const overHisHat = (thing: NodeSpec, to: Place) =>
  inTurn(moves(thing, { x: SECOND, y: 190, angle: 180 }, 0.35), moves(thing, { ...to, angle: 360 }, 0.35));

export default story(vantu_kel_level_story01_20, {
  cast: [minnow, oink, bun],
  front: [headHalf, tailHalf, parsley],
  own: { guide },
  imgRight: [rightMark({ y: 370 })],
  stages: {
    '01_20_01': {
      from: 0,
      scene: node('queue', {}, nightMarket, minnow.node, oink.node, glow(bun.node), bun.node),
      there: [
        minnow.at(LAST, GROUND, { ...QUEUING, feels: 'sad' }),
        oink.at(SECOND, GROUND + 10, { ...QUEUING, feels: 'yum' }),
        bun.at(FIRST, GROUND, QUEUING),
      ],
      before: [wait(0.4), minnow.says(1117), bun.turnsTo('left'), bun.says(1118, 'blush')],
      asks: '拖动角色',
      guides: [guide],
      after: [
        together(oink.does('stand'), oink.feels('cross'), oink.turnsTo('left'), minnow.hands('hold')),
        together(
          bun.says(1120, 'proud'),
          ...[headHalf, tailHalf].map(half => moves(half, { x: FIRST, y: PAWS }, 0.6, smooth)),
        ),
        together(sound('rip'), minnow.turnsTo('left'), oink.feels('amazed'), bun.hands('hold')),
        together(
          minnow.says(1121, 'happy'),
          moves(tailHalf, { x: FIRST - 35 }, 0.2),
          inTurn(
            overHisHat(headHalf, { x: LAST + 38, y: PAWS }),
            together(bun.feels('love'), oink.hands('hold')),
            moves(parsley, { x: SECOND, y: PAWS + 15, angle: 0 }, 0.5, smooth),
            together(oink.feels('cry'), sound('munching')),
            wait(1.5),
          ),
        ),
      ],
    },
  },
});

export const solve = { 1: [drag('role3', { to: 'role1' })] };
export const wrong = { 1: [drag('role3', { to: 'role2' })] };
