/*
 * Plays four small puzzles in which a false prince is found out: two clues to tap, a talk with
 * choices, a photo to find with a lens, and a bin to drag to him. The clues are joined by index
 * across several lists, and the talk walks the interview table by node number, with visit and
 * speak calling each other until a line has no successor. decideWin marks the point where the
 * outcome is settled, and winStage follows once the player has seen the result. The story call
 * binds the nodes and scripts the scenes around the puzzles.
 */
import { CircleEff, ClueTips, clueTip, foundRing } from '#clues';
import {
  copy,
  instantiate,
  label,
  type Node,
  needs,
  needsAll,
  node,
  type Prefab,
  part,
  picture,
  point,
  Skeleton,
  shape,
  smooth,
  tween,
} from '#engine';
import { clicks, distanceBetween, givesWay, placeInWorld } from '#gestures';
import { Magnifer, magnifer } from '#lens';
import { binPicture } from '#puppet';
import { glow, guideHand, ink, pressable, rimGlow, setGlow, square, white } from '#scenery';
import { drag, pointOn, shown, tap, until } from '#solving';
import { cast, hides, inTurn, moves, shows, sound, story, together, vantu_kel_level_storytemp, wait } from '#story';
import { ChooseNode, DialogGameBubble, dialogGameBubble } from '#talk';
import { interview } from './interview';
import { castlePhoto, cluePictures, clueWords, falsePrince, lampPost, parasol, price, table, terrace } from './terrace';

const SECONDS_ON_CLUES = 2.5;
/** For the price tag and the bottle cap. */
const EXCUSES = [1365, 1366];
/**
 * Also the start of the guide hand, which must begin on the lens.
 */
const LENS_Y = -305;
/**
 * The largest distance between the centres of lens and photo that counts as a find.
 */
const LENS_REACH = 68;
const BIN_REACH = 150;
/**
 * Height of a figure at scale 1, measured from its feet. Half of it, times the scale, gives the
 * middle that the bin is aimed at.
 */
const FIGURE_HEIGHT = 590;
/** The bin is tapped and not moved. */
const TAP = 20;

/** A prince asks for Minnow's paw. His crown still has the price on it. */
export class vantu_kel_level_story01_18 extends vantu_kel_level_storytemp {
  GameUI01_18_01!: Node;
  /**
   * touchNodes, circleEffs, clueTips and EXCUSES share one index: 0 is the price, 1 the bottle
   * cap. Reordering one of them means reordering all four.
   */
  touchNodes!: Node[];
  circleEffs = needsAll(CircleEff);
  clueTips = needsAll(ClueTips);
  price!: Node;
  table!: Node;
  /**
   * Goes back to 0 in resetView. A count left at 2 would let the next single tap win.
   */
  private clueNum = 0;

  GameUI01_18_02!: Node;
  chooseNode = needs(ChooseNode);
  dialogBubblePrefab!: Prefab;
  uiRoot!: Node;
  private dialogBubble!: DialogGameBubble;

  GameUI01_18_03!: Node;
  magnifer = needs(Magnifer);
  photoPlace!: Node;
  photoNode!: Node;
  photoCloneLayer!: Node;

  GameUI01_18_04!: Node;
  trashNode!: Node;
  bottleCap!: Node;
  lampPost!: Node;
  /** Takes the touches on the lamp. */
  lamplight!: Node;

  override onLoad() {
    super.onLoad();
    // One bubble is made here and used again for each line of the talk.
    this.dialogBubble = this.uiRoot.addChild(instantiate(this.dialogBubblePrefab)).get(DialogGameBubble)!;
    this.dialogBubble.node.active = false;
  }

  override start() {
    // Makes the tag a child of the hat, so it follows his head and its own x and y count from
    // there.
    this.storyGame.roles[1]!.get(Skeleton)!.part('hat')!.addChild(this.price);
  }

  override resetView() {
    this.magnifer.node.active = false;
    // The rest only concerns the clues, which are used up after the first part.
    if (this.storyGame.step > 1) return;
    this.clueNum = 0;
    this.hideRings();
    for (const tip of this.clueTips) tip.showDefaultState();
  }

  // ---- 1: two clues

