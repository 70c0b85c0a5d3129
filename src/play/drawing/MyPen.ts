import { box, type Component, Drawing, type Node, needs, type Point, point, type Touch, tween } from '#engine';
import { trackFinger } from '../gestures/gesture';
import { dotsAlong, edgesAlong, lengthOf, strokeLine } from '../polygons/polyline';
import { MyPoint } from './MyPoint';
import { Pen } from './Pen';

/** The pen's verdicts. */
export const ACCEPTED = 9;
const REFUSED = 1;
/** The stroke lies right, but is only a part of the line. */
export const UNFINISHED = 2;
/** The stroke reaches no point of the line. */
export const ELSEWHERE = 3;

/** The least way between two points of a stroke. */
const STEP = 8;
/** A shorter stroke is a slip of the finger, and gets no verdict. */
const SHORTEST = 60;
/** A stroke of more than so many model lines, plus the way out to the leeway and back, is a scribble. */
const LONGEST = 3;
const REFUSALS_BEFORE_GUIDE = 2;
const GUIDE_GAP = 26;
/** Seconds for each part of a line that a tool draws by itself. */
const SQUIRT = 0.08;

type Line = readonly Point[];

const distanceTo = (line: Line, p: Point) =>
  Math.min(...edgesAlong(line).map(([from, to]) => point.toLine(p, from, to)));

export interface PenJudge extends Component {
  /** The pen puts it on the middle of a refused stroke. */
  wrongNode: Node;
  /** Gets the verdict; the first argument means nothing. */
  onBtn(event: unknown, answer: number): void;
}

/** Draws one stroke at a time, and judges it against the model line through the `MyPoint`s among its children. */
export class MyPen extends Pen {
  /** Its `onBtn` gets the verdict on each stroke. */
  level!: PenJudge;
  ink = needs(Drawing);
  /** Dots the model line for a player who keeps missing it. */
  guide = needs(Drawing);
  /** Follows the finger. */
  pencil!: Node;
  /** Lies in the scene while nobody draws. */
  lying?: Node | null;
  /** A stroke begins where the finger first comes to this. */
  paper?: Node | null;
  /** How far the stroke may stray from the model line. */
  leeway = 70;
  /** How near the stroke must come to every point of the model line. */
  near = 45;
  private model: Line = [];
  private stroke: Point[] = [];
  private refusals = 0;
  private isAccepted = false;
  /** The stroke began on the tool that lies in the scene. */
  private isFetched = false;

  override onLoad() {
    const points = this.node.children.flatMap(child => child.get(MyPoint) ?? []);
    this.model = points.sort((a, b) => a.pointTag - b.pointTag).map(({ node }) => node.position);
    trackFinger(
      this,
      this.node,
      { when: () => !this.isAccepted },
      { start: touch => this.begin(touch), move: touch => this.extend(touch), lift: () => this.judge() },
    );
  }

  private begin(touch: Touch) {
    const { ink, pencil, lying } = this;
    ink.node.stopTweens();
    ink.node.opacity = 255;
    ink.clear();
    this.isFetched = !!lying && box.holds(lying.rect, lying.fromWorld(touch.point));
    this.takePencil(true);
    pencil.position = this.node.fromWorld(touch.point);
    this.stroke = [pencil.position];
  }

  private extend(touch: Touch) {
    const from = this.stroke.at(-1)!;
    const to = this.node.fromWorld(touch.point);
    this.pencil.position = to;
    if (point.distance(from, to) < STEP) return;
    if (this.stroke.length === 1 && !this.isOnPaper(from)) {
      this.stroke = [to];
      return;
    }
    this.stroke.push(to);
    strokeLine(this.ink, from, to);
  }

  private takePencil(isTaken: boolean) {
    this.pencil.active = isTaken;
    if (this.lying) this.lying.active = !isTaken;
  }

  private isOnPaper(at: Point) {
    const { node, paper } = this;
    return !paper || box.holds(paper.rect, paper.fromWorld(node.toWorld(at)));
  }

  private judge() {
    this.isAccepted = !this.isSlip() && this.followsModel();
    if (!this.isAccepted && this.isFetched && this.isOnPaper(this.pencil.position)) return this.drawByItself();
    this.finish();
  }

  /** Whoever has brought the tool to the paper need not know the line. */
  private drawByItself() {
    const { ink, model, pencil } = this;
    this.isAccepted = true;
    this.stroke = [...model];
    ink.clear();
    for (const [i, to] of model.entries())
      this.after(i * SQUIRT, () => {
        if (i) strokeLine(ink, model[i - 1]!, to);
        pencil.position = to;
      });
    this.after(model.length * SQUIRT, () => this.finish());
  }

  private finish() {
    this.takePencil(false);
    if (this.isSlip()) return this.ink.clear();
    tween(this.ink.node).to(this.isAccepted ? 0.5 : 0.3, { opacity: 0 });
    if (this.isAccepted) this.guide.clear();
    else this.refuse();
    this.level.onBtn(null, this.isAccepted ? ACCEPTED : this.refusal());
  }

  private refuse() {
    this.level.wrongNode.position = box.centre(box.around(this.stroke));
    if (++this.refusals === REFUSALS_BEFORE_GUIDE) this.showGuide();
  }

  private isSlip() {
    return lengthOf(edgesAlong(this.stroke)) < SHORTEST;
  }

  private refusal() {
    const isNear = this.stroke.map(p => distanceTo(this.model, p) <= this.leeway);
    const reached = this.model.filter(p => this.reaches(p)).length;
    if (!isNear.includes(true) || !reached) return ELSEWHERE;
    return isNear.includes(false) || reached === this.model.length ? REFUSED : UNFINISHED;
  }

  private reaches(p: Point) {
    return distanceTo(this.stroke, p) <= this.near;
  }

  private followsModel() {
    const { stroke, model } = this;
    return (
      lengthOf(edgesAlong(stroke)) <= LONGEST * lengthOf(edgesAlong(model)) + 2 * this.leeway &&
      model.every(p => this.reaches(p)) &&
      stroke.every(p => distanceTo(model, p) <= this.leeway)
    );
  }

  private showGuide() {
    for (const { x, y } of [...dotsAlong(edgesAlong(this.model), GUIDE_GAP), this.model.at(-1)!]) {
      this.guide.circle(x, y, 7);
      this.guide.fill();
      this.guide.stroke();
    }
  }
}
