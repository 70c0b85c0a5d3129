import { audio, burst, type Node, pic, sound, tween } from '#engine';
import { clicks, listen, popUp, squash } from '#gestures';
import { level, NumberedLevel } from '#level';
import { friend } from '#puppet';
import { bathroom, groundShadow, paint, painting, remark, white, wood } from '#scenery';
import { tap } from '#solving';
import { MUD, muddy, washingMachines } from './launderette';

const WATER = 2;
/** Each of the others belongs in a riddle of its own. */
const riddles: Partial<Record<string, string>> = {
  socks: '我们越洗越少！',
  towel: '我越擦越湿。',
  soap: '我越洗越小。',
};

/** A riddle with four pictures: it is the water that gets dirtier the more it washes. */
export class vantu_kel_level323 extends NumberedLevel {
  suds!: Node;
  tub!: Node;
  water!: Node;
  complaint!: Node;

  onLoad() {
    // who thinks of the washing water isn't far off
    listen(this, this.tub, { start: () => this.isEnd || squash(this.water, 0.12) });
  }

  onBtn({ node: card }: { node: Node }, answer: number | string) {
    if (this.isEnd) return;
    // the mark and its words hang on the card and reach over its neighbours
    card.index = Number.POSITIVE_INFINITY;
    if (Number(answer) !== WATER) return this.playWrongAction(card, undefined, { why: riddles[card.name] });
    this.decideWin();
    muddy(card);
    tween(this.suds).to(0.4, { color: MUD });
    audio.effect(sound('splash'));
    burst(this.node, 'water', this.suds.position, { startColor: '#A9773F', endColor: '#A9773F00' });
    this.after(0.4, () => popUp(this.complaint));
    this.playRightAction(card, { x: 120, y: -100 }, 1.5);
  }
}

const { block, disc, dome, line, outlined, polygon, row } = paint;
const suds = painting('suds', { x: -130, y: -362 }, [
  outlined(dome(0, 0, 250, 34, '#DDF3FB')),
  outlined(disc(-84, 26, 44, white), disc(-50, 38, 54, white), disc(70, 32, 46, white), disc(30, 84, 24, white)),
]);
const tub = painting('tub', { x: -130, y: -480 }, [
  outlined(polygon(wood, -112, 0, 112, 0, 134, 112, -134, 112)),
  row(4, 52, x => line('#C99B66', 4, x * 0.9, 6, x * 1.05, 104)),
  outlined(block(0, 100, 290, 26, '#C98F5A', 12)),
]);
const washer = friend(
  'washer',
  { animal: 'raccoon', wears: 'apron', holds: pic('soap'), feels: 'think', looks: 'left', reacts: true },
  { x: 190, y: -494, size: 285 },
);
const machines = washingMachines(name => [
  clicks(vantu_kel_level323, 'onBtn', { text: name === 'water' ? '2' : '1', grow: 1.05 }),
]);
const complaint = remark('complaint', '那谁来洗我？', { x: 165, y: -20, width: 320, height: 100, zIndex: 1 }, 'left');

export default level(
  vantu_kel_level323,
  '什么东西越洗越脏？',
  { suds, tub, water: machines.find(({ name }) => name === 'water')!, complaint },
  bathroom({ variant: 1, bare: true, tone: 'blue', horizon: -130 }),
  groundShadow(0, -190, 720),
  ...machines,
  groundShadow(-130, -480, 300),
  suds,
  tub,
  washer,
  complaint,
);

export const solve = [tap('water')];
export const wrong = [tap('socks')];
