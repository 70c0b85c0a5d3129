/*
 * Tests what a touch gives back when a thing has no reaction of its own, and when spoken words
 * vanish again. A small level holds one thing for each kind of behaviour, and an overlay above the
 * stage carries the component under test, which is handed that stage. The first table presses
 * things and compares what jiggles and what is heard; the second makes a thing speak, lets
 * something happen and looks at who is still visible. Both use the run that is rebuilt before each
 * case.
 */
import { beforeEach, expect, test } from 'vitest';
import { Mute, TouchAnswers } from '#answers';
import { audio, box, bus, fingers, instantiate, type Node, node, type Point, part, point, shape, sound } from '#engine';
import { draggable, onTap } from '#gestures';
import { ClassicLevel, level } from '#level';
import { painting, speakUp, square } from '#scenery';
import { eachJiggle } from '../../src/engine/show/jiggle';
import { named, Run } from '../run';

class Nursery extends ClassicLevel {
  ball!: Node;
  bell!: Node;
  switch!: Node;
  lamp!: Node;
  crate!: Node;

  override onLoad() {
    draggable(this, this.ball);
    draggable(this, this.crate, { home: false });
    onTap(this, this.bell, () => audio.effect(sound('star')));
    onTap(this, this.switch, () => audio.effect(sound('click')));
    // The lamp answers by showing its hidden light, so its case expects neither jiggle nor sound.
    onTap(this, this.lamp, () => void (this.lamp.child(0)!.active = true));
  }
}

const thing = (name: string, x: number, y: number, ...inside: Parameters<typeof node>[2][]) =>
  shape(name, square(x, y, 120), { fill: '#ff0000' }, ...inside);
const [ball, bell, crate] = [thing('ball', -250, 200), thing('bell', 0, 200), thing('crate', 250, 200)];
const [lever, lamp] = [thing('switch', -250, 0), thing('lamp', 250, -200, node('light', { active: false }))];
const art = [{ points: box.corners({ x: -50, y: -50, width: 100, height: 100 }), color: '#00ff00' as const }];
/**
 * The wall fills the whole stage, and its "corner" lies clear of the other things, so a press
 * there meets nothing but the backdrop.
 */
const nursery = level(
  Nursery,
  '',
  { ball, bell, switch: lever, lamp, crate },
  shape('wall', { width: 750, height: 1334 }, { fill: '#0000ff' }, node('corner', { x: 300, y: -400 })),
  ...[ball, bell, crate, lever, lamp, thing('toy', 0, 0), thing('window', 250, 0, part(Mute))],
  painting('vase', { x: 0, y: -200 }, art),
);

let run: Run;
let root: Node;
beforeEach(async () => {
  run = new Run();
  const stage = node('stage');
  const overlay = node('overlay', { width: 750, height: 1334, touchesGoThrough: true }, part(TouchAnswers, { stage }));
  root = run.show(node('screen', { width: 750, height: 1334 }, stage, overlay));
  root.on('start', () => {});
  named(root, 'stage').addChild(instantiate(nursery));
  await run.frames(2);
});

/** What jiggles, and what is heard, after a finger has pressed a thing and gone so far. */
async function answers(name: string, way: Point = { x: 0, y: 0 }) {
  const from = named(root, name).toWorld();
  // Emptied in place, so the result holds only the sounds of this one touch.
  audio.notes.length = 0;
  fingers.down(1, from);
  await run.frames();
  fingers.move(1, point.add(from, way));
  await run.frames();
  fingers.up(1, point.add(from, way));
  // Short enough that a jiggle begun by the touch is still running when it is looked for.
  await run.seconds(0.15);
  const jiggling: string[] = [];
  eachJiggle(({ name }) => void jiggling.push(name));
  return [jiggling.join(), audio.notes.map(note => note.sound).join()];
}

// Each row gives the thing, how far the finger goes, and the expected pair of jiggling name and
// sound. The ball and the crate are both dragged 150 px up: the ball, which slides home, is
// answered, while the crate, which stays put, is not.
test.each<[string, string, Point | undefined, string[]]>([
  ['a picture without a use', 'toy', undefined, ['toy', 'touched-small']],
  ['a painting', 'vase', undefined, ['vase', 'touched-small']],
  ['a thing that is tapped but wants to be dragged', 'ball', undefined, ['ball', 'touched-small']],
  ['a thing that slides home', 'ball', { x: 0, y: 150 }, ['ball', 'touched-small']],
  ['a thing that stays where it is put', 'crate', { x: 0, y: 150 }, ['', '']],
  ['a thing with an answer of its own', 'bell', undefined, ['', 'star']],
  ['a thing that only clicks', 'switch', undefined, ['switch', 'click']],
  ['a thing that changes its look', 'lamp', undefined, ['', '']],
  ['the backdrop', 'corner', undefined, ['', '']],
  ['scenery that is mute', 'window', undefined, ['', '']],
])('%s', async (_case, name, way, expected) => {
  expect(await answers(name, way)).toEqual(expected);
});

// The number is the wait between the ball's words and the event. After 0.3 s the bell's words
// replace the ball's; after 0 s both remain.
test.each<[string, number, () => unknown, string]>([
  ['words end older ones', 0.3, () => speakUp(named(root, 'bell')), 'bell'],
  ['two speak at once', 0, () => speakUp(named(root, 'bell')), 'ball,bell'],
  ['a touch ends what has been seen', 1, () => answers('corner'), ''],
  ['a quick second touch ends nothing', 0.3, () => answers('corner'), 'ball'],
  ['the win ends what has been seen', 1, () => bus.emit('level-won'), ''],
])('%s', async (_case, seconds, happens, left) => {
  // The bell starts hidden, so finding it active later proves that it spoke.
  named(root, 'bell').active = false;
  speakUp(named(root, 'ball'));
  await run.seconds(seconds);
  await happens();
  await run.frames(2);
  // The names are filtered in a fixed order, so "ball,bell" does not depend on who spoke first.
  expect(['ball', 'bell'].filter(name => named(root, name).active).join()).toBe(left);
});
