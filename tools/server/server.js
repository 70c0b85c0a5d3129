// A small configuration server for development and tests: node tools/server/server.js [port]
// Open the game with ?server=http://localhost:8788, or add a mood to the address: /late, /cut, /wrong, /refusing, /silent.
import { readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import { fileURLToPath } from 'node:url';

const answersFile = fileURLToPath(new URL('answers.json', import.meta.url));

/** Longer than the game waits. */
const LATE = 6000;

const headers = {
  'Content-Type': 'application/json',
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Headers': '*',
};

/**
 * The file's contents; nothing while it is being edited and can't be read.
 * @param {string} file
 */
function read(file) {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch (error) {
    console.error(`${file}: ${error}`);
    return {};
  }
}

/**
 * The data that goes with each path; the file is read anew each time, so that it can be edited while the game runs.
 * @param {string} file
 * @param {string} path
 */
function dataFor(file, path) {
  const answers = read(file);
  return path === '/common/common/time' ? { time: Math.floor(Date.now() / 1000), ...answers[path] } : answers[path];
}

/**
 * Port 0 takes any free one.
 * @param {{ port?: number, file?: string }} options
 */
export async function startServer({ port = 0, file = answersFile } = {}) {
  /** All requests so far, for tests. @type {string[]} */
  const asked = [];

  const server = createServer((request, response) => {
    if (request.method === 'OPTIONS') return response.writeHead(204, headers).end();
    const { url = '' } = request;
    const [, mood, path = ''] = url.match(/^\/?(late|cut|wrong|refusing|silent|)(\/[^?]*)/) ?? [];
    asked.push(url);
    if (mood === 'silent') return;

    const answer = () => {
      if (mood === 'wrong') return '<html>';
      const data = dataFor(file, path);
      return JSON.stringify({ code: data && mood !== 'refusing' ? 0 : 1, data });
    };
    if (mood === 'cut') return response.writeHead(200, headers).write('{', () => response.destroy());
    setTimeout(() => response.writeHead(200, headers).end(answer()), mood === 'late' ? LATE : 0);
  });

  await new Promise(ready => server.listen(port, () => ready(undefined)));
  const address = /** @type {import('node:net').AddressInfo} */ (server.address());
  return {
    url: `http://localhost:${address.port}`,
    asked,
    close() {
      server.closeAllConnections();
      server.close();
    },
  };
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const { url } = await startServer({ port: Number(process.argv[2] ?? 8788) });
  console.log(`The configuration server answers at ${url}`);
}
