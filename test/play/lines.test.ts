/*
 * Tests the games in which a drawn line becomes a physical body, from the pen itself up to the
 * whole rescue game and its props. Scenes are put together from small helpers for balls, blocks
 * and a forbidden zone, and a finger is reported at exact points, so that the points a line keeps
 * can be predicted. Physics then runs in simulated time, and the tests read positions, hooks in
 * the order they were heard, and win events. Physics settings such as gravity are shared by all
 * scenes, which is why some tests destroy their scene and check what remains.
 */
import { describe, expect, test, vi } from 'vitest';
import {
  Drawing,
  fingers,
  type Node,
  type NodeSpec,
  node,
  type PartSpec,
  type Place,
  type Point,
  part,
  picture,
} from '../../src/engine';
import { Body, BoxCollider, CircleCollider, type Collider, physics } from '../../src/engine/physics';
import { level } from '../../src/play/level';
import {
  Ball,
  Bed,
  BedComponent,
  type Corner,
  DrawLine,
  DrawLineBody,
  DrawPhysicsLineGame,
  Hanb,
  LoveBall,
  lineLevel,
  lineSheet,
  Man,
  noDrawZone,
  PhysicsContact,
  PhysicsDrawGame,
  PhysicsOpenComponent,
  Portal,
  parseCorners,
  stopwatch,
} from '../../src/play/lines';
import { recordEvents, WINS } from '../../src/play/solving';
import { named, Run } from '../run';

const ball = (name: string, place: Place, tag: number, ...more: (PartSpec | NodeSpec)[]) =>
  node(name, place, part(Body), part(CircleCollider, { radius: 16, tag }), ...more);
/**
 * Static, so it stays where it is put while balls fall on it; the place may override its size.
 */
const block = (name: string, place: Place, tag: number, ...more: (PartSpec | NodeSpec)[]) =>
  node(name, { width: 100, height: 20, ...place }, part(Body, { kind: 'static' }), part(BoxCollider, { tag }), ...more);
/**
 * A square from 100 to 200 on both axes. The strokes below go into it, begin in it or jump over
 * it.
 */
const zone = () => noDrawZone('zone', parseCorners('100,100 200,100 200,200 100,200'));
/** So many points from left to right, 20 px apart. */
const row = (count: number, y = 0) => Array.from({ length: count }, (_, i): Corner => [-100 + i * 20, y]);

async function show(scene: Parameters<Run['show']>[0]) {
  const run = new Run();
  const root = run.show(scene);
  await run.frames();
  /** A finger that is reported at exactly these points. */
  const draw = async (corners: Corner[], lifts = true) => {
    const points = corners.map(([x, y]) => root.toWorld({ x, y }));
    // The whole stroke is reported within one frame. The first point presses and the others move;
    // with lifts set to false the finger stays down, so a test can interfere before the line is
    // finished.
    for (const [i, at] of points.entries()) fingers[i ? 'move' : 'down'](0, at);
    if (lifts) fingers.up(0, points.at(-1)!);
    await run.frames();
  };
  return { run, root, draw, get: (name: string) => named(root, name) };
}

