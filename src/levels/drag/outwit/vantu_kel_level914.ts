/*
 * Runs a puzzle in two steps: a magnet dropped at the trousers frees the key, and the key dropped
 * on the door opens it. The state starts at 0 and moves to KEY_OUT as soon as the magnet hits,
 * which switches off the pull on the trousers and changes the replies to later tries. While the
 * magnet is dragged, its overlap with the pocket is tracked, so the key can call out and a miss
 * can be answered to fit. Axe, pin, plant and taps don't advance anything; they bring reactions
 * that depend on where the tool was dropped.
 */
import { audio, backOut, burst, type Node, needs, node, picture, type Sound, sound, tween } from '#engine';
import { boxesMeet, clicks, type Drag, onTap, shake } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import {
  blue,
  coral,
  farm,
  glow,
  hush,
  ink,
  paint,
  painting,
  remark,
  shadowed,
  speakUp,
  square,
  standingAt,
  sun,
  wood,
} from '#scenery';
import { drag, wait } from '#solving';
import { Front } from '../../../frame/layers';
import { GatedLevel } from './GatedLevel';

/**
 * Set at the start of the spark, before the key itself can be seen.
 */
const KEY_OUT = 1;
const OPEN = 2;

/** The key went into the wash with the trousers. What hangs over the door for luck is a magnet, and gets it out. */
export class vantu_kel_level914 extends GatedLevel {
  /** Where a magnet reaches the key. It keeps still when the trousers shake. */
  pocketNode!: Node;
  trousers!: Node;
  pegs!: Node;
  keyNode!: Node;
  /** The end of the key that shows in the pocket. */
  keyTip!: Node;
  electricNode!: Node;
  doorNode1!: Node;
  doorNode2!: Node;
  girlNode!: Node;
  pinNode!: Node;
  magnetNode!: Node;
  axeNode!: Node;
  plant!: Node;
  electricAudio?: Sound;
  owner = needs(Friend);
  /** What the owner says to an axe at the door, at the trousers and elsewhere. */
  doorTalk!: Node;
  trousersTalk!: Node;
  axeTalk!: Node;
  /** To a pin in the pocket and elsewhere. */
  bentTalk!: Node;
  burglarTalk!: Node;
  /** To a magnet at the lock and elsewhere, to a pull at the key and to a tap. */
  brassTalk!: Node;
  nowhereTalk!: Node;
  stuckTalk!: Node;
  lockedOutTalk!: Node;
  /** To a finger at the pegs, and to a key in his hands. */
  wetTalk!: Node;
  noPocketTalk!: Node;
  /** A voice answers a knock. */
  knockTalk!: Node;
  /** What the key calls: to a magnet above it, to one that leaves, and when it is out. */
  comingTalk!: Node;
  comeBackTalk!: Node;
  takeMeTalk!: Node;
  /**
   * Tells whether the magnet overlapped the pocket at its latest move, so that rattle can notice a
   * change.
   */
  private isMagnetNear = false;
  /**
   * Stays true after the magnet has left the pocket again, until the drag ends in a miss.
   */
  private wasMagnetNear = false;
  protected override lastState = OPEN;

