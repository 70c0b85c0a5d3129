/*
 * Exercises three kinds of target: one that hops between holes, an aim that swings, and a bug that
 * roams a floor. Each group has a helper that builds a small scene, shows it in a fresh run and
 * hands back the script under test. The tests then call the script or place its nodes by hand, run
 * frames so that movements can finish, and read positions, active flags and the calls noted by
 * callbacks. Random choices are narrowed down until only one result is possible.
 */
import { describe, expect, test } from 'vitest';
import { fingers, node, type Point, part, partOf, pic, picture, point, Sprite } from '../../src/engine';
import { Cockroach2, TakeAim, WhackAMole } from '../../src/play/targets';
import { Run } from '../run';

const SIZE = { width: 100, height: 100 };

describe('a target in holes', () => {
  async function burrows() {
    const run = new Run();
    const holes = [-200, 0, 200].map(x => node(`hole ${x}`, { x, ...SIZE }));
    const itemMask = node('mask', { x: -200 }, node('mole', { y: 20, ...SIZE }));
    const eye = node('eye', { y: 300 });
    const script = part(WhackAMole, { holes, itemMask, eyes: [eye] });
    const mole = run.show(node('lawn', {}, script, ...holes, itemMask, eye)).get(WhackAMole)!;
    await run.frames();
    return { run, mole };
  }

  test('hops only into another free hole, and stays when there is none', async () => {
    const { run, mole } = await burrows();
    mole.ruleOut[1] = true;
    // With hole 1 ruled out and the current hole never chosen, one hole is left each time. From
    // hole 0 the way must be 2, 0, 2, 0, 2, however the dice fall. No frame runs between the
    // calls, so the index changes at once.
    const visited = Array.from({ length: 5 }, () => {
      mole.showItemRand();
      return mole.holeIndex;
    });
    expect(visited).toEqual([2, 0, 2, 0, 2]);
    mole.ruleOut[0] = true;
    mole.showItemRand();
    await run.frames(20);
    expect(mole.holeIndex).toBe(2);
    expect(mole.itemMask.x).toBe(200);
    expect(mole.itemMask.child(0)!.y).toBe(20);
    // The eye at (0, 300) looks towards the hole at (200, 0) and moves 5 units along that line.
    // Its x becomes 5 * 200 / 360.6, about 2.77.
    expect(mole.eyes[0]!.x).toBeCloseTo((5 * 200) / Math.hypot(200, 300));
  });

  test('shares a touch with the hole below, and neither hops nor answers once the game is over', async () => {
    const { run, mole } = await burrows();
    const heard: string[] = [];
    mole.onTouchItemStartCallBack = () => void heard.push('mole');
    mole.holes[0]!.on('start', () => void heard.push('hole'));
    const tapMole = async () => {
      fingers.down(1, mole.itemMask.child(0)!.toWorld());
      fingers.up(1, mole.itemMask.child(0)!.toWorld());
      await run.frames();
    };
    // This tap comes while the mole is still over hole 0, whose listener is the only one set. Both
    // hear it, the mole first.
    await tapMole();
    mole.isAutoChange = true;
    await run.frames(60);
    const { holeIndex } = mole;
    expect(holeIndex).not.toBe(0);
    // The hopping is still switched on here, so the index can stay the same for 60 frames only
    // because the game is over.
    mole.isGame = false;
    await tapMole();
    await run.frames(60);
    expect(heard).toEqual(['mole', 'hole']);
    expect(mole.holeIndex).toBe(holeIndex);
  });
});

