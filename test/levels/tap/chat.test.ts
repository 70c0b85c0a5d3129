/*
 * Plays the chats from the data tables along each way through them and checks their texts and
 * pictures against the tables. The rows are loaded first, then pathsOf turns each chat into lists
 * of replies, and each list is played in a new level. The remaining tests cover the look of the
 * chat: the reply buttons, the scrolling and what happens to an unknown ID.
 */
import { expect, test, vi } from 'vitest';
import { Cfg } from '../../../src/data/Cfg';
import { GameData } from '../../../src/data/GameData';
import type { ChatModeRow } from '../../../src/data/rows';
import { node, RichText } from '../../../src/engine';
import { chatLevel, replies, SENT_PICTURES } from '../../../src/levels/tap/chat/chatLevel';
import { shown, until } from '../../../src/play/solving';
import { thrownIn } from '../../monkey/findings';
import { loadTables, openLevel } from '../openLevel';

// Has to finish before the rows are read below, since test.each needs the chats while the tests
// are still being declared.
await loadTables();
const chats = Object.values(Cfg.ChatMode.getAll());
const openChat = (levelID: number) => openLevel(chatLevel(levelID, '', node('place')));

/** Every way through a chat from a turn on. */
function pathsOf(chat: ChatModeRow, turn = 0): { picks: number[]; wins: boolean }[] {
  const [options, , right, next] = chat.dialog[turn]!;
  return options.flatMap((_, pick) => {
    // A value of 2 accepts either reply; otherwise it is the index of the one right reply.
    const wins = right === 2 || right === pick;
    // A path ends at a wrong reply, or at a right one with no next turn, whether that is missing
    // or -1.
    if (!wins || (next[pick] ?? -1) === -1) return [{ picks: [pick], wins }];
    // The pick goes in front of each path from the next turn on, and whether it wins is settled by
    // the end of that path. If pick 0 leads to a turn whose picks 0 and 1 both end the chat, the
    // results are [0, 0] and [0, 1].
    return pathsOf(chat, next[pick]).map(rest => ({ ...rest, picks: [pick, ...rest.picks] }));
  });
}

test.each(chats)('chat $levelID: right replies win it, and every wrong one restarts it', async chat => {
  const paths = pathsOf(chat);
  // Both outcomes must occur in each chat, or the loop below would test only one of them.
  expect(new Set(paths.map(({ wins }) => wins)).size).toBe(2);
  for (const { picks, wins } of paths) {
    const level = await openChat(chat.levelID);
    await level.play(replies(...picks));
    await level.wait(10);
    // The picks serve as the message, so a failure names the path that caused it.
    expect(level.events, `${picks}`).toEqual(wins ? ['game_success1', 'game_success2'] : ['onRestartBtn']);
    expect(thrownIn(level.run)).toEqual([]);
  }
});

test('every text that a chat names is written, and every picture in it is packed', () => {
  new GameData();
  // Collects the text IDs from the opening, the player's replies, which are stored as JSON, and
  // each turn with its options, answers and tips.
  const ids = chats.flatMap(({ startDialog, dialog, playerReply }) => [
    ...startDialog,
    ...Object.values<number[]>(JSON.parse(playerReply)).flat(),
    ...Object.values(dialog).flatMap(([options, answers, , , tips]) => [...options, ...answers.flat(), ...tips]),
  ]);
  // An ID of -1 stands for no text and is left out before the lookup.
  const texts = ids.filter(id => id !== -1).map(id => GameData.instance.getDialogByID(id));
  expect(texts).not.toContain('');
  const sent = texts.filter(text => text.includes('png')).map(text => text.split('.')[0]);
  // Comparing sets works in both directions: a picture that is named but not listed fails, and so
  // does one that is listed but never named.
  expect(new Set(sent)).toEqual(new Set(SENT_PICTURES.map(({ name }) => name)));
});

test('a single reply hides the second button for one turn; truth and fib are marked', async () => {
  const taxi = await openChat(-382);
  await taxi.play(until(shown('replies')));
  expect(taxi.sees(shown('reply 1'))).toBe(false);
  await taxi.play(replies(0), until(shown('replies')));
  expect(taxi.sees(shown('reply 1'))).toBe(true);

  const cake = await openChat(-380);
  await cake.play(until(shown('replies')));
  const options = cake.get('replies').getAll(RichText);
  // The last four characters are the mark in brackets: the first option is a lie, the second the
  // truth.
  expect(options.map(({ text }) => text.slice(-4))).toEqual(['(谎话)', '(真话)']);
});

test('a chat that is longer than the screen shows its latest message', async () => {
  const level = await openChat(-381);
  // The index of the right reply is passed on as the pick, which needs a first turn with a single
  // right answer.
  const [, , right] = chats.find(({ levelID }) => levelID === -381)!.dialog[0]!;
  await level.play(replies(right), until(shown('replies')));
  const [list, messages] = [level.get('list')!, level.get('messages')!];
  // Makes sure that the messages really overflow the list, as the check after it would otherwise
  // say little.
  expect(messages.height).toBeGreaterThan(list.height);
  expect(messages.children.at(-1)!.plainBox().y).toBeGreaterThan(list.plainBox().y);
});

test('an ID without a chat is logged and opens nothing', async () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  // The level is opened without waiting for it to be ready, since no phone ever appears for this
  // ID.
  const level = await openLevel(chatLevel(-1, '', node('place')), { ready: false });
  await level.wait(4);
  expect(level.sees(shown('phone'))).toBe(false);
  expect(logged).toHaveBeenCalledWith(expect.stringContaining('has no chat'));
  logged.mockRestore();
});
