/*
 * Runs the egg-choosing screen and builds its node tree. `start` reads the level's fan and hands
 * over to `offerEggs`, which waits for a tap or for the countdown; both end in `chooseHandle`, and
 * `reveal` then plays the timed sequence that finally shows the buttons. From there the player
 * either leaves for the result screen or, after a video, goes through `offerEggs` and
 * `chooseHandle` once more. `fanID`, `otherEggRoleIDList` and the flags carry the state from one
 * round to the next, and the nodes are looked up in `dict` by the names given in the tree below.
 */
import { Layout, label, node, part, picture, shape, shuffle, tween } from '#engine';
import { beckoning, coral, ink, mainPill, white } from '#scenery';
import { ADVENTURE } from '../../data/adventure';
import { GameUtils } from '../../frame/GameUtils';
import { Manager } from '../../frame/Manager';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { Platform } from '../../hosts/Platform';
import { click } from '../../screens/parts/click';
import { card } from '../../screens/parts/panel';
import { paragraph } from '../../screens/parts/paragraph';
import { rays } from '../../screens/parts/shining';
import { forVideo } from '../parts/video';
import { line, modal, plate, sized, videoPill, write } from '../parts/widgets';
import { GetWay } from '../rows';
import { Egg, egg } from './Egg';
import { FansData } from './FansData';
import { UIGetFansCtrl } from './UIGetFansCtrl';

const SLOTS = [0, 1, 2];
/** Seconds until an egg opens by itself. */
const COUNTDOWN = 5;
/** Seconds that an egg takes to crack, and a fan to come out and settle. */
const CRACKING = 0.5;
const HATCHING = 0.8;

/**
 * Follows a level that brings a fan. Whichever egg is tapped holds that fan; the others show fans that a video would
 * bring, and a video buys one more choice among those.
 */
export class UIGetFansView extends View {
  /**
   * Read when the view is constructed, so a `FansData` must exist by then: its constructor sets
   * `instance`.
   */
  private readonly fans = FansData.instance;
  private eggs: Egg[] = [];
  /** The fan of the level, and after the second choice the one who was chosen. */
  private fanID = 0;
  /** That fan isn't won before a video has been watched. */
  private isUnclaimed = false;
  /**
   * In the order of the unchosen eggs, from the left. The second choice takes its fan out of this
   * list.
   */
  private otherEggRoleIDList: number[] = [];
  private isSecondChoice = false;
  /**
   * True from a choice until eggs are offered again, so opened eggs ignore taps.
   */
  private isStopClick = false;
  private isLeaving = false;

  private get eggsInPlay() {
    return this.eggs.filter(each => each.node.active);
  }
  /**
   * Follows `fanID`, so after the second choice the log names the newly won fan.
   */
  private get fanNumber() {
    return GameUtils.padding(this.fanID, 3);
  }

  clickHandlers(): ClickEntry[] {
    return [
      ...SLOTS.map(slot => [this.dict[`egg${slot}`], () => this.chooseHandle(slot)]),
      [this.dict.goHome, this.goHomeHandle],
      [this.dict.tryAgain, this.tryAgainHandle],
    ];
  }

  /** Once, when the eggs have loaded too. */
  start() {
    const { fans, dict } = this;
    // The level must have a fan to give: without a row the destructuring throws.
    const { id, getWay } = fans.getRoleRewardByLevel(UIGetFansCtrl.data.vo.currentLevel)!;
    this.eggs = this.node.getAll(Egg);
    this.fanID = id;
    this.isUnclaimed = getWay === GetWay.LevelThenVideo;
    if (this.isUnclaimed) this.setWords('是否领取粉丝？', '放弃', '领取');
    else fans.addFansRecruit(id);
    this.emit('gamelog', 'Role_recruitbutton_show');
    this.otherEggRoleIDList = fans.getVideoRoleList();
    dict.tryAgain!.active = this.otherEggRoleIDList.length > 0;
    // The template turns both 0 and '0' into '0', so the switch may come as a number or as text.
    const swapsButtons = `${Platform.instance.server.getSwitchNumberFiled('FansButtonSwitch')}` === '0';
    dict.btnGroup!.get(Layout)!.rightToLeft = swapsButtons && fans.getEnterEggTimes() % 2 === 0;
    this.offerEggs(1 + this.otherEggRoleIDList.length);
    this.emit('gamelog', `Role_reward_appear_${this.fanNumber}`);
  }

