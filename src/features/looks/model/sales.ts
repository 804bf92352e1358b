// What a page offers for a look that the player doesn't own.
import { HeadFrameNameplateType, SaleBtnType } from '@/core/const/looks'
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '@/data'
import { ChangeSkinController } from './ChangeSkinController'

/** The castle skin that comes with the second monthly card. */
export const MONTH_CARD_SKIN = 1710500

/** An empty one offers nothing. */
export interface Sale {
  /** The buy button: its text id and what it does. A pale one only tells that the offer is closed. */
  buy?: { text: string; press(): void; isPale?: boolean }
  /** The get button. Without `press` it combines the patches. */
  get?: { text: string; press?(): void }
  patches?: { itemId: number; held: number; needed: number }
  /** What unlocks the look, as the player reads it. */
  lock?: string
}

type SkinRow = RowOf<'skin'> | RowOf<'march_skin'>
type DressRow = RowOf<'dress_nameplate'> | RowOf<'dress_headframe'>

const byActivity = (id?: number): Sale => ({
  get: { text: 'skin_btn_001', press: () => ChangeSkinController.openActivity(id) },
})
const forGold = (id?: number): Sale => ({
  buy: { text: 'skin_btn_002', press: () => ChangeSkinController.openGoldBuy(id) },
})
const inGiftShop = (id?: number): Sale => ({
  buy: { text: 'vip021', press: () => ChangeSkinController.openGiftShop(id) },
})
const locked = ({ get_desc, get_param }: DressRow): Sale => ({
  lock: get_param ? LOCAL.getText(get_desc, get_param) : LOCAL.getText(get_desc),
})

/** A march skin is made of the patches of the castle skin that brings it. */
function fromPatches({ get_pram: offerId, fragments_number: needed }: SkinRow, castleId?: number): Sale {
  const patch = castleId ? TABLE.getTableByKey('item', 'para1', String(castleId))?.[0] : undefined
  if (!patch || !ChangeSkinController.sellsPatches(offerId)) return {}
  const patches = { itemId: patch.id, held: DATA.UserData.getItemAmount(patch.id), needed }
  if (patches.held >= needed) return { patches, get: { text: '102233' } }
  return { patches, buy: { text: 'vip021', press: () => ChangeSkinController.openPatchOffer(offerId) } }
}

function skinSale(row: SkinRow, castleId?: number): Sale {
  if (row.sale_btn === SaleBtnType.PatchSynthesis) return fromPatches(row, castleId)
  if (row.sale_btn === SaleBtnType.ActivityGet) return byActivity(row.get_pram)
  return row.sale_btn === SaleBtnType.GoldBuy ? forGold(row.get_pram) : {}
}

export function castleSale(row: RowOf<'skin'>): Sale {
  if (row.id !== MONTH_CARD_SKIN) return skinSale(row, row.id)
  const isPale = !ChangeSkinController.showsMonthCard()
  return { buy: { text: 'vip021', isPale, press: ChangeSkinController.openMonthCard } }
}

export const marchSale = (row: RowOf<'march_skin'>): Sale =>
  skinSale(row, TABLE.getTableByKey('skin', 'march_skin_id', row.id)?.[0]?.id)

function dressSale(row: DressRow): Sale {
  if (row.get_type === HeadFrameNameplateType.ActivityGet) return byActivity(row.get_param)
  if (row.get_type === HeadFrameNameplateType.GiftShopBuy) return inGiftShop(row.get_param)
  return row.get_type === HeadFrameNameplateType.VIPGet ? locked(row) : {}
}

export const nameplateSale = (row: DressRow): Sale =>
  row.get_type === HeadFrameNameplateType.Level_70_Get ? locked(row) : dressSale(row)

export function headFrameSale(row: DressRow): Sale {
  if (row.get_type === HeadFrameNameplateType.GoldBuy) return forGold(row.get_param)
  const sale = dressSale(row)
  // Without an offer the button is silent, unlike that of a nameplate.
  return sale.buy && !row.get_param ? { buy: { ...sale.buy, press: () => {} } } : sale
}
