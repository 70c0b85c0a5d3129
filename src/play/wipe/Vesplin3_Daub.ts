import { Daub } from './Daub';

/** `Daub` under another fixed name. */
export class Vesplin3_Daub extends Daub {}
