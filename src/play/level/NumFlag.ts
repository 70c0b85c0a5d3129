import { Component, type Label } from '#engine';

/** A badge with a number. */
export class NumFlag extends Component {
  lblNum!: Label;

  setNum(n: number) {
    this.lblNum.text = n;
  }
}
