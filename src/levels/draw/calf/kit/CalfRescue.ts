import { audio, backOut, burst, cubicIn, instantiate, type Node, type Point, point, tween } from '#engine';
import { LINE_TAG, placeForMark } from '#lines';
import { Body, type Collider, type Contact } from '#physics';
import { hush, ink, paint, painting, white } from '#scenery';
import { CalfDrawing, HEAD, voice } from './CalfDrawing';
import { Gaze } from './calf';
import { Hazard } from './Hazard';
import { Tag } from './tags';

/** The calf shuts its eyes while a hazard moves within so many px of its head. */
const DUCKING_DISTANCE = 190;
const NECK: Point = { x: 0, y: 50 };
/** Seconds without any danger after which the calf gets cheeky. */
const RELIEF = 0.6;
/** Within so many px of a hazard it speaks itself. */
const EARSHOT = 230;
/** The places that the cross of a loss may take, with the words below it. */
const CROSS_PLACES = [280, 170, 60, -50, -160, -270, -390].flatMap(y => [-280, -140, 0, 140, 280].map(x => ({ x, y })));
const CROSS = { width: 150, height: 150 };
/** The skeleton's track for what the hazards leave on the calf. */
const MESS_TRACK = 1;

/** The calf must get through the countdown without being touched by anything but the ground and planks. */
export class CalfRescue extends CalfDrawing {
  /** The parent of all hazards. */
  hazardLayer!: Node;
  /** All that shows where one may draw, which goes at the win. */
  borders!: Node[];
  /** Why the calf was hit: after a line was in a hazard's way, and after none was. */
  passed = '';
  missed = '';
  /** They fly off at the first line. */
  balloons!: Node[];
  /** They pop up at the win. */
  rewards!: Node[];
  /** Seconds from the win to the first reward, which the hazards need to get there. */
  protected rewardDelay = 0.4;
  /** Where the hazards leap at the win, to turn into the rewards. */
  lastStop: Point | null = null;
  /** Where the cross of a loss stands, if not above the calf. */
  lossAt: Point | null = null;
  /** Seconds since the last hazard has moved. */
  private calmFor = 0;

  private get hazards() {
    return this.hazardLayer.getAll(Hazard).filter(({ node }) => node.active);
  }

  override onFirstDrawEnd() {
    for (const balloon of this.balloons)
      tween(balloon)
        .by(1.6, { x: balloon.x / 3, y: 700 }, cubicIn)
        .hide();
  }

  protected speakerAt(at: Point): Point | null {
    const hazard = this.hazards.find(({ node }) => point.distance(node.toWorld(), at) < EARSHOT);
    return hazard ? this.headOf(hazard) : null;
  }

  /** The top of whoever speaks for a hazard, in the world. */
  protected headOf({ node }: Hazard): Point {
    return point.add(node.toWorld(), { x: 0, y: node.height / 2 });
  }

  override update(seconds: number) {
    super.update(seconds);
    const isCalm = !this.isFirstDrawEnd && !this.hazards.some(each => each.isThreat);
    this.calmFor = isCalm ? this.calmFor + seconds : 0;
    if (this.isGame) this.watchOut();
  }

  override onTimeEnd() {
    this.gameRight(1);
    this.calf.set(0, 'happy', true);
    this.helpNode.active = false;
    hush(this.plea);
    audio.effect(voice.glad);
    burst(this.node, 'hearts', this.calf.node.toSpaceOf(this.node, { x: 0, y: 150 }));
    for (const border of this.borders) tween(border).to(0.3, { opacity: 0 });
    // nothing leaps through a line
    this.hazardLayer.index = Number.POSITIVE_INFINITY;
    for (const hazard of this.hazards) this.retire(hazard);
    for (const [i, reward] of this.rewards.entries()) {
      tween(reward)
        .set({ scale: 0 })
        .wait(this.rewardDelay + 0.1 * i)
        .show()
        .to(0.4, { scale: 1 }, backOut);
    }
    this.onDecided(true);
  }

