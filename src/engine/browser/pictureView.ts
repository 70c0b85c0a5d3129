/*
 * Shows a node that has a single uncut sprite and no children as one PixiJS sprite, without the
 * containers of a group. The static maker decides whether a node qualifies, and fits repeats the
 * test against the components seen then, so that the view is replaced once the node outgrows it.
 * Each copy compares the node with the values last written and touches only what differs.
 */
import { Sprite as PixiSprite } from 'pixi.js';
import type { Picture } from '../show/picture';
import { Sprite } from '../show/sprite';
import { rgba } from '../tree/color';
import type { Component } from '../tree/component';
import type { Node } from '../tree/node';
import { isPainted } from './painters';
import { pixelsOf } from './pictures';
import { Loan } from './textures';
import { enlarged, View } from './view';

/** A node with a plain picture and nothing else to see: one sprite, so that thousands of them stay cheap. */
export class PictureView extends View<PixiSprite> {
  /**
   * A copy of the list, so that later changes to the node's own list show up in fits.
   */
  private readonly components: readonly Component[];
  private readonly pixels = new Loan();
  private picture: Picture | null = null;
  private sharp = 0;
  private scaleX = 0;
  private scaleY = 0;
  private width = 0;
  private height = 0;
  private anchorX = 0;
  /**
   * With anchorX 0 this matches the PixiJS default of (0, 0), since y is flipped below.
   */
  private anchorY = 1;
  private opacity = 255;
  private color = '#ffffff';

  private constructor(
    node: Node,
    private readonly sprite: Sprite,
  ) {
    super(node, new PixiSprite());
    this.components = [...node.components];
  }

  /** Null when there is more to see. */
  static of(node: Node): PictureView | null {
    const [only, more] = node.components.filter(isPainted);
    if (more || !(only instanceof Sprite) || only.cut !== 'none' || node.children.length) return null;
    return new PictureView(node, only);
  }

  fits() {
    const { node, components } = this;
    if (node.children.length || node.components.length !== components.length || this.sprite.cut !== 'none')
      return false;
    for (let i = 0; i < components.length; i++) if (components[i] !== node.components[i]) return false;
    return true;
  }

  copy(sharp: number) {
    const { node, sprite, display } = this;
    const visible = node.active && sprite.enabled;
    if (visible !== this.visible) display.visible = this.visible = visible;
    if (!visible) return;
    this.copyPlace();
    if (
      node.scaleX !== this.scaleX ||
      node.scaleY !== this.scaleY ||
      node.width !== this.width ||
      node.height !== this.height ||
      sprite.picture !== this.picture ||
      sharp !== this.sharp ||
      this.pixels.isEmpty
    ) {
      this.copySize(sharp);
    }
    if (node.anchorX !== this.anchorX || node.anchorY !== this.anchorY) {
      // An anchorY of 0.25, measured from the bottom, becomes 0.75 from the top.
      display.anchor.set((this.anchorX = node.anchorX), 1 - (this.anchorY = node.anchorY));
    }
    if (node.opacity !== this.opacity || node.color !== this.color) {
      display.tint = this.color = node.color;
      // With no children to spare, both alphas go into one: 51 and 255 give 0.2.
      display.alpha = ((this.opacity = node.opacity) / 255) * (rgba(node.color)[3] / 255);
    }
  }

  override end() {
    // Gives up the hold, so that the store may drop the texture once its other users have gone as
    // well.
    this.pixels.take(null);
    super.end();
  }

  private copySize(sharp: number) {
    const { node, display } = this;
    this.picture = this.sprite.picture;
    this.sharp = sharp;
    const texture = this.pixels.take(pixelsOf(this.picture, node, sharp * enlarged(node)));
    display.texture = texture;
    // Dividing by the texture's size makes the result independent of its resolution: a node 100
    // wide at scale 2 with a texture 400 wide gets 0.5.
    display.scale.set(
      ((this.scaleX = node.scaleX) * (this.width = node.width)) / texture.width,
      ((this.scaleY = node.scaleY) * (this.height = node.height)) / texture.height,
    );
  }
}
