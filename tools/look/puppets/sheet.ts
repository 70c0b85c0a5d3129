/*
 * Lays figures out in a grid with their names below, as one prefab. `friends` makes a figure of
 * each name by the look that its caller returns, and `sheet` places them.
 */
import { label, type NodeSpec, node, Prefab, shape } from '../../../src/engine';
import { type AnimalName, animals, type FriendLook, friend, PUPPET } from '../../../src/play/puppet';

const everyAnimal = Object.keys(animals) as AnimalName[];
/** Goes through all animals, so that a sheet tries its subject on many. */
export const animalAt = (i: number) => everyAnimal[i % everyAnimal.length]!;

/** Named figures in rows that fill a screen. */
export function sheet(figures: NodeSpec[]) {
  // Ten figures give four columns, so each cell is 187.5 wide and the scale about 0.48.
  const columns = Math.ceil(Math.sqrt(figures.length * 1.1));
  const scale = 750 / columns / 390;
  return new Prefab(
    node(
      'puppets',
      { width: 750, height: 1334 },
      shape('wall', { width: 750, height: 2000 }, { fill: '#F9DFAE' }),
      ...figures.map((figure, i) =>
        node(
          `${i}`,
          {
            x: ((i % columns) + 0.5) * 390 * scale - 375,
            y: 660 - (Math.floor(i / columns) + 1) * 735 * scale + 20 * scale,
            scale,
          },
          figure,
          label('name', figure.name, { y: -44 }, { size: 56 }),
        ),
      ),
    ),
  );
}

/**
 * The index lets a caller vary the animal from name to name.
 */
export const friends = <Name extends string>(names: Name[], look: (name: Name, i: number) => FriendLook) =>
  sheet(names.map((name, i) => friend(name, look(name, i), { size: PUPPET.height })));
