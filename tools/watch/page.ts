// Scenes that show the engine at work. With `npm start` running: /tools/watch/?physics, ?effects or ?puppets
import { instantiate, node, type Prefab, shape, stage } from '../../src/engine';
import { openPage, startRefresh } from '../../src/engine/browser';
import { fitScreen } from '../../src/frame/fit/fitScreen';
import { cream } from '../../src/play/scenery/palette';

const scenes = import.meta.glob<Prefab>('./scenes/*.ts', { import: 'default' });
/**
 * `?physics` leads to `./scenes/physics.ts`; with no name, or one that no scene has, the first
 * scene is taken.
 */
const load = scenes[`./scenes/${location.search.slice(1)}.ts`] ?? Object.values(scenes)[0]!;

await openPage(document.querySelector<HTMLElement>('#game')!);
startRefresh();
const ground = shape('ground', { width: 2000, height: 2000 }, { fill: cream });
stage.canvas = stage.root.addChild(instantiate(node('Canvas', {}, ground)));
fitScreen();
// The glob holds functions that import, so only the chosen scene is loaded, and not before this
// call.
stage.canvas.addChild(instantiate(await load()));
