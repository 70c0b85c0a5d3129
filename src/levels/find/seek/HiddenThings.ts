/*
 * Provides the shared play and the scene parts for levels in which hidden things are tapped one by
 * one. `hiding` turns a list of things into pictures, touch areas and a row of icons, all in the
 * same order, and returns them as fields for the class. A tap on an area passes through
 * `onTouchEnd`, which rings it, to `checkTouchRight`, which brings the thing forward and ticks its
 * icon; the last tick wins.
 */
import { backOut, type Node, needs, node, type Picture, picture, pop, shape, tween } from '#engine';
import { playFinale } from '#finale';
import { listen, onTap } from '#gestures';
import { ClassicLevel, closeRing, tickOff } from '#level';
import { Friend } from '#puppet';
import { cream, ink, speakUp, square, white } from '#scenery';
import { tap } from '#solving';
import { Platform } from '../../../hosts/Platform';

/** Things are hidden in a picture, and a row of icons shows which. A tap beside them costs nothing. */
export class vantu_kel_level_65 extends ClassicLevel {
  /** The touch areas, named by their numbers from 1. */
  checkTouchNodeArr!: Node[];
  /** The icons of the row, and the half-covered pictures, in the order of the numbers. */
  rightArr!: Node[];
  things!: Node[];
  imgIcon!: Node;
  onlooker = needs(Friend);
  /** Tells on the onlooker when it is touched. */
  telltale?: Node;
  /**
   * Needed whenever `telltale` is set, because `tellTale` uses it without a check.
   */
  tale?: Node;
  private rightCount = 0;

  override onLoad() {
    const rules = { on: 'lift', hearsCancel: false, always: true } as const;
    onTap(this, this.imgIcon, () => this.onBtnSound(), rules);
    for (const area of this.checkTouchNodeArr) onTap(this, area, () => this.onTouchEnd(area), rules);
    if (this.telltale) listen(this, this.telltale, { start: () => this.tellTale() });
  }

  private tellTale() {
    if (this.isWon) return;
    speakUp(this.tale!);
    this.onlooker.feel('afraid', 1.5);
  }

  private onTouchEnd(area: Node) {
    this.onBtnSound();
    const circle = area.child('redCirle')!;
    // A showing ring is the sole record that a thing was found. Without this return a second tap
    // would count it again and win too early.
    if (circle.active) return;
    this.showRedCirle(circle);
    this.checkTouchRight(Number(area.name));
  }

  private showRedCirle(circle: Node) {
    closeRing(circle, { from: 1.6, seconds: 0.25, easing: pop, rise: 0 });
    Platform.instance.vibrate();
    this.onlooker.feel('surprise', 0.8);
  }

  private checkTouchRight(number: number) {
    const thing = this.things[number - 1]!;
    // Raises the thing over its covers but keeps it below its touch area, at zIndex 2, so that the
    // ring stays in front.
    thing.zIndex = 1;
    tween(thing).to(0.3, { scale: 1.25, angle: 0 }, backOut);
    const ticked = () => {
      // Counted when the tick is finished, not at the tap, so the win waits for the last icon.
      if (++this.rightCount === this.checkTouchNodeArr.length) this.winOnce(() => playFinale(this.node));
    };
    tickOff(this.rightArr[number - 1]!.child('imgRight')!, this.rightSound, ticked, 0.2);
  }
}

type Hidden = readonly [picture: Picture, x: number, y: number, size: number, angle: number];

const ROW = -430;
const STEP = 112;

/** `things` go behind what covers them, `front` before everything else. */
export function hiding(...hidden: Hidden[]) {
  const things = hidden.map(([icon, x, y, size, angle]) => picture('thing', icon, { ...square(x, y, size), angle }));
  // The area is 116 wide whatever the size of the picture, so a thing of 68 is still easy to hit.
  const areas = hidden.map(([, x, y], i) =>
    node(
      `${i + 1}`,
      { ...square(x, y, 116), zIndex: 2 },
      picture('redCirle', 'clue-ring', { ...square(0, 0, 150), active: false }),
    ),
  );
  // Place 0 is the magnifying glass and the icons follow, centred on 0. Three things give -168,
  // -56, 56 and 168.
  const xOf = (place: number) => (place - hidden.length / 2) * STEP;
  const imgIcon = picture('imgIcon', 'magnifying-glass-tilted-left', square(xOf(0) - 4, 20, 110));
  const rightArr = hidden.map(([icon], i) =>
    shape(
      `right${i + 1}`,
      square(xOf(i + 1), 0, 100),
      { fill: white, radius: 26 },
      picture('icon', icon, square(0, 0, 84)),
      picture('imgRight', 'mark-right', { ...square(24, -22, 64), active: false }),
    ),
  );
  const size = { width: (hidden.length + 1) * STEP + 30, height: 130 };
  const row = shape('row', { y: ROW, ...size }, { fill: cream, line: ink, radius: 40 }, imgIcon, ...rightArr);
  return {
    fields: { checkTouchNodeArr: areas, rightArr, things, imgIcon },
    things,
    front: [row, ...areas],
    solve: areas.map(({ name }) => tap(name)),
  };
}
