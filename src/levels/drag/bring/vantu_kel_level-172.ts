/*
 * The glasses are dragged from the cat's face to grandpa's nose, after which he sees clearly and
 * his paper turns the right way up. start() places the glasses and measures how the strap hangs
 * from them, update() keeps the strap in step, and putOn() plays the ending. The ending is split
 * between direct changes to the two friends and the clip, which finds its nodes by name. A rename
 * in the scene must therefore be repeated in the tracks.
 */
import {
  backOut,
  ClipPlayer,
  clip,
  evenly,
  type Node,
  needs,
  node,
  type Point,
  part,
  picture,
  point,
  track,
} from '#engine';
import { clicks, draggable, listen } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { Friend, friend } from '#puppet';
import {
  beckoning,
  blue,
  coral,
  cream,
  groundShadow,
  leaf,
  livingRoom,
  paint,
  painting,
  remark,
  speakUp,
  square,
  sun,
  veil,
  white,
} from '#scenery';
import { drag, type Exceptions } from '#solving';

const SNAP = 70;

/** Grandpa holds his paper upside down, and the cat looks far too clever. */
export class vantu_kel_level_172 extends vantu_kel_level_base {
  startPosNode!: Node;
  endPosNode!: Node;
  /** The glasses and their strap. */
  eyeGlass!: Node[];
  /** The gleam on the glasses once they are back. */
  glassNode!: Node;
  roleGlass = needs(Friend);
  cat = needs(Friend);
  paper!: Node;
  gripe!: Node;
  /**
   * The strap's place relative to the glasses, set once in start() and added again in every
   * update().
   */
  private offset: Point = { x: 0, y: 0 };

  override start() {
    const [glasses, strap] = this.eyeGlass as [Node, Node];
    // Has to be taken before the glasses move to the cat, while both still lie as drawn. That
    // gives (0, -8); taken afterwards it would be (-186, -174), and the strap would hang far from
    // the glasses.
    this.offset = point.sub(strap.position, glasses.position);
    glasses.position = this.startPosNode.position;
    draggable(this, glasses, {
      y: [-500, 500],
      target: this.endPosNode,
      within: SNAP,
      early: true,
      home: false,
      start: () => this.cat.feel('surprise').poseHands('cheeks'),
      hit: () => this.putOn(glasses),
    });
    // Touching grandpa or his paper brings up the gripe, but only while the level takes moves.
    const grumble = () => this.takesMoves() && speakUp(this.gripe);
    for (const touched of [this.roleGlass.node, this.paper]) listen(this, touched, { start: grumble });
  }

  override update() {
    // The strap is a sibling of the glasses, not a child, so dragging them would leave it behind
    // without this. Index 0 must be the glasses and index 1 the strap.
    this.eyeGlass[1]!.position = point.add(this.eyeGlass[0]!.position, this.offset);
  }

  private putOn(glasses: Node) {
    // The drag can hit up to SNAP away from the nose: at (-126, 69) the glasses are still 50 off.
    // They are set exactly on the mark before being attached to the face.
    glasses.position = this.endPosNode.position;
    this.gameRight(1);
    this.roleGlass.feel('amazed').attach(glasses, 'face');
    this.cat.feel('whistle').poseHands(null).wear({ hat: undefined });
    // The gleam is in the scene from the beginning with opacity 0, so showing it takes no more
    // than this.
    this.glassNode.opacity = 255;
    this.node.get(ClipPlayer)!.play();
  }
}

const { arc, block, curve, outlined } = paint;
const grandpa = friend(
  'grandpa',
  { animal: 'koala', wears: 'cardigan', color: leaf, hat: 'flat', feels: 'bored', hands: 'holdbox' },
  { x: -170, y: -450, size: 620 },
);
const cat = friend(
  'cat',
  {
    animal: 'cat',
    fur: '#F6E7CF',
    color: coral,
    wears: 'waistcoat',
    hat: 'graduate',
    feels: 'proud',
    hands: 'hips',
    looks: 'left',
    shadow: false,
  },
  { x: 190, y: -260, size: 540 },
);
const books = painting(
  'books',
  { x: 190, y: -440 },
  [blue, coral, sun, leaf].map((cover, i) => {
    // Neighbouring books shift to opposite sides for an untidy pile. Each lies 46 higher and is 14
    // narrower than the one below: 270, 256, 242, 228.
    const x = i % 2 ? 14 : -10;
    return [
      outlined(block(x, i * 46, 270 - i * 14, 46, cover, 10)),
      block(x + 20, i * 46 + 12, 200 - i * 14, 22, cream, 6),
    ];
  }),
);
/**
 * This marker and the next draw nothing; their positions are where the glasses start and where
 * they belong.
 */
const onCat = node('start', { x: 186, y: 166 });
const onNose = node('nose', { x: -166, y: 39 });
const glasses = picture('glasses', 'scholar-glasses', { width: 200, height: 100 });
const strap = painting('strap', { y: -8 }, curve('#C8962A', 5, arc(0, 0, 94, 125, 180, 360)));
const paper = picture('paper', 'grandpa-paper', { x: -170, y: -215, angle: 180 });
const gripe = remark('gripe', '这报纸印反了！', { x: -130, y: 300, width: 320, height: 110 }, 'below');
const gleam = picture('gleam', 'sparkles', { ...square(-40, 130, 110), opacity: 0 }, beckoning(0.2));
/**
 * The first values repeat those in the scene, 170 for the haze and 180 for the paper, so the clip
 * begins without a jump.
 */
const sharpen = clip('sharpen', {
  tracks: [
    track('haze', evenly(0.5, { opacity: [170, 0] })),
    track('paper', evenly(0.7, { angle: [180, 0] }, backOut)),
    track('puzzled', evenly(0.2, { opacity: [255, 0] })),
  ],
});

export default level(
  vantu_kel_level_172,
  '请帮我找找眼镜。',
  {
    startPosNode: onCat,
    endPosNode: onNose,
    eyeGlass: [glasses, strap],
    glassNode: gleam,
    roleGlass: grandpa,
    cat,
    paper,
    gripe,
  },
  part(ClipPlayer, { clips: [sharpen] }),
  clicks(vantu_kel_level_172, 'onClickSound'),
  livingRoom({ variant: 4 }),
  veil('haze', white, 170),
  groundShadow(190, -440, 320),
  books,
  cat,
  grandpa,
  paper,
  picture('puzzled', 'red-question-mark', { ...square(-270, 240, 100), angle: 15 }),
  onCat,
  onNose,
  strap,
  glasses,
  gleam,
  gripe,
  rightMark({ x: -150, y: 310 }),
);

export const solve = [drag('glasses', { to: 'nose' })];
/**
 * Ends at (86, -134), about 306 from the nose and well outside SNAP.
 */
export const wrong = [drag('glasses', { by: [-100, -300] })];
/**
 * The drag has no miss handler and no home to return to, so a drop elsewhere passes without a
 * mark.
 */
export const exceptions: Exceptions = { noWrongMark: 'The glasses stay wherever they are put down.' };
