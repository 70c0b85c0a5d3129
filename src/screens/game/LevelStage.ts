import {
  after,
  Component,
  cubicIn,
  fingers,
  instantiate,
  keepTrying,
  type Node,
  type Prefab,
  pop,
  tween,
} from '#engine';
import { Manager } from '../../frame/Manager';
import { ink } from '../../play/scenery/palette';
import { levelPath } from '../parts/loadAhead';

/** The node under which the level stands. */
export class LevelStage extends Component {
  /** Fades out over each new level. */
  cover!: Node;
  /** Counts the loads; only the level of the latest one is placed. */
  private request = 0;

  clear() {
    this.node.destroyChildren();
    // one that the mouse has pinned would make the next level deaf
    fingers.loseAll();
  }

  /** Removes the level, and loads another one or none. */
  change(levelID: string | undefined, placed: () => void) {
    this.clear();
    this.fadeCover();
    const request = ++this.request;
    if (levelID === undefined) return;
    const isWanted = () => this.isValid && request === this.request;
    const place = (prefab: Prefab) => {
      if (!isWanted()) return;
      this.place(prefab);
      console.log('[LevelGame]', `关卡加载成功 关卡id: ${levelID}`);
      placed();
    };
    // a frame later the old level has put back what it switched on; the stage itself may be paused then
    void keepTrying(() => Manager.Assets.loadPrefab(levelPath(levelID)), isWanted).then(prefab =>
      after(null, 0, () => place(prefab)),
    );
  }

  private place(prefab: Prefab) {
    const level = this.node.addChild(instantiate(prefab));
    const title = level.child('title') ?? level.child('lblTitle');
    if (title) title.color = ink;
  }

  private fadeCover() {
    const { cover } = this;
    cover.stopTweens();
    cover.active = true;
    cover.opacity = 255;
    // a result that is closing still stands in front: the new level stays covered until that is nearly gone
    tween(cover)
      .to(0.4, { opacity: 0 }, Manager.UI.hasPopup ? cubicIn : pop)
      .hide();
  }
}
