/*
 * Checks the services around the game: time, ticker, reports, tap lock, requests, random choice,
 * shake and log lines. A new `Run` before each test brings a clock that is moved by hand, so
 * timeouts and locks pass without real waiting. Mocks are restored at the same point, which lets
 * each test silence or watch the console for itself.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { bus, http, node, part, tween } from '../../src/engine';
import { ActionUtils } from '../../src/frame/ActionUtils';
import { clickLock } from '../../src/frame/Decorator';
import { Global } from '../../src/frame/Global';
import { getNumFromat, getWeightIndex } from '../../src/frame/game_utils';
import { Http } from '../../src/frame/Http';
import { host, setHost } from '../../src/frame/host';
import { game_log } from '../../src/frame/log/game_log';
import { game_time } from '../../src/frame/log/game_time';
import { LogUtils } from '../../src/frame/log/LogUtils';
import { TimeUtils } from '../../src/frame/TimeUtils';
import { Run } from '../run';

let run: Run;
beforeEach(() => {
  run = new Run();
  vi.restoreAllMocks();
});

test('the clock follows the server, days the calendar', () => {
  const time = TimeUtils.instance;
  const local = time.getLocalTime();
  expect(time.getServerTime()).toBe(local);
  vi.spyOn(console, 'log').mockReturnValue();
  // Times are in seconds, while the clock advances in milliseconds. A server 500 s behind gives
  // `local - 500`, the NaN is ignored, and 30,000 ms add 30, which makes `local - 470`.
  time.updateServerTimeDt(local - 500);
  time.updateServerTimeDt(Number.NaN);
  run.clock.advance(30_000);
  expect(time.getServerTime()).toBe(local - 470);

  const midnight = time.timestampToday();
  // The parts run from year to second, so the last three are the time of day and the first three,
  // joined by dashes, make a date that parses back to midnight.
  expect(time.timestamp2date(midnight).slice(3)).toEqual([0, 0, 0]);
  // The border is midnight itself: one second earlier counts as another day, midnight already as
  // today.
  expect(time.getIsSecondDay(midnight - 1)).toBe(true);
  expect(time.getIsSecondDay(midnight)).toBe(false);
  expect(time.date2timestamp(time.timestamp2date(midnight).slice(0, 3).join('-'))).toBe(midnight);
  // 90061 is 86400 + 3600 + 60 + 1: one day, one hour, one minute and one second.
  expect(time.getDHMS(90061)).toEqual([1, 1, 1, 1]);
});

// With 2 as second argument the hours are dropped, not added to the minutes: 3725 s is 1:02:05 and
// reads 02:05. Without it, hours may grow past two digits, as 360,000 s is 100 hours.
test.each([
  [[125], '00:02:05'],
  [[125, 2], '02:05'],
  [[125, 2, true], '02:08'],
  [[3725, 2], '02:05'],
  [[360_000], '100:00:00'],
] as [[number, number?, boolean?], string][])('a duration of %j reads %s', (duration, text) => {
  expect(TimeUtils.instance.secondFormat1(...duration)).toBe(text);
});

test('the ticker counts, then tells', () => {
  const counted: number[] = [];
  // The listener is added before the clock moves, so ten seconds leave exactly ten readings.
  bus.on('every-second', () => counted.push(Global.FullAdCD));
  new Global();
  run.clock.advance(10_000);
  expect(Global.RewardAdContactFullAdTimer).toBe(25);
  expect(counted).toHaveLength(10);
  expect(counted[0]).toBe(41);
});

test('reports reach the host', () => {
  vi.spyOn(console, 'log').mockReturnValue();
  const gameLog = vi.fn();
  // The other functions of the host are kept, and `gameLog` alone is replaced.
  setHost({ ...host, gameLog });
  new game_log().init();
  // No detail and `undefined` both become `k_count`, whereas 0 and the empty string both become
  // `k_0`. A plain truthiness check would mix these two groups up.
  for (const details of [[], [undefined], [0], [''], ['15'], [3]]) bus.emit('gamelog', 'game_in', ...details);
  const keys = ['k_count', 'k_count', 'k_0', 'k_0', 'k_15', 'k_3'];
  expect(gameLog.mock.calls).toEqual(keys.map(key => ['game_in', `{"${key}":1}`]));
});

test('the time that a level takes is reported in steps', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  const heard: unknown[][] = [];
  for (const name of ['gamelog', 'gameTime-log'] as const) bus.on(name, (...args) => heard.push(args));
  const timer = run.show(node('timer', {}, part(game_time))).get(game_time)!;
  // At most ten seconds are stepped frame by frame; the rest goes into a single `update`, for
  // example 115 of the 125 seconds.
  for (const seconds of [9.5, 10, 125]) {
    bus.emit('game-init', 7);
    await run.seconds(Math.min(seconds, 10));
    timer.update(Math.max(0, seconds - 10));
    bus.emit('game-nextLevel', 8, 7);
  }
  const page = 'Level_time_007';
  // Steps are ten seconds long and start at 1: 9.5 s is step 1, 10 s already step 2, and 125 s
  // step 13. Each level opens its page, reports the step and closes the page.
  expect(heard).toEqual(
    [1, 2, 13].flatMap(step => [
      [true, page],
      [page, step],
      [false, page],
    ]),
  );
  bus.emit('insertAd-skip');
  expect(heard.at(-1)).toEqual([true, page]);
});

test('a locked handler takes one tap in its time, for each object', () => {
  class Popup {
    taps = 0;
    @clickLock(1)
    onClick() {
      this.taps++;
    }
  }
  const [one, other] = [new Popup(), new Popup()];
  // The taps fall at 0, 200, 400 and 1200 ms. The first locks the handler for a second, so the
  // next two are lost and the fourth counts, which makes two.
  for (const wait of [200, 200, 800, 0]) {
    one.onClick();
    run.clock.advance(wait);
  }
  // This tap comes at the same moment as the last one on `one`, and counts because the lock
  // belongs to the object and not to the class.
  other.onClick();
  expect(one.taps).toBe(2);
  expect(other.taps).toBe(1);
  // The date jumps while `one` is locked. The next tap must count at once, or a changed clock
  // could keep the handler locked for long.
  run.clock.setDate(0);
  one.onClick();
  expect(one.taps).toBe(3);
});

test('requests answer with JSON, or refuse with what went wrong', async () => {
  const lines = vi.spyOn(console, 'log').mockReturnValue();
  const sent: string[] = [];
  // The address decides the answer: `lost` throws, `gone` gives 404, and `bad` gives 200 with a
  // text that is not JSON.
  http.use(async ({ method, address, body }) => {
    sent.push([method, address, body].filter(Boolean).join(' '));
    if (address.includes('lost')) throw new Error('no connection');
    return { status: address.includes('gone') ? 404 : 200, text: address.includes('bad') ? 'oops' : '{"code":0}' };
  });
  await expect(Http.get('a', { app: 'x&y', version: 1 }, 'secret')).resolves.toEqual({ code: 0 });
  await expect(Http.post('a', {}, { n: 1 })).resolves.toEqual({ code: 0 });
  expect(sent).toEqual(['GET a?app=x%26y&version=1', 'POST a {"n":1}']);
  // Refusals are plain strings that end in the status, with 0 when no answer came. A text that
  // does not parse rejects with the parser's own error instead.
  await expect(Http.get('gone')).rejects.toBe('4: 404');
  await expect(Http.get('lost')).rejects.toBe('4: 0');
  await expect(Http.post('bad')).rejects.toThrow(SyntaxError);
  expect(lines.mock.calls.flat().join()).not.toContain('secret');

  // This transport never settles, so the timeout after 5000 ms is all that can end the request.
  http.use(() => new Promise(() => {}));
  const late = Http.get('late');
  run.clock.advance(5000);
  await expect(late).rejects.toBe('4: 0');
  expect(lines).toHaveBeenLastCalledWith('[Http] --> time out(readyState：4)  status：0');
});

test('small helpers', () => {
  expect(getNumFromat(7, 3)).toBe('007');
  expect(getNumFromat(1234, 3)).toBe('1234');
  const drawn = [0, 0, 0];
  for (let i = 0; i < 400; i++) drawn[getWeightIndex([1, 0, 3], weight => weight)]!++;
  // The weights add up to 4, so the first should get a quarter. One digit of precision allows less
  // than 0.05 either way: more than 80 and fewer than 120 of the 400 draws.
  expect(drawn[0]! / 400).toBeCloseTo(0.25, 1);
  expect(drawn[1]).toBe(0);
  // With nothing to draw from, be it an empty list or a total weight of 0, the index is -1, so
  // callers must check before using it.
  expect(getWeightIndex([], Number)).toBe(-1);
  expect(getWeightIndex([0], Number)).toBe(-1);
});

test('a shake ends where it began', async () => {
  const shaken = run.show(node('shaken', { x: 5, y: 6 }));
  ActionUtils.shackAction(0.1, 10)(tween(shaken));
  await run.seconds(0.1);
  // The node starts at x 5 and must be more than 5 away from there after a tenth of a second. The
  // end is compared loosely because the moves are sums of fractions.
  expect(shaken.x).toBeGreaterThan(10);
  await run.seconds(0.6);
  expect(shaken).toMatchObject({ x: expect.closeTo(5), y: expect.closeTo(6) });
});

test('log lines name their level and their file', () => {
  const info = vi.spyOn(console, 'info').mockReturnValue();
  const log = vi.spyOn(console, 'log').mockReturnValue();
  LogUtils.low('unheard');
  LogUtils.important('ready', 3);
  expect(info).not.toHaveBeenCalled();
  // `services` is this test's own file name without its endings, so renaming the file changes the
  // expected line.
  expect(log).toHaveBeenCalledWith('%c%s%s', 'color:#C41616', '[重要][services] --> ', 'ready', 3);
});
