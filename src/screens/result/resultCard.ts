/*
 * Lays out the result card as node specs built once when the module loads. The pieces are made
 * first, then placed in `card`, and the same constants are handed to the view through
 * `resultFields`, so layout and fields can't drift apart. `paper` is exported separately because
 * the prefab places it outside the card, although the celebration works with it.
 */
import {
  type Color,
  Layout,
  label,
  type NodeSpec,
  node,
  type Picture,
  type Place,
  part,
  partOf,
  pic,
  picture,
  RichText,
  Sprite,
  shape,
} from '#engine';
import { Shrinks } from '../../frame/fit/Shrinks';
import { mainPill, pill, pressable } from '../../play/scenery/buttons';
import { ink, white } from '../../play/scenery/palette';
import { paragraph } from '../../play/scenery/paragraph';
import { confetti } from '../parts/confetti';
import { cardClose, panel } from '../parts/panel';
import { KEYS_PER_RESULT_VIDEO } from '../parts/purse';
import { shining } from '../parts/shining';
import { Celebration } from './Celebration';

const HEIGHT = 700;
/**
 * The card's upper edge measured from its centre, 350. Things outside the card use it: the rating
 * buttons at -350 - 90 = -440, the poppers at 380.
 */
const TOP = HEIGHT / 2;

const lblText = paragraph('lblText', '恭喜过关', { y: -22, width: 530, height: 130 }, { size: 46 });
const lblAim = node('lblAim', { y: -115 }, part(RichText, { size: 34, align: 'center' }));

/** The idle and the chosen picture of a rating button. */
const faces = (name: string, idle: Picture, chosen: Picture) => [
  picture(`${name}Idle`, idle, { width: 54, height: 54 }),
  picture(`${name}Chosen`, chosen, { width: 72, height: 72, active: false }),
];
/**
 * Idle comes first and chosen second; `showChoice` relies on this order.
 */
const good = faces('sprGood', pic('thumbs-up'), pic('smiling-face-with-heart-eyes'));
const bad = faces('sprBad', pic('thumbs-down'), pic('sad-but-relieved-face'));

const round = { width: 96, height: 96 };
const btnGood = pressable('btnGood', { ...round, x: -78 }, {}, ...good);
const btnBad = pressable('btnBad', { ...round, x: 78 }, {}, ...bad);
const buttonLayout = node('buttonLayout', { y: -TOP - 90 }, btnGood, btnBad);

/** A small sign on the corner of a button. */
const sign = (icon: Picture, place: Place, fill: Color = white): NodeSpec =>
  shape(
    '_sign',
    { ...place, width: 56, height: 56 },
    { form: 'circle', fill, line: ink, lineWidth: 5 },
    picture('_icon', icon, { width: 32, height: 32 }),
  );

// one of these button groups shows, depending on the player's keys and the host
const size = { width: 252, height: 108 };
/**
 * Starts empty and hidden; the view fills it and shows it while seconds remain.
 */
const count = (name: string) => label(name, '', { y: -84, active: false }, { size: 34 });

const lblNormalNextCount = count('lblNormalNextCount');
const btnNext = mainPill('btnNext', '下一关', { ...size, width: 320 }, {}, lblNormalNextCount);
const normal = node('Normal', {}, btnNext);

const lblVideoNextCount = count('lblVideoNextCount');
const btnVideoNext = mainPill('btnVideoNext', '下一关', size, {}, lblVideoNextCount);
const keys = { icon: pic('key'), size: 48 };
const clapper = sign(pic('clapper-board'), { x: 108, y: 46 });
const btnVideo = pill('btnVideo', `+${KEYS_PER_RESULT_VIDEO}`, size, keys, clapper);
const video = node('Video', {}, part(Layout, { gapX: 28 }), btnVideo, btnVideoNext);

const sharePowerLabel = label('sharePowerLabel', '', { x: -86 }, { size: 38 });
/**
 * The next button at 66 and the share button at -40 are 106 apart, which leaves 18 between two
 * heights of 88. While the view holds the group at -50, the next button sits at 16, near the
 * middle.
 */
const btnShareNext = mainPill('btnShareNext', '下一关', { y: 66, width: 320, height: 88 });
const btnShare = pressable(
  'btnShare',
  { y: -40, width: 320, height: 88 },
  {},
  picture('_power', 'high-voltage', { x: -122, width: 46, height: 46 }),
  sharePowerLabel,
  label('lblShare', '分享录屏', { x: 36 }, { size: 38 }, part(Shrinks, { room: 200 })),
);
const share = node('Share', {}, btnShareNext, btnShare);

const btnClose = cardClose(HEIGHT);
const btnOppoMore = pill('btnOppoMore', '更多精彩', { y: -TOP - 220, active: false });

/**
 * `side` is -1 for left and 1 for right. It sets x to -262 or 262 and mirrors the right picture,
 * whose scaleX becomes -1.
 */
const popper = (name: string, side: number) =>
  node(
    name,
    { x: side * 262, y: TOP + 30 },
    picture('_popper', 'party-popper', { width: 150, height: 150, scaleX: -side }),
  );
const poppers = [popper('imgPopper', -1), popper('imgPopper2', 1)] as const;
const prizes = { won: pic('trophy'), skipped: pic('kangaroo') };
/**
 * The trophy's height of 215 is also the room for a winning figure, which is scaled to 0.88 * 215
 * = 189.2 high. The rays are 1.5 times as wide, 322.5.
 */
const prize = shining('imgPrize', prizes.won, { y: 165, width: 215 });
/**
 * Relies on `shining` putting the rays first and the picture second. They are needed apart: a skip
 * hides the rays but keeps the picture.
 */
const [rays, trophy] = prize.children as [NodeSpec, NodeSpec];
export const paper = confetti('confetti', { y: TOP + 90 });
/**
 * The prize pops in as a whole, so the rays and a winner that replaces the trophy come in with it.
 */
const celebration = part(Celebration, {
  trophy: partOf(trophy, Sprite),
  prizes,
  party: [rays, ...poppers],
  confetti: paper,
  entrances: [
    [prize, 0.2],
    [poppers[0], 0.4],
    [poppers[1], 0.45],
    [btnGood, 0.45],
    [btnBad, 0.55],
  ],
});

/** The card with everything on it and around it. */
export const card = node(
  'card',
  { y: 50 },
  celebration,
  ...poppers,
  panel(
    '成功通关',
    { height: HEIGHT },
    prize,
    lblText,
    lblAim,
    node('buttons', { y: -222 }, normal, video, share),
    btnClose,
  ),
  buttonLayout,
  btnOppoMore,
);

const spritesOf = (pictures: NodeSpec[]) => pictures.map(each => partOf(each, Sprite));

/**
 * The keys must match the field names of `UIResultView`; the prefab adds the two sounds.
 */
export const resultFields = {
  celebration,
  lblText,
  lblAim,
  buttonLayout,
  btnGood,
  btnBad,
  spGoodArr: spritesOf(good),
  spBadArr: spritesOf(bad),
  normal,
  btnNext,
  lblNormalNextCount,
  video,
  btnVideo,
  btnVideoNext,
  lblVideoNextCount,
  share,
  btnShare,
  btnShareNext,
  sharePowerLabel,
  btnClose,
  btnOppoMore,
};
