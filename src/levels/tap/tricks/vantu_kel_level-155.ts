/*
 * Plays a shooting scene that one button sets off. The button calls shootArrowHandle, which swaps
 * the bowstring and flies the arrow to the cushion; on landing, rouseDog brings out the tail, then
 * head and paws, then the laugh and the win. Taps on the pictures or balloons count as wrong and
 * leave the level open for another go. The dog's parts stand in the scene from the start, unseen,
 * and the order of the list at the end decides what hides them.
 */
import {
  audio,
  backOut,
  type Node,
  node,
  type Picture,
  part,
  pic,
  picture,
  pop,
  type Sound,
  Sprite,
  sound,
  tween,
} from '#engine';
import { clicks, onTap } from '#gestures';
import { ClassicLevel, level, rightMark, SLOW_WIN } from '#level';
import { animals, friend, hand, headPicture, ownHands } from '#puppet';
import {
  blue,
  coral,
  cream,
  FloatEffect,
  groundShadow,
  ink,
  mainPill,
  paint,
  painting,
  papered,
  pink,
  sky,
  square,
  sun,
  swaying,
  white,
  wood,
} from '#scenery';
import { tap } from '#solving';

/**
 * Where the arrow lands. Its y is also the arrow's starting height, so the flight is level, and
 * the rings on the cushion are placed from it.
 */
const HIT = { x: 178.41, y: -273.252 };

/** The dog is in none of the pictures: shoot the toy arrow at the sofa cushion. */
export class vantu_kel_level_155 extends ClassicLevel {
  arrowNode!: Node;
  /** The bowstring, drawn and released. */
  obliqueLineNode!: Node;
  straightLineNode!: Node;
  /** Its children are wrong spots, as are the two balloons. */
  screenNode!: Node;
  heartNode1!: Node;
  heartNode2!: Node;
  /** The dog's tail, head and paws, and his surprise. */
  buttNode!: Node;
  headNode!: Node;
  legNode!: Node;
  surprisedNode!: Node;
  snickerSpriteFrame!: Picture;
  hitSound!: Sound;
  dogSound!: Sound;
  protected override winTimes = SLOW_WIN;

  /**
   * The spots are gathered once, here, so a picture added to screenNode later would not count as
   * wrong. When the mark of a wrong tap has gone, gameState returns to 0 and play goes on.
   */
  override onLoad() {
    const spots = [...this.screenNode.children, this.heartNode1, this.heartNode2];
    const reopen = () => void (this.gameState = 0);
    onTap(this, spots, touch => this.wrongTouch(touch, { gone: reopen }), { oneFinger: true });
  }

  shootArrowHandle() {
    // The drawn string doubles as the sign that the arrow is still on the bow, so a second press
    // does nothing.
    if (!this.obliqueLineNode.active) return;
    // The outcome is settled before the flight; gameRight follows about 1.65 seconds later, at the
    // end of rouseDog.
    this.decideWin();
    this.obliqueLineNode.active = false;
    this.straightLineNode.active = true;
    this.onBtnSound();
    // The dog is roused at the moment of landing. The quiver that follows takes 0.35 seconds and
    // runs alongside him.
    tween(this.arrowNode)
      .to(0.25, HIT, pop)
      .call(() => this.rouseDog())
      .repeat(3, quiver => quiver.to(0.05, { angle: 5 }).to(0.05, { angle: -5 }))
      .to(0.05, { angle: 0 });
  }

  /**
   * The tail shows half a second after the hit, and the head comes up 0.1 seconds later. The head
   * rises for 0.3 seconds and the next wait lasts 0.8, so he is at rest when the laughing face is
   * swapped in.
   */
  private rouseDog() {
    audio.effect(this.hitSound);
    tween(this.buttNode)
      .wait(0.5)
      .to(0.1, { opacity: 255 })
      .call(() => {
        // Head and paws are inactive until now, so they have to be switched on before the head can
        // be seen to rise.
        this.headNode.active = this.legNode.active = true;
        tween(this.headNode).by(0.3, { y: 120 }, backOut);
      })
      .wait(0.8)
      .call(() => {
        audio.effect(this.dogSound);
        this.headNode.get(Sprite)!.picture = this.snickerSpriteFrame;
        this.surprisedNode.active = true;
        this.gameRight();
      });
  }
}

const { arc, block, curve, disc, dome, line, outlined, oval, row } = paint;
const FUR = animals.dog.fur;

/**
 * The sky lies 18 inside the wooden frame on each side: a picture of 230 has a window of 194 and a
 * motif of about 152.
 */
const framed = (name: string, x: number, y: number, size: number, icon: Picture) =>
  painting(
    name,
    square(x, y, size),
    outlined(block(0, -size / 2, size, size, wood, 10), block(0, 18 - size / 2, size - 36, size - 36, sky, 4)),
    picture('motif', icon, square(0, 0, size * 0.66)),
  );
