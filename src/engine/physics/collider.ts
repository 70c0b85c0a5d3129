import { Circle, type Fixture, type FixtureOpt, Polygon, type Shape, type Body as Solid } from 'planck';
import { Component } from '../tree/component';
import type { Point } from '../tree/geometry';
import { isRunning } from '../tree/life';
import type { Body } from './body';
import { partFromAll } from './contacts';
import { type Piece, thickness } from './pieces';
import { METRE } from './units';

const bits = new Map<string, number>();

/** Groups become bits for the solver, in the order in which they come up. */
function bitOf(group: string): number {
  if (!bits.has(group)) bits.set(group, 1 << bits.size);
  return bits.get(group)!;
}

/** In metres. The solver would turn anything thinner, such as a node that starts to pop up, into a big box. */
const THINNEST = 0.1 / METRE;

/** A shape of the `Body` on the same node; it scales with the node. Changes apply from the next step on. */
export abstract class Collider extends Component {
  static override readonly copiesAll = true;
  /** A tag by which a level's rules recognise this collider. */
  tag = 0;
  density = 1;
  friction = 0.2;
  bounce = 0;
  /** Reports contacts, but pushes nothing. */
  sensor = false;
  /** From the anchor of its node. */
  offset: Point = { x: 0, y: 0 };
  /** The groups of nodes that it passes through. */
  ignores: string[] = [];
  private owner: Body | null = null;
  private fixtures: Fixture[] = [];
  /** The fields as the solver has them. */
  private built: this | null = null;

  /** Discs and convex polygons in the space of its node. */
  abstract pieces(): Piece[];

  /** What a ray can cross. */
  outlines(): Piece[] {
    return this.pieces();
  }

  /** Whether the fields still match what the solver has; subclasses compare their own fields too. */
  protected isLike(was: this): boolean {
    return (
      this.density === was.density &&
      this.friction === was.friction &&
      this.bounce === was.bounce &&
      this.sensor === was.sensor &&
      this.ignores === was.ignores &&
      this.offset.x === was.offset.x &&
      this.offset.y === was.offset.y
    );
  }

  get body(): Body | null {
    return this.owner;
  }

  override onDisable() {
    this.leave();
  }

  /** Rebuilds the collider's fixtures if it is new on the body or has changed; returns whether it did. */
  fit(owner: Body, solid: Solid, scaleX: number, scaleY: number, anew: boolean): boolean {
    const { built } = this;
    const runs = isRunning(this);
    if (built ? runs && !anew && this.isLike(built) : !runs) return false;
    this.takeApart();
    this.owner = owner;
    if (runs) this.build(solid, scaleX, scaleY);
    return true;
  }

  /** Removes the collider from the world, permanently or until its node is shown again. */
  leave() {
    const solid = this.fixtures[0]?.getBody();
    // a handler may switch it off inside the step
    solid?.getWorld().queueUpdate(() => {
      this.takeApart();
      partFromAll(this);
    });
  }

  /** The shapes for the solver, in metres. */
  protected shapes(toSolid: (p: Point) => Point, scale: number, _solid: Solid): Shape[] {
    return this.pieces().flatMap(piece => {
      if (!Array.isArray(piece)) return new Circle(toSolid(piece), piece.radius * scale);
      const corners = piece.map(toSolid);
      return thickness(corners) < THINNEST ? [] : new Polygon(corners);
    });
  }

  /** Lets a single shape have another collision filter than the collider as a whole. */
  protected filterOf(_shape: Shape): FixtureOpt {
    return {};
  }

  private build(solid: Solid, scaleX: number, scaleY: number) {
    const { friction, bounce, sensor, offset } = this;
    this.built = { ...this, offset: { ...offset } };
    const toSolid = ({ x, y }: Point) => ({ x: (x * scaleX) / METRE, y: (y * scaleY) / METRE });
    const scale = Math.max(Math.abs(scaleX), Math.abs(scaleY)) / METRE;
    const options = {
      friction,
      restitution: bounce,
      isSensor: sensor,
      userData: this,
      filterCategoryBits: bitOf(this.node.belongsTo),
      filterMaskBits: ~this.ignores.reduce((mask, group) => mask | bitOf(group), 0),
    };
    this.fixtures = this.shapes(toSolid, scale, solid).map(shape => {
      const fixture = solid.createFixture({ shape, ...options, ...this.filterOf(shape) });
      // the mass is summed up once, after all pieces
      fixture.setDensity(this.density);
      return fixture;
    });
  }

  private takeApart() {
    this.built = null;
    for (const fixture of this.fixtures.splice(0)) fixture.getBody()?.destroyFixture(fixture);
  }
}
