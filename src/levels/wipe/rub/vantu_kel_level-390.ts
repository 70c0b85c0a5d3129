/*
 * Rubbing a misted porthole brings in the sea outside, with an octopus asleep in it. Both octopus
 * pictures belong to the layer that is rubbed in, and reveal swaps one for the other once RubClear
 * calls it. The sailor inside reacts in two beats, first shocked and then friendly.
 */
import { audio, type Node, needs, node, picture, sound } from '#engine';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { breathing, papered, swaying } from '#scenery';
import { rub } from '#solving';
import { drops, wipeLayer } from '#wipe';
import { ovalOutline } from './pieces';
import { RubClear } from './RubClear';

/** The squeaking of the porthole wakes the octopus who sleeps outside. */
export class vantu_kel_level_390 extends RubClear {
  body0!: Node;
  body1!: Node;
  sailor = needs(Friend);
  protected readonly share = 0.7;

  protected reveal() {
    // Two pictures at the same spot change places, one breathing and one swaying, so the octopus
    // seems to wake where it lies.
    this.body0.active = false;
    this.body1.active = true;
    audio.effect(sound('gasp'));
    this.sailor.feel('surprise').poseHands('cheeks');
    // The null lets go of the hands held to the cheeks, before the wave needs them.
    this.after(1.2, () => this.sailor.poseHands(null).feel('blush').act('wave'));
  }
}

const PANE = { x: 40, y: 90 };
const body0 = picture('asleep', 'octopus-asleep', {}, breathing());
const body1 = picture('awake', 'octopus-woken', { active: false }, swaying(4, 0.5));
const mist = picture('mist', 'porthole-mist', PANE);
/**
 * The octopuses have no position of their own, so they sit at the centre of the pane and move with
 * it.
 */
const pane = wipeLayer(
  'pane',
  node('outside', { width: 510, height: 510 }, picture('sea', 'porthole-sea'), body0, body1),
  { rubIn: true, outline: ovalOutline(480, 480), sheds: drops() },
  PANE,
);
const sailor = friend(
  'sailor',
  { animal: 'penguin', wears: 'sailor', feels: 'think' },
  { x: -245, y: -470, size: 380 },
);

export default level(
  vantu_kel_level_390,
  '擦掉雾气，看看谁在窗外。',
  { daubCom: pane, mist, body0, body1, sailor },
  papered({ variant: 0, tone: 'blue', horizon: -300 }),
  picture('porthole', 'brass-porthole', PANE),
  mist,
  pane,
  sailor,
  rightMark({ x: 150, y: -350 }),
);

export const solve = [rub('pane')];
