import {
  backOut,
  burst,
  type Color,
  Component,
  Label,
  type Node,
  needs,
  node,
  part,
  picture,
  shape,
  tween,
} from '#engine';
import { groundShadow, sun, white } from '#scenery';
import { paragraph } from '../../play/scenery/paragraph';
import { fanFigure } from '../art/figures';
import { put } from '../parts/widgets';
import { tables } from '../tables';

const GOLDEN: Color = '#FFD95A';
const FEET = -110;

/** One of the three eggs, and the fan who comes out of it. */
export class Egg extends Component {
  /** The shells of the first and of the second choice; each holds its lower and its upper half. */
  eggAnim!: Node;
  secondEggAnim!: Node;
  role!: Node;
  /** The glow under the fan's feet. */
  di!: Node;
  lblName = needs(Label);

  private get shell() {
    return this.secondEggAnim.active ? this.secondEggAnim : this.eggAnim;
  }

  /** Shows a whole shell that rocks, and no fan. */
  offer(isSecondChoice: boolean) {
    this.role.active = this.di.active = this.lblName.node.active = false;
    this.eggAnim.active = !isSecondChoice;
    this.secondEggAnim.active = isSecondChoice;
    tween(this.shell).forever(rock => rock.to(0.2, { angle: 6 }).to(0.4, { angle: -6 }).to(0.2, { angle: 0 }));
  }

  standStill() {
    this.shell.stopTweens();
    this.shell.angle = 0;
  }

  /** The chosen egg shakes and bursts. */
  strong() {
    const [bottom, top] = this.shell.children;
    tween(this.shell)
      .repeat(3, shake => shake.to(0.04, { angle: 8 }).to(0.04, { angle: -8 }))
      .set({ angle: 0 })
      .call(() => {
        tween(top!).to(0.25, { x: 50, y: 150, angle: -50 });
        tween(bottom!).to(0.25, { x: -30, y: -40, angle: 20 });
        burst(this.node, 'stars');
      })
      .to(0.25, { opacity: 0 })
      .hide();
  }

  /** An egg that wasn't chosen wobbles and fades. */
  weak() {
    tween(this.shell).to(0.1, { angle: 10 }).to(0.1, { angle: 0 }).to(0.2, { opacity: 0 }).hide();
  }

  /** The chosen fan is larger than those whom the player missed. */
  hatch(id: number, isChosen: boolean) {
    const { role, di, lblName } = this;
    put(role, fanFigure(id));
    lblName.text = tables.FansRole.get(id)!.roleName;
    lblName.node.active = true;
    for (const each of [role, di]) Object.assign(each, { active: true, scale: 0, opacity: 0 });
    tween(role).to(0.5, { scale: isChosen ? 0.9 : 0.62, opacity: isChosen ? 255 : 170 }, backOut);
    tween(di).to(0.5, { scale: isChosen ? 1.4 : 1, opacity: 130 });
  }
}

const shell = (name: string, color: Color) =>
  node(
    name,
    { y: FEET, active: false },
    picture('_bottom', 'office-egg-bottom', { anchorY: 0, color }),
    picture('_top', 'office-egg-top', { anchorY: 0, color }),
  );

export function egg(slot: number) {
  const pieces = {
    di: shape(`di${slot}`, { y: FEET, width: 140, height: 40 }, { form: 'circle', fill: sun }),
    role: node(`role${slot}`, { y: FEET }),
    eggAnim: shell(`eggAnim${slot}`, white),
    secondEggAnim: shell(`secondEggAnim${slot}`, GOLDEN),
    lblName: paragraph(`name${slot}`, '', { y: -180, width: 208, height: 76 }, { size: 32, lineHeight: 36 }),
  };
  const shadow = groundShadow(0, FEET + 4, 170);
  return node(`egg${slot}`, { width: 216, height: 300 }, part(Egg, pieces), shadow, ...Object.values(pieces));
}
