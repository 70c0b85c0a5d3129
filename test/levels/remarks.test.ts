/*
 * Checks the speech bubbles with which levels answer a player's moves: that they hide nothing that
 * is still needed, that they lie behind certain things, and that the right one appears for a given
 * mistake. Most of it is tables, whose rows name a level, a bubble and the moves that should or
 * should not bring it up. Each row opens its level afresh, plays the moves, waits a moment and
 * then looks at the nodes of that instant. The last test watches every frame instead, because two
 * bubbles might overlap for a short time only.
 */
import { expect, test } from 'vitest';
import { boxesMeet } from '#gestures';
import { solve as cottage } from '../../src/levels/boards/coloring/vantu_kel_level-117';
import { arc, drag, type Moves, multiTouch, pointOn, stroke, swipe, tap, wait } from '../../src/play/solving';
import { openLevel } from './openLevel';

/**
 * Searches all nodes for a live one with this name. level.get would not do, as it falls back on a
 * hidden node when no visible one is found.
 */
const isShown = (level: Awaited<ReturnType<typeof openLevel>>, name: string) =>
  level.root.all().some(node => node.name === name && node.isLive);

/** The balloon is in colour, the rest of the picture isn't. */
const balloonAlone = [
  drag('board 0', { to: [90, -126] }),
  drag('board 2', { to: [90, -271] }),
  drag('board 4', { to: [90, -351] }),
];

// The columns are level, bubble, things that must stay uncovered, and moves. The two rows for
// "crowded" put different pairs into the same box and check the thing that is left over, which the
// player still has to pick up.
test.each<[string, string, string[], Moves]>([
  ['-1', 'advice', ['btnMeet'], [drag('btnMeet', { to: [0, -110] })]],
  ['-1', 'question', ['btnMeet'], [drag('btnMeet', { to: [100, -200] })]],
  ['-20', 'still grey', ['pane 3'], balloonAlone],
  ['-12', 'crowded', ['caterpillar'], ['pencil', 'other pencil'].map(one => drag(one, { to: 'tens' }))],
  ['-12', 'crowded', ['other pencil'], ['pencil', 'caterpillar'].map(one => drag(one, { to: 'tens' }))],
  ['903', 'advice', ['curls'], [drag('curls', { by: [0, 40] }), wait(0.6)]],
  ['-2', 'too deep', ['seal'], [tap('otter')]],
  ['276', 'sheep 3 speaks', ['meat', 'rock', 'herb'], [tap('sheep 3')]],
  ['276', 'odd sheep speaks', ['odd sheep', 'spot'], [tap(pointOn('odd sheep', -30, -140))]],
  ['276', 'reply 0', ['spot', 'meat', 'rock'], [drag('herb', { to: 'odd sheep' })]],
  ['-89', 'excuse', ['age'], [drag([-290, -333], { to: '1' })]],
])('%s: the bubble "%s" covers none of %s', async (id, bubble, things, moves) => {
  const level = await openLevel(id);
  await level.play(...moves, wait(0.4));
  // A bubble that isn't there covers nothing, so its presence is checked first.
  expect(isShown(level, bubble)).toBe(true);
  // Comparing the filtered names with an empty list makes a failure tell which things are covered.
  expect(things.filter(thing => boxesMeet(level.get(thing), level.get(bubble)))).toEqual([]);
});

test.each<[string, string, string, Moves]>([
  ['-85', 'tapped', 'goods/3/disc', [drag('goods/3', { to: [50, 42] }), tap('goods/4')]],
  ['-88', 'complaint', 'goods/0', [drag('goods/0', { to: [-89, 340] }), drag('goods/2', { to: 'slot 1' })]],
  ['-119', 'advice', 'board 0', [drag('board 0/item', { to: [200, -28] }), tap('viewer')]],
])('%s: the bubble "%s" appears behind %s', async (id, bubble, thing, moves) => {
  const level = await openLevel(id);
  await level.play(...moves, wait(0.4));
  // The two must really overlap here, in contrast to the table above; otherwise their order would
  // say nothing.
  expect(boxesMeet(level.get(thing), level.get(bubble))).toBe(true);
  const layers = level.root.all();
  // The place in the list of all nodes stands for the layer: what comes earlier is drawn further
  // back.
  expect(layers.indexOf(level.get(bubble))).toBeLessThan(layers.indexOf(level.get(thing)));
});

