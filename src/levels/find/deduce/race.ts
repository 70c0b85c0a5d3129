/*
 * Stages the start of a race and its finish on a podium. At the end `Lap` and `WrongWay` send the
 * tortoise and the snail out of sight and back, while `Rising` holds the steps down until they
 * have returned. These are separate tweens that meet only because their times agree. The covers
 * hide skates, sleepy eyes and a rocket, which explain who comes first, third and second.
 */
import { audio, backOut, cubicIn, label, node, part, picture, pop, sound, tween } from '#engine';
import { appearsAtEnd, endsUp, Finale } from '#finale';
import { accessoryPicture, friend } from '#puppet';
import { breathing, groundShadow, lilac, meadow, paint, painting, square, standingAt } from '#scenery';
import { lines } from './CaseLevel';
import { feature } from './FeatureHunt';

const OUT_OF_SIGHT = 700;

/**
 * Travel time of both racers: 0.35 + 0.4 + 0.5 for the tortoise, 0.05 + 0.45 + 0.2 + 0.45 + 0.1
 * for the snail. If one sum changes, the step no longer rises together with its racer.
 */
const SECONDS_TO_RACE = 1.25;

/** Races past the others and comes to a stop where it started, on the podium. */
class Lap extends Finale {
  height = 0;

  play() {
    // Read before the tween moves the node: x is where the lap must end, y the base of the climb.
    const { x, y } = this.node;
    audio.effect(sound('whoosh'));
    tween(this.node)
      .to(0.35, { x: OUT_OF_SIGHT }, cubicIn)
      .set({ x: -OUT_OF_SIGHT })
      .to(0.4, { x: OUT_OF_SIGHT })
      .set({ x: -OUT_OF_SIGHT })
      .to(0.5, { x }, pop)
      .to(0.3, { y: y + this.height }, backOut);
  }
}

/** Flies off backwards, and so comes to the goal from the other side. */
class WrongWay extends Finale {
  height = 0;

  play() {
    const { x, y } = this.node;
    // Found by name, so a node with this part needs children called 'fire' and 'rocket'.
    const [fire, rocket] = ['fire', 'rocket'].map(name => this.node.child(name)!);
    // The flame burns until 0.95 s. It and the rocket are gone at 1.15 s, just when the snail is
    // back in its place.
    tween(fire!).to(0.1, { scale: 1 }).wait(0.85).to(0.2, { scale: 0 });
    tween(rocket!).wait(0.95).to(0.2, { scale: 0 });
    tween(this.node)
      .wait(0.05)
      .to(0.45, { x: -OUT_OF_SIGHT }, cubicIn)
      .set({ x: OUT_OF_SIGHT })
      .wait(0.2)
      .to(0.45, { x }, pop)
      .wait(0.1)
      .to(0.3, { y: y + this.height }, backOut);
  }
}

class Rising extends Finale {
  play() {
    // Same 0.3 s and `backOut` as the climb of the racers, so step and racer go up as one.
    tween(this.node).wait(SECONDS_TO_RACE).to(0.3, { scaleY: 1 }, backOut);
  }
}

const { at, block, dome, line, outlined, peak, polygon, times } = paint;
const GROUND = -310;
/**
 * The base lies 26 below `GROUND` and the block is 26 taller than `height`, so the top ends level
 * with the racer's climb. For gold that is -336 + 136 = -200, or `GROUND` + 110.
 */
const step = (place: number, x: number, height: number) =>
  painting(
    `step ${place}`,
    { x, y: GROUND - 26, scaleY: 0 },
    outlined(block(0, 0, 236, height + 26, '#FFF6E3', 10)),
    part(Rising),
    label('place', `${place}`, { y: height / 2 + 6 }, { size: 56 }),
  );
const GOLD = 110;
const SILVER = 70;
/**
 * `Lap` sits on the outer node, so shadow, skates and cup travel along.
 */
