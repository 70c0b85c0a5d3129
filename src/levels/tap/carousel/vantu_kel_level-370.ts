/*
 * Dresses a bear from three sliding rails of hats, tops and footwear. `lateUpdate` finds the piece
 * nearest the middle of each rail and puts the hat and top on the bear, while the footwear stays
 * visible on its own rail. Whichever rail reports through its callback, `checkWin` looks at all
 * three; when they rest on their right pieces, it locks them and sends the bear off on his skis.
 * `rail` builds the nodes and is told the right index, which depends on the order of the clothes
 * lists.
 */
import { vantu_kel_level_cirScrollView as Ring } from '#carousel';
import { audio, burst, clamp, type NodeSpec, needs, node, part, pics, picture, sound, tween } from '#engine';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { dot, Friend, friend, hatPicture, inked, stroke, topPicture } from '#puppet';
import { coral, paint, painting, snow, sun } from '#scenery';
import { repeat, tap, wait } from '#solving';

const skiHelmet = {
  name: 'ski helmet',
  color: coral,
  // `color` tints the shell; the other shapes keep their fixed colours.
  draw: (color: string) =>
    dot(0, -104, 20, '#FFFFFF', 8) +
    inked('M-100 26Q-104-88 0-88T100 26Z', color) +
    inked('M-102-22H102V8H-102Z', '#3B4A66') +
    inked('M-56-46H56Q82-46 82-10T52 28Q22 28 12 10H-12Q-22 28-52 28Q-82 28-82-10T-56-46Z', sun) +
    stroke('M-50 4L-28-28M-28 4L-14-16', '#FFFFFF', 8),
};
/**
 * The right one is the ski helmet at index 1, which is passed to `rail` below. Reordering this
 * list means changing that index and the number of taps in `solve`.
 */
const HATS = ['top', skiHelmet, 'chef', 'straw', 'pirate'] as const;
const TOPS = ['beachShirt', 'partyDress', 'winterCoat', 'pyjamas', 'suit'] as const;
const SHOES = pics('feet-flippers', 'feet-slippers', 'feet-heels', 'feet-skis', 'feet-skates');
/**
 * Shared by the rails, the fade and the taps in `solve`, which have to agree on it.
 */
const SPACING = 250;

/** Three rails of clothes slide past the bear, who wears whatever is in the middle. */
export class vantu_kel_level_370 extends vantu_kel_level_base {
  cirScrollViewHead = needs(Ring);
  cirScrollViewBody = needs(Ring);
  cirScrollViewFoot = needs(Ring);
  bear = needs(Friend);
  /**
   * The three nearest indices as text, such as '1,2,3'; empty until the first update.
   */
  private worn = '';

  private get rings() {
    return [this.cirScrollViewHead, this.cirScrollViewBody, this.cirScrollViewFoot];
  }

  override onLoad() {
    this.cirScrollViewHead.setCallFunc(() => this.scrollEventHead());
    this.cirScrollViewBody.setCallFunc(() => this.scrollEventBody());
    this.cirScrollViewFoot.setCallFunc(() => this.scrollEventFoot());
  }

  override start() {
    // the footwear of the lowest rail takes the place of the bear's own
    for (const foot of ['foot1', 'foot2']) this.bear.part(foot)!.opacity = 0;
  }

  override lateUpdate() {
    const [head, body] = [this.cirScrollViewHead, this.cirScrollViewBody];
    // hats and tops fade as they reach the bear, who puts them on
    for (const piece of [...head.content.children, ...body.content.children]) {
      // Invisible within 62.5 of the middle and opaque from 187.5 on. At 125 it is half: 2 × 125 /
      // 250 − 0.5 = 0.5.
      piece.opacity = 255 * clamp((2 * Math.abs(piece.x)) / SPACING - 0.5, 0, 1);
    }
    const worn = this.rings.map(ring => ring.nearestIndex).join();
    // Goes on just when a rail has passed to another piece; otherwise the bear would be dressed
    // and his act started anew on each frame.
    if (worn === this.worn) return;
    // Silent the first time, when the bear merely gets his starting clothes.
    if (this.worn) audio.effect(sound('swish'));
    this.worn = worn;
    this.bear.wear({ wears: TOPS[body.nearestIndex], hat: HATS[head.nearestIndex] });
    // His mood depends on the top alone, whatever is on his head and feet.
    const isWarm = body.nearestIndex === body.getRightIndex();
    this.bear.feel(isWarm ? 'standard' : 'sad').act(isWarm ? 'stand' : 'shiver');
  }

