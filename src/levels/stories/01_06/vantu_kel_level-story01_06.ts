/*
 * Runs two searches for a thief: first a lens is dragged over the room until it is near the
 * window, then fog is rubbed off the pane close up. Each stage is started by its initEventGame
 * method and ended through winStage, after which the script goes on. The class switches the lens,
 * the masks and the wiping on and off, and resetView chooses between the two states by
 * storyGame.step. onLoad has to note the lens's place before anything moves it, since
 * resetMagnifer goes back to it.
 */
import {
  type Class,
  ClipPlayer,
  Drawing,
  Mask,
  type Node,
  needs,
  node,
  OverlapCircle,
  OverlapPolygon,
  type OverlapShape,
  type Point,
  part,
  picture,
  point,
  Sprite,
  shape,
  smooth,
} from '#engine';
import { distanceBetween } from '#gestures';
import { lensFrame, PolyMask, roundMask } from '#lens';
import { outfitOf, ownOutfit } from '#puppet';
import { glow, guideHand, ink, sky, square, swaying, white } from '#scenery';
import { drag, rub } from '#solving';
import { call, cast, inTurn, moves, sound, story, together, vantu_kel_level_storytemp, wait } from '#story';
import { Daub, wipeLayer } from '#wipe';
import { board, place } from '../sets/places';
import { arch, glass, PANE, room, shadow, sofa, WINDOW, wall, windowFrame } from './room';

const FOG_BRUSH = 70;

/** Who took a bite? Cream prints lead from the cake to the window, and behind its fog somebody smacks his lips. */
export class vantu_kel_level_story01_06 extends vantu_kel_level_storytemp {
  GameUI01_06_01!: Node;
  /** The lens, with its hole and what glows in it. */
  fangdajing!: Node;
  maskNode!: Node;
  maskSpNode!: Node;
  fangdajingSp = needs(Sprite);
  room!: Node;
  endPosNode!: Node;

  GameUI01_06_02!: Node;
  /** The clear pane, rubbed in where the fog is rubbed off. */
  daub = needs(Daub);
  daub2 = needs(Daub);
  tongue = needs(ClipPlayer);

  private magniferOriginPos: Point = { x: 0, y: 0 };
  private offsetMagniferMask: Point = { x: 0, y: 0 };

  override onLoad() {
    super.onLoad();
    // Wiping stays off outside the second stage's game: it is also switched off on entering a
    // stage and on a reset, and only initEventGame01_06_02 turns it on.
    this.letWipe(false);
    this.magniferOriginPos = this.fangdajing.position;
    // The lens starts at (-215, -190) and maskSpNode at (0, 0), so the offset is (-215, -190).
    // Taking the lens's first place from it in resetMagnifer gives (0, 0) again.
    this.offsetMagniferMask = point.sub(this.fangdajing.position, this.maskSpNode.position);
  }

  override onEnterGame(stage: string) {
    this.letWipe(false);
    super.onEnterGame(stage);
  }

  override resetView() {
    this.GameUI01_06_01.active = this.GameUI01_06_02.active = false;
    this.room.opacity = 255;
    for (const layer of [this.daub, this.daub2]) layer.init(FOG_BRUSH);
    this.letWipe(false);
    // A step above 1 means the close view: the pane is switched on and the lens stays away.
    const isAtWindow = this.storyGame.step > 1;
    this.showPane(isAtWindow);
    this.fangdajing.active = false;
    if (!isAtWindow) this.resetMagnifer();
  }

  resetMagnifer() {
    const { fangdajing, maskSpNode, magniferOriginPos } = this;
    fangdajing.active = true;
    fangdajing.position = magniferOriginPos;
    maskSpNode.position = point.sub(this.offsetMagniferMask, fangdajing.position);
  }

  // ---- 1: prints of cream, which only the lens shows

  initEventGame01_06_01() {
    const { fangdajing, maskSpNode } = this;
    this.resetMagnifer();
    this.useLens(true);
    this.search(fangdajing, {
      pinned: [maskSpNode],
      // The lens starts about 630 from the window, so it has to be moved a good way; 150 is
      // generous enough that its middle need not hit the goal.
      isThere: () => distanceBetween(fangdajing, this.endPosNode) < 150,
      arrived: () => this.findWindow(),
      missed: () => this.explain(),
    });
  }

  /** Radish has to say something about what is in her pocket. */
  private explain() {
    // The order is that of the cast in the story below, where Minnow comes first and Radish
    // second.
    const [minnow, radish] = this.storyGame.roles as [Node, Node];
    const isAtPocket = point.distance(this.fangdajing.toWorld(), this.above(radish, POCKET)) < 110;
    isAtPocket ? this.storyGame.say(1386, radish) : this.storyGame.say(1311, minnow);
  }

