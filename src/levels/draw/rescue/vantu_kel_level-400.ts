/*
 * Keeps a band of four walkers marching to the right in an endless round, whatever the player
 * draws. The first finished line starts their swaying and walking pictures, while update drives
 * the bodies in each frame for as long as isGame holds. Nothing in the class calls win or lose.
 */
import { ClipPlayer, clip, evenly, type Node, node, part, pic, smooth, track } from '#engine';
import { Body, CircleCollider } from '#physics';
import { Friend, type FriendLook, friend } from '#puppet';
import { street } from '#scenery';
import { stroke, wait } from '#solving';
import { allBelow, FallingLines, fallingLevel, Tag } from './kit/FallingLines';
import { floorAt } from './kit/figures';

/** In px/s. */
const MARCH_SPEED = 80;
/** Beyond this x no window shows a walker, who then comes in again from the other side. */
const WINGS = 600;

/** A toy without an end: the band marches, and shoves or climbs whatever is drawn in its way. */
export class vantu_kel_level_400 extends FallingLines {
  characters!: Node[];

  override start() {
    this.drawLine.onFirstDrawEnd = () => {
      for (const walker of this.characters) {
        walker.get(ClipPlayer)!.play();
        // The name 'figure' ties three places together: this lookup, the track in swagger and the
        // friend built for each walker.
        walker.child('figure')!.get(Friend)!.feel('happy').act('walk');
      }
    };
  }

  override update() {
    if (!this.gameBase.isGame) return;
    for (const walker of this.characters) {
      const body = walker.get(Body)!;
      // Only x is forced. Keeping y leaves falling and climbing to the physics; a fixed y would
      // hold a walker in the air or press it against a line.
      body.velocity = { x: MARCH_SPEED, y: body.velocity.y };
      // A full round is 1200 px, so an unhindered walker needs 15 s for it. Height and speed are
      // kept across the jump.
      if (walker.x > WINGS) walker.x = -WINGS;
    }
  }
}

const ROAD = -420;
const RADIUS = 60;
/**
 * The angle ends at -4, where it began, so the endless repeat shows no jerk.
 */
const swagger = clip('march', {
  tracks: [track('figure', evenly(0.8, { angle: [-4, 4, -4] }, smooth))],
  times: Number.POSITIVE_INFINITY,
});
const band: [FriendLook, size: number][] = [
  [{ animal: 'tortoise', wears: 'sailor', holds: pic('bell') }, 270],
  [{ animal: 'hen', wears: 'clown', holds: pic('maracas') }, 310],
  [{ animal: 'dog', wears: 'uniform', hat: 'peaked', holds: pic('drum') }, 360],
  [{ animal: 'elephant', wears: 'director', holds: pic('trumpet') }, 430],
];
/**
 * The lowest circle touches the road, as its centre is RADIUS above it, and the figure is shifted
 * down by the same amount to put its feet there. Bodies don't turn, so nobody is tipped over by a
 * line.
 */
const characters = band.map(([look, size], i) =>
  node(
    'walker',
    { x: -285 + i * 172, y: ROAD + RADIUS },
    part(Body, { turns: false }),
    part(CircleCollider, { radius: RADIUS, tag: Tag.hero, friction: 0 }),
    // no notch at the waist, where a line would hang
    ...[0.44, 0.78].map(height => {
      // For the dog, size 360, the upper circles have radius 72 and centres at 98 and 221. They
      // cover 26 to 170 and 149 to 293, and the lowest one reaches up to 60, so the outline is
      // closed.
      const offset = { x: 0, y: height * size - RADIUS };
      return part(CircleCollider, { radius: size / 5, offset, tag: Tag.hero, friction: 0 });
    }),
    part(ClipPlayer, { clips: [swagger] }),
    friend('figure', { ...look, feels: 'bored' }, { y: -RADIUS, size }),
  ),
);
const ban = allBelow(ROAD + 6);

export default fallingLevel(
  vantu_kel_level_400,
  '画条线，大家就出发。',
  { characters, game: { dynamicObjs: characters, polyNodes: [ban] }, watchAt: { active: false } },
  street({ variant: 4 }),
  floorAt(ROAD, { tag: Tag.fixture }),
  ban,
  ...characters,
);

export const solve = [stroke([-100, 200], [0, 280], [100, 200]), wait(3)];
export const exceptions = { endless: 'A parade to play with: nothing wins or loses it.' };
