/*
 * Offers three things to pull off a bottle, of which only the cork ends the level. The position of
 * an item in `items` decides its role: the first `DECOYS` entries can never succeed, and the rest
 * free the genie once pulled far enough. Uncorking locks all dragging and swaps the squeezed
 * figure in the bottle for a small genie that rises and grows.
 */
import {
  audio,
  burst,
  label,
  type Node,
  type NodeSpec,
  needs,
  node,
  type Picture,
  picture,
  point,
  Sprite,
  shape,
  smooth,
  sound,
  tween,
} from '#engine';
import { onTap, shake } from '#gestures';
import { level, rightMark } from '#level';
import { animals, friend, headPicture } from '#puppet';
import { breathing, cream, desert, glow, groundShadow, ink, lilac, paint, painting, square } from '#scenery';
import { drag } from '#solving';
import { gameBase, HelpLevel } from './HelpLevel';

/**
 * The cork must be let go further than this from its resting place.
 */
const PULLED_OUT = 100;
const DECOYS = 2;

/** A genie is squeezed into a bottle. The label and the ribbon come off too, but only the cork lets him out. */
export class vantu_kel_level_455 extends HelpLevel {
  /** Label, ribbon, cork; each rests at its parent's origin. */
  items!: Node[];
  role!: Node;
  face = needs(Sprite);
  faceSpFrame!: Picture;
  roleState!: Node[];
  /**
   * Turns false for good at the uncorking; from then on the items answer a touch with just a click
   * sound.
   */
  private canDrag = true;

  override onLoad() {
    const when = () => this.canDrag;
    for (const decoy of this.items.slice(0, DECOYS)) {
      // A decoy has no `fits`, so each real drag ends as a miss and counts as wrong. A mere tap is
      // let off.
      this.pickUp(decoy, { when, home: 0, miss: (touch, drag) => drag.wasTap || this.wrongTapAt(touch) });
    }
    for (const cork of this.items.slice(DECOYS)) {
      this.pickUp(cork, {
        when,
        home: 0,
        // The cork rests at its parent's origin, so the length of its position is the distance it
        // has been pulled.
        fits: () => point.length(cork.position) > PULLED_OUT,
        hit: () => this.uncork(cork),
      });
    }
    onTap(this, this.items, () => this.gameBase.onClickSound(), { always: true, when: () => !this.canDrag });
  }

  protected override protest() {
    shake(this.face.node, { times: 3 });
  }

  /**
   * The genie waits 1 second, well past the cork's 0.3 second fade. The smoke bursts at the cork's
   * holder, because the cork itself lies wherever it was dropped.
   */
  private uncork(cork: Node) {
    this.gameBase.decideWin();
    this.canDrag = false;
    audio.effect(sound('pop'));
    tween(cork).to(0.3, { opacity: 0 });
    this.face.picture = this.faceSpFrame;
    tween(this.roleState[0]!)
      .wait(1)
      .show()
      .call(() => {
        this.role.active = false;
        audio.effect(sound('magic'));
        burst(this.node, 'smoke', cork.parent!.position);
      })
      .together(
        rise => rise.by(1, { x: 100, y: 350 }),
        grow => grow.wait(0.4).to(0.6, { scale: 1 }, smooth),
      )
      .call(() => this.gameBase.gameRight(1));
  }
}

const { disc, merged, oval } = paint;
const BOTTLE = { x: -40, y: -220 };
const face = picture('face', headPicture(animals.tiger, 'sleep'), { y: 30, width: 270, height: 220, angle: 12 });
const role = node(
  'role',
  { x: BOTTLE.x, y: BOTTLE.y - 60 },
  painting('smoke', {}, merged(oval(0, -20, 310, 270, '#C9B2F0'), disc(0, 110, 110, '#C9B2F0')), breathing()),
  face,
);
/**
 * Starts at scale 0.3, small enough to take over from the figure in the bottle.
 */
const genie = node(
  'genie',
  { x: -50, y: -140, scale: 0.3, active: false },
  friend(
    'tiger',
    { animal: 'tiger', wears: 'starRobe', color: lilac, feels: 'yawn', hands: 'raise', shadow: false },
    { x: 40, y: -130, size: 330 },
  ),
  picture('tail', 'genies-smoke', { y: -140, scaleY: 0.7 }),
);
const tag = shape(
  'label',
  { width: 200, height: 92 },
  { fill: cream, line: ink, radius: 16 },
  label('words', '请勿打扰', { width: 180 }, { size: 30, wraps: true }),
);
const ribbon = picture('ribbon', 'ribbon', square(0, 0, 130));
const cork = picture('cork', 'genies-cork', square(0, 0, 120));
/**
 * Gives an item a parent to rest in, so that its own position starts at zero. The name comes from
 * the last node passed, so the cork goes after its glow.
 */
const holder = (y: number, ...inside: NodeSpec[]) =>
  node(`${inside.at(-1)!.name} holder`, { x: BOTTLE.x, y }, ...inside);

export default level(
  vantu_kel_level_455,
  '放出瓶子里的精灵。',
  {
    gameBase,
    items: [tag, ribbon, cork],
    role,
    face,
    faceSpFrame: headPicture(animals.tiger, 'amazed'),
    roleState: [genie],
  },
  gameBase,
  desert({ variant: 0, time: 'dusk' }),
  groundShadow(BOTTLE.x, -446, 360),
  role,
  holder(40, glow(cork), cork),
  genie,
  picture('bottle', 'genies-flask', BOTTLE),
  holder(-385, tag),
  holder(-95, ribbon),
  rightMark({ x: 250, y: -200 }),
);

/**
 * A pull of 190 is well beyond the 100 that is needed.
 */
export const solve = [drag('cork', { by: [0, 190] })];
export const wrong = [drag('ribbon', { by: [200, 40] })];
