import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { DialogContentComponent } from '@/display/component'
import type { Button } from '@/engine'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { isClosedEarly } from './watchVideo'

const { SP_ArmyRepair } = GameDefine.LumSharePoint

/** Repairs the island's broken tank for a video. It plays one also where the share service offers none. */
export class ArmyRepairPanel extends DialogContentComponent {
  btnVideo!: Button
  private place: number | undefined
  /** The place of the wreck whose video has been watched, until the repair is granted. */
  private static paidFor: number | undefined

  override onShow(para: [wreck?: { readonly Pos: number }]): void {
    super.onShow(para)
    this.place = para[0]?.Pos
    DATA.UserData.RepairByVideo = true
    this.btnVideo.interactable = true
  }

  /** Nothing here comes from the store, and the button may wait for an answer. */
  override renew(): void {}

  /** A claim that was refused is repeated without another video. */
  onClickWatchAd(): void {
    this.btnVideo.interactable = false
    if (this.place !== undefined && ArmyRepairPanel.paidFor === this.place) return this.claim()
    service('share').LumShareSDKDoAction(SP_ArmyRepair, GameDefine.ILumShareType.shartype_watchAd, null, {
      success: () => {
        ArmyRepairPanel.paidFor = this.place
        if (this.isLive()) this.claim()
      },
      fail: code => {
        tip(isClosedEarly(code) ? '100084' : '100085')
        this.settle(!isClosedEarly(code))
      },
    })
  }

  private claim() {
    const { place } = this
    const { UserData } = DATA
    const id = UserData.getShareDataById(SP_ArmyRepair)?.ShareBoxId ?? 0
    NET.send(RequestId.GetShareBoxReward, { id, uid: UserData.StrUid, skip_click_verify: 1 }, ({ data }) => {
      if (data) {
        tip('100083')
        ArmyRepairPanel.paidFor = undefined
      }
      // The map follows the store.
      if (data && place !== undefined) DATA.UserData.ClearObstacleMapData(place)
      this.settle(Boolean(data))
    })
  }

  private settle(closes: boolean) {
    if (!this.isLive()) return
    this.btnVideo.interactable = true
    if (closes) UI.CloseUI('ArmyRepairPanel')
  }
}
