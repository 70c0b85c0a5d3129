import {
  backOut,
  bus,
  type Color,
  Component,
  label,
  type Node,
  type NodeSpec,
  node,
  type PartSpec,
  type Place,
  part,
  shape,
  tween,
} from '#engine';
import { Shrinks } from '../../frame/fit/Shrinks';
import { ink, white } from './palette';
import { paragraph } from './paragraph';

/** A bubble's tail, for its lower edge; `lean` moves the tip sideways. The fill covers the bubble's outline. */
export function bubbleTail(name: string, place: Place, lean: number, fill: Color = white) {
  const corners = [
    { x: -24, y: 4 },
    { x: lean, y: -50 },
    { x: 24, y: 4 },
  ];
  return node(
    name,
    place,
    shape('inside', {}, { form: 'polygon', points: corners, fill }),
    shape('edge', {}, { form: 'line', points: corners, line: ink }),
  );
}

/** On which side of a bubble its speaker is. */
type Side = 'above' | 'below' | 'left' | 'right';

const tailPlace = (side: Side, width: number, height: number) =>
  ({
    above: { x: 0, y: height / 2 - 4, angle: 180, scale: 0.8 },
    below: { x: 0, y: -height / 2 },
    left: { x: 4 - width / 2, angle: -90, scale: 0.8 },
    right: { x: width / 2 - 4, angle: 90, scale: 0.8 },
  })[side];

interface Tail {
  /** From the middle, to the right. */
  tail?: number;
  /** Moves the tip sideways. */
  lean?: number;
  speaker?: Side;
}

/** A speech bubble that stands still. */
export function saying(
  name: string,
  place: Place,
  { tail = 0, lean = 0, speaker = 'below' }: Tail,
  ...inside: (NodeSpec | PartSpec)[]
) {
  const { width = 300, height = 130, ...rest } = place;
  const at = tailPlace(speaker, width, height);
  return node(
    name,
    rest,
    shape('bubble', { width, height }, { fill: white, line: ink, radius: 50 }),
    bubbleTail('tail', { ...at, x: at.x + tail }, lean),
    ...inside,
  );
}

/** The words on a bubble or sign, which get smaller where they are longer than their room. */
export const oneLine = (words: string, room: number, size: number): NodeSpec =>
  label('words', words, {}, { size }, part(Shrinks, { room }));

/** A bubble with a few words, out of sight until `speakUp`. Its tail points at the speaker. */
export function remark(name: string, words: string, place: Place & { width: number; height: number }, speaker: Side) {
  const { width, height } = place;
  return shape(
    name,
    { ...place, active: false },
    { fill: white, line: ink, radius: 40 },
    bubbleTail('tail', tailPlace(speaker, width, height), 0),
    paragraph('words', words, { width: width - 44, height: height - 16 }, { size: 34 }),
  );
}

/** Seconds after which a touch or the win ends words. Younger ones have not been seen, or belong to it. */
const GLANCE = 0.7;

/** Somebody speaks on the stage, until others do or the player goes on. */
class Speaking extends Component {
  private age = 0;

  override onLoad() {
    const makeWay = (age: number) => () => this.age > age && hush(this.node);
    bus.on('words-said', makeWay(0), this);
    bus.on('level-touched', makeWay(GLANCE), this);
    bus.on('level-won', makeWay(GLANCE), this);
  }

  begin() {
    bus.emit('words-said');
    this.age = 0;
  }

  override update(seconds: number) {
    this.age += seconds;
  }
}

/** Takes remarks away before their time. */
export function hush(...remarks: Node[]) {
  for (const bubble of remarks) {
    bubble.stopTweens();
    bubble.active = false;
  }
}

/** Shows a `remark`, or other words, for as long as it takes to read them. New words, the next touch and the win end it. */
export function speakUp(bubble: Node, seconds = 2.2) {
  (bubble.get(Speaking) ?? bubble.addComponent(Speaking)).begin();
  bubble.stopTweens();
  tween(bubble).set({ scale: 0.5 }).show().to(0.25, { scale: 1 }, backOut).wait(seconds).to(0.15, { scale: 0 }).hide();
}
