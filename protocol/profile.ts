import { type Described, describeRequests, flag, int, request, text } from './core'

/** A look that the player owns; each kind has its own key for the id. */
export type Owned<Key extends string> = Record<Key, number> & { endTime?: number }

export const requests = describeRequests({
  /** The castle skins that the player owns, and the one in use. */
  GET_MY_CASTLE_FACE: request().reply<{ useId?: number; list?: Owned<'skinId'>[] }>(),
  /** The whole profile as a JSON text. */
  UpdatePlayerInfo: request({ playerInfo: text }),
  /** Asks for the platform's notices of one kind, or for no more of them. */
  NOTICE_REGIST: request({ subscribeType: int.min(0).max(9), subscribe: flag }),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_CASTLE_FACE_CHANGE: { useId?: number; list?: Owned<'skinId'>[] }
    PUSH_CASTLE_ARMYLINE_CHANGE: { useId?: number; list?: Owned<'skinId'>[] }
    PUSH_CASTLE_NAMEPLATE_CHANGE: { userPlateId?: number; nameplates?: Owned<'plateId'>[] }
    PUSH_HEADFRAMES_CHANGE: { headframeId?: number; headframe?: Owned<'headFrameId'>[] }
  }
}
