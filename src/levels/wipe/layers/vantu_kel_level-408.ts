import { ClipPlayer, clip, evenly, type Node, needs, node, part, pic, picture, point, track, tween } from '#engine';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { classroom, groundShadow, pink, swaying } from '#scenery';
import { rub, tap } from '#solving';
import { crumbs, wipeLayer } from '#wipe';
import { ovalOutline, toolDish } from '../rub/pieces';
import { daubParts, LayeredWipe, TOOL_HEAD, wipedBy } from './LayeredWipe';

const HOPS = 6;
const HOP_SECONDS = 0.2;

/** Behind the big scribble a very small monster has been eating the chalk cake. It waves and hops off. */
export class vantu_kel_level_408 extends LayeredWipe {
  artist = needs(Friend);

  protected shareOf() {
    return 0.6;
  }

  protected override protest() {
    this.artist.refuse();
  }

  protected override layerGone() {
    this.gameBase.decideWin();
    // only its picture goes home: the rubber itself stays where it was let go
    const [rubber] = this.daubGame.items as [Node];
    tween(rubber.child(0)!).to(0.3, point.sub(this.daubGame.itemOriginPos[0]!, rubber.position));
    this.artist.feel('surprise').act('stand');
    this.after(0.5, () => {
      this.node.get(ClipPlayer)!.play();
      tween(this.node).repeat(HOPS, hop => hop.wait(HOP_SECONDS).call(() => this.clickSound()));
      this.artist.feel('laugh').act('wave');
      this.gameBase.gameRight(2);
    });
  }
}

const MONSTER = { x: 30, y: 125 };
const IMP = { x: 115, y: 85 };
const rubber = node('rubber', { x: 110, y: -360, width: 110, height: 180 }, picture('drawing', 'pencil-rubber'));
const scribble = wipeLayer(
  'scribble',
  picture('monster', 'scribble-monster', { width: 470, height: 470 }),
  { ...wipedBy(rubber), outline: ovalOutline(380, 380), sheds: crumbs('#D3B3FF', '#FFFFFF') },
  { x: MONSTER.x, y: MONSTER.y - 20 },
);
const imp = node(
  'imp',
  IMP,
  node('shoulder', { x: 40, y: 4, angle: -30 }, picture('arm', 'chalk-imp-arm', { anchorY: 0.1 }, swaying(15, 0.4))),
  picture('body', 'chalk-imp'),
);
const hopping = Array.from({ length: HOPS * 2 + 1 }, (_, i) => IMP.y + i * 14 + (i % 2) * 50);
const farewell = clip('farewell', {
  tracks: [
    track('imp', {
      ...evenly(HOPS * HOP_SECONDS, { x: [IMP.x, 155], scale: [1, 1.2] }),
      ...evenly(HOPS * HOP_SECONDS, { y: hopping }),
    }),
  ],
});
const artist = friend(
  'artist',
  {
    animal: 'koala',
    wears: 'dungarees',
    color: pink,
    hat: 'beret',
    holds: pic('crayon'),
    feels: 'afraid',
    does: 'tremble',
  },
  { x: -235, y: -470, size: 380 },
);
const room = classroom({ variant: 9, bare: true });
const { gameBase, daubGame } = daubParts([scribble], [rubber]);

export default level(
  vantu_kel_level_408,
  '把涂鸦小怪兽擦掉。',
  { daubGame, bgNode: [room], artist },
  gameBase,
  daubGame,
  part(ClipPlayer, { clips: [farewell] }),
  room,
  groundShadow(0, -375, 600),
  picture('easel', 'easel-board', { y: 10 }),
  imp,
  scribble,
  artist,
  toolDish(110, -360, 150, 200),
  rubber,
  rightMark({ x: 262, y: -360 }),
);

export const solve = [rub('scribble', { with: 'rubber', tip: [0, TOOL_HEAD.y] })];
export const wrong = [tap('scribble')];
