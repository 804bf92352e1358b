/** A look that the player owns; each kind has its own key for the id. */
export type Owned<Key extends string> = Record<Key, number> & { endTime?: number }

declare module './index' {
  interface Pushes {
    PUSH_CASTLE_FACE_CHANGE: { useId?: number; list?: Owned<'skinId'>[] }
    PUSH_CASTLE_ARMYLINE_CHANGE: { useId?: number; list?: Owned<'skinId'>[] }
    PUSH_CASTLE_NAMEPLATE_CHANGE: { userPlateId?: number; nameplates?: Owned<'plateId'>[] }
    PUSH_HEADFRAMES_CHANGE: { headframeId?: number; headframe?: Owned<'headFrameId'>[] }
  }
}
