import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { AllianceWelfareType } from '@/data/alliance'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { tip, UI } from '@/ui'

const { FunctionKey } = GameDefine

const isOn = () => DATA.UserData.FunctionOn(FunctionKey.AllianceHelp)

/** The ways into coin help and welfare. */
export const allianceHelp = {
  /** Fetches the members' requests and the player's own. */
  getHelpList(): void {
    const { Alliance } = DATA.UserData
    if (!DATA.UserData.hasAllianceFeature(FunctionKey.AllianceHelp)) return
    NET.send(RequestId.ALLIANCE_GET_HELPLIST, {}, ({ data }) => {
      if (data) Alliance.UpdateAllianceHelpData(data)
    })
  },

  /** Opens the help panel, or says that help is switched off. */
  ShowView(): void {
    if (isOn()) UI.OpenUI('AllianceHelpPanel')
    else tip('110090')
  },

  /** The last step of the welcome popups. True when something waits to be claimed, and its popup opens. */
  AutoPupupView(): boolean {
    const alliance = service('alliance')
    if (alliance.haveAllianceFakeGift()) UI.OpenUI('AllianceWelfarePanel', AllianceWelfareType.FakeGift)
    else if (alliance.haveAllianceHelp()) UI.OpenUI('AllianceWelfarePanel', AllianceWelfareType.Help)
    else return false
    return true
  },
}
