import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import type { Button, Label } from '@/engine'
import { EVENT } from '@/framework/events'
import { RequestId } from '@/net'
import { BaseUI, tip } from '@/ui'
import { Asker } from '@/ui/controls'
import { attackPrices } from '../bosses'

/** Sells one more attack on the world boss. */
export class WorldBossAddAtkNumPanel extends BaseUI {
  numLabel!: Label
  descLabel!: Label
  /** Greyed until the price shows. */
  buyButton!: Button

  private diamondNum = 0
  private readonly asker = new Asker(this)

  override onShow(para: []): void {
    super.onShow(para)
    this.asker.fetch(RequestId.GET_BOSS_ATTACK_INFO, {}).draw(({ data }) => {
      if (!data) return
      const prices = attackPrices()
      this.diamondNum = prices[Number(data.worldBossBuyCount)] ?? prices.at(-1) ?? 0
      this.numLabel.text = String(this.diamondNum)
      this.descLabel.text = LOCAL.getText('purchase_boss_time', this.diamondNum)
      this.buyButton.interactable = true
    })
  }

  /** The device's back key doesn't close it. */
  override onKeyDown(): void {}

  onClickBuyAtkNumBtn(): void {
    if (DATA.UserData.Resource.Gold < this.diamondNum) return tip('system_131802')
    // The boss's popup must hear of the purchase even when this panel has been closed meanwhile.
    this.asker
      .send(RequestId.BUY_WORLD_BOSS_ATTACK_COUNT, {})
      .always(() => EVENT.emit('UpdateWorldBossAtkCount'))
      .draw(() => {
        this.buyButton.interactable = false
        this.close()
      })
  }
}
