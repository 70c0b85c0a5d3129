/*
 * Rubbing a hazy bubble brings in a sleeping dog's dream, where he is king and the cat waits on
 * him. King and waiter are parts of the wipe layer, while the real dog and cat lie in the bedroom
 * below. RubClear handles the rubbing; reveal then plays dream and bedroom together, with the
 * waiter bowing and the cat outside growing cross.
 */
import { type Node, needs, node, picture, shape, tween } from '#engine';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { bedroom, coral, cream, ink, leaf, paint, painting, square, white, wood } from '#scenery';
import { rub } from '#solving';
import { puffs, wipeLayer } from '#wipe';
import { ovalOutline } from './pieces';
import { RubClear } from './RubClear';

/** The dog dreams that he sits on a throne of bones and the cat, who really sleeps on top of him, has to serve him. */
export class vantu_kel_level_4 extends RubClear {
  king = needs(Friend);
  waiter = needs(Friend);
  cat = needs(Friend);
  drool!: Node;
  protected readonly share = 0.8;

  /**
   * imgRight is switched off on enabling, so it does not show over the room at the start.
   */
  override onEnable() {
    this.imgRight!.active = false;
  }

  protected override poked(figure: Friend) {
    // The comparison is by object, so the cat on the bed is cross while any other figure, the
    // waiter cat in the dream included, looks hungry.
    figure.feel(figure === this.cat ? 'cross' : 'yum', 1);
  }

  protected reveal() {
    this.king.feel('yum').act('sit');
    this.cat.feel('cross');
    // The bow comes 0.8 seconds late, once the king has had his moment.
    this.after(0.8, () => this.waiter.act('bow'));
    tween(this.drool).to(1.2, { scale: 1.2 });
  }
}

/**
 * Haze, dream and bubble share this centre. King and waiter are placed relative to it, so the king
 * at -120, -125 comes out at -110, 60 in the level.
 */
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
/**
 * Scale 0 hides the puddle until reveal spreads it to 1.2 times its size over 1.2 seconds.
 */
const drool = picture('drool', 'drool-puddle', { x: -200, y: -470, scale: 0 });
const { arch, at, block, disc, outlined, row, shade } = paint;
const NIGHT = '#5F68B8';
const bed = painting('bed', { y: -470 }, [
  shade(740),
  outlined(arch(-335, 0, 40, 330, wood), arch(255, 0, 40, 210, wood)),
  outlined(block(-40, 70, 550, 60, cream, 22), block(-40, 36, 550, 44, wood, 6), block(-235, 112, 160, 70, white, 32)),
]);
/**
 * Painted apart from the bed so that the dog can lie between the two. The nested maps draw rows of
 * bones at heights 35 and 125: a bar 40 wide with a pair of discs at either end, 6 above and 6
 * below its middle.
 */
const quilt = painting('quilt', { y: -405 }, [
  outlined(block(70, -22, 330, 207, coral, 40), block(-85, -26, 54, 218, white, 24)),
  [35, 125].map(y =>
    row(3, 90, x =>
      at(
        85 + x,
        y,
        [block(0, -6, 40, 12, cream), [-20, 20].map(end => [disc(end, 6, 16, cream), disc(end, -6, 16, cream)])],
        1,
        20,
      ),
    ),
  ),
]);
const cat = friend(
  'cat',
  { animal: 'cat', wears: 'sleeper', does: 'sit', feels: 'sleep', looks: 'left', shadow: false },
  { x: 165, y: -235, size: 210 },
);
/**
 * Makes the small circles that lead from the dog to his bubble. They grow on the way up, 36 across
 * and then 58.
 */
const thought = (x: number, y: number, size: number) =>
  shape('thought', square(x, y, size), { form: 'circle', fill: white, line: ink });

export default level(
  vantu_kel_level_4,
  '狗狗会做什么梦？',
  { daubCom: dream, mist, king, waiter, cat, drool },
  bedroom({ variant: 3, bare: true, wall: NIGHT, floor: '#8C7FB5', horizon: -330 }),
  bed,
  friend(
    'dog',
    { animal: 'dog', wears: 'sleeper', color: leaf, does: 'sleep', shadow: false },
    { x: -38, y: -385, size: 420 },
  ),
  quilt,
  cat,
  drool,
  thought(-225, -118, 36),
  thought(-190, -58, 58),
  picture('bubble', 'dream-bubble', BUBBLE),
  mist,
  dream,
  rightMark({ x: -50, y: -130 }),
);

export const solve = [rub('dream')];
