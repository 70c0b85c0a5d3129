import {
  audio,
  Drawing,
  label,
  Mask,
  type NodeSpec,
  needsAll,
  node,
  type Picture,
  type Point,
  Prefab,
  part,
  picture,
  point,
  shape,
  smooth,
  sound,
  tween,
} from '#engine';
import { Body, PolygonCollider } from '#physics';
import { Friend } from '#puppet';
import { ink, white } from '#scenery';
import { Pizza, SplitGame, UNTIL_COUNTED } from '#slicing';

/** In a puppet's own px. */
const PAWS = { x: 0, y: 240 };
const BELOW_THE_LABELS = { x: 0, y: -450 };
const SERVED_SCALE = 0.45;

/** Friends watch their food being cut. Fair pieces are handed round; after an unfair cut each looks at what it got. */
export class SharingLevel extends SplitGame {
  /** From left to right. */
  diners = needsAll(Friend);

  private get servings() {
    const pieces = this.pieces.sort((a, b) => a.massCenter.x - b.massCenter.x);
    return this.diners.map((diner, i) => ({ diner, piece: pieces[i] }));
  }

  protected override onSplitCallBack(lineNum: number) {
    super.onSplitCallBack(lineNum);
    for (const diner of this.diners) diner.feel(this.canSplit ? 'amazed' : 'sweat');
  }

  protected override gameRight() {
    super.gameRight();
    this.after(UNTIL_COUNTED, () => {
      audio.effect(sound('crunch'));
      for (const { diner, piece } of this.servings) if (piece) this.serve(piece, diner);
    });
  }

  protected override gameWrong() {
    this.imgWrong.position = BELOW_THE_LABELS;
    super.gameWrong();
    for (const { diner, piece } of this.servings) {
      if (!piece || piece.percent < this.winRange[0]!) diner.feel('cry').act('cry');
      else diner.feel(this.isFair(piece) ? 'cross' : 'sly');
    }
  }

  private serve(piece: Pizza, diner: Friend) {
    const place = point.sub(diner.node.toSpaceOf(this.node, PAWS), point.times(piece.massCenter, SERVED_SCALE));
    tween(piece.node)
      .wait(0.3)
      .call(() => piece.hideText())
      .to(0.5, { ...place, scale: SERVED_SCALE }, smooth);
    diner.feel('yum').poseHands('hold');
  }
}

/** Where the food lies, below the diners. */
export const PLATE = { x: 0, y: -185 };

/** What lies behind the food, which is put in at z-order −1. */
export const behindFood = (...things: NodeSpec[]) => node('scene', { zIndex: -2 }, ...things);

/** A `SharingLevel`'s food and knife line. The outline is convex, counter-clockwise and counted from the food's middle. */
export function food(shows: string | Picture, outline: Point[]) {
  const lblPercent = label('share', '0%', {}, { size: 42 });
  const plate = { fill: white, line: ink, radius: 33 };
  const textNode = shape('share plate', { width: 128, height: 66, active: false }, plate, lblPercent);
  // the mask hides the outer half of the line
  const rim = node('rim', {}, part(Drawing, { lineWidth: 12 }));
  const piece = node(
    'food',
    {},
    part(Mask, { shape: 'drawing' }),
    part(Drawing),
    part(Body, { kind: 'static' }),
    part(PolygonCollider, { tag: 1, points: outline.map(corner => point.add(corner, PLATE)) }),
    part(Pizza, { textNode, lblPercent, rim }),
    picture('picture', shows, PLATE),
    rim,
    textNode,
  );
  const line = shape('cut', { height: 8, anchorX: 0, opacity: 220 }, { fill: white, radius: 4 });
  return { splitSpritePrefabs: new Prefab(piece), splitLine: new Prefab(line) };
}
