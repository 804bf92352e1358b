// What the gift views read from an offer, and how they draw it.
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { ExchangeConfig } from '@/data/offers'
import type { ClientCommonReward, RewardBaseItem } from '@/data/rewards'
import { instantiate, type Node, type Prefab, type Sprite } from '@/engine'
import { service } from '@/framework/service'
import { PlatformCommon } from '@/platform'
import { PropItem } from '@/ui/items'
import { RewardController } from '@/ui/rewards/RewardController'
import { RemoteImage } from '@/ui/widgets/RemoteImage'

/** The offer's row of "reward" as the server's catalogue has it; empty where the catalogue has none. */
export function rewardOf({ reward }: ExchangeConfig): ClientCommonReward {
  const row = service('exchange').getExchangeRewardByRewardId(reward)
  return RewardController.Instance.convertClientConfigRewardToCommonReward(row ?? {})
}

/** All that a pack brings, with its own gold, in the order in which it is shown. */
export function contentsOf(offer: ExchangeConfig): RewardBaseItem[] {
  const { coin, wood, oil, gold, energy, exp, items, armys, buildings } = rewardOf(offer)
  gold.count += offer.gold
  return [coin, wood, oil, gold, energy, exp, ...items, ...armys, ...buildings].filter(
    ({ count }) => count > 0,
  )
}

export function addCell(container: Node, prefab: Prefab): PropItem {
  const node = instantiate(prefab)
  container.addChild(node)
  return node.getComponent(PropItem)!
}

/** Fills the container with the cells of a row of "reward", with their counts. */
export function showRewardRow(container: Node, rewardId: number, atOnce = true): void {
  const [all, canClick, showCounts] = [0, true, true]
  container.destroyChildren()
  GameTools.AddRewardToNode(container, rewardId, all, canClick, showCounts, atOnce)
}

/** An offer without a picture leaves the sprite as it is. */
export function showPicture({ remoteImage }: ExchangeConfig, sprite: Sprite): void {
  if (remoteImage) RemoteImage.showOn(sprite, PlatformCommon.getDynResName(remoteImage))
}

/** `tenths` of the full price are still to pay. The text gets them, and the per cent saved. */
export const discountText = (textId: string, tenths: number): string =>
  LOCAL.getText(textId, String(tenths), String(100 - Math.round(10 * tenths)))
