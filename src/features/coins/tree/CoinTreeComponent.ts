/*
 * Runs the coin tree's panel, from the state of the day's shakes to the coins that fly off after
 * one. `tree()` derives price and counts from the stored record whenever they are needed, so
 * nothing is cached here. A tap goes through `getCoinClick`, which warns of a poor fill,
 * `checkPrice`, which checks limit and gold, and `SureShark`, which sends the request;
 * `GetCoinData` then plays the result. `onShow` alone draws the fill and whether the tree is open,
 * while `RefreshData` also follows the event about a changed record.
 */
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { setting } from '@/core/table'
import { GameTools } from '@/core/tools'
import { ladderPrice } from '@/core/tools/rules/goods'
import { DATA } from '@/data'
import {
  type Animation,
  type Button,
  Color,
  type Label,
  type Node,
  type ParticleSystem,
  type ProgressBar,
  point,
  toWorld,
} from '@/engine'
import { AddRes, ResFlyCompent } from '@/features/hud'
import { hearing } from '@/framework/events'
import { findService, service } from '@/framework/service'
import { BaseUI, confirmGold, hasGold, tip, UI } from '@/ui'
import { askUnlessSilenced } from '@/ui/confirm/askUnlessSilenced'
import { freeShakesADay, paidShakesADay, shakesADay } from '../shakesADay'
import { canBuildHouses, fillPercent, isTreeOpen } from './houses'
import type { MultiplierDrums } from './MultiplierDrums'
import type { Shake } from './TreeRequests'

const { Coin } = GameDefine.ResourceType
/** Per cent of fill below which the player is warned. */
const levelTipLimit = 10
const [OPEN, CLOSED, FULL] = [new Color(137, 235, 106), new Color(255, 0, 0), new Color(255, 172, 65)]

/**
 * Reads the shakes used today and what the next one costs. Without a record all counts are 0, so
 * the first shake counts as free wherever the setting allows any.
 */
function tree() {
  const record = DATA.UserData.sharkMoneyTreeData
  const [free, paid] = [record?.moneyTreeUseFreeTime ?? 0, record?.moneyTreeUseBuyTime ?? 0]
  const isFree = free < freeShakesADay()
  // The number of paid shakes so far picks the price: the first paid one has `paid` 0 and takes
  // the first entry of the list.
  const price = isFree ? 0 : ladderPrice(GameTools.getDataConfigData(SETTING.shakePrices), paid)
  return {
    free,
    paid,
    isFree,
    price,
    luck: record?.moneyTreeCritPoint ?? 0,
    coins: record?.mutipleBaseValue ?? 0,
  }
}

/** The tree that drops coins a few times a day: first for free, then for gold. */
export class CoinTreeComponent extends BaseUI {
  static override readonly hears = hearing<CoinTreeComponent>({ UpdateSharkMoneyTreeData: 'RefreshData' })

  treeMotion!: Animation
  treeParticle!: ParticleSystem
  drums!: MultiplierDrums
  coinBaseValue!: Label
  progressBar!: ProgressBar
  progressLabel!: Label
  freeBtn!: Button
  freeLabel!: Label
  costGoldBtn!: Button
  goldValueLabel!: Label
  timesLabels!: Label
  valueLabel!: Label
  maxNode!: Node
  /** Leads to the build bar, while more houses can be built. */
  buildNode!: Node
  /** What shows only while the tree is open. */
  nomalNode!: Node

  /** Its buttons are silent. */
  override AddBtnSound(): void {}

  /** The tree stays when Android's back key closes the other panels. */
  override onKeyDown(): void {}

