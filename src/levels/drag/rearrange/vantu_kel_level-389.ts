/*
 * Lets the player drag five costumes onto a panda, each of which dresses it and sets a meter.
 * `start` hooks into the drag callbacks of `DragItem`, `fits` decides both the glow and the drop,
 * and `putOn` looks the costume up in `COSTUMES` by the item's index. Costumes may be tried in any
 * order without a penalty. The one at index `WINNER` ends the level and sets the whole cast
 * dancing.
 */
import { burst, Label, label, type Node, needs, ProgressBar, part, pic, picture, point, tween } from '#engine';
import { DragItem } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import {
  type Clothes,
  Friend,
  friend,
  type Garment,
  inked,
  type Mood,
  ownOutfit,
  plain,
  repeated,
  topPicture,
} from '#puppet';
import { coral, fillBar, glow, ink, paint, painting, pink, setGlow, square, theatre, white } from '#scenery';
import { drag } from '#solving';
import { formatStr } from '../../../data/texts';

/** A costume is put on when it is dropped nearer than `REACH` to the point this far above the panda's feet. */
const CHEST = 317;
const REACH = 150;
/**
 * Index of the last entry in `COSTUMES`, the only one whose value passes 1. It has to follow that
 * entry if the list is reordered.
 */
const WINNER = 4;

const PIXELS = ['#FF7F6B', '#5FA8D8', '#FFCB45', '#B79BE0', '#8FD14F', '#FFFFFF', '#FF9DB5'];
const pixelSuit: Garment = {
  name: 'pixel suit',
  color: '#AEB9C6',
  // Sixteen squares of 60 px fill the 240 px outline, row by row: `i` = 5 starts at x -60, y -310.
  // Stepping the palette of seven by three keeps equal colours apart, since neighbours in a row
  // differ by 3 places and those in a column by 5.
  draw: () =>
    repeated(16, i =>
      plain(`M${-120 + (i % 4) * 60} ${-370 + Math.floor(i / 4) * 60}h60v60h-60Z`, PIXELS[(i * 3) % PIXELS.length]!),
    ) + inked('M-120-370h240v240h-240Z', 'none'),
};

/**
 * `skin` names the draggable picture, `value` is the meter's share with 1 for 100%, `clothes` is
 * what the panda puts on, and `shown` holds the arguments for the picture in the tray.
 */
const COSTUMES: { skin: string; value: number; clothes: Clothes; mood: Mood; shown: Parameters<typeof topPicture> }[] =
  [
    { skin: 'hushi', value: 0.5, clothes: { wears: 'baker' }, mood: 'happy', shown: ['whites'] },
    { skin: 'zhiye', value: 0.3, clothes: { wears: 'suit' }, mood: 'bored', shown: ['suit'] },
    {
      skin: 'bijini',
      value: 0.9,
      clothes: { wears: 'beachShirt', hat: 'flowers' },
      mood: 'wink',
      shown: ['beachShirt'],
    },
    {
      skin: 'mao',
      value: 0.8,
      clothes: { wears: 'hoodie', color: pink, hat: 'hairBow' },
      mood: 'love',
      shown: ['hoodie', pink],
    },
    {
      skin: 'masaike',
      value: 1.2,
      clothes: { wears: ownOutfit('pixelRobot', { top: pixelSuit, legs: '#8794A3', shoes: coral }) },
      mood: 'proud',
      shown: [pixelSuit],
    },
  ];

/** Every costume moves the meter, but only the one with the lowest resolution bursts it. */
export class vantu_kel_level_389 extends vantu_kel_level_normal {
  dragItem = needs(DragItem);
  sexText = needs(Label);
  sexProg = needs(ProgressBar);
  roleNode!: Node;
  roleSkeleton = needs(Friend);
  pixelShades!: Node;

  /**
   * The meter is set to 0 without easing, which also fills in the score label, created with an
   * empty text.
   */
  override start() {
    const { dragItem, gameBase } = this;
    this.setSexProgress(0, false);
    dragItem.onItemDragStartCallBack = () => gameBase.onClickSound();
    // Uses the same test as the drop, so a glowing costume is one that would be put on if let go
    // now.
    dragItem.onItemDragMoveCallBack = (_touch, i) => setGlow(dragItem.items[i]!, this.fits(i));
    dragItem.onItemDragEndCallBack = (_touch, i) => {
      setGlow(dragItem.items[i]!, false);
      this.fits(i) ? this.putOn(i) : dragItem.resetItemPos(i);
    };
  }

