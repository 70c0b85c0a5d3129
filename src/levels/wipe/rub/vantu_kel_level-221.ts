/*
 * Fog is rubbed off a window with the bare finger, uncovering a snowman who then waves. Every daub
 * callback brings the ratio reached so far; below SHARE it just makes a sound, and from there on
 * it finishes the layer and wins. The waving arm is driven by a ClipPlayer that has to be attached
 * to the level.
 */
import { ClipPlayer, clip, evenly, needs, type Point, part, picture, smooth, track } from '#engine';
import { onTap } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { papered } from '#scenery';
import { rub } from '#solving';
import { DaubGameBase, drops, wipeLayer } from '#wipe';

const SHARE = 0.5;

/** A snowman and his children stand right behind the fogged glass. */
export class vantu_kel_level_221 extends DaubGameBase {
  child = needs(Friend);

  override start() {
    // There are no tools here whose pick-up could switch drawing on, so it is allowed from the
    // start.
    this.daubs[0]!.canDraw = true;
    onTap(this, this.node, () => this.playClickSoundInterval());
  }

  override onDaubCallBack(_at: Point, ratio: number) {
    // A ratio of 0.49 ends here with a click; exactly 0.5 goes on and wins.
    if (ratio < SHARE) return this.playClickSoundInterval();
    this.node.get(ClipPlayer)!.play();
    this.daubs[0]!.drawFinish();
    this.child.feel('amazed').act('wave');
    this.gameRight(2);
    this.after(1.5, () => void this.playLikeAnimSound());
  }
}

const PANE = { y: 100 };
const fog = wipeLayer('fog', picture('mist', 'window-fog', { width: 540, height: 540 }), { sheds: drops() }, PANE);
const child = friend(
  'child',
  { animal: 'cat', wears: 'pyjamas', feels: 'think', looks: 'left', reacts: true },
  { x: 130, y: -485, size: 330 },
);
/**
 * The track finds the picture called 'arm' by its name, so the two must match. The picture's
 * anchors of 0.09 put the pivot near one corner, which makes the turn to 28 and back a wave.
 */
const waving = clip('wave', {
  times: Number.POSITIVE_INFINITY,
  tracks: [track('arm', evenly(0.5, { angle: [0, 28, 0] }, smooth))],
});

export default level(
  vantu_kel_level_221,
  '窗外有什么？',
  { daubs: [fog], items: [], child },
  part(ClipPlayer, { clips: [waving] }),
  papered({ variant: 1, tone: 'peach', horizon: -300 }),
  picture('view', 'winter-view', PANE),
  picture('arm', 'snowman-arm', { x: 68, y: 70, anchorX: 0.09, anchorY: 0.09 }),
  fog,
  picture('casing', 'window-casing', PANE),
  child,
  rightMark({ x: -160, y: -350 }),
);

export const solve = [rub('fog')];
