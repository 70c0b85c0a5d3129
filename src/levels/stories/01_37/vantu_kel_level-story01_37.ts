/*
 * Plays the two stages of the night in the library: a search with a magnifying glass for a biscuit
 * book, then a bookcase that has to be pushed aside. The class holds the rules of play, while the
 * table handed to `story` supplies its nodes through `own` and the scenes around each game. Both
 * work on the same nodes, so what a game leaves shown or moved is what the scene after it finds.
 * Each game reports success through `winWithMark`.
 */
import { backOut, Mask, type Node, needs, node, point, smooth, type Touch, tween } from '#engine';
import { lens, roundMask } from '#lens';
import { rightMark } from '#level';
import { glow, guideHand } from '#scenery';
import { drag, pointOn } from '#solving';
import {
  cast,
  cover,
  hides,
  inTurn,
  moves,
  shows,
  sound,
  story,
  together,
  vantu_kel_level_storytemp,
  wait,
} from '#story';
import {
  biscuitBook,
  bookcase,
  CLUE,
  candle,
  draught,
  gap,
  inTheLight,
  LADDER_TOP,
  library,
  openBook,
  rail,
  SHUT,
} from './library';

/**
 * Measured from the glass's own position, so a clue 149 away counts as found and one 150 away
 * doesn't.
 */
const CLUE_REACH = 150;
/** Pushed beyond this x, the bookcase slides on by itself to `OPEN`. */
const GIVES_WAY = 600;
const OPEN = 720;

/** Every night Bun vanishes in the library. Minnow follows the crumbs. */
export class vantu_kel_level_story01_37 extends vantu_kel_level_storytemp {
  GameUI01_37_01!: Node;
  g1_magnifer!: Node;
  g1_magniferMask = needs(Mask);
  g1_magniferOffsetNode!: Node;
  g1_transistion!: Node;
  g1_magniferEndPosNode!: Node;

  GameUI01_37_02!: Node;
  g2_bookcaseNode!: Node;

  initEventGame01_37_01() {
    const { g1_magnifer: glass, g1_magniferEndPosNode: clue } = this;
    this.g1_magniferMask.enabled = true;
    this.g1_transistion.active = false;

    // The glass and the clue hang in different places, so the clue's position is turned into the
    // space in which `glass.position` is given; otherwise the distance would mean nothing.
    const target = clue.toSpaceOf(glass.parent!);
    this.search(glass, {
      pinned: [this.g1_magniferOffsetNode],
      isThere: () => point.distance(glass.position, target) < CLUE_REACH,
      arrived: () => {
        glass.active = false;
        clue.active = true;
        this.winWithMark();
      },
      missed: () => this.storyGame.say(1342, this.storyGame.roles[0]!, { below: true }),
    });
  }

  initEventGame01_37_02() {
    const { g2_bookcaseNode: shelves, storyGame } = this;
    // Speaks only if the shelves were pushed and let go too early. They stay where they were left,
    // so the next push goes on from there.
    const lift = () => {
      if (shelves.x > SHUT) storyGame.say(1343, storyGame.roles[0]!);
    };
    this.touch(shelves, { move: touch => this.push(touch), lift });
  }

  /**
   * Follows the finger up to `GIVES_WAY` and then finishes the push itself. From x 590 a step of 8
   * gives 598 and is simply added; a step of 15 would give 605, so it isn't added and the slide to
   * `OPEN` starts instead. Steps to the left are ignored.
   */
  private push({ delta }: Touch) {
    const { g2_bookcaseNode: shelves, storyGame } = this;
    if (delta.x <= 0) return;
    if (shelves.x + delta.x <= GIVES_WAY) {
      shelves.x += delta.x;
      return;
    }
    this.decideWin();
    // Without this a finger still moving would call `push` again during the slide and start a
    // second one.
    this.stopListening(shelves);
    shelves.stopTweens();
    tween(shelves)
      .to(0.2, { x: OPEN })
      .call(() => {
        storyGame.runAnim('role1', 'anim_face_amazed_101');
        storyGame.runAnim('role3', 'anim_face_afraid_104');
        storyGame.say(1250, storyGame.roles[2]!);
        this.winWithMark();
      });
  }
}

/**
 * The order counts, as the class picks speakers by index: `roles[0]` is Minnow and `roles[2]` is
 * Bun.
 */
const [minnow, radish, bun] = cast('minnow', 'radish', 'bun');

const LENS = { x: -10, y: -230 };
const LENS_RADIUS = 100;
/**
 * Shifted by the opposite of `LENS`, so that the lit room lies exactly over the dark one: -10 + 10
 * and -230 + 230 both give 0. The search pins it, so that it stays put while the glass moves.
 */
