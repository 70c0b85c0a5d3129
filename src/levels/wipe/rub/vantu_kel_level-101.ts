/*
 * Lets the player rub the red glass off a traffic light to find a sleeping sloth behind it.
 * RubAway does the rubbing and calls wiped when enough is gone; from there timers wake the sloth,
 * light the green lamp and send the car off. The level is won when the car reaches its goal. Until
 * then, touches on the green lamp and the car only give small reactions.
 */
import { audio, type Node, needs, node, particles, picture, Sprite, shape, sound, type Touch, tween } from '#engine';
import { trackFinger } from '#gestures';
import { level, rightMark } from '#level';
import { animals, Friend, friend, headPicture, type Mood } from '#puppet';
import { coral, groundShadow, ink, square, street, sun, swaying } from '#scenery';
import { rub } from '#solving';
import { crumbs, wipeLayer } from '#wipe';
import { isOn, ovalOutline } from './pieces';
import { RubAway } from './RubAway';

/** The light has been red for ages: the sloth who works it has fallen asleep behind the glass. */
export class vantu_kel_level_101 extends RubAway {
  praiseArmature!: Node;
  endPointNode!: Node;
  trafficLight!: Node;
  boySprite = needs(Friend);
  girlSprite = needs(Friend);
  /**
   * The first mood is for the boy, the second for the girl, once the car drives off.
   */
  smileSpriteFrame: [Mood, Mood] = ['happy', 'laugh'];
  carNode!: Node;
  keeper = needs(Sprite);
  greenLamp!: Node;
  snore!: Node;
  /**
   * Nearly all of the glass has to go: the layer counts as done only above 98 percent.
   */
  protected readonly share = 0.98;
  protected readonly brush = 20;
  protected override winTimes = { start: 0.4, before: 0.2, after: 1, front: false };

  /**
   * super.start() already tracks touches for rubbing and for poking the passengers. This second
   * tracker adds the lamp and the car's body, and the lamp is tested first.
   */
  override start() {
    super.start();
    const start = (touch: Touch) => {
      if (isOn(touch, this.greenLamp)) this.flicker();
      else if (isOn(touch, this.carNode.child('body')!)) audio.effect(sound('honk'));
    };
    trackFinger(this, this.node, {}, { start });
  }

  protected wiped() {
    this.hideLayer();
    this.snore.active = false;
    this.after(0.5, () => {
      this.keeper.picture = headPicture(animals.sloth, 'surprise');
      this.greenLamp.opacity = 255;
      audio.effect(sound('ding'));
    });
    // Both delays count from the end of the rubbing, so the car leaves half a second after the
    // green lamp lights up.
    this.after(1, () => this.driveOff());
  }

  /** The green lamp answers a tap, but it isn't its turn. */
  private flicker() {
    const { greenLamp } = this;
    // A quick second tap replaces the running blink instead of fighting it over the opacity. Two
    // blinks of 0.22 seconds take 0.44 and end at DIM, where the lamp began.
    greenLamp.stopTweens();
    tween(greenLamp).repeat(2, blink => blink.to(0.08, { opacity: 150 }).to(0.14, { opacity: DIM }));
    audio.effect(sound('electric'));
  }

  private driveOff() {
    this.boySprite.feel(this.smileSpriteFrame[0]);
    this.girlSprite.feel(this.smileSpriteFrame[1]).act('cheer');
    audio.effect(sound('honk'));
    // The roadside moves 300 to the right while the car goes 260 to the left, from x = 125 to
    // -135, which makes the drive look longer than it is.
    tween(this.trafficLight).by(0.2, { x: 300 });
    tween(this.carNode)
      .to(0.3, this.endPointNode.position)
      .call(() => {
        this.praiseArmature.active = true;
        this.gameRight();
      });
  }
}

/** The green lamp's opacity while it is off. */
const DIM = 50;
/**
 * Centred on the same spot as the red glass and smaller, 150 against 166, so the glass hides it
 * completely until it is rubbed.
 */
const keeper = picture('keeper', headPicture(animals.sloth, 'sleep'), square(0, 104, 150));
/**
 * The outline is 156 wide on glass of 166, so a rim of 5 on each side lies outside the area to
 * rub.
 */
const red = wipeLayer(
  'red',
  picture('glass', 'red-lamp', { width: 166, height: 166 }),
  { sheds: crumbs('#F5483B', coral), outline: ovalOutline(156, 156) },
  { y: 104 },
);
const green = picture('green', 'green-lamp', { y: -104, opacity: DIM });
const snore = picture('snore', 'zzz', square(112, 196, 110), swaying(10, 0.9));
/**
 * The glass gets a 'lamp' node of its own because hideLayer switches off the layer's parent.
 * Placed directly in 'light', it would take the whole signal with it, sloth and green lamp
 * included.
 */
const light = node(
  'light',
  { x: -200, y: 180 },
  groundShadow(0, -440, 130),
  shape('pole', { y: -320, width: 36, height: 240 }, { fill: '#8A94A6', line: ink, radius: 10 }),
  picture('box', 'signal-box'),
  keeper,
  green,
  node('lamp', {}, red),
  snore,
);

/** The houses slide past with the light when the car drives off. */
const roadside = node('roadside', {}, street({ variant: 1, width: 1800 }), light);

const SEATED = { looks: 'left', shadow: false } as const;
const boy = friend(
  'boy',
  { ...SEATED, animal: 'dog', wears: 'tshirt', color: sun, feels: 'bored' },
  { x: -20, y: -56, size: 340 },
);
const girl = friend(
  'girl',
  { ...SEATED, animal: 'rabbit', wears: 'blouse', color: coral, feels: 'yawn' },
  { x: 125, y: -56, size: 340 },
);
const car = node('car', { x: 125, y: -350 }, groundShadow(0, -102, 440), boy, girl, picture('body', 'open-roadster'));
/**
 * Shows nothing and only marks where the car stops. It shares the car's y of -350, so the drive is
 * level.
 */
const goal = node('goal', { x: -135, y: -350 });
const praise = particles('praise', 'confetti', { x: -100, y: -200, active: false });

export default level(
  vantu_kel_level_101,
  '这红灯没完没了，想想办法！',
  {
    daubCom: red,
    praiseArmature: praise,
    endPointNode: goal,
    trafficLight: roadside,
    boySprite: boy,
    girlSprite: girl,
    carNode: car,
    keeper,
    greenLamp: green,
    snore,
  },
  roadside,
  car,
  goal,
  praise,
  rightMark({ x: -190, y: 200 }),
);

export const solve = [rub('red')];
