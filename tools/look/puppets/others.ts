/*
 * Pairs names with words by hand, so that one name can come more than once: fibs stands here three
 * times, bun twice.
 */
import { rows } from './cast';
import { posed } from './moods';

export default rows([
  posed('fibs', 'stand afraid stand'),
  posed('bun', 'fallinlove fallinlove fallinlove'),
  posed('radish', 'stand idea point stand'),
  posed('pokey', 'walk happy walk'),
  posed('oink', 'stand angry talk'),
  posed('swipe', 'faint faint faint'),
  posed('woof', 'stand think talk stand'),
  posed('curly', 'beholded happy stand'),
  posed('fibs', 'cakehit standard stand'),
  posed('fibs', 'trash'),
  posed('bun', 'sleep sleep sleep'),
  posed('minnow', 'hidemove'),
]);
