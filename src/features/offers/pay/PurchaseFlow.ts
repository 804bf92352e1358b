import { GameDefine, PayMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import type { ExchangeConfig, OfferCatalogue } from '@/data/offers'
import { service } from '@/framework/service'
import { NET, RequestId, SingleRequest } from '@/net'
import { CONFIRM, tip } from '@/ui'

const { FunctionKey, ItemType } = GameDefine

/** Has an offer paid: with money, with crystals, or by a developer with nothing. Loads at the first tap on a price. */
export class PurchaseFlow {
  /** By the offer's id. */
  private readonly payments = new SingleRequest()

  constructor(private readonly catalogue: OfferCatalogue) {}

  start(offer: ExchangeConfig, price: number): void {
    const { id } = offer
    if (this.payments.holdsBack(id)) return
    const name = textOf(offer.name)
    const qnPayId = textOf(offer.qnPayId)
    const payWithMoney = () => {
      // The offer may have ended while the player chose how to pay.
      if (!this.catalogue.getCanPayExchangeConfigById(id)) return tip('skin_get_toast_001')
      PayMsgs.send(PayMsgs.Names.PayMsgsRequest, { id, product_id: price, price, name, qnPayId })
    }
    if (import.meta.env.DEV && service('devConfig').paysAsDeveloper) this.payAsDeveloper(id)
    else if (canPayWithCrystals(offer)) this.askHowToPay(offer, payWithMoney)
    else payWithMoney()
  }

  /** To close the question is to decline the crystals: the store then asks for the money. */
  private askHowToPay({ id, crystal }: ExchangeConfig, payWithMoney: () => void) {
    CONFIRM.ask({
      content: LOCAL.getText('crystal_002', String(crystal)),
      useRichText: true,
      title: LOCAL.getText('100114'),
      delegate: this,
      sureCallBack: () => this.crystalPayByExchangeId(id),
      cancelCallBack: payWithMoney,
      btnSureString: LOCAL.getText('crystal_008'),
      btnCancleString: LOCAL.getText('crystal_007'),
    })
  }

  private crystalPayByExchangeId(exchangeId: number) {
    this.payments.through(
      ended =>
        NET.send(RequestId.CRYSTAL_SendPayToServer, { exchangeId }, ({ data }) => {
          ended()
          const paid = this.catalogue.getExchangeConfigById(data?.exchangeId ?? 0)
          if (data?.use && paid) tip('crystal_005', String(data.use), LOCAL.getText(paid.name))
        }),
      exchangeId,
    )
  }

  private payAsDeveloper(exchangeId: number) {
    this.payments.through(ended => NET.send(RequestId.DEV_SendPayToServer, { exchangeId }, ended), exchangeId)
  }
}

const textOf = (id: string) => id && LOCAL.getText(id)

function canPayWithCrystals({ use_crystal, crystal }: ExchangeConfig): boolean {
  const { UserData } = DATA
  const held = UserData.getItemAmountByType(ItemType.CRYSTAL_BESEND)
  return UserData.FunctionOn(FunctionKey.crystal) && use_crystal > 0 && crystal <= held
}
