import { type Color, Component, label, type Node, type NodeSpec, node, type PartSpec, part, shape } from '#engine';
import { listen } from '#gestures';
import { Friend } from '#puppet';
import { ink, leaf, sky, white } from '#scenery';

const KEY = { width: 150, height: 90 };
const DEPTH = 10;
const CHOSEN: Color = '#FFFF28';

/** A key that names a suspect. A touch on the suspect presses it too. */
export class Answer extends Component {
  face!: Node;
  /** The touch area over the suspect; its touches bubble up to the key. */
  area!: Node;
  suspect!: Node;
  /** What speaks against this answer. */
  why?: string;

  override onLoad() {
    const press = { start: () => void (this.face.y = -DEPTH), lift: () => void (this.face.y = 0) };
    for (const each of [this.node, this.area]) listen(this, each, press);
  }

  /** The suspect has been named wrongly. */
  protest() {
    this.suspect.get(Friend)?.refuse('cross');
  }

  tint() {
    this.face.child(0)!.color = CHOSEN;
  }
}

export interface AnswerPlace {
  /** Of the key; it stands below its suspect. */
  y?: number;
  /** How far above the key the suspect takes touches, and from where on. */
  reach?: number;
  from?: number;
  /** What speaks against the wrong answers, by their signs. */
  why?: Record<string, string>;
}

const keyFace = (name: string, fill: Color, active = true) =>
  shape(name, { ...KEY, active }, { fill, line: ink, radius: 30 });

function key(
  name: string,
  sign: string,
  suspect: NodeSpec,
  place: AnswerPlace,
  looks: NodeSpec[],
  ...more: PartSpec[]
) {
  const { y = -415, reach = 560, from = -KEY.height / 2, why } = place;
  const face = node('face', {}, ...looks, label('sign', sign, {}, { size: 54 }));
  const area = node('area', { y: from, width: 200, height: reach - from, anchorY: 0 });
  const edge = shape('edge', { ...KEY, y: -DEPTH }, { fill: ink, radius: 30 });
  return node(
    name,
    { x: suspect.props.x ?? 0, y, ...KEY },
    part(Answer, { face, area, suspect, why: why?.[sign] }),
    ...more,
    area,
    edge,
    face,
  );
}

/** An option of a `QuestionLevel`, which tells the right one by its name. */
export const option = (name: string, sign: string, suspect: NodeSpec, place: AnswerPlace = {}) =>
  key(name, sign, suspect, place, [keyFace('plain', white)]);

/** The parent of options that are named by their letters. */
export const lettered = (suspects: Record<string, NodeSpec>, place: AnswerPlace) =>
  node('options', {}, ...Object.entries(suspects).map(([letter, suspect]) => option(letter, letter, suspect, place)));

/** A button of a `ButtonLevel`. Only the right one has the faces "imgBlue" and "imgGreen". */
export function answerButton(sign: string, suspect: NodeSpec, isRight: boolean, place: AnswerPlace, click: PartSpec) {
  const looks = isRight ? [keyFace('imgBlue', sky), keyFace('imgGreen', leaf, false)] : [keyFace('plain', sky)];
  return key(sign, sign, suspect, place, looks, click);
}
