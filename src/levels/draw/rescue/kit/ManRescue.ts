/*
 * Runs levels in which a waiting man must be shielded by a drawn line. Loading freezes the stones,
 * and the end of the first line frees them and starts the countdown. A contact then travels from
 * `onManContact` through `onManBeginContact` and `hurts` to `hit`, which loses the game, while an
 * undisturbed countdown ends in `gameRight`. Both ways check `isGame`, so whichever comes first
 * decides. Subclasses change single steps by overriding the small protected methods.
 */
import {
  audio,
  ClipPlayer,
  clip,
  evenly,
  Label,
  type NodeSpec,
  needs,
  needsAll,
  node,
  type Place,
  part,
  type Sound,
  sound,
  track,
} from '#engine';
import { level, type Own } from '#level';
import { countDown, DrawLineLevel, lineSheet, Man, stopwatch } from '#lines';
import { Body, type Collider, type Contact } from '#physics';
import { Friend } from '#puppet';
import { paint, painting, sun, white } from '#scenery';

/** The first line lets `stone` go. The level is won when `man` has not been hit by the end of the countdown. */
export abstract class ManRescue extends DrawLineLevel {
  stoneSoundContact?: Sound;
  stone = needs(Body);
  /** Further bodies that wait with `stone`. */
  moreStones = needsAll(Body);
  man = needs(Man);
  figure = needs(Friend);
  bombAnim = needs(ClipPlayer);
  lblTime = needs(Label);
  protected resultTime = 5;

  /** The scene's answer to a win. */
  protected abstract celebrate(): void;

  override onLoad() {
    super.onLoad();
    for (const body of this.stones) body.kind = 'static';
    // The arrow looks the method up on `this` at each contact, so an override in a subclass is the
    // one that runs.
    this.man.onBeginContactCallBack = (...notice) => this.onManContact(...notice);
  }

  override onFirstDrawEndCallBack() {
    if (!this.isGame) return;
    for (const body of this.stones) body.kind = 'dynamic';
    this.onRelease();
    // `resultTime` is read here and not on loading, so a value set by a subclass counts.
    countDown(this, this.lblTime, { seconds: this.resultTime, when: () => this.isGame, end: () => this.onTimeEnd() });
  }

  onManBeginContact(_contact: Contact, _own: Collider, other: Collider) {
    if (this.isGame && this.hurts(other)) this.hit();
  }

  override gameRight() {
    if (!this.isGame) return;
    super.gameRight();
    // what is still on its way must not arrive under the right mark
    for (const body of this.stones) body.kind = 'static';
    this.celebrate();
  }

  protected get stones() {
    return [this.stone, ...this.moreStones];
  }

  protected onManContact(contact: Contact, own: Collider, other: Collider) {
    this.onManBeginContact(contact, own, other);
  }

  protected onRelease() {
    this.figure.feel('afraid');
  }

  protected onTimeEnd() {
    this.gameRight();
  }

  /**
   * Whatever touches the man hurts him unless a subclass narrows this down, for instance by the
   * collider's tag.
   */
  protected hurts(_other: Collider) {
    return true;
  }

  protected hideMan() {
    this.man.node.active = false;
  }

  protected hit() {
    const { bombAnim, man } = this;
    this.hideMan();
    audio.effect(this.stoneSoundContact);
    // The puff's node starts at opacity 0 and its clip animates only the child `cloud`, so without
    // the 255 here it would play unseen. Hiding the man does not disturb his position and angle,
    // which are read afterwards.
    Object.assign(bombAnim.node, { position: man.node.position, angle: man.node.angle, opacity: 255 });
    bombAnim.play();
    this.gameWrong();
  }
}

const { at, disc, star, times } = paint;
/**
 * Eight smaller discs sit 115 px out, right on the edge of the 230 px disc, one every 45 degrees.
 * Their widths run 110, 128, 146 and round again, which makes the outline uneven.
 */
const cloud = [disc(0, 0, 230, white), times(8, i => at(0, 0, disc(0, 115, 110 + (i % 3) * 18, white), 1, i * 45))];
const billowing = evenly(0.6, { scale: [0.3, 1, 1.1, 1.2], opacity: [255, 255, 220, 0] });
const puff = () =>
  node(
    'puff',
    { opacity: 0 },
    part(ClipPlayer, { clips: [clip('puff', { tracks: [track('cloud', billowing)] })] }),
    painting('cloud', {}, [paint.merged(cloud), paint.outlined(star(-50, 40, 80, sun), star(60, -40, 60, sun))]),
  );

type Given = 'drawPen' | 'lineBodyLayer' | 'lblTime' | 'moreStones' | 'bombAnim';
type Extras = { watchAt?: Place; moreStones?: NodeSpec[] };

/** Like `level`, for a `ManRescue`: the sheet, the stopwatch and the puff come by themselves. */
export function manLevel<L extends ManRescue>(
  script: new () => L,
  title: string,
  { watchAt = { x: 300 }, ...own }: Omit<Own<NoInfer<L>>, Given> & Extras,
  ...things: NodeSpec[]
) {
  const { sheet, fields } = lineSheet();
  const { watch, lblTime } = stopwatch(watchAt);
  const bombAnim = puff();
  // Later spreads win: `own` may replace the default sound and the empty `moreStones`. The cast is
  // needed because the compiler cannot match this mixture to the fields of an open `L`.
  const all = { stoneSoundContact: sound('bonk'), moreStones: [], bombAnim, lblTime, ...fields, ...own };
  return level(script, title, all as unknown as Own<L>, ...things, sheet, bombAnim, watch);
}
