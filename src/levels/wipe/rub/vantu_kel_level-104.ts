/*
 * Builds a scene where a storm picture is rubbed away between a cross fox and a sulking panda,
 * then plays their making up. The work is split in two: wiped clears the layer and lifts the
 * gloom, and makeUp follows a second later to swap poses, bring in hearts and rainbow and report
 * the win. The nodes built below the class are both placed in the scene and handed to its fields,
 * so a change to a field shows on stage.
 */
import { audio, type Node, needs, node, type Picture, particles, pic, picture, Sprite, sound, tween } from '#engine';
import { level, rightMark } from '#level';
import { Friend, friend, type Mood } from '#puppet';
import { leaf, lilac, park, saying, square, swaying, veil } from '#scenery';
import { rub } from '#solving';
import { drops, wipeLayer } from '#wipe';
import { ovalOutline } from './pieces';
import { RubAway } from './RubAway';

/** The storm between two friends turns out to be a very small cloud with a megaphone. */
export class vantu_kel_level_104 extends RubAway {
  girlNode0!: Node;
  girlNode1!: Node;
  boySprite = needs(Friend);
  boySmileSpriteFrame: Mood = 'happy';
  opponentSprite = needs(Sprite);
  opponentCrySpriteFrame!: Picture;
  heartArmature!: Node;
  gloom!: Node;
  /** What the cloud looks like to each of them. */
  guesses!: Node;
  rainbow!: Node;
  protected readonly share = 0.73;
  protected readonly brush = 25;
  protected override winTimes = { start: 0.6, before: 0.2, after: 1, front: false };

  protected wiped() {
    this.hideLayer();
    tween(this.gloom).to(1, { opacity: 0 });
    this.boySprite.feel('surprise');
    // This delay equals the gloom's one-second fade, so the poses change just as the veil is gone.
    // Change the two times together.
    this.after(1, () => this.makeUp());
  }

  protected override poked(figure: Friend) {
    figure.refuse('angry');
  }

  private makeUp() {
    // The fox starts out looking left with his hands on his hips. The panda stands to his right,
    // so he has to turn, and the hips pose is dropped before the hug.
    this.boySprite.turn('right').poseHands(null).feel(this.boySmileSpriteFrame).act('hug');
    this.girlNode0.active = this.guesses.active = false;
    this.girlNode1.active = true;
    this.opponentSprite.picture = this.opponentCrySpriteFrame;
    this.heartArmature.active = true;
    tween(this.rainbow).to(0.4, { opacity: 255 });
    audio.effect(sound('magic'));
    this.gameRight();
  }
}

const boy = friend(
  'boy',
  { animal: 'fox', wears: 'hoodie', color: leaf, feels: 'cross', hands: 'hips', looks: 'left' },
  { x: -200, y: -450, size: 470 },
);
/**
 * Both pandas take these traits and stand at the same spot and size, so switching one off and the
 * other on reads as a single panda changing her mood.
 */
const GIRL = { animal: 'panda', wears: 'sundress', color: lilac, hat: 'hairBow' } as const;
const sulking = friend('sulking', { ...GIRL, feels: 'cross', hands: 'hips' }, { x: 200, y: -450, size: 470 });
const glad = friend(
  'glad',
  { ...GIRL, feels: 'love', does: 'hug', looks: 'left' },
  { x: 200, y: -450, size: 470, active: false },
);
const cloudlet = picture('cloudlet', 'cloudlet-shouting', { y: 200 }, swaying(4, 0.8));
const storm = wipeLayer(
  'storm',
  picture('thunder', 'thundercloud', { width: 480, height: 340 }),
  { sheds: drops('#8A93B8'), outline: ovalOutline(430, 290) },
  { y: 200 },
);
/**
 * The side is -1 or 1 and mirrors the bubble: -1 gives x -292, tail 26 and lean 14, while 1 gives
 * x 292, tail -26 and lean -14.
 */
const guess = (side: number, icon: Picture) =>
  saying(
    'guess',
    { x: 292 * side, y: 100, width: 136, height: 116 },
    { tail: -26 * side, lean: -14 * side },
    node('icon', {}, picture('shape', icon, square(0, 0, 84))),
  );
const guesses = node('guesses', {}, guess(-1, pic('ewe')), guess(1, pic('rabbit')));
const gloom = veil('gloom', '#3C4466', 80);
const rainbow = picture('bow', 'friendship-rainbow', { y: 240, opacity: 0, scale: 0.94 });
const hearts = particles('love', 'hearts', { y: -200, active: false }, { endless: true, size: 50, endSize: 80 });

export default level(
  vantu_kel_level_104,
  '擦掉好朋友之间的乌云。',
  {
    daubCom: storm,
    girlNode0: sulking,
    girlNode1: glad,
    boySprite: boy,
    opponentSprite: cloudlet,
    opponentCrySpriteFrame: pic('cloudlet-crying'),
    heartArmature: hearts,
    gloom,
    guesses,
    rainbow,
  },
  park({ variant: 4 }),
  gloom,
  rainbow,
  boy,
  sulking,
  glad,
  cloudlet,
  node('weather', {}, storm),
  guesses,
  hearts,
  rightMark({ y: -370 }),
);

export const solve = [rub('storm')];
