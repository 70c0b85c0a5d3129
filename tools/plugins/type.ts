import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import subsetFont from 'subset-font';
import type { Plugin } from 'vite';
import { SCRIPTS, type Script, type Slice, sliceLetters } from './letters.ts';
import { MadeFile } from './madeFiles.ts';

/** The regional edition of Noto Sans that each script is cut from. The Korean one has narrow quotation marks. */
const EDITIONS: Record<Script, string> = { latin: 'KR', zh: 'SC', tw: 'TC', ja: 'JP', ko: 'KR' };
const fontOf = (script: Script) => {
  const edition = EDITIONS[script];
  return `@expo-google-fonts/noto-sans-${edition.toLowerCase()}/700Bold/NotoSans${edition}_700Bold.ttf`;
};

/** Kerning, and in Latin texts an ellipsis that stands on the line. */
const FEATURES = ['kern', 'locl'];

/** The most characters that nobody needs within a range. */
const WIDEST_GAP = 64;
const codesOf = ({ letters }: Slice) => letters.map(letter => letter.codePointAt(0)!);

/** The characters of a slice as CSS writes them, in few ranges, since every player fetches these lists. */
function rangesOf(slice: Slice, slices: Slice[]) {
  const others = slices.filter(other => other !== slice && other.script === slice.script).flatMap(codesOf);
  const ranges: { from: number; to: number }[] = [];
  for (const code of codesOf(slice)) {
    const last = ranges.at(-1);
    const isNear = last && code - last.to <= WIDEST_GAP && !others.some(other => other > last.to && other < code);
    if (isNear) last.to = code;
    else ranges.push({ from: code, to: code });
  }
  return ranges.map(({ from, to }) => `U+${from.toString(16)}${to > from ? `-${to.toString(16)}` : ''}`).join();
}

/** The family "Kestrin" is Latin; "Kestrin-ja" has the Japanese characters, and so on. */
const face = (script: Script, address: string, range: string) =>
  `@font-face { font-family: Kestrin${script === 'latin' ? '' : `-${script}`}; font-weight: bold; font-display: swap; ` +
  `src: url(${address}); unicode-range: ${range} }`;

/** Cuts the game's typeface into slices of the characters in use. The browser fetches a slice when a text needs it. */
export function type(): Plugin {
  let building = false;
  let slices: Slice[] = [];
  let files: MadeFile[] = [];
  const fonts = new Map<string, Buffer>();

  function cut({ script, name, letters }: Slice) {
    const path = fontOf(script);
    return new MadeFile(`type/${name}.woff2`, path + letters.join(''), () => {
      const font = fonts.get(path) ?? readFileSync(createRequire(import.meta.url).resolve(path));
      fonts.set(path, font);
      return subsetFont(font, letters.join(''), { targetFormat: 'woff2', noHinting: true, keepFeatures: FEATURES });
    });
  }

  return {
    name: 'type',
    configResolved(config) {
      building = config.command === 'build';
    },
    buildStart() {
      if (!building) return;
      slices = sliceLetters();
      files = slices.map(cut);
    },
    transformIndexHtml() {
      // cutting takes seconds: while developing, whole typefaces come from the disk
      const whole = (script: Script) =>
        face(script, `/node_modules/${fontOf(script)}`, script === 'latin' ? 'U+0-2e7f' : 'U+2e80-ffff');
      if (!building) return [{ tag: 'style', children: ['latin' as const, ...SCRIPTS].map(whole).join('\n') }];
      const faces = slices.map((slice, i) => face(slice.script, files[i]!.address, rangesOf(slice, slices)));
      return [
        { tag: 'link', attrs: { rel: 'preload', as: 'font', crossorigin: true, href: files[0]!.address } },
        // the long lists of characters load after the logo
        { tag: 'style', children: faces.join('\n'), injectTo: 'body' },
      ];
    },
    async generateBundle() {
      for (const file of files) this.emitFile({ type: 'asset', fileName: file.address, source: await file.bytes() });
    },
  };
}
