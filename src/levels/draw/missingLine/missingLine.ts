import { ACCEPTED, ELSEWHERE, MyPen, MyPoint, UNFINISHED } from '#drawing';
import {
  audio,
  box,
  ClipPlayer,
  type Color,
  clip,
  Drawing,
  type Node,
  type NodeSpec,
  needs,
  node,
  overlap,
  type PartSpec,
  type Place,
  type Point,
  part,
  particles,
  partOf,
  picture,
  type Sound,
  sound,
  type Track,
  tween,
} from '#engine';
import { shake } from '#gestures';
import { level, NumberedLevel, rightMark, sayWhy } from '#level';
import { type ActionWord, Friend, type Mood } from '#puppet';
import { square } from '#scenery';
import { stroke } from '#solving';

const CROSS_FADE = 0.5;
const SPARKLE_AT = 0.8;
const MARK_AFTER_FADE = 0.8;
/** How long a punchline shows on the hero's face. */
const FACE_SECONDS = 1.2;
/** What stands below the wrong mark, by the pen's verdict. */
const REASONS: Record<number, string> = { [UNFINISHED]: '还差一点！一笔画完。', [ELSEWHERE]: '缺的不是这里。' };

/** A picture lacks one line. When the pen accepts a stroke, the picture is completed and comes to life. */
export class vantu_kel_level763 extends NumberedLevel {
  pic1?: Node | null;
  /** What the stroke turns into; its first child is a sparkle. */
  pic2!: Node;
  tip?: Node | null;
  shanAudio!: Sound;
  /** Shakes at a refused stroke, unless there is a hero to shake its head. */
  subject!: Node;
  hero?: Node | null;
  heroDoes: ActionWord = 'cheer';
  /** What the hero answers to a stroke across itself. */
  heroSays?: string;
  /** Bounces off the subject at a refused stroke, and why it does. */
  bouncer?: Node | null;
  bouncerSays?: string;
  /** Plays once the picture is complete. */
  finale = needs(ClipPlayer);
  finaleSound?: Sound;
  punchline?: Punchline;

  override onLoad() {
    this.init();
  }

  override init() {
    overlap.on = true;
    this.pic2.opacity = 0;
    this.pic2.child(0)!.active = false;
  }

  onBtn(_event: unknown, answer: number | string) {
    if (this.isEnd) return;
    if (Number(answer) !== ACCEPTED) {
      this.playWrongAction();
      const why =
        (this.isOnHero(this.wrongNode.position) && this.heroSays) || REASONS[Number(answer)] || this.bouncerSays;
      if (why) sayWhy(this.wrongNode, why);
      return;
    }
    this.decideWin();
    if (this.pic1) tween(this.pic1).to(CROSS_FADE, { opacity: 0 });
    if (this.tip) this.tip.active = false;
    tween(this.pic2)
      .to(CROSS_FADE, { opacity: 255 })
      .call(() => this.comeToLife())
      .wait(MARK_AFTER_FADE)
      .call(() => this.playRightAction());
    this.after(SPARKLE_AT, () => {
      this.pic2.child(0)!.active = true;
      audio.effect(this.shanAudio);
    });
  }

  override playRightAction() {
    super.playRightAction(this.node, this.rightNode.position);
  }

  override playWrongAction() {
    super.playWrongAction(this.node, this.wrongNode.position);
    if (this.hero) this.hero.get(Friend)!.refuse();
    else shake(this.subject);
    if (this.bouncer) bounceOff(this.bouncer);
  }

  private isOnHero(at: Point) {
    return !!this.hero && box.holds(this.hero.rect, this.hero.fromWorld(this.node.toWorld(at)));
  }

  private comeToLife() {
    this.finale.play();
    audio.effect(this.finaleSound);
    const hero = this.hero?.get(Friend)?.feel('happy').act(this.heroDoes);
    const { punchline } = this;
    if (!punchline) return;
    this.after(punchline.at, () => {
      audio.effect(punchline.sound);
      if (punchline.feels) hero?.feel(punchline.feels, FACE_SECONDS);
      if (punchline.does) hero?.act(punchline.does);
    });
  }
}

/** What happens during the finale, after so many seconds. */
interface Punchline {
  at: number;
  sound: Sound;
  feels?: Mood;
  does?: ActionWord;
}

function bounceOff(thing: Node) {
  thing.stopTweens();
  tween(thing).to(0.25, { x: -90, angle: 180 }).to(0.25, { x: 0, angle: 360 }).set({ angle: 0 });
}

type Line = readonly (readonly [x: number, y: number])[];

/** The part of a picture that the stroke turns into, with its sparkle. */
export const drawnPart = (place: Place, ...things: NodeSpec[]) =>
  node('drawn part', place, particles('sparkle', 'stars', { width: 200, height: 80, zIndex: 1 }), ...things);

function penFor({ line, color, leeway, near, tool, paper }: Sketch, judge: () => PartSpec<vantu_kel_level763>) {
  const strokes = node('ink', {}, part(Drawing, { lineWidth: 14, lineColor: color }));
  const guide = node('guide', {}, part(Drawing, { lineWidth: 3 }));
  const pencil =
    tool?.held ?? picture('pencil', 'pencil', { ...square(0, 0, 130), anchorX: 0.1, anchorY: 0.1, active: false });
  return node(
    'pen',
    { width: 750, height: 960 },
    part(MyPen, {
      level: judge,
      ink: strokes,
      guide,
      pencil,
      lying: tool?.lying,
      paper,
      ...(leeway && { leeway }),
      ...(near && { near }),
    }),
    ...line.map(([x, y], pointTag) => node(`point ${pointTag}`, { x, y }, part(MyPoint, { pointTag }))),
    guide,
    strokes,
    pencil,
  );
}

interface Sketch {
  title: string;
  line: Line;
  color: Color;
  /** For things that players draw as a whole outline. */
  leeway?: number;
  /** For things whose place or size the picture leaves open. */
  near?: number;
  /** What draws in place of the pencil: it lies in the scene until a finger comes down. */
  tool?: { lying: NodeSpec; held: NodeSpec };
  /** The only thing that the tool can draw on. */
  paper?: NodeSpec;
  pic1?: NodeSpec;
  pic2: NodeSpec;
  subject: NodeSpec;
  hero?: NodeSpec;
  heroDoes?: ActionWord;
  heroSays?: string;
  bouncer?: NodeSpec;
  bouncerSays?: string;
  /** Paths start inside the list of `scene`. */
  finale: Track[];
  finaleSound: Sound;
  punchline?: Punchline;
  mark: Place;
  scene: NodeSpec[];
}

/** A whole level in which one line is missing. */
export function missingLine(sketch: Sketch) {
  const { title, line, color, leeway, near, tool, paper, finale, mark, scene, ...fields } = sketch;
  const drawing = node('drawing', {}, part(ClipPlayer, { clips: [clip('finale', { tracks: finale })] }), ...scene);
  const pen = penFor(sketch, () => partOf(prefab.spec, vantu_kel_level763));
  const own = { ...fields, finale: drawing, shanAudio: sound('magic') };
  const prefab: ReturnType<typeof level> = level(vantu_kel_level763, title, own, drawing, pen, rightMark(mark));
  return prefab;
}

/** Runs to and fro across the whole picture. */
export const scribble = () => [stroke([-220, 220], [200, 140], [-200, -40], [220, -120], [-180, -300])];
