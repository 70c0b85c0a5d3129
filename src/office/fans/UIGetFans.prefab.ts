import {
  Label,
  Layout,
  label,
  type Node,
  needs,
  needsAll,
  node,
  part,
  partOf,
  picture,
  shape,
  shuffle,
  tween,
} from '#engine';
import { beckoning, coral, ink, mainPill, white } from '#scenery';
import { ADVENTURE } from '../../data/adventure';
import { GameData } from '../../data/GameData';
import { clickLock } from '../../frame/Decorator';
import { GameUtils } from '../../frame/GameUtils';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { Platform } from '../../hosts/Platform';
import { paragraph } from '../../play/scenery/paragraph';
import { click } from '../../screens/parts/click';
import { card } from '../../screens/parts/panel';
import { popIn } from '../../screens/parts/popIn';
import { rays } from '../../screens/parts/shining';
import { Offer } from '../../screens/parts/video';
import { cheer } from '../art/figures';
import { forVideo } from '../parts/video';
import { line, modal, plate, sized, videoPill } from '../parts/widgets';
import { type FansRoleRow, GetWay } from '../rows';
import { tables } from '../tables';
import { Egg, egg } from './Egg';
import { UIGetFansCtrl } from './UIGetFansCtrl';

/** Seconds until an egg opens by itself. */
const COUNTDOWN = 5;
/** Seconds that an egg takes to crack, and a fan to come out and settle. */
const CRACKING = 0.5;
const HATCHING = 0.8;
/** Seconds between the knocks that crack an egg. */
const KNOCK = 0.18;

/**
 * Follows a level that brings a fan. Whichever egg is tapped holds that fan; the others show fans that a video would
 * bring, and a video buys one more choice among those.
 */
export class UIGetFansView extends View {
  title = needs(Label);
  eggs = needsAll(Egg);
  /** The light behind the chosen fan, and the badge above. */
  lightNode!: Node;
  won!: Node;
  /** What is seen until an egg is chosen. */
  choosing!: Node;
  time = needs(Label);

  btnGroup = needs(Layout);
  goHome!: Node;
  goHomeText = needs(Label);
  tryAgain!: Node;
  tryAgainText = needs(Label);

  private readonly data = UIGetFansCtrl.data;
  private currentEggAmount = 1;
  /** The fan of the level, and after the second choice the one who was chosen. */
  private mainEggData!: FansRoleRow;
  /** How the level's fan is won; a video that claims the fan turns it into `Level`. */
  private currentFirstEggGetWay = GetWay.Level;
  private otherEggRoleIDList: number[] = [];
  private surplusTime = COUNTDOWN;
  private chooseTimes = 0;
  private isStopClick = false;
  private isLeaving = false;
  private readonly claimOffer = new Offer();
  private readonly secondChoice = new Offer();

  private get isUnclaimed() {
    return this.currentFirstEggGetWay === GetWay.LevelThenVideo;
  }

  override clickHandlers(): ClickEntry[] {
    return [
      ...this.eggs.map((each, slot): ClickEntry => [each, () => this.chooseHandle(slot)]),
      [this.goHome, this.goHomeHandle],
      [this.tryAgain, this.tryAgainHandle],
    ];
  }

  override onLoadComplete() {
    this.updateView();
  }

  private updateView() {
    const { data } = this;
    const progress = GameData.instance;
    this.mainEggData = data.getRoleRewardByLevel(data.vo.currentLevel)!;
    this.currentFirstEggGetWay = this.mainEggData.getWay;
    if (this.isUnclaimed) this.setWords('是否领取粉丝？', '放弃', '领取');
    else progress.addFansRecruit(this.mainEggData.id);
    this.emit('gamelog', 'Role_recruitbutton_show');
    this.otherEggRoleIDList = progress.getVideoRoleList();
    this.tryAgain.active = this.otherEggRoleIDList.length > 0;
    const swapsButtons = `${Platform.instance.server.getSwitchNumberFiled('FansButtonSwitch')}` === '0';
    this.btnGroup.rightToLeft = swapsButtons && progress.getEnterEggTimes() % 2 === 0;
    this.offerEggs(1 + this.otherEggRoleIDList.length);
    this.report('appear');
  }

