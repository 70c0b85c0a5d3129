/*
 * Runs a search in the dark: the player drags a spot of light over the guests and lets go on the
 * one who wears the jumper. The opening scene puts the guests into identical dark outfits, while
 * the torch holds lit copies in their real clothes, so the answer shows only inside the light.
 * Letting go on fibs wins; anywhere else the search simply goes on. The closing scene then dresses
 * the guests as their lit copies were.
 */
import { type Node, needs, Skeleton, type Touch } from '#engine';
import { Magnifer1 } from '#lens';
import { rightMark } from '#level';
import { ownOutfit, patterned, puppet, tailoring } from '#puppet';
import { glow, guideHand } from '#scenery';
import { drag, pointOn } from '#solving';
import {
  cast,
  cover,
  garment,
  hides,
  inTurn,
  moves,
  shows,
  sound,
  story,
  together,
  vantu_kel_level_storytemp,
  wait,
} from '#story';
import { clothesStand, room, STAND, torchlight } from './party';

/** The height of the fish above Fibs's feet, and how near to it the finger must be lifted. */
const CHEST = 230;
const NEAR = 180;

/** The lights go out at the party, and Minnow's new jumper is gone. */
export class vantu_kel_level_story01_46 extends vantu_kel_level_storytemp {
  GameUI01_46_01!: Node;
  /**
   * The beam node from torchlight is handed over through own; its TorchBeam component extends
   * Magnifer1.
   */
  g1_Mf = needs(Magnifer1);
  guide!: Node;

  /**
   * Takes the first three roles as guests, so minnow, the fourth, is left out. The finger is
   * measured against the third, fibs.
   */
  initEventGame01_46_01() {
    const { g1_Mf: beam, guide } = this;
    const guests = this.storyGame.roles.slice(0, 3);
    const isOnFibs = (touch: Touch) => this.fingerFrom(guests[2]!, CHEST, touch) < NEAR;
    guide.active = beam.node.active = beam.canDrag = true;
    // The guests go in as bun, radish, fibs, the same order as the lit puppets given to
    // torchlight.
    beam.syncReverseNodePosition(guests);
    beam.onTouchStartCallBack = () => void (guide.active = false);
    // Passes on at every move whether the finger is on fibs, using the same test as the release,
    // so the hint and the result cannot disagree.
    this.touch(beam.node, { move: touch => this.askToLetGo(beam.node, isOnFibs(touch)) });
    beam.onTouchEndCallBack = async touch => {
      // A release elsewhere leaves canDrag on and the beam in place, so the player can pick it up
      // again at no cost.
      if (!isOnFibs(touch)) return;
      // Dragging is shut off before the wait, so a second release cannot win again while the mark
      // is shown. The light stays on until the mark is done.
      beam.canDrag = false;
      await this.winWithMark();
      beam.node.active = false;
      for (const guest of guests) guest.get(Skeleton)!.speed = 1;
    };
  }
}

const [bun, radish, fibs, minnow] = cast('bun', 'radish', 'fibs', 'minnow');

const FEET = -250;
const SHADOW = '#39407A';
/**
 * Top, legs, shoes and fur share one colour, so nothing about the clothes gives the wearer away
 * before the light falls on them.
 */
const inTheDark = ownOutfit('in the dark', {
  top: { name: 'dark shape', color: SHADOW, draw: color => patterned(tailoring.jacket, color) },
  legs: SHADOW,
  shoes: SHADOW,
  fur: SHADOW,
});
/**
 * Starts clear, jumps to 255 to hide the jumper's disappearance and the change of clothes, then
 * eases to 150 so that shapes can be made out.
 */
const dark = cover('dark', '#14173A', { opacity: 0 });
const jumper = garment('jumper', 'fishJumper', { x: STAND.x, y: STAND.y - 10, scale: 0.72 });
/**
 * These copies must match the outfits put on in the closing scene: apron for bun and the fish
 * jumper for fibs. The lit stand is bare, which shows that the jumper is gone.
 */
const { beam, torch } = torchlight(
  -115,
  -335,
  puppet('lit bun', 'bun', {}, { skin: 'apron' }),
  puppet('lit radish', 'radish'),
  puppet('lit fibs', 'fibs', {}, { skin: 'fishJumper' }),
  clothesStand('lit stand'),
);
const guide = guideHand('guide', STAND, [-330, 330]);
const guests = [bun, radish, fibs];

/**
 * The order in front matters: dark covers the stand and the jumper, while torch and beam come
 * after it and are not dimmed.
 */
export default story(vantu_kel_level_story01_46, {
  cast: [bun, radish, fibs, minnow],
  front: [clothesStand('stand'), jumper, dark, torch, glow(beam), beam],
  imgRight: [rightMark({ x: 230, y: 250 })],
  own: { g1_Mf: beam, guide },
  stages: {
    '01_46_01': {
      from: 0,
      scene: room,
      there: [
        bun.at(-230, FEET, { size: 0.88, skin: 'apron', does: 'clap', feels: 'happy' }),
        radish.at(0, FEET, { size: 0.88, does: 'dance' }),
        fibs.at(230, FEET, { size: 0.88, does: 'shiver', feels: 'cold' }),
        minnow.at(-235, -520, { size: 0.66, feels: 'love' }),
      ],
      before: [
        minnow.hands('point', 'stand'),
        wait(1.8),
        sound('crash'),
        moves(dark, { opacity: 255 }, 0.05),
        hides(jumper),
        ...guests.flatMap(guest => [guest.wears(inTheDark), guest.does('stand')]),
        wait(0.3),
        sound('scuffle'),
        wait(0.7),
        moves(dark, { opacity: 150 }, 0.4),
        minnow.says(1279, 'surprise'),
        minnow.feels('think'),
        shows(torch),
      ],
      asks: '寻找线索',
      gesture: 'lens',
      isRiddle: false,
      guides: [guide],
      after: [
        hides(torch),
        together(bun.wears('apron'), radish.wears('moren'), fibs.wears('fishJumper'), moves(dark, { opacity: 0 })),
        sound('gasp'),
        together(bun.feels('surprise'), radish.feels('surprise'), fibs.feels('surprise'), minnow.feels('cross')),
        minnow.hands('hips'),
        wait(0.9),
        fibs.hands('cheeks'),
        together(
          fibs.says(1280, 'blush'),
          inTurn(wait(1.6), bun.does('laugh'), radish.does('laugh'), minnow.feels('bored')),
        ),
      ],
    },
  },
});

/**
 * Lets go at height 250, only 20 from CHEST and so well within NEAR.
 */
export const solve = { 1: [drag('beam', { to: pointOn('role3', 0, 250) })] };
