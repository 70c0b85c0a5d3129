/*
 * Sets up a `HeartRain` level where hearts slide off a rimless plate until drawn lines hold them.
 * The base class counts the hearts in the root's sensor and decides the win; the class here adds
 * where hearts fall, how many are needed and how the waiter cheers.
 */
import { burst, type Node, node, part, pic, random } from '#engine';
import { level, rightMark } from '#level';
import { lineSheet, parseCorners } from '#lines';
import { Body, PolygonCollider } from '#physics';
import { type FriendLook, friend } from '#puppet';
import { blue, cafe, fillBar, paint, painting, pink, white } from '#scenery';
import { stroke, wait } from '#solving';
import { container } from './kit/container';
import { HeartRain, heartPrefab } from './kit/HeartRain';

/** No new hearts come while more than these are in play. */
const MOST_IN_PLAY = 120;

/** The waiter's plate has no rim, and every heart rolls off it. */
export class vantu_kel_level_22 extends HeartRain {
  /** The waiter before and after the win. */
  face!: Node[];
  protected readonly heartsToWin = 91;

  protected initLoveBallGenerate() {
    // Hearts enter `inPlay` only when they drop, up to a second after `scatter`, so batches
    // already under way, about 25 hearts, can push the number past the limit.
    this.every(0.2, () => {
      if (this.isGame && this.hearts.inPlay.size <= MOST_IN_PLAY) this.scatter(5, 600 * random() - 300, 80);
    });
  }

  protected celebrate() {
    // Both waiters stand in the same spot from the start; the win only swaps their opacity.
    this.face[0]!.opacity = 0;
    this.face[1]!.opacity = 255;
    burst(this.node, 'stars', { x: 0, y: -200 });
  }
}

const PLATE_Y = -130;
/**
 * Highest at the middle, 40 above the ends, so hearts slide outwards; the collider's friction of 0
 * leaves nothing to hold them.
 */
const outline = parseCorners('-250,0 0,40 250,0 236,-20 0,-6 -236,-20');
const plate = node(
  'plate',
  { y: PLATE_Y },
  part(Body, { kind: 'static' }),
  part(PolygonCollider, { points: outline, friction: 0 }),
  painting('china', {}, [
    paint.outlined(paint.block(0, -26, 120, 30, white, 8), { color: white, points: outline }),
    paint.line(blue, 6, -220, -7, 0, 18, 220, -7),
  ]),
);
const waiter = (look: Partial<FriendLook>, opacity: number) =>
  friend('waiter', { animal: 'otter', wears: 'waistcoat', hands: 'spread', ...look }, { y: -475, size: 350, opacity });
const face = [waiter({ feels: 'sad' }, 255), waiter({ feels: 'love' }, 0)];
const startPosNode = node('start', { y: 560 });
const loveBallLayer = node('hearts');
const meter = fillBar('meter', { x: 320, y: -300, width: 44, height: 280 }, { fill: pink, icon: pic('red-heart') });
const { sheet, fields } = lineSheet();

export default level(
  vantu_kel_level_22,
  '别让爱心溜走。',
  { ...fields, loveBall: heartPrefab(pic('red-heart'), 46), startPosNode, loveBallLayer, face, meter },
  ...container({ y: PLATE_Y + 140, width: 500, height: 280 }),
  cafe({ variant: 4, horizon: -330 }),
  ...face,
  plate,
  startPosNode,
  loveBallLayer,
  meter,
  sheet,
  rightMark({ y: 280 }),
);

/**
 * One line at each side, from y 160 to -150, passes the plate's ends at -130 and so closes in the
 * sensor, which reaches from -130 to 150.
 */
export const solve = [stroke([-260, 160], [-225, -150]), stroke([260, 160], [225, -150]), wait(6)];
