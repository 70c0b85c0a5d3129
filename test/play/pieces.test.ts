/*
 * Checks the parts that levels are built from: dragged pieces, overlap marks, word pictures,
 * stored progress, date helpers and the right and wrong marks. Each test makes its own Run, which
 * drives frames and supplies the clock. vantu_kel_Common is one shared object, so a test that
 * changes its level list has to put it back.
 */
import { expect, test } from 'vitest';
import { bus, fingers, type Node, node, OverlapBox, overlap, part, pic, storage } from '../../src/engine';
import { vantu_kel_TouchDragger, vantu_kel_TouchDragger_f } from '../../src/play/gestures/draggers';
import { vantu_collision } from '../../src/play/gestures/vantu_collision';
import { level, levelBase } from '../../src/play/level/level';
import { jumpLevel, vantu_kel_Common } from '../../src/play/level/vantu_kel_Common';
import { vantu_kel_level_template } from '../../src/play/level/vantu_kel_level-base';
import { vantu_kel_level_normal } from '../../src/play/level/vantu_kel_level-normal';
import { ExSprite } from '../../src/play/scenery/ExSprite';
import { Run } from '../run';

const SIZE = { width: 100, height: 100 };

/** Drags by small steps, as a finger does. */
async function pull(run: Run, piece: Node, x: number, y: number) {
  // The finger takes the piece at its centre and stays down afterwards, so a caller that needs the
  // release has to lift finger 1 itself.
  const from = piece.toWorld();
  fingers.down(1, from);
  for (let i = 1; i <= 100; i++) {
    fingers.move(1, { x: from.x + (x * i) / 100, y: from.y + (y * i) / 100 });
    await run.frames();
  }
}

test.each([
  ['up', 0, 1000, 0, 320],
  ['down', 0, -1000, 0, -380],
  ['left', -1000, 0, -320, 0],
  ['right', 1000, 0, 320, 0],
])('a piece stays on the stage when it is dragged far %s', async (_way, byX, byY, x, y) => {
  const run = new Run();
  const piece = run.show(node('piece', SIZE, part(vantu_kel_TouchDragger_f)));
  await pull(run, piece, byX, byY);
  // The bounds are not symmetrical, 380 below and 320 on the other sides. With the tolerance of
  // 20, a piece dragged up may stop anywhere from 300 to 340.
  expect(Math.abs(piece.x - x)).toBeLessThanOrEqual(20);
  expect(Math.abs(piece.y - y)).toBeLessThanOrEqual(20);
});

test('a frozen piece still tells whether it is held', async () => {
  const run = new Run();
  const piece = run.show(node('piece', SIZE, part(vantu_kel_TouchDragger)));
  const dragger = piece.get(vantu_kel_TouchDragger)!;
  await pull(run, piece, 50, 30);
  // The finger is still down from pull, so the next move would carry the piece along if it were
  // not frozen. Holding is tracked apart from moving and ends only with the lift.
  dragger.stopMove();
  fingers.move(1, { x: 0, y: 0 });
  await run.frames();
  expect(piece.x).toBe(50);
  expect(piece.y).toBe(30);
  expect(dragger.getMoveState()).toBe(true);
  fingers.up(1, { x: 0, y: 0 });
  await run.frames();
  expect(dragger.getMoveState()).toBe(false);
});

