import { defineConfig } from 'vitest/config';
import { pictures } from './tools/plugins/pictures.ts';
import { sounds } from './tools/plugins/sounds.ts';
import { tables } from './tools/plugins/tables.ts';
import { type } from './tools/plugins/type.ts';

export default defineConfig({
  base: './',
  plugins: [pictures(), sounds(), tables(), type()],
  build: {
    target: 'es2022',
    // prefabs and logs speak of components by their class names
    rolldownOptions: { output: { keepNames: true } },
  },
  test: {
    // a busy machine is no fault
    testTimeout: 30_000,
    projects: [
      {
        extends: true,
        test: {
          name: 'headless',
          include: ['test/**/*.test.ts'],
          exclude: ['test/browser/**'],
          sequence: { groupOrder: 0 },
        },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['test/browser/**/*.test.ts'],
          // the machine's Chromium draws in software: one page at a time is quickest
          fileParallelism: false,
          testTimeout: 60_000,
          hookTimeout: 60_000,
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
});
