/*
 * Lets a dog and a piece of meat be dragged sideways and judges each release. Both nodes report to
 * onBtn, which turns down whatever is not the meat at the edge of the screen. The one right
 * release ends the level and starts the animation: the meat vanishes, the dog trots off on that
 * side and the postie walks up to where it sat. Nothing has to be reset between tries, since
 * isFinsh is worked out anew from the meat's present x.
 */
import { type Node, needs, node, picture, screen, tween } from '#engine';
import { draggable } from '#gestures';
import { level, NumberedLevel } from '#level';
import { Friend, friend } from '#puppet';
import { breathing, coral, farm, glow, groundShadow, paint, painting, square, white } from '#scenery';
import { drag, shown, when } from '#solving';

const DOG = 1;
const MEAT = 2;

/** The dog blocks the gate. It follows its meat, but only if that leaves the screen. */
export class vantu_kel_level324 extends NumberedLevel {
  meatNode!: Node;
  tigerNode!: Node;
  postie = needs(Friend);

  override onLoad() {
    this.setUpTouch(this.meatNode, MEAT);
    this.setUpTouch(this.tigerNode, DOG);
  }

  /** True while the meat reaches beyond a side of the screen. */
  private get isFinsh() {
    // On a screen 750 px wide the meat, 170 wide, must reach 375, so its middle has to be at least
    // 290 from the centre.
    return Math.abs(this.meatNode.x) + this.meatNode.width / 2 >= screen.visible.width / 2;
  }

  setUpTouch(node: Node, answer: number) {
    // The 1 px keeps the dog short of the edge: with its width of 350 on a 750 px screen it stops
    // at 199.
    const reach = (screen.visible.width - node.width) / 2 - 1;
    const bounds = answer === MEAT ? { offStage: true } : ({ x: [-reach, reach], edge: 'drop' } as const);
    const judge = () => this.onBtn({ node }, answer);
    const fits = () => answer === MEAT && this.isFinsh;
    // A hit and a miss go to the same judge, which decides by itself. With home false the node
    // stays where it was let go, so meat left halfway can be pushed on.
    draggable(this, node, { ...bounds, axis: 'x', home: false, front: false, fits, hit: judge, miss: judge });
  }

  onBtn({ node }: { node: Node }, answer: number | string) {
    if (this.isEnd) return;
    if (Number(answer) !== MEAT || !this.isFinsh) return this.playWrongAction(node.parent!, node.position);
    this.decideWin();
    this.eggOpenAniamtion();
  }

  eggOpenAniamtion() {
    const dog = this.tigerNode;
    const side = this.meatNode.x <= 0 ? -1 : 1;
    this.meatNode.active = false;
    this.postie.feel('happy').walkTo({ x: -10, y: -90 });
    tween(dog).forever(trot =>
      trot
        .to(0.2, { angle: 15 })
        .to(0.2, { angle: -15 })
        .call(() => this.playBtnSound()),
    );
    // the shadow turns against the dog, and so stays flat on the ground
    const shadow = dog.child('ground shadow')!;
    // The dog is mirrored when it leaves to the right, which also mirrors the turn of its child.
    // Multiplying by side makes up for that, so the shadow counters the dog's 15 degrees either
    // way.
    tween(shadow).forever(trot => trot.to(0.2, { angle: 15 * side }).to(0.2, { angle: -15 * side }));
    tween(dog)
      .to(0.1, { scaleX: -side, scaleY: 1 })
      .to(1, { x: side * (screen.visible.width / 2 + dog.width) })
      .call(() => {
        this.playRightAction();
        // The trot and the shadow's turning run forever, so they have to be stopped by hand once
        // the dog is gone.
        dog.stopTweens();
        shadow.stopTweens();
      });
  }
}

const { arch, block, bothSides, disc, edged, outlined, peak, polygon, times } = paint;
const garden = painting('garden', {}, [
  edged(polygon('#F3DFB2', -70, 60, 70, 60, 230, -900, -230, -900)),
  edged(block(0, 60, 330, 200, '#FFF1DA'), peak(0, 256, 420, 140, '#F0A08C'), arch(0, 60, 110, 160, '#9CCFE8')),
  bothSides(edged(block(112, 140, 60, 66, '#DDF3FB', 8))),
  disc(32, 130, 14, '#C98F5A'),
  bothSides([
    edged(block(400, -110, 460, 22, white), block(400, -50, 460, 22, white)),
    times(8, i => edged(arch(214 + i * 54, -150, 38, 160, white))),
    edged(block(168, -156, 40, 200, white, 6), disc(168, 60, 52, white)),
  ]),
]);
const tigerNode = node(
  'dog',
  square(0, -70, 350),
  groundShadow(0, -154, 310),
  picture('body', 'dog', square(0, 0, 350), breathing()),
);
const meatNode = node(
  'meat',
  square(-150, -370, 170),
  groundShadow(0, -70, 150),
  picture('joint', 'meat-on-bone', square(0, 0, 170)),
);
const parcel = painting('parcel', {}, [outlined(block(0, -40, 130, 100, '#E7C193', 8)), block(0, -37, 22, 94, coral)]);
const postie = friend(
  'postie',
  {
    animal: 'sheep',
    wears: 'uniform',
    hat: 'peaked',
    feels: 'afraid',
    looks: 'left',
    carries: { paw: parcel },
    reacts: true,
  },
  { x: 256, y: -440, size: 350 },
);

export default level(
  vantu_kel_level324,
  '小狗挡路了，怎么让它走开？',
  { meatNode, tigerNode, postie },
  farm({ variant: 2, bare: true, horizon: 90 }),
  garden,
  tigerNode,
  postie,
  glow(meatNode),
  meatNode,
);

// a tablet's edge is further away
export const solve = [drag('meat', { to: [-340, -370] }), when(shown('meat'), drag('meat', { to: [-470, -370] }))];
/**
 * Any release of the dog is wrong, however far it has been moved.
 */
export const wrong = [drag('dog', { by: [120, 0] })];
