/** Reads the command line by taking out what is asked for. Level IDs begin with a dash, which the usual readers refuse. */
export function commandLine() {
  const words = process.argv.slice(2);
  /** @param {string} name @param {number} count */
  const take = (name, count) => (words.includes(name) ? words.splice(words.indexOf(name), count) : []);
  return {
    /** The arguments that no option has taken. */
    words,
    flag: (/** @type {string} */ name) => take(name, 1).length > 0,
    option: (/** @type {string} */ name) => take(name, 2)[1],
  };
}
