import { expect, test } from 'vitest';
import { ClipPlayer, Component, instantiate, type Node, Prefab, resources, Skeleton, Sound } from '../src/engine';
import '../src/prefabs';
import { Run } from './run';

/** The sounds that are missing; whatever else is wrong, the engine reports by itself. */
function* missingIn(root: Node): Generator<string> {
  for (const component of root.getAll(Component)) {
    for (const value of Object.values(component).flat()) {
      if (value instanceof Prefab) yield* missingIn(instantiate(value));
      if (value instanceof Sound && !value.file) yield `${component.node.path}: no sound "${value.name}"`;
    }
    if (component instanceof Skeleton && component.animation) component.play(component.animation);
    if (component instanceof ClipPlayer) for (const clip of component.clips) component.play(clip);
  }
}

test('every prefab can be made, and all that it names is there', async () => {
  const run = new Run();
  const faults: string[] = [];
  for (const [name, prefab] of await resources.folder('prefab', '')) {
    faults.push(...[...missingIn(instantiate(prefab))].map(missing => `${name}, ${missing}`));
    faults.push(...run.takeErrors().map(({ where, error }) => `${name}, ${where}: ${error}`));
  }
  expect(faults).toEqual([]);
});
