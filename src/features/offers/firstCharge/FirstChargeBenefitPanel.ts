import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { FIRST_PACK_UNITS } from '@/core/tools/rules/gifts'
import { DATA } from '@/data'
import { DialogContentComponent } from '@/display/component'
import type { Label, Node, Sprite } from '@/engine'
import { EVENT, hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { UI } from '@/ui'
import { Asker, type KeyButton } from '@/ui/controls'
import { FIRST_CHARGE_IDS } from '../catalogue/offerIds'
import { coinEstimate, promisedUnit } from '../catalogue/promises'
import type { OfferButton } from '../pay/OfferButton'

const { ResourceType, RewardItemData } = GameDefine

/** The parts of a first pack that no reward row names. */
function suppliesOf(offerId: number): GameDefine.RewardItemData[] {
  const rule = FIRST_PACK_UNITS[offerId]
  if (!rule) return []
  return [
    new RewardItemData(ResourceType.Coin, coinEstimate()),
    new RewardItemData(ResourceType.Army, 1, promisedUnit(rule)),
  ]
}

/**
 * Advertises the first purchase, and once that is bought, the second pack; hands out the bonus for any first purchase. It
 * closes when neither pack is on sale and no bonus waits.
 */
export class FirstChargeBenefitPanel extends DialogContentComponent {
  static override readonly hears = hearing<FirstChargeBenefitPanel>({ Exchange_Update: 'drawBonusOrClose' })

  bgSp!: Sprite
  pitchLabel!: Label
  rewardContent!: Node
  chargeBtn!: OfferButton
  getBtn!: KeyButton

  private readonly asker = new Asker(this)

  override onShow(_: []): void {
    this.initData()
  }

  getClick(): void {
    this.asker
      .send(RequestId.FIRST_CHARGE_GET, {})
      .always(({ data }) => {
        if (data?.reward) UI.OpenUI('CommonRewardPanel', { serverReward: data.reward, isPay: false })
      })
      .draw(() => this.initData())
  }

  /** Whichever offer it was, and however it ended. */
  onFMessage_MVC_PAY_EXCHANGE_RESULT(): boolean {
    EVENT.emit('FIRSTCHARGEBENEFITDATACHANGE')
    UI.CloseUI('firstChargeBenefitPanel')
    return true
  }

  /** The pack itself changes only with a tap, or he would buy another one than he sees. */
  drawBonusOrClose(): void {
    const canClaim = DATA.UserData.firstChargeBenefit?.canClaim
    // A server that doesn't tell leaves the button as it is.
    this.getBtn.isPale = canClaim === false
    if (!canClaim && !service('exchange').getFirstChargeOffer()) UI.CloseUI('firstChargeBenefitPanel')
  }

  private initData() {
    this.drawBonusOrClose()
    const offer = service('exchange').getFirstChargeOffer()
    if (!offer) return
    this.rewardContent.destroyChildren()
    this.pitchLabel.text = LOCAL.getText(`first_pack_${offer.id}`)
    const picture = offer.id === FIRST_CHARGE_IDS[0] ? 'firstChargeBenefit' : 'secondChargeBenefit'
    GameTools.setSpriteFrame(`UI/ko_texture/${picture}`, this.bgSp)
    const [all, canClick, showCounts, atOnce] = [0, false, true, true]
    for (const supply of suppliesOf(offer.id))
      GameTools.addOnePropItemToTargetNode(supply, this.rewardContent, showCounts, canClick, atOnce)
    GameTools.AddRewardToNode(this.rewardContent, offer.reward, all, canClick, showCounts)
    this.chargeBtn.show(offer, { gone: () => this.initData() })
  }
}
