/*
 * Shows all effects at once in two columns, each with its name. Those that would end get an
 * `Again`, which restarts the particles of its own node every two seconds; the others are made
 * endless.
 */
import { Component, type Effect, label, node, Particles, Prefab, part, particles } from '../../../src/engine';

/** Throws again and again. */
class Again extends Component {
  override onLoad() {
    this.every(2, () => this.node.get(Particles)!.restart());
  }
}

/** Which go on by themselves. */
const effects: Record<Effect, boolean> = {
  confetti: false,
  stars: false,
  dust: true,
  hearts: false,
  water: true,
  smoke: true,
};

export default new Prefab(
  node(
    'effects',
    {},
    ...(Object.keys(effects) as Effect[]).map((effect, i) => {
      const thrown = particles(effect, effect, {}, { endless: effects[effect] });
      const again = effects[effect] ? [] : [part(Again)];
      // The fifth effect, with i = 4, begins the third row at x -180, y -410.
      return node(
        effect,
        { x: (i % 2) * 360 - 180, y: 330 - 370 * Math.floor(i / 2) },
        { ...thrown, parts: [...thrown.parts, ...again] },
        label('name', effect, { y: -70 }),
      );
    }),
  ),
);
