import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { type Button, Color, instantiate, Label, type Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { FMessage } from '@/framework/messages'
import { service } from '@/framework/service'
import { tip } from '@/ui'
import { PropItem } from '@/ui/items'
import { RewardController } from '@/ui/rewards/RewardController'
import { chooseTimes, costsIn, timesAffordable } from './trades'

const ENOUGH = new Color(137, 235, 106)
const SHORT = new Color(250, 88, 43)
/** Pixels between the holder's middle and the middle of a half-size cell. */
const STEP = 25

/** A row of an exchange: what it costs, what it gives and how often it is left. It keeps itself up to date. */
export class ActivityExchangeCellComponent extends ComponentBase {
  costHolder!: Node
  rewardHolder!: Node
  /** Hidden templates; each holds a `PropItem`. */
  costTemplate!: Node
  rewardTemplate!: Node
  countLabel!: Label
  exchangeBtn!: Button

  private activityId = -1
  private targetId = -1
  private remaining = 0
  private maximum = 0
  private rewardItemId = 0

  init(activityId: number, target: { id: number }): void {
    this.activityId = activityId
    this.targetId = target.id
    this.updateView()
  }

  /** A trade changes what is left to pay the activity's other trades with. */
  onFMessage_MVC_ACTIVITY_STATE_UPDATE({ data }: FMessage<'MVC_ACTIVITY_STATE_UPDATE'>): boolean {
    if (Number(data?.aid) === this.activityId) this.updateView()
    return true
  }

  updateView(): void {
    const trade = service('activity').getExchangeActivityConfigById(this.targetId)
    const target = service('activity').getActivityTargetById(this.activityId, this.targetId)
    if (!trade || !target) return
    const costs = costsIn(trade.needItem)
    this.remaining = Math.max(0, trade.times - target.num)
    this.maximum = Math.min(this.remaining, ...costs.map(timesAffordable))
    this.countLabel.text = `${LOCAL.getText('100392')}${this.remaining}/${trade.times}`
    this.exchangeBtn.interactable = this.maximum > 0

    fill(this.costHolder, this.costTemplate, costs, (node, { itemId, price }) => {
      const held = DATA.UserData.getItemAmount(itemId)
      const have = node.find('lay/haveCount')!
      node.getComponentInChildren(PropItem)!.UpdateItem(itemId)
      have.color = held >= price ? ENOUGH : SHORT
      have.getComponent(Label)!.text = String(held)
      node.find('lay/costCount')!.getComponent(Label)!.text = `/${price}`
    })
    const items =
      RewardController.Instance.convertClientConfigRewardToCommonRewardById(trade.reward)?.items ?? []
    this.rewardItemId = items.at(-1)?.configId ?? 0
    fill(this.rewardHolder, this.rewardTemplate, items, (node, { configId, count }) =>
      node.getComponentInChildren(PropItem)!.UpdateItem(configId, count),
    )
  }

  exchangeBtnClick(): void {
    if (this.remaining <= 0) return tip('convert_005')
    if (this.maximum <= 0) return
    const { activityId: aid, targetId: tid, maximum: max, rewardItemId: itemId } = this
    chooseTimes({ aid, tid, max, itemId })
  }
}

/** One entry fills the holder; several stand at half size, two in a row. */
function fill<Entry>(
  holder: Node,
  template: Node,
  entries: Entry[],
  draw: (node: Node, entry: Entry) => void,
) {
  holder.destroyChildren()
  const rows = Math.ceil(entries.length / 2)
  for (const [i, entry] of entries.entries()) {
    const node = instantiate(template)
    node.active = true
    if (entries.length > 1) {
      node.scale = 0.5
      node.setPosition(i % 2 ? STEP : -STEP, STEP * (rows - 1 - 2 * Math.floor(i / 2)))
    }
    holder.addChild(node)
    draw(node, entry)
  }
}