const tortoise = node(
  'skater',
  { x: -240, y: GROUND },
  part(Lap, { height: GOLD }),
  groundShadow(0, 0, 220),
  friend(
    'tortoise',
    { animal: 'tortoise', wears: 'greenKit', back: 'tortoiseShell', hat: 'headband', feels: 'sly', shadow: false },
    { y: 34, size: 440 },
    endsUp('wink', 'wave'),
  ),
  ...[-1, 1].map(side => picture('skate', 'roller-skate', standingAt(side * 42 + 6, 0, 112))),
  picture('cup', 'trophy', { ...square(-62, 190, 120), scale: 0 }, appearsAtEnd()),
);
const shades = picture('shades', accessoryPicture('shades'), square(0, 0, 285));
/**
 * He has no part that moves him, so he stays on the ground while the others race.
 */
const hare = friend(
  'hare',
  {
    animal: 'rabbit',
    wears: 'redKit',
    hat: 'headband',
    hands: 'hips',
    feels: 'yawn',
    carries: { face: node('before his eyes', {}, shades) },
  },
  { x: 245, y: GROUND, size: 480 },
  endsUp('dizzy', 'totter'),
);
/** Hides the rocket, and which way it points. */
const blanket = painting('blanket', { x: -48, y: 136, width: 230, height: 160, anchorY: 0, scaleX: 0.78 }, [
  outlined(polygon(lilac, -122, 0, 122, 0, 112, 60, 92, 112, 30, 150, -34, 142, -88, 118, -112, 56)),
  [-1, 0, 1].map(side => line('#8E6FCB', 5, side * 28, 126, side * 42, 70, side * 72, 14)),
]);
const snail = node(
  'snail',
  { y: GROUND },
  part(WrongWay, { height: SILVER }),
  groundShadow(0, 0, 210),
  node('facing the goal', { scaleX: -1 }, picture('body', 'snail', standingAt(0, 0, 230), breathing())),
  picture('fire', 'fire', { ...square(62, 200, 96), angle: -90, scale: 0 }),
  picture('rocket', 'rocket', { ...square(-56, 204, 150), angle: 135 }),
  blanket,
);
/**
 * Nine blades fan out from x -104 to 104, leaning from 16 to -16 degrees. The grass belongs to the
 * scene and not to the skater, so it stays behind when he leaves.
 */
const tallGrass = painting(
  'tall grass',
  { x: -235, y: GROUND - 8, width: 260, height: 130, anchorY: 0 },
  outlined(
    dome(0, 0, 240, 124, '#7CC55B'),
    times(9, i => at(i * 26 - 104, 0, peak(0, 0, 44, i % 2 ? 96 : 122, i % 2 ? '#7CC55B' : '#8FD46B'), 1, 16 - i * 4)),
  ),
);
export const touchNodeArr = [
  feature('skates', { x: -235, y: -258, width: 230, height: 150 }),
  feature(
    'eyes',
    { x: 245, y: 60, width: 200, height: 110 },
    picture('snore', 'zzz', { ...square(-118, 62, 84), scale: 0 }),
  ),
  feature('rocket', { x: -48, y: -104, width: 200, height: 170 }),
];
/**
 * In step with `touchNodeArr`: grass over skates, shades over eyes, blanket over rocket.
 */
export const covers = [tallGrass, shades, blanket];
export const racers = { A: tortoise, B: snail, C: hare };

export const { fields, bubbles } = lines({
  typesItself: true,
  opening: [
    ['冠军……又是我……', { x: 245, y: 205, shift: -15, width: 250 }],
    ['我有秘密武器！', { x: 58, y: -64, shift: -45, width: 250 }],
  ],
  asides: [{ speaker: tortoise, line: ['先看看底下！', { x: -240, y: 205, width: 290 }] }],
  punchLine: ['啊？已经比完了？', { x: 245, y: 205, shift: -60, width: 330 }],
  reply: ['我第二！', { x: 74, y: 8, shift: -75, width: 240 }],
});

/** Everybody at the start, from back to front. */
export const scene = [
  meadow({ variant: 0, horizon: -110 }),
  picture('track', 'running-lanes', { y: -290 }),
  step(1, -240, GOLD),
  step(2, 0, SILVER),
  hare,
  snail,
  tortoise,
  tallGrass,
];
