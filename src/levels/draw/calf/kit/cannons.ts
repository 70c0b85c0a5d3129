import {
  audio,
  box,
  burst,
  keys,
  needsAll,
  node,
  once,
  type Point,
  picture,
  point,
  Skeletal,
  Skeleton,
  skeletal,
} from '#engine';
import type { Corner } from '#lines';
import { Body, physics } from '#physics';
import { Friend, friend } from '#puppet';
import { groundShadow, ink, paint, painting, sun, white, wood } from '#scenery';
import { solid } from './art';
import { CalfRescue } from './CalfRescue';
import type { Hazard } from './Hazard';
import { waterHazard } from './hazards';
import { type Rescue, rescueLevelWith } from './rescueLevel';
import { Tag } from './tags';

/** A ball that keeps farther from a line hasn't got past it but has nothing to do with it. */
const NEAR_MISS = 150;
/** How high a ball leaps that crosses to the other side, so that it clears the calf and the lines. */
const OVER_CALF = 440;

/** The cannons fire at the first line. */
export class CannonRescue extends CalfRescue {
  bulletBodys = needsAll(Body);
  dapao = needsAll(Skeleton);
  gunners = needsAll(Friend);
  /** One for each ball, in px/s. */
  velocities: Point[] = [];
  /** How a ball last got past a line, on its way to the left (-1) and to the right (1). */
  protected leaks: { [way: number]: string } = {};
  protected override speakersStay = true;
  protected override rewardDelay = 0.6;
  private ballsWereAt: Point[] = [];

  override update(seconds: number) {
    super.update(seconds);
    for (const [i, { node }] of this.bulletBodys.entries()) {
      const [was, is] = [this.ballsWereAt[i] ?? node.position, node.position];
      this.ballsWereAt[i] = is;
      for (const corners of this.strokes) {
        const around = box.around(corners);
        const middle = box.centre(around).x;
        if (was.x < middle === is.x < middle) continue;
        const distanceOf = (corner: Point) => point.distance(corner, is);
        const nearest = corners.reduce((a, b) => (distanceOf(b) < distanceOf(a) ? b : a));
        if (distanceOf(nearest) > NEAR_MISS) continue;
        const isLid = around.width > around.height;
        const under = isLid ? '它从你的线底下溜过去了！' : '线底下有缝，它钻过去了！';
        this.leaks[Math.sign(is.x - was.x)] = is.y > nearest.y ? '它从你的线上头飞过去了！' : under;
      }
    }
  }

  /** Nothing hides the gunners' faces. */
  protected override get inSight() {
    return [...super.inSight, ...this.gunners.map(each => each.part('eyes')!.toSpaceOf(this.node))];
  }

  override onFirstDrawEnd() {
    for (const [i, ball] of this.bulletBodys.entries()) {
      ball.velocity = this.velocities[i]!;
      this.dapao[i]!.set(0, 'animation');
      burst(this.node, 'smoke', ball.node.position, { amount: 8, lasts: 0.9, during: 0.1 });
    }
    for (const gunner of this.gunners) gunner.poseHands('ears').feel('surprise');
    audio.effect(this.bombSound1);
  }

  /** Whoever has loaded the ball speaks for it. */
  protected override headOf(ball: Hazard) {
    return point.add(this.gunners[this.cannonOf(ball)]!.node.toWorld(), { x: 0, y: GUNNER.size });
  }

  private cannonOf(ball: Hazard) {
    return this.bulletBodys.indexOf(ball.node.get(Body)!);
  }

  /** At the win each ball comes back to whoever has fired it. */
  protected override retire(ball: Hazard) {
    const cannon = this.cannonOf(ball);
    const target = this.targetOf(cannon);
    const gunner = this.gunners[target]!;
    const head = gunner.part('eyes')!.toWorld();
    const soaked = () => {
      burst(this.node, 'water', this.node.fromWorld(head), { amount: 50, spread: 180 });
      this.playBombSound();
      this.soak(gunner.poseHands(null));
    };
    ball.leapTo(head, soaked, target === cannon ? undefined : OVER_CALF);
  }

  /** The gunner who gets a cannon's ball in the end. */
  protected targetOf(cannon: number) {
    return cannon;
  }

  protected soak(gunner: Friend) {
    gunner.feel('cry').act('stomp');
  }

  protected override onDecided(isWon: boolean) {
    if (!isWon) for (const gunner of this.gunners) gunner.poseHands(null).feel('laugh').act('laugh');
  }
}

interface Cannon {
  /** The ground under the muzzle. */
  at: Corner;
  velocity: Corner;
  gunner: Parameters<typeof friend>[1];
  /** How many dots show the shot's way, 8 at most. */
  dots?: number;
}

const SHOT_RADIUS = 25;
const MUZZLE_HEIGHT = 85;
const GUNNER = { behind: 108, size: 200 };

const { at, disc, line, times } = paint;
const wheel = [
  solid(disc(0, 0, 64, wood)),
  times(3, i => at(0, 0, line(ink, 4, -30, 0, 30, 0), 1, i * 60)),
  solid(disc(0, 0, 16, sun)),
];

/** A cannon that fires to the right, with its muzzle at the origin. Dots show where the shot will go. */
function cannonData({ x, y }: Point, dots = 4) {
  const aim = times(dots, i => {
    const seconds = (48 + i * 26) / x;
    const height = y * seconds + (physics.gravity.y * seconds ** 2) / 2;
    return [disc(x * seconds, height, 13 - i, ink), disc(x * seconds, height, 8 - i, white)];
  });
  const barrel = picture('barrel', 'toy-cannon', { anchorX: 0.97, angle: point.angle({ x, y }) });
  const parts = [
    groundShadow(-66, -MUZZLE_HEIGHT, 120),
    painting('aim', {}, aim),
    node('carriage', {}, barrel, painting('wheel', { x: -66, y: 33 - MUZZLE_HEIGHT }, wheel)),
  ];
  const recoil = keys('carriage', { x: [0, -26, -16, -6, 0] });
  const swell = keys('barrel', { scaleY: [1.3, 0.9, 1, 1] });
  return new Skeletal(parts, { animation: once(0.5, recoil, swell, keys('aim', { active: [false] })) });
}

export function cannonLevel(script: typeof CannonRescue, scene: Rescue, ...cannons: Cannon[]) {
  const crews = cannons.map(({ at: [x, y], velocity: [speedX, speedY], gunner, dots }) => {
    const side = Math.sign(speedX);
    const muzzle = { x, y: y + MUZZLE_HEIGHT };
    const stand = { x: x - side * GUNNER.behind, y, size: GUNNER.size };
    const looks = side < 0 ? 'left' : 'right';
    return {
      velocity: { x: speedX, y: speedY },
      ball: waterHazard('shot', muzzle, SHOT_RADIUS, Tag.shot),
      cannon: skeletal('cannon', cannonData({ x: Math.abs(speedX), y: speedY }, dots), { ...muzzle, scaleX: side }),
      gunner: friend('gunner', { feels: 'sly', looks, ...gunner }, stand),
    };
  });
  const own = {
    bulletBodys: crews.map(crew => crew.ball),
    dapao: crews.map(crew => crew.cannon),
    gunners: crews.map(crew => crew.gunner),
    velocities: crews.map(crew => crew.velocity),
  };
  return rescueLevelWith(
    { script, own, behind: own.gunners, inFront: own.dapao },
    { ...scene, hazards: own.bulletBodys },
  );
}
