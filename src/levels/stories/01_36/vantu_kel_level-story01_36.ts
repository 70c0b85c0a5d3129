/*
 * Runs a three-stage story in which tracing an outline, bursting two tyres and tracing again win
 * the stages in turn. The class holds the rules of play, with one `initEventGame` method per
 * stage; the `story` call describes scenes and animations and fills fields of the class through
 * `own`. In the tracing stages a finished outline leads to `comeTrue`, which swaps the dots for
 * the real thing before the win. `missDots` and `showDots` answer strokes that fail, and both
 * handle the one timer `asking`, so that at most one reminder is pending.
 */
import { DrawGraphisCom } from '#drawing';
import {
  audio,
  backOut,
  burst,
  sound as effect,
  type Node,
  needs,
  node,
  picture,
  point,
  type Schedule,
  type Sound,
  smooth,
  type Touch,
  tween,
} from '#engine';
import { rightMark } from '#level';
import { animals, pawPicture } from '#puppet';
import { groundShadow, guideHand, park, square, street } from '#scenery';
import { stroke, tap } from '#solving';
import {
  call,
  cast,
  hides,
  inTurn,
  moves,
  shows,
  sound,
  story,
  together,
  vantu_kel_level_storytemp,
  wait,
} from '#story';
import { DRIVING, pedalCar } from '../sets/pedalCar';
import {
  bagpipes,
  barbecue,
  blaze,
  dream,
  hotDogs,
  jet,
  kilt,
  kiltSketch,
  kiltTrace,
  notes,
  pencil,
  pistol,
  pistolTrace,
  smoke,
  soup,
  squareWheels,
  steam,
  tutu,
  tutuTrace,
  tyreLooks,
  tyres,
} from './drawings';

const TYRES_TO_BURST = 2;
const SECONDS_A_TURN = 0.5;
/** Above Boss Oink's feet. */
const HIPS = 150;
/** Seconds after a stroke until nobody seems to be drawing any more. */
const PATIENCE = 3;
const MUSING = ['anim_face_think_0', 'anim_hand_stand01_0', 'anim_hand_stand02_0'];
const AGHAST = ['anim_face_surprise_0', 'anim_hand_cheeks01_0', 'anim_hand_cheeks02_0'];
/** A finger that goes no further has tapped. */
const TAP = 30;

/** Whatever the magic pencil draws comes true, including the mistakes. */
export class vantu_kel_level_story01_36 extends vantu_kel_level_storytemp {
  GameUI01_36_01!: Node;
  g1_drawFireCom = needs(DrawGraphisCom);
  g1_fireNode!: Node;
  g1_fireTips!: Node;

  GameUI01_36_02!: Node;
  g2_wheels!: Node[];
  /** Two for each tyre: its round look, then its burst one. */
  g2_wheelStateNodes!: Node[];
  brokenAudioClip!: Sound;

  GameUI01_36_03!: Node;
  g3_drawSkirtCom = needs(DrawGraphisCom);
  g3_skirtTipsNode!: Node;
  g3_skirtNode!: Node;
  tutuOutline = needs(DrawGraphisCom);
  tutu!: Node;
  kiltSketch!: Node;
  pencil!: Node;
  honkSound!: Sound;
  private asking?: Schedule;

  override resetView() {
    if (this.storyGame.step > 1) this.g1_fireTips.active = false;
  }

  /**
   * The dots go on first, as `resetView` may have left them off. `roles` follows the cast's order
   * from 0, so roles[3] is Boss Oink, while names such as 'role4' count from 1.
   */
  initEventGame01_36_01() {
    this.g1_fireTips.active = true;
    this.trace(this.g1_drawFireCom, () => {
      this.comeTrue(this.g1_drawFireCom, this.g1_fireTips, this.g1_fireNode);
      this.winWithMark();
    });
    this.remark(this.storyGame.roles[3]!, 1339, undefined, { below: true });
    this.missDots(this.g1_drawFireCom);
  }

  /**
   * Starts both tyres spinning and waits for taps. Old tweens are stopped and the angle zeroed
   * first, so that entering the stage again doesn't stack a second spin on the first.
   */
  initEventGame01_36_02() {
    this.remark(this.storyGame.roles[0]!, 1406);
    this.remark(this.storyGame.roles[1]!, 1340);
    let burstCount = 0;
    for (const [k, tyre] of this.g2_wheels.entries()) {
      tyre.stopTweens();
      tyre.angle = 0;
      // One full turn in half a second, then a jump back to 0, which looks the same as -360, so
      // the spin has no seam.
      tween(tyre).forever(turn => turn.to(SECONDS_A_TURN, { angle: -360 }).set({ angle: 0 }));
      this.onTap(tyre, () => {
        this.g2_wheelStateNodes[2 * k]!.active = false;
        Object.assign(this.g2_wheelStateNodes[2 * k + 1]!, { active: true, opacity: 255 });
        audio.effect(this.brokenAudioClip);
        // The stars go into the parent at the tyre's place; inside the tyre they would spin with
        // it.
        burst(tyre.parent!, 'stars', tyre.position);
        this.storyGame.runAnim('role2', 'anim_face_surprise_102');
        // The count starts at 0 with each call of the method, and `===` holds at 2 alone, so a
        // higher count can't win a second time.
        if (++burstCount === TYRES_TO_BURST) this.winWithMark();
      });
    }
  }

