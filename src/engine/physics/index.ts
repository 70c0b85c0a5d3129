// Kept out of the engine's own index: only the levels that import this folder load the solver.
export { Body, type BodyKind } from './body';
export { Collider } from './collider';
export { Contact, type ContactListener } from './contacts';
export { Hinge } from './hinge';
export { castRay, type RayHit } from './ray';
export { BoxCollider, CircleCollider, PolygonCollider } from './shapes';
export { StrokeCollider } from './stroke';
export { holdGravity, holdPhysicsOn, physics } from './world';
