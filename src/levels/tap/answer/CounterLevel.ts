import { Label, label, type NodeSpec, needs, shape } from '#engine';
import { clicks, squash } from '#gestures';
import { StandingMarkLevel } from '#level';
import { ink, mainPill, pill, white } from '#scenery';

const BOX = { x: 0, y: -286 };
/** At the answer box's corner, so that the number stays readable. */
const COUNTER_MARK = { x: 105, y: -240 };

/** The player sets a number with buttons and confirms it. */
export abstract class CounterLevel extends StandingMarkLevel {
  countLabel = needs(Label);
  protected abstract readonly answer: string;
  protected override rightStay = 2;
  /** False while the wrong mark is showing. */
  private only2 = true;

  override takesMoves() {
    return !this.isEnd && this.only2;
  }

  onClearBtn() {
    this.setCount(0);
  }

  onOkBtn() {
    if (!this.takesMoves()) return;
    if (this.countLabel.text === this.answer) {
      this.decideWin();
      this.celebrate();
      return this.playRightAction();
    }
    this.only2 = false;
    this.wrongNode.position = COUNTER_MARK;
    this.showWrong()
      .hide()
      .call(() => this.init());
  }

  override init() {
    this.only2 = true;
  }

  protected abstract celebrate(): void;

  protected addToCount(step: number) {
    this.setCount(Math.max(0, Number.parseInt(this.countLabel.text, 10) + step));
  }

  private setCount(count: number) {
    if (!this.takesMoves()) return;
    this.clickMusic();
    this.countLabel.text = count;
    squash(this.countLabel.node);
  }
}

/** The number in its box, with "Clear" and "OK" below; the level adds the buttons that count. */
export function counterPanel(script: new () => CounterLevel, start: number) {
  const countLabel = label('count', start, {}, { size: 72 });
  const panel: NodeSpec[] = [
    shape('answer box', { ...BOX, width: 220, height: 116 }, { fill: white, line: ink, radius: 26 }, countLabel),
    pill('clear', '清空', { x: -150, y: -420 }, {}, clicks(script, 'onClearBtn')),
    mainPill('confirm', '确定', { x: 150, y: -420 }, {}, clicks(script, 'onOkBtn')),
  ];
  return { countLabel, panel };
}
