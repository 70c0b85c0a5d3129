/*
 * Runs a snowball duel that the player steers only by choosing who throws next. A tap on a fighter
 * starts one exchange, which ends with one of the two being hit. The hit travels through hitOther
 * and reduceBlood, and the end of the injured animation unlocks the next tap in recover. The
 * per-fighter arrays are indexed 0 for the left and 1 for the right, so 1 - k is the opponent
 * throughout. The third hit on either side ends the duel, whoever was tapped.
 */
import {
  audio,
  burst,
  type Node,
  needs,
  node,
  picture,
  Skeleton,
  type Sound,
  shape,
  skeletal,
  sound,
  tween,
} from '#engine';
import { onTap } from '#gestures';
import { level, rightMark } from '#level';
import { blue, coral, groundShadow, ink, snow, square, white } from '#scenery';
import { repeat, tap, wait } from '#solving';
import { background, gameBase, HelpLevel } from './HelpLevel';
import { DUEL_DISTANCE, type Stance, snowman, stanceName } from './snowman';

const HITS_TO_LOSE = 3;
const BAR_WIDTH = 250;
const FLIGHT_SECONDS = 0.3;
const COUNTER_SECONDS = 0.6;
/** Every so many throws of a fighter get through; the others are blocked and answered. */
const THROWS_PER_HIT = [2, 3];

/** A snowball duel. Each hit costs a snowman one of his things: hat, scarf, buttons. */
export class vantu_kel_level_418 extends HelpLevel {
  girl0!: Node;
  girl1!: Node;
  girl0Sp = needs(Skeleton);
  girl1Sp = needs(Skeleton);
  girl0Progress!: Node;
  girl1Progress!: Node;
  hitLightNode0!: Node;
  hitLightNode1!: Node;
  girlHit0!: Sound;
  girlHit1!: Sound;
  attackAudioClip!: Sound;
  private isAnim = false;
  private readonly clickTimes = [0, 0];
  private readonly hitTimes = [0, 0];
  private readonly clothing = [1, 1];

  override onLoad() {
    for (const [k, area] of [this.girl0, this.girl1].entries()) {
      // A tap counts only between exchanges; otherwise a second snowball could start while the
      // first is still in flight.
      onTap(this, area, () => this.exchange(k), { on: 'lift', hearsCancel: false, when: () => !this.isAnim });
    }
    this.initListen();
  }

  private initListen() {
    // Fight, block and injured animations all report their end here, which is how a fighter gets
    // back to standing.
    for (const k of [0, 1]) this.fighter(k).body.onEnd = name => this.recover(k, name);
  }

  /** Both take a stray tap for a snowball, and duck behind their lids. */
  protected override protest() {
    if (!this.isAnim) for (const k of [0, 1]) this.switchState(k, 'block');
  }

  private fighter(k: number) {
    return k === 0
      ? { body: this.girl0Sp, bar: this.girl0Progress, mark: this.hitLightNode0, hitSound: this.girlHit0 }
      : { body: this.girl1Sp, bar: this.girl1Progress, mark: this.hitLightNode1, hitSound: this.girlHit1 };
  }

  private exchange(k: number) {
    this.gameBase.onClickSound();
    this.isAnim = true;
    // Counting starts at 1, so the left fighter's throws 2, 4, 6 get through and the right one's
    // 3, 6, 9. All others are answered, and the thrower is hit instead.
    const getsThrough = ++this.clickTimes[k]! % THROWS_PER_HIT[k]! === 0;
    // This runs at the tap, before the deciding snowball lands: the fighter about to be hit
    // already has 2 of his 3 hits.
    if (this.hitTimes[getsThrough ? 1 - k : k] === HITS_TO_LOSE - 1) this.gameBase.decideWin();
    if (getsThrough) return this.hitOther(k);
    this.switchState(k, 'fight');
    this.switchState(1 - k, 'block');
    // The answer starts after 0.6 seconds and flies for 0.3, so a blocked throw costs its thrower
    // a hit 0.9 seconds after the tap.
    this.after(COUNTER_SECONDS, () => this.hitOther(1 - k));
  }

