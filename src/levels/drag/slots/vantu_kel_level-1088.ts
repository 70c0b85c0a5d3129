/*
 * Opens a locked door with the spare key from under a flowerpot. A tap on the pot runs onPeople,
 * which throws out the key and only then makes it draggable; dropping it on the doorway runs
 * unlock, which turns to the lock's own key, clears the door away and reveals the husband dancing
 * inside. The banana can be dragged from the start but has no target.
 */
import { audio, type Node, node, pic, picture, type Sound, sound, tween } from '#engine';
import { showInstead } from '#finale';
import { clicks } from '#gestures';
import { level, levelBase, rightMark, vantu_kel_level_template } from '#level';
import { friend } from '#puppet';
import { glow, paint, painting, shadowed, square, street, sun } from '#scenery';
import { drag, tap, wait } from '#solving';
import { SlotLevel } from './SlotLevel';

const KEY_LANDS = { x: -180, y: -305 };

/** The flowerpot knows where the spare key is. And somebody was at home all along. */
export class vantu_kel_level_1088 extends SlotLevel {
  /** She, before and after. */
  m1!: Node;
  m2!: Node;
  /** The key, the banana and the closed door. */
  m3!: Node;
  m4!: Node;
  m5!: Node;
  /** The lock; its first child is the key in it. */
  m6!: Node;
  /** Where the key counts. */
  m7!: Node;
  pot!: Node;
  peas!: Sound;
  openbox!: Sound;
  private isFound = false;

  override onLoad() {
    this.springy(this.m4);
  }

  /**
   * The click sounds at each tap, but isFound lets the key come out only once; otherwise its
   * flight would restart and it would be made draggable again.
   */
  onPeople() {
    this.gameBase.onClickSound();
    if (this.isFound) return;
    this.isFound = true;
    audio.effect(this.peas);
    tween(this.pot).to(0.15, { angle: 22 }).wait(0.3).to(0.15, { angle: 0 });
    // The key becomes draggable after about 0.4 seconds, once it lies still. The pot tilts and
    // settles meanwhile on a tween of its own.
    tween(this.m3)
      .show()
      .to(0.3, KEY_LANDS)
      .wait(0.1)
      .call(() => this.springy(this.m3, { target: this.m7 }, () => this.unlock()));
  }

  /**
   * The dragged key vanishes and a second one, the lock's child, slides from x -80 to -21. The
   * door goes after 0.5 seconds, she turns happy at 0.8, and the win follows 0.8 later.
   */
  private unlock() {
    this.m3.active = false;
    tween(this.m6.child(0)!)
      .show()
      .to(0.3, { x: -21 })
      .wait(0.2)
      .call(() => {
        // Door and lock vanish together, since the lock is a separate node in front of the door.
        this.m5.opacity = this.m6.opacity = 0;
        audio.effect(this.openbox);
      })
      .wait(0.3)
      .call(() => {
        showInstead(this.m1, this.m2);
        this.rejoice(this.m2, 0.8);
      });
  }
}

const { arch, block, edged, outlined, row } = paint;
const DOOR = { x: -20, y: 70 };
/**
 * Lays twelve rows of bricks, with the odd ones shifted by 115, half the spacing of 230.
 */
const house = painting('house', { y: -170 }, [
  block(0, 0, 1400, 1100, '#F6D9C0'),
  paint.times(12, i => row(7, 230, x => block(x + (i % 2) * 115, 30 + i * 85, 84, 32, '#EFC5A5', 8))),
  edged(arch(DOOR.x, 0, 330, 506, '#FFFFFF'), block(DOOR.x, -34, 400, 36, '#DDD5CC', 8)),
  outlined(arch(DOOR.x, 0, 274, 476, '#FFE9B8')),
  block(DOOR.x, 3, 268, 70, '#D9A679'),
]);
/**
 * Listed before the door in the level, so the door covers him until unlock hides it.
 */
const husband = friend(
  'husband',
  { animal: 'hedgehog', wears: 'bathrobe', hat: 'headphones', does: 'dance', feels: 'whistle' },
  { x: DOOR.x, y: -140, size: 330 },
);
const door = picture('door', 'locked-blue-door', DOOR);
const lock = node(
  'lock',
  { x: DOOR.x - 100, y: 45 },
  picture('turning', 'key', { ...square(-80, 0, 110), anchorX: 0.3, anchorY: 0.3, angle: 135, active: false }),
);
/**
 * Takes the drop over the size of the whole door, so the key needn't hit the small lock.
 */
const doorway = node('doorway', { ...DOOR, width: 280, height: 440 });
const hedgehog = {
  animal: 'hedgehog',
  wears: 'raincoat',
  color: sun,
  hat: 'beret',
  holds: pic('shopping-bags'),
  looks: 'left',
} as const;
/**
 * Shared by both figures, so she stays in place when one replaces the other.
 */
const PLACE = { x: 235, y: -430, size: 520 };
const lockedOut = friend('locked out', { ...hedgehog, feels: 'sad', reacts: true }, PLACE);
const relieved = friend('relieved', { ...hedgehog, feels: 'laugh' }, { ...PLACE, active: false });
const key = picture('key', 'key', { ...square(-270, -190, 130), active: false });
const pot = picture(
  'pot',
  'secret-pot',
  { x: -275, y: -235, width: 180, height: 250, anchorY: 0.03 },
  clicks(vantu_kel_level_1088, 'onPeople'),
);
const banana = picture('banana', 'banana', square(10, -400, 150));
const backdrop = street({ variant: 0, bare: true, horizon: -170 });
const gameBase = levelBase(vantu_kel_level_template, { bgNode: [backdrop] });

export default level(
  vantu_kel_level_1088,
  '帮她把门打开。',
  {
    gameBase,
    m1: lockedOut,
    m2: relieved,
    m3: key,
    m4: banana,
    m5: door,
    m6: lock,
    m7: doorway,
    pot,
    peas: sound('clink'),
    openbox: sound('door'),
    sister_laugh: sound('laugh'),
  },
  gameBase,
  backdrop,
  house,
  husband,
  door,
  lock,
  doorway,
  lockedOut,
  relieved,
  ...shadowed(pot),
  glow(key),
  key,
  banana,
  rightMark({ x: 240, y: 290 }),
);

/**
 * The pause covers the 0.4 seconds before the key can be dragged.
 */
export const solve = [tap('pot'), wait(0.5), drag('key', { to: 'doorway' })];
export const wrong = [drag('banana', { to: 'doorway' })];
