import { instantiate, type Node, type Prefab } from '#engine';
import { EventSystem } from '../../frame/EventSystem';

/** Opens the developers' panel for stories, once for each game scene. */
export class StoryTest extends EventSystem {
  panelPrefab!: Prefab;
  private panel: Node | null = null;

  override onLoad() {
    this.on('story-test', this.open, this);
  }

  open() {
    this.panel ??= this.node.addChild(instantiate(this.panelPrefab));
  }
}
