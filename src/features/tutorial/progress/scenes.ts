export enum SceneKind {
  Dialog = 1,
  Effect = 2,
  Camera = 3,
}

export enum SceneEffect {
  Intro = 1,
  Explosion = 2,
  /** Plays like `Explosion`, but leaves the city backdrop open. */
  ExplosionOverCity = 3,
  March = 4,
  Boat = 5,
}

export enum CameraTarget {
  GuardedArea = 1,
  Barracks = 2,
}

/** One step of the opening story. The `bi` fields are analytics ids. */
export interface StoryScene {
  id: number
  t: SceneKind
  /** Depends on the kind: a row of the table "dialog", a `SceneEffect` or a `CameraTarget`. */
  param: number
  /** -1 ends the story. */
  next: number
  open_bi?: number
  close_bi?: number
  open_bi2?: number
  close_bi2?: number
  bi?: number
  /** The intro's text id. */
  txt?: string
  /** 1 closes the explosion before this scene plays. */
  close_effect?: 1
}

/** Lines spoken outside the story come with an empty scene. */
export type SceneOfLine = Partial<StoryScene>

const { Dialog, Effect, Camera } = SceneKind
const BLAST_IDS = { open_bi: 6203, close_bi: 6204, open_bi2: 6205, close_bi2: 6206 }

/** Devices store these ids, so the gap at 5 stays. */
export const SCENES: readonly StoryScene[] = [
  { id: 1, t: Effect, param: SceneEffect.Intro, next: 2, open_bi: 6102, close_bi: 6103, txt: 'newguide_dec' },
  { id: 2, t: Dialog, param: 201, next: 3 },
  { id: 3, t: Dialog, param: 202, next: 4 },
  { id: 4, t: Effect, param: SceneEffect.Explosion, next: 6, ...BLAST_IDS },
  { id: 6, t: Dialog, param: 211, next: 7 },
  { id: 7, t: Dialog, param: 203, next: 8, close_effect: 1 },
  { id: 8, t: Effect, param: SceneEffect.March, next: 9, open_bi: 6302, close_bi: 6303 },
  { id: 9, t: Dialog, param: 204, next: 10 },
  { id: 10, t: Camera, param: CameraTarget.GuardedArea, next: 11, bi: 6305 },
  { id: 11, t: Effect, param: SceneEffect.Boat, next: 12, open_bi: 6306, close_bi: 6307 },
  { id: 12, t: Camera, param: CameraTarget.Barracks, next: 13, bi: 6308 },
  { id: 13, t: Dialog, param: 205, next: 14 },
  { id: 14, t: Dialog, param: 206, next: -1 },
]
