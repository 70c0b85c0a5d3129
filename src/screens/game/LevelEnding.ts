import { type EventHandlers, type EventName, typeface } from '#engine';
import { GameData } from '../../data/GameData';
import { Language } from '../../data/Language';
import { formatStr } from '../../data/texts';
import { GameUtils } from '../../frame/GameUtils';
import { getNumFromat } from '../../frame/game_utils';
import { isSwitchedOn } from '../../frame/host';
import { Manager } from '../../frame/Manager';
import { Platform } from '../../hosts/Platform';
import { levelPath, loadAhead } from '../parts/loadAhead';
import { GameLaunch } from '../splash/GameLaunch';
import { checkInterstitial } from './interstitials';
import { LevelGameCtrl } from './LevelGameCtrl';
import type { LevelGameView } from './LevelGameView';
import { Phase } from './phase';

/** Seconds that a win waits for its result screen to load before the top bar works again. */
const RESULT_TIMEOUT = 5;
/** Winning these levels is reported with the player's number of login days. */
const MARKERS = [30, 50];

/** What follows a win or a skip: progress, the result screen, the next level. */
export class LevelEnding {
  readonly events: EventHandlers = {
    'level-enter': () => void (this.isCounted = false),
    'level-won': () => this.onDecided(),
    onhide: () => this.onHidden(),
    game_success1: () => this.onSolved(),
    game_success2: () => this.gameResult(),
    'game-max': () => GameUtils.showText('你已通关所有关卡'),
    'game-next': () => this.onGameNext(),
    showFullAd: checkInterstitial,
  };
  /** The path of the screen that shows the result. */
  private resultPath: EventName | '' = '';
  /** The win of the level on the stage has counted. */
  private isCounted = false;

  constructor(private readonly screen: LevelGameView) {}

  private onDecided() {
    if (this.screen.phase === Phase.Playing) this.screen.phase = Phase.Ending;
  }

  /** The page may never come back, so a win counts at once. Its result still follows the ending. */
  private onHidden() {
    if (this.screen.phase === Phase.Ending) this.count(this.screen.level);
  }

  /** The level is solved, and its ending plays. */
  private onSolved() {
    const { screen } = this;
    Platform.instance.vibrate(false);
    screen.eventBreak.active = true;
    const next = LevelGameCtrl.data.getRow(screen.level + 1);
    if (next) loadAhead(levelPath(next.levelID));
    // the first level has brought only its own characters
    void typeface.loadAll(Language.instance.lan);
  }

  /** Settles a win or a skip, only once per placed level. */
  gameResult(isSkip = false) {
    const { screen } = this;
    const { level } = screen;
    if (!screen.isUnderWay) return;
    // a level that is skipped during its ending has been won
    LevelGameCtrl.data.isSkipped = isSkip && screen.phase === Phase.Playing;
    screen.phase = Phase.Settled;
    screen.stopWaiting();
    this.count(level);
    this.showUIResult(level);
    screen.emit('game-result', level);
  }

  /** The player leaves: a win whose ending still plays counts without its result. */
  countBeforeLeaving() {
    const { screen } = this;
    if (screen.phase !== Phase.Ending) return;
    screen.phase = Phase.Settled;
    this.count(screen.level);
    this.report(screen.level);
  }

  private count(level: number) {
    const { instance: data } = GameData;
    if (this.isCounted || level !== data.getCurLevel()) return;
    this.isCounted = true;
    if (level < data.getTopLevel()) data.setCurLevel(level + 1);
    else if (!data.nextLevel()) this.onLevelNext(level);
  }

  private onLevelNext(level: number) {
    if (GameData.instance.getGamePassLevel(level)) return;
    this.screen.emit('gameLevel-log', level);
    GameData.instance.setGamePassLevel(level, 1);
  }

  private showUIResult(level: number) {
    const { screen } = this;
    Platform.instance.hideBannerAd();
    this.openResult(level);
    screen.after(RESULT_TIMEOUT, () => this.unblockWithoutResult());
    this.report(level);
  }

  private report(level: number) {
    const { screen } = this;
    screen.emit('gamelog', `level_win_${screen.levelName}`);
    if (!MARKERS.includes(level)) return;
    screen.emit('gamelog', `Level_marker_${getNumFromat(level, 3)}`, GameData.instance.getLoginDay());
  }

  private openResult(level: number) {
    const { screen } = this;
    const { instance: data } = GameData;
    const { resPath } = Manager.Res;
    const row = LevelGameCtrl.data.getRow(level);
    const isStory = !!row?.levelID.includes('story');
    const hasGift = GameLaunch.instance.isOpenPowerSystem && row?.powerReward === 1;
    if (isStory && hasGift && !isSwitchedOn('Giftlevel')) {
      this.resultPath = resPath.UIPowerReward;
      screen.emit(this.resultPath);
    } else if (data.isAdventure() && GameLaunch.instance.idleGame?.bringsFan(level)) {
      this.resultPath = resPath.UIGetFans;
      screen.emit(this.resultPath, level);
    } else {
      this.resultPath = isStory ? resPath.UIStoryResultView : resPath.UIResultView;
      screen.emit(this.resultPath, { level, gameMode: data.getGameMode() });
    }
  }

  private unblockWithoutResult() {
    if (!Manager.UI.isLoading(this.resultPath)) return;
    this.screen.eventBreak.active = this.screen.bottom.active = false;
  }

  /** A result that is still loading will not open. */
  cancelResult() {
    Manager.UI.cancel(this.resultPath);
  }

  /** After a mode's last level the game goes on where there is something left to play. */
  onGameNext() {
    const { screen } = this;
    const { instance: data } = GameData;
    if (data.getLevelIsMaxByGameModeAndLevel(data.getGameMode(), screen.level)) {
      const [mode, level] = data.getRecentlyGameModeAndLevel();
      data.setGameMode(mode);
      data.setCurLevel(level);
      // its first level would look like a step back
      GameUtils.showText(formatStr('接下来：%s', data.modeCfgByGameID.get(mode)?.Desc));
    }
    screen.entry.enter(data.getCurLevel());
  }

  /** Counts the level and goes on without a result screen. */
  nextLevel() {
    const { instance: data } = GameData;
    this.onLevelNext(this.screen.level);
    data.nextLevel();
    this.screen.entry.enter(data.getCurLevel());
  }
}
