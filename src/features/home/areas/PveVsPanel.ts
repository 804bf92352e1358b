import type { AreaWar } from '#/protocol/home'
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import type { Label } from '@/engine'
import { service } from '@/framework/service'
import { tip } from '@/ui'
import { BaseUI } from '@/ui/base'
import { fightForArea } from './fightForArea'
import type { PveVsItem } from './PveVsItem'

/** The argument of both panels that precede an area's fight. */
export interface Fight {
  /** The whole record of the fight, as the store keeps it. */
  pveLvId: AreaWar
  areaId: number | string
}

/** Names who guards an area, shows how far the player has come, and starts the fight. */
export class PveVsPanel extends BaseUI {
  name_char!: Label
  /** The stage markers in order; a fight uses only as many as it has stages. */
  stages!: readonly PveVsItem[]
  private fight: Fight | undefined

  override onShow(para: [fight?: Fight]): void {
    super.onShow(para)
    // An area whose fight the server doesn't describe has nothing to show, and no fight to start.
    this.fight = para[0]?.pveLvId?.pve_level && para[0]
    for (const { node } of this.stages) node.active = false
    this.name_char.text = ''
    if (!this.fight) return
    const { pve_level: level, pve_node: node } = this.fight.pveLvId
    this.name_char.text = node.name ? LOCAL.getText(node.name) : ''
    for (const [i, stage] of this.stages.entries()) {
      stage.node.active = i < level.level_count
      stage.onShowView(i >= level.order, i === level.order - 1)
    }
  }

  OnLevelClick(): void {
    const { fight } = this
    if (!fight) return
    if (service('tutorial').GuideStep === GameDefine.GuideState.PVE)
      service('analytics').PostUserGuide({ guideid: '7202' })
    if (!DATA.UserData.Armys.some(army => army.CanBattle)) return tip('100043')
    this.close()
    const { order, level_count } = fight.pveLvId.pve_level
    fightForArea(fight.pveLvId, Number(fight.areaId), LOCAL.getText('100049', `${order}/${level_count}`))
  }
}
