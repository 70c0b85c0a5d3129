import {
  type Node,
  type NodeSpec,
  node,
  type Picture,
  type Point,
  picture,
  point,
  shape,
  smooth,
  type Touch,
  tween,
} from '#engine';
import { playFinale } from '#finale';
import { follow, liesIn, moveWindow, placeInWorld } from '#gestures';
import { closeRing, level, rightMark } from '#level';
import type { Mood } from '#puppet';
import { glow, square } from '#scenery';
import { face, type Looks } from './Face';
import { lensGlow, singleLens } from './glass';
import { type Ending, LensLevel } from './LensLevel';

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
  /** The cause of the pain, if it leaves the patient. */
  culprit: Node | null = null;
  /** What else the lens shows. */
  stuffing!: Node[];
  curedMood: Mood = 'happy';
  curedPose!: Pose;

  override onLoad() {
    this.listenToLens(this.moveNode1);
    this.listenToFinger(this.patient.child('feet')!.child('toy')!);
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

  protected override shrug() {
    if (!this.stuffing.some(thing => liesIn(thing, this.glassRealRect))) return super.shrug();
    for (const face of this.faces) face.feel('blush', 1);
    this.bystander.feel('laugh', 1);
  }

  protected take() {
    this.winFlag = true;
    this.decideWin();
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
    playFinale(this.node);
    // The ring hangs on the toy, or on the cause of the pain, and moves with it.
    const spot = this.redCirle.toWorld();
    (this.culprit ?? this.cured).addChild(this.redCirle);
    placeInWorld(this.redCirle, spot);
    tween(this.patient).to(0.5, this.curedPose, smooth);
    tween(this.patient.child('feet')!)
      .repeat(3, rock => rock.to(0.25, { angle: 2.5 }, smooth).to(0.25, { angle: -2.5 }, smooth))
      .to(0.2, { angle: 0 });
  }
}

/** A picture inside the patient, its place and size. */
type Inside = readonly [picture: Picture, x: number, y: number, size: number];

/** Where the middle of a toy's drawing is, and how far the toy is turned around it. */
type Pose = Point & { angle: number };

/** A toy that feels poorly. The places of its parts count from the middle of its drawing. */
interface Checkup {
  title?: string;
  /** The place, and what stands behind the toy. */
  scenery: NodeSpec[];
  foreground?: NodeSpec[];
  toy: Pose & { scale: number; mirrored?: boolean };
  curedPose: Pose;
  body: NodeSpec[];
  head: Looks & { x?: number; y: number; scale?: number };
  /** In front of body and head, before and after the cure. */
  ill?: NodeSpec[];
  cured: NodeSpec[];
  culprit?: NodeSpec;
  curedMood?: Mood;
  /** What else the lens shows, dimmed. */
  stuffing: Inside[];
  sore: Inside;
  lens: Point;
  /** Stands in front of the toy, unless it is in the scenery. */
  bystander: NodeSpec;
  /** The bystander sits on the toy, and has a place in its drawing. */
  rides?: boolean;
  ending: Ending;
  tick: Point;
}

const FEET = -330;
/** The part of the drawing that answers a finger. */
const TOY = { width: 440, height: 640 };

/** A whole level with a toy that feels poorly. */
export function findSore(checkup: Checkup) {
  const { body, head, stuffing, bystander, rides, ending, curedPose, curedMood = 'happy' } = checkup;
  const { scale, mirrored, ...pose } = checkup.toy;
  const scaleX = mirrored ? -scale : scale;
  const inside = (name: string, [icon, x, y, size]: Inside, opacity = 255) => {
    const at = point.add(pose, point.turned({ x: x * scaleX, y: y * scale }, pose.angle));
    return picture(name, icon, { ...square(at.x, at.y, size), opacity });
  };
  const posed = (name: string, ...parts: NodeSpec[]) =>
    node(
      name,
      pose,
      node(
        'feet',
        { y: FEET * scale },
        node('toy', { ...TOY, y: -FEET * scale, scaleX, scaleY: scale }, ...body, ...parts),
      ),
    );
  const newFace = () => face(head, { x: head.x ?? 0, y: head.y, scale: head.scale ?? 1 }, 1);

  const faces = [newFace(), newFace()] as const;
  const ill = node('ill', {}, ...(checkup.ill ?? []));
  const cured = node('cured', { active: false }, ...checkup.cured);
  const patient = posed('patient', ...(rides ? [bystander] : []), faces[0], ill, cured);
  const sore = inside('sore', checkup.sore);
  const { x = 0, y = 0 } = sore.props;
  const ring = { form: 'circle', line: '#F23B4B', lineWidth: 14 } as const;
  const circle = shape('circle', { ...square(x, y, 160), active: false }, ring);
  const xRay = posed('x-ray', faces[1], ...(checkup.ill ?? []));
  const ghosts = stuffing.map(each => inside('stuffing', each, 180));
  const grip = checkup.lens.x > 0 ? -1 : 1;
  const { lens, inner, seen } = singleLens(checkup.lens, grip, [xRay], [...ghosts, glow(sore), sore]);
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
      culprit: checkup.culprit ?? null,
      stuffing: ghosts,
      curedMood,
      curedPose,
      bystander,
      ending,
    },
    ...checkup.scenery,
    patient,
    ...(checkup.foreground ?? []),
    ...(rides || checkup.scenery.includes(bystander) ? [] : [bystander]),
    lensGlow(lens),
    lens,
    circle,
    rightMark(checkup.tick),
  );
}
