// Small levels with one fault each, which prove that the test over all levels finds it.
import { expect, test } from 'vitest';
import { Cfg } from '../../../src/data/Cfg';
import {
  bus,
  label,
  type Node,
  type NodeSpec,
  node,
  type Place,
  picture,
  pictureNamed,
  random,
  type Sound,
  shape,
  sound,
} from '../../../src/engine';
import { ClassicLevel, level } from '../../../src/play/level';
import { drag, field, type LevelFile, tap } from '../../../src/play/solving';
import { cast, story, vantu_kel_level_storytemp, wait } from '../../../src/play/story';
import { described } from '../../blame';
import { monkeyFindings } from '../../monkey/levelMonkey';
import { faultsOf, twinsOf } from './faultsOf';

/** Borrowed for their hints and win lines. */
const [LEVEL, STORY] = ['-103', '-story01_02'];
/**
 * Must equal the `zh` text of a row in `Cfg.Language`: the translation test finds its row by this
 * title and puts a bad translation into it.
 */
const TITLE = '谁躲在后面？';

/** The button wins, the decoy is wrong. */
class TwoBoxes extends ClassicLevel {
  /**
   * `plain` hands these over under the same names, and `onLoad` needs both nodes. A subclass that
   * overrides `start` keeps the handlers of `onLoad`; one that overrides `pressed` or `erred`
   * changes only the answer to one box.
   */
  button!: Node;
  decoy!: Node;
  jingle?: Sound;

  override onLoad() {
    // The point is converted to the button's own coordinates, so x does not depend on where the
    // button stands. `Fussy` relies on that.
    this.button.on('end', touch => this.pressed(this.button.fromWorld(touch.point).x), this);
    this.decoy.on('end', () => this.erred(), this);
  }
  protected pressed(_x: number) {
    this.winOnce();
  }
  protected erred() {
    this.gameError();
  }
}
class WinsAlone extends TwoBoxes {
  override start() {
    // No touch is involved, so the fault shows only to a check that waits longer than 8 s.
    this.after(8, () => this.winOnce());
  }
}
class WinsAnywhere extends TwoBoxes {
  override start() {
    this.node.on('end', () => this.winOnce(), this);
  }
}
class WinsWhenMoved extends TwoBoxes {
  override start() {
    this.node.on('move', () => this.winOnce(), this);
  }
}
class WinsWhenNudged extends TwoBoxes {
  override onLoad() {
    // Without a call to `super.onLoad` neither box answers a release, so a move on the button is
    // the only way to win.
    this.button.on('move', () => this.winOnce(), this);
  }
}
class WinsTwice extends TwoBoxes {
  protected override pressed() {
    this.gameRight();
    this.gameRight();
  }
}
class TellsTwice extends TwoBoxes {
  protected override pressed() {
    // Sent in addition to what `winOnce` causes, hence the 2 in the expected fault.
    bus.emit('level-won');
    this.winOnce();
  }
}
class WinsAfterScene extends TwoBoxes {
  protected override pressed() {
    this.after(1, () => this.winOnce());
  }
}
/** It can be played on while it says that it takes no moves. */
class Absent extends TwoBoxes {
  protected override erred() {
    this.gameState = 2;
  }
}
class Explains extends TwoBoxes {
  protected override erred() {
    // The reason is first given when the decoy is touched, so its missing translation comes to
    // light by playing the wrong moves, not by opening the level.
    this.gameError(undefined, { why: '没人译过的理由' });
  }
}
class Unmarked extends TwoBoxes {
  protected override erred() {}
}
class Unforgiving extends TwoBoxes {
  protected override erred() {
    // The usual mark still comes first, which keeps this apart from `Unmarked`. The solution wins
    // in a fresh level, but not once the decoy has been touched.
    super.erred();
    this.button.off();
  }
}
class Fussy extends TwoBoxes {
  protected override pressed(x: number) {
    // The button is 120 wide, so its edge is 60 from the middle, yet a touch wins only when it is
    // less than 8 off: 7 wins, 8 does not.
    if (Math.abs(x) < 8) this.winOnce();
  }
}
class Shuffled extends TwoBoxes {
  override start() {
    // A solution that taps the fixed point (-200, 200) wins while the draw is below 0.7. A draw of
    // 0.8 puts the button at 200, where it spans 140 to 260, and the tap misses.
    // `tap(field('button'))` follows the button instead.
    this.button.x = random() < 0.7 ? -200 : 200;
  }
}
/** Touching the decoy makes the button unusable: a dead end. */
class Trap extends TwoBoxes {
  protected override erred() {
    this.button.x = 2000;
  }
}

/**
 * `solve`, `wrong` and `exceptions` pass unchanged into the level file; the other fields shape the
 * prefab.
 */
interface Changes extends Partial<LevelFile> {
  script?: typeof TwoBoxes;
  button?: Place;
  title?: string;
  jingle?: Sound;
  more?: () => NodeSpec;
}

