import {
  audio,
  box,
  burst,
  type Node,
  type NodeSpec,
  needs,
  OverlapCircle,
  overlap,
  type Picture,
  type Place,
  type Point,
  part,
  picture,
  point,
  type Size,
  type Sound,
  Sprite,
  sound,
  tween,
} from '#engine';
import { shake } from '#gestures';
import { Friend } from '#puppet';
import { leaf, paint } from '#scenery';
import { drag, type Spot } from '#solving';
import { crumbs, DaubGameBase, TOOL_BRUSH, wipeLayer } from '#wipe';
import { keepInReach, ovalOutline, toolDish } from './pieces';

/** From the middle of a mower to its blade. */
export const BLADE = { x: 0, y: 52 };
const SPOT_RADIUS = 42;
/** Whoever lives in the grass trembles when the blade is nearer than this. */
const WARY = 180;
/** Grass that is nearer to them than this needn't be mown. */
const HEDGE = 115;
/** Neither need the outermost tufts. */
const MARGIN = 22;

/** Tall grass and a mower, which hums while it is held and stays where it is let go. */
export abstract class Mowing extends DaubGameBase {
  cutHairSound!: Sound;
  gardener = needs(Friend);
  /** More than this share must be mown. */
  protected abstract readonly share: number;
  private soundID = 0;

  override onItemDragStart() {
    this.daubs[0]!.canDraw = true;
    audio.stop(this.soundID);
    this.soundID = audio.effect(this.cutHairSound, { loop: true, tiedTo: this });
  }

  override onItemDragEnd(index: number) {
    audio.stop(this.soundID);
    keepInReach(this.items[index]!);
  }

  override onDaubCallBack(_at: Point, ratio: number) {
    if (ratio <= this.share) return;
    const grass = this.daubs[0]!;
    this.gameRight();
    grass.drawFinish();
    this.resetAllItemPos();
    audio.stop(this.soundID);
    burst(this.node, 'confetti', grass.node.position, { colors: [leaf, '#4C9E45'], speed: 1000 });
    this.celebrate();
  }

  protected abstract celebrate(): void;
}

/** Somebody lives in the grass. When the mower touches them, all of it grows back. */
export abstract class MowingAround extends Mowing {
  dweller = needs(Sprite);
  /** `wary`: while the mower is near. */
  dwellerLooks!: { calm: Picture; wary?: Picture; startled: Picture; glad: Picture };
  snore?: Node;
  /** For how many seconds. */
  private trembling = 0;

  override start() {
    overlap.on = true;
  }

  override onDestroy() {
    super.onDestroy();
    overlap.on = false;
  }

  override update(seconds: number) {
    super.update(seconds);
    if (!this.isGame) return;
    const { node } = this.dweller;
    const { calm, wary = calm } = this.dwellerLooks;
    const mower = this.items[0]!;
    const isNear = this.currTouchItemIndex === 0 && point.distance(point.add(mower, BLADE), node) < WARY;
    if (isNear !== this.trembling > 0) this.dweller.picture = isNear ? wary : calm;
    this.trembling = isNear ? this.trembling + seconds : 0;
    node.angle = 8 * Math.sin(this.trembling * 40);
  }

  onCollisionEnter() {
    if (!this.isGame) return;
    const { dweller, dwellerLooks } = this;
    this.trembling = 0;
    this.daubs[0]!.reset();
    // beside the frightened face
    const { x, y } = dweller.node;
    this.wrongNode.position = { x: x - Math.sign(x) * 240, y: y + 40 };
    this.showWrong(null, { why: '草也吓得长回来了！' });
    this.gardener.refuse('afraid');
    dweller.picture = dwellerLooks.startled;
    if (this.snore) this.snore.active = false;
    shake(dweller.node, { times: 4 });
    this.after(1.2, () => {
      if (this.snore) this.snore.active = true;
      if (this.isGame) dweller.picture = dwellerLooks.calm;
    });
  }

  protected celebrate() {
    this.dweller.picture = this.dwellerLooks.glad;
    tween(this.dweller.node)
      .to(0.3, { scale: 1.4 })
      .to(0.3, { angle: 12 })
      .to(0.3, { angle: -12 })
      .to(0.3, { angle: 0 });
  }
}

export const mowerAt = (shows: Picture, place: Place) =>
  picture('mower', shows, place, part(OverlapCircle, { radius: TOOL_BRUSH, offset: BLADE }));

/** The mower on its stand. */
export const parked = (mower: NodeSpec) => [toolDish(mower.props.x!, mower.props.y!, 130, 208), mower];

export function tallGrass(shows: Picture, mower: NodeSpec, { isRound = false, ...lawn }: Lawn, dweller?: Point) {
  const { x, y, width, height } = lawn;
  const inner = {
    x: MARGIN - width / 2,
    y: MARGIN - height / 2,
    width: width - 2 * MARGIN,
    height: height - 2 * MARGIN,
  };
  const edge = isRound ? ovalOutline(inner.width, inner.height) : box.corners(inner);
  const hole = dweller ? paint.arc(dweller.x - x, dweller.y - y, HEDGE, HEDGE, 0, 360) : [];
  const outline = [...edge, edge[0]!, ...hole];
  const look = { outline, offsetNode: mower, sheds: crumbs(leaf, '#4C9E45', '#C9F08A') };
  return wipeLayer('grass', picture('blades', shows, { width, height }), look, { x, y });
}
type Lawn = Point & Size & { isRound?: boolean };

/** The fields that every mowing level fills alike. */
export const mowingFields = (grass: NodeSpec, mower: NodeSpec) => ({
  daubs: [grass],
  items: [mower],
  daubOffset: [BLADE],
  cutHairSound: sound('mower'),
});

/** The circle that the blade must not touch; it stands on the level's root. */
export const keepOff = (spot: Point) => part(OverlapCircle, { radius: SPOT_RADIUS, offset: spot });

/** The move that mows a lawn in rows from below and swerves round a spot. */
export function mowAround(lawn: Lawn, spot: Point) {
  const berth = SPOT_RADIUS + TOOL_BRUSH + 32;
  const way: Spot[] = [];
  for (let y = lawn.y - lawn.height / 2, side = 1; y < lawn.y + lawn.height / 2; y += 40, side = -side) {
    for (let along = lawn.width / 2; along >= -lawn.width / 2; along -= 30) {
      const x = lawn.x + along * side;
      const swerve = Math.sqrt(Math.max(0, berth ** 2 - (x - spot.x) ** 2));
      way.push([x, y < spot.y ? Math.min(y, spot.y - swerve) : Math.max(y, spot.y + swerve)]);
    }
  }
  return drag('mower', { through: way, to: way.at(-1)!, tip: [BLADE.x, BLADE.y] });
}
