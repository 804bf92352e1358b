/*
 * Plays the full-screen gift effect on the `PlayValentineAnim` event. The player's choice is asked
 * for at each notice, before the effect is loaded, so a refusal made meanwhile counts from the
 * next gift.
 */
import type { GameDefine } from '@/core/const'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { showEffect } from '@/ui'
import type { ActivityValentineAnimComponent } from './ActivityValentineAnimComponent'

/** Plays the effect of a rose gift when its notice begins. */
export class RoseBroadcast extends ComponentBase {
  static override readonly hears = hearing<RoseBroadcast>({ PlayValentineAnim: 'showValentineAnim' })

  showValentineAnim(notice?: GameDefine.SystemNoticeData): void {
    if (service('valentineGifts').CheckShowAnime() === false) return
    showEffect('ko_prefab/activity/TopPresentEffect', 'valentine', node => {
      const effect = node.getComponent<ActivityValentineAnimComponent>('ActivityValentineAnimComponent')
      // Without a notice the effect still plays, but no players are set.
      if (notice) effect?.setPlayer(notice.fromPlayerInfo, notice.toPlayerInfo)
    })
  }
}
