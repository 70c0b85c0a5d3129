/*
 * Runs a stage in which three items are dragged onto a sleepy face, each swapping one bad look for
 * a good one. Loading records where the items lie, resetting puts them and the face back, and the
 * stage's init wires up the dragging. A hit goes through freshen, which counts, and the third goes
 * on to shine, which brings up the finished face and wins. Items, target spots, bad looks and good
 * looks are parallel lists joined by index. The nodes for all this, the bedroom and the
 * surrounding story are built below the class.
 */
import { burst, type Color, label, type Node, node, part, picture, pop, shape, tween } from '#engine';
import { distanceBetween, shake } from '#gestures';
import {
  blankHeadPicture,
  cast as characters,
  type Eyes,
  eyesPicture,
  FEATURES,
  GRID,
  headPicture,
  inked,
  mouthPicture,
  outfitOf,
  ownOutfit,
} from '#puppet';
import { beckoning, coral, glow, guideHand, ink, sky, square, sun, swaying, white, wood } from '#scenery';
import { drag } from '#solving';
import { cast, hides, inTurn, SOUNDS, shows, sound, story, together, vantu_kel_level_storytemp, wait } from '#story';
import { Shrinks } from '../../../frame/fit/Shrinks';
import { board, outside, panes, place, rug } from '../sets/places';
import { knob } from '../sets/props';
import { clock, items, vanity } from './vanity';

/** Ten minutes until her date: a comb, a napkin and a coffee must do. */
export class vantu_kel_level_story01_12 extends vantu_kel_level_storytemp {
  GameUI01_12_01!: Node;
  items!: Node[];
  /** Where each item belongs. */
  bodyPart!: Node[];
  /** 0 and 1 are the face before, 2 is the shining one. */
  statePage!: Node[];
  badNodes!: Node[];
  goodNodes!: Node[];
  clock!: Node;

  /**
   * Filled on load and read on reset, because dragging overwrites the item's own position.
   */
  private itemStartPos = new Map<Node, Node['position']>();
  /** How many items have been used. */
  private step = 0;

  override onLoad() {
    super.onLoad();
    for (const item of this.items) this.itemStartPos.set(item, item.position);
  }

  /**
   * Undoes what play has changed. Items need both position and active restored, since a used one
   * was dragged away and then hidden. The count must return to 0, or the next round would miss its
   * third item.
   */
  override resetView() {
    for (const [item, home] of this.itemStartPos) {
      this.stopListening(item);
      item.position = home;
      item.active = true;
    }
    this.showFace(false);
    for (const bad of this.badNodes) bad.active = true;
    for (const good of this.goodNodes) good.active = false;
    this.step = 0;
  }

  /**
   * Item i is only accepted within 150 of body part i; the spot of another part is a miss. The
   * order of the drags is free.
   */
  initEventGame01_12_01() {
    this.touch(this.clock, { start: () => this.ring() });
    for (const [i, item] of this.items.entries()) {
      this.bring(item, {
        start: () => {
          this.storyGame.playClickSound();
        },
        isThere: () => distanceBetween(item, this.bodyPart[i]!) < 150,
        arrived: () => this.freshen(i),
        missed: () => {
          // Half of 630, so a miss within 315 of the mouth makes her shake, and one farther out
          // gets no response here. All three pages shake together, which keeps the features in
          // place on the head.
          const isOnFace = distanceBetween(item, this.bodyPart[1]!) < FACE.width! / 2;
          if (isOnFace) this.statePage.forEach(page => void shake(page));
        },
      });
    }
  }

  /** Asleep she answers the alarm as everybody does. */
  private ring() {
    // Index 2 is the closed-eyed look. Once the coffee has hidden it the clock still rings, but
    // she no longer answers.
    const sleepy = this.badNodes[2]!;
    shake(this.clock);
    this.storyGame.playSound(SOUNDS.alarmClock);
    if (sleepy.active) this.storyGame.say(1353, sleepy.child('zzz')!);
  }

  /**
   * Swaps look i, hides the used item and pops the good look from 0.6 to full size. The burst can
   * use the body part's position inside the good look's parent because that parent lies unshifted
   * in the panel.
   */
  private freshen(i: number) {
    const good = this.goodNodes[i]!;
    this.items[i]!.active = this.badNodes[i]!.active = false;
    Object.assign(good, { active: true, scale: 0.6 });
    tween(good).to(0.3, { scale: 1 }, pop);
    burst(good.parent!, 'stars', this.bodyPart[i]!.position);
    // Three is the number of items; a fourth would need this changed as well as the lists.
    if (++this.step === 3) this.shine();
  }

