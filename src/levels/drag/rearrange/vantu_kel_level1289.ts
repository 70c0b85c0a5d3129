/*
 * Stages a scene where a stick must be dragged to the bubble on a snoring hippo's nose. `onLoad`
 * wires the touches, and `start` sets the bubble breathing until a hit calls `aim`. From there
 * timers and tweens run without further input: a second stick takes over, `poke` bursts the
 * bubble, and sleeping or cross figures are exchanged for awake and pleased ones. The figures are
 * paired nodes in the same seat, swapped by `active`.
 */
import { audio, burst, label, type Node, node, pic, picture, point, type Sound, sound, tween } from '#engine';
import { boxesMeet, type Drag, glideFrom } from '#gestures';
import { LooseDrag, level } from '#level';
import { friend } from '#puppet';
import {
  blue,
  coral,
  glow,
  groundShadow,
  paint,
  painting,
  shadowed,
  square,
  standingAt,
  station,
  swaying,
  water,
  white,
} from '#scenery';
import { drag, tap } from '#solving';

/** Where the stick's origin goes at each poke, in the bubble's space. */
const POKED = { x: -90, y: 26 };

/** The hippo snores through a bubble: pop it with the stick. */
export class vantu_kel_level1289 extends LooseDrag {
  /**
   * The numbers do not show the pairs: 1 and 4 are the hippo asleep and awake, 2 and 3 the
   * neighbour cross and pleased.
   */
  human1!: Node;
  human2!: Node;
  human3!: Node;
  human4!: Node;
  /**
   * The player drags the first stick; the second one appears on a hit and does the poking.
   */
  pointer1!: Node;
  pointer2!: Node;
  bubble1!: Node;
  bubble2!: Node;
  drink!: Node;
  food!: Node;
  snore!: Node;
  boomAudio?: Sound;
  protected override tellsIdle = false;

  override onLoad() {
    for (const figure of [this.human1, this.human2]) this.click_event1(figure);
    for (const snack of [this.drink, this.food]) this.click_event2(snack, { oneAtATime: true });
    // The callbacks below may refer to `stick` because they run after it has been assigned.
    const stick: Drag = this.click_event2(this.pointer1, {
      oneAtATime: true,
      start: () => this.clickMusic(),
      fits: () => boxesMeet(this.pointer1, this.bubble1),
      hit: () => this.aim(),
      // A mere tap on the stick is not marked as a mistake, only a real drag that misses the
      // bubble.
      miss: () => stick.wasTap || this.markAtHome(this.pointer1),
    });
  }

  override start() {
    this.bubbleAnim();
  }

  bubbleAnim() {
    // One breath takes 3.5 seconds: 1.5 to shrink to half, 1 to fill again and 1 of rest.
    tween(this.bubble1).forever(breath => breath.to(1.5, { scale: 0.5 }).to(1, { scale: 1 }).wait(1));
  }

  private aim() {
    const { pointer1, pointer2 } = this;
    this.clickMusic();
    this.decideWin();
    pointer2.active = true;
    pointer1.active = false;
    // it is in its place at once, and is seen to go there from where it was let go
    glideFrom(pointer2.child('seen')!, point.sub(pointer1.position, pointer2.position));
    // The endless breathing must stop first, or it would fight over the scale with the tween
    // below. The bubble is back at full size after 0.3 seconds, before the first poke at 0.5.
    this.bubble1.stopTweens();
    tween(this.bubble1).to(0.3, { scale: 1 });
    this.after(0.5, () => this.poke());
    // The bubble bursts about 1.4 seconds after the hit, so the neighbour cheers up a moment later
    // and the closing action follows at 2.5.
    this.after(2, () => {
      this.human2.active = false;
      this.human3.active = true;
    });
    this.after(2.5, () => this.playRightAction(this.node, { x: 188, y: -179 }));
  }

  private poke() {
    const { pointer2, bubble1 } = this;
    const rest = pointer2.position;
    // Turns the target from the bubble's space into the stick's. At full size `POKED` lies at 15,
    // 131 and the stick rests at -65, 165, so the thrust is 80, -34.
    const thrust = point.sub(bubble1.toSpaceOf(pointer2.parent!, POKED), rest);
    // Runs beside the stick's own tween and does not hold it up.
    const dent = () => tween(bubble1).to(0.05, { scaleX: 0.88, scaleY: 1.1 }).to(0.15, { scale: 1 });
    tween(pointer2)
      .repeat(2, poke => poke.by(0.1, thrust).call(dent).to(0.1, rest).wait(0.2))
      .by(0.1, thrust)
      .call(() => {
        audio.effect(this.boomAudio);
        burst(this.node, 'water', this.bubble2.position);
        // Everything is exchanged in one step, so the whole bubble and the burst one are never
        // seen together.
        pointer2.active = bubble1.active = this.human1.active = this.snore.active = false;
        this.bubble2.active = this.human4.active = true;
        tween(this.bubble2).to(0.8, { scale: 1.4, opacity: 0 });
      });
  }
}

