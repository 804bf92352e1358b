/*
 * Merges the units of one player into counted groups and shows them together with his heroes. The
 * list widget settles his name and side, has getArmyList do the grouping, and passes heroes and
 * groups to fillCells, which puts both kinds of cell under armyNodes. Cells are reused from one
 * report to the next, so each filling has to set again whatever the last one may have changed.
 */
import type { ReportPlayer } from '#/protocol/battle'
import type { Mail } from '#/protocol/mail'
import { LOCAL, levelText } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { monsterOf } from '@/data/battle'
import { HeroData } from '@/data/heroes'
import { FWSAssertCaches } from '@/display/assets'
import {
  type Component,
  type ComponentClass,
  instantiate,
  type Label,
  type Node,
  type Sprite,
} from '@/engine'
import { ComponentBase } from '@/framework/component'
import { UI } from '@/ui'
import { HeroItem } from '@/ui/items/HeroItem'
import { faceOf } from '../faces'
import { getUnitsOf, isAttacker } from '../NBattleReportBiz'
import {
  PREFAB_ARMY_CELL,
  PREFAB_HERO_CELL,
  type ReportDetail,
  type ReportWidget,
  NBattleReportUnitRuntimeState as State,
  stateOf,
} from '../NBattleReportCommon'

/** Keeps the army cells behind the hero cells, whichever were made first. */
const ARMY_ORDER = 100

/** Units of one kind that met the same fate. */
interface ArmyGroup {
  armyId: number
  state: State
  count: number
}

/** The living first, then the wounded, then the dead; among those, the highest level first. */
export function getArmyList(detail: ReportDetail, { uid }: ReportPlayer): ArmyGroup[] {
  const groups = new Map<string, ArmyGroup>()
  for (const unit of getUnitsOf(detail, uid)) {
    // A unit without a list of uuids stands for itself and counts once, by its own isDead.
    const { armyId, uuids = [unit] } = unit
    for (const { isDead } of uuids) {
      const state = stateOf(isDead)
      const key = `${armyId} ${state}`
      // The count starts at 1 and grows with each unit of the same key: two units of army 10003 in
      // one state make one group with count 2.
      groups.set(key, { armyId, state, count: 1 + (groups.get(key)?.count ?? 0) })
    }
  }
  // An army that the table lacks sorts as level 0.
  const level = ({ armyId }: ArmyGroup) => TABLE.getTableDataById('army', armyId)?.level ?? 0
  // Level matters only when the states are equal, so a living unit of level 1 precedes a dead one
  // of level 9. This relies on State numbering the living lowest and the dead highest. Full ties
  // keep the order in which the groups were first met.
  return [...groups.values()].sort((a, b) => a.state - b.state || level(b) - level(a))
}

export class NBPWidgetArmyCell extends ComponentBase {
  armyIcon!: Sprite
  armyLevel!: Label
  /** The number of units in the group, whatever their fate. */
  armyWounded!: Label
  iconDead!: Node
  iconRepair!: Node

  show({ armyId, state, count }: ArmyGroup): void {
    const row = TABLE.getTableDataById('army', armyId)
    // A reused cell still holds the picture of its former group, so that goes before the new one
    // is requested.
    this.armyIcon.spriteFrame = null
    GameTools.UpdateArmyIcon(row, this.armyIcon)
    this.armyLevel.text = row ? levelText(row.level) : ''
    this.armyWounded.text = `x${count}`
    // A group of living units shows neither icon.
    this.iconDead.active = state === State.Dead
    this.iconRepair.active = state === State.Wounded
  }
}

/** One player's part of a report: his heroes, and what became of his units. */
export class NBPWidgetArmyList extends ComponentBase implements ReportWidget {
  armyNodes!: Node
  forceName!: Label
  playerName!: Label
  attackerBg!: Node
  defenderBg!: Node
  totalCount!: Label
  titleNode!: Node

  /**
   * Kept for onDetailButtonClick, which gets no report of its own.
   */
  private cachedPlayer: ReportPlayer | null = null

  setMailData(_mail: Mail, detail: ReportDetail, player: ReportPlayer | null): void {
    if (!player) return
    this.cachedPlayer = player
    // A uid of 0 marks the monster's side, whose name comes from the report's pveId instead of a
    // profile.
    const isNobody = Number(player.uid) === 0
    const hasAttacked = isAttacker(detail, player.uid)
    const name = (isNobody ? monsterOf(detail.reportStr.pveId) : faceOf(player))?.name
    this.playerName.text = name ?? LOCAL.getText('kingdom_070')
    this.attackerBg.active = this.titleNode.active = hasAttacked
    this.defenderBg.active = !hasAttacked
    this.forceName.text = LOCAL.getText(hasAttacked ? 'mbp_d_020' : 'mbp_d_021')

    const groups = getArmyList(detail, player)
    this.totalCount.text = String(groups.reduce((sum, { count }) => sum + count, 0))
    this.fillCells(PREFAB_HERO_CELL, HeroItem, player.heroList ?? [], (cell, hero) =>
      cell.init(new HeroData(hero)),
    )
    this.fillCells(PREFAB_ARMY_CELL, NBPWidgetArmyCell, groups, (cell, group) => {
      cell.node.zIndex = ARMY_ORDER
      cell.show(group)
    })
  }

  onDetailButtonClick(): void {
    UI.OpenUI('MailBattleBuffsPanel', LOCAL.getText('112002'), this.cachedPlayer?.effectBuffs ?? [])
  }

  /** Reuses the cells of that class, and makes or removes as many as it takes. */
  private fillCells<Cell extends Component, Entry>(
    path: string,
    cellClass: ComponentClass<Cell>,
    entries: readonly Entry[],
    fill: (cell: Cell, entry: Entry) => void,
  ) {
    // Picking by class keeps hero cells and army cells apart, though they share a parent. The
    // filter returns a new array, so destroying nodes below doesn't disturb the loop.
    const cells = this.armyNodes.children.filter(node => node.getComponent(cellClass))
    // With five cells and three entries, the cells at 3 and 4 go; with no more cells than entries,
    // the slice is empty.
    for (const surplus of cells.slice(entries.length)) surplus.destroy()
    for (const [i, entry] of entries.entries()) {
      // Beyond the existing cells, cells[i] is undefined and a new one is made, which has no
      // parent until it is added here.
      const node = cells[i] ?? instantiate(FWSAssertCaches.getPrefab(path)!)
      if (!node.parent) this.armyNodes.addChild(node)
      fill(node.getComponent(cellClass)!, entry)
    }
  }
}
