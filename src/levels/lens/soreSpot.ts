/*
 * A sore spot shows only through a lens and has to be found with it. LensLevel passes on the
 * touches; drag moves the lens over its pinned layer, and search either changes nothing or ends
 * the level with a ring closing around the spot. findSore builds the scene and uses the toy twice,
 * on the stage and inside the lens, in the same place.
 */
import { cubicIn, type Node, type NodeSpec, picture, shape, type Touch, tween } from '#engine';
import { follow, liesIn, moveWindow } from '#gestures';
import { level, STAGE } from '#level';
import { beckoning, clinic, cream, ink, square, WINDOW } from '#scenery';
import { DESK, singleLens } from './glass';
import { LensLevel } from './LensLevel';

/** One lens, and one sore spot to find with it. */
export class vantu_kel_level_37 extends LensLevel {
  /** The lens. */
  moveNode1!: Node;
  glassRealRect!: Node;
  /** The sore spot. */
  rightCheckNode!: Node;
  /** Stands around it, hidden at first. */
  redCirle!: Node;

  onLoad() {
    this.arm(this.moveNode1);
  }

  protected drag(touch: Touch) {
    follow(this.moveNode1, touch, { pinned: [this.roleParentNode1] });
  }

  protected search() {
    if (!liesIn(this.rightCheckNode, this.glassRealRect)) return;
    // Set before the animation, so that further touches neither move the lens nor start another
    // search in the 0.3 seconds until gameRight.
    this.winFlag = true;
    const { redCirle: circle, moveNode1: lens } = this;
    // The circle's position is read before the steps below lower it by 30 for its entrance;
    // afterwards the lens would settle too low.
    moveWindow(lens, [this.roleParentNode1], circle.position);
    const { scale } = circle;
    Object.assign(circle, { active: true, opacity: 50, scale: 2, y: circle.y - 30 });
    tween(circle)
      .together(
        shrink => shrink.to(0.3, { scale }, cubicIn),
        rise => rise.by(0.3, { y: 30 }),
        show => show.to(0.3, { opacity: 255 }),
      )
      .call(() => this.gameRight());
  }
}

/** A toy in the toy hospital. */
interface Patient {
  toy: NodeSpec[];
  /** What else it has inside: picture, place and size. */
  inside: [icon: string, x: number, y: number, size: number][];
  sore: NodeSpec;
  title?: string;
}

const ward = () => clinic({ tone: 'mint', horizon: DESK + 40 });

/**
 * Pairs the two lists by index, so they must be equally long: x = -8 gets y = 44. The line begins
 * at -190 to leave room for the heart at -254.
 */
const BEAT = [-190, -80, -60, -36, -8, 14, 36, 60, 170, 190, 214, 242, 264, 290].map((x, i) => ({
  x,
  y: [0, 0, 18, -10, 44, -40, 0, 0, 0, 18, -10, 44, -40, 0][i]!,
}));
/** Shows that the patient is fine otherwise. */
const monitor = () => [
  shape('desk', { y: DESK, width: STAGE.width, height: WINDOW.height / 2, anchorY: 1 }, { fill: cream, line: ink }),
  shape(
    'monitor',
    { y: -388, width: 640, height: 136 },
    { fill: '#15465A', line: ink, radius: 34 },
    shape('beat', {}, { form: 'line', points: BEAT, line: '#8FF0B0', lineWidth: 8 }),
    picture('heart', 'red-heart', square(-254, 0, 84), beckoning(0.14, 0.9)),
  ),
];

export function findSore({ toy, inside, sore, title = '搜索，找到受伤处。' }: Patient) {
  // The circle hangs outside the lens and can still use the sore spot's own coordinates, because
  // layer cancels the lens's offset.
  const { x = 0, y = 0 } = sore.props;
  const circle = shape(
    'circle',
    { ...square(x, y, 160), active: false },
    { form: 'circle', line: '#F23B4B', lineWidth: 14 },
  );
  const { lens, inner, seen } = singleLens(
    [...toy, ...inside.map(([icon, x, y, size]) => picture(icon, icon, square(x, y, size)))],
    [sore],
  );
  return level(
    vantu_kel_level_37,
    title,
    { moveNode1: lens, glassRealRect: inner, roleParentNode1: seen, rightCheckNode: sore, redCirle: circle },
    ward(),
    ...toy,
    ...monitor(),
    lens,
    circle,
  );
}