  override onLoad() {
    this.setDecoy(this.axeNode, () => this.object(this.axeNode, this.doorTalk, this.trousersTalk, this.axeTalk));
    this.setTouch(this.pinNode, { miss: () => this.tryPin() });
    // home from wherever the finger lifts, so that it never hides the magnet
    this.setTouch(this.plant, { hearsCancel: true });
    onTap(this, this.doorNode1, () => this.knock());
    // Once the key is out there is nothing left to pull at, so the trousers stop answering.
    onTap(this, this.trousers, () => this.pull(), { when: () => this.state === 0 });
    onTap(this, this.pegs, () => {
      shake(this.trousers);
      speakUp(this.wetTalk);
    });
    onTap(this, this.owner.node, () => speakUp(this.lockedOutTalk));
    const magnet: Drag = this.setTouch(this.magnetNode, {
      target: this.pocketNode,
      again: true,
      // The state changes before the key appears, so neither condition holds during the spark and
      // the magnet can't be picked up. The same is true after the door opens, when the key is
      // hidden again.
      when: () => this.state === 0 || this.keyNode.active,
      move: () => this.rattle(),
      // The handler is only useful once: with the key already out, another hit does nothing.
      hit: () => this.state === 0 && this.attract(magnet),
      miss: () => {
        this.playWrongAction(this.magnetNode);
        // The reply must be chosen before the flag is cleared, as whyNotHere reads it.
        speakUp(this.whyNotHere());
        this.wasMagnetNear = false;
      },
    });
    this.setTouch(this.keyNode, {
      target: this.doorNode1,
      hit: () => this.unlock(),
      miss: () => {
        // A key handed to the owner gets its own answer; dropped anywhere else, it makes the door
        // shake.
        if (boxesMeet(this.keyNode, this.owner.node)) speakUp(this.noPocketTalk);
        else shake(this.doorNode1);
      },
    });
  }

  override onBtn({ node }: { node: Node }, code: number | string) {
    // The code arrives as text from the plant's click and is turned into a number before the
    // check.
    if (!this.takesMoves() || !this.isWrong(Number(code))) return;
    this.playWrongAction(this.node, node.position, { why: '花盆下没有备用钥匙。' });
  }

  private tryPin() {
    this.owner.feel('afraid', 1.5);
    // At the trousers the pin is said to be bent only while the key is still stuck there.
    // Afterwards all three places get the same reply.
    this.object(this.pinNode, this.burglarTalk, this.state === 0 ? this.bentTalk : this.burglarTalk, this.burglarTalk);
  }

  private object(tool: Node, atDoor: Node, atTrousers: Node, elsewhere: Node) {
    // The door is tested first, so a tool that overlaps both door and trousers counts as being at
    // the door. Without an overlap the result is undefined, which selects the last reply.
    const place = [this.doorNode1, this.trousers].find(each => boxesMeet(tool, each));
    if (place) shake(place);
    speakUp(place === this.doorNode1 ? atDoor : place ? atTrousers : elsewhere);
  }

  /** The key answers a magnet wherever letting go would get it out. */
  private rattle() {
    const wasNear = this.isMagnetNear;
    // The state is part of the test, so with the key out this is false wherever the magnet goes.
    this.isMagnetNear = this.state === 0 && boxesMeet(this.magnetNode, this.pocketNode);
    // Moves come in many times per drag. Only crossing the edge of the pocket's reach goes on, or
    // the clink and the bubble would start again with each move.
    if (this.isMagnetNear === wasNear) return;
    if (!this.isMagnetNear) {
      shake(this.trousers);
      return hush(this.comingTalk);
    }
    this.wasMagnetNear = true;
    audio.effect(sound('clink'));
    shake(this.keyTip, { times: 5 });
    speakUp(this.comingTalk);
  }

  private whyNotHere() {
    // The order decides: a freed key outranks everything, and a magnet that has passed the pocket
    // is called back even if it was dropped at the door.
    if (this.state === KEY_OUT) return this.takeMeTalk;
    if (this.wasMagnetNear) return this.comeBackTalk;
    return boxesMeet(this.magnetNode, this.doorNode1) ? this.brassTalk : this.nowhereTalk;
  }

  private pull() {
    shake(this.trousers);
    speakUp(this.stuckTalk);
  }

  private knock() {
    audio.effect(sound('knock'));
    speakUp(this.knockTalk);
  }

