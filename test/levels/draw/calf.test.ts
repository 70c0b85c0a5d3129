/*
 * Plays the levels in which a drawn line has to save a calf, and checks their results, words and
 * drawing rules. The first part runs over `otherIdeas` and tries a tap, the level's own wrong
 * stroke and a second way to win. The second part, `the rules`, opens single levels and reads the
 * `CalfRescue` script, whose `isGame` turns false at the end and whose `advice` explains a loss.
 * Corners are written as strings of points, which `line` turns into a stroke.
 */
import { describe, expect, test } from 'vitest';
import { FRAME, type Point, Skeleton } from '../../../src/engine';
import { Body, Collider, StrokeCollider } from '../../../src/engine/physics';
import { CalfRescue } from '../../../src/levels/draw/calf/kit/CalfRescue';
import { lift, type Move, type Moves, press, type Spot, slide, tap, wait } from '../../../src/play/solving';
import { loadLevel } from '../files';
import { type OpenLevel, openLevel } from '../openLevel';
import { failedStrokes, line, outcome } from './strokes';

/** For each level a stroke that follows another idea than its solution. */
const otherIdeas: [id: number, idea: string, corners: string][] = [
  [-346, 'a tent', '-170,-330 0,-60 170,-330'],
  [-347, 'a lid on the pit', '-40,-130 260,-150'],
  [-348, 'a ramp over the calf', '-260,-110 330,-170'],
  [-349, 'a tub', '-10,-10 -10,-130 -190,-130 -190,15'],
  [-350, 'an igloo', '-95,-400 -95,-260 70,-260 70,-400'],
  [-351, 'a net on the slope', '-130,160 -50,-85 30,10'],
  [-352, 'a tray', '10,-20 20,-130 170,-130 180,-60'],
  [-353, 'a box', '36,-160 36,-225 -130,-225 -130,-145'],
  [-354, 'a big hook', '-90,-95 -90,-130 100,-190 100,290'],
  [-355, 'a tub through the ground', '-125,-140 -125,-410 125,-410 125,-140'],
  [-356, 'a belt below the whole stage', '-190,85 -270,85 -270,-455 270,-455 270,85 190,85'],
  [-357, 'a roof that slants back', '-270,20 -110,-150'],
  [-358, 'a shelf with a wall', '0,-100 185,-100 185,60'],
  [-359, 'an umbrella upside down', '-100,10 -70,-70 20,-70 50,20'],
  [-360, 'a wall with a foot', '-130,60 -130,-70 0,-70 15,-40'],
  [-361, 'a slide against a post', '-190,100 -60,-130 -60,-40'],
  [-362, 'a tent', '-80,-390 45,-150 170,-390'],
  [-363, 'an awning on a post', '-100,70 38,70 38,-70'],
  [-364, 'a roof that slants back to the hill', '-250,60 -75,-60'],
  [-365, 'a shelf with a wall', '-60,-190 130,-190 130,-30'],
];

/** Where the sky is no place to draw. */
const freeSpots: Record<number, Spot> = {
  [-349]: [200, -200],
  [-350]: [100, -220],
  [-357]: [200, -200],
  [-363]: [10, 100],
};

// Each outcome needs a freshly opened level, since playing one uses it up. `failedStrokes` gets
// the other idea under its name, so a failure says which stroke lost.
describe.each(otherIdeas)('calf level %i', (id, idea, corners) => {
  test(`is lost by a tap and by its wrong stroke, won by a trembling hand and by ${idea}`, async () => {
    const wrong = (await loadLevel(id)).wrong as Moves;
    // A tap protects nothing but does start the game, so the level must be lost. Where (340, 410)
    // is no place to draw, `freeSpots` supplies another.
    expect(await outcome(await openLevel(id), tap(freeSpots[id] ?? [340, 410]))).toBe('lost');
    expect(await outcome(await openLevel(id), ...wrong)).toBe('lost');
    expect(await failedStrokes(id, { [idea]: corners })).toEqual([]);
  });
});

