import {
  audio,
  box,
  Drawing,
  Label,
  label,
  Mask,
  type NodeSpec,
  needs,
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
import { playFinale } from '#finale';
import { squash } from '#gestures';
import { Body, PolygonCollider } from '#physics';
import { cornersOf } from '#polygons';
import { Friend } from '#puppet';
import { ink, square, white } from '#scenery';
import { CUTS, Pizza, SplitGame, UNTIL_COUNTED } from '#slicing';

/** In a puppet's own px. */
const PAWS = { x: 0, y: 240 };
const BELOW_THE_LABELS = { x: 0, y: -450 };
const SERVED_SCALE = 0.45;

/** Friends watch their food being cut. Fair pieces are handed round; after an unfair cut each looks at what it got. */
export class vantu_kel_level_15 extends SplitGame {
  diners = needsAll(Friend);
  /** Where the slices of a round food meet. They are held with that tip up. */
  tips?: Point;
  cutsLeft = needs(Label);

  /** In turn, each diner takes the nearest of the remaining pieces. */
  private get servings() {
    const { pieces } = this;
    return this.diners.map(diner => {
      const away = ({ massCenter }: Pizza) => point.distance(massCenter, diner.node);
      return { diner, piece: pieces.sort((a, b) => away(a) - away(b)).shift() };
    });
  }

  protected override onSplitCallBack(lineNum: number) {
    super.onSplitCallBack(lineNum);
    this.cutsLeft.text = `×${CUTS - lineNum}`;
    squash(this.cutsLeft.node.parent!);
    for (const diner of this.diners) diner.feel(this.canSplit ? 'amazed' : 'sweat');
  }

  protected override gameRight() {
    super.gameRight();
    this.after(UNTIL_COUNTED, () => {
      audio.effect(sound('crunch'));
      for (const mark of this.node.children) if (mark.name === 'cut') tween(mark).to(0.3, { opacity: 0 });
      playFinale(this.node);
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
    const angle = this.tips ? 90 - point.angle(point.sub(this.tips, piece.massCenter)) : 0;
    const middle = box.centre(box.around(cornersOf(piece.node).map(corner => point.turned(corner, angle))));
    const place = point.sub(diner.node.toSpaceOf(this.node, PAWS), point.times(middle, SERVED_SCALE));
    tween(piece.node)
      .wait(0.2)
      .call(() => piece.hideText())
      .to(0.4, { ...place, angle, scale: SERVED_SCALE }, smooth);
    diner.feel('yum').poseHands('hold');
  }
}

const cutsLeft = label('cuts left', `×${CUTS}`, { x: 36 }, { size: 46 });
/** Tells how many cuts there are. */
export const knifeBadge = (place: Point) =>
  shape(
    'knife badge',
    { ...place, width: 170, height: 84 },
    { fill: white, line: ink, radius: 42 },
    picture('knife', 'kitchen-knife', square(-36, 0, 62)),
    cutsLeft,
  );

/** What lies behind the food, which is put in at z-order −1. */
export const behindFood = (...things: NodeSpec[]) => node('scene', { zIndex: -2 }, ...things);

/** A sharing level's food, knife line and count of cuts. The outline is convex, counter-clockwise and counted from the food's middle. */
export function food(shows: Picture, middle: Point, outline: Point[]) {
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
    part(PolygonCollider, { tag: 1, points: outline.map(corner => point.add(corner, middle)) }),
    part(Pizza, { textNode, lblPercent, rim }),
    picture('picture', shows, middle),
    rim,
    textNode,
  );
  const line = shape('cut', { height: 8, anchorX: 0, opacity: 220 }, { fill: white, radius: 4 });
  return { splitSpritePrefabs: new Prefab(piece), splitLine: new Prefab(line), cutsLeft };
}
