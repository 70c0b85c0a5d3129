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
/** A request that got no answer; a network error and a time-out have ready state 4 and status 0. */
export class HttpFailure extends Error {
  constructor(
    readonly readyState: number,
    readonly status: number,
    /** Nothing came within the time limit. */
    readonly late = false,
  ) {
    super(`http: ready state ${readyState}, status ${status}`);
  }
}
export type HttpCarrier = (request: HttpRequest) => Promise<HttpAnswer>;

const LIMIT = 5000;
let carrier: HttpCarrier = async () => {
  throw new HttpFailure(4, 0);
};

export const http = {
  /** The page sends through the browser, a test gives the answers. */
  use(other: HttpCarrier) {
    carrier = other;
  },
  /** Answers with whatever status came; rejects with an `HttpFailure` when nothing came in time. */
  request(request: HttpRequest): Promise<HttpAnswer> {
    return new Promise((resolve, reject) => {
      const limit = clock.after(LIMIT, () => reject(new HttpFailure(4, 0, true)));
      carrier(request).then(
        answer => {
          limit.stop();
          resolve(answer);
        },
        error => {
          limit.stop();
          reject(error instanceof HttpFailure ? error : new HttpFailure(4, 0));
        },
      );
    });
  },
};
