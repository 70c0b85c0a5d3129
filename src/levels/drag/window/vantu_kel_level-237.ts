/*
 * The player drags an empty picture frame until it surrounds a small flower in the meadow. Inside
 * the frame is a second, grander meadow, which stays still while the frame moves and has its prize
 * flower exactly where the small one grows. A frame dropped near enough glides onto the flower,
 * and `delight` then reports the win and changes the mood of both figures.
 */
import { burst, Mask, type Node, needs, node, part, picture, point, shape } from '#engine';
import { clicks, dragWindow } from '#gestures';
import { level, rightMark, vantu_kel_level_base } from '#level';
import { Friend, friend } from '#puppet';
import { blue, glow, meadow, paint, painting, remark, speakUp, square, sun, swaying, WINDOW } from '#scenery';
import { drag } from '#solving';

/**
 * One point for the small flower, the prize flower, the test and the glide. If they drifted apart,
 * the framed picture would no longer match the meadow.
 */
const FLOWER = { x: 11, y: 155 };
/**
 * The limit itself is a miss: a frame 30 px aside and 40 px above is exactly 50 px away and
 * doesn't fit, while 29 and 40 give about 49.4 and do.
 */
const NEAR_ENOUGH = 50;

/** He has brought her an empty frame. Around the meadow's one small flower it makes a masterpiece. */
export class vantu_kel_level_237 extends vantu_kel_level_base {
  /** The frame. */
  touchNode!: Node;
  /** What is seen through the frame. */
  flowerNode!: Node;
  roleArmature = needs(Friend);
  suitor = needs(Friend);
  smallFlower!: Node;
  plea!: Node;

  override start() {
    // The flower pleads when touched, but just while the game is on; touching it doesn't count
    // towards the solution.
    this.smallFlower.on('start', () => this.isGame && speakUp(this.plea), this);
    const frame = dragWindow(this, this.touchNode, this.flowerNode, {
      start: () => this.onClickSound(),
      fits: () => point.distance(this.touchNode, FLOWER) < NEAR_ENOUGH,
      hit: () => {
        frame.glideTo(FLOWER);
        this.delight();
      },
    });
  }

  private delight() {
    this.gameRight(1.5);
    this.roleArmature.feel('love').act('clap');
    this.suitor.feel('proud').poseHands('hips');
    // The hearts come a second after the change of mood, within the 1.5 s handed to `gameRight`.
    this.after(1, () => {
      burst(this.node, 'hearts', { x: 0, y: -200 });
      this.playLikeAnimSound();
    });
  }
}

const { line, at, disc, times, edged } = paint;
/**
 * Used for the grass outside and inside the frame, so the tufts in the frame stand in the same
 * places, only larger and darker.
 */
const TUFTS = [
  [-290, 200],
  [-170, 110],
  [190, 190],
  [290, 90],
  [120, 20],
  [-70, -30],
  [-270, 30],
  [40, -150],
  [-60, -300],
  [70, -400],
] as const;
const grass = (color: `#${string}`, scale: number) =>
  painting(
    'grass',
    {},
    TUFTS.map(([x, y]) =>
      at(x, y, [line(color, 6, -16, 22, -6, 0), line(color, 6, 0, 30, 0, 0), line(color, 6, 16, 22, 6, 0)], scale),
    ),
  );
const smallFlower = painting('small flower', { ...FLOWER, width: 110, height: 130 }, [
  line('#5FA85F', 6, 0, 0, 0, -48),
  edged(
    times(6, i => at(0, 0, disc(0, 17, 20, '#FFA9C0'), 1, i * 60)),
    disc(0, 0, 18, sun),
  ),
]);
/**
 * The figure and her portrait share this description, which keeps their looks alike; his works the
 * same way. `delight` acts on the figures alone.
 */
const her = { animal: 'squirrel', wears: 'sundress', color: sun, hat: 'hairBow', feels: 'sad' } as const;
const him = { animal: 'hedgehog', wears: 'braces', color: blue, feels: 'sweat', looks: 'left' } as const;
const plea = remark('plea', '别摘我！', { x: 190, y: 165, width: 240, height: 80 }, 'left');
const START = { x: 0, y: -300 };
/**
 * Moved by the opposite of the frame's start, so its children are placed in stage coordinates:
 * -300 + 300 + 155 puts the prize flower at y = 155.
 */
const view = node(
  'view',
  { x: -START.x, y: -START.y },
  shape('green', WINDOW, { fill: '#B9EC7C' }),
  shape('sky', { y: 250, width: WINDOW.width, height: 500, anchorY: 0 }, { fill: '#9ADCFA' }),
  grass('#4C9A3F', 1.8),
  picture('snail', 'snail', square(-20, -340, 84)),
  picture('beetle', 'lady-beetle', square(200, 60, 70)),
  picture('worm', 'bug', square(-220, 120, 80)),
  picture('flower', 'prize-flower', FLOWER, swaying(3)),
  friend('her portrait', her, { x: -245, y: -540, size: 540 }),
  friend('his portrait', him, { x: 255, y: -540, size: 530 }),
);
/**
 * The opening is 60 px smaller than the frame both ways, which leaves 30 px on each side for the
 * gilt.
 */
const frame = node(
  'frame',
  { ...START, width: 280, height: 320 },
  node('opening', { width: 220, height: 260 }, part(Mask), view),
  picture('gilt', 'gift-frame'),
);
const she = friend('she', her, { x: -245, y: -460, size: 450 });
const he = friend('he', him, { x: 255, y: -460, size: 440 }, clicks(vantu_kel_level_237, 'onClickSound'));

export default level(
  vantu_kel_level_237,
  '怎么让她开心起来？',
  { touchNode: frame, flowerNode: view, roleArmature: she, suitor: he, smallFlower, plea },
  meadow({ variant: 0, horizon: 250, bare: true }),
  grass('#7DBA55', 1),
  smallFlower,
  plea,
  she,
  he,
  glow(frame),
  frame,
  rightMark({ y: -340 }),
);

export const solve = [drag('frame', { to: [FLOWER.x, FLOWER.y] })];
