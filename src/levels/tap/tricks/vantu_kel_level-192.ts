/*
 * Runs a light switch level: each press flips the light, and two of the dark phases swap a still
 * toy for its dancing twin. The fifth press wakes all the toys at once, lights the disco ball and
 * wins. The presses go through flick(), which counts them and keeps the light state; taps on the
 * room go to miss(). Still and dancing toys live in two arrays with the same order, so one index
 * from WAKES addresses both twins.
 */
import {
  always,
  audio,
  type Color,
  hop,
  type Node,
  needs,
  needsAll,
  node,
  type Picture,
  pic,
  picture,
  Skeletal,
  type Sound,
  Sprite,
  skeletal,
  sound,
  type Touch,
  wobble,
} from '#engine';
import { onTap } from '#gestures';
import { ClassicLevel, level, rightMark } from '#level';
import { dot, drawn, Friend, friend, inked, mirrored, stroke, tube } from '#puppet';
import {
  bedroom,
  blue,
  coral,
  cream,
  groundShadow,
  ink,
  leaf,
  paint,
  painting,
  pink,
  square,
  sun,
  swaying,
  veil,
  WINDOW,
  white,
} from '#scenery';
import { repeat, tap, wait } from '#solving';

/**
 * An odd number, because the light starts on and the party has to begin on a press that turns it
 * off. If it is raised, WAKES needs an entry for each odd press before the last, since flick()
 * looks one up whenever the light goes out.
 */
const PRESSES = 5;
const LOCK = 0.35;
/** By the number of a press, the toy that it wakes. */
const WAKES: Record<number, number> = { 1: 1, 3: 0 };

/** Whenever the light goes out, another toy dances: keep flicking the switch. */
export class vantu_kel_level_192 extends ClassicLevel {
  /** Its parent takes the presses. */
  switchNode!: Node;
  /** Off and on. */
  swithSpriteFrame!: Picture[];
  shadowNode!: Node;
  /** The toys, still and dancing. */
  roleSprite = needsAll(Sprite);
  roleAnimNode!: Node[];
  flashLamp!: Node;
  flashLampShadow!: Node;
  bgNode!: Node;
  yedian2Sound!: Sound;
  child = needs(Friend);
  protected override winTimes = { start: 2.2, before: 0.2, after: 1, front: false };
  private currentTimes = 0;
  private isOpen = true;

  override onLoad() {
    onTap(this, this.bgNode, touch => this.miss(touch), { oneFinger: true });
    // The listener sits on the parent, 170 by 210, which gives the finger more room than the 132
    // by 172 rocker. The switch must already hang in its parent when this runs.
    onTap(this, this.switchNode.parent!, () => this.flick(), { oneFinger: true, lock: LOCK });
  }

  private miss(touch: Touch) {
    this.onBtnSound();
    this.wrongTouch(touch);
  }

  private flick() {
    this.onBtnSound();
    this.isOpen = !this.isOpen;
    // Number(false) is 0 and picks the off picture. This comes before the count is tested, so the
    // last press moves the rocker too.
    this.switchNode.get(Sprite)!.picture = this.swithSpriteFrame[Number(this.isOpen)]!;
    // Leaving here on the fifth press keeps the darkness hidden, as the fourth press left it; the
    // disco veil takes its place.
    if (++this.currentTimes === PRESSES) return this.party();
    this.shadowNode.active = !this.isOpen;
    this.child.feel(this.isOpen ? 'think' : 'surprise');
    // Press 1 wakes toy 1, the teddy, and press 3 wakes toy 0, the robot. The horse waits for the
    // party.
    if (!this.isOpen) this.wake(WAKES[this.currentTimes]!);
  }

  private wake(toy: number) {
    this.roleSprite[toy]!.node.active = false;
    this.roleAnimNode[toy]!.active = true;
  }

  private party() {
    audio.effect(this.yedian2Sound);
    // The robot and the teddy are awake by now. Waking them again only sets the same flags, so no
    // check is needed.
    for (const toy of this.roleSprite.keys()) this.wake(toy);
    this.flashLamp.active = this.flashLampShadow.active = true;
    this.child.feel('laugh').act('dance');
    this.winOnce();
  }
}

