/*
 * Shows the whole cast, three to a row, while each puppet goes through all the actions with the
 * current word as its caption. `Rehearsal` matches captions to puppets by index alone, so the
 * scene has to add one label for each puppet, in the same order.
 */
import { Component, Label, label, node, Prefab, part } from '../../../src/engine';
import { actions } from '../../../src/play/puppet/actions';
import { cast, type Who } from '../../../src/play/puppet/cast';
import { Puppet, puppet } from '../../../src/play/puppet/Puppet';

/** Everybody does one thing after the other, each a step ahead of the one before. */
class Rehearsal extends Component {
  override onLoad() {
    const words = Object.keys(actions);
    const roles = this.node.getAll(Puppet);
    const captions = this.node.getAll(Label);
    let round = 0;
    const next = () => {
      for (const [i, role] of roles.entries()) {
        // In round 2 the puppet with i = 3 takes word 5; past the last word the remainder leads
        // back to the first.
        const word = words[(round + i) % words.length]!;
        const name = `anim_action_${word}_0`;
        // The blend is set for this pair of animations before `play`, while `current` still gives
        // the old one.
        role.setBlend(role.current(), name, 0.3);
        role.play(name, 0);
        captions[i]!.text = word;
      }
      round++;
    };
    next();
    this.every(2.5, next);
  }
}

export default new Prefab(
  node(
    'puppets',
    {},
    part(Rehearsal),
    ...(Object.keys(cast) as Who[]).flatMap((who, i) => {
      const place = { x: ((i % 3) - 1) * 240, y: 230 - Math.floor(i / 3) * 400 };
      return [
        puppet(who, who, { ...place, scale: 0.5 }),
        label('word', '', { x: place.x, y: place.y - 30 }, { size: 30 }),
      ];
    }),
  ),
);