  private findWindow() {
    this.winStage({ chime: true, panel: 'fades' });
    this.useLens(false);
    this.fangdajing.active = false;
    // The pane belongs to the next stage, but its layers and mask are switched on right here, when
    // the lens is put away.
    this.showPane(true);
  }

  private useLens(on: boolean) {
    const { maskNode, fangdajingSp } = this;
    fangdajingSp.node.active = on;
    this.switchMask(maskNode, OverlapCircle, on);
  }

  // ---- 2: the fog on the pane

  initEventGame01_06_02() {
    this.fangdajing.active = false;
    this.letWipe(true);
    const clear = () => {
      this.daub.drawFinish();
      this.winStage({ panel: 'fades' });
    };
    // both layers are wiped, but only the fog's share is judged
    this.takeStrokes(this.daub);
    // Both layers get the same brush as in resetView, so the clear pane comes in along the very
    // strokes that take the fog away. At 0.5, clear runs: it finishes the daub layer, then wins
    // the stage.
    this.wipe(this.daub2, 0.5, clear, { radius: FOG_BRUSH });
  }

  /** Stops Swipe's licking. */
  holdStill() {
    // The script calls this method by its name as a string, so renaming it here means renaming it
    // there.
    this.tongue.paused = true;
  }

  private letWipe(on: boolean) {
    this.daub.canDraw = this.daub2.canDraw = on;
  }

  private showPane(on: boolean) {
    this.daub.node.active = this.daub2.node.active = on;
    // Relies on the pane, which carries the polygon and the PolyMask, being the layer's first
    // child.
    this.switchMask(this.daub.node.children[0]!, OverlapPolygon, on);
  }

  /**
   * The given node needs both a PolyMask and an overlap shape of the given kind. The shape is
   * switched before the mask is drawn or cleared, so the two agree at that moment.
   */
  private switchMask(hole: Node, form: Class<OverlapShape>, on: boolean) {
    const mask = hole.get(PolyMask)!;
    hole.get(form)!.enabled = on;
    on ? mask.draw() : mask.clear();
  }
}

const [minnow, radish, swipe] = cast('minnow', 'radish', 'swipe');

/** Above her feet. */
const POCKET = 200;
/** What else the lens brings to light. */
const secrets = [
  picture('vegetarian lunch', 'meat-on-bone', square(258, POCKET - 400, 110)),
  picture('cutlery', 'fork-and-knife', square(-238, -225, 84)),
  picture('bulb', 'light-bulb', { ...square(-215, 290, 100), angle: 180 }),
];
/** The prints lead from the plate over the sofa and up the wall. */
const trail: [x: number, y: number, angle: number][] = [
  [-30, -250, -70],
  [30, -215, -60],
  [90, -165, -40],
  [110, -80, -5],
  [45, -10, 25],
  [75, 85, -20],
  [135, 165, -40],
  [WINDOW.x, WINDOW.y, -30],
];
/**
 * The light inside the lens is shifted by the opposite of this, so at the start the two cancel out
 * and the prints can be given in the room's own coordinates.
 */
const LENS = { x: -215, y: -190 };
const maskSpNode = node(
  'maskSpNode',
  {},
  node(
    'light',
    { x: -LENS.x, y: -LENS.y },
    shape('violet', { width: 1700, height: 1900 }, { fill: '#4A2F9A99' }),
    ...trail.map(([x, y, angle], i) => picture(`print ${i}`, 'paw', { ...square(x, y, 74), angle, color: '#FFF6B0' })),
    ...secrets,
  ),
);
/**
 * The hole and the frame take the same radius, 90, and must change together.
 */
const maskNode = roundMask('maskNode', 90, {}, maskSpNode);
const frame = lensFrame(90);
const fangdajing = node('fangdajing', { ...LENS, width: 240, height: 240 }, maskNode, frame);
const endPosNode = node('endPosNode', WINDOW);
const guide = guideHand('guide', LENS, [280, -20]);

// ---- close to the window

const CLOSE_UP = { x: 0, y: -50 };
/** Swipe's place behind it. */
const AT_PANE = -50;
/**
 * The anchor near its upper end makes the tongue swing from the mouth.
 */
const tongue = shape(
  'tongue',
  { x: 3, y: -42, width: 42, height: 56, anchorY: 0.9 },
  { fill: '#F2637E', line: ink, radius: 20 },
  swaying(28, 0.5),
);
const cream = shape('cream', { width: 74, height: 50 }, { fill: '#FFF8EC', line: ink, radius: 25 });
/** The cream on Swipe's nose, and his tongue. */
const traces = node('traces', { x: AT_PANE, y: -10 }, tongue, cream);
const loot = picture('loot', 'shortcake', { ...square(AT_PANE + 100, -120, 120), angle: -14 });
/**
 * At first even the top of its pole, at -240, is below the pane's lower edge at -190; raising the
 * flag to -190 brings the cloth into view.
 */
