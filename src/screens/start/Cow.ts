/*
 * Draws the title screen's cow from shapes and pictures and brings it to life. The parts are
 * constants that `cow` puts in place and `cowMoves` hands to the component, so both speak of the
 * same nodes. Touches set a goal for the eyes, and `update` eases the look towards it and derives
 * pupils, muzzle, jaw and head tilt from that look and the cow's age. Tapping the head adds a moo,
 * a squash and flapping ears on top.
 */
import {
  audio,
  Button,
  type Color,
  label,
  type Node,
  type NodeSpec,
  node,
  type Place,
  type Point,
  part,
  picture,
  type Sound,
  shape,
  sound,
  type Touch,
  TouchWatcher,
  tween,
} from '#engine';
import { Shrinks } from '../../frame/fit/Shrinks';
import { ink, white } from '../../play/scenery/palette';
import { popIn } from '../parts/popIn';

/** How far the pupils move, in px. */
const REACH = 9;
/** Seconds before the "tap to start" bubble shows. */
const PROMPT_DELAY = 4;
/** Seconds from one mouthful to the next, and how long it chews on one. */
const ROUND = 5.4;
const CHEWING = 2.4;
/**
 * Full swings of the jaw in one mouthful, so each takes 0.6 seconds.
 */
const BITES = 4;

/**
 * The eyes close for 0.12 seconds on two unequal beats, which makes the blinking look irregular.
 * At an age of 7.45, 7.45 % 3.7 is 0.05, so they are shut.
 */
const isBlinking = (age: number) => age % 3.7 < 0.12 || age % 5.9 < 0.12;

/** The title's cow: it chews, blinks and follows the finger with its eyes. It watches the touches on its node. */
export class Cow extends TouchWatcher {
  head!: Node;
  eyes!: Node[];
  ears!: Node[];
  muzzle!: Node;
  jaw!: Node;
  bubble!: Node;
  voice!: Sound;

  private age = 0;
  private look: Point = { x: 0, y: 0 };
  private goal: Point = { x: 0, y: 0 };

  override onLoad() {
    this.head.on('start', this.greet, this);
    this.after(PROMPT_DELAY, () => popIn(this.bubble));
  }

  watch({ phase, point }: Touch) {
    // The goal is left as it was, so the eyes rest on the last point touched.
    if (phase === 'end' || phase === 'cancel') return;
    const { x, y } = this.head.fromWorld(point);
    // Within 300 px the look grows with the distance: a finger 150 px to the right gives 0.5,
    // which moves the pupils 4.5 px. Farther out its length stays 1. The minimum also rules out a
    // division by zero.
    const far = Math.max(300, Math.hypot(x, y));
    this.goal = { x: x / far, y: y / far };
  }

  private greet() {
    audio.effect(this.voice);
    // The steps are relative and cancel out, so the head returns to its scale. `update` sets the
    // head's angle but not its scale, so the two don't clash.
    tween(this.head).by(0.12, { scaleX: 0.06, scaleY: -0.06 }).by(0.18, { scaleX: -0.06, scaleY: 0.06 });
    for (const ear of this.ears) tween(ear).repeat(3, flap => flap.by(0.07, { angle: 18 }).by(0.07, { angle: -18 }));
  }

  override update(seconds: number) {
    this.age += seconds;
    const { age, look, goal } = this;
    // Covers 12% of the remaining way on each update: with a goal of 1 the look goes from 0 to
    // 0.12 and then to about 0.226.
    look.x += (goal.x - look.x) * 0.12;
    look.y += (goal.y - look.y) * 0.12;
    for (const eye of this.eyes) {
      eye.scaleY = isBlinking(age) ? 0.1 : 1;
      // The pupil has to stay the eye's first child; the glint lies inside it and moves along.
      eye.children[0]!.position = { x: look.x * REACH, y: look.y * REACH };
    }
    // Six seconds in, 0.6 of the round's 5.4 have passed, a quarter of the chewing time, so `bite`
    // is 2π after one full swing. Once the chewing time is over it stays at 8π, where the sines
    // are 0 and the mouth rests until the next round.
    const bite = Math.min(1, (age % ROUND) / CHEWING) * BITES * 2 * Math.PI;
    // The -70 here and the -46 below repeat the resting heights of the `muzzle` and `jaw` nodes,
    // and have to change with them.
    this.muzzle.position = { x: look.x * REACH, y: -70 + look.y * REACH * 0.6 + Math.sin(bite) * 2 };
    // Going up and down twice for each swing sideways makes the jaw draw a flat figure of eight.
    this.jaw.position = { x: Math.sin(bite) * 9, y: -46 + Math.sin(bite * 2) * 3 };
    this.head.angle = -look.x * 4 + Math.sin(age * 1.3) * 1.2;
  }
}

