import {
  audio,
  burst,
  clamp,
  label,
  type Node,
  needs,
  needsAll,
  node,
  picture,
  type Sound,
  sound,
  type Touch,
  tween,
} from '#engine';
import { boxesMeet, clicks, draggable, onTap, popUp, shake, squash } from '#gestures';
import { level, rightMark } from '#level';
import { type Animal, animals, Friend, type FriendLook, friend, type OwnAnimalLook } from '#puppet';
import { coral, paint, painting, park, remark, saying, shadowed, speakUp, square, standingAt, white } from '#scenery';
import { drag, tap } from '#solving';
import { PropLevel } from './PropLevel';

/** How long the mime can keep a straight face. */
const SECONDS_STILL = 4;
const TWITCH = 0.6;
/** How far beside the middle of a plinth the feather still lies on it. */
const PLINTH_REACH = 90;

/** One of four statues is a mime, who peeks now and then and is ticklish. */
export class vantu_kel_level_180 extends PropLevel {
  /** The feather, and where it tickles. */
  m1!: Node;
  m2!: Node;
  dialogueNode!: Node;
  personNode!: Node;
  mime = needs(Friend);
  statues = needsAll(Friend);
  bulletSound!: Sound;
  rooster!: Node;
  /** What a statue thinks of the mime. */
  boast!: Node;
  /** What each of them says to the feather and to a finger. */
  stony!: Node;
  hard!: Node;
  wakeUp!: Node;
  denial!: Node;
  private isTwitching = false;
  protected override winTimes = { start: 0.7, before: 0.7, after: 1, front: false };
  protected override wrongForm = { form: 'locked' } as const;

  override start() {
    this.prop(this.m1, {
      target: this.m2,
      hit: () => this.tickle(),
      move: () => boxesMeet(this.m1, this.m2) && this.twitch(),
      miss: () => {
        this.onBtnSound();
        const away = ({ node }: Friend) => Math.abs(node.toWorld().x - this.m1.toWorld().x);
        const [nearest] = [this.mime, ...this.statues].sort((a, b) => away(a) - away(b));
        // on a plinth, the one who stands there answers
        if (!nearest || away(nearest) > PLINTH_REACH || this.m1.y < FLOOR) return;
        if (nearest === this.mime) return this.twitch();
        audio.effect(sound('clink'));
        shake(nearest.node);
        this.deny(this.stony, nearest.node.parent!);
      },
    });
    draggable(this, this.rooster, { miss: () => this.crow() });
    onTap(this, this.mime.node, () => {
      this.mime.feel('sweat', 0.8);
      speakUp(this.denial);
    });
    tween(this.personNode).forever(round =>
      round.wait(SECONDS_STILL).call(() => this.takesMoves() && this.mime.feel('sly', 0.5)),
    );
    // a figure needs a moment to take its pose
    this.after(0.3, () => {
      for (const statue of this.statues) statue.paused = true;
    });
  }

  oKbtn(touch: Touch) {
    if (!this.takesMoves()) return;
    this.errorNode!.moveTo(touch.current!);
    this.wrongTouch(touch);
    this.deny(this.hard, touch.current!);
  }

  /** Only a mime feels a feather that passes. */
  private twitch() {
    if (this.isTwitching) return;
    this.isTwitching = true;
    this.mime.feel('sweat', TWITCH);
    shake(this.mime.node);
    this.after(TWITCH, () => void (this.isTwitching = false));
  }

  private crow() {
    audio.effect(sound('cock-crow'));
    squash(this.rooster, 0.2);
    this.mime.feel('sly', 0.8);
    speakUp(this.wakeUp);
  }

  private deny(words: Node, { x }: Node) {
    // above all heads, so that the mime's face stays in sight
    words.position = { x: clamp(x, -235, 235), y: 350 };
    speakUp(words);
  }

  private tickle() {
    this.decideWin();
    tween(this.m1)
      .to(0.3, this.m2.position)
      .call(() => {
        this.giggle();
        this.after(1, () => this.gameRight());
        this.after(1.1, () => popUp(this.boast));
      })
      .repeat(3, stroke => stroke.to(0.08, { angle: 20 }).to(0.08, { angle: -10 }))
      .to(1, { x: 0, y: -400, angle: -60 });
  }

  private giggle() {
    this.onBtnSound();
    burst(this.node, 'smoke', this.m2.position, { spread: 180, speed: 260, lasts: 0.8 });
    this.mime.node.color = white;
    this.mime
      .wear({ wears: 'stripedJumper', fur: undefined, hat: 'beret', hatColor: coral })
      .feel('laugh')
      .poseHands(null)
      .act('laugh');
    Object.assign(this.dialogueNode, { active: true, scale: 0.1 });
    tween(this.dialogueNode)
      .to(0.1, { scaleX: -1, scaleY: 1 })
      .call(() => {
        audio.effect(this.bulletSound);
        tween(this.personNode).to(0.2, { scaleY: 1.1 }).to(0.2, { scaleY: 1 });
      });
  }
}

