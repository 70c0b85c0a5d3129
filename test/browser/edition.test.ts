/*
 * Builds the game for one edition, looks into the result, then plays the built game in a browser.
 * A plugin adds a double of the host to the build, so the page finds the host's globals and the
 * test can steer them through `hosted`. The same configuration goes to build and preview, which
 * makes the preview serve the folder just written.
 */
import { resolve } from 'node:path';
import { build, normalizePath, type Plugin, preview, type Rolldown } from 'vite';
import { expect, onTestFinished, test, vi } from 'vitest';
import { solve } from '../../src/levels/stories/01_01/vantu_kel_level-story01_01';
import { openBlindBrowser } from '../../tools/browser.js';
import { emptyFolder } from '../emptyFolder';
import { GamePage } from './GamePage';
import type { Hosted } from './hostedPage';

declare const hosted: Hosted;

/** As Vite names it, on Windows too. */
const moduleAt = (path: string) => normalizePath(resolve(path));

/**
 * Puts the import before all others in the main module, so the double is evaluated ahead of them.
 * Other modules give undefined and stay unchanged.
 */
const withDouble: Plugin = {
  name: 'double',
  transform: (code, id) =>
    id.endsWith('/src/main.ts')
      ? `import ${JSON.stringify(moduleAt('test/browser/hostedPage.ts'))};\n${code}`
      : undefined,
};

test('the build of an edition holds its own adapter and settings alone, and plays on that host', async () => {
  const outDir = emptyFolder();
  vi.stubEnv('EDITION', 'MiniGame_ByteDance');
  // Vitest sets this to 'test', and Vite's build would keep that value.
  vi.stubEnv('NODE_ENV', 'production');
  const config = { logLevel: 'error', build: { outDir } } as const;
  const { output } = (await build({ ...config, plugins: [withDouble] })) as Rolldown.RolldownOutput;
  const modules = output.flatMap(file => (file.type === 'chunk' ? file.moduleIds : []));
  // Sorted, because the order of modules in the chunks is not what is tested; a second adapter
  // would appear as an extra entry.
  expect(modules.filter(id => /\/src\/hosts\/.*(adapters\/|JSBridge|QuickGame)/.test(id)).sort()).toEqual([
    moduleAt('src/hosts/adapters/ByteDance.ts'),
    // only the question whether this is a quick game, which every edition asks
    moduleAt('src/hosts/isQuickGame.ts'),
  ]);
  const code = output.map(file => (file.type === 'chunk' ? file.code : '')).join();
  expect(code.includes('kestrinttreward001'), 'its own ad unit').toBe(true);
  expect(code.includes('kestrinoppo'), 'another edition’s').toBe(false);

  const site = await preview(config);
  const browser = await openBlindBrowser();
  // Runs after a failure too, and closes the browser first so that its connections do not hold up
  // the server.
  onTestFinished(() => browser.close().then(site.close));
  const phone = { viewport: { width: 375, height: 667 }, deviceScaleFactor: 0.5, hasTouch: true };
  const page = await browser.newPage(phone);
  const player = new GamePage(page, await page.context().newCDPSession(page), '');
  await page.goto(site.resolvedUrls!.local[0]!);
  await player.tap('btnStart');
  await player.untilSeen('levelNode > story');
  await player.untilSeen('btnVideo');

  const stamina = async () => (await player.saved()).power as number;
  const before = await stamina();
  await player.ask(() => game.engine.bus.emit('video-key'));
  await player.until(() => game.engine.loop.paused && hosted.host.ads.some(ad => ad.isShown));
  await player.ask(() => hosted.host.endVideo('whole'));
  // Polled, because the reward reaches the save some time after the video has ended.
  await expect.poll(stamina, { timeout: 20_000 }).toBe(before + 4);

  await player.ask(moves => hosted.play(moves), solve[1]);
  await player.untilSeen('btnShare_Page1');
  expect(await player.ask(() => hosted.host.recorder.callsOf('start'))).toEqual([[{ duration: 15 }]]);
  expect(player.complaints).toEqual([]);
}, 600_000);
