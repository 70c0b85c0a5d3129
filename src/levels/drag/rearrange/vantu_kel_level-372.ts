/*
 * Plays a scene in which a paw rises, puts out four claws and has them clipped. onLoad() sets up
 * the entrance and the drag, and each move of the clipper runs checkWin(), which shortens the
 * claws that the blades have reached. When the set of trimmed claws is full, endAni() settles the
 * win and plays the farewell: paw down, gift up, thanks, and then the level's end. The scenes are
 * kept in step by waits alone, so a changed duration has to be matched in the other tweens.
 */
import {
  audio,
  label,
  type Node,
  needsAll,
  node,
  type Picture,
  pic,
  picture,
  type Sound,
  Sprite,
  screen,
  sound,
  type Tween,
  tween,
} from '#engine';
import { draggable, onTap, standsIn } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { coral, ink, paint, painting, papered, pink, saying, square, sun } from '#scenery';
import { drag, pointOn, tap, wait } from '#solving';

const PAW = { x: -77.01, y: -66.956 };
const FISH = { x: -29.831, y: -41.984 };
/** Each claw's holder in the paw, drawn in and put out. */
const CLAWS = [
  { in: { x: 221.876, y: 38.129 }, out: { x: 249.887, y: 84.568 }, angle: -31 },
  { in: { x: 105.42, y: 153.196 }, out: { x: 123.633, y: 206.621 }, angle: -19 },
  { in: { x: -99.289, y: 168.734 }, out: { x: -113.169, y: 221.682 }, angle: 15 },
  { in: { x: -197.49, y: 64.571 }, out: { x: -226.277, y: 115.977 }, angle: 29 },
];
/** How far a paw overshoots its place when it comes up, and its heights as it settles. */
const OVERSHOOT = 60;
/**
 * Offsets from the resting height, 0.1 s each. The first 0 brings the paw down from its overshoot,
 * and the last leaves it exactly in place.
 */
const BOUNCES = [0, 40, 0, 20, 0];

function settle(steps: Tween<Node>, y: number) {
  for (const height of BOUNCES) steps.to(0.1, { y: y + height });
}

/** Trim all four claws, and the cat pays in fish. */
export class vantu_kel_level_372 extends vantu_kel_level_base {
  imgPliersNode!: Node;
  /**
   * The point of the blades. It hangs in the clipper and moves with it, and it is what gets tested
   * against the claws.
   */
  touchNode!: Node;
  catPawNode!: Node;
  imgFishNode!: Node;
  THXNode!: Node;
  shortPawSpriteFrame!: Picture;
  cutSound?: Sound;
  xiuSound?: Sound;
  pawNodes = needsAll(Sprite);
  imgEffectNodes!: Node[];
  /**
   * Keeps a claw from being cut twice while the blades linger on it, and doubles as the count for
   * the win.
   */
  private readonly trimmed = new Set<Sprite>();
  private belowScreen = 0;

  override onLoad() {
    const paw = this.catPawNode;
    // Half the visible height plus 0.8 of the paw's 500: on a view 1280 high that is -640 - 400 =
    // -1040. endAni() sends the paw back to the same depth.
    this.belowScreen = -screen.visible.height / 2 - 0.8 * paw.height;
    paw.position = this.imgFishNode.position = { x: PAW.x, y: this.belowScreen };
    settle(
      tween(paw)
        .wait(1)
        .to(0.3, { y: PAW.y + OVERSHOOT }),
      PAW.y,
    );
    // The paw needs 1 + 0.3 + 5 × 0.1 = 1.8 s to come to rest, and the claws start at that moment.
    // They are fully out at 2 s.
    for (const [i, claw] of this.pawNodes.entries()) tween(claw.node.parent!).wait(1.8).to(0.2, CLAWS[i]!.out);
    onTap(this, paw, touch => this.showWrong(touch), { on: 'lift' });
    // Cutting happens on the move and not at release, so one sweep can trim several claws.
    draggable(this, this.imgPliersNode, { home: 0, move: () => this.checkWin(), miss: () => this.onClickSound() });
  }

