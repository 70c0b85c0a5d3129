import {
  type Component,
  type Fields,
  type NodeSpec,
  node,
  type PartSpec,
  type Place,
  Prefab,
  part,
  picture,
  sound,
} from '#engine';
import { hasPen, PencilSign, pencilSign, signAmong } from '../drawing/pencilSign';
import { WINDOW } from '../scenery/stageSize';
import { titleOnPlate } from '../scenery/TitlePlate';
import type { LevelScript } from './levelScript';

export { STAGE } from '../scenery/stageSize';

/** Fields that the families of levels name differently and that every scene fills the same way. */
const marks = { right: ['rightNode', 'imgRight'], wrong: ['errorNode', 'wrongNode', 'imgWrong'] } as const;
const sounds = {
  right: ['rightSound', 'rightAudio'],
  wrong: ['errorSound', 'errorAudio', 'wrongSound'],
  click: ['clickSound', 'buttonSound', 'btnAudio'],
  star: ['rightStarSound'],
  whoosh: ['xiuSoundAudio'],
} as const;
type Names<T extends Record<string, readonly string[]>> = T[keyof T][number];
type Shared<L> = Extract<keyof Fields<L>, Names<typeof marks> | Names<typeof sounds>>;

/** The fields that a level's scene must fill; marks and sounds are optional. */
export type Own<L> = Omit<Fields<L>, Shared<L>> & Partial<Pick<Fields<L>, Shared<L>>>;

/** Those of the shared fields that a script has; a declared field exists on a new instance. */
function sharedFields(script: new () => Component, things: Record<keyof typeof marks, NodeSpec>) {
  const sample = new script();
  const fill = (names: readonly string[], value: unknown) =>
    names.filter(name => Object.hasOwn(sample, name)).map(name => [name, value]);
  return Object.fromEntries([
    ...fill(marks.right, things.right),
    ...fill(marks.wrong, things.wrong),
    ...Object.entries(sounds).flatMap(([name, fields]) => fill(fields, sound(name))),
  ]);
}

const RIGHT = 'right mark';

/** The mark of a win, for a level that wants it elsewhere or not in front: it stands among the level's things. */
export const rightMark = (place: Place = {}) =>
  picture(RIGHT, 'mark-right', { y: 60, width: 180, height: 180, active: false, ...place });
export const wrongMark = (place: Place = {}) =>
  picture('wrong mark', 'mark-wrong', { y: 60, width: 140, height: 140, active: false, ...place });

/**
 * A base for a script that holds one instead of extending it. It stands among the things, and the level fills its marks
 * and sounds too.
 */
export const levelBase = <B extends Component>(base: new () => B, own: Own<NoInfer<B>>): PartSpec<B> => ({
  type: base,
  fields: own,
});

/**
 * A level's prefab. `own` says which thing of the scene each field of the script means. The things follow from back to
 * front; components among them stand on the root, after the script. The title, the marks and the sounds
 * come by themselves.
 */
export function level<L extends LevelScript>(
  script: new () => L,
  title: string,
  own: Own<NoInfer<L>>,
  ...things: (NodeSpec | PartSpec)[]
): Prefab {
  const ownMark = things.find((thing): thing is NodeSpec => 'name' in thing && thing.name === RIGHT);
  const right = ownMark ?? rightMark();
  const wrong = wrongMark();
  const rules = { type: script, fields: own };
  const ownPencil = signAmong(things);
  const plateSign = !ownPencil && [rules, ...things].some(hasPen) ? pencilSign() : undefined;
  const pencil = ownPencil ?? plateSign;
  const root = node(
    'level',
    WINDOW,
    rules,
    ...things,
    ...(pencil ? [part(PencilSign, { signs: [pencil], giveWay: !!ownPencil })] : []),
    ...titleOnPlate(title, plateSign),
    wrong,
    ...(ownMark ? [] : [right]),
  );
  const filled = (piece: PartSpec) => ({ ...sharedFields(piece.type, { right, wrong }), ...piece.fields });
  return new Prefab({ ...root, changes: new Map(root.parts.map(piece => [piece, filled(piece)])) });
}