const screenNode = node(
  'pictures',
  {},
  framed('poodle picture', -200, 250, 230, pic('poodle')),
  framed('bone picture', 30, 290, 160, pic('bone')),
);
/**
 * The string ends at 290 - x, -230 - y from the balloon, which is the point 290, -230 in the scene
 * wherever the balloon hangs. The sofa is drawn later and covers that end.
 */
const balloon = (name: string, x: number, y: number, icon: Picture) =>
  node(
    name,
    square(x, y, 150),
    part(FloatEffect),
    painting('string', {}, line(ink, 4, 0, -50, 8, -150, 0, -300, 290 - x, -230 - y)),
    picture('heart', icon, square(0, 0, 160)),
  );
const [heart1, heart2] = [
  balloon('red balloon', 275, 300, pic('red-heart')),
  balloon('pink balloon', 190, 170, pic('pink-heart')),
];

const sofaBack = painting(
  'sofa',
  { x: 180, y: -400 },
  outlined(
    row(2, 270, x => block(x, 0, 30, 40, wood, 6)),
    block(0, 30, 330, 270, blue, 56),
  ),
);
/**
 * The target rings go from large to small, so that each smaller one lies on top of the last.
 */
const seat = painting('cushion', { x: 180, y: -400 }, [
  outlined(
    block(0, 24, 320, 60, paint.lighter(blue), 22),
    block(10, 70, 210, 170, sun, 50),
    row(2, 320, x => block(x, 24, 56, 150, blue, 28)),
  ),
  [110, 70, 30].map((size, i) => disc(0, HIT.y + 412, size, i % 2 ? white : coral)),
]);
/**
 * The same line is drawn twice: 36 wide in ink, then 24 wide in fur, which leaves an outline of 6
 * on either side. The archer's bow is made in the same way.
 */
const tail = painting(
  'tail',
  { x: 280, y: -230, opacity: 0 },
  [line(ink, 36, 0, 0, 36, 36, 46, 84), line(FUR, 24, 0, 0, 36, 36, 46, 84)],
  swaying(16, 0.3),
);
/**
 * Starts behind the cushion, and rouseDog lifts it by 120, from y -215 to -95.
 */
const head = picture('dog', headPicture(animals.dog, 'surprise'), { ...square(185, -215, 210), active: false });
const paws = painting('paws', { x: 188, y: -172, active: false }, outlined(row(2, 140, x => oval(x, 0, 56, 46, FUR))));
const surprise = picture('surprise', 'sparkles', { ...square(50, -40, 100), active: false });

const limb = arc(-50, 0, 110, 135, -65, 65);
/**
 * Both strings share their ends at y 122 and -122, so swapping one for the other seems to let the
 * string snap straight.
 */
const drawnString = painting('drawn string', {}, line(ink, 5, -4, 122, -62, 0, -4, -122));
const slackString = painting('released string', { active: false }, line(ink, 5, -4, 122, -4, -122));
const limbs = painting('limbs', {}, [curve(ink, 26, limb), curve(coral, 14, limb)]);
/** One paw holds the bow by its middle, the other one draws the string. */
const drawsBow = ownHands('draws bow', which => hand(which, which === 1 ? [177, 43] : [-17, 43]));
/**
 * A node of the scene and not of the archer, so it can leave the bow without her.
 */
const arrow = painting(
  'arrow',
  { x: -50, y: HIT.y },
  outlined(
    paint.polygon(pink, -212, 24, -165, 0, -212, -24),
    block(-110, -7, 190, 14, cream, 6),
    paint.at(0, 0, dome(0, 0, 64, 34, coral), 1, 90),
  ),
);
const archer = friend(
  'archer',
  {
    animal: 'rabbit',
    wears: 'tunic',
    feels: 'sly',
    hands: drawsBow,
    reacts: true,
    carries: { paw: node('bow', { x: -58 }, drawnString, slackString, limbs) },
  },
  { x: -270, y: -420, size: 450 },
);

/**
 * The order is the depth: tail and head come between the sofa back and the cushion, so the dog
 * rises from behind it, while the paws come after the cushion and rest on its front.
 */
export default level(
  vantu_kel_level_155,
  '用吸盘箭找出小狗。',
  {
    arrowNode: arrow,
    obliqueLineNode: drawnString,
    straightLineNode: slackString,
    screenNode,
    heartNode1: heart1,
    heartNode2: heart2,
    buttNode: tail,
    headNode: head,
    legNode: paws,
    surprisedNode: surprise,
    snickerSpriteFrame: headPicture(animals.dog, 'laugh'),
    hitSound: sound('boing'),
    dogSound: sound('bark'),
  },
  papered({ variant: 10 }),
  screenNode,
  heart1,
  heart2,
  groundShadow(180, -400, 380),
  sofaBack,
  tail,
  head,
  seat,
  paws,
  surprise,
  archer,
  arrow,
  mainPill(
    'launch',
    '放箭',
    { x: -50, y: -455, width: 220, height: 96 },
    {},
    clicks(vantu_kel_level_155, 'shootArrowHandle'),
  ),
  rightMark({ x: -40, y: 70 }),
);

export const solve = [tap('launch')];
export const wrong = [tap('poodle picture')];
