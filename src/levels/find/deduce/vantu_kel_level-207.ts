/*
 * Stages a comparison of footprints, in which tapping a suspect's feet grows a card with that
 * suspect's print beside them. The cat's card is only shown, while the duck's card goes on to
 * evidenceHandle, which runs the ring on the carpet and the ring on the card. When the card's ring
 * is done, gameState becomes ANSWERING and the choice between A and B is open. The scene nodes are
 * built once below the class and handed to it as fields by level().
 */
import { audio, backOut, type Node, needs, node, type Picture, part, pic, picture, shape, tween } from '#engine';
import { endsUp, Finale } from '#finale';
import { listen, listenToOne } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { beckoning, blue, ink, livingRoom, square, white } from '#scenery';
import { tap, wait } from '#solving';
import { lettered } from './Answer';
import { lines } from './CaseLevel';
import { evidenceTip, redRing, runProgressAction } from './evidence';
import { ANSWERING, QuestionLevel, SOLVED } from './QuestionLevel';

/** Muddy prints with three toes cross the carpet. Take both suspects' footprints and compare. */
export class vantu_kel_level_207 extends QuestionLevel {
  footANode!: Node;
  footBNode!: Node;
  footprintA!: Node;
  /** Its first child is the ring that marks the match. */
  footprintB!: Node;
  /** The ring around a print on the carpet. */
  redcircle!: Node;
  culprit = needs(Friend);
  override rightOption = 'B';

  override onLoad() {
    super.onLoad();
    // This listener sits on the level's own node and only clicks; the takesMoves() test keeps it
    // silent while no move is accepted.
    listen(this, this.node, { start: () => this.takesMoves() && audio.effect(this.clickSound) });
    listenToOne(this, this.footANode, { start: () => this.takePrint(this.footprintA) });
    listenToOne(this, this.footBNode, {
      start: () => this.takePrint(this.footprintB)?.call(() => this.evidenceHandle()),
    });
  }

  /**
   * Returns null when no move is accepted, so the optional call in onLoad skips the evidence as
   * well as the card. Otherwise the card grows from scale 0 to 1, and the caller can chain onto
   * the tween.
   */
  private takePrint(print: Node) {
    return this.takesMoves() ? tween(print).to(0.3, { scale: 1 }) : null;
  }

  private evidenceHandle() {
    // The card takes 0.3 seconds to grow before this runs, so the level may have been solved since
    // the tap.
    if (this.gameState === SOLVED) return;
    this.culprit.feel('sweat');
    runProgressAction(this.redcircle);
    runProgressAction(this.footprintB.child(0)!).call(() => {
      // Tested again because the ring takes time too; without it, a level solved meanwhile would
      // fall back to ANSWERING.
      if (this.gameState !== SOLVED) this.gameState = ANSWERING;
    });
  }
}

const GROUND = -205;
const cat = friend(
  'roleA',
  { animal: 'cat', wears: 'raincoat', shoes: '#E2574C', feels: 'cross' },
  { x: -135, y: GROUND, size: 450 },
  endsUp('angry', 'point'),
);
const duck = friend(
  'roleB',
  { animal: 'duck', wears: 'anorak', color: blue, shoes: '#5DB35B', feels: 'standard', looks: 'left' },
  { x: 135, y: GROUND, size: 450 },
  endsUp('blush', 'stand', pic('broom')),
);
/**
 * The side is -1 or 1 and mirrors the layout. For -1 the node is at x -170 and its glass 95
 * further left, at -265 in the scene, while the 300 by 150 node gives a touch area much larger
 * than the glass.
 */
const foot = (name: string, side: number) =>
  node(
    name,
    { x: side * 170, y: GROUND + 45, width: 300, height: 150 },
    picture('glass', 'magnifying-glass-tilted-left', square(side * 95, 0, 90), beckoning()),
  );
/**
 * The ring has to stay the first child, because evidenceHandle fetches it with child(0). Scale 0
 * hides the card until takePrint grows it.
 */
const printCard = (name: string, side: number, print: Picture) =>
  shape(
    name,
    { ...square(side * 280, -150, 150), angle: side * -6, scale: 0 },
    { fill: white, line: ink, radius: 18 },
    redRing('match', square(0, 0, 150)),
    picture('print', print, square(0, 0, 96)),
  );
const [footANode, footBNode] = [foot('footA', -1), foot('footB', 1)];
const footprintA = printCard('print A', -1, pic('muddy-paw'));
const footprintB = printCard('print B', 1, pic('muddy-web'));
const trail = [-270, -150, -20, 110, 240].map((x, i) =>
  picture('mud', 'muddy-web', { ...square(x, i % 2 ? -330 : -285, 84), angle: i * 9 - 40 }),
);

/** The trail leads on, a step at a time. */
class Step extends Finale {
  /**
   * Each print gets 0.12 seconds more than the one before, so the ninth starts after 0.96 seconds.
   */
  delay = 0;

  play() {
    tween(this.node).wait(this.delay).to(0.15, { scale: 1 }, backOut);
  }
}

const upTheWall = [
  [25, -95],
  [-20, -15],
  [20, 65],
  [-20, 145],
  [20, 225],
  [-20, 305],
  [20, 385],
  [-20, 560],
  [20, 640],
].map(([x, y], i) =>
  picture('mud on the wall', 'muddy-web', { ...square(x!, y!, 76), scale: 0 }, part(Step, { delay: 0.12 * i })),
);
/**
 * Centred on the last print of the trail, which index 4 puts at (240, -285).
 */
const redcircle = redRing('ring', square(240, -285, 140));
const optionRootNode = lettered({ A: cat, B: duck }, { y: -435, reach: 680, from: 200 });
const tipNode = evidenceTip(-20, '先找到证据！');

const { fields, bubbles } = lines({
  opening: [
    ['不是我踩的！', { x: -135, y: 240, shift: -60 }],
    ['也不是我！', { x: 135, y: 240, shift: 60 }],
  ],
  punchLine: ['我觉得它缺点儿花纹嘛！', { x: 135, y: 240, shift: 60, width: 390 }],
  reply: ['那墙呢？！', { x: -135, y: 240, shift: -60, width: 330 }],
});

export default level(
  vantu_kel_level_207,
  '谁在地毯上踩了脚印？',
  { ...fields, footANode, footBNode, footprintA, footprintB, redcircle, culprit: duck, optionRootNode, tipNode },
  livingRoom({ variant: 8, horizon: -110 }),
  ...upTheWall,
  picture('carpet', 'fringed-carpet', { y: -305 }),
  ...trail,
  redcircle,
  cat,
  duck,
  optionRootNode,
  footANode,
  footBNode,
  footprintA,
  footprintB,
  ...bubbles,
  tipNode,
  rightMark(square(225, -425, 120)),
);

/**
 * The answer needs the wait: ANSWERING is set only after the card has grown and its ring has run.
 */
export const solve = [tap('footB'), wait(0.8), tap('B')];
export const wrong = [tap('footA'), tap('footB'), wait(0.8), tap('A')];