  /**
   * The finished face waits 0.5, longer than the 0.3 pop of the last look, so that pop is seen
   * first. winStage is called at once, and its 1.5 outlasts the wait.
   */
  private shine() {
    this.after(0.5, () => this.showFace(true));
    this.winStage({ chime: true, resumeAfter: 1.5 });
  }

  private showFace(shines: boolean) {
    for (const [i, page] of this.statePage.entries()) page.active = i === 2 ? shines : !shines;
  }
}

const [minnow, radish, pokey] = cast('minnow', 'radish', 'pokey');
const tangle = {
  name: 'tangle',
  color: '#A99DBB',
  draw: (color: Color) =>
    inked(
      'M-50 24L-72 11L-53 1L-67-25L-38-19L-37-50L-12-30L5-58L18-29L46-47L42-17L68-19L54 4L71 17L50 24Q0 7-50 24Z',
      color,
    ),
} as const;
const justUp = ownOutfit('justUp', {
  ...outfitOf('cardigan'),
  hat: tangle,
  accessory: 'jam',
});
const tidy = ownOutfit('tidy', { ...outfitOf('cardigan'), hat: 'hairBow' });

// ---- her face in the mirror

const FACE = square(0, 96, 630);
/**
 * The spots for mouth and hair place both the looks and the drop targets, so the two move
 * together. The drawn eyes are the exception: they follow the head's grid, and this y only sets
 * their target.
 */
const EYES = { y: 50 };
const MOUTH = { y: -50 };
const FORELOCK = { y: 175 };
const head = characters.radish.head;
/** One unit of the head's grid in the close-up. */
const UNIT = FACE.width! / (GRID + 2);
/**
 * Grid rows count downwards, hence the subtraction: row GRID / 2 lands on the face's centre, y 96,
 * and each further row lies one UNIT lower.
 */
const onFace = (gridY: number, { width, height }: typeof FEATURES.eyes) => ({
  y: FACE.y! + (GRID / 2 - gridY) * UNIT,
  width: width * UNIT,
  height: height * UNIT,
});
const eyes = (look: Eyes) => picture(`${look} eyes`, eyesPicture(look), onFace(head.eyes, FEATURES.eyes));
/**
 * Has no eyes of its own, because the closed and the wide ones come and go with the looks.
 */
const face = node(
  'face',
  {},
  picture('head', blankHeadPicture(head), FACE),
  picture('mouth', mouthPicture('smile'), onFace(head.mouth, FEATURES.mouth)),
);

const bags = [-1, 1].map(side =>
  shape(`bag ${side}`, { x: side * 76, y: 14, width: 74, height: 26 }, { fill: '#A79BB8', radius: 13 }),
);
const badNodes = [
  picture('tangle', 'fur-tangled', { ...FORELOCK, width: 300, height: 219 }),
  picture('jam', 'jam-moustache', { ...MOUTH, width: 250, height: 125 }),
  node('sleepy', {}, ...bags, eyes('closed'), picture('zzz', 'zzz', square(170, 120, 110))),
];
const goodNodes = [
  picture('curl', 'fur-neat', { ...FORELOCK, width: 260, height: 190 }),
  node('clean', MOUTH, picture('shine', 'sparkles', square(120, 0, 90))),
  node('awake', {}, eyes('wide')),
];
/**
 * showFace relies on this order. The last page draws a whole head and repeats the curl, since the
 * first two pages are off while it shows.
 */
const statePage = [
  node('before', {}, face),
  node('care', {}, ...badNodes, ...goodNodes),
  node(
    'after',
    { active: false },
    picture('face', headPicture(head, 'happy'), FACE),
    picture('curl', 'fur-neat', { ...FORELOCK, width: 260, height: 190 }),
    picture('shine 1', 'sparkles', { ...square(-210, 230, 130) }, beckoning(0.3, 0.7)),
    picture('shine 2', 'sparkles', { ...square(215, 10, 110) }, beckoning(0.3, 0.9)),
  ),
];
const bodyPart = [FORELOCK, MOUTH, EYES].map((place, i) => node(`part ${i}`, place));
const guide = guideHand('comb guide', { x: -220, y: -380 }, [210, 530]);

// ---- her room, and his garden

