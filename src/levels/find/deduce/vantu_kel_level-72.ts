/*
 * Turns day into night to unmask a werewolf among three suspects. Baits can be dragged about, but
 * each ends in a wrong mark and a reason why it proves nothing. The sun is a vertical slider whose
 * height update() watches; at dusk fallNight() takes over, sets the sun, raises the moon and
 * finally calls transform(), which swaps the sheep for the wolf and wins. Touching the sun or
 * trying a bait also reveals the arrows that show the way.
 */
import { audio, type Node, needsAll, node, part, pics, picture, pop, sound, type Touch, tween } from '#engine';
import { appearsAtEnd, endsUp } from '#finale';
import { draggable, listenToOne, slider } from '#gestures';
import { level, rightMark, SLOW_WIN, sayWhy } from '#level';
import { Friend, type FriendLook, friend } from '#puppet';
import {
  beckoning,
  downArrow,
  FloatEffect,
  groundShadow,
  paint,
  painting,
  park,
  square,
  standingAt,
  sun,
  veil,
} from '#scenery';
import { drag } from '#solving';
import { CaseLevel, lines } from './CaseLevel';

/**
 * Heights inside the 'sky' node. The slider runs between set and highest, and crossing dusk on the
 * way down is enough; the rest of the descent is animated.
 */
const SUN = { highest: 239.438, dusk: 119.044, set: -143.103 };
const MOON_HIGH = 208.785;
/** Words stand below it, so that a face stays in sight. */
const CHIN = 10;
/** Why liking the bait of the same index proves nothing. */
const baitReasons = ['是狗都爱骨头！', '这只熊只是饿了。', '镜子里也是羊。'];

/** No bait unmasks the werewolf; only the moon does, once the sun is pulled down. */
export class vantu_kel_level_72 extends CaseLevel {
  sunNode!: Node;
  /** Arrows beside the sun, hidden until the player has touched it or tried a bait. */
  wayDown!: Node;
  moonNode!: Node;
  /** Dims the whole scene. */
  nightNode!: Node;
  /** Darkens what lies behind the moon. */
  nightSky!: Node;
  manC!: Node;
  werewolfNode!: Node;
  goodsRootNode!: Node;
  /** Each likes the bait of the same index. */
  suspects = needsAll(Friend);
  override winTimes = SLOW_WIN;

  override onLoad() {
    super.onLoad();
    const showWay = () => void (this.wayDown.active = true);
    // The index ties together a bait, the suspect who likes it and the reason, so all three lists
    // must stay in the same order.
    for (const [i, bait] of this.goodsRootNode.children.entries()) {
      const miss = (touch: Touch) => {
        const mark = this.errorNode!;
        const fan = this.suspects[i]!.feel('yum', 1.2);
        // Runs before sayWhy, which reads the mark's height. With the mark at 120 the words go to
        // 10, and with it at -300 they stay at -300.
        this.wrongAt(touch);
        // the words are about the one who likes the bait, whoever was given it
        sayWhy(mark, baitReasons[i]!, { x: fan.node.x, y: Math.min(mark.y, CHIN) });
      };
      const drag = draggable(this, bait, { oneFinger: true, miss, returned: showWay });
      // at night a bait no longer moves, and letting go of it is still wrong
      listenToOne(this, bait, {
        end: touch => {
          // While moves are accepted, draggable reports the miss itself; without this test one
          // release would count twice.
          if (this.takesMoves() || this.isWon) return;
          miss(touch);
          // Night may fall in the middle of a drag, so the bait has to be sent back by hand.
          drag.goHome();
        },
      });
    }
    slider(this, this.sunNode, {
      axis: 'y',
      range: [SUN.set, SUN.highest],
      edge: 'drop',
      oneFinger: true,
      start: showWay,
    });
  }

  override update() {
    // The sun stays below dusk from here on, so the height alone would start the night again in
    // every frame; the gameState test guards against that.
    if (this.gameState === 0 && this.sunNode.y <= SUN.dusk) this.fallNight();
  }

  /**
   * The sky, the dimming and the moon wait 0.2 seconds and take 0.8, so transform() comes one
   * second after dusk, when the sun is already gone.
   */
  private fallNight() {
    this.decideWin();
    audio.effect(sound('time-flies'));
    tween(this.sunNode).to(0.5, { y: SUN.set, opacity: 0 }, pop);
    tween(this.nightNode).wait(0.2).to(0.8, { opacity: 50 }, pop);
    tween(this.nightSky).wait(0.2).to(0.8, { opacity: 255 }, pop);
    tween(this.moonNode)
      .wait(0.2)
      .to(0.8, { y: MOON_HIGH, opacity: 255 }, pop)
      .call(() => this.transform());
  }

