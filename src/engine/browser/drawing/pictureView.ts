/*
 * Shows a node that has nothing but one uncut picture and no children. `PictureView.of` decides
 * whether a node qualifies, and `fits` repeats that test later. In between, `copy` compares plain
 * numbers of the node with those it copied last and touches the PixiJS sprite only where they
 * differ. Values are kept in the node's terms, with y up, and are turned over when they reach the
 * sprite.
 */
import { Sprite as PixiSprite } from 'pixi.js';
import { Sprite } from '../../show/sprite';
import { rgba } from '../../tree/color';
import { DEGREE, type Point } from '../../tree/geometry';
import type { Node } from '../../tree/node';
import { isPainted } from './painters';
import { pixelsOf } from './pictures';
import { Loan } from './textures';
import { enlarged, View } from './view';

/** Sets position, angle and scale directly, without the bookkeeping that PixiJS has for each of them. */
class PlacedSprite extends PixiSprite {
  placeX = 0;
  placeY = 0;
  turn = 0;
  sizeX = 0;
  sizeY = 0;

  override updateLocalTransform() {
    const { localTransform: to, turn, sizeX, sizeY } = this;
    const cos = turn ? Math.cos(turn * DEGREE) : 1;
    const sin = turn ? Math.sin(turn * DEGREE) : 0;
    // Rotation times scale, written for a y axis that points down: the signs of both sine terms
    // and of `ty` are turned, so a positive angle still turns counterclockwise on screen.
    to.a = cos * sizeX;
    to.b = -sin * sizeX;
    to.c = sin * sizeY;
    to.d = cos * sizeY;
    to.tx = this.placeX;
    to.ty = -this.placeY;
  }
}

/** The node's sprite, if that is all the node shows. */
function onlySprite(node: Node): Sprite | null {
  const [only, more] = node.components.filter(isPainted);
  return only instanceof Sprite && !more && only.cut === 'none' && !node.children.length ? only : null;
}

/** A node with a plain picture: one sprite, which looks only at numbers of the node, so that thousands stay cheap. */
export class PictureView extends View<PlacedSprite> {
  private readonly pixels = new Loan();
  private visible = true;
  /**
   * The sharpness of the last finished copy; 0 means that size and texture have to be copied
   * again.
   */
  private sharp = 0;
  private width = 0;
  private height = 0;
  /**
   * These starting values match a new PixiJS sprite: anchor 0 and 0 (y counts from the other end
   * here), white and opaque. Other starting values would make the first `copy` skip a needed
   * update.
   */
  private anchorX = 0;
  private anchorY = 1;
  private opacity = 255;
  private color = '#ffffff';

  private constructor(
    node: Node,
    private readonly sprite: Sprite,
  ) {
    super(node, new PlacedSprite());
  }

  /** Null when the node shows more than a plain picture. */
  static of(node: Node): PictureView | null {
    const sprite = onlySprite(node);
    return sprite && new PictureView(node, sprite);
  }

  fits() {
    return onlySprite(this.node) === this.sprite;
  }

  copy(sharp: number) {
    const { node, display } = this;
    if (node.changes !== this.changes) {
      this.changes = node.changes;
      // A change may have swapped the picture while all the numbers stayed the same, so the size
      // check below must not pass.
      this.sharp = 0;
      display.visible = this.visible = node.active && this.sprite.enabled;
    }
    if (!this.visible) return;
    const width = node.scaleX * node.width;
    const height = node.scaleY * node.height;
    if (width !== this.width || height !== this.height || sharp !== this.sharp) this.copySize(width, height, sharp);
    if (node.x !== display.placeX || node.y !== display.placeY || node.angle !== display.turn) {
      this.place(node, node.angle);
    }
    if (node.anchorX !== this.anchorX || node.anchorY !== this.anchorY) {
      display.anchor.set((this.anchorX = node.anchorX), 1 - (this.anchorY = node.anchorY));
    }
    if (node.opacity !== this.opacity || node.color !== this.color) {
      display.tint = this.color = node.color;
      display.alpha = ((this.opacity = node.opacity) / 255) * (rgba(node.color)[3] / 255);
    }
  }

  override place({ x, y }: Point, angle: number) {
    const { display } = this;
    display.placeX = x;
    display.placeY = y;
    display.turn = angle;
    // The fields above are plain numbers that PixiJS doesn't watch; without this call it would
    // keep the old transform.
    display._onUpdate();
  }

  override end() {
    this.pixels.take(null);
    super.end();
  }

  private copySize(width: number, height: number, sharp: number) {
    const { node, display } = this;
    const { picture } = this.sprite;
    const pixels = pixelsOf(picture, node, sharp * enlarged(node));
    // While a new picture loads, the current texture stays on show; without a picture it is let
    // go.
    const texture = this.pixels.take(pixels ?? (picture && this.pixels.current));
    display.texture = texture;
    // Scale per texture unit: a node 100 wide with `scaleX` 2 and a texture 400 wide gives 0.5.
    // The texture has to be set first.
    display.sizeX = (this.width = width) / texture.width;
    display.sizeY = (this.height = height) / texture.height;
    display._onUpdate();
    // a picture that is still loading is asked for again
    this.sharp = pixels || !picture ? sharp : 0;
  }
}
