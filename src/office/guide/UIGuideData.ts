import type { Node } from '#engine';
import { Data, VO } from '../../frame/view/MVCS';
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

  saveField() {
    return ['finishGuideList'];
  }
}

const stepsOf = (chain: Chain) => rowsOf(tables.Guide).filter(row => row.guideStep[0] === chain);

export class UIGuideData extends Data<UIGuideVO> {
  NAME = 'UIGuideData';
  _vo = new UIGuideVO();

  init() {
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

  initGuide(chain: Chain) {
    this.vo.guideIndex = chain;
    this.vo.guideStep = chain === Chain.None ? 0 : 1;
  }

  getCurGuide() {
    return stepsOf(this.vo.guideIndex)[this.vo.guideStep - 1];
  }

  nextStep() {
    this.setGuideIsFinish(this.vo.guideIndex, this.vo.guideStep++);
    this.saveData();
  }

  /** A chain that has begun never starts again, so the steps that were cut off count as finished. */
  skipRest(chain: Chain) {
    if (!this.getGuideIsFinish(chain, 1)) return;
    for (const { guideStep } of stepsOf(chain)) this.setGuideIsFinish(chain, guideStep[1]!);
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
