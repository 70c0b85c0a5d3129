/*
 * Plays five bouts of rock, paper, scissors whose outcomes are fixed in SCRIPT, so the player's
 * pick changes the hands shown but not who wins. setGameState drives the loop: a pick starts a
 * bout, beginPlaying finds the penguin's hand that fits the outcome, and after a pause the loser
 * gives something away and the choices return. showSelectNode moves the bout counter on and turns
 * to the closing scene after the last bout. The nodes built below the class fill its fields, and
 * their array orders have to match the indices used in it.
 */
import {
  always,
  audio,
  float,
  hop,
  keys,
  label,
  type Node,
  needs,
  node,
  once,
  pics,
  picture,
  Skeletal,
  Skeleton,
  type Sound,
  shape,
  skeletal,
  sound,
  tween,
} from '#engine';
import { clicks, squash } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { Friend, friend, hatPicture, topPicture } from '#puppet';
import {
  blue,
  coral,
  groundShadow,
  ink,
  leaf,
  paint,
  painting,
  pressable,
  saying,
  snow,
  square,
  sun,
  white,
} from '#scenery';
import { repeat, tap, wait } from '#solving';

/** Each hand beats the next one. */
const GuessKind = { shiTou: 0, jianDao: 1, bu: 2 };
/**
 * Indexed by GuessKind, so this order also has to hold in handlers and in the arrays built from
 * HANDS.
 */
const HANDS = pics('raised-fist', 'victory-hand', 'raised-hand');
/** What the bear, and the penguin, have given away so far. */
enum BoyState {
  clothes,
  none,
}
/**
 * Counts the penguin's losses: at coat the winter coat is gone, at trousers the boots, at coatHand
 * the scarf and at none the earmuffs. The four steps match the four boyWin entries in SCRIPT; a
 * fifth would run past the ends of stakes and JOY.
 */
enum GirlState {
  clothes,
  coat,
  trousers,
  coatHand,
  none,
}
type GuessState = 'boyWin' | 'girlWin';
type GameState = 'waitSelect' | 'playing' | 'end';
/** The outcome of each bout, whatever the player picks. */
const SCRIPT: readonly GuessState[] = ['boyWin', 'girlWin', 'boyWin', 'boyWin', 'boyWin'];
const SECONDS_SHOWN = 2;
/** The size of the bear's joy after each of its wins. */
const JOY = [0.7, 0.8, 0.9, 1];

/** Rock, paper, scissors in the snow: whoever loses a bout gives one warm thing to the shivering snowman. */
export class vantu_kel_level_376 extends vantu_kel_level_base {
  handSelectNode!: Node;
  guessSelectArr!: Node[];
  girlHandNode!: Node;
  girlHandKindArr!: Node[];
  boyHandKindArr!: Node[];
  girlHandEffect = needs(Skeleton);
  boyHandEffect = needs(Skeleton);
  aixinEffectNode = needs(Skeleton);
  /** The penguin's coat, boots, scarf and earmuffs, and the bear's hat, where they end up on the snowman. */
  girlShangyi!: Node;
  girlKuzi!: Node;
  girlNeiyi!: Node;
  girlNeiku!: Node;
  boyShangyi!: Node;
  boyFaceNode!: Node;
  wornScarf!: Node;
  snowmanFaces!: Node[];
  /** For each bout, the dot that shows who won it. */
  scores!: Node[];
  xiuSound!: Sound;
  bear = needs(Friend);
  penguin = needs(Friend);
  private _gameState: GameState = 'waitSelect';
  /**
   * Starts one before the first bout, because showSelectNode counts up before it reads the value.
   */
  private _curGuessIndex = -1;
  private _curBoyGuessKind = GuessKind.shiTou;
  private _boyState = BoyState.clothes;
  private _girlState = GirlState.clothes;

  override onLoad() {
    this.setGameState('waitSelect');
  }

  btnClick_shiTou() {
    this.choose(GuessKind.shiTou);
  }

  btnClick_jianDao() {
    this.choose(GuessKind.jianDao);
  }

  btnClick_bu() {
    this.choose(GuessKind.bu);
  }

  private choose(kind: number) {
    this.onClickSound();
    if (this._gameState !== 'waitSelect') return;
    // The last outcome is fixed in advance, so the win is settled at the fifth pick, before the
    // bout is shown.
    if (this._curGuessIndex === SCRIPT.length - 1) this.decideWin();
    this._curBoyGuessKind = kind;
    this.setGuessSelectImg();
    this.setGameState('playing');
  }

