import { EventId, GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import type { Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import { isResting, restSeconds } from './goldVideoRest'

const { ILumCanUseShareType, ILumShareType, LumSharePoint } = GameDefine

/** The main screen's offer of gold for a video. It rests after each, and shows only while a video is ready. */
export class GoldVideoButton extends ComponentBase {
  /** All that refreshes the main screen's buttons, and the service's own start. */
  static override readonly hears = hearing<GoldVideoButton>({
    [EventId.Exp_Update]: 'refresh',
    [EventId.MainUI_Update]: 'refresh',
    [EventId.UpdateFreeCoin]: 'refresh',
    [EventId.AllianceHelpUpdate]: 'refresh',
    ShareServiceReady: 'refresh',
  })

  newVdeoCoinBtn!: Node
  private hiddenSeconds = 0

  override cpnEnable(): void {
    this.refresh()
  }

  override cpnUpdate1000MS(): void {
    if (!this.newVdeoCoinBtn.active && ++this.hiddenSeconds >= restSeconds() && !isResting()) this.ask()
  }

  onNewVdeoCoinBtnClick(): void {
    UI.OpenUI('VideoGetDiamondPanel', () => this.isLive() && this.refresh())
  }

  refresh(): void {
    this.newVdeoCoinBtn.active = false
    this.hiddenSeconds = 0
    if (!isResting()) this.ask()
  }

  private ask() {
    this.hiddenSeconds = 0
    if (GameTools.CheckVideoShowMax(false)) return
    const { canUse_WatchAd } = ILumCanUseShareType
    service('share').LumShareSDKGetShareType(LumSharePoint.SP_FreeDiamondLeftVideo, canUse_WatchAd, type => {
      if (this.isLive()) this.newVdeoCoinBtn.active = type === ILumShareType.shartype_watchAd && !isResting()
    })
  }
}
