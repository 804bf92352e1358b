import { APP_LIST_SHARE } from '@/core/const/account'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { PFOpenData } from '@/platform'
import { BaseUI, tip } from '@/ui'
import { Asker } from '@/ui/controls'

/** The platform's numbers for a start from the list of the player's own apps. */
const APP_LIST_SCENES = ['1103', '1104']

function reward() {
  const entry = DATA.UserData.getShareDataById(APP_LIST_SHARE)
  return entry?.Reward === undefined ? undefined : TABLE.getTableDataById('reward', entry.Reward)
}

/** Rewards a start from the platform's list of the player's own apps. A tap beside its button closes it. */
export class MyAppRewardPanel extends BaseUI {
  claimBtn!: Node
  amount!: Label

  private readonly asker = new Asker(this)

  override onShow(para: []): void {
    super.onShow(para)
    this.amount.text = String(reward()?.gold ?? '')
    service('analytics').PostAction('OpenMyAppReward')
  }

  GetReward(): void {
    if (!APP_LIST_SCENES.includes(String(PFOpenData.Instance.From))) return tip('100163')
    this.asker
      .send(RequestId.ShareId, { id: APP_LIST_SHARE })
      .always(({ ok }) => {
        if (!ok) return
        service('analytics').PostAction('GetMyAppReward')
        service('resFly').Bring(this.claimBtn, reward())
      })
      .draw(({ ok }) => ok && reward() && this.close())
  }
}
