import { ClipPlayer, Component, instantiate, type Node, Prefab, Skeleton, Sound } from '../src/engine';

/** The sounds that a fresh scene lacks. It starts every animation too, so that the engine reports what is wrong there. */
export function* missingSounds(root: Node): Generator<string> {
  for (const component of root.getAll(Component)) {
    for (const value of Object.values(component).flat()) {
      if (value instanceof Prefab) yield* missingSounds(instantiate(value));
      if (value instanceof Sound && !value.file) yield `there is no sound "${value.name}" for ${component.node.path}`;
    }
    if (component instanceof Skeleton && component.animation) component.play(component.animation);
    if (component instanceof ClipPlayer) for (const clip of component.clips) component.play(clip);
  }
}
