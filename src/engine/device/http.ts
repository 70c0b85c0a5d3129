import { clock } from './clock';

export interface HttpRequest {
  method: 'GET' | 'POST';
  address: string;
  headers?: Record<string, string>;
  body?: string;
  /** Asks for bytes in place of text. */
  bytes?: boolean;
}
export interface HttpAnswer {
  status: number;
  text: string;
  bytes?: Uint8Array;
}
/** A request without a good answer. When none came at all, its status is 0. */
export class HttpFailure extends Error {
  /** A finished request has this state in all browsers; the game's messages name it. */
  readonly readyState = 4;

  constructor(
    readonly status: number,
    /** Nothing came within the time limit. */
    readonly late = false,
  ) {
    super(`http: status ${status}`);
  }
}
export type HttpCarrier = (request: HttpRequest) => Promise<HttpAnswer>;

const LIMIT = 5000;
let carrier: HttpCarrier = async () => {
  throw new Error('no network');
};

export const http = {
  /** The page sends through the browser, a test gives the answers. */
  use(other: HttpCarrier) {
    carrier = other;
  },
  /** Answers with whatever status came; rejects with an `HttpFailure` when nothing came in time. */
  request(request: HttpRequest): Promise<HttpAnswer> {
    return new Promise((resolve, reject) => {
      const limit = clock.after(LIMIT, () => reject(new HttpFailure(0, true)));
      carrier(request).then(
        answer => {
          limit.stop();
          resolve(answer);
        },
        () => {
          limit.stop();
          reject(new HttpFailure(0));
        },
      );
    });
  },
};
