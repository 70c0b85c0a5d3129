/*
 * Two draggable nodes share one set of handlers, and the place of the drop picks the path. Dropped
 * on each other, they start a chain, combine(), then whirl(), then rain(), in which the end of
 * each step's animation calls the next. Dropped on the cat, a prop goes to wakeCat(), which marks
 * an error and later asks for a restart. The m9 node carries the cloud from stage to stage and is
 * shown and hidden along the way. Below the class the scene's nodes are built, and level() hands
 * them over under the names of the class's fields.
 */
import {
  audio,
  burst,
  bus,
  type Node,
  needs,
  node,
  type Picture,
  part,
  particles,
  pic,
  pics,
  picture,
  type Sound,
  Sprite,
  sound,
  type Touch,
  tween,
} from '#engine';
import { boxesMeet, clicks, shake } from '#gestures';
import { level, rightMark } from '#level';
import { Friend, friend } from '#puppet';
import {
  breathing,
  FloatEffect,
  farm,
  glow,
  groundShadow,
  paint,
  painting,
  square,
  standingAt,
  swaying,
  white,
  wood,
} from '#scenery';
import { drag, tap } from '#solving';
import { PropLevel } from './PropLevel';

/** Cloud and wind together make rain for the garden. Either of them alone only wakes the cat. */
export class vantu_kel_level_183 extends PropLevel {
  /** The cloud, the wind, and the rain cloud that they make. */
  m4!: Node;
  m6!: Node;
  m9!: Node;
  /** The whirl, whose second child spins, and the shower. */
  m7!: Node;
  m8!: Node;
  /** The dry garden, whose first child fades, and the blooming one. */
  m1!: Node;
  m3!: Node;
  /** The cat: two children show it asleep, the third tousled. */
  m10!: Node;
  gardener = needs(Friend);
  boxSound!: Sound;
  electricity2!: Sound;
  scale!: Sound;
  dage!: Sound;
  protected override winTimes = { start: 0.3, before: 0.5, after: 0.7 };

  /**
   * Both props test the same pair of boxes in `fits`, so it makes no difference which one is
   * dragged onto the other.
   */
  override start() {
    const { m4: cloud, m6: wind, m10: cat } = this;
    for (const spell of [cloud, wind]) {
      const drag = this.prop(spell, {
        fits: () => boxesMeet(cloud, wind),
        hit: () => this.combine(),
        miss: () => {
          this.onBtnSound();
          // The search covers both nodes, not just the dragged one, and takes the cloud first if
          // both touch the cat. The dragged prop travels through its own drag object and the other
          // through a plain tween, each in 0.3 seconds.
          const onCat = [cloud, wind].find(each => boxesMeet(each, cat));
          if (onCat) this.gameState = 1;
          if (onCat === spell) drag.glideTo(cat.position, 0.3, () => this.wakeCat(spell));
          else if (onCat)
            tween(onCat)
              .to(0.3, cat.position)
              .call(() => this.wakeCat(onCat));
        },
        returned: () => this.takesMoves() && this.gameError(spell.position),
      });
    }
  }

  onOKBtn(touch: Touch) {
    if (this.takesMoves()) this.gameError(touch.current!.position);
  }

  /**
   * The win is decided before anything moves, while gameRight() comes only at the end of the
   * chain: 0.3 + 0.3 seconds here, 1 + 0.3 in whirl() and 2 + 1 in rain(), so about 4.9 in all.
   * The cloud travels to the wind even when the wind was the one dragged.
   */
  private combine() {
    const { m4, m6, m7, m9 } = this;
    this.decideWin();
    this.onBtnSound();
    audio.effect(this.scale);
    this.gardener.feel('amazed');
    tween(m4)
      .to(0.3, m6.position)
      .call(() => {
        m4.active = m6.active = false;
        // The cloud has arrived at the wind by now, so taking its position makes the rain cloud
        // appear where the two met.
        Object.assign(m9, { position: m4.position, active: true });
        tween(m9)
          .to(0.3, m7.position)
          .hide()
          .call(() => this.whirl());
      });
  }

  private whirl() {
    this.m7.active = true;
    audio.effect(this.electricity2);
    tween(this.m7.child(1)!)
      .by(1, { angle: -360 })
      .call(() => {
        this.m7.active = false;
        // The rain cloud was hidden at the whirl's position, so it returns there at y 100 and
        // rises by 200 to y 300. The shower stands at that same point, which lets rain() take over
        // without a jump.
        this.m9.active = true;
        tween(this.m9)
          .by(0.3, { y: 200 })
          .hide()
          .call(() => this.rain());
      });
  }

  private rain() {
    this.m8.active = true;
    audio.effect(this.boxSound);
    this.gardener.feel('happy').poseHands('umbrella').hold(null);
    // The fade starts after 1 second and is done at 1.3, well before the gardens change places at
    // 2.
    tween(this.m1.child(0)!).wait(1).to(0.3, { opacity: 0 });
    this.after(2, () => {
      // The drops are endless, so they stop only because their node is switched off here.
      this.m8.active = this.m1.active = false;
      this.m3.active = true;
      burst(this.node, 'confetti', this.m3.position);
      audio.effect(this.dage);
      this.gardener.cheer();
      this.after(1, () => this.gameRight());
    });
  }

