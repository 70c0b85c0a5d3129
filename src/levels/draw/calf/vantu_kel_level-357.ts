import { box, cubicIn, node, type Point, picture, point, tween } from '#engine';
import { parseCorners, restingOn } from '#lines';
import type { Collider } from '#physics';
import { Friend, friend } from '#puppet';
import { beckoning, desert, ink, paint, painting, saying, water, white } from '#scenery';
import { stroke, wait } from '#solving';
import { heading } from './kit/art';
import { Hazard } from './kit/Hazard';
import { plank } from './kit/hazards';
import { canyon } from './kit/lands';
import { MonsterRescue, monsterLevel } from './kit/monster';

/** Seconds from the win until the duck sees that its pool is full. */
const JUMPS_AFTER = 0.7;

/** The water's way from the slide's mouth to the calf. */
const flight = '-330,-340 -216,-230 -180,-195 -147,-150 -115,-105 -82,-64 -50,-29 -17,2 20,30';
/** Where a line may be in its way. */
const GAP = { left: -325, right: 28, top: 150 };
/** The slope to the pool lies right of here, and below. */
const PEAK = { x: -115, y: -130 };
const POOL = { x: 200, y: -340 };

/** Whether a line goes the way of the water, down to the left. */
function leadsDown(corners: Point[]) {
  const fromLeft = [...corners].sort((a, b) => a.x - b.x);
  const { x: run, y: rise } = point.sub(fromLeft.at(-1)!, fromLeft[0]!);
  return rise > run / 2 && run > rise / 2;
}

export class vantu_kel_level_357 extends MonsterRescue {
  /** A dam keeps all water from it. */
  private get isPoolDry() {
    const drops = this.hazardLayer.getAll(Hazard).map(({ node }) => node);
    return !drops.some(({ active, x, y }) => active && x > PEAK.x && y < PEAK.y);
  }

  private get duck() {
    return this.node.child('duck')!;
  }

  protected override get inSight() {
    const { x, y } = this.duck;
    const duck = [0, 70, 130].map(height => ({ x, y: y + height }));
    return [...super.inSight, ...duck, this.node.child('wish')!.position, POOL];
  }

  override onFirstDrawEnd() {
    super.onFirstDrawEnd();
    this.node.child('way')!.active = false;
  }

  protected override explainLoss(own: Collider, other: Collider) {
    this.passed = this.missed = this.howItPassed(other.node.x < own.node.x);
  }

  /** Water that comes down behind the calf has crossed the line. */
  private howItPassed(isBehind: boolean) {
    const corners = this.strokes.flat().filter(({ x, y }) => x > GAP.left && x < GAP.right && y < GAP.top);
    if (!corners.length) return '你的线只顾着看戏！';
    const { width, height } = box.around(corners);
    const isLid = width > height;
    if (isBehind) return isLid ? '水滑过线，掉到小牛背后了！' : '它从你的线上头飞过去了！';
    if (leadsDown(corners)) return '你的线给水指了路！';
    if (!corners.every(({ x, y }) => y > restingOn(flight, x, 0).y)) return '它从你的线上头飞过去了！';
    return isLid ? '它从你的线底下溜过去了！' : '线底下有缝，它钻过去了！';
  }

  override onTimeEnd() {
    const isDry = this.isPoolDry;
    if (isDry) {
      this.rewards = [];
      this.lastStop = null;
    }
    super.onTimeEnd();
    const duck = this.duck.get(Friend)!;
    if (isDry) return duck.act('shrug');
    duck.feel('laugh').act('cheer');
    this.node.child('wish')!.active = false;
    this.after(JUMPS_AFTER, () => tween(this.duck).to(0.35, { x: 200, y: -368 }, cubicIn));
  }
}

const { block, disc, line, merged, row } = paint;

const WET = '#3FA9E8';

const COVER = '#FFF0BE';
const rim = [106, -282, 117, -403, 286, -403, 291, -282];
const tiles = [line(ink, 28, ...rim), line('#9BD8EE', 18, ...rim)];
const way = painting('way', {}, [
  parseCorners(flight)
    .slice(5)
    .map(({ x, y }) => disc(x, y, 15, WET)),
  line(WET, 11, -130, -92, -130, -124, -98, -119),
]);
const pool = merged(
  block(0, 0, 142, 78, water),
  row(4, 37, x => disc(x, 76, 26, white)),
);

/**
 * A water slide with its bend missing: the water shoots straight on, crosses a lid over the calf and drops on it from
 * behind. Any wall across the gap turns it round, down to the duck's pool.
 */
export default monsterLevel(
  vantu_kel_level_357,
  {
    backdrop: desert({ variant: 2, bare: true, time: 'dusk', horizon: -200 }),
    land: { ...canyon, soil: '#EDC77E', cover: COVER },
    facade: [heading(-1), tiles],
    surface:
      '-360,150 -150,130 -125,105 -150,85 -325,70 -325,-330 -165,-330 -122,-180 115,-268 128,-390 275,-390 280,-265 342,-265 345,-84 60,-72 20,5 240,152 300,178 360,182',
    groundFriction: 0,
    calf: [-245, -330],
    freePlanks: [plank({ x: 278, y: -254 }, 90, { hinge: 24 })],
    bystanders: [
      way,
      friend(
        'duck',
        { animal: 'duck', wears: 'bathrobe', feels: 'bored', looks: 'left', shadow: false },
        { x: 290, y: -245, size: 145 },
      ),
      saying(
        'wish',
        { x: 160, y: -150, width: 128, height: 96 },
        { speaker: 'right' },
        beckoning(0.08),
        painting('water', { y: -20 }, block(0, -14, 84, 22, water, 8)),
        picture('ring', 'swim-ring', { y: 2, width: 84, height: 36 }),
      ),
    ],
    noDraw: {
      areas: ['-900,900 900,900 900,20 20,20 -25,65 -165,65 -165,-345 -900,-345'],
      signs: '-245,30',
      free: [0, -125],
    },
    tick: [215, 10],
    cross: [235, 125],
    lastStop: [200, -330],
    rewards: [
      node(
        'pool',
        { x: 201, y: -387 },
        painting('water', {}, pool),
        picture('ring', 'swim-ring', { y: 73, width: 112, height: 48 }),
      ),
    ],
  },
  { from: 290, distance: -544, seconds: 5, drops: 16 },
);

export const solve = [stroke([-80, 40], [-80, -130]), wait(5)];
export const wrong = [stroke([-150, -70], [-40, -70]), wait(5)];
