import { Component, copy, type Node, NodePool, needs, type Picture, type Point, random, Sprite, tween } from '#engine';
import { listen } from '../gestures/listening';
import type { ActionWord } from '../puppet/actions';
import { Friend } from '../puppet/Friend';
import type { Mood } from '../puppet/moods';

export interface HideAndSeekConfig {
  /** The watcher's picture in `catFrames`. */
  catID: number;
  /** Seconds until the watcher first rises. */
  riseFirst: number;
  /** The shortest and the longest pause before a further rise, in seconds. */
  riseInterval: readonly [min: number, max: number];
  /** Obstacle ids by the scroll time at which they come in. The game removes each entry as it uses it. */
  itemInfo: Record<number, number>;
}

/** Half the width of each obstacle's cover, by its id. */
const COVER = [0, 0, 0, 0, 0, 0, 0, 96, 125, 151, 121, 114, 114, 173, 84, 94, 125, 158, 117];
/** The runner must stand this far inside a cover's edge. */
const COVER_MARGIN = 30;
/** The width of an obstacle that gives no cover. */
const SMALL = 84;
const TILE = 750;
const ITEM_X = { enters: 550, leaves: -600 };
const WATCHER_DOWN = { x: 0, y: -80 };
const BEAM_HEIGHT = 534;
const SECONDS = { rise: 1, beam: 1.5, watch: 2, toEnd: 1.5, fadeIn: 0.2, stop: 0.15 };
/** The game is won when the end marker is this far behind the runner. */
const PAST_END = 50;

const poses = {
  run: ['run', 'happy'],
  stop: ['underatk', 'surprise'],
  idle: ['kneel', 'sweat'],
  lose: ['tremble', 'afraid'],
  win: ['cheer', 'laugh'],
} satisfies Record<string, [ActionWord, Mood]>;

/** A runner passes obstacles while a watcher rises now and then. A held finger stops the runner, best behind cover. */
export class HideAndSeek extends Component {
  /** Background tiles that scroll and wrap. */
  bgs!: Node[];
  /** The watcher; the scene places it raised. */
  cat = needs(Sprite);
  catFrames!: Record<number, Picture>;
  light!: Node;
  itemFrames!: Record<number, Picture>;
  /** The template of obstacles. Its child "shade" becomes as wide as the cover. */
  itemCloneNode!: Node;
  /** The runner. */
  mouse = needs(Friend);
  endNode!: Node;

  onFailCallBack = () => {};
  onWinCallBack = () => {};
  onTouchStartCallBack = () => {};

  bgScrollSpeed = 200;
  scrollTime = 0;
  isGame = true;
  isTouch = false;
  /** True from the start of a rise until the watcher begins to sink. */
  isWatching = false;
  /** True while the beam is at its full height. */
  isCatching = false;
  itemList: { itemID: number; node: Node }[] = [];
  private isShowEnd = false;
  private endCount = 0;
  private gameConfig: HideAndSeekConfig | null = null;
  private catEndPos!: Point;
  private endOriginPos!: Point;
  private readonly itemPool = new NodePool();

  override onLoad() {
    this.catEndPos = this.cat.node.position;
    this.endOriginPos = this.endNode.position;
    listen(this, this.node, { start: () => this.isGame && this.halt(), lift: () => this.isGame && this.runOn() });
  }

  override onDestroy() {
    this.itemPool.clear();
  }

  init(config: HideAndSeekConfig) {
    this.gameConfig = config;
    this.cat.picture = this.catFrames[config.catID]!;
    this.cancel();
    this.riseAfter(config.riseFirst);
    this.resetGame();
  }

  resetGame() {
    for (const { node } of this.itemList.splice(0)) this.itemPool.put(node);
    this.isGame = true;
    this.isShowEnd = false;
    this.scrollTime = this.endCount = 0;
    void this.showCat(false, false);
    this.runOn();
    Object.assign(this.endNode, this.endOriginPos, { opacity: 0 });
  }

  /** Resolves when the watcher begins to sink; never once the game is over, which ends the cycle of rises. */
  showCat(rise: boolean, animate = true) {
    return new Promise<void>(sinks => {
      if (!this.isGame) return;
      const watcher = this.cat.node;
      watcher.stopTweens();
      this.light.stopTweens();
      this.light.height = 0;
      this.light.active = this.isCatching = false;
      this.isWatching = rise;
      if (rise) {
        tween(watcher)
          .to(SECONDS.rise, { ...this.catEndPos })
          .call(() => this.shine())
          .wait(SECONDS.watch)
          .call(() => sinks(this.showCat(false)));
        return;
      }
      if (animate) tween(watcher).to(SECONDS.rise, WATCHER_DOWN);
      else watcher.position = WATCHER_DOWN;
      sinks();
    });
  }

