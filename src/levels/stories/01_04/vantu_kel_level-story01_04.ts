/*
 * Dresses Minnow for work: the player gives her garments from a rail, and a bar shows how ready
 * each one makes her. Touches lead to handOver, which flies the garment to her, and then to putOn,
 * which changes her skin, face and bar. The isFlying flag lets one garment travel at a time, and
 * only the last in the list wins. The script then piles hats and loaves on her.
 */
import {
  type Node,
  type NodeSpec,
  node,
  type Picture,
  type Point,
  particles,
  pic,
  picture,
  pop,
  shape,
  tween,
} from '#engine';
import { follow } from '#gestures';
import { hatPicture, type Top, topPicture } from '#puppet';
import { coral, guideHand, ink, leaf, paragraph, square, white, wood } from '#scenery';
import { wait as pause, tap } from '#solving';
import { cast, hides, inTurn, moves, shows, sound, story, together, vantu_kel_level_storytemp, wait } from '#story';
import { board, ceiling, place, rug } from '../sets/places';
import { knob } from '../sets/props';

/**
 * Height of the full bar. The bar starts at y -96 and grows up to 144; the tube around it is 8
 * taller and centred on 24, so it runs from -100 to 148 and leaves 4 free at either end.
 */
const FULL = 240;
/** For each garment: its skin, how far it fills the bar, her face and what Bun thinks of it. */
const garments = [
  { skin: 'dayi', ready: 0.2, face: 'sweat', remark: 1307 },
  { skin: 'qunzi', ready: 0.5, face: 'love', remark: 1308 },
  { skin: 'neiyi1', ready: 1, face: 'happy', remark: null },
] as const;
/**
 * The garments and the items on the rail are matched by index, so both lists keep the order coat,
 * skirt, whites. The last index is the one that wins.
 */
const LAST = garments.length - 1;

/** First day at the bakery, and nothing to wear but everything. */
export class vantu_kel_level_story01_04 extends vantu_kel_level_storytemp {
  GameUI01_04_01!: Node;
  items!: Node[];
  /** Its height shows how ready she is. */
  progBar!: Node;
  /** Marks Minnow's feet. */
  eposNode01!: Node;
  /** One garment is on its way to her; the others wait. */
  private isFlying = false;

  /**
   * Empties the bar and hides the panel before the inherited entry begins the stage.
   */
  override onEnterGame(stage: string) {
    this.resetView();
    super.onEnterGame(stage);
  }

  override resetView() {
    this.progBar.height = 0;
    this.GameUI01_04_01.active = false;
  }

  protected override showPanel(panel: Node) {
    this.growPanel(panel);
  }

  initEventGame01_04_01() {
    this.isFlying = false;
    for (const [k, item] of this.items.entries()) {
      // Read anew on each entry as the place to return to, which is why handOver puts the item
      // back there after its flight.
      const home = item.position;
      item.active = true;
      this.touch(item, {
        // While another garment is flying, both moving and letting go are ignored. Letting go
        // needs no distance, so a plain tap hands the garment over too.
        move: touch => void (this.isFlying || follow(item, touch)),
        lift: () => void (this.isFlying || this.handOver(item, k, home)),
      });
    }
  }

  /**
   * The flag goes up before anything else, and the item stops listening so that it cannot be
   * handed over twice. After the flight the flag is cleared, the item goes back to its place on
   * the rail, and she puts the garment on.
   */
  private async handOver(item: Node, k: number, home: Point) {
    this.isFlying = true;
    this.stopListening(item);
    this.dropGuide(item);
    await this.throwTo(this.eposNode01, item);
    this.isFlying = false;
    item.position = home;
    this.putOn(k);
  }

