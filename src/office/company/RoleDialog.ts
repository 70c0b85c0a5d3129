/*
 * Shows small talk in a speech bubble. chatter builds the bubble with its text, typewriter and
 * RoleDialog; each call of _updateDialog then fetches a line from the economy and has it typed.
 */
import { Label, type NodeSpec, type Place, part, partOf } from '#engine';
import { saying } from '#scenery';
import { typewriterDialogue } from '#talk';
import { LogUtils } from '../../frame/log/LogUtils';
import { View } from '../../frame/view/MVCS';
import { economy } from '../economy/IdleGameCtrl';
import { typedText } from '../parts/typedText';

/** Types a random line of small talk into the bubble on its node. */
export class RoleDialog extends View {
  _updateDialog() {
    const text = economy().getDialogText();
    LogUtils.log(text);
    this.node.get(typewriterDialogue)!.setText(text);
  }
}

/**
 * The text is 56 narrower than the bubble: 390 leaves 334. The typewriter writes into the same
 * words node that is placed inside.
 */
export function chatter(name: string, place: Place, tail: { tail: number; lean: number }): NodeSpec {
  const { width = 0, height = 0 } = place;
  const words = typedText({ width: width - 56, height }, 30);
  const typing = part(typewriterDialogue, { label: partOf(words, Label), incrementScale: 0.06 });
  return saying(name, place, tail, part(RoleDialog), typing, words);
}
