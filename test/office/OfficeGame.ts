import { ADVENTURE } from '../../src/data/adventure';
import { GameData } from '../../src/data/GameData';
import { bus, Label, RichText, stage } from '../../src/engine';
import { Global } from '../../src/frame/Global';
import { Manager } from '../../src/frame/Manager';
import { BigNum } from '../../src/frame/number/BigNum';
import { economy } from '../../src/office/economy/IdleGameCtrl';
import { IdleGameStart } from '../../src/office/IdleGameStart';
import { findNode } from '../../src/play/solving';
import { GameLaunch } from '../../src/screens/splash/GameLaunch';
import { Screens } from '../screens/screens';

const RECORDS = ['IdleGameData', 'OwedData', 'FansData', 'UIRankData', 'UIHomeData', 'UIGuideData'].map(
  name => `ls_morra3_${name}`,
);

interface Player {
  /** Adventure levels won; their rewards have been granted. */
  top?: number;
  isTaught?: boolean;
  /** What the storage holds, by key. */
  saves?: Record<string, string>;
  date?: number;
}

export const plain = ({ _num, _unit }: BigNum) => _num * 10 ** _unit;
export const gold = () => plain(economy().getIdleGold());

export function setGold(amount: number) {
  economy().pay(new BigNum(economy().getIdleGold()));
  economy().addIdleGold(new BigNum(amount));
}

/** The office game in the game scene. Things on the screen are named as in moves: "UIAdviser > btnClose". */
export class OfficeGame {
  /** The floating texts so far. */
  readonly notices: string[] = [];

  private constructor(readonly run: Screens) {
    bus.on(Manager.Res.resPath.UIFloatText, ({ text }) => this.notices.push(text));
  }

  /** Opens the game on the map. */
  static async open({ top = 0, isTaught = true, saves, date }: Player = {}) {
    const game = new OfficeGame(await Screens.open());
    const { run } = game;
    const save = (name: string, record: object) => run.texts.setItem(`ls_morra3_${name}`, JSON.stringify(record));
    const marks = (keys: unknown[]) => Object.fromEntries(keys.map(key => [key, true]));
    if (date) run.clock.setDate(date);
    if (isTaught) save('UIGuideData', { finishGuideList: marks(['1-1', '2-1', '3-1', '4-1']) });
    save('UIHomeData', { isRewardList: marks(Array.from({ length: top }, (_, i) => i + 1)) });
    for (const [key, text] of Object.entries(saves ?? {})) run.texts.setItem(key, text);
    new Global();
    GameLaunch.instance.idleGame = IdleGameStart;
    Object.assign(GameData.instance._vo, { gameMode: ADVENTURE, topLevels: { [ADVENTURE]: top }, key2: 0 });
    stage.load(Manager.Res.resPath.GameScene);
    await game.until('UIHomeBtn');
    await run.seconds(0.6);
    return game;
  }

  /** Opens the game in the company, with the first adviser at that level. */
  static async inCompany(level = 1, player: Player = {}) {
    const game = await OfficeGame.open({ top: 5, ...player });
    if (!economy().getHaveAdviser()) economy().setAdviserLevelByID(1, level);
    bus.emit(Manager.Res.resPath.UIHome);
    await game.tap('btnIdleGame');
    return game;
  }

  /** Ends the run abruptly, and returns the stored data for the next one. */
  kill(): Player {
    const saves = RECORDS.flatMap(key => (this.run.texts.getItem(key) ? [[key, this.run.texts.getItem(key)]] : []));
    return { saves: Object.fromEntries(saves), date: this.run.clock.now(), isTaught: false };
  }

  find(name: string) {
    return findNode(stage.root, name);
  }
  sees(name: string) {
    return !!this.find(name);
  }
  until(name: string, seconds = 10) {
    return this.run.until(() => this.sees(name), seconds);
  }
  text(name: string) {
    const node = this.find(name)!;
    return (node.get(Label) ?? node.get(RichText))!.text;
  }

  async tap(name: string, thenWait = 0.6) {
    await this.until(name);
    await this.run.tap(this.find(name)!);
    await this.run.seconds(thenWait);
  }

  /** From now on videos are watched to their end. */
  watchesVideos() {
    this.run.video.mockResolvedValue();
  }

  /** The next video ends when the returned function is called. */
  holdVideo() {
    let end = () => {};
    this.run.video.mockReturnValueOnce(new Promise<void>(resolve => void (end = resolve)));
    return () => {
      end();
      return this.run.seconds(0.2);
    };
  }

  /** Sends the game to the background for a while. */
  async away(seconds: number) {
    bus.emit('onhide');
    this.run.clock.setDate(this.run.clock.now() + seconds * 1000);
    bus.emit('onshow');
    await this.run.seconds(0.6);
  }

  /** Wins the level that is on the screen, once it is there. */
  async win() {
    await this.until('LevelGame');
    await this.run.seconds(0.2);
    bus.emit('game_success2');
    await this.run.seconds(0.6);
  }

  /** Goes from the result screen to the map. */
  private async leaveResult() {
    await this.run.seconds(2);
    await this.tap(this.sees('btnVideoNext') ? 'btnVideoNext' : 'UIResultView > btnNext', 0.1);
  }

  /** Plays a level of the map, and goes back there. */
  async winFromMap(level: number) {
    await this.tap(`level ${level}`);
    await this.win();
    await this.leaveResult();
  }

  /** Taps through what Mr Bright has to say. */
  async listen() {
    await this.until('textGuide');
    while (this.sees('textGuide')) await this.tap('textMask', 0.05);
  }
}
