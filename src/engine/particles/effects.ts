/*
 * Holds ready-made settings for the particle emitter and turns them into scene nodes. An effect's
 * name picks its settings, the caller's own are spread over them, and the result becomes a node
 * spec with one emitter. Such a spec can go into a scene, or be instantiated at once under a
 * parent for a single burst.
 */
import type { Color } from '../tree/color';
import type { Point } from '../tree/geometry';
import type { Node } from '../tree/node';
import { type Fields, instantiate, type NodeSpec, node, type Place, part } from '../tree/scene';
import { forms } from './forms';
import { Particles } from './particles';

const party: Color[] = ['#ff7f6b', '#ffcb45', '#8fd14f', '#5fb8ea', '#c68be0', '#ffffff'];

/**
 * Fields left out keep the emitter's defaults. Without `during` all particles are thrown in the
 * first frame, while hearts throws 10 over 0.6 s, one every 0.06 s. A spread of 180 to either side
 * covers all directions.
 */
const effects = {
  confetti: {
    picture: forms.paper,
    amount: 70,
    lasts: 2.4,
    colors: party,
    size: 26,
    endSize: 26,
    speed: 1500,
    spread: 55,
    gravity: 900,
    drag: 2.6,
    spin: 400,
    flutters: true,
  },
  stars: {
    picture: forms.star,
    amount: 16,
    lasts: 0.9,
    startColor: '#ffc531',
    endColor: '#ffdc6e00',
    speed: 420,
    spread: 180,
    gravity: 300,
    drag: 1.5,
    size: 46,
    endSize: 14,
    spin: 260,
  },
  dust: {
    picture: forms.disc,
    amount: 18,
    lasts: 0.7,
    startColor: '#e7d3b4',
    endColor: '#e7d3b400',
    speed: 160,
    spread: 80,
    gravity: 60,
    drag: 2,
    size: 16,
    endSize: 34,
  },
  hearts: {
    picture: forms.heart,
    amount: 10,
    during: 0.6,
    lasts: 1.5,
    startColor: '#ff7f8e',
    endColor: '#ff7f6b00',
    speed: 260,
    spread: 40,
    gravity: -60,
    drag: 1.2,
    size: 30,
    endSize: 52,
  },
  water: {
    picture: forms.drop,
    amount: 36,
    lasts: 0.9,
    startColor: '#6cc4ee',
    endColor: '#bfe6f7aa',
    speed: 560,
    spread: 60,
    gravity: 1500,
    size: 30,
    endSize: 16,
  },
  smoke: {
    picture: forms.disc,
    amount: 24,
    during: 0.3,
    lasts: 1.6,
    startColor: '#d5cdc0cc',
    endColor: '#f1ece400',
    speed: 130,
    spread: 35,
    gravity: -40,
    drag: 0.8,
    size: 34,
    endSize: 90,
  },
} satisfies Record<string, Fields<Particles>>;
/**
 * `satisfies` keeps the literal keys, so a new entry extends this union.
 */
export type Effect = keyof typeof effects;

/** A node with one of the effects; it starts whenever it is shown. Any of its settings can be overridden. */
export const particles = (name: string, effect: Effect, place: Place = {}, look: Fields<Particles> = {}): NodeSpec =>
  node(name, place, part(Particles, { ...effects[effect], ...look }));

/** Plays an effect once at a point in a node's space; the effect removes itself. */
export function burst(parent: Node, effect: Effect, at: Point = { x: 0, y: 0 }, look: Fields<Particles> = {}): Node {
  // `look` comes last and can override even `removesNode`. Hearts last 0.6 + 1.5 = 2.1 s; an
  // endless effect stays.
  return parent.addChild(instantiate(particles(effect, effect, at, { removesNode: true, ...look })));
}
