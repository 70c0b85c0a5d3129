// Pictures of levels and screens; `npm run look -- --help` tells how.
// Plain JavaScript, so that it starts at once.
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, resolve } from 'node:path';
import { commandLine } from './commandLine.js';
import { pathsIn, serveSite } from './look/site.js';

/** @typedef {{ look: import('./look/page.ts').Look }} InPage */

/** @type {Record<string, string>} */
const SIZES = { tall: '390x844', short: '375x667', tablet: '768x1024' };
/** The game takes no more of a wide window than this share of its height. */
const WIDEST = 3 / 4;
/** In px, as the rulers count. */
const PICTURE_WIDTH = 600;

/** One page needs neither processes of its own, nor an address bar, nor an imitated graphics card for anything but WebGL. */
const THRIFTY = [
  '--single-process',
  '--no-zygote',
  '--disable-gpu-compositing',
  '--disable-gpu-rasterization',
  '--disable-accelerated-2d-canvas',
  '--disable-features=WebUIOmniboxPopup,WebUIOmniboxAimPopup,WebUIOmniboxFullPopup,InitialWebUI,WebUIReloadButton,PreloadTopChromeWebUI,OptimizationHints,MediaRouter,Translate,SpareRendererForSitePerProcess',
];

/** @param {string} message @returns {never} */
function stop(message, code = 1) {
  console.log(message);
  process.exit(code);
}

const { words: names, flag, option } = commandLine();

if (flag('--help') || !names.length) stop(readFileSync('tools/look/help.txt', 'utf8'), 0);
const every = option('--every');
const film = flag('--film') || every ? Number(every ?? 1.1) : 0;
const gestures = option('--do') ?? '';
const wrong = flag('--wrong');
const wishes = {
  lang: option('--lang') ?? 'zh',
  seed: Number(option('--seed') ?? 1),
  hint: flag('--hint'),
  moves: flag('--moves') || (!!film && !gestures && !wrong),
  wrong,
  gestures,
  film,
};
const hasGrid = flag('--grid');
const out = option('--out') ?? 'pictures/look.png';
const size = option('--size') ?? 'tall';
const [width, height] = (SIZES[size] ?? size).split('x').map(Number);
if (!width || !height) stop(`"${size}" is no size; see --help`);

const OFFICE = 'tools/look/office.ts';
const sources = pathsIn('src');

/** A level by its ID, another scene by the name of its file, or any file by its path. @param {string} name */
function pathOf(name) {
  if (name.includes('/') && existsSync(name.replace(/\?.*/, ''))) return name;
  const [first] = name.split(':');
  const endings = [`/vantu_kel_level${first}.ts`, `/${first}.prefab.ts`, `/${first}.ts`];
  const path = sources.find(file => endings.some(ending => file.endsWith(ending)));
  if (first === 'office' || path?.startsWith('src/office/')) return OFFICE;
  return path ?? stop(`There is no level, screen, file or option "${name}"; see --help`);
}
const wanted = names.map(name => ({ name, path: pathOf(name) }));

/** The files of the levels that can be reached from the office's map in one sitting. @param {string} name */
function levelsOfOffice(name) {
  const [first, won = 0] = name.split(':');
  if (first !== 'office') return [];
  const rows = Object.values(JSON.parse(readFileSync('assets/tables/office/LevelMap.json', 'utf8')));
  const files = rows.slice(Number(won), Number(won) + 12).map(row => `/vantu_kel_level${row.levelID}.ts`);
  return sources.filter(source => files.some(file => source.endsWith(file)));
}
const paths = wanted.flatMap(({ name, path }) => [path, ...levelsOfOffice(name)]);

const viewport = { width: PICTURE_WIDTH, height: Math.round(PICTURE_WIDTH / Math.min(width / height, WIDEST)) };
const site = await serveSite([...new Set(paths)]).catch(error => stop(error.message));
const { openBrowser } = await import('./browser.js');
const browser = await openBrowser(...THRIFTY);
try {
  const page = await browser.newPage({ viewport });
  let current = 'the page';
  page.on('pageerror', error => console.error(`${current}: ${error.stack || error}`));
  page.on('console', message => {
    const text = message.text();
    if (text.startsWith('look: ')) console.log(text.slice('look: '.length));
    else if (/error|warning/.test(message.type()) && !text.includes('GL Driver')) console.error(`${current}: ${text}`);
  });
  await page.goto(site.address);
  const look = await page.evaluateHandle(() => /** @type {Window & InPage} */ (/** @type {Window} */ (window)).look);
  for (const { name, path } of wanted) {
    current = name;
    await look
      .evaluate((look, { name, path, wishes }) => look.show(name, path, wishes), { name, path, wishes })
      .catch(error => {
        console.error(`${name}: ${error.message}`);
        process.exitCode = 1;
      });
  }
  mkdirSync(dirname(out), { recursive: true });
  for (const [i, sheet] of (await look.evaluate((look, hasGrid) => look.sheets(hasGrid), hasGrid)).entries()) {
    const file = i ? out.replace(/(\.png)?$/, `-${i + 1}.png`) : out;
    writeFileSync(file, Buffer.from(sheet, 'base64'));
    console.log(resolve(file));
  }
} finally {
  await browser.close();
  site.close();
}
