/*
 * Checks that modules bring the pictures and sounds they use, that the sounds named in the table
 * exist, and how the synthesised ones measure. Importing a level is enough to register its assets,
 * so these tests import one and then look into the engine's lists without playing anything. The
 * last two tests synthesise all recipes and measure their length, peak and loudness.
 */
import sounds from 'virtual:sounds';
import { parseAst } from 'vite';
import { expect, test } from 'vitest';
import soundTable from '../../assets/tables/Sound.json';
import { sounds as heard, picture, pictures } from '../../src/engine';
import { pictures as packer } from '../../tools/plugins/pictures';
import { loudness } from '../../tools/sound/loudness';
import { recipes } from '../../tools/sound/recipes';
import { synthesise } from '../../tools/sound/synth';

test('a module brings the icons and drawings that it shows, and none for an animal or clothes of that name', async () => {
  await import('../../src/levels/drag/slide/vantu_kel_level-103');
  expect(pictures.get('teddy-bear')).toMatchObject({ width: 130, height: 130 });
  expect(pictures.get('mark-right')).toMatchObject({ width: 160, height: 160 });
  expect([pictures.has('mouse'), pictures.has('detective')]).toEqual([false, false]);
});

test('a picture that the build would leave out is an error', () => {
  const { configResolved, transform } = packer() as unknown as Record<string, (...given: unknown[]) => unknown>;
  // The hooks are called by hand in the order of a build: first the root, then the code.
  // `transform` takes its parser from `this`, so one is lent to it.
  configResolved!({ root: process.cwd() });
  const pack = (code: string) => transform!.call({ parse: parseAst }, code, '/src/levels/level.ts');
  expect(() => pack("pic('fihs')")).toThrow('no picture "fihs"');
  // The name in a variable can't be known while building, so it is refused even if such a picture
  // exists.
  expect(() => pack('pic(name)')).toThrow('names in quotes');
  const fish = 'fish' as const;
  expect(() => picture('food', fish)).toThrow("write pic('fish')");
});

test('a module names the sounds that its functions play, so that their files are fetched ahead', async () => {
  await import('../../src/levels/tap/tricks/vantu_kel_level-429');
  const named: string[] = [];
  heard.fetchAhead(({ name }) => named.push(name));
  expect(named).toContain('knock');
});

test('every sound of the stories exists', () => {
  const names = Object.values(soundTable).map(row => row.fileName);
  expect(names.filter(name => !sounds[name])).toEqual([]);
});

test('every sound can be heard, lasts as long as the game believes and is not clipped', async () => {
  const rate = 11025;
  for (const [name, recipe] of recipes) {
    const samples = await synthesise(recipe, rate);
    const peak = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
    // Samples divided by the rate give seconds: 22050 samples at 11025 last 2 s. Two digits allow
    // a difference of less than 0.005 s.
    expect(samples.length / rate, name).toBeCloseTo(sounds[name]!.length, 2);
    expect(peak, name).toBeGreaterThan(0.15);
    expect(peak, name).toBeLessThan(0.9);
  }
});

test('no sound jumps out over the right answer, and what goes round stays well below it', async () => {
  const rate = 22050;
  // This map hides the imported `heard` within the test. It must be full before `limit` is called,
  // which looks up `right` in it.
  const heard = new Map<string, number>();
  for (const [name, recipe] of recipes) heard.set(name, loudness(await synthesise(recipe, rate), rate));
  // In decibels: if `right` measures -20, a sound that loops may reach -28 and any other -18.5.
  const limit = (name: string) => heard.get('right')! + (recipes.get(name)!.loop ? -8 : 1.5);
  expect([...heard].filter(([name, decibels]) => decibels > limit(name))).toEqual([]);
});