  /**
   * Two outlines are open at once: the kilt wins the stage, while the tutu runs `tryTutu` and play
   * goes on. Both get the same `missDots` help.
   */
  initEventGame01_36_03() {
    this.g3_drawSkirtCom.node.active = true;
    this.trace(this.g3_drawSkirtCom, () => {
      this.storyGame.setSkin('role4', 'mafia');
      for (const sketch of [this.kiltSketch, this.tutu, this.tutuOutline.node]) sketch.active = false;
      for (const y of [150, 300, 450]) burst(this.storyGame.roles[3]!, 'stars', { x: 0, y });
      this.comeTrue(this.g3_drawSkirtCom, this.g3_skirtTipsNode, this.g3_skirtNode);
      this.winWithMark(1);
    });
    this.remark(this.storyGame.roles[3]!, 1341, undefined, { below: true });
    this.missDots(this.g3_drawSkirtCom);
    this.trace(this.tutuOutline, () => this.tryTutu());
    this.missDots(this.tutuOutline);
    this.showDots(this.g3_drawSkirtCom, this.tutuOutline);
  }

  /** It comes true as well, for as long as Boss Oink puts up with it. */
  private tryTutu() {
    const { storyGame, tutu, tutuOutline } = this;
    const { position, opacity } = tutu;
    const oink = storyGame.roles[3]!;
    const showOutline = (shown: boolean) => {
      tutuOutline.node.active = shown;
      storyGame.runAnim('role4', ...(shown ? MUSING : AGHAST));
    };
    // The point above Boss Oink is in world space, but a tween moves the tutu within its parent,
    // so it is converted first.
    const hips = tutu.parent!.fromWorld(this.above(oink, HIPS));
    // The outline stays away for 0.4 + 2.3 + 0.3 = 3 seconds, so the tutu can't be traced again
    // while it is being worn.
    showOutline(false);
    storyGame.say(1476, oink);
    storyGame.playStarSound();
    tween(tutu)
      .set({ opacity: 255 })
      .to(0.4, hips, smooth)
      .wait(2.3)
      .to(0.3, position, smooth)
      .set({ opacity })
      .call(() => {
        // The kilt may have been finished in those three seconds; without this check the outline
        // would come back after the win.
        if (!this.isInGame) return;
        showOutline(true);
        tutuOutline.init();
      });
  }

  /** Minnow has a word for a line that leaves dots out, and for a finger that takes her own pencil. */
  private missDots(figure: DrawGraphisCom) {
    const minnow = this.storyGame.roles[0]!;
    const ask = () => this.storyGame.say(1449, minnow, { below: true });
    const askLater = () => {
      this.asking?.stop();
      this.asking = this.after(PATIENCE, () => this.isInGame && ask());
    };
    // A new stroke cancels the reminder and a lift that leaves the figure incomplete starts it
    // again, so it comes 3 seconds after the last stroke rather than between two.
    this.touch(figure.touchNode, { start: () => this.asking?.stop(), lift: () => figure.checkResult() || askLater() });
    for (const each of [minnow, this.pencil]) this.touch(each, { start: ask });
  }

  /** Whoever taps a sketch, pulls it away or draws where no dots are hears how it is done. */
  private showDots(...figures: DrawGraphisCom[]) {
    const lift = (touch: Touch) => {
      const isTap = point.distance(touch.start, touch.point) < TAP;
      const figure = figures.find(({ touchNode }) => touchNode === touch.node);
      // The finished check comes first because an outline that closes may end near its start and
      // so look like a tap.
      const isDrawn = figure && (figure.checkResult() || (!isTap && figure.allows(touch.point)));
      // Silence for a good line and for a tap outside the figures. What remains is a tap on an
      // unfinished figure, a line that ends where the figure doesn't allow it, and a drag begun
      // elsewhere.
      if (isDrawn || (!figure && isTap)) return;
      this.asking?.stop();
      this.storyGame.say(1501, this.storyGame.roles[0]!, { below: true });
    };
    this.touch(this.node, { lift });
  }

