/*
 * Builds the node tree of the phone chat and wires its parts to `ChatMode`, which fills the empty
 * labels at run time. The specs at module level are the fixed pieces; `chatScreen` joins them with
 * one message prefab for each side. Most pieces are both placed in the tree and passed to
 * `ChatMode` as fields, so the two uses must stay in step. `ChatMode` also finds buttons, panel
 * and banner pages by parent, child index and name, so the nesting matters as much as the fields.
 */
import {
  type Color,
  Layout,
  label,
  type NodeSpec,
  node,
  type Picture,
  Prefab,
  part,
  pic,
  picture,
  RichText,
  ScrollView,
  Sprite,
  shape,
  sound,
} from '#engine';
import { Shrinks } from '../../frame/fit/Shrinks';
import { clicks } from '../gestures/listening';
import { BaseLevel } from '../level/BaseLevel';
import { rightMark, wrongMark } from '../level/level';
import { drawn } from '../puppet/art';
import { beckoning } from '../scenery/idle';
import { cream, ink, sky, sun, white } from '../scenery/palette';
import { square } from '../scenery/placing';
import { ChatMode } from './ChatMode';
import { DialogItem, NAME_HEIGHT } from './DialogItem';

const WIDTH = 690;
const HEADER_Y = 356;
/**
 * Fills the gap between the goal strip and the tray: it reaches from 244 down to -256, while the
 * strip ends at 245 and the tray begins at -258.
 */
const LIST = { y: -6, width: WIDTH - 12, height: 500 };
const FADED: Color = '#8A7563';

/** `side` is -1 for the partner's messages, on the left, and 1 for the player's. */
function message(side: number) {
  // Name and bubble hang from this inner top corner, so a bubble that `DialogItem` resizes grows
  // downwards and away from the avatar.
  const edge = { x: side * 240, anchorX: side > 0 ? 1 : 0, anchorY: 1 };
  const icon = node('avatar', square(side * 288, -46, 84), part(Sprite));
  const nameLabel = label('name', '', { ...edge, y: 4, color: FADED }, { size: 28 });
  const text = node('text', { color: ink }, part(RichText, { size: 34, maxWidth: 470 }));
  const imgSprite = node('picture', square(0, 0, 140), part(Sprite));
  const look = { fill: side > 0 ? '#FFE9A8' : white, line: ink, lineWidth: 4, radius: 28 } as const;
  const bubble = shape('bubble', { ...edge, y: -NAME_HEIGHT }, look, text, imgSprite);
  const item = part(DialogItem, { icon, nameLabel, text, imgSprite, bubble });
  return new Prefab(node('message', { width: LIST.width, anchorY: 1 }, item, icon, nameLabel, bubble));
}

const optionTexts = [0, 1].map(() =>
  node('words', { color: ink }, part(RichText, { size: 32, lineHeight: 36, maxWidth: 600, align: 'center' })),
);
/**
 * The order is that of `kind` in `setDialog`: 0 truth, 1 fib, 2 neither. The rectangle is inset by
 * 3, half its stroke, so the outline just fills 646 by 96.
 */
const [truth, fib, neutral] = ['#D9F5C0', '#FFD9D2', white].map(fill =>
  drawn(
    `chat reply ${fill}`,
    [0, 0, 646, 96],
    () => `<rect x="3" y="3" width="640" height="90" rx="37" fill="${fill}" stroke="${ink}" stroke-width="6"/>`,
  ),
);
/**
 * Starts hidden, since `takesMoves` reads its `active` and `setDialog` shows it. The words must
 * stay direct children of the buttons, and the buttons of this node. Each click passes its index
 * as text, which `selectHandle` turns back into a number.
 */
const options = node(
  'replies',
  { active: false },
  ...optionTexts.map((words, i) =>
    picture(
      `reply ${i}`,
      neutral!,
      { y: -318 - i * 106 },
      clicks(ChatMode, 'selectHandle', { text: `${i}`, grow: 0.96 }),
      words,
    ),
  ),
);