const { arc, at, block, curve, disc, line, outlined, row, times } = paint;
const SEAT = -215;
/**
 * The point where the bubble touches the hippo. Both bubbles, the poking stick and `solve` are
 * placed from it.
 */
const NOSE = { x: 105, y: 105 };

const bench = painting('bench', { y: SEAT }, [
  outlined(row(2, 600, x => block(x, -105, 30, 330, '#8794A3', 8))),
  outlined([80, 160].map(y => block(0, y, 700, 60, '#E7A86C', 14))),
  outlined(block(0, -26, 720, 56, '#D9925A', 16)),
]);
/**
 * Shared by the sleeping and the waking hippo, so that only the feeling changes when they are
 * swapped.
 */
const hippo = {
  animal: 'hippo',
  wears: 'pyjamas',
  hat: 'nightcap',
  does: 'sit',
  looks: 'left',
  shadow: false,
} as const;
const hippoSeat = { x: 195, y: SEAT - 30, size: 580 };
const human1 = friend('hippo', { ...hippo, feels: 'sleep' }, hippoSeat);
const human4 = friend('hippo awake', { ...hippo, feels: 'surprise' }, { ...hippoSeat, active: false });
const rabbit = { animal: 'rabbit', wears: 'cardigan', color: blue, does: 'sit', shadow: false } as const;
const rabbitSeat = { x: -255, y: SEAT - 20, size: 370 };
const human2 = friend('neighbour', { ...rabbit, feels: 'cross', hands: 'ears', reacts: true }, rabbitSeat);
const human3 = friend(
  'neighbour pleased',
  { ...rabbit, feels: 'happy', holds: pic('open-book') },
  { ...rabbitSeat, active: false },
);

/**
 * `anchorX` 1 puts the origin on the right edge, so the bubble shrinks towards the nose and not
 * towards its own middle.
 */
const bubble1 = painting('bubble', { ...NOSE, width: 200, height: 200, anchorX: 1 }, [
  disc(-100, 0, 200, '#BFE6F7D0'),
  curve('#493222', 6, arc(-100, 0, 100, 100, 0, 360)),
  curve(white, 12, arc(-100, 0, 72, 72, 100, 160)),
]);
/**
 * Ten strokes, 36 degrees apart, run outwards from 60 to 110 px. The node sits 100 left of the
 * nose, at the centre of the full bubble.
 */
const bubble2 = painting(
  'burst bubble',
  { x: NOSE.x - 100, y: NOSE.y, active: false },
  times(10, i => at(0, 0, line(water, 12, 0, 60, 0, 110), 1, i * 36)),
);
const snore = label(
  'snore',
  'ZZZZZ!',
  { x: -110, y: 320, color: coral },
  { size: 96, outline: { color: white, width: 8 } },
  swaying(6, 0.5),
);

/**
 * One drawing for both sticks, so the change from the dragged to the poking one does not show.
 */
const stick = outlined(at(0, 0, block(0, 0, 12, 44, '#C98F5A', 6), 1, -50), block(0, -9, 190, 18, '#C98F5A', 9));
const pointer1 = painting('stick', { x: 220, y: -430, width: 200, height: 100 }, stick);
// drawn left of its origin, so that its tip just reaches the bubble's skin
const pointer2 = node(
  'poking stick',
  { x: NOSE.x - 170, y: NOSE.y + 60, active: false },
  painting('seen', { x: -185 }, stick),
);
const drink = picture('juice', 'beverage-box', standingAt(-230, -465, 140));
const food = picture('pizza', 'pizza', square(-30, -410, 140));

/**
 * The stick comes last so that it is drawn over everything while dragged.
 */
export default level(
  vantu_kel_level1289,
  '河马的呼噜声太吵了！',
  {
    human1,
    human2,
    human3,
    human4,
    pointer1,
    pointer2,
    bubble1,
    bubble2,
    drink,
    food,
    snore,
    boomAudio: sound('pop'),
  },
  station({ variant: 2, time: 'night', bare: true }),
  groundShadow(0, SEAT - 105, 720),
  ...[bench, human2, human3, human1, human4, snore, bubble1, bubble2, pointer2],
  ...[drink, food].flatMap(shadowed),
  groundShadow(220, -444, 200, pointer1),
  glow(pointer1),
  pointer1,
);

/**
 * At its smallest the bubble still spans x 5 to 105, so 40 hits it at any moment of the breath.
 */
export const solve = [drag('stick', { to: [40, NOSE.y] })];
export const wrong = [tap('neighbour')];