  /**
   * Called by its name through `call('playPipes')` in the last stage, so the two must be renamed
   * together.
   */
  playPipes() {
    audio.effect(this.honkSound);
  }

  /** The real thing takes the drawing's place. */
  private comeTrue(figure: DrawGraphisCom, dots: Node, thing: Node) {
    // Reminder and speech stop first, so that neither runs on over the win. The thing is made
    // active before the stars, which burst inside it.
    this.asking?.stop();
    this.storyGame.hush();
    figure.clearLine();
    dots.active = false;
    thing.active = true;
    burst(thing, 'stars');
  }
}

const [minnow, fibs, radish, oink] = cast('minnow', 'fibs', 'radish', 'oink');

/** Minnow's, drawn again in front of the pencil. */
const paw = picture('paw', pawPicture(animals.cat.fur), square(0, -74, 46));
const minnowsPencil = pencil('pencil', { x: -160, y: -200, angle: -14 }, paw);
/**
 * The car's scale of -1.25 by 1.25 is undone here: -0.8 × -1.25 = 1 and 0.8 × 1.25 = 1, so the
 * pencil is unmirrored and as big as Minnow's.
 */
const stolenPencil = pencil('stolen pencil', { x: -75, y: 270, angle: 20, scaleX: -0.8, scaleY: 0.8, active: false });
/**
 * Its y keeps the wheels on the ground. A round tyre at -20 with radius 62 needs 82; a square
 * wheel at -10 with half-side 52 needs 62, and standing on a corner about 73.5 + 10, hence the
 * rise to 84 in `clunk`. Driver, pencil, tyres and wheels are handed to the chassis, so they sink
 * and rise with it.
 */
const chassis = pedalCar({ y: 82 }, fibs.node, stolenPencil, ...tyres, ...squareWheels);
/** Mirrored: he flees to the right. */
const car = node('car', { x: -780, y: -470, scaleX: -1.25, scaleY: 1.25 }, groundShadow(0, 0, 330), chassis);

/** The car rolls over the corners of its new wheels. */
const clunk = (n: number) =>
  inTurn(
    together(
      moves(car, { x: 90 + 22 * n }, 0.45),
      ...squareWheels.map(wheel => moves(wheel, { angle: 90 * n }, 0.45)),
      inTurn(moves(chassis, { y: 84 }, 0.3), moves(chassis, { y: 62 }, 0.15)),
    ),
    sound('bonk'),
    wait(0.3),
  );

/**
 * The keys of `own` must be names of the class's fields, and the stage keys match the ends of the
 * `initEventGame` methods. Nodes in `front` stay from stage to stage, so `there` has to put them
 * right for the new one, as `hides(barbecue)` does. `clunk(1)` to `clunk(3)` set absolute values,
 * x 112, 134 and 156 with the wheels at 90, 180 and 270 degrees, so their order matters.
 */
