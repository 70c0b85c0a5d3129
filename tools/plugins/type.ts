import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import subsetFont from 'subset-font';
import type { Plugin } from 'vite';
import { sliceLetters } from './letters.ts';
import { MadeFile } from './made-files.ts';

const FONT = '@expo-google-fonts/noto-sans-sc/700Bold/NotoSansSC_700Bold.ttf';

const codes = (letters: string[]) => letters.map(letter => `U+${letter.codePointAt(0)?.toString(16)}`).join();

const face = (address: string, more = '') =>
  `@font-face { font-family: Kestrin; font-weight: bold; font-display: swap; src: url(${address}); ${more}}`;

/** Cuts the game's typeface into slices of the characters in use. The browser fetches a slice when a text needs it. */
export function type(): Plugin {
  let building = false;
  let font: Buffer | undefined;
  let slices: { letters: string[]; file: MadeFile }[] = [];

  const cut = (name: string, letters: string) =>
    new MadeFile(`type/${name}.woff2`, letters, () => {
      font ??= readFileSync(createRequire(import.meta.url).resolve(FONT));
      return subsetFont(font, letters, { targetFormat: 'woff2', noHinting: true, keepFeatures: ['kern'] });
    });

  return {
    name: 'type',
    configResolved(config) {
      building = config.command === 'build';
    },
    buildStart() {
      if (building) slices = sliceLetters().map(([name, letters]) => ({ letters, file: cut(name, letters.join('')) }));
    },
    transformIndexHtml() {
      // cutting takes seconds: while developing, the whole typeface comes from the disk
      if (!building) return [{ tag: 'style', children: face(`/node_modules/${FONT}`) }];
      const faces = slices.map(({ letters, file }) => face(file.address, `unicode-range: ${codes(letters)} `));
      return [
        { tag: 'link', attrs: { rel: 'preload', as: 'font', crossorigin: true, href: slices[0]!.file.address } },
        // the long lists of characters load after the logo
        { tag: 'style', children: faces.join('\n'), injectTo: 'body' },
      ];
    },
    async generateBundle() {
      for (const { file } of slices)
        this.emitFile({ type: 'asset', fileName: file.address, source: await file.bytes() });
    },
  };
}
