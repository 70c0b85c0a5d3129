/*
 * Builds a puzzle in which five things are dragged from a beach scene into matching boxes. One
 * index ties a thing to its box, its faint icon and its resting pose, so the lists built from
 * `THINGS` must keep the same order. Dragging feeds two sets: `takenOff` picks which of the
 * scarecrow's paired faces and arms are shown, and `placed` unlocks the phone and decides the win.
 * A drop ends in `place`, which moves the thing into its box, or in a miss, which puts the
 * scarecrow's look back.
 */
import { type Node, node, pic, picture } from '#engine';
import { draggable, listen, standsIn } from '#gestures';
import { level, rightMark, tickOff, vantu_kel_level_base } from '#level';
import {
  beach,
  blue,
  coral,
  glow,
  groundShadow,
  ink,
  leaf,
  paint,
  painting,
  pink,
  square,
  sun,
  swaying,
  white,
} from '#scenery';
import { drag, tap } from '#solving';

/**
 * Indexes into `THINGS` and so into `touchNodeArr`. Reordering that list without changing these
 * would lock the wrong thing and swap the wrong arm.
 */
const [SCARF, PHONE, HAT] = [1, 2, 3];

/** Five things on the beach go into their boxes. The scarecrow wears two, and the phone lies under its hat. */
export class vantu_kel_level_378 extends vantu_kel_level_base {
  imgPic1!: Node;
  imgGirl1!: Node;
  imgGirl2!: Node;
  girlHandL1!: Node;
  girlHandL2!: Node;
  girlHandR1!: Node;
  girlHandR2!: Node;
  touchNodeArr!: Node[];
  boxNodes!: Node[];
  boxIconNodes!: Node[];
  /** How each thing lies in its box. */
  endInfo!: { x: number; y: number; scale: number; angle: number }[];
  /**
   * Filled by `place` alone. The win test compares its size with the number of things, so a thing
   * must not be added before it is really in its box.
   */
  private readonly placed = new Set<number>();
  /** The things that are in a box or on their way. */
  private readonly takenOff = new Set<number>();

  override onLoad() {
    listen(this, this.imgPic1, { start: touch => this.onTouchStart2(touch) });
    for (const [i, thing] of this.touchNodeArr.entries()) {
      listen(this, thing, { start: () => this.onClickSound() });
      draggable(this, thing, {
        // The phone stays fixed until the hat is in its box. Lifting the hat is not enough,
        // because `placed` is filled on a hit and not during the drag.
        when: () => i !== PHONE || this.placed.has(HAT),
        home: 0,
        // Runs again and again during a drag, which does no harm because adding to a set twice
        // changes nothing.
        move: () => this.setTakenOff(i, true),
        miss: () => this.setTakenOff(i, false),
        // Tested against the thing's own box only, so a drop in another box counts as a miss.
        fits: () => standsIn(thing, this.boxNodes[i]!),
        hit: () => this.place(i),
      });
    }
  }

  /**
   * Called for all five things, though just the scarf and the hat change the picture. With the
   * scarf off and the hat on, the right arm waves, the left one hangs and the face is relieved.
   */
  private setTakenOff(i: number, isOff: boolean) {
    isOff ? this.takenOff.add(i) : this.takenOff.delete(i);
    const [noScarf, noHat] = [this.takenOff.has(SCARF), this.takenOff.has(HAT)];
    // Shows exactly one node of a pair, so two versions of an arm or face are never seen together.
    const show = (usual: Node, other: Node, isOther: boolean) => {
      usual.active = !isOther;
      other.active = isOther;
    };
    show(this.girlHandR1, this.girlHandR2, noScarf);
    show(this.girlHandL1, this.girlHandL2, noHat);
    show(this.imgGirl1, this.imgGirl2, noScarf || noHat);
  }