  private report(step: string) {
    this.emit('gamelog', `Role_reward_${step}_${GameUtils.padding(this.mainEggData.id, 3)}`);
  }

  private setWords(title: string, leave: string, video: string) {
    this.title.text = title;
    this.goHomeText.text = leave;
    this.tryAgainText.text = video;
  }

  // ---- choosing

  private offerEggs(amount: number) {
    this.currentEggAmount = amount;
    for (const [slot, each] of this.eggs.entries()) {
      each.offer(this.chooseTimes > 0);
      each.node.active = slot < amount;
    }
    this.btnGroup.node.active = this.lightNode.active = this.won.active = this.isStopClick = false;
    this.choosing.active = true;
    this.initAutoOpenTimer();
  }

  private initAutoOpenTimer() {
    this.surplusTime = COUNTDOWN;
    this.time.text = this.surplusTime;
    this.every(1, () => {
      this.time.text = --this.surplusTime;
      if (this.surplusTime <= 0) this.chooseHandle(this.currentEggAmount === this.eggs.length ? 1 : 0);
    });
  }

  @clickLock(0.3)
  private chooseHandle(slot: number) {
    if (this.isStopClick) return;
    this.isStopClick = true;
    for (const each of this.eggs) each.standStill();
    this.cancel();
    this.choosing.active = false;
    ++this.chooseTimes === 1 ? this.updateAllRole(slot) : this.updateSecondRole(slot);
  }

  /** Cracks an egg open; `mainEggData` comes out of it. */
  private updateAllRole(slot: number) {
    this.eggs[slot]!.strong();
    this.hitEggSound();
    this.after(CRACKING, () => void this.onCallAnimationPlayComplete(slot));
  }

  /** The fan in a golden egg is won at once, and twice as many knocks crack the egg. */
  private updateSecondRole(slot: number) {
    const id = this.otherEggRoleIDList.splice(slot, 1)[0]!;
    GameData.instance.addFansRecruit(id);
    this.data.addNewVideoFans(id);
    this.emit('gamelog', 'Role_recruitbutton_show');
    this.mainEggData = tables.FansRole.get(id)!;
    // between the others: two equal sounds at once would be heard as one
    this.after(KNOCK / 2, () => this.hitEggSound());
    this.updateAllRole(slot);
  }

  private hitEggSound() {
    this.every(KNOCK, () => click(), 4);
  }

  // ---- the fans come out

  private async onCallAnimationPlayComplete(slot: number) {
    const { lightNode, won } = this;
    const chosen = this.eggs[slot]!;
    Object.assign(lightNode, { x: chosen.node.x, scale: 0, active: true });
    tween(lightNode).to(0.5, { scale: 1 });
    chosen.hatch(this.mainEggData.id, true);
    won.x = chosen.node.x;
    if (!this.isUnclaimed) {
      popIn(won);
      this.title.text = '恭喜获得';
    }
    await this.wait(HATCHING);
    this.report('get');
    this.playRoleAnim(chosen);
    const others = this.eggs.slice(0, this.currentEggAmount).filter(each => each !== chosen);
    await Promise.all(others.map((other, k) => this.playOtherEggAnim(other, this.otherEggRoleIDList[k]!)));
    this.btnGroup.node.active = true;
  }

  private playRoleAnim({ role }: Egg) {
    cheer(role);
  }

  /** Shows whom the player has missed; settles when that fan stands. */
  private playOtherEggAnim(other: Egg, id: number) {
    other.weak();
    other.hatch(id, false);
    return this.wait(HATCHING);
  }

  // ---- the buttons

  @clickLock(0.5)
  private tryAgainHandle() {
    if (this.isLeaving) return;
    click();
    this.isUnclaimed ? forVideo(null, () => this.claim(), this.claimOffer) : this.buySecondChoice();
  }

