/*
 * Slides a cat sideways through the rain until it is under an umbrella, which wins the level.
 * Moves of the slider test the cat's x and call dryOff through winOnce; dryOff changes its
 * clothes, fades in the end picture and starts the finale. The rain runs apart from this: raindrop
 * works out once where each drop has to stop, and its Raindrop component loops it down to that
 * height.
 */
import { Component, type Node, needs, node, part, picture, shape, tween } from '#engine';
import { endsUp, playFinale } from '#finale';
import { slider } from '#gestures';
import { ClassicLevel, level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import { coral, square, street, veil } from '#scenery';
import { drag } from '#solving';
import { LogUtils } from '../../../frame/log/LogUtils';

/** The cat's way ends just short of 0. */
const RANGE = [-290, -0.001] as const;
/**
 * The umbrella reaches from 95 - 250 = -155 to 345, so at -60 the cat's middle is 95 px inside its
 * left edge.
 */
const SHELTERED = -60;

/** Slide the soaked cat under the dog's umbrella. */
export class vantu_kel_level_5 extends ClassicLevel {
  roleNode!: Node;
  endWordNode!: Node;
  cat = needs(Friend);
  protected override winTimes = { start: 0.2, before: 0.7, after: 1, front: false };
  /** 1 from the tick on; until then the cat can still be slid. */
  private gameStatus = 0;

  override onLoad() {
    const when = () => this.gameStatus !== 1;
    // The test stays true on further moves beyond -60, hence winOnce and not a direct call.
    const move = () => this.roleNode.x > SHELTERED && this.winOnce(() => this.dryOff());
    slider(this, this.roleNode, { axis: 'x', range: RANGE, edge: 'drop', always: true, when, move });
  }

  private dryOff() {
    LogUtils.log('胜利');
    tween(this.endWordNode).to(0.3, { opacity: 255 });
    this.cat.wear({ wears: 'hoodie' });
    playFinale(this.node);
    this.after(this.winTimes.before, () => void (this.gameStatus = 1));
  }
}

const SKY = 820;
const GROUND = -440;
const UMBRELLA = { x: 95, y: -10, reach: 250, rim: 100, top: 260 };

/** Falls until it meets the umbrella or the ground, and starts again. */
class Raindrop extends Component {
  end = GROUND;

  override update(seconds: number) {
    this.node.y -= 1100 * seconds;
    // Adding the whole way, not setting y to SKY, keeps the overshoot: a drop at -450 over the
    // ground goes to 810, not 820, so the drops keep their spacing.
    if (this.node.y < this.end) this.node.y += SKY - this.end;
  }
}

function raindrop(i: number) {
  const x = ((i * 0.618) % 1) * 1000 - 500;
  const off = Math.abs(x - UMBRELLA.x) / UMBRELLA.reach;
  // Half an ellipse over the umbrella. Drop 1 has x 118, so off is 0.092 and it ends near 259;
  // drop 0 at x -500 has off 2.38 and falls to the ground. The test also keeps the root from
  // getting a negative number.
  const end = off < 1 ? UMBRELLA.rim + (UMBRELLA.top - UMBRELLA.rim) * Math.sqrt(1 - off * off) : GROUND;
  // Starts each drop somewhere along its own way, so that they do not fall as one sheet.
  const y = end + ((i * 0.7549) % 1) * (SKY - end);
  return shape('drop', { x, y, width: 7, height: 40 }, { fill: '#E4F4FF', radius: 4 }, part(Raindrop, { end }));
}

const soaked = { animal: 'cat', wears: 'wetHoodie', feels: 'cold', does: 'shiver' } as const;
const cat = friend('cat', soaked, { x: -245, y: GROUND, size: 440 }, endsUp('love'));
const host = { animal: 'dog', wears: 'raincoat', color: coral, hands: 'holdthing', looks: 'left' } as const;
const endWordNode = node(
  'end',
  { opacity: 0 },
  picture('warmth', 'halo', { ...square(80, -150, 620), opacity: 150 }),
  picture('hearts', 'two-hearts', square(65, 30, 90)),
);

export default level(
  vantu_kel_level_5,
  '帮小猫躲雨。',
  { roleNode: cat, endWordNode, cat },
  street({ variant: 2, wall: '#AEBBCB', sunless: true }),
  veil('gloom', '#56688A', 50),
  shape('puddle', { x: -245, y: GROUND, width: 230, height: 60 }, { form: 'circle', fill: '#8CC4E6' }),
  endWordNode,
  picture('umbrella', 'wide-umbrella', { x: UMBRELLA.x, y: UMBRELLA.y }),
  friend('dog', host, { x: 190, y: GROUND, size: 470 }, endsUp('happy')),
  cat,
  node('rain', {}, ...Array.from({ length: 90 }, (_, i) => raindrop(i))),
  rightMark({ x: -250, y: 40 }),
);

export const solve = [drag('cat', { by: [215, 0] })];
