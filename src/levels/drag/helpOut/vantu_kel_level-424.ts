/*
 * Lets the player unveil a statue by dragging the sheet off it, while the scissors and balloon are
 * decoys. Once the sheet is far enough away it fades, and only then does unveil start the collapse
 * clip, the confetti and the applause. That clip is played by the level's own node and finds the
 * statue and the sweat drops by name, so those names must stay in step with the scene list.
 */
import {
  audio,
  burst,
  ClipPlayer,
  clip,
  evenly,
  type Node,
  node,
  part,
  pic,
  picture,
  Sprite,
  sound,
  track,
  tween,
} from '#engine';
import { endsUp, playFinale } from '#finale';
import { distanceBetween } from '#gestures';
import { level, rightMark } from '#level';
import { friend } from '#puppet';
import { groundShadow, paint, painting, park, square, standingAt, sun } from '#scenery';
import { drag } from '#solving';
import { background, gameBase, HelpLevel } from './HelpLevel';

/**
 * Distance between the centres of sheet and statue. Both start at STATUE, so it begins at 0.
 */
const PULLED_OFF = 200;

/** The statue has held its pose under the sheet for years. Once everybody has seen it, it sits down. */
export class vantu_kel_level_424 extends HelpLevel {
  clothesNode!: Node;
  girlNode!: Node;
  goodsNode!: Node;

  override onLoad() {
    const sheet = this.clothesNode;
    this.decoyItems(this.goodsNode.children);
    this.pickUp(sheet, {
      early: true,
      // Only the distance counts, not the direction, so the sheet may be pulled off to any side.
      fits: () => distanceBetween(sheet, this.girlNode) >= PULLED_OFF,
      hit: () =>
        tween(sheet)
          .to(0.3, { opacity: 0 })
          .call(() => this.unveil()),
    });
  }

  private unveil() {
    this.node.get(ClipPlayer)!.play();
    burst(this.node, 'confetti', this.girlNode.position);
    audio.effect(sound('clap'));
    // The wait matches the clip: the statue sits down at 1 second, and the mayor's surprise
    // follows.
    this.after(1, () => playFinale(this.node));
    this.gameBase.gameRight(1.5);
  }
}

const { block, outlined, star } = paint;
const STATUE = { x: 50, y: 150 };
const statue = picture('statue', 'stone-rooster-posing', STATUE);
const sheet = picture('sheet', 'unveiling-sheet', { ...STATUE, width: 380, height: 430 });
const plinth = painting(
  'plinth',
  { x: STATUE.x, y: -270 },
  outlined(
    block(0, 30, 250, 180, '#E4DED2'),
    block(0, 0, 320, 40, '#CFC8B9', 8),
    block(0, 204, 320, 36, '#CFC8B9', 8),
    block(0, 80, 130, 80, sun, 12),
    star(0, 120, 56, '#FFF6E3'),
  ),
);
const goods = node(
  'goods',
  {},
  picture('0', 'scissors', standingAt(20, -470, 140)),
  picture('1', 'balloon', standingAt(250, -460, 180)),
);
/**
 * Ten angles spread over one second make a wobble that grows from 2 to 4 degrees and is back at 0
 * just as the picture changes to the resting one. The sweat fades in over the first 0.4 seconds,
 * then slides from 300 down to 235 by 1.2 seconds.
 */
const collapse = clip('collapse', {
  tracks: [
    track('statue', evenly(1, { angle: [0, 0, 0, 2, -2, 3, -3, 4, -4, 0] })),
    track('statue', Sprite, {
      picture: [
        [0, pic('stone-rooster-posing')],
        [1, pic('stone-rooster-resting')],
      ],
    }),
    track('sweat', evenly(1.2, { opacity: [0, 255, 255, 255], y: [300, 300, 290, 235] })),
  ],
});

export default level(
  vantu_kel_level_424,
  '给雕像揭幕。',
  { gameBase, bgNode: [background], clothesNode: sheet, girlNode: statue, goodsNode: goods },
  gameBase,
  part(ClipPlayer, { clips: [collapse] }),
  park({ variant: 1, bare: true, horizon: -150 }),
  background,
  groundShadow(STATUE.x, -270, 380),
  plinth,
  statue,
  picture('sweat', 'sweat-droplets', { ...square(-15, 300, 80), scaleX: -1, opacity: 0 }),
  friend(
    'mayor',
    { animal: 'hippo', wears: 'gentleman', does: 'talk', holds: pic('microphone'), reacts: true },
    { x: -245, y: -420, size: 420 },
    endsUp('surprise', 'shrug'),
  ),
  groundShadow(20, -468, 120),
  groundShadow(250, -462, 90),
  sheet,
  goods,
  rightMark({ x: -230, y: 260 }),
);

/**
 * A pull of 270 to the left clears the 200 needed.
 */
export const solve = [drag('sheet', { by: [-270, 0] })];
export const wrong = [drag('0', { to: 'sheet' })];
