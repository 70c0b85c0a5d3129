import { Component, type NodeSpec, part } from '../../../src/engine';
import type { Who } from '../../../src/play/puppet/cast';
import { Puppet, puppet } from '../../../src/play/puppet/Puppet';
import { rows } from './cast';

/** Body, face, first and second hand, as a story sets them. */
class Poses extends Component {
  words = '';
  start() {
    const [body, face, first, second = first] = this.words.split(' ');
    const role = this.node.get(Puppet)!;
    role.set(0, `anim_action_${body}_101`, true);
    if (face) role.set(1, `anim_face_${face}_101`, true);
    if (first) role.set(3, `anim_hand_${first}01_101`, true);
    if (second) role.set(2, `anim_hand_${second}02_101`, true);
  }
}
export const posed =
  (who: Who, words: string, skin?: string) =>
  (place: object): NodeSpec => {
    const spec = puppet(words, who, place, { skin });
    return { ...spec, parts: [...spec.parts, part(Poses, { words })] };
  };

export default rows(
  [
    'stand standard wave stand',
    'walk happy walk',
    'stand angry point stand',
    'jump laugh jump',
    'sit love sit',
    'stand holddog holddog',
    'run afraid run',
    'faint faint faint',
    'kneel sly bouquet',
    'stand sad stand',
    'dance kiss dance',
    'hide',
  ].map(words => posed('minnow', words)),
);
