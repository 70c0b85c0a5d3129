/*
 * Checks the names from the command line against the recipes, then synthesises the named sounds
 * one after the other, or all of them when no name is given. Each becomes a mono file with 16-bit
 * samples.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { recipes } from './sound/recipes.ts';
import { synthesise } from './sound/synth.ts';

// Writes the sounds as WAV files, to listen to them while they are designed: npm run sounds -- [name …]
const RATE = 44100;
const names = process.argv.slice(2);
const folder = '.cache/sounds';
mkdirSync(folder, { recursive: true });

for (const name of names) {
  if (recipes.has(name)) continue;
  console.error(`There is no sound "${name}".`);
  // Sets only the exit code, so that the sounds that do exist are still written.
  process.exitCode = 1;
}

for (const [name, sound] of recipes) {
  if (names.length && !names.includes(name)) continue;
  const samples = await synthesise(sound, RATE);
  const file = Buffer.alloc(44 + samples.length * 2);
  file.write('RIFF', 0);
  file.writeUInt32LE(36 + samples.length * 2, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(1, 22);
  file.writeUInt32LE(RATE, 24);
  file.writeUInt32LE(RATE * 2, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write('data', 36);
  file.writeUInt32LE(samples.length * 2, 40);
  // Samples have to lie within -1 and 1: 1 becomes 32767, and 1.1 would make `writeInt16LE` throw.
  samples.forEach((sample, i) => void file.writeInt16LE(Math.round(sample * 32767), 44 + i * 2));
  writeFileSync(`${folder}/${name}.wav`, file);
  console.log(`${folder}/${name}.wav  ${(samples.length / RATE).toFixed(2)} s`);
}
