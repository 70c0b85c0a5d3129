import { bus, type Point, type Prefab, point, Sprite } from '../../../src/engine';
import {
  drag,
  type Hands,
  isStory,
  type Move,
  type Moves,
  type Spot,
  showsWrongMark,
  TELLING,
  tap,
  WINS,
} from '../../../src/play/solving';
import { Dice } from '../../dice';
import { thrownIn } from '../../monkey/findings';
import { COMPLETE, complaints } from '../../screens/wording';
import { inLanguage, type Opening, OpenLevel } from '../openLevel';
import type { Fault } from './fault';
import { pressFaults, releaseFaults } from './reach';

/** The most px by which a shaky hand misses, and how many such hands try. */
const SHAKE = 20;
const SHAKY_HANDS = 3;
/** Seconds: for which a level is left alone, in which its win must come, and in which it answers a move. */
const IDLE = 20;
const WINNING = 15;
const ANSWER = 4;
/** Seconds after the solution in which a level tells that it is won: who leaves before that has lost the win. */
const UNTOLD = 0.5;
/** Seconds for which a drawn line has to hold in the levels about that. */
const HOLDING = 7;
/** Far apart, so that no one answer lies under most of them. */
const STRAY_SPOTS = [
  [-290, 350],
  [290, 350],
  [0, -30],
  [-290, -410],
  [290, -410],
] as const;
/** Frames between two looks at what is written. */
const READING = 20;
/** The length of a stray drag, in px each way. */
const NUDGE = 30;
/** The rating ends with this in place of a win. */
const REPLACED = 'game_initLevel';

/** Flattens moves, including those inside repeats and conditions. */
const unfolded = (moves: Moves): Move[] =>
  moves.flat().flatMap(move => ('moves' in move ? unfolded(move.moves) : move));

/**
 * Has every press and release miss, and gives the list of the misses. A release misses 60° beside its press, so that a
 * dragged thing ends as far off as the finger does, whether it keeps the finger's grip or jumps under it.
 */
function makeShaky(hands: Hands, hand: number) {
  const dice = new Dice(`hand ${hand}`);
  const misses: string[] = [];
  let miss: Point = { x: SHAKE, y: 0 };
  const missed = (at: Point, by: Point) => {
    misses.push(`(${Math.round(by.x)}, ${Math.round(by.y)})`);
    return point.add(at, by);
  };
  hands.landing = at => {
    // each hand leans to a side of its own
    miss = point.turned({ x: dice.whole(0.75 * SHAKE, SHAKE), y: 0 }, ((hand + dice.next()) * 360) / SHAKY_HANDS);
    return missed(at, miss);
  };
  hands.release = at => missed(at, point.turned(miss, dice.one([-60, 60])));
  return misses;
}

const nudge = (spot: Spot) => drag(spot, { by: [NUDGE, NUDGE] });

/** A line is drawn from a bare point. */
const isStroke = (move: Move) => move.do === 'drag' && Array.isArray(move.from);

/** The beginning of a thing's drag, in its direction. */
function firstPixels(move: Move) {
  if (move.do !== 'drag' || isStroke(move)) return [];
  const { from, by, through, to } = move;
  return (level: OpenLevel) => {
    const way = by ? { x: by[0], y: by[1] } : point.sub(level.find((through?.[0] ?? to)!), level.find(from));
    const { x, y } = point.times(point.unit(way), NUDGE);
    return drag(from, { by: [x, y] });
  };
}

/** Plays one level, or one stage of a story, in all the ways that must win and that must not. */
export class Trial {
  readonly faults: Fault[] = [];
  /** When the solution had last been played. */
  private solvedAt = 0;

  constructor(
    private readonly prefab: Prefab,
    private readonly step: number,
    private readonly solve: Moves,
  ) {}