  /**
   * The bar is set to the value of the garment and does not add up: the coat gives 240 * 0.2 = 48,
   * the skirt 120, the whites 240. The coat after the skirt therefore lowers it from 120 to 48.
   */
  private putOn(k: number) {
    const { progBar, storyGame } = this;
    const { skin, ready, face, remark } = garments[k]!;
    const isDone = k === LAST;
    // Decided at once, before the bar has filled; the stage closes 1 second after the bar's 0.2
    // second rise.
    if (isDone) this.decideWin();
    storyGame.setSkin('role1', skin);
    storyGame.runAnim('role1', `anim_face_${face}_101`);
    // The whites carry null, so Bun makes no remark about them.
    if (remark) storyGame.say(remark, storyGame.roles[1]!, { below: true });
    // A hop of 34 up and the same 34 down, both relative, so she lands where she stood.
    tween(storyGame.roles[0]!).by(0.12, { y: 34 }).by(0.12, { y: -34 });
    const steps = tween(progBar).to(0.2, { height: FULL * ready }, pop);
    if (isDone) steps.wait(1).call(() => this.winStage({ markAfter: 0, resumeAfter: 1, panel: 'shrinks' }));
  }
}

const [minnow, bun] = cast('minnow', 'bun');
/**
 * Minnow's place, from which the pile on her is worked out. The hats sit at -440 + 466 + 92 * i,
 * which is y 118, 210 and 302.
 */
const HER = { x: -20, y: -440 };

const dresser = board(
  'dresser',
  { x: 238, y: -222, width: 260, height: 216 },
  '#C98A55',
  ...[52, -48].map(y => board(`drawer ${y}`, { y, width: 216, height: 82 }, wood, knob(0, 0, 26))),
);
const mirror = node(
  'mirror',
  { x: -282, y: -110 },
  board('stand', { y: -200, width: 30, height: 60 }, '#C98A55'),
  board('foot', { y: -230, width: 120, height: 24 }, '#C98A55'),
  shape('frame', { width: 156, height: 380 }, { form: 'circle', fill: '#C98A55', line: ink }),
  shape('glass', { width: 118, height: 334 }, { form: 'circle', fill: '#DDF1F8', line: ink }),
  ...[-20, 20].map(x => shape(`shine ${x}`, { x, y: 60 - x, width: 12, height: 120, angle: -30 }, { fill: white })),
);
const frame = { x: 238, y: 24, width: 250, height: 286 };
/**
 * Bun's node stands between the view outside and the window bars, dresser and plant, so he looks
 * in through the window from behind them.
 */
const room = place(
  'bedroom',
  { wall: '#CFE8D8', stripes: '#C4E1CF', floor: '#C58B5E', horizon: -330 },
  ceiling(445),
  mirror,
  shape('outside', frame, { fill: '#BFE6F7' }),
  picture('tree', 'deciduous-tree', square(190, -10, 200)),
  bun.node,
  shape('window', frame, { line: white, lineWidth: 18, radius: 14 }),
  shape('outline', { ...frame, width: 274, height: 310 }, { line: ink, radius: 22 }),
  dresser,
  picture('plant', 'potted-plant', square(335, -62, 110)),
  rug({ x: -20, y: -450, width: 480, height: 120 }, '#F5B7A5'),
);

// ---- the clothes rail

const hanging = (name: string, x: number, top: Top, ...more: NodeSpec[]) =>
  node(
    name,
    { x, y: 240, width: 200, height: 220 },
    shape('hook', { y: 108, width: 8, height: 60 }, { fill: ink }),
    shape('hanger', { y: 84, width: 96, height: 16 }, { fill: wood, line: ink, lineWidth: 5, radius: 8 }),
    picture('clothes', topPicture(top), { width: 214, height: 220 }),
    ...more,
  );
const items = [
  hanging('coat', -220, 'winterCoat'),
  hanging('skirt', 0, 'blouse'),
  hanging(
    'whites',
    220,
    'whites',
    picture('hat', hatPicture('chef'), { x: 62, y: 66, width: 130, height: 100, angle: -14 }),
  ),
];
const progBar = shape('progBar', { y: -96, width: 56, height: 0, anchorY: 0 }, { fill: leaf, radius: 14 });
/**
 * Has the same centre as the mirror and is slightly larger, 164 by 390 against 156 by 380, so it
 * takes the mirror's place while the panel is up.
 */