  /** Whether an obstacle hides the runner, with `spare` px to spare. */
  isCovered(spare = 0) {
    const { x } = this.mouse.node;
    return this.itemList.some(({ itemID, node }) => Math.abs(node.x - x) + spare < COVER[itemID]! - COVER_MARGIN);
  }

  checkCatch() {
    if (!this.isCovered()) this.gameOver();
  }

  override update(seconds: number) {
    if (!this.isGame || !this.gameConfig) return;
    if (this.isCatching) this.checkCatch();
    if (this.isGame && !this.isTouch) this.scroll(seconds, this.gameConfig.itemInfo);
  }

  showItem(itemID: number) {
    const node = this.itemPool.take() ?? copy(this.itemCloneNode);
    const picture = this.itemFrames[itemID]!;
    const cover = 2 * COVER[itemID]!;
    const width = cover || SMALL;
    const height = (width * picture.size.height) / picture.size.width;
    Object.assign(node, { x: ITEM_X.enters, y: this.itemCloneNode.y, width, height, opacity: 0, active: true });
    node.get(Sprite)!.picture = picture;
    Object.assign(node.child('shade')!, { width: cover, active: cover > 0 });
    this.itemCloneNode.parent!.addChild(node);
    // a wide window shows the place where obstacles enter
    tween(node).to(SECONDS.fadeIn, { opacity: 255 });
    this.itemList.push({ itemID, node });
  }

  gameOver() {
    this.finish('lose');
    this.onFailCallBack();
  }

  gameWin() {
    this.finish('win');
    this.onWinCallBack();
    this.light.stopTweens();
  }

  private finish(pose: 'win' | 'lose') {
    this.isGame = false;
    this.cat.node.stopTweens();
    this.pose(pose);
  }

  private riseAfter(seconds: number) {
    this.after(seconds, async () => {
      await this.showCat(true);
      if (!this.isValid) return;
      const [min, max] = this.gameConfig!.riseInterval;
      this.riseAfter(min + random() * (max - min));
    });
  }

  private shine() {
    tween(this.light)
      .show()
      .to(SECONDS.beam, { height: BEAM_HEIGHT })
      .call(() => void (this.isCatching = true));
  }

  private halt() {
    this.isTouch = true;
    this.pose('idle');
    if (this.isCovered()) this.mouse.feel('wink');
    this.mouse.act(poses.stop[0], SECONDS.stop).feel(poses.stop[1], SECONDS.stop);
    this.onTouchStartCallBack();
  }

  private runOn() {
    this.isTouch = false;
    this.pose('run');
  }

  private pose(name: keyof typeof poses) {
    const [action, mood] = poses[name];
    this.mouse.act(action).feel(mood);
  }

  private scroll(seconds: number, itemInfo: HideAndSeekConfig['itemInfo']) {
    this.scrollTime += seconds;
    const step = this.bgScrollSpeed * seconds;
    for (const tile of this.bgs) {
      tile.x -= step;
      if (tile.x <= -TILE) tile.x += 2 * TILE;
    }
    for (const { node } of this.itemList) node.x -= step;
    while (this.itemList[0] && this.itemList[0].node.x <= ITEM_X.leaves) this.itemPool.put(this.itemList.shift()!.node);

    const times = Object.keys(itemInfo).map(Number);
    const due = times.find(time => time <= this.scrollTime);
    if (due !== undefined) {
      this.showItem(itemInfo[due]!);
      delete itemInfo[due];
    }
    if (this.isShowEnd) this.bringEnd(seconds, step);
    else this.isShowEnd = Object.keys(itemInfo).length === 0;
  }

  private bringEnd(seconds: number, step: number) {
    this.endCount += seconds;
    if (this.endCount <= SECONDS.toEnd) return;
    this.endNode.x -= step;
    this.endNode.opacity = 255 * Math.min(1, (this.endCount - SECONDS.toEnd) / SECONDS.fadeIn);
    if (this.mouse.node.x - this.endNode.x > PAST_END) this.gameWin();
  }
}
