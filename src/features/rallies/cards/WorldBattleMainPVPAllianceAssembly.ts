import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame, UpdateSpriteFrameByWXUrl } from '@/core/sprite'
import { setting, settingList } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { TargetInfo } from '@/data/battle'
import type { Label, Node } from '@/engine'
import { hasCoordinate, lootOf } from '@/features/battle'
import { CountingCard } from './CountingCard'

const { AllianceAssemlby, RallyAddCount } = GameDefine.BuffType

/** The time that a rally on a monster offers first. */
const FOR_MONSTERS = 2

/** The card on which the player starts a rally, and chooses how long it gathers. */
export class WorldBattleMainPVPAllianceAssembly extends CountingCard {
  lueduo!: Node
  lootLabel!: Label
  timeLabel!: Label
  preTimeNode!: Node
  nextTimeNode!: Node
  marchTimeLabel!: Label

  private allTimes: number[] = []
  private timeIndex = 0

  protected fill(target: TargetInfo): void {
    // Only the records of monsters and camps have an icon, and a text id for a name.
    const isMonster = !!target.icon
    this.nameLabel.text = isMonster ? LOCAL.getText(target.name) : target.name
    if (isMonster) UpdateSpriteFrame(target.icon, this.icon)
    else if (target.Avatarurl) UpdateSpriteFrameByWXUrl(target.Avatarurl, this.icon)
    this.showWay(target, this.marchTimeLabel)
    this.lueduo.active = hasCoordinate(target) && !!target.resource
    this.lootLabel.text = lootOf(target)

    this.allTimes = settingList(SETTING.rallyWaitSeconds)
    this.RefreshTime(isMonster ? FOR_MONSTERS : 0)
  }

  protected countText(placed: number): string {
    const { Buff } = DATA.UserData
    const base = setting(SETTING.mostRallyUnits)
    const places = Buff.getValueWithBuff(
      Buff.getValueWithBuff(base, AllianceAssemlby, true),
      RallyAddCount,
      true,
    )
    // Percentages may give fractions of a unit, but no rounding noise of their own.
    return base ? `${placed}/${Number((places + placed).toFixed(4))}` : ''
  }

  PreTimeClick(): void {
    this.RefreshTime(this.timeIndex - 1)
  }

  NextTimeClick(): void {
    this.RefreshTime(this.timeIndex + 1)
  }

  private RefreshTime(index: number) {
    const last = this.allTimes.length - 1
    this.timeIndex = Math.max(0, Math.min(index, last))
    this.extras.assemblytime = this.allTimes[this.timeIndex]
    this.timeLabel.text = GameTools.getTimeShow(this.extras.assemblytime ?? 0)
    this.preTimeNode.active = this.timeIndex > 0
    this.nextTimeNode.active = this.timeIndex < last
  }
}
