/** The ids of the table "Sound" by name. `steps` and `running` loop until they are stopped. */
export const SOUNDS = {
  bubble: 1,
  steps: 2,
  running: 3,
  door: 4,
  cakeFlies: 5,
  rip: 6,
  sigh: 7,
  munching: 8,
  bath: 9,
  phone: 10,
  crowd: 11,
  bin: 12,
  scuffle: 13,
  music: 14,
  timeGoesBy: 15,
  bonk: 16,
  gasp: 17,
  clap: 18,
  knock: 19,
  alarmClock: 20,
  crash: 21,
  carDoorOpens: 22,
  carDoorShuts: 23,
} as const;

export type SoundName = keyof typeof SOUNDS;
