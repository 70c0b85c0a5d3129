/*
 * Builds the level screen as a tree of nodes and hands LevelGameView the ones it works with. Many
 * nodes are constants because they are used twice, as a child in the tree and as a reference for
 * the view or for a part such as IdlePulse or TouchAnswers. Fields that the view declares with
 * needs are given a node here, and the view gets the component on it.
 */
import {
  Align,
  InputBlocker,
  label,
  type NodeSpec,
  node,
  type PartSpec,
  type Place,
  Prefab,
  part,
  pic,
  shape,
  sound,
} from '#engine';
import { FillsWindow } from '../../frame/fit/FillsWindow';
import { Shrinks } from '../../frame/fit/Shrinks';
import { TouchAnswers } from '../../play/answers/TouchAnswers';
import { pill, pressable, roundButton } from '../../play/scenery/buttons';
import { cream, sun, white } from '../../play/scenery/palette';
import { currency } from '../currency/currency';
import { ground } from '../parts/ground';
import { KEYS_PER_VIDEO } from '../parts/purse';
import { TapGuard } from '../parts/TapGuard';
import { ClickSound } from './ClickSound';
import { ComesForward } from './ComesForward';
import { FirstTouch } from './FirstTouch';
import { IdlePulse } from './IdlePulse';
import { LevelGameView } from './LevelGameView';
import { LevelStage } from './LevelStage';
import { hintPrice, skipPrice, videoReward } from './prices';

const bar = (name: string, edge: PartSpec, height: number, ...things: NodeSpec[]): NodeSpec =>
  node(name, { width: 750, height }, edge, ...things);

/**
 * With centres 238 apart and a width of 214, neighbouring buttons leave a gap of 24. The outer
 * ones end at 238 + 107 = 345, inside the bar's half width of 375.
 */
const size: Place = { width: 214, height: 100 };
const keysForVideo = videoReward('imgBotVideo', 'lblVideo', `+${KEYS_PER_VIDEO}`, '脑力币');
/**
 * The icon is the first node of the reward. The view needs it by itself, to make it wobble and to
 * share it as addIcon.
 */
const [imgBotVideo] = keysForVideo;
const imgVideoBg = node('imgVideoBg', {}, ...keysForVideo);
const btnVideo = pressable('btnVideo', { ...size, x: -238 }, {}, imgVideoBg);
const btnTips = pill('btnTips', '提示', { ...size }, { icon: pic('light-bulb'), fill: sun }, ...hintPrice());
const btnNext = pill('btnNext', '跳过', { ...size, x: 238 }, { icon: pic('fast-forward-button') }, ...skipPrice());
const bottom = bar('Bot', part(Align, { bottom: 40 }), 110, btnVideo, btnTips, btnNext);

const btnBack = roundButton('btnBack', pic('left-arrow'), { x: -320 });
const btnSetting = roundButton('btnSetting', pic('gear'), { x: -128 });
const btnHome = roundButton('btnHome', pic('house'), { x: 114 });
const outline = { color: white, width: 7 };
/**
 * The label stands midway between btnSetting and btnHome: (-128 + 114) / 2 = -7. Shrinks gets a
 * room of 126 so that a long level number stays clear of both.
 */
const lblLevel = label('lblLevel', '', { x: -7 }, { size: 44, outline }, part(Shrinks, { room: 126 }));
/**
 * Label and button both leave y unset, so ComesForward finds them in one row. After a loss the
 * button rolls from x -224 to -7 and the label turns invisible. A different y on either would keep
 * the button in its place at the smaller size.
 */
const forward = part(ComesForward, { spot: lblLevel });
const btnRestart = roundButton('btnRestart', pic('counterclockwise-arrows-button'), { x: -224 }, forward);
/**
 * Stays hidden until a show-levelID event turns it on.
 */
const lblLevelID = label('lblLevelID', '', { y: -50, active: false }, { size: 30 });
const keyCounter = currency({ x: 264 });
const top = bar(
  'Top',
  part(Align, { top: 36 }),
  100,
  btnBack,
  btnRestart,
  btnSetting,
  btnHome,
  lblLevel,
  lblLevelID,
  keyCounter,
);

const window = part(FillsWindow);
const cover = shape('transform', { active: false }, { fill: cream }, window);
const stage = node('levelNode', {}, part(LevelStage, { cover }));
const guard = node('guard', {}, window, part(TapGuard));
/**
 * Off at first. The view turns it on when a level is solved, and entering a level turns it off
 * again.
 */
const eventBreak = node('eventBreak', { active: false }, part(FillsWindow), part(InputBlocker));

/**
 * The order of the children matters: the guard comes after the stage and the lower bar but before
 * the top bar, so it holds taps back from the first two only. The blocker comes last, to cover
 * everything.
 */
export default new Prefab(
  node(
    'LevelGame',
    { width: 750, height: 1334 },
    part(LevelGameView, {
      btnBack,
      btnRestart,
      btnSetting,
      btnHome,
      btnVideo,
      btnTips,
      btnNext,
      hintPrice: btnTips,
      skipPrice: btnNext,
      imgVideoBg,
      imgBotVideo,
      lblLevel,
      lblLevelID,
      currency: keyCounter,
      bottom,
      stage,
      guard,
      eventBreak,
      buttonSound: sound('click'),
      bgm: sound('music-play'),
    }),
    part(IdlePulse, { button: btnTips }),
    ground(cream),
    stage,
    cover,
    bottom,
    guard,
    top,
    node('clicks', { touchesGoThrough: true }, part(FillsWindow), part(ClickSound, { clickSound: sound('click') })),
    node('touchNode', { touchesGoThrough: true }, part(FillsWindow), part(FirstTouch), part(TouchAnswers, { stage })),
    eventBreak,
  ),
);