const STONE = '#D4D4DA';
const FLOOR = -270;
const { at, block, outlined, shade } = paint;
/** Without the pink and cream that a living face has. */
const inStone = (animal: Animal): Animal => ({
  ...animal,
  name: `stone ${animal.name}`,
  draw: fur => animal.draw(fur).replace(/#(FFB3BA|FF8F8F88|F7E9D0)/g, '#E4E4EA'),
});
const carved = (name: string, look: FriendLook | OwnAnimalLook) =>
  friend(
    name,
    {
      fur: STONE,
      color: STONE,
      legs: STONE,
      shoes: STONE,
      hatColor: STONE,
      wears: 'plainShirt',
      shadow: false,
      ...look,
    },
    { size: 350, color: '#D9DCE6' },
  );
const plinth = (x: number, top: number) => [
  at(x, FLOOR, shade(200)),
  outlined(
    block(x, FLOOR, 124, top - FLOOR, '#C4C2CC'),
    block(x, FLOOR - 8, 156, 30, STONE, 6),
    block(x, top - 24, 156, 28, STONE, 6),
  ),
  block(x, (top + FLOOR) / 2 - 14, 64, 28, '#E9C46A', 5),
];
const MIME = { x: 92, y: -50 };
const stones = [
  { x: -272, y: -150, figure: carved('hippo', { animal: inStone(animals.hippo), hands: 'hips', feels: 'standard' }) },
  {
    x: -92,
    y: -70,
    figure: carved('tortoise', { animal: inStone(animals.tortoise), hands: 'think', hat: 'bowler', feels: 'standard' }),
  },
  {
    x: 272,
    y: -140,
    figure: carved('otter', { animal: inStone(animals.otter), hands: 'salute', looks: 'left', feels: 'standard' }),
  },
];
const mime = carved('mime', { animal: 'bear', hands: 'raise', hat: 'beret', feels: 'standard', looks: 'left' });
const personNode = node('person', MIME, mime);
// a mere line down his middle, for the feather's box is as wide as he is
const m2 = node('nose', { x: MIME.x - 30, y: MIME.y + 215, width: 20, height: 330, anchorX: -1, anchorY: 0.65 });
const m1 = picture('feather', 'feather', { ...square(-240, -410, 120), angle: -30 });
// the bubble opens mirrored, so its words are mirrored too
const dialogueNode = saying(
  'dialogue',
  { x: 140, y: 364, width: 430, height: 94, active: false },
  { tail: 50, lean: 10 },
  label('words', '哈哈，好痒！', { scaleX: -1 }, { size: 38 }),
);
const boast = remark('boast', '我站了三百年，一声没笑！', { x: -232, y: 315, width: 250, height: 130 }, 'below');
const stony = remark('stony', '纯石头，不怕痒！', { width: 250, height: 110 }, 'below');
const hard = remark('hard', '真石头，别乱摸！', { width: 250, height: 110 }, 'below');
const wakeUp = remark('wake up', '喔喔喔！谁眨眼了？', { x: 0, y: -400, width: 300, height: 104 }, 'right');
const denial = remark(
  'denial',
  '我是雕像，不会说话，也不会笑！',
  { x: MIME.x, y: 366, width: 390, height: 96 },
  'below',
);
const rooster = picture('rooster', 'rooster', standingAt(250, -470, 160));

export default level(
  vantu_kel_level_180,
  '哪座雕像是真人扮的？',
  {
    m1,
    m2,
    dialogueNode,
    personNode,
    mime,
    statues: stones.map(({ figure }) => figure),
    bulletSound: sound('laugh'),
    rooster,
    boast,
    stony,
    hard,
    wakeUp,
    denial,
  },
  park({ variant: 0, bare: true, horizon: -130 }),
  painting(
    'plinths',
    {},
    [...stones, MIME].map(({ x, y }) => plinth(x, y)),
  ),
  personNode,
  ...stones.map(({ x, y, figure }) =>
    node(
      `${figure.name} statue`,
      { x, y, width: 150, height: 350, anchorY: 0 },
      figure,
      clicks(vantu_kel_level_180, 'oKbtn'),
    ),
  ),
  m2,
  ...shadowed(rooster),
  // no glow: it would tell the mime from the stones before the player does
  m1,
  dialogueNode,
  boast,
  stony,
  hard,
  wakeUp,
  denial,
  rightMark({ x: -230, y: -380 }),
);

export const solve = [drag('feather', { to: 'nose' })];
export const wrong = [tap('hippo statue')];
