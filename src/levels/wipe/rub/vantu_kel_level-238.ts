/*
 * A tarnished trophy is polished with a cloth until it gleams. Picking up the cloth lets the layer
 * draw, and the daub callback compares the ratio with SHARE: below it there is a sound, from it on
 * the layer is finished, the tools go back and the tortoise cheers up. A second later the cup
 * dances and the confetti starts.
 */
import {
  ClipPlayer,
  clip,
  evenly,
  label,
  type Node,
  needs,
  type Point,
  part,
  particles,
  picture,
  shape,
  track,
} from '#engine';
import { onTap } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { blue, groundShadow, ink, paint, theatre, white } from '#scenery';
import { rub } from '#solving';
import { DaubGameBase, glints, wipeLayer } from '#wipe';
import { keepInReach, toolDish } from './pieces';

const SHARE = 0.85;

/** The tortoise's old trophy is as glum as it is dull. Polished, it smiles back. */
export class vantu_kel_level_238 extends DaubGameBase {
  roleArmature = needs(Friend);
  loveArmature!: Node;

  override start() {
    onTap(this, this.node, () => this.playClickSoundInterval());
  }

  override onItemDragStart() {
    // Drawing waits until the cloth is first picked up, so a finger on its own does not polish
    // before that.
    this.daubs[0]!.canDraw = true;
  }

  override onItemDragEnd(index: number) {
    keepInReach(this.items[index]!);
  }

  override onDaubCallBack(_at: Point, ratio: number) {
    if (ratio < SHARE) return this.playClickSoundInterval();
    this.daubs[0]!.drawFinish();
    this.gameRight(1);
    this.resetAllItemPos();
    this.roleArmature.feel('proud').act('nod');
    // The cup's dance and the confetti hold back for a second, leaving the tortoise's nod to be
    // seen first.
    this.after(1, () => {
      this.node.get(ClipPlayer)!.play();
      this.loveArmature.active = true;
    });
  }
}

const CUP = { x: 115, y: 90 };
/**
 * Where the cloth polishes, measured from its own position. The solver's tip reads the same
 * values.
 */
const PAD = { x: 0, y: 34 };
const cloth = picture('cloth', 'soft-cloth', { x: 115, y: -395 });
/**
 * The points alone are used, as the wipe outline; the white is never painted. In x, y pairs around
 * the cup's centre they run 300 wide at the rim, 70 at the stem and 190 at the foot.
 */
const outline = paint.polygon(
  white,
  -150,
  210,
  150,
  210,
  120,
  0,
  35,
  -90,
  95,
  -190,
  -95,
  -190,
  -35,
  -90,
  -120,
  0,
).points;
const tarnish = wipeLayer(
  'tarnish',
  picture('dull', 'trophy-tarnish', { width: 460, height: 440 }),
  { outline, offsetNode: cloth, sheds: glints() },
  CUP,
);
const champion = friend(
  'champion',
  { animal: 'tortoise', wears: 'sportsKit', hat: 'headband', feels: 'sad', reacts: true },
  { x: -220, y: -420, size: 470 },
);
/**
 * The later y and active override what CUP brings, so the confetti starts above the cup, at 280,
 * and switched off.
 */
const confetti = particles('party', 'confetti', { ...CUP, y: 280, active: false }, { speed: 1000 });
/**
 * The heights are absolute and begin and end at 90, which is CUP.y. Move the cup and these need
 * the same shift, or it will jump when the jig starts.
 */
const jig = clip('jig', { tracks: [track('cup', evenly(1, { angle: [0, 7, -7, 5, 0], y: [90, 130, 90, 115, 90] }))] });

export default level(
  vantu_kel_level_238,
  '把奖杯擦亮。',
  { daubs: [tarnish], items: [cloth], daubOffset: [PAD], roleArmature: champion, loveArmature: confetti },
  part(ClipPlayer, { clips: [jig] }),
  theatre({ variant: 0, tone: 'blue' }),
  groundShadow(CUP.x, -290, 340),
  shape(
    'podium',
    { x: CUP.x, y: -195, width: 290, height: 196 },
    { fill: blue, line: ink, radius: 18 },
    label('place', '1', { color: white }, { size: 120 }),
  ),
  picture('cup', 'trophy-gleaming', CUP),
  tarnish,
  champion,
  confetti,
  toolDish(115, -395, 160, 164),
  cloth,
  rightMark({ x: -230, y: 250 }),
);

export const solve = [rub('tarnish', { with: 'cloth', tip: [PAD.x, PAD.y] })];
