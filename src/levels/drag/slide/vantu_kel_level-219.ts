/*
 * Lets a train carriage be pulled left along a viaduct until it couples to an engine. The class
 * hands the inherited slide its carriage, range and arrival test, and supplies arrive for what
 * follows. There the carriage rolls the last stretch by itself while the ending plays, and a
 * second later come the hearts and the win. The painting, nodes and clip built below the class are
 * bound to it in the level call.
 */
import {
  audio,
  ClipPlayer,
  clip,
  evenly,
  type Node,
  node,
  part,
  particles,
  picture,
  Sprite,
  smooth,
  sound,
  track,
  tween,
} from '#engine';
import { level, rightMark } from '#level';
import { type Animal, animals, headPicture, type Mood } from '#puppet';
import { desert, ink, paint, painting, square } from '#scenery';
import { drag, tap } from '#solving';
import { risingHearts, SlideTogether } from './SlideTogether';

/**
 * Counted inside the siding, which stands at 388 on the railway. So coupled lies at 388 - 370 = 18
 * there, which is 368 to the right of the engine at -350.
 */
const CARRIAGE_X = { most: 0, start: -20, rolls: -230, coupled: -370 };

/** The engine has left its carriage behind on the viaduct. Push the carriage after it. */
export class vantu_kel_level_219 extends SlideTogether {
  touchNode!: Node;
  loveArmature!: Node[];

  override start() {
    this.slide(this.touchNode, {
      range: [Number.NEGATIVE_INFINITY, CARRIAGE_X.most],
      // Strictly less: -230 itself is not there yet, -231 is.
      isThere: x => x < CARRIAGE_X.rolls,
      tapIsWrong: true,
    });
  }

  protected arrive() {
    tween(this.touchNode)
      .to(0.3, { x: CARRIAGE_X.coupled })
      .call(() => audio.effect(sound('clink')));
    // Not chained to the tween, so the ending starts while the carriage is still rolling for its
    // 0.3 seconds.
    this.playEnding();
    this.after(1, () => {
      this.playLikeAnimSound();
      this.reveal(this.loveArmature);
      this.gameRight(1);
    });
  }
}

const { block, arch, edged, row } = paint;
const viaduct = painting('viaduct', {}, [
  edged(block(0, -1300, 2600, 1280, '#E9B48A')),
  row(7, 360, x => [
    edged(arch(x, -1300, 270, 1190, '#FBE7BF')),
    paint.dome(x, -420, 266, 130, '#F2D29B'),
    block(x, -1300, 266, 880, '#9AD4F5'),
    [-480, -600, -760].map((y, i) => block(x + (i % 2 ? 50 : -40), y, 90, 10, '#D5F0FB', 5)),
    block(x + 180, -90, 70, 26, '#F5CFAE', 6),
  ]),
  edged(block(0, -52, 2600, 30, '#F5CFAE')),
  row(40, 64, x => block(x, -24, 36, 16, '#9A6444', 3)),
  block(0, -10, 2600, 10, ink),
]);
const traveller = (name: string, animal: Animal, mood: Mood, x: number, y: number) =>
  picture(name, headPicture(animal, mood), square(x, y, 122));
const engine = picture(
  'engine',
  'toy-engine',
  { x: -350, y: 168 },
  traveller('driver', animals.koala, 'think', 100, 54),
  particles('steam', 'smoke', { x: -110, y: 115 }, { endless: true, amount: 12, startColor: '#ffffffee' }),
);
const carriage = picture(
  'carriage',
  'toy-carriage',
  { x: CARRIAGE_X.start },
  traveller('pig', animals.pig, 'cry', -72, 26),
  traveller('sheep', animals.sheep, 'afraid', 82, 26),
);
const hearts = [-250, 30].map(x => risingHearts({ x, y: 340 }));
const cheersUp = (path: string, animal: Animal) =>
  track(`railway/${path}`, Sprite, { picture: [[0, headPicture(animal, 'laugh')]] });
/**
 * The first scale and x are the railway's own, 0.66 and 0, so the clip begins without a jump.
 * Tracks name their nodes by path: rename the siding or the pig and the path here has to change
 * too.
 */
const allAboard = clip('all aboard', {
  tracks: [
    track('railway', evenly(1, { scale: [0.66, 0.9], x: [0, 160] }, smooth)),
    cheersUp('engine/driver', animals.koala),
    cheersUp('siding/carriage/pig', animals.pig),
    cheersUp('siding/carriage/sheep', animals.sheep),
  ],
});

export default level(
  vantu_kel_level_219,
  '把车厢接上火车头。',
  { touchNode: carriage, loveArmature: hearts },
  part(ClipPlayer, { clips: [allAboard] }),
  desert({ variant: 1, horizon: -90 }),
  node('railway', { y: -170, scale: 0.66 }, viaduct, engine, node('siding', { x: 388, y: 168 }, carriage), ...hearts),
  rightMark({ y: -330 }),
);

export const solve = [drag('carriage', { by: [-200, 0] })];
export const wrong = [tap('carriage')];