describe('drawing', () => {
  async function drawing(own: { bodyType?: 'dynamic'; offsetNode?: NodeSpec } = {}) {
    const { sheet, fields } = lineSheet();
    const things = own.offsetNode ? [own.offsetNode] : [];
    const shown = await show(node('scene', {}, part(DrawLineBody, { ...fields, ...own }), zone(), sheet, ...things));
    const pen = shown.root.get(DrawLineBody)!;
    // The pen is given the forbidden zone and its hooks only after the scene has been shown,
    // because both need live nodes.
    pen.setBanAreaNodes([shown.get('zone')]);
    const heard: string[] = [];
    pen.onDrawStartCallBack = () => heard.push('start');
    pen.onDrawMoveCallBack = () => heard.push('move');
    pen.onDrawEndCallBack = () => heard.push('end');
    pen.onDrawFailCallBack = () => heard.push('fail');
    pen.onFirstDrawEndCallBack = () => heard.push('first');
    // Before the first line there may be nothing drawn at all, hence the empty list.
    const finished = () => shown.get('finished lines').get(Drawing)!.drawn[0]?.figures ?? [];
    /** The points of the finished lines as they are shown, in the scene's space. */
    const seen = () =>
      finished().map(figure =>
        (figure as { points: Point[] }).points
          .map(at => shown.get('sheet').toSpaceOf(shown.root, at))
          .map(({ x, y }) => `${Math.round(x)},${Math.round(y)}`)
          .join(' '),
      );
    // The list of children is taken before any line exists and read after drawing, so the tests
    // rely on it being the node's live list and not a copy.
    return { ...shown, pen, heard, seen, bodies: shown.get('line bodies').children };
  }
  // Turns "0,0 20,0" into pairs of numbers, the same notation in which finished lines are
  // reported.
  const corners = (text: string) => text.split(' ').map(pair => pair.split(',').map(Number) as unknown as Corner);

  // Each row gives the stroke, the line that is shown and the hooks in order. Of 0, 0, 19, 20 and
  // 39 only 0 and 20 are kept, since the others are less than 20 px from the last kept point. A
  // tap shows no points and still counts as the first line. After touching the zone a stroke goes
  // on only near its last point: 25 px away is too far, 1 px is enough.
  test.each([
    ['a tap is the first line', '0,0', '', 'start end first'],
    ['one in a ban area is none', '150,150', '', ''],
    ['nor is a stroke that stays in it', '150,150 180,180', '', ''],
    ['or one that only begins beside it', '90,150 110,150 180,180', '', 'start'],
    ['or only ends beside it', '150,150 180,150 210,150', '', ''],
    ['or jumps across it', '90,150 150,150 210,150', '', 'start'],
    ['points are 20 px apart', '0,0 0,0 19,0 20,0 39,0', '0,0 20,0', 'start move end first'],
    ['a stroke from a ban area begins outside', '150,150 210,150 240,150', '210,150 240,150', 'move end first'],
    [
      'also when it leaves fast',
      '150,150 180,150 210,150 240,150 300,150',
      '210,150 240,150 300,150',
      'move move end first',
    ],
    ['no jump across a ban area', '60,150 90,150 150,150 210,150 240,150', '60,150 90,150', 'start move end first'],
    [
      'it resumes near its end',
      '90,150 150,150 90,175 90,151 90,180',
      '90,150 90,151 90,180',
      'start move move end first',
    ],
  ])('%s', async (_, stroke, line, hooks) => {
    const { draw, seen, heard, bodies } = await drawing();
    await draw(corners(stroke));
    expect(seen().join()).toBe(line);
    expect(heard.join(' ')).toBe(hooks);
    // A body is made exactly when the end hook is heard, also for a tap.
    expect(bodies).toHaveLength(hooks.includes('end') ? 1 : 0);
  });

  test('a stroke that ended in a ban area holds the next one back', async () => {
    const { draw, seen } = await drawing();
    await draw(corners('90,150 150,150'));
    // The hold from the first stroke carries over: the start at 0 is kept, 30 is too far from it,
    // 10 is near enough to resume, and from there 40 is accepted.
    await draw(corners('0,0 30,0 10,0 40,0'));
    expect(seen()).toEqual(['0,0 10,0 40,0']);
  });

  test('one that it holds back whole is no line, and the next one is free', async () => {
    const { draw, seen, heard } = await drawing();
    await draw(corners('150,150 180,150'));
    // Every point after the start is 30 px or more away, so the stroke never resumes. It leaves
    // only its start hook and uses up the hold.
    await draw(corners('0,0 30,0 60,0'));
    expect(heard).toEqual(['start']);
    await draw(corners('0,0 30,0 60,0'));
    expect(seen()).toEqual(['0,0 30,0 60,0']);
  });

  test('121 points fail, 120 make a line', async () => {
    // The failure is logged with the count and the limit. The spy keeps the log quiet and lets the
    // message be checked.
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    const { draw, heard, bodies } = await drawing();
    await draw(row(121));
    expect(heard.at(-1)).toBe('fail');
    expect(bodies).toHaveLength(0);
    expect(error.mock.lastCall![0]).toMatch(/\(121\).*\(120\)/);
    // The failed stroke must not use up the first-line hook, which comes with this one.
    await draw(row(120));
    expect(heard.at(-1)).toBe('first');
    expect(bodies).toHaveLength(1);
    error.mockRestore();
  });

  test('a second finger draws nothing, and a frozen stroke never becomes a line', async () => {
    const { run, root, draw, pen, seen, bodies } = await drawing();
    await draw(row(2), false);
    // Finger 1 taps while finger 0 is still drawing, and must neither add a point nor end the
    // stroke.
    await run.tap(root.toWorld({ x: 0, y: 300 }), 1);
    fingers.up(0, root.toWorld());
    await run.frames();
    // The finger was lifted at the origin, yet the line ends at -80: lifting adds no point.
    expect(seen()).toEqual(['-100,0 -80,0']);

    await draw(row(3, 50), false);
    // Drawing is forbidden in the middle of the stroke, so lifting the finger makes no second
    // body.
    pen.setCanDraw(false);
    fingers.up(0, root.toWorld());
    await run.frames();
    expect(bodies).toHaveLength(1);
    expect(pen.drawPen.drawn).toHaveLength(2);
  });

  test('a line is shown where its body is, until a level destroys it', async () => {
    const { run, draw, seen, bodies } = await drawing({ bodyType: 'dynamic', offsetNode: node('camera', { x: 30 }) });
    await draw(row(2));
    await draw(row(2, 300));
    await run.seconds(1);
    // Climbs from the body to the scene, so that its height can be compared with the points that
    // are shown.
    const y = Math.round(bodies[0]!.toSpaceOf(bodies[0]!.parent!.parent!.parent!).y);
    expect(y).toBeLessThan(-150);
    bodies[1]!.destroy();
    // The camera node stands at x 30, which shifts the drawn -100 and -80 to -70 and -50. The
    // height is that of the fallen body, so the picture follows the physics.
    expect(seen()[0]).toBe(`-70,${y} -50,${y}`);
    // A destroyed body takes its line off the sheet with the next frame.
    await run.frames();
    expect(seen()).toHaveLength(1);
  });

  test('a long frame removes the lines, and init arms the first-line hook again', async () => {
    const { run, draw, pen, heard, seen, bodies } = await drawing();
    await draw(row(3));
    // A frame of 0.2 s is still accepted; anything longer, here 0.21 s, removes the lines together
    // with their bodies.
    pen.update(0.2);
    expect(seen()).toHaveLength(1);
    pen.update(0.21);
    await run.frames();
    expect(seen()).toEqual([]);
    expect(bodies).toEqual([]);
    await draw(row(3));
    pen.setCanDraw(false);
    // Undoes the ban on drawing, clears the line made before it and arms the first-line hook. That
    // hook is therefore heard for the first and the third line, but not for the second.
    pen.init();
    await draw(row(3));
    expect(heard.filter(hook => hook === 'first')).toHaveLength(2);
    expect(bodies).toHaveLength(1);
  });

  test('physics stays on through a restart and is then left as it was found', async () => {
    const { run, root } = await drawing();
    // The next scene is shown before the old one goes, as in a restart. Physics may be switched
    // off only when the last component that needs it is gone.
    const next = run.show(node('next', {}, part(PhysicsOpenComponent)));
    root.destroy();
    await run.frames();
    expect(physics.on).toBe(true);
    next.destroy();
    await run.frames();
    expect(physics.on).toBe(false);
  });
});

