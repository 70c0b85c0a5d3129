import { Mask, type Node, type NodeSpec, needsAll, node, part, particles, picture, shape } from '#engine';
import { beckoning, guideHand, ink, square, sun, swaying, white } from '#scenery';
import { rub } from '#solving';
import { cast, hides, moves, shows, sound, story, together, vantu_kel_level_storytemp, wait } from '#story';
import { Daub, puffs, wipeLayer } from '#wipe';
import { awning, board, place } from '../sets/places';

/** Working late: the printer bubbles behind two frosted windows. */
export class vantu_kel_level_story01_14 extends vantu_kel_level_storytemp {
  GameUI01_14_01!: Node;
  daubs = needsAll(Daub);

  /** How many windows are clear. */
  private daubNum = 0;

  onLoad() {
    super.onLoad();
    this.resetView();
  }

  resetView() {
    for (const frost of this.daubs) frost.canDraw = false;
  }

  initEventGame01_14_01() {
    this.daubNum = 0;
    for (const frost of this.daubs) this.wipe(frost, 0.6, () => this.checkResult());
  }

  private checkResult() {
    if (++this.daubNum === this.daubs.length) this.winStage({ panel: 'fades' });
  }
}

const [minnow, fibs, swipe] = cast('minnow', 'fibs', 'swipe');

const PANE = { width: 260, height: 300 };
const WINDOWS = [
  { x: -74, y: -30 },
  { x: 214, y: -30 },
];

/** The room behind a window, which shows the upper half of its figures. */
const room = (n: number, ...inside: NodeSpec[]) =>
  node(
    `room ${n}`,
    { ...PANE, ...WINDOWS[n] },
    part(Mask),
    shape('wall', PANE, { fill: '#FFDF9E' }),
    shape('lamp', { x: n ? -90 : 90, y: 120, width: 90, height: 60 }, { fill: sun, line: ink, radius: 26 }),
    ...inside,
  );
const frame = (n: number) =>
  shape(
    `frame ${n}`,
    { ...WINDOWS[n], width: PANE.width + 34, height: PANE.height + 34 },
    { line: ink, radius: 22 },
    shape('wood', { width: PANE.width + 22, height: PANE.height + 22 }, { line: white, lineWidth: 14, radius: 18 }),
    board('sill', { y: -170, width: PANE.width + 70, height: 30 }, white),
  );
const daubs = WINDOWS.map((where, i) => {
  const flake = (x: number, y: number, size: number) =>
    picture(`flake ${x}`, 'snowflake-plain', { ...square(x, y, size), opacity: 90 });
  const frost = shape('frost', PANE, { fill: '#DCEEF8' }, flake(-60, 70, 130), flake(70, -70, 110), flake(84, 96, 70));
  return wipeLayer(`daub${i}`, frost, { sheds: puffs(white) }, where);
});
const hotpot = node(
  'hotpot',
  { x: 6, y: -108 },
  picture('steam', 'steam', { y: 80, width: 110, height: 73, opacity: 200 }, swaying(8, 1.1)),
  picture('pot', 'pot-of-food', square(0, 0, 150), beckoning(0.05, 0.3)),
);
const lantern = (x: number) =>
  picture(`lantern ${x}`, 'red-paper-lantern', { x, y: 205, width: 110, height: 110, anchorY: 1 }, swaying(6, 2.4));
const guide = guideHand('guide', { x: -140, y: 40 }, [130, -100]);
const sticks = picture('sticks', 'chopsticks', { ...square(-60, -90, 120), active: false });

const snow = { amount: 70, endless: true, lasts: 9, speed: 150, direction: -90, spread: 12, gravity: 0, drag: 0 };
const flakes = { size: 16, endSize: 16, startColor: white, endColor: white };
const street = place(
  'street',
  { wall: '#C9705A', floor: '#EFF7FC', horizon: -250 },
  shape('sky', { y: 660, width: 1700, height: 600 }, { fill: '#5C7FB0' }),
  shape('roof', { y: 385, width: 1700, height: 70 }, { fill: white, line: ink, radius: 30 }),
  room(0, fibs.node),
  room(1, swipe.node, hotpot),
  frame(0),
  frame(1),
  awning({ x: 60, y: 268, width: 640 }),
  lantern(-320),
  picture('snowman', 'snowman', square(255, -400, 210)),
  particles('snow', 'dust', { y: 700, width: 1700, height: 10 }, { ...snow, ...flakes }),
);

export default story(vantu_kel_level_story01_14, {
  cast: [minnow, fibs, swipe],
  own: { daubs },
  props: daubs,
  front: [sticks],
  imgRight: [],
  stages: {
    '01_14_01': {
      from: 0,
      scene: street,
      there: [
        sound('phone'),
        minnow.at(-268, -400, { skin: 'dayi' }),
        fibs.at(0, -400, { looks: 'left' }),
        swipe.at(0, -385, { looks: 'left' }),
      ],
      before: [
        minnow.hands('phone', 'stand'),
        fibs.hands('chopsticks', 'phone'),
        swipe.hands('chopsticks', 'stand'),
        wait(0.4),
        fibs.says(1072),
        minnow.says(1073, 'think'),
      ],
      aside: fibs.says(1074),
      asks: '滑动擦除',
      guides: [guide],
      after: [
        sound('gasp'),
        together(fibs.feels('surprise'), swipe.feels('surprise')),
        minnow.hands('wave', 'stand'),
        minnow.says(1075, 'laugh'),
        fibs.feels('happy'),
        swipe.feels('happy'),
        minnow.hands('stand'),
        shows(sticks),
        moves(sticks, { x: -190, y: -170 }, 0.5),
        hides(sticks),
        minnow.hands('chopsticks', 'stand'),
        minnow.feels('love'),
        sound('munching'),
        wait(1.4),
      ],
    },
  },
});

export const solve = { 1: [rub('daub0'), rub('daub1')] };