  override onShow(para: []): void {
    super.onShow(para)
    // The answer comes later, so the panel is drawn at once from the record already stored.
    service('coinTree').GetSharkMoneyTreeData()
    this.RefreshData()
    const fill = fillPercent()
    this.nomalNode.active = isTreeOpen()
    this.maxNode.active = fill >= 100
    // A full tree gains nothing from more houses, so the way to the build bar goes even if some
    // could be built.
    this.buildNode.active = fill < 100 && canBuildHouses()
    this.valueLabel.text = `${fill}%`
    // Full comes before open or closed: at 100 per cent the number has the full colour even while
    // the tree is closed.
    this.valueLabel.node.color = fill >= 100 ? FULL : this.nomalNode.active ? OPEN : CLOSED
  }

  RefreshData(): void {
    const { free, paid, isFree, price, luck, coins } = tree()
    this.freeBtn.node.active = isFree
    this.costGoldBtn.node.active = !isFree
    this.freeLabel.text = `${free}/${freeShakesADay()}`
    this.goldValueLabel.text = String(price)
    const most = setting(SETTING.shakesToTenfold)
    // Luck beyond the goal is cut off: 12 of 10 would read "10/10", with the bar at 1.
    this.progressLabel.text = `${Math.min(luck, most)}/${most}`
    // A goal of 0 leaves the bar empty instead of dividing by zero.
    this.progressBar.progress = most > 0 ? Math.min(1, luck / most) : 0
    this.coinBaseValue.text = GameTools.GetLargeNumberShow(coins)
    this.timesLabels.text = LOCAL.getText('public115', free + paid, shakesADay())
  }

  /** The finger shows where houses are built. */
  onBuildClick(): void {
    // The guide may not be provided; then the tap just closes the panel.
    const finger = findService('taskGuide')
    this.close()
    finger?.ResetGuide()
    finger?.StartSpecialGuide(GameDefine.TaskGuideId.BuildBuilding, GameDefine.BuildingGroup.HOUSE)
  }

  getCoinClick(): void {
    // From 10 per cent on there is no warning. Below that the player is asked first, and
    // cancelling ends the tap without a shake.
    if (fillPercent() >= levelTipLimit) return this.checkPrice()
    // The next question can't open before this one has gone.
    const goOn = () => this.scheduleOnce(() => this.checkPrice())
    askUnlessSilenced('SharkMoneyTreeLevelTip', LOCAL.getText('public210'), this, goOn, { cancel: () => {} })
  }

  private checkPrice() {
    const { isFree, paid, price } = tree()
    // The paid limit matters only once the free shakes are used up.
    if (!isFree && paid >= paidShakesADay()) return tip('100125')
    // Passed as a function, so that the confirmation can read the price from the record as it is
    // then, not as it was at the tap.
    const current = () => tree().price
    if (hasGold(price)) confirmGold(current, this, () => this.SureShark(), '100126')
  }

  private SureShark() {
    // The disabled button doubles as the sign that a shake is under way, so a second confirmation
    // can't send another request.
    if (!this.freeBtn.interactable) return
    service('analytics').PostAction('SharkMoneyTreeClick')
    this.freeBtn.interactable = this.costGoldBtn.interactable = false
    service('coinTree').shake(result => {
      // The answer may arrive after the panel is gone, and its nodes must not be touched then.
      // `TreeRequests` has stored the new record by this time.
      if (!this.isLive()) return
      // Both buttons come back even when the shake was refused, or the player could not try again.
      this.freeBtn.interactable = this.costGoldBtn.interactable = true
      if (result) this.GetCoinData(result)
    })
  }

  private GetCoinData({ nowGold = 0, nowMultiple = 0 }: Shake) {
    // The words and the flying coins both start at the label of the base value.
    const from = toWorld(this.coinBaseValue.node, point())
    AddRes.AddResByWorldPos(Coin, `+${GameTools.GetLargeNumberShow(nowGold)}`, from, 1)
    ResFlyCompent.ResFly(from, Coin, nowGold, { delay: 1, layer: UI.flyLayer, hasWords: false })
    this.drums.stopAt(nowMultiple)
    this.treeMotion.play()
    this.treeParticle.restart()
  }
}
