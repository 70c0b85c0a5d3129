/*
 * Exercises what the different level bases have in common: showing a wrong mark, giving a reason,
 * playing the sound of the hearts, and winning through a base that a script holds. Most tests show
 * a level built from an almost empty class, call the base directly and let simulated time pass
 * before looking at the nodes. The last one leaves levels aside and checks how component fields
 * are filled from nodes when a scene is shown.
 */
import { expect, test } from 'vitest';
import {
  audio,
  box,
  bus,
  Component,
  Label,
  label,
  type Node,
  needs,
  needsAll,
  node,
  type Prefab,
  part,
  type Touch,
} from '../../src/engine';
import {
  BaseLevel,
  BesideBase,
  ClassicLevel,
  level,
  levelBase,
  NumberedLevel,
  vantu_kel_level_base,
  vantu_kel_level_normal___001,
  vantu_kel_level_template,
} from '../../src/play/level';
import { named, Run } from '../run';

test('the shrinking wrong mark stands for 0.2 s and stays active at scale 0', async () => {
  class Shrinking extends ClassicLevel {
    protected override wrongForm = { form: 'shrinking' } as const;
  }
  const run = new Run();
  const script = run.show(level(Shrinking, '', {})).get(Shrinking)!;
  const mark = script.errorNode!;
  script.gameError();
  // The mark is looked at 0.45, 0.6 and 0.75 s after the error: full size, shrinking, gone. The
  // middle check has precision 0, so it accepts a scale strictly between 0 and 1.
  await run.seconds(0.45);
  expect(mark.scale).toBe(1);
  await run.seconds(0.15);
  expect(mark.scale).toBeCloseTo(0.5, 0);
  await run.seconds(0.15);
  expect(mark.scale).toBe(0);
  expect(mark.active).toBe(true);
});

class Classic extends ClassicLevel {}
class Numbered extends NumberedLevel {}
class Beside extends BesideBase {}
/**
 * Only a point and an empty finger list are supplied; the cast stands in for the remaining fields
 * of a touch.
 */
const touch = { point: { x: 700, y: 190 }, fingers: [] } as unknown as Touch;
const why = '还差一点点。';

// Each base takes a wrong move through a different method and argument order, so every row brings
// its own call. The result has to be the same: a node named "reason" on the stage.
test.each<[string, () => Prefab, (root: Node) => void]>([
  ['a classic level', () => level(Classic, '', {}), root => root.get(Classic)!.gameError({ x: 325, y: -477 }, { why })],
  [
    'a level base',
    () => level(vantu_kel_level_base, '', {}),
    root => root.get(vantu_kel_level_base)!.showWrong(touch, { why }),
  ],
  [
    'a numbered level',
    () => level(Numbered, '', {}),
    root => root.get(Numbered)!.playWrongAction(root, { x: 325, y: -477 }, { why }),
  ],
  [
    'a small base',
    () => level(Beside, '', {}, levelBase(BaseLevel, {})),
    root => root.get(BaseLevel)!.gameError({ why }),
  ],
])('%s says on the stage why a move was wrong, until it is won', async (_base, prefab, err) => {
  const run = new Run();
  const root = run.show(prefab());
  err(root);
  await run.seconds(0.5);
  const reason = named(root, 'reason');
  expect(reason.child(0)!.get(Label)!.text).toBe(why);
  // The whole bubble has to lie within x 15 to 735 and y 187 to 1087, even though some of the
  // moves are reported near an edge.
  expect(box.contains({ x: 15, y: 187, width: 720, height: 900 }, reason.plainBox())).toBe(true);
  bus.emit('level-won');
  expect(reason.isValid).toBe(false);
});

test('the longest reason stays until a slow reader is through', async () => {
  const run = new Run();
  const root = run.show(level(Classic, '', {}));
  const why = '1秒の遅刻！もっと長い線を、高いところから落とそう。';
  root.get(Classic)!.gameError({ x: 375, y: 667 }, { why });
  // five signs a second, after half a second to notice them
  const signs = why.match(/[\p{L}\p{N}]/gu)!.length;
  // Punctuation is not counted: the 23 letters and digits of this text make 0.5 + 23 / 5 = 5.1 s.
  await run.seconds(0.5 + signs / 5);
  expect(named(root, 'reason').isLive).toBe(true);
});

test.each(['played', 'switched off', 'missing'])('the sound of the hearts ends when it is %s', async state => {
  const run = new Run();
  const base = run.show(level(vantu_kel_level_base, '', {})).get(vantu_kel_level_base)!;
  if (state === 'switched off') audio.effect = () => 0;
  if (state === 'missing') base.rightStarSound = undefined;
  let isOver = false;
  base.playLikeAnimSound().then(() => (isOver = true));
  await run.frames();
  // One frame settles the promise if there is nothing to wait for; with a sound that plays it must
  // still be pending.
  expect(isOver).toBe(state !== 'played');
  await run.until(() => isOver, 5);
});

test('a script wins through the base that it holds', async () => {
  const run = new Run();
  let wins = 0;
  bus.on('game_success1', () => void wins++);
  // The same spec is passed as the field and as a child, so the script's field points at the base
  // that is really in the scene.
  const gameBase = levelBase(vantu_kel_level_template, {});
  const root = run.show(level(vantu_kel_level_normal___001, '', { gameBase }, gameBase));
  await run.seconds(1.5);
  expect(wins).toBe(1);
  expect(root.get(vantu_kel_level_normal___001)!.takesMoves()).toBe(false);
});

test('a field that needs a component takes the node that holds one, and names a node that holds none', () => {
  class Sign extends Component {
    head = needs(Label);
    rows = needsAll(Label);
  }
  const run = new Run();
  const [head, row, bare] = [label('head', 'a'), label('row', 'b'), node('bare')];
  // The fields are given nodes, but after showing they hold the labels on those nodes.
  const sign = run.show(node('sign', {}, part(Sign, { head, rows: [row] }), head, row)).get(Sign)!;
  expect(sign.head.text).toBe('a');
  expect(sign.rows[0]!.text).toBe('b');
  const broken = node('sign', {}, part(Sign, { head, rows: [bare] }), head, bare);
  // The message carries the field with its index and the name of the node, which leads straight to
  // the wrong entry.
  expect(() => run.show(broken)).toThrow('rows[0]: "bare" has no Label');
});
