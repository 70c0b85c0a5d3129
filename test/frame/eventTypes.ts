/** Never run: `npm run check` compiles it. What nobody must be able to send or hear is marked as an error. */
import { bus, type EventHandlers } from '../../src/engine';
import { EventSystem } from '../../src/frame/EventSystem';
import { Manager } from '../../src/frame/Manager';

const { UIAddKey, UITipsView, UIHome, UILevelMark } = Manager.Res.resPath;

class Listener extends EventSystem {
  override onLoad() {
    this.on('key-change', (change, now) => void (change + now), this);
    this.on('key-change', this.count, this);
    this.on(UITipsView, ({ level }) => this.count(level), this);
    for (const name of ['power-change', 'key-change'] as const) this.on(name, () => this.count(0), this);
    this.emit('gamelog', 'level_in');
    this.emit(UIHome);

    // @ts-expect-error a misspelt name
    this.on('key-chnage', this.count, this);
    // @ts-expect-error a handler that takes something else
    this.on('key-change', this.show, this);
    // @ts-expect-error the event carries nothing
    this.on('power-change', this.count, this);
    // @ts-expect-error a misspelt name
    this.off('key-chnage', this.count, this);
  }
  count(_change: number) {}
  show(_name: string) {}
}
new Listener();

EventSystem.emit('key-change', 50, 50, 0);
// @ts-expect-error a misspelt name
EventSystem.emit('key-chnage', 50, 50, 0);
// @ts-expect-error a wrong argument
EventSystem.emit('key-change', 'many', 50, 0);
// @ts-expect-error an argument is missing
EventSystem.emit('key-change', 50);
// @ts-expect-error one too many
bus.emit('power-change', 3);
// @ts-expect-error a misspelt name
bus.once('game_sucess1', () => {});

bus.emit(UIAddKey);
bus.emit(UITipsView, { level: 3 });
// @ts-expect-error the screen needs to know the level
bus.emit(UITipsView);
// @ts-expect-error the screen is opened with something else
bus.emit(UITipsView, 3);
// @ts-expect-error a prefab that isn't a screen
bus.emit(UILevelMark);

const handlers: EventHandlers = { 'game-next': () => {}, 'jump-level': (level: number) => void level };
bus.onAll(handlers);
// @ts-expect-error a misspelt name in a table
bus.onAll({ 'game-nxet': () => {} });
// @ts-expect-error a handler in a table that takes something else
bus.onAll({ 'jump-level': (name: string) => void name });
// @ts-expect-error any text is no event
bus.emit('power-change' as string);
