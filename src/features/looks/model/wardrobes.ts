// The four kinds of looks. All that their pages don't share is here and in `pictures/`.
import { TPlayerGender } from '@/core/const/profile'
import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '@/data'
import { NET, RequestId } from '@/net'
import { castleSale, headFrameSale, marchSale, nameplateSale } from './sales'
import { Wardrobe } from './Wardrobe'

/**
 * `using` and `owned` must belong to the same kind: `Wardrobe.refresh` compares both before it
 * stores an answer, and `Wardrobe.use` writes the new id to `using`.
 */
export const castleSkins = new Wardrobe<RowOf<'skin'>>({
  // A function, so the table is read at each use and not when this module loads.
  table: () => TABLE.getTableGroup('skin'),
  using: 'UsingCastleFace',
  owned: 'MyCastleFace',
  // Storing is handed on as a function because `Wardrobe.refresh` skips it when the store has
  // changed since the request. Without data `answered` isn't called, so the page doesn't select
  // anew either.
  ask: answered =>
    NET.send(RequestId.GET_MY_CASTLE_FACE, {}, ({ data }) => {
      if (data) answered(() => DATA.UserData.UpdateMyCastleFace(data))
    }),
  use: (asker, skinId) => asker.send(RequestId.USE_CASTLE_FACE, { skinId }),
  saleOf: castleSale,
})

export const nameplates = new Wardrobe<RowOf<'dress_nameplate'>>({
  table: () => TABLE.getTableGroup('dress_nameplate'),
  using: 'UsingCastleNameplate',
  owned: 'MyCastleNameplate',
  ask: answered =>
    NET.send(RequestId.GET_MY_CASTLE_NAMEPLATE, {}, ({ data }) => {
      if (data) answered(() => DATA.UserData.UpdateMyCastleNameplate(data))
    }),
  use: (asker, plateId) => asker.send(RequestId.USE_CASTLE_NAMEPLATE, { plateId }),
  saleOf: nameplateSale,
})

export const marchSkins = new Wardrobe<RowOf<'march_skin'>>({
  table: () => TABLE.getTableGroup('march_skin'),
  using: 'UsingArmyLineFace',
  owned: 'MyArmyLineFace',
  ask: answered =>
    NET.send(RequestId.GET_MY_ARMYLINE_FACE, {}, ({ data }) => {
      if (data) answered(() => DATA.UserData.UpdateMyArmyLineFace(data))
    }),
  // This `skinId` is the id of a `march_skin` row, not of the castle skin that brings it.
  use: (asker, skinId) => asker.send(RequestId.USE_ARMYLINE_FACE, { skinId }),
  saleOf: marchSale,
})

export const headFrames = new Wardrobe<RowOf<'dress_headframe'>>({
  table: () => TABLE.getTableGroup('dress_headframe'),
  using: 'UsingHeadFrame',
  owned: 'MyHeadFrames',
  ask: answered =>
    NET.send(RequestId.GET_MY_HEADFRAMES, {}, ({ data }) => {
      if (data) answered(() => DATA.UserData.UpdateMyHeadFrames(data))
    }),
  use: (asker, headframeId) => asker.send(RequestId.USE_MY_HEADFRAME, { headframeId }),
  saleOf: headFrameSale,
})

/** A skin without a picture is the default castle of the player's gender. */
export function castlePicture({ id, pic }: RowOf<'skin'>): string {
  // A female player gets `castle_face_2_big`, any other gender value `castle_face_1_big`.
  const face = DATA.UserData.Gender === TPlayerGender.Female ? 2 : 1
  // Look 0 ignores its own `pic`; another skin falls back only when its `pic` is empty.
  return (id !== 0 && pic) || `image/world_unit2/castle_face_${face}_big`
}
