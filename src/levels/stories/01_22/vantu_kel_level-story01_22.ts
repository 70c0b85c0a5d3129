/*
 * Lets the player slide a long street to the left until the far end of a thread comes into view.
 * `bg` carries the whole street with everybody in it, and the stage moves nothing else.
 * `initEventGame01_22_01` puts a slider on `bg`; once it is near `bgWEposX` the win is decided,
 * `bg` glides to the exact place and the closing clip takes over. The clip swaps the loose thread
 * for a taut one and calls `slurp` for its sound.
 */
import { audio, type Node, node, type Point, type Sound, shape, smooth, sound as soundFile, tween } from '#engine';
import { slider } from '#gestures';
import { rightMark, wrongMark } from '#level';
import { guideHand } from '#scenery';
import { drag } from '#solving';
import { call, cast, hides, inTurn, moves, shows, story, together, vantu_kel_level_storytemp, wait } from '#story';
import { looseThread, MOUTH, PAW, streetOfTheThread, WOOL } from './thread';

/**
 * `bg` starts 2100 - 1300 = 800 from its goal, so a hit takes more than 650 of sliding.
 */
const REACH = 150;

/** True love waits at the other end of the red thread, says Radish. The thread is being eaten. */
export class vantu_kel_level_story01_22 extends vantu_kel_level_storytemp {
  GameUI01_22_01!: Node;
  bg!: Node;
  slurpSound!: Sound;
  private bgStartPos!: Point;
  private readonly bgWEposX = 1300;

  override onLoad() {
    super.onLoad();
    // Kept from before the first slide, because it is the right end of the slider's range.
    this.bgStartPos = this.bg.position;
  }

  initEventGame01_22_01() {
    const { bg, bgWEposX } = this;
    // Removes what an earlier run attached, so that sliders do not pile up on `bg`.
    this.stopListening(bg);
    slider(this, bg, {
      axis: 'x',
      range: [bgWEposX, this.bgStartPos.x],
      fits: () => Math.abs(bg.x - bgWEposX) < REACH,
      hit: () => {
        // Decided before the glide, while `winStage` waits for its end: the closing clip's places
        // fit a street that rests at 1300.
        this.decideWin();
        tween(bg)
          .to(0.3, { x: bgWEposX })
          .call(() => this.winStage({ markAfter: 0, resumeAfter: 1 }));
      },
    });
  }

  /** Called by the clip. */
  slurp() {
    audio.effect(this.slurpSound);
  }
}

const [minnow, radish, curly] = cast('minnow', 'radish', 'curly');

const START_X = 2100;
const SIZE = 0.8;
/** From Minnow's feet to her raised paw. */
const ARM = { x: 98, y: 308 };
const OFF_SCREEN = 330;
const BESIDE_CURLY = 680;
/**
 * From the paw at 330 + 98 = 428 to the mouth at 890 makes 462. The thread hangs by its right end,
 * so a smaller `scaleX` draws in the paw's end alone: with Minnow at 680 the clip needs 112 / 462,
 * about 0.24.
 */
const TAUT = MOUTH.x - OFF_SCREEN - ARM.x;
const tautThread = shape(
  'taut thread',
  { ...MOUTH, width: TAUT, height: 11, anchorX: 1, active: false },
  { fill: WOOL, radius: 5 },
);

// everybody stands in the street and slides with it; x 0 is the middle of the first picture
const street = node(
  'street',
  { x: -START_X },
  ...streetOfTheThread,
  radish.node,
  minnow.node,
  curly.node,
  looseThread,
  tautThread,
);
/**
 * The street's -2100 cancels this 2100 at the start. With `bg` at 1300 everything appears 800
 * further left, and the mouth moves from 890 to 90.
 */
const bg = node('bg', { x: START_X, width: 5400, height: 1900 }, street);

export default story(vantu_kel_level_story01_22, {
  cast: [minnow, radish, curly],
  own: { bg, slurpSound: soundFile('slurp-2') },
  imgRight: [rightMark({ y: 260 })],
  imgWrongs: [wrongMark()],
  stages: {
    '01_22_01': {
      from: 0,
      scene: node('long street', {}, bg),
      there: [
        minnow.at(PAW.x - ARM.x, PAW.y - ARM.y, { size: SIZE }),
        minnow.hands('raise', 'stand'),
        radish.at(170, -340, { size: SIZE, looks: 'right', does: 'point' }),
        curly.at(MOUTH.x, -420, { size: SIZE, feels: 'chew' }),
      ],
      before: [wait(0.3), radish.says(1126, 'love'), minnow.says(1127, 'amazed')],
      asks: '滑动场景',
      guides: [guideHand('guide', { x: 250, y: 180 }, [-480, 0])],
      after: [
        together(hides(looseThread), shows(tautThread), call('slurp'), curly.feels('kiss')),
        together(minnow.moves({ x: OFF_SCREEN }, 0), minnow.feels('love')),
        together(
          minnow.moves({ x: BESIDE_CURLY }, 0.8),
          moves(tautThread, { scaleX: (MOUTH.x - BESIDE_CURLY - ARM.x) / TAUT }, 0.8),
        ),
        together(call('slurp'), minnow.feels('surprise'), moves(tautThread, { scaleX: 0, angle: 50 }, 0.3, smooth)),
        together(curly.says(1128, 'yum'), inTurn(wait(0.6), minnow.hands('stand'))),
        together(minnow.says(1129, 'bored'), inTurn(wait(1.6), curly.feels('love'), curly.moves({ angle: 7 }))),
      ],
    },
  },
});

const slideLeft = drag([250, 150], { by: [-450, 0] });
/**
 * One slide leaves `bg` at 1650, still 350 from the goal; the second covers the rest.
 */
export const solve = { 1: [slideLeft, slideLeft] };
