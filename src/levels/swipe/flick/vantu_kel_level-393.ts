/*
 * Lets the player pull three blinds down, each in two steps, until the sleeper can nap. A swipe on
 * a window's area calls pull with the area's parent group, and pull reads how far that blind is
 * down from which of its two sunbeams is active. The class itself counts just the closed blinds,
 * and the last one wins. blindWindow builds each group in the order of children that pull relies
 * on.
 */
import { audio, backOut, label, type Node, needs, node, type Sound, sound, tween } from '#engine';
import { onSwipe } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { Friend, friend } from '#puppet';
import {
  beckoning,
  bedroom,
  blue,
  coral,
  groundShadow,
  ink,
  paint,
  painting,
  sky,
  sun,
  swaying,
  veil,
  white,
  wood,
} from '#scenery';
import { swipe } from '#solving';

const PANE = { width: 190, height: 280 };
/**
 * Shares of the pane's height: 0.14 * 280 = 39.2 is covered at the start, and 0.55 * 280 = 154
 * after one pull.
 */
const ROLLED_UP = 0.14;
const HALF_DOWN = 0.55;
/** The room's darkness grows by this opacity with each pull. */
const DIMMING = 14;

/** The sloth can't nap with the sun in its face. Each of the three blinds takes two pulls. */
export class vantu_kel_level_393 extends vantu_kel_level_normal {
  /** The swipe areas. Each is in a group of: full sunbeam, half sunbeam, area, closing picture, slats, rail. */
  touchArr!: Node[];
  xiuSound!: Sound;
  dusk!: Node;
  sleeper = needs(Friend);
  private readonly minLength = 50;
  /**
   * Counts blinds that are fully down, not pulls: it goes up on the second pull of a blind.
   */
  private currentNoPantsAmount = 0;

  override start() {
    for (const area of this.touchArr) {
      onSwipe(this, area, { way: 'down', min: this.minLength, hit: () => this.pull(area.parent!) });
    }
  }

  private pull(group: Node) {
    // Taken by position, so this must match the order in which blindWindow lists the children. The
    // gap skips the swipe area.
    const [open, halfOpen, , closing, slats, rail] = group.children as [Node, Node, Node, Node, Node, Node];
    // Both beams are off once a blind is down, so a further swipe on it neither darkens the room
    // again nor counts twice.
    if (!open.active && !halfOpen.active) return;
    // The half beam takes over the full beam's state before that is cleared. The first pull turns
    // it on; the second copies false and turns it off. In the other order the first pull would
    // close the blind at once.
    halfOpen.active = open.active;
    open.active = false;
    const share = halfOpen.active ? HALF_DOWN : 1;
    tween(slats).to(0.25, { scaleY: share }, backOut);
    tween(rail).to(0.25, { y: -share * PANE.height }, backOut);
    // The six pulls bring the opacity from 0 to 6 * 14 = 84.
    tween(this.dusk).by(0.25, { opacity: DIMMING });
    audio.effect(this.xiuSound);
    if (halfOpen.active) return;
    if (++this.currentNoPantsAmount < this.touchArr.length) {
      this.sleeper.feel(this.currentNoPantsAmount === 1 ? 'bored' : 'yawn').poseHands(null);
      return;
    }
    // Reached by the third closed blind, whichever window that is, so just one label shows. Its x
    // of 200 - x within a group at x puts it at 200 in the scene for each window.
    closing.active = true;
    this.sleeper.feel('sleep');
    this.gameBase.gameRight(1);
  }
}

const { block, disc, line, outlined, oval, polygon, row, star, times } = paint;
const TOP = 370;

/**
 * Returns the parts separately because the level draws the view behind the bed and the dusk, and
 * the group in front of them. The area is also a child of the group, which lets the swipe find the
 * group as its parent.
 */
