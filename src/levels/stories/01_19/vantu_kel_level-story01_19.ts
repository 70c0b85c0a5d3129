/*
 * Plays a story in four stages: hide Minnow under a box, answer Radish on the phone, follow Fibs
 * by holding a finger down, and frighten him with a toy spider. Each stage's clip in the story at
 * the bottom sets the scene, an `initEventGame` method then makes it playable, and winStage hands
 * over to the closing clip. The nodes built below the class reach its fields through `own`, where
 * the order in the lists matters because the class reads them by index. Figures and props move
 * between layers during play, so resetView restores what a stage relies on.
 */
import {
  audio,
  cubicIn,
  Label,
  type Node,
  needs,
  node,
  type Point,
  picture,
  point,
  type Sound,
  shape,
  smooth,
  sound as soundFile,
  tween,
} from '#engine';
import { draggable, placeInWorld } from '#gestures';
import { rightMark, wrongMark } from '#level';
import { binPicture, boxPicture } from '#puppet';
import { glow, guideHand, ink, paint, painting, square, swaying } from '#scenery';
import { drag, field, hold, wait as pause, pointOn, tap, until } from '#solving';
import {
  call,
  cast,
  hides,
  inTurn,
  moves,
  poseNames,
  shows,
  sound,
  story,
  together,
  vantu_kel_level_storytemp,
  voice,
  wait,
} from '#story';
import { PhoneDialog } from '#talk';
import { fishBiscuit } from '../sets/fishBiscuit';
import { answers, chat, contact, farewells, phone, status } from './chat';
import {
  BRANCH_Y,
  basketPicture,
  carriesBasket,
  DOORSTEP,
  foxShadow,
  lane,
  notePicture,
  prey,
  shopDoor,
  shopWindow,
  spiderPicture,
  underTheTree,
} from './lane';

/**
 * How near a touch or the spider must come to count, in scene units; exactly 150 is already a
 * miss.
 */
const REACH = 150;
/** Points on the figures, from their feet. */
const MINNOWS_CHEST = 250;
/** The middle of the box that she sits in. */
const BOX_MIDDLE = 108;
/**
 * The spider is judged against the chest but lands on the head. With Fibs at (190, -430) these are
 * (190, -280) and (220, -80).
 */
const FIBS_CHEST = { x: 0, y: 150 };
const FIBS_HEAD = { x: 30, y: 350 };
/** What Minnow says before anything has been brought to her, and to a hand that would move her instead. */
const HIDEOUT_WANTED = 1374;
const CATS_STAY = 1508;
/** A box that was moved less has only been tapped. */
const TAP = 10;
/**
 * Each way through the chat holds two replies and then the reading time, so it lasts at least 2 ×
 * 1.5 + 2 = 5 seconds.
 */
const REPLY_SECONDS = 1.5;
const READING_SECONDS = 2;
/** Where the bucket sits on Minnow. */
const BUCKET = { height: 288, size: 1.65 };
/** How long she stays under what hides her badly. */
const LID_SECONDS = 4;
/**
 * Both are values of Minnow's x. She starts at -150 and moves 150 a second, so Fibs hears the paws
 * after 1.8 seconds of holding and the lane ends after about 4.3.
 */
const HALF_WAY = 120;
const LANE_END = 500;
/** What Fibs says behind the box's back. */
const PAWS = 1376;
const JUST_A_BOX = 1377;
/**
 * The thread's length while the spider hangs at home; updateRope adds to it as the spider moves
 * away.
 */
const SHORTEST_ROPE = 10;
/** The spider's anchor: it is judged well below its feet, so that it counts over Fibs's head, and then drops onto it. */
const SPIDER = { hangs: -0.5, sits: 0.1 };

/** Every morning somebody leaves fish biscuits at the door. Minnow finds out who, from inside a box. */
export class vantu_kel_level_story01_19 extends vantu_kel_level_storytemp {
  /**
   * The number in the name becomes the zIndex of the nodes in the list, set once in onLoad.
   */
  zIndex0!: Node[];
  zIndex1!: Node[];
  zIndex2!: Node[];
  zIndex3!: Node[];

  GameUI01_19_01!: Node;
  /** The first is the box. */
  g1_items!: Node[];
  /** The box's layer at rest, and while it is dragged. */
  g1_layers!: Node[];
  basket!: Node;
  shopDoor!: Node;
  shopWindow!: Node;
  bucket!: Node;
  bin!: Node;

