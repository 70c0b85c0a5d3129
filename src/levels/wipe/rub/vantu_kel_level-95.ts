/*
 * A film star's woolly coat is clipped away to show the jumper her mother made. RubAwayWithTool
 * handles the clipping, and reveal brings the mother in and then changes the star's face. That
 * change is a swap between two complete figures standing in the same place, with the jumper as a
 * separate node in front of both.
 */
import { audio, label, type Node, needs, node, pic, picture, sound } from '#engine';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { theatre } from '#scenery';
import { rub } from '#solving';
import { puffs, wipeLayer } from '#wipe';
import { ovalOutline, toolDish } from './pieces';
import { PAUSE_AFTER_TOOL, RubAwayWithTool } from './RubAway';

/** Under her grand coat the film star wears what her mother knitted, and her mother is here too. */
export class vantu_kel_level_95 extends RubAwayWithTool {
  smileNode!: Node;
  cryNode!: Node;
  mum = needs(Friend);
  protected readonly share = 0.6;

  protected reveal() {
    audio.effect(sound('gasp'));
    // She waits inactive at x -600 and has to be switched on before she walks. Her loving look and
    // wave are in the callback, so they come when she arrives at -265.
    this.mum.node.active = true;
    this.mum.walkTo({ x: -265 }, () => this.mum.feel('love').act('wave'), 1.1);
    // The star blushes after the same pause that RubAway exports, so a change there shifts this
    // moment too.
    this.after(PAUSE_AFTER_TOOL, () => {
      this.smileNode.active = false;
      this.cryNode.active = true;
    });
  }
}

const STAR = { x: -20, y: -400, size: 760 };
const CHEST = { x: STAR.x, y: -75 };
/**
 * What the two versions of the star have in common. If they differed in more than face and shades,
 * the swap would show as a jump.
 */
const LADY = { animal: 'sheep', wears: 'jumper', color: '#7FD1C0', hat: 'tiara' } as const;
const smileNode = friend('grand', { ...LADY, accessory: 'shades', feels: 'happy' }, STAR);
const cryNode = friend('blushing', { ...LADY, feels: 'blush' }, { ...STAR, active: false });
/**
 * Kept out of both figures, so it stays put when they are swapped. It hangs at y -75 - 16 = -91,
 * close to the centre of the coat at -105, which hides it.
 */
const jumper = node(
  'jumper',
  { ...CHEST, y: CHEST.y - 16 },
  picture('knitting', 'darling-jumper'),
  label('words', '妈妈的宝贝', { y: 8, width: 180, height: 80, color: '#D9483B' }, { size: 32, wraps: true }),
);
const wool = wipeLayer(
  'wool',
  picture('coat', 'pink-wool-coat', { width: 440, height: 400 }),
  { outline: ovalOutline(400, 350), sheds: puffs('#FFC2D6') },
  { x: CHEST.x, y: CHEST.y - 30 },
);
/**
 * Lets touches through to the coat, which the clipper would otherwise cover.
 */
const clipper = picture('clipper', 'golden-clipper', { x: 280, y: -270, touchesGoThrough: true });
const mum = friend(
  'mum',
  { animal: 'sheep', wears: 'granny', holds: pic('yarn'), feels: 'happy' },
  { x: -600, y: -465, size: 400, active: false },
);

export default level(
  vantu_kel_level_95,
  '怎样让她觉得难堪？',
  { daubCom: wool, clipperNode: clipper, smileNode, cryNode, mum },
  theatre({ variant: 1 }),
  picture('carpet', 'red-carpet', { y: -400 }),
  smileNode,
  cryNode,
  jumper,
  wool,
  mum,
  toolDish(280, -342, 140, 270),
  clipper,
  rightMark({ x: 255, y: 20 }),
);

export const solve = [rub('wool', { with: 'clipper' })];