/**
 * `place` is spread after the default size, so a case can shrink the box to 4 × 4. The default of
 * 120 × 120 clears the minimum touch area of 90 × 60.
 */
const box = (name: string, place: Place) => shape(name, { width: 120, height: 120, ...place }, { fill: '#FFCB45' });

/**
 * With no changes this gives a level that passes, so a case needs to state only what sets it
 * apart.
 */
function plain({ script = TwoBoxes, button: place, title = TITLE, jingle, more, ...moves }: Changes = {}): LevelFile {
  const [button, decoy] = [box('button', { y: 200, ...place }), box('decoy', { y: -250 })];
  // The node from `more` comes last and is painted in front of both boxes. That lets a 200 × 200
  // lid at y 200 cover the 120 × 120 button, while a translucent pane at the same spot does not
  // count as hiding it.
  const prefab = level(script, title, { button, decoy, jingle }, button, decoy, ...(more ? [more()] : []));
  // `moves` is spread last, so an explicit `wrong: undefined` removes the default wrong moves
  // instead of leaving them in place.
  return { default: prefab, solve: [tap('button')], wrong: [tap('decoy')], ...moves };
}

class Tale extends vantu_kel_level_storytemp {
  GameUI01_02_01!: Node;
  button!: Node;

  override resetView() {}
  initEventGame01_02_01() {
    this.button.on('end', () => this.winStage(), this);
  }
}
class TaleWithoutGesture extends Tale {
  override initEventGame01_02_01() {
    this.after(2, () => this.winStage());
  }
}

/**
 * `solve` is keyed by stage number. `{ 1: [] }` is a solution without moves, which is played and
 * fails to win; `{}` has none for stage 1, which is reported before anything is played.
 */
function tale(script = Tale, asks = '帮她上车', solve: LevelFile['solve'] = { 1: [tap('button')] }): LevelFile {
  const button = box('button', { y: 200 });
  const stage = { from: 0, scene: node('street'), there: [], before: [wait(0.5)], asks, after: [wait(0.5)] };
  const parts = { cast: cast('minnow'), front: [button], own: { button }, stages: { '01_02_01': stage } };
  return { default: story(script, parts), solve };
}

/**
 * The file is built inside `load`, so `faultsOf` has already loaded the tables and started its run
 * by then.
 */
const faults = (id: string, file: () => LevelFile) => faultsOf({ id, load: async () => file() });

// These come close to a fault and must still pass. `needsSteadyHand` switches the shaky-hand check
// off, so it is not reported as needless either.
test.each<[string, Changes]>([
  ['a sound level', {}],
  ['a level that declares its exception', { script: Fussy, exceptions: { needsSteadyHand: 'It is about aiming.' } }],
  ['a shuffled level whose solution asks the script', { script: Shuffled, solve: [tap(field('button'))] }],
  ['a button behind glass', { more: () => box('pane', { y: 200, opacity: 100 }) }],
])('%s passes', async (_what, changes) => {
  expect(await faults(LEVEL, () => plain(changes))).toEqual([]);
});

// Each reason is a part of the expected line. In the last case the exception has a blank reason,
// which `declared` drops, so the fault stays.
test.each<[reason: string, Changes]>([
  ['wins by itself', { script: WinsAlone, solve: [], wrong: undefined }],
  ['wins on a touch anywhere', { script: WinsAnywhere, wrong: undefined }],
  ['a stray drag of 30 px at (-290, 350) wins', { script: WinsWhenMoved }],
  [
    "the first 30 px of the solution's drags win",
    { script: WinsWhenNudged, solve: [drag('button', { by: [200, 0] })] },
  ],
  ['mere taps on what the solution drags win', { solve: [drag('button', { by: [10, 0] })] }],
  ['the solution does not win', { solve: [tap('decoy')] }],
  ['"knob", which is not there', { solve: [tap('knob')] }],
  ['its win sends [game_success1, game_success1', { script: WinsTwice }],
  ['it tells of its win 1.0 s late', { script: WinsAfterScene }],
  ['it tells 2 times of its win', { script: TellsTwice }],
  ['plays on while `takesMoves` is false', { script: Absent, solve: [tap('decoy'), tap('button')] }],
  ['show no wrong mark', { script: Unmarked }],
  ['the wrong moves win', { wrong: [tap('button')] }],
  ['after the wrong moves the solution does not win', { script: Unforgiving }],
  ['is invisible', { button: { opacity: 0 } }],
  ['is off the screen', { button: { x: 900 } }],
  ['lies under the bottom bar', { button: { y: -570 } }],
  ['is too small for a finger: 4 × 4 px', { button: { width: 4, height: 4 } }],
  ['is hidden behind "lid"', { more: () => box('lid', { y: 200, width: 200, height: 200 }) }],
  ['a shaky hand does not win', { script: Fussy }],
  ['with seed 2 the solution does not win', { script: Shuffled, solve: [tap([-200, 200])] }],
  ['en: "没人译过的标题" is not translated', { title: '没人译过的标题' }],
  ['en: "没人译过的话" is not translated', { more: () => label('caption', '没人译过的话', { active: false }) }],
  ['en: "没人译过的理由" is not translated', { script: Explains }],
  ['no picture "no such picture"', { more: () => picture('gap', pictureNamed('no such picture')) }],
  ['no sound "no such sound"', { jingle: sound('no such sound') }],
  ['the exception "waitingWins" is not needed', { exceptions: { waitingWins: 'It once did.' } }],
  ['show no wrong mark', { script: Unmarked, exceptions: { noWrongMark: '' } }],
])('a level fails: %s', async (reason, changes) => {
  const found = await faults(LEVEL, () => plain(changes));
  expect(found).toContainEqual(expect.stringContaining(reason));
  // A level that is not a story has 0 stages, so its lines carry no stage number after the ID.
  expect(found.filter(line => !line.startsWith(`${LEVEL}: `))).toEqual([]);
});