  /**
   * Leaves just the picked hand visible while the buttons shrink. Its endless pulse has to stop
   * first, or it would go on changing the scale set here.
   */
  private setGuessSelectImg() {
    for (const [kind, choice] of this.guessSelectArr.entries()) {
      choice.stopTweens();
      Object.assign(choice, { scale: 1, active: kind === this._curBoyGuessKind });
    }
  }

  /**
   * The state changes before its scene starts, so a second tap during the half-second pause finds
   * 'playing' and is refused by choose.
   */
  private setGameState(state: GameState) {
    this._gameState = state;
    if (state === 'waitSelect') this.showSelectNode();
    else if (state === 'end') this.showWinAni();
    else
      tween(this.handSelectNode)
        .wait(0.5)
        .to(0.3, { scale: 0 })
        .call(() => this.beginPlaying());
  }

  private showSelectNode() {
    for (const hand of [...this.boyHandKindArr, ...this.girlHandKindArr]) hand.active = false;
    // The first call turns -1 into 0. After the fifth bout the count is 5, the length of SCRIPT,
    // and the level ends instead of offering another pick.
    if (++this._curGuessIndex === SCRIPT.length) return this.setGameState('end');
    tween(this.handSelectNode)
      .set({ scale: 0, active: true })
      .wait(this._curGuessIndex ? 0.1 : 1)
      .to(0.3, { scale: 1 });
    for (const choice of this.guessSelectArr) {
      tween(choice)
        .show()
        .forever(pulse => pulse.to(0.3, { scale: 1.1 }).to(0.3, { scale: 1 }));
    }
    // The loop a brings the opacity back to 255 after newAnimation has hidden the fist.
    for (const fist of [this.boyHandEffect, this.girlHandEffect]) fist.play('a');
  }

  private beginPlaying() {
    const outcome = SCRIPT[this._curGuessIndex]!;
    // A kind beats the next one, so adding 1 makes the penguin lose and adding 2 makes it win. For
    // paper, 2, a boyWin gives (2 + 1) % 3 = 0, rock, and a girlWin gives (2 + 2) % 3 = 1,
    // scissors.
    const girlKind = (this._curBoyGuessKind + (outcome === 'boyWin' ? 1 : 2)) % HANDS.length;
    const [winner, loser] = outcome === 'boyWin' ? [this.bear, this.penguin] : [this.penguin, this.bear];
    for (const fist of [this.boyHandEffect, this.girlHandEffect]) fist.play('newAnimation', 1);
    for (const player of [winner, loser]) player.feel('sly').act('talk');
    this.after(this.boyHandEffect.seconds(), () => {
      for (const hand of [this.boyHandKindArr[this._curBoyGuessKind]!, this.girlHandKindArr[girlKind]!]) {
        hand.active = true;
        squash(hand);
      }
      this.scores[this._curGuessIndex]!.active = true;
      audio.effect(sound('pop'));
      winner.feel('happy').act('stand').act('cheer', SECONDS_SHOWN);
      loser.feel('standard').feel('surprise', SECONDS_SHOWN).act('stand');
      this.after(SECONDS_SHOWN, () => {
        // Both setters get the outcome, and each ignores a bout that its own player won.
        this.setGirlState(outcome);
        this.setBoyState(outcome);
        this.setGameState('waitSelect');
      });
    });
  }

  private setGirlState(outcome: GuessState) {
    if (outcome !== 'boyWin') return;
    this._girlState++;
    this.setGirlPicByState();
  }

  private setBoyState(outcome: GuessState) {
    if (outcome !== 'girlWin' || this._boyState === BoyState.none) return;
    this._boyState = BoyState.none;
    this.setBoyPicByState();
  }

  /**
   * Dresses the penguin for its losses so far and sends the newest loss to the snowman. After the
   * second loss the state is 2: the boots go, scarf and earmuffs stay, stakes[2 - 1] is thrown and
   * the joy is 0.8.
   */
  private setGirlPicByState() {
    const state = this._girlState;
    this.penguin.wear({
      ...PENGUIN_IN_JUMPER,
      ...(state < GirlState.trousers && { shoes: BOOTS }),
      ...(state < GirlState.none && { hat: 'headphones' }),
    });
    this.wornScarf.active = state < GirlState.coatHand;
    const stakes = [this.girlShangyi, this.girlKuzi, this.girlNeiyi, this.girlNeiku];
    this.giveAway(stakes[state - GirlState.coat]!, this.penguin);
    for (const [i, face] of this.snowmanFaces.entries()) face.active = i === 1;

    const joy = JOY[state - GirlState.coat]!;
    const [star, sparkle] = this.boyFaceNode.children as [Node, Node];
    this.boyFaceNode.active = true;
    // The endless tweens from the bear's previous win are still running and would fight the new
    // ones.
    for (const sign of [star, sparkle]) {
      sign.stopTweens();
      sign.scale = joy;
    }
    tween(star).forever(pulse => pulse.to(0.3, { scale: joy + 0.5 }).to(0.3, { scale: joy }));
    tween(sparkle).forever(drift => drift.to(0.5, { y: -6.104 }).set({ y: 2.395 }));
  }