export default story(vantu_kel_level_story01_36, {
  cast: [minnow, fibs, radish, oink],
  own: {
    g1_drawFireCom: pistolTrace.figure,
    g1_fireNode: pistol,
    g1_fireTips: pistolTrace.dots,
    g2_wheels: tyres,
    g2_wheelStateNodes: tyreLooks.flat(),
    brokenAudioClip: effect('pop'),
    g3_drawSkirtCom: kiltTrace.figure,
    g3_skirtTipsNode: kiltTrace.dots,
    g3_skirtNode: kilt,
    tutuOutline: tutuTrace.figure,
    tutu,
    kiltSketch,
    pencil: minnowsPencil,
    honkSound: effect('honk'),
  },
  front: [minnowsPencil, barbecue, dream, pistol, kilt, bagpipes, ...notes],
  imgRight: [rightMark({ x: 265, y: 320 }), rightMark({ x: 265, y: 190 })],
  stages: {
    '01_36_01': {
      from: 0,
      scene: node('lawn', {}, park({ variant: 0, sunless: true })),
      there: [
        minnow.at(-255, -440, { size: 0.8, hands: 'holdthing', feels: 'proud' }),

        oink.at(265, -430, { size: 0.8, feels: 'yum' }),
      ],
      before: [
        minnow.says(1238),
        together(shows(smoke), sound('gasp'), oink.hands('cheeks'), minnow.feels('surprise')),
        oink.says(1239, 'afraid'),
      ],
      asks: '画出喷射器',
      panel: [pistolTrace.figure],
      guides: [pistolTrace.guide],
      after: [
        together(sound('bath'), hides(blaze, smoke), shows(steam, soup)),
        together(
          moves(jet, { opacity: 0 }, 0.4),
          moves(pistol, { opacity: 0 }, 0.4),
          minnow.feels('proud'),
          oink.hands('stand'),
        ),
        together(oink.says(1240, 'sad'), inTurn(wait(1), minnow.feels('idea'))),
        ...[20, -40, -14].map(angle => moves(minnowsPencil, { angle }, 0.1)),
        together(
          sound('clap'),
          hides(soup, steam),
          ...hotDogs.map(hotDog => moves(hotDog, { scale: 1 }, 0.3, backOut)),
          oink.feels('love'),
        ),
        minnow.says(1388, 'proud'),
      ],
    },
    '01_36_02': {
      from: 13.51,
      scene: node('road', {}, street({ variant: 1 }), car),
      there: [
        minnow.at(-250, -490, { size: 0.95, hands: 'holdthing', feels: 'happy' }),
        moves(minnowsPencil, { x: -140, y: -210 }),
        fibs.at(...DRIVING),
        fibs.hands('raise', 'stand'),
        hides(barbecue),
      ],
      before: [
        wait(0.4),
        sound('carDoorOpens'),
        moves(car, { x: -280 }, 0.45),
        together(hides(minnowsPencil), shows(stolenPencil), minnow.feels('surprise'), minnow.hands('stand')),
        moves(car, { x: 90 }, 0.5, backOut),
        fibs.says(1241, 'laugh'),
        minnow.hands('point', 'stand'),
        minnow.says(1242, 'idea'),
      ],
      asks: '点击轮胎',
      isRiddle: true,
      guides: [guideHand('tyre 0 guide', { x: 210, y: -395 })],
      after: [
        together(hides(...tyres), sound('sigh'), minnow.hands('hips'), moves(chassis, { y: 10 }, 0.4, backOut)),
        fibs.feels('idea'),
        ...[60, 10, 60, 20].map(angle => moves(stolenPencil, { angle }, 0.12)),
        together(
          moves(chassis, { y: 62 }, 0.25),
          ...squareWheels.map(wheel => moves(wheel, { scale: 1 }, 0.25, backOut)),
        ),
        together(fibs.says(1243, 'sweat'), minnow.feels('laugh'), inTurn(clunk(1), clunk(2), clunk(3))),
      ],
    },
    '01_36_03': {
      from: 24.51,
      scene: node('park at dawn', {}, park({ variant: 2, time: 'dawn', sunless: true, bare: true }), radish.node),
      there: [
        oink.at(-190, -440, { size: 1.05, skin: 'mafia' }),
        radish.at(-5, -310, { size: 0.55, feels: 'happy' }),
        minnow.at(245, -440, { size: 0.8, hands: 'holdthing', feels: 'happy' }),
        moves(minnowsPencil, { x: 150, angle: 14, scaleX: -1 }),
        hides(barbecue),
      ],
      before: [oink.says(1244, 'think'), together(minnow.feels('idea'), shows(dream))],
      asks: '画出裙子',
      panel: [kiltSketch, tutu, tutuTrace.figure, kiltTrace.figure],
      guides: [kiltTrace.guide],
      after: [
        hides(dream),
        // round Radish
        moves(kilt, { x: -190, scaleX: 0.85, scaleY: 0.66 }, 0.25, smooth),
        together(moves(kilt, { y: -292 }, 0.3, smooth), oink.hands('hips')),
        oink.wears('kilt'),
        together(
          oink.says(1245, 'proud'),
          minnow.feels('proud'),
          inTurn(
            wait(1.6),
            ...[30, 0, 14].map(angle => moves(minnowsPencil, { angle }, 0.1)),
            together(moves(bagpipes, { scale: 0.9 }, 0.3, backOut), oink.hands('hold')),
          ),
        ),
        // what he plays comes true as well
        call('playPipes'),
        together(
          ...notes.map(note => moves(note, { opacity: 255, y: 60 }, 0.4)),
          hides(paw),
          moves(minnowsPencil, { x: 90, y: -475, angle: 90 }, 0.3),
          minnow.hands('ears'),
          minnow.feels('afraid'),
          radish.hands('ears'),
          radish.feels('dizzy'),
        ),
        call('playPipes'),
        wait(1.2),
      ],
    },
  },
});

/**
 * Keys are stage numbers. The taps find the tyres by node name, so renaming them in the drawings
 * breaks stage 2 here.
 */
export const solve = {
  1: [stroke(...pistolTrace.way)],
  2: [tap('tyre 0'), tap('tyre 1')],
  3: [stroke(...kiltTrace.way)],
};
/** A line that strays from the dots. */
export const wrong = { 1: [stroke([-200, 330], [340, 330])], 3: [stroke([200, 330], [-330, 330])] };
