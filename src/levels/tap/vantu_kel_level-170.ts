/*
 * Tapping raises a value that drains away between taps, and the level is won when it reaches the
 * top. That one number, powerCount, drives both the heart on the meter and the size of the cloud:
 * beat adds to it, update takes from it and redraws. A tap also starts a swing of the stick, which
 * shuts out further taps until it is done. The rest of a beat is feedback: a shaken drum, a sound,
 * one more paw print and a fading flash.
 */
import {
  audio,
  burst,
  ClipPlayer,
  clip,
  copy,
  evenly,
  label,
  type Node,
  needs,
  node,
  part,
  picture,
  random,
  type Sound,
  Sprite,
  shape,
  sound,
  track,
  tween,
} from '#engine';
import { onTap } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { animals, Friend, friend, headPicture, type Mood } from '#puppet';
import { coral, groundShadow, ink, leaf, lilac, square, swaying, theatre, white, wood } from '#scenery';
import { repeat, tap, wait } from '#solving';

const FULL = 100;
/** What the meter loses in a second. */
const DRAIN = 6;

/** Every beat lifts her mood, which sinks by itself: keep beating. */
export class vantu_kel_level_170 extends vantu_kel_level_base {
  /** The drumstick. */
  hand!: Node;
  /** The pointer of the mood meter. */
  progPoint = needs(Sprite);
  face = needs(Friend);
  /** Her mood from the first beat on. */
  faceFrame: Mood = 'amazed';
  /** The cloud over her head; it shrinks as her mood rises. */
  gloom!: Node;
  /** The flash that is copied at every beat. */
  hitPrefab!: Node;
  effLayers!: Node[];
  /** One print more shows with every beat. */
  zhangyinRoot!: Node;
  /** The drum. */
  man!: Node;
  hitSound!: Sound;
  hitEnd!: Sound;
  /**
   * Five beats would fill the meter if nothing drained in between.
   */
  protected power = 20;
  protected powerCount = 0;
  protected canTouch = true;
  /**
   * Index of the print that the next beat shows.
   */
  protected touchNum = 0;

  start() {
    this.initGame();
  }

  initGame() {
    // The listener sits on the level's node and not on the drum. Taps during a swing are dropped,
    // not kept for later.
    onTap(this, this.node, () => this.beat(), { when: () => this.canTouch });
    this.updateProg();
  }

  override update(seconds: number) {
    if (!this.isGame) return;
    // The floor at zero means that a long pause costs no more than the mood gained so far.
    this.powerCount = Math.max(0, this.powerCount - DRAIN * seconds);
    this.updateProg();
  }

  updateProg() {
    // A count of 0 gives x -240, 50 gives 0 and 100 gives 240. Over the same range the cloud
    // shrinks from full size to nothing, so powerCount must stay between 0 and FULL.
    this.progPoint.node.x = (this.powerCount / FULL) * 480 - 240;
    this.gloom.scale = 1 - this.powerCount / FULL;
  }

  onHitSound() {
    audio.effect(this.hitSound);
  }

  /**
   * The template is inactive, so the copy has to be switched on. It lands up to 25 px off on each
   * axis and removes itself after fading, which keeps the layer from filling up.
   */
  createHitEff(layer: number) {
    const effect = this.effLayers[layer]!.add(copy(this.hitPrefab));
    Object.assign(effect, { active: true, x: random() * 50 - 25, y: random() * 50 - 25 });
    tween(effect).to(0.3, { opacity: 0 }).remove();
  }

  /**
   * An ordinary beat leaves the redrawing to the next update. The winning beat caps the value and
   * redraws at once, because update does nothing while isGame is off. The dance and the confetti
   * are likewise reached only with isGame off.
   */
  private beat() {
    this.swing();
    this.powerCount += this.power;
    const beaten = this.man.get(ClipPlayer)!;
    if (this.powerCount >= FULL) {
      this.powerCount = FULL;
      this.updateProg();
      this.gameRight(0.5);
      beaten.play();
      audio.effect(this.hitEnd);
    } else {
      beaten.play('shake');
      this.onHitSound();
    }
    // There are six prints. Later beats find no child and show nothing new, though the count goes
    // on.
    const print = this.zhangyinRoot.child(this.touchNum++);
    if (print) print.opacity = 100;
    this.createHitEff(0);
    if (this.isGame) return void this.face.feel(this.faceFrame);
    this.face.feel('laugh').act('dance');
    burst(this.node, 'confetti', this.man.position);
  }

