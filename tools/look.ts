// Pictures of levels and screens on one sheet: npm run look -- <levelID, screen or file> … [--moves] [--out file.png]
// "-story01_01:3" is the third stage of a story. With --film there is a picture of every second or so.
import { writeFileSync } from 'node:fs';
import type { Look } from './look/page.ts';
import { openModule } from './page.ts';

declare const look: Look;

const wanted = process.argv.slice(2);
const takeFlag = (flag: string, values = 0) => {
  const at = wanted.indexOf(flag);
  return at < 0 ? undefined : wanted.splice(at, 1 + values);
};
const asFilm = !!takeFlag('--film');
const withMoves = !!takeFlag('--moves') || asFilm;
const [, file = 'look.png'] = takeFlag('--out', 1) ?? [];
if (!wanted.length)
  throw new Error('Which ones? npm run look -- <levelID or screen> … [--moves | --film] [--out file.png]');

const { page, close } = await openModule('tools/look/page.ts', 'look');
try {
  let current = '';
  page.on('console', message => {
    if (message.type() === 'error' || message.type() === 'warning') console.error(`${current}: ${message.text()}`);
  });
  for (current of wanted) {
    const shown = page.evaluate(([what, ...how]) => look.show(what, ...how), [current, withMoves, asFilm] as const);
    await shown.catch(error => {
      console.error(`${current}: ${error.message}`);
      process.exitCode = 1;
    });
  }
  const image = await page.evaluate(() => look.sheet());
  writeFileSync(file, Buffer.from(image.slice(image.indexOf(',') + 1), 'base64'));
  console.log(file);
} finally {
  await close();
}
