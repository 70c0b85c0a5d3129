import { Component } from '#engine';
import { LogUtils } from '../../frame/log/LogUtils';
import { listen } from '../gestures/listening';
import { levelAbove } from './contract';

/** Lies over the play area, lets touches through, and asks the level for hints while nobody plays. */
export class ListenRoleOperation extends Component {
  /** Idle seconds, and their limit, for the pulse of the tools. */
  currentTime = 0;
  timeLimit = 5;
  /** The same for the blinking of the dashed outlines. */
  currentTime_xuxian = 0;
  timelimit_xuxian = 3.5;

  override start() {
    const restart = () => {
      this.currentTime = this.currentTime_xuxian = 0;
    };
    listen(this, this.node, { move: restart, lift: restart });
    this.node.touchesGoThrough = true;
    LogUtils.log('设置可以穿透');
    levelAbove(this.node).xuxianTip?.();
  }

  override update(seconds: number) {
    const level = levelAbove(this.node);
    this.currentTime += seconds;
    if (this.currentTime >= this.timeLimit) {
      this.currentTime = 0;
      LogUtils.log('测试提示==============');
      level.dropTip();
    }
    this.currentTime_xuxian += seconds;
    if (this.currentTime_xuxian >= this.timelimit_xuxian) {
      this.currentTime_xuxian = 0;
      level.xuxianTip?.();
      LogUtils.log('测试虚线提示==============');
    }
  }
}
