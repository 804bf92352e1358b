import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { sameId } from '@/data/store'
import type { WorldMarchData } from '@/data/world'
import type { Label, Node, ProgressBar } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { TroopRow } from '@/ui/items/TroopRow'

interface Standing {
  isLeader: boolean
  /** Its units show. */
  isOpen: boolean
  onToggle(): void
  onRecall(): void
}

/** One march of a garrison: its player, its power and what it has gathered. */
export class WorldTroopItem extends ComponentBase {
  LabPower!: Label
  ResourceNode!: Node
  LabResource!: Label
  ProgressBar!: ProgressBar
  BtnBack!: Node

  private MarchData: WorldMarchData | undefined
  private standing: Standing | undefined

  UpdateItem(march: WorldMarchData, standing: Standing): void {
    const { MarchInfo: info, ArmyInfoList: kinds } = march
    this.MarchData = march
    this.standing = standing
    const { isLeader, isOpen } = standing
    const armies = kinds.map(({ ArmyId: armyId, ArmyNum: count }) => ({ armyId, count }))
    const troop = { name: info.Name, avatar: info.PlayerInfo.getDisplayAvatarUrl(), isLeader, armies }
    this.node.getComponent(TroopRow)!.show(troop, isOpen)
    this.BtnBack.active = sameId(info.Uid, DATA.UserData.UID)
    // Each kind of unit counts once, however many of it march.
    const power = kinds.reduce(
      (sum, { ArmyId }) => sum + (TABLE.getTableDataById('army', ArmyId)?.power ?? 0),
      0,
    )
    this.LabPower.text = LOCAL.getText('101097') + GameTools.GetLargeNumberShow(power)
    this.ResourceNode.active = info.Gatherspeed > 0
    this.cpnUpdate1000MS()
  }

  override cpnUpdate1000MS(): void {
    if (!this.MarchData?.MarchInfo.Gatherspeed) return
    const { Gatherspeed, GatherStartTime, ArmyLoad } = this.MarchData.MarchInfo
    const gathered = Math.min(
      Math.ceil(Math.max(DATA.ServerTime - GatherStartTime, 0) * Gatherspeed),
      ArmyLoad,
    )
    this.LabResource.text = [gathered, ArmyLoad].map(GameTools.GetLargeNumberShow).join('/')
    this.ProgressBar.progress = GameTools.getFloatPercent(gathered, ArmyLoad)
  }

  onToggleArmyClick(): void {
    this.standing?.onToggle()
  }

  onBackClick(): void {
    this.standing?.onRecall()
  }
}
