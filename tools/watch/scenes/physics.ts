/*
 * Builds a scene that runs by itself once `Tap` has switched the physics on and begun to add
 * balls. From then on contacts drive it: `Hole`, `Belt` and `Jar` sit on bodies with `reports` set
 * and act when something touches them. Only the balls and the see-saw can move; the other bodies
 * are static.
 */
import {
  Component,
  instantiate,
  Label,
  label,
  type Node,
  node,
  type PartSpec,
  type Place,
  type Point,
  Prefab,
  part,
  shape,
} from '../../../src/engine';
import {
  Body,
  BoxCollider,
  CircleCollider,
  type Collider,
  type Contact,
  Hinge,
  PolygonCollider,
  physics,
  StrokeCollider,
} from '../../../src/engine/physics';

const ink = '#493222';
const ground = part(Body, { kind: 'static' });
const rail = (name: string, ...points: [number, number][]) => {
  // One path serves the drawing and the collider, so that balls roll on the line that is seen.
  const path = points.map(([x, y]) => ({ x, y }));
  return shape(
    name,
    {},
    { form: 'line', points: path, line: ink, lineWidth: 8 },
    part(Body, { kind: 'static' }),
    part(StrokeCollider, { points: path }),
  );
};

const ball = shape(
  'ball',
  { width: 44, height: 44 },
  { form: 'circle', fill: '#FF7F6B', line: ink },
  part(Body),
  part(CircleCollider, { tag: 1 }),
);

/** Lets a ball go every two seconds. */
class Tap extends Component {
  override onLoad() {
    physics.on = true;
    this.every(2, () => this.node.addChild(instantiate(ball)), 12);
  }
}

/** Sends balls on to its partner, with the speed they have. */
class Hole extends Component {
  other: Node | null = null;
  onBeginContact(_contact: Contact, own: Collider, { node, tag }: Collider) {
    const { other } = this;
    if (tag !== 1 || !other) return;
    // The ball keeps its offset from the middle: one that is 20 to the left of the hole comes out
    // 20 to the left of the partner.
    const place = other.toWorld(own.node.fromWorld(node.toWorld()));
    // A body must not be moved inside a contact callback, while the physics step is still under
    // way, so this waits until afterwards.
    this.after(0, () => (node.position = node.parent!.fromWorld(place)));
  }
}

class Belt extends Component {
  onPreSolve(contact: Contact) {
    // The solver then carries what lies on the belt along its surface, while the static body
    // itself stays in place.
    contact.tangentSpeed = 150;
  }
}

/** Counts what lies in it. */
export class Jar extends Component {
  count = 0;
  onBeginContact() {
    // Tags are not looked at, so whatever touches the sensor counts until its contact ends.
    this.show(this.count + 1);
  }
  onEndContact() {
    this.show(this.count - 1);
  }
  /**
   * Both callbacks change the count through here, which keeps the field and the label equal.
   */
  private show(count: number) {
    this.count = count;
    this.node.child('count')!.get(Label)!.text = count;
  }
}

/**
 * Runs down and up the outside, then back along the inside. That leaves walls 20 thick, an open
 * top and 140 between the walls, enough for the sensor of 130.
 */
const cup: Point[] = [
  { x: -90, y: 80 },
  { x: -90, y: -90 },
  { x: 90, y: -90 },
  { x: 90, y: 80 },
  { x: 70, y: 80 },
  { x: 70, y: -70 },
  { x: -70, y: -70 },
  { x: -70, y: 80 },
];
/**
 * The sensor's radius is 20 and that of the drawn circle 55, so a ball is well over the drawing
 * before the contact begins. Being a sensor, it reports balls without pushing them away.
 */
const hole = (name: string, place: Place, ...more: PartSpec[]) =>
  shape(
    name,
    { width: 110, height: 110, ...place },
    { form: 'circle', fill: '#BFE6F7', line: '#5FB8EA', lineWidth: 14 },
    part(Body, { kind: 'static', reports: true }),
    part(CircleCollider, { radius: 20, sensor: true }),
    ...more,
  );
/**
 * Without a `Hole` part it sends nothing back. It has a name because it is needed twice, as a node
 * of the scene and as the hole's partner.
 */
const exit = hole('exit', { x: -290, y: -120 });

/** A ball falls on a drawn line, tips a see-saw, goes through a portal and rides on a belt into a jar. */
export default new Prefab(
  node(
    'physics',
    {},
    node('tap', { x: -300, y: 600 }, part(Tap)),
    rail('line', [-360, 440], [-260, 385], [-150, 345], [-40, 325], [40, 322]),
    shape(
      'see-saw',
      { x: 190, y: 130, width: 270, height: 22 },
      { fill: '#E7C193', line: ink, radius: 11 },
      part(Body),
      part(BoxCollider),
      // above its middle, so that it swings back
      part(Hinge, { at: { x: 0, y: 8 } }),
    ),
    rail('stop', [290, 60], [300, 60]),
    rail('wall', [368, 300], [368, -20]),
    exit,
    hole('hole', { x: 315, y: -90 }, part(Hole, { other: exit })),
    shape(
      'belt',
      { x: -140, y: -330, width: 420, height: 40, angle: -3 },
      { fill: '#8A7A6A', line: ink, radius: 20 },
      part(Body, { kind: 'static', reports: true }),
      part(BoxCollider),
      part(Belt),
    ),
    shape(
      'jar',
      { x: 190, y: -480 },
      { form: 'polygon', points: cup, fill: '#FFFFFF', line: ink },
      ground,
      part(PolygonCollider, { points: cup }),
      node(
        'inside',
        { width: 130, height: 150 },
        part(Body, { kind: 'static', reports: true }),
        part(BoxCollider, { sensor: true }),
        part(Jar),
        label('count', 0, { y: -125 }),
      ),
    ),
  ),
);
