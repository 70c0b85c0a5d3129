/*
 * Runs a ten-second rescue with one countdown and two endings. While isResult is false, update()
 * turns the time left into the bar's width, the strength of the haze and warning, and the number
 * of smoke clouds. Taps on the door go to onDoorClick(), and the third starts showManAction(), a
 * timed chain that leads through showWin() to the win. If the time runs out first, timeOut() marks
 * the try as wrong and reset() starts a new one. Both endings set isResult at once, so they cannot
 * overlap.
 */
import {
  audio,
  backOut,
  ClipPlayer,
  clip,
  evenly,
  instantiate,
  label,
  Mask,
  type Node,
  needs,
  node,
  type Picture,
  Prefab,
  part,
  particles,
  pic,
  picture,
  type Sound,
  Sprite,
  shape,
  smooth,
  sound,
  type Touch,
  track,
  tween,
} from '#engine';
import { clicks, onTap, placeInWorld } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { Friend, friend, sprayer } from '#puppet';
import { breathing, coral, cream, ink, leaf, paint, painting, park, square, sun, swaying, white, wood } from '#scenery';
import { repeat, tap, wait } from '#solving';

/** The clouds before this index are there from the start. */
const FIRST_LATE_CLOUD = 3;

/**
 * Resting height of the slices, used to place them and to put them back before a new jump.
 */
const TOAST_Y = 44;

/**
 * Burnt toast fills the kitchen with smoke, and the door is stuck. Three knocks shake its bolts loose, and help
 * comes with far too much water.
 */
export class vantu_kel_level_165 extends vantu_kel_level_base {
  progBar = needs(Mask);
  doorAnim = needs(ClipPlayer);
  /** Shown where a knock lands. */
  bubblePrefab!: Prefab;
  bubbleLayer!: Node;
  /** The firefighter. */
  man!: Node;
  /** The clouds of smoke, each in a parent of its own. */
  fires!: Node[];
  warning!: Node;
  babyFace = needs(Friend);
  toaster!: Node;
  /** The two slices in the toaster. */
  toast!: Node[];
  fogLayer!: Node;
  /** The jet of water. */
  armature!: Node;
  /** What it leaves in the kitchen. */
  flood!: Node;
  hitSound!: Sound;
  /** One falls off with each knock. */
  bolts!: Node[];
  private readonly overTime = 10;
  /**
   * Must not exceed the number of bolts, because onDoorClick() uses the knock count as an index
   * into them.
   */
  private readonly touchNum = 3;
  private count = 0;
  private clickNum = 0;
  /**
   * Set by the third knock or by the time-out; it halts the countdown and ignores further knocks
   * until reset() clears it.
   */
  private isResult = false;
  private defaultFrame: Picture | null = null;

  override start() {
    // Has to be read before reset(), which writes it back to the door; the 'door_open' clip
    // replaces the picture.
    this.defaultFrame = this.doorAnim.node.get(Sprite)!.picture;
    onTap(this, this.toaster, () => this.popToast(90));
    onTap(this, this.babyFace.node, () => this.babyFace.feel('cry', 0.8), { when: () => !this.isResult });
    this.reset();
  }

  /**
   * The time left drives everything as a share from 1 to 0. With 5 of 10 seconds left, the bar is
   * 220 of 440 wide and the haze and warning are at opacity 127.5.
   */
  override update(seconds: number) {
    if (this.isResult) return;
    this.count -= seconds;
    // Sets the count to 0 before the share is worked out, so the last frame shows an empty bar and
    // not a negative width.
    if (this.count < 0) this.timeOut();
    const left = this.count / this.overTime;
    const bar = this.progBar.node;
    bar.width = bar.parent!.width * left;
    this.fogLayer.opacity = this.warning.opacity = 255 * (1 - left);
    for (const [i, cloud] of this.fires.slice(FIRST_LATE_CLOUD).entries()) {
      // Late clouds appear as the share falls below 1, 0.75, 0.5 and 0.25, that is at the start
      // and after 2.5, 5 and 7.5 seconds. The active check keeps a cloud from starting its growth
      // again in each frame.
      if (cloud.active || left >= 1 - 0.25 * i) continue;
      Object.assign(cloud, { active: true, scale: 0 });
      tween(cloud).to(0.5, { scale: 1 });
    }
  }

