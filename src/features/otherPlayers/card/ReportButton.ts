import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Button } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { NET, RequestId } from '@/net'
import { tip } from '@/ui'
import { CONFIRM } from '@/ui/confirm/Questions'

/** Reports a player for what he wrote in chat. The device remembers until when he can't be reported again. */
export class ReportButton extends ComponentBase {
  btnReport!: Button
  /** The reported player's name in the tip; empty until the card's data has come. */
  PlayerName = ''

  private uid = ''

  offer(uid: string): void {
    this.uid = uid
    this.node.active = DATA.UserData.FunctionOn(GameDefine.FunctionKey.ChatReport)
    this.btnReport.interactable = DATA.ServerTime > DATA.UserData.getLocalData(this.ChatReportKey, 0)
  }

  onReportClick(): void {
    CONFIRM.ShowView(
      LOCAL.getText('banned_toast_003'),
      LOCAL.getText('banned_toast_002'),
      this,
      this.sendReportToServer,
    )
  }

  private get ChatReportKey(): string {
    return `${GameDefine.LocalDataKey.ChatReportCD}_${this.uid}`
  }

  /** The pause begins with the report, whatever the server answers. */
  private sendReportToServer() {
    const pause = Number.parseInt(GameTools.getDataConfigData(SETTING.reportPauseSeconds), 10)
    if (pause > 0) DATA.UserData.setLocalData(this.ChatReportKey, DATA.ServerTime + pause)
    if (this.isLive()) this.btnReport.interactable = false
    NET.send(RequestId.ChatReport, { ban_uid: this.uid }, ({ ok }) => {
      if (ok) tip('banned_toast_004', this.PlayerName)
    })
  }
}
