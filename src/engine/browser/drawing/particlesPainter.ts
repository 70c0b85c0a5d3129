/*
 * Draws sparks as tinted sprites that share one texture. Each `copy` sets the container against
 * the node's own transform, then works out every spark anew from its launch values and its age in
 * frames. No position is carried over between calls, so a sprite may serve a different spark each
 * time.
 */
import { Container, Matrix, Sprite as PixiSprite } from 'pixi.js';
import type { Particles, Spark } from '../../particles/particles';
import { FRAME } from '../../time/time';
import { type Rgba, rgba } from '../../tree/color';
import { DEGREE, matrix } from '../../tree/geometry';
import type { Painter } from './painters';
import { pixelsOf } from './pictures';
import { Loan } from './textures';

/** The distance covered against air drag after some seconds, per unit of speed and per unit of gravity. */
function wayThroughAir(drag: number, seconds: number): [bySpeed: number, byPull: number] {
  // Without drag the formulas below would divide by zero. After one second this gives 1 and 0.5; a
  // drag of 1 gives about 0.63 and 0.37.
  if (!drag) return [seconds, (seconds * seconds) / 2];
  const bySpeed = (1 - Math.exp(-drag * seconds)) / drag;
  return [bySpeed, (seconds - bySpeed) / drag];
}

/** Draws particles; each one's position is computed from its launch values and its age. */
export class ParticlesPainter implements Painter {
  readonly display = new Container();
  private readonly sprites: PixiSprite[] = [];
  private readonly pixels = new Loan();

  constructor(private readonly particles: Particles) {}

  copy(sharp: number) {
    const { picture, sparks, node, size, endSize, startColor, endColor, colors } = this.particles;
    // The larger of both sizes, so that one texture stays sharp for a spark's whole life.
    const side = Math.max(size, endSize);
    const texture = this.pixels.take(pixelsOf(picture, { width: side, height: side }, sharp));
    // they stay where they are when the node moves on
    const { a, b, c, d, x, y } = matrix.back(matrix.of(node));
    this.display.setFromMatrix(new Matrix(a, -b, -c, d, x, -y));
    const end = rgba(endColor);
    const starts = (colors.length ? colors : [startColor]).map(rgba);
    for (const [i, spark] of sparks.entries()) {
      const sprite = (this.sprites[i] ??= this.display.addChild(new PixiSprite({ anchor: 0.5 })));
      // `chance` has to stay below 1: with three colours 0.5 picks index 1, but 1 would point past
      // the end.
      const start = starts[Math.floor(spark.chance * starts.length)]!;
      sprite.texture = texture;
      // With a list of colours a spark keeps its own red, green and blue, and only its opacity
      // moves towards the end colour.
      this.place(sprite, spark, start, colors.length ? [start[0], start[1], start[2], end[3]] : end);
    }
    for (let i = sparks.length; i < this.sprites.length; i++) this.sprites[i]!.visible = false;
  }

  end() {
    this.pixels.take(null);
  }

  private place(sprite: PixiSprite, spark: Spark, start: Rgba, end: Rgba) {
    const { frame, gravity, drag, size, endSize, flutters } = this.particles;
    const seconds = (frame - spark.born) * FRAME;
    const share = seconds / spark.lasts;
    sprite.visible = share < 1;
    if (!sprite.visible) return;
    const [bySpeed, byPull] = wayThroughAir(drag, seconds);
    sprite.position.set(spark.x + spark.speedX * bySpeed, gravity * byPull - spark.speedY * bySpeed - spark.y);
    sprite.rotation = -(spark.turn + spark.spin * seconds) * DEGREE;
    const side = (size + (endSize - size) * share) * spark.scale;
    // A fluttering spark's height follows a cosine, two rounds a second; `chance` shifts the phase
    // so that sparks don't flutter in step.
    sprite.setSize(side, flutters ? side * Math.cos((spark.chance + seconds * 2) * 2 * Math.PI) : side);
    // most of the change comes late, so that they are seen before they fade
    const mixed = (i: 0 | 1 | 2 | 3) => start[i] + (end[i] - start[i]) * share * share;
    // The bit operators drop the fractions of the mixed channels. Halfway through its life a spark
    // has made a quarter of the change.
    sprite.tint = (mixed(0) << 16) | (mixed(1) << 8) | mixed(2);
    sprite.alpha = mixed(3) / 255;
  }
}
