import { expect, test } from 'vitest';
import { ClipPlayer, Component, instantiate, type Node, Prefab, resources, Skeleton, Sound } from '../src/engine';
import '../src/prefabs';
import { Run } from './run';

/** What the fields of a prefab's components name, also in the prefabs that they make later. */
function check(root: Node, missing: string[]) {
  for (const component of root.getAll(Component)) {
    for (const value of Object.values(component).flat()) {
      if (value instanceof Prefab) check(instantiate(value), missing);
      if (value instanceof Sound && !value.file) missing.push(`${component.node.path}: sound "${value.name}"`);
    }
    if (component instanceof Skeleton && component.animation) component.play(component.animation);
    if (component instanceof ClipPlayer) for (const clip of component.clips) component.play(clip);
  }
}

test('every prefab can be made, and all that it names is there', async () => {
  new Run();
  const missing: string[] = [];
  for (const prefab of (await resources.folder('prefab', '')).values()) check(instantiate(prefab), missing);
  expect(missing).toEqual([]);
});
