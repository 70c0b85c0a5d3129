import { backOut, box, type Color, type Node, type NodeSpec, node, tween } from '#engine';
import { coral, paint, painting, sky, sun, theatre, wood } from '#scenery';
import { stroke, wait } from '#solving';
import { CalfRescue } from './kit/CalfRescue';
import { partyHat } from './kit/calf';
import { bomb, plank } from './kit/hazards';
import type { Land } from './kit/lands';
import { rescueLevelWith } from './kit/rescueLevel';

const { at, block, bothSides, dome, edged, line, oval, star } = paint;

const MASK = { width: 84, height: 104 };

export class vantu_kel_level_356 extends CalfRescue {
  /** Of the glad mask and of the sad one. */
  mouths!: Node[];

  /** The masks react to a loss too. */
  protected override get inSight() {
    const masks = this.mouths.flatMap(mouth => box.corners(box.centredOn(mouth.parent!, MASK)));
    return [...super.inSight, ...masks];
  }

  /** At the win the sad mask smiles too, after a loss the glad one weeps. */
  protected override onDecided(isWon: boolean) {
    const mouth = this.mouths[isWon ? 1 : 0]!;
    tween(mouth).to(0.4, { scaleY: -1 }, backOut);
    tween(mouth.parent!).to(0.4, { scale: 1.45 }, backOut);
  }
}

const understage: Land = { soil: '#6E4B62', cover: wood, mark: () => false, outfit: 'crown' };
const BEAM = '#9A6B5A';
const mouth = (smile: number) => painting('mouth', { y: -22 }, dome(0, smile / 2, 42, -smile, '#6E4B62'));
const mask = (x: number, color: Color, itsMouth: NodeSpec) =>
  node(
    'mask',
    { x, y: -100, angle: -x / 25 },
    painting('face', {}, [
      edged(oval(0, 0, MASK.width, MASK.height, color)),
      bothSides(oval(18, 12, 18, 12, '#6E4B62')),
    ]),
    itsMouth,
  );
const gladMouth = mouth(18);
const sadMouth = mouth(-18);
const propStore = [
  bothSides([
    [-200, -440].map(y => edged(block(370, y, 460, 22, BEAM))),
    [152, 356].map(x => edged(block(x, -950, 24, 950, BEAM))),
    line(BEAM, 14, 160, -450, 350, -700),
  ]),
  at(-254, -418, edged(block(0, 0, 150, 70, coral, 6), dome(0, 70, 150, 40, coral), block(0, 52, 24, 32, sun, 6))),
  at(254, -418, edged(block(0, 0, 12, 90, wood), block(0, 0, 80, 12, wood), star(0, 120, 130, sun))),
];

/**
 * A bomb lies on a stage's trapdoor above the calf. Each wing has a tail on the stage that swings up when it opens: a
 * line that reaches over the bomb and holds both tails down keeps the trapdoor shut.
 */
export default rescueLevelWith(
  {
    script: vantu_kel_level_356,
    own: { mouths: [gladMouth, sadMouth] },
    behind: [mask(-254, sun, gladMouth), mask(254, sky, sadMouth)],
  },
  {
    backdrop: theatre({ variant: 1, tone: 'blue', horizon: 70 }),
    land: understage,
    facade: propStore,
    surface: '-360,30 -120,30 -120,-410 120,-410 120,30 360,30',
    pit: '-120,30 120,30 120,-410 -120,-410',
    calf: [0, -410],
    hazards: [bomb({ x: 0, y: 89 })],
    planks: [plank({ x: -130, y: 42 }, 220, { hinge: 22 }), plank({ x: 130, y: 42 }, 220, { hinge: -22 })],
    rewards: [painting('party hat', { x: 262, y: -92, angle: -10 }, at(0, 0, partyHat, 1.4))],
    lastStop: [262, -20],
    protest: '嘘！我在等开门。',
    passed: '两扇门都得关着！',
    missed: '两扇门都得关着！',
    noDraw: { areas: ['-135,-420 135,165'], signs: '95,125', free: [0, 250] },
  },
);

export const solve = [stroke([-190, 85], [-190, 230], [190, 230], [190, 85]), wait(5)];
export const wrong = [stroke([-200, 200], [200, 200]), wait(5)];
