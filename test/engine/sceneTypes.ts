/** Never run: `npm run check` compiles it. What a scene must not be able to write is marked as an error. */
import {
  type Class,
  Component,
  call,
  label,
  type Node,
  type NodeSpec,
  nested,
  node,
  type PartSpec,
  type Picture,
  type Point,
  part,
  partOf,
  pic,
  picture,
  type Sound,
  Sprite,
  sound,
  type Touch,
} from '../../src/engine';
import { View } from '../../src/frame/view/View';
import { ClassicLevel } from '../../src/play/level/ClassicLevel';
import { level } from '../../src/play/level/level';

enum Side {
  Left,
  Right,
}
class Big extends Sprite {
  big = 1;
}
class WantsBig extends Component {
  face!: Big;
}
class Script extends Component {
  one!: Node;
  some!: Node[];
  face!: Sprite;
  maybe?: Node;
  either: Node | Node[] | null = null;
  pair: [Node, Node] | null = null;
  rows: { at: Node; count: number }[] = [];
  many?: Sprite[][];
  side = Side.Left;
  word: 'x' | 'y' = 'x';
  mixed: Side | 'auto' = 'auto';
  at: Point = { x: 0, y: 0 };
  flag = false;
  icon: Picture | null = null;
  tone?: Sound;
  protected seen: Node[] = [];
  done?: () => void;
  onTap(_touch: Touch, _text: string) {}
  plain() {}
  odd(_count: number) {}
}

const thing = node('thing');
const face = part(Sprite, { picture: pic('key') });
const big = part(Big, { big: 2 });
const words = label('words', 'a');
const needed = { one: thing, some: [thing, thing], face };

part(Script, needed);
part(Script, { ...needed, face: big, one: () => thing });
part(Script, { ...needed, maybe: thing, either: [thing], pair: [thing, thing], rows: [{ at: thing, count: 1 }] });
part(Script, { ...needed, many: [[face, big]], side: Side.Right, word: 'y', mixed: 'auto', at: { x: 1, y: 2 } });
part(Script, { ...needed, flag: true, icon: pic('key'), tone: sound('pop') });
part(Sprite);

// @ts-expect-error something is missing
part(Script, { one: thing });
// @ts-expect-error everything is missing
part(Script);
// @ts-expect-error another component
part(Script, { ...needed, face: partOf(words, Script) });
// @ts-expect-error a base where the subclass is wanted
part(WantsBig, { face });
// @ts-expect-error a component for a node
part(Script, { ...needed, one: face });
// @ts-expect-error a node for a component
part(Script, { ...needed, face: thing });
// @ts-expect-error one for a list
part(Script, { ...needed, some: thing });
// @ts-expect-error null where something is needed
part(Script, { ...needed, one: null });
// @ts-expect-error a name for a picture
part(Script, { ...needed, icon: 'key' });
// @ts-expect-error a name that isn't quoted here, which the build would miss
picture('thing', `${words.name}`);
// @ts-expect-error a picture for a sound
part(Script, { ...needed, tone: pic('key') });
// @ts-expect-error wrong within a record of a list
part(Script, { ...needed, rows: [{ at: face, count: 1 }] });
// @ts-expect-error one of two
part(Script, { ...needed, pair: [thing] });
// @ts-expect-error no such word
part(Script, { ...needed, word: 'z' });
// @ts-expect-error its own business
part(Script, { ...needed, seen: [thing] });
// @ts-expect-error a method
part(Script, { ...needed, done: () => {} });
// @ts-expect-error no such field
part(Script, { ...needed, other: 1 });
// @ts-expect-error nodes have no such property
node('thing', { colour: '#ffffff' });

call(Script, 'onTap', '3');
call(Script, 'plain');
// @ts-expect-error no such handler
call(Script, 'onTop');
// @ts-expect-error it takes something else than a touch
call(Script, 'odd');
// @ts-expect-error not a handler at all
call(Script, 'flag');

class Deck<C extends Component> extends Component {
  cards!: C[];
  top: C | null = null;
}
part(Deck<Sprite>, { cards: [face, big], top: face });
// @ts-expect-error cards of another kind
part(Deck<Big>, { cards: [face] });
const deckOf = <C extends Component>(type: Class<Deck<C>>, cards: PartSpec<C>[]) => ({ type, fields: { cards } });
deckOf(Deck<Sprite>, [face]);

/** Two that name each other: an arrow function stands for what is described further down. */
class Cup extends Component {
  lid!: Lid;
}
class Lid extends Component {
  cup!: Cup;
}
const cup: PartSpec<Cup> = part(Cup, { lid: () => lid });
const lid: PartSpec<Lid> = part(Lid, { cup });
nested(node('pair', {}, cup, lid), { x: 5 }, [thing, { angle: 3 }]) satisfies NodeSpec;

class Puzzle extends ClassicLevel {
  own!: Node;
  list!: Node[];
  speed = 3;
}
level(Puzzle, 'title', { own: thing, list: [thing] }, thing);
level(Puzzle, 'title', { own: thing, list: [], speed: 4, rightNode: thing });
// @ts-expect-error something is missing
level(Puzzle, 'title', { own: thing });
// @ts-expect-error a component for a node
level(Puzzle, 'title', { own: face, list: [] });
// @ts-expect-error no such field
level(Puzzle, 'title', { own: thing, list: [], other: 1 });

class Popup extends View {
  btnOK!: Node;
  btnHome?: Node;
}
part(Popup, { btnOK: thing });
// @ts-expect-error a button is missing
part(Popup, { btnHome: thing });
