/*
 * Runs two stages in one room: picking the right guest in a photo, then pulling a window shut. In
 * the first, a tap on `g1_tNodes[0]` wins, and other touches on the photo go to `refuse`. In the
 * second, movements on a strip go to `pullDown`, which lengthens the mask with the same index
 * until the sash is down; either window will do. The closing clip then calls `shutBoth`. Positions
 * shared with the photo and the room come from their constants, so the ring, the guide and the
 * solutions move along with them.
 */
import { CircleEff, foundRing } from '#clues';
import { box, type Node, needs, node, smooth, type Touch, tween } from '#engine';
import { shake } from '#gestures';
import { rightMark, wrongMark } from '#level';
import { guideHand } from '#scenery';
import { drag, tap } from '#solving';
import {
  call,
  cast,
  hides,
  inTurn,
  moves,
  sound,
  story,
  together,
  vantu_kel_level_storytemp,
  voice,
  wait,
} from '#story';
import { DATE, dateFace, groupPhoto, portraits, snapshot } from './photo';
import { carriesTofu, flatSnout, livingRoomWith, stink, WINDOW_HEIGHT, WINDOW_TOP, WINDOW_X } from './room';

const FADE_SECONDS = 0.2;

/** Tonight's date is in the photo. He brings a present that arrives before he does. */
export class vantu_kel_level_story01_23 extends vantu_kel_level_storytemp {
  GameUI01_23_01!: Node;
  /** The first is the right face. */
  g1_tNodes!: Node[];
  g1_eff = needs(CircleEff);
  g1_photo!: Node;
  guests!: Node[];

  GameUI01_23_02!: Node;
  /** A touch strip and a mask for each window. */
  g2_tNodes!: Node[];
  g2_maskNodes!: Node[];

  override resetView() {
    this.g1_eff.node.active = this.g1_photo.active = false;
  }

  // ---- 1: who is it?

  initEventGame01_23_01() {
    const { g1_photo: photo, g1_eff: ring } = this;
    photo.active = true;
    // From back to front, each layer starting 0.2 seconds after the one before; the photo is
    // complete after 0.6 seconds.
    for (const [i, name] of ['b1', 'b2', 'sprite'].entries()) {
      const layer = photo.find(name)!;
      // A fade left over from an earlier run would otherwise go on beside the new one.
      layer.stopTweens();
      layer.opacity = 0;
      tween(layer)
        .wait(i * FADE_SECONDS)
        .to(FADE_SECONDS, { opacity: 255 });
    }
    this.touch(photo, { start: touch => this.refuse(touch) });
    this.onTap(this.g1_tNodes[0]!, () => {
      ring.showEffect();
      this.winStage({ markAfter: 0, resumeAfter: 1 });
      // The photo stays for the same second that `winStage` waits, so the ring can be seen round
      // the face before the clip goes on.
      this.after(1, () => (photo.active = false));
    });
  }

  /**
   * Marks the touched spot in any case. A guest reacts only if the touch, converted to that
   * guest's own coordinates, lies within the portrait's 190 by 250; between the portraits there is
   * nobody to shake.
   */
  private refuse(touch: Touch) {
    void this.storyGame.showWrong(touch);
    const guest = this.guests.find(each => box.holds(each.rect, each.fromWorld(touch.point)));
    if (!guest) return;
    // The blushing head has the same place and size as the happy one and comes later, so it covers
    // it.
    guest.child('blush')!.active = true;
    shake(guest);
  }

  // ---- 2: shut the window

  initEventGame01_23_02() {
    const oink = this.storyGame.roles[2]!;
    this.remark(oink, 1399, oink, { below: true });
    for (const [i, strip] of this.g2_tNodes.entries()) {
      // Downward movement has a negative y. Upward movement counts as 0, so a sash can be lowered
      // little by little but not pushed back up.
      this.touch(strip, { move: touch => this.pullDown(i, Math.max(0, -touch.delta.y)) });
    }
  }

  /**
   * Adds one movement to the sash. The mask starts at 150 and is full at 460, so 310 of pulling is
   * needed in all, in one go or several.
   */
  private pullDown(i: number, way: number) {
    const mask = this.g2_maskNodes[i]!;
    // The strip grows by the same amount, so the touch area follows the sash's edge down.
    this.g2_tNodes[i]!.height += way;
    mask.height = Math.min(WINDOW_HEIGHT, mask.height + way);
    // Up to here the sash is still coming down; at the full height the last 60 are left to `shut`.
    if (mask.height < WINDOW_HEIGHT) return;
    this.shut(mask);
    this.winStage({ markAfter: 0, resumeAfter: 1 });
  }

  /** Called by the clip: the bang brings the other sash down too. */
  shutBoth() {
    for (const mask of this.g2_maskNodes) this.shut(mask);
  }