  /**
   * Allows one beat in 0.4 s. Old tweens are stopped before the angle is reset, so they can't pull
   * against the new swing, which ends at 140, the stick's resting angle.
   */
  private swing() {
    this.canTouch = false;
    this.hand.stopTweens();
    this.hand.angle = -100;
    tween(this.hand)
      .to(0.4, { angle: 140 })
      .call(() => void (this.canTouch = true));
  }
}

const stick = node(
  'stick',
  { angle: 140 },
  shape('wood', { y: 70, width: 20, height: 190 }, { fill: wood, line: ink, radius: 10 }),
  shape('head', square(0, 170, 76), { form: 'circle', fill: coral, line: ink }),
);
/** Turned and mirrored, so that a swing begins on the drum and twirls round to end upright. */
const grip = node('grip', { angle: 130, scaleX: -1 }, stick);
const she = friend(
  'she',
  { animal: 'tiger', wears: 'jumper', color: lilac, hat: 'hairBow', feels: 'cross', carries: { paw: grip } },
  { x: -195, y: -450, size: 560 },
);
const gloom = node('gloom', { x: -195, y: 200 }, picture('cloud', 'gloom-cloud', { scale: 0.9 }, swaying(3)));

const paints = ['#FF4B4B', '#FF9A1F', '#F2C200', '#35B24A', '#2F86E8', '#9A4BE0'] as const;
const prints = node(
  'prints',
  { y: 14 },
  ...paints.map((color, i) => {
    // Print 1 has a turn of 60 degrees: x = 82 × sin 60° ≈ 71 and y = 82 × cos 60° = 41. The angle
    // of -turn tips it the same way, so its top points away from the middle.
    const turn = (i / paints.length) * 360;
    const [x, y] = [Math.sin((turn * Math.PI) / 180) * 82, Math.cos((turn * Math.PI) / 180) * 82];
    return picture(`print ${i}`, 'paw', { x, y, angle: -turn, width: 80, height: 80, color, opacity: 0 });
  }),
);
const effects = node('effects', { x: -70, y: -20 });

const NOTES = [-130, -45, 45, 130];
const shake = clip('shake', { tracks: [track('', evenly(0.26, { angle: [0, -5, 4, -3, 0], scaleX: [0.94, 1] }))] });
/**
 * Track names must match the names of the note pictures in the drum. The leftmost note drifts from
 * x -65 to -195, opaque for the first half of its 1.3 s and fading in the second.
 */
const dance = clip('dance', {
  tracks: [
    track('', evenly(0.7, { angle: [0, -8, 8, -6, 0], scale: [1.15, 1] })),
    ...NOTES.map((x, i) =>
      track(`note ${i}`, evenly(1.3, { opacity: [255, 255, 0], x: [x / 2, x * 1.5], y: [120, 330 + (i % 2) * 60] })),
    ),
  ],
});
const drum = node(
  'drum',
  { x: 170, y: -258 },
  part(ClipPlayer, { clips: [dance, shake] }),
  picture('barrel', 'big-drum'),
  prints,
  effects,
  ...NOTES.map((_, i) =>
    picture(`note ${i}`, i % 2 ? 'musical-note' : 'musical-notes', { width: 90, height: 90, opacity: 0 }),
  ),
);
const flash = picture('burst', 'collision', { width: 130, height: 130, active: false });

const METER = { y: 318 };
/**
 * It has no x here; initGame moves it to the left end of the scale before play.
 */
const mood = picture('mood', 'red-heart', { ...METER, width: 84, height: 84 });

export default level(
  vantu_kel_level_170,
  '陪她敲鼓解解闷。',
  {
    hand: stick,
    progPoint: mood,
    face: she,
    gloom,
    hitPrefab: flash,
    effLayers: [effects],
    zhangyinRoot: prints,
    man: drum,
    hitSound: sound('drum'),
    hitEnd: sound('cheer'),
  },
  theatre({ variant: 1, tone: 'rose' }),
  label('meter', '心情', { y: 380 }, { size: 38, outline: { color: white, width: 6 } }),
  shape(
    'scale',
    { ...METER, width: 540, height: 46 },
    { fill: { from: coral, to: leaf, angle: 90 }, line: ink, radius: 23 },
  ),
  picture('cross', headPicture(animals.tiger, 'cross'), { ...METER, x: -310, width: 84, height: 84 }),
  picture('pleased', headPicture(animals.tiger, 'happy'), { ...METER, x: 310, width: 84, height: 84 }),
  mood,
  groundShadow(170, -450, 330),
  drum,
  she,
  gloom,
  flash,
  rightMark({ x: 170, y: 130 }),
);

/**
 * The wait just outlasts the 0.4 s swing. A gap drains about 2.5, so five beats reach about 90 and
 * the sixth fills the meter.
 */
export const solve = repeat(6, tap('drum'), wait(0.41));
