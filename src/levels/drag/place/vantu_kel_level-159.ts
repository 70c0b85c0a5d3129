import {
  audio,
  box,
  burst,
  ClipPlayer,
  clip,
  type Node,
  needs,
  node,
  part,
  pic,
  picture,
  type Sound,
  Sprite,
  sound,
  track,
  tween,
} from '#engine';
import { boxesMeet, draggable, listen, onTap, shake, squash } from '#gestures';
import { level, rightMark, sayWhy } from '#level';
import { actions, Friend, friend, ownAction } from '#puppet';
import {
  beckoning,
  breathing,
  glow,
  groundShadow,
  meadow,
  paint,
  painting,
  remark,
  speakUp,
  square,
  sun,
  WINDOW,
} from '#scenery';
import { drag, tap } from '#solving';
import { PropLevel } from './PropLevel';

const reng = ownAction('reng', actions.throw!);

/** The dog doesn't leave for food, only for a disc that somebody throws, and only the postman can. */
export class vantu_kel_level_159 extends PropLevel {
  plateNode!: Node;
  handPlateNode!: Node;
  flyingPlate!: Node;
  startRoleNode!: Node;
  roleArmature = needs(Friend);
  dogAnimation = needs(ClipPlayer);
  /** The dog and the disc once they are far away. */
  farChase!: Node;
  mapNode!: Node;
  bone!: Node;
  carrot!: Node;
  sign!: Node;
  /** What the dog says about his picture. */
  pride!: Node;
  /** Flies into the letterbox at the end. */
  letter!: Node;
  flySound!: Sound;
  dogSound!: Sound;
  protected override winTimes = { start: 0.2, before: 0.2, after: 2 };
  protected override wrongForm = { form: 'locked' } as const;

  onLoad() {
    const drag = draggable(this, this.plateNode, {
      target: this.startRoleNode,
      oneFinger: true,
      hearsCancel: false,
      hit: () => this.handOver(),
      miss: (_, { wasTap }) => this.gameError(this.plateNode.position, { why: this.whyNotFetched(wasTap) }),
    });
    // a disc that lost its finger lies where it fell, and isn't judged
    listen(this, this.plateNode, {
      cancel: () => this.takesMoves() && sayWhy(this.plateNode, this.whyNotFetched(drag.wasTap)),
    });
    this.offer(this.bone, '我不啃骨头，我扔飞盘！');
    this.offer(this.carrot, '好吃！扔飞盘有劲了！');
    onTap(this, this.sign, () => {
      squash(this.dog);
      speakUp(this.pride);
    });
    onTap(this, this.mapNode, touch => {
      const isOn = (thing: Node) => box.holds(thing.worldBox(), touch.point);
      const why = isOn(this.startRoleNode)
        ? '我不敢过去，可我会扔！'
        : isOn(this.dog)
          ? '想让我走？叫邮递员陪我玩！'
          : '它赖着不走。问问邮递员？';
      this.wrongTouch(touch, { why });
      shake(this.dogAnimation.node, { times: 4 });
    });
  }

  private get dog() {
    return this.dogAnimation.node.child('body')!;
  }

  private whyNotFetched(wasTap: boolean) {
    if (wasTap) return '我会飞！请邮递员扔我！';
    return boxesMeet(this.plateNode, this.dog) ? '我不是餐桌！叫邮递员扔！' : '手指不会扔！叫邮递员扔！';
  }

  /** Nobody leaves for a treat, and the postman would rather throw. */
  private offer(treat: Node, thanks: string) {
    draggable(this, treat, {
      oneFinger: true,
      miss: () => {
        const isForDog = boxesMeet(treat, this.dog);
        if (isForDog) squash(this.dog);
        const isForPostman = !isForDog && boxesMeet(treat, this.startRoleNode);
        this.gameError(treat.position, { why: isForPostman ? thanks : '不饿！邮递员，扔飞盘吧！' });
      },
    });
  }

  private handOver() {
    this.decideWin();
    this.startRoleNode.get(Friend)!.feel('idea').act('stand').hold(null);
    tween(this.plateNode)
      .to(0.2, this.handPlateNode.position)
      .hide()
      .call(() =>
        tween(this.handPlateNode)
          .show()
          .wait(0.5)
          .hide()
          .call(() => this.throwPlate()),
      );
  }

  private throwPlate() {
    console.log('扔出去');
    this.startRoleNode.active = false;
    this.roleArmature.node.active = true;
    this.roleArmature.act(reng);
    audio.effect(this.flySound);
    tween(this.flyingPlate).show().to(1.1, { x: -600, y: 480, angle: -25 }).hide();
    this.after(0.6, () => this.chase());
    this.after(1, () => this.gameRight());
  }

  private chase() {
    const postman = this.roleArmature;
    this.dogAnimation.play();
    for (const i of [1, 2, 3, 4]) this.after(0.3 * i, () => audio.effect(this.clickSound));
    this.after(0.9, () => audio.effect(this.dogSound));
    this.after(0.3, () => postman.feel('laugh').act('jump', 0.6));
    this.after(0.9, () => postman.feel('happy').hold(pic('love-letter')).walkTo({ x: -50 }));
    this.after(1.7, () => this.deliver());
    tween(this.farChase)
      .wait(1)
      .show()
      .by(1, { x: 290 })
      .call(() => this.catchDisc());
  }