  private hitOther(k: number) {
    this.switchState(k, 'fight');
    this.after(FLIGHT_SECONDS, () => this.reduceBlood(1 - k));
  }

  private switchState(k: number, stance: Stance) {
    if (stance === 'fight') audio.effect(this.attackAudioClip);
    // Standing is the one stance that loops. The others play once, and recover depends on their
    // end being reported.
    this.fighter(k).body.set(0, stanceName(k, stance, this.clothing[k]!), stance === 'stand');
  }

  private reduceBlood(k: number) {
    const { bar, mark, hitSound } = this.fighter(k);
    this.switchState(k, 'injured');
    mark.active = true;
    audio.effect(hitSound);
    burst(this.node, 'dust', mark.position);
    // The count goes up before the width is worked out: 250 shrinks to about 167, then 83, then 0,
    // where the bar is switched off.
    const left = HITS_TO_LOSE - ++this.hitTimes[k]!;
    tween(bar)
      .to(0.3, { width: (BAR_WIDTH * left) / HITS_TO_LOSE })
      .set({ active: left > 0 });
    if (left > 0) return;
    const winner = this.fighter(1 - k).body.node;
    // The winner sits inside his own tap area, so his x must be converted to the level's space
    // before the right mark can stand over him.
    this.gameBase.rightNode.x = winner.toSpaceOf(this.node).x;
    tween(winner).wait(0.4).jump(1.2, { x: 0, y: 0 }, 50, 3);
    this.gameBase.gameRight(1);
  }

  private recover(k: number, animation: string) {
    if (animation.includes('injured')) {
      this.isAnim = false;
      // The clothing number rises only now, so the injured animation still shows the old outfit
      // and the standing pose below is the first with one thing less.
      this.clothing[k]!++;
      this.fighter(k).mark.active = false;
    }
    if (!animation.includes('stand')) this.switchState(k, 'stand');
  }
}

const GROUND = -380;
const [left, right] = [coral, blue].map((color, k) => {
  const side = k ? 1 : -1;
  const x = (side * DUEL_DISTANCE) / 2;
  const body = skeletal(
    `snowman ${k}`,
    snowman(k, color),
    { y: -260, scaleX: -side },
    { animation: stanceName(k, 'stand', 1) },
  );
  const area = node(`girl${k}`, { x, y: GROUND + 260, width: 270, height: 540 }, body);
  // Anchored at its left end, so a shrinking bar empties from the right.
  const bar = shape(
    'snow left',
    { x: -BAR_WIDTH / 2, anchorX: 0, width: BAR_WIDTH, height: 30 },
    { fill: color, radius: 15 },
  );
  const mark = picture(`hit ${k}`, 'snowflake', { ...square(x - side * 70, GROUND + 300, 120), active: false });
  const frame = shape(
    `bar ${k}`,
    { x, y: 340, width: BAR_WIDTH + 22, height: 52 },
    { fill: white, line: ink, radius: 26 },
    bar,
  );
  // The marks are left out of this list because the level adds them after both fighters, which
  // draws them on top.
  return { body, area, bar, mark, all: [groundShadow(x, GROUND + 6, 270), area, frame] };
});

export default level(
  vantu_kel_level_418,
  '点一个雪人，他先动手。他能赢吗？',
  {
    gameBase,
    bgNode: [background],
    girl0: left!.area,
    girl1: right!.area,
    girl0Sp: left!.body,
    girl1Sp: right!.body,
    girl0Progress: left!.bar,
    girl1Progress: right!.bar,
    hitLightNode0: left!.mark,
    hitLightNode1: right!.mark,
    girlHit0: sound('thud'),
    girlHit1: sound('pop'),
    attackAudioClip: sound('whoosh'),
  },
  gameBase,
  snow({ variant: 4, time: 'dusk' }),
  background,
  ...left!.all,
  ...right!.all,
  left!.mark,
  right!.mark,
  rightMark({ y: 230 }),
);

/**
 * Throws 1 and 2 are blocked and cost the right fighter two hits, throw 3 gets through, and throw
 * 4 is blocked and brings his third hit.
 */
export const solve = repeat(4, tap('girl1'), wait(2));
export const wrong = [tap([0, 220])];