const STEEL = '#B9C9D6';
const robot = drawn('toy robot', [-130, -260, 260, 260], () =>
  [
    mirrored(tube('M24 -60V-14H40', 18, STEEL, 6) + tube('M50 -128Q88 -116 84 -76', 14, STEEL, 6)),
    inked('M-52 -146H52V-56H-52Z', blue, 6) + dot(-22, -100, 11, coral, 4) + dot(20, -100, 11, sun, 4),
    stroke('M0 -222V-240') + dot(0, -244, 10, coral, 4),
    inked('M-46 -222H46V-150H-46Z', STEEL, 6) +
      mirrored(dot(20, -194, 12, white, 4) + dot(20, -194, 4, ink)) +
      stroke('M-16 -167H16', ink, 5),
  ].join(''),
);
/**
 * The order is part of the rules: WAKES holds indexes into this list, and both arrays below are
 * built from it.
 */
const toys = [
  ['robot', robot, -235, -450],
  ['teddy', pic('teddy-bear'), 0, -470],
  ['horse', pic('carousel-horse'), 235, -450],
] as const;
const SIZE = { width: 250, height: 250, anchorY: 0.04 };
const still = toys.map(([name, look, x, y]) => picture(name, look, { x, y, ...SIZE }));
const dancing = toys.map(([name, look, x, y], i) => {
  // The loops last 0.8, 0.9 and 1 second, so the toys drift out of step. The notes are a child of
  // the toy and hop along with it.
  const dance = always(0.8 + i * 0.1, hop('toy', 44, 2), wobble('toy', 14));
  const toy = picture('toy', look, SIZE, picture('note', 'musical-notes', square(90, 260, 70)));
  return skeletal(`dancing ${name}`, new Skeletal([toy], { dance }), { x, y, active: false }, { animation: 'dance' });
});

const rocker = (isOn: boolean) =>
  drawn(
    `light switch ${isOn}`,
    [-66, -86, 132, 172],
    () =>
      inked('M-44 -80H44Q60 -80 60 -64V64Q60 80 44 80H-44Q-60 80 -60 64V-64Q-60 -80 -44 -80Z', cream, 6) +
      inked('M-26 -50H26V50H-26Z', '#D9CDB8', 5) +
      inked(isOn ? 'M-26 -50H26V4H-26Z' : 'M-26 -4H26V50H-26Z', isOn ? sun : coral, 5),
  );
const switchNode = picture('rocker', rocker(true), {});
/**
 * Seven beams fan out in steps of 24 degrees, from -96 for the first to 48 for the last. The
 * suffix 66 makes each about 40% opaque, so overlapping beams mix.
 */
const beams: Color[] = [pink, sun, blue, leaf, coral, blue, pink];
const flashLampShadow = node(
  'disco light',
  { active: false },
  veil('glow', '#5B3A9E', 50),
  painting(
    'beams',
    { x: 230, y: 310 },
    beams.map((color, i) =>
      paint.at(0, 0, paint.polygon(`${color}66`, 0, 0, -130, -1300, 130, -1300), 1, (i - 4) * 24),
    ),
    swaying(14, 1.2),
  ),
);
const flashLamp = picture(
  'disco ball',
  'mirror-ball',
  { ...square(230, 325, 190), active: false },
  painting('cord', { y: 86 }, paint.line(ink, 8, 0, 0, 0, 500)),
);
const darkness = node('darkness', { active: false }, veil('night', '#1B1740', 175));
const bgNode = node('room', WINDOW, bedroom({ variant: 12, time: 'night', horizon: -130 }));
const child = friend(
  'child',
  { animal: 'hamster', wears: 'pyjamas', feels: 'think', reacts: true },
  { x: -40, y: -200, size: 380 },
);

/**
 * The order decides what the night covers: the child and the still toys come before the darkness,
 * while the dancing toys and the switch come after it and stay bright.
 */
export default level(
  vantu_kel_level_192,
  '谁在黑夜里跳舞？',
  {
    switchNode,
    swithSpriteFrame: [rocker(false), rocker(true)],
    shadowNode: darkness,
    roleSprite: still,
    roleAnimNode: dancing,
    flashLamp,
    flashLampShadow,
    bgNode,
    yedian2Sound: sound('cheer'),
    child,
  },
  bgNode,
  child,
  ...toys.map(([, , x, y]) => groundShadow(x, y, 190)),
  ...still,
  darkness,
  flashLampShadow,
  ...dancing,
  flashLamp,
  node('switch', { x: 20, y: 300, width: 170, height: 210 }, switchNode),
  rightMark({ x: 210, y: 20 }),
);

/**
 * The wait is longer than LOCK, so no press falls into the locked time.
 */
export const solve = repeat(PRESSES, tap('switch'), wait(0.4));
export const wrong = [tap('teddy')];
