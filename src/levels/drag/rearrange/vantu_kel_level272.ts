/*
 * Weather pieces are dragged about a map until sun and cloud lie together. Two spoilers can
 * prevent it: the sun too near the face, or the cloud too near the house. The same two getters
 * choose the pictures shown while playing and take part in the pairing test, so what the player
 * sees agrees with what is refused. PairingLevel gets its answers from isPaired and joining.
 */
import { type Node, pic, picture, Sprite } from '#engine';
import { endsUp } from '#finale';
import { distanceBetween } from '#gestures';
import { level } from '#level';
import { friend } from '#puppet';
import { blue, glow, paint, painting, papered, shadowed, square, white } from '#scenery';
import { drag, tap } from '#solving';
import { PairingLevel } from './PairingLevel';

/** On the weather map the sun goes behind the cloud, without scorching the face or raining on the house. */
export class vantu_kel_level272 extends PairingLevel {
  night!: Node;
  star1!: Node;
  star2!: Node;
  star3!: Node;
  cloud!: Node;
  house!: Node;
  moon!: Node;
  sun!: Node;
  face!: Node;
  /**
   * The pairing needs less than this, while a spoiler already counts at exactly its own limit.
   */
  private readonly targetDis = 150;
  private readonly targetDis2 = 150;

  /**
   * At the start sun and face are about 206 apart, so the face begins cheerful and the sun may
   * stay where it lies.
   */
  private get isScorching() {
    return distanceBetween(this.sun, this.face) <= this.targetDis2;
  }

  private get isRaining() {
    return distanceBetween(this.cloud, this.house) <= this.targetDis2;
  }

  override onLoad() {
    const { night, star1, star2, star3, cloud, house, moon, sun, face } = this;
    for (const piece of [night, star1, star2, star3, cloud, house, moon, sun, face]) this.click_event(piece);
  }

  /** Face and cloud show why a forecast is refused. */
  override lateUpdate() {
    // Once the level has ended the pictures are left as they are, whatever the pieces pass on
    // their way.
    if (this.isEnd) return;
    // Chosen afresh at each update, so the face recovers as soon as the sun is moved away.
    this.face.get(Sprite)!.picture = this.isScorching ? pic('hot-face') : pic('smiling-face-with-sunglasses');
    this.cloud.get(Sprite)!.picture = this.isRaining ? pic('cloud-with-rain') : pic('cloud');
  }

  protected isPaired() {
    // Either piece may be brought to the other. A cloud laid on the sun's first place (-215, -60)
    // is 435 from the house, and the sun is still clear of the face, so it counts. Near the house
    // the same pair is refused until it is moved on.
    return distanceBetween(this.cloud, this.sun) < this.targetDis && !this.isScorching && !this.isRaining;
  }

  protected joining() {
    const { sun, cloud } = this;
    // The sun joins the cloud, 10 to its right, even if the cloud was the piece dragged. For a sun
    // 200 high the mark's y is -220.
    return { thing: sun, to: { x: cloud.x + 10, y: cloud.y }, mark: { x: 65, y: -sun.height - 20 } };
  }
}

const { block, disc, dome, merged, outlined, oval, row } = paint;

const map = painting('weather map', {}, [
  outlined(row(2, 520, x => block(x, -450, 30, 300, '#8794A3', 8))),
  outlined(block(0, -200, 710, 606, white, 30), block(0, -182, 674, 570, '#BFE6F7', 18)),
  merged(oval(-120, -90, 380, 150, '#BFE39A'), oval(120, -70, 380, 180, '#BFE39A'), dome(40, -40, 260, 130, '#BFE39A')),
]);
const night = painting('night', square(-225, 280, 180), [
  outlined(block(0, -90, 180, 180, '#34477F', 22)),
  [disc(-50, 50, 8, white), disc(54, -56, 8, white), disc(-40, -52, 6, white)],
]);
const moon = picture('moon', 'crescent-moon', square(-40, 300, 130));
const star = (n: number, x: number, y: number) => picture(`star ${n}`, 'star', square(x, y, 96));
const [star1, star2, star3] = [star(1, -265, 115), star(2, -110, 150), star(3, 20, 90)];
const sun = picture('sun', 'sun', square(-215, -60, 200));
const face = picture('sunbather', 'smiling-face-with-sunglasses', square(-10, -80, 130));
const house = picture('house', 'house', square(220, -60, 170));
// the cloud hangs low in its box, so that the sun peeps over it
const cloud = picture('cloud', 'cloud', { ...square(190, 270, 220), anchorY: 0.68 });

const forecaster = friend(
  'forecaster',
  { animal: 'frog', wears: 'suit', color: blue, holds: pic('microphone'), feels: 'sweat', reacts: true },
  { x: -120, y: -485, size: 310 },
  endsUp('proud', 'point'),
);

/**
 * The cloud comes last, after the sun, so it covers the sun when they meet.
 */
export default level(
  vantu_kel_level272,
  '天气预报说多云，摆出来。',
  { night, star1, star2, star3, cloud, house, moon, sun, face },
  papered({ variant: 9, tone: 'lilac' }),
  map,
  forecaster,
  ...shadowed(picture('camera', 'movie-camera-plain', { ...square(130, -385, 190), scaleX: -1 })),
  ...[night, house, moon, star1, star2, star3, face, glow(sun), sun, glow(cloud), cloud],
);

/**
 * The cloud's first place is about 331 from the house and far from the face, so bringing the sun
 * there meets neither spoiler.
 */
export const solve = [drag('sun', { to: 'cloud' })];
export const wrong = [tap('moon')];
