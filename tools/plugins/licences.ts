import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { normalizePath, type Plugin } from 'vite';

const FILE = 'licenses.txt';

const read = (...path: string[]) => readFileSync(join(...path), 'utf8').trim();

/** What the build takes pictures and letters from; no module of the site imports these packages. */
const ART = {
  'Fluent Emoji Flat (icons)': 'assets/licenses/fluent-emoji.txt',
  'Noto Sans SC, TC, JP and KR (typefaces)': 'node_modules/@expo-google-fonts/noto-sans-sc/LICENSE_FONT',
};

function noticeOf(folder: string) {
  const { name, version, license, author } = JSON.parse(read(folder, 'package.json'));
  const file = readdirSync(folder).find(file => /^licen[cs]e/i.test(file));
  return [`${name} ${version}`, file ? read(folder, file) : `${license} licence, © ${author?.name ?? author}`];
}

/** Writes the licence notices of all that the site ships into one file beside the page. */
export function licences(): Plugin {
  return {
    name: 'licences',
    apply: 'build',
    transformIndexHtml: () => [{ tag: 'link', attrs: { rel: 'license', href: FILE }, injectTo: 'head' }],
    generateBundle(_options, bundle) {
      const modules = Object.values(bundle).flatMap(file => (file.type === 'chunk' ? file.moduleIds : []));
      const folders = modules.flatMap(id => /^[^\0]*\/node_modules\/(?:@[^/]+\/)?[^/]+/.exec(normalizePath(id)) ?? []);
      const notices = [
        ...[...new Set(folders)].sort().map(noticeOf),
        ...Object.entries(ART).map(([name, file]) => [name, read(file)]),
      ];
      const source = notices.map(([name, text]) => `==== ${name} ====\n\n${text}\n`).join('\n');
      this.emitFile({ type: 'asset', fileName: FILE, source });
    },
  };
}
