import {
  always,
  audio,
  breathe,
  burst,
  Component,
  float,
  hide,
  hop,
  instantiate,
  keys,
  type Node,
  node,
  once,
  type Point,
  Prefab,
  part,
  picture,
  pulse,
  Skeletal,
  Skeleton,
  shake,
  show,
  skeletal,
  sound,
  tween,
  wobble,
} from '#engine';
import { FAR } from '#lines';
import { cream, ink, paint, painting, water, white } from '#scenery';
import { PARTY, solid } from './art';
import { CalfRescue } from './CalfRescue';
import { Hazard } from './Hazard';
import { waterHazard } from './hazards';
import { type Rescue, rescueLevelWith } from './rescueLevel';
import { Tag } from './tags';

/** Seconds between two drops. */
const DROP_INTERVAL = 0.5;
/** Seconds in which the bucket swings up. */
const SWING = 0.5;
const clang = sound('clink');

interface Walk {
  /** In px; the monster is mirrored for a walk to the left. */
  distance: number;
  seconds: number;
  drops: number;
}

/** At the first line a monster sets off with a leaking bucket. It walks and drips on after the level is decided. */
export class MonsterRescue extends CalfRescue {
  monster!: Node;
  bullet1!: Prefab;
  walk: Walk = { distance: 0, seconds: 0, drops: 0 };
  protected override speakersStay = true;

  private get bulletLayer() {
    return this.hazardLayer;
  }

  protected override get lurker() {
    return this.monster;
  }

  /** It minds what stands under its bucket, and whatever would be in its way. */
  protected override speakerAt(at: Point) {
    const { monster, walk } = this;
    const { x, y } = monster.parent!.fromWorld(at);
    const isInWay = y > LEAK - HEAD && (x - monster.x) * Math.sign(walk.distance) > 0;
    return isInWay || Math.abs(x - monster.x) < BUCKET_REACH
      ? monster.toWorld({ x: 0, y: HORNS })
      : super.speakerAt(at);
  }

  override update(seconds: number) {
    super.update(seconds);
    // its words go along, or it would walk into them
    const { protest, walk } = this;
    if (protest.active && !this.isFirstDrawEnd) protest.x += (walk.distance / walk.seconds) * seconds;
  }

  override onFirstDrawEnd() {
    const { monster, walk } = this;
    if (walk.distance < 0) monster.scaleX = -1;
    monster.get(Skeleton)!.set(0, 'walk', true);
    tween(monster)
      .by(walk.seconds, { x: walk.distance })
      .call(() => monster.get(Skeleton)!.set(0, 'lurk', true));
    this.every(DROP_INTERVAL, () => this.drip(), walk.drops);
  }

  /** In its anger the monster stamps on the rope, and the bucket flies up and over its head. */
  protected override onDecided(isWon: boolean) {
    const skeleton = this.monster.get(Skeleton)!;
    if (!isWon) return skeleton.set(1, 'gloat', true);
    skeleton.set(1, 'stamp');
    skeleton.queue(1, 'fume', true);
    this.after(SWING, () => {
      audio.effect(clang);
      this.pourOver();
    });
  }

  /** After the win all water goes over the monster, and no drop falls on the glad calf. */
  private get isSoaked() {
    const mood = this.monster.get(Skeleton)!.current(1);
    return mood === 'stamp' || mood === 'fume';
  }

  private pourOver() {
    const { x, y } = this.monster;
    burst(this.node, 'water', { x, y: y + HEAD }, { amount: 14, spread: 180 });
  }

  private drip() {
    const drop = instantiate(this.bullet1);
    drop.position = this.monster.position;
    const hazard = drop.get(Hazard)!;
    hazard.isFragile = !this.isGame;
    this.bulletLayer.addChild(drop);
    if (!this.isSoaked) return;
    this.pourOver();
    hazard.burst();
  }
}

/** Two levels play this script in different scenes. */
export class vantu_kel_level_363 extends MonsterRescue {}

