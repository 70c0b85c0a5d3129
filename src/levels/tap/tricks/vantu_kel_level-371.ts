/*
 * Runs a picture browser whose answer lies outside the pictures: a cat hides behind the frame, and
 * a tap just above the frame wins. The arrows go through browse() to setPic(), which is the one
 * place that brings picture, backdrop, caption and arrows in line with the index. Tapping the
 * picture or the confirm button ends in refuse(), which makes the cat laugh. The tap above the
 * frame goes to found(), which ignores the index, so the level can be won on whichever picture is
 * showing.
 */
import {
  audio,
  backOut,
  clamp,
  Label,
  label,
  type Node,
  needs,
  node,
  type Picture,
  pics,
  picture,
  Sprite,
  shape,
  sound,
  type Touch,
  tween,
} from '#engine';
import { clicks, onTap } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { Friend, friend } from '#puppet';
import { cream, ink, mainPill, paint, painting, papered, pressable, square, sun, white } from '#scenery';
import { tap } from '#solving';

/**
 * One caption per picture. This list, spriteFrameArr and landscapes are read with the same index
 * and must stay equally long.
 */
const ORDINALS = ['第一幅图', '第二幅图', '第三幅图'];
/**
 * Height of the frame's upper edge: the frame node sits 220 lower and its wood reaches 220 up. The
 * cat and the touch area are placed from it as well, so they move along when it changes.
 */
const FRAME_TOP = 150;

/** The cat is in none of the three pictures: it peers over the frame. */
export class vantu_kel_level_371 extends vantu_kel_level_base {
  touchNode!: Node;
  btnLeft!: Node;
  btnRight!: Node;
  imgPic = needs(Sprite);
  lbPicIndex = needs(Label);
  spriteFrameArr!: Picture[];
  /** What is painted behind each picture. */
  landscapes!: Node[];
  cat = needs(Friend);
  private _curShowPic = 0;

  override onLoad() {
    onTap(this, this.touchNode, () => this.found(), { on: 'lift' });
    onTap(this, this.imgPic.node, touch => this.refuse(touch));
    // Index 0 also hides the left arrow from the start.
    this.setPic();
  }

  benClick_left() {
    this.browse(-1);
  }

  benClick_right() {
    this.browse(1);
  }

  benClick_ok() {
    this.onClickSound();
    // The picture's node stands in for a touch, so the wrong mark belongs to the picture and not
    // to the button.
    if (this.isGame) this.refuse(this.imgPic.node);
  }

  private browse(step: number) {
    this.onClickSound();
    if (!this.isGame) return;
    this._curShowPic += step;
    this.setPic();
  }

  private setPic() {
    const last = this.spriteFrameArr.length - 1;
    const index = clamp(this._curShowPic, 0, last);
    // Writing the clamped value back keeps the counter from running past the ends: a step from 2
    // to 3 is stored as 2, so one step back shows picture 1 at once.
    this._curShowPic = index;
    this.btnLeft.active = index > 0;
    this.btnRight.active = index < last;
    this.imgPic.picture = this.spriteFrameArr[index]!;
    this.lbPicIndex.text = ORDINALS[index]!;
    for (const [i, landscape] of this.landscapes.entries()) landscape.active = i === index;
  }

  private refuse(at: Touch | Node) {
    this.showWrong(at);
    this.cat.feel('laugh', 1);
  }

  private found() {
    audio.effect(sound('meow'));
    this.cat.feel('proud');
    // The cat climbs from -28 to 146, and backOut carries it slightly past that before it settles.
    // The paws spread only after the climb, while gameRight() below runs without waiting for it.
    tween(this.cat.node)
      .to(0.35, { y: FRAME_TOP - 4 }, backOut)
      .call(() => this.cat.poseHands('spread'));
    this.gameRight();
  }
}

const { block, disc, dome, line, outlined, polygon, row } = paint;
/**
 * At 400 by 360 the canvas leaves a cream border of 4 on each side of the 408 by 368 opening.
 */
const canvas = (color: `#${string}`) => block(0, -180, 400, 360, color);
const landscapes = [
  [
    canvas('#CDEBFA'),
    disc(140, 120, 70, '#FFE58F'),
    block(0, -180, 400, 80, '#B5E08C'),
    dome(-80, -102, 240, 60, '#B5E08C'),
  ],
  [canvas('#FFDCC2'), disc(-90, 70, 150, '#FFB99A'), line('#B98A5E', 24, -188, -150, 188, -126)],
  [
    canvas('#8FD3EE'),
    block(0, -180, 400, 44, '#F3DFAE'),
    row(3, 26, (x, i) => disc(x - 140, 70 + i * 36, 24, '#D9F2FB')),
  ],
].map((art, i) => painting(`landscape ${i}`, {}, art));
const shown = picture('picture', 'dog', square(0, 0, 330));
const frame = painting(
  'frame',
  { y: FRAME_TOP - 220 },
  [
    block(10, -234, 480, 440, `${ink}22`, 20),
    outlined(block(0, -220, 480, 440, '#E8B04A', 16), block(0, -184, 408, 368, cream)),
    [-200, 200].map(y => row(9, 55, x => disc(x, y, 14, '#FFE39A'))),
  ],
  ...landscapes,
  shown,
);
const ordinal = label('ordinal', ORDINALS[0]!, {}, { size: 32 });
/**
 * The triangle is drawn pointing right. A side of -1 puts the button at x -305 and mirrors the
 * triangle, so one drawing serves both arrows.
 */
const arrow = (name: string, side: number, handler: 'benClick_left' | 'benClick_right') =>
  pressable(
    name,
    square(side * 305, -70, 100),
    { fill: white },
    painting('arrow', { scaleX: side }, outlined(polygon(sun, -14, 26, 26, 0, -14, -26))),
    clicks(vantu_kel_level_371, handler),
  );
const [btnLeft, btnRight] = [arrow('previous', -1, 'benClick_left'), arrow('next', 1, 'benClick_right')];
const cat = friend(
  'cat',
  { animal: 'cat', fur: '#A9A6B8', wears: 'waistcoat', does: 'sit', feels: 'sly', shadow: false },
  { x: 130, y: FRAME_TOP - 178, size: 286 },
);
const touchNode = node('above the frame', { x: 130, y: FRAME_TOP + 60, width: 190, height: 140 });

/**
 * The cat must come before the frame, which covers it until it climbs.
 */
export default level(
  vantu_kel_level_371,
  '小猫在哪幅图里？',
  {
    touchNode,
    btnLeft,
    btnRight,
    imgPic: shown,
    lbPicIndex: ordinal,
    spriteFrameArr: pics('dog', 'bird', 'tropical-fish'),
    landscapes,
    cat,
  },
  papered({ variant: 0, tone: 'rose', horizon: -370 }),
  painting('wire', { y: FRAME_TOP }, [line('#9C8672', 5, -150, 0, -20, 130, 110, 0), disc(-20, 130, 20, '#9C8672')]),
  cat,
  frame,
  touchNode,
  shape('plaque', { y: -328, width: 260, height: 54 }, { fill: cream, line: ink, lineWidth: 4, radius: 10 }, ordinal),
  btnLeft,
  btnRight,
  friend(
    'guard',
    { animal: 'hedgehog', wears: 'guard', feels: 'think', reacts: true },
    { x: -280, y: -480, size: 290 },
  ),
  mainPill('ok', '确定', { y: -425 }, {}, clicks(vantu_kel_level_371, 'benClick_ok')),
  rightMark({ x: -110, y: 270 }),
);

export const solve = [tap('next'), tap('above the frame')];
export const wrong = [tap('ok')];
