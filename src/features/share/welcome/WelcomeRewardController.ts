import type { Reward } from '#/protocol'
import { GameDefine, MvcMsgs } from '@/core/const'
import { DATA } from '@/data'
import type { ShareBoxData } from '@/data/share'
import { NET, NO_ANSWER, RequestId, SingleRequest } from '@/net'
import { tip, UI } from '@/ui'

/** The gift for new players: free once an invited friend has come, or for gold at once. */
export class WelcomeRewardController {
  private readonly purchase = new SingleRequest()

  isWelcomeRewardShow(): boolean {
    return DATA.UserData.FunctionOn(GameDefine.FunctionKey.newbie_reward) && !this.isGetWelcomeReward()
  }

  isGetWelcomeReward(): boolean {
    return DATA.UserData.IsGetMunitions > 0
  }

  getShareId(): GameDefine.LumSharePoint {
    return GameDefine.LumSharePoint.SP_WelcomeReward
  }

  getShareBoxId(): number {
    return DATA.UserData.getShareDataById(this.getShareId())?.ShareBoxId ?? -1
  }

  /** The server makes the box when the first friend comes. */
  getWelcomeRewardShareBox(): ShareBoxData | undefined {
    return DATA.UserData.getShareBoxDataById(this.getShareBoxId())
  }

  isHaveWelcomeRewardShareBox(): boolean {
    return this.getWelcomeRewardShareBox() !== undefined
  }

  /** Announces the box if the last push has brought it. */
  checkWelcomeReward(hadIt: boolean): void {
    if (hadIt || !this.isHaveWelcomeRewardShareBox()) return
    tip('100504')
    MvcMsgs.send(MvcMsgs.Names.MVC_WELCOME_REWARD_INVITE_UPDATE)
  }

  getRewardByShareBox(): void {
    const box = this.getWelcomeRewardShareBox()
    const friend = box?.PlayerList[0]
    if (!box || !friend) return
    NET.send(RequestId.GetShareBoxReward, { id: box.Id, uid: friend.Uid }, ({ data }) => showReward(data))
    MvcMsgs.send(MvcMsgs.Names.MVC_WELCOME_REWARD_GET_RESULT)
  }

  getRewardByGold(): void {
    this.purchase.send(RequestId.GoldGetWelcomeReward, {}, ({ data, status }) => {
      // A second tap, which is held back, must not close the panel.
      if (status === NO_ANSWER) return
      showReward(data)
      MvcMsgs.send(MvcMsgs.Names.MVC_WELCOME_REWARD_GET_RESULT)
    })
  }
}

function showReward(serverReward?: Reward) {
  if (serverReward) UI.OpenUI('CommonRewardPanel', { serverReward })
}
