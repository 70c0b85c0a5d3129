/*
 * Builds a party room and a torch whose round light shows a second set of figures through a hole.
 * TorchBeam sits on the light and, each frame, turns the torch and stretches the cone to reach it.
 * The light and the torch are returned as separate nodes, both switched off, so that the caller
 * decides when they appear and what lies between them.
 */
import { type Node, type NodeSpec, node, type PartSpec, point, shape } from '#engine';
import { Magnifer1, roundMask } from '#lens';
import { coral, paint, painting, papered, square, sun, white } from '#scenery';
import { bunting, rug } from '../sets/places';

const { at, block, line, outlined, oval, polygon } = paint;
export const STAND = { x: 110, y: -350 };
const TIMBER = '#B9774B';
/**
 * Radius of the light; the wide end of the cone uses it too, so the two meet at the same width.
 */
const BEAM = 125;
const LIGHT = '#FFF1B8';
/** The length at which the cone of light is drawn. */
const CONE = 100;

const balloon = (x: number, y: number, color: `#${string}`) =>
  at(x, y, [line('#B9A58F', 3, 0, -40, 6, -190), paint.edged(oval(0, 0, 84, 102, color))]);

export const room = node(
  'room',
  {},
  papered({ variant: 0, tone: 'lilac', horizon: -130 }),
  painting('balloons', {}, [balloon(-335, 300, '#F7B6A8'), balloon(120, 320, '#FBE09A'), balloon(340, 290, '#AEDCCB')]),
  bunting(412),
  rug({ y: -245, width: 760, height: 140 }, '#F6C777'),
);

/** Where the jumper hangs while the lights are on. */
export const clothesStand = (name: string) =>
  painting(name, STAND, [
    outlined(oval(0, -150, 150, 34, TIMBER), block(0, -150, 18, 230, TIMBER, 8)),
    outlined(polygon(TIMBER, -84, 36, 0, 76, 84, 36, 84, 20, -84, 20)),
  ]);

/** A spot of light that is dragged itself, with a cone that joins it to the torch. */
class TorchBeam extends Magnifer1 {
  cone!: Node;
  torch!: Node;

  /**
   * Makes the node that carries this component the one that follows the finger.
   */
  override onLoad() {
    this.forwardNode = this.node;
  }

  /**
   * Compares the two positions directly, so beam and cone must share one coordinate space. With
   * the light at (110, -350) and the cone at (-115, -335), the way is (225, -15): an angle of
   * about -3.8 degrees and a scaleX of about 2.25. Only the length is scaled, so the far end keeps
   * its width.
   */
  override lateUpdate() {
    const way = point.sub(this.node.position, this.cone.position);
    this.torch.angle = this.cone.angle = (Math.atan2(way.y, way.x) * 180) / Math.PI;
    this.cone.scaleX = point.length(way) / CONE;
  }
}

/** The torch with its light; `lit` is what the light shows. */
export function torchlight(x: number, y: number, ...lit: NodeSpec[]) {
  const cone = painting('cone', { x, y, scaleX: 0 }, polygon(`${LIGHT}38`, 0, 16, CONE, BEAM, CONE, -BEAM, 0, -16));
  const torch = painting('torch', { x, y }, [
    outlined(block(-10, -16, 70, 32, coral, 10), polygon(sun, 16, 16, 46, 28, 46, -28, 16, -16)),
  ]);
  // The offset cancels the beam's starting place, so lit things can be given in the same
  // coordinates as the room.
  const seen = node('seen', { x: -STAND.x, y: -STAND.y }, ...lit);
  const rules: PartSpec = { type: TorchBeam, fields: { reverseNode: seen, cone, torch } };
  const beam = node(
    'beam',
    { ...square(STAND.x, STAND.y, 2 * BEAM), active: false },
    rules,
    shape('light', square(0, 0, 2 * BEAM), { form: 'circle', fill: LIGHT }),
    roundMask('hole', BEAM, {}, seen),
    shape('rim', square(0, 0, 2 * BEAM + 6), { form: 'circle', line: white, lineWidth: 8 }),
  );
  return { beam, torch: node('torch and cone', { active: false }, cone, torch) };
}