  private attract(magnet: Drag) {
    // Comes first, so that a second hit during the spark can't start the scene again.
    this.state = KEY_OUT;
    hush(this.brassTalk, this.stuckTalk, this.comingTalk);
    audio.effect(this.electricAudio);
    shake(this.trousers, { times: 5 });
    this.owner.feel('amazed');
    // The spark swells from 0.5 to 0.6 and back twice, 0.4 seconds in all, and fades in another
    // 0.1. Only then does the magnet go home and the key pop out.
    tween(this.electricNode)
      .show()
      .repeat(2, flicker => flicker.to(0.1, { scale: 0.6 }).to(0.1, { scale: 0.5 }))
      .to(0.1, { opacity: 0 })
      .call(() => {
        magnet.goHome();
        // The tip in the pocket and the loose key are two pictures of one key, so one goes as the
        // other appears.
        this.keyTip.active = false;
        tween(this.keyNode).show().to(0.2, { scale: 1 }, backOut);
        burst(this.node, 'stars', this.keyNode.position);
      });
  }

  private unlock() {
    this.decideWin();
    this.keyNode.active = this.doorNode1.active = false;
    this.doorNode2.active = this.girlNode.active = true;
    this.playBtnSound();
    this.owner.cheer();
    this.after(0.5, () => this.playRightAction());
  }
}

const { arc, block, bothSides, curve, disc, edged, line, outlined, polygon, row, times } = paint;
/**
 * Shared by the frame, both doors, the dog and the magnet, so moving the door moves them all.
 */
const DOOR = { x: 205, y: -50, width: 230, height: 400 };
const POCKET = { x: -130, y: 235 };

const yard = painting('house', {}, [
  edged(block(360, -250, 640, 560, '#FBE3C4'), polygon('#E8937C', 0, 300, 700, 300, 700, 400, 70, 400)),
  times(7, i => block(360, -190 + i * 70, 630, 3, '#EFD0A8')),
  edged(block(DOOR.x, -250, 262, 418, '#FFF8EA', 8), block(DOOR.x, -276, 300, 30, '#D5CCC0', 8)),
  edged(block(-350, -250, 18, 620, wood, 8)),
  curve(ink, 4, arc(-155, 362, 195, 34, 180, 360)),
]);
/**
 * Handed over before the pocket in the trousers' list, so the pocket covers its lower part.
 */
const keyTip = picture('key tip', 'iron-key', { ...square(54, 48, 116), angle: 15 });
const trousers = painting(
  'trousers',
  { x: -180, y: 195, width: 220, height: 260 },
  [
    outlined(
      polygon(blue, -100, 130, 100, 130, 116, -130, 20, -130, 0, 0, -20, -130, -116, -130),
      block(0, 106, 204, 26, blue, 6),
    ),
  ],
  keyTip,
  painting('pocket', { x: 52, y: -12 }, outlined(polygon('#8CC4EA', -42, 40, 42, 40, 38, -22, 0, -40, -38, -22))),
);
/**
 * Reaches from x = -290 to -54, while the trousers end at -70. The extra 16 on the right make room
 * for a drop beside the pocket.
 */
const pocketNode = node('reach', { x: -172, y: 195, width: 236, height: 260 });
const pegs = painting(
  'pegs',
  { x: -180, y: 330, width: 200, height: 70 },
  bothSides(outlined(block(70, -19, 16, 44, wood, 5))),
);
const doorNode1 = painting('door', DOOR, [
  outlined(block(0, -200, 230, 400, coral, 8)),
  row(2, 96, x => edged(block(x, 30, 72, 130, '#FF9C8C', 8), block(x, -170, 72, 100, '#FF9C8C', 8))),
  [outlined(block(-68, -58, 54, 76, sun, 14)), disc(-68, -10, 20, ink), line(ink, 9, -68, -12, -68, -38)],
]);
const doorNode2 = painting(
  'open door',
  { ...DOOR, active: false },
  outlined(block(0, -200, 230, 400, '#FFE9A8', 8), polygon(coral, 115, 200, 160, 226, 160, -226, 115, -200)),
);
const girlNode = friend(
  'dog',
  { animal: 'dog', wears: 'jumper', feels: 'love', does: 'wave', looks: 'left' },
  { x: DOOR.x - 6, y: -246, size: 350, active: false },
);
const owner = friend(
  'owner',
  { animal: 'pig', wears: 'pyjamas', feels: 'sweat', reacts: true },
  { x: -150, y: -300, size: 340 },
);
/**
 * Waits at half size; attract shows it and lets it grow to full size.
 */
