/*
 * Lets the player wake a snoring bear by keeping the rooster beside his ear. A slider moves the
 * rooster, update passes both nodes to checkHold in every frame, and a long enough hold starts
 * crow, which swaps the bears and wins. The inherited timer1 links the parts: checkHold counts it
 * and the bird's size shows it.
 */
import { audio, label, type Node, node, picture, type Sound, sound, tween } from '#engine';
import { showInstead } from '#finale';
import { slider } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_template } from '#level';
import { friend } from '#puppet';
import { bedroom, blue, paint, painting, square, white, wood } from '#scenery';
import { drag, tap, wait } from '#solving';
import { bedstead, quilt } from './bed';
import { HOLD_SECONDS, leapOut, SlotLevel } from './SlotLevel';

/** The bear's snores shake the bed. The rooster needs two seconds beside his ear to draw breath. */
export class vantu_kel_level_1082 extends SlotLevel {
  /** The rooster and the ear. */
  m1!: Node;
  m2!: Node;
  /** Its first child is the drifting snore. */
  m3!: Node;
  /** The bear awake; its first child is his fright. */
  m4!: Node;
  /** The bed; its first two children are the sleeper and his quilt. */
  m5!: Node;
  sister_cry!: Sound;

  override onLoad() {
    const { m1: rooster } = this;
    this.m4.active = false;
    // From x 0 the rooster can slide between -180 and 120. His box is 280 wide, so at the start it
    // ends at -140, short of the ear at -210.
    slider(this, rooster, {
      axis: 'x',
      range: [rooster.x - 180, rooster.x + 120],
      move: () => this.gameBase.onLongClickSound(),
    });
    tween(this.m5).forever(tremble => tremble.by(0.1, { x: 10 }).by(0.1, { x: -10 }));
    const snore = this.m3.child(0)!;
    const fresh = { ...snore.position, opacity: 255, scale: 0.5 };
    // The moves are relative, so the snore has to be put back before each new round. It drifts
    // from -130, -70 to -290, 90 while it fades out, and `fresh` keeps the values from before the
    // first drift.
    tween(snore).forever(drift => drift.by(2, { x: -160, y: 160, opacity: -255, scale: 1.3 }).wait(0.5).set(fresh));
  }

  override update(seconds: number) {
    super.update(seconds);
    this.checkHold(seconds, this.m1, this.m2, () => this.crow());
    // Comes after checkHold to show this frame's time: 1 second gives a scale of 1.2, and a broken
    // hold brings the bird back to 1.
    this.m1.child(0)!.scale = 1 + (0.4 * this.timer1) / HOLD_SECONDS;
  }

  /**
   * The leap of 0.4 seconds fits into the wait of 0.5 that follows it. The bears swap after about
   * 1.2 seconds and the win comes at 2.3.
   */
  private crow() {
    tween(this.m1)
      .repeat(3, shake => shake.by(0.1, { x: 10 }).by(0.1, { x: -10 }))
      .wait(0.1)
      .call(() => leapOut(this.m1))
      .wait(0.5)
      .call(() => {
        audio.effect(this.sister_cry);
        showInstead(this.m3, this.m4);
        this.m5.stopTweens();
        // The waking bear has a quilt of his own, so the sleeper and his quilt both go while the
        // bedstead stays.
        for (const asleep of this.m5.children.slice(0, 2)) asleep.active = false;
      })
      .wait(0.1)
      .call(() => void (this.m4.child(0)!.active = true))
      .wait(1)
      .call(() => this.win());
  }
}

const { block, outlined } = paint;
const bear = { animal: 'bear', wears: 'pyjamas', hat: 'nightcap', shadow: false } as const;
const BED = { y: -320 };
const bed = node(
  'bed',
  {},
  friend('sleeper', { ...bear, does: 'sleep' }, { y: -328, size: 540 }),
  quilt(BED, blue),
  bedstead({ ...BED, zIndex: -1 }, '#B9794B'),
);
const rooster = node(
  'rooster',
  { y: 80, width: 280, height: 320 },
  picture('bird', 'rooster', { ...square(0, -150, 200), anchorY: 0.05 }),
);
const ear = node('ear', square(-210, -60, 20));
const snores = node(
  'snores',
  {},
  label(
    'snore',
    'Zzz',
    { x: -130, y: -70, scale: 0.5, color: blue },
    { size: 80, outline: { color: white, width: 6 } },
  ),
);
/**
 * The fright must stay the first child, because crow switches it on through child(0).
 */
const awake = node(
  'awake',
  {},
  picture('fright', 'collision', { ...square(90, 70, 420), active: false }),
  friend('woken', { ...bear, does: 'wakeup' }, { x: 90, y: -330, size: 580 }),
  quilt(BED, blue),
);
const backdrop = bedroom({ variant: 2, bare: true, time: 'dawn' });
const gameBase = levelBase(vantu_kel_level_template, { bgNode: [backdrop] });

export default level(
  vantu_kel_level_1082,
  '怎么叫醒他？',
  { gameBase, m1: rooster, m2: ear, m3: snores, m4: awake, m5: bed, sister_cry: sound('cock-crow') },
  gameBase,
  backdrop,
  painting('window', { y: -70 }, [
    paint.edged(block(0, 0, 520, 440, white, 24)),
    block(0, 20, 476, 398, '#FFDDB0', 12),
    paint.dome(110, 20, 260, 130, '#FFC24D'),
    paint.dome(-80, 20, 316, 70, '#B5DB8E'),
    block(0, 20, 14, 398, white),
    block(0, 270, 476, 14, white),
    outlined(block(0, -22, 600, 28, wood, 12)),
  ]),
  bed,
  awake,
  ear,
  rooster,
  snores,
  rightMark({ x: -220, y: 230 }),
);

/**
 * The wait has to exceed HOLD_SECONDS, since a hold of exactly 2 seconds doesn't count yet.
 */
export const solve = [drag('rooster', { by: [-160, 0] }), wait(2.1)];
export const wrong = [tap([200, -250])];