  setSexProgress(value: number, eased = true) {
    // Shows whole percents: 0.5 reads 50% and the winner's 1.2 reads 120%. The text jumps at once
    // while the bar takes 0.2 seconds.
    this.sexText.text = formatStr('性感指数%d%', Math.floor(100 * value));
    if (eased) tween(this.sexProg, this).to(0.2, { progress: value });
    else this.sexProg.progress = value;
  }

  /**
   * Compares world positions, because the costume and the panda need not share a parent. A
   * distance of exactly `REACH` is already too far.
   */
  private fits(i: number) {
    const chest = point.add(this.roleNode.toWorld(), { x: 0, y: CHEST });
    return point.distance(this.dragItem.items[i]!.toWorld(), chest) < REACH;
  }

  private putOn(i: number) {
    const { value, clothes, mood } = COSTUMES[i]!;
    this.setSexProgress(value);
    this.roleSkeleton.wear(clothes).feel(mood).act('twirl');
    // A used costume leaves the tray for good, so each can be tried once.
    this.dragItem.items[i]!.active = false;
    if (i !== WINNER) return;
    this.gameBase.gameRight(1.5);
    // Switches the drag part off so that no other costume can replace the winning one during the
    // 1.5 second finish.
    this.dragItem.active = false;
    // Waits as long as the meter's easing takes, so the shades and confetti come when the bar has
    // arrived.
    this.after(0.2, () => this.bringHouseDown());
  }

  private bringHouseDown() {
    this.pixelShades.active = true;
    burst(this.node, 'confetti', { x: 0, y: -100 });
    // Goes through every `Friend` under the level, so a newly added onlooker dances too without
    // being listed here.
    for (const fan of this.node.getAll(Friend)) fan.act('dance').feel(fan === this.roleSkeleton ? 'proud' : 'love');
  }
}

const { block, bothSides, edged, line, outlined, polygon } = paint;

/**
 * Starts hidden although the panda carries it from the beginning. `bringHouseDown` only has to
 * switch it on, and it follows the face.
 */
const pixelShades = painting('pixel shades', { active: false }, [
  block(0, 14, 250, 20, ink),
  bothSides([block(60, -6, 100, 22, ink), block(60, -26, 64, 22, ink)]),
  [-84, 36].map(x => [block(x, 4, 16, 16, white), block(x + 16, -12, 16, 16, white)]),
]);
const panda = friend(
  'panda',
  { animal: 'panda', wears: 'plainShirt', feels: 'think', carries: { face: pixelShades } },
  { y: -260, size: 560 },
);
const items = COSTUMES.map(({ skin, shown }, i) =>
  picture(skin, topPicture(...shown), square((i - 2) * 142, -400, 170)),
);
const dragItem = part(DragItem, { items });
const sexProg = fillBar('meter', { x: -305, y: 150, width: 54, height: 340 }, { fill: coral, icon: pic('fire') });
const sexText = label('score', '', { x: -350, y: 385, anchorX: 0 }, { size: 40, outline: { color: white, width: 6 } });
const gameBase = levelBase(vantu_kel_level_template, {});

/**
 * The same panda serves as `roleNode` for its position and as `roleSkeleton` for its clothes and
 * moods. The costumes come after it, so a dragged one is drawn in front.
 */
export default level(
  vantu_kel_level_389,
  '帮熊猫挑出最炫的造型。',
  { gameBase, dragItem, sexText, sexProg, roleNode: panda, roleSkeleton: panda, pixelShades },
  gameBase,
  dragItem,
  theatre({ variant: 1 }),
  painting('catwalk', {}, [
    edged(polygon('#F4879A', -110, -200, 110, -200, 190, -300, -190, -300)),
    outlined(block(0, -484, 730, 170, '#FFF6E3', 26)),
    line('#8794A3', 8, -350, -330, 350, -330),
  ]),
  friend('critic', { animal: 'deer', wears: 'designerCoat', feels: 'bored' }, { x: -235, y: -290, size: 230 }),
  friend(
    'photographer',
    { animal: 'raccoon', wears: 'waistcoat', hat: 'beret', feels: 'yawn', holds: pic('camera'), looks: 'left' },
    { x: 250, y: -290, size: 250 },
  ),
  ...[panda, sexProg, sexText],
  ...items.flatMap(item => [glow(item), item]),
  rightMark({ x: 250, y: 130 }),
);

/**
 * The chest is at -260 + 317 = 57, so this drop lands 7 px from it, well inside `REACH`.
 */
const onPanda = { to: [0, 50] } as const;
/**
 * The first drag shows that a weaker costume does not stop the winner from being put on
 * afterwards.
 */
export const solve = [drag('bijini', onPanda), drag('masaike', onPanda)];
