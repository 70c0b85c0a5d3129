import type { Plugin } from 'vite';

/** In a build made with WITH_HANDS, `loadHands()` gives a test the means to play levels. No other build has it. */
export function hands(): Plugin {
  return {
    name: 'hands',
    apply: () => !!process.env.WITH_HANDS,
    transform: {
      filter: { id: /\/src\/main\.ts$/ },
      handler: code => `${code}\nwindow.loadHands = () => import('../test/browser/siteHands.ts');`,
    },
  };
}
