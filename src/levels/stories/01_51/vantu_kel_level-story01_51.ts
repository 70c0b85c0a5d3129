/*
 * Plays a surprise party behind a garden gate, with a single tap as its task. The class only swaps
 * the closed gate for the open one, startles role1 and reports the win; arrival, greeting and the
 * vanishing cake are all steps in the story table. Most places are counted from GATE, so the
 * figures and the table move along with the painted garden. The cake is three pictures in one
 * spot, shown one after another.
 */
import { type Node, node, particles, shape } from '#engine';
import { rightMark } from '#level';
import { guideHand, ink, white } from '#scenery';
import { tap } from '#solving';
import { cast, hides, inTurn, shows, sound, story, together, vantu_kel_level_storytemp, voice, wait } from '#story';
import { cake } from '../sets/cake';
import { board, outside } from '../sets/places';
import { closedGate, cottage, GATE, gardenWall, openGate } from './home';

/** Whose is that lovely house? The ears over its gate look familiar. */
export class vantu_kel_level_story01_51 extends vantu_kel_level_storytemp {
  GameUI01_51_01!: Node;
  /**
   * The tap area over cottage and gate. It draws nothing itself.
   */
  house!: Node;
  /** The closed gate and the open one. */
  doors!: Node[];

  /**
   * The open gate is a painting of its own that starts inactive, so one is switched off and the
   * other on in the same tap. The order of `doors`, closed first, matters.
   */
  initEventGame01_51_01() {
    const [closed, open] = this.doors;
    this.onTap(this.house, () => {
      closed!.active = false;
      Object.assign(open!, { active: true, opacity: 255 });
      this.storyGame.runAnim('role1', 'anim_face_surprise_101');
      this.winWithMark();
    });
  }
}

/**
 * Minnow must stay first, since the class addresses her as role1.
 */
const everybody = cast('minnow', 'woof', 'curly', 'oink', 'swipe', 'pokey', 'radish', 'bun', 'fibs');
const [minnow, woof, curly, oink, swipe, pokey, radish, bun, fibs] = everybody;
const onSteps = [woof, curly, oink, swipe, pokey];
/**
 * Centres the five on the gate, 94 apart: x is -113 for the first, 75 for the third and 263 for
 * the last.
 */
const stepX = (i: number) => GATE.x + (i - 2) * 94;
/**
 * The height at which the five are hidden. The stage starts them 90 higher, at -75, and drops them
 * one by one 0.12 seconds apart; the last begins at 1.58 seconds, after Minnow's arrival at 1.4.
 */
const STEPS = -165;
const SMALL = 0.58;

const TABLE = { x: GATE.x + 85, y: GATE.y + 8 };
/** The cake as it dwindles, down to its plate. */
const helpings = [1, 0.66, 0.33].map((left, i) => cake(`cake ${i}`, { y: 86, scale: 0.7, active: !i }, left));
/**
 * The helpings share one place on the plate, so only one may be active at a time; at first that is
 * the whole cake.
 */
const table = node(
  'table',
  TABLE,
  ...[-55, 55].map(x => board(`leg ${x}`, { x, y: 35, width: 20, height: 70 })),
  board('cloth', { y: 66, width: 190, height: 40 }, '#F7A3B7'),
  shape('plate', { y: 92, width: 160, height: 26 }, { form: 'circle', fill: white, line: ink, lineWidth: 4 }),
  ...helpings,
);
const house = node('house', { x: GATE.x, y: 30, width: 570, height: 730 });
/**
 * The order is the layering: those on the steps come before the wall, and Radish and Bun before
 * the closed gate, which hides them until it opens. The tap area is last so that nothing in the
 * garden covers it.
 */
const garden = outside(
  'garden',
  {},
  cottage,
  ...onSteps.map(({ node }) => node),
  fibs.node,
  table,
  gardenWall,
  openGate,
  radish.node,
  bun.node,
  closedGate,
  house,
);
const confetti = [-200, 300].map(x => particles(`confetti ${x}`, 'confetti', { x, y: -100, active: false }));
/**
 * At the x to which Minnow steps for the hug; change the two together.
 */
const hearts = particles('hearts', 'hearts', { x: -145, y: -20, active: false }, { endless: true, amount: 6 });

/**
 * Slicing yields the next helping or, after the last, an empty list. The third bite therefore
 * shows nothing new and leaves the bare plate, with no missing node to handle.
 */
const bite = (i: number) =>
  inTurn(sound('munching'), hides(helpings[i]!), shows(...helpings.slice(i + 1, i + 2)), wait(0.55));

/**
 * Minnow is in the cast but not in the garden node, as she comes in from outside. In the closing
 * scene the three friends also grow from their first sizes while moving forward, and Bun's
 * negative scaleX turns him round.
 */
export default story(vantu_kel_level_story01_51, {
  cast: everybody,
  own: { house, doors: [closedGate, openGate] },
  imgRight: [rightMark({ x: GATE.x, y: 300 })],
  front: [...confetti, hearts],
  stages: {
    '01_51_01': {
      from: 0,
      scene: garden,
      there: [
        ...onSteps.map((who, i) => who.at(stepX(i), STEPS, { size: SMALL, looks: 'left', feels: 'happy' })),
        radish.at(GATE.x - 150, GATE.y + 8, { size: SMALL, looks: 'left', does: 'clap', feels: 'happy' }),
        bun.at(GATE.x - 40, GATE.y + 8, { size: SMALL, looks: 'left', does: 'wave', feels: 'happy' }),
        // the other paw would be in Radish's face
        bun.hands('stand', 'wave'),
        fibs.at(GATE.x + 160, GATE.y + 14, { size: SMALL, feels: 'love' }),
        ...onSteps.map(who => who.moves({ y: STEPS + 90 }, 0)),
      ],
      before: [
        // they duck just too late
        together(
          minnow.comesFrom('left', [-230, -480], 1.4),
          ...onSteps.map((who, i) => inTurn(wait(1.1 + i * 0.12), who.moves({ y: STEPS }, 0.15))),
        ),
        minnow.hands('cheeks'),
        minnow.says(1298, 'amazed', { below: true }),
        minnow.hands('stand'),
        minnow.feels('think'),
      ],
      asks: '点击大门',
      guides: [guideHand('guide', { x: GATE.x + 40, y: -170 })],
      after: [
        shows(...confetti),
        sound('clap'),
        minnow.hands('cheeks'),
        minnow.feels('surprise'),
        ...onSteps.map(who => who.does('cheer')),
        together(
          voice(1299, oink.node),
          inTurn(
            wait(0.8),
            radish.does('run'),
            radish.feels('happy'),
            bun.does('run'),
            bun.feels('happy'),
            together(
              minnow.moves({ x: -145, y: -430, scale: 0.68 }, 0.6),
              radish.moves({ x: -280, y: -420, scale: 0.64 }, 0.6),
              bun.moves({ x: -5, y: -420, scaleX: -0.66, scaleY: 0.66 }, 0.6),
            ),
            radish.does('hug'),
            bun.does('hug'),
            minnow.does('fallinlove'),
            shows(hearts),
          ),
        ),
        fibs.feels('sly'),
        wait(0.4),
        fibs.does('eat'),
        ...helpings.map((_, i) => bite(i)),
        fibs.does('stand'),
        fibs.feels('whistle'),
        ...onSteps.map(who => who.does('laugh')),
        wait(1.1),
      ],
    },
  },
});

/**
 * Finds its target by the name given to the node, so renaming the tap area breaks it.
 */
export const solve = { 1: [tap('house')] };
