/*
 * Ties a cat's feelings to how far a toy fish has been dragged towards it. Each move sets the
 * speed of the beating heart from the fish's x, while `update` picks the faces of both animals
 * from the same x in every frame. Once the fish passes the last threshold, `meet` freezes the
 * cat's mood, stops the heart and plays the finale, and a second later it changes the sound and
 * ends the level.
 */
import {
  audio,
  backOut,
  burst,
  ClipPlayer,
  clip,
  evenly,
  type Node,
  needs,
  node,
  part,
  picture,
  type Sound,
  sound,
  track,
} from '#engine';
import { draggable } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { Friend, friend, type Mood } from '#puppet';
import { groundShadow, ink, lilac, livingRoom, paint, painting, saying, square, white } from '#scenery';
import { drag } from '#solving';
import { heartRate } from './heartRate';

/** The fish's x at the start, where the cat loses hope, where it is smitten, and beyond which the level is won. */
const FISH_X = { start: 120, far: 60, near: 200, there: 300 };
/**
 * Indexed by `updatePace2`: far, in between, near.
 */
const CAT_MOODS: Mood[] = ['cry', 'amazed', 'love'];

/** The nearer the toy fish rolls, the faster the cat's heart beats. */
export class vantu_kel_level_1101 extends vantu_kel_level_normal {
  /** The fish. */
  p2!: Node;
  /** Its children are the fish's faces: alarmed and calm. */
  face1!: Node;
  /** The cat. */
  face2 = needs(Friend);
  /**
   * The player on the heart itself, which loops the beat; the finale is on the level node's own
   * player.
   */
  heart = needs(ClipPlayer);
  /** The heartbeat and the sound of the end. */
  heartSounds!: Sound[];
  /**
   * Kept so that `meet` can stop the loop, which would otherwise beat on under the final sound.
   */
  private heartSoundID = 0;
  private isEnd = false;

  override onLoad() {
    this.heartSoundID = audio.effect(this.heartSounds[0], { loop: true, tiedTo: this });
    this.setPulse();
    draggable(this, this.p2, {
      axis: 'x',
      home: false,
      front: false,
      early: true,
      fits: () => this.p2.x > FISH_X.there,
      start: () => this.gameBase.onClickSound(),
      move: () => this.setPulse(),
      hit: () => this.meet(),
    });
  }

  /**
   * At the start (120) the cat is amazed and the fish calm; at 60 or less the cat cries; from 200
   * on it is in love and the fish alarmed.
   */
  override update() {
    const isNear = this.p2.x >= FISH_X.near;
    this.updatePace1(isNear ? 0 : 1);
    this.updatePace2(isNear ? 2 : this.p2.x <= FISH_X.far ? 0 : 1);
  }

  private updatePace1(shown: number) {
    for (const [i, face] of this.face1.children.entries()) face.active = i === shown;
  }

  private updatePace2(shown: number) {
    const mood = CAT_MOODS[shown]!;
    // Runs every frame, so `feel` is called only when the mood changes, and no longer once `meet`
    // has taken over the cat.
    if (mood !== this.face2.mood && !this.isEnd) this.face2.feel(mood);
  }

  private setPulse() {
    // Gives 2.2 at the start and about 5 at 300; from about x -23 down the heart stands still.
    this.heart.speed = heartRate(this.p2.x - FISH_X.start);
  }

  private meet() {
    this.isEnd = true;
    this.gameBase.decideWin();
    this.heart.stop();
    // The beat can be stopped in mid-swell, so the heart is put back to its plain size before the
    // finale enlarges its parent.
    this.heart.node.scale = 1;
    this.node.get(ClipPlayer)!.play();
    this.face2.feel('love').act('hug');
    burst(this.node, 'hearts', { x: 170, y: -100 });
    this.after(1, () => {
      audio.stop(this.heartSoundID);
      audio.effect(this.heartSounds[1]);
      this.gameBase.gameRight(0.5);
    });
  }
}

const { arc, curve, disc, line, outlined, oval, polygon, row } = paint;
/**
 * The order of the children counts: `updatePace1` shows index 0 when the fish is near and index 1
 * otherwise.
 */
const face1 = node(
  'faces',
  { x: 96, y: 44 },
  painting('alarmed', {}, [
    outlined(
      disc(0, 0, 58, white),
      oval(36, -50, 24, 30, '#F2637E'),
      polygon(white, -44, 70, -58, 40, -44, 30, -32, 40),
    ),
    disc(8, 0, 14, ink),
  ]),
  painting('calm', {}, [
    outlined(disc(0, 0, 42, white)),
    disc(4, 0, 22, ink),
    curve(ink, 6, arc(40, -34, 26, 16, 190, 300)),
  ]),
);
/**
 * Its x is measured inside `floor`, which lies at -305, and so are all values of `FISH_X`: 300
 * there is -5 on the stage.
 */
const fish = node(
  'fish',
  { x: FISH_X.start, y: -320, width: 340, height: 270 },
  groundShadow(10, -130, 300),
  picture('toy', 'trolley-fish'),
  face1,
);
const cat = friend(
  'cat',
  { animal: 'cat', wears: 'jumper', color: lilac, feels: 'amazed', hands: 'hold', looks: 'left' },
  { x: 235, y: -440, size: 540 },
);
const beat = clip('1101heart', {
  tracks: [track('', evenly(1.8, { scale: [1, 1.25, 1, 1.15, 1, 1, 1] }))],
  times: Number.POSITIVE_INFINITY,
});
const heart = picture('heart', 'red-heart', square(0, 0, 170), part(ClipPlayer, { clips: [beat], playsOnLoad: true }));
const pulseLine = [-1, 1].map(side =>
  paint.at(side * 160, 0, line('#FF9DB5', 8, -66, 0, -30, 0, -16, 44, 6, -44, 22, 0, 66, 0)),
);
/**
 * The tracks find their nodes by name, so renaming `floor`, `fish`, `feelings` or `beat` needs the
 * same change here. The fish starts from the threshold and its resting y, close to where the drag
 * left it.
 */
const finale = clip('finale', {
  tracks: [
    track('floor/fish', evenly(0.5, { x: [FISH_X.there, 340], y: [-320, -230], angle: [0, 22] }, backOut)),
    track('floor/fish/ground shadow', evenly(0.1, { opacity: [46, 0] })),
    track('feelings/beat', evenly(0.5, { scale: [1, 1.3] }, backOut)),
  ],
});
const base = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_1101,
  '小猫的心为谁跳？',
  { gameBase: base, p2: fish, face1, face2: cat, heart, heartSounds: [sound('heartbeat'), sound('meow')] },
  base,
  part(ClipPlayer, { clips: [finale] }),
  livingRoom({ variant: 1, tone: 'butter' }),
  painting(
    'arrows',
    { x: 60, y: -440 },
    row(3, 38, x => line('#C98F5A', 10, x - 10, 20, x + 10, 0, x - 10, -20)),
  ),
  saying(
    'feelings',
    { x: 70, y: 280, width: 520, height: 230 },
    { tail: 150, lean: 16 },
    painting('pulse', {}, pulseLine),
    node('beat', {}, heart),
  ),
  cat,
  node('floor', { x: -305 }, fish),
  rightMark({ x: -210, y: 0 }),
);

export const solve = [drag('fish', { by: [240, 0] })];
