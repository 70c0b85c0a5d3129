/*
 * Links cards into pairs or chains by taps and drags and checks the lines that remain, the answer
 * to a wrong solution and the speech that goes with it. `lines` reads the drawn links by name and
 * `order` the current deal, so tests compare these before and after a wait. The later tests of the
 * two columns measure the words in the root's space, since cards, pins and words hang under
 * different nodes. Loops over several deals are there because positions change with each shuffle.
 */
import { describe, expect, test } from 'vitest';
import { box, bus, Drawing, point } from '../../../src/engine';
import { crossPairs, linkPairs } from '../../../src/levels/boards/match/board';
import rows from '../../../src/levels/boards/match/vantu_kel_level-320';
import pairs from '../../../src/levels/boards/match/vantu_kel_level108';
import { drag, type Move, movesOf, pointOn, stroke, tap, WINS, wait } from '../../../src/play/solving';
import { levelFiles } from '../files';
import { type OpenLevel, openLevel } from '../openLevel';

/**
 * Sorted, so that a test doesn't depend on the order in which links were made.
 */
const lines = (level: OpenLevel) =>
  level
    .get('lines')
    .children.map(line => line.name)
    .sort();
/**
 * The order of the children is the order in which the items were dealt.
 */
const order = (level: OpenLevel) => level.get('option').children.map(item => item.name);

test.each(levelFiles.filter(({ path }) => path.includes('/match/')))(
  'board $id is won from many shuffles',
  async file => {
    const { default: prefab, solve } = await file.load();
    // Each seed gets a fresh level, and the message names the seed because all six run inside one
    // test.
    for (let seed = 1; seed <= 6; seed++) {
      const level = await openLevel(prefab, { seed });
      await level.play(...movesOf(solve)!);
      expect(await level.within(1, () => level.isWon), `seed ${seed}`).toBe(true);
    }
  },
);