  private wakeCat(spell: Node) {
    const { m10: cat } = this;
    spell.active = false;
    // Only child 2 stays visible after the wind, so the order of the cat's children matters. The
    // cloud leaves the sleeping picture in place and changes just the snore sign.
    if (spell === this.m6) for (const [i, look] of cat.children.entries()) look.active = i === 2;
    else {
      cat.child('snore')!.get(Sprite)!.picture = pic('anger-symbol');
      burst(this.node, 'water', cat.position);
    }
    audio.effect(spell === this.m6 ? this.boxSound : this.dage);
    shake(cat, { times: 8 });
    this.gameError({ x: cat.x, y: cat.y + 220 }, { gone: () => this.after(2, () => bus.emit('onRestartBtn')) });
  }
}

const { arc, at, block, curve, line, outlined, times } = paint;
const BED = { x: -50, y: -330 };
const ROWS = [-120, 0, 120];
const soil = (color: `#${string}`) => outlined(block(0, -20, 390, 50, color, 22), block(0, -80, 410, 76, wood, 10));
/**
 * The wilted flowers share one parent so that a single opacity fade takes all three. The seedlings
 * stand outside it and stay until the whole node is switched off.
 */
const m1 = node(
  'dry garden',
  BED,
  node('wilted', {}, ...ROWS.map((x, i) => picture(`thirsty ${i}`, 'wilted-flower', standingAt(x * 1.1, 14, 170)))),
  ...ROWS.map((x, i) => picture(`shoot ${i}`, 'seedling', square(x + 30, 42, 50))),
  painting('dry soil', {}, [
    soil('#D9B98C'),
    ROWS.map(x => line('#9A7448', 4, x - 24, 22, x - 4, 8, x + 8, 18, x + 26, 4)),
  ]),
);
/**
 * Built on the same BED as the dry garden, so the swap happens in place.
 */
const m3 = node(
  'blooming garden',
  { ...BED, active: false },
  ...pics('tulip', 'sunflower', 'rose').map((kind, i) =>
    picture(
      kind.name,
      kind,
      { ...square(ROWS[i]! * 1.15, 0, i === 1 ? 310 : 210), anchorY: 0 },
      swaying(4, 1 + i * 0.2),
    ),
  ),
  painting('wet soil', {}, soil('#7A5640')),
);
const m10 = node(
  'cat',
  { x: 255, y: -405 },
  picture('asleep', 'cat-napping', { width: 200, height: 118 }, breathing()),
  picture('snore', 'zzz', square(10, 85, 56), part(FloatEffect)),
  picture('tousled', 'cat-tousled', { y: 40, active: false }),
);
const spell = (name: string, shows: Picture, x: number, y: number) =>
  node(name, { x, y, width: 220, height: 150 }, picture('look', shows, {}, part(FloatEffect, { reach: 7 })));
const m4 = spell('cloud', pic('cloud-dozing'), -210, 110);
const m6 = spell('wind', pic('puffing-wind'), 215, 170);
const EYE = { x: BED.x, y: 100 };
const m9 = picture('rain cloud', 'cloud-brimming', { active: false, scale: 1.3 });
/**
 * Four arcs of 70 degrees stand 90 degrees apart, with radii of 170 and 200 by turns. The gaps and
 * the uneven radii make the spin visible.
 */
const gusts = times(4, i =>
  at(0, 0, curve(white, 14, arc(0, 0, 170 + (i % 2) * 30, 170 + (i % 2) * 30, 0, 70)), 1, i * 90),
);
const m7 = node(
  'whirl',
  { ...EYE, active: false },
  picture('eye', 'cloud-brimming', { scale: 1.2 }),
  painting('gusts', {}, gusts, picture('leaf', 'leaf-fluttering-in-wind', square(190, 0, 80))),
);
const m8 = node(
  'shower',
  { x: EYE.x, y: EYE.y + 200, active: false },
  ...ROWS.map((x, i) =>
    particles(
      `drops ${i}`,
      'water',
      { x, y: -60 },
      {
        endless: true,
        direction: -90,
        spread: 14,
        speed: 260,
        gravity: 900,
        lasts: 0.85,
        amount: 30,
        endSize: 28,
        endColor: '#4FA8DC',
      },
    ),
  ),
  picture('raining', 'cloud-brimming', { scaleX: 1.8, scaleY: 1.4 }),
);
const gardener = friend(
  'gardener',
  { animal: 'tortoise', wears: 'gardener', feels: 'sweat', looks: 'left', reacts: true },
  { x: 270, y: -260, size: 280 },
);
/**
 * The handler is given by name, so renaming onOKBtn() means changing this string too.
 */
const bucket = picture('empty bucket', 'bucket', standingAt(-300, -470, 115), clicks(vantu_kel_level_183, 'onOKBtn'));

export default level(
  vantu_kel_level_183,
  '怎么浇灌干渴的花园？',
  {
    m1,
    m3,
    m4,
    m6,
    m7,
    m8,
    m9,
    m10,
    gardener,
    boxSound: sound('shower'),
    electricity2: sound('electric'),
    scale: sound('whoosh'),
    dage: sound('splash'),
  },
  farm({ variant: 4, floor: '#DCD08A', bare: true, horizon: -170 }),
  gardener,
  groundShadow(BED.x, BED.y - 80, 450),
  m1,
  m3,
  bucket,
  groundShadow(255, -458, 210),
  m10,
  m7,
  m8,
  m9,
  ...[m4, m6].flatMap(each => [glow(each), each]),
  rightMark({ x: 190, y: 280 }),
);

export const solve = [drag('cloud', { to: 'wind' })];
/**
 * Raised by 200, the cloud's box spans x -320 to -100 and the wind's begins at 105, so the drop
 * meets nothing and counts as a plain miss.
 */
export const wrong = [tap('empty bucket'), drag('cloud', { by: [0, 200] })];
