/*
 * Checks the built site in a browser: its weight, syntax, languages and layout, and how it copes
 * with old browsers, a second tab and a failing network. The tests share one site and one browser,
 * so afterEach closes the contexts and takes back the trouble and policy that a test has set.
 * Network failures are made by site.trouble, which maps a path to false, 'dropped' or 'gone'. A
 * wait for something that an action causes is begun before or together with that action, so that a
 * quick answer isn't missed.
 */
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { get } from 'node:http';
import { basename, join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { parseAst, Visitor } from 'vite';
import { afterAll, afterEach, beforeAll, expect, onTestFinished, test, vi } from 'vitest';
import { openBlindBrowser } from '../../tools/browser.js';
import { BuiltSite, LEVEL_SHOWN, openTitle, PHONE, TITLE_SHOWN, tapStart, told } from '../../tools/site';
import { LIMITS, weigh } from '../../tools/weight';

vi.setConfig({ testTimeout: 300_000 });
/**
 * Serves two libraries: Playwright's waits use the timeout, and vi.waitUntil also uses the
 * interval between its tries.
 */
const PATIENT = { timeout: 90_000, interval: 250 };

let site: BuiltSite;
let browser: Browser;
const faults: string[] = [];
beforeAll(async () => {
  site = await BuiltSite.open();
  browser = await openBlindBrowser();
}, 300_000);
afterEach(async () => {
  site.trouble = () => false;
  site.policy = '';
  await Promise.all(browser.contexts().map(context => context.close()));
  // Emptying the list while comparing it keeps one test's faults from failing the next one too.
  expect(faults.splice(0)).toEqual([]);
});
afterAll(async () => {
  await browser?.close();
  site?.close();
});

async function newPlayer() {
  const context = await browser.newContext({ ...PHONE, locale: 'en-GB' });
  // Hears the uncaught errors of all pages in this context. Pages made directly with
  // browser.newPage aren't watched, which the test with a broken script relies on.
  context.on('weberror', fault => faults.push(`${fault.error().stack}`));
  return context;
}

/**
 * Waits for the load first, so that the title of the page before the reload doesn't count.
 */
const reloadedTitle = (page: Page) => page.waitForEvent('load', PATIENT).then(() => told(page, TITLE_SHOWN));

const saved = (page: Page) => page.evaluate(() => JSON.parse(localStorage.getItem('morra3') ?? '{}'));
/**
 * Adds up the modes: { 0: 1, 12: 0 } gives 1. It needs a save that already has topLevels.
 */
const levelsPassed = async (page: Page) =>
  Object.values<number>((await saved(page)).topLevels).reduce((sum, top) => sum + top, 0);

/** Without videos to show, the skip button passes a level at once. A story shows it only at the player's turn. */
const passLevel = (page: Page) =>
  vi.waitUntil(async () => {
    // Clicks again at every try, as the button may not be there yet. A sum of 0 is falsy and keeps
    // the wait going, so this works for a player who hasn't passed a level.
    await page.mouse.click(306, 620);
    return levelsPassed(page);
  }, PATIENT);

test('the finished site plays, and sends no more than a phone should wait for', async () => {
  // the languages with the most characters and with the most words; the bench weighs them all
  const { weights, faults } = await weigh(site, browser, ['tw', 'en']);
  expect(faults).toEqual([]);
  // Without this count an empty list would pass the next check, which looks for steps above their
  // limit.
  expect(weights).toHaveLength(6);
  expect(weights.filter(({ step, size }) => size > LIMITS[step])).toEqual([]);
  const notices = readFileSync(join(site.folder, 'licenses.txt'), 'utf8');
  // The s flag lets the dots run across lines. The names have to appear in this order.
  expect(notices).toMatch(/pixi\.js.*planck.*Fluent Emoji.*SIL OPEN FONT LICENSE/s);
});

test('the solver, of which the build leaves parts out, holds a drawn roof over the calf', async () => {
  const page = await (await newPlayer()).newPage();
  await page.goto(`${site.address}?level=-346`);
  await page.locator('#poster').waitFor({ state: 'detached', ...PATIENT });
  // Listening starts before the stroke, as the win may be told before the mouse calls have
  // returned.
  const won = told(page, 'game_success1');
  await page.mouse.move(87, 388);
  await page.mouse.down();
  // The steps make a stroke of 16 moves, 12.5 px apart, in place of one jump of 200 px.
  await page.mouse.move(287, 388, { steps: 16 });
  await page.mouse.up();
  await won;
});

// The columns are the name, the query and the content policy. "constructor" is a name that plain
// objects inherit, so a careless lookup in a table of languages would find something. The policy
// 'self' rules out eval and new Function.
test.each([
  ['asks for a language that the game does not speak', '?lang=fr', ''],
  ['asks for one that JavaScript knows', '?lang=constructor', ''],
  ['forbids scripts that are made from texts', '', "script-src 'self'"],
])('the title comes in the language of the phone when the site %s', async (_what, settings, policy) => {
  // The policy has to be set before the page is requested.
  site.policy = policy;
  const page = await (await newPlayer()).newPage();
  await Promise.all([told(page, '语言 en '), openTitle(page, site.address + settings)]);
  // Chrome would offer to translate it from Chinese
  expect(await page.locator('meta[name=google]').getAttribute('content')).toBe('notranslate');
});

test('the game fills the window in Chrome 85, which does not know the style `inset`', async () => {
  const page = await browser.newPage({ ...PHONE, javaScriptEnabled: false });
  // Renaming the property makes this newer browser ignore it as Chrome 85 does, so the layout has
  // to come from the other declarations. With scripts off, nothing but the HTML can place the
  // game.
  await page.setContent(readFileSync('index.html', 'utf8').replace(/\binset:/g, 'unknown:'));
  expect(await page.locator('#game').boundingBox()).toEqual({ x: 0, y: 0, ...PHONE.viewport });
});

test('the game begins below the notch of a phone that it fills', async () => {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, javaScriptEnabled: false });
  const phone = await page.context().newCDPSession(page);
  await phone.send('Emulation.setSafeAreaInsetsOverride', { insets: { top: 59, bottom: 34 } });
  await page.setContent(readFileSync('index.html', 'utf8'));
  // The top inset pushes both parts down and shortens them, 844 - 59 = 785. The bottom inset of 34
  // takes nothing away.
  for (const part of ['#game', '#poster'])
    expect(await page.locator(part).boundingBox()).toEqual({ x: 0, y: 59, width: 390, height: 785 });
});