  initEventGame01_18_01() {
    for (const [i, clue] of this.touchNodes.entries()) this.onTap(clue, () => this.findClue(i));
    const [, fibs, radish] = this.storyGame.roles as [Node, Node, Node];
    this.remark(fibs, 1367, fibs, { below: true });
    this.remark(this.table, 1367, fibs, { below: true });
    this.remark(radish, 1368);
  }

  private findClue(i: number) {
    this.circleEffs[i]!.showEffect();
    this.clueTips[i]!.showFoundState();
    this.storyGame.playStarSound();
    this.storyGame.runAnim('role2', 'anim_face_sweat_0');
    this.storyGame.say(EXCUSES[i]!, this.storyGame.roles[1]!, { below: true });
    // The second find settles the part at once, but ring and card stay in view for
    // SECONDS_ON_CLUES before it is won.
    if (++this.clueNum < this.touchNodes.length) return;
    this.decideWin();
    this.after(SECONDS_ON_CLUES, () => {
      this.winStage();
      this.hideRings();
    });
  }

  private hideRings() {
    for (const ring of this.circleEffs) ring.node.active = false;
  }

  // ---- 2: three questions

  initEventGame01_18_02() {
    this.visit(0);
  }

  /**
   * Takes one step after a line has been spoken. A line without followers ends the talk, a reply
   * is spoken without asking, and Minnow's lines are offered as buttons. Picking 0, 1, 1 goes
   * through questions 1, 9 and 12 and ends with reply 13.
   */
  private visit(key: number) {
    const { next, delay } = interview[key]!;
    if (!next) {
      this.dialogBubble.node.active = false;
      return this.winStage();
    }
    // Only the first follower is looked at, so a node's list must hold either choices or a single
    // reply, never both. There are two buttons, so two choices are the limit.
    if (!interview[next[0]!]!.isAnswer) return void this.speak(next[0]!, delay);
    this.GameUI01_18_02.active = true;
    this.chooseNode.setTexts(next.map(answer => interview[answer]!.text));
    this.chooseNode.setOnChooseCallBack(choice => {
      // The buttons go before the line is typed, or a second choice could start another talk
      // beside this one.
      this.GameUI01_18_02.active = false;
      const question = next[choice]!;
      const [reply] = interview[question]!.next!;
      // A reply with no followers is the last one, so the part is already settled when its
      // question is picked.
      if (!interview[reply!]!.next) this.decideWin();
      void this.speak(question, 1);
    });
  }

  /** Types a line and visits it some seconds later. */
  private async speak(key: number, seconds: number) {
    const { text, dir, isAnswer, next } = interview[key]!;
    this.storyGame.runAnim('role1', `anim_face_${isAnswer ? 'sly' : 'bored'}_0`);
    // He looks surprised at a question, proud while his reply leads on, and sweats at the reply
    // that ends the talk.
    this.storyGame.runAnim('role2', `anim_face_${isAnswer ? 'surprise' : next ? 'proud' : 'sweat'}_0`);
    // The wait begins only after the whole text is typed, so long lines are not cut short.
    await this.dialogBubble.showText(text, dir);
    this.after(seconds, () => this.visit(key));
  }

  // ---- 3: the photo under the tablecloth

  initEventGame01_18_03() {
    const { magnifer: lens, photoNode } = this;
    // The lens starts in the middle of what the camera sees, wherever the camera stands. Its mask
    // is updated after this move, as it depends on the position.
    Object.assign(lens.node, { active: true, x: this.storyGame.cameraInPrefab.node.x, y: LENS_Y });
    lens.setEnable(true);
    lens.updateMaskPos();
    photoNode.active = true;
    // The photo is a child of the lens, so it is set to its hiding place in world terms again at
    // each start.
    placeInWorld(photoNode, this.photoPlace.toWorld());
    // Loops over a copy of the list, because destroying a child can change the list under the
    // loop.
    for (const old of [...this.photoCloneLayer.children]) old.destroy();
    // The check on active ends the search after the photo has been taken. Moving the lens over it
    // only prompts the player; letting go there picks it up.
    const isOnPhoto = () => photoNode.active && distanceBetween(lens.node, photoNode) <= LENS_REACH;
    lens.onMagniferTouchMoveCallBack = () => this.askToLetGo(lens.node, isOnPhoto());
    lens.onMagniferTouchEndCallBack = () => isOnPhoto() && this.pickUpPhoto();
  }

