// The four kinds of looks. All that their pages don't share is here and in `pictures/`.
import { GameDefine } from '@/core/const'
import { TPlayerGender } from '@/core/const/profile'
import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '@/data'
import { NET, RequestId } from '@/net'
import { castleSale, headFrameSale, marchSale, nameplateSale } from './sales'
import { Wardrobe } from './Wardrobe'

const { ItemType } = GameDefine

const itemsNaming = (type: GameDefine.ItemType, id: number): number[] =>
  (TABLE.getTableByKey('item', 'type', type) ?? [])
    .filter(item => Number(item.para1) === id)
    .map(item => item.id)

export const castleSkins = new Wardrobe<RowOf<'skin'>>({
  table: () => TABLE.getTableGroup('skin'),
  using: 'UsingCastleFace',
  owned: 'MyCastleFace',
  ask: answered =>
    NET.send(RequestId.GET_MY_CASTLE_FACE, {}, ({ data }) => {
      if (data) answered(() => DATA.UserData.UpdateMyCastleFace(data))
    }),
  use: (asker, skinId, answered) => asker.send(RequestId.USE_CASTLE_FACE, { skinId }).draw(answered),
  saleOf: castleSale,
  itemsOf: ({ id }) => (id ? (TABLE.getTableByKey('item', 'group', id) ?? []).map(item => item.id) : []),
})

export const nameplates = new Wardrobe<RowOf<'dress_nameplate'>>({
  table: () => TABLE.getTableGroup('dress_nameplate'),
  using: 'UsingCastleNameplate',
  owned: 'MyCastleNameplate',
  ask: answered =>
    NET.send(RequestId.GET_MY_CASTLE_NAMEPLATE, {}, ({ data }) => {
      if (data) answered(() => DATA.UserData.UpdateMyCastleNameplate(data))
    }),
  use: (asker, plateId, answered) => asker.send(RequestId.USE_CASTLE_NAMEPLATE, { plateId }).draw(answered),
  saleOf: nameplateSale,
  itemsOf: ({ id }) => itemsNaming(ItemType.NamePlateItem, id),
})

export const marchSkins = new Wardrobe<RowOf<'march_skin'>>({
  table: () => TABLE.getTableGroup('march_skin'),
  using: 'UsingArmyLineFace',
  owned: 'MyArmyLineFace',
  ask: answered =>
    NET.send(RequestId.GET_MY_ARMYLINE_FACE, {}, ({ data }) => {
      if (data) answered(() => DATA.UserData.UpdateMyArmyLineFace(data))
    }),
  use: (asker, skinId, answered) => asker.send(RequestId.USE_ARMYLINE_FACE, { skinId }).draw(answered),
  saleOf: marchSale,
  itemsOf: ({ id }) => itemsNaming(ItemType.MarchSkinItem, id),
})

export const headFrames = new Wardrobe<RowOf<'dress_headframe'>>({
  table: () => TABLE.getTableGroup('dress_headframe'),
  using: 'UsingHeadFrame',
  owned: 'MyHeadFrames',
  ask: answered =>
    NET.send(RequestId.GET_MY_HEADFRAMES, {}, ({ data }) => {
      if (data) answered(() => DATA.UserData.UpdateMyHeadFrames(data))
    }),
  use: (asker, headframeId, answered) =>
    asker.send(RequestId.USE_MY_HEADFRAME, { headframeId }).draw(answered),
  saleOf: headFrameSale,
  itemsOf: ({ id }) => itemsNaming(ItemType.HeadFrameItem, id),
})

/** A skin without a picture is the default castle of the player's gender. */
export function castlePicture({ id, pic }: RowOf<'skin'>): string {
  const face = DATA.UserData.Gender === TPlayerGender.Female ? 2 : 1
  return (id !== 0 && pic) || `image/world_unit2/castle_face_${face}_big`
}
