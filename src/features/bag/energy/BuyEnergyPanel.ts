import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { ladderPrice } from '@/core/tools/rules/goods'
import { DATA } from '@/data'
import { DialogContentComponent } from '@/display/component'
import type { Button, Label, Node, ProgressBar } from '@/engine'
import { hearing } from '@/framework/events'
import { FMessage } from '@/framework/messages'
import { withService } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { Asker, Choice } from '@/ui/controls'
import type { EntryList } from '@/ui/lists'
import { EnergyShopItem, SHOP_CELL } from './EnergyShopItem'

declare module '@/framework/messages' {
  interface MessageData {
    NBattleReport_ArmyList_Energy_Changed: undefined
  }
}

const { EnergyType, ItemType } = GameDefine
const FULL = '100174'
/** Seconds in which a quick player taps a second time. */
const SECOND_TAP = 1

const energy = () => DATA.UserData.getEnergy(EnergyType.Action)!
const isFull = () => energy().Point >= energy().PointMax
const price = () => ladderPrice(GameTools.getDataConfigData(SETTING.energyPrices), energy().BuyTimes)

/** Refills action energy, for gold or with one of the player's energy items. */
export class BuyEnergyPanel extends DialogContentComponent {
  static override readonly hears = hearing<BuyEnergyPanel>({ ENERGY_UPDATE: 'RefreshEnergy' })

  energyLabel!: Label
  energyBar!: ProgressBar
  recoverLabel!: Label
  list!: EntryList
  buyBtn!: Button
  priceLabel!: Label
  useBtn!: Node

  /** The kinds of items that the player has, also once they are used up. Others that come later wait for the next opening. */
  private kinds: number[] = []
  private readonly selected = new Choice<number>(this, () => this.UpdateView())
  private readonly asker = new Asker(this)

  override onShow(_: []): void {
    this.kinds = []
    this.selected.begin(SHOP_CELL)
  }

  override cpnUpdate1000MS(): void {
    this.RefreshEnergy()
  }

  BuyEngergy(): void {
    if (isFull()) return tip(FULL)
    if (DATA.UserData.Resource.Gold < price()) return withService('freeGold', offer => offer.ShowView())
    this.buyBtn.interactable = false
    UI.showWaitAnim()
    // Not through the asker: the wait indicator must go even when the dialog has closed.
    NET.send(RequestId.BuyEnergry, {}, ({ ok }) => {
      UI.hideWaitAnim()
      if (ok) tip('100162')
      if (this.isLive()) {
        this.buyBtn.interactable = true
        this.UpdateView()
      }
      new FMessage('NBattleReport_ArmyList_Energy_Changed').send()
    })
  }

  UseItem(): void {
    const itemid = this.selected.value
    if (isFull()) return tip(FULL)
    if (!itemid) return
    this.asker
      .send(RequestId.ITEM_USE, { itemid, amount: 1 })
      .always(({ ok }) => ok && tip('100154'))
      .draw(() => {
        this.UpdateView()
        if (!this.selected.value) this.restBuyBtn()
      })
  }

  /** The buy button now stands where the player has just tapped "Use", and perhaps taps again. */
  private restBuyBtn() {
    this.buyBtn.interactable = false
    this.cpnScheduleOnce(this, () => (this.buyBtn.interactable = true), SECOND_TAP)
  }

  RefreshEnergy(): void {
    const { Point, PointMax, NextPointRecoverTime: wait } = energy()
    this.energyLabel.text = `${Point} / ${PointMax}`
    this.energyBar.progress = Math.min(1, Point / PointMax)
    // In the second of a purchase the record knows no time yet, though the energy isn't full.
    const recovery = wait > 0 ? GameTools.getShortTimeShow(wait) + LOCAL.getText('100175') : ''
    this.recoverLabel.text = isFull() ? LOCAL.getText(FULL) : recovery
    this.priceLabel.text = String(price())
  }

  /** Hides the cells of items that are used up; the selection then moves one cell back. */
  private UpdateView() {
    const { selected } = this
    if (this.kinds.length === 0)
      this.kinds = DATA.UserData.getItemsByType(ItemType.Energy).map(({ ItemId }) => ItemId)
    const cells = [SHOP_CELL, ...this.kinds]
    const isLeft = (id: number) => id === SHOP_CELL || DATA.UserData.getItemAmount(id) > 0
    selected.value = cells.slice(0, cells.indexOf(selected.value!) + 1).findLast(isLeft)
    this.RefreshEnergy()
    this.buyBtn.node.active = selected.value === SHOP_CELL
    this.useBtn.active = !!selected.value
    this.list.show(cells.filter(isLeft), EnergyShopItem, (cell, itemId) =>
      cell.UpdateItem(itemId, itemId === selected.value, () => selected.take(itemId)),
    )
  }
}