describe('two columns', () => {
  const card = (name: string) => `${name}/card`;
  const link = (from: string, to: string) => drag(card(from), { to });

  // A line is named after the item chosen first and then its partner, so a drag from the right
  // gives `o1s2`. An item holds one link at most: a new one on either end replaces the old.
  test.each<[string, Move[], string[]]>([
    ['a drag from the right', [link('o1', 's2')], ['o1s2']],
    ['two taps', [tap(card('s0')), tap(card('o3'))], ['s0o3']],
    ['a drag after a tap', [tap(card('s0')), link('o3', 's1')], ['o3s1']],
    ['a second choice in one column', [tap(card('s0')), tap(card('s1')), tap(card('o3'))], ['s1o3']],
    ['a drag that ends on the pin', [drag(card('s0'), { to: pointOn('o0', -83, 0) })], ['s0o0']],
    ['a link to a linked item', [link('s0', 'o0'), link('s1', 'o0')], ['s1o0']],
    ['a link from a linked item', [link('s0', 'o0'), link('s0', 'o1')], ['s0o1']],
    ['a drag within one column', [link('s0', 's1')], []],
  ])('%s', async (_, moves, expected) => {
    const level = await openLevel(pairs);
    await level.play(moves);
    expect(lines(level)).toEqual(expected);
  });

  test('a wrong answer turns its wrong lines red, and is then cleared and dealt anew', async () => {
    const level = await openLevel(pairs);
    const dealt = order(level);
    await level.play(crossPairs(4));
    // The shape drawn last gives the colour that is seen, so only that one is looked at.
    const red = level.get('lines').children.filter(line => line.get(Drawing)!.drawn.at(-1)!.color === '#FF0000');
    // `crossPairs` swaps the partners of the first two items and leaves the others right.
    expect(red.map(line => line.name)).toEqual(['s0o1', 's1o0']);
    await level.wait(0.8);
    expect(lines(level)).toEqual([]);
    expect(order(level)).not.toEqual(dealt);
  });

  test('after a wrong answer the pairs that were right keep flowers, and only those', async () => {
    const level = await openLevel(pairs);
    const flowers = () =>
      ['s0', 's1', 's2', 's3', 'o0', 'o1', 'o2', 'o3'].filter(name => level.get(`${name}/card/flower`).active);
    // Three of four pairs are no complete answer yet, so nothing is judged and no flower may show.
    await level.play(linkPairs(3));
    expect(flowers()).toEqual([]);
    await level.play(crossPairs(4), wait(1.5));
    // The lines are already cleared by now, but the flowers on pairs 2 and 3 outlast them.
    expect([lines(level), flowers()]).toEqual([[], ['s2', 's3', 'o2', 'o3']]);
  });

  /** From the tail of a card's words to its pin. */
  const tailGap = (level: OpenLevel, speaker: string) => {
    // The tip lies 50 px below the tail's origin. It is converted to the root's space so that it
    // can be compared with the pin, which has another parent.
    const tip = level.get(`${speaker}/card/protest/tail`).toSpaceOf(level.root, { x: 0, y: -50 });
    return point.distance(tip, level.get(`${speaker}/card/pin`).toSpaceOf(level.root));
  };
  // Only these two are searched, because a crossed answer gives wrong partners to `s0` and `s1`
  // alone.
  const speakerOf = (level: OpenLevel) => ['s0', 's1'].find(name => level.get(`${name}/card/protest`).active)!;

  test('of the cards with a wrong partner the upper one says so, and its words go along when it is dealt anew', async () => {
    const level = await openLevel('113');
    // Taken out as a plain number, so it still holds the old place after the cards are dealt anew.
    const { index } = level.get('s0');
    // A lower index means a higher card, so `s0` is the one expected to speak.
    expect(index).toBeLessThan(level.get('s1').index);
    await level.play(link('s1', 'o0'), link('s0', 'o1'), link('s2', 'o2'), link('s3', 'o3'), wait(0.2));
    const words = level.get('s0/card/protest');
    // the host moves words up a little from the lowest card
    const isBeside = () => Math.abs(words.toSpaceOf(level.root).y - level.get('s0').toSpaceOf(level.root).y) < 30;
    expect(words.active).toBe(true);
    await level.wait(1.3);
    // Three things at once: the card has really moved, its words are still shown, and they have
    // moved with it.
    expect([level.get('s0').index === index, words.active, isBeside()]).toEqual([false, true, true]);
  });

  test('the words of an upper card leave its wrong line in sight, and then the other card has its turn', async () => {
    const level = await openLevel('103');
    for (let deal = 0; deal < 8; deal++) {
      await level.play(crossPairs(4), wait(0.2));
      const speaker = speakerOf(level);
      const pinOf = (name: string) => level.get(`${name}/card/pin`).toSpaceOf(level.root);
      // The ends of the speaker's wrong line: `s0` was linked to `o1`, and `s1` to `o0`.
      const [from, to] = [pinOf(speaker), pinOf(speaker === 's0' ? 'o1' : 'o0')];
      const words = level.get(`${speaker}/card/protest`);
      // The point at this share of the line is brought into the words' own space, where their
      // rectangle is defined.
      const isHidden = (share: number) =>
        box.holds(words.rect, words.fromWorld(level.root.toWorld(point.between(from, to, share))));
      // Only cards in the upper half, with a pin above 0, promise a free view of their line. The
      // tail has to be near its pin in either half.
      if (from.y > 0) expect([0.2, 0.4, 0.6, 0.8].filter(isHidden), `deal ${deal}`).toEqual([]);
      expect(tailGap(level, speaker), `deal ${deal}`).toBeLessThan(40);
      await level.wait(2.6);
      // By now the cards have been dealt again, and the other of the two wrong cards is speaking.
      expect(speakerOf(level)).toBe(speaker === 's0' ? 's1' : 's0');
    }
  });

  test('wherever the cards are dealt, neither their words nor a line cross the figure below', async () => {
    const level = await openLevel('113');
    const host = level.get('host');
    // The figure's upper edge, taken from its local height and expressed in the root's space.
    const top = host.toSpaceOf(level.root, { x: 0, y: host.height }).y;
    const pins = [0, 1, 2, 3].map(i => level.get(`s${i}/card/pin`).toSpaceOf(level.root).y);
    expect(Math.min(...pins)).toBeGreaterThan(top + 20);
    const heights = new Set<number>();
    for (let deal = 0; deal < 5; deal++) {
      // Read before the answer, so the first deal counts too. All four are measured, whether or
      // not their words are showing.
      for (const i of [0, 1, 2, 3]) heights.add(level.get(`s${i}/card/protest`).toSpaceOf(level.root).y);
      await level.play(crossPairs(4), wait(1.5));
    }
    // Words are allowed 64 px below their own position; none may reach under the figure's upper
    // edge with that.
    expect([...heights].filter(y => y - 64 < top)).toEqual([]);
  });

  test('a line that is being drawn stays in sight where the finger passes the figure or its words', async () => {
    const level = await openLevel('113');
    const { index } = level.get('band');
    // Later siblings are drawn over earlier ones, so neither the figure nor its advice may come
    // after the band.
    expect(['host', 'advice'].filter(name => level.get(name).index > index)).toEqual([]);
  });

  test('the tail of words ends beside the pin of their card, wherever it is dealt', async () => {
    const level = await openLevel('103');
    for (let deal = 0; deal < 6; deal++) {
      await level.play(crossPairs(4), wait(1.5));
      expect(tailGap(level, speakerOf(level)), `deal ${deal}`).toBeLessThan(40);
    }
  });

  test('words that a touch hushed while the cards were dealt hang in their place the next time', async () => {
    const level = await openLevel('113');
    for (let deal = 0; deal < 8; deal++) {
      await level.play(crossPairs(4));
      // From the second round on, this measures words that were hushed in the middle of the
      // previous deal.
      expect(tailGap(level, speakerOf(level)), `deal ${deal}`).toBeLessThan(40);
      const dealt = order(level).join();
      // Waits for the new order itself instead of a fixed time, so that the touch falls shortly
      // after the cards begin to be dealt.
      await level.within(2, () => order(level).join() !== dealt);
      await level.wait(0.15);
      // Sent over the bus, the touch hushes the words without choosing any card.
      bus.emit('level-touched');
      await level.wait(0.5);
    }
  });

  test('an answer that is put right under the wrong mark wins once, and is not shuffled', async () => {
    const level = await openLevel(pairs);
    const dealt = order(level);
    // No pause stands between the crossed links and the taps that correct them, so the fix comes
    // before the wrong answer is cleared.
    await level.play(
      crossPairs(4).slice(0, 4),
      ['s0', 'o0', 's1', 'o1'].map(name => tap(card(name))),
    );
    await level.play(linkPairs(1), wait(4));
    expect(level.wins).toEqual(WINS);
    // An unchanged order proves that the pending shuffle was dropped.
    expect(order(level)).toEqual(dealt);
  });
});

