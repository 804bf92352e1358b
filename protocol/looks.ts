import { type Described, describeRequests, id, int, request } from './core'

/** A look that the player has or had; each kind has its own key for the id. `endTime` is -1 for a permanent one. */
export type Owned<Key extends string> = Record<Key, number> & { endTime?: number }

/** Castle skins and march skins. Each record names the look in use and lists the owned ones. */
export interface Skins {
  useId?: number
  list?: Owned<'skinId'>[]
}
export interface Nameplates {
  userPlateId?: number
  nameplates?: Owned<'plateId'>[]
}
export interface HeadFrames {
  headframeId?: number
  headframe?: Owned<'headFrameId'>[]
}

/** 0 is the default look. */
const look = int.min(0)
/** 0 is success. */
type Worn = { ret: number }

export const requests = describeRequests({
  GET_MY_CASTLE_FACE: request().reply<Skins>(),
  USE_CASTLE_FACE: request({ skinId: look }).reply<Worn>(),
  GET_MY_ARMYLINE_FACE: request().reply<Skins>(),
  USE_ARMYLINE_FACE: request({ skinId: look }).reply<Worn>(),
  GET_MY_CASTLE_NAMEPLATE: request().reply<Nameplates>(),
  USE_CASTLE_NAMEPLATE: request({ plateId: look }).reply<Worn>(),
  GET_MY_HEADFRAMES: request().reply<HeadFrames>(),
  USE_MY_HEADFRAME: request({ headframeId: look }).reply<Worn>(),
  /** Makes a castle skin, and the march skin that it brings, from its patches. */
  PatchSynthesisSkin: request({ itemId: id }).reply<{ result: boolean }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_CASTLE_FACE_CHANGE: Skins
    PUSH_CASTLE_ARMYLINE_CHANGE: Skins
    PUSH_CASTLE_NAMEPLATE_CHANGE: Nameplates
    PUSH_HEADFRAMES_CHANGE: HeadFrames
  }
}