  checkWin() {
    for (const [i, claw] of this.pawNodes.entries()) {
      // The holder is tested, not the picture in it, because the holder is what slides out and
      // carries the upright 90 by 120 target.
      if (this.trimmed.has(claw) || !standsIn(this.touchNode, claw.node.parent!)) continue;
      this.trimmed.add(claw);
      claw.picture = this.shortPawSpriteFrame;
      audio.effect(this.cutSound);
      // The scale is set to 0 before the star is shown, so it never flashes at full size. It is
      // gone again after half a second.
      tween(this.imgEffectNodes[i]!).set({ scale: 0 }).show().to(0.3, { scale: 1 }).wait(0.2).hide();
    }
    if (this.trimmed.size === this.pawNodes.length) this.endAni();
  }

  endAni() {
    this.decideWin();
    tween(this.imgPliersNode).to(0.2, { opacity: 0 });
    // A quick player can finish while an earlier tween of the paw is still running, and the two
    // would pull at the same height.
    this.catPawNode.stopTweens();
    tween(this.catPawNode).wait(1).to(0.3, { y: this.belowScreen });
    // Starts at 1.5 s, 0.2 s after the paw has left at 1.3 s, and rises from the place below the
    // screen that onLoad() gave it.
    const gift = tween(this.imgFishNode)
      .show()
      .wait(1.5)
      .to(0.3, { x: FISH.x, y: FISH.y + OVERSHOOT })
      .call(() => audio.effect(this.xiuSound));
    settle(gift, FISH.y);
    // The bubble is full size at 2.3 s, just as the gift stops bouncing, and the level ends at 2.5
    // s.
    tween(this.THXNode)
      .set({ scale: 0 })
      .show()
      .wait(2)
      .to(0.3, { scale: 1 })
      .wait(0.2)
      .call(() => this.gameRight());
  }
}

const { at, block, disc, edged, inked, line, merged, outlined, oval, polygon, star, times } = paint;
const FUR = '#FFB65C';
const STEEL = '#C5D0DC';
/**
 * Toe centres, from right to left like CLAWS. The fur and the pads are both built on them, with
 * the pads drawn in slightly: 182 × 0.96 = 174.72.
 */
const TOES = [
  [182, -20],
  [88, 88],
  [-80, 100],
  [-164, 4],
] as const;
const BLADES = { x: -92, y: -8 };

const paw = [
  inked(
    merged(
      block(0, -1100, 330, 1000, FUR, 40),
      oval(5, -90, 460, 380, FUR),
      TOES.map(([x, y]) => oval(x, y, 168, 190, FUR)),
    ),
  ),
  times(5, i => at(0, -340 - i * 130, paint.bothSides(polygon('#E58F35', 163, 24, 163, -24, 50, 0)))),
  outlined(
    oval(5, -130, 230, 170, pink),
    TOES.map(([x, y]) => oval(x * 0.96, y, 84, 104, pink)),
  ),
];
const pawNodes = CLAWS.map(({ angle }) => picture('claw', 'sofa-shredder-claw', { width: 90, height: 170, angle }));
const holders = CLAWS.map((claw, i) => node(`claw ${i}`, { ...claw.in, width: 90, height: 120 }, pawNodes[i]!));
/**
 * The stars are siblings of the paw, not children, so PAW is added to each claw's outer place. The
 * first lies at x -77.01 + 249.887 = 172.877.
 */
const imgEffectNodes = CLAWS.map(({ out }) =>
  painting('snip', { x: PAW.x + out.x, y: PAW.y + out.y + 30, active: false }, outlined(star(0, 0, 140, sun, 7))),
);
/**
 * The holders come before the fur and are drawn beneath it, so the claws seem to slide out of the
 * paw.
 */