  GameUI01_19_02!: Node;
  phoneDialog = needs(PhoneDialog);
  answers!: Node;
  contact = needs(Label);
  xiuSound!: Sound;
  /**
   * The id in `chat` of the last message sent; 0 is the empty start.
   */
  private dialogId = 0;

  GameUI01_19_03!: Node;
  /**
   * Figures move only while all three flags hold: the stage has begun, a finger is down, and the
   * end of the lane hasn't been reached.
   */
  private g3_isGame3 = false;
  private g3_isTouch = false;
  private g3_canMove = false;
  private readonly g3_speed = 150;
  /**
   * Lets Fibs remark on the paws once in a run of the stage, however often the finger is lifted.
   */
  private hasHeardPaws = false;

  GameUI01_19_04!: Node;
  /** The spider, the cupcake and the spider's thread. */
  g4_items!: Node[];
  /**
   * The branch, where the cupcake goes back to after a drop.
   */
  g4_itemLayer!: Node;
  prey!: Node;
  pen!: Node;
  private g4_itemStartPos: Point[] = [];
  /**
   * From the top of the thread to the spider at rest, (0, -209); its length is what updateRope
   * counts as no stretch.
   */
  private g4_ropeOffset!: Point;

  override onLoad() {
    super.onLoad();
    for (const [z, nodes] of [this.zIndex0, this.zIndex1, this.zIndex2, this.zIndex3].entries()) {
      for (const each of nodes) each.zIndex = z;
    }
    // Taken before a stage can drag anything. clearAway brings the spider back to its entry here.
    this.g4_itemStartPos = this.g4_items.map(item => item.position);
    this.g4_ropeOffset = point.sub(this.spider.position, this.rope.position);
  }

  /**
   * Puts the level into the state that the current step expects, whatever was played before. The
   * box and both lids exist only up to step 1, since afterwards the box is part of Minnow's hiding
   * pose. For step 4 Fibs joins the top layer, where the spider is put when it is picked up:
   * positions and zIndex of the two can be compared directly only under one parent.
   */
  override resetView() {
    const { step } = this.storyGame;
    this.dialogId = 0;
    this.g3_isGame3 = this.hasHeardPaws = false;
    for (const each of [this.g1_items[0]!, this.bucket, this.bin]) each.active = step < 2;
    this.spider.anchorY = SPIDER.hangs;
    if (step === 2 || step === 3) this.setSneaking(false);
    if (step === 4) this.topLayer.addChild(this.fibs);
  }

  /**
   * Roles follow the order of `cast`; this one is 'role1' for runAnim, and Fibs is 'role2'.
   */
  private get minnow() {
    return this.storyGame.roles[0]!;
  }
  private get fibs() {
    return this.storyGame.roles[1]!;
  }
  private get topLayer() {
    return this.zIndex3[0]!;
  }

  // ---- 1: a place to hide

  initEventGame01_19_01() {
    // The box is the answer; bucket and bin are offered beside it and give a funny reply. While it
    // is dragged, the box lies in the top layer, above the figures, and a miss returns it to the
    // yard.
    const box = this.g1_items[0]!;
    this.remark(this.minnow, CATS_STAY);
    this.remark(this.shopDoor, HIDEOUT_WANTED, this.minnow);
    for (const each of [this.basket, this.shopWindow]) this.remark(each, 1375, this.minnow);
    const lids = [this.offerBucket(), this.offerBin()];
    this.bring(box, {
      start: () => this.g1_layers[1]!.addChild(box),
      isThere: touch => point.distance(touch.point, this.above(this.minnow, MINNOWS_CHEST)) < REACH,
      returned: () => this.g1_layers[0]!.addChild(box),
      // Distance from its resting place tells a tap from a real attempt: moved by 4 it only brings
      // the hint, moved by 60 it brings the line for a miss.
      missed: () => this.storyGame.say(point.distance(box.position, BOX) < TAP ? HIDEOUT_WANTED : 1434, this.minnow),
      arrived: () => {
        box.active = false;
        // Must come before the hiding pose: taking the bin off starts Minnow's thinking pose,
        // which would otherwise replace it.
        for (const putAway of lids) putAway();
        this.minnow.zIndex = 1;
        this.setSneaking(false);
        this.dropFrom(box.y);
        this.winStage({ markAfter: 0, resumeAfter: 1.5 });
      },
    });
  }

