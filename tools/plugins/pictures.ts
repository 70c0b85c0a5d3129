import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { basename, join } from 'node:path';
import { normalizePath, type Plugin } from 'vite';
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

/** Where pictures are shown; a name in quotes in one of these folders packs its picture. */
const SHOWING = /\/(src\/(levels|screens|play|office)|test)\/.*\.ts$/;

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
      const found: Record<string, unknown> = {};
      for (const [, name = ''] of code.matchAll(/(?<=["'])([a-z0-9][a-z0-9-]*)(?=["'])/g)) {
        if (name in found) continue;
        const file = drawings.get(name);
        const picture = file ? drawing(file) : icon(name);
        if (file) this.addWatchFile(file);
        if (picture) found[name] = picture;
      }
      if (!Object.keys(found).length) return;
      // all on the first line, so that the lines of the module keep their numbers
      const packing = `import { packPictures } from '${root}/src/engine/load/pictures.ts'; packPictures(${JSON.stringify(found)}); `;
      return { code: packing + code, map: null };
    },
  };
}
