import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { basename, join } from 'node:path';
import { type ESTree, normalizePath, type Plugin, Visitor } from 'vite';
import { INK } from '../../src/engine/tree/color.ts';
import { byName, filesIn } from './files.ts';

interface Icon {
  body: string;
  width?: number;
  height?: number;
  hFlip?: boolean;
}

/** Icons stand in scenes at this size, in design px. */
const ICON_SIZE = 130;
/** After an icon's name, this asks for it without the ink outline: "cloud-plain". */
const PLAIN = /-plain$/;
/** In the icons' 32-unit box; the icon itself covers the inner half. */
const OUTLINE = 1.7;

/** Draws the icon twice, stroked in ink and plain on top, while its paths are written once. */
const outlined = (body: string) =>
  `<use href="#icon" stroke="${INK}" stroke-width="${OUTLINE}" stroke-linejoin="round"/><g id="icon">${body}</g>`;

/** Where pictures are shown. */
const SHOWING = /\/(src\/(levels|screens|play|office)|test)\/.*\.ts$/;

/** The names in `pic('fish')`, `pics('fish', 'carrot')` and the short form `picture('food', 'fish')`. */
function namesIn(program: ESTree.Program) {
  const names: ESTree.StringLiteral[] = [];
  const short: ESTree.StringLiteral[] = [];
  const isName = (node?: ESTree.Node): node is ESTree.StringLiteral =>
    node?.type === 'Literal' && typeof node.value === 'string';
  new Visitor({
    CallExpression({ callee, arguments: given }) {
      if (callee.type !== 'Identifier') return;
      if (callee.name === 'picture' && isName(given[1])) short.push(given[1]);
      if (callee.name !== 'pic' && callee.name !== 'pics') return;
      if (!given.every(isName)) throw new Error(`${callee.name}() takes only names in quotes`);
      names.push(...given);
    },
  }).visit(program);
  return { names: new Set([...names, ...short].map(({ value }) => value)), short };
}

/** Packs the pictures that a module names into that module, so that they travel in its chunk. */
export function pictures(): Plugin {
  let root = '';
  let icons: Record<string, Icon> = {};

  let drawings = new Map<string, string>();
  const findDrawings = () => {
    const files = filesIn(join(root, 'assets/pictures'), '.svg');
    drawings = byName(
      'picture',
      files.map(file => [basename(file, '.svg'), file, file]),
    );
  };

  const icon = (asked: string) => {
    const name = asked.replace(PLAIN, '');
    const found = Object.hasOwn(icons, name) ? icons[name] : undefined;
    if (!found) return;
    const { body, width = 32, height = 32, hFlip } = found;
    const facing = hFlip ? `<g transform="matrix(-1 0 0 1 ${width} 0)">${body}</g>` : body;
    const drawn = name === asked ? outlined(facing) : facing;
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${ICON_SIZE}" height="${ICON_SIZE}" viewBox="0 0 ${width} ${height}">${drawn}</svg>`;
    return { width: ICON_SIZE, height: ICON_SIZE, svg };
  };

  const drawing = (file: string) => {
    const svg = readFileSync(file, 'utf8')
      .replace(/\s*\n\s*/g, ' ')
      .trim();
    const [, width, height] = /<svg[^>]* width="([\d.]+)" height="([\d.]+)"/.exec(svg) ?? [];
    if (!width || !height) throw new Error(`${file}: the svg needs a width and a height, in this order`);
    return { width: Number(width), height: Number(height), svg };
  };

  return {
    name: 'pictures',
    configResolved(config) {
      root = normalizePath(config.root);
      findDrawings();
      const set = createRequire(import.meta.url)('@iconify-json/fluent-emoji-flat/icons.json');
      icons = { ...set.icons };
      for (const [name, alias] of Object.entries<Icon & { parent: string }>(set.aliases)) {
        icons[name] = { ...set.icons[alias.parent], ...alias };
      }
    },
    watchChange(file) {
      if (file.endsWith('.svg')) findDrawings();
    },
    transform(code, id) {
      const path = id.split('?')[0] ?? '';
      if (!SHOWING.test(path)) return;
      const { names, short } = namesIn(this.parse(code));
      if (!names.size) return;
      const found = [...names].map(name => {
        const file = drawings.get(name);
        if (file) this.addWatchFile(file);
        const picture = file ? drawing(file) : icon(name);
        if (!picture) throw new Error(`There is no picture "${name}"`);
        return [name, picture];
      });
      // the short form is written out, so that `picture` can refuse a name that the build didn't see
      const whole = short.reduceRight(
        (rest, { start, end }) => `${rest.slice(0, start)}$pic(${rest.slice(start, end)})${rest.slice(end)}`,
        code,
      );
      // all on the first line, so that the lines of the module keep their numbers
      const engine = (file: string) => JSON.stringify(`${root}/src/engine/${file}`);
      const imports = `import { packPictures } from ${engine('load/pictures.ts')}; import { pic as $pic } from ${engine('show/picture.ts')}; `;
      return { code: `${imports}packPictures(${JSON.stringify(Object.fromEntries(found))}); ${whole}`, map: null };
    },
  };
}