test('a piece counts as placed once it has come free inside its area', async () => {
  const run = new Run();
  overlap.on = true;
  let placed = 0;
  bus.on('gameRightAnim', () => void placed++);
  const area = node('area', { width: 400, height: 400 });
  const mine = node('mine', SIZE, part(OverlapBox), part(vantu_collision, { rootNode: area }));
  const other = node('other', { ...SIZE, x: 90 }, part(OverlapBox));
  const root = run.show(node('root', {}, area, mine, other));
  const piece = root.child('mine')!;
  await run.frames(2);
  // The boxes span -50 to 50 and 40 to 140, so they overlap by 10 and the piece is marked.
  expect(piece).toMatchObject({ bs: 'y', color: '#ff7a70' });

  // Now free of the other box, the piece reaches from -240 to -140 and sticks out of the area,
  // whose left edge is at -200. The colour clears, but bs stays 'y' and nothing is placed.
  piece.x = -190;
  await run.frames(2);
  expect(piece.bs).toBe('y');
  expect(piece.color).toBe('#ffffff');
  expect(placed).toBe(0);

  // Touching again makes the next step a new release, this time from -190 to -90 and so wholly
  // inside the area.
  piece.x = 0;
  await run.frames(2);
  piece.x = -140;
  await run.frames(2);
  expect(piece.bs).toBe('n');
  expect(placed).toBe(1);
});

test('a drawn word shows as the scene has it when the language has no drawing of it', async () => {
  const run = new Run();
  const word = run.show(node('word', { opacity: 200 }, part(ExSprite, { picture: pic('coin') })));
  // The word is invisible at first, then returns to the scene's own 200 rather than to full
  // opacity.
  expect(word.opacity).toBe(0);
  await run.frames(2);
  expect(word.opacity).toBe(200);
  expect(word.get(ExSprite)!.picture!.name).toBe('coin');
});

test('a jump to a level passes all before it', () => {
  new Run();
  const common = vantu_kel_Common;
  common.levelMap2 = ['a', 'b', 'c', 'd', 'e'];
  jumpLevel(3);
  // Levels count from 1: those before the target get 2, the target 1 and later ones 0. The stored
  // text ends with a comma.
  expect(storage.get('vantu_kel_levelInfo')).toBe('2,2,1,0,0,');
  expect(common.currentLevel).toBe(3);
  expect(common.getCurrentLv()).toBe(3);
  expect(common.getLevelState(6)).toBeUndefined();
  // An unknown level name must leave the progress as it was.
  jumpLevel('nowhere', true);
  expect(common.levelInfo).toEqual([2, 2, 1, 0, 0]);
  common.levelMap2 = [];
});

test('days are told apart by the calendar, and numbers have two decimals', () => {
  const run = new Run();
  const evening = new Date(run.clock.now()).setHours(23, 0, 0, 0);
  run.clock.advance(evening - run.clock.now());
  const hour = 3_600_000;
  // Taken off their object, these two have to work without this.
  const { checkWeeHours, toDecimal2 } = vantu_kel_Common;
  // At 23:00, 22 hours ago is 01:00 of the same day, while 24 hours ago is yesterday. With true
  // the check accepts the same day, without it another day.
  expect([22, 24].filter(ago => checkWeeHours(evening - ago * hour, true))).toEqual([22]);
  expect([22, 24].filter(ago => checkWeeHours(evening - ago * hour))).toEqual([24]);
  expect(toDecimal2('2.5')).toBe('2.50');
  expect(toDecimal2(3)).toBe('3.00');
  // Text that is no number gives false, not a string.
  expect(toDecimal2('x')).toBe(false);
});

test('a level that holds its base shows the marks through it', async () => {
  const run = new Run();
  const heard: string[] = [];
  for (const name of ['game_success1', 'game_success2'] as const) bus.on(name, () => void heard.push(name));
  const sky = node('sky', { width: 750, height: 900 });
  const base = levelBase(vantu_kel_level_template, { bgNode: [sky] });
  const root = run.show(level(vantu_kel_level_normal, 'title', { gameBase: base }, base, sky));
  // The sky is passed to the base as a background node, so tapping it counts as a wrong answer.
  await run.tap(root.child('sky')!);
  expect(root.child('wrong mark')!.active).toBe(true);
  // The base is reached through the level's field, and both success events must follow in this
  // order within three seconds.
  root.get(vantu_kel_level_normal)!.gameBase.gameRight();
  await run.seconds(3);
  expect(root.child('right mark')!.active).toBe(true);
  expect(heard).toEqual(['game_success1', 'game_success2']);
});