  private setBoyPicByState() {
    this.bear.wear({ hat: undefined });
    this.giveAway(this.boyShangyi, this.bear);
  }

  /**
   * The thing's x is its place on the snowman, so the way is worked out before set moves it to the
   * loser. For the coat at 0 and the penguin at 240 the way is -240, and the jump ends at 0 again.
   */
  private giveAway(thing: Node, loser: Friend) {
    const { x } = loser.node;
    const way = { x: thing.x - x, y: 0 };
    audio.effect(this.xiuSound);
    tween(thing).set({ x }).show().jump(0.6, way, 130);
  }

  /**
   * showSelectNode has just hidden the hands, and the fists have faded out, so the bear's bubble
   * shows the rock alone. The penguin's bubble goes because the right mark takes its place.
   */
  private showWinAni() {
    this.girlHandNode.active = false;
    this.boyHandKindArr[GuessKind.shiTou]!.active = true;
    this.aixinEffectNode.node.active = true;
    this.aixinEffectNode.play('up');
    this.bear.cheer();
    this.penguin.feel('laugh').act('dance');
    this.gameRight(1);
  }
}

/**
 * The class reads this constant only when its methods run, so it may stand below the class.
 */
const BOOTS = '#B9713F';
/**
 * These shoes show once the boots are gone; until then a later spread in setGirlPicByState
 * overrides them.
 */
const PENGUIN_IN_JUMPER = { wears: 'fishJumper', shoes: '#FF9A3D' } as const;
const GROUND = -290;
const { arc, block, bothSides, curve, disc, line, outlined, polygon } = paint;

/**
 * newAnimation keeps the fist visible until 1.85 seconds and drops it to 0 at 1.9, when the chosen
 * hand takes its place.
 */
const fist = new Skeletal([picture('fist', 'raised-fist', square(0, 0, 130))], {
  a: always(1.6, float('fist', 5), keys('fist', { opacity: [255] })),
  newAnimation: once(
    1.9,
    hop('fist', 30, 3),
    keys('fist', {
      opacity: [
        [0, 255],
        [1.85, 255],
        [1.9, 0],
      ],
    }),
  ),
});
function handBubble(name: string, x: number) {
  const effect = skeletal(`${name} fist`, fist);
  const kinds = HANDS.map((icon, i) => picture(`${name} hand ${i}`, icon, { ...square(0, 0, 150), active: false }));
  return {
    effect,
    kinds,
    bubble: saying(`${name} bubble`, { x, y: 305, width: 200, height: 180 }, { tail: x / 8 }, effect, ...kinds),
  };
}
const [boy, girl] = [handBubble('bear', -225), handBubble('penguin', 225)];

const handlers = ['btnClick_shiTou', 'btnClick_jianDao', 'btnClick_bu'] as const;
const guessSelectArr = HANDS.map(icon => picture('choice', icon, square(0, 0, 104)));
const handSelectNode = node(
  'choices',
  { y: -400, scale: 0 },
  ...handlers.map((handler, i) =>
    pressable(
      ['rock', 'scissors', 'paper'][i]!,
      square((i - 1) * 190, 0, 146),
      { fill: '#BFE6F7' },
      guessSelectArr[i]!,
      clicks(vantu_kel_level_376, handler),
    ),
  ),
);
/**
 * Five dots 44 apart, centred on 0, so x runs from -88 to 88. The white and the coloured dots
 * share these places.
 */
const dot = (i: number) => square((i - 2) * 44, 305, 36);
const scores = SCRIPT.map((outcome, i) =>
  shape(
    'score',
    { ...dot(i), active: false },
    { form: 'circle', fill: outcome === 'boyWin' ? leaf : coral, line: ink },
  ),
);

const scarf = outlined(block(34, -96, 40, 100, sun, 8), block(0, -20, 160, 42, sun, 20));
const wornScarf = painting('worn scarf', { y: 92, scale: 1.15 }, scarf);
/**
 * setGirlPicByState shows index 1, so the smiling face has to stay second.
 */