/**
 * Both fingers keep to one height while their distance grows from 60 to 400 px, so the gesture is
 * large enough and only its direction is wrong.
 */
const sideways = multiTouch(
  [
    [30, -150],
    [200, -150],
  ],
  [
    [-30, -150],
    [-200, -150],
  ],
);
/**
 * The fingers start 80 px apart and each moves by `way`, so the distance ends at 80 + 2 x way. A
 * negative `way` would bring them together.
 */
const upAndDown = (way: number) =>
  multiTouch(
    [
      [0, -220],
      [0, -220 + way],
    ],
    [
      [0, -300],
      [0, -300 - way],
    ],
  );
/**
 * The index in the list is the number of the board: board 0 goes to [-130, 335], board 3 to [-261,
 * 73]. The cast is needed because TypeScript sees the inner arrays as number[] and not as pairs.
 */
const redInTheCorner = [
  [-130, 335],
  [-261, 204],
  [-130, 73],
  [-261, 73],
].map((to, i) => drag(`board ${i}/item`, { to: to as [number, number] }));
/**
 * The three boards fill one row at y -93, with x at -269, -138 and -7, that is 131 px apart. The
 * sky above is left grey.
 */
const colouredTurtle = [
  drag('board 2/item', { to: [-269, -93] }),
  drag('board 3/item', { to: [-7, -93] }),
  drag('board 1/item', { to: [-138, -93] }),
];
/** The last board goes into one corner of the sky, so that the other stays grey. */
const grey = (corner: 'left' | 'right') => drag('board 0/item', { to: [corner === 'left' ? -138 : -269, 169] });
/**
 * The first ends at a distance of 120 px, too little for a doll; the second ends at 280 and opens
 * one.
 */
const [short, openDoll] = [upAndDown(20), upAndDown(100)];
/**
 * One finger moves on the doll while the other moves 260 px to her left. Their heights still part
 * from 100 to 400 px, so this counts as a pinch and must not bring the advice for a single finger.
 */
const besideDoll = multiTouch(
  [
    [0, -50],
    [0, 100],
  ],
  [
    [-260, -150],
    [-260, -300],
  ],
);

/**
 * In this sum a pencil reads as 1 and the caterpillar as 3. Two pencils in the same box make 11.
 */
const elevens = ['pencil', 'other pencil'].map(one => drag(one, { to: 'addend' }));
/**
 * The pencil before the 2 makes 12, the caterpillar is the 3, and the other pencil turns the
 * result into 11: 12 + 3 = 11, with every box filled but the sum wrong.
 */
const threeInTheMiddle = [
  drag('pencil', { to: 'tens' }),
  drag('caterpillar', { to: 'addend' }),
  drag('other pencil', { to: 'units' }),
];

