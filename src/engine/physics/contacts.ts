import { Manifold, type Contact as Touch, type World } from 'planck';
import type { Component } from '../tree/component';
import { guarded, whereIs } from '../tree/faults';
import { type Point, point } from '../tree/geometry';
import { isRunning } from '../tree/life';
import type { Collider } from './collider';
import { METRE, toPixels } from './units';

/** Where two colliders touch, as one of them sees it. */
export class Contact {
  /** For `onPreSolve` only: how fast the surface carries what touches it, in px/s. */
  tangentSpeed = 0;
  /** For `onPreSolve` only: false lets the two pass through each other in this step. */
  enabled = true;

  constructor(
    /** In the world. */
    readonly points: readonly Point[],
    /** Of length 1, from the own collider to the other one. */
    readonly normal: Point,
  ) {}

  fromOther(): Contact {
    const { points, normal, tangentSpeed, enabled } = this;
    return Object.assign(new Contact(points, point.times(normal, -1)), { tangentSpeed, enabled });
  }
}

/** The callbacks that a component on a body's node may have. The body must be set to report. */
export interface ContactListener {
  onBeginContact?(contact: Contact, own: Collider, other: Collider): void;
  onEndContact?(contact: Contact, own: Collider, other: Collider): void;
  /** Called inside the step as long as the two touch; it may only write to the contact. */
  onPreSolve?(contact: Contact, own: Collider, other: Collider): void;
}
type Hook = keyof ContactListener;

/** Two colliders that touch, with however many pieces. */
interface Meeting {
  readonly own: Collider;
  readonly other: Collider;
  readonly contact: Contact;
  pieces: number;
  told: boolean;
}

let meetings = new Map<Collider, Map<Collider, Meeting>>();
let notices: { hook: 'onBeginContact' | 'onEndContact'; meeting: Meeting }[] = [];

const meetingOf = (a: Collider, b: Collider) => meetings.get(a)?.get(b);

function keep(meeting: Meeting) {
  const link = (a: Collider, b: Collider) => meetings.set(a, (meetings.get(a) ?? new Map()).set(b, meeting));
  link(meeting.own, meeting.other);
  link(meeting.other, meeting.own);
}

function forget({ own, other }: Meeting) {
  meetings.get(own)?.delete(other);
  meetings.get(other)?.delete(own);
}

const ownOf = (touch: Touch) => touch.getFixtureA().getUserData() as Collider;
const otherOf = (touch: Touch) => touch.getFixtureB().getUserData() as Collider;
const isHeard = (touch: Touch) => ownOf(touch).body?.reports || otherOf(touch).body?.reports;

/** Sensors have no contact points until they are asked for. */
function contactAt(touch: Touch): Contact {
  const a = touch.getFixtureA();
  const b = touch.getFixtureB();
  const placeA = a.getBody().getTransform();
  const placeB = b.getBody().getTransform();
  let manifold = touch.getManifold();
  if (!manifold.pointCount) touch.evaluate((manifold = new Manifold()), placeA, placeB);
  // a sensor's overlap is found with a margin, within which there may be no point yet
  if (!manifold.pointCount) return new Contact([], { x: 0, y: 1 });
  const world = manifold.getWorldManifold(null, placeA, a.getShape().getRadius(), placeB, b.getShape().getRadius());
  const points = world.points.slice(0, manifold.pointCount).map(toPixels);
  return new Contact(points, { x: world.normal.x, y: world.normal.y });
}

function begin(touch: Touch) {
  const own = ownOf(touch);
  const other = otherOf(touch);
  let meeting = meetingOf(own, other);
  if (!meeting && !isHeard(touch)) return;
  if (!meeting) keep((meeting = { own, other, contact: contactAt(touch), pieces: 0, told: false }));
  if (!meeting.pieces++) notices.push({ hook: 'onBeginContact', meeting });
}

function end(touch: Touch) {
  const meeting = meetingOf(ownOf(touch), otherOf(touch));
  if (meeting && !--meeting.pieces) notices.push({ hook: 'onEndContact', meeting });
}

/** Calls all components on the own collider's node; returns whether any has the callback. */
function tell(hook: Hook, contact: Contact, own: Collider, other: Collider): boolean {
  if (!own.body?.reports) return false;
  let heard = false;
  for (const component of [...own.node.components] as (Component & ContactListener)[]) {
    if (!component[hook] || !component.isValid) continue;
    heard = true;
    guarded(
      () => `${whereIs(component)}.${hook}`,
      () => component[hook]?.(contact, own, other),
    );
  }
  return heard;
}

function preSolve(touch: Touch) {
  if (!isHeard(touch)) return;
  const own = ownOf(touch);
  const other = otherOf(touch);
  const contact = contactAt(touch);
  const heard = tell('onPreSolve', contact, own, other);
  const turned = contact.fromOther();
  if (!tell('onPreSolve', turned, other, own) && !heard) return;
  touch.setTangentSpeed(turned.tangentSpeed / METRE);
  touch.setEnabled(turned.enabled);
  // a belt that starts later must still carry what has come to rest on it
  for (const fixture of [touch.getFixtureA(), touch.getFixtureB()]) fixture.getBody().setAwake(true);
}

export function listenTo(world: World) {
  world.on('begin-contact', begin);
  world.on('end-contact', end);
  world.on('pre-solve', preSolve);
}

/** A collider has left the world: its contacts end after the next step, and a later touch begins a new one. */
export function partFromAll(collider: Collider) {
  for (const meeting of meetings.get(collider)?.values() ?? []) forget(meeting);
  meetings.delete(collider);
}

function deliver({ hook, meeting }: (typeof notices)[number]) {
  const { own, other, contact } = meeting;
  if (hook === 'onBeginContact') {
    // only its pieces have changed, or one of the two has gone since
    if (meeting.told || meetingOf(own, other) !== meeting || !isRunning(own) || !isRunning(other)) return;
  } else {
    if (meeting.pieces) return;
    if (meetingOf(own, other) === meeting) forget(meeting);
    if (!meeting.told) return;
  }
  meeting.told = hook === 'onBeginContact';
  tell(hook, contact, own, other);
  tell(hook, contact.fromOther(), other, own);
}

/** Reports contacts after a step. Contacts that the handlers cause are reported after the next one. */
export function tellNotices() {
  const batch = notices;
  notices = [];
  for (const notice of batch) deliver(notice);
}

export function forgetContacts() {
  meetings = new Map();
  notices = [];
}
