import { LOCAL } from '@/core/local'
import { isTooHighToHelp } from '@/core/tools/rules/donations'
import { DATA } from '@/data'
import type { AllianceHelpData } from '@/data/alliance'
import { type Node, type Point, point, toWorld } from '@/engine'
import { service, singleton } from '@/framework/service'
import { NO_ANSWER, RequestId, SingleRequest } from '@/net'
import { CONFIRM, tip, UI } from '@/ui'
import { askUnlessSilenced } from '@/ui/confirm/askUnlessSilenced'

const canPay = (help: AllianceHelpData) => DATA.UserData.Resource.Coin >= help.Num

function hasEarnedEnough(): boolean {
  const { AllianceHelpHonorCount, AllianceHelpHonorMax } = DATA.UserData.Alliance
  return AllianceHelpHonorCount >= AllianceHelpHonorMax
}

/**
 * Helps a member: the checks, the two questions and the request. It holds on to the request that was tapped, because
 * the row may show another one by the time a question or the server has been answered.
 */
export class Helper {
  /** Locks all rows: a push may move another request under the finger before the answer is there. */
  private readonly request = new SingleRequest()

  help(help: AllianceHelpData, button: Node): void {
    const [ownLevel, { level }] = [DATA.UserData.Level, help.PlayerInfo]
    if (this.request.holdsBackAll()) return
    if (!canPay(help)) return tip('100323')
    if (isTooHighToHelp(level, ownLevel)) return tip('league_ui_006')
    const from = toWorld(button, point())
    const agreed = () => this.SureHelpMember(help, from)
    if (ownLevel >= level) agreed()
    else
      askUnlessSilenced('ShowOverLevelTips', LOCAL.getText('league_help_001'), this, agreed, {
        title: '100127',
      })
  }

  private SureHelpMember(help: AllianceHelpData, from: Point) {
    // The coins may have changed while the question was open.
    if (!canPay(help)) return tip('110095')
    if (!hasEarnedEnough()) return this.send(help, from)
    CONFIRM.ShowView(LOCAL.getText('100355'), LOCAL.getText('110111'), this, () => this.send(help, from))
  }

  private send(help: AllianceHelpData, from: Point) {
    const { Alliance } = DATA.UserData
    const honor = hasEarnedEnough() ? 0 : help.Honor
    const params = { helpedUid: String(help.Uid), type: help.Type, qid: help.Qid }
    this.request.send(RequestId.ALLIANCE_HELP_MEMBER, params, reply => {
      const { data, status } = reply
      if (data) {
        tip('100356', help.PlayerInfo.getDisplayName(LOCAL.getText('110085')))
        service('resFly').FlyFromPos(from, { honor }, { layer: UI.flyLayer })
        Alliance.UpdateAllianceHelpHonorCount(data.alHelpCoinDailyHonor ?? Alliance.AllianceHelpHonorCount)
      } else reply.explain('110098')
      // A refused request isn't offered again until the list is fetched anew.
      if (status !== NO_ANSWER) Alliance.DeleteAllianceHelpData(help.Id)
    })
  }
}

export const HELPER = singleton('coinHelper', () => new Helper())
