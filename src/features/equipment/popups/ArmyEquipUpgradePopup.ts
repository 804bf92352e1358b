/*
 * Compares the piece in an upgrade slot with its next level and raises it through the queue or at
 * once for gold. refresh() redraws the pieces and the costs, then calls cpnUpdate1000MS(), which
 * also redraws by itself what depends on the clock: progress, times and gold price. The getters
 * read the store at each use, so levels and prices are current when a button is pressed. One queue
 * serves all slots: an upgrade running elsewhere blocks the normal start here, but not the
 * immediate one.
 */
import type { OrderQueue } from '#/protocol/hospital'
import { EventId, GameDefine } from '@/core/const'
import { DAY } from '@/core/const/time'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Label, Node, ProgressBar } from '@/engine'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { type Reply, RequestId } from '@/net'
import { agreeOnPrice, BaseUI, tip } from '@/ui'
import { askUnlessSilenced } from '@/ui/confirm/askUnlessSilenced'
import { Asker } from '@/ui/controls'
import type { PropItem } from '@/ui/items'
import type { NeedBar } from '@/ui/items/NeedBar'
import { GetMoreComponent } from '@/ui/shortages/GetMoreComponent'
import type { ArmyEquipItem } from '../ArmyEquipItem'
import { refreshPages, storeSlot } from '../changes'
import {
  ArmyEquipController,
  costsOf,
  isBeingUpgraded,
  itemIn,
  nextLevelOf,
  rowOf,
  type Slot,
  upgradeQueue,
} from '../rules'

/**
 * Used when the next level has no row or costs no resources, so the icon and the bar still get a
 * type and an amount.
 */
const NO_COST = { type: GameDefine.ResourceType.Oila, need: 0 }

const post = (action: string) => service('analytics').PostAction(action)
const timeText = (seconds: number) =>
  seconds >= DAY ? GameTools.getShortTimeShow(seconds) : GameTools.getSimpleTimeShow(seconds)

/** Raises the piece of an upgrade slot by a level: in the queue for ores, or at once for ores and gold. */
export class ArmyEquipUpgradePopup extends BaseUI {
  static override readonly hears = hearing<ArmyEquipUpgradePopup>({
    [EventId.HospitalUpdateOrderQueue]: 'refresh',
    [EventId.HospitalOrderQueueAdd]: 'refresh',
    [EventId.RES_CHANGE]: 'refresh',
  })

  curLvEquip!: ArmyEquipItem
  nextLvEquip!: ArmyEquipItem
  arrowNode!: Node
  canUpNode!: Node
  MaxLvNode!: Node
  resIcon!: PropItem
  resBar!: NeedBar
  resBtnNode!: Node
  upgradeBtn!: Node
  needTime!: Label
  needGold!: Label

  // The queue
  upgradeNode!: Node
  noUpgradeNode!: Node
  upgradeEquip!: ArmyEquipItem
  progressBar!: ProgressBar
  leftTimeLabel!: Label

  private slot: Slot = { armyType: 0, pos: 0 }
  private readonly asker = new Asker(this)

  override cpnEnable(): void {
    super.cpnEnable()
    service('tutorial').removeNPCTalk('e_PeltoEventType_ScienceEquipEnhence')
  }

  override cpnDisable(): void {
    super.cpnDisable()
    refreshPages()
  }

  override onShow(para: [armyType: number, pos: number]): void {
    super.onShow(para)
    this.slot = { armyType: para[0], pos: para[1] }
    this.refresh()
    if (!isBeingUpgraded(this.slot)) post('ArmyEnhanceSeeNotQueue')
  }

  private get nextId() {
    // 0 at the highest level. The costs, the time and the requests all build on this id.
    return nextLevelOf(itemIn(this.slot))
  }

  private get isAffordable() {
    // Checks every resource of the next level, while `cost` holds just one. That is why the bar
    // receives this result besides its own amounts.
    return ArmyEquipController.isCanUpgrade(itemIn(this.slot))
  }

  /** The resource and amount that the upgrade costs. The row shows the last one if there are several. */
  private get cost() {
    return costsOf(this.nextId)?.at(-1) ?? NO_COST
  }

  /** The seconds that the running upgrade still takes. */
  private get left() {
    // An end time of 1000 at server time 940 leaves 60. Without a queue, or once the end has
    // passed, it is 0 and not negative.
    return Math.max(0, (upgradeQueue()?.endTime ?? 0) - DATA.ServerTime)
  }

  private get upgradeTime() {
    return TABLE.getTableDataById('enhance', this.nextId)?.upgrade_time ?? 0
  }

  /** The gold that ends the upgrade now. */
  private get price() {
    // A running upgrade is priced by the time that is left, one not yet started by its full time.
    return GameTools.GetCDGold(isBeingUpgraded(this.slot) ? this.left : this.upgradeTime)
  }

