import { Component, type Effect, label, node, Particles, Prefab, part, particles } from '../../../src/engine';

/** Throws again and again. */
class Again extends Component {
  override onLoad() {
    this.every(2, () => this.node.get(Particles)!.restart());
  }
}

const effects: Effect[] = ['confetti', 'stars', 'dust', 'hearts', 'water', 'smoke'];
const endless: Effect[] = ['dust', 'water', 'smoke'];

export default new Prefab(
  node(
    'effects',
    {},
    ...effects.map((effect, i) => {
      const thrown = particles(effect, effect, {}, { endless: endless.includes(effect) });
      const again = endless.includes(effect) ? [] : [part(Again)];
      return node(
        effect,
        { x: (i % 2) * 360 - 180, y: 330 - 370 * Math.floor(i / 2) },
        { ...thrown, parts: [...thrown.parts, ...again] },
        label('name', effect, { y: -70 }),
      );
    }),
  ),
);
