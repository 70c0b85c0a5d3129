// What the whole-game monkey sees of the screens.
import { Button, box, type Node, screen, stage } from '../../src/engine';
import { takersAt } from '../../src/engine/touch/touches';
import { findNode, opacityOf } from '../../src/play/solving';

export const openScreens = () =>
  (findNode(stage.root, 'uiRoot')?.drawn ?? []).filter(node => node.isLive).map(node => node.name);

/**
 * Empty when there is no levelNode, so callers can take the first entry without a check.
 */
export const placedLevels = () => findNode(stage.root, 'levelNode')?.children.filter(node => node.isValid) ?? [];

export const middleOf = (node: Node) => box.centre(node.plainBox());

/** The buttons of the screens that a finger reaches. */
export function reachableButtons() {
  // With no level placed this is undefined, and the test below then leaves no button out on its
  // account.
  const [level] = placedLevels();
  return stage.root.all().filter(node => {
    if (!node.isLive || !node.get(Button)?.enabled || !opacityOf(node) || level?.isAncestorOf(node)) return false;
    const at = middleOf(node);
    // The centre stands for the whole button: one whose middle is off the visible screen is left
    // out even if an edge shows.
    return node.name !== 'btnCheat' && box.holds({ x: 0, y: 0, ...screen.visible }, at) && takersAt(at).includes(node);
  });
}
