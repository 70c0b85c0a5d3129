import { Component } from '#engine';

/** What the player draws lines with. A level that has one shows the pencil sign by itself. */
export abstract class Pen extends Component {
  /** False once the player knows what the pencil sign tells. */
  get invites() {
    return true;
  }
}