// The same rules must hold whether the script is itself the line game or holds a separate drawing
// component, so both forms run through the same tests.
describe.each(['extended', 'held'])('the %s line game', form => {
  async function game() {
    const look = picture('look', 'rock', { width: 90, height: 90 });
    const stone = ball('stone', { y: 100 }, 3, part(PhysicsContact), look);
    const banned = zone();
    // The stone is listed twice: once as the thing whose contacts are reported, once as a thing
    // that moves only after the first line.
    const own = { lineBreakObjs: [stone], dynamicObjs: [stone], polyNodes: [banned], resultTime: 2 };
    const { sheet, fields } = lineSheet();
    const { watch, lblTime } = stopwatch();
    const drawBody = part(DrawLineBody, fields);
    const shown = await show(
      form === 'extended'
        ? lineLevel(DrawPhysicsLineGame, '', own, stone, banned)
        : node('scene', {}, part(DrawLine, { ...own, drawBody, lblTime }), drawBody, stone, banned, sheet, watch),
    );
    // Just one of the two scripts exists in each form, and both offer the same hooks.
    const script = shown.root.get(DrawPhysicsLineGame) ?? shown.root.get(DrawLine)!;
    const heard: string[] = [];
    script.onFirstDrawEnd = () => heard.push('first');
    script.onTimeEnd = () => heard.push('time');
    script.onBreakObjBeginContact = (_, own, other) => heard.push(`${own.tag} meets ${other.tag}`);
    script.onBreakObjEndContact = (_, own, other) => heard.push(`${own.tag} leaves ${other.tag}`);
    return { ...shown, script, heard };
  }

  test('waits for the first line, routes contacts and counts down once', async () => {
    const { run, draw, get, script, heard } = await game();
    // Longer than the 2 s of the countdown, which shows that neither time nor gravity runs before
    // a line is drawn.
    await run.seconds(3);
    expect(get('stone').y).toBe(100);
    expect(script.lblTime.text).toBe('2');
    // Eleven points at 20 px make a line from -100 to 100 right below the stone.
    await draw(row(11));
    await draw([
      [120, 150],
      [180, 150],
    ]);
    expect(get('finished lines').get(Drawing)!.drawn[0]!.figures).toHaveLength(1);
    await run.seconds(1.2);
    // The stone, with its radius of 16, has fallen from 100 and lies on the line; its centre comes
    // to rest at about 22.
    expect(get('stone').y).toBeCloseTo(22, 0);
    expect(script.lblTime.text).toBe('1');
    // Taking the line away ends the contact, which must be reported although the other body no
    // longer exists.
    get('line').destroy();
    // Waits well past the end of the countdown, so a second "time" would be noticed.
    await run.seconds(4);
    expect(heard).toEqual(['first', '3 meets 0', '3 leaves 0', 'time']);
  });

  test('a tap on a thing starts it; once it is over nothing is drawn and the time never ends', async () => {
    const { run, draw, get, script, heard } = await game();
    // The point lies inside the stone, 10 px above its centre, and still counts as the first line.
    await draw([[0, 110]]);
    await run.seconds(1);
    script.isGame = false;
    // This row lies in the stone's path. The stone falls past -500, so no body was made for it.
    await draw(row(11, -300));
    await run.seconds(3);
    expect(get('stone').y).toBeLessThan(-500);
    expect(heard).toEqual(['first']);
  });
});