const whiteFlag = node(
  'white flag',
  { x: -190, y: -420 },
  swaying(12, 0.8),
  board('pole', { y: 80, width: 16, height: 200 }),
  shape('cloth', { x: 62, y: 136, width: 120, height: 84 }, { fill: white, line: ink, radius: 10 }),
);
const crumby = ownOutfit('crumby', { ...outfitOf('stripedJumper'), accessory: 'crumbs' });
/**
 * Swipe and his things are children of the pane, so they are cut to its arch and appear only where
 * daub has been rubbed in.
 */
const pane = node(
  'pane',
  PANE,
  part(Drawing),
  part(Mask, { shape: 'drawing' }),
  part(OverlapPolygon, { points: arch }),
  part(PolyMask),
  glass('garden', sky),
  shape('hill', { x: 60, y: -210, width: 700, height: 200 }, { form: 'circle', fill: '#9BD66A' }),
  swipe.node,
  traces,
  loot,
  whiteFlag,
);
const fog = glass('fog', '#E9F3F7C8');
const daub2 = wipeLayer('daub2', fog, {}, CLOSE_UP);
const daub = wipeLayer('daub', pane, { rubIn: true }, CLOSE_UP);
/**
 * Stands at the same x as Swipe, so rubbing the fog away puts the sharp figure where the vague one
 * was.
 */
const blur = picture('blur', 'raccoon', { ...square(AT_PANE, 70, 270), color: '#54708A' }, swaying(5, 0.7));
const fogGuide = guideHand('fog guide', { x: -110, y: -40 }, [220, -40]);
const atWindow = place(
  'at the window',
  { ...wall, horizon: -620 },
  node('outside', CLOSE_UP, glass('haze', '#A9CBDD'), blur),
  daub,
  daub2,
  windowFrame(CLOSE_UP),
  sofa({ x: -215, y: -545, scale: 1.35 }),
);

/**
 * When Swipe gives in, he, the traces and the loot sink in the same 0.8 seconds, because the
 * traces and the loot are separate nodes that would otherwise stay hanging at the pane. Radish's
 * line waits 0.4, just as long as her walk.
 */
export default story(vantu_kel_level_story01_06, {
  cast: [minnow, radish, swipe],
  imgRight: [],
  own: {
    fangdajing,
    maskNode,
    maskSpNode,
    fangdajingSp: frame,
    room,
    endPosNode,

    daub,
    daub2,
    tongue,
  },
  stages: {
    '01_06_01': {
      from: 0,
      scene: room,
      there: [minnow.at(-240, undefined, { feels: 'think' }), radish.at(240, undefined, { feels: 'surprise' })],
      before: [wait(0.3), radish.says(1033, 'afraid'), minnow.says(1034, 'sly')],
      asks: '寻找线索',
      gesture: 'lens',
      panel: [glow(fangdajing), fangdajing, endPosNode],
      guides: [guide],
      after: [
        radish.feels('surprise'),
        minnow.hands('point', 'stand'),
        minnow.says(1035, 'surprise'),
        moves(shadow, { y: 0 }, 0.25, smooth),
        wait(0.7),
        sound('gasp'),
        moves(shadow, { y: -340 }, 0.15),
        wait(0.4),
        moves(shadow, { y: -60 }, 0.5, smooth),
        wait(0.3),
      ],
    },
    '01_06_02': {
      from: 6.01,
      scene: atWindow,
      there: [
        swipe.at(AT_PANE, -430, { size: 1.15, looks: 'right', skin: crumby, hands: 'holdthing' }),
        sound('munching'),
      ],
      before: [wait(1.2)],
      asks: '滑动擦除',
      guides: [fogGuide],
      after: [
        swipe.feels('surprise'),
        call('holdStill'),
        sound('gasp'),
        wait(0.3),
        swipe.says(1036, 'afraid'),
        radish.at(530, -655, { size: 1.15, feels: 'cross', opacity: 0 }),
        together(
          radish.moves({ opacity: 255 }, 0.2),
          radish.walksTo(240, 0.4),
          inTurn(wait(0.4), radish.says(1037, undefined, { below: true })),
          inTurn(
            wait(1.6),
            swipe.feels('sad'),
            together(swipe.moves({ y: -690 }, 0.8), moves(traces, { y: -300 }, 0.8), moves(loot, { y: -410 }, 0.8)),
            moves(whiteFlag, { y: -190 }, 0.4, smooth),
          ),
        ),
      ],
    },
  },
});

/**
 * The second one rubs daub2, the layer whose share decides the stage.
 */
export const solve = {
  1: [drag('fangdajing', { to: 'endPosNode' })],
  2: [rub('daub2')],
};
/**
 * Such a short drag ends well over 150 from the window, so missed runs instead of arrived.
 */
export const wrong = { 1: [drag('fangdajing', { by: [120, 60] })] };