const seen = node('seen', { x: -LENS.x, y: -LENS.y }, ...inTheLight);
const hole = roundMask('hole', LENS_RADIUS, {}, seen);
const glass = lens('lens', LENS_RADIUS, LENS, hole);
const darkness = cover('darkness', '#141230', { opacity: 90 });
const biscuit = biscuitBook('biscuit', { active: false });
const radishsBook = openBook('book of Radish', { x: -285, y: -280, scale: 0.8, active: false });
const minnowsBook = openBook('book of Minnow', { x: 85, y: -300, angle: 180, active: false });

const room = node('room', {}, library, bun.node, rail, draught, darkness);
const FLOOR = -470;

/**
 * The candle is a node of its own and must keep pace with Radish: it starts 80 to the right (20
 * against -60) and arrives so (350 against 270), in the same 1.4 seconds. The second stage hides
 * darkness and candle itself, so it doesn't rely on the first having been played.
 */
export default story(vantu_kel_level_story01_37, {
  cast: [minnow, radish, bun],
  own: {
    g1_magnifer: glass,
    g1_magniferMask: hole,
    g1_magniferOffsetNode: seen,
    g1_transistion: darkness,
    g1_magniferEndPosNode: biscuit,
    g2_bookcaseNode: bookcase,
  },
  front: [gap, candle, biscuit, radishsBook, minnowsBook],
  imgRight: [rightMark({ x: -250, y: 90 })],
  stages: {
    '01_37_01': {
      from: 0,
      scene: room,
      there: [
        radish.at(-60, FLOOR, { size: 0.72, does: 'tiptoe', hands: 'holdthing' }),
        minnow.at(-480, FLOOR, { size: 0.72, does: 'tiptoe' }),
        moves(candle, { x: 20 }),
      ],
      before: [
        together(
          radish.says(1246, 'think'),
          inTurn(
            together(radish.moves({ x: 270 }, 1.4), moves(candle, { x: 350 }, 1.4), minnow.moves({ x: -260 }, 1.4)),
            together(
              radish.at(270, FLOOR, { size: 0.72, hands: 'holdthing', feels: 'think' }),
              moves(candle, { x: 195 }),
            ),
            minnow.does('sniff'),
          ),
        ),
        minnow.does('stand'),
        minnow.says(1247, 'think'),
      ],
      asks: '寻找线索',
      gesture: 'lens',
      panel: [glow(glass), glass],
      guides: [guideHand('guide', LENS, [-110, 240])],
      after: [
        shows(gap),
        together(moves(biscuit, { x: -20, y: -310, scaleX: 3, scaleY: 2.3 }, 0.6, backOut), radish.feels('surprise')),
        minnow.says(1248, 'amazed'),
        together(
          moves(biscuit, { x: -230, y: -220, scale: 0, angle: 30 }, 0.5, smooth),
          sound('munching'),
          minnow.feels('chew'),
        ),
        radish.feels('cross'),
        wait(1),
      ],
    },
    '01_37_02': {
      from: 14.51,
      scene: room,
      there: [
        hides(darkness, candle),
        shows(radishsBook, draught),
        radish.at(-265, FLOOR + 10, { size: 0.72, looks: 'left', hands: 'hold', feels: 'happy' }),
        minnow.at(-90, FLOOR, { size: 0.72, looks: 'left', does: 'sniff' }),
        bun.at(LADDER_TOP.x, LADDER_TOP.y, { size: 0.56, hands: 'holdthing', feels: 'whistle' }),
      ],
      before: [wait(0.6), minnow.says(1249, 'yum'), minnow.walksTo(280, 0.7), minnow.turnsTo('left')],
      asks: '拖动书架',
      guides: [guideHand('guide', { x: 120, y: 60 }, [240, 0])],
      after: [
        moves(bookcase, { x: OPEN }),
        together(radish.feels('think'), minnow.feels('afraid'), hides(draught)),
        wait(0.35),
        together(moves(bookcase, { x: SHUT }, 0.25), minnow.runsTo(110, 0.25)),
        together(sound('crash'), radish.turnsTo('right'), moves(radishsBook, { x: -230 })),
        together(shows(minnowsBook), minnow.hands('hold')),
        minnow.says(1251, 'sweat'),
      ],
    },
  },
});

export const solve = {
  1: [drag('lens', { to: [CLUE.x, CLUE.y] })],
  2: [drag(pointOn('bookcase', -200, 100), { by: [360, 0] })],
};
export const wrong = { 1: [drag('lens', { to: [-150, 250] })], 2: [drag('bookcase', { by: [-200, 0] })] };