  /**
   * Serves both the first start and the retry after a time-out. Haze, warning and bar need no
   * reset here, as the next update() works them out from the full count.
   */
  reset() {
    this.clickNum = 0;
    this.isResult = this.man.active = false;
    this.count = this.overTime;
    this.doorAnim.node.get(Sprite)!.picture = this.defaultFrame;
    this.bubbleLayer.destroyChildren();
    this.babyFace.feel('afraid').act('wave');
    for (const cloud of this.fires.slice(FIRST_LATE_CLOUD)) cloud.active = false;
    for (const bolt of this.bolts) Object.assign(bolt, { x: 0, y: 0, angle: 0, opacity: 255 });
  }

  onDoorClick(touch: Touch) {
    if (this.isResult) return;
    this.onHitSound();
    // The count is read before it goes up, so knocks 1, 2 and 3 throw off bolts 0, 1 and 2.
    tween(this.bolts[this.clickNum]!).to(0.4, { x: 50, y: -120, angle: -200, opacity: 0 });
    if (++this.clickNum === this.touchNum) this.showManAction();
    else this.doorAnim.play();
    const knock = this.bubbleLayer.addChild(instantiate(this.bubblePrefab));
    placeInWorld(knock, touch.point);
    tween(knock).wait(0.5).to(0.3, { opacity: 0 }).remove();
  }

  onHitSound() {
    audio.effect(this.hitSound);
  }

  /**
   * Times fit the clips: the run-in ends at 0.6 seconds, the swelling lasts from 0.9 to 1.2, and
   * the water starts just as it ends. The win screen work begins at 1.5, while the flood is still
   * rising until 2.0.
   */
  showManAction() {
    this.isResult = true;
    this.decideWin();
    this.doorAnim.play('door_open');
    this.man.active = true;
    const rescuer = this.man.get(ClipPlayer)!;
    rescuer.play();
    this.after(0.9, () => rescuer.play('manscale'));
    this.after(1.2, () => {
      this.armature.active = true;
      audio.effect(sound('splash'));
      for (const [thing, height] of [
        [this.flood, 235],
        [this.toaster, 30],
        [this.babyFace.node, 30],
      ] as const) {
        // A relative move that reset() does not undo; it need not, since a try that gets here no
        // longer reaches timeOut().
        tween(thing).by(0.8, { y: height }, smooth);
      }
    });
    this.after(1.5, () => this.showWin());
  }

  showWin() {
    tween(this.fogLayer).to(0.3, { opacity: 0 });
    // Shrinks the parents, because the clouds' own scale belongs to the growth in update().
    for (const cloud of this.fires) tween(cloud.parent!).to(0.5, { scale: 0 });
    this.warning.opacity = 0;
    this.babyFace.wear({ wears: 'swimRing', accessory: 'snorkel' }).cheer();
    this.popToast(110);
    this.after(0.2, () => this.gameRight());
  }

  /**
   * The second slice jumps to 70 percent of the height, so 110 gives 110 and 77. Putting the
   * slices back first keeps a tap during a jump from starting the next one in mid-air.
   */
  private popToast(height: number) {
    for (const [i, slice] of this.toast.entries()) {
      slice.stopTweens();
      slice.y = TOAST_Y;
      tween(slice).jump(0.5, { x: 0, y: 0 }, height * (1 - i * 0.3));
    }
  }

