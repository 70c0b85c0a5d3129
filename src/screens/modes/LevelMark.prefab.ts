/*
 * Shows one of five badges for a mode, chosen from its passed levels, its number of levels and its
 * lock. `setFlag` stores the mode and paints the badge; `updateView` paints it again for the same
 * mode after progress has changed. All five faces start hidden, so nothing is seen before the
 * first call.
 */
import { type Color, Component, Label, label, type Node, needs, node, Prefab, part, picture, shape } from '#engine';
import { GameData } from '../../data/GameData';
import { Shrinks } from '../../frame/fit/Shrinks';
import { coral, ink, leaf, sun, white } from '../../play/scenery/palette';

/** A small badge that tells how far the player has come in a mode. */
export class LevelMark extends Component {
  hotNode!: Node;
  newNode!: Node;
  finishNode!: Node;
  levelProgNode!: Node;
  lockNode!: Node;
  lblProg = needs(Label);
  /** The mode's `GameModeID`. */
  flag = 0;

  setFlag(mode: number) {
    this.flag = mode;
    this.updateView();
  }

  updateView() {
    const { instance: data } = GameData;
    const top = data.getTopLevelByGameMode(this.flag);
    const count = data.getMaxLevelByGameMode(this.flag);
    this.lblProg.text = `${top}/${count}`;
    const shown = this.faceFor(top, count);
    for (const face of [this.finishNode, this.levelProgNode, this.hotNode, this.newNode, this.lockNode]) {
      // Goes through all five, so the face shown before is switched off as well.
      face.active = face === shown;
    }
  }

  private faceFor(top: number, count: number) {
    // The order matters, as progress is tested before the lock: 20 of 20 is finished, and 5 of 20
    // shows its numbers even if the mode counts as locked. Only at 0 does the lock decide, and
    // then mode 0 gets the hot badge and other modes the new one.
    if (top === count) return this.finishNode;
    if (top > 0) return this.levelProgNode;
    if (!GameData.instance.getGameModeIsUnlock(this.flag)) return this.lockNode;
    return this.flag === 0 ? this.hotNode : this.newNode;
  }
}

const SIZE = { width: 108, height: 46 };
const badge = (name: string, fill: Color, text: string, color: Color = ink) =>
  shape(
    name,
    { ...SIZE, active: false },
    { fill, line: ink, lineWidth: 4, radius: 23 },
    label(`${name}Text`, text, { color }, { size: 30 }, part(Shrinks, { room: 94 })),
  );

const hot = badge('hot', coral, 'HOT', white);
const fresh = badge('new', sun, 'NEW');
const finished = badge('finish', leaf, 'Finished');
/**
 * Its text is empty because `updateView` writes it. The label is the badge's only child, which is
 * why the prefab can hand over `children[0]` as `lblProg`.
 */
const progress = badge('levelProg', white, '');
const lock = node('lock', { active: false }, picture('padlock', 'locked', { width: 60, height: 60 }));

export default new Prefab(
  node(
    'LevelMark',
    SIZE,
    part(LevelMark, {
      hotNode: hot,
      newNode: fresh,
      finishNode: finished,
      levelProgNode: progress,
      lockNode: lock,
      lblProg: progress.children[0]!,
    }),
    ...[hot, fresh, finished, progress, lock],
  ),
);