const snowmanFaces = [
  painting('shivering', {}, [
    line(ink, 5, -24, 204, -12, 212, 0, 204, 12, 212, 24, 204),
    bothSides(line(blue, 6, 84, 260, 94, 246, 84, 232, 94, 218)),
  ]),
  painting('smiling', { active: false }, [
    curve(ink, 6, arc(0, 222, 24, 18, 200, 340)),
    bothSides(disc(42, 228, 20, '#FFB9C9')),
  ]),
];
const snowman = painting(
  'snowman',
  { y: GROUND + 30 },
  [
    bothSides([line(ink, 8, 70, 130, 122, 170), line(ink, 7, 104, 156, 126, 148)]),
    outlined(disc(0, 92, 186, white), disc(0, 240, 134, white), polygon('#FF9A3D', -4, 246, -4, 228, 36, 234)),
    bothSides(disc(24, 260, 14, ink)),
  ],
  ...snowmanFaces,
);
/**
 * This and the other gifts are built hidden at their final places, from which giveAway reads x.
 */
const coat = picture('coat', topPicture('winterCoat'), { ...square(0, -160, 230), active: false });
const boots = painting(
  'boots',
  { y: GROUND + 14, active: false },
  bothSides(paint.inked(paint.merged(block(36, 0, 48, 60, BOOTS, 8), block(50, 0, 76, 32, BOOTS, 15)))),
);
const givenScarf = painting('scarf', { y: -84, scale: 0.85, active: false }, scarf);
/**
 * The snowman stands at -260 with its head centred 240 higher, at -20, so the earmuffs sit around
 * the head.
 */
const earmuffs = painting('earmuffs', { y: -14, active: false }, [
  curve(ink, 10, arc(0, 0, 68, 66, 0, 180)),
  bothSides(outlined(disc(68, -4, 48, coral))),
]);
const boyShangyi = picture('hat', hatPicture('beanie'), { y: 70, width: 170, height: 150, active: false });
/**
 * setGirlPicByState takes the children in this order, star then sparkle, and sends the sparkle
 * back to the 2.395 given here.
 */
const boyFaceNode = node(
  'joy',
  { x: -118, y: 168, active: false },
  picture('star', 'star', square(-10, 0, 44)),
  picture('sparkle', 'sparkles', square(22.38, 2.395, 40)),
);
const hearts = new Skeletal([picture('hearts', 'two-hearts', square(0, 0, 110))], {
  up: always(1.2, keys('hearts', { y: [0, 80], opacity: [0, 255, 255, 0] })),
});
const aixinEffectNode = skeletal('hearts', hearts, { y: 160, active: false });
const bear = friend(
  'bear',
  { animal: 'bear', fur: '#F6F1E7', wears: 'anorak', color: blue, hat: 'beanie' },
  { x: -240, y: GROUND, size: 420 },
);
const penguin = friend(
  'penguin',
  {
    animal: 'penguin',
    wears: 'winterCoat',
    shoes: BOOTS,
    hat: 'headphones',
    looks: 'left',
    carries: { chest: wornScarf },
  },
  { x: 240, y: GROUND, size: 400 },
);

export default level(
  vantu_kel_level_376,
  '和企鹅玩五局猜拳。',
  {
    handSelectNode,
    guessSelectArr,
    girlHandNode: girl.bubble,
    girlHandKindArr: girl.kinds,
    boyHandKindArr: boy.kinds,
    girlHandEffect: girl.effect,
    boyHandEffect: boy.effect,
    aixinEffectNode,
    girlShangyi: coat,
    girlKuzi: boots,
    girlNeiyi: givenScarf,
    girlNeiku: earmuffs,
    boyShangyi,
    boyFaceNode,
    wornScarf,
    snowmanFaces,
    scores,
    xiuSound: sound('whoosh'),
    bear,
    penguin,
  },
  snow({ variant: 2, time: 'dusk', bare: true }),
  groundShadow(0, GROUND + 30, 200),
  snowman,
  bear,
  penguin,
  ...[coat, boots, givenScarf, earmuffs],
  boyShangyi,
  boyFaceNode,
  aixinEffectNode,
  boy.bubble,
  shape(
    'tag',
    { x: -225, y: 392, width: 104, height: 46 },
    { fill: sun, line: ink, radius: 23 },
    label('you', '玩家', {}, { size: 30 }),
  ),
  girl.bubble,
  ...SCRIPT.map((_, i) => shape('bout', dot(i), { form: 'circle', fill: white, line: ink })),
  ...scores,
  handSelectNode,
  rightMark({ x: 225, y: 290 }),
);

/**
 * A bout takes 0.5 + 0.3 + 1.9 + 2 seconds and the next buttons 0.4 more, 5.1 together, so 5.3 is
 * enough. Rock will do for each bout, since the outcomes are scripted.
 */
export const solve = [wait(1.5), repeat(SCRIPT.length, tap('rock'), wait(5.3))];