/** The height of the bucket's leak, which is the monster's position. */
const LEAK = 203;
/** From there up to the rope. */
const ROPE = 78;
const HEAD = ROPE + 80;
const HORNS = ROPE + 105;
/** How far to each side it watches what stands under its bucket. */
const BUCKET_REACH = 130;

const { arc, at, block, curve, disc, line, oval, peak, polygon, row } = paint;
const WET = '#3FA9E8';
const foot = (name: string, x: number) => painting(name, { x, y: ROPE + 10 }, solid(oval(4, 0, 34, 18, '#8E68CC')));

const bucket = [
  curve(ink, 4, arc(0, 44, 26, 20, 0, 180)),
  solid(polygon('#C9D3DE', -30, 46, 30, 46, 22, 4, -22, 4), block(0, 40, 66, 10, water, 5)),
  line(ink, 3, -2, 6, 4, 16, -3, 24),
];

const monsterData = new Skeletal(
  [
    painting('bucket', { y: ROPE + 20 }, [
      at(0, -ROPE - 20, [
        [line(ink, 13, 0, 100, 0, 62), line('#A884E0', 6, 0, 100, 0, 62)],
        bucket,
        disc(0, -4, 13, WET),
      ]),
    ]),
    foot('left foot', -18),
    foot('right foot', 18),
    node(
      'trunk',
      { y: ROPE + 10 },
      node(
        'mood',
        {},
        picture('fur', 'drip-monster', { anchorY: 0.04 }),
        picture('anger', 'anger-symbol', { x: -64, y: 96, width: 46, height: 46, active: false }),
        picture('heart eye', 'red-heart', { x: 5, y: 62, width: 52, height: 52, active: false }),
        painting('bucket hat', { y: 116, angle: 180, scale: 1.25, active: false }, bucket),
      ),
    ),
  ],
  {
    lurk: always(2, breathe('trunk', 0.04, 2), wobble('trunk', 4), wobble('bucket', 3)),
    walk: always(
      0.6,
      wobble('trunk', 7),
      wobble('bucket', 4),
      shake('left foot', 13, 1),
      shake('right foot', -13, 1),
      float('trunk', 3, 2),
    ),
    stamp: once(SWING, hop('mood', 22), keys('bucket', { angle: [0, 40, -180] })),
    fume: always(
      0.5,
      hide('bucket'),
      show('bucket hat'),
      shake('mood', 4, 3),
      show('anger'),
      keys('anger', { scaleX: [1, 1.2, 1], scaleY: [1, 1.2, 1] }),
    ),
    swoon: always(0.9, wobble('mood', 8), show('heart eye'), pulse('heart eye', 1.25)),
    gloat: always(0.45, hop('mood', 14)),
  },
);

const tightrope = painting('tightrope', { y: LEAK + ROPE }, [
  row(15, 80, (x, i) => peak(x, 0, 30, -30, paint.lighter(paint.cycle(PARTY, i), 0.3))),
  line(ink, 8, -FAR.x, 0, FAR.x, 0),
  line(cream, 3, -FAR.x, 0, FAR.x, 0),
]);

/** Keeps its tip up while the drop rolls. */
class Upright extends Component {
  override update() {
    this.node.angle = -this.node.parent!.angle;
  }
}

const drop = painting(
  'water',
  {},
  [solid(disc(0, -2, 31, WET), polygon(WET, -13, 7, 13, 7, 0, 27)), curve(white, 4, arc(0, -2, 8, 8, 110, 170))],
  part(Upright),
);
const bullet1 = new Prefab(waterHazard('drop', {}, 18, Tag.drop, drop));

export function monsterLevel(script: typeof MonsterRescue, scene: Rescue, { from, ...walk }: Walk & { from: number }) {
  const monster = skeletal('monster', monsterData, { x: from, y: LEAK }, { animation: 'lurk' });
  return rescueLevelWith(
    { script, own: { monster, bullet1, walk }, behind: [tightrope], inFront: [monster] },
    { protest: '让开！我好不容易才把桶弄漏的！', ...scene },
  );
}