test('the server of the tests gives away no other file of the machine', async () => {
  // A neighbour of the site's folder whose path begins with the folder's own, so comparing only
  // the beginnings of paths would let it through.
  const secret = `${site.folder}-secret`;
  writeFileSync(secret, '');
  onTestFinished(() => rmSync(secret));
  // The path is handed over apart from the address, since parsing it as a URL would resolve the
  // dots before the request is sent. The body is drained because only the status matters.
  const status = (path: string) =>
    new Promise(answer => get(site.address, { path }, response => answer(response.resume().statusCode)));
  expect([await status('/'), await status(`/../${basename(secret)}`)]).toEqual([200, 404]);
});

/** iPhones of before 2017 end at iOS 15. What it can't parse leaves them with the logo. */
test('no script has syntax that iOS 15 and Chrome 87 do not know', () => {
  const folder = join(site.folder, 'assets');
  const tooNew = readdirSync(folder).filter(name => {
    if (!name.endsWith('.js')) return false;
    let found = false;
    new Visitor({
      StaticBlock: () => void (found = true),
      // Finds look-behind, (?<= and (?<!, but leaves named groups like (?<name> alone. The ||=
      // keeps an earlier find from being undone by a later literal.
      Literal: node => void (found ||= 'regex' in node && /\(\?<[=!]/.test(node.regex.pattern)),
    }).visit(parseAst(readFileSync(join(folder, name), 'utf8')));
    return found;
  });
  expect(tooNew).toEqual([]);
});

test.each([
  [
    'without the list calls of 2022',
    `for (const call of ['at', 'findLast', 'findLastIndex', 'toReversed']) delete Array.prototype[call];
    delete String.prototype.at;
    delete Object.hasOwn;`,
  ],
  ['without sound', 'delete window.AudioContext'],
  ['with an extension that gives arrays a call', 'Array.prototype.last = function () { return this.at(-1) }'],
])('a browser %s can play', async (_what, script) => {
  const page = await (await newPlayer()).newPage();
  // Runs before the page's own scripts, so the game never sees the untouched browser. The call
  // assigned to Array.prototype is enumerable and so turns up in a for...in over any array.
  await page.addInitScript(script);
  await openTitle(page, site.address);
  await tapStart(page);
});

test('a browser that does not understand the game says so', async () => {
  const page = await browser.newPage(PHONE);
  // The answer has the type of a script, so the browser tries to parse it and fails on the syntax,
  // as an old browser does with syntax it doesn't know.
  await page.route(/index-.*\.js/, route => route.fulfill({ contentType: 'text/javascript', body: 'not a script' }));
  await page.goto(site.address);
  await page.getByText('update your browser').waitFor();
});

test('a text whose letters come late is drawn again in the game’s typeface, in Safari too', async () => {
  const page = await (await newPlayer()).newPage();
  // Keeps the texts last drawn while their letters were missing. Drawing a text again with its
  // font loaded takes it off the list, so an empty list means that nothing is left in a
  // substitute.
  await page.addInitScript(`
    const { fillText } = CanvasRenderingContext2D.prototype;
    const substituted = (window.substituted = new Set());
    CanvasRenderingContext2D.prototype.fillText = function (text, ...at) {
      substituted[document.fonts.check(this.font, text) ? 'delete' : 'add'](text);
      fillText.call(this, text, ...at);
    };
    // Safari never tells of letters that have come
    FontFaceSet.prototype.addEventListener = () => {};
  `);
  await page.route('**/*.woff2', async route => {
    // The delay makes sure that texts are drawn before their letters arrive.
    await new Promise(later => setTimeout(later, 1500));
    await route.continue();
  });
  await openTitle(page, `${site.address}?lang=zh`);
  // Proves that some text was drawn in a substitute; otherwise the wait for an empty list would
  // show nothing.
  expect(await page.evaluate('substituted.size')).toBeGreaterThan(0);
  await page.waitForFunction('!substituted.size', null, PATIENT);
});

test('the office game is fetched only when the address asks for it, and brings its own texts', async () => {
  // Looks for the text inside the scripts that were requested, read from the built folder, so the
  // hashed file names don't matter.
  const fetched = (text: string) =>
    site.requests.some(path => path.endsWith('.js') && readFileSync(join(site.folder, path), 'utf8').includes(text));
  const signs = ['IdleGameData', 'Finn Fox', 'Write Plan', 'office-map-road'];
  const page = await (await newPlayer()).newPage();
  // The list also holds the requests of earlier tests, which would make the signs look fetched.
  site.requests.length = 0;
  await openTitle(page, site.address);
  await tapStart(page);
  await passLevel(page);
  expect(signs.filter(fetched)).toEqual([]);

  await openTitle(page, `${site.address}?office=1`);
  await Promise.all([told(page, "Hello! I'm Mr Bright!"), page.mouse.click(187, 551)]);
  await vi.waitUntil(() => signs.every(fetched), PATIENT);
});

test('a tab that the player comes back to takes over what the other has stored', async () => {
  const player = await newPlayer();
  // Two pages of one context share their localStorage, like two tabs of one browser.
  const [first, second] = [await player.newPage(), await player.newPage()];
  await openTitle(first, site.address);
  await openTitle(second, site.address);
  await first.getByText('open in another tab').waitFor();
  await tapStart(second);
  await passLevel(second);

  await Promise.all([reloadedTitle(first), first.mouse.click(187, 551)]);
  await second.getByText('open in another tab').waitFor();
  await tapStart(first);
  // The level was passed in the second tab, so 1 here means that the first has read the newer
  // save.
  expect(await levelsPassed(first)).toBe(1);
});

test('a result screen whose file is dropped is told of, and opens when the network is back', async () => {
  const page = await (await newPlayer()).newPage();
  // an extension has put a script into the page, which fails; that says nothing of the game's own
  await page.addInitScript(() => {
    const script = Object.assign(document.createElement('script'), { type: 'module', src: 'data:,' });
    document.addEventListener('readystatechange', () => document.head.prepend(script), { once: true });
  });
  // The pattern matches paths with Result or Reward, so the title and the level still load and
  // only the way to the result breaks.
  site.trouble = path => /Result|Reward/.test(path) && 'dropped';
  await openTitle(page, site.address);
  await tapStart(page);
  await passLevel(page);
  const line = page.getByText('Still trying');
  await line.waitFor(PATIENT);
  const opened = told(page, '打开UI: morra3/prefabs/ui/result');
  site.trouble = () => false;
  await opened;
  await line.waitFor({ state: 'hidden' });
});

test('a file that is gone reloads the page once, and costs no stamina', async () => {
  const page = await (await newPlayer()).newPage();
  let visits = 0;
  page.on('load', () => visits++);
  site.trouble = path => path.includes('vantu_kel_level') && 'gone';
  await openTitle(page, site.address);
  await Promise.all([reloadedTitle(page), page.mouse.click(187, 551)]);
  // One load from opening the title and one from the reload that the missing file caused.
  expect(visits).toBe(2);

  // it is still gone
  await page.mouse.click(187, 551);
  await page.getByText('Still trying').waitFor(PATIENT);
  const asked = () => site.requests.filter(path => path.includes('vantu_kel_level')).length;
  const before = asked();
  // More than four further requests show that the game keeps asking. The visits must still be 2
  // after them, so the second failure didn't reload the page.
  await vi.waitUntil(() => asked() > before + 4, PATIENT);
  expect(visits).toBe(2);
  expect((await saved(page)).power).toBe(10);
});

test('a page whose new files are not all there yet keeps trying in place of a reload into nothing', async () => {
  const page = await (await newPlayer()).newPage();
  site.trouble = path => path.includes('vantu_kel_level') && 'dropped';
  await openTitle(page, site.address);
  // as behind a cache that keeps the old page
  site.trouble = path => path !== '/index.html' && 'gone';
  await page.mouse.click(187, 551);
  await page.getByText('Still trying').waitFor(PATIENT);
  const shown = told(page, LEVEL_SHOWN);
  site.trouble = () => false;
  await shown;
});

test('the logo needs no script, and a page that cannot start says why', async () => {
  const page = await (await newPlayer()).newPage();
  // Safari asks for a file that was dropped only after it has been fetched in another way
  const refetched = (name: RegExp) =>
    page.waitForRequest(request => request.resourceType() === 'fetch' && name.test(request.url()));
  site.trouble = path => path !== '/index.html' && 'dropped';
  await Promise.all([refetched(/woff2/), page.goto(site.address)]);
  // The picture is part of the page itself, so it shows while every other file is dropped.
  expect(await page.locator('#poster image').getAttribute('href')).toMatch(/^data:/);
  const offer = page.getByText('Tap to try again');
  await offer.waitFor();

  site.trouble = () => 'dropped';
  await Promise.all([page.waitForEvent('requestfailed'), page.mouse.click(187, 300)]);
  // Gives a reload time to replace the page with the browser's error page, if the tap caused one;
  // the offer has to outlast it.
  await page.waitForTimeout(500);
  expect(await offer.isVisible()).toBe(true);

  site.trouble = () => false;
  // Leaves the 2d canvas alone and refuses every other kind, as a browser without WebGL does. It
  // takes effect at the next load, which the tap below brings about.
  await page.addInitScript(`{
    const { getContext } = HTMLCanvasElement.prototype;
    HTMLCanvasElement.prototype.getContext = function (kind, ...more) {
      return kind === '2d' ? getContext.call(this, kind, ...more) : null;
    };
  }`);
  await Promise.all([refetched(/pixi/), page.mouse.click(187, 300)]);
  await page.getByText(/需要 WebGL.*needs WebGL/s).waitFor(PATIENT);
});