describe('a swinging aim', () => {
  function bow({ showItem = true, scaleX = 1 } = {}) {
    const run = new Run();
    const [item, aimNode] = [node('arrow', { x: 10 }), node('aim')];
    const archer = node(
      'archer',
      { scaleX },
      node('bow', {}, part(TakeAim, { item, aimNode, showItem }), item, aimNode),
    );
    const aim = run.show(archer).child('bow')!.get(TakeAim)!;
    const shots: ('hit' | Point)[] = [];
    aim.onGreenRangeCallBack = () => void shots.push('hit');
    aim.onRedRangeCallBack = direction => void shots.push(direction);
    return { run, aim, shots };
  }

  // The rows sit on both sides of each limit. In whole degrees the green range runs from 89 to
  // 122, both included.
  test.each([
    [88, false],
    [89, true],
    [122, true],
    [123, false],
  ])('a shot at %i degrees hits: %s; a miss reloads', async (angle, hits) => {
    const { run, aim, shots } = bow();
    aim.aimNode.angle = angle;
    aim.shoot();
    // A second shot while the first is under way must do nothing, so just one entry is expected.
    aim.shoot();
    await run.frames(30);
    expect(shots.map(shot => shot === 'hit')).toEqual([hits]);
    expect(aim.aimNode.active).toBe(!hits);
    // The arrow starts 10 units from the bow. After a hit it stays 400 away, while a miss brings
    // it back to its start and shows the aim again.
    expect(point.length(aim.item)).toBeCloseTo(hits ? 400 : 10);
  });

  test('without its projectile a miss waits for the level, and a mirrored archer shoots the other way', async () => {
    const { run, aim, shots } = bow({ showItem: false, scaleX: -1 });
    await run.frames(61);
    expect(aim.aimNode.angle).toBeGreaterThan(139);
    aim.shoot();
    await run.frames(60);
    // An angle beyond 139 degrees points to the left. The archer's scaleX of -1 turns that round,
    // so the reported direction has a positive x.
    expect((shots[0] as Point).x).toBeGreaterThan(0);
    expect(aim.aimNode.active).toBe(false);
    expect(aim.item.active).toBe(false);
    // Nothing reloads by itself without the projectile, so the level has to call init, which also
    // sets the aim back to 70 degrees.
    aim.init();
    expect(aim.aimNode.active).toBe(true);
    expect(aim.aimNode.angle).toBe(70);
  });
});

describe('a roaming target', () => {
  function bug() {
    const run = new Run();
    const splats = ['first', 'second'].map(name => picture(name, 'paw'));
    const [dieSprite, dieSprite2] = splats.map(splat => partOf(splat, Sprite));
    const script = part(Cockroach2, { dieSprite: dieSprite!, dieSprite2: dieSprite2!, dieSpriteFrame: [pic('paw')] });
    const floor = run.show(
      node('floor', { width: 400, height: 600 }, node('bug', {}, script, ...splats, node('body'))),
    );
    const roach = floor.child('bug')!.get(Cockroach2)!;
    roach.moveInRectRand();
    return { run, roach };
  }

  // The floor's edges lie at x ±200 and y ±300, and the bug is put back on the edge it has
  // crossed. A side edge turns 300 into 360 - 300 = 60, and the upper edge turns 20 into 180 - 20
  // = 160.
  test.each([
    [
      { x: 300, y: 0, angle: 300 },
      { x: 200, angle: 60 },
    ],
    [
      { x: 0, y: 400, angle: 20 },
      { y: 300, angle: 160 },
    ],
  ])('bounces off an edge', async (outside, back) => {
    const { run, roach } = bug();
    Object.assign(roach.node, outside);
    await run.frames();
    expect(roach.node).toMatchObject(back);
  });

  test('is hit once, and is whole again when it sets off anew while it fades', async () => {
    const { run, roach } = bug();
    roach.hit();
    const lying = () => [roach.node.position, roach.dieSprite.node.angle];
    const before = lying();
    roach.hit();
    await run.frames(30);
    // A second hit may neither move the bug nor turn its splat, and the other splat stays off.
    expect(lying()).toEqual(before);
    expect(roach.dieSprite.node.active).toBe(true);
    expect(roach.dieSprite2.node.active).toBe(false);
    // The bug sets off again in the middle of its fade. What is left of the fade must not reach
    // it, or it would run about half visible.
    roach.updateView();
    await run.frames(60);
    expect(roach.node.child('body')!.opacity).toBe(255);
    expect(roach.node.zIndex).toBe(0);
    expect(roach.dieSprite.node.active).toBe(false);
  });
});