  /** The box falls over Minnow from where it was let go. */
  private dropFrom(height: number) {
    const { minnow } = this;
    const ground = minnow.y;
    // The box's position is its middle and Minnow's is her feet, hence the subtraction. Let go at
    // -205, she starts at -313 and falls 117 to the ground at -430; let go at -350, she would
    // start below the ground, so she stays on it.
    minnow.y = Math.max(ground, height - BOX_MIDDLE);
    tween(minnow).to(0.18, { y: ground }, cubicIn);
  }

  /** Under the bucket Minnow sees nobody, so she thinks that nobody sees her. */
  private offerBucket() {
    // The bucket stays a node of its own and is turned upside down and enlarged over her head.
    // `straighten` also runs at each pick-up, so it is dragged upright and in its normal size.
    const { bucket, minnow } = this;
    const straighten = () => void Object.assign(bucket, { angle: 0, scale: 1 });
    const cover = () => {
      placeInWorld(bucket, this.above(minnow, BUCKET.height));
      Object.assign(bucket, { angle: 180, scale: BUCKET.size });
    };
    return this.offerLid(bucket, 1413, cover, straighten);
  }

  /** The bin is big enough, but nobody can look out of it. */
  private offerBin() {
    // Here the pose shows the bin on Minnow, so the node itself is switched off meanwhile.
    const { bin, storyGame } = this;
    const cover = () => {
      bin.active = false;
      storyGame.runAnim('role1', 'anim_action_trash_101');
    };
    const uncover = () => {
      // `uncover` also runs when the bin is merely picked up; without this check that would
      // restart her thinking pose.
      if (bin.active) return;
      bin.active = true;
      storyGame.runAnim('role1', 'anim_action_think_101');
    };
    return this.offerLid(bin, 1509, cover, uncover);
  }

  /** Something to hide under that isn't the answer. Returns what puts it away for good. */
  private offerLid(lid: Node, line: number, cover: () => void, uncover: () => void): () => void {
    // `cover` runs on a hit and `uncover` whenever the lid leaves her, so `uncover` must bear
    // being called when nothing is covered. The returned function stops the dragging first and
    // then sends the lid home.
    const { minnow } = this;
    const [home, hand] = this.g1_layers as [Node, Node];
    this.stopListening(lid);
    const drag = draggable(this, lid, {
      offStage: true,
      again: true,
      start: () => {
        hand.addChild(lid);
        uncover();
      },
      returned: () => home.addChild(lid),
      fits: touch => point.distance(touch.point, this.above(minnow, MINNOWS_CHEST)) < REACH,
      // A lid dropped at the basket gets the same line as a touch on the basket; elsewhere Minnow
      // repeats her hint.
      miss: touch => this.storyGame.say(this.fingerFrom(this.basket, 0, touch) < REACH ? 1375 : HIDEOUT_WANTED, minnow),
      hit: () => {
        cover();
        this.storyGame.say(line, minnow);
        // If the player is holding the lid when the time is up, it stays in the hand.
        this.after(LID_SECONDS, () => drag.isHeld || takeOff());
      },
    });
    const takeOff = () => {
      uncover();
      drag.goHome();
    };
    return () => {
      drag.stop();
      takeOff();
    };
  }

  // ---- 2: Radish's advice

  initEventGame01_19_02() {
    // The list is emptied before the first `advance`, which starts from message 0 as set by
    // resetView.
    this.phoneDialog.clear();
    this.setCanAnswer(true);
    this.advance();
  }

  /**
   * Decides by the number of followers whose turn it is: none ends the stage, one is Radish's
   * reply after a pause, and more go onto the buttons. It and `send` call each other until a
   * message has null. From 0 with choices 0, 1, 0 the ids run 1, 2, 7, 8, 5.
   */
  private advance() {
    const { next } = chat[this.dialogId]!;
    // A message with null needs an entry in `farewells`: without one, the right-hand side would
    // read the length of null.
    this.contact.text = farewells[this.dialogId] ?? (next!.length === 1 ? status.typing : status.online);
    if (!next) {
      this.decideWin();
      this.after(READING_SECONDS, () => {
        this.GameUI01_19_02.active = false;
        this.winStage({ markAfter: 0, resumeAfter: 1.5 });
      });
    } else if (next.length === 1) {
      this.after(REPLY_SECONDS, () => this.send(next[0]!, 0));
    } else {
      this.phoneDialog.setBtnTexts(next.map(id => chat[id]!.text));
      this.phoneDialog.setBtnClickCallBack((_, index) => this.send(next[Number(index)]!, 1));
    }
  }