describe('three rows', () => {
  // Takes a key apart by its characters: `1a` becomes `rows/1/a/card`.
  const spot = ([row, letter]: string) => `rows/${row}/${letter}/card`;
  /** "0a-1b" is one stroke, "2c" a tap. */
  const gestures = (text: string) =>
    text.split(' ').map(keys => (keys.includes('-') ? stroke(...keys.split('-').map(spot)) : tap(spot(keys))));

  test('the cards that can complete a chain beckon', async () => {
    const level = await openLevel(rows);
    // This link joins rows 1 and 2, so just row 0 can complete the chain and only its pins grow.
    await level.play(gestures('1a-2b'), wait(0.2));
    const pinSize = (key: string) => level.get(spot(key)).child('pin')!.scale;
    expect(['0a', '0b', '0c'].every(key => pinSize(key) > 1)).toBe(true);
    expect(['1a', '1c', '2b', '2a'].map(pinSize)).toEqual([1, 1, 1, 1]);
  });

  // A full chain is named from row 0 on, however it was drawn, while a link of two keeps its drawn
  // order: `2b` and then `1c` gives `2b-1c`. Items must lie in adjacent rows, and each belongs to
  // one chain at most.
  test.each([
    ['a chain is kept in the order of the rows', '2c-1b-0a', ['0a-1b-2c']],
    ['three taps make a chain', '0a 1b 2c', ['0a-1b-2c']],
    ['an outer tap completes the latest link', '0a-1a 0b-1b 2c', ['0a-1a', '0b-1b-2c']],
    ['a middle item frees its partner', '0a-1a 1a-2b', ['1a-2b']],
    ['a middle item dissolves a full chain', '0a-1a-2a 1a', []],
    ['an end item shortens a full chain', '0a-1b-2c 0a', ['1b-2c']],
    ['a choice is dropped for a row that is not adjacent', '0a 2b 1c', ['2b-1c']],
    ['a new link takes its target from another chain', '0a-1a-2a 0b-1a', ['0b-1a']],
    ['no item is in two chains', '0a-1a-2a 0b-1b 2a', ['0b-1b-2a']],
  ])('%s', async (_, text, expected) => {
    const level = await openLevel(rows);
    await level.play(gestures(text));
    expect(lines(level)).toEqual(expected);
  });
});
