import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { sameId } from '@/data/store'
import type { WorldMarchData } from '@/data/world'
import {
  fadeIn,
  fadeOut,
  type Label,
  type Node,
  type ProgressBar,
  repeatForever,
  runAction,
  sequence,
} from '@/engine'
import { ComponentBase } from '@/framework/component'
import { takeTurns } from '@/ui/effects/takeTurns'
import { TroopRow } from '@/ui/items/TroopRow'

interface Standing {
  isLeader: boolean
  /** At a site. The throne yields nothing. */
  mayGather: boolean
  /** Its units show. */
  isOpen: boolean
  onToggle(): void
  onRecall(): void
}

/** One march of a garrison: its player, its power and what it has gathered. */
export class WorldTroopItem extends ComponentBase {
  LabPower!: Label
  PowerNode!: Node
  ResourceNode!: Node
  LabResource!: Label
  ProgressBar!: ProgressBar
  BtnBack!: Node

  private MarchData: WorldMarchData | undefined
  private standing: Standing | undefined
  private isBlinking = false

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
    this.ResourceNode.active = standing.mayGather
    this.LabResource.text = ''
    this.ProgressBar.progress = 0
    this.cpnUpdate1000MS()
    if (!this.isBlinking) this.blink(standing.mayGather)
  }

  /** A row that goes back into the list's pool loses its actions. */
  override cpnDisable(): void {
    this.isBlinking = false
  }

  private blink(mayGather: boolean) {
    this.isBlinking = true
    if (mayGather) takeTurns(this.PowerNode, this.ResourceNode)
    else runAction(this.PowerNode, repeatForever(sequence(fadeOut(1), fadeIn(1))))
  }

  override cpnUpdate1000MS(): void {
    const { Gatherspeed, GatherStartTime = 0, ArmyLoad = 0 } = this.MarchData?.MarchInfo ?? {}
    if (!Gatherspeed) return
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