  private timeOut() {
    this.count = 0;
    this.isResult = true;
    this.showWrong(null, 1.5);
    this.babyFace.feel('cry').act('sneeze');
    // Until this runs isResult stays true, so the door does not react during the pause.
    this.after(2, () => this.reset());
  }
}

const { block, outlined, edged, polygon, row, times } = paint;
const house = painting('house', { y: -400 }, [
  edged(block(0, 0, 720, 570, '#FFE3B8'), block(0, 0, 720, 70, '#E3B98C')),
  edged(polygon('#EE9783', -385, 560, 385, 560, 320, 670, -320, 670)),
  row(9, 76, x => paint.dome(x, 622, 64, -34, '#F5B1A0')),
  edged(block(215, -24, 260, 30, '#D5CDC0', 8)),
  outlined(block(-130, 140, 420, 390, white, 16)),
]);
const kitten = friend('kitten', { animal: 'cat', wears: 'apron', shadow: false }, { x: -85, y: -215, size: 330 });
const toast = [-32, 32].map(x => picture('slice', 'burnt-toast', { x, y: TOAST_Y }));
/**
 * The slices come before the toaster's picture, so they rise from behind it.
 */
const toaster = node(
  'toaster',
  { x: 100, y: -45, width: 160, height: 170, scale: 0.95 },
  ...toast,
  picture('burnt-toaster', 'burnt-toaster'),
);
/**
 * Starts out of sight: the water's top is near -490 + 203 = -287, under the kitchen mask's lower
 * edge at -175. The rise of 235 brings it to about -52.
 */
const flood = painting(
  'flood',
  { y: -490 },
  [block(0, -190, 390, 380, '#5BB8EEB0'), row(7, 60, x => paint.dome(x, 189, 60, 14, '#5BB8EEB0'))],
  picture('fish', 'tropical-fish', square(70, 115, 100), swaying(8, 1.2)),
  picture('duck', 'duck', square(15, 215, 90), swaying(8, 1)),
);
const fog = node('fog', { opacity: 0 }, shape('haze', square(0, 0, 400), { fill: '#7D746CAA' }));
const kitchen = node(
  'kitchen',
  { x: -130, y: -65, width: 380, height: 350 },
  part(Mask),
  clicks(vantu_kel_level_165, 'onClickSound'),
  painting('tiles', {}, [
    block(0, -180, 390, 360, '#CDEBDD'),
    times(5, i => row(6, 68, x => block(x, -170 + i * 68, 62, 62, '#E2F5EC', 6))),
    edged(block(110, -180, 190, 60, wood)),
  ]),
  toaster,
  kitten,
  flood,
  fog,
);
/**
 * Position and scale for the parent of each cloud; the cloud inside runs its own scale from 0 to
 * 1.
 */
const CLOUDS = [
  [-25, 5, 0.6],
  [-55, 70, 0.8],
  [10, 125, 0.9],
  [-170, 140, 1],
  [-290, 105, 0.95],
  [130, 180, 1.1],
  [-90, 220, 1.2],
] as const;
const clouds = CLOUDS.map((_, i) => node(`cloud ${i}`, {}, picture('puff', 'smoke-puff', {}, breathing(1 + i / 7))));
const sill = painting('sill', { x: -130, y: -270 }, outlined(block(0, 0, 450, 30, white, 12)));

/**
 * Five angles spread over 0.24 seconds, ending on 0 so that a knock leaves the door straight.
 */
const rattle = clip('rattle', { tracks: [track('', evenly(0.24, { angle: [0, 2, -2, 1, 0], scale: [0.96, 1] }))] });
const flyOpen = clip('door_open', {
  tracks: [
    track('', evenly(0.2, { angle: [2, 0], scale: [1.06, 1] })),
    track('', Sprite, { picture: [[0, pic('flung-door')]] }),
  ],
});
const door = picture(
  'door',
  'stuck-door',
  { x: 215, y: -200 },
  part(ClipPlayer, { clips: [rattle, flyOpen] }),
  clicks(vantu_kel_level_165, 'onDoorClick'),
);
const bolts = times(3, i => picture(`bolt ${i}`, 'rusty-bolt'));
/**
 * Begins at the x where the node already waits, out at the side, so nothing jumps when it becomes
 * active.
 */
