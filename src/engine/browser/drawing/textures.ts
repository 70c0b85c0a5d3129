import { CanvasSource, Texture } from 'pixi.js';
import { rebatch } from './renderer';

/** A texture that several nodes may share. */
export interface Shared {
  readonly texture: Texture;
  /** Pixels per design px. */
  readonly scale: number;
  users: number;
}

/** One user's hold on a texture of a store; the texture counts as used until another one is taken. */
export class Loan {
  private held: Shared | null = null;
  take(next: Shared | null): Texture {
    if (next) next.users++;
    if (this.held) this.held.users--;
    this.held = next;
    return next?.texture ?? Texture.EMPTY;
  }
  /** The held texture: while a new picture loads, the old one stays. */
  get current() {
    return this.held;
  }
}

interface Entry extends Shared {
  lastUsed: number;
}

/** A texture cache: draws each texture once and keeps it while it is in use, and a while longer. */
export class TextureStore {
  private readonly all = new Map<string, Entry[]>();

  constructor(private readonly patience: number) {}

  find(key: string, fits: (scale: number) => boolean): Shared | undefined {
    return this.all.get(key)?.find(entry => fits(entry.scale));
  }

  add(key: string, scale: number, resource: HTMLCanvasElement): Shared {
    const source = new CanvasSource({ resource, autoGenerateMipmaps: true, mipmapFilter: 'nearest' });
    const entry = { texture: new Texture({ source }), scale, users: 0, lastUsed: performance.now() };
    this.all.set(key, [...(this.all.get(key) ?? []), entry]);
    return entry;
  }

  tidy(now: number) {
    for (const [key, entries] of this.all) {
      const kept = entries.filter(entry => {
        if (entry.users) entry.lastUsed = now;
        const stays = now - entry.lastUsed <= this.patience;
        if (!stays) discard(entry);
        return stays;
      });
      kept.length ? this.all.set(key, kept) : this.all.delete(key);
    }
  }
}

function discard({ texture }: Shared) {
  const canvas: HTMLCanvasElement = texture.source.resource;
  texture.destroy(true);
  rebatch.isDue = true;
  // older iPhones count a canvas until it is collected, and hand out blank ones when they have counted too much
  canvas.width = canvas.height = 0;
}

export function newCanvas(width: number, height: number): [HTMLCanvasElement, CanvasRenderingContext2D] {
  const canvas = document.createElement('canvas');
  canvas.width = Math.max(1, Math.ceil(width));
  canvas.height = Math.max(1, Math.ceil(height));
  return [canvas, canvas.getContext('2d')!];
}
