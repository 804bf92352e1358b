import type { BossInfo } from '#/protocol/worldBoss'
import { WorldMapMsgs } from '@/core/const'
import { WorldMapEntityType } from '@/core/world'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import { timeLeftText } from '../bosses'
import { BossTip } from './BossTip'

/** Tells of the boss that is on the map, and leads to it. */
export class WorldBossAppearTipPanel extends BossTip {
  private curData: BossInfo | undefined

  override onShow(para: [boss: BossInfo]): void {
    super.onShow(para)
    this.curData = para[0]
    if (this.curData) this.showBoss(this.curData.bossId)
  }

  protected timeText(): string {
    return timeLeftText(Math.floor((this.curData?.finishTime ?? 0) / 1000))
  }

  onClickFavorBtn(): void {
    if (!this.curData) return
    const { x: tileX, y: tileY, ...boss } = this.curData
    const extData = { ...boss, power: 0, initPower: 0 }
    UI.OpenUI('FavoriteAddPopup', { type: WorldMapEntityType.Boss, tileX, tileY, extData })
  }

  onClickSearchBtn(): void {
    const { curData: boss } = this
    if (boss)
      WorldMapMsgs.send('WorldMapSetTileView', {
        x: boss.x,
        y: boss.y,
        s: service('worldMapModel').SelfServerId,
        mark: true,
      })
    this.close()
  }
}
