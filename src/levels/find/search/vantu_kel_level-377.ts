/*
 * Runs an egg hunt in which a tap on any of five hiding places counts once. `btnClick_touch` marks
 * the place in `findArr`, brings its egg out and calls `setProgress`, which works from the number
 * of finds alone to set the rabbit's mood, the row of slots and the win. `EGGS` feeds both the
 * hiding places and the slots, so its length has to match `findArr`.
 */
import { audio, backOut, burst, type Color, label, type Node, needs, node, pic, shape, tween } from '#engine';
import { clicks, onTap } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { Friend, friend, type Mood } from '#puppet';
import {
  coral,
  cream,
  ink,
  lilac,
  meadow,
  paint,
  painting,
  pink,
  square,
  sun,
  WINDOW,
  water,
  white,
  wood,
} from '#scenery';
import { tap } from '#solving';

/** The rabbit's face after each find. */
const WORRY: Mood[] = ['whistle', 'surprise', 'sweat', 'sweat', 'afraid', 'laugh'];

/** Five painted eggs peep out of the garden; the rabbit keeps the last one behind its ear. */
export class vantu_kel_level_377 extends vantu_kel_level_base {
  imgPic!: Node;
  layoutNodeArr!: Node[];
  /** The buttons of the hiding places, by their numbers from 1. */
  places!: Node[];
  rabbit = needs(Friend);
  private findArr = [0, 0, 0, 0, 0];

  override onLoad() {
    // A tap on the bare garden makes a sound and changes nothing, so a miss costs nothing.
    onTap(this, this.imgPic, () => this.onClickSound(), { always: true });
  }

  btnClick_touch(_event: unknown, data: string) {
    const index = Number.parseInt(data, 10) - 1;
    // A second tap on the same place stops here. So does a number outside 1 to 5, since its entry
    // is undefined and not 0.
    if (this.findArr[index] !== 0) return;
    this.findArr[index] = 1;
    audio.effect(this.rightSound);
    const place = this.places[index]!;
    // The places are siblings of the house, tree, tulips, rocks and rabbit and come before them;
    // the higher zIndex lifts the found egg over what covers it.
    place.zIndex = 1;
    const ring = place.child('redCirle')!;
    tween(ring).set({ opacity: 0 }).show().to(0.3, { opacity: 255 });
    // The ring's x is the `aside` of the egg: 0 for four of them, -46 for the fifth, which slides
    // from x 8 to -38 in the garden while its place stays put.
    tween(place.child('egg')!).to(0.3, { scale: 1.1, angle: 0, x: ring.x }, backOut);
    burst(this.node, 'stars', place.position);
    this.setProgress();
  }

  private setProgress() {
    const found = this.findArr.filter(Boolean).length;
    // `found` is at least 1 here, so the first mood is not read; the rabbit is built with that
    // same face.
    this.rabbit.feel(WORRY[found]!);
    if (found === this.findArr.length) {
      this.rabbit.act('clap');
      this.gameRight();
    }
    // Slots fill from the left, whichever egg was found. After two finds, slots 0 and 1 are done,
    // slot 2 shows the question mark over its egg, and 3 and 4 are pale. After five, no index
    // equals `found`, so the question mark is gone.
    for (const [i, slot] of this.layoutNodeArr.entries()) {
      slot.child('imgDone')!.active = i <= found;
      slot.child('imgNow')!.active = i === found;
      slot.child('imgDoing')!.active = i > found;
    }
  }
}

const { arc, arch, at, block, disc, dome, edged, line, merged, outlined, oval, peak, polygon, row } = paint;
/**
 * Two half ellipses share the centre (0, -8) and the half width 33. The upper one is 52 high and
 * the lower 35, which gives the pointed top and a height of 87.
 */
const shell = (color: Color) => ({ color, points: [...arc(0, -8, 33, 52, 0, 180), ...arc(0, -8, 33, 35, 180, 360)] });
const egg = (color: Color) => [
  outlined(shell(color)),
  line(white, 6, -25, -12, -13, -2, 0, -14, 13, -2, 25, -12),
  row(2, 22, x => disc(x, 17, 9, white)),
];
/** Where a found egg would hide a face, it comes out by `aside`. */
const EGGS = [
  { color: sun, x: 236, y: -150, angle: 28 },
  { color: pink, x: -186, y: -322, angle: 0 },
  { color: coral, x: -88, y: 212, angle: 0 },
  { color: water, x: 292, y: -396, angle: -50 },
  { color: lilac, x: 8, y: -178, angle: 32, aside: -46 },
];
/**
 * The number serves as node name, for `solve`, and as click text, for `btnClick_touch`. The
 * children must keep their names because they are looked up by them.
 */
