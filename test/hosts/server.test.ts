/*
 * Runs the client of the game's server against a real local server over real requests, while the
 * clock that measures the client's patience is moved by hand. The answers lie in a file: answer
 * writes them, and ask then makes a client, which sends its requests as it is built, so the two
 * must come in that order. Results are awaited with soon, as requests take real time, and the bus
 * events gathered in events tell whether the switch table arrived or failed.
 */
import { rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest';
import { bus, clock, http, SteppedClock } from '../../src/engine';
import { byFetch } from '../../src/engine/browser/byFetch';
import { Http } from '../../src/frame/Http';
import { BaseServer } from '../../src/hosts/BaseServer';
import { PlatformConfig } from '../../src/hosts/PlatformConfig';
import { Pravel } from '../../src/hosts/Pravel';
import { startServer } from '../../tools/server/server.js';

/**
 * The process id keeps runs that share a machine from overwriting each other's answers.
 */
const file = join(tmpdir(), `answers-${process.pid}.json`);
/** A port on which nobody answers. */
const GONE = 'http://localhost:1';

let server: Awaited<ReturnType<typeof startServer>>;
let time: SteppedClock;
let events: string[];
/** The clients' pending requests. */
const open = new Set<Promise<unknown>>();

http.use(request => {
  const answer = byFetch(request);
  open.add(answer);
  const done = () => open.delete(answer);
  // A request is crossed off whether it succeeds or fails; otherwise the wait after each test
  // would never end.
  answer.then(done, done);
  return answer;
});

beforeEach(async () => {
  server = await startServer({ file });
  clock.use((time = new SteppedClock()));
  bus.clear();
  events = [];
  for (const name of ['bms-switch', 'bms-switch-fail', 'bms-ip'] as const) bus.on(name, () => events.push(name));
  for (const channel of ['log', 'info'] as const) vi.spyOn(console, channel).mockImplementation(() => {});
});

// nothing of one case may reach the next
afterEach(async () => {
  server.close();
  // Waits at least one turn of the event loop, then on until no request is pending. Closing the
  // server first makes those that it still holds come to an end.
  do await new Promise(setImmediate);
  while (open.size);
});
afterAll(() => rmSync(file, { force: true }));

/** The machine may be busy. */
const soon = (holds: () => void) => vi.waitFor(holds, 20_000);

/**
 * The switches come as JSON text and not as an object because of keys such as __proto__: parsing
 * makes it an ordinary key that is written out again, whereas an object literal would set the
 * prototype and lose it.
 */
function answer(switches: string, others: object = {}) {
  writeFileSync(file, JSON.stringify({ '/common/config/info': JSON.parse(switches), ...others }));
}

/**
 * The mood becomes the first part of the path and tells the server how to misbehave; gone leads to
 * the dead port instead.
 */
function ask(mood = '') {
  PlatformConfig.serverUrl = mood === 'gone' ? GONE : `${server.url}${mood}/`;
  return new Pravel();
}

test('stamina may be set to come back never, by fractions and by texts; the console shows the reply', async () => {
  const sent = { staminaMax: 0, staminaInterval: '90', staminaPerAds: 2.5, staminaPerGift: '6', staminadefault: 0 };
  answer(JSON.stringify(sent));
  const client = ask();
  await soon(() => expect(events).toContain('bms-switch'));
  expect(client.switchTable).toMatchObject(sent);
  // The first three arguments of each line are left out, so only the label and the reply are
  // compared.
  const lines = vi.mocked(console.log).mock.calls.map(line => line.slice(3));
  expect(lines).toContainEqual(['[Pravel] --> switch', { code: 0, data: sent }]);
});

test('the switch table, the share list and the flag of the address arrive', async () => {
  const item = { title: 'Look', image: 'https://example.com/a.png' };
  answer('{ "staminaMax": 12, "bannerAd": 0, "evaluatelv": [3], "Giftlevel": "1", "NativeAdClose": "ip" }', {
    '/common/game/share_list': { list: [item, null, { title: 1 }] },
    '/common/ip/is_enable': { is_enable: '1' },
  });
  PlatformConfig.getAppConfig().ver = '1.0 & more';
  const client = ask();
  // Read before any answer can have come, so this is the default 8; the served 12 shows up only
  // after the event.
  expect(client.getSwitchNumberFiled('staminaMax')).toBe(8);
  expect(client.getIsOpenByWIPFiled('NativeAdClose')).toBe(false);

  await soon(() => expect(events).toEqual(['bms-switch', 'bms-ip'] as const));
  // Of the three entries sent, the null and the one without a proper title and image are dropped.
  await soon(() => expect(client.shareList).toEqual([item]));
  const served = { staminaMax: 12, bannerAd: 0, evaluatelv: [3], Giftlevel: '1', staminaInterval: 180 };
  for (const [key, value] of Object.entries(served)) expect(client.getSwitchFiled(key), key).toEqual(value);
  // A key that was never sent has no value, and neither has a name that every object inherits.
  for (const key of ['FullscreenADS', 'toString']) expect(client.getSwitchFiled(key), key).toBeUndefined();
  // A switch set to ip follows the flag of the address, which was still unknown at the first
  // question and has since arrived as 1.
  expect(client.getIsOpenByWIPFiled('NativeAdClose')).toBe(true);
  expect(client).toMatchObject({ isGetServer: true, isGetServerFail: false, isWIP: true });

  const query = 'app_name=kestrinwechat&version=1.0%20%26%20more';
  // The requests run side by side and may arrive in any order, hence the sorting.
  expect(server.asked.sort()).toEqual([
    `/common/config/info?${query}`,
    '/common/game/share_list?app_name=kestrinwechat',
    `/common/ip/is_enable?${query}`,
  ]);
});

test('what cannot be a switch leaves the default in place', async () => {
  answer(`{
    "__proto__": { "cheatpanel": 0 }, "constructor": {}, "evaluatelv": 7, "tktp": [1], "NativeAdCheat": null,
    "adType_endSceneTypeChange": [null], "staminaMax": "many", "staminaInterval": 0, "staminaPerGift": -1,
    "staminadefault": "", "staminaPerAds": [4], "NativeAdClose": 0, "delayclose": "0"
  }`);
  const client = ask();
  await soon(() => expect(events.sort()).toEqual(['bms-ip', 'bms-switch']));
  // Only these two survive, as 0 is a proper value for them. For staminaInterval a 0 is refused,
  // and the default of 180 stays.
  const taken = { NativeAdClose: 0, delayclose: '0' };
  expect(client.switchTable).toEqual({ ...new BaseServer().switchTable, ...taken });
  expect(client.getIsOpenByWIPFiled('NativeAdClose')).toBe(true);
});

test.each([
  ['late', '/late', '{}'],
  ['silent', '/silent', '{}'],
  ['not answering in JSON', '/wrong', '{}'],
  ['refusing', '/refusing', '{}'],
  ['sending a list in place of a table', '', '[]'],
  ['dead', 'gone', '{}'],
])('a server that is %s fails within five seconds, and the defaults hold', async (_how, mood, switches) => {
  answer(switches);
  let flags = {};
  bus.on('bms-switch-fail', () => {
    // The client is named here before it is assigned. That works because the event comes only
    // after the constructor has returned.
    const { isGetServer, isGetServerFail } = client;
    flags = { isGetServer, isGetServerFail };
  });
  const client = ask(mood);
  const asksTime = client.getServerTime();
  // The request may fail long before the last line looks at it, and a rejection without a handler
  // would fail the run.
  asksTime.catch(() => {});
  time.advance(4999);
  if (mood === '/late' || mood === '/silent') {
    // The clock may pass the limit only once the server holds the requests, so that it is the
    // waiting that fails and not the sending. At 4999 ms nothing has been reported; one more makes
    // the 5000.
    await soon(() => expect(server.asked).toHaveLength(3));
    expect(events).toEqual([]);
    time.advance(1);
  }
  await soon(() => expect(events).toEqual(['bms-switch-fail']));
  expect(flags).toEqual({ isGetServer: true, isGetServerFail: true });
  expect(client.switchTable).toEqual(new BaseServer().switchTable);
  // In the case of the list only the switch answer is wrong, so nothing is claimed there about the
  // time.
  if (mood) await expect(asksTime).rejects.toBeDefined();
});

test('an answer that is cut off in mid-body is a network error', async () => {
  await expect(Http.get(`${server.url}/cut/common/config/info`)).rejects.toBe('4: 0');
});

test('the time is the server’s; one that is no positive number is refused', async () => {
  answer('{}', { '/common/common/time': { time: 1_800_000_000 } });
  const client = ask();
  expect(await client.getServerTime()).toBe(1_800_000_000);
  // The file is rewritten while the server runs, and the same client gets the new answer.
  answer('{}', { '/common/common/time': { time: -1 } });
  await expect(client.getServerTime()).rejects.toThrow('no server time');
  // Without a server the time is taken from the game's clock, turned from milliseconds into
  // seconds.
  expect(await new BaseServer().getServerTime()).toBe(time.now() / 1000);
});
