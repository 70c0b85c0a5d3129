/*
 * Runs a single puzzle: the player pulls a folded barrier across the road, after which the car
 * bumps into it and the ducks cross. The class keeps the barrier's strip and box together and wins
 * when the box nears its end. Below it, the movements of car, wheels and ducks are put together
 * from small steps, which the stage's after list plays. The ducks walk their way in two parts, so
 * the second call to waddle has to continue where the first stopped.
 */
import {
  audio,
  backOut,
  clamp,
  cubicIn,
  sound as effect,
  type Node,
  node,
  type Point,
  quintOut,
  type Sound,
  smooth,
} from '#engine';
import { follow } from '#gestures';
import { rightMark } from '#level';
import { groundShadow, guideHand } from '#scenery';
import { drag } from '#solving';
import {
  call,
  cast,
  hides,
  inTurn,
  moves,
  sound,
  story,
  together,
  vantu_kel_level_storytemp,
  voice,
  wait,
} from '#story';
import { DRIVING, pedalCar } from '../sets/pedalCar';
import { BARRIER_X, barrier, ducks, pullBox, QUEUE, road, rush, strip, wheels, ZEBRA_X } from './crossing';

/** The box's y while the barrier is folded up. */
const CLOSED = -45;
/** This near to its end the box snaps in. */
const SNAP = 20;
const NO_BRAKES = 1226;
const QUACK = 1228;

/** A family of ducks wants to cross. A pedal car without brakes does not want to wait. */
export class vantu_kel_level_story01_34 extends vantu_kel_level_storytemp {
  GameUI01_34_01!: Node;
  g1_thorn!: Node;
  g1_thornBox!: Node;
  bounceSound!: Sound;
  ducks!: Node[];
  private g1_thornBoxEndPos: Point = { x: 0, y: 0 };

  override onLoad() {
    super.onLoad();
    // Read while the barrier is still as built, pulled right out, so this is the end of the pull
    // at y -400. Folding it up first would lose that value.
    this.g1_thornBoxEndPos = this.g1_thornBox.position;
  }

  override resetView() {
    this.placeBox(CLOSED);
  }

  initEventGame01_34_01() {
    const { g1_thorn: strip, g1_thornBox: box } = this;
    const end = this.g1_thornBoxEndPos.y;
    for (const duck of this.ducks) this.remark(duck, QUACK);
    this.remark(this.storyGame.roles[1]!, NO_BRAKES);
    this.touch(box, {
      move: touch => {
        // A pull down gives a negative change in y, so subtracting it lengthens the strip: with
        // the box at -145 the strip is 145 long.
        strip.height -= follow(box, touch, { axis: 'y', y: [end, CLOSED] }).y;
        if (box.y >= end + SNAP) return;
        // Once the box is below -380, the rest of the way is made up here, so that box and strip
        // end exactly at full length.
        this.placeBox(end);
        this.stopListening(box);
        this.winWithMark();
      },
    });
  }

  /**
   * Moves the box to a height within its way and gives the strip the matching length. Folding up
   * from the built state: 400 + (-400 + 45) = 45.
   */
  private placeBox(y: number) {
    const to = clamp(y, this.g1_thornBoxEndPos.y, CLOSED);
    this.g1_thorn.height += this.g1_thornBox.y - to;
    this.g1_thornBox.y = to;
  }

  playBounce() {
    audio.effect(this.bounceSound);
  }
}

const [minnow, fibs] = cast('minnow', 'fibs');

/**
 * The driver goes into the chassis and so tilts and drops with it, while the shadow belongs to the
 * car and stays level. As rush comes after the wheels, it covers them until it is hidden.
 */
const chassis = pedalCar({ y: 46 }, fibs.node, ...wheels, rush);
const car = node('car', { x: 720, y: -345 }, groundShadow(0, 0, 320), chassis);

