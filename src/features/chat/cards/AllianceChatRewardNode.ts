/*
 * Shows the first running reward of the alliance with its giver, multiple and remaining time, and
 * claims it on a click. `InitItem` picks the reward from the store and `UpdateItem` keeps it,
 * because both the countdown and the claim work from that kept record.
 */
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { AllianceChatRewardData } from '@/data/alliance'
import { PlayerInfo } from '@/data/profile'
import type { Label } from '@/engine'
import { RequestId } from '@/net'
import { UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { runningRewards } from '../model/waiting'
import { Banner } from './Banner'

/** A member's timed present to the alliance. */
export class AllianceChatRewardNode extends Banner {
  LabCountAndTime!: Label

  private reward: AllianceChatRewardData | undefined
  private readonly asker = new Asker(this)

  InitItem(): void {
    // With no running reward the card keeps what it showed before.
    const [first] = runningRewards()
    if (first) this.UpdateItem(first)
  }

  UpdateItem(reward: AllianceChatRewardData): void {
    this.reward = reward
    const giver = new PlayerInfo(reward.Player)
    this.showPlayer(giver)
    this.LabContent.text = LOCAL.getText('deploy_017', giver.getDisplayName(), runningRewards().length)
    // Called by hand so that the time stands there at once and not only after the next tick. The
    // tick rewrites this label alone; the count in the text above waits for the next `UpdateItem`.
    this.cpnUpdate1000MS()
  }

  override cpnUpdate1000MS(): void {
    if (!this.reward) return
    const left = GameTools.getSimpleTimeShow(this.reward.End - DATA.ServerTime)
    // `trim` drops the space that is left over when the time text is empty.
    this.LabCountAndTime.text = `${LOCAL.getText('deploy_018', this.reward.Multiple)} ${left}`.trim()
  }

  onReceiveClick(): void {
    if (!this.reward) return
    this.asker
      .send(RequestId.Receive_Alliance_Chat_Reward, { id: this.reward.Id })
      .always(({ data }) => data && UI.OpenUI('CommonRewardPanel', { serverReward: data }))
  }
}
