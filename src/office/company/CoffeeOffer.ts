/*
 * Shows a timed coffee offer and grants double income once its video has paid off. The event
 * show-buff starts the countdown in the economy and slides the bubble in; order-end, or a finished
 * video, slides it out. The economy holds the remaining time, and this view only draws it.
 */
import { Label, node, type Place, ProgressBar, part, partOf, picture, shape, tween } from '#engine';
import { bubbleTail, coral, fillBar, ink, white } from '#scenery';
import { typewriterDialogue } from '#talk';
import { type ClickEntry, View } from '../../frame/view/MVCS';
import { click } from '../../screens/parts/click';
import { economy } from '../economy/IdleGameCtrl';
import { typedText } from '../parts/typedText';
import { forVideo } from '../parts/video';
import { sized, videoPill } from '../parts/widgets';

/** Seconds for which a coffee is on offer, and for which one works. */
const ON_OFFER = 30;
const WORKS = 300;
/** How far it slides out to the left. */
const AWAY = 520;

/** Slides in now and then, and sells double income for a video. */
export class CoffeeOffer extends View {
  private isShowEventDialog = false;

  clickHandlers(): ClickEntry[] {
    return [[this.dict.btnGameEvent, this.onBtnGameEventClick]];
  }

  registerEventListener() {
    this.on('show-buff', this.showDialog, this);
    this.on('order-end', this.hideOrderDialog, this);
  }

  update() {
    // The count starts at ON_OFFER, so 30 gives a full bar and 15 gives 0.5.
    this.dict.btnGameEventProg!.get(ProgressBar)!.progress = economy().getOrderCount() / ON_OFFER;
  }

  private showDialog() {
    const order = this.dict.order!;
    economy().setOrderCount(ON_OFFER);
    this.isShowEventDialog = order.active = true;
    // A slide-out may still be running from the last offer. Left alone, it would pull against the
    // new slide and its final hide would make the fresh offer vanish.
    order.stopTweens();
    order.x = -AWAY;
    tween(order).to(0.5, { x: 0 });
    this.dict.ImgBubble!.get(typewriterDialogue)!.setText('老板，咖啡能加快工作速度，需要么？');
    this.emit('gamelog', 'Buffreward1_appear');
  }

  private hideOrderDialog() {
    const order = this.dict.order!;
    // Cleared before the slide begins, so a tap on the button while it is leaving starts no video.
    this.isShowEventDialog = false;
    order.stopTweens();
    tween(order).to(0.5, { x: -AWAY }).hide();
  }

  private onBtnGameEventClick() {
    click();
    if (!this.isShowEventDialog) return;
    forVideo('Buffreward1_%s', () => {
      // The reward is granted even if this view is gone by the time the video ends; only the
      // slide-out needs a live view.
      economy().addDoubleTime(WORKS);
      if (this.isValid) this.hideOrderDialog();
    });
  }
}

const words = typedText({ width: 296, height: 130 }, 30);

/**
 * The place belongs to the outer node and the slide to the inner one, so x = 0 in the tween is the
 * resting position wherever the offer is put.
 */
export const coffeeOffer = (place: Place) =>
  node(
    'offer',
    place,
    part(CoffeeOffer),
    shape(
      'order',
      { width: 340, height: 304, active: false },
      { fill: white, line: ink, radius: 40 },
      bubbleTail('_tail', { x: 166, y: 20, angle: 90 }, 0),
      picture('_cup', 'hot-beverage', sized(96, { x: 178, y: -84 })),
      node('ImgBubble', { y: 64 }, part(typewriterDialogue, { label: partOf(words, Label) }), words),
      videoPill('btnGameEvent', '来一杯', { x: -14, y: -52, width: 270, height: 84 }),
      fillBar('btnGameEventProg', { x: -14, y: -124, width: 250, height: 34 }, { fill: coral }),
    ),
  );