const rushIn = clip('rush in', { tracks: [track('', evenly(0.6, { x: [520, 155] }, backOut))] });
const swell = clip('manscale', { tracks: [track('', evenly(0.3, { scale: [1, 1.12] }, backOut))] });
const firefighter = node(
  'firefighter',
  { x: 520, y: -465, active: false },
  part(ClipPlayer, { clips: [rushIn, swell] }),
  friend(
    'elephant',
    {
      animal: sprayer,
      wears: 'safetyVest',
      hat: 'hardHat',
      hatColor: '#F0594A',
      hands: 'hips',
      looks: 'left',
      feels: 'happy',
    },
    { size: 360 },
  ),
);
const jet = particles(
  'jet',
  'water',
  { x: 92, y: -165, active: false },
  { amount: 110, during: 1, direction: 120, spread: 12, speed: 900, size: 44 },
);

/**
 * Anchored at the left end, so a shrinking width eats the bar from the right. The track around the
 * filling has the same width and gives update() its full length.
 */
const BAR = { width: 440, height: 32, anchorX: 0 };
const filling = node('chance', BAR, part(Mask), shape('filling', BAR, { fill: leaf, radius: 16 }));
const bar = shape(
  'bar',
  { y: 322, width: 460, height: 52 },
  { fill: white, line: ink, radius: 26 },
  node('track', { ...BAR, x: -220 }, filling),
  label('caption', '剩余时间', { y: 54 }, { size: 34, outline: { color: white, width: 6 } }),
);
/**
 * Shared by both signs, so the lit one lies exactly over the dark one and seems to light up as its
 * opacity grows.
 */
const SIGN = { x: 220, y: 70, width: 240, height: 76, angle: -5 };
const darkSign = shape(
  'dark sign',
  SIGN,
  { fill: '#D8CDB8', line: '#9C8F7C', radius: 16 },
  label('words', '小心！', { color: '#9C8F7C' }, { size: 36 }),
);
const warning = shape(
  'warning',
  { ...SIGN, opacity: 0 },
  { fill: sun, line: coral, radius: 16 },
  label('words', '小心！', {}, { size: 36 }),
);
const knock = node(
  'knock',
  {},
  picture('flash', 'collision', square(0, 0, 130)),
  label('words', '咚！', { y: 80 }, { size: 40, outline: { color: cream, width: 6 } }),
);
const knocks = node('knocks');

/**
 * Order here is drawing order: the door stands before the kitchen, the smoke before the door, and
 * the firefighter and his jet before them all.
 */
export default level(
  vantu_kel_level_165,
  '厨房冒烟了，救救小猫！',
  {
    progBar: filling,
    doorAnim: door,
    bubblePrefab: new Prefab(knock),
    bubbleLayer: knocks,
    man: firefighter,
    fires: clouds,
    warning,
    babyFace: kitten,
    toaster,
    toast,
    fogLayer: fog,
    armature: jet,
    flood,
    hitSound: sound('knock'),
    bolts,
  },
  park({ variant: 3, bare: true, sunless: true }),
  house,
  kitchen,
  sill,
  door,
  ...bolts.map((bolt, i) => node('bolt place', { x: 305, y: -80 - i * 120 }, bolt)),
  ...CLOUDS.map(([x, y, scale], i) => node('smoke', { x, y, scale }, clouds[i]!)),
  darkSign,
  warning,
  bar,
  knocks,
  firefighter,
  jet,
  rightMark({ x: -130, y: -390 }),
);

export const solve = repeat(3, tap('door'), wait(0.3));
/**
 * Just past the ten seconds of overTime.
 */
export const wrong = [wait(10.1)];