// The columns are level, what the player does, bubble, moves, and whether that bubble should show.
// The second one only serves the title. Many rows come in pairs that differ in one move, so that
// the false one proves the bubble isn't simply shown each time. An example is the tap on the
// waiter in -79, which brings his aside, but not while the message is open. Others count: in -119
// the third drop on a sky that stays grey changes the answer from "still grey" to "beyond".
test.each<[string, string, string, Moves, boolean]>([
  ['-12', '2 + 11 = 13', 'gap', [...elevens, drag('caterpillar', { to: 'units' })], true],
  ['-12', 'two pencils in a box of an open sum', 'crowded', elevens, true],
  ['-12', '12 + 3 = 11', 'shrunk', threeInTheMiddle, true],
  ['-12', 'a pencil in the face of the teacher', 'not me', [drag('pencil', { to: [250, -160] })], true],
  ['-187', 'one finger', 'advice', [drag([0, -150], { by: [0, 100] })], true],
  ['-187', 'two fingers that pull the wrong way', 'advice', [sideways], false],
  ['-187', 'two fingers that pull sideways', 'up and down', [sideways], true],
  ['-187', 'a pinch with one finger on her', 'advice', [besideDoll], false],
  ['-187', 'two fingers that pull too little', 'farther', [short], true],
  ['-187', 'a tap on her when a doll is open', 'another', [openDoll, wait(0.8), tap('she')], true],
  ['-75', 'a pup carried to his parents too early', 'aside 1', [drag([0, -220], { to: [40, 60] })], true],
  ['-75', 'the same after both clues', 'claim', [tap('hat'), tap('hankie'), drag([0, -220], { to: [40, 60] })], true],
  ['1056', 'a card that is pinned to the empty poster', 'choice', [drag('stack', { to: 'poster' })], true],
  ['-79', 'a tap on the waiter', 'aside 2', [tap('waiter')], true],
  ['-79', 'a tap on him below the open message', 'aside 2', [tap('phone'), wait(0.6), tap('waiter')], false],
  ['1012', 'a tap on the lens where it hangs', 'look first', [tap('lens')], true],
  ['1012', 'a tap on the lens over a wrong box', 'look first', [drag('lens', { to: 'gift 4' }), tap('lens')], false],
  ['1012', 'a wrong guess', 'no fingers', [tap('gift 4')], true],
  ['1012', 'a right guess', 'no fingers', [tap('kitten box')], true],
  ['1012', 'a tap on a bow', 'no fingers', [tap('bow')], true],
  ['1012', 'a tap on the whiskers', 'whose whiskers', [tap('whiskers')], true],
  ['1012', 'a guess at the box beside them', 'no fingers', [tap(pointOn('gift 1', 100, 0))], true],
  ['1012', 'a lens at the edge of a box', 'look first', [drag('lens', { to: [-60, 36] }), tap('child')], false],
  ['1012', 'a second guess', 'no fingers', [drag('lens', { to: 'gift 0' }), tap('gift 2')], true],
  ['1012', 'the lens on the teddy', 'no kitten', [drag('lens', { to: 'gift 4' })], true],
  [
    '1012',
    'a tap on the box in which the lens has shown the kitten',
    'no fingers',
    [drag('lens', { through: ['kitten box'], to: [-215, 285] }), tap('kitten box')],
    false,
  ],
  [
    '1012',
    'a tap on that box',
    'stay',
    [drag('lens', { through: ['kitten box'], to: [-215, 285] }), tap('kitten box')],
    true,
  ],
  ['-119', 'a board on the picture', 'in the dark', [drag('board 0/item', { to: [-138, 38] })], false],
  [
    '-119',
    'a board on colour',
    'coloured twice',
    [drag('board 0/item', { to: [-138, 38] }), drag('board 1/item', { to: [-138, 38] })],
    true,
  ],
  ['-119', 'a turtle in full colour under a grey sky', 'still grey', colouredTurtle, true],
  ['-119', 'all boards on a sky that stays grey', 'still grey', [...colouredTurtle, grey('left')], true],
  [
    '-119',
    'the same for the third time',
    'beyond',
    [...colouredTurtle, grey('left'), grey('right'), grey('left')],
    true,
  ],
  ['-119', 'a rubbed picture', 'advice', [stroke([-250, 0], [-30, 0], [-250, 60], [-30, 60])], true],
  ['-119', 'a board between the cells', 'crooked', [drag('board 0/item', { to: [-73, -27] })], true],
  [
    '-119',
    'the same board, put straight',
    'crooked',
    [drag('board 0/item', { to: [-73, -27] }), drag('board 0/item', { to: [-138, 38] })],
    false,
  ],
  ['-117', 'a hand on the brush', 'advice', [tap([156, -276])], true],
  ['-118', 'a piece on the picture', 'in the dark', [drag('board 2/item', { to: [-1, -320] })], false],
  ['-118', 'a piece on the dog', 'in the dark', [drag('board 3/item', { to: [-245, -250] })], true],
  ['-118', 'a piece at his shoulder', 'in the dark', [drag('board 3/item', { to: [-135, -300] })], false],
  ['-117', 'a tap on a piece', 'stiff', [tap('board 1/item')], true],
  ['-117', 'a tap on a piece of the finished cottage', 'stiff', [...cottage, wait(0.3), tap('board 1/item')], false],
  ['-117', 'a picture that the pieces leave grey', 'still grey', redInTheCorner, true],
  ['-174', 'a hero who is pulled up by his star', 'excuse', [drag('logo', { to: [200, 200] })], true],
  ['-174', 'a hand on the cape beside the suitcase', 'excuse', [tap([-214, -314])], true],
  ['-2', 'a hand on the lid', 'stuck', [tap('lid')], true],
  ['-2', 'a hand on the lid while water runs out', 'too slow', [tap([-85, -30]), wait(1), tap('lid')], true],
  ['903', 'a tap on the cloud', 'too small', [tap([-150, 246])], true],
  ['903', 'a tap on the cloud beside the dog', 'too small', [tap([-85, 250])], true],
  ['903', 'a hat for the hut', 'oven', [drag('womans-hat', { to: 'hut' })], true],
  ['903', 'one after the sheep is off', 'too small', [drag('curls', { to: [-230, 230] }), tap([-150, 246])], false],
  ['-397', 'a stick that falls on the penguin', 'reason', [stroke([130, 10], [130, -130]), wait(6.2)], true],
  ['-397', 'a stick that falls into the sea', 'reason', [stroke([-325, 190], [-325, 80]), wait(6.2)], false],
  ['-14', 'a poke at a sheep', 'advice', [tap('sheep 3')], true],
  ['-14', 'a full circle', 'advice', [stroke(...arc([0, -90], 272, 105, -255))], false],
  ['313', 'sand swept aside', 'slips', [swipe(pointOn('item2', 0, -120), { by: [120, 0] })], true],
  ['313', 'sand swept to and fro', 'slips', [drag([60, -100], { through: [[240, -100]], to: [60, -104] })], true],
  ['313', 'a cup pushed at the other', 'slips', [swipe('item1', { by: [250, 0] })], false],
  ['313', 'a tap on the cup', 'slips', [tap('item2')], false],
  ['313', 'the small cup, dug out alone', 'other', [swipe('item1', { by: [0, -99] }), tap('item1')], true],
  [
    '313',
    'the small cup beside the large one',
    'sip',
    [swipe('item1', { by: [0, -99] }), swipe('item2', { by: [0, -99] }), tap('item1')],
    true,
  ],
  ['313', 'a pull at the cup', 'stuck', [swipe('item2', { by: [0, 120] })], true],
  ['229', 'the mouse on the beam', 'appetite', [tap('mouse')], true],
  ['229', 'an equal share', 'riddle', [drag('banana', { to: [0, -330] }), wait(1)], true],
  [
    '229',
    'the last fruit but one, given to the hedgehog',
    'right refusal',
    [
      ...['red-apple', 'pear', 'banana'].flatMap(fruit => [drag(fruit, { to: [0, -330] }), wait(1.2)]),
      drag('grapes', { to: 'right pan/plate' }),
      drag('tangerine', { to: [0, -330] }),
      wait(0.6),
    ],
    false,
  ],
])('%s: does %s get the advice to do what is missing?', async (id, _what, words, moves, isAdvised) => {
  const level = await openLevel(id);
  // The look comes 0.2 s after the last move and sees what is there at that time. Rows whose
  // answer needs longer, such as the falling stick in -397, bring their own wait.
  await level.play(...moves, wait(0.2));
  expect(isShown(level, words)).toBe(isAdvised);
});

// Both rows speak while the opening lines may still be running. In the second, the husband's
// remark also has to replace one that has begun.
test.each<[string, Moves]>([
  ['a remark', [tap('husband')]],
  ['a remark that cuts off another one', [tap('wife'), wait(0.5), tap('husband')]],
])('-74: %s and an opening line of the same speaker never show together', async (_what, moves) => {
  const level = await openLevel('-74');
  const seen = new Set<string>();
  // Each frame adds the names that are visible in it, joined into one string. If both show
  // together, the set gains "bubble 2 and aside 2", which the comparison below doesn't allow. The
  // set keeps one copy however many frames repeat it.
  level.onFrame = () => void seen.add(['bubble 2', 'aside 2'].filter(name => isShown(level, name)).join(' and '));
  // The callback is set before this line, so that the first frame of the moves is watched too. The
  // 6 s let the opening lines go on after the remark.
  await level.play(...moves, wait(6));
  // Frames without either bubble leave an empty string, which the filter drops. Since both names
  // are expected, the test also fails if one of the bubbles never came up.
  expect([...seen].filter(Boolean).sort()).toEqual(['aside 2', 'bubble 2']);
});