  private buySecondChoice() {
    this.report('ad_click');
    if (this.chooseTimes > 1) return;
    const choose = () => {
      this.report('ad_end');
      if (this.isValid) this.offerSecondChoice();
    };
    forVideo(null, choose, this.secondChoice);
  }

  private claim() {
    GameData.instance.addFansRecruit(this.mainEggData.id);
    GameUtils.showText('领取角色成功！');
    if (!this.isValid) return;
    this.currentFirstEggGetWay = GetWay.Level;
    popIn(this.won);
    this.setWords('想获得更多粉丝？', '下一关', '我还想要');
  }

  /** The eggs hold those who were just shown, and one more if there is one. */
  private offerSecondChoice() {
    const shown = this.otherEggRoleIDList;
    const [another] = this.data.getArrItem(
      GameData.instance.getALlVideoRoleList().filter(id => !shown.includes(id)),
      1,
    );
    if (another) this.otherEggRoleIDList = shuffle([...shown, another]);
    this.tryAgain.active = false;
    this.title.text = '敲开彩蛋，迎接新粉丝！';
    this.offerEggs(this.otherEggRoleIDList.length);
  }

  private goHomeHandle() {
    if (this.isLeaving) return;
    click();
    this.close();
  }

  /** Goes on to the level's result screen. */
  close() {
    const { UIResultView } = Manager.Res.resPath;
    this.isLeaving = true;
    this.whenLoaded(UIResultView, () => {
      this.emit(UIResultView, { level: this.data.vo.currentLevel, gameMode: ADVENTURE });
      this.onClose();
    });
  }
}

const EGGS_Y = -10;
const BUTTON = { width: 310, height: 104 };

const lightNode = node('lightNode', { y: EGGS_Y + 30, active: false }, rays({}, 250));
const eggs = [0, 1, 2].map(egg);
const won = node(
  'won',
  { y: 262, active: false },
  plate(
    'alreadyGet',
    { width: 200, height: 64 },
    coral,
    line('_got', '已获得', { x: 16, color: white }, 34, 130),
    picture('hook', 'check-mark-button', sized(56, { x: -86 })),
  ),
);
const time = label('time', '', {}, { size: 60 });
const choosing = node(
  'choosing',
  {},
  shape('timeBox', sized(104, { y: 255 }), { form: 'circle', fill: white, line: ink }, time),
  label('tipText', '选一个彩蛋吧！', { y: -335 }, { size: 48 }, beckoning()),
);
const goHome = mainPill('goHome', '下一关', BUTTON);
const tryAgain = videoPill('tryAgain', '我还想要', BUTTON);
const btnGroup = node('btnGroup', { y: -345, active: false }, part(Layout, { gapX: 24 }), goHome, tryAgain);
const titlePlace = { width: 570, height: 112, color: white };
const title = paragraph('title', '敲开彩蛋，迎接新粉丝！', titlePlace, { size: 48 });

export default modal(
  'UIGetFans',
  part(UIGetFansView, {
    title,
    eggs,
    lightNode,
    won,
    choosing,
    time,
    btnGroup,
    goHome,
    goHomeText: partOf(goHome, Label),
    tryAgain,
    tryAgainText: partOf(tryAgain, Label),
  }),
  card(
    { width: 710, height: 900 },
    shape('_lawn', { y: EGGS_Y - 165, width: 670, height: 170 }, { fill: '#C9EDA0', radius: 60 }),
    lightNode,
    node('eggs', { y: EGGS_Y }, part(Layout, { gapX: 4 }), ...eggs),
    won,
    choosing,
    btnGroup,
    shape('_ribbonEdge', { y: 432, width: 620, height: 130 }, { fill: ink, radius: 44 }),
    shape('ribbon', { y: 440, width: 620, height: 130 }, { fill: coral, line: ink, radius: 44 }, title),
  ),
);
