/*
 * Grows a rainbow while the player rubs the sky. Finger moves add to one number, fill, and rub
 * derives both the visible part of the ring and the cloud's angle from it, so the two advance
 * together. Once fill passes its limit the tracking condition turns false, and shine follows
 * shortly after with the clearing clip, the finale and the win. The clip names its nodes by path,
 * so renaming them in the scene would break it.
 */
import {
  backOut,
  ClipPlayer,
  clip,
  evenly,
  type Node,
  needs,
  node,
  part,
  pic,
  picture,
  point,
  Sprite,
  type Touch,
  track,
} from '#engine';
import { endsUp, playFinale } from '#finale';
import { trackFinger } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { friend } from '#puppet';
import { beckoning, fluffyCloud, lilac, meadow, paint, painting, square, sun, veil, WINDOW, white } from '#scenery';
import { stroke } from '#solving';

/**
 * Going from 0.05 to 0.37 at 0.001 per pixel takes 320 pixels of rubbing.
 */
const FILL = { start: 0.05, enough: 0.37, perPixel: 0.001 };
/** Degrees that the cloud turns until the fill is enough. */
const SWEEP = 110;

/** Rubbing the little cloud drives it across the sky, and it leaves a rainbow behind. */
export class vantu_kel_level_450 extends vantu_kel_level_normal {
  touchNode!: Node;
  imgRainbow = needs(Sprite);
  /** Turns around the rainbow's centre, with the cloud as its child. */
  head!: Node;
  private fill = FILL.start;

  override onLoad() {
    const start = () => this.gameBase.playClickSoundInterval();
    // Has to turn false once rub passes the limit, because each further move would schedule shine
    // again.
    const when = () => this.fill <= FILL.enough;
    trackFinger(this, this.touchNode, { when }, { start, move: touch => this.rub(touch) });
  }

  private rub(touch: Touch) {
    // The length of the move counts, whatever its direction, so rubbing to and fro works as well
    // as one long stroke. The sum never shrinks, and it may end a little above enough.
    this.fill += point.length(touch.delta) * FILL.perPixel;
    this.imgRainbow.share = this.fill;
    // Maps start to 0 degrees and enough to SWEEP. After 160 pixels fill is 0.21, and the angle is
    // 110 * 0.16 / 0.32 = 55.
    this.head.angle = (SWEEP * (this.fill - FILL.start)) / (FILL.enough - FILL.start);
    // Turns the cloud back by the same angle, so it stays upright while its parent carries it
    // round.
    this.head.child(0)!.angle = -this.head.angle;
    this.gameBase.playClickSoundInterval();
    if (this.fill > FILL.enough) this.after(0.2, () => this.shine());
  }

  private shine() {
    // The player is found here because the level attaches it to the root node itself.
    this.node.get(ClipPlayer)!.play();
    playFinale(this.node);
    this.gameBase.playRightStarSound();
    this.gameBase.gameRight(1);
  }
}

const CENTRE = { x: 0, y: -40 };
/** Where the rainbow begins, in degrees; a full one ends as far above the other side. */
const FOOT = 23;
const { arc: bend, at, bothSides, curve, line, times } = paint;
/**
 * Thirteen dashes of 5 degrees, 10 degrees apart, run from 27 to 152 on two circles. The faint
 * band between them reaches from 307 - 65 = 242 to 307 + 65 = 372.
 */
const sketch = painting('sketch', CENTRE, [
  curve('#FFFFFF55', 130, bend(0, 0, 307, 307, FOOT + 10, 170 - FOOT)),
  [244, 372].map(radius =>
    times(13, i => curve(white, 7, bend(0, 0, radius, radius, FOOT + 4 + i * 10, FOOT + 9 + i * 10))),
  ),
]);
/**
 * Shows the same share that fill starts with, so the first rub goes on from there without a jump.
 */
const rainbow = node(
  'rainbow',
  CENTRE,
  part(Sprite, { picture: pic('rubbed-rainbow-ring'), cut: 'around', from: FOOT, share: FILL.start }),
);
const scribble = painting(
  'scribble',
  { y: -4 },
  bothSides(at(122, 0, line(sun, 12, 0, 24, 20, 0, 0, -24))),
  beckoning(0.08, 0.6),
);
/**
 * The rider begins at 23 + 19 = 42 degrees; another 110 bring it to 152, where the dashes of the
 * sketch end.
 */
const head = node(
  'head',
  CENTRE,
  node('rider', point.turned({ x: 290, y: 0 }, FOOT + 19), picture('cloud', 'crayon-cloud'), scribble),
);
const heaven = node('sky area', { y: 170, width: WINDOW.width, height: 460 });
/**
 * The tracks start from the scene's own values, 90 for the veil and 0 for the sun's scale, so
 * nothing jumps when the clip begins.
 */
const clearing = clip('clearing', {
  tracks: [
    track('gloom', evenly(0.6, { opacity: [90, 0] })),
    track('sun', evenly(0.6, { scale: [0, 1] }, backOut)),
    track('head/rider/scribble', evenly(0.2, { opacity: [255, 0] })),
  ],
});
const base = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_450,
  '画一道彩虹。',
  { gameBase: base, touchNode: heaven, imgRainbow: rainbow, head },
  base,
  part(ClipPlayer, { clips: [clearing] }),
  meadow({ variant: 0, sunless: true }),
  veil('gloom', '#5D6B85', 90),
  picture('sun', 'sun-with-face', { ...square(0, 70, 200), scale: 0 }),
  sketch,
  rainbow,
  painting('cloud banks', CENTRE, bothSides(at(294, 76, paint.merged(fluffyCloud), 0.95))),
  head,
  heaven,
  friend(
    'duck',
    { animal: 'duck', wears: 'raincoat', feels: 'sad' },
    { x: -120, y: -450, size: 390 },
    endsUp('amazed', 'cheer'),
  ),
  friend(
    'hedgehog',
    { animal: 'hedgehog', wears: 'anorak', color: lilac, feels: 'bored', looks: 'left' },
    { x: 130, y: -455, size: 330 },
    endsUp('laugh', 'clap'),
  ),
  rightMark({ x: 270, y: -130 }),
);

/**
 * Four strokes of 140 make 560 pixels, more than the 320 needed.
 */
export const solve = [stroke([200, 180], [60, 180], [200, 180], [60, 180], [200, 180])];