const eye = (x: number) =>
  shape(
    'eye',
    { x, y: 18, width: 42, height: 50 },
    { form: 'circle', fill: '#FFFFFF' },
    shape(
      'pupil',
      { width: 26, height: 34 },
      { form: 'circle', fill: '#35261F' },
      shape('glint', { x: 5, y: 8, width: 9, height: 9 }, { form: 'circle', fill: '#FFFFFF' }),
    ),
  );
/**
 * One picture serves both ears, mirrored by the outer node. The anchor near its edge is the point
 * about which it flaps.
 */
const ear = (side: number) =>
  node('ear side', { x: side * 58, y: 80, scaleX: -side }, picture('ear', 'cow-ear', { anchorX: 0.94, anchorY: 0.36 }));

const eyes = [eye(-42), eye(42)];
const ears = [ear(-1), ear(1)];
const flower = node(
  'flower',
  { x: 34, y: -10, angle: 34 },
  shape(
    'stem',
    {},
    {
      form: 'line',
      line: '#5E9E2E',
      lineWidth: 9,
      points: [
        { x: 0, y: 0 },
        { x: 96, y: -6 },
      ],
    },
  ),
  picture('blossom', 'blossom', { x: 112, y: -4, width: 66, height: 66 }),
);
/**
 * The flower hangs on the jaw, so it swings along as the cow chews.
 */
const jaw = node(
  'jaw',
  { y: -46 },
  shape('lip', { width: 104, height: 62 }, { form: 'circle', fill: '#F47C7E' }),
  flower,
);
const muzzle = node('muzzle', { y: -70 }, jaw, picture('nose', 'cow-muzzle'));
const head = node(
  'cow head',
  { y: 150, width: 240, height: 270 },
  ...ears,
  picture('face', 'cow-head', { y: 10 }),
  ...eyes,
  muzzle,
);

const tail = [
  { x: 0, y: 0 },
  { x: 26, y: 34 },
  { x: 54, y: 24 },
];
/** It does what it says when it is tapped. */
export const btnPrompt = shape(
  'btnPrompt',
  { x: 103, y: 46, width: 200, height: 70 },
  { fill: white, line: ink, radius: 32 },
  part(Button, { grow: 0.94 }),
  label('lblPrompt', '点击开始游戏', {}, { size: 28 }, part(Shrinks, { room: 172 })),
);
const bubble = node(
  'bubble',
  { x: 116, y: 128, active: false },
  shape('tail', {}, { form: 'polygon', fill: white, line: ink, points: tail }),
  btnPrompt,
);

/**
 * Shared by the shoulders and the hooves, which are placed separately but have to look like one
 * animal.
 */
const coat: Color = '#FFF9F0';
const spots: Color = '#6B5A52';

/** Shoulders that stand behind a hill. */
export const cowBack = (place: Place): NodeSpec =>
  shape(
    'shoulders',
    { ...place, width: 330, height: 300 },
    { fill: coat, line: ink, radius: 130 },
    shape('spot', { x: 104, y: 40, width: 90, height: 120, angle: 20 }, { form: 'circle', fill: spots }),
  );

/** The cow's head and hooves, which rest on the hill at `place`. */
export const cow = (place: Place): NodeSpec => {
  const hoof = (x: number) =>
    node(
      'hoof',
      { x, y: -6 },
      shape('leg', { y: 22, width: 66, height: 76 }, { fill: coat, line: ink, radius: 30 }),
      shape('toe', { width: 66, height: 36 }, { fill: spots, line: ink, radius: 16 }),
    );
  return node('cow', place, hoof(-128), hoof(128), head, bubble);
};

/**
 * The ears passed on are the pictures inside the mirrored nodes, so the same angle in `greet`
 * turns both symmetrically.
 */
export const cowMoves = part(Cow, {
  head,
  eyes,
  ears: ears.map(side => side.children[0]!),
  muzzle,
  jaw,
  bubble,
  voice: sound('moo'),
});
