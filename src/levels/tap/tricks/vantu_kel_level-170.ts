/*
 * Runs a tap level in which a tiger beats a drum while a koala behind it comes up a little more
 * with each rumble. The class adds to MoodMeter what happens to the koala: rumble() raises him and
 * sprays notes, and celebrate() shows his pyjamas and moves the cloud over to him. It counts no
 * hits itself and works on the nodes that level() ties to its fields. Those same nodes also stand
 * in the scene list or inside one of its members, so a field and the picture on screen are one
 * object.
 */
import {
  backOut,
  burst,
  ClipPlayer,
  clip,
  evenly,
  type Node,
  node,
  part,
  pic,
  picture,
  point,
  shape,
  sound,
  track,
  tween,
} from '#engine';
import { level, rightMark } from '#level';
import { animals, friend, hatPicture, headPicture } from '#puppet';
import { coral, groundShadow, ink, lilac, paint, painting, square, swaying, theatre, white, wood } from '#scenery';
import { repeat, tap, wait } from '#solving';
import { MoodMeter, moodPointer, moodScale } from './MoodMeter';

const NOTE_SPRAY = { picture: pic('musical-note'), colors: [white], size: 60, endSize: 40, amount: 3, speed: 700 };
/** The neighbour looks over the drum no further than this before the end. */
const PEEP = -70;

/** She drums the cloud over her head away. It finds somebody else: wild drumming wakes him sooner. */
export class vantu_kel_level_170 extends MoodMeter {
  neighbor!: Node;

  protected override rumble() {
    super.rumble();
    // The cap ends the climb: from -250, seven calls bring him to -82, and the eighth is held at
    // -70 instead of reaching -58.
    this.neighbor.y = Math.min(PEEP, this.neighbor.y + 24);
    burst(this.node, 'confetti', { x: 170, y: -150 }, NOTE_SPRAY);
  }

  protected celebrate() {
    this.face.feel('laugh').act('dance');
    burst(this.node, 'confetti', this.man.position);
    this.neighbor.child('pyjamas')!.active = true;
    // This goes beyond PEEP, which limits rumble() only. The cloud's place belongs to his: at y
    // 185 it sits 205 above his final -20, so change both targets together.
    tween(this.neighbor).to(0.35, { x: 262, y: -20 }, backOut);
    tween(this.gloom).set({ x: 262, y: 185 }).wait(0.25).to(0.3, { scale: 0.7 }, backOut);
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
    // Six colours put the prints 60 degrees apart. Print 1 has turn 60, and -60 serves both for
    // its place on the circle of radius 82 and for its own angle, so each paw points outwards.
    // They start invisible.
    const turn = (i / paints.length) * 360;
    const { x, y } = point.turned({ x: 0, y: 82 }, -turn);
    return picture(`print ${i}`, 'paw', { x, y, angle: -turn, width: 80, height: 80, color, opacity: 0 });
  }),
);
const effects = node('effects', { x: -70, y: -20 });

const NOTES = [-130, -45, 45, 130];
const shake = clip('shake', { tracks: [track('', evenly(0.26, { angle: [0, -5, 4, -3, 0], scaleX: [0.94, 1] }))] });
/**
 * Tracks find their parts by name, so the note names here must match the pictures inside the drum.
 * The note at -130 drifts from -65 to -195 and rises from 120 to 330; odd ones rise to 390.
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
    picture(`note ${i}`, i % 2 ? pic('musical-note') : pic('musical-notes'), { width: 90, height: 90, opacity: 0 }),
  ),
);
/** He wanted to sleep, behind the drum, and leans out from there. */
const neighbor = node(
  'neighbor',
  { x: 170, y: -250 },
  painting(
    'pyjamas',
    { x: 22, angle: -14, active: false },
    paint.outlined(paint.block(0, -220, 112, 190, '#9CC3F0', 20)),
  ),
  picture('head', headPicture(animals.koala, 'cross'), square(0, 0, 210)),
  picture('nightcap', hatPicture('nightcap'), { y: 60, scale: 0.8 }),
);
const flash = picture('burst', 'collision', { width: 130, height: 130, active: false });

const mood = moodPointer();

/**
 * The neighbour is listed before the drum so that the drum hides the lower part of him.
 */
export default level(
  vantu_kel_level_170,
  '陪她敲鼓消消气。',
  {
    hand: stick,
    progPoint: mood,
    face: she,
    gloom,
    hitPrefab: flash,
    effLayers: [effects],
    zhangyinRoot: prints,
    man: drum,
    neighbor,
    hitSound: sound('drum'),
    hitEnd: sound('cheer'),
  },
  theatre({ variant: 1, tone: 'rose' }),
  ...moodScale(animals.tiger),
  mood,
  groundShadow(170, -450, 330),
  neighbor,
  drum,
  she,
  gloom,
  flash,
  rightMark({ x: 45, y: 190 }),
);

export const solve = repeat(6, tap('drum'), wait(0.41));