  /** The solution wins once; a player can see and reach what it presses, and read what is written meanwhile. */
  async solving() {
    const level = await this.open({ reads: true });
    if (!(await level.within(TELLING, () => level.takesMoves() || level.isWon)))
      return this.fail('the player never gets a turn');
    level.landing = (at, spot) => {
      this.faults.push(...pressFaults(level.root, spot, at));
      if (!level.takesMoves() && !level.isWon) this.fail('the solution plays on while `takesMoves` is false');
      return at;
    };
    level.release = at => {
      this.faults.push(...releaseFaults(at));
      return at;
    };
    const told: number[] = [];
    bus.on('level-won', () => void told.push(level.run.clock.now()));
    const why = await this.whyNoWin(level);
    if (why) return this.fail(`the solution does not win${why}`);
    const untold = ((told[0] ?? level.run.clock.now()) - this.solvedAt) / 1000;
    if (untold > UNTOLD && !level.heard(REPLACED)) {
      const seconds = untold.toFixed(1);
      this.fail(
        `it tells of its win ${seconds} s late: call \`decideWin\`, or end \`solve\` by waiting for the outcome`,
      );
    }
    await level.within(WINNING, () => level.heard('game_success2'));
    await level.wait(3);
    const [sent, due] = [level.wins, isStory(level.root) ? WINS.slice(1) : WINS].map(list => list.join(', '));
    const oddWin =
      sent === 'game_success2' ? 'quietWin' : sent === `game_success1, ${due}` ? 'announcesTwice' : undefined;
    const excuse = level.heard(REPLACED) ? 'noWin' : oddWin;
    if (sent !== due) this.fail(`its win sends [${sent}] in place of [${due}]`, excuse);
    if (!excuse && (!level.isWon || level.takesMoves())) this.fail('once it is over, `isWon` or `takesMoves` is wrong');
    if (told.length > 1) this.fail(`it tells ${told.length} times of its win: use \`tellWin\``);
    this.collectErrors(level);
    return true;
  }

  /** An endless level takes its moves without an error, and goes on. */
  async toying() {
    const level = await this.open({ reads: true });
    await level.play(...this.solve);
    await level.wait(IDLE);
    if (level.events.length) this.fail(`it is said to be endless, but sends ${level.events[0]}`);
    this.collectErrors(level);
  }

  /** False when waiting wins. */
  async waiting() {
    const level = await this.open();
    await level.within(IDLE, () => level.isWon);
    if (await this.endsWon(level)) return this.fail('it wins by itself, without a touch', 'waitingWins');
    return true;
  }

  /** Neither taps nor short drags win, whether all over the stage or on what the solution drags. */
  async poking() {
    const moves = unfolded(this.solve);
    const isWon = await this.winsBy(STRAY_SPOTS.flatMap(spot => [tap(spot), nudge(spot)]));
    const tapped = isWon ? await this.spotsWonBy(tap) : [];
    if (tapped.length > STRAY_SPOTS.length / 2) return this.fail('it wins on a touch anywhere');
    // one drawn line may lose a level that another would win
    const dragged = isWon || moves.some(isStroke) ? await this.spotsWonBy(nudge) : [];
    const stray = dragged.find(spot => !tapped.includes(spot));
    if (stray) return this.fail(`a stray drag of ${NUDGE} px at (${stray.join(', ')}) wins it`, 'shortDragWins');

    const taken = moves.flatMap(move =>
      move.do === 'drag' ? [move.from] : move.do === 'rub' ? [move.with ?? move.over] : [],
    );
    if (!taken.length) return;
    if (await this.winsBy(taken.map(tap))) {
      this.fail('mere taps on what the solution drags win it');
    } else if (await this.winsBy(moves.flatMap(firstPixels))) {
      this.fail(`the first ${NUDGE} px of the solution's drags win it`, 'shortDragWins');
    }
  }

