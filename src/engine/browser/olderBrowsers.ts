interface List {
  readonly length: number;
  readonly [index: number]: unknown;
}

/** What the game calls and browsers from before 2022 lack, such as those of the last iPhones that end at iOS 15. */
const calls = {
  at(this: List, index: number) {
    return this[index < 0 ? this.length + index : index];
  },
  findLastIndex(this: unknown[], holds: (each: unknown, index: number) => unknown) {
    let index = this.length - 1;
    while (index >= 0 && !holds(this[index], index)) index--;
    return index;
  },
  findLast(this: unknown[], holds: (each: unknown, index: number) => unknown) {
    return this[this.findLastIndex(holds)];
  },
  toReversed(this: unknown[]) {
    return [...this].reverse();
  },
};

function add(on: object, name: string, value: unknown) {
  if (!(name in on)) Object.defineProperty(on, name, { value });
}

// an extension may have given arrays calls of its own, over which PixiJS would stumble in `for … in`
for (const name of Object.keys(Array.prototype)) Reflect.defineProperty(Array.prototype, name, { enumerable: false });
for (const [name, call] of Object.entries(calls)) add(Array.prototype, name, call);
add(String.prototype, 'at', calls.at);
add(Object, 'hasOwn', (of: object, name: string) => Object.getOwnPropertyDescriptor(of, name) !== undefined);
// with square corners
add(CanvasRenderingContext2D.prototype, 'roundRect', CanvasRenderingContext2D.prototype.rect);