  private pickUpPhoto() {
    const { magnifer: lens, storyGame } = this;
    // Copied before photoNode is switched off below, so the copy is visible. It then grows from
    // the small hidden size to full size at the layer's origin.
    const photo = this.photoCloneLayer.addChild(copy(this.photoNode));
    placeInWorld(photo, point.sub(this.photoPlace.toWorld(), storyGame.cameraInPrefab.node.position));
    tween(photo).to(0.2, { x: 0, y: 0, angle: 0, scale: 1 });
    this.decideWin();
    // Hiding the photo and locking the lens keeps it from being found twice during the second
    // before the win.
    this.photoNode.active = lens.canDrag = false;
    setGlow(lens.node, false);
    storyGame.hush();
    storyGame.playStarSound();
    this.after(1, () => {
      lens.node.active = false;
      this.winStage();
    });
  }

  // ---- 4: recycling

  initEventGame01_18_04() {
    const { trashNode: bin, storyGame } = this;
    const [minnow, fibs, radish] = storyGame.roles as [Node, Node, Node];
    // where they stand; whoever is pulled gives a little
    const middles = new Map(
      [minnow, fibs, radish].map(role => [
        role,
        point.add(role.position, { x: 0, y: (FIGURE_HEIGHT * role.scaleY) / 2 }),
      ]),
    );
    // Both points are compared in world terms, since the bin and the figures have different
    // parents.
    const isOver = (role: Node, reach = BIN_REACH) =>
      point.distance(bin.toWorld(), role.parent!.toWorld(middles.get(role)!)) <= reach;
    const stand = bin.position;
    let pulls = 0;
    this.stopListening(fibs);
    // The first pull brings 1370, the second 1472, and so on in turn.
    givesWay(this, fibs, () => storyGame.say(pulls++ % 2 ? 1472 : 1370, fibs));
    this.remark(this.bottleCap, 1471, fibs, { gives: fibs });
    this.remark(minnow, 1371, minnow, { gives: minnow });
    this.remark(radish, 1372, radish, { gives: radish });
    this.remark(this.lamplight, 1432, minnow, { gives: this.lampPost });
    const tag = this.price.child('tag')!;
    // The tag hangs on the prince's hat, so its touch is stopped here; otherwise pulling the tag
    // could pull him too.
    this.touch(tag, { start: touch => touch.stop() });
    givesWay(this, tag, () => storyGame.say(1431, fibs), this.price);
    this.bring(bin, {
      isThere: () => isOver(fibs),
      arrived: () => {
        bin.active = false;
        storyGame.runAnim('role2', 'anim_trash_115');
        this.winStage();
      },
      // Picks a remark for a bin dropped in the wrong place, and the order of the tests decides.
      // Within 300 of the prince he speaks even if Minnow is near as well. A mere tap leaves the
      // bin about 476 from his middle, so it gets past the first test to the second.
      missed: () => {
        if (isOver(fibs, 2 * BIN_REACH)) storyGame.say(1433, fibs);
        else if (point.distance(bin.position, stand) < TAP) storyGame.say(1106, minnow);
        else if (isOver(minnow)) storyGame.say(1371, minnow);
        else if (isOver(radish)) storyGame.say(1372, radish);
        else storyGame.say(1433, fibs);
      },
    });
  }
}

const [minnow, fibs, radish] = cast('minnow', 'fibs', 'radish');

/**
 * The first three parts share these places, so nobody jumps between them.
 */
const atTable = [
  minnow.at(-140, -430, { size: 0.92 }),
  radish.at(-285, -260, { size: 0.78, zIndex: -1 }),
  fibs.at(190, -330, { skin: falsePrince, feels: 'proud' }),
];
const trumpet = picture('trumpet', 'party-popper', { ...square(60, -20, 130), scaleX: -1, active: false });

const tiara = picture('tiara', 'crown', { ...square(-284, 210, 84), active: false });

