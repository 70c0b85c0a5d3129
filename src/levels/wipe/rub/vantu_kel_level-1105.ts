/*
 * Sets up two animals hoarding each other's favourite food across a chalk line, and turns the
 * table into a shared picnic once the line is rubbed out. Both tables exist from the start as two
 * groups, of which one is active; wiped hides the layer, flips the groups, gives each animal its
 * food and reports the win in the same call.
 */
import { audio, type Node, needs, node, type Picture, particles, pic, picture, sound } from '#engine';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { blue, coral, counter, office, paint, shadowed, standingAt, swaying, white } from '#scenery';
import { rub } from '#solving';
import { crumbs, Vesplin3_Daub, wipeLayer } from '#wipe';
import { RubAway } from './RubAway';

/** He has all the carrots and she has all the honey, and the border is closed. */
export class vantu_kel_level_1105 extends RubAway {
  undone!: Node;
  done!: Node;
  /**
   * The level binds this to the rabbit and colleague to the bear, which is why wiped hands the
   * carrot to this one and the honey to the other.
   */
  skeletonGirl = needs(Friend);
  colleague = needs(Friend);
  protected readonly share = 0.73;
  protected readonly brush = 25;
  protected override winTimes = { start: 0.6, before: 0.2, after: 1 };

  protected wiped() {
    this.hideLayer();
    this.undone.active = false;
    this.done.active = true;
    this.skeletonGirl.act('stand').feel('yum').hold(pic('carrot'));
    this.colleague.poseHands(null).feel('yum').hold(pic('honey-pot'));
    audio.effect(sound('crunch'));
    this.gameRight();
  }
}

const bear = friend(
  'bear',
  { animal: 'bear', wears: 'shirtAndTie', color: blue, feels: 'cross', hands: 'hips' },
  { x: -190, y: -220, size: 540 },
);
const rabbit = friend(
  'rabbit',
  { animal: 'rabbit', wears: 'cardigan', color: coral, feels: 'angry', does: 'stomp', looks: 'left' },
  { x: 190, y: -220, size: 540 },
);
/**
 * The result is a list of nodes, not one node, so callers have to spread it into their group.
 */
const snack = (shows: Picture, x: number, y: number, size = 140) =>
  shadowed(picture('snack', shows, standingAt(x, y, size)));
const hoards = node(
  'hoards',
  {},
  ...snack(pic('carrot'), -270, -270),
  ...snack(pic('carrot'), -160, -300),
  ...snack(pic('carrot'), -240, -410),
  ...snack(pic('honey-pot'), 170, -290),
  ...snack(pic('honey-pot'), 270, -400),
  picture('quarrel', 'high-voltage', standingAt(0, 130, 120), swaying(8, 0.4)),
);
/**
 * The hearts sit inside this inactive group, so the one flag set in wiped brings out food and
 * particles together.
 */
const picnic = node(
  'picnic',
  { active: false },
  ...snack(pic('honey-pot'), -220, -300),
  ...snack(pic('carrot'), 220, -300),
  ...snack(pic('birthday-cake'), 0, -370, 260),
  ...snack(pic('hot-beverage'), -230, -430, 110),
  ...snack(pic('hot-beverage'), 230, -430, 110),
  particles('peace', 'hearts', { y: -60 }),
);
/**
 * The outline is 120 wide and runs from y -160 to 160, which keeps it 15 inside the picture's
 * sides and 5 inside its top and bottom.
 */
const chalk = wipeLayer(
  'chalk',
  picture('border', 'chalk-border', { width: 150, height: 330 }),
  { type: Vesplin3_Daub, sheds: crumbs(white, '#FFE9A8'), outline: paint.block(0, -160, 120, 320, white).points },
  { y: -285 },
);

export default level(
  vantu_kel_level_1105,
  '擦掉桌上的分界线。',
  { daubCom: chalk, undone: hoards, done: picnic, skeletonGirl: rabbit, colleague: bear },
  office({ variant: 1, horizon: -110 }),
  bear,
  rabbit,
  counter({ y: -110, depth: 350, top: '#5E9C86' }),
  hoards,
  picnic,
  node('frontier', {}, chalk),
  rightMark({ y: 320 }),
);

export const solve = [rub('chalk')];
