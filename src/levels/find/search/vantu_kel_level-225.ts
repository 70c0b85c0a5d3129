/*
 * Lets the player search two backpacks and then accuse one of three suspects. Taps on a full pack
 * reach `onClickBody`, which counts them in `clickNum` and makes one thing jump out per tap; the
 * culprit's third search sets `detective.isFindEvidence`. A pick, by button or by tapping a
 * figure, goes through the `DetectiveLevel` part to `choose`, which reads that flag and answers
 * with a tip, a wrong mark or the win.
 */
import { DetectiveLevel } from '#clues';
import {
  audio,
  type Color,
  instantiate,
  label,
  needs,
  needsAll,
  node,
  type Picture,
  part,
  partOf,
  pic,
  pics,
  picture,
  type Sound,
  Sprite,
  sound,
  type Touch,
  tween,
} from '#engine';
import { clicks, listen, squash } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_normal, vantu_kel_level_template } from '#level';
import { Friend, friend, type Mood } from '#puppet';
import { beckoning, blue, coral, forest, groundShadow, pink, square, sun } from '#scenery';
import { repeat, tap, wait } from '#solving';
import { evidenceTip } from '../deduce/evidence';

const CULPRIT = 2;
const COLUMNS = [-240, 0, 240];
const PACKS_Y = -130;
/** Where the three things from a backpack land, counted from it, and how large. */
const HEAP = [
  { x: -72, y: -132, size: 100 },
  { x: 72, y: -132, size: 100 },
  { x: 0, y: -180, size: 130 },
];
/**
 * Keyed by suspect, then by search. Suspect 1 has no row because full packs are built for 0 and 2;
 * a full pack for the otter would need a row here as well.
 */
const MOODS: Record<number, Mood[]> = { 0: ['cross', 'sweat', 'blush'], 2: ['happy', 'whistle', 'sweat'] };

/** The grim wolf only hides his teddy. The biscuits are at the bottom of the sweet lamb's backpack. */
export class vantu_kel_level_225 extends vantu_kel_level_normal {
  detective = needs(DetectiveLevel);
  exhibits = needsAll(Friend);
  /** What the searches of the first and of the third suspect bring to light. */
  roleFrames1!: Picture[];
  roleFrames2!: Picture[];
  findSound!: Sound;
  /** How often each suspect has been searched. */
  private readonly clickNum = [0, 0, 0];

  override onLoad() {
    const { detective } = this;
    detective.onBtnTouchEndCallBack = (touch, i) => this.takesMoves() && this.choose(touch, i);
    for (const [i, suspect] of this.exhibits.entries()) {
      listen(this, suspect.node, {
        start: touch => this.takesMoves() && detective.onTouchStart(touch, i),
        lift: touch => this.takesMoves() && detective.onTouchEnd(touch, i),
      });
    }
  }

  /** Searches the backpack of a suspect, "0" or "2". */
  onClickBody({ node: pack }: Touch, suspect: string) {
    // This comes before the counting, so a tap that is turned away does not use up a search.
    if (!this.takesMoves()) return;
    const i = Number(suspect);
    // The old value is the index of this search: three taps give 0, 1 and 2. `finds`, `HEAP` and
    // the row of `MOODS` are all read with it and need one entry per search.
    const search = this.clickNum[i]!++;
    const finds = i === CULPRIT ? this.roleFrames2 : this.roleFrames1;
    const spot = HEAP[search]!;
    this.gameBase.onClickSound();
    this.exhibits[i]!.feel(MOODS[i]![search]!);
    squash(pack);
    // The find starts at the pack's own position, from which `HEAP` is counted: the first one from
    // pack 2 lands at (240 - 72, -130 - 132) = (168, -262). It is a child of the level, not of the
    // pack, so it stays when the pack is hidden.
    const find = this.node.addChild(instantiate(picture('find', finds[search]!, square(pack.x, pack.y, spot.size))));
    tween(find)
      .jump(0.45, spot, 190)
      .call(() => squash(find));
    if (search < HEAP.length - 1) return;
    pack.active = false;
    // Emptying the wolf's pack leaves the flag unset. For the lamb it is set at once on the third
    // tap, without waiting for the tin to land.
    if (i === CULPRIT) this.detective.isFindEvidence = true;
  }

