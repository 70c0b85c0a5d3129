/*
 * Builds a pillow-beating level on top of MoodMeter, which counts the pats, drains the meter and
 * settles the win. The class here hooks into that cycle to bend the swing, plump the pillow with
 * the meter, throw feathers and play the ending. The nodes below are nested for it: the beater
 * hangs in a wrist and the pillow in a filling node, and the class turns or stretches those
 * parents.
 */
import { backOut, burst, ClipPlayer, clip, evenly, node, part, pic, picture, sound, track, tween } from '#engine';
import { level, rightMark } from '#level';
import { animals, friend } from '#puppet';
import { beckoning, bedroom, blue, groundShadow, pink, square, white } from '#scenery';
import { repeat, tap, wait } from '#solving';
import { MoodMeter, moodPointer, moodScale } from './MoodMeter';

/**
 * Height of the pillow at an empty meter, as a share of its full height.
 */
const FLAT = 0.5;
const FEATHERS = { picture: pic('down-feather'), colors: [white], size: 64, endSize: 50, gravity: 420, spin: 120 };

/** Every pat makes the flat pillow plumper, until she drops off on top of it. */
export class vantu_kel_level_1106 extends MoodMeter {
  /**
   * The wrist turns against the beater. At a hand angle of -100 the wrist is at -30, together
   * -130; at 140 it is at -150, together -10. The beater thus sweeps 120 degrees, not 240.
   */
  override update(seconds: number) {
    super.update(seconds);
    // half the usual swing, up from the pillow: the whole one would go through her belly
    this.hand.parent!.angle = -80 - this.hand.angle / 2;
  }

  override updateProg() {
    super.updateProg();
    // Reads the gloom scale that super has just set, so it must come second. At 40 of 100 the
    // gloom is 0.6 and the height 1 - 0.5 * 0.6 = 0.7. The parent is stretched because the
    // pillow's own clips scale the pillow.
    this.man.parent!.scaleY = 1 - (1 - FLAT) * this.gloom.scale;
  }

  override createHitEff(layer: number) {
    super.createHitEff(layer);
    // On the winning pat the base calls gameRight before this, so isGame picks the big burst of
    // 40.
    burst(this.node, 'confetti', { x: 150, y: -260 }, { ...FEATHERS, amount: this.isGame ? 7 : 40, speed: 1100 });
  }

  /**
   * Runs last in a winning beat, so this laugh replaces the mood that the beat has just set.
   */
  protected celebrate() {
    const { face } = this;
    tween(this.hand).to(0.2, { opacity: 0 });
    face.feel('laugh');
    tween(face.node)
      .jump(0.45, { x: 340, y: 270 }, 120)
      .call(() => face.wear({ hat: 'nightcap' }).feel('sleep').act('sit'))
      .by(0.3, { y: -20 }, backOut);
  }
}

const beater = picture('beater', 'carpet-beater', { angle: 140, anchorY: 0.1 });
const grip = node('grip', {}, node('wrist', {}, beater));
const she = friend(
  'she',
  { animal: 'hippo', wears: 'pyjamas', color: pink, feels: 'cross', shadow: false, carries: { paw: grip } },
  { x: -190, y: -450, size: 480 },
);
const temper = node(
  'temper',
  { x: -190, y: 130 },
  picture('rage', 'anger-symbol', square(0, 0, 150), beckoning(0.2, 0.5)),
);

/**
 * Two rows of three: print 4 lies at x 0, y -60. They start unseen, and beat() raises the opacity
 * of one per pat; pats beyond the sixth find no child and leave no print.
 */
const prints = node(
  'prints',
  {},
  ...[0, 1, 2, 3, 4, 5].map(i =>
    picture(`print ${i}`, 'paw', {
      ...square((i % 3) * 84 - 84, i < 3 ? 50 : -60, 76),
      angle: i * 50,
      color: blue,
      opacity: 0,
    }),
  ),
);
const effects = node('effects', { x: -70 });
const shake = clip('shake', { tracks: [track('', evenly(0.3, { scaleX: [0.85, 1.08, 1], angle: [-4, 3, 0] }))] });
const swell = clip('swell', {
  tracks: [track('', evenly(0.7, { scaleX: [1, 1.15, 1, 1.1], scaleY: [1, 1.1, 0.9, 1] }))],
});
/**
 * Keep swell first in the list: the win calls play() without a name.
 */
const pillow = node(
  'pillow',
  { y: 190 },
  part(ClipPlayer, { clips: [swell, shake] }),
  picture('case', 'giant-pillow'),
  prints,
  effects,
);
const puff = picture('puff', 'smoke-puff', { width: 130, height: 100, active: false });
const mood = moodPointer();

export default level(
  vantu_kel_level_1106,
  '拍拍枕头消消气。',
  {
    hand: beater,
    progPoint: mood,
    face: she,
    gloom: temper,
    hitPrefab: puff,
    effLayers: [effects],
    zhangyinRoot: prints,
    man: pillow,
    hitSound: sound('thud'),
    hitEnd: sound('boing'),
  },
  bedroom({ variant: 7, time: 'dusk' }),
  ...moodScale(animals.hippo),
  mood,
  groundShadow(0, -450, 660),
  node('filling', { x: 150, y: -455, scaleY: FLAT }, pillow),
  she,
  temper,
  puff,
  rightMark({ x: -190, y: -20 }),
);

/**
 * The wait outlasts the 0.4 second swing, since a tap during it adds nothing. Draining 6 a second,
 * the meter stands near 90 after the fifth pat, so it takes a sixth.
 */
export const solve = repeat(6, tap('case'), wait(0.41));
