// Compares the engine with the plain libraries under it, side by side in one run: npm run bench
import type { Bench } from './bench/page.ts';
import { physicsStep } from './bench/physics.ts';
import { openModule } from './page.ts';
import { LIMITS, weigh } from './weight.ts';

declare const bench: Bench;

interface Result {
  what: string;
  value: number;
  limit: number;
  unit: string;
}

async function inThePage(): Promise<Result[]> {
  const { page, close } = await openModule('tools/bench/page.ts', 'bench', {
    width: 750,
    height: 1334,
    density: 1,
  });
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

async function overTheWire(): Promise<Result[]> {
  const { title, heaviest } = await weigh();
  return [
    { what: 'the page until the first tap', value: title, limit: LIMITS.title, unit: 'KiB over the wire' },
    { what: 'the heaviest further level', value: heaviest.size, limit: LIMITS.level, unit: `KiB, ${heaviest.name}` },
  ];
}

const results = [
  ...(await overTheWire()),
  ...(await inThePage()),
  { what: 'a physics step with 200 balls', value: physicsStep(), limit: 1.2, unit: 'times plain planck' },
];
for (const { what, value, limit, unit } of results) {
  const over = value > limit;
  console.log(`${over ? 'OVER ' : 'fine '} ${what.padEnd(32)}${value.toFixed(2).padStart(7)} ${unit} (limit ${limit})`);
  if (over) process.exitCode = 1;
}
