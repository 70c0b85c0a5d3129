import { type Color, Component, type Node, node, part, pic } from '#engine';
import { friend } from '#puppet';
import { coral, cream, ink, leaf, oneLine, outerSpace, paint, painting, saying, sun, water, white } from '#scenery';
import { stroke, wait } from '#solving';
import { heading } from './kit/art';
import { moon } from './kit/lands';
import { monsterLevel, vantu_kel_level_363 } from './kit/monster';

const explorer = friend(
  'explorer',
  {
    animal: 'mouse',
    wears: 'spacesuit',
    feels: 'amazed',
    does: 'cheer',
    holds: pic('seedling'),
  },
  { size: 170 },
);

const { arc, at, bothSides, curve, disc, edged, line, oval, polygon, times } = paint;

const POND = { x: -258, y: -230 };
const WILTED = '#C3BE70';

const stalk = (color: Color, ...way: number[]) => [line(ink, 19, ...way), line(color, 9, ...way)];
const face = (isGlad: boolean) => [
  bothSides([disc(14, 5, 15, ink), disc(15, 8, 5, white)]),
  isGlad ? curve(ink, 5, arc(0, -6, 11, 11, 190, 350)) : curve(ink, 5, arc(0, -20, 10, 9, 20, 160)),
];

/** It hangs its head in a dry pond and dreams of water. */
const thirsty = [
  edged(oval(6, 214, 96, 72, white), disc(16, 160, 19, white), disc(20, 134, 11, white)),
  edged(disc(6, 206, 30, water), polygon(water, -8, 212, 20, 212, 6, 238)),
  stalk(WILTED, 0, 0, -6, 46, -26, 82, -6, 98, 18, 88),
  edged(oval(-34, 14, 44, 17, WILTED), oval(26, 12, 40, 16, WILTED)),
  at(24, 66, [edged(disc(0, 0, 66, WILTED)), face(false)], 1, -16),
];
const upright = [stalk(leaf, 0, 0, 0, 100), edged(oval(-28, 42, 48, 20, leaf), oval(28, 42, 48, 20, leaf))];
const refreshed = [upright, at(0, 118, [edged(disc(0, 0, 68, leaf)), face(true)])];
const blossom = [
  upright,
  edged(...times(8, i => at(0, 128, disc(0, 44, 46, coral), 1, i * 45))),
  at(0, 128, [edged(disc(0, 0, 74, cream)), face(true)]),
];
const pond = [polygon(water, -325, -228, -190, -228, -183, -160, -330, -160), line(white, 6, -300, -178, -262, -178)];

const isWatered = (level: Node) => level.child('hazards')!.children.some(({ x, y }) => x < -175 && y < -60);

/** It raises its head at the first drop. */
class Seedling extends Component {
  update() {
    const level = this.node.parent!;
    // what drips on after a loss comes too late
    if (!level.get(vantu_kel_level_363)!.isGame) return;
    const isGlad = isWatered(level);
    this.node.child('thirsty')!.active = !isGlad;
    this.node.child('refreshed')!.active = isGlad;
  }
}

/** The calf can also stay dry without the seedling getting a drop: then the seedling has the last word. */
class Harvest extends Component {
  isDry = false;

  override onLoad() {
    if (isWatered(this.node.parent!) === this.isDry) this.node.opacity = 0;
  }
}

/** The calf's first steps on Mars, and their flag. */
const hoof = bothSides(oval(7, 0, 12, 25, '#8E3D2B'));
const steps = times(4, i => at(-132 + 34 * i, -147 - 21 * i, hoof, 1, 58));
const flag = at(-168, -64, [line(ink, 7, 0, 0, 0, 44), edged(polygon(sun, 0, 44, 0, 16, 38, 30))]);

/**
 * Nobody may draw over the calf's first steps, so a roof over its pit ends there. The water slides across the roof, meets
 * the slope behind it and comes back down to the calf. Beyond the ridge is a dry pond: a canal must lead there.
 */
export default monsterLevel(
  vantu_kel_level_363,
  {
    backdrop: outerSpace({ variant: 5, horizon: -320, floor: '#E8A184' }),
    land: { ...moon, soil: '#D9704F', cover: '#F5A582' },
    skyline: [heading(-1), flag],
    facade: [steps],
    surface:
      '-360,80 -348,70 -325,-230 -190,-230 -181,-64 -156,-64 -143,-112 0,-200 15,-300 115,-300 185,-190 185,85 212,102 240,140 262,172 295,182 360,184',
    groundFriction: 0,
    pit: '0,-200 178,-200 115,-300 15,-300',
    calf: [65, -300],
    bystanders: [
      node(
        'seedling',
        POND,
        part(Seedling),
        painting('thirsty', {}, thirsty),
        painting('refreshed', { active: false }, refreshed),
      ),
    ],
    noDraw: {
      areas: ['165,225 600,225 600,-40 215,-40 215,104 165,116', '-180,29 -58,29 0,-50 62,-125 62,-260 -172,-260'],
      signs: '226,172 -80,-62',
    },
    refusal: '登陆脚印，别画！',
    passed: '小牛湿透了，小苗还渴着！',
    missed: '小牛湿透了，小苗还渴着！',
    cross: [65, 190],
    rewards: [
      node('pond', {}, part(Harvest), painting('water', {}, pond)),
      node('blossom', POND, part(Harvest), painting('flower', {}, blossom)),
      node('discovery', { x: 305, y: 178 }, part(Harvest), explorer),
      node(
        'complaint',
        { x: -252, y: -18 },
        part(Harvest, { isDry: true }),
        saying('bubble', { width: 168, height: 80 }, {}, oneLine('那我呢？', 134, 34)),
      ),
    ],
  },
  { from: 274, distance: -544, seconds: 6, drops: 13 },
);

export const solve = [stroke([200, 80], [-205, 54]), wait(5)];
export const wrong = [stroke([180, -60], [-80, -60]), wait(5)];
