import type { EventHandlers } from '#engine';
import { GameData } from '../../data/GameData';
import { formatStr } from '../../data/texts';
import { getNumFromat } from '../../frame/game_utils';
import { Manager } from '../../frame/Manager';
import { TouchSound } from '../../frame/sound/TouchSound';
import { isQuickGame } from '../../hosts/isQuickGame';
import { Platform } from '../../hosts/Platform';
import { stopPulse } from './attention';
import { chargeEntry, checkSpecialAndPowerPanel } from './entryFee';
import { checkInterstitial } from './interstitials';
import { LevelGameCtrl } from './LevelGameCtrl';
import type { LevelGameView } from './LevelGameView';
import { Phase } from './phase';

/** The ID of the level that asks for stars. */
const RATING = '-1000';

/** Enters levels and restarts them. An entry is counted at once, and paid for when the level stands on the stage. */
export class LevelEntry {
  readonly events: EventHandlers = {
    'jump-level': level => this.enter(level),
    onRestartBtn: () => this.onLost(),
    // the question for stars makes way for the level that it stands before
    game_initLevel: () => this.initLevel(),
    'game-pingfen': stars => this.onRated(stars),
    [Manager.Res.resPath.UILevelSelectView]: () => this.destroyLevel(),
    // for hosts
    loadLevel: level => this.loadLevel(level),
    checkSpecialAndPowerPanel,
  };
  private isRestart = false;

  constructor(private readonly screen: LevelGameView) {}

  enter(level: number) {
    this.screen.level = level;
    this.initLevel();
  }

  /** A level that has been solved meanwhile is lost no more. */
  private onLost() {
    if (this.screen.phase !== Phase.Ending) this.initLevel(true);
  }

  initLevel(isRestart = false) {
    const { screen } = this;
    const { level } = screen;
    const { instance: data } = GameData;
    const isPaid = isRestart && screen.phase !== Phase.Entering;
    this.isRestart = isRestart;
    TouchSound.canPlay = data.getIsStoryGame(data.getGameMode(), level);
    this.loadLevel(level, isPaid ? Phase.Restarting : Phase.Entering);
    screen.lblLevel.text = formatStr('第%d关', level);
    stopPulse(screen.btnTips);
    screen.eventBreak.active = false;
  }

  loadLevel(level: number, phase = Phase.Restarting) {
    const { screen } = this;
    screen.emit('show-bottom');
    screen.emit('level-enter');
    const row = LevelGameCtrl.data.getRow(level);
    if (!row && screen.isPlaced) return;
    const isRating = !!row && asksForRating(level);
    screen.phase = row ? phase : Phase.Empty;
    screen.lblLevelID.text = row?.levelID ?? '';
    screen.stopWaiting();
    screen.stage.change(isRating ? RATING : row?.levelID, () => this.begin(level));
    // a level that is in no map costs and offers nothing
    if (!row || isRating) screen.bottom.active = false;
    if (isRating) screen.emit('gamelog', 'Evaluate_appear', getNumFromat(level, 3));
    if (row && !this.isRestart) this.countEntry(level, isRating);
  }

  private countEntry(level: number, isRating: boolean) {
    const { screen } = this;
    const { instance: data } = GameData;
    data.setTipNumber(0);
    data.setCurrentIsSuc(false);
    screen.level = level;
    screen.emit('gamelog', isRating ? `level_in${RATING}` : `level_in_${screen.levelName}`);
    data.addResultTimes(1);
    if (!isQuickGame()) checkInterstitial();
  }

  /** The level stands on the stage. */
  private begin(level: number) {
    const { screen } = this;
    const isPaid = screen.phase !== Phase.Entering;
    screen.phase = Phase.Playing;
    screen.eventBreak.active = false;
    screen.guard.raise();
    // drop the timers that were started for the previous level
    screen.cancel();
    if (!isPaid) chargeEntry(level);
    Platform.instance.record(false);
    screen.after(1, () => Platform.instance.record(true));
    screen.addButton.remind();
    GameData.instance.setGameStep(0);
    screen.emit('load-level', level);
    screen.updateView();
    // a level that was restarted while it loaded has only now begun
    if (!this.isRestart || !isPaid) screen.emit('game-init', screen.level);
  }

  destroyLevel() {
    const { screen } = this;
    screen.stage.clear();
    if (screen.isPlaced) screen.phase = Phase.Empty;
  }

  private onRated(stars: number) {
    this.screen.emit('gamelog', `Level_evaluate_${getNumFromat(this.screen.level, 3)}`, stars);
  }
}

/** The server can put a question for stars before some levels of the main mode. */
function asksForRating(level: number) {
  const { instance: data } = GameData;
  if (data.getIsMark() || data.getIsMarkByList(level) || data.getGameMode() !== 0) return false;
  return Platform.instance.server.getSwitchArrNumberFiled('evaluatelv').includes(level);
}
