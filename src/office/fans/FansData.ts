import { Data, VO } from '../../frame/view/MVCS';

export class FansVO extends VO {
  /** By fan; above 0 means owned. */
  fansNum: Record<number, number> = {};
  /** Those who are won and wait to move in, the first one longest. */
  fansRecruit: number[] = [];
  /** Those who stand in the company, from the left. */
  fansPlace: number[] = [];
  enterEggTimes = 0;

  override saveField() {
    return ['fansNum', 'fansRecruit', 'fansPlace', 'enterEggTimes'];
  }
}

/** Which fans the player has, and where they are: a record of its own, which `fansProgress` reads and changes. */
export class FansData extends Data<FansVO> {
  static instance: FansData;
  override NAME = 'FansData';
  override _vo = new FansVO();

  constructor() {
    super();
    FansData.instance = this;
  }
}
