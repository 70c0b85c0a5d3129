/*
 * Presents a reward with its picture, name and description, and celebrates once the screen is
 * open. What it shows comes from the item number that the controller stored before opening. A tap
 * runs the caller's callback if there is one, closes the screen and emits "itemReward-close", on
 * which the map lets the item fly to the company.
 */
import { audio, Label, type Node, needs, node, part, type Sound, sound } from '#engine';
import { clickLock } from '../../frame/Decorator';
import { FillsWindow } from '../../frame/fit/FillsWindow';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { click } from '../../screens/parts/click';
import { confetti, throwConfetti } from '../../screens/parts/confetti';
import { panel } from '../../screens/parts/panel';
import { rays } from '../../screens/parts/shining';
import { cheer } from '../art/figures';
import { itemDisplay } from '../art/pictures';
import { tapToGoOn } from '../parts/typedText';
import { FAINT, line, modal, put } from '../parts/widgets';
import { closeScreen } from '../screens';
import { tables } from '../tables';
import { UIItemRewardCtrl } from './UIItemRewardCtrl';

/** Shows what a level of the map has brought; a tap anywhere sends it on its way. */
export class UIItemRewardView extends View {
  btnOK!: Node;
  display!: Node;
  lblName = needs(Label);
  lblDesc = needs(Label);
  paper!: Node;
  fanfare!: Sound;

  private readonly data = UIItemRewardCtrl.data;

  override clickHandlers(): ClickEntry[] {
    return [[this.btnOK, this.onBtnOKClick]];
  }

  override onOpen() {
    this.updateView();
  }

  private updateView() {
    const itemID = this.data.getItemID();
    const row = tables.Item.get(itemID);
    put(this.display, itemDisplay(itemID));
    this.lblName.text = row?.itemName ?? '';
    // The case name from the Consult table wins over the item's own description; with neither, the
    // line stays empty.
    this.lblDesc.text = tables.Consult.get(itemID)?.CaseName ?? row?.itemDesc ?? '';
  }

  override onOpenCallBack() {
    audio.effect(this.fanfare);
    throwConfetti(this.paper);
    cheer(this.display);
  }

  @clickLock(1)
  private onBtnOKClick() {
    // Read before the callback runs, so the event names the item that was on show even if the
    // callback sets another.
    const itemID = this.data.getItemID();
    click();
    this.data.getOKFunc()?.();
    closeScreen(Manager.Res.resPath.UIItemReward);
    // The display node goes along because the map starts the flight from its place.
    this.emit('itemReward-close', itemID, this.display, tables.Item.get(itemID)?.icon);
  }
}

const display = node('itemDisplay', { y: 55 });
const lblName = line('lblName', '', { y: -225 }, 52, 540);
const lblDesc = line('lblDesc', '', { y: -290, color: FAINT }, 34, 540);
const paper = confetti('confetti', { y: 200 });
/**
 * Fills the window without a picture of its own, which makes a tap anywhere count.
 */
const btnOK = node('btnOK', {}, part(FillsWindow));

export default modal(
  'UIItemReward',
  part(UIItemRewardView, { btnOK, display, lblName, lblDesc, paper, fanfare: sound('magic') }),
  panel('获得新奖励！', { height: 720, y: 30 }, rays({ y: 55 }, 470), display, lblName, lblDesc),
  paper,
  tapToGoOn({ y: -430 }),
  btnOK,
);
