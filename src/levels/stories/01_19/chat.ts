/*
 * Holds a short branching phone chat as a table of numbered messages and builds the phone that
 * shows it. The level walks the table from message 0 by the ids in `next`, while PhoneDialog is
 * given the nodes made here: the scrolling list, an inactive message item and the labels of the
 * two answers. The name line and the group of answers are exported as well, because the level sets
 * the name's text and the answers' opacity itself.
 */
import { Layout, label, Mask, node, part, picture, ScrollView, shape } from '#engine';
import { clicks } from '#gestures';
import { animals, headPicture } from '#puppet';
import { cream, ink, pink, pressable, square, sun, white } from '#scenery';
import { PhoneDialog, PhoneDialogItem } from '#talk';
import { Shrinks } from '../../../frame/fit/Shrinks';

interface Message {
  text: string;
  /** The messages that may follow; null ends the chat. */
  next: number[] | null;
  isAnswer: boolean;
  delay: number;
  dir: number;
}

const minnow = (text: string, next: number[] | null): Message => ({ text, next, isAnswer: true, delay: 1, dir: 1 });
/**
 * Takes no null, so the chat can end only on a line of Minnow's. The level sends a lone follower
 * as Radish's reply and offers two as the player's choice, so Minnow's lines need one id or null,
 * and Radish's need two.
 */
const radish = (text: string, next: number[]): Message => ({ text, next, isAnswer: false, delay: 1, dir: 0 });

/** Three choices from node 0; none of them is wrong. */
export const chat: Record<number, Message> = {
  0: { text: '', next: [1, 9], isAnswer: false, delay: 0, dir: 0 },
  1: minnow('有人天天送我小鱼饼干！', [2]),
  2: radish('嫁给他！……等等，有线索吗？', [3, 7]),
  3: minnow('地上有一串大脚印。', [4]),
  4: radish('脚大心也大！不然就是只大鸭子。快躲起来看！', [5, 6]),
  5: minnow('好，纸箱侦探出动！', null),
  6: minnow('好，先吃一块再等。', null),
  7: minnow('饼干上有股黄油味。', [8]),
  8: radish('黄油？！那我来嫁！你先躲起来闻闻。', [5, 6]),
  9: minnow('我好像有神秘粉丝了！', [2]),
};

/** What the phone says about Radish. */
export const status = { online: '萝卜（在线）', typing: '萝卜（打字中……）' };
/** The same once the chat is over, by its last message. */
export const farewells: Record<number, string> = { 5: '萝卜（去挑婚纱了）', 6: '萝卜（也在偷吃）' };

const SCREEN_WIDTH = 600;
const radishFace = headPicture(animals.rabbit, 'happy');

/**
 * Index 0 is Radish on the left and 1 is Minnow on the right, the numbers that the level passes to
 * addItem as `icon`. For side -1 the face, 92 wide around -246, ends at -200, and the bubble, 460
 * wide around 36, starts at -194.
 */
const pages = [
  { side: -1, face: radishFace, fill: white },
  { side: 1, face: headPicture(animals.cat, 'happy'), fill: '#FFE9A8' as const },
].map(({ side, face, fill }) => {
  const words = label('words', '', { width: 420 }, { size: 33, wraps: true });
  const icon = picture('icon', face, square(side * 246, 0, 92));
  const look = { fill, line: ink, lineWidth: 4, radius: 30 };
  const bubble = shape('bubble', { x: -side * 36, width: 460, height: 104 }, look, words);
  return { words, icon, page: node(`page ${side}`, {}, icon, bubble) };
});
const dialogItem = node(
  'message',
  { width: SCREEN_WIDTH, height: 104, active: false },
  part(PhoneDialogItem, {
    pages: pages.map(({ page }) => page),
    imgIcons: pages.map(({ icon }) => icon),
    lblTexts: pages.map(({ words }) => words),
  }),
  ...pages.map(({ page }) => page),
);
/**
 * The anchor is the top edge, and 240 is half the height of the scroll node, so the list starts at
 * the top of the window and grows downwards.
 */
const itemContent = node(
  'messages',
  { y: 240, width: SCREEN_WIDTH, anchorY: 1 },
  part(Layout, { direction: 'column', gapY: 14, marginY: 14 }),
);
const dialogScroll = node(
  'scroll',
  { y: 70, width: SCREEN_WIDTH, height: 480 },
  part(Mask),
  part(ScrollView, { content: itemContent }),
  itemContent,
);

export const contact = label('name', status.online, { x: 45 }, { size: 40 }, part(Shrinks, { room: 440 }));
/**
 * One label for each answer button; `next` may therefore offer two choices at most.
 */
const lblButtonTexts = [0, 1].map(i => label(`words ${i}`, '', { width: 510 }, { size: 33, wraps: true }));
export const answers = node(
  'answers',
  {},
  ...lblButtonTexts.map((words, i) =>
    pressable(
      `answer ${i}`,
      { y: -240 - i * 120, width: 570, height: 98 },
      { fill: sun, radius: 34 },
      words,
      clicks(PhoneDialog, 'onBtnChooseClick', { text: `${i}` }),
    ),
  ),
);

export const phone = shape(
  'phone',
  { y: -45, width: SCREEN_WIDTH + 44, height: 900 },
  { fill: '#6C5B7B', line: ink, radius: 56 },
  shape('screen', { width: SCREEN_WIDTH, height: 856 }, { fill: cream, line: ink, radius: 38 }),
  shape(
    'contact',
    { y: 368, width: 570, height: 92 },
    { fill: pink, radius: 30 },
    picture('face', radishFace, square(-225, 0, 84)),
    contact,
  ),
  dialogScroll,
  dialogItem,
  answers,
  part(PhoneDialog, { dialogScroll, itemContent, dialogItem, lblButtonTexts }),
);
