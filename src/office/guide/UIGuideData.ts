import type { Node } from '#engine';
import { Data, VO } from '../../frame/view/MVCS';
import type { GuideRow } from '../rows';
import { rowsOf, tables } from '../tables';
import { Chain, type GuideButton } from './chains';

export interface GuideButtonInfo {
  id: GuideButton;
  node: Node;
}

export class UIGuideVO extends VO {
  guideIndex = Chain.None;
  guideStep = 0;
  regList = new Map<GuideButton, GuideButtonInfo>();
  /** By chain and step, as "3-12". */
  finishGuideList: Record<string, boolean> = {};
  /** With this step the tutorial counts as complete. */
  finalGuideID = [Chain.Upgrade, 2] as const;

  override saveField() {
    return ['finishGuideList'];
  }
}

export class UIGuideData extends Data<UIGuideVO> {
  override NAME = 'UIGuideData';
  override _vo = new UIGuideVO();
  /** The rows by chain, and within it by step. */
  private readonly configByGuideIndex: Record<number, Record<number, GuideRow>> = {};

  override init() {
    for (const row of rowsOf(tables.Guide)) {
      const [chain = 0, step = 0] = row.guideStep;
      (this.configByGuideIndex[chain] ??= {})[step] = row;
    }
    // the last run may have ended in the middle of the chain
    this.skipRest(Chain.Upgrade);
    this.checkGuideIsAllEnd();
  }

  getGuideButtonInfo(id: GuideButton) {
    return this.vo.regList.get(id);
  }
  setGuideButtonInfo(info: GuideButtonInfo) {
    this.vo.regList.set(info.id, info);
  }

  getGuideIndex() {
    return this.vo.guideIndex;
  }
  setGuideIndex(chain: Chain) {
    this.vo.guideIndex = chain;
  }
  getGuideStep() {
    return this.vo.guideStep;
  }
  setGuideStep(step: number) {
    this.vo.guideStep = step;
  }

  initGuide(chain: Chain) {
    this.setGuideIndex(chain);
    this.setGuideStep(1);
  }

  /** Null when no chain runs, or its last step is over. */
  getCurGuide() {
    return this.configByGuideIndex[this.vo.guideIndex]?.[this.vo.guideStep] ?? null;
  }

  nextStep() {
    this.setGuideIsFinish(this.vo.guideIndex, this.vo.guideStep++);
  }

  /** A chain that has begun never starts again, so the steps that were cut off count as finished. */
  skipRest(chain: Chain) {
    if (!this.getGuideIsFinish(chain, 1)) return;
    for (const step of Object.keys(this.configByGuideIndex[chain] ?? {})) this.setGuideIsFinish(chain, Number(step));
  }

  getGuideIsFinish(chain: Chain, step: number) {
    return this.vo.finishGuideList[`${chain}-${step}`] === true;
  }

  setGuideIsFinish(chain: Chain, step: number) {
    this.vo.finishGuideList[`${chain}-${step}`] = true;
  }

  getGuideIsEnd() {
    return this.getGuideIsFinish(...this.vo.finalGuideID);
  }

  checkGuideIsAllEnd() {
    if (this.getGuideIsEnd()) this.emit('guide-allEnd');
  }
}
