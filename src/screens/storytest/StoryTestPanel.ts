/*
 * Builds a small panel that steers a running story through events, without holding a reference to
 * it. The buttons name methods of the panel class; these change its own speed step or play flag,
 * update a label and emit the new value. Only the story's time comes back, through 'story-time'.
 * Speed and play state are never read from the story, so the labels tell what the panel sent last.
 */
import { Button, call, EditBox, Label, label, type NodeSpec, needs, node, Prefab, part, shape } from '#engine';
import { EventSystem } from '../../frame/EventSystem';
import { cream, ink, white } from '../../play/scenery/palette';

const SPEEDS = [0.5, 1, 1.5, 2, 4, 8];

/** Shows where a story is and steers it, for developers. It talks to whatever story is on screen. */
export class StoryTestPanel extends EventSystem {
  lblSpeed = needs(Label);
  lblTimeCount = needs(Label);
  lblPlay = needs(Label);
  timeBox = needs(EditBox);
  /**
   * Points at SPEEDS[1], which is 1, and so agrees with the label's first text. A slower speed
   * added at the front of the list would shift it.
   */
  private speedIndex = 1;
  private isPlay = true;

  override onLoad() {
    this.on('story-time', this.showTime, this);
  }

  showTime(seconds: number) {
    this.lblTimeCount.text = `当前时间: ${seconds.toFixed(2)}秒`;
  }

  onSpeedUp() {
    // Stops at the last step: at index 5, which is x8, a further tap sends 8 again.
    this.speedIndex = Math.min(SPEEDS.length - 1, this.speedIndex + 1);
    this.setAnimSpeed();
  }

  onSpeedDown() {
    this.speedIndex = Math.max(0, this.speedIndex - 1);
    this.setAnimSpeed();
  }

  setAnimSpeed() {
    const speed = SPEEDS[this.speedIndex]!;
    this.emit('story-speed-change', speed);
    this.lblSpeed.text = `速度: x${speed}`;
  }

  onJump() {
    const { text } = this.timeBox;
    // An empty box sends nothing. Text that does not start with a number gives NaN and so jumps to
    // 0, while '12.5s' jumps to 12.5.
    if (text) this.emit('story-time-jump', Number.parseFloat(text) || 0);
  }

  onPlay() {
    this.setIsPlay(!this.isPlay);
  }

  setIsPlay(plays: boolean) {
    this.isPlay = plays;
    this.lblPlay.text = plays ? '⏸️' : '🎵';
    // Carries the new state, so true means that the story plays on, despite the event's name.
    this.emit('story-play-stop', plays);
  }
}

const small = { size: 32 };
const time = label('time', '当前时间：0秒', { y: 105 }, small);
const speed = label('speed', '速度：x1', { y: 55 }, small);
const play = label('play', '⏸️', {}, small);
type Handler = 'onSpeedDown' | 'onSpeedUp' | 'onPlay' | 'onJump';
const button = (name: string, x: number, y: number, handler: Handler, words: NodeSpec) =>
  shape(
    name,
    { x, y, width: 110, height: 70 },
    { fill: white, line: ink, radius: 20 },
    part(Button, { calls: [call(StoryTestPanel, handler)], grow: 0.9 }),
    words,
  );
/**
 * Serves both as the child that is drawn and as the words of the EditBox, so both places need this
 * same spec.
 */
const written = label('written', '', {}, small);
const timeBox = shape(
  'timeBox',
  { x: -60, y: -105, width: 230, height: 70 },
  { fill: white, line: ink, radius: 12 },
  part(EditBox, { words: written, placeholder: '输入时间' }),
  written,
);

export const storyTestPanel = new Prefab(
  node(
    'StoryTestPanel',
    { y: -480 },
    part(StoryTestPanel, {
      lblSpeed: speed,
      lblTimeCount: time,
      lblPlay: play,
      timeBox,
    }),
    shape('ground', { width: 440, height: 310, opacity: 230 }, { fill: cream, line: ink, radius: 30 }),
    time,
    speed,
    button('btnDownSpeed', -130, -20, 'onSpeedDown', label('words', '⏪', {}, small)),
    button('btnPlay', 0, -20, 'onPlay', play),
    button('btnUpSpeed', 130, -20, 'onSpeedUp', label('words', '⏩', {}, small)),
    timeBox,
    button('btnJump', 130, -105, 'onJump', label('words', '跳转', {}, small)),
  ),
);
