/*
 * Plays a drive in which the player's car keeps its height on the screen while the road, the other
 * cars and the light move down past it. Each frame sets the speed, checks for a finished stop,
 * moves everything, and then tests for collisions. The stop button appears when the last car has
 * been overtaken; pressing it swaps the growing speed for a fixed lower one. Touching a car or the
 * light ends in a crash, while coming near the light after braking wins.
 */
import { type Color, type Node, type Picture, type Place, picture, Sprite } from '#engine';
import { distanceBetween } from '#gestures';
import { level, rightMark } from '#level';
import { type AnimalName, animals, headPicture } from '#puppet';
import { beckoning, blue, coral, cream, leaf, lilac, paint, painting, pill, sky, square, sun, white } from '#scenery';
import { fieldIs, near, shown, tap, until, when } from '#solving';
import { LEFT, RoadLevel } from './RoadLevel';
import { roadScene } from './roadScene';

const BRAKING_SPEED = 200;
/** A braking car stops this far from the light. */
const STOP_DISTANCE = 200;
/** How many times faster than the other cars the road passes. */
const OVERTAKING = 1.2;

/** Steer round three cars, then brake for the red light. */
export class vantu_kel_level_195 extends RoadLevel {
  trafficLightNode!: Node;
  stopBtnNode!: Node;
  /** The driver's face after a crash and after the stop. */
  dizzyFace!: Picture;
  proudFace!: Picture;
  /**
   * The limits bring the player level with a lane. Cars are 110 px wide and the lanes about 158 px
   * apart, so opposite lanes clear each other, but the middle of the road does not.
   */
  limitLeft = -79.48;
  limitRight = 78.636;
  /** True once the stop has been pressed. */
  private isOver = false;

  override onLoad() {
    super.onLoad();
    this.button(this.stopBtnNode, () => {
      this.isOver = true;
      if (this.gameState === 0) this.speed = BRAKING_SPEED;
    });
  }

  override update(seconds: number) {
    const { carNode, otherCarNode, trafficLightNode } = this;
    if (this.gameState !== 0) return;
    if (!this.isOver) this.speedUp(seconds);
    else if (distanceBetween(trafficLightNode, carNode) <= STOP_DISTANCE) {
      // Returns before the collision test. Half the light and half the car make 60 + 85 = 145 px,
      // so STOP_DISTANCE must stay well above that or the car would crash while braking.
      this.showFace(this.proudFace);
      this.stopBtnNode.active = false;
      return this.arrive();
    }
    this.scroll(seconds);
    trafficLightNode.y -= this.speed * seconds;
    // The others drive too, so they fall back more slowly: at 400 px/s the road passes at 400 and
    // they at about 333.
    for (const other of otherCarNode) other.y -= (this.speed * seconds) / OVERTAKING;
    // Before the first steer currentDir is 0, which picks the right limit but makes a step of 0.
    this.driftTo(this.currentDir === LEFT ? this.limitLeft : this.limitRight, seconds);
    if ([...otherCarNode, trafficLightNode].some(other => this.touches(other))) {
      this.showFace(this.dizzyFace);
      this.crash();
    } else if (otherCarNode.every(other => other.y <= carNode.y)) this.stopBtnNode.active = true;
  }

  /**
   * Relies on the driver being the first child of the car.
   */
  private showFace(face: Picture) {
    this.carNode.child(0)!.get(Sprite)!.picture = face;
  }
}

const { block, bothSides, disc, edged, merged, outlined, peak, row, times } = paint;
/**
 * Five dashes, one per 191 px, leave a 91 px gap after the last one too, so the line runs on
 * evenly into the next tile.
 */
const TILE = 955;
const TYRE = '#5A5560';

const tree = (x: number, y: number) =>
  merged(disc(x, y, 110, '#7CC46A'), disc(x + 34, y + 30, 80, '#7CC46A'), disc(x - 30, y + 34, 76, '#7CC46A'));
