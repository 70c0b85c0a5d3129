import type { Plugin } from 'vite';

/** From the first line of planck's serialiser to its last. It names every kind of joint, and the game never saves a world. */
const SERIALISER = /^var _a;\n[\s\S]*?^Serializer\.toJson = .*$/m;

/** Lets the build leave out the classes of planck that the game doesn't use: ten kinds of joint, for a start. */
export function leanSolver(): Plugin {
  return {
    name: 'lean-solver',
    apply: 'build',
    transform(code, id) {
      if (!id.endsWith('/planck/dist/planck.mjs')) return;
      if (!SERIALISER.test(code)) this.error('planck has changed: its serialiser is not where it was');
      return {
        code: code.replace(SERIALISER, 'var Serializer;').replaceAll('/** @class */', '/* @__PURE__ */'),
        map: null,
      };
    },
  };
}
