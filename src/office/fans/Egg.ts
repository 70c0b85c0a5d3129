import { backOut, burst, type Color, node, part, picture, shape, tween } from '#engine';
import { groundShadow, sun, white } from '#scenery';
import { View } from '../../frame/view/MVCS';
import { paragraph } from '../../screens/parts/paragraph';
import { cheer, fanFigure } from '../art/figures';
import { put, write } from '../parts/widgets';
import { tables } from '../tables';

const GOLDEN: Color = '#FFD95A';
const FEET = -110;

/** One of the three eggs, and the fan who comes out of it. */
export class Egg extends View {
  /** Whole again and rocking; the eggs of the second choice are golden. */
  close(isGolden: boolean) {
    const { shell, top, bottom, role, di, name } = this.dict;
    for (const each of [shell!, top!, bottom!, role!, di!]) each.stopTweens();
    role!.active = di!.active = name!.active = false;
    Object.assign(shell!, { active: true, opacity: 255, angle: 0 });
    for (const half of [top!, bottom!]) Object.assign(half, { x: 0, y: 0, angle: 0, color: isGolden ? GOLDEN : white });
    tween(shell!).forever(rock => rock.to(0.2, { angle: 6 }).to(0.4, { angle: -6 }).to(0.2, { angle: 0 }));
  }

  standStill() {
    this.dict.shell!.stopTweens();
    this.dict.shell!.angle = 0;
  }

  /** It shakes and bursts. */
  crack() {
    const { shell, top, bottom } = this.dict;
    tween(shell!)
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
  fade() {
    tween(this.dict.shell!).to(0.1, { angle: 10 }).to(0.1, { angle: 0 }).to(0.2, { opacity: 0 }).hide();
  }

  /** The chosen fan is larger than those whom the player missed. */
  hatch(id: number, isChosen: boolean) {
    const { role, di, name } = this.dict;
    put(role, fanFigure(id));
    write(name, tables.FansRole.get(id)!.roleName);
    name!.active = true;
    for (const each of [role!, di!]) Object.assign(each, { active: true, scale: 0, opacity: 0 });
    tween(role!).to(0.5, { scale: isChosen ? 0.9 : 0.62, opacity: isChosen ? 255 : 170 }, backOut);
    tween(di!).to(0.5, { scale: isChosen ? 1.4 : 1, opacity: 130 });
  }

  cheer() {
    cheer(this.dict.role!);
  }
}

export const egg = (slot: number) =>
  node(
    `egg${slot}`,
    { width: 216, height: 300 },
    part(Egg),
    groundShadow(0, FEET + 4, 170),
    shape('di', { y: FEET, width: 140, height: 40 }, { form: 'circle', fill: sun }),
    node('role', { y: FEET }),
    node(
      'shell',
      { y: FEET },
      picture('bottom', 'office-egg-bottom', { anchorY: 0 }),
      picture('top', 'office-egg-top', { anchorY: 0 }),
    ),
    paragraph('name', '', { y: -180, width: 208, height: 76 }, { size: 32, lineHeight: 36 }),
  );