const progress = shape(
  'progress',
  { x: -282, y: -110, width: 164, height: 390 },
  { fill: white, line: ink, radius: 34 },
  shape('tube', { y: 24, width: 64, height: FULL + 8 }, { fill: '#F1E6D2', radius: 18 }),
  progBar,
  shape('glass', { y: 24, width: 64, height: FULL + 8 }, { line: ink, radius: 18 }),
  paragraph('caption', '上班准备', { y: -144, width: 144, height: 72 }, { size: 30, lineHeight: 34 }),
);
const eposNode01 = node('eposNode01', HER);

// ---- what a baker needs

/** Chef's hats that stack up to the ceiling. */
const hats = [1, 2, 3].map(i =>
  picture(`hat ${i}`, hatPicture('chef'), {
    x: HER.x,
    y: HER.y + 466 + i * 92,
    width: 228,
    height: 175,
    anchorY: 0.2,
    scale: 0,
  }),
);
/**
 * Here x is counted from Minnow but y is not: loaf 1 with -95, 130 ends up at -115, 130. Scale 0
 * keeps it unseen until the script pops it up.
 */
const loaf = (name: string, icon: Picture, x: number, y: number, angle = 0) =>
  picture(name, icon, { ...square(HER.x + x, y, 130), angle, scale: 0 });
const loaves = [
  loaf('loaf 1', pic('baguette-bread'), -95, 130),
  loaf('loaf 2', pic('croissant'), 100, 120),
  loaf('loaf 3', pic('baguette-bread'), 100, 372, 30),
  loaf('loaf 4', pic('pretzel'), -96, 366),
];
const guide = guideHand('coat guide', { x: -220, y: 200 }, [190, -380]);
const plaster = particles('plaster', 'dust', { x: HER.x, y: 440, active: false }, { direction: -90, spread: 70 });

/**
 * The hats pop up one by one while Minnow speaks. After the last, the bonk, the plaster and her
 * squash to scaleY 0.8 come together, and 0.875 restores her height.
 */
export default story(vantu_kel_level_story01_04, {
  cast: [minnow, bun],
  props: [eposNode01],
  front: [...loaves, ...hats, plaster],
  own: { items, progBar, eposNode01 },
  stages: {
    '01_04_01': {
      from: 0,
      scene: room,
      there: [minnow.at(HER.x, HER.y, { looks: 'left', skin: 'naked' })],
      before: [
        minnow.turnsTo('right'),
        wait(0.25),
        minnow.turnsTo('left'),
        wait(0.25),
        minnow.says(1025, 'think'),
        bun.at(238, -340, { size: 0.72, opacity: 0 }),
        bun.moves({ y: -326, opacity: 255 }, 0.2),
        minnow.turnsTo('right'),
        bun.says(1026, 'happy'),
        minnow.feels('standard'),
      ],
      asks: '拖动衣服',
      panel: [
        shape('rail', { y: 372, width: 640, height: 18 }, { fill: coral, line: ink, radius: 9 }),
        progress,
        ...items,
      ],
      guides: [guide],
      after: [
        together(
          minnow.says(1027, 'surprise', { below: true }),
          inTurn(
            ...hats.flatMap(hat => [sound('bubble'), moves(hat, { scale: 1 }, 0.14, pop)]),
            together(sound('bonk'), shows(plaster), minnow.moves({ scaleY: 0.8 }, 0.08)),
            minnow.moves({ scaleY: 0.875 }, 0.08),
          ),
        ),
        together(
          bun.says(1028, 'love', { below: true }),
          inTurn(wait(0.8), ...loaves.map(each => moves(each, { scale: 1 }, 0.1, pop)), minnow.feels('laugh')),
        ),
        hides(plaster),
      ],
    },
  },
});

/**
 * The whites alone win, without the other two. The losing attempt below pauses between its taps,
 * because a tap made while the coat is still flying is ignored.
 */
export const solve = { 1: [tap('whites')] };
/** Too warm, and too good for flour. */
export const wrong = { 1: [tap('coat'), pause(0.6), tap('skirt')] };