const cottage = (x: number, y: number, color: Color) =>
  edged(block(x, y, 110, 80, cream), peak(x, y + 80, 140, 60, color), block(x, y, 30, 48, color));
const { fields, ground, controls } = roadScene({
  width: 340,
  height: TILE,
  verge: '#BFE39A',
  surface: '#9A9CAD',
  praiseY: 90,
  markings: [
    bothSides(block(184, -TILE / 2, 28, TILE + 2, '#E8E2D6')),
    times(5, i => block(0, (i * TILE) / 5 - TILE / 2, 12, 100, white, 6)),
    tree(-300, 260),
    tree(300, -120),
    tree(-290, -300),
    cottage(300, 180, '#F2A191'),
    cottage(-300, -80, '#9EC5E8'),
  ],
});

/** An open car from above; it drives up the screen. */
const car = (name: string, color: Color, driver: AnimalName, place: Place) =>
  painting(
    name,
    { ...place, width: 110, height: 170 },
    outlined(
      [-66, 26].map(y => bothSides(block(54, y, 20, 44, TYRE, 8))),
      block(0, -90, 108, 180, color, 34),
      block(0, -56, 80, 84, paint.darker(color, 0.35), 16),
      block(0, 26, 84, 24, sky, 10),
      bothSides(disc(30, 74, 20, cream)),
    ),
    picture('driver', headPicture(animals[driver]), square(0, -14, 92)),
  );
const player = car('my car', coral, 'fox', { y: -300 });
/**
 * The lilac car falls 2400 px to reach the player, while the road moves 2400 × 1.2 = 2880. The
 * light has then come down from 3600 to 720, which leaves 1020 px for pressing stop.
 */
const others = [
  car('taxi', sun, 'sloth', { x: -79, y: 500 }),
  car('blue car', blue, 'tortoise', { x: 79, y: 1300 }),
  car('lilac car', lilac, 'koala', { x: -79, y: 2100 }),
];
/**
 * Wider than the 340 px road, so it can't be steered round.
 */
const light = painting('traffic light', { y: 3600, width: 420, height: 120 }, [
  block(0, -84, 340, 18, white),
  outlined(
    bothSides(block(200, -60, 26, 90, '#CFDCE4', 8)),
    block(0, 4, 430, 24, '#CFDCE4', 10),
    block(0, -34, 250, 96, TYRE, 40),
  ),
  disc(-76, 14, 104, '#FF4B3E55'),
  row(3, 76, (x, i) => outlined(disc(x, 14, 64, i ? paint.darker(i === 1 ? sun : leaf, 0.7) : '#FF4B3E'))),
]);
const stop = pill(
  'stop',
  '停车',
  { x: 262, y: -250, width: 190, height: 120, active: false },
  { fill: coral },
  beckoning(),
);

export default level(
  vantu_kel_level_195,
  '安全开车，红灯要停。',
  {
    ...fields,
    carNode: player,
    otherCarNode: others,
    trafficLightNode: light,
    stopBtnNode: stop,
    dizzyFace: headPicture(animals.fox, 'dizzy'),
    proudFace: headPicture(animals.fox, 'happy'),
  },
  ...ground,
  light,
  ...others,
  player,
  stop,
  ...controls,
  rightMark({ y: 260 }),
);

/**
 * A car at y -510 is 210 px below the player, more than the 170 px length of a car, so changing
 * lanes is clear.
 */
const overtake = [
  // too close to the taxi already: wait for the next attempt
  when(near('taxi', [-79, -100], 250), until(near('taxi', [-79, 500]))),
  tap('right'),
  until(near('taxi', [-79, -510])),
  tap('left'),
  until(near('blue car', [79, -510])),
  tap('right'),
];
export const solve = [...overtake, until(shown('stop')), tap('stop'), until(fieldIs('gameState', 1))];
/**
 * Steers the same way but never brakes, so the car runs into the light.
 */
export const wrong = [...overtake, until(fieldIs('gameState', 2))];