const places = EGGS.map(({ color, x, y, angle, aside = 0 }, i) =>
  node(
    `${i + 1}`,
    square(x, y, 120),
    clicks(vantu_kel_level_377, 'btnClick_touch', { text: `${i + 1}` }),
    painting('egg', { angle, scale: 0.85 }, egg(color)),
    shape('redCirle', { ...square(aside, 0, 136), active: false }, { form: 'circle', line: '#F2503F', lineWidth: 9 }),
  ),
);
/**
 * The flags repeat what `setProgress` would set for zero finds, because it does not run before the
 * first find.
 */
const slots = EGGS.map(({ color }, i) =>
  node(
    `slot ${i}`,
    { x: (i - 2) * 72, scale: 0.68 },
    painting('imgDoing', { active: i > 0 }, edged(shell('#E9DFCB'))),
    painting('imgDone', { active: i === 0 }, egg(color)),
    painting('imgNow', { active: i === 0 }, outlined(shell(white)), label('asks', '?', {}, { size: 52 })),
  ),
);

/**
 * Painted from back to front: the chimney comes first so that the roof covers its foot. Its cap
 * ends at 428, and the coral egg, 432 above the house's origin, peeps out of it.
 */
const house = painting('house', { x: -175, y: -220 }, [
  outlined(block(87, 270, 70, 140, '#D98A6C'), block(87, 404, 86, 24, '#EBA588', 6), block(0, 0, 300, 230, cream)),
  outlined(peak(0, 220, 370, 180, '#E9765F'), disc(0, 290, 62, '#BFE6F7'), arch(-70, 0, 86, 160, '#7FC4B8')),
  outlined(block(66, 84, 100, 96, '#BFE6F7', 8), block(66, 66, 124, 22, wood, 6), disc(-46, 76, 14, sun)),
  line(ink, 5, 66, 90, 66, 178),
]);
/**
 * Merged before inking, so that one outline runs round the whole crown and not round each disc.
 */
const crown = [disc(-80, 330, 190, '#7CC45C'), disc(70, 340, 190, '#7CC45C'), disc(0, 430, 210, '#7CC45C')];
const apples = [
  [-100, 320],
  [-20, 460],
  [60, 400],
  [90, 310],
  [-20, 350],
] as const;
const tree = painting('tree', { x: 285, y: -240 }, [
  paint.shade(200),
  outlined(polygon('#B98553', -58, 0, 58, 0, 40, 60, 36, 280, -40, 280, -46, 60)),
  paint.inked(merged(crown)),
  apples.map(([x, y]) => outlined(disc(x, y, 44, coral))),
]);
const stem = [line('#4E9B47', 9, 0, 0, 0, 100), outlined(polygon('#7CC45C', 0, 4, -34, 34, -38, 76, -8, 44))];
const bloom = (color: Color) =>
  outlined({
    color,
    points: [...arc(0, 132, 29, 36, 180, 360), ...polygon(color, 29, 164, 14, 146, 0, 168, -14, 146, -29, 164).points],
  });
/**
 * The last stem has no bloom. The pink egg sits 134 above this origin, where a bloom, centred at
 * 132, would be.
 */
const tulips = painting('tulips', { x: -186, y: -456 }, [
  edged(oval(-30, 0, 330, 44, '#B98F66')),
  [-140, -70, 70].map((x, i) => at(x, i % 2 ? 10 : -6, [stem, bloom(i % 2 ? sun : pink)])),
  stem,
]);
const rocks = painting('rocks', { x: 270, y: -456 }, [
  paint.shade(210),
  outlined(dome(-28, 0, 130, 96, '#C4C2CC'), dome(48, -4, 100, 56, '#D8D6DE')),
]);
const rabbit = friend(
  'rabbit',
  { animal: 'rabbit', wears: 'waistcoat', feels: 'whistle', holds: pic('held-brush') },
  { x: 70, y: -465, size: 340 },
);
const garden = node('garden', WINDOW, meadow({ variant: 0, bare: true }));

export default level(
  vantu_kel_level_377,
  '找出五颗藏起来的彩蛋。',
  { imgPic: garden, layoutNodeArr: slots, places, rabbit },
  garden,
  node('hiding places', {}, ...places, house, tree, tulips, rocks, rabbit),
  shape('egg box', { y: 366, width: 400, height: 88 }, { fill: cream, line: ink, radius: 44 }, ...slots),
  rightMark({ x: 60, y: 60 }),
);

export const solve = ['1', '2', '3', '4', '5'].map(tap);
