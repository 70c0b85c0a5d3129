/*
 * Lays out a panel of developer shortcuts and carries them out. Some buttons change the game data
 * directly, such as keys, stamina and the highest passed level; others send an event and leave the
 * work to whoever listens. The jump button also reads the number typed into the Value box. Apart
 * from the close button, each button names its view method where it is built.
 */
import {
  EditBox,
  InputBlocker,
  Label,
  Layout,
  label,
  type Node,
  type NodeSpec,
  needs,
  node,
  Prefab,
  part,
  shape,
} from '#engine';
import { GameData } from '../../data/GameData';
import { Language } from '../../data/Language';
import { Shrinks } from '../../frame/fit/Shrinks';
import { GameUtils } from '../../frame/GameUtils';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { Platform } from '../../hosts/Platform';
import { clicks } from '../../play/gestures/listening';
import { pill, pressable } from '../../play/scenery/buttons';
import { ink, sun, white } from '../../play/scenery/palette';
import { click } from '../parts/click';
import { card } from '../parts/panel';

/** Shortcuts for developers. */
export class UICheatView extends View {
  btnClose!: Node;
  lblLanguage = needs(Label);
  /** The number of the level to jump to. */
  eValue = needs(EditBox);
  private gameData = GameData.instance;

  /**
   * The other buttons get their handlers from calls in the prefab, so listing them here as well
   * would bind them twice.
   */
  override clickHandlers(): ClickEntry[] {
    return [[this.btnClose, this.onClose]];
  }

  override onLoadComplete() {
    this.updateView();
  }

  onBtnAddKeyClick() {
    click();
    this.gameData.addKey(50);
  }

  onBtnAddKey100Click() {
    click();
    this.gameData.addKey(5000);
  }

  onAddPower() {
    this.gameData.addPower(100);
    // Sent after the change, so that a listener reading the stamina finds the new amount.
    this.emit('power-change');
  }

  onBtnFullAdTest() {
    click();
    // The assignment yields the new state, so the text matches what the flag has just become.
    const isOn = (this.gameData.isFullAdTest = !this.gameData.isFullAdTest);
    GameUtils.showText(isOn ? '开启一关一插屏！' : '关闭一关一插屏！');
  }

  /** Marks every level but the last as passed. */
  onOpenAllLevel() {
    const count = this.gameData.getMaxLevel();
    console.log(count);
    // With 60 levels the top level becomes 59, which leaves level 60 open but not passed.
    this.gameData.setTopLevel(count - 1);
    GameUtils.showText('已开启所有关卡');
  }

  onAdSuc() {
    Platform.instance.stopAllAd();
  }

  onBtnChangeLanguage() {
    const { instance: language } = Language;
    // Any language other than zh switches to zh, so repeated taps move between the two.
    language.lan = language.lan === 'zh' ? 'en' : 'zh';
    this.updateView();
  }

  // the four office buttons change nothing: the office game keeps its own save

  onBtnSetAdviserLevel() {
    GameUtils.showText('设置顾问等级成功');
  }
  onBtnSetOfficeLevel() {}
  onBtnSetOfficeCanUnlock() {
    GameUtils.showText('设置办公室可解锁');
  }
  onBtnSetGold() {}

  private updateView() {
    this.lblLanguage.text = Language.instance.lan === 'en' ? '语言: 英文' : '语言: 中文';
  }

  onBtnShowLevelIDClick() {
    this.emit('show-levelID');
  }

  onStoryTestPanel() {
    this.emit('story-test');
  }

  onBtnJumpLevelClick() {
    const { gameData } = this;
    const level = Number(this.eValue.text);
    // Number turns letters into NaN and an empty text into 0; both are refused here, as are 2.5
    // and numbers past the last level.
    if (!Number.isInteger(level) || level < 1 || level > gameData.getMaxLevel()) return;
    // Jumping to level 12 marks 11 as the highest passed and 12 as the current one. Both are set
    // and saved before the event, so its listeners find the new state.
    gameData.setTopLevel(level - 1);
    gameData.setCurLevel(level);
    gameData.saveData();
    this.emit('jump-level', level);
  }
}

const size = { width: 316, height: 84 };
const small = { size: 34 };
/**
 * The handler's type is taken from the second parameter of clicks, so a change to that signature
 * shows up here at compile time.
 */
const calls = (handler: Parameters<typeof clicks<UICheatView>>[1]) => clicks(UICheatView, handler);

const btnClose = pill('btnClose', '关闭', size, small);
const lblLanguage = label('lblLanguage', '', {}, small, part(Shrinks, { room: 272 }));
/**
 * Two buttons fill a row: 316 + 20 + 316 = 652 of the 660 available. These 14 make 7 rows, 7 × 84
 * + 6 × 24 = 732 high.
 */
const buttons: NodeSpec[] = [
  pill('btnAddKey', 'key+1', size, small, calls('onBtnAddKeyClick')),
  pill('btnAddKey100', 'key+100', size, small, calls('onBtnAddKey100Click')),
  pill('btnAddPower', '体力+5', size, small, calls('onAddPower')),
  pressable('btnChangeLanguage', size, {}, lblLanguage, calls('onBtnChangeLanguage')),
  pill('btnOpenAllLevel', '开启所有关卡', size, small, calls('onOpenAllLevel')),
  pill('btnShowLevelID', '显示关卡序号', size, small, calls('onBtnShowLevelIDClick')),
  pill('btnAdSuc', '广告直接成功', size, small, calls('onAdSuc')),
  pill('btnFullAd', '一关一插屏', size, small, calls('onBtnFullAdTest')),
  pill('btnSetAdviserLevel', '设置顾问等级', size, small, calls('onBtnSetAdviserLevel')),
  pill('btnSetOfficeLevel', '设置办公室等级', size, small, calls('onBtnSetOfficeLevel')),
  pill('btnSetOfficeCanUnlock', '设置办公室可解锁', size, small, calls('onBtnSetOfficeCanUnlock')),
  pill('btnSetGold', '设置放置金币', size, small, calls('onBtnSetGold')),
  pill('btnStoryTest', '打开故事测试', size, small, calls('onStoryTestPanel')),
  btnClose,
];

const box = (name: string, placeholder: string, x: number): NodeSpec => {
  // The same label is both the EditBox's text and a child of the box, and every call makes a new
  // one.
  const words = label('_words', '', {}, { size: 36 }, part(Shrinks, { room: 170 }));
  return shape(
    name,
    { x, y: -390, width: 200, height: 84 },
    { fill: white, line: ink, radius: 20 },
    part(EditBox, { words, placeholder }),
    words,
  );
};
const eValue = box('eValue', 'Value', 0);
const jump = { x: 222, y: -390, width: 200, height: 84 };

export default new Prefab(
  node(
    'UICheatView',
    {},
    part(UICheatView, { btnClose, lblLanguage, eValue }),
    part(InputBlocker),
    card(
      { width: 710, height: 930 },
      node('buttons', { y: 65, width: 660 }, part(Layout, { direction: 'rows', gapX: 20, gapY: 24 }), ...buttons),
      box('eID', 'ID', -222),
      eValue,
      pill('btnJumpLevel', '跳关', jump, { ...small, fill: sun }, calls('onBtnJumpLevelClick')),
    ),
  ),
);