  private setWords(title: string, leave: string, video: string) {
    write(this.dict.title, title);
    write(this.dict.goHomeText, leave);
    write(this.dict.tryAgainText, video);
  }

  private offerEggs(count: number) {
    const { btnGroup, lightNode, won, choosing, time } = this.dict;
    for (const [slot, each] of this.eggs.entries()) {
      each.close(this.isSecondChoice);
      each.node.active = slot < count;
    }
    // Setting `isStopClick` to false here is what lets the eggs be chosen again.
    btnGroup!.active = lightNode!.active = won!.active = this.isStopClick = false;
    choosing!.active = true;
    let left = COUNTDOWN;
    write(time, left);
    // The time shows 5, then 4 to 1 on the next four ticks; the fifth tick chooses. With three
    // eggs that is the middle one, with fewer the first.
    this.every(1, () => (--left > 0 ? write(time, left) : this.chooseHandle(count === SLOTS.length ? 1 : 0)));
  }

  private chooseHandle(slot: number) {
    if (this.isStopClick) return;
    this.isStopClick = true;
    // Ends the countdown. This has to come before the knocks and the waits of `reveal` are
    // scheduled.
    this.cancel();
    this.dict.choosing!.active = false;
    if (this.isSecondChoice) {
      // Here the slot does decide the fan. With [7, 8, 9] and slot 1, fan 8 is won and [7, 9]
      // stays for eggs 0 and 2.
      this.fanID = this.otherEggRoleIDList.splice(slot, 1)[0]!;
      this.fans.addFansRecruit(this.fanID);
      this.emit('gamelog', 'Role_recruitbutton_show');
    }
    for (const each of this.eggs) each.standStill();
    this.eggs[slot]!.crack();
    this.every(0.18, click, 4);
    void this.reveal(this.eggs[slot]!);
  }

  /**
   * Takes about 2.1 seconds (0.5 + 0.8 + 0.8), or 1.3 when no other egg is in play. The buttons
   * appear only at the end, so no new round can start while fans are still coming out.
   */
  private async reveal(chosen: Egg) {
    const { lightNode, won, title, btnGroup } = this.dict;
    await this.wait(CRACKING);
    Object.assign(lightNode!, { x: chosen.node.x, scale: 0, active: true });
    tween(lightNode!).to(0.5, { scale: 1 });
    chosen.hatch(this.fanID, true);
    won!.x = chosen.node.x;
    won!.active = !this.isUnclaimed;
    // An unclaimed fan keeps the question in the title, because the buttons still refer to it.
    if (!this.isUnclaimed) write(title, '恭喜获得');
    await this.wait(HATCHING);
    this.emit('gamelog', `Role_reward_get_${this.fanNumber}`);
    chosen.cheer();
    // Hidden eggs are left out, so `k` counts through the remaining fans without gaps.
    const others = this.eggsInPlay.filter(each => each !== chosen);
    for (const [k, other] of others.entries()) {
      other.fade();
      other.hatch(this.otherEggRoleIDList[k]!, false);
    }
    if (others.length) await this.wait(HATCHING);
    btnGroup!.active = true;
  }

  private tryAgainHandle() {
    if (this.isLeaving) return;
    click();
    // The same button serves twice: its first video claims the fan, and once `claim` has cleared
    // the flag, the next one buys the second choice.
    if (this.isUnclaimed) forVideo(null, () => this.claim());
    else forVideo(`Role_reward_ad_%s_${this.fanNumber}`, () => this.isValid && this.offerSecondChoice());
  }

