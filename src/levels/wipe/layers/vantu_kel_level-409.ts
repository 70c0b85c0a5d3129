import { audio, backIn, label, type Node, node, type Point, picture, point, pop, sound, tween } from '#engine';
import { shake } from '#gestures';
import { level, rightMark } from '#level';
import { forest, paint, swaying } from '#scenery';
import { rub, tap } from '#solving';
import { crumbs, wipeLayer } from '#wipe';
import { twinkles } from '../rub/pieces';
import { daubParts, LayeredWipe } from './LayeredWipe';

/** How far a pupil strays from the middle of its eye. */
const GAZE = 50;

/** The owl has put up a notice for her lost glasses. Her eyes follow the finger, and at last find her own nose. */
export class vantu_kel_level_409 extends LayeredWipe {
  pupils: Node[] = [];
  notice!: Node;
  stars!: Node;

  override onDaubCallBack(layer: number, at: Point, ratio: number) {
    for (const pupil of this.pupils) pupil.position = gaze(pupil, at);
    super.onDaubCallBack(layer, at, ratio);
  }

  protected shareOf() {
    return 0.65;
  }

  protected override protest() {
    shake(this.notice);
  }

  protected override layerGone() {
    this.gameBase.gameRight(1);
    this.stars.active = true;
    audio.effect(sound('boing'));
    for (const pupil of this.pupils) tween(pupil).to(0.5, { ...gaze(pupil, { x: 0, y: -30 }), scale: 1.1 }, pop);
    tween(this.notice).wait(0.5).by(0.6, { y: -700, angle: 40 }, backIn);
  }
}

function gaze(pupil: Node, at: Point) {
  const way = point.sub(at, pupil.parent!.position);
  return point.times(way, GAZE / Math.max(GAZE * 2, Math.hypot(way.x, way.y)));
}

const GLASSES = { y: 170 };
const LENS_X = 145;
const pupils = [picture('pupil', 'owl-pupil'), picture('pupil', 'owl-pupil')];
const eyes = node('eyes', GLASSES, ...pupils.map((pupil, i) => node('eye', { x: i ? LENS_X : -LENS_X }, pupil)));
const bothLenses = [...paint.arc(-LENS_X, 0, 115, 115, 0, 360), ...paint.arc(LENS_X, 0, 115, 115, -180, 180)];
const mud = wipeLayer(
  'mud',
  picture('splashes', 'lens-mud', { width: 540, height: 250 }),
  { outline: bothLenses, sheds: crumbs('#7D5637', '#98704A') },
  GLASSES,
);
const notice = node(
  'notice',
  { x: 210, y: -245, width: 260, height: 230, anchorY: 1 },
  node(
    'sheet',
    {},
    swaying(2),
    picture('paper', 'lost-glasses-poster', { y: -110 }),
    label('words', '寻物启事', { y: -88 }, { size: 44 }),
  ),
);
const stars = twinkles(GLASSES, 540, 260);
const { gameBase, daubGame } = daubParts([mud]);

export default level(
  vantu_kel_level_409,
  '眼镜脏了，什么都看不清。',
  { daubGame, bgNode: [notice], pupils, notice, stars },
  gameBase,
  daubGame,
  forest({ variant: 1, time: 'dusk', horizon: -420 }),
  notice,
  picture('owl', 'perched-owl', { y: 60 }),
  eyes,
  mud,
  picture('frames', 'round-red-frames', GLASSES),
  stars,
  rightMark({ y: -370 }),
);

export const solve = [rub('mud')];
export const wrong = [tap('paper')];
