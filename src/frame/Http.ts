/*
 * Sends GET and POST requests through the engine's `http` and hands back parsed JSON, or raw bytes
 * for a download. Each request joins its url with an encoded query and goes through `send`, where
 * a status outside 2xx and a thrown error end in the same kind of rejection. Callers receive only
 * a short text from it, so details such as `late` can be logged only in the `complain` callback,
 * which runs first.
 */
import { HttpFailure, type HttpRequest, http } from '../engine';

type Params = Record<string, unknown>;

function headersFor(token?: string): Record<string, string> {
  // Without a token the spread adds nothing, so the Authorization key is absent rather than
  // undefined.
  return { 'Content-Type': 'application/json', ...(token && { Authorization: token }) };
}

/** Resolves with the answer when its status is 2xx; otherwise rejects with a text such as "4: 404". */
async function send(request: HttpRequest, complain?: (failure: HttpFailure) => void) {
  let failure: HttpFailure;
  try {
    const answer = await http.request(request);
    if (answer.status >= 200 && answer.status < 300) return answer;
    // Stored rather than thrown, so a bad status such as 404 leaves the `try` and meets caught
    // errors at the shared exit below.
    failure = new HttpFailure(answer.status);
  } catch (error) {
    failure = error as HttpFailure;
  }
  complain?.(failure);
  return Promise.reject(`${failure.readyState}: ${failure.status}`);
}

/** Requests that answer with JSON or bytes; each gives up after five seconds. */
export class Http {
  static async get(url: string, params?: Params, token?: string): Promise<unknown> {
    const address = url + Http.paramFormat2UrlStr(params);
    console.log(`%c[Http] --> Get: ${url} \n params: ${JSON.stringify(params ?? {})}`, 'color:#1C00CF');
    const { text } = await send({ method: 'GET', address, headers: headersFor(token) }, failure => {
      const state = `(readyState：${failure.readyState})  status：${failure.status}`;
      console.log(`[Http] --> fail${state}`);
      if (failure.status === 0) console.log(`[Http] --> ${failure.late ? 'time out' : 'onerror'}${state}`);
    });
    console.log(`%c[Http] --> Respon: ${address}\nres (len: ${text.length}):${text}`, 'color:#C41616');
    // A 2xx answer that isn't valid JSON rejects here with the parser's SyntaxError, not with the
    // text that `send` produces.
    return JSON.parse(text);
  }

  static paramFormat2UrlStr(params?: Params) {
    const query = Http.paramJoint(params);
    // With no parameters the empty query is returned as it is, so the address gets no lone "?"; {
    // a: 1, b: 'x y' } gives "?a=1&b=x%20y".
    return query && `?${query}`;
  }

  static paramJoint(params?: Params) {
    return Object.entries(params ?? {})
      .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(`${value}`)}`)
      .join('&');
  }

  // ---- fixed names; the game itself never calls them

  static async post(url: string, params?: Params, body?: unknown, token?: string): Promise<unknown> {
    const address = url + Http.paramFormat2UrlStr(params);
    // Objects, and null too, become JSON; a string goes out unquoted and 5 becomes "5"; undefined
    // means no body at all.
    const content = typeof body === 'object' ? JSON.stringify(body) : body === undefined ? undefined : `${body}`;
    console.log(`[Http] --> send:\nurl: ${address} \n body: ${content}`);
    const { text } = await send({ method: 'POST', address, headers: headersFor(token), body: content }, failure =>
      console.log(`[Http] --> post fail(readyState：${failure.readyState}) status：${failure.status}`),
    );
    try {
      const answer: unknown = JSON.parse(text);
      console.log(`[Http] --> post suc!\nurl: ${address}\n res:${text}`);
      return answer;
    } catch (error) {
      console.log(`[Http] --> post fail! ${error}`);
      throw error;
    }
  }

  static async download(url: string, params?: Params) {
    const answer = await send({ method: 'GET', address: url + Http.paramFormat2UrlStr(params), bytes: true });
    return answer.bytes ?? new Uint8Array();
  }
}