  private send(id: number, icon: number) {
    // Minnow's message, icon 1, shuts the buttons until Radish's, icon 0, opens them again, so a
    // second tap can't send two answers. It is done before `advance` so that the last message
    // leaves them shut.
    this.setCanAnswer(icon === 0);
    this.dialogId = id;
    this.phoneDialog.addItem({ icon, text: chat[id]!.text });
    audio.effect(this.xiuSound);
    this.advance();
  }

  /**
   * The flag and the dimming change together, so that the buttons look as they behave.
   */
  private setCanAnswer(can: boolean) {
    this.phoneDialog.canClickButton = can;
    this.answers.opacity = can ? 255 : 70;
  }

  // ---- 3: after the thief

  initEventGame01_19_03() {
    // Holding makes Minnow creep and Fibs walk on; lifting stops both where they are, so the way
    // already covered is kept.
    this.g3_isGame3 = this.g3_canMove = true;
    const { storyGame, fibs } = this;
    const setTouch = (isDown: boolean) => {
      this.g3_isTouch = isDown;
      this.setSneaking(isDown);
      // The sign of scaleX is the way he faces, and scaleY holds his size. He looks ahead while
      // walking and back at Minnow when he stops.
      fibs.scaleX = isDown ? fibs.scaleY : -fibs.scaleY;
      storyGame.runAnim(
        'role2',
        `anim_action_${isDown ? 'walk' : 'stand'}_102`,
        `anim_face_${isDown ? 'yum' : 'think'}_102`,
      );
    };
    const freeze = () => {
      setTouch(false);
      storyGame.say(JUST_A_BOX, fibs);
    };
    this.setSneaking(false);
    // Listens on the camera's node, which travels along with the figures in `update`.
    this.touch(storyGame.cameraInPrefab.node, { start: () => setTouch(true), lift: freeze });
  }

  override update(seconds: number) {
    if (!this.g3_isGame3 || !this.g3_isTouch || !this.g3_canMove) return;
    // Both figures and the camera get the same step, so they keep their places on the screen.
    // Scaling by `seconds` makes the pace independent of the frame rate.
    for (const each of [this.minnow, this.fibs, this.storyGame.cameraInPrefab.node]) each.x += seconds * this.g3_speed;
    if (!this.hasHeardPaws && this.minnow.x > HALF_WAY) {
      this.hasHeardPaws = true;
      this.storyGame.runAnim('role2', 'anim_face_surprise_102');
      this.storyGame.say(PAWS, this.fibs);
    }
    if (this.minnow.x < LANE_END) return;
    // Shuts the guard above, so that the stage is won once and not again in the next frame.
    this.g3_canMove = false;
    this.storyGame.runAnim('role2', 'anim_action_stand_102', 'anim_face_think_102');
    this.winStage({ markAfter: 0, resumeAfter: 1.5 });
  }

  private setSneaking(sneaks: boolean) {
    this.storyGame.runAnim('role1', sneaks ? 'anim_action_hidemove_101' : 'anim_action_hide_101');
  }

  // ---- 4: King Spider

  private get spider() {
    return this.g4_items[0]!;
  }
  private get rope() {
    return this.g4_items[2]!;
  }

