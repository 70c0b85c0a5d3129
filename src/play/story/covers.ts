import { type Color, Component, type Node, type NodeSpec, node, type Place, part, shape } from '#engine';
import { FillsWindow } from '../../frame/fit/FillsWindow';
import { cream, ink, white } from '../scenery/palette';

/** A colour over the whole window, whatever its size: a blackout, a flash, the night. */
export const cover = (name: string, fill: Color, place: Place = {}) => shape(name, place, { fill }, part(FillsWindow));

/** A camera's flash, unseen until its opacity is raised. */
export const cameraFlash = () => cover('flash', white, { opacity: 0 });

/** A cream card for a close look at something. The scene dims behind a panel that holds one. */
export const card = (where: Place, ...things: NodeSpec[]) =>
  shape('card', { width: 640, height: 560, ...where }, { fill: cream, line: ink, radius: 44 }, ...things);

export const isCard = (thing: NodeSpec) => thing.name === 'card';

const DIMMED = 150;
/** Opacity a second. */
const FADE = 600;

/** Darkens the scene while one of its panels is up, however a script brings that panel in or takes it away. */
class Dimmer extends Component {
  panels!: Node[];
  shade!: Node;

  override lateUpdate(seconds: number) {
    const { shade } = this;
    const isUp = this.panels.some(panel => panel.active && panel.opacity > 127 && panel.scale > 0.5);
    shade.opacity = isUp
      ? Math.min(DIMMED, shade.opacity + FADE * seconds)
      : Math.max(0, shade.opacity - FADE * seconds);
    shade.active = shade.opacity > 0;
  }
}

export function dimmer(panels: NodeSpec[]): NodeSpec {
  const shade = cover('shade', '#2B1D14', { opacity: 0, active: false });
  return node('dimmer', {}, part(Dimmer, { panels, shade }), shade);
}