test('a level fails without a hint and a win line, and when another file has its ID', async () => {
  expect(await faults('424242', plain)).toEqual([
    '424242: it has no hint in assets/texts/zh/levels',
    '424242: it has no win line in assets/texts/zh/levels',
  ]);
  // IDs are compared as strings: the two files with "7" are twins of each other, and "-7" has
  // none.
  const files = ['tap', 'drag', 'hold'].map((path, i) => ({ id: i < 2 ? '7' : '-7', path }));
  expect(files.map(file => twinsOf(file, files).length)).toEqual([1, 1, 0]);
});

test.each([
  ['ja', '', 'ja: "谁躲在后面？" is not translated'],
  ['ko', '뒤에 谁?', 'ko: "뒤에 谁?" has Chinese characters'],
  ['de', 'Wer ist %s?', 'de: "Wer ist %s?" has an unfilled place'],
  ['tw', '誰躲在後面？'.repeat(12), 'takes more than two lines'],
  ['de', 'Donaudampfschifffahrt', 'de: "Donaudampfschifffahrt" is too wide for its "sign"'],
] as const)('a level fails when its %s is "%s"', async (language, translation, fault) => {
  const row = Object.values(Cfg.Language.getAll()).find(({ zh }) => zh === TITLE)!;
  await Cfg.Language.load(language);
  // Kept for the `finally` block: the row is shared, and a bad translation left in it would reach
  // later tests even when the expectation fails.
  const right = row[language];
  row[language] = translation;
  try {
    // The sign spans y 0 to 80, clear of the button (140 to 260) and the decoy (-310 to -190), so
    // it adds no fault of its own.
    const sign = () => shape('sign', { width: 320, height: 80, y: 40 }, { fill: '#FFFFFF' }, label('words', TITLE));
    expect(await faults(LEVEL, () => plain({ more: sign }))).toContainEqual(expect.stringContaining(fault));
  } finally {
    row[language] = right;
  }
});

test('a stage of a story fails without its gesture, its solution or a translated prompt', async () => {
  expect(await faults(STORY, tale)).toEqual([]);
  const cases: [string, () => LevelFile][] = [
    ['it wins by itself', () => tale(TaleWithoutGesture)],
    ['the solution does not win', () => tale(Tale, undefined, { 1: [] })],
    ['it has no solution', () => tale(Tale, undefined, {})],
    ['en: "没人译过的要求" is not translated', () => tale(Tale, '没人译过的要求')],
  ];
  for (const [reason, file] of cases) {
    // Even a story with a single stage names it, hence the ":1" after the ID.
    expect(await faults(STORY, file)).toContainEqual(expect.stringContaining(`${STORY}:1: ${reason}`));
  }
});

test('an error names the line of the level before that of the engine or a kit', () => {
  const error = new Error('no node');
  // Innermost call first. The kit's line also lies under `src/levels`, so the folder alone does
  // not tell it from the level's own line, which must be named first.
  const lines = [
    'src/engine/tree/node.ts:9:1',
    'src/levels/tap/kit/bell.ts:7:1',
    'src/levels/tap/vantu_kel_level-1.ts:5:1',
  ];
  error.stack = `${error}${lines.map(line => `\n    at ring (/home/me/src/kestrin/${line})`).join('')}`;
  expect(described(error)).toBe(`Error: no node (${lines[2]}, thrown by ${lines[0]})`);
});

test('the monkey finds a dead end, and nothing in a sound level', async () => {
  const findings = (changes: Changes) => monkeyFindings({ id: LEVEL, load: async () => plain(changes) }, 200);
  expect(await findings({})).toEqual([]);
  expect(await findings({ script: Trap })).toEqual([expect.stringContaining('dead end: "button" is off the stage')]);
});