  initEventGame01_19_04() {
    // Both toys can be dragged, but only the spider can arrive; the cupcake has no target, so any
    // drop of it is a miss.
    const { spider, rope, topLayer, storyGame } = this;
    const cupcake = this.g4_items[1]!;
    const feel = { home: 0, front: true };
    this.bring(spider, {
      ...feel,
      start: () => {
        // The thread goes in first, so that the spider is drawn over its end.
        topLayer.addChild(rope);
        topLayer.addChild(spider);
      },
      move: () => this.updateRope(),
      returned: () => this.updateRope(),
      // Measures from the spider's anchor, not from the finger. The anchor is 70 below its feet,
      // so at Fibs's chest, y -280, the spider itself is seen from -210 to -70.
      isThere: () => point.distance(spider.position, point.add(this.fibs.position, FIBS_CHEST)) < REACH,
      arrived: () => this.scareFibs(),
    });
    this.remark(this.prey, 1378, this.fibs);
    this.remark(this.minnow, 1379);
    this.stopListening(cupcake);
    draggable(this, cupcake, {
      ...feel,
      start: () => topLayer.addChild(cupcake),
      miss: async touch => {
        this.g4_itemLayer.addChild(cupcake);
        storyGame.runAnim('role2', 'anim_face_yum_102');
        storyGame.say(1380, this.fibs);
        await storyGame.showWrong(touch);
        // The player may have left the stage or won it during the wait, and then his face must
        // stay as it is.
        if (this.isInGame) storyGame.runAnim('role2', 'anim_face_sly_102');
      },
    });
  }

  /**
   * Stretches and turns the thread so that it keeps reaching the spider. At rest the way is (0,
   * -209), which gives length 10 and angle 0. On Fibs's head it is (240, -425), about 488 long,
   * which gives about 289 and an angle of about 29.5.
   */
  private updateRope() {
    const { spider, rope } = this;
    const way = point.sub(spider.position, rope.position);
    // A rising anchor lets the picture sink below its position, and the thread must follow: from
    // -0.5 to 0.1 at height 140 this adds 84.
    const dropped = (spider.anchorY - SPIDER.hangs) * spider.height;
    // Close to the knot the sum is negative, for example 10 + 100 - 209, so it is held at 0.
    rope.height = Math.max(0, SHORTEST_ROPE + point.length(way) - point.length(this.g4_ropeOffset) + dropped);
    spider.angle = rope.angle = (Math.atan2(way.y, way.x) * 180) / Math.PI + 90;
  }

  private scareFibs() {
    const { storyGame } = this;
    // Sets the spider over his head at once, then lets it drop by raising the anchor while its
    // position stays put.
    this.spider.position = point.add(this.fibs.position, FIBS_HEAD);
    this.spider.zIndex = this.fibs.zIndex + 1;
    this.pen.active = false;
    tween(this.spider).each(0.2, share => {
      this.spider.anchorY = SPIDER.hangs + share * (SPIDER.sits - SPIDER.hangs);
      this.updateRope();
    });
    storyGame.runAnim('role2', ...poseNames('stand', 102, 'afraid'), '_fade0-0');
    storyGame.say(1115, this.fibs, { below: true });
    this.winStage({ markAfter: 0, resumeAfter: 1.5 });
  }

  /** Called by the clip. */
  clearAway() {
    if (this.storyGame.isJump) return;
    // Kept from before the tween, which overwrites the position at each step.
    const from = this.spider.position;
    tween(this.g4_items[1]!).to(0.3, { opacity: 0 });
    tween(this.spider).each(0.6, share => {
      this.spider.position = point.between(from, this.g4_itemStartPos[0]!, share);
      this.spider.anchorY = SPIDER.sits + share * (SPIDER.hangs - SPIDER.sits);
      this.updateRope();
    });
  }
}

/**
 * The order fixes the roles: the class takes Minnow as roles[0] and Fibs as roles[1].
 */
const [minnow, fibs, bun] = cast('minnow', 'fibs', 'bun');

const GROUND = -430;
/** Small enough for the box to count wherever it covers Minnow's head. */
const SIZE = 0.7;
const HIDEOUT = -150;
const hidden = (x: number, size = SIZE) => minnow.at(x, GROUND, { size, does: 'hide' });
/** Fibs's bubble points here while he is in the top layer, where the clip can't find him by his path. */
const fibsEars = node('fibs ears', { x: 190, y: -85 });