const catPawNode = node('paw', { ...PAW, width: 480, height: 500, anchorY: 0.7 }, ...holders, painting('fur', {}, paw));

const touchNode = node('blades', BLADES);
const imgPliersNode = painting(
  'clipper',
  { x: 230, y: 320, width: 230, height: 140 },
  [
    outlined(polygon(STEEL, -104, -20, -92, -44, 108, -40, 108, -22, -76, -28)),
    outlined(polygon(STEEL, -104, 2, -92, 24, 108, -16, 108, -30, -76, 8)),
    outlined(block(-58, -50, 14, 92, '#8794A3', 6), at(-66, 30, block(86, -13, 180, 26, coral, 13), 1, 14)),
  ],
  touchNode,
);
const imgFishNode = painting(
  'gift',
  { active: false },
  at(0, -110, paw, 0.8),
  picture('fish', 'fish', { ...square(0, 10, 400), angle: -10 }),
  picture('ribbon', 'ribbon', square(70, 120, 130)),
);
const THXNode = saying(
  'thanks',
  { x: 150, y: 320, width: 350, height: 120, active: false },
  { tail: -60, lean: -30 },
  label('words', '谢谢！', {}, { size: 50 }),
);

const scratch = (x: number, y: number, angle: number) =>
  at(
    x,
    y,
    times(4, i => line(`${ink}55`, 6, i * 22, 0, i * 22 + 8, -60, i * 22 + 4, -120)),
    1,
    angle,
  );
const RAG = '#9CCBE6';
/**
 * The five strips are each 62 wide, and their lowest points alternate between 190 and 260, which
 * gives a torn hem.
 */
const damage = painting('ruined furniture', {}, [
  edged(
    times(5, i =>
      polygon(
        RAG,
        -500 + i * 62,
        950,
        -438 + i * 62,
        950,
        -444 + i * 62,
        330,
        -470 + i * 62,
        190 + (i % 2) * 70,
        -492 + i * 62,
        330,
      ),
    ),
  ),
  edged(paint.bothSides([block(280, -480, 40, 60, '#C99B66', 8), block(150, -290, 300, 300, '#F2A79B', 60)])),
  edged(
    block(0, -440, 620, 120, '#E8968A', 20),
    paint.bothSides([block(140, -340, 280, 90, '#F6B9AE', 36), block(315, -440, 100, 270, '#F6B9AE', 46)]),
  ),
  [scratch(190, -40, -14), scratch(-346, -230, 4), scratch(282, -280, 0), scratch(-130, 400, -18)],
  merged(disc(296, -176, 50, '#FFFFFF'), disc(330, -162, 44, '#FFFFFF'), disc(318, -196, 40, '#FFFFFF')),
]);

export default level(
  vantu_kel_level_372,
  '给小猫剪指甲。',
  {
    imgPliersNode,
    touchNode,
    catPawNode,
    imgFishNode,
    THXNode,
    pawNodes,
    imgEffectNodes,
    shortPawSpriteFrame: pic('sofa-safe-claw'),
    cutSound: sound('snap'),
    xiuSound: sound('whoosh'),
  },
  papered({ variant: 0, tone: 'mint' }),
  damage,
  painting('wall shelf', { x: 235, y: 250 }, edged(block(0, 0, 260, 22, '#E7C193', 8))),
  ...[catPawNode, imgFishNode, ...imgEffectNodes, imgPliersNode, THXNode],
  rightMark({ x: 240, y: -220 }),
);

const tips = holders.map(({ name }) => pointOn(name, 0, 0));
/**
 * Waits until the claws are out, then leads the blades, not the clipper's middle, over three claws
 * and on to the fourth in a single drag.
 */
export const solve = [
  wait(2),
  drag('clipper', { through: tips.slice(0, -1), to: tips.at(-1)!, tip: [BLADES.x, BLADES.y] }),
];
export const wrong = [wait(2), tap('paw')];