  override onBreakObjBeginContact(_contact: Contact, own: Collider, other: Collider) {
    if (!this.isGame || own.tag !== Tag.calf || other.tag === Tag.harmless) return;
    this.explainLoss(own, other);
    own.enabled = false;
    // without its collider the calf would fall through the ground
    own.node.get(Body)!.kind = 'static';
    own.node.position = this.calfStoodAt;
    this.isGame = false;
    this.calf.set(0, 'die');
    const hazard = other.node.get(Hazard);
    if (other.tag === LINE_TAG) this.advice = '线别碰到小牛！';
    else this.advice ??= this.hazardLayer.getAll(Hazard).some(each => each.hasMetLine) ? this.passed : this.missed;
    const way = hazard ? [...hazard.way, hazard.node.position] : [];
    this.showWay(way);
    this.wrongNode.position = this.placeForCross(way);
    this.showWrong();
    this.helpNode.active = false;
    hush(this.plea);
    audio.effect(voice.sad);
    hazard?.burst();
    if (hazard) this.dress(hazard.mess);
    other.tag === Tag.bomb ? audio.effect(this.bombSound1) : this.playBombSound();
    this.onDecided(false);
  }

  /** Dots tell how the hazard has reached the calf. */
  private showWay(way: Point[]) {
    const dots = way.map(({ x, y }) => [paint.disc(x, y, 13, ink), paint.disc(x, y, 8, white)]);
    const trail = this.node.addChild(instantiate(painting('trail', {}, dots)));
    trail.index = this.hazardLayer.index;
  }

  /** Clear of the calf, the lines and the way of what has hit it; as near as possible to where it stands by itself. */
  private placeForCross(way: Point[]): Point {
    const usual = this.lossAt ?? { x: this.rightNode.x, y: this.calfStoodAt.y + 375 };
    const distanceOf = (place: Point) => point.distance(place, usual);
    const others = [...CROSS_PLACES].sort((a, b) => distanceOf(a) - distanceOf(b));
    return placeForMark([usual, ...others], CROSS, this.advice!, [...this.inSight, ...way]);
  }

  /** Sets `passed` and `missed` where they depend on how the calf was hit, and by what. */
  protected explainLoss(_own: Collider, _other: Collider) {}

  /** What becomes of a hazard at the win: bombs make a party, and wool makes a scarf. */
  protected retire(hazard: Hazard) {
    const { calf, lastStop } = this;
    if (lastStop) return hazard.leapTo(this.node.toWorld(lastStop));
    if (hazard.mess === 'wool') {
      hazard.leapTo(calf.node.toWorld(NECK), () => this.dress('knitted'));
      return;
    }
    hazard.burst();
    if (hazard.mess === 'confetti') this.dress('party');
  }

  /** Puts a mess or a piece of clothing on the calf. */
  protected dress(look: string) {
    this.calf.set(MESS_TRACK, look, true);
  }

  /** For the calf's opponents to react to. */
  protected onDecided(_isWon: boolean) {}

  /** The calf watches the finger, or else the nearest hazard, and ducks when one comes close. */
  private watchOut() {
    const { calf, hazards } = this;
    const head = calf.node.toWorld(HEAD);
    const distanceOf = ({ node }: Hazard) => point.distance(node.toWorld(), head);
    const [nearest] = hazards.sort((a, b) => distanceOf(a) - distanceOf(b));
    calf.node.get(Gaze)!.target = this.penTip ?? (nearest?.node ?? this.lurker)?.toWorld() ?? null;
    const isClose = hazards.some(each => each.isThreat && distanceOf(each) < DUCKING_DISTANCE);
    const mood = isClose ? 'duck' : this.calmFor > RELIEF ? 'tease' : 'scare';
    if (calf.current() !== mood) calf.set(0, mood, true);
  }

  /** What the calf watches while there is no hazard yet. */
  protected get lurker(): Node | null {
    return null;
  }
}
