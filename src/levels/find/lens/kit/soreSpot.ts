import { type Node, type NodeSpec, node, picture, shape, smooth, type Touch, tween } from '#engine';
import { follow, liesIn, moveWindow } from '#gestures';
import { closeRing, level } from '#level';
import type { Mood } from '#puppet';
import { glow, groundShadow, square } from '#scenery';
import { face, type Looks } from './Face';
import { bystanderOf, lensGlow, type Setting, singleLens, tickBeside } from './glass';
import { LensLevel } from './LensLevel';

/** One lens, and one sore spot to find with it. */
export class vantu_kel_level_37 extends LensLevel {
  /** The lens. */
  moveNode1!: Node;
  glassRealRect!: Node;
  /** The sore spot. */
  rightCheckNode!: Node;
  /** The ring around the sore spot, hidden at first. */
  redCirle!: Node;
  patient!: Node;
  /** The cure hides the first of these parts of the patient and shows the second. */
  ill!: Node;
  cured!: Node;
  curedMood: Mood = 'happy';

  onLoad() {
    this.listenToLens(this.moveNode1);
  }

  protected get lenses() {
    return [this.moveNode1];
  }

  protected get hidden() {
    return [this.rightCheckNode];
  }

  protected drag(touch: Touch) {
    follow(this.moveNode1, touch, { pinned: [this.roleParentNode1] });
  }

  protected inView() {
    return this.hidden.filter(spot => liesIn(spot, this.glassRealRect));
  }

  protected take() {
    this.winFlag = true;
    const { redCirle: circle, moveNode1: lens } = this;
    moveWindow(lens, [this.roleParentNode1], circle.position);
    for (const face of this.faces) face.feel('surprise');
    closeRing(circle).call(() => {
      this.cure();
      this.gameRight();
    });
  }

  private cure() {
    this.showEnding(this.curedMood);
    this.ill.active = false;
    this.cured.active = true;
    tween(this.patient)
      .repeat(3, rock => rock.to(0.25, { angle: 2.5 }, smooth).to(0.25, { angle: -2.5 }, smooth))
      .to(0.2, { angle: 0 });
  }
}

/** A picture inside the patient: its name, place and size. */
type Inside = readonly [picture: string, x: number, y: number, size: number];

/** A toy that feels poorly. Places count from the middle of its drawing, whose feet are at y −330. */
interface Checkup extends Setting {
  body: NodeSpec[];
  head: Looks & { x?: number; y: number; scale?: number };
  /** In front of body and head, before and after the cure. */
  ill?: NodeSpec[];
  cured: NodeSpec[];
  curedMood?: Mood;
  /** What else the lens shows, dimmed. */
  stuffing: Inside[];
  sore: Inside;
}

const SCALE = 1.1;
const FEET = -330;
const FLOOR = -420;

export function findSore(checkup: Checkup) {
  const { side, body, head, stuffing, ending, curedMood = 'happy' } = checkup;
  const middle = side * 84;
  const inside = (name: string, [icon, x, y, size]: Inside, opacity = 255) =>
    picture(name, icon, { ...square(middle + x * SCALE, FLOOR + (y - FEET) * SCALE, size), opacity });
  const standing = (name: string, ...parts: NodeSpec[]) =>
    node(name, { x: middle, y: FLOOR, scale: SCALE }, node('toy', { y: -FEET }, ...body, ...parts));
  const newFace = () => face(head, { x: head.x ?? 0, y: head.y, scale: head.scale ?? 1 }, side);

  const faces = [newFace(), newFace()] as const;
  const ill = node('ill', {}, ...(checkup.ill ?? []));
  const cured = node('cured', { active: false }, ...checkup.cured);
  const patient = standing('patient', faces[0], ill, cured);
  const sore = inside('sore', checkup.sore);
  const { x = 0, y = 0 } = sore.props;
  const ring = { form: 'circle', line: '#F23B4B', lineWidth: 14 } as const;
  const circle = shape('circle', { ...square(x, y, 160), active: false }, ring);
  const xRay = standing('x-ray', faces[1], ...(checkup.ill ?? []));
  const ghosts = stuffing.map(each => inside('stuffing', each, 110));
  const { lens, inner, seen } = singleLens(checkup, [xRay], [...ghosts, glow(sore), sore]);
  const bystander = bystanderOf(checkup);
  return level(
    vantu_kel_level_37,
    checkup.title ?? '搜索，找到受伤处。',
    {
      moveNode1: lens,
      glassRealRect: inner,
      roleParentNode1: seen,
      rightCheckNode: sore,
      redCirle: circle,
      faces: [...faces],
      patient,
      ill,
      cured,
      curedMood,
      bystander,
      ending,
    },
    checkup.place,
    groundShadow(middle, FLOOR + 6, 440),
    patient,
    bystander,
    lensGlow(lens),
    lens,
    circle,
    tickBeside(checkup),
  );
}
