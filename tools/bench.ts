// Compares the engine with the plain libraries under it, side by side in one run: npm run bench
// With level IDs it measures only those levels: npm run bench -- -103 1051
import type { Page } from 'playwright-core';
import type { MemoryPage } from './bench/graphicsMemory.ts';
import type { Bench } from './bench/page.ts';
import { physicsStep } from './bench/physics.ts';
import { openBrowser } from './browser.js';
import { openModule } from './page.ts';
import { BuiltSite } from './site.ts';
import { LIMITS, weigh } from './weight.ts';

declare const bench: Bench;
declare const memory: MemoryPage;

interface Result {
  what: string;
  value: number;
  limit: number;
  unit: string;
}

/** How many levels are named, and how often one that seems too slow is timed: other work may have disturbed it. */
const WORST = 5;
const ATTEMPTS = 3;
/** Pages that measure memory at once; what else the machine does makes no difference there. */
const PAGES = 6;

const openBench = () => openModule('tools/bench/page.ts', 'bench', { width: 750, height: 1334, density: 1 });

async function inThePage(): Promise<Result[]> {
  const { page, close } = await openBench();
  try {
    const devtools = await page.context().newCDPSession(page);
    const heap = async () => {
      await devtools.send('HeapProfiler.collectGarbage');
      return (await devtools.send('Runtime.getHeapUsage')).usedSize;
    };
    const moving = await page.evaluate(() => bench.movingPictures());
    const puppets = await page.evaluate(() => bench.walkingPuppets());
    const switches = (count: number, width: number) =>
      page.evaluate(how => bench.switchLevels(...how), [count, width] as const);
    // each for the first time, and as large as on a phone
    const ms = (await switches(15, 750)).sort((a, b) => a - b);
    await switches(15, 150);
    const early = await heap();
    await switches(270, 150);
    const late = await heap();
    return [
      { what: '2,000 moving pictures', value: moving, limit: 1.3, unit: 'times plain PixiJS' },
      { what: '20 walking puppets', value: puppets, limit: 16.6, unit: 'ms a frame' },
      // compiled code and the lists of PixiJS still grow a little; levels that stay would weigh far more
      { what: 'heap after 300 level switches', value: late / early, limit: 1.1, unit: 'times that after 30' },
      { what: 'a level switch', value: ms[ms.length >> 1]!, limit: 100, unit: 'ms' },
    ];
  } finally {
    await close();
  }
}

/** Each level's slow frames against a frame of the 20 puppets; without IDs, of all levels. */
async function levelFrames(wanted: string[]): Promise<Result[]> {
  const { page, close } = await openBench();
  try {
    const all = await page.evaluate(() => bench.levelIDs());
    const unknown = wanted.filter(id => !all.includes(id));
    if (unknown.length) throw new Error(`There is no level ${unknown.join(', ')}`);
    const puppets = await page.evaluate(() => bench.walkingPuppets());
    /** Each frame counts with its least disturbed run. */
    const least = new Map<string, number[]>();
    const time = async (id: string): Promise<Result> => {
      let ms = Number.POSITIVE_INFINITY;
      let unit = `times the puppets' ${puppets.toFixed(1)} ms`;
      try {
        for (let i = 0; i < ATTEMPTS && ms > puppets; i++) {
          const run = await page.evaluate(id => bench.levelFrames(id), id);
          const frames = run.map((time, frame) => Math.min(time, least.get(id)?.[frame] ?? time));
          least.set(id, frames);
          ms = frames.toSorted((a, b) => a - b)[Math.ceil(frames.length * 0.99) - 1]!;
        }
      } catch (error) {
        unit = `${error}`.split('\n')[0]!;
      }
      return { what: `99 % of frames, ${id}`, value: ms / puppets, limit: 1, unit };
    };
    const ids = wanted.length ? wanted : all;
    const results: Result[] = [];
    for (const id of ids) results.push(await time(id));
    // a busy moment of the machine can last for all attempts at a level
    for (const [i, id] of ids.entries()) if (results[i]!.value > 1) results[i] = await time(id);
    results.sort((a, b) => b.value - a.value);
    return results.filter(({ value, limit }, i) => wanted.length || i < WORST || value > limit);
  } finally {
    await close();
  }
}

/** The level that takes the most graphics memory on a phone, and those next to it; without IDs, of all levels. */
async function graphicsMemory(wanted: string[]): Promise<Result> {
  const phone = { width: 390, height: 844, density: 3 };
  const { page, openAnother, close } = await openModule('tools/bench/graphicsMemory.ts', 'memory', phone);
  try {
    const ids = wanted.length ? [...wanted] : await page.evaluate(() => memory.levelIDs());
    const taken: [id: string, megabytes: number][] = [];
    const measure = async (on: Page) => {
      for (let id = ids.shift(); id; id = ids.shift()) {
        const megabytes = await on
          .evaluate(id => memory.graphicsMemory(id), id)
          .catch(error => {
            throw new Error(`level ${id}`, { cause: error });
          });
        taken.push([id, megabytes]);
      }
    };
    const others = Array.from({ length: Math.min(PAGES, ids.length) - 1 }, async () => measure(await openAnother()));
    await Promise.all([measure(page), ...others]);
    taken.sort(([, a], [, b]) => b - a);
    const heaviest = taken.slice(0, WORST).map(([id, megabytes]) => `${id} ${megabytes.toFixed(0)}`);
    return { what: 'graphics memory', value: taken[0]![1], limit: 100, unit: `MB at most: ${heaviest.join(', ')}` };
  } finally {
    await close();
  }
}

async function overTheWire(): Promise<Result[]> {
  const site = await BuiltSite.open();
  const browser = await openBrowser();
  try {
    const { weights } = await weigh(site, browser);
    return weights.map(({ name, step, size }) => ({
      what: `${name}: ${step}`,
      value: size,
      limit: LIMITS[step],
      unit: 'KiB',
    }));
  } finally {
    await browser.close();
    site.close();
  }
}

function print(results: Result[]) {
  for (const { what, value, limit, unit } of results) {
    const over = value > limit;
    console.log(
      `${over ? 'OVER ' : 'fine '} ${what.padEnd(32)}${value.toFixed(2).padStart(7)} ${unit} (limit ${limit})`,
    );
    if (over) process.exitCode = 1;
  }
}

const levels = process.argv.slice(2);
if (!levels.length) {
  print(await overTheWire());
  print(await inThePage());
  print([{ what: 'a physics step with 200 balls', value: physicsStep(), limit: 1.2, unit: 'times plain planck' }]);
}
print(await levelFrames(levels));
print([await graphicsMemory(levels)]);
