/*
 * Has the player lead a lamb into a barn by dragging a carrot to the stall. Lifting the carrot
 * changes the lamb's picture and moves the carrot's holder to another layer; a miss undoes both. A
 * good drop sends the lamb along the path points by tween, and the gate closes and the win is
 * reported only when it arrives.
 */
import { burst, type Node, needs, node, pic, picture, Sprite, tween } from '#engine';
import { endsUp, playFinale, showInstead } from '#finale';
import { clicks, draggable, shake } from '#gestures';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import { breathing, coral, cream, glow, groundShadow, meadow, paint, painting, square, sun, wood } from '#scenery';
import { drag } from '#solving';
import { gameBase, HelpLevel } from './HelpLevel';

/**
 * How near the stall point the carrot must be dropped.
 */
const IN_BARN = 200;
const REACH = 300;

/** The lamb ignores the sheepdog's megaphone. It can't ignore a carrot. */
export class vantu_kel_level_454 extends HelpLevel {
  sheepNode!: Node;
  lamb = needs(Sprite);
  radish!: Node;
  /** The gate closed, and open. */
  doorStatsNode!: Node[];
  /** The lamb's way; the second point is also where the carrot belongs. */
  pathNodes!: Node[];
  itemLayer!: Node;
  shelterLayer!: Node;

  override onLoad() {
    const { radish } = this;
    // The carrot cannot go below its starting height. The upper bound of 0 is y 140 on the stage,
    // as its layer is raised by 140, so the stall at y 80 is within reach.
    draggable(this, radish, {
      x: [-REACH, REACH],
      y: [radish.y, 0],
      target: this.pathNodes[1]!,
      within: IN_BARN,
      start: () => {
        // The whole holder moves, so the glow goes along and the carrot's own position, on which
        // the drag works, keeps its meaning.
        radish.parent!.moveTo(this.shelterLayer);
        this.lamb.picture = pic('smitten-lamb');
      },
      miss: () => {
        radish.parent!.moveTo(this.itemLayer);
        this.lamb.picture = pic('stubborn-lamb');
      },
      hit: () => this.lure(),
    });
  }

  onSheepClick() {
    this.gameBase.playClickSound();
    shake(this.lamb.node);
  }

  /**
   * Three tweens run side by side. The carrot takes 0.3 seconds to settle, and the other two wait
   * exactly that long. The lamb's picture then hops on the spot for 2 seconds while its parent
   * walks two stretches of 1 second, which together look like a hopping walk.
   */
  private lure() {
    this.gameBase.decideWin();
    const { radish } = this;
    const [bend, stall] = this.pathNodes as [Node, Node];
    radish.parent!.moveTo(this.itemLayer);
    // The shadow hangs on the level's node and not on the carrot, so it has to be hidden
    // separately.
    this.node.child('carrot shadow')!.active = false;
    tween(radish).to(0.3, { ...stall.toSpaceOf(radish.parent!), angle: -90 });
    tween(this.lamb.node).wait(0.3).jump(2, { x: 0, y: 0 }, 26, 8);
    tween(this.sheepNode)
      .wait(0.3)
      .to(1, bend.position)
      .to(1, stall.position)
      .call(() => {
        showInstead(this.doorStatsNode[1]!, this.doorStatsNode[0]!);
        radish.active = false;
        burst(this.node, 'hearts', stall.position);
        playFinale(this.node);
        this.gameBase.gameRight(1);
      });
  }
}

const { block, line, outlined, polygon, disc, dome } = paint;
const BARN = { x: -130, y: -40 };
const barn = painting(
  'barn',
  BARN,
  outlined(
    polygon(coral, -200, 0, 200, 0, 200, 280, 0, 410, -200, 280),
    polygon('#8C6A5A', -228, 262, 0, 410, 228, 262, 228, 300, 0, 448, -228, 300),
    block(0, 0, 320, 250, cream, 6),
    block(0, 0, 284, 232, '#7A5A48', 6),
    dome(0, 0, 270, 70, sun),
    disc(0, 320, 66, cream),
  ),
);
const gate = [
  outlined(block(0, 0, 290, 84, wood, 8)),
  line('#B98B5A', 8, -130, 12, 130, 72),
  line('#B98B5A', 8, -130, 72, 130, 12),
];
const closed = painting('closed gate', { ...BARN, y: BARN.y - 10, active: false }, gate);
/**
 * The same drawing as the closed gate, squeezed to 0.3 of its width (290 becomes 87) and set to
 * the left, as if swung open.
 */
const open = painting('open gate', { x: BARN.x - 190, y: BARN.y - 10, scaleX: 0.3 }, gate);
const lamb = picture('lamb', 'stubborn-lamb', {}, breathing());
const sheep = node(
  'sheep',
  { x: 210, y: -210, width: 270, height: 200 },
  clicks(vantu_kel_level_454, 'onSheepClick'),
  groundShadow(10, -92, 220),
  lamb,
);
const path = [node('bend', { x: -20, y: -120 }), node('stall', { x: BARN.x, y: 80 })];
const carrot = picture('carrot', 'carrot', square(150, -550, 150));
/**
 * Both layers share this offset, so the carrot does not jump when its holder changes layer.
 */
const LAYER = { y: 140 };
const itemLayer = node('item layer', LAYER, node('holder', {}, glow(carrot), carrot));
const shelterLayer = node('shelter layer', LAYER);
const dog = friend(
  'sheepdog',
  { animal: 'dog', wears: 'gardener', holds: pic('megaphone'), feels: 'angry', does: 'stomp', hands: 'holdthing' },
  { x: -240, y: -470, size: 360 },
  endsUp('amazed', 'clap'),
);

/**
 * `itemLayer` stands before the sheep and the closed gate in the list and `shelterLayer` after
 * them, so changing layer changes the carrot's place in that order.
 */
export default level(
  vantu_kel_level_454,
  '让小羊回家。',
  {
    gameBase,
    sheepNode: sheep,
    lamb,
    radish: carrot,
    doorStatsNode: [closed, open],
    pathNodes: path,
    itemLayer,
    shelterLayer,
  },
  gameBase,
  meadow({ variant: 5, horizon: 40, bare: true }),
  groundShadow(BARN.x, BARN.y, 470),
  barn,
  open,
  ...path,
  groundShadow(140, -474, 120, carrot),
  itemLayer,
  sheep,
  closed,
  dog,
  shelterLayer,
  rightMark({ x: 210, y: -150 }),
);

export const solve = [drag('carrot', { to: 'stall' })];