  private place(i: number) {
    const [thing, box] = [this.touchNodeArr[i]!, this.boxNodes[i]!];
    this.placed.add(i);
    // Comes before the pose is assigned, because `endInfo` is measured in the box's space. The
    // index of the tick is used so that the tick stays in front of the thing.
    thing.moveTo(box, { place: box.child('right')!.index });
    Object.assign(thing, this.endInfo[i]);
    this.boxIconNodes[i]!.active = false;
    tickOff(box.child('right')!, this.rightSound);
    // Wins as soon as the last of the five is in, in whatever order the free ones came.
    if (this.placed.size === this.touchNodeArr.length) this.gameRight(0, null);
  }
}

const { arc, at, block, bothSides, curve, disc, dome, edged, line, outlined, oval, peak, polygon, row, times } = paint;
const STRAW = '#F6D365';
const SAND = '#EBC77F';
const SWEAT = '#6CC6EA';
const SCARECROW = { x: 60, y: -250 };
const HEAD = 420;

/**
 * Fans the straws evenly about the upright, 22 degrees apart: five of them lean -44, -22, 0, 22
 * and 44 degrees.
 */
const tuft = (count: number) =>
  paint.inked(paint.merged(times(count, i => at(0, 0, peak(0, 0, 46, 66, STRAW), 1, (i - (count - 1) / 2) * 22))));
const body = painting('scarecrow', SCARECROW, [
  outlined(block(0, 0, 26, 200, '#C98F5A', 6)),
  at(0, 150, tuft(7), 1.2, 180),
  outlined(polygon(blue, -70, 340, 70, 340, 92, 130, -92, 130), block(36, 160, 50, 46, sun, 4)),
  [270, 220].map(y => disc(-10, y, 16, white)),
  at(0, 340, bothSides(at(20, 0, tuft(3), 0.8, -80))),
  at(0, HEAD + 56, tuft(5)),
  outlined(disc(0, HEAD, 170, '#F3DDB8'), peak(0, HEAD - 18, 26, 24, coral)),
]);
/**
 * Both faces sit on the centre of the head, which `body` leaves without eyes or mouth, so they can
 * be swapped by their `active` flag.
 */
const face = (name: string, active: boolean, ...art: paint.Art[]) =>
  painting(name, { x: SCARECROW.x, y: SCARECROW.y + HEAD, active }, art);
const imgGirl1 = face(
  'too hot',
  true,
  bothSides([disc(34, 10, 18, ink), oval(56, -20, 30, 20, coral)]),
  line(ink, 5, -26, -46, -12, -38, 0, -46, 12, -38, 26, -46),
  paint.inked(paint.merged(disc(-114, 2, 32, SWEAT), peak(-114, 8, 28, 36, SWEAT))),
);
const imgGirl2 = face(
  'relieved',
  false,
  bothSides([curve(ink, 6, arc(34, 6, 15, 14, 10, 170)), oval(56, -20, 30, 20, pink)]),
  outlined(dome(0, -32, 62, -36, coral)),
);
/**
 * `side` is -1 or 1 and mirrors both the shoulder and the lean. At 112 degrees from upright the
 * arm hangs below the horizontal, at 52 it is raised. The hanging one starts active, matching an
 * empty `takenOff`.
 */
function arm(side: number, waves: boolean) {
  const sleeve = [at(0, 112, tuft(5), 0.9), outlined(block(0, -14, 56, 140, blue, 14))];
  const place = { x: SCARECROW.x + side * 58, y: SCARECROW.y + 305, active: !waves };
  return painting(
    'arm',
    place,
    at(0, 0, sleeve, 1, -side * (waves ? 52 : 112)),
    swaying(waves ? 14 : 2, waves ? 0.6 : 3),
  );
}
const [girlHandL1, girlHandL2, girlHandR1, girlHandR2] = [arm(-1, false), arm(-1, true), arm(1, false), arm(1, true)];

/**
 * The trunk bends because x grows with the square of `i`. Its last block starts at 32, 464 and is
 * 66 high, so it ends at 530, where the leaves are set.
 */