function blindWindow(x: number, i: number) {
  // The foot of the beam leans towards the middle of the room. For x = -236 it runs from 58.8 to
  // 318.8 within the group, which is -177.2 to 82.8 in the scene.
  const beam = (name: string, from: number, opacity: number, active: boolean) =>
    painting(
      name,
      { opacity, active },
      polygon(
        '#FFE45C',
        -95,
        -from,
        95,
        -from,
        95,
        -PANE.height,
        130 - x * 0.8,
        -640,
        -130 - x * 0.8,
        -640,
        -95,
        -PANE.height,
      ),
    );
  const area = node(`window ${i}`, { y: -170, width: 230, height: 420 });
  // Eight slats of 35 make 280, the pane's height, so scaleY 1 covers the whole pane and any
  // smaller share ends level with the rail.
  const slats = times(8, k => outlined(block(0, -35 * (k + 1), PANE.width + 8, 35, k % 2 ? '#F7C9BF' : '#FBE0D6', 6)));
  const group = node(
    `blind ${i}`,
    { x, y: TOP },
    beam('full sunbeam', 30, 48, true),
    beam('half sunbeam', HALF_DOWN * PANE.height, 30, false),
    area,
    label(
      'snore',
      'Z z z',
      { x: 200 - x, y: -445, angle: 12, color: white, active: false },
      { size: 70, outline: { color: ink, width: 6 } },
      beckoning(0.15, 1.6),
    ),
    painting('slats', { scaleY: ROLLED_UP }, slats),
    painting(
      'rail',
      { y: -ROLLED_UP * PANE.height },
      outlined(block(0, -14, PANE.width + 16, 20, coral, 10)),
      painting(
        'cord',
        { y: -14 },
        [
          line(ink, 6, 0, 0, 0, -30),
          paint.curve(ink, 20, paint.arc(0, -54, 22, 22, 0, 360)),
          paint.curve(coral, 9, paint.arc(0, -54, 22, 22, 0, 360)),
        ],
        swaying(7, 1.7 + i / 5),
      ),
    ),
    painting('box', {}, outlined(block(0, -6, PANE.width + 34, 32, coral, 10))),
  );
  const view = painting('view', { x, y: TOP - PANE.height, ...PANE, anchorY: 0 }, [
    outlined(block(0, -14, PANE.width + 28, PANE.height + 20, white, 8), block(0, 0, PANE.width, PANE.height, sky)),
    paint.dome(0, 3, PANE.width - 8, 50, '#A9DC7C'),
    i === 1
      ? [star(0, 95, 160, '#FFE07A', 12), disc(0, 95, 96, sun)]
      : [oval(-16, 110 + i * 14, 110, 40, white), oval(6, 130 + i * 14, 70, 46, white)],
  ]);
  return { area, group, view };
}

const windows = [-236, 0, 236].map(blindWindow);
const headboard = painting(
  'headboard',
  { y: -420 },
  outlined(block(0, 0, 440, 310, wood, 70), block(0, 130, 330, 140, white, 50)),
);
const quilt = painting('quilt', { y: -420 }, [
  outlined(polygon(blue, -215, 130, 215, 130, 260, 0, -260, 0), block(0, 108, 450, 40, white, 20)),
  row(5, 92, x => star(x, 66, 40, sun)),
  outlined(block(0, -44, 540, 74, wood, 18), paint.bothSides(block(262, -52, 40, 130, wood, 18))),
]);
const sleeper = friend(
  'sleeper',
  { animal: 'sloth', wears: 'pyjamas', hat: 'nightcap', feels: 'cross', hands: 'cheeks', shadow: false },
  { y: -445, size: 390 },
);
const dusk = veil('dusk', '#2B2560', 0);
const base = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_393,
  '把三扇百叶窗都拉下来。',
  { gameBase: base, touchArr: windows.map(({ area }) => area), xiuSound: sound('swish'), dusk, sleeper },
  base,
  bedroom({ variant: 3, bare: true }),
  ...windows.map(({ view }) => view),
  groundShadow(0, -468, 620),
  headboard,
  sleeper,
  quilt,
  dusk,
  ...windows.map(({ group }) => group),
  rightMark({ x: -240, y: -90 }),
);

/**
 * Two swipes for each window, and 120 is well over the 50 that a pull needs.
 */
export const solve = [0, 0, 1, 1, 2, 2].map(i => swipe(`window ${i}`, { by: [0, -120] }));