  private claim() {
    // The fan is added before the `isValid` check, so the reward counts even if the view has gone
    // by the time the video ends; only the changes to the screen are skipped.
    this.fans.addFansRecruit(this.fanID);
    GameUtils.showText('领取角色成功！');
    if (!this.isValid) return;
    this.isUnclaimed = false;
    this.dict.won!.active = true;
    this.setWords('想获得更多粉丝？', '下一关', '我还想要');
  }

  /** Those who were just shown, and one more if there is one. */
  private offerSecondChoice() {
    const shown = this.otherEggRoleIDList;
    // Shuffled first, so that the single fan taken below is a random one. If nobody new is left,
    // `more` is empty and the same fans are offered again.
    const more = shuffle(this.fans.getALlVideoRoleList()).filter(id => !shown.includes(id));
    this.otherEggRoleIDList = shuffle([...shown, ...more.slice(0, 1)]);
    // Must be set before `offerEggs`, which passes it to the eggs. It is never reset, and the
    // button is hidden below, so there is one second choice at most.
    this.isSecondChoice = true;
    this.dict.tryAgain!.active = false;
    write(this.dict.title, '敲开彩蛋，迎接新粉丝！');
    this.offerEggs(this.otherEggRoleIDList.length);
  }

  private goHomeHandle() {
    if (this.isLeaving) return;
    // Stays set while the result screen loads, so a further press on either button does nothing.
    this.isLeaving = true;
    click();
    const { UIResultView } = Manager.Res.resPath;
    this.whenLoaded(UIResultView, () => {
      this.emit(UIResultView, { level: UIGetFansCtrl.data.vo.currentLevel, gameMode: ADVENTURE });
      this.onClose();
    });
  }
}

/**
 * The lawn and the light are placed relative to this, at −175 and 20, and move along with the
 * eggs.
 */
const EGGS_Y = -10;
const BUTTON = { width: 310, height: 104 };

export default modal(
  'UIGetFans',
  part(UIGetFansView),
  card(
    { width: 710, height: 900 },
    shape('_lawn', { y: EGGS_Y - 165, width: 670, height: 170 }, { fill: '#C9EDA0', radius: 60 }),
    node('lightNode', { y: EGGS_Y + 30, active: false }, rays({}, 250)),
    node('eggs', { y: EGGS_Y }, part(Layout, { gapX: 4 }), ...SLOTS.map(egg)),
    node(
      'won',
      { y: 262, active: false },
      plate(
        'alreadyGet',
        { width: 200, height: 64 },
        coral,
        line('_got', '已获得', { x: 16, color: white }, 34, 130),
        picture('hook', 'check-mark-button', sized(56, { x: -86 })),
      ),
    ),
    node(
      'choosing',
      {},
      shape(
        'timeBox',
        sized(104, { y: 255 }),
        { form: 'circle', fill: white, line: ink },
        label('time', '', {}, { size: 60 }),
      ),
      label('tipText', '选一个彩蛋吧！', { y: -335 }, { size: 48 }, beckoning()),
    ),
    node(
      'btnGroup',
      { y: -345, active: false },
      part(Layout, { gapX: 24 }),
      mainPill('goHome', '下一关', BUTTON),
      videoPill('tryAgain', '我还想要', BUTTON),
    ),
    shape('_ribbonEdge', { y: 432, width: 620, height: 130 }, { fill: ink, radius: 44 }),
    shape(
      'ribbon',
      { y: 440, width: 620, height: 130 },
      { fill: coral, line: ink, radius: 44 },
      paragraph('title', '敲开彩蛋，迎接新粉丝！', { width: 570, height: 112, color: white }, { size: 48 }),
    ),
  ),
);
