export { Clip, type ClipEvent, clip, evenly, type Key, type Track, track } from './animate/clip';
export { ClipPlayer } from './animate/player';
export { Skeleton, skeletal } from './animate/skeleton';
export { always, type Motion, once, Skeletal, type SkeletalAnimation } from './animate/skeletonData';
export * from './animate/skeletonMoves';
export { bus, type EventHandler, type EventHandlers, type EventName, type Events } from './device/bus';
export { clock, SteppedClock } from './device/clock';
export { device } from './device/device';
export { HttpFailure, type HttpRequest, http } from './device/http';
export { notice } from './device/notice';
export { pick, random, randomInt, seed, shuffle } from './device/random';
export { MemoryPlace, storage } from './device/storage';
export { pictures } from './load/pictures';
export { isAddress, nameIn, type ResourceKind, type Resources, resources } from './load/resources';
export { keepTrying, type LoadTrouble, loading } from './load/retry';
export { overlap } from './overlap/detection';
export { OverlapBox, OverlapCircle, OverlapPolygon, OverlapShape } from './overlap/shapes';
export { burst, type Effect, particles } from './particles/effects';
export { Particles } from './particles/particles';
export { onReset, resetEngine } from './reset';
export { Camera, cameraOf, viewOf } from './show/camera';
export { Drawing } from './show/drawing';
export { jiggle } from './show/jiggle';
export { FONT, Label, label, labels, type Outline } from './show/label';
export { Mask } from './show/mask';
export { Picture, pic, pics, pictureNamed } from './show/picture';
export { RichText } from './show/richText';
export { type Gradient, Shape, shape } from './show/shape';
export { type Cut, cutOutline, picture, Sprite } from './show/sprite';
export { widthOf } from './show/text';
export { typeface } from './show/typeface';
export { audio, type SoundNote } from './sound/audio';
export { type PackedSound, rareSound, Sound, sound, sounds } from './sound/sound';
export * from './time/easings';
export { finishNewcomers, loop, runFrame } from './time/loop';
export { after, type Call, type Schedule } from './time/schedules';
export { FRAME, time } from './time/time';
export { stopTweensOf, Tween, tween } from './time/tween';
export { Button, InputBlocker } from './touch/button';
export type { Finger, Touch, TouchHandler } from './touch/handlers';
export { SticksOut, TouchWatcher } from './touch/touchable';
export { FINGER_STEP, fingers, takersAt, turnWheel } from './touch/touches';
export { type Color, colorOf, INK, mixColors, multiplyColors, rgba } from './tree/color';
export { type Class, Component } from './tree/component';
export { copy } from './tree/copy';
export { faults } from './tree/faults';
export {
  type Box,
  box,
  clamp,
  DEGREE,
  inPolygon,
  type Matrix,
  matrix,
  type Point,
  point,
  type Size,
} from './tree/geometry';
export { Node } from './tree/node';
export { NodePool } from './tree/pool';
export {
  Asset,
  call,
  type Fields,
  instantiate,
  type NodeSpec,
  needs,
  needsAll,
  nested,
  node,
  type PartSpec,
  type Place,
  Prefab,
  part,
  partOf,
} from './tree/scene';
export { DESIGN, screen } from './tree/screen';
export { stage } from './tree/stage';
export { ProgressBar } from './widgets/bar';
export { EditBox } from './widgets/edit';
export { Align, Layout } from './widgets/layout';
export { ScrollView } from './widgets/scroll';
