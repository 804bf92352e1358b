// The two one-time rewards of the mini-game platform. Their tabs are the client's own and have no activity record.
import type { Reward } from '#/protocol'
import { EventId } from '@/core/const'
import { DATA } from '@/data'
import type { Button } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'

/** The platform's scenes of a start from the player's lists of mini programs. */
const FROM_FAVORITES = ['1103', '1104', '1089']

class AccountReward extends ComponentBase {
  btnReceive!: Button
  protected readonly asker = new Asker(this)

  protected showClaimed(reward: Reward): void {
    EVENT.emit(EventId.ACTIVITY_ICON_UPDATE)
    service('resFly').Bring(this.btnReceive.node, reward)
    if (this.isLive()) this.btnReceive.interactable = false
  }
}

/** The reward for following the game's official account. */
export class ActivityPublicAddress extends AccountReward {
  onReceiveRewardClick(): void {
    if (DATA.UserData.UnionId === 0) return void UI.OpenUI('PublicAddressPanel')
    if (DATA.UserData.SubWxPubAcctReward !== 0) return tip('100445')
    this.asker.send(RequestId.PublicAddressReweard, {}).always(({ data }) => {
      if (!data) return
      DATA.UserData.SubWxPubAcctReward = data.subWxPubAcctReward
      this.showClaimed(data.reward)
    })
  }
}

/** The reward for adding the game to the player's mini programs and starting it from there. */
export class ActivityFavWx extends AccountReward {
  onReceiveRewardClick(): void {
    if (!FROM_FAVORITES.includes(service('launch').From)) return void UI.OpenUI('FavWxPanel')
    if (DATA.UserData.FavWxReward !== 0) return tip('110128')
    this.asker.send(RequestId.FavWxReweard, {}).always(({ data }) => {
      if (!data) return
      DATA.UserData.FavWxReward = data.favWx
      this.showClaimed(data.reward)
    })
  }
}
