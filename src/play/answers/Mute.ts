import { Component } from '#engine';

/** For scenery and signs: touches look past its node and all inside it. What is larger than a figure is mute anyway. */
export class Mute extends Component {}
