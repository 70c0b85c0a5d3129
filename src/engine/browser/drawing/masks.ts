import { type Container, Graphics, Matrix, RenderTexture, Sprite, Texture } from 'pixi.js';
import { Drawing, type Drawn } from '../../show/drawing';
import type { Mask } from '../../show/mask';
import { type Box, box } from '../../tree/geometry';
import { areaOf, drawOn } from './figures';
import { losses, renderer, repaint } from './renderer';

/** Room for the next figures, so that a growing wipe seldom needs a bigger texture. */
const MARGIN = 200;
/** The longest side of a texture in pixels. */
const MOST = 4096;

/** A drawing on a texture. Each figure is drawn once, so thousands of them cost nothing. */
class Stamps {
  readonly sprite = new Sprite(Texture.EMPTY);
  private area: Box = { x: 0, y: 0, width: 0, height: 0 };
  private scale = 1;
  private seen: readonly Drawn[] = [];
  private count = 0;
  private losses = losses;

  copy({ drawn, node }: Drawing, sharp: number) {
    const begins = drawn !== this.seen || losses !== this.losses;
    if (!begins && drawn.length === this.count) return;
    if (begins) this.count = 0;
    this.seen = drawn;
    this.losses = losses;
    const fresh = drawn.slice(this.count);
    this.count = drawn.length;
    const area = areaOf(fresh);
    if (!this.area.width || !box.contains(this.area, area)) {
      const all = [node.rect, this.area, area].filter(part => part.width && part.height).flatMap(box.corners);
      this.enlarge(box.around(all), sharp);
    }
    const figures = new Graphics();
    for (const each of fresh) drawOn(figures, each, '#ffffff');
    this.stamp(figures, begins);
    figures.destroy();
  }

  end() {
    if (this.sprite.texture !== Texture.EMPTY) this.sprite.texture.destroy(true);
  }

  /** Copies what is already drawn to a bigger texture. */
  private enlarge({ x, y, width, height }: Box, sharp: number) {
    this.area = { x: x - MARGIN, y: y - MARGIN, width: width + 2 * MARGIN, height: height + 2 * MARGIN };
    this.scale = Math.min(sharp, MOST / Math.max(this.area.width, this.area.height));
    const before = new Sprite(this.sprite.texture);
    before.position.copyFrom(this.sprite.position);
    before.scale.copyFrom(this.sprite.scale);
    this.sprite.texture = RenderTexture.create({
      width: Math.ceil(this.area.width * this.scale),
      height: Math.ceil(this.area.height * this.scale),
      antialias: true,
    });
    this.sprite.position.set(this.area.x, -this.area.y - this.area.height);
    this.sprite.scale.set(1 / this.scale);
    this.stamp(before, true);
    if (before.texture !== Texture.EMPTY) before.texture.destroy(true);
    before.destroy();
  }

  private stamp(container: Container, clear: boolean) {
    const { scale, sprite } = this;
    const { x, y } = sprite.position;
    container.updateLocalTransform();
    const toTexture = new Matrix(scale, 0, 0, scale, -x * scale, -y * scale);
    const transform = container.localTransform.clone().prepend(toTexture);
    renderer.render({ container, target: sprite.texture, clear, clearColor: [0, 0, 0, 0], transform });
    repaint.isDue = true;
  }
}

/** Masks a node's children: an upright rectangle with the stencil, everything else with a texture. */
export class MaskView {
  private kind = 'off';
  private shape: Container | null = null;
  private stamps: Stamps | null = null;

  constructor(
    readonly mask: Mask,
    /** Holds the mask's own shape. */
    private readonly display: Container,
    private readonly inside: Container,
  ) {}

  copy(sharp: number) {
    const { enabled, inverted, node } = this.mask;
    const drawing = this.mask.shape === 'drawing' ? node.get(Drawing) : null;
    const kind = enabled ? `${drawing ? 'drawing' : 'rectangle'}${inverted ? ', inverted' : ''}` : 'off';
    if (kind !== this.kind) this.change(kind, !!drawing, inverted);
    if (drawing) this.stamps?.copy(drawing, sharp);
    else if (this.shape) {
      const { x, y, width, height } = node.rect;
      this.shape.position.set(x, -y - height);
      this.shape.scale.set(width, height);
    }
  }

  end() {
    this.inside.mask = null;
    this.stamps?.end();
    this.shape?.destroy();
    this.stamps = this.shape = null;
  }

  private change(kind: string, drawn: boolean, inverse: boolean) {
    this.end();
    this.kind = kind;
    if (kind === 'off') return;
    this.stamps = drawn ? new Stamps() : null;
    const plain = () => (inverse ? new Sprite(Texture.WHITE) : new Graphics().rect(0, 0, 1, 1).fill('#ffffff'));
    const mask = this.stamps?.sprite ?? plain();
    this.shape = this.display.addChild(mask);
    this.inside.setMask({ mask, inverse, channel: 'alpha' });
  }
}
