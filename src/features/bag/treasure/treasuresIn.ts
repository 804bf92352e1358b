import type { Reward } from '#/protocol'
import { GameDefine } from '@/core/const'

type Treasure = GameDefine.TreasureData
const { ResourceType, TreasureData } = GameDefine

/** More cards than this go straight to the result. */
const MOST_CARDS = 10

/** What the result pages show of a reward, in their order. */
export function treasuresIn({ resource = {}, armys = [], items = [], build = [] }: Reward): Treasure[] {
  const counted = (type: number, list: typeof items) =>
    list.map(({ itemId, itemCount }) => new TreasureData(type, itemId, itemCount))
  return [
    new TreasureData(ResourceType.Coin, 0, resource.coin ?? 0),
    new TreasureData(ResourceType.Gold, 0, resource.gold ?? 0),
    new TreasureData(ResourceType.Honor, 0, resource.honor ?? 0),
    ...counted(ResourceType.Army, armys),
    ...counted(ResourceType.Item, items),
    ...counted(ResourceType.Building, build),
  ].filter(({ Num }) => Num > 0)
}

/** A resource is one card, and every single thing one. None when there would be too many to show. */
export function cardsOf(treasures: Treasure[]): Treasure[] {
  const count = treasures.reduce((sum, { ItemId, Num }) => sum + (ItemId ? Num : 1), 0)
  if (count > MOST_CARDS) return []
  return treasures.flatMap(one =>
    one.ItemId ? Array(one.Num).fill(new TreasureData(one.Type, one.ItemId, 1)) : one,
  )
}
