import { bus } from '../device/bus';
import { onReset } from '../reset';
import type { Component } from './component';
import { callStep, faults, whereIs } from './faults';
import type { Node } from './node';

export interface ComponentLife {
  enabled: boolean;
  loaded: boolean;
  /** True while the component is enabled on a live node. */
  running: boolean;
  started: boolean;
  valid: boolean;
  /** The names of the fields that its description set. */
  described: readonly string[];
}
export interface NodeLife {
  active: boolean;
  /** True while the node is in the scene, active or not. */
  inScene: boolean;
  /** It and all its ancestors are active; its components have loaded. */
  awake: boolean;
  valid: boolean;
  paused: boolean;
  /** True while it or a node above it is paused. */
  waits: boolean;
}

let toStart: Component[] = [];
let started: Component[] = [];
let doomedNodes: Node[] = [];
let doomedComponents: Component[] = [];
let takenOut: Node[] = [];

function load(component: Component) {
  if (component.life.loaded || !component.life.valid) return;
  component.life.loaded = true;
  callStep(component, 'onLoad');
}

function enable(component: Component) {
  const { life, node } = component;
  if (life.running || !life.enabled || !life.valid || !node.isLive) return;
  life.running = true;
  callStep(component, 'onEnable');
  if (!life.started) toStart.push(component);
}

function disable(component: Component) {
  if (!component.life.running) return;
  component.life.running = false;
  callStep(component, 'onDisable');
}

function loadAll(node: Node) {
  // nodes that a load step adds have already loaded when this walk reaches them
  if (node.life.awake || !node.life.active || !node.life.valid) return;
  node.life.awake = true;
  for (const component of [...node.components]) load(component);
  for (const child of [...node.children]) if (node.life.awake && child.parent === node) loadAll(child);
}

function enableAll(node: Node) {
  if (!node.life.awake) return;
  for (const component of [...node.components]) enable(component);
  for (const child of [...node.children]) enableAll(child);
}

/** Runs all load steps of a subtree, then all its enable steps. */
export function wake(node: Node) {
  loadAll(node);
  enableAll(node);
}

export function sleep(node: Node) {
  if (!node.life.awake) return;
  node.life.awake = false;
  for (const component of [...node.components]) disable(component);
  for (const child of [...node.children]) sleep(child);
}

function setInScene(node: Node, inScene: boolean) {
  if (node.life.inScene === inScene) return;
  node.life.inScene = inScene;
  for (const child of node.children) setInScene(child, inScene);
}

/** Works out who waits after a node was paused, resumed or moved. */
export function settlePause(node: Node) {
  const waits = node.life.paused || (node.parent?.life.waits ?? false);
  if (waits === node.life.waits) return;
  node.life.waits = waits;
  for (const child of node.children) settlePause(child);
}

/** Called when a node gets a parent. Moving within the scene runs no lifecycle step. */
export function settleUnder(parent: Node, child: Node) {
  settlePause(child);
  setInScene(child, parent.life.inScene);
  if (parent.isLive && child.life.active) wake(child);
  else if (!parent.life.awake || !child.life.active) sleep(child);
}

/** Called when a node is detached. Its steps wait for the frame's end, and don't run if it is put back before. */
export function settleOut(node: Node) {
  setInScene(node, false);
  if (node.life.awake) takenOut.push(node);
}

export function loadComponent(component: Component) {
  if (!component.node.isLive) return;
  load(component);
  enable(component);
}

export function switchComponent(component: Component, on: boolean) {
  if (on !== component.life.enabled && component.node) component.node.changes++;
  component.life.enabled = on;
  if (!on) disable(component);
  else if (component.life.loaded) enable(component);
}

function invalidate(node: Node) {
  node.life.valid = false;
  for (const component of node.components) component.life.valid = false;
  for (const child of node.children) invalidate(child);
}

export function destroyNode(node: Node) {
  if (!node.life.valid) return;
  invalidate(node);
  doomedNodes.push(node);
}

export function destroyComponent(component: Component) {
  if (!component.life.valid) return;
  component.life.valid = false;
  if (component.node) doomedComponents.push(component);
  else bus.offTarget(component);
}

function bury(component: Component) {
  disable(component);
  if (component.life.loaded) callStep(component, 'onDestroy');
  bus.offTarget(component);
}

function buryAll(node: Node) {
  for (const component of node.components) bury(component);
  for (const child of node.children) buryAll(child);
}

/** Whether time passes for a node. A detached node waits as a paused one does. */
export const hasTime = ({ life }: Node) => life.inScene && !life.waits;

/** Whether a component is enabled on a live node, be that paused or not. */
export const isRunning = (component: Component) =>
  component.life.running && component.life.valid && component.node.isLive;

export function runStarts() {
  while (toStart.length) {
    const batch = toStart;
    toStart = [];
    for (const component of batch) {
      if (component.life.started || !isRunning(component)) continue;
      component.life.started = true;
      started.push(component);
      callStep(component, 'start');
    }
  }
}

export const startedCount = () => started.length;

/** Does by itself what `callStep` does: a step looked up by a variable name costs half of a busy frame. */
export function runUpdates(seconds: number) {
  const count = started.length;
  for (let i = 0; i < count; i++) {
    const component = started[i]!;
    if (!component.update || component.node.life.waits || !isRunning(component)) continue;
    try {
      component.update(seconds);
    } catch (error) {
      faults.report(error, `${whereIs(component)}.update`);
    }
  }
}

/** For a paused component no time passes, but it still follows the window and the finger. `first` leaves out who started earlier. */
export function runLateUpdates(seconds: number, first = 0) {
  const count = started.length;
  for (let i = first; i < count; i++) {
    const component = started[i]!;
    if (!component.lateUpdate || !isRunning(component)) continue;
    callStep(component, 'lateUpdate', component.node.life.waits ? 0 : seconds);
  }
}

/** Removes destroyed nodes and components; it loops because their last steps may destroy more. */
export function endFrame() {
  let buried = false;
  while (doomedNodes.length || doomedComponents.length || takenOut.length) {
    for (const node of takenOut.splice(0)) if (!node.life.inScene) sleep(node);
    for (const component of doomedComponents.splice(0)) {
      bury(component);
      component.node.removeComponent(component);
      buried = true;
    }
    for (const node of doomedNodes.splice(0)) {
      invalidate(node);
      sleep(node);
      buryAll(node);
      node.removeFromParent();
      buried = true;
    }
  }
  if (buried) started = started.filter(component => component.life.valid);
}

onReset(() => {
  toStart = [];
  started = [];
  doomedNodes = [];
  doomedComponents = [];
  takenOut = [];
});
