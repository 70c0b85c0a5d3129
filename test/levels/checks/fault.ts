import type { Exceptions } from '../../../src/play/solving';

/** What is wrong with a level, in words for its author, and the exception that would excuse it. */
export interface Fault {
  what: string;
  unless?: keyof Exceptions;
}
