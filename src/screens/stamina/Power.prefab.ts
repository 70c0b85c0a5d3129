/*
 * Builds the node tree of the stamina overlay that lies on the level screen, for PowerView to
 * drive. Node specs are made first as constants, and the same constants go both into the tree and
 * into the fields of the parts that work on them. Two small components here keep the picture in
 * step with things that change while the level runs: one follows the level screen's add button,
 * the other swaps long words for icons.
 */
import {
  Align,
  type Color,
  Component,
  label,
  type Node,
  type NodeSpec,
  node,
  type PartSpec,
  type Picture,
  Prefab,
  part,
  pic,
  picture,
} from '#engine';
import { FillsWindow } from '../../frame/fit/FillsWindow';
import { Shrinks } from '../../frame/fit/Shrinks';
import { pill, pressable } from '../../play/scenery/buttons';
import { sun, white } from '../../play/scenery/palette';
import { ComesForward } from '../game/ComesForward';
import { LevelGameCtrl } from '../game/LevelGameCtrl';
import { hintPrice, skipPrice, videoReward } from '../game/prices';
import { PowerView } from './PowerView';
import { powerCounter } from './powerCounter';

/** Keeps its node on the face of the level screen's add button, and hides it with that button. */
class OnAddButton extends Component {
  icon!: Node;

  override lateUpdate() {
    const { node } = this;
    const { addFace: face, addIcon } = LevelGameCtrl.data;
    // PowerView switches `active` on the parent node for its own reasons, so the add button's
    // state goes into the opacity and the two don't overwrite each other.
    node.opacity = face?.isLive ? 255 : 0;
    // The face belongs to another branch of the tree, so its place has to be converted to the
    // space of this node's parent.
    if (face?.isLive) node.position = face.toSpaceOf(node.parent!);
    this.icon.angle = addIcon?.angle ?? 0;
  }
}

const ROOM = 72;

/** Shows a picture in place of a word that is too long for its small button. */
class WordOrPicture extends Component {
  word!: Node;
  icon!: Node;

  override lateUpdate() {
    // The limit is 108: a word 100 wide stays and is left to Shrinks, one 120 wide gives way to
    // the icon.
    const isShort = this.word.width < 1.5 * ROOM;
    this.word.active = isShort;
    this.icon.active = !isShort;
  }
}

/**
 * The number's text is empty here, as PowerView writes it in `showPower`.
 */
const staminaForVideo = videoReward('imgVideoBg', 'lblVideoNum', '', '体力值');
const [imgVideoBg, lblVideoNum] = staminaForVideo;
/**
 * The outer node is the one that PowerView shows and hides; the inner one moves with the add
 * button.
 */
const reward = node('Bot', {}, node('reward', {}, part(OnAddButton, { icon: imgVideoBg }), ...staminaForVideo));

/** The timed buttons cover those of the level screen one by one. */
function small(name: string, words: string, look: Picture, x: number, ...parts: PartSpec[]): NodeSpec {
  const word = label(`${name}Text`, words, {}, { size: 34 }, part(Shrinks, { room: ROOM }));
  const icon = picture(`${name}Icon`, look, { width: 50, height: 50, active: false });
  return pressable(name, { x, width: 90, height: 90 }, {}, word, icon, part(WordOrPicture, { word, icon }), ...parts);
}
/**
 * These start hidden, and PowerView pops them in one after another when a level takes long.
 */
const large = (name: string, words: string, x: number, fill: Color, ...price: (NodeSpec | PartSpec)[]): NodeSpec =>
  pill(name, words, { x, y: 16, width: 224, height: 134, active: false }, { fill, radius: 48, size: 42 }, ...price);
/** The price badge lies on the button's face, which leaves no room above it. */
const onFace = { y: 48 };

/**
 * Neighbours are 96 apart and 90 wide, which leaves a gap of 6. The place at -128 stays empty.
 */
const returnBtn = small('returnBtn', '返回', pic('left-arrow'), -320);
const tipBtn0 = small('tipBtn0', '提示', pic('light-bulb'), -32);
const restartBtn = small('restartBtn', '重玩', pic('counterclockwise-arrows-button'), -224, part(ComesForward));
const skipBtn0 = small('skipBtn0', '跳过', pic('fast-forward-button'), 64);
const powerBtn = large('powerBtn', '领体力', -238, white);
const tipBtn1 = large('tipBtn1', '看答案', 0, sun, ...hintPrice(onFace));
const skipBtn1 = large('skipBtn1', '跳关', 238, white, ...skipPrice(onFace));
/**
 * The keys have to match PowerView's field names, since the object is spread into its part below.
 */
const buttons = { returnBtn, restartBtn, tipBtn0, skipBtn0, powerBtn, tipBtn1, skipBtn1 };

const size = { width: 750, height: 100 };
const top = node('Top2', size, part(Align, { top: 36 }), returnBtn, restartBtn, tipBtn0, skipBtn0);
const bottom = node('Bot2', { ...size, height: 110 }, part(Align, { bottom: 40 }), powerBtn, tipBtn1, skipBtn1);
const state2 = node('state2', { active: false }, part(FillsWindow), top, bottom);

const counter = powerCounter();
/**
 * It covers the window so that PowerView can count touches, and lets them through so that the
 * level still gets them.
 */
const touchNode = node('touchNode', { touchesGoThrough: true }, part(FillsWindow));
const prices = { hintPrice: tipBtn1, skipPrice: skipBtn1 };

export default new Prefab(
  node(
    'Power',
    { width: 750, height: 1334 },
    part(PowerView, { counter, reward, lblVideoNum, state2, bottom, ...buttons, ...prices, touchNode }),
    reward,
    state2,
    counter,
    touchNode,
  ),
);