const CROWN = { x: 215, y: 200 };
const MONOCLE = { x: 145, y: 72 };
const touchNodes = [
  node('touchHead', { ...CROWN, width: 230, height: 140 }),
  node('touchEye', { ...MONOCLE, width: 130, height: 115 }),
];
const circleEffs = [
  foundRing('tag ring', { x: 248, y: 238, width: 160, height: 110 }),
  foundRing('monocle ring', square(MONOCLE.x, MONOCLE.y, 125)),
];
const clueTips = cluePictures.map((clue, i) =>
  clueTip(`clue ${i}`, clue, { x: i ? 285 : -285, y: 345 }, ...(i ? [] : [clueWords])),
);

const lblTexts = [0, 1].map(i => label(`question ${i}`, '', {}, { size: 42 }));
/**
 * Each button passes its own index as text, and that number picks the line from the followers in
 * visit. The buttons are 96 high and 120 apart, which leaves a gap of 24.
 */
const chooseNode = node(
  'chooseNode',
  {},
  part(ChooseNode, { lblTexts }),
  ...lblTexts.map((words, i) =>
    pressable(
      `choice ${i}`,
      { y: -295 - i * 120, width: 690, height: 96 },
      {},
      words,
      clicks(ChooseNode, 'onBtnChooseClick', { text: `${i}` }),
    ),
  ),
);
const uiRoot = node('uiRoot', { y: 326 });

/**
 * Three things meet here: the marker, the photo inside the lens and the end of the slipped photo's
 * fall. Moving it in one place keeps them together.
 */
const HIDING_PLACE = { x: 250, y: -215 };
const photoPlace = node('photoPlace', HIDING_PLACE);
/**
 * At 0.22 the photo is about 90 by 73, close to the slipped one of 84 by 68 that the player saw
 * vanish.
 */
const photoNode = castlePhoto('photoNode', { ...HIDING_PLACE, angle: 14, scale: 0.22 });
/** In Minnow's pocket, in Radish's, what the prince runs on, and one of his knights. */
const secrets = [
  picture('pocket fish', 'fish', square(-140, -250, 80)),
  picture('pocket carrot', 'carrot', square(-285, -60, 80)),
  picture('battery', 'battery', square(190, -60, 90)),
  picture('knight', 'toy-hero', { x: 85, y: -225, width: 77, height: 110, angle: -12 }),
];
const lens = magnifer(
  'magnifer',
  85,
  { y: LENS_Y, active: false },
  shape('dark', square(0, 0, 1900), { fill: '#4A2F9A99' }),
  ...secrets,
  photoNode,
);
const photoCloneLayer = node('photoCloneLayer', { x: -140, y: 300, scale: 0.85 });
const slipped = shape(
  'slipped photo',
  { x: 290, y: -60, width: 84, height: 68, active: false },
  { fill: white, line: ink, radius: 6 },
);

const trashNode = picture('trashNode', binPicture(), { x: -250, y: -380, width: 200, height: 238 });
const lamplight = node('lamplight', { x: 322, y: -75, width: 100, height: 600 });
const bottleCap = node('bottle cap', { x: 120, y: -43, width: 76, height: 76 });
const bin = node('bin', { active: false }, glow(trashNode), trashNode);
const stars = picture('stars', 'dizzy', { ...square(227, -30, 120), active: false });

