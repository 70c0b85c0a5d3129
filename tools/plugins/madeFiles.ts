import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { extname } from 'node:path';
import type { Connect } from 'vite';

const CACHE = 'node_modules/.cache/kestrin';
const types: Record<string, string> = { '.mp3': 'audio/mpeg', '.woff2': 'font/woff2' };

/** A generated file that is not checked in; its name holds a hash of its sources. */
export class MadeFile {
  readonly address: string;
  private making?: Promise<Buffer>;

  constructor(
    name: string,
    from: string,
    private readonly make: () => Promise<Uint8Array>,
  ) {
    const print = createHash('sha256').update(from).digest('hex').slice(0, 8);
    const end = extname(name);
    this.address = `${name.slice(0, -end.length)}-${print}${end}`;
  }

  /** Made once; later runs find it in the cache. */
  bytes() {
    this.making ??= this.fetch();
    return this.making;
  }

  private async fetch() {
    const place = `${CACHE}/${this.address.replaceAll('/', '-')}`;
    if (existsSync(place)) return readFileSync(place);
    const bytes = Buffer.from(await this.make());
    mkdirSync(CACHE, { recursive: true });
    // two runs may make the same file at once
    writeFileSync(`${place}.${process.pid}`, bytes);
    renameSync(`${place}.${process.pid}`, place);
    return bytes;
  }
}

/** Serves made files while developing; the build writes them out. */
export function serveMade(files: () => Iterable<MadeFile>): Connect.NextHandleFunction {
  return async (request, response, next) => {
    const path = request.url?.split('?')[0]?.slice(1);
    const file = [...files()].find(({ address }) => address === path);
    if (!file) return next();
    try {
      const bytes = await file.bytes();
      response.setHeader('Content-Type', types[extname(file.address)] ?? '');
      response.end(bytes);
    } catch (error) {
      next(error);
    }
  };
}
