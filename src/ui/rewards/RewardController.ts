/*
 * Fills containers with reward cells, or one icon with its number, while the conversion of reward
 * data is inherited from RewardConverter. The two container fillers share addCell, which builds a
 * cell and passes its PropItem to a drawing callback. They treat the container differently:
 * setRewardComponent appends to it, so a caller who wants a fresh list must empty it first,
 * whereas setRewardItems empties it itself.
 */
import type { Reward } from '#/protocol'
import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { type ClientCommonReward, RewardConverter, SHOWN_RESOURCES } from '@/data/rewards'
import { instantiate, type Label, type Node, type Prefab, type Sprite } from '@/engine'
import type { PropItem } from '../items'

const { ResourceType } = GameDefine

/** The resources of a mail, in their order. */
const MAIL_RESOURCES = [
  ['coin', ResourceType.Coin],
  ['gold', ResourceType.Gold],
  ['honor', ResourceType.Honor],
  ['oil', ResourceType.Oil],
  ['wood', ResourceType.Wood],
  ['oila', ResourceType.Oila],
  ['metal', ResourceType.Metal],
  ['soil', ResourceType.Soil],
  ['coal', ResourceType.Coal],
] as const

/** Draws rewards, wherever they come from. */
export class RewardController extends RewardConverter {
  private static inst: RewardController | undefined

  /**
   * Built on first access and kept, so callers share one controller.
   */
  static get Instance(): RewardController {
    return (this.inst ??= new RewardController())
  }

  /** Adds a cell for everything that is there. */
  setRewardComponent(container: Node, cell: Prefab, reward: ClientCommonReward, scale = 1): void {
    // A count of zero or less gets no cell. The cells come in the order of the loops below: units,
    // resources, items, random resources. Buildings get none here.
    const add = (count: number, draw: (cell: PropItem) => void) =>
      count > 0 && addCell(container, cell, draw, scale)
    for (const { configId, count } of reward.armys) add(count, one => one.UpdateArmyItem(configId, count))
    for (const { rewardType, count } of SHOWN_RESOURCES.map(name => reward[name]))
      add(count, one => one.UpdateRes(rewardType, count))
    for (const { configId, count } of reward.items) add(count, one => one.UpdateItem(configId, count))
    for (const { rewardType, count } of reward.randomResources ?? [])
      add(count, one => one.UpdateRes(rewardType, count))
  }

  /** Shows what a mail brings in place of what the container held. */
  setRewardItems(
    container?: Node | null,
    cell?: Prefab | null,
    resources?: Reward['resource'] | null,
    items: { itemId?: number; amount?: number }[] = [],
  ): void {
    // Checked before anything is destroyed: without resources the old cells stay, and the items
    // aren't drawn either.
    if (!resources || !container?.isValid || !cell) return
    container.destroyChildren()
    for (const [name, type] of MAIL_RESOURCES)
      if (resources[name]) addCell(container, cell, one => one.UpdateRes(type, resources[name]))
    for (const { itemId = 0, amount = 0 } of items)
      if (amount) addCell(container, cell, one => one.UpdateItem(itemId, amount))
  }

  /** One icon with its number, which hides when there is nothing to count. */
  setSingleReward(
    reward: { itemId?: number; itemCount?: number; type?: number } | null | undefined,
    icon: Sprite,
    number: Label,
    scale = 1,
  ): void {
    if (!reward) return
    const { itemId = 0, itemCount = 0, type = 0 } = reward
    const isArmy = type === ResourceType.Army
    const isItem = type === ResourceType.Item
    if (isArmy) GameTools.UpdateArmyIcon(TABLE.getTableDataById('army', String(itemId)), icon)
    else if (isItem) GameTools.UpdateItemIcon(itemId, icon)
    else if (this.isResourceType(type)) GameTools.setSpriteFrame(GameTools.getResourceIcon(itemId), icon)
    // For a type that is none of these the number keeps its old text and visibility, and only the
    // icon's scale changes.
    if (isArmy || isItem || this.isResourceType(type)) {
      number.node.active = itemCount > 0
      // Three units read "x3", while 1500 of an item reads "1.50K".
      number.text = (isArmy ? 'x' : '') + GameTools.GetLargeNumberShow(itemCount)
    }
    icon.node.scale = scale
  }
}

/**
 * The component is looked up by name because PropItem is imported as a type only. Without a scale
 * the node keeps the one of its prefab.
 */
function addCell(container: Node, prefab: Prefab, draw: (cell: PropItem) => void, scale?: number) {
  const node = instantiate(prefab)
  container.addChild(node)
  if (scale !== undefined) node.scale = scale
  const cell = node.getComponent<PropItem>('PropItem')
  if (cell) draw(cell)
}
