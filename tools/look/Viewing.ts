import {
  clock,
  MemoryPlace,
  type Node,
  resetEngine,
  resources,
  runFrame,
  SteppedClock,
  screen,
  seed,
  stage,
  storage,
} from '../../src/engine';
import { draw, picturesLoaded } from '../../src/engine/browser';
import { Hands, LOSSES, recordEvents, showsWrongMark, WINS } from '../../src/play/solving';
import { newPaper, RULER_WIDTH, type Shot } from './sheets';

/** What the player notices of an event. */
const NEWS: Record<string, string> = {
  game_success1: 'WON',
  game_success2: 'WON',
  onRestartBtn: 'restarted',
  'story-lost': 'bad ending',
  'level-lost': 'lost',
  'wrong mark': 'wrong mark',
};

const channel = new MessageChannel();
/** Lets all promises settle, without the least delay of a timer. */
const settled = () =>
  new Promise(done => {
    channel.port1.onmessage = done;
    channel.port2.postMessage(0);
  });

/** One scene from its start, on a clock that runs as fast as it can. Nothing is drawn but the pictures that are kept. */
export class Viewing extends Hands {
  readonly events: string[];
  /** Frames between two pictures of a film; 0 for none. */
  filmEvery = 0;
  private readonly clock = new SteppedClock(Date.UTC(2026, 0, 15, 4));
  private filmed = 0;
  private told = 0;
  private isMarked = false;

  constructor(
    private readonly name: string,
    randomSeed: number,
    readonly subject: () => Node | undefined,
    private readonly shots: Shot[],
  ) {
    super();
    resetEngine();
    seed(randomSeed);
    clock.use(this.clock);
    storage.use(new MemoryPlace());
    this.events = recordEvents([...WINS, ...LOSSES]);
  }

  get isTouching() {
    return this.held.size > 0;
  }

  async frame() {
    this.clock.advance(1000 / 60);
    runFrame();
    await settled();
    await resources.idle();
    const subject = this.subject();
    const isMarked = !!subject && showsWrongMark(subject);
    if (isMarked && !this.isMarked) this.events.push('wrong mark');
    this.isMarked = isMarked;
    if (this.filmEvery && ++this.filmed % this.filmEvery === 0) await this.shoot(`${(this.filmed / 60).toFixed(1)} s`);
    await this.afterFrame?.();
  }
  afterFrame?: () => Promise<void>;

  /** Waits until the condition holds, for `seconds` at most, and returns whether it does. */
  async until(holds: () => unknown, seconds: number) {
    for (let i = 0; i < seconds * 60 && !holds(); i++) await this.frame();
    return !!holds();
  }

  /** What has happened since the last call, in words. */
  news() {
    const fresh = this.events.slice(this.told).map(event => NEWS[event]);
    this.told = this.events.length;
    return [...new Set(fresh)].join(', ');
  }

  async shoot(moment = '') {
    await picturesLoaded();
    draw();
    // a drawing may ask for pictures that only the next one can show
    if ((await Promise.race([picturesLoaded(), Promise.resolve('late')])) === 'late') {
      await picturesLoaded();
      draw();
    }
    const canvas = document.querySelector('canvas')!;
    const paper = newPaper(canvas.width, canvas.height);
    paper.drawImage(canvas, 0, 0);
    const { width, height } = screen.visible;
    const scale = RULER_WIDTH / width;
    this.shots.push({
      title: [this.name, moment].filter(Boolean).join(', '),
      image: paper.canvas,
      fingers: [...this.held.values()].map(({ x, y }) => ({ x: x * scale, y: (height - y) * scale })),
    });
  }

  protected level() {
    return this.subject() ?? stage.canvas!;
  }
  async wait(seconds: number) {
    for (let i = Math.max(1, Math.round(seconds * 60)); i > 0; i--) await this.frame();
  }
  heard(event: string) {
    return this.events.includes(event);
  }
}
