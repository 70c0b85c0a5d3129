import { Component, type Node, random, Skeleton, smooth, tween } from '#engine';

const PICK_UP = { seconds: 0.7, rise: 150 };

export class DrawOneCoin extends Component {
  spCoinNode!: Node;
  shadowNode!: Node;

  override start() {
    tween(this.spCoinNode)
      .wait(random())
      .forever(bob => bob.by(0.5, { y: 5 }).by(1, { y: -10 }, smooth).by(0.5, { y: 5 }));
  }

  /** Flips once, when the path reaches the coin. */
  playReached() {
    this.spCoinNode.get(Skeleton)!.play('flip');
  }

  /** Wiggles, to show that the path has left it out. */
  playMissed() {
    this.spCoinNode.get(Skeleton)!.play('wiggle');
  }

  playGetCoin() {
    this.spCoinNode.stopTweens();
    this.spCoinNode.get(Skeleton)!.play('newAnimation', -1);
    tween(this.spCoinNode).by(PICK_UP.seconds, { y: PICK_UP.rise });
    tween(this.node).to(PICK_UP.seconds, { opacity: 0 });
  }

  setShadowVisible(isVisible: boolean) {
    this.shadowNode.active = isVisible;
  }
}
