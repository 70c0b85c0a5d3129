import { type Node, type NodeSpec, shape } from '#engine';
import { beckoning, sun } from '#scenery';
import { EventSystem } from '../../frame/EventSystem';
import type { GuideButton } from './chains';

/** The button with a ring that pulses around it while the tutorial points there. Most buttons are fully round. */
export function withGuideRing(button: NodeSpec, corners = button.props.height ?? 0): NodeSpec {
  const { width = 0, height = 0 } = button.props;
  const place = { width: width + 40, height: height + 50, y: -5, active: false };
  const ring = shape('tp', place, { line: sun, lineWidth: 10, radius: corners + 20 }, beckoning());
  return { ...button, children: [ring, ...button.children] };
}

export function registerGuide(id: GuideButton, node: Node) {
  EventSystem.emit('reg-guide', { id, node });
}