  private choose(touch: Touch, i: number) {
    const { detective, gameBase, exhibits } = this;
    gameBase.onClickSound();
    // Before the evidence is out, even the right suspect brings up the tip, and a wrong suspect is
    // not yet counted as a mistake.
    if (!detective.isFindEvidence) return detective.showTips();
    if (i !== CULPRIT) {
      exhibits[i]!.refuse('cross');
      return gameBase.showWrong(touch);
    }
    gameBase.gameRight(0.5);
    detective.isGame = false;
    detective.showCircle(0);
    audio.effect(this.findSound);
    // with its paws spread the otter would reach for the biscuit
    for (const other of exhibits) other.feel('surprise').poseHands(null);
    // This has to follow the loop, which also gives the culprit a surprised face and would
    // otherwise overwrite the blush.
    exhibits[i]!.feel('blush').hold(pic('cookie'));
  }
}

const stand = (i: number) => ({ x: COLUMNS[i]!, y: -40, size: 400 });
const campers = [
  friend('wolf', { animal: 'wolf', wears: 'checkedShirt', hat: 'beanie', feels: 'sly' }, stand(0)),
  friend('otter', { animal: 'otter', wears: 'anorak', color: sun, feels: 'sad', hands: 'spread' }, stand(1)),
  friend(
    'lamb',
    { animal: 'sheep', wears: 'raincoat', color: pink, hat: 'flowers', feels: 'happy', looks: 'left' },
    stand(2),
  ),
];
const COLORS: Color[] = [blue, sun, coral];
/**
 * One empty pack lies in each column, and the full ones are placed over the outer two. Hiding a
 * full pack therefore uncovers its empty one, while the otter's is seen empty from the start.
 */
const emptyPacks = COLUMNS.flatMap((x, i) => [
  groundShadow(x, PACKS_Y - 90, 200),
  picture('empty pack', 'empty-backpack', { x, y: PACKS_Y - 46, scale: 0.85, color: COLORS[i]! }),
]);
const pack = (i: number) =>
  picture(
    `pack ${i}`,
    'full-backpack',
    { x: COLUMNS[i]!, y: PACKS_Y, color: COLORS[i]! },
    clicks(vantu_kel_level_225, 'onClickBody', { text: `${i}` }),
    picture('glass', 'magnifying-glass-tilted-left', square(56, -52, 84), beckoning()),
  );
const buttons = COLUMNS.map((x, i) =>
  picture('ABC'[i]!, 'choice-up', { x, y: -435 }, label('letter', 'ABC'[i]!, { y: 2 }, { size: 54 })),
);
/**
 * The ring takes its column from `CULPRIT`, so it follows if another suspect becomes the culprit.
 */
const ring = picture('ring', 'clue-ring', { ...square(COLUMNS[CULPRIT]!, 262, 250), active: false });
const tip = evidenceTip(70, '先找到证据！');
const detective = node(
  'detective',
  {},
  part(DetectiveLevel, {
    tips: tip,
    buttons: buttons.map(button => partOf(button, Sprite)),
    buttonFrames: pics('choice-up', 'choice-down'),
    circle: [ring],
  }),
);
const base = levelBase(vantu_kel_level_template, {});

export default level(
  vantu_kel_level_225,
  '谁把饼干藏起来了？',
  {
    gameBase: base,
    detective,
    exhibits: campers,
    roleFrames1: pics('world-map', 'socks', 'teddy-bear'),
    roleFrames2: pics('compass', 'scarf', 'biscuit-tin'),
    findSound: sound('ding'),
  },
  base,
  forest({ variant: 1, horizon: 40 }),
  ...campers,
  ...emptyPacks,
  picture('apple', 'green-apple', square(-40, -262, 76)),
  picture('torch', 'flashlight', square(44, -272, 90)),
  pack(0),
  pack(2),
  ...buttons,
  detective,
  ring,
  tip,
  rightMark({ x: 230, y: -90 }),
);

const search = repeat(3, tap([COLUMNS[CULPRIT]!, PACKS_Y]), wait(0.3));
export const solve = [...search, tap('lamb')];
/**
 * The search is needed here too: without the evidence a tap on the wolf would give just the tip,
 * not a wrong answer.
 */
export const wrong = [...search, tap('wolf')];
