import { Daub } from './Daub';

/** The wipe layer under the name that the levels of the spare table know it by. */
export class Vesplin3_Daub extends Daub {}
