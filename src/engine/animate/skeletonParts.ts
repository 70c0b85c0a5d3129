import { Sprite } from '../show/sprite';
import { type Color, multiplyColors } from '../tree/color';
import type { Node } from '../tree/node';
import { instantiate, node } from '../tree/scene';
import type { PartValues, Skeletal } from './skeletonData';

export type Value = PartValues[keyof PartValues] | null;

/** One value of a part, as animations change it. */
export class PartValue {
  now: Value;

  constructor(
    private readonly node: Node,
    private readonly name: keyof PartValues,
    /** The rest value, which shows while no animation changes it. */
    public rest: Value = name === 'picture' ? (node.get(Sprite)?.picture ?? null) : node[name],
  ) {
    this.now = rest;
  }

  /** The value after an animation's change is applied to it. */
  changed(before: Value, change: Value): Value {
    if (typeof before !== 'number' || typeof change !== 'number' || this.name === 'opacity') return change;
    return this.name === 'scaleX' || this.name === 'scaleY' ? before * change : before + change;
  }

  write() {
    const { node, name, now } = this;
    if (name !== 'picture') (node as unknown as Record<string, Value>)[name] = now;
    else if (node.get(Sprite)) node.get(Sprite)!.picture = now as PartValues['picture'];
  }
}

/** The nodes that a skeleton moves. */
export class Parts {
  readonly root: Node;
  private readonly byName = new Map<string, Node>();
  private readonly values = new Map<string, PartValue>();
  private readonly colors = new Map<Node, Color>();

  constructor(display: Node, { parts }: Skeletal) {
    // behind what the scene itself has put on the display, and after it in the child list
    this.root = instantiate(node('parts', { zIndex: -1 }, ...parts));
    this.root.built = true;
    for (const part of this.root.all()) {
      if (!this.byName.has(part.name)) this.byName.set(part.name, part);
      this.colors.set(part, part.color);
    }
    display.addChild(this.root);
  }

  get(name: string) {
    return this.byName.get(name);
  }

  value(part: string, name: keyof PartValues): PartValue {
    const key = `${part}.${name}`;
    let value = this.values.get(key);
    if (!value) this.values.set(key, (value = new PartValue(this.byName.get(part)!, name)));
    return value;
  }

  /** Resets all values to rest, then applies `change`. */
  pose(change: () => void) {
    for (const value of this.values.values()) value.now = value.rest;
    change();
    for (const value of this.values.values()) value.write();
  }

  tint(color: Color) {
    for (const [part, own] of this.colors) part.color = multiplyColors(own, color);
  }
}
