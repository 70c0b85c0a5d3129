import { Label, type Node, RichText, Shape } from '../../src/engine';
import { Manager } from '../../src/frame/Manager';

const CHINESE = /\p{Script=Han}/u;

/** The panel or button that a text stands on, or the window. */
function roomOf(text: Node) {
  for (let face = text.parent; face; face = face.parent) {
    const shape = face.get(Shape);
    if (shape?.fill && shape.form !== 'polygon') return face.plainBox();
  }
  return Manager.UI.root.plainBox();
}

/** What is wrong with the English text on a node, if anything. */
export function complaint(node: Node) {
  const label = node.get(Label);
  const text = label?.text ?? node.get(RichText)?.text;
  if (!text || !node.isLive) return;
  if (CHINESE.test(text)) return 'is still Chinese';
  if (label?.wraps && label.brokenLines().length * label.lineHeight > node.height + 1) return 'has too many lines';
  const [own, room] = [node.plainBox(), roomOf(node)];
  if (own.x < room.x || own.x + own.width > room.x + room.width) return 'is too wide';
}
