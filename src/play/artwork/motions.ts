import {
  backOut,
  Component,
  type NodeSpec,
  type Picture,
  type Place,
  type Point,
  part,
  picture,
  smooth,
  tween,
} from '#engine';

// What the layers of a finished picture do. List one inside the layer that it moves; `swaying`, `breathing` and
// `FloatEffect` of the scenery work there too.

/** A motion that begins a while after its node is first shown. */
abstract class Cue extends Component {
  delay = 0;
  seconds = 1;

  protected begin() {
    return tween(this.node).wait(this.delay);
  }
}

class Entrance extends Cue {
  override onLoad() {
    const { scaleX, scaleY } = this.node;
    this.node.scale = 0;
    this.begin().to(this.seconds, { scaleX, scaleY }, backOut);
  }
}

class Exit extends Cue {
  override onLoad() {
    this.begin().hide();
  }
}

class Journey extends Cue {
  by: Point = { x: 0, y: 0 };

  override onLoad() {
    this.begin().by(this.seconds, this.by, smooth);
  }
}

class Hops extends Cue {
  height = 0;
  /** Degrees that it turns in each hop. */
  turn = 0;

  override onLoad() {
    const { seconds, height, turn, delay } = this;
    tween(this.node).forever(round =>
      round.wait(delay).together(
        hop => hop.jump(seconds, { x: 0, y: 0 }, height),
        hop => hop.by(seconds, { angle: turn }, smooth),
      ),
    );
  }
}

class Flapping extends Cue {
  override onLoad() {
    const half = this.seconds / 2;
    tween(this.node).forever(beat => beat.to(half, { scaleX: 0.45 }, smooth).to(half, { scaleX: 1 }, smooth));
  }
}

/** The layer is missing from the picture at rest and pops up in the living one; with 0 `seconds` it is just there. */
export const appears = (delay = 0, seconds = 0.3) => part(Entrance, { delay, seconds });
export const appearsLater = (layer: NodeSpec) => layer.parts.some(piece => piece.type === Entrance);
export const vanishes = (delay = 0) => part(Exit, { delay });
/** A picture that another takes the place of as soon as the layers move. */
export const changing = (name: string, before: Picture, after: Picture, place: Place) => [
  picture(name, before, place, vanishes()),
  picture(`${name} after`, after, place, appears(0, 0)),
];
export const travels = (x: number, y: number, seconds: number, delay = 0) =>
  part(Journey, { by: { x, y }, seconds, delay });
/** `delay` is the rest before each hop. */
export const hops = (height: number, { seconds = 0.45, delay = 0.1, turn = 0 } = {}) =>
  part(Hops, { height, seconds, delay, turn });
export const flaps = (seconds = 0.45) => part(Flapping, { seconds });