  /** The wrong moves are marked, don't win, and leave the level to be won; what they bring up can be read. */
  async erring(wrong: Moves) {
    const level = await this.open({ reads: true });
    // most stories have no mark at all: there a thing just goes back
    const hasMark = level.root
      .getAll(Sprite)
      .some(({ node, picture }) => node.name === 'wrong mark' || picture?.name === 'mark-wrong');
    let isMarked = isStory(level.root) && !hasMark;
    const read = level.onFrame;
    level.onFrame = () => {
      read();
      isMarked ||= showsWrongMark(level.root);
    };
    try {
      await level.play(...wrong);
    } catch (error) {
      return this.fail(`the wrong moves can't be played: ${(error as Error).message}`);
    }
    await level.wait(ANSWER);
    if (await this.endsWon(level)) return this.fail('the wrong moves win');
    if (!isMarked && !level.heard('story-lost')) this.fail('the wrong moves show no wrong mark', 'noWrongMark');
    if (isStory(level.root)) await level.untilTurn();
    const why = await this.whyNoWin(level);
    if (why) this.fail(`after the wrong moves the solution does not win${why}`);
  }

  /**
   * Plays once in each language but English, and reads what is written. Each time the random seed is another one, and
   * the hand misses every press and release by up to 20 px.
   */
  async varying(isShaky: boolean) {
    for (const [i, language] of COMPLETE.filter(language => language !== 'en').entries()) {
      if (!(await inLanguage(language, () => this.playsWith((i % SHAKY_HANDS) + 1, isShaky)))) return;
    }
  }

  private async playsWith(hand: number, isShaky: boolean) {
    const seed = hand + 1;
    const level = await this.open({ seed, reads: true });
    const misses = isShaky ? makeShaky(level, hand) : [];
    if (!(await this.whyNoWin(level))) return true;
    const why = await this.whyNoWin(await this.open({ seed }));
    if (why) return this.fail(`with seed ${seed} the solution does not win${why}`);
    const missed = `${misses.slice(0, 6).join(' ')}${misses.length > 6 ? ' …' : ''}`;
    return this.fail(`a shaky hand does not win: its presses and releases were off by ${missed}`, 'needsSteadyHand');
  }

  /** A plain run of the solution. */
  async replaying(when: string) {
    const why = await this.whyNoWin(await this.open());
    if (why) this.fail(`${when} the solution does not win${why}`);
  }

  /** Whether a fresh level is won by such moves. Some may speak of things that others have to bring first. */
  private async winsBy(tries: (Move | ((level: OpenLevel) => Move))[], seconds = ANSWER) {
    const level = await this.open();
    for (const move of tries) {
      try {
        await level.play(typeof move === 'function' ? move(level) : move, { do: 'wait', seconds: 0.3 });
      } catch {}
    }
    await level.within(seconds, () => level.wins.length);
    return this.endsWon(level);
  }

  /** The stray spots at which a single touch wins. */
  private async spotsWonBy(touch: (spot: Spot) => Move) {
    const spots = [];
    for (const spot of STRAY_SPOTS) if (await this.winsBy([touch(spot)], HOLDING)) spots.push(spot);
    return spots;
  }

  /** With `reads` it also checks all texts that the level shows. */
  private async open({ reads, ...opening }: Opening & { reads?: boolean } = {}) {
    const level = new OpenLevel(this.prefab, { step: this.step, listen: [REPLACED], ...opening });
    let frames = 0;
    if (reads) level.onFrame = () => void (frames++ % READING || this.read(level));
    await level.untilTurn();
    return level;
  }

  private read({ root }: OpenLevel) {
    for (const what of complaints(root)) this.fail(what);
  }

  /** Plays the solution; returns nothing when it wins, else the end of the fault's sentence. */
  private async whyNoWin(level: OpenLevel) {
    try {
      await level.play(...this.solve);
      this.solvedAt = level.run.clock.now();
      const isWon = () => level.isWon || level.heard(REPLACED);
      return (await level.within(isStory(level.root) ? TELLING : WINNING, isWon)) ? '' : ' in time';
    } catch (error) {
      return `: ${(error as Error).message}`;
    } finally {
      this.collectErrors(level);
    }
  }

  /** A story that has gone on may be on its way to the win. */
  private async endsWon(level: OpenLevel) {
    await level.within(TELLING, () => level.isWon || level.takesMoves());
    this.collectErrors(level);
    return level.isWon;
  }

  private collectErrors({ run }: OpenLevel) {
    for (const what of thrownIn(run)) this.fail(what);
  }

  private fail(what: string, unless?: Fault['unless']) {
    this.faults.push({ what, unless });
    return false;
  }
}