  refresh(): void {
    const { slot, nextId, cost } = this
    const current = itemIn(slot)
    this.curLvEquip.init(current, slot)
    this.nextLvEquip.init(nextId, slot)
    // A piece of level 0, or without a row, is hidden, and the arrow goes with it.
    this.curLvEquip.node.active = Boolean(rowOf(current)?.level)
    this.nextLvEquip.node.active = this.canUpNode.active = nextId > 0
    this.arrowNode.active = this.curLvEquip.node.active && nextId > 0
    this.MaxLvNode.active = nextId === 0
    this.resIcon.UpdateRes(cost.type)
    this.resBar.show(DATA.UserData.Resource.getResource(cost.type), cost.need, this.isAffordable)
    this.resBtnNode.active = !this.isAffordable
    // Shows the piece in the queue, which may belong to another slot.
    this.upgradeEquip.init(upgradeQueue()?.itemId ?? 0)
    this.cpnUpdate1000MS()
  }

  override cpnUpdate1000MS(): void {
    // Without a queue the state is undefined, so the idle view is shown and the times count as 0.
    const { state, startTime = 0, endTime = 0 } = upgradeQueue() ?? ({} as OrderQueue)
    const { left } = this
    this.upgradeNode.active = state === 1
    this.noUpgradeNode.active = state !== 1
    this.leftTimeLabel.text = timeText(left)
    // With start 100, end 200 and 25 seconds left, the bar stands at 0.75. The minimum of 1
    // prevents a division by zero when there is no queue.
    this.progressBar.progress = 1 - left / Math.max(1, endTime - startTime)
    // Hidden only for this slot's own upgrade. While another slot is upgrading the button stays,
    // and a press gets the tip about the queue.
    this.upgradeBtn.active = !isBeingUpgraded(this.slot)
    this.needTime.text = timeText(this.upgradeTime)
    this.needGold.text = String(this.price)
  }

  onResAddBtnClick(): void {
    GetMoreComponent.tryShowResGetMoreView(this.cost.type, this.cost.need)
  }

  onUpgradeBtnClick(): void {
    if (!this.isAffordable) return tip('100439')
    if (upgradeQueue()?.state === 1) return tip('100440')
    this.asker
      .send(RequestId.LEVEL_UP_INIT_ARMY_EQUIP, { ...this.slot, itemId: this.nextId })
      .always(storeQueue)
  }

  onUpgradeImmediatelyBtnClick(): void {
    post('ArmyEnhanceUpImmClick')
    const next = rowOf(this.nextId)
    // Both are fixed at the press, so the question, the agreed price and the request that follows
    // refer to the same situation.
    const [gold, isRunning] = [this.price, isBeingUpgraded(this.slot)]
    if (!next) return
    if (gold > DATA.UserData.Resource.Gold) return tip('102054')
    // Only an upgrade that is not yet running needs the resources; finishing one in the queue is
    // checked for gold alone.
    if (!isRunning && !this.isAffordable) return tip('100439')
    const finish = () => {
      // The upgrade may have ended while the player was being asked.
      if (this.asker.holdsBackAll() || this.nextId !== next.id) return
      // Finishing the queue and skipping it are different requests: the first names the queue's
      // id, the second the slot and the new piece.
      if (isRunning) this.onSureImmCompleteQueue()
      else this.onSureImmComplete()
    }
    const question = LOCAL.getText('100441', gold, next.level, LOCAL.getText(next.name))
    const ask = (_: number, agree: () => void) =>
      askUnlessSilenced('SHOW_IMM_UP_TIP', question, this, agree, { title: '100127' })
    agreeOnPrice(() => gold, ask, finish)
  }

  private onSureImmComplete() {
    // Kept for the reply, because the popup may have been shown for another slot by then.
    const { slot } = this
    post('ArmyEnhanceUpImm')
    this.asker
      .send(RequestId.IMM_LEVEL_UP_INIT_ARMY_EQUIP, { ...this.slot, itemId: this.nextId })
      .always(({ data }) => {
        if (!data) return
        // The id comes from the reply and not from nextId, which is read from the store and could
        // have moved on.
        storeSlot(slot, data.itemId)
        tip('100442')
        refreshPages()
      })
      .draw(() => this.refresh())
  }

  private onSureImmCompleteQueue() {
    post('ArmyEnhanceUpImmQueue')
    this.asker
      .send(RequestId.ORDER_QUEUE_SPEED_UP, { id: upgradeQueue()!.id, useGold: 1 })
      .always(storeQueue)
      .draw(() => this.refresh())
  }
}

/**
 * Shared by the normal start and the speed-up. A reply without data leaves the stored queue as it
 * is. The class above can use this constant because its methods run only after the module has
 * loaded.
 */
const storeQueue = ({ data }: Reply<OrderQueue>) => {
  if (data) DATA.UserData.UpdateOrderQueue(data)
}
