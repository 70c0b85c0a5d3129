import { type Node, needs, node, picture, shape, tween } from '#engine';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { bedroom, ink, leaf, square, white } from '#scenery';
import { rub } from '#solving';
import { puffs, wipeLayer } from '#wipe';
import { ovalOutline } from './pieces';
import { RubClear } from './RubClear';

/** The dog dreams that he sits on a throne of bones and the cat has to serve him. */
export class vantu_kel_level_4 extends RubClear {
  king = needs(Friend);
  waiter = needs(Friend);
  drool!: Node;
  protected readonly share = 0.8;

  override onEnable() {
    this.imgRight!.active = false;
  }

  protected reveal() {
    this.king.feel('yum').act('sit');
    this.after(0.8, () => this.waiter.act('bow'));
    tween(this.drool).to(1.2, { scale: 1.2 });
  }
}

const BUBBLE = { x: 10, y: 185 };
const king = friend(
  'king',
  { animal: 'dog', wears: 'royal', does: 'sit', feels: 'proud', shadow: false },
  { x: -120, y: -125, size: 280 },
);
const waiter = friend(
  'waiter',
  {
    animal: 'cat',
    wears: 'waistcoat',
    feels: 'bored',
    looks: 'left',
    hands: 'hold',
    shadow: false,
    carries: { paw: picture('roast', 'meat-on-bone', square(60, 50, 220)) },
  },
  { x: 150, y: -160, size: 290 },
);
const mist = picture('haze', 'dream-haze', BUBBLE);
const dream = wipeLayer(
  'dream',
  node('palace', { width: 660, height: 460 }, picture('hall', 'dream-palace'), king, waiter),
  { rubIn: true, outline: ovalOutline(590, 390), sheds: puffs('#B4B2CF') },
  BUBBLE,
);
const drool = picture('drool', 'drool-puddle', { x: -170, y: -455, scale: 0 });
const thought = (x: number, y: number, size: number) =>
  shape('thought', square(x, y, size), { form: 'circle', fill: white, line: ink });

export default level(
  vantu_kel_level_4,
  '狗狗会做什么梦？',
  { daubCom: dream, mist, king, waiter, drool },
  bedroom({ variant: 4, time: 'night', bare: true }),
  picture('cushion', 'dog-cushion', { x: -60, y: -390 }),
  friend(
    'dog',
    { animal: 'dog', wears: 'sleeper', color: leaf, does: 'sleep', shadow: false },
    { x: -50, y: -415, size: 420 },
  ),
  drool,
  thought(-240, -130, 40),
  thought(-215, -66, 64),
  picture('bubble', 'dream-bubble', BUBBLE),
  mist,
  dream,
  rightMark({ x: 240, y: -170 }),
);

export const solve = [rub('dream')];