const palm = painting('palm', { x: -270, y: -230 }, [
  edged(times(9, i => block(i * i * 0.5, i * 58, 50 - i, 66, '#C99B66', 12))),
  edged([-20, 20, 60, 120, 160, 200].map(angle => at(34, 530, oval(84, 0, 180, 56, leaf), 1, angle))),
]);
const sandcastle = painting('sandcastle', { x: -165, y: -300 }, [
  edged(
    row(2, 130, x => [block(x, 0, 60, 104, SAND, 4), peak(x, 104, 66, 40, SAND)]),
    block(0, 0, 130, 76, SAND),
  ),
  dome(0, 2, 44, 48, '#C99B66'),
]);

/**
 * The phone comes before the hat so that the 250 px hat is drawn over the 96 px phone. The names
 * are also what `solve` drags by.
 */
const THINGS = [
  { name: 'touchNodeCoconut', icon: pic('coconut'), place: square(-225, 250, 120) },
  { name: 'touchNodeBra', icon: pic('scarf'), place: square(SCARECROW.x, SCARECROW.y + 285, 170) },
  {
    name: 'touchNodePhone',
    icon: pic('mobile-phone'),
    place: { ...square(SCARECROW.x, SCARECROW.y + HEAD + 112, 96), angle: 80 },
  },
  { name: 'touchNodeUnderwear', icon: pic('womans-hat'), place: square(SCARECROW.x, SCARECROW.y + HEAD + 128, 250) },
  { name: 'touchNodeDog', icon: pic('dog'), place: { ...square(-160, -175, 170), scaleX: -1 } },
];
const BOX = 132;
const touchNodeArr = THINGS.map(({ name, icon, place }) => picture(name, icon, place));
const boxIconNodes = THINGS.map(({ icon }) => picture('wanted', icon, { ...square(0, 0, 100), opacity: 90 }));
/**
 * Boxes are 142 apart and 132 wide, which leaves gaps of 10. `place` looks up the child called
 * 'right' by name.
 */
const boxNodes = THINGS.map((_, i) =>
  painting(
    `box ${i}`,
    { x: (i - 2) * 142, y: -405, width: 142, height: 170 },
    outlined(block(0, -BOX / 2, BOX, BOX, '#FFF6E3', 22)),
    boxIconNodes[i]!,
    picture('right', 'mark-right', { ...square(38, -40, 64), active: false }),
  ),
);
/**
 * Scales each thing to 108 px across, whatever its size in the scene: the hat gets 108 / 250 =
 * 0.432 and the phone 1.125. Angle 0 straightens the phone.
 */
const endInfo = THINGS.map(({ place }) => ({ x: 0, y: 0, scale: 108 / place.width!, angle: 0 }));
const imgPic1 = node('beach picture', { y: 50, width: 750, height: 720 });

/**
 * Later nodes are drawn in front: things over the boxes, and the sandcastle over the lower part of
 * the dog.
 */
export default level(
  vantu_kel_level_378,
  '五样东西，各回各的格子。',
  {
    imgPic1,
    imgGirl1,
    imgGirl2,
    girlHandL1,
    girlHandL2,
    girlHandR1,
    girlHandR2,
    touchNodeArr,
    boxNodes,
    boxIconNodes,
    endInfo,
  },
  beach({ variant: 16, bare: true, horizon: -130 }),
  ...[imgPic1, palm, groundShadow(SCARECROW.x, SCARECROW.y, 200), girlHandL1, girlHandL2, girlHandR1, girlHandR2],
  ...[body, imgGirl1, imgGirl2, ...boxNodes],
  ...touchNodeArr.flatMap(thing => [glow(thing), thing]),
  sandcastle,
  rightMark({ x: 260, y: -170 }),
);

/**
 * The hat must go before the phone, which cannot be dragged until then.
 */
export const solve = [0, SCARF, HAT, PHONE, 4].map(i => drag(THINGS[i]!.name, { to: `box ${i}` }));
export const wrong = [tap([280, -200])];