/** As high as Minnow's chest, so that a push straight to the side puts it over her, wherever the finger holds it. */
const BOX = { x: 225, y: -205 };
const box = picture('empty box', boxPicture({ empty: true }), { ...BOX, width: 298 * SIZE, height: 272 * SIZE });
/** Where Minnow sits in her box under the tree. */
const UNDER_TREE = { x: -240, size: 0.85 };
/** The same box once she has stepped out of it. */
const leftBox = picture('left box', boxPicture({ empty: true }), {
  x: UNDER_TREE.x,
  y: GROUND,
  anchorY: 0,
  width: 298 * UNDER_TREE.size,
  height: 272 * UNDER_TREE.size,
  active: false,
});
const bucket = picture('bucket', 'bucket', square(-315, -395, 110));
/** In front of the box, and nearer. */
const bin = picture('rubbish bin', binPicture(), { x: 70, y: -365, width: 320 * SIZE, height: 380 * SIZE });
/**
 * Shares zIndex 1, below the figures, which is why a dragged box or lid has to change to the top
 * layer.
 */
const yard = node('yard', {}, box, bucket, bin, leftBox);
const basket = picture('basket on the step', basketPicture, square(DOORSTEP.x, DOORSTEP.y + 40, 170));
const snack = picture('snack', fishBiscuit(), {
  x: DOORSTEP.x,
  y: DOORSTEP.y + 60,
  width: 100,
  height: 60,
  active: false,
});
const buzz = node(
  'buzz',
  { x: HIDEOUT + 185, y: -330, active: false },
  picture('phone', 'mobile-phone', square(0, 0, 110), swaying(7, 0.2)),
  painting('hum', {}, paint.bothSides([54, 72].map(size => paint.curve(ink, 5, paint.arc(0, 0, size, size, -24, 24))))),
);
const question = picture('question', 'red-question-mark', { ...square(HIDEOUT, -150, 110), active: false });

const THREAD = { x: -20, y: BRANCH_Y };
const spider = picture('spider', spiderPicture, {
  x: THREAD.x,
  y: THREAD.y - 209,
  width: 180,
  height: 140,
  anchorY: SPIDER.hangs,
});
/**
 * Hung by its top end, so that a greater height reaches downwards and the angle turns it about the
 * knot.
 */
const rope = shape('thread', { ...THREAD, width: 6, height: SHORTEST_ROPE, anchorY: 1 }, { fill: ink });
const cupcake = picture('cupcake', 'cupcake', square(-240, -190, 125));
const branch = node('branch', { active: false }, rope, spider, cupcake);
const pen = picture('pen', 'crayon', { ...square(113, -303, 85), angle: -50, active: false });
/**
 * Scale 0 keeps the card out of sight until the last clip draws it out of the basket.
 */
const note = picture('note', notePicture, { x: 10, y: -330, width: 130, height: 93, scale: 0 });
const topLayer = node('top layer', {}, glow(box), glow(spider));
/**
 * Bun's y counts from the hedge's mask, whose lower edge is 0. At -270 his feet are well below it
 * and cut off; the last clip lifts him to -70 and lowers him to -170.
 */
const oldTree = underTheTree(bun.node);

/**
 * Seven turns of 0.08 seconds, 0.56 in all; the last one is 0, so that she ends upright.
 */
const rattle = inTurn(...[4, -4, 4, -4, 4, -4, 0].map(angle => minnow.moves({ angle }, 0.08)));

/**
 * Keys in `own` match the fields of the class. The top layer must stay first in `zIndex3`, the
 * yard before the top layer in `g1_layers`, and the thread third in `g4_items`.
 */
