// What must hold after the monkey's touches: the level can still be won, or it goes without a trace.
import { audio, bus, DESIGN, stage, Tween } from '../../src/engine';
import { solids } from '../../src/engine/physics/world';
import { drag, findNode, playMoves, type Spot } from '../../src/play/solving';
import type { Dice } from '../dice';
import { BETWEEN_BARS } from '../levels/checks/reach';
import { GRIP, listens, partIn, type Round } from './Round';
import { FINGERS, gesture, type Known } from './romp';

const ATTEMPTS = 6;
/** Random gestures that may still find a way where the solution no longer fits. */
const LAST_TRIES = 1500;
const MOST_PULLS = 100;

async function tweensRun(round: Round) {
  const { step } = Tween.prototype;
  let isRunning = false;
  Tween.prototype.step = function (this: Tween<object>) {
    isRunning ||= !this.isOver;
    step.call(this);
  };
  await round.frames(30).finally(() => (Tween.prototype.step = step));
  return isRunning;
}

/** Destroys the level in mid-play; ten seconds later nothing of it may be left. */
export async function cut(round: Round) {
  round.deeds.push('the level is destroyed');
  round.root.destroy();
  await round.frames(2);
  const [events, notes] = [round.sent.length, new Set(audio.notes)];
  await round.frames(10 * 60);
  const sounds = audio.notes.filter(note => note.what === 'effect' || note.what === 'music');
  const left = {
    events: round.sent.slice(events),
    sounds: sounds.filter(note => !notes.has(note) || audio.isPlaying(note.id)).map(note => note.sound),
    listeners: [...round.subscribed].filter(bus.isHeard),
    nodes: stage.root
      .all()
      .filter(node => node !== stage.root && node !== stage.canvas)
      .map(node => node.name),
    physics: solids.bodies.size + solids.world.getBodyCount() ? ['bodies'] : [],
    motion: (await tweensRun(round)) ? ['a tween'] : [],
    time: round.run.clock.runNext(Number.POSITIVE_INFINITY) ? ['a timer'] : [],
  };
  for (const [what, list] of Object.entries(left)) {
    if (list.length) round.complaints.add(`left over, ${what}: ${[...new Set(list)].slice(0, 4).join(', ')}`);
  }
}

/** Plays the solution with what is at hand; every other attempt leads things to where they went on a fresh level. */
async function attempt(round: Round, dice: Dice, known: Known[], number: number) {
  for (const { move, begin, end, needs } of known) {
    const handle = needs === undefined ? undefined : round.handle(needs);
    // a thing may be gone because its work is done
    if (round.isOver || handle === null) continue;
    // something else may lie on its middle
    round.takeBy(move.do === 'rub' ? undefined : handle, area => dice.inside(area), number >= 2);
    const isAimed = move.do === 'drag' && move.by && handle && !move.quick && number % 2 === 0;
    const [first, to] = [begin, end].map(({ x, y }): Spot => [x - DESIGN.width / 2, y - DESIGN.height / 2]);
    const played = isAimed ? { ...move, by: undefined, through: [first!, ...(move.through ?? [])], to } : move;
    await round.through(playMoves([played], round));
  }
}

/** Whether things that are out of reach hang on others, as in a jigsaw, and come back when those are pulled in. */
async function comeBackWithOthers(round: Round, dice: Dice, lost: string[]) {
  let stillLost = lost;
  round.grip = null;
  for (let pulls = 0; pulls < MOST_PULLS && stillLost.length; pulls++) {
    const grips = round.root.all().flatMap(node => (listens(node) && partIn(node, BETWEEN_BARS, GRIP)) || []);
    if (!grips.length) break;
    const { x, y } = dice.inside(dice.one(grips));
    await round.through(playMoves([drag([x - DESIGN.width / 2, y - DESIGN.height / 2], { to: [0, 0] })], round));
    stillLost = stillLost.filter(name => !round.handle(name));
  }
  return !stillLost.length;
}

/**
 * A player takes over. A puzzle that was stirred may need other moves than a fresh one, so only this counts as a dead
 * end: a thing that the solution needs is out of reach, and nothing else wins.
 */
export async function rescue(round: Round, dice: Dice, known: Known[]) {
  const settle = async (seconds: number) => {
    await round.within(seconds, () => round.isOver);
    const goesOn = await round.within(90, () => round.isOver || round.takesMoves());
    await round.within(1, () => round.isOver);
    return goesOn;
  };
  if (!(await settle(3))) return void round.complaints.add('dead end: the story neither ends nor gives the turn back');
  for (let number = 0; number < ATTEMPTS && !round.isOver; number++) {
    await attempt(round, dice, known, number);
    await settle(number < ATTEMPTS - 1 ? 4 : 15);
  }
  const lost = [...new Set(known.flatMap(({ needs }) => needs ?? []))].filter(name => !round.handle(name));
  if (round.isOver || !lost.length || (await comeBackWithOthers(round, dice, lost))) return;
  const fates = lost.map(name => `"${name}" is ${findNode(round.root, name) ? 'off the stage' : 'gone'}`);
  const told = round.deeds.length;
  for (let tries = 0; tries < LAST_TRIES && !round.isOver; tries++) {
    await round.through(gesture(round, dice, FINGERS[0]!, known));
  }
  round.deeds.length = told;
  if (!(await round.within(5, () => round.isOver))) round.complaints.add(`dead end: ${fates.join(', ')}`);
}
