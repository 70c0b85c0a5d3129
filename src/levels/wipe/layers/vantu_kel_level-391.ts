import { audio, cubicIn, type Node, needs, node, pic, picture, type Sound, sound, tween } from '#engine';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { coral, groundShadow, ink, leaf, paint, painting, snow } from '#scenery';
import { gone, rub, tap } from '#solving';
import { crumbs, puffs, wipeLayer } from '#wipe';
import { ovalOutline, twinkles } from '../rub/pieces';
import { daubParts, LayeredWipe } from './LayeredWipe';

const SHARES = [0.6, 0.7];

/** The bear digs out his car. It is the rabbit's, who has sat in the warm all along. */
export class vantu_kel_level_391 extends LayeredWipe {
  starNode!: Node;
  starSound!: Sound;
  car!: Node;
  digger = needs(Friend);
  neighbour = needs(Friend);

  protected shareOf(layer: number) {
    return SHARES[layer]!;
  }

  protected override protest() {
    this.digger.refuse('cross');
  }

  protected override layerGone(layer: number) {
    if (layer === 0) {
      this.daubGame.daubs[1]!.canDraw = true;
      this.digger.feel('think');
      return;
    }
    this.gameBase.gameRight(1);
    this.starNode.active = true;
    audio.effect(this.starSound);
    this.neighbour.feel('laugh');
    this.digger.feel('surprise').act('stand');
    this.after(0.6, () => audio.effect(sound('honk')));
    tween(this.car).wait(1.6).by(1, { x: -900 }, cubicIn);
  }
}

const SPOT = { x: -20, y: -300 };
const neighbour = friend(
  'neighbour',
  { animal: 'rabbit', wears: 'winterCoat', color: leaf, feels: 'sly', looks: 'left', shadow: false },
  { x: 50, y: -100, size: 250 },
);
const stars = twinkles({}, 440, 240);
/** Stands where its tip sticks out of the heap of snow. */
const aerial = painting('aerial', {}, [
  paint.line(ink, 6, 134, 96, 173, 188),
  paint.outlined(paint.disc(174, 188, 14, coral)),
]);
const car = node('car', SPOT, groundShadow(0, -150, 540), neighbour, aerial, picture('body', 'carrot-car'), stars);
const frost = wipeLayer(
  'frost',
  picture('ice', 'car-frost', { width: 600, height: 320 }),
  { outline: ovalOutline(520, 240), sheds: crumbs('#BFE3F5', '#FFFFFF') },
  SPOT,
);
const heap = wipeLayer(
  'heap',
  picture('snow', 'snow-heap', { width: 640, height: 380 }),
  { outline: ovalOutline(580, 320), sheds: puffs('#FFFFFF') },
  { x: SPOT.x, y: SPOT.y + 10 },
);
const digger = friend(
  'digger',
  {
    animal: 'bear',
    wears: 'winterCoat',
    color: coral,
    hat: 'beanie',
    holds: pic('key'),
    feels: 'cold',
    does: 'shiver',
    looks: 'left',
  },
  { x: 235, y: -130, size: 400 },
);
const { gameBase, daubGame } = daubParts([heap, frost]);

export default level(
  vantu_kel_level_391,
  '帮小汽车扫掉冰雪。',
  { daubGame, bgNode: [digger], starNode: stars, starSound: sound('star'), car, digger, neighbour },
  gameBase,
  daubGame,
  snow({ variant: 1, time: 'dawn', horizon: -40, floor: '#C9DDF0' }),
  digger,
  car,
  frost,
  heap,
  rightMark({ x: -120, y: 150 }),
);

export const solve = [rub('heap', { until: gone('heap') }), rub('frost')];
export const wrong = [tap('digger')];
