import { readFileSync } from 'node:fs';
import { type Plugin, runnerImport } from 'vite';
import { toMp3 } from '../sound/mp3.ts';
import { otherNames } from '../sound/otherNames.ts';
import { LOOP_MARGIN, lengthOf, type Sound } from '../sound/synth.ts';
import { MadeFile, serveMade } from './madeFiles.ts';

const MODULE = 'virtual:sounds';

/** What `sound('knock')` or `sound(isOpen ? 'door' : 'knock')` is given, where `sound` is the engine's. */
const GIVEN = /\bsound\(([^()]*)\)/g;
const IMPORTED = /\bsound\b(?! as)[^;]* from ["']#engine["']/;

/** Makes the sounds from their recipes; `virtual:sounds` tells the game their addresses and lengths. */
export function sounds(): Plugin {
  const files = new Map<string, MadeFile>();
  let recipes = new Map<string, Sound>();

  return {
    name: 'sounds',
    async configResolved() {
      ({ recipes } = (await runnerImport<typeof import('../sound/recipes.ts')>('/tools/sound/recipes.ts')).module);
      const maker = ['synth', 'mp3'].map(file => readFileSync(`tools/sound/${file}.ts`, 'utf8')).join();
      for (const [name, recipe] of recipes) {
        files.set(name, new MadeFile(`sounds/${name}.mp3`, JSON.stringify(recipe) + maker, () => toMp3(recipe)));
      }
    },
    configureServer: server => void server.middlewares.use(serveMade(() => files.values())),

    resolveId: id => (id === MODULE ? `\0${MODULE}` : undefined),
    load(id) {
      if (id !== `\0${MODULE}`) return;
      const facts = [...files].map(([name, { address }]) => {
        const recipe = recipes.get(name)!;
        return [
          name,
          { address, length: Number(lengthOf(recipe).toFixed(3)), loopFrom: recipe.loop && LOOP_MARGIN },
        ] as const;
      });
      const byName = Object.fromEntries(facts);
      for (const [other, name] of Object.entries(otherNames)) byName[other] = byName[name]!;
      return `export default ${JSON.stringify(byName)}`;
    },

    /** What a function plays is named once more for the whole module, or it would be fetched only when it is to be heard. */
    transform(code, id) {
      if (!/\/src\/.*\.ts$/.test(id) || !IMPORTED.test(code)) return;
      const words = [...code.matchAll(GIVEN)].flatMap(([, given]) => given?.match(/[\w-]+/g) ?? []);
      const names = [...new Set(words)].filter(word => recipes.has(word));
      return { code: `${code}\n${names.map(name => `sound('${name}');`).join(' ')}`, map: null };
    },

    async generateBundle() {
      for (const file of files.values()) {
        this.emitFile({ type: 'asset', fileName: file.address, source: await file.bytes() });
      }
    },
  };
}
