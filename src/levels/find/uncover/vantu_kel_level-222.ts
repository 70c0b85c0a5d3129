/*
 * The player wins by pulling a cloth far enough off a hidden cake. onLoad makes the cloth and the
 * goods draggable: a cloth that fits leads to unveil, which settles the win and celebrates, while
 * a missed drag of the goods leads to scold, which marks the error. Both report through the shared
 * base. The level call below hands the nodes to the fields of the class.
 */
import { audio, burst, type Node, needs, needsAll, node, pic, picture, point, sound, type Touch, tween } from '#engine';
import { draggable, squash } from '#gestures';
import { BaseLevel, BesideBase, level, levelBase, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { counter, glow, groundShadow, leaf, papered, standingAt, sun, WINDOW } from '#scenery';
import { drag, wait } from '#solving';
import { Dialogue, dialogue } from '#talk';

/** At this distance from the cake the cloth is off. */
const UNCOVERED = 100;

/** Whatever is under the cloth has long ears. It is a cake. */
export class vantu_kel_level_222 extends BesideBase {
  dialogueNode = needsAll(Dialogue);
  clothingNode!: Node;
  /** Its first child is the cake. Moving any child is a wrong move. */
  goodsRootNode!: Node;
  child = needs(Friend);

  override onLoad() {
    const { clothingNode: cloth, goodsRootNode: goods } = this;
    this.dialogueNode[0]!.init();
    // Cloth and cake both start at y TABLE + 186 = -144 with no x of their own, so the distance
    // begins at 0; the drag of 260 in solve goes well past 100.
    const fits = () => this.base.getInstance(cloth, goods.child(0)!) >= UNCOVERED;
    draggable(this, cloth, { oneFinger: true, fits, hit: () => this.unveil() });
    for (const thing of goods.children) {
      draggable(this, thing, { oneFinger: true, miss: touch => this.scold(thing, touch) });
    }
  }

  private scold(thing: Node, touch: Touch) {
    this.base.errorNode.position = point.add(thing, touch.delta);
    this.base.gameError();
  }

  /**
   * The cake's position is counted from goods but used for a burst on the level's node; the two
   * agree because goods has no offset of its own.
   */
  private unveil() {
    const cake = this.goodsRootNode.child(0)!;
    this.base.decideWin();
    this.base.gameRight();
    this.dialogueNode[0]!.say('生日快乐！');
    this.child.feel('love').act('cheer');
    tween(this.clothingNode).by(0.35, { y: 260, angle: 30, opacity: -255 }).hide();
    squash(cake);
    burst(this.node, 'confetti', cake.position);
    audio.effect(sound('cheer'));
  }
}

const TABLE = -330;
const cloth = picture('cloth', 'party-cloth', { y: TABLE + 186 });
/**
 * Icon, x, ground and size. Pictures and shadows both read these rows: ground -370 and size 170
 * give a shadow at -364 with size 153.
 */
const presents = [
  [pic('wrapped-gift'), -270, -370, 170],
  [pic('package'), 270, -350, 150],
  [pic('candle'), -150, -450, 110],
  [pic('wrapped-gift'), 180, -455, 125],
] as const;
/**
 * The cake must stay first, since the class takes child 0 for it. The presents are named from 1
 * on, so goods/1 in wrong is the first gift.
 */
const goods = node(
  'goods',
  {},
  picture('0', 'bunny-cake', { y: TABLE + 186 }),
  ...presents.map(([icon, x, ground, size], i) => picture(`${i + 1}`, icon, standingAt(x, ground, size))),
);
const host = friend(
  'host',
  { animal: 'elephant', wears: 'waistcoat', color: leaf, feels: 'sly', reacts: true },
  { x: -240, y: -330, size: 520 },
);
const child = friend(
  'child',
  { animal: 'duck', wears: 'dungarees', color: sun, hat: 'party', does: 'think', looks: 'left' },
  { x: 260, y: -320, size: 430 },
);
const riddle = dialogue('riddle', '猜猜布下面是什么？', { x: -200, y: 190, width: 420, shift: 90 });
const room = node('room', WINDOW);

export default level(
  vantu_kel_level_222,
  '今天的惊喜是什么？',
  { dialogueNode: [riddle], clothingNode: cloth, goodsRootNode: goods, child },
  levelBase(BaseLevel, { bgNode: room }),
  papered({ variant: 1, tone: 'butter' }),
  host,
  child,
  counter({ depth: 390, top: '#FFF1F4', front: '#FFC9D6' }),
  room,
  groundShadow(0, TABLE + 8, 340),
  ...presents.map(([, x, ground, size]) => groundShadow(x, ground + 6, size * 0.9)),
  goods,
  glow(cloth),
  cloth,
  riddle,
  rightMark({ x: 30, y: 150 }),
);

export const solve = [wait(1), drag('cloth', { by: [0, 260] })];
export const wrong = [drag('goods/1', { by: [60, 120] })];