  scrollEventHead() {
    this.checkWin();
  }

  scrollEventBody() {
    this.checkWin();
  }

  scrollEventFoot() {
    this.checkWin();
  }

  checkWin() {
    // A rail that is still sliding across its right piece does not count.
    if (!this.rings.every(ring => ring.isAtRest && ring.geCurIndex() === ring.getRightIndex())) return;
    // Locked first, so that the player cannot drag a rail off its right piece during the finale.
    for (const ring of this.rings) ring.setCanTouchFlag(false);
    this.setOff();
    this.gameRight();
  }

  private setOff() {
    const skis = this.cirScrollViewFoot.content.children[this.cirScrollViewFoot.rightIndex]!;
    for (const ring of this.rings) {
      // The skis are left out, for they go off with the bear; the painted bands and the remaining
      // pieces are squashed flat.
      const others = [ring.node.child('rail')!, ...ring.content.children.filter(piece => piece !== skis)];
      for (const other of others) tween(other).to(0.2, { scaleY: 0 });
    }
    this.bear.feel('laugh').poseHands('spread');
    burst(this.node, 'confetti', { x: 0, y: 100 });
    // The same moves for both keep the skis under his feet: 70 to the left as a run-up, then 190
    // to the right.
    for (const skier of [this.bear.node, skis]) tween(skier).by(0.3, { x: -70 }).by(0.7, { x: 190 });
  }
}

const { block, bothSides, line } = paint;

function rail(name: string, y: number, height: number, rightIndex: number, pieces: NodeSpec[]) {
  const content = node('content', {}, ...pieces);
  // The band covers x 135 to 665 and its mirror image, which leaves the middle open for the bear.
  const band = bothSides([
    block(400, 8 - height / 2, 530, height - 16, '#7FA6D655', 36),
    line('#4F79AD', 8, 352, 16, 366, 0, 352, -16),
  ]);
  const ring = part(Ring, { content, deltaX: SPACING, scrollSpeed: 700, rightIndex });
  return node(name, { y, width: 1100, height }, ring, painting('rail', {}, band), content);
}

const hats = HATS.map((hat, i) => node(`hat ${i}`, {}, picture('hat', hatPicture(hat), { y: 6, scale: 0.8 })));
const tops = TOPS.map((top, i) => node(`top ${i}`, {}, picture('top', topPicture(top), { scale: 0.78 })));
const shoes = SHOES.map(shoe => node(shoe.name, {}, picture('pair', shoe, { y: -4, scale: 0.92 })));
const heads = rail('heads', 200, 260, 1, hats);
const bodies = rail('bodies', -120, 320, 2, tops);
const feet = rail('feet', -385, 180, 3, shoes);
/**
 * Dressed with index 0 of both lists, from which the solving steps count as well.
 */
const bear = friend('bear', { animal: 'bear', fur: '#F6EFE4', wears: TOPS[0], hat: HATS[0] }, { y: -420, size: 660 });

/**
 * The order puts the bear in front of the hats and tops but behind the footwear, which therefore
 * covers his legs.
 */
export default level(
  vantu_kel_level_370,
  '帮小熊穿好滑雪装备。',
  { cirScrollViewHead: heads, cirScrollViewBody: bodies, cirScrollViewFoot: feet, bear },
  snow({ variant: 0, bare: true }),
  heads,
  bodies,
  bear,
  feet,
  rightMark({ x: -230, y: 150 }),
);

/**
 * Taps the place next to the middle on the right, which moves the rail on by one piece. `times`
 * equals the right index of the rail and `y` its height.
 */
const turn = (times: number, y: number) => repeat(times, tap([SPACING, y]), wait(0.7));
export const solve = [turn(1, 200), turn(2, -120), turn(3, -385)];
