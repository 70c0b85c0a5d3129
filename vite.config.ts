import { availableParallelism } from 'node:os';
import { defineConfig } from 'vitest/config';
import { isStoryTalk } from './test/storyTalk.ts';
import { edition } from './tools/plugins/edition.ts';
import { hands } from './tools/plugins/hands.ts';
import { leanSolver } from './tools/plugins/leanSolver.ts';
import { licences } from './tools/plugins/licences.ts';
import { moves } from './tools/plugins/moves.ts';
import { pictures } from './tools/plugins/pictures.ts';
import { sounds } from './tools/plugins/sounds.ts';
import { tables } from './tools/plugins/tables.ts';
import { translations } from './tools/plugins/translations.ts';
import { type } from './tools/plugins/type.ts';

/**
 * All other modules are cut by who uses them, so that nothing is sent unasked. A group takes along what its modules
 * import, so one for each folder would make the title depend on whole mechanics and their sounds.
 */
const shared = [
  { name: 'pixi', test: /node_modules/, tags: ['$initial' as const], priority: 3 },
  { name: 'main', tags: ['$initial' as const], priority: 2 },
  { name: 'planck', test: /node_modules.planck/ },
];

export default defineConfig({
  base: './',
  plugins: [
    edition(),
    moves(),
    pictures(),
    sounds(),
    tables(),
    translations(),
    type(),
    leanSolver(),
    licences(),
    hands(),
  ],
  // PixiJS has pointers and page elements of its own that the game never asks for
  resolve: { alias: [{ find: /^\.\/(browser|webworker)All\.mjs$/, replacement: 'data:text/javascript,' }] },
  // the tools' pages import modules that only their own servers know
  optimizeDeps: { entries: ['index.html'] },
  build: {
    // many iPhones end at iOS 15
    target: ['es2022', 'safari15'],
    rolldownOptions: {
      // without this each field that is rewritten for them becomes a call
      transform: { assumptions: { setPublicClassFields: true } },
      // a level takes from an entry point such as #scenery only the files it uses, and only their pictures
      treeshake: { moduleSideEffects: [{ test: /\/src\/play\//, sideEffects: false }] },
      output: {
        // prefabs and logs speak of components by their class names
        keepNames: true,
        codeSplitting: { groups: shared },
      },
    },
  },
  test: {
    // the game talks a lot; only what fails needs to be read
    silent: 'passed-only',
    onConsoleLog: output => !isStoryTalk(output),
    // a busy machine is no fault
    testTimeout: 30_000,
    hookTimeout: 30_000,
    // half of a small machine would stand idle
    maxWorkers: availableParallelism(),
    projects: [
      {
        extends: true,
        test: {
          name: 'headless',
          include: ['test/**/*.test.ts'],
          exclude: ['test/browser/**'],
        },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['test/browser/**/*.test.ts'],
          testTimeout: 60_000,
          hookTimeout: 60_000,
        },
      },
    ],
  },
});