const bed = node(
  'bed',
  {},
  board('headboard', { x: -340, y: -215, width: 50, height: 330 }, '#C98A55'),
  board('leg', { x: 185, y: -340, width: 34, height: 110 }, '#C98A55'),
  board('frame', { x: -75, y: -318, width: 560, height: 46 }, '#C98A55'),
  shape('mattress', { x: -75, y: -276, width: 540, height: 62 }, { fill: white, line: ink, radius: 24 }),
  shape('blanket', { x: 75, y: -278, width: 250, height: 84 }, { fill: '#F7A3B7', line: ink, radius: 28 }),
);
const dresser = node(
  'dresser',
  { x: 100 },
  shape('mirror', square(55, 70, 210), { form: 'circle', fill: sun, line: ink }),
  shape('glass', square(55, 70, 170), { form: 'circle', fill: sky, line: ink }),
  board('table', { x: 75, y: -140, width: 250, height: 210 }, '#C98A55'),
  board('drawer', { x: 75, y: -100, width: 200, height: 70 }, wood),
  knob(75, -100, 22),
);
const arrow = [
  { x: -150, y: 62 },
  { x: 110, y: 62 },
  { x: 165, y: 0 },
  { x: 110, y: -62 },
  { x: -150, y: -62 },
];
/**
 * The room of 260 is the arrow's straight part, from -150 to 110, so the words keep out of its
 * tip.
 */
const signpost = node(
  'signpost',
  { x: 190, y: 130 },
  board('post', { y: -220, width: 30, height: 540 }, '#C98A55'),
  shape('arrow', {}, { form: 'polygon', points: arrow, fill: white, line: ink }),
  label('words', '市中心 3 公里', { x: -8 }, { size: 40 }, part(Shrinks, { room: 260 })),
);
const alarm = picture('alarm', 'alarm-clock', square(95, 8, 96), swaying(9, 0.2));
/**
 * Lies exactly where the swaying one does and replaces it in the story, so that only the motion
 * seems to stop.
 */
const silenced = picture('silenced alarm', 'alarm-clock', { ...square(95, 8, 96), active: false });
/**
 * A second place kept hidden inside the room and listed last to cover it, so the ending needs no
 * change of scene.
 */
const garden = node(
  'later',
  { active: false },
  outside(
    'garden',
    {},
    picture('house', 'house-with-garden', square(-290, 10, 560)),
    picture('tree', 'deciduous-tree', square(560, -60, 420)),
    signpost,
  ),
);
const room = place(
  'room',
  { wall: '#CFE8DE', stripes: '#C5E2D6', floor: '#C58B5E' },
  panes({ x: -235, y: 130, width: 180, height: 210 }, picture('sun', 'sun', square(20, 30, 100))),
  rug({ x: 40, y: -420, width: 640, height: 130 }, coral),
  dresser,
  bed,
  alarm,
  silenced,
  garden,
);

export default story(vantu_kel_level_story01_12, {
  cast: [minnow, radish, pokey],
  own: { items, bodyPart, statePage, badNodes, goodNodes, clock },
  imgRight: [],
  stages: {
    '01_12_01': {
      from: 0,
      scene: room,
      there: [radish.at(-15, -335, { does: 'sleep', looks: 'right', skin: justUp }), sound('alarmClock')],
      before: [
        wait(0.7),
        together(hides(alarm), shows(silenced)),
        radish.does('lie1'),
        radish.moves({ x: -10, y: -400 }, 0.25),
        sound('bonk'),
        together(radish.does('faint', 0.5), radish.moves({ x: -120 }, 0.4)),
        radish.does('stand'),
        together(radish.says(1065, 'afraid'), minnow.comesFrom('right', 215)),
        minnow.hands('catch'),
        wait(0.4),
      ],
      asks: '拖动物件',
      panel: [vanity, ...statePage, ...bodyPart, ...items.flatMap(item => [glow(item), item])],
      guides: [guide],
      after: [
        together(minnow.hands('stand'), radish.wears(tidy)),
        together(radish.says(1066, 'love'), inTurn(wait(2.1), radish.leavesTo('right', { runs: true }))),
        together(shows(garden), minnow.moves({ active: false }, 0)),
        pokey.at(-110, -400, { hands: 'bouquet' }),
        together(
          pokey.says(1067, 'happy'),
          inTurn(pokey.walksTo(-60, 1.6), pokey.does('sit'), pokey.hands('bouquet'), pokey.feels('sleep'), wait(1.2)),
        ),
      ],
    },
  },
});

export const solve = {
  1: [drag('comb', { to: 'part 0' }), drag('napkins', { to: 'part 1' }), drag('coffee', { to: 'part 2' })],
};
/**
 * Lands 180 from the mouth, inside 315, so the face shakes, but 280 from the eyes, outside 150, so
 * the coffee isn't used.
 */
export const wrong = { 1: [drag('coffee', { to: [0, -230] })] };
