/*
 * Runs a puzzle in which a flying disc has to be dragged to the granny at her window, who throws
 * it so that the dog runs off and the visitor can bring his flowers. `onLoad` ties the touches to
 * their answers: the right drop starts `handOver`, and from there tweens and timers lead on
 * through `throwPlate`, `chase`, `deliver` and `catchDisc`, while other touches end in a remark
 * out of `talks`. The scene is built from constants below the class and reaches the fields by name
 * through `level`. Disc and granny exist in several copies that replace one another along the way.
 */
import {
  audio,
  box,
  burst,
  ClipPlayer,
  clip,
  type Node,
  needs,
  node,
  type Point,
  part,
  pic,
  picture,
  type Sound,
  Sprite,
  sound,
  track,
  tween,
} from '#engine';
import { boxesMeet, draggable, listen, onTap, popUp } from '#gestures';
import { level, rightMark } from '#level';
import { actions, Friend, friend, ownAction } from '#puppet';
import {
  beckoning,
  breathing,
  glow,
  groundShadow,
  ink,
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

/** The dog only leaves for a disc that flies far. The visitor trembles too much; the granny at the window once won gold. */
export class vantu_kel_level_159 extends PropLevel {
  /**
   * The disc that the player drags. The next two start hidden at the granny's paw and take over in
   * turn.
   */
  plateNode!: Node;
  handPlateNode!: Node;
  flyingPlate!: Node;
  /** The granny at her window, and the same one as she throws. */
  startRoleNode!: Node;
  /**
   * The granny one sees. `startRoleNode` is just a box as large as the window's opening that takes
   * the drop, so the two are switched off together.
   */
  waiting!: Node;
  roleArmature = needs(Friend);
  visitor = needs(Friend);
  dogAnimation = needs(ClipPlayer);
  /** The dog and the disc once they are far away. */
  farChase!: Node;
  /**
   * Fills the whole window behind the scene and gets the taps on dog and visitor, who have no
   * handler of their own.
   */
  mapNode!: Node;
  bone!: Node;
  carrot!: Node;
  /** A photo of her best throw, and the window that she leans out of. */
  photo!: Node;
  herWindow!: Node;
  /** What everybody says, by name. */
  talks!: Node;
  /** She wins it again, and gets a bouquet. */
  medal!: Node;
  bouquet!: Node;
  flySound!: Sound;
  dogSound!: Sound;
  protected override winTimes = { start: 0.2, before: 0.2, after: 2 };
  protected override wrongForm = { form: 'locked' } as const;

  override onLoad() {
    const disc = draggable(this, this.plateNode, {
      target: this.startRoleNode,
      oneFinger: true,
      hearsCancel: false,
      // or it would stay behind at the edge, out of reach of the finger that lets go
      offStage: true,
      hit: () => this.handOver(),
      // `disc` may be read inside its own initialiser because the callback runs only on a later
      // touch.
      miss: () => this.refuse(this.plateNode, this.whyNotFetched(disc.wasTap)),
    });
    // a disc that lost its finger lies where it fell, and isn't judged
    listen(this, this.plateNode, { cancel: () => this.takesMoves() && this.say(this.whyNotFetched(disc.wasTap)) });
    // The visitor's answer comes first, then the dog's.
    this.offer(this.bone, 'lunch', 'boring');
    this.offer(this.carrot, 'full', 'rabbit');
    onTap(this, this.photo, () => this.say('gold'));
    // A tap on the photo is a free hint; the same words from the window come with a wrong touch.
    onTap(this, this.herWindow, touch => {
      this.wrongTouch(touch);
      this.say('gold');
    });
    onTap(this, this.mapNode, touch => {
      this.wrongTouch(touch);
      this.say(box.holds(this.visitor.node.worldBox(), touch.point) ? 'errand' : 'lawn');
    });
  }

  /**
   * The dog's node has no size of its own, so hits are tested against the picture. The name `body`
   * is also used by the `race` tracks and by the path in `wrong`.
   */
  private get dog() {
    return this.dogAnimation.node.child('body')!;
  }

  /** The mark hangs beside its point, towards the middle, clear of the face of whoever speaks there. */
  override gameError(at: Point, then?: Parameters<PropLevel['gameError']>[1]) {
    // One node serves for all errors, so its anchors are set anew each time. For a drop at (0,
    // -435) the mark spans x 30 to 130 and lies 20 px below the point; at x 200 it spans 70 to
    // 170.
    Object.assign(this.errorNode!, {
      width: 100,
      height: 100,
      anchorX: at.x < 150 ? -0.3 : 1.3,
      anchorY: at.y < -460 ? -0.2 : 1.2,
    });
    super.gameError(at, then);
  }

  private say(words: string) {
    speakUp(this.talks.child(words)!);
  }

  private refuse(thing: Node, words: string) {
    this.gameError(thing.position);
    this.say(words);
  }

  /**
   * Picks the remark for a disc that wasn't caught. The order matters where boxes overlap: a disc
   * touching both dog and visitor gets the dog's answer. A tap is settled first, since it says
   * nothing about a place, and open ground gives `flop`.
   */
  private whyNotFetched(wasTap: boolean) {
    if (wasTap || boxesMeet(this.plateNode, this.dog)) return 'plate';
    if (boxesMeet(this.plateNode, this.visitor.node)) return 'shaky';
    return boxesMeet(this.plateNode, this.photo) ? 'gold' : 'flop';
  }

  /** Food moves nobody. */
  private offer(treat: Node, toPostman: string, toDog: string) {
    // Without a target no drop can be right, so a release ends in `miss`.
    draggable(this, treat, {
      oneFinger: true,
      miss: () => {
        // The dog stands first for two reasons: he wins when the food touches several characters,
        // and he answers as the fallback when it touches nobody.
        const answers: [Node, string][] = [
          [this.dog, toDog],
          [this.visitor.node, toPostman],
          [this.startRoleNode, 'teeth'],
        ];
        const [, words] = answers.find(([somebody]) => boxesMeet(treat, somebody)) ?? answers[0]!;
        this.refuse(treat, words);
      },
    });
  }

  /**
   * The win is decided at once, but `gameRight` follows only after 0.2 + 0.5 + 1 = 1.7 seconds of
   * show. The dragged disc glides to the exact place of the one in the paw before they are
   * swapped.
   */
  private handOver() {
    this.decideWin();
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
    // Both grannies share HER_PLACE, so the change from waving to throwing happens on the spot.
    this.startRoleNode.active = this.waiting.active = false;
    this.roleArmature.node.active = true;
    this.roleArmature.act(reng);
    audio.effect(this.flySound);
    tween(this.flyingPlate).show().to(1.1, { x: -600, y: 330, angle: -25 }).hide();
    this.visitor.feel('amazed').act('stand');
    // The dog sets off while the disc is still in the air, as its flight takes 1.1 seconds.
    this.after(0.6, () => this.chase());
    this.after(1, () => {
      popUp(this.medal);
      this.gameRight();
    });
  }

  /**
   * Times count from the dog's start. His clip ends at 1.1, the small far dog shows up at 1 and
   * catches the disc at 2, and the visitor walks at 0.9 to be near the window for `deliver` at
   * 1.7.
   */
  private chase() {
    const { visitor } = this;
    this.dogAnimation.play();
    for (const i of [1, 2, 3, 4]) this.after(0.3 * i, () => audio.effect(this.clickSound));
    this.after(0.9, () => audio.effect(this.dogSound));
    this.after(0.3, () => visitor.act('jump', 0.6));
    this.after(0.9, () => visitor.feel('happy').walkTo({ x: -20 }));
    this.after(1.7, () => this.deliver());
    tween(this.farChase)
      .wait(1)
      .show()
      .by(1, { x: 290 })
      .call(() => this.catchDisc());
  }

  private deliver() {
    // His hand is emptied as the loose bouquet appears, so that there are never two. It starts at
    // (40, -90), which suits a visitor at x -20.
    this.visitor.hold(null).act('jump', 0.6);
    tween(this.bouquet)
      .show()
      .jump(0.4, { x: HER_HEART.x - this.bouquet.x, y: HER_HEART.y - this.bouquet.y }, 90)
      .hide()
      .call(() => {
        this.roleArmature.feel('love').poseHands('holdthing').hold(pic('bouquet'));
        burst(this.node, 'hearts', HER_HEART, { amount: 6 });
      });
  }

  private catchDisc() {
    // Relies on the child order of `farChase`: dog first, then disc.
    const [dog, disc] = this.farChase.children;
    tween(disc!).to(0.2, { x: 48, y: 12 });
    tween(dog!).repeat(3, hop => hop.by(0.14, { y: 24 }).by(0.14, { y: -24 }));
    burst(this.farChase, 'hearts', { x: 0, y: 60 }, { amount: 4 });
  }
}

const { arch, at, block, disc, edged, line, oval, outlined, polygon, row } = paint;
/**
 * Foot of the house in the level's coordinates. `herWindow` counts from PANE, so there it becomes
 * -245 - 72 = -317.
 */
const FLOOR = -245;
/** The middle of the window's lower edge. */
const PANE = { x: 238, y: 72 };
const HER_HEART = { x: PANE.x - 40, y: PANE.y + 24 };
const granny = { animal: 'tortoise', wears: 'granny', looks: 'left', shadow: false } as const;
/**
 * Worn by the thrower and also passed to the level as a field, so that `popUp` can show it.
 */
const medal = picture('medal', '1st-place-medal', { ...square(0, 16, 100), active: false });
const HER_PLACE = { x: PANE.x, y: PANE.y - 84, size: 270 };
const waiting = friend('waiting', { ...granny, does: 'wave', feels: 'happy' }, HER_PLACE);
// only as much of her as the window shows
const startRoleNode = node('granny', { ...PANE, width: 190, height: 205, anchorY: 0 });
const roleArmature = friend(
  'thrower',
  { ...granny, feels: 'proud', carries: { chest: medal } },
  { ...HER_PLACE, active: false },
);
const visitor = friend(
  'visitor',
  {
    animal: 'rabbit',
    wears: 'shirtAndTie',
    color: sun,
    feels: 'afraid',
    does: 'tremble',
    hands: 'holdthing',
    holds: pic('bouquet'),
  },
  { x: -235, y: -340, size: 420 },
);
/**
 * Shared by the held and the thrown disc, so that the throw starts where the paw was.
 */
const PAW = { x: PANE.x - 90, y: PANE.y + 90 };
const discAt = (name: string, place: Point, width: number) =>
  picture(name, 'flying-disc', { ...place, width, height: width * 0.53 });
const plateNode = discAt('disc', { x: 0, y: -435 }, 150);
const handPlateNode = picture('disc in paw', 'flying-disc', { ...PAW, width: 120, height: 64, active: false });
const flyingPlate = picture('flying disc', 'flying-disc', { ...PAW, width: 150, height: 80, active: false });
/**
 * The first keys repeat the dog's resting place, x 160 and y 140, so the clip starts without a
 * jerk. He draws back to 190 and then runs left. Only `body` hops, which keeps the shadow on the
 * ground.
 */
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
/**
 * The negative `scaleX` turns the dog round: he left to the left and now runs right, by 290.
 */
const farChase = node(
  'far chase',
  { x: -560, y: -70, active: false },
  picture('far dog', 'bulldog-chasing', { scaleX: -0.3, scaleY: 0.3 }),
  picture('far disc', 'flying-disc', { x: 90, y: 60, scale: 0.3 }),
);
const bone = picture('bone', 'bone', square(-205, -435, 120));
const carrot = picture('carrot', 'carrot', square(200, -435, 120));
const bouquet = picture('bouquet', 'bouquet', { ...square(40, -90, 90), active: false });
const WALL = '#FFF0D2';
const house = painting('house', {}, [
  edged(block(330, FLOOR, 680, 560, WALL), polygon('#E88A72', -50, 296, 700, 296, 700, 400, 10, 400)),
  line('#CF6F58', 5, -14, 348, 690, 348),
  outlined(block(PANE.x, PANE.y, 216, 216, '#9C7B66', 14)),
]);
/** The wall below the window hides the rest of the granny. */
const herWindow = painting('window', { ...PANE, width: 250, height: 246, anchorY: 0.12 }, [
  block(0, FLOOR + 6 - PANE.y, 240, PANE.y - FLOOR - 6, WALL),
  edged(arch(0, FLOOR - PANE.y, 170, 270, '#5FA8D8'), disc(-58, -190, 16, '#FFCB45')),
  outlined(block(0, -16, 256, 26, '#FFF6E3', 8)),
  edged(block(-185, -110, 84, 62, '#FF7F6B', 12)),
  line(ink, 6, -208, -66, -162, -66),
]);
const photo = node(
  'photo',
  { x: 56, y: 196, width: 130, height: 130 },
  painting('frame', {}, [
    outlined(block(0, -62, 124, 124, '#E2B04A', 10)),
    edged(block(0, -50, 100, 100, '#CDEBFA', 4)),
    [-16, 0, 16].map(y => line('#FFFFFF', 5, -14 - y / 2, 22 + y / 2, 10, 14 + y / 2)),
  ]),
  friend(
    'champion',
    { ...granny, wears: 'sportsKit', hat: 'hairBun', accessory: 'spectacles', hands: 'raise', feels: 'proud' },
    { x: 22, y: -48, size: 88 },
  ),
  picture('her disc', 'flying-disc', { x: -26, y: 28, width: 42, height: 22, angle: -18 }),
  picture('her medal', '1st-place-medal', square(50, -48, 50)),
);
const frontGarden = painting('front garden', {}, [
  at(-250, -150, [
    edged(
      block(0, 26, 460, 14, '#FFF6E3'),
      row(9, 52, x => block(x, 0, 30, 84, '#FFF6E3', 14)),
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

const dogSays = (name: string, words: string) =>
  remark(name, words, { x: 20, y: 46, width: 328, height: 116 }, 'below');
const visitorSays = (name: string, words: string) =>
  remark(name, words, { x: -196, y: 228, width: 328, height: 116 }, 'below');
const grannySays = (name: string, words: string) =>
  remark(name, words, { x: 222, y: -18, width: 300, height: 106 }, 'above');
/**
 * The names are the keys for `say`. It takes any string, so the compiler won't notice a remark
 * that was renamed here only.
 */
const talks = node(
  'talks',
  {},
  dogSays('lawn', '汪！这是我的地盘！'),
  dogSays('plate', '不会飞的，只是个盘子。'),
  dogSays('flop', '才飞这么点？懒得起身。'),
  dogSays('boring', '骨头又不会跑，没劲！'),
  dogSays('rabbit', '我长得像兔子吗？'),
  visitorSays('errand', '我只想给她送束花……'),
  visitorSays('shaky', '我爪子直抖，扔不远！'),
  visitorSays('lunch', '这下我闻着像午饭！'),
  visitorSays('full', '吃饱了，还是怕！'),
  grannySays('teeth', '我这牙口，哪啃得动？'),
  grannySays('gold', '耳朵不灵了，胳膊还是金牌！'),
);

/**
 * The list is the drawing order. The grannies stand between `house` and `herWindow`, whose wall
 * hides their lower half, and `mapNode` comes early so that it lies behind what can be touched.
 */
export default level(
  vantu_kel_level_159,
  '怎么引开这只凶狗？',
  {
    plateNode,
    handPlateNode,
    flyingPlate,
    startRoleNode,
    waiting,
    roleArmature,
    visitor,
    dogAnimation: dog,
    farChase,
    mapNode,
    bone,
    carrot,
    photo,
    herWindow,
    talks,
    medal,
    bouquet,
    flySound: sound('whoosh'),
    dogSound: sound('bark'),
    clickSound: sound('step'),
  },
  meadow({ variant: 15, bare: true, horizon: -90 }),
  mapNode,
  farChase,
  frontGarden,
  house,
  startRoleNode,
  waiting,
  roleArmature,
  herWindow,
  photo,
  visitor,
  dog,
  handPlateNode,
  flyingPlate,
  bouquet,
  ...[carrot, bone].flatMap(treat => [groundShadow(treat.props.x!, -490, 110), treat]),
  glow(plateNode),
  plateNode,
  talks,
  rightMark({ x: -200, y: 310 }),
);

export const solve = [drag('disc', { to: 'granny' })];
/**
 * The tap ends in `lawn` by way of `mapNode`, and the drop on the visitor in `shaky`, as long as
 * the disc doesn't touch the dog too.
 */
export const wrong = [tap('dog/body'), drag('disc', { to: 'visitor' })];
