import { audio, burst, type Node, pic, sound, tween } from '#engine';
import { clicks, onTap, popUp, squash } from '#gestures';
import { level, NumberedLevel } from '#level';
import { friend } from '#puppet';
import { bathroom, groundShadow, paint, painting, remark, speakUp, white, wood } from '#scenery';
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
  /** What the washer says to a touch on the washing water: it is right, but not one of the four answers. */
  praise!: Node;

  onLoad() {
    onTap(this, this.tub, () => {
      if (this.isEnd) return;
      squash(this.water, 0.12);
      speakUp(this.praise);
    });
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
const tub = painting('tub', { x: -130, y: -480, width: 300, height: 230, anchorY: 0 }, [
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
const complaint = remark('complaint', '那谁来洗我？', { x: -150, y: -252, width: 290, height: 84 }, 'above');
const praise = remark('praise', '真聪明！点上面的它！', { x: -115, y: -250, width: 280, height: 92 }, 'right');

export default level(
  vantu_kel_level323,
  '什么东西越洗越脏？',
  { suds, tub, water: machines.find(({ name }) => name === 'water')!, complaint, praise },
  bathroom({ variant: 1, bare: true, tone: 'blue', horizon: -130 }),
  groundShadow(0, -190, 720),
  ...machines,
  groundShadow(-130, -480, 300),
  suds,
  tub,
  washer,
  complaint,
  praise,
);

export const solve = [tap('water')];
export const wrong = [tap('socks')];