  /**
   * Moves the mask's top from 60 above the window down to 0. For the sash that was pulled this
   * closes the last gap; for the other one the height grows in the same 0.15 seconds.
   */
  private shut(mask: Node) {
    tween(mask).to(0.15, { y: 0, height: WINDOW_HEIGHT });
  }
}

const [minnow, radish, oink] = cast('minnow', 'radish', 'oink');

/**
 * The visitor's node is built into the right window, so his places in the clips count from that
 * window's top: at y -1060 he is far below the pane, at -570 he looks in.
 */
const { room, masks, strips } = livingRoomWith(oink.node);
const ring = foundRing('ring', { x: DATE.x, y: DATE.y - 30, width: 260, height: 300 });
/** A bubble that points here stays off Boss Oink's face while he comes closer. */
const lintel = node('lintel', { x: WINDOW_X, y: WINDOW_TOP - 40 });
const DRIFT = [
  { x: -170, y: 30 },
  { x: 190, y: -190 },
  { x: -40, y: 110 },
];
/**
 * One cloud for each entry of `DRIFT`; the clip uses the same index to send each to its own place.
 */
const clouds = DRIFT.map((_, i) => stink(`stink ${i}`));

const GROUND = -465;
const SIZE = 0.78;

export default story(vantu_kel_level_story01_23, {
  cast: [minnow, radish, oink],
  front: [snapshot, lintel, ...clouds],
  own: {
    g1_tNodes: [dateFace],
    g1_eff: ring,
    g1_photo: groupPhoto,
    guests: portraits,
    g2_tNodes: strips,
    g2_maskNodes: masks,
  },
  imgRight: [rightMark({ x: 280, y: -185 })],
  imgWrongs: [wrongMark()],
  stages: {
    '01_23_01': {
      from: 0,
      scene: room,
      there: [
        minnow.at(-215, GROUND, { size: SIZE }),
        radish.at(215, GROUND, { size: SIZE }),
        radish.hands('point', 'stand'),
        moves(snapshot, { x: 50, y: -205 }),
      ],
      before: [
        together(
          radish.says(1130, 'happy'),
          inTurn(...[14, -14, 14, -14, 0].map(angle => moves(snapshot, { angle }, 0.25, smooth))),
        ),
        minnow.feels('amazed'),
        radish.says(1131, 'wink'),
      ],
      asks: '选择角色',
      panel: [groupPhoto, ring],
      dims: true,
      after: [
        together(minnow.hands('point', 'stand'), radish.does('shrug'), moves(snapshot, { x: -50 }, 0.3, smooth)),
        together(minnow.says(1132, 'surprise'), radish.feels('whistle')),
      ],
    },
    '01_23_02': {
      from: 9.51,
      scene: room,
      there: [
        minnow.at(-215, GROUND, { size: SIZE }),
        radish.at(-10, GROUND, { size: SIZE }),
        hides(snapshot),
        oink.at(0, -1060, { looks: 'left', size: 0.9, feels: 'love', hands: carriesTofu }),
      ],
      before: [
        together(
          ...clouds.map((cloud, i) => moves(cloud, { ...DRIFT[i], scale: 1 }, 0.8, smooth)),
          minnow.does('sniff'),
          oink.moves({ y: -570 }, 0.8),
        ),
        together(
          oink.says(1133),
          minnow.does('stand'),
          minnow.feels('sick'),
          radish.feels('sick'),
          radish.hands('fan'),
        ),
        minnow.says(1134, 'sick', { below: true }),
      ],
      asks: '滑动窗框',
      guides: [guideHand('guide', { x: WINDOW_X, y: WINDOW_TOP - 65 }, [0, -370])],
      after: [
        together(call('shutBoth'), sound('door'), radish.hands('stand'), radish.feels('happy'), minnow.feels('happy')),
        together(
          oink.feels('happy'),
          voice(1135, lintel),
          ...clouds.map(cloud => moves(cloud, { opacity: 0 }, 1)),
          inTurn(
            wait(1.6),
            oink.moves({ y: -790, scaleX: -1.25, scaleY: 1.25 }, 0.4),
            together(sound('bonk'), oink.feels('dizzy'), moves(flatSnout, { scale: 1 }, 0.1)),
          ),
        ),
        together(minnow.says(1136, 'proud', { below: true }), radish.does('laugh')),
      ],
    },
  },
});

/**
 * The drag starts at y 320, within the strip, which reaches from 405 down to 255, and its 390
 * exceeds the 310 needed.
 */
export const solve = { 1: [tap('date')], 2: [drag([WINDOW_X, WINDOW_TOP - 65], { by: [0, -390] })] };
/**
 * Guest 0 wears a red bow tie, but the cream is not on the nose.
 */
export const wrong = { 1: [tap('guest 0/head')] };
