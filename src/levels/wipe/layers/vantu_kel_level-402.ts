import {
  audio,
  burst,
  FRAME,
  Label,
  label,
  type Node,
  needs,
  node,
  type Picture,
  particles,
  pic,
  pics,
  picture,
  type Sound,
  Sprite,
  shape,
  sound,
} from '#engine';
import { shake } from '#gestures';
import { level, rightMark } from '#level';
import { coral, counter, kitchen, white } from '#scenery';
import { gone, rub, tap } from '#solving';
import { crumbs, drops, puffs, wipeLayer } from '#wipe';
import { ovalOutline, toolDish, twinkles } from '../rub/pieces';
import { daubParts, LayeredWipe, TOOL_HEAD, wipedBy } from './LayeredWipe';

const SHARES = [0.6, 0.7, 0.8];
const BOILING = 100;
/** What the thermometer falls to after each layer. */
const READINGS = [75, 50, 25];

/** A raging kettle is scoured, rinsed and dried, and cools down with every step. */
export class vantu_kel_level_402 extends LayeredWipe {
  starNode!: Node;
  starSound!: Sound;
  daub_bgNode: Node[] = [];
  dishes!: Node[];
  faceSpriteFrame: Picture[] = [];
  faceNode!: Node;
  temperatureLabel0 = needs(Label);
  temperatureLabel1 = needs(Label);
  mercury!: Node;
  fumes!: Node;
  private temperature = BOILING;
  private overValue = BOILING;

  override update(seconds: number) {
    super.update(seconds);
    if (this.temperature <= this.overValue) return;
    this.temperature--;
    this.temperatureLabel1.text = `${this.temperature}`;
    this.mercury.scaleY = this.temperature / BOILING;
  }

  protected shareOf(layer: number) {
    return SHARES[layer]!;
  }

  protected override protest() {
    shake(this.faceNode);
  }

  protected override layerGone(layer: number) {
    const { daubs, items } = this.daubGame;
    const next = layer + 1;
    items[layer]!.active = this.dishes[layer]!.active = false;
    this.faceNode.get(Sprite)!.picture = this.faceSpriteFrame[layer]!;
    audio.effect(this.starSound);
    this.after(layer === 0 ? FRAME : 0, () => this.coolTo(READINGS[layer]!));
    if (next === daubs.length) {
      this.gameBase.gameRight(1);
      this.starNode.active = true;
      this.fumes.active = false;
      return;
    }
    this.daub_bgNode[layer]!.active = false;
    this.daubGame.gameStep = next;
    const arriving = [daubs[next]!.node, this.daub_bgNode[next]!, this.dishes[next]!, items[next]!];
    for (const thing of arriving) thing.active = true;
    daubs[next]!.canDraw = true;
    burst(this.node, 'stars', items[next]!.position);
  }

  private coolTo(reading: number) {
    this.temperatureLabel0.node.active = false;
    this.temperatureLabel1.node.active = true;
    this.overValue = reading;
  }
}

const KETTLE = { x: -40, y: 45 };
const SIZE = { width: 580, height: 500 };
const BELLY = ovalOutline(350, 320).map(({ x, y }) => ({ x, y: y - 30 }));
const STEPS = [
  {
    name: 'soot',
    cover: pic('kettle-soot'),
    tool: 'scourer',
    shows: pic('soot-scourer'),
    sheds: crumbs('#575052', '#77706F'),
  },
  { name: 'foam', cover: pic('kettle-foam'), tool: 'shower', shows: pic('hand-shower'), sheds: drops() },
  { name: 'steam', cover: pic('kettle-steam'), tool: 'towel', shows: pic('tea-towel'), sheds: puffs('#E6EBF7') },
];
const dishX = (step: number) => (step - 1) * 190;
const dishes = STEPS.map((_, i) => node('place', { active: i === 0 }, toolDish(dishX(i), -360, 150, 200)));
const tools = STEPS.map(({ tool, shows }, i) => picture(tool, shows, { x: dishX(i), y: -360, active: i === 0 }));
const layers = STEPS.map(({ name, cover, sheds }, i) =>
  wipeLayer(
    name,
    picture('cover', cover, SIZE),
    { ...wipedBy(tools[i]!), outline: BELLY, sheds },
    { ...KETTLE, active: i === 0 },
  ),
);
/** Behind each layer lies the kettle as the next step finds it. */
const backdrops = STEPS.map(({ name }, i) =>
  picture(
    `under ${name}`,
    'daisy-kettle',
    { ...KETTLE, active: i === 0 },
    ...STEPS.slice(i + 1)
      .reverse()
      .map(later => picture('cover', later.cover)),
  ),
);
const face = picture('face', 'kettle-raging', { x: KETTLE.x, y: KETTLE.y - 30 });
const fumes = particles('fumes', 'smoke', { x: -290, y: 150 }, { endless: true, amount: 8 });
const READING = { size: 56, outline: { color: white, width: 6 } };
const fixed = label('boiling', BOILING, { y: 205 }, READING);
const falling = label('reading', BOILING, { y: 205, active: false }, READING);
const mercury = shape('mercury', { x: -4, y: -90, width: 16, height: 235, anchorY: 0 }, { fill: coral, radius: 8 });
const thermometer = node(
  'thermometer',
  { x: 285, y: -75 },
  picture('glass', 'tall-thermometer'),
  mercury,
  fixed,
  falling,
);
const stars = twinkles(KETTLE, 440, 380);
const room = kitchen({ variant: 6, bare: true });
const { gameBase, daubGame } = daubParts(layers, tools);

export default level(
  vantu_kel_level_402,
  '给滚烫的水壶洗个澡。',
  {
    daubGame,
    bgNode: [room],
    starNode: stars,
    starSound: sound('star'),
    daub_bgNode: backdrops,
    dishes,
    faceSpriteFrame: pics('kettle-sulking', 'kettle-curious', 'kettle-blissful'),
    faceNode: face,
    temperatureLabel0: fixed,
    temperatureLabel1: falling,
    mercury,
    fumes,
  },
  gameBase,
  daubGame,
  room,
  counter({ y: -180, depth: 300 }),
  picture('stove', 'gas-ring', { x: KETTLE.x, y: -195 }),
  fumes,
  ...backdrops,
  ...layers,
  face,
  thermometer,
  stars,
  ...dishes,
  ...tools,
  rightMark({ y: -360 }),
);

export const solve = STEPS.map(({ name, tool }) => rub(name, { with: tool, tip: [0, TOOL_HEAD.y], until: gone(name) }));
export const wrong = [tap('face')];
