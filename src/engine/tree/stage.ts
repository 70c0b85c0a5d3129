import { resources } from '../load/resources';
import { keepTrying } from '../load/retry';
import { onReset } from '../reset';
import { wake } from './life';
import { Node } from './node';
import { instantiate, type Prefab } from './scene';
import { screen } from './screen';

declare module '../load/resources' {
  interface Resources {
    prefab: Prefab;
    /** Its root becomes the canvas. */
    scene: Prefab;
  }
}

function newRoot() {
  const root = new Node('root');
  root.life.inScene = true;
  wake(root);
  return root;
}

let waiting: { name: string; prefab: Prefab; shown: () => void } | null = null;
let requests = 0;

/** The root of the scene tree. The canvas is centred in the visible area. */
export const stage = {
  root: newRoot(),
  canvas: null as Node | null,
  sceneName: '',

  /** Finds a node from anywhere: "Canvas" is the scene's root node, "Canvas/Main Camera" its main camera. */
  find(path: string): Node | null {
    const [first, ...rest] = path.split('/');
    const top = first === 'Canvas' ? stage.canvas : stage.root.child(first ?? '');
    return rest.length ? (top?.find(rest.join('/')) ?? null) : top;
  },

  /**
   * The old scene stays until the new one has come, however long that takes; of several requests the last one counts.
   * The change happens at the end of a frame, and the promise settles after it.
   */
  load(name: string): Promise<void> {
    const request = ++requests;
    const shown = keepTrying(
      () => resources.load('scene', name),
      () => request === requests,
    ).then(prefab => new Promise<void>(shown => void (waiting = { name, prefab, shown })));
    // few callers wait for a scene
    shown.catch(error => console.warn(error));
    return shown;
  },

  /** Preloads a scene; `progress` is called with the loaded share, from 0 to 1. */
  async preload(name: string, progress: (share: number) => void = () => {}) {
    progress(0);
    await resources.load('scene', name);
    progress(1);
  },

  /** Keeps a node alive across scene changes. */
  keep(node: Node) {
    if (node.parent !== stage.root) node.moveTo(stage.root, { stay: true });
  },

  /** Sizes the canvas to the visible area. */
  fit() {
    const { width, height } = screen.visible;
    if (!stage.canvas) return;
    Object.assign(stage.canvas, { x: width / 2, y: height / 2, width, height });
  },
};

onReset(() => {
  stage.root = newRoot();
  stage.canvas = null;
  stage.sceneName = '';
  waiting = null;
  requests++;
});

/** Runs at the end of a frame, before the nodes that were destroyed in it are removed. */
export function leaveScene() {
  if (waiting) stage.canvas?.destroy();
}

export function enterScene() {
  if (!waiting) return;
  const { name, prefab, shown } = waiting;
  waiting = null;
  stage.sceneName = name;
  stage.canvas = instantiate(prefab);
  stage.fit();
  stage.root.addChild(stage.canvas, 0);
  shown();
}