/** The ducks' way: along the pavement, over the crossing, and along the other pavement. */
const WAY = [
  ...[...QUEUE].reverse(),
  { x: ZEBRA_X, y: -270 },
  { x: ZEBRA_X + 50, y: -365 },
  { x: ZEBRA_X - 40, y: -500 },
  ...[-130, -20, 100].map(x => ({ x, y: -520 })),
];
/**
 * The first argument must be the number of steps already walked, since a duck's next spot is
 * counted from it. With 0 the mother (i = 0) takes spots 4 to 6 of WAY and the last duckling 1 to
 * 3; with 3 the mother takes 7 to 9, the end of WAY.
 */
const waddle = (done: number, steps: number) =>
  together(
    ...ducks.map((duck, i) => {
      const next = QUEUE.length - i + done;
      return inTurn(...WAY.slice(next, next + steps).map(spot => moves(duck, spot, 0.4)));
    }),
  );
/**
 * The car drives to the left, so the wheel at -AXLE is the front one.
 */
const [frontWheel, rearWheel] = wheels;
/** One wheel rolls home alone, the other becomes his hat. */
const fallsApart = together(
  moves(chassis, { y: 12 }, 0.2, cubicIn),
  moves(rearWheel, { x: 620, y: 34, angle: -900 }, 1.2),
  inTurn(
    moves(frontWheel, { x: -20, y: 430 }, 0.35, quintOut),
    moves(frontWheel, { x: 20, y: 358, scaleX: 1.3, scaleY: 0.45 }, 0.25, cubicIn),
    sound('bonk'),
  ),
);
const lastDuckling = ducks.at(-1)!;
const bows = together(
  ...ducks.map(duck =>
    inTurn(moves(duck, { angle: -28 }, 0.25, smooth), wait(0.3), moves(duck, { angle: 0 }, 0.25, smooth)),
  ),
);

/**
 * The ducks are added in reverse, so the mother lies over her ducklings. In after, the car falls
 * apart 0.4 seconds into the rebound, when the chassis has swung back to 0.
 */
export default story(vantu_kel_level_story01_34, {
  cast: [minnow, fibs],
  own: { g1_thorn: strip, g1_thornBox: pullBox, bounceSound: effect('boing'), ducks },
  imgRight: [rightMark({ x: 150, y: 250 })],
  stages: {
    '01_34_01': {
      from: 0,
      scene: node('crossing', {}, road, minnow.node, barrier, car, ...[...ducks].reverse()),
      there: [minnow.at(-262, 15, { size: 0.62, feels: 'happy' }), fibs.at(...DRIVING), fibs.hands('water')],
      before: [
        sound('carDoorOpens'),
        together(moves(car, { x: 215 }, 0.7, backOut), minnow.feels('surprise'), fibs.feels('afraid')),
        fibs.says(NO_BRAKES),
        minnow.hands('point', 'hips'),
        minnow.says(1227, 'cross'),
      ],
      asks: '拉开路障器',
      isRiddle: true,
      guides: [guideHand('guide', { x: BARRIER_X, y: CLOSED }, [0, -355])],
      after: [
        moves(car, { x: BARRIER_X + 170 }, 0.12),
        call('playBounce'),
        together(moves(strip, { scaleX: 0.5 }, 0.08), moves(chassis, { angle: 14 }, 0.08), hides(rush)),
        together(
          moves(strip, { scaleX: 1 }, 0.4, backOut),
          moves(chassis, { angle: 0 }, 0.4, backOut),
          moves(car, { x: 205 }, 0.4, backOut),
          fibs.feels('dizzy'),
          fibs.hands('stand'),
          minnow.hands('hips'),
          minnow.feels('happy'),
          waddle(0, 3),
          inTurn(wait(0.4), fallsApart),
        ),
        together(...ducks.map(duck => moves(duck, { scaleX: -1 }))),
        together(voice(QUACK, lastDuckling), bows),
        fibs.feels('blush'),
        together(minnow.says(1229, 'sly'), waddle(3, 3)),
      ],
    },
  },
});

/**
 * The pull aims at -405 and is held at -400, well past the snap point of -380.
 */
export const solve = { 1: [drag('box', { by: [0, -360] })] };
/** Half-way only. */
export const wrong = { 1: [drag('box', { by: [0, -150] })] };
