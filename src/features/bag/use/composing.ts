/*
 * Turns held decorations, equipment parts and hero skills into higher ones, or splits decorations.
 * `compose` tests for a decoration first and then goes by item type, and an entry that fits no
 * case is left alone without a tip. The checks here look at the held count, while the number sent
 * to the server is the one from the order, except in `resolve`, which sends the held count.
 */
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import type { RowOf } from '@/core/table'
import { setting } from '@/core/table'
import { BOXES_FOR_NEXT } from '@/core/tools/rules/goods'
import { type BagEntry, EntryType } from '@/data/bag'
import { RequestId } from '@/net'
import { tip } from '@/ui'
import { type Order, SureUseItem } from './Order'

const { BuildingType, ItemType } = GameDefine
const COMPOSED = '100157'

export const isDecoration = (row: RowOf<'building'> | null): boolean =>
  row?.type === BuildingType.Ornament || row?.type === BuildingType.OrnamentFloor

/** Equipment parts that make one of the next level; 0 when the setting is missing. */
export const partsForNext = (): number => setting(SETTING.partsForNextLevel)

/**
 * A failed reply gets no tip from here.
 */
const onSuccess = (textId: string) => (reply: { ok: boolean }) => reply.ok && tip(textId)

/** Makes `order.amount` things of the next level. */
export function compose(entry: BagEntry, order: Order): void {
  const { amount: num, asker, relist } = order
  const { ItemId: itemId, Amount: held } = entry
  if (entry.Type === EntryType.Building && isDecoration(entry.Data)) {
    if (held < BOXES_FOR_NEXT) return tip('public106', BOXES_FOR_NEXT)
    asker.send(RequestId.Build_Box_MERGE, { buildId: itemId, num }).always(onSuccess(COMPOSED))
    return
  }
  // For an entry that is not an item this value is false, which matches no case.
  switch (entry.Type === EntryType.Item && entry.Data?.type) {
    case ItemType.PowerItem: {
      const needed = partsForNext()
      // With 5 parts needed, 4 held give the tip and 5 send the request. A need of 0 comes from a
      // missing setting, and then neither happens.
      if (held < needed) tip('100156', needed)
      else if (needed > 0)
        asker.send(RequestId.COMPOSE_ARMY_EQUIP, { itemId, num }).always(onSuccess(COMPOSED))
      return
    }
    case ItemType.HERO_SKILL:
      asker
        .send(RequestId.LEVEL_UP_UNINSTALLED_HERO_SKILL, { itemId, num })
        .always(onSuccess('skill_lable_017'))
        .draw(({ ok }) => ok && relist())
      return
    case ItemType.HERO_SKILL_FRAGMENT:
      return SureUseItem(itemId, order, relist)
  }
}

/** Splits all held decorations of this level, whatever the picker shows. */
export function resolve(entry: BagEntry, { asker }: Order): void {
  if (entry.Type === EntryType.Building && isDecoration(entry.Data))
    asker.send(RequestId.Build_Box_Resolve, { buildId: entry.ItemId, num: entry.Amount })
}
