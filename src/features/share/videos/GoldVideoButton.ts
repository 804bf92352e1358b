import { EventId, GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import type { Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import { isResting, restSeconds } from './goldVideoRest'

const { ILumCanUseShareType, ILumShareType, LumSharePoint } = GameDefine
/** All that refreshes the main screen's buttons, and the service's own start. */
const REFRESHED_BY = [
  EventId.Exp_Update,
  EventId.MainUI_Update,
  EventId.UpdateFreeCoin,
  EventId.AllianceHelpUpdate,
  'ShareServiceReady',
] as const

/** The main screen's offer of gold for a video. It rests after each, and shows only while a video is ready. */
export class GoldVideoButton extends ComponentBase {
  newVdeoCoinBtn!: Node
  private hiddenSeconds = 0

  override cpnEnable(): void {
    for (const event of REFRESHED_BY) EVENT.on(event, this.refresh, this)
    this.refresh()
  }

  override cpnDisable(): void {
    for (const event of REFRESHED_BY) EVENT.off(event, this.refresh, this)
  }

  override cpnUpdate1000MS(): void {
    if (!this.newVdeoCoinBtn.active && ++this.hiddenSeconds >= restSeconds() && !isResting()) this.ask()
  }

  onNewVdeoCoinBtnClick(): void {
    UI.OpenUI('VideoGetDiamondPanel', () => this.isLive() && this.refresh())
  }

  private refresh() {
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