export default story(vantu_kel_level_story01_18, {
  cast: [minnow, fibs, radish],
  front: [price, slipped, table, trumpet, tiara, photoPlace, rimGlow(lens), lens, photoCloneLayer, bin, stars, uiRoot],
  own: {
    touchNodes,
    circleEffs,
    clueTips,
    price,
    table,
    chooseNode,
    dialogBubblePrefab: dialogGameBubble,
    uiRoot,
    magnifer: lens,
    photoPlace,
    photoNode,
    photoCloneLayer,
    trashNode,
    bottleCap,
    lampPost,
    lamplight,
  },
  imgRight: [],
  stages: {
    '01_18_01': {
      from: 0,
      scene: terrace,
      there: atTable,
      before: [
        together(
          shows(trumpet),
          sound('clap'),
          fibs.hands('raise'),
          moves(trumpet, { y: 10, angle: -15 }, 0.6, smooth),
        ),
        together(fibs.says(1100), radish.does('bow', 1.2)),
        together(hides(trumpet), fibs.hands('hips'), radish.feels('love')),
        minnow.says(1101, 'think', { below: true }),
      ],
      asks: '寻找线索',
      panel: [...touchNodes, ...circleEffs, ...clueTips],
      guides: [guideHand('touchHead guide', CROWN)],
      after: [radish.feels('surprise'), minnow.says(1102, 'sly', { below: true })],
    },
    '01_18_02': {
      from: 10.01,
      scene: terrace,
      there: atTable,
      before: [wait(0.3), minnow.feels('think'), fibs.says(1103)],
      asks: '选择对话',
      panel: [chooseNode],
      after: [
        together(fibs.hands('mop'), fibs.feels('sweat'), sound('sigh')),
        shows(tiara),
        moves(tiara, { y: 134, angle: 9 }, 0.3),
        radish.says(1369, 'sad'),
      ],
    },
    '01_18_03': {
      from: 18.51,
      scene: terrace,
      there: atTable,
      before: [
        minnow.hands('camera'),
        wait(0.6),
        together(fibs.feels('afraid'), shows(slipped)),
        moves(slipped, { ...HIDING_PLACE, angle: 14 }, 0.9, smooth),
        hides(slipped),
        fibs.says(1104, 'whistle'),
        minnow.hands('stand'),
      ],
      aside: minnow.says(1381, 'sly'),
      asks: '拖动物件',
      gesture: 'lens',
      guides: [guideHand('guide lens', { y: LENS_Y }, [220, 70])],
      after: [fibs.feels('blush'), radish.does('laugh'), minnow.says(1105, 'sly', { below: true }), wait(0.6)],
    },
    '01_18_04': {
      from: 25.01,
      scene: terrace,
      there: [
        hides(table, parasol),
        shows(lampPost, bin),
        minnow.at(-158, -345, { size: 0.9, hands: 'hips' }),
        radish.at(-282, -270, { size: 0.75, zIndex: -1, feels: 'cross' }),
        fibs.at(160, -380, { size: 0.82, skin: falsePrince, feels: 'sweat' }),
      ],
      before: [wait(0.3), minnow.feels('bored'), wait(0.4)],
      aside: minnow.says(1106, 'bored'),
      asks: '拖动物件',
      panel: [bottleCap, lamplight],
      guides: [guideHand('guide bin', { x: -250, y: -380 }, [410, 210])],
      after: [
        together(sound('bin'), fibs.does('trash'), minnow.feels('happy'), radish.feels('surprise')),
        together(
          fibs.says(1107),
          inTurn(fibs.moves({ x: 60 }, 1.2), fibs.turnsTo('right'), fibs.moves({ x: 130 }, 1.2)),
        ),
        fibs.moves({ x: 217 }, 0.4),
        together(
          sound('bonk'),
          shows(stars),
          moves(lampPost, { angle: -5 }, 0.1),
          fibs.moves({ x: 182, angle: 12 }, 0.15),
        ),
        together(
          minnow.does('laugh'),
          radish.does('laugh'),
          moves(lampPost, { angle: 0 }, 0.2),
          moves(stars, { angle: 360 }, 1.4),
        ),
      ],
    },
  },
});

/**
 * The picks 0, 1, 1 wait for their button, as it shows only after the lines before it are typed.
 * The bin goes to 295 above the prince's feet in his own scale, half of FIGURE_HEIGHT.
 */
export const solve = {
  1: [tap('touchHead'), tap('touchEye')],
  2: [0, 1, 1].flatMap(i => [until(shown(`choice ${i}`)), tap(`choice ${i}`)]),
  3: [drag('magnifer', { to: 'photoPlace' })],
  4: [drag('trashNode', { to: pointOn('role2', 0, 295) })],
};
/**
 * The lens ends far from the photo. The bin stops about 101 from Minnow's middle and 313 from the
 * prince's, just outside his 300, so Minnow answers.
 */
export const wrong = { 3: [drag('magnifer', { by: [-150, 100] })], 4: [drag('trashNode', { by: [100, 200] })] };