describe('the rules', () => {
  const scriptOf = (level: OpenLevel) => level.root.get(CalfRescue)!;

  // Both lines cross the calf within a single jump, the second one 290 px downwards.
  test.each<[id: number, from: Point, by: [x: number, y: number]]>([
    [-346, { x: -100, y: -280 }, [200, 0]],
    // so fast that no stripe has seen it
    [-349, { x: -170, y: -180 }, [0, -290]],
  ])('a line on the calf of %i loses, and the calf stays on the ground', async (id, from, by) => {
    const level = await openLevel(id);
    const { y } = level.get('calf');
    await level.untilTurn();
    await level.jumpBy(from, by);
    await level.wait(0.2);
    expect(scriptOf(level).isGame).toBe(false);
    expect(level.get('calf actor').get(Skeleton)!.current()).toBe('die');
    // The collider is off, yet the calf must not sink: precision -1 allows less than 5 px of
    // difference in y.
    expect(level.get('calf').get(Collider)!.enabled).toBe(false);
    expect(level.get('calf').y).toBeCloseTo(y, -1);
  });

  test('a bomb that reaches the calf goes off and stays where it is', async () => {
    const level = await openLevel(-347);
    await level.play(tap([340, 410]));
    await level.within(5, () => !scriptOf(level).isGame);
    // One more frame for the end of the game to reach the bomb. It must be static then, or it
    // would roll on while it explodes.
    await level.wait(FRAME);
    const bomb = level.get('bomb');
    expect(bomb.get(Body)!.kind).toBe('static');
    expect(bomb.get(Skeleton)!.current()).toBe('baozha');
  });

  test.each<[what: string, id: number, outcome: string, move: Move]>([
    ['a tap on the gunner is the first line', -355, 'lost', tap('gunner')],
    ['so is one on the calf', -346, 'lost', tap('calf actor')],
    ['and one on a bomb', -346, 'lost', tap('bomb')],
    ['and one on the call for help', -350, 'lost', tap('call')],
    ['a tap within the stripes starts nothing', -354, 'open', tap([300, -50])],
    ['nor does a stroke that stays there', -354, 'open', line('300,-100 300,0')],
    ['a dash of 30 px stops the wool', -348, 'won', line('-20,-315 -20,-285')],
  ])('%s', async (_, id, end, move) => {
    // `open` stands for a level that is neither won nor lost, as after a stroke that never left
    // the stripes.
    expect(await outcome(await openLevel(id), move)).toBe(end);
  });

  test('lines are slippery or rough only on the ski jump and in the washbasin', async () => {
    const others: number[] = [];
    for (const [id] of otherIdeas) if (scriptOf(await openLevel(id)).friction !== 0.2) others.push(id);
    // All levels but these two keep the friction of 0.2. The list follows the order of
    // `otherIdeas`.
    expect(others).toEqual([-349, -358]);
  });

  test.each([
    ['the line to trace stays in sight while one draws', -347, 'help', 255],
    ['the call for help makes room', -360, 'call', 90],
  ])('%s', async (_, id, name, opacity) => {
    const level = await openLevel(id);
    // The finger is still down here, because the opacity is that of the moment of drawing.
    await level.play(press([-60, -60]), slide(1, [-20, -60]), wait(0.1));
    expect(level.get(name).opacity).toBe(opacity);
  });

  test.each<[what: string, corners: string, isTold: boolean]>([
    ['runs into the stripes', '180,0 300,0', true],
    ['begins there', '300,0 180,0', false],
    ['begins there by a hair', '215,0 120,0', false],
    ['stays there', '300,-100 300,0', true],
    ['is free', '0,0 0,100', false],
  ])('a word stands a while after a line that %s', async (_, corners, isTold) => {
    const level = await openLevel(-354);
    await level.play(line(corners), wait(0.2));
    expect(level.get('refusal').active).toBe(isTold);
    await level.wait(2.8);
    expect(level.get('refusal').active).toBe(false);
  });

  test.each([
    ['refusal', -361, [-130, -395]],
    ['protest', -351, [170, 0]],
  ] as const)('the %s that a quick tap calls up goes again', async (name, id, at) => {
    const level = await openLevel(id);
    // The spread makes a mutable copy, as `as const` turned the pairs into readonly tuples.
    await level.play(tap([...at]), wait(0.2));
    expect(level.get(name).active).toBe(true);
    await level.wait(2.5);
    expect(level.get(name).active).toBe(false);
  });

  test('the calf asks for a line once the words about the stripes are gone', async () => {
    const level = await openLevel(-361);
    // The first tap is on free ground and calls for the plea, the second is in the stripes and
    // calls for the refusal. Only one may speak at a time, so the plea has to wait until the
    // refusal is gone.
    await level.play(tap([-130, 200]), tap([-130, -395]), wait(0.2));
    const spoken = () => ['refusal', 'plea'].filter(name => level.get(name).active);
    expect(spoken()).toEqual(['refusal']);
    await level.wait(1.2);
    expect(spoken()).toEqual(['plea']);
  });

  test('the words at the end of an upright line stand beside it', async () => {
    const level = await openLevel(-361);
    await level.play(line('-130,200 -130,-200'), wait(0.2));
    const { x } = level.get('refusal');
    // The line stands at x -130, so `x + 130` is the distance to it. It must exceed half the width
    // of the words, or they would lie across the line.
    expect(Math.abs(x + 130)).toBeGreaterThan(level.get('refusal').child('words')!.width / 2);
  });

  // A tap and a stub of 30 px are too little and bring the plea, 200 px are enough. A tap in the
  // stripes brings none, because it starts nothing.
  test.each<[what: string, isTold: boolean, ...moves: Move[]]>([
    ['a tap', true, tap([-260, 300])],
    ['a stub', true, line('-260,300 -230,300')],
    ['a line', false, line('-260,300 -60,300')],
    ['a tap and a line', false, tap([-260, 300]), line('-260,300 -60,300')],
    ['a tap in the stripes, which starts nothing', false, tap([100, 0])],
  ])('after %s the calf asks for a line: %s', async (_, isTold, ...moves) => {
    const level = await openLevel(-361);
    await level.play(...moves, wait(0.1));
    expect(level.get('plea').active).toBe(isTold);
  });

  test.each(otherIdeas.map(([id]) => id))('the cross of %i and its words hide neither lines nor calf', async id => {
    const level = await openLevel(id);
    const script = scriptOf(level);
    const corners: Point[] = [];
    await level.play(...((await loadLevel(id)).wrong as Moves).slice(0, 1));
    await level.within(5, () => !script.isGame);
    await level.wait(FRAME);
    // Gathers the points of the strokes as they lie after the fall, in world coordinates, so that
    // they can be compared with the boxes below.
    for (const { node } of level.get('line bodies').getAll(StrokeCollider))
      corners.push(...node.get(StrokeCollider)!.points.map(at => node.toWorld(at)));
    const { x, y } = level.get('calf').toWorld();
    const cross = { ...level.get('wrong mark').toWorld(), width: 140, height: 140 };
    const reason = level.get('reason');
    const words = { ...reason.toWorld(), width: reason.width, height: reason.height };
    // Both boxes are taken from their centres: with a cross of 140 by 140 a point is hidden if it
    // is less than 70 px away on both axes.
    const isHidden = (at: Point) =>
      [cross, words].some(
        each => Math.abs(at.x - each.x) < each.width / 2 && Math.abs(at.y - each.y) < each.height / 2,
      );
    // The calf counts twice, at its own place and 90 px higher, so that its body stays in view
    // too.
    expect([...corners, { x, y }, { x, y: y + 90 }].filter(isHidden)).toEqual([]);
    // Without this check a level that left no strokes would pass with little tested.
    expect(corners.length).toBeGreaterThan(1);
    expect(level.get('trail').isLive).toBe(true);
  });

  test('no words stay behind where the bomb was', async () => {
    const level = await openLevel(-356);
    // The finger presses on the bomb and is not lifted yet, so the protest is still up. With the
    // lift it must give way to the refusal, which in turn has to go within 1.5 s.
    await level.play(press([-225, 136]), slide(1, [0, 100]));
    expect(level.get('protest').active).toBe(true);
    await level.play(lift());
    expect([level.get('protest').active, level.get('refusal').active]).toEqual([false, true]);
    await level.wait(1.5);
    expect(level.get('refusal').active).toBe(false);
  });

  test('the call for help stays in sight beside that word', async () => {
    const level = await openLevel(-354);
    await level.play(line('300,-100 300,0'), wait(0.2));
    expect(level.get('refusal').active).toBe(true);
    // Full opacity, in contrast to the 90 it drops to while a finger draws on free ground.
    expect(level.get('call').opacity).toBe(255);
  });

  test('after the first line words cover neither lines nor hazards', async () => {
    const level = await openLevel(-351);
    await level.play(line('-150,10 -260,10'), wait(0.2));
    // Keeps the four names in the order in which they are drawn. What comes later lies on top, so
    // both words belong before the hazards and the sheet of lines.
    const order = level.root.drawn.map(({ name }) => name).filter(name => /refusal|protest|hazards|sheet/.test(name));
    expect(order).toEqual(['refusal', 'protest', 'hazards', 'sheet']);
    expect(level.get('refusal').active).toBe(true);
  });

  test.each([
    ['the gunner', -351, '150,0 190,0'],
    ['the monster, for its bucket', -357, '275,80 285,80'],
    ['the monster, for its way', -359, '-60,200 -100,200'],
  ])('%s objects to a line in the way, and nothing starts', async (_, id, corners) => {
    const level = await openLevel(id);
    await level.play(line(corners), wait(0.5));
    expect(level.get('protest').active).toBe(true);
    expect(level.get('refusal').active).toBe(false);
    // Still true because no line began: the protest replaces the start of the game, and the
    // refusal must not speak as well.
    expect(scriptOf(level).isFirstDrawEnd).toBe(true);
  });

  // The reasons are compared word for word, so a new wording in the levels must be repeated here.
  // Moves in `before` are played ahead of the line; the last row uses one to show that an earlier
  // dot does not change the reason.
  test.each<[what: string, id: number, corners: string, why: string, ...before: Move[]]>([
    ['that stopped the shot before the crest', -351, '70,-60 70,150', '上头不通，它走地道！'],
    ['that left a gap to the drift', -351, '-180,-20 -180,130', '线底下有缝，它钻过去了！'],
    ['that was too low on the drift', -351, '-130,-110 -130,0', '它从你的线上头飞过去了！'],
    ['that was a lid on the shaft', -351, '-300,99 -175,99', '它从你的线底下溜过去了！'],
    ['that was too low behind the calf', -350, '-95,-405 -95,-320', '它从你的线上头飞过去了！'],
    ['that hung too high behind the calf', -350, '-95,-300 -95,-190', '线底下有缝，它钻过去了！'],
    ['before the calf', -350, '85,-390 85,-190', '它拐了个弯，从另一边来了！'],
    ['that met nothing', -351, '0,300 100,300', '你的线只顾着看戏！'],
    ['that was only a dot', -351, '0,300 0,300', '别光点，画一条线！'],
    ['that left a gap to the slope', -347, '-60,0 -60,90', '线底下有缝，它钻过去了！'],
    ['beyond the pit', -347, '280,-130 280,40', '你的线只顾着看戏！'],
    ['behind the bomb', -347, '-325,97 -312,60', '你的线只顾着看戏！'],
    ['high above the shot', -361, '-250,161 -62,161', '它从你的线底下溜过去了！'],
    ['that was high enough but close to the cannon', -351, '70,110 70,180', '离炮太近，它飞过去了！'],
    ['that stopped one of two shots', -354, '60,-200 60,50', '一笔管两发！'],
    ['that stopped both on the slope', -354, '60,-200 60,250', '挡是挡住了，可小牛在坡底下！'],
    ['that stood upright', -349, '-194,49 -194,-183', '墙太直，它掉下来了！'],
    ['that was steep but too far right', -349, '-62,55 138,-183', '线太靠右，它从左边飞过去了！'],
    ['that was a flat lid', -349, '-180,-100 100,-100', '线太平，它从左边冲过去了！'],
    ['that began too low', -349, '-194,-64 138,-176', '左边太低，它飞过去了！'],
    ['that was a flat lid', -357, '-240,-70 -100,-70', '水滑过线，掉到小牛背后了！'],
    ['that was a lid above the water', -357, '-160,50 -40,50', '它从你的线底下溜过去了！'],
    ['that led from the slide to the hilltop', -357, '25,10 -125,-178', '你的线给水指了路！'],
    ['that stood beside the pool', -357, '60,-100 60,-250', '你的线只顾着看戏！'],
    ['that was too low a wall', -357, '-119,-138 -119,-63', '它从你的线上头飞过去了！'],
    ['that hung above the water', -357, '-80,60 -80,0', '线底下有缝，它钻过去了！'],
    ['that was a little too flat', -359, '50,-89 -162,-145', '水从右边蹦过去了！'],
    ['that ended above the calf', -359, '-79,-136 21,-74', '水从左边滴到小牛身上了！'],
    ['that was a bridge', -360, '-150,-60 20,-60', '它滚过去了，没地方歇脚！'],
    ['that was a mere wall', -360, '-66,-60 -66,80', '挡住了，没接住！'],
    ['that met nothing, with a dot below the shot', -351, '0,300 100,300', '你的线只顾着看戏！', tap([-60, 0])],
  ])('a loss has its reason after a line %s', async (_, id, corners, why, ...before) => {
    const level = await openLevel(id);
    const script = scriptOf(level);
    expect(await outcome(level, ...before, line(corners))).toBe('lost');
    expect(script.advice).toBe(why);
  });

  test.each([
    ['a long roof', '-100,130 330,60', '水走的是地道！'],
    ['only a wall before the tunnel', '-80,-390 -80,-290', '地道堵上了，天上还漏！再补一笔！'],
  ])('on the beach a loss after %s names the way that the water took', async (_, corners, why) => {
    // The water has two ways to the calf, through the tunnel and through the air. The roof closes
    // only the upper one, the wall only the lower, and the reason has to name the one left open.
    const level = await openLevel(-362);
    const script = scriptOf(level);
    expect(await outcome(level, line(corners))).toBe('lost');
    expect(script.advice).toBe(why);
  });

  test.each([
    ['wall that turns the water round', '-80,120 -80,-130', true],
    ['dam that holds it back', '0,5 -75,5 -75,110', false],
  ])('a %s wins, but only water fills the pool', async (_, corners, isFilled) => {
    const level = await openLevel(-357);
    expect(await outcome(level, line(corners))).toBe('won');
    // Winning alone must not show the pool: with the dam the water never gets there.
    expect(level.get('pool').active).toBe(isFilled);
  });

  test('a stroke that is too long starts nothing and leaves the hint', async () => {
    const level = await openLevel(-346);
    // Five strokes to and fro of about 680 px each, some 3400 px in one line.
    await level.play(line('-340,0 340,0 -340,20 340,40 -340,60 340,80'));
    await level.wait(6);
    expect(level.get('help').active).toBe(true);
    // After 6 s the clock still reads 5, which shows that the countdown has not begun.
    expect(scriptOf(level).lblTime.text).toBe('5');
    expect(level.events).toEqual([]);
  });

  test.each([
    [-357, -544, 16],
    [-359, 454, 16],
    [-362, 544, 16],
    [-363, -544, 13],
    [-364, -544, 13],
  ])('the monster of %i walks %i px and drips %i times, also after the win', async (id, distance, drops) => {
    const level = await openLevel(id);
    const monster = level.get('monster');
    const { x } = monster;
    await level.play(...((await loadLevel(id)).solve as Moves));
    // Goes on well after the win, so that the whole walk and all drops are counted and not just
    // those up to the victory.
    await level.wait(5);
    expect(monster.x - x).toBeCloseTo(distance);
    // The monster faces the way it walks: -544 px need a `scaleX` of -1, 454 px need 1.
    expect(monster.scaleX).toBe(Math.sign(distance));
    expect(level.get('hazards').children.filter(({ name }) => name === 'drop')).toHaveLength(drops);
  });
});
