// Runs a tool written in TypeScript: `node tools/run.js tools/texts.ts …`. What it imports goes through Vite
// with the project's settings, so it can use the game's own modules. `process.argv` is as usual.
import { resolve } from 'node:path';
import { createServer, createServerModuleRunner } from 'vite';

const [, , tool = '', ...rest] = process.argv;
process.argv = [process.argv[0] ?? '', tool, ...rest];
const server = await createServer({
  appType: 'custom',
  logLevel: 'warn',
  optimizeDeps: { noDiscovery: true },
  server: { middlewareMode: true, ws: false, watch: null },
});
try {
  await createServerModuleRunner(server.environments.ssr).import(resolve(tool));
} catch (error) {
  console.error(error);
  process.exitCode = 1;
} finally {
  await server.close();
}
