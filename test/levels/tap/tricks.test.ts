import { expect, test } from 'vitest';
import { Label, label, node, type Prefab, part, pic, picture, Sprite } from '../../../src/engine';
import shower from '../../../src/levels/drag/slide/vantu_kel_level-13';
import dolphin from '../../../src/levels/swipe/flick/vantu_kel_level-157';
import cow from '../../../src/levels/swipe/flick/vantu_kel_level-184';
import chocolates from '../../../src/levels/swipe/flick/vantu_kel_level-194';
import { vantu_kel_level_14 } from '../../../src/levels/swipe/turn/sheepCounting';
import { countSheep } from '../../../src/levels/swipe/turn/sheepWheel';
import sheep from '../../../src/levels/swipe/turn/vantu_kel_level-14';
import pairs from '../../../src/levels/tap/cards/vantu_kel_level-138';
import grocer from '../../../src/levels/tap/cards/vantu_kel_level-145';
import speaker from '../../../src/levels/tap/hold/vantu_kel_level-143';
import drive, { wrong as runTheLight, solve as stopAtRed } from '../../../src/levels/tap/road/vantu_kel_level-195';
import runner from '../../../src/levels/tap/road/vantu_kel_level-211';
import beetles from '../../../src/levels/tap/tricks/vantu_kel_level-153';
import statue from '../../../src/levels/tap/tricks/vantu_kel_level-156';
import toys from '../../../src/levels/tap/tricks/vantu_kel_level-192';
import { TouchRotate } from '../../../src/play/gestures';
import { level as levelOf } from '../../../src/play/level';
import { friend } from '../../../src/play/puppet';
import { paint, square } from '../../../src/play/scenery';
import {
  arc,
  drag,
  field,
  lift,
  type Moves,
  press,
  repeat,
  slide,
  stroke,
  swipe,
  tap,
  until,
  wait,
} from '../../../src/play/solving';
import { Cockroach2 } from '../../../src/play/targets';
import { openLevel } from '../openLevel';

const WON = ['game_success1', 'game_success2'];
const RESTARTED = ['onRestartBtn'];
const eat = (...which: number[]) => which.flatMap(i => [tap(`chocolate ${i}`), wait(0.7)]);
const shutLid = swipe([0, -70], { by: [0, -90] });
const pullPlug = [press([40, -290], 2), slide(2, [140, -290]), lift(2)];

test.each<[string, Prefab, Moves, string[]]>([
  ['a third chocolate restarts', chocolates, eat(0, 1, 2), RESTARTED],
  ['an eaten chocolate counts again', chocolates, eat(0, 0, 0), RESTARTED],
  ['the lid shut after two chocolates wins', chocolates, [eat(0, 1), shutLid], WON],
  ['the lid shut before the third is eaten wins', chocolates, [eat(0, 1), tap('chocolate 2'), shutLid], WON],
  ['a drive with a stop wins', drive, stopAtRed, WON],
  ['a drive without a stop crashes', drive, runTheLight, RESTARTED],
  ['the plug alone only drags the speaker', speaker, pullPlug, []],
  ['a speaker that was let go is not held', speaker, [tap('speaker'), pullPlug], []],
  ['a swipe of 50 is too short for the dolphin', dolphin, [swipe([130, 70], { by: [0, -50] })], []],
  ['a swipe of 51 is enough', dolphin, [swipe([130, 70], { by: [0, -51] }), wait(3)], WON],
  ['the hammer finishes no statue', statue, [drag('hammer', { to: 'hand' })], []],
  [
    'taps still count after the hammer',
    statue,
    [drag('hammer', { to: 'hand' }), wait(0.7), repeat(3, tap('hand'))],
    WON,
  ],
  ['hasty presses of the switch are not counted', toys, repeat(5, tap('switch')), []],
  [
    'a card let go in the middle returns',
    grocer,
    [wait(1), drag('dealt card', { by: [100, 0] }), drag('dealt card', { by: [-100, 0] })],
    [],
  ],
  ['a trampoline that is left alone washes not all', shower, [wait(30)], []],
])('%s', async (_what, prefab, moves, expected) => {
  const level = await openLevel(prefab);
  await level.play(...moves, wait(expected === RESTARTED ? 1.5 : 4));
  expect(level.events).toEqual(expected);
});

test('two flocks can be dodged, the third cannot', async () => {
  const level = await openLevel(runner);
  await level.play(wait(3), tap('left'), wait(4.4), tap('right'), wait(4));
  expect(level.events).toEqual([]);
  await level.play(tap('right'), wait(3.5));
  expect(level.events).toEqual(RESTARTED);
});

test('a time-out brings fifteen lively beetles back', async () => {
  const level = await openLevel(beetles);
  await level.play(until(field('running.0')), repeat(3, tap(field('running.0'))), wait(22));
  const all = level.root.getAll(Cockroach2);
  expect(
    all.map(each => [each.isStartMove, each.itemArmature!.speed, each.node.zIndex, each.node.child(2)!.opacity]),
  ).toEqual(Array(15).fill([true, 1, 0, 255]));
});

test('a third odd card turns all three back, and a found pair is not among the three', async () => {
  const level = await openLevel(pairs);
  const turn = (...cards: number[]) => level.play(...cards.flatMap(i => [tap(`card ${i}`), wait(1.2)]));
  const faceUp = () =>
    level
      .get('cards')
      .children.filter(card => card.child(1)!.active)
      .map(card => card.name);
  await turn(0, 7, 1, 2);
  expect(faceUp()).toEqual(['card 1', 'card 2']);
  await turn(3);
  expect(faceUp()).toEqual([]);
});

test('the cow freezes beyond its leash, also on the way back', async () => {
  const level = await openLevel(cow);
  await level.play(stroke([-50, -130], [200, -130], [-50, -130]));
  expect(level.get('cow').x).toBeGreaterThan(50);
  expect(level.get('cow').x).toBeLessThan(80);
});

test('the wheel follows the finger across its left side and counts about twelve sheep a round', async () => {
  const level = await openLevel(sheep);
  await level.play(stroke(...arc([0, -90], 270, 90, -360)));
  expect(level.get('wheel').angle).toBeCloseTo(270, -1);
  const count = Number.parseInt(level.get('count').get(Label)!.text, 10);
  expect(count).toBeGreaterThanOrEqual(14);
  expect(count).toBeLessThanOrEqual(19);
});

test('the hundredth sheep gives a pictured sleeper its second picture, and the counting ends with the win', async () => {
  const [dog, count, number, snore] = [picture('dog', 'dog'), label('count', ''), label('number', ''), node('snore')];
  const wheel = node(
    'wheel',
    square(0, -90, 720),
    part(TouchRotate),
    ...paint.times(12, () => node('sheep', {}, node('wool'))),
  );
  const sleeper = friend('sleeper', { animal: 'dog', wears: 'pyjamas' }, { size: 100 });
  const fields = { sheepRootNode: wheel, amountRootNode: dog, amountLabel: number, zRootNode: snore, tipLabel: count };
  const own = { ...fields, sleeper, dogSprite: dog, asleepSpriteFrame: pic('zzz') };
  const level = await openLevel(levelOf(vantu_kel_level_14, '', own, dog, count, number, snore, sleeper, wheel));
  await level.play(...countSheep, wait(4.5));
  expect(level.get('dog').get(Sprite)!.picture).toEqual(pic('zzz'));
  expect(level.get('count').get(Label)!.text).toBe('100/100');
  expect(level.events).toEqual(WON);
  await level.play(wait(1), stroke(...arc([0, -90], 270, 90, -90)));
  expect(level.get('dog').children).toEqual([]);
});
