import {
  Component,
  type Node,
  type NodeSpec,
  node,
  type Picture,
  type Place,
  part,
  picture,
  shape,
  tween,
} from '#engine';
import { ink, white } from '../scenery/palette';
import { square } from '../scenery/placing';

/** One of the clues to find: dim until it is found, then with a check mark. */
export class ClueTips extends Component {
  nCheck!: Node;

  showFoundState() {
    this.node.opacity = 255;
    Object.assign(this.nCheck, { x: 0, y: 0, scale: 0 });
    tween(this.nCheck).to(0.2, { scale: 1 });
  }

  showDefaultState() {
    this.node.opacity = 170;
    this.nCheck.stopTweens();
    this.nCheck.scale = 0;
  }
}

/** A tile that shows a clue to find, with `words` on it; a level declares its field with `needs(ClueTips)`. */
export function clueTip(name: string, clue: Picture, place: Place, ...words: NodeSpec[]) {
  const nCheck = picture('check', 'mark-right', { ...square(0, 0, 90), scale: 0 });
  return shape(
    name,
    { width: 122, height: 122, ...place },
    { fill: white, line: ink, radius: 28 },
    picture('clue', clue, square(0, 0, 116)),
    ...words,
    node('corner', { x: 38, y: -42 }, nCheck),
    part(ClueTips, { nCheck }),
  );
}