export default story(vantu_kel_level_story01_19, {
  cast: [minnow, fibs, bun],
  props: [foxShadow, basket, yard, fibsEars],
  front: [branch, snack, buzz, question, note, topLayer, pen],
  own: {
    zIndex0: [lane, oldTree],
    zIndex1: [yard],
    zIndex2: [minnow.node, fibs.node],
    zIndex3: [topLayer, pen],
    g1_items: [box],
    g1_layers: [yard, topLayer],
    basket,
    bucket,
    bin,
    shopDoor,
    shopWindow,
    phoneDialog: phone,
    answers,
    contact,
    xiuSound: soundFile('swish'),
    g4_items: [spider, cupcake, rope],
    g4_itemLayer: branch,
    pen,
    prey,
  },
  imgRight: [rightMark({ x: -190, y: 170 })],
  imgWrongs: [wrongMark()],
  stages: {
    '01_19_01': {
      from: 0,
      scene: lane,
      there: [minnow.at(-300, GROUND, { size: SIZE })],
      before: [
        minnow.walksTo(HIDEOUT),
        minnow.does('sniff', 0.7),
        minnow.says(1108, 'amazed'),
        minnow.does('think'),
        minnow.turnsTo('left'),
        wait(0.4),
        minnow.turnsTo('right'),
      ],
      aside: minnow.says(1373, 'think'),
      asks: '拖动物件',
      isRiddle: true,
      guides: [guideHand('guide box', BOX, [HIDEOUT - BOX.x, 0])],
      after: [
        minnow.says(1109),
        minnow.does('hidemove'),
        wait(0.3),
        together(sound('gasp'), minnow.does('hide'), moves(foxShadow, { x: 170 }, 0.6, smooth)),
        wait(0.7),
        moves(foxShadow, { x: 400 }, 0.2),
      ],
    },
    '01_19_02': {
      from: 9.01,
      scene: lane,
      there: [hidden(HIDEOUT)],
      before: [together(sound('phone'), shows(buzz), rattle), together(minnow.says(1110), rattle), hides(buzz)],
      asks: '选择对话',
      panel: [phone],
      dims: true,
      after: [
        together(
          sound('munching'),
          inTurn(shows(snack), moves(snack, { x: HIDEOUT, y: -330, angle: 180 }, 0.4, smooth), hides(snack)),
        ),
        together(sound('gasp'), moves(foxShadow, { x: -20 }, 1.4, smooth)),
        together(shows(question), minnow.moves({ y: GROUND + 40 }, 0.12)),
        minnow.moves({ y: GROUND }, 0.12),
        wait(1.2),
      ],
    },
    '01_19_03': {
      from: 28.01,
      scene: lane,
      there: [hidden(HIDEOUT), fibs.at(480, -400, { size: SIZE, feels: 'sly' })],
      before: [
        fibs.walksTo([110, -340]),
        fibs.does('sniff', 0.6),
        together(hides(basket), fibs.feels('yum'), fibs.hands(carriesBasket)),
        together(fibs.says(1111), inTurn(wait(0.6), fibs.walksTo([220, -400], 1))),
      ],
      asks: '点击移动',
      guides: [guideHand('guide hold', { x: 0, y: -120 })],
      after: [
        fibs.turnsTo('left'),
        together(minnow.does('hide'), fibs.feels('surprise'), sound('gasp')),
        wait(0.7),
        fibs.says(1112, 'think'),
      ],
    },
    '01_19_04': {
      from: 44.51,
      scene: oldTree,
      there: [
        hides(basket),
        shows(branch),
        hidden(UNDER_TREE.x, UNDER_TREE.size),
        fibs.at(190, GROUND, { size: 0.69, does: 'sit', feels: 'sly' }),
        bun.at(170, -270, { size: 0.6, feels: 'blush' }),
      ],
      before: [
        together(shows(pen), fibs.hands('holdthing', 'sit'), moves(pen, { angle: -30 }, 0.4)),
        voice(1113, fibsEars),
        minnow.says(1114, undefined, { below: true }),
      ],
      asks: '拖动物件',
      guides: [guideHand('guide spider', { x: THREAD.x, y: 270 }, [200, -430])],
      after: [
        together(call('clearAway'), fibs.leavesTo('right', { runs: true })),
        shows(leftBox),
        together(minnow.does('stand'), minnow.walksTo(-170), moves(note, { x: -75, y: -215, scale: 1 }, 0.3)),
        minnow.hands('holdthing', 'stand'),
        together(
          minnow.says(1116, 'blush'),
          inTurn(bun.moves({ y: -70 }, 0.5), wait(2.2), bun.feels('surprise'), bun.moves({ y: -170 }, 0.7)),
        ),
      ],
    },
  },
});

/**
 * Waits for the buttons to open, since each answer shuts them until Radish has replied.
 */
const answer = (i: number) => [until(field('phoneDialog.canClickButton')), tap(`answer ${i}`), pause(0.1)];
/**
 * Holding for 4.5 seconds covers 675, a little more than the 650 from Minnow's hideout to the end
 * of the lane.
 */
export const solve = {
  1: [drag('empty box', { to: pointOn('role1', 0, 330) })],
  2: [0, 1, 0].flatMap(answer),
  3: [hold([0, 0], 4.5)],
  4: [drag('spider', { to: pointOn('role2', 0, 380) })],
};
export const wrong = { 4: [drag('cupcake', { to: pointOn('role2', 0, 300) })] };
