/*
 * Shows a picture either whole, as a sprite, or cut, as a mesh of triangles with the same texture.
 * `copy` first brings the texture and the whole sprite up to date, then rebuilds the cut if its
 * values or the size have changed. That order matters, as the mesh takes its texture from the
 * sprite.
 */
import { Container, Mesh, MeshGeometry, Sprite as PixiSprite } from 'pixi.js';
import { cutOutline, type Sprite } from '../../show/sprite';
import { type Painter, Watch } from './painters';
import { pixelsOf } from './pictures';
import { Loan } from './textures';

/** The most corners that a cut picture has: the centre, four corners and two ends. */
const CORNERS = 7;
/**
 * Triangles that all start at corner 0: 0 1 2, then 0 2 3, up to 0 5 6.
 */
const FAN = Array.from({ length: CORNERS - 2 }, (_, i) => [0, i + 1, i + 2]).flat();

/** A picture on a node that has more than a picture, or shows only a share of it. */
export class SpritePainter implements Painter {
  readonly display = new Container();
  private readonly whole = this.display.addChild(new PixiSprite());
  private part: Mesh<MeshGeometry> | null = null;
  private readonly pixels = new Loan();
  private isWaiting = false;
  private readonly size = new Watch();
  private readonly cut = new Watch();

  constructor(private readonly sprite: Sprite) {}

  copy(sharp: number) {
    const { picture, node, cut, share, from } = this.sprite;
    const { x, y, width, height } = node.rect;
    // `changed` comes first because it must record the new values even while a picture is awaited.
    if (this.size.changed(picture, x, y, width, height, sharp) || this.isWaiting) {
      const pixels = pixelsOf(picture, node, sharp);
      this.isWaiting = !pixels && !!picture;
      this.whole.texture = this.pixels.take(pixels ?? (picture && this.pixels.current));
      this.whole.position.set(x, -y - height);
      this.whole.setSize(width, height);
      // Stores an empty row, so that the next check reports a change and the mesh follows the new
      // size or texture.
      this.cut.changed();
    }
    if (!this.cut.changed(cut, share, from)) return;
    this.whole.visible = cut === 'none';
    if (this.part) this.part.visible = !this.whole.visible;
    if (cut !== 'none') this.cutOut();
  }

  end() {
    this.pixels.take(null);
    this.part?.geometry.destroy(true);
  }

  private cutOut() {
    const { x, y, width, height } = this.sprite.node.rect;
    const corners = cutOutline(this.sprite);
    // Missing corners repeat the last one, which makes triangles without area. With five corners,
    // places 5 and 6 repeat corner 4, so the index list fits every cut. There must be at least one
    // corner.
    const all = Array.from({ length: CORNERS }, (_, i) => corners[i] ?? corners.at(-1)!);
    const positions = new Float32Array(all.flatMap(p => [x + p.x * width, -y - p.y * height]));
    // Corners count from the bottom, texture coordinates from the top.
    const uvs = new Float32Array(all.flatMap(p => [p.x, 1 - p.y]));
    if (!this.part) {
      const geometry = new MeshGeometry({ positions, uvs, indices: new Uint32Array(FAN) });
      this.part = this.display.addChild(new Mesh({ geometry }));
    }
    this.part.texture = this.whole.texture;
    this.part.geometry.positions = positions;
    this.part.geometry.uvs = uvs;
  }
}