const keyNode = picture('key', 'iron-key', {
  ...square(POCKET.x + 20, POCKET.y + 20, 140),
  scale: 0.5,
  active: false,
});
/**
 * Lies one layer above whatever is held, so the spark isn't hidden by the magnet.
 */
const electricNode = picture('spark', 'high-voltage', {
  ...square(POCKET.x + 70, POCKET.y + 50, 260),
  scale: 0.5,
  active: false,
  zIndex: Front.Held + 1,
});
const axeNode = picture('axe', 'axe', square(-240, -395, 150));
const pinNode = picture('pin', 'safety-pin', square(15, -395, 130));
const magnetNode = picture('magnet', 'magnet', { ...square(DOOR.x, 238, 128), angle: 180 });
const objection = (name: string, words: string) =>
  remark(name, words, { x: 55, y: 36, width: 252, height: 120 }, 'left');
/**
 * The middle shifts with the width to keep the left edge at -40: a bubble of 190 sits at x = 55,
 * one of 260 at x = 90.
 */
const call = (name: string, words: string, width = 190) =>
  remark(name, words, { x: width / 2 - 40, y: 236, width, height: 120 }, 'left');
/**
 * The names must equal the fields of the class, because the whole set is spread into the level's
 * parts.
 */
const talks = {
  doorTalk: objection('door talk', '别砍我的门！'),
  trousersTalk: objection('trousers talk', '别弄破我的裤子！'),
  axeTalk: objection('axe talk', '快把斧头放下！'),
  bentTalk: objection('bent talk', '别针弯了，钥匙没动！'),
  burglarTalk: objection('burglar talk', '我是猪，不是小偷！'),
  brassTalk: objection('brass talk', '锁是铜做的！'),
  nowhereTalk: objection('nowhere talk', '钥匙不在那儿！'),
  stuckTalk: objection('stuck talk', '钥匙拔不出来！'),
  lockedOutTalk: objection('locked out talk', '我被锁在外面了！'),
  wetTalk: objection('wet talk', '裤子还没干呢！'),
  noPocketTalk: objection('no pocket talk', '别再放我口袋里了！'),
  knockTalk: remark('knock talk', '进来吧！你有钥匙呀！', { x: 190, y: 72, width: 300, height: 120 }, 'below'),
  comingTalk: call('coming talk', '停在这儿，我就来！', 260),
  comeBackTalk: call('come back talk', '哎呀！在这儿松手！'),
  takeMeTalk: call('take me talk', '拿我呀！'),
};
const plant = picture(
  'plant',
  'potted-plant',
  standingAt(270, -460, 170),
  clicks(vantu_kel_level914, 'onBtn', { text: '1', grow: 1.05 }),
);

export default level(
  vantu_kel_level914,
  '钥匙在口袋里卡住了，怎么开门？',
  {
    ...{
      pocketNode,
      trousers,
      pegs,
      keyNode,
      keyTip,
      electricNode,
      doorNode1,
      doorNode2,
      girlNode,
      pinNode,
      magnetNode,
      axeNode,
      owner,
      plant,
      ...talks,
    },
    electricAudio: sound('electric'),
  },
  farm({ variant: 5, bare: true, sunless: true, horizon: -170 }),
  yard,
  doorNode1,
  doorNode2,
  girlNode,
  trousers,
  pocketNode,
  pegs,
  owner,
  picture('snail', 'snail', square(268, -436, 64)),
  ...shadowed(plant),
  axeNode,
  pinNode,
  glow(magnetNode),
  magnetNode,
  glow(keyNode),
  keyNode,
  electricNode,
  ...Object.values(talks),
  rightMark({ y: -245 }),
);

/**
 * The wait covers the spark of 0.5 seconds and the 0.2 in which the key grows.
 */
export const solve = [drag('magnet', { to: 'trousers' }), wait(0.8), drag('key', { to: 'door' })];
export const wrong = [drag('axe', { to: 'door' })];