test.each([
  ['gameRight', 'showWrong', 2, false],
  ['showWrong', 'gameRight', 0, true],
] as const)('after %s a line game ignores %s', async (first, second, winEvents, showsWrong) => {
  const { run, root } = await show(lineLevel(DrawPhysicsLineGame, '', { lineBreakObjs: [], dynamicObjs: [] }));
  const wins = recordEvents(['game_success1', 'game_success2']);
  const game = root.get(DrawPhysicsLineGame)!;
  game.isGame = false;
  // The first verdict is given again at the end to show that repeating it adds no further events.
  // A win sends two, one of each kind.
  for (const verdict of [first, second, first]) game[verdict]();
  await run.seconds(5);
  expect(wins).toHaveLength(winEvents);
  expect(game.wrongNode.active).toBe(showsWrong);
});

describe('the rescue game', () => {
  class Rescue extends PhysicsDrawGame {
    /**
     * Called with a tag when no figure carrying it is left; tag 2 marks the attackers and tag 1
     * the one to be rescued.
     */
    override onManTagNumZero(tag: number) {
      if (tag === 2) this.gameRight();
    }
  }

  // Eleven points reach from -100 to 100 and stop both attackers. Three points end at -60 and stop
  // only the one at x -80, so the one at x 60 falls onto the figure below it.
  test.each([
    ['both attackers burst on a line', row(11), true],
    ['the last attacker bursts on her', row(3), false],
  ])('%s', async (_, stroke, isWon) => {
    const { sheet, fields } = lineSheet();
    const mans = [
      ball('one', { x: -80, y: 60 }, 2, part(Man)),
      ball('two', { x: 60, y: 120 }, 2, part(Man)),
      block('her', { x: 60, y: -100 }, 1, part(Man)),
    ];
    const { run, root, draw, get } = await show(
      level(Rescue, '', { ...fields, mans, gravity: { x: 0, y: -5 } }, ...mans, sheet),
    );
    const wins = recordEvents(WINS);
    // The level's gravity is multiplied by 32: -5 becomes -160.
    expect(physics.gravity.y).toBe(-160);
    await draw(stroke);
    await run.until(() => !get('one').active);
    await run.frames(3);
    // One attacker has burst but the other is still there, so nothing may be decided yet.
    expect(root.get(Rescue)!.isGame).toBe(true);
    await run.seconds(5);
    expect(wins.length > 0).toBe(isWon);
    expect(get('her').active).toBe(isWon);
    expect(get('wrong mark').active).toBe(!isWon);
    root.destroy();
    await run.frames();
    // Gravity is global, so the level has to put the former value back when it is destroyed.
    expect(physics.gravity.y).toBe(-320);
  });
});