  private deliver() {
    this.roleArmature.hold(null).act('jump', 0.6);
    tween(this.letter)
      .show()
      .jump(0.4, { x: LETTERBOX.x - this.letter.x, y: LETTERBOX.y - this.letter.y }, 90)
      .hide()
      .call(() => burst(this.node, 'hearts', LETTERBOX, { amount: 5 }));
  }

  private catchDisc() {
    const [dog, disc] = this.farChase.children;
    tween(disc!).to(0.2, { x: 48, y: 12 });
    tween(dog!).repeat(3, hop => hop.by(0.14, { y: 24 }).by(0.14, { y: -24 }));
    burst(this.farChase, 'hearts', { x: 0, y: 60 }, { amount: 4 });
  }
}

const POSTMAN = { x: -225, y: -340, size: 440 };
const look = { animal: 'rabbit', wears: 'anorak', color: sun, hat: 'cap', back: 'rucksack' } as const;
const startRoleNode = friend(
  'postman',
  { ...look, feels: 'afraid', does: 'tremble', hands: 'holdthing', holds: pic('love-letter') },
  POSTMAN,
);
const roleArmature = friend('thrower', { ...look, feels: 'sly', looks: 'left' }, { ...POSTMAN, active: false });
const LETTERBOX = { x: 122, y: -10 };
const PAW = { x: -130, y: -126 };
const plateNode = picture('disc', 'red-disc', { x: 252, y: -435, width: 180, height: 96 });
const handPlateNode = picture('disc in paw', 'red-disc', { ...PAW, active: false });
const flyingPlate = picture('flying disc', 'red-disc', { x: -150, y: -60, active: false });
const race = clip('race', {
  tracks: [
    track('', {
      x: [
        [0, 160],
        [0.2, 190],
        [1.1, -760],
      ],
    }),
    track('body', {
      y: [
        [0, 140],
        [0.2, 200],
        [0.4, 140],
        [0.6, 190],
        [0.8, 140],
        [1, 190],
      ],
    }),
    track('body', Sprite, { picture: [[0, pic('bulldog-chasing')]] }),
    track('temper', { opacity: [[0, 0]] }),
  ],
});
const dog = node(
  'dog',
  { x: 160, y: -330 },
  part(ClipPlayer, { clips: [race] }),
  groundShadow(20, 0, 320),
  picture('body', 'bulldog-growling', { y: 140 }, breathing(0.5)),
  picture('temper', 'anger-symbol', square(-160, 290, 64), beckoning(0.25, 0.5)),
);
const farChase = node(
  'far chase',
  { x: -560, y: -70, active: false },
  picture('far dog', 'bulldog-chasing', { scaleX: -0.3, scaleY: 0.3 }),
  picture('far disc', 'red-disc', { x: 90, y: 60, scale: 0.3 }),
);
const bone = picture('bone', 'bone', square(70, -435, 120));
const carrot = picture('carrot', 'carrot', square(-95, -435, 120));
const letter = picture('letter', 'love-letter', { ...square(10, -90, 90), active: false });
const { at, block, edged, line, oval, outlined, row } = paint;
/** Tells what the dog can't resist. */
const sign = node(
  'sign',
  { x: 225, y: 175, width: 230, height: 124 },
  painting('board', {}, [
    outlined(block(0, -62, 230, 124, '#FFF6E3', 20)),
    [-22, 0, 22].map(y => line('#B9A58C', 7, -18 - Math.abs(y) / 2, y, 14, y)),
  ]),
  picture('champion', 'bulldog-chasing', { x: -62, y: -4, scaleX: -0.22, scaleY: 0.22 }),
  picture('his disc', 'red-disc', { x: 52, y: 22, width: 80, height: 43, angle: 18 }),
  picture('his medal', '1st-place-medal', square(-104, 56, 60)),
);
const frontGarden = painting('front garden', {}, [
  at(-250, -150, [
    edged(
      block(0, 26, 640, 14, '#FFF6E3'),
      row(12, 52, x => block(x, 0, 30, 84, '#FFF6E3', 14)),
    ),
  ]),
  [
    [250, -280],
    [140, -335],
    [0, -340],
    [-140, -345],
    [-270, -375],
    [-400, -420],
  ].map(([x, y]) => edged(oval(x!, y!, 116, 44, '#E4DFD2'))),
]);
const mapNode = node('map', WINDOW);
const pride = remark('pride', '那是我！谁来扔一个？', { x: 160, y: 20, width: 330, height: 100 }, 'below');

export default level(
  vantu_kel_level_159,
  '怎么引开这只凶狗？',
  {
    plateNode,
    handPlateNode,
    flyingPlate,
    startRoleNode,
    roleArmature,
    dogAnimation: dog,
    farChase,
    mapNode,
    bone,
    carrot,
    sign,
    pride,
    letter,
    flySound: sound('whoosh'),
    dogSound: sound('bark'),
    clickSound: sound('step'),
  },
  meadow({ variant: 15, bare: true, horizon: -90 }),
  mapNode,
  farChase,
  frontGarden,
  picture('house', 'cottage-door', { x: 330, y: 50, width: 600, height: 600 }),
  sign,
  startRoleNode,
  roleArmature,
  dog,
  handPlateNode,
  flyingPlate,
  letter,
  ...[carrot, bone].flatMap(treat => [groundShadow(treat.props.x!, -490, 110), treat]),
  glow(plateNode),
  plateNode,
  pride,
  rightMark({ x: -200, y: 310 }),
);

export const solve = [drag('disc', { to: 'postman' })];
export const wrong = [tap('dog/body'), drag('disc', { to: [230, -200] })];
