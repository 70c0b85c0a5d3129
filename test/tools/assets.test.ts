import sounds from 'virtual:sounds';
import { expect, test } from 'vitest';
import soundTable from '../../assets/tables/Sound.json';
import { pictures } from '../../src/engine/load/pictures';
import { loudness } from '../../tools/sound/loudness';
import { recipes } from '../../tools/sound/recipes';
import { synthesise } from '../../tools/sound/synth';

test('a module brings the icons and drawings that it names, and nothing for other words', async () => {
  await import('../../src/levels/drag/slide/vantu_kel_level-103');
  expect(pictures.get('teddy-bear')).toMatchObject({ width: 130, height: 130 });
  expect(pictures.get('mark-right')).toMatchObject({ width: 160, height: 160 });
  expect(pictures.has('goods')).toBe(false);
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
    expect(samples.length / rate, name).toBeCloseTo(sounds[name]!.length, 2);
    expect(peak, name).toBeGreaterThan(0.15);
    expect(peak, name).toBeLessThan(0.9);
  }
});

test('no sound jumps out over the right answer, and what goes round stays well below it', async () => {
  const rate = 22050;
  const heard = new Map<string, number>();
  for (const [name, recipe] of recipes) heard.set(name, loudness(await synthesise(recipe, rate), rate));
  const limit = (name: string) => heard.get('right')! + (recipes.get(name)!.loop ? -8 : 1.5);
  expect([...heard].filter(([name, decibels]) => decibels > limit(name))).toEqual([]);
});
