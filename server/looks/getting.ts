// The ways to a look: an item, patches, or a level.
import { KIND } from '#/content/tables/goods/newItem'
import { LOOK_ITEM, SALE } from '#/content/tables/looks/offers'
import skin from '#/content/tables/looks/skin'
import { HeadFrameNameplateType } from '@/core/const/looks'
import { DAY } from '@/core/const/time'
import { spend, stockOf } from '../bag/stock'
import type { ItemRow, ItemUse } from '../bag/using'
import type { Call } from '../core/Feature'
import type { Player } from '../core/Player'
import { must, Refusal } from '../core/refusals'
import { seconds } from '../core/time'
import { heroesOf } from '../heroes/heroes'
import { progressOf } from '../player/progress'
import { give } from '../player/rewards'
import { vipLevelOf } from '../vip/standing'
import { addLook, endOf, giveLook, type LookKind, PERMANENT, wear } from './wardrobe'

const OWNED = 'skin_010'
/** What the item of a look brings that the player has for good: some events give the same looks each time. */
const GOLD_INSTEAD = 50

function mustLack(player: Player, kind: LookKind, id: number) {
  if (endOf(player, kind, id) === PERMANENT) throw new Refusal(OWNED)
}

/** The looks that items give, by the kind of item. */
const LOOKS_IN: Partial<Record<number, LookKind>> = {
  [KIND.castleSkin]: 'castle',
  [KIND.marchSkin]: 'march',
  [KIND.nameplate]: 'plate',
  [KIND.headFrame]: 'frame',
}

/** The look in an item, and for how many days it is lent; 0 is for good. */
function lookIn({ type, group, para1 }: ItemRow) {
  const kind = LOOKS_IN[type]
  if (kind === 'castle') return { kind, id: group, days: Number(para1) }
  return kind && { kind, id: Number(para1), days: 0 }
}

/** Why buying the item would be a waste, as a text id: the player has its look for good, or packed in his bag. */
export function whyUseless(player: Player, item: ItemRow): string | undefined {
  if (item.type === KIND.heroSkin && heroesOf(player).skins.has(Number(item.para1))) return OWNED
  if (item.type === KIND.heroSkin && stockOf(player, 'items', item.id) > 0) return 'skin_in_bag'
  const look = lookIn(item)
  if (!look) return undefined
  if (endOf(player, look.kind, look.id) === PERMANENT) return OWNED
  return look.days <= 0 && stockOf(player, 'items', item.id) > 0 ? 'skin_in_bag' : undefined
}

/** Gives the item's look and puts it on. Days are added to those that are left. */
const unpack: ItemUse = ({ player, item, amount }) => {
  const { kind, id, days } = lookIn(item)!
  if (endOf(player, kind, id) === PERMANENT)
    return { box: give(player, { resource: { gold: GOLD_INSTEAD * amount } }) }
  if (days <= 0 && amount > 1) throw new Refusal('skin_one_is_enough')
  const from = Math.max(seconds(), endOf(player, kind, id))
  addLook(player, kind, id, days > 0 ? from + days * amount * DAY : PERMANENT)
  wear(player, kind, id)
  return {}
}

export const lookItemUses = Object.fromEntries(Object.keys(LOOKS_IN).map(type => [type, unpack]))

/** The castle skin that is made of these patches. */
const madeOf = (itemId: number) =>
  skin.rows.find(({ id, sale_btn }) => sale_btn === SALE.patches && LOOK_ITEM.patch(id) === itemId)

/** More of these patches would be a waste. Their offer stays on sale: the page shows how to combine them only with it. */
export function needsNoMorePatches(player: Player, itemId: number): boolean {
  const row = madeOf(itemId)
  if (!row) return false
  return (
    endOf(player, 'castle', row.id) === PERMANENT || stockOf(player, 'items', itemId) >= row.fragments_number
  )
}

export function combinePatches({ player, params: { itemId } }: Call<'PatchSynthesisSkin'>) {
  const row = madeOf(itemId)
  must(row)
  mustLack(player, 'castle', row.id)
  spend(player, 'items', itemId, row.fragments_number)
  giveLook(player, 'castle', row.id)
  if (row.march_skin_id) giveLook(player, 'march', row.march_skin_id)
  return { result: true }
}

/** Adds the looks that come with a player level or a VIP level which the player has reached. */
export function addEarned(
  player: Player,
  kind: LookKind,
  rows: readonly { id: number; get_type: number; get_param: number }[],
): void {
  const levels: Partial<Record<number, number>> = {
    [HeadFrameNameplateType.Level_70_Get]: progressOf(player).level,
    [HeadFrameNameplateType.VIPGet]: vipLevelOf(player),
  }
  for (const { id, get_type, get_param } of rows)
    if ((levels[get_type] ?? -1) >= get_param) addLook(player, kind, id)
}
