// Builds the page that takes the pictures, with no levels but those asked for. That takes less time than serving
// hundreds of modules one by one, and none at all while no file changes.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFile, renameSync, rmSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname, resolve } from 'node:path';

const CACHE = 'node_modules/.cache/look';
const KEPT_MS = 20 * 60_000;
const PAGE = 'tools/look/index.html';
/** @type {Record<string, string>} */
const TYPES = { '.html': 'text/html', '.js': 'text/javascript' };

/** @param {string} folder */
export const pathsIn = folder =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' }).map(file => `${folder}/${file.replaceAll('\\', '/')}`);

/** @param {string[]} wanted @returns {import('vite').Plugin} */
function onlyWanted(wanted) {
  const imports = wanted.map(path => `${JSON.stringify(path)}: () => import(${JSON.stringify(resolve(path))})`);
  return {
    name: 'only wanted',
    enforce: 'pre',
    resolveId: {
      filter: { id: /^virtual:wanted$|^\.\/levels\/.*\/vantu_kel_level/ },
      handler(id) {
        if (id === 'virtual:wanted') return '\0wanted';
        return wanted.includes(`src${id.slice(1)}`) ? null : '\0unwanted';
      },
    },
    load: {
      filter: { id: /\0(un)?wanted$/ },
      handler: id => `export default ${id === '\0wanted' ? `{${imports}}` : 'null'}`,
    },
    // a file can still read the query that it was asked for with
    transform: {
      filter: { id: /\.ts\?/ },
      handler: (code, id) => code.replaceAll('import.meta.url', JSON.stringify(`file://${id}`)),
    },
  };
}

/** @param {string[]} wanted @param {string} outDir */
async function buildSite(wanted, outDir) {
  const { build, loadConfigFromFile } = await import('vite');
  const config = (await loadConfigFromFile({ command: 'build', mode: 'production' }))?.config ?? {};
  // the moves stay in, no sounds are made, and typeface and translations come whole, as they do while developing
  const plugins = /** @type {import('vite').Plugin[]} */ (config.plugins).flatMap(plugin => {
    if (plugin.name === 'type') return { name: plugin.name, transformIndexHtml: plugin.transformIndexHtml };
    if (plugin.name === 'translations') return { ...plugin, configResolved: undefined };
    if (plugin.name === 'sounds') return { ...plugin, transform: undefined, generateBundle: undefined };
    return ['moves', 'licences'].includes(plugin.name) ? [] : plugin;
  });
  await build({
    configFile: false,
    logLevel: 'error',
    base: './',
    resolve: config.resolve,
    plugins: [onlyWanted(wanted), ...plugins],
    build: {
      outDir,
      minify: false,
      target: config.build?.target,
      modulePreload: false,
      reportCompressedSize: false,
      rolldownOptions: { input: PAGE, output: { keepNames: true } },
    },
  });
}

/** The folder of the built page for these files. @param {string[]} wanted */
async function siteFor(wanted) {
  const sources = [...['src', 'assets', 'tools'].flatMap(pathsIn), 'vite.config.ts', 'package-lock.json'];
  const state = [...sources, ...wanted.map(path => path.replace(/\?.*/, ''))].map(
    path => path + statSync(path).mtimeMs,
  );
  const folder = `${CACHE}/${createHash('sha1').update(`${wanted}${state}`).digest('hex')}`;
  if (existsSync(folder)) return folder;
  mkdirSync(CACHE, { recursive: true });
  for (const old of readdirSync(CACHE).map(name => `${CACHE}/${name}`)) {
    if (Date.now() - statSync(old).mtimeMs > KEPT_MS) rmSync(old, { recursive: true, force: true });
  }
  // two runs may build the same page at once
  const own = `${folder}.${process.pid}`;
  await buildSite(wanted, own);
  if (!existsSync(folder)) renameSync(own, folder);
  return folder;
}

/** Serves the page to this machine alone. @param {string[]} wanted Paths from the project's root. */
export async function serveSite(wanted) {
  const folder = await siteFor(wanted);
  const server = createServer((request, response) => {
    const path = `.${new URL(request.url ?? '', 'http://localhost').pathname}`;
    readFile(path, (error, bytes) => {
      response.writeHead(error ? 404 : 200, { 'Content-Type': TYPES[extname(path)] ?? 'application/octet-stream' });
      response.end(bytes);
    });
  });
  await new Promise(listening => server.listen(0, '127.0.0.1', () => listening(null)));
  const { port } = /** @type {import('node:net').AddressInfo} */ (server.address());
  return { address: `http://127.0.0.1:${port}/${folder}/${PAGE}`, close: () => void server.close() };
}
