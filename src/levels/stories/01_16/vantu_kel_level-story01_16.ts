import { type Node, node, part, shape } from '#engine';
import { FloatEffect, glow, guideHand, snow, square, white } from '#scenery';
import { drag, pointOn } from '#solving';
import { cast, garment, inTurn, story, together, vantu_kel_level_storytemp, wait } from '#story';
import { board } from '../sets/places';
import { parkBench } from '../sets/streetFurniture';

/** From Minnow's feet to where the coat belongs. */
const CHEST = 211;
const NEAR = 100;

/** A date in the snow. One gentleman has a designer coat, the other an old flour sack. */
export class vantu_kel_level_story01_16 extends vantu_kel_level_storytemp {
  GameUI01_16_01!: Node;
  g1_cloths!: Node;

  resetView() {
    this.g1_cloths.active = false;
  }

  initEventGame01_16_01() {
    const { storyGame, g1_cloths: coat } = this;
    const minnow = storyGame.roles[0]!;
    const bun = storyGame.roles[2]!;
    this.takeOff(bun, coat, {
      skins: ['a_moren', 'a_baoshou'],
      isThere: touch => this.fingerFrom(minnow, CHEST, touch) < NEAR,
      arrived: () => {
        storyGame.setSkin('role1', 'moren3');
        this.winStage({ chime: true });
      },
    });
  }
}

const [minnow, oink, bun, curly] = cast('minnow', 'oink', 'bun', 'curly');

const bench = parkBench({ x: -130, y: -270, scale: 0.85 }, board('snow', { y: 268, width: 360, height: 34 }, white));
const park = node('park', {}, snow({ variant: 0, time: 'dusk' }), bench, oink.node, curly.node);
const flakes = node(
  'flakes',
  {},
  part(FloatEffect),
  ...Array.from({ length: 60 }, (_, i) =>
    shape('flake', square(((i * 397) % 1100) - 550, ((i * i * 53) % 1500) - 750, 9 + (i % 3) * 4), {
      form: 'circle',
      fill: white,
    }),
  ),
);
const coat = garment('coat', 'bigCoat', { scale: 0.85, active: false });

export default story(vantu_kel_level_story01_16, {
  cast: [minnow, oink, bun, curly],
  props: [flakes],
  front: [glow(coat), coat],
  own: { g1_cloths: coat },
  imgRight: [],
  stages: {
    '01_16_01': {
      from: 0,
      scene: park,
      there: [
        minnow.at(-235, -420, { size: 0.85, does: 'shiver', feels: 'cold' }),
        oink.at(-35, -320, { size: 0.88, skin: 'designerCoat', looks: 'left', feels: 'proud' }),
        bun.at(245, -380, { skin: 'a_moren' }),
      ],
      before: [
        together(minnow.says(1088), inTurn(minnow.does('sneeze', 1), minnow.feels('cold'))),
        together(oink.hands('hips'), oink.says(1089)),
        bun.walksTo([190, -430], 0.5),
      ],
      aside: bun.says(1090, 'blush'),
      asks: '拖动衣服',
      guides: [guideHand('guide', { x: 190, y: -210 }, [-425, 0])],
      after: [
        together(minnow.does('stand'), oink.feels('surprise'), bun.does('shiver'), bun.feels('cold')),
        together(
          minnow.says(1091, 'love'),
          inTurn(wait(0.8), oink.feels('cross'), oink.leavesTo('left')),
          inTurn(wait(1.6), bun.moves({ x: 40 }, 0.8)),
        ),
        together(
          bun.says(1092),
          inTurn(
            wait(0.6),
            curly.comesFrom('right', [235, -400], 0.8),
            curly.moves({ angle: 5 }),
            curly.feels('love'),
            wait(0.3),
            bun.does('stand'),
            bun.feels('blush'),
          ),
        ),
        wait(0.3),
      ],
    },
  },
});

export const solve = { 1: [drag('role3', { to: pointOn('role1', 0, 280) })] };
/** Boss Oink has a coat already. */
export const wrong = { 1: [drag('role3', { to: 'role2' })] };