  /**
   * The sheep and the wolf are separate nodes, and smoke is put over the spot where one replaces
   * the other.
   */
  private transform() {
    const { manC, werewolfNode } = this;
    manC.active = false;
    werewolfNode.active = true;
    this.smokeOver(manC);
    audio.effect(sound('bark'));
    this.closeCase();
    this.gameRight();
  }
}

const GROUND = -310;
const suspect = (name: string, x: number, look: FriendLook) =>
  friend(name, { accessory: 'beard', ...look }, { x, y: GROUND, size: 440 }, endsUp('cry', 'tremble'));
/**
 * Shared by the sheep and the wolf, so that the wolf is recognised as the same suspect.
 */
const coat = { wears: 'winterCoat', color: '#7A5CC4', looks: 'left' } as const;
const manC = suspect('sheep', 235, { animal: 'sheep', ...coat, feels: 'whistle' });
const werewolfNode = friend(
  'werewolf',
  { animal: 'wolf', ...coat, feels: 'laugh', does: 'cheer' },
  { x: 215, y: GROUND, size: 490, active: false },
);

/**
 * The names are the indices '0' to '2', at x -210, 0 and 210.
 */
const baits = pics('bone', 'meat-on-bone', 'mirror').map((icon, i) =>
  picture(`${i}`, icon, standingAt(i * 210 - 210, -470, 130)),
);
const goodsRootNode = node('baits', {}, ...baits);
const wayDown = painting(
  'way down',
  { y: -30, active: false },
  paint.bothSides(paint.at(140, 0, paint.outlined(downArrow(sun)))),
  part(FloatEffect, { reach: 10 }),
);
/**
 * The pulse belongs to the disc alone, so the arrows move with the sun but do not swell with it.
 */
const sunNode = node(
  'sun',
  square(0, 200, 200),
  picture('disc', 'sun-with-face', square(0, 0, 200), beckoning(0.04, 2)),
  wayDown,
);
/**
 * Starts unseen at the height where the sun sets.
 */
const moonNode = picture('moon', 'full-moon', { ...square(0, SUN.set, 200), opacity: 0 });
const stars = [
  [-300, 380],
  [-210, 250],
  [-130, 340],
  [-330, 190],
  [300, 560],
  [-250, 620],
  [90, 680],
] as const;
const nightSky = node(
  'night sky',
  { opacity: 0 },
  veil('dark', '#232659', 190),
  ...stars.map(([x, y]) => picture('star', 'star-plain', { ...square(x, y, 36), scale: 0 }, appearsAtEnd())),
);
const nightNode = veil('night', '#232659', 0);
const dog = suspect('dog', -235, { animal: 'dog', fur: '#9C8F88', wears: 'checkedShirt', feels: 'sly' });
const bear = suspect('bear', 0, { animal: 'bear', wears: 'braces', feels: 'cross' });
const { fields, bubbles } = lines({
  asides: [
    { speaker: dog, line: ['急什么，天黑再说！', { x: -235, y: 150, width: 270 }] },
    { speaker: manC, line: ['咩。真的，咩。', { x: 235, y: 150, width: 270 }] },
  ],
  punchLine: ['咩……咩……嗷呜！', { x: 235, y: 212, width: 270 }],
});

/**
 * The order makes the layers: the night sky and the sun lie behind the suspects, while the dimming
 * veil comes after them and covers the whole scene.
 */
export default level(
  vantu_kel_level_72,
  '谁是狼人？',
  {
    ...fields,
    sunNode,
    wayDown,
    moonNode,
    nightNode,
    nightSky,
    manC,
    werewolfNode,
    goodsRootNode,
    suspects: [dog, bear, manC],
  },
  park({ variant: 1, horizon: -150, sunless: true }),
  nightSky,
  node('sky', { y: 70 }, sunNode, moonNode),
  dog,
  bear,
  manC,
  werewolfNode,
  ...baits.map(bait => groundShadow(bait.props.x!, -468, 120)),
  goodsRootNode,
  nightNode,
  ...bubbles,
  rightMark(square(235, -290, 150)),
);

/**
 * Takes the sun from 200 to 70, below dusk at about 119; a pull of 80 would just fall short.
 */
export const solve = [drag('sun', { by: [0, -130] })];
export const wrong = [drag('0', { to: 'dog' })];
