// Pictures of levels and screens; `npm run look -- --help` tells how.
import { existsSync, mkdirSync, writeFileSync } from 'node:fs';
import { dirname, resolve } from 'node:path';
import { HELP } from './look/help.ts';
import type { Look, Wishes } from './look/page.ts';
import { RULER_WIDTH } from './look/sheets.ts';
import { openModule } from './page.ts';
import { filesIn } from './plugins/files.ts';

/**
 * The functions handed to `page.evaluate` run in the browser, where `look` is a global; here it is
 * only a type.
 */
declare const look: Look;

const SIZES: Record<string, string> = { tall: '390x844', short: '375x667', tablet: '768x1024' };
/** The game takes no more of a wide window than this share of its height. */
const WIDEST = 3 / 4;

function stop(message: string, code = 1): never {
  console.log(message);
  process.exit(code);
}

// IDs begin with a dash, which the usual readers of command lines take for options
const names = process.argv.slice(2);
/**
 * Takes the word out of `names` when it is there, so what is left after all flags and options are
 * the things to show.
 */
const flag = (name: string) => names.includes(name) && !!names.splice(names.indexOf(name), 1);
/**
 * Takes out the option and the word after it and returns that word; as the last word, an option
 * gives undefined and so its default.
 */
const option = (name: string) => (names.includes(name) ? names.splice(names.indexOf(name), 2)[1] : undefined);

if (flag('--help') || !names.length) stop(HELP, 0);
const every = option('--every');
/**
 * `--every 0.3` films without `--film`, at 0.3 seconds; `--film` alone gives 1.1, neither gives 0.
 */
const film = flag('--film') || every ? Number(every ?? 1.1) : 0;
const gestures = option('--do') ?? '';
const wrong = flag('--wrong');
const wishes: Wishes = {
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
/**
 * "tall" becomes "390x844" and then 390 and 844; "375" leaves the height undefined and stops
 * below.
 */
const [width, height] = (SIZES[size] ?? size).split('x').map(Number);
if (!width || !height) stop(`"${size}" is no size; see --help`);

const sources = filesIn('src', '.ts').map(file => file.replaceAll('\\', '/'));

/** A level by its ID, another scene by the name of its file, or any file by its path. */
function pathOf(name: string) {
  // Only the check drops the part after "?"; the path keeps it, since a module may read its own
  // query.
  if (name.includes('/') && existsSync(name.split('?')[0]!)) return name;
  const endings = [`/vantu_kel_level${name.split(':')[0]}.ts`, `/${name}.ts`];
  const path = sources.find(file => endings.some(ending => file.endsWith(ending)));
  return path ?? stop(`There is no level, screen, file or option "${name}"; see --help`);
}
/**
 * Must follow the last option, for a word still left that names nothing ends the run here.
 */
const wanted = names.map(name => [name, pathOf(name)] as const);

/**
 * 390x844 has a ratio of 0.46 and keeps it; 1000x800 has 1.25 and is held to 0.75, as high as the
 * tablet.
 */
const window = { width: RULER_WIDTH, height: Math.round(RULER_WIDTH / Math.min(width / height, WIDEST)), density: 1 };
const { page, close } = await openModule('tools/look/page.ts', 'look', window);
try {
  let current = '';
  page.on('console', message => {
    const text = message.text();
    if (text.startsWith('look: ')) console.log(text.slice('look: '.length));
    else if (/error|warning/.test(message.type()) && !text.includes('GL Driver')) console.error(`${current}: ${text}`);
  });
  // One scene after another, for they share the page's engine; one that fails sets the exit code
  // and the next still runs.
  for (const [name, path] of wanted) {
    current = name;
    await page
      .evaluate(asked => look.show(...asked), [name, path, wishes] as const)
      .catch(error => {
        console.error(`${name}: ${error.message}`);
        process.exitCode = 1;
      });
  }
  mkdirSync(dirname(out), { recursive: true });
  for (const [i, sheet] of (await page.evaluate(hasGrid => look.sheets(hasGrid), hasGrid)).entries()) {
    // The first sheet keeps the name, the second becomes pictures/look-2.png.
    const file = i ? out.replace(/(\.png)?$/, `-${i + 1}.png`) : out;
    writeFileSync(file, Buffer.from(sheet, 'base64'));
    console.log(resolve(file));
  }
} finally {
  await close();
}
