/*
 * Sells the collector's next level in two ways, by a payment or for gold, and shows what that
 * level brings. `ExchangeUpdate` redraws everything from the present level and offer: on show, on
 * `Exchange_Update` and after the gold request. A payment's result arrives as a message apart from
 * the click, and the id of the started offer links the two. The gold way sends its own request and
 * handles the answer in place.
 */
import { GameDefine, type MvcMsgs } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '@/data'
import type { Button, Label, Node } from '@/engine'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { BaseUI, confirmGold, tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { chargeBonusText, chargeLevel, getDataConfigDataByChargeLevel, hoursText, TOP_LEVEL } from './charge'

/**
 * A function and not a constant, because the price follows the level, which changes while the
 * panel is open.
 */
const goldPrice = () => getDataConfigDataByChargeLevel(SETTING.collectorPrices, chargeLevel())
const offer = () => service('exchange').getCanPayExchangeConfigArrayByType(GameDefine.GiftType.AUTOCOLLECT)[0]

/** Raises the collector's level: by a paid offer where the player can pay, else for gold. */
export class AutoCollectLevelUp extends BaseUI {
  static override readonly hears = hearing<AutoCollectLevelUp>({ Exchange_Update: 'ExchangeUpdate' })

  LabChargeLevel!: Label
  LabEffectTime!: Label
  LabNextTime!: Label
  LabEffectBuff!: Label
  maxHideNode!: Node
  buyBtn!: Button
  LabPrice!: Label
  iosbuyBtn!: Node
  iosPrice!: Label

  /** The offer whose payment was started last, or 0. */
  private CurrPayId = 0
  private GoldLevelUpReward: RowOf<'reward'> | undefined
  private readonly asker = new Asker(this)

  override onShow(para: []): void {
    super.onShow(para)
    this.ExchangeUpdate()
  }

  ExchangeUpdate(): void {
    const [level, paid, exchange] = [chargeLevel(), offer(), service('exchange')]
    const isTop = level >= TOP_LEVEL
    // When the offer is gone the last reward is kept, since the gold way still lets it fly after
    // its answer.
    if (paid) this.GoldLevelUpReward = TABLE.getTableDataById('reward', paid.reward)
    this.LabChargeLevel.text = String(level)
    this.LabEffectTime.text = hoursText(level)
    this.LabNextTime.text = hoursText(level + 1)
    this.LabEffectBuff.text = chargeBonusText()
    this.maxHideNode.active = this.buyBtn.interactable = !isTop
    // At the top level the pay button stays in sight but can't be pressed. Below it, the pay
    // button needs both an offer and the ability to pay; otherwise the gold button takes its
    // place.
    this.buyBtn.node.active = isTop || Boolean(paid && exchange.canPay)
    this.iosbuyBtn.active = !this.buyBtn.node.active
    this.iosPrice.text = String(goldPrice())
    if (isTop) this.LabPrice.text = LOCAL.getText('100193')
    else if (paid) this.LabPrice.text = `${exchange.getPriceWithUnit(paid)} ${LOCAL.getText('100194')}`
  }

  OnPayClick(): void {
    if (chargeLevel() >= TOP_LEVEL) return tip('100195')
    const paid = offer()
    // A cancelled payment sends no result, so the button can't wait for one. The pay model takes one order at a time.
    if (!paid) return
    this.CurrPayId = paid.id
    service('analytics').PostAction('AutoCollectPay2')
    service('exchange').payByExchangeId(paid.id, 'ExBuyAutoCollect')
  }

  onFMessage_MVC_PAY_EXCHANGE_RESULT({ data }: MvcMsgs.Message<'MVC_PAY_EXCHANGE_RESULT'>): boolean {
    // Results of other purchases arrive here too, and must not be celebrated as a new level.
    if (Number(data.exchangeId) !== this.CurrPayId) return true
    // Cleared after a failure as well, so a repeated result for the same offer opens nothing.
    this.CurrPayId = 0
    if (!data.isSuc) return true
    service('analytics').PostAction('AutoCollectPay3')
    UI.OpenUI('ACLevelUpShowPanel')
    return true
  }

  onGoldLevelUpClick(): void {
    if (DATA.UserData.Resource.Gold < goldPrice()) return tip('100178')
    confirmGold(goldPrice, this, () =>
      this.asker
        .send(RequestId.AUTO_COLLECT_GOLD_LEVEL_UP, {})
        .always(({ ok }) => {
          if (!ok || !this.GoldLevelUpReward) return
          UI.OpenUI('ACLevelUpShowPanel')
          service('resFly').Bring(this.iosbuyBtn, this.GoldLevelUpReward)
        })
        .draw(() => this.ExchangeUpdate()),
    )
  }
}
