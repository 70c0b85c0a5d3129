import { Container, Graphics, Matrix, RenderContainer, RenderTexture, Sprite, STENCIL_MODES, Texture } from 'pixi.js';
import { Drawing, type Drawn } from '../../show/drawing';
import type { Mask } from '../../show/mask';
import { type Box, box } from '../../tree/geometry';
import { areaOf, drawOn } from './figures';
import { Watch } from './painters';
import { renderer, repaint } from './renderer';

/** Room for the next figures, so that a growing wipe seldom needs a bigger texture. */
const MARGIN = 50;
/** The longest side of a texture in pixels. */
const MOST = 4096;
/** So many device pixels per px make edges look smooth; a smoothed texture takes five times the memory. */
const SHARP = 2;
/** So many figures go into the stencil, which takes no memory but draws all of them in each picture. */
const FEW = 8;
/** Farther than any scene reaches. */
const FAR = 1e4;

/** A drawing on a texture. Each figure is drawn once, so thousands of them cost nothing. */
class Stamps {
  readonly sprite = new Sprite(Texture.EMPTY);
  private area: Box = { x: 0, y: 0, width: 0, height: 0 };
  private scale = 1;
  private seen: readonly Drawn[] = [];
  private count = 0;

  copy({ drawn, node }: Drawing, sharp: number) {
    const begins = drawn !== this.seen;
    if (!begins && drawn.length === this.count) return;
    if (begins) this.count = 0;
    this.seen = drawn;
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
    this.sprite.destroy();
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
      antialias: devicePixelRatio < SHARP,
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

/** Takes all that is drawn after it out of the stencil again. */
function erase() {
  const { renderTarget, stencil } = renderer;
  const { stencilMode, stencilReference } = renderTarget.getGpuRenderTarget(renderTarget.renderTarget);
  // when the mask ends, PixiJS draws it once more and takes everything out itself
  if (stencilMode !== STENCIL_MODES.RENDERING_MASK_ADD) return;
  stencil.setStencilMode(STENCIL_MODES.RENDERING_MASK_REMOVE, stencilReference + 1);
}

const everything = () => new Graphics().rect(-FAR, -FAR, 2 * FAR, 2 * FAR).fill('#ffffff');

/** A few figures, drawn anew whenever one is added. */
class Stencil {
  readonly display = new Container();
  private readonly figures = new Graphics();
  private readonly look = new Watch();

  constructor(inverted: boolean) {
    // PixiJS can invert a stencil, but not inside another mask
    if (inverted) this.display.addChild(everything(), new RenderContainer(erase));
    this.display.addChild(this.figures);
  }

  /** Stretches the figures: their unit square fills the box. */
  copy(drawn: readonly Drawn[], { x, y, width, height }: Box) {
    this.figures.position.set(x, -y);
    this.figures.scale.set(width, height);
    if (!this.look.changed(drawn, drawn.length)) return;
    this.figures.clear();
    for (const each of drawn) drawOn(this.figures, each, '#ffffff');
  }

  end() {
    this.display.destroy({ children: true });
  }
}

const UNIT: Box = { x: 0, y: 0, width: 1, height: 1 };
const square: Drawn = { kind: 'fill', figures: [{ form: 'box', ...UNIT, radius: 0 }], color: '#ffffff', lineWidth: 0 };
const rectangle = [square];

/** Masks a node's children: a rectangle or a few figures with the stencil, more figures with a texture. */
export class MaskView {
  private kind = 'off';
  private stencil: Stencil | null = null;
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
    const areMany = !!drawing && drawing.drawn.length > FEW;
    const kind = enabled ? `${areMany ? 'stamps' : 'stencil'}${inverted ? ', inverted' : ''}` : 'off';
    if (kind !== this.kind) this.change(kind, areMany, inverted);
    if (drawing) this.stamps?.copy(drawing, sharp);
    this.stencil?.copy(drawing?.drawn ?? rectangle, drawing ? UNIT : node.rect);
  }

  end() {
    this.inside.mask = null;
    this.stamps?.end();
    this.stencil?.end();
    this.stamps = this.stencil = null;
  }

  private change(kind: string, areMany: boolean, inverted: boolean) {
    this.end();
    this.kind = kind;
    if (kind === 'off') return;
    if (areMany) this.stamps = new Stamps();
    else this.stencil = new Stencil(inverted);
    const mask = this.display.addChild(this.stamps?.sprite ?? this.stencil!.display);
    this.inside.setMask({ mask, inverse: areMany && inverted, channel: 'alpha' });
  }
}
