/*
 * Ties a puppy's heartbeat to the position of its owner, whom the player slides. Each move goes to
 * feelDistance, which sets the speed of the beating heart, the faces and the two signs of longing.
 * When she is past the goal, arrive shows the other two signs, plays the embrace and replaces the
 * looped heartbeat with a last beat. heartSoundID holds the sound to be stopped, so it has to be
 * kept up to date whenever another one starts.
 */
import {
  audio,
  ClipPlayer,
  clip,
  evenly,
  type Node,
  needs,
  needsAll,
  node,
  type Picture,
  type Place,
  part,
  pic,
  picture,
  type Sound,
  smooth,
  sound,
  track,
  tween,
} from '#engine';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { coral, cream, groundShadow, paint, painting, saying, square, street, sun } from '#scenery';
import { drag } from '#solving';
import { heartRate } from './heartRate';
import { SlideTogether } from './SlideTogether';

/**
 * Measured inside the node that holds the owner at x -250, so the start of 20 is at -230 in the
 * level and home is at 50. most must stay above home, or the goal could not be met.
 */
const OWNER_X = { least: -60, start: 20, home: 300, most: 330 };

/** The nearer its owner comes, the faster the puppy's heart beats. */
export class vantu_kel_level_197 extends SlideTogether {
  /** The puppy and its owner. */
  roles!: Node[];
  heart = needs(ClipPlayer);
  /** The loop, and the last beat. */
  heartSounds!: Sound[];
  /** Two for the owner far away, two for her homecoming. */
  emojis!: Node[];
  emojiSound!: Sound;
  figures = needsAll(Friend);
  private heartSoundID = 0;
  private isEmojiSound = false;

  override start() {
    this.heartSoundID = audio.effect(this.heartSounds[0], { loop: true, tiedTo: this });
    for (const emoji of this.emojis) emoji.active = false;
    this.heart.speed = heartRate(0);
    this.slide(this.roles[1]!, {
      range: [OWNER_X.least, OWNER_X.most],
      isThere: x => x > OWNER_X.home,
      isSilent: true,
      move: () => this.feelDistance(this.roles[1]!.x),
    });
  }

  /**
   * The picture of the heart stops at once, while its sound may go on for up to 0.7 s before the
   * last beat takes its place.
   */
  protected arrive() {
    for (const emoji of this.emojis.slice(2)) this.showEmoji(emoji, true);
    for (const figure of this.figures) figure.feel('laugh').act('hug');
    this.playEnding();
    this.gameRight(1);
    this.playLikeAnimSound().then(() => audio.stop(this.heartSoundID));
    this.heart.stop();
    this.after(0.7, () => {
      audio.stop(this.heartSoundID);
      this.heartSoundID = audio.effect(this.heartSounds[1], { tiedTo: this });
    });
  }

  /**
   * Measures from the start, so 20 gives heartRate(0), as in start, and 170 gives heartRate(150).
   * At -60, the far end of the range, the puppy cries; above 150 it is amazed, and in between it
   * is sad.
   */
  private feelDistance(x: number) {
    const isFarAway = x <= OWNER_X.least;
    this.heart.speed = heartRate(x - OWNER_X.start);
    for (const emoji of this.emojis.slice(0, 2)) this.showEmoji(emoji, isFarAway);
    this.figures[0]!.feel(isFarAway ? 'cry' : x > OWNER_X.home / 2 ? 'amazed' : 'sad');
    this.figures[1]!.act('walk', 0.2);
  }

  /** Two that are shown together sound once. */
  private showEmoji(emoji: Node, isShown: boolean) {
    // feelDistance calls this on every move, so without this check the face would start growing
    // anew each time.
    if (emoji.active === isShown) return;
    emoji.active = isShown;
    // Alternates while signs appear: the first of a pair turns it true and sounds, the second
    // turns it false and stays silent. Hiding a sign sets it to false, so the next pair begins
    // with a sound again.
    this.isEmojiSound = isShown && !this.isEmojiSound;
    if (this.isEmojiSound) audio.effect(this.emojiSound);
    const face = emoji.child('face');
    if (!isShown || !face) return;
    face.stopTweens();
    face.scale = 0;
    tween(face).to(0.3, { scale: 1 }, smooth);
  }
}

const { block, arch, edged, polygon, disc } = paint;
const porch = painting('porch', { x: 250, y: -350 }, [
  edged(block(130, 0, 580, 580, '#FFE3B8'), polygon('#EE9783', -200, 570, 460, 570, 420, 690, -120, 690)),
  edged(
    arch(0, 0, 240, 440, cream),
    arch(0, 0, 200, 420, '#9CCFC0'),
    disc(-70, 200, 22, sun),
    block(0, -30, 320, 34, '#D5CDC0', 8),
  ),
  edged(paint.oval(-10, -80, 270, 64, paint.lighter(coral))),
]);
const puppy = friend(
  'puppy',
  { animal: 'dog', wears: 'dungarees', feels: 'sad', looks: 'left' },
  { x: 245, y: -435, size: 300 },
);
const she = friend('she', { animal: 'horse', wears: 'trench', hat: 'beret', holds: pic('handbag') }, { size: 520 });
const owner = node('owner', { x: OWNER_X.start, y: -445, width: 260, height: 540, anchorY: 0 }, she);
/**
 * A strong beat to 1.22, a weaker one to 1.12, then a rest. First and last value are both 1, so
 * the loop has no visible seam.
 */
const beat = clip('heart', {
  tracks: [track('', evenly(2, { scale: [1, 1.22, 1, 1.12, 1, 1, 1] }))],
  times: Number.POSITIVE_INFINITY,
});
const heart = picture('heart', 'red-heart', square(0, 0, 110), part(ClipPlayer, { clips: [beat], playsOnLoad: true }));
/**
 * The picture has to be named face, because showEmoji looks it up by that name and scales it,
 * leaving the outer node alone.
 */
const emoji = (icon: Picture, place: Place) => node(icon.name, place, picture('face', icon, square(0, 0, 100)));
/**
 * The order matters: the first two belong to the owner being far away, the last two to her
 * arrival.
 */
const emojis = [
  emoji(pic('red-question-mark'), { x: -270, y: 170 }),
  emoji(pic('cloud-with-rain'), { x: 110, y: -130 }),
  emoji(pic('two-hearts'), { x: 30, y: 190 }),
  emoji(pic('bone'), { x: 320, y: -400 }),
];
/**
 * Two hops that begin at the puppy's own place and end 40 further left, nearer to the owner.
 */
const leap = clip('leap', {
  tracks: [track('puppy', evenly(1.2, { y: [-435, -385, -435, -385, -435], x: [245, 205] }, smooth))],
  times: 1,
});

export default level(
  vantu_kel_level_197,
  '谁能让小狗心跳加速？',
  {
    roles: [puppy, owner],
    heart,
    heartSounds: [sound('heartbeat'), sound('thud')],
    emojis,
    emojiSound: sound('pop'),
    figures: [puppy, she],
  },
  part(ClipPlayer, { clips: [leap] }),
  street({ variant: 5, time: 'dusk' }),
  groundShadow(250, -385, 340),
  porch,
  node('way home', { x: -250 }, owner),
  puppy,
  saying('pulse', { x: 268, y: 40, width: 164, height: 150 }, {}, heart),
  ...emojis,
  rightMark({ x: -210, y: -100 }),
);

export const solve = [drag('owner', { by: [330, 0] })];
