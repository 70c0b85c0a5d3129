import { bus, Component, instantiate, type Node, type Prefab } from '../../engine';

/** Opens the developers' panel for stories, once for each game scene. */
export class StoryTest extends Component {
  panelPrefab!: Prefab;
  private panel: Node | null = null;

  onLoad() {
    bus.on('story-test', this.open, this);
  }

  open() {
    this.panel ??= this.node.add(instantiate(this.panelPrefab));
  }
}
