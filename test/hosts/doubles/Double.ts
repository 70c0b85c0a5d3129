// The doubles import nothing at run time from outside this folder, so that a page can be given them too.

type Handler = (notice?: unknown) => unknown;
export type Call = [name: string, ...args: unknown[]];
export interface Answers {
  success?(answer?: unknown): void;
  fail?(error?: unknown): void;
}

export type VideoEnd = 'whole' | 'cut short' | 'failed';

const SYSTEM = { windowWidth: 400, windowHeight: 700, screenWidth: 420, screenHeight: 800 };

/** A host object that records its calls and has events for a test to fire. */
export class Thing {
  readonly calls: Call[] = [];
  /** The object that the game sees. A test may delete from it. */
  readonly api: Record<string, unknown> = {};
  private readonly handlers = new Map<string, Handler[]>();

  /** Adds a method whose calls are recorded without their callbacks. */
  protected offer<A extends unknown[]>(name: string, answer?: (...args: A) => unknown) {
    this.api[name] = (...args: A) => {
      this.calls.push([name, ...JSON.parse(JSON.stringify(args))]);
      return answer?.(...args);
    };
  }

  protected offerNotices(...names: string[]) {
    for (const name of names) {
      const set = (handlers: Handler[]) => void this.handlers.set(name, handlers);
      this.api[`on${name}`] = (handler: Handler) => set([...this.listeners(name), handler]);
      this.api[`off${name}`] = (handler: Handler) => set(this.listeners(name).filter(other => other !== handler));
    }
  }

  listeners(notice: string) {
    return this.handlers.get(notice) ?? [];
  }

  /** Fires an event and returns the handlers' results. */
  fire(notice: string, argument?: unknown) {
    return this.listeners(notice).map(handler => handler(argument));
  }

  /** The arguments of each call of that name. */
  callsOf(name: string) {
    return this.calls.filter(([called]) => called === name).map(([, ...args]) => args);
  }
}

/** A banner, video, interstitial or native ad. */
export class AdDouble extends Thing {
  isShown = false;
  readonly style: Record<string, number>;

  constructor(
    readonly kind: string,
    readonly options: { style?: Record<string, number> },
    host: Pick<Runtime, 'failing' | 'isTerse'>,
  ) {
    super();
    this.api.style = this.style = { ...options.style };
    this.offerNotices('Load', 'Show', 'Resize', 'Close', 'Error');
    const attempt = (name: string, act = () => {}) =>
      this.offer(name, () => {
        const isFailing = host.failing.has(name);
        if (!isFailing) act();
        if (!host.isTerse) return isFailing ? Promise.reject({ errCode: 1 }) : Promise.resolve();
      });
    attempt('load');
    attempt('show', () => void (this.isShown = true));
    for (const name of ['hide', 'destroy']) this.offer(name, () => void (this.isShown = false));
    for (const name of ['reportAdShow', 'reportAdClick']) this.offer(name);
  }
}

/** A host as the tests see it. */
export abstract class Double extends Thing {
  /** What it puts on the global object. */
  abstract readonly globals: Record<string, unknown>;
  /** The calls that fail, of the host and of its ads. */
  readonly failing = new Set<string>();

  /** Lets the video that the game has asked for begin. */
  startVideo() {}
  abstract endVideo(how: VideoEnd): void;
}

/** A mini-game or quick-game runtime. */
export abstract class Runtime extends Double {
  readonly globals: Record<string, unknown>;
  readonly ads: AdDouble[] = [];
  /** The answers to calls with `success` and `fail`, by method name. */
  readonly answers: Record<string, unknown> = {};
  readonly system = { ...SYSTEM };
  /** Its ads return no promises: only their notices tell how a call went. */
  isTerse = false;

  constructor(global: string) {
    super();
    this.globals = { [global]: this.api };
    this.api.getSystemInfoSync = () => this.system;
  }

  protected offerAnswer(name: string, answer?: unknown) {
    this.answers[name] = answer;
    this.offer(name, ({ success, fail }: Answers) =>
      this.failing.has(name) ? fail?.({ errMsg: name }) : success?.(this.answers[name]),
    );
  }

  /** "BannerAd" offers `createBannerAd`. */
  protected offerAds(...kinds: string[]) {
    for (const kind of kinds) {
      this.offer(`create${kind}`, (options: object) => {
        this.ads.push(new AdDouble(kind, options, this));
        return this.last(kind).api;
      });
    }
  }

  all(kind: string) {
    return this.ads.filter(ad => ad.kind === kind);
  }

  last(kind: string) {
    return this.all(kind).at(-1)!;
  }

  /** Closes the video on the screen; only a video that was shown can be watched. */
  protected closeVideo(isEnded: boolean) {
    const video = this.all('RewardedVideoAd').findLast(ad => ad.isShown);
    if (!video) throw new Error('no video is on the screen');
    video.isShown = false;
    video.fire('Close', { isEnded });
  }
}