const bannerPage = (name: string, icon: Picture, ...words: NodeSpec[]) =>
  node(name, { active: false }, picture('sign', icon, square(-290, 0, 110)), ...words);
const bannerWords = (name: string, y = 0) =>
  label(name, '', { x: 60, y, width: 560, height: 110 }, { size: 42, wraps: true });
/**
 * The pages must keep the order of `Banner`, as `showBanner` picks them by index. It looks for
 * `label1` on the goal page and `label0` on the others, and replaces the fill each time.
 */
const tipBgNode = shape(
  'banner',
  { y: -370, width: 1100, height: 190, active: false },
  { fill: sky, line: ink },
  bannerPage('goal', pic('bullseye'), bannerWords('label1')),
  bannerPage('fail', pic('mark-wrong'), bannerWords('label0')),
  bannerPage('success', pic('party-popper'), bannerWords('label0')),
);

const contentNode = node('messages', { anchorY: 1 }, part(Layout, { direction: 'column', gapY: 10, marginY: 14 }));
const scrollView = node('list', LIST, part(ScrollView, { content: contentNode }), contentNode);
const partnerIcon = node('partner', square(-280, HEADER_Y, 84), part(Sprite));
const titleLabel = label(
  'partner name',
  '',
  { x: -226, y: HEADER_Y, anchorX: 0 },
  { size: 34 },
  part(Shrinks, { room: 170 }),
);
/**
 * Anchored at its right end, so a longer status grows to the left. `showTyping` moves it to 22 px
 * right of the dots, for example 99.777 + 22 = 121.777.
 */
const statusLabel = label('status', '', { x: 122, y: HEADER_Y, anchorX: 1 }, { size: 30 });
/**
 * Has no x of its own, because `showTyping` sets it from the length of the partner's name.
 */
const typingAnimation = node(
  'typing dots',
  { y: HEADER_Y - 6, active: false },
  ...[-1, 0, 1].map(i =>
    shape('dot', square(i * 7 + 1, 0, 5), { form: 'circle', fill: ink }, beckoning(0.5, 0.5 + i / 10)),
  ),
);
const levelTitleLabel = label('goal line', '', { y: 275 }, { size: 30 }, part(Shrinks, { room: 640 }));
const phone = node(
  'phone',
  {},
  shape('screen', { y: -40, width: WIDTH, height: 900 }, { fill: cream, radius: 48 }),
  shape('header', { y: 340, width: WIDTH, height: 140 }, { fill: sun, radius: 48 }),
  shape('goal strip', { y: 275, width: WIDTH, height: 60 }, { fill: '#DDF1FB' }),
  shape('tray', { y: -374, width: WIDTH, height: 232 }, { fill: '#F1DFC0', radius: 48 }),
  picture('battery', 'low-battery-plain', { ...square(284, HEADER_Y, 54), angle: -90 }),
  shape('frame', { y: -40, width: WIDTH + 16, height: 916 }, { line: ink, lineWidth: 12, radius: 56 }),
);

/** The phone on which a chat runs. `emojiAtlas` holds the pictures that its texts name in `<img>` tags. */
export function chatScreen(emojiAtlas: Record<string, Picture>) {
  const [partner, player] = [message(-1), message(1)];
  const [rightNode, errorNode] = [rightMark({ y: -370 }), wrongMark()];
  return new Prefab(
    node(
      'chat',
      {},
      part(BaseLevel, { rightNode, errorNode, rightSound: sound('right') }),
      part(ChatMode, {
        myOptionsRichText: optionTexts,
        optionsBgSpriteFrame: [truth!, fib!, neutral!],
        // one kind of bubble holds texts and pictures alike
        dialogBoxPrefab: [partner, player, partner, player],
        contentNode,
        scrollView,
        tipBgNode,
        typingAnimation,
        emojiAtlas,
        titleLabel,
        statusLabel,
        levelTitleLabel,
        partnerIcon,
        xiuSound: sound('message'),
      }),
      ...[phone, partnerIcon, titleLabel, statusLabel, typingAnimation, levelTitleLabel],
      ...[scrollView, options, tipBgNode, errorNode, rightNode],
    ),
  );
}
