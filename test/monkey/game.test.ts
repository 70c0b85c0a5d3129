/*
 * Makes one test for each player in a list, who differ in saved progress, settings, network lag
 * and how videos behave. Each test loads the game afresh, lets the monkey play it for a number of
 * touches and fails on whatever it reports. With the usual seed it also checks how far the monkey
 * came.
 */
import { expect, test, vi } from 'vitest';
import { expectNone } from '../blame';
import { isUsual, touchesOr } from './findings';
import type { Player } from './GameMonkey';

const someWayIn = { key2: 5000, power: 8, topLevels: { 0: 6, 12: 7 } };
const office = { office: '1' };
/**
 * `top` goes under key 100 while key 0 stays at 0, so onTheMap(5) gives { 0: 0, 100: 5 }.
 */
const onTheMap = (top: number) => ({ key2: 300, power: 5, topLevels: { 0: 0, 100: top } });

/**
 * `who` becomes the title of the test. An entry with `visits` is held to those screens at the end,
 * one without to having entered a level.
 */
const players: Player[] = [
  { who: 'a new player' },
  { who: 'a new player on a slow network', lag: 90 },
  { who: 'a player with keys, some way in', record: someWayIn, settings: { lang: 'en' } },
  { who: 'the same on a slow network', record: someWayIn, settings: { lang: 'de' }, lag: 90 },
  {
    who: 'a player whose videos all fail',
    record: { key2: 160, power: 2, topLevels: { 0: 2, 12: 2 } },
    settings: { ads: '1' },
    lag: 20,
  },
  {
    who: 'a player whose videos never answer',
    record: { key2: 160, power: 5, topLevels: { 0: 6, 12: 2 } },
    settings: { ads: '1' },
    isHostSilent: true,
    // a gift follows the next level, and a video is offered with each story
    switches: { LevelMapRefIndex: 1, StoryNotTouchMistake: 0 },
    visits: ['UIPowerRewardView'],
  },
  { who: 'a player near the end', record: { key2: 900, power: 1, topLevels: { 0: 117, 1: 18, 12: 22 } }, lag: 20 },
  { who: 'a player whose network drops', record: { key2: 5000, power: 8, topLevels: { 0: 0 } }, lag: 20, drops: true },
  { who: 'a new player of the office', settings: office, visits: ['UIGuide', 'UIHome'] },
  {
    who: 'a player in the office tutorial',
    record: onTheMap(5),
    settings: { ...office, lang: 'en' },
    visits: ['UIGuide', 'IdleGame', 'UIAdviser'],
  },
  {
    who: 'the same in a slow office',
    record: onTheMap(5),
    settings: office,
    lag: 90,
    visits: ['UIGuide', 'IdleGame'],
  },
  { who: 'a tycoon whose videos fail', record: onTheMap(117), settings: { ...office, ads: '1' }, visits: ['IdleGame'] },
  {
    who: 'a tycoon whose videos never answer',
    record: onTheMap(117),
    settings: { ...office, ads: '1' },
    isHostSilent: true,
    visits: ['IdleGame'],
  },
];

for (const player of players) {
  // A timeout of 0 lifts vitest's time limit, as MONKEY_TOUCHES can make a run very long.
  test(`monkey: ${player.who}`, { timeout: 0 }, async () => {
    // the game is made to start once
    vi.resetModules();
    // This import has to follow the reset: a static one at the top would be evaluated once and
    // shared by all players, which is why only the type is imported there.
    const { GameMonkey } = await import('./GameMonkey');
    const monkey = new GameMonkey(player);
    const findings = await monkey.play(touchesOr(150));
    expectNone(findings);
    if (!isUsual) return;
    // Extra screens and their order don't matter, but each one in `visits` must have been seen.
    if (player.visits) expect([...monkey.screensSeen]).toEqual(expect.arrayContaining(player.visits));
    else expect(monkey.levelsEntered, 'levels that the monkey got into').toBeGreaterThan(0);
  });
}
