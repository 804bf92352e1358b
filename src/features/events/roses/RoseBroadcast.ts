/*
 * Listens for the Valentine event while enabled, shows the effect's prefab, and hands the notice's
 * two players to the component on its node.
 */
import { EventId, type GameDefine } from '@/core/const'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { findService } from '@/framework/service'
import { showEffect } from '@/ui'

/** The component on the root of the effect's prefab. */
interface ValentineEffect {
  setPlayer(giver: string, receiver: string): void
}

/** Plays the effect of a rose gift when its notice begins. */
export class RoseBroadcast extends ComponentBase {
  override cpnEnable(): void {
    EVENT.on(EventId.PlayValentineAnim, this.showValentineAnim, this)
  }

  override cpnDisable(): void {
    EVENT.off(EventId.PlayValentineAnim, this.showValentineAnim, this)
  }

  showValentineAnim(notice?: GameDefine.SystemNoticeData): void {
    // Only an explicit false stops the effect. Without the service the optional call gives
    // undefined, and the effect plays.
    if (findService('valentineGifts')?.CheckShowAnime() === false) return
    showEffect('ko_prefab/activity/TopPresentEffect', 'valentine', node => {
      const effect = node.getComponent('ActivityValentineAnimComponent') as unknown as ValentineEffect | null
      // An event without a notice still shows the effect, but sets no names.
      if (notice) effect?.setPlayer(notice.fromPlayerInfo, notice.toPlayerInfo)
    })
  }
}