describe('elements', () => {
  const world = (...things: NodeSpec[]) => show(node('scene', {}, part(PhysicsOpenComponent), ...things));

  test('a portal sends tag 1 to the same offset, and the same way again only after it has come back', async () => {
    const gate = (name: string, x: number, other: () => PartSpec<Portal>) => {
      const portal = part(Portal, { connect: other });
      const sensor = part(CircleCollider, { radius: 30, sensor: true });
      return { portal, node: node(name, { x }, part(Body, { kind: 'static' }), sensor, portal) };
    };
    // The two gates refer to each other, so each gets a function that is called later. The written
    // type is needed because it cannot be inferred in a circle.
    const a: ReturnType<typeof gate> = gate('a', -200, () => b.portal);
    const b = gate('b', 200, () => a.portal);
    const { run, get } = await world(a.node, b.node, ball('hero', { y: 300 }, 1), ball('other', { y: -300 }, 0));
    // Without gravity the balls stay where they are put, and only the portals move them.
    physics.gravity = { x: 0, y: 0 };
    const handed: Point[] = [];
    get('a').get(Portal)!.onTransfer = (_: Collider, velocity: Point) => handed.push(velocity);
    // Parks the thing at rest outside both sensors for three frames, so that the old contact ends,
    // then places it and reports where it is after six more.
    const put = async (thing: Node, x: number) => {
      thing.get(Body)!.velocity = { x: 0, y: 0 };
      thing.position = { x: 0, y: 300 };
      await run.frames(3);
      thing.position = { x, y: 0 };
      await run.frames(6);
      return Math.round(thing.x);
    };
    const ends = [];
    // At -190 the hero is 10 right of the first gate and comes out 10 right of the second, at 210.
    // The same entry again does nothing until 205 has sent it back to -195; after that it works
    // once more.
    for (const x of [-190, -190, 205, -190]) ends.push(await put(get('hero'), x));
    expect(ends).toEqual([210, -190, -195, 210]);
    expect(handed[0]).toEqual({ x: 0, y: 16 });
    // This ball carries tag 0 and is not sent on.
    expect(await put(get('other'), -190)).toBe(-190);
  });

  test.each(['ball', 'bed'])('a %s throws a drop back at the same speed from any height', async kind => {
    const look = picture('look', 'bed');
    const bouncer = block('bouncer', {}, 0, look, kind === 'bed' ? part(Bed, { sprite: look }) : part(Ball));
    const { run, get } = await world(bouncer, ball('low', { x: -30, y: 40 }, 1), ball('high', { x: 30, y: 200 }, 1));
    for (const drop of [get('low').get(Body)!, get('high').get(Body)!]) {
      await run.until(() => drop.velocity.y > 0);
      // Drops from 40 and from 200 must leave at the same speed, so it does not depend on the
      // speed of arrival. Precision -1 allows a difference of less than 5.
      expect(drop.velocity.y).toBeCloseTo(382, -1);
    }
  });

  test('the handle keeps the trampoline 20 px inside its ends', async () => {
    const bedNode = node('bed');
    const { draw, get } = await world(
      node('handle', { width: 90, height: 300 }, part(BedComponent, { bedNode }), bedNode),
    );
    for (const way of [1, -1]) {
      await draw([
        [0, 0],
        [0, way * 600],
      ]);
      // Half the handle's height of 300 is 150, less 20 gives 130. The finger goes to 600 each
      // way, far beyond both ends.
      expect(get('bed').y).toBe(way * 130);
    }
  });

  test('swelling props keep to their limits', async () => {
    const [bun, heart] = [picture('bun', 'hamburger'), picture('heart', 'red-heart')];
    const { get } = await world(
      ball('burger', {}, 1, bun, part(Hanb, { sprite: bun })),
      ball('love', { x: 200 }, 1, heart, part(LoveBall, { sprite: heart })),
    );
    const [burger, love] = [get('burger').get(Hanb)!, get('love').get(LoveBall)!];
    // Thirty calls in a row are enough to run into the limit, whatever a single step adds.
    const often = (act: () => void) => Array.from({ length: 30 }, act);
    love.setScale(0.8);
    often(() => burger.onBeginContact());
    // The contact arguments are null, so the swelling must not depend on who touched the prop.
    often(() => love.onBeginContact(null!, null!, null!));
    expect(get('bun').scale).toBe(5);
    // The limit is checked after the starting scale has been set to 0.8.
    expect(get('heart').scale).toBeCloseTo(1.4);
    often(() => burger.onEndContact());
    expect(get('bun').scale).toBe(1);
  });
});
