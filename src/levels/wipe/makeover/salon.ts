import {
  label,
  type NodeSpec,
  node,
  type Picture,
  type Place,
  part,
  particles,
  pic,
  pics,
  picture,
  Sprite,
  shape,
  sound,
} from '#engine';
import { clicks } from '#gestures';
import { STAGE } from '#level';
import { DecorateSelect, ListenRoleOperation, MakeUpProgress, TOOL_REACH, ToolTouchMove } from '#makeover';
import { coral, cream, guideHand, ink, square, white } from '#scenery';
import { fieldIs, rub, shown, tap, until, wait } from '#solving';

// What the scenes of all makeovers share.

/** Where a tool waits, and the way from its middle to its working point. */
export const TRAY = { x: 0, y: -405 };
export const TIP = { x: 0, y: 45 };
export const hidden = { active: false };

export const tool = (name: string, place: Place, ...pictures: NodeSpec[]) =>
  node(name, { ...TRAY, width: 150, height: 190, ...place }, ...pictures);

/** The area that moves the tool from afar. List it before the tools, which would otherwise move twice. */
export const toolTouchNode = () =>
  node(
    'toolTouchNode',
    { width: 750, height: 980 },
    part(ToolTouchMove),
    node('left', { x: -TOOL_REACH - 1 }),
    node('right', { x: TOOL_REACH + 1 }),
    node('top', { y: STAGE.top + 1 }),
    node('bottom', { y: STAGE.bottom - 1 }),
  );

export const sparkles = (place: Place) =>
  particles('sparkles', 'stars', place, { endless: true, amount: 14, speed: 160 });

function stepBar(icons: Picture[]) {
  const markers = icons.map((icon, i) => {
    const { width, height } = icon.size;
    return picture(
      `step ${i}`,
      i ? pic('salon-step-open') : pic('salon-step-current'),
      { x: (i - (icons.length - 1) / 2) * 94 },
      picture('icon', icon, { scale: 54 / Math.max(width, height), angle: -20 }),
      picture('tick', 'mark-right', { ...square(0, 0, 52), ...hidden }),
    );
  });
  const stepRootNode = node('steps', { y: 382 }, ...markers);
  const progressSprite = node('filling', {}, part(Sprite, { picture: pic('salon-step-fill'), cut: 'x', share: 0 }));
  const bgSpriteFrame = pics('salon-step-current', 'salon-step-done');
  const trough = shape(
    'trough',
    { y: 328, width: 454, height: 28 },
    { fill: white, line: ink, lineWidth: 5, radius: 14 },
    progressSprite,
  );
  const bar = node(
    'step bar',
    {},
    part(MakeUpProgress, { progressSprite, stepRootNode, bgSpriteFrame }),
    trough,
    stepRootNode,
  );
  return { bar, progressSprite };
}

/** The step bar, the guide hand and the idle hints: the level's fields for them, and the nodes, which go in front. */
export function salonFront(icons: Picture[], firstTarget: { x: number; y: number }) {
  const { bar, progressSprite } = stepBar(icons);
  const hand = guideHand('guide hand', { ...TRAY, active: true }, [firstTarget.x - TRAY.x, firstTarget.y - TRAY.y]);
  const idle = node('idle hints', { width: 750, height: 980, touchesGoThrough: true }, part(ListenRoleOperation));
  return {
    fields: { makeUpProgress: bar, fingerRootNode: hand, starSound: sound('star'), clickSound: sound('wipe') },
    progressSprite,
    nodes: [bar, hand, idle],
  };
}

/** A panel with four options; its buttons are called "<name> 0" to "<name> 3". */
export function picker(name: string, title: string, options: NodeSpec[]) {
  const xOf = (option: number) => (option - 1.5) * 150;
  const y = -22;
  const titleLabel = label('title of the picker', title, { y: 70 }, { size: 34 });
  const selectNode = shape('frame', { ...square(0, y, 136), ...hidden }, { line: coral, lineWidth: 10, radius: 32 });
  const badge = (option: number) => picture(`lock ${option}`, 'clapper-board', square(xOf(option) + 44, y + 40, 52));
  const [video2Icon, video3Icon] = [badge(2), badge(3)];
  const buttons = options.map((face, i) =>
    shape(
      `${name} ${i}`,
      square(xOf(i), y, 120),
      { fill: white, line: ink, lineWidth: 4, radius: 26 },
      clicks(DecorateSelect, 'selectHandle', { text: `${i}`, grow: 1.08 }),
      face,
    ),
  );
  return shape(
    `${name} picker`,
    { y: -400, width: 660, height: 210, ...hidden },
    { fill: cream, line: ink, radius: 40 },
    part(DecorateSelect, { titleLabel, selectNode, video2Icon, video3Icon }),
    titleLabel,
    ...buttons,
    selectNode,
    video2Icon,
    video3Icon,
  );
}

/** The moves of a wipe step: wait for its tool, and rub "area <step>" with it. */
export const wipeStep = (step: number) => [
  until(shown(`tool ${step}`)),
  wait(0.6),
  rub(`area ${step}`, { with: `tool ${step}`, tip: [TIP.x, TIP.y], gap: 28, until: fieldIs('gameStep', step + 1) }),
];

/** The moves of a choice. */
export const pickOption = (button: string) => [until(shown(button)), wait(0.5), tap(button)];
