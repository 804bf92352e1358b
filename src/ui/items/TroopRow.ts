import { instantiate, type Label, type Node, type Prefab } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { Avatar } from '../widgets/Avatar'
import { ArmyIconItem } from './ArmyIconItem'

/** What one player has sent to a rally, a city or a garrison. */
export interface Troop {
  name: string
  /** The player's avatar address. */
  avatar: string
  isLeader?: boolean
  /** A count of 0 isn't shown. */
  armies: { armyId: number | string; count: number }[]
}

const KINDS_A_LINE = 5
/** Height of the unit grid, and what each full line of units adds. */
const GRID = { base: 160, line: 100 }

/**
 * A player's row in a list of troops, which unfolds to show the units. The kit's `TroopPlate` mounts it. In a
 * `LongList`, pass `TroopRow.gridHeight` of the unfolded row as the list's extra height.
 */
export class TroopRow extends ComponentBase {
  playerName!: Label
  playerIcon!: Avatar
  leaderMark!: Node
  expandBtn!: Node
  foldBtn!: Node
  /** The plate, and the unit grid's ground below it. */
  body!: Node
  background!: Node
  armyParnent!: Node
  armyPrefab!: Prefab

  static gridHeight(kinds: number): number {
    return GRID.base + GRID.line * Math.floor(kinds / KINDS_A_LINE)
  }

  show({ name, avatar, isLeader = false, armies }: Troop, isOpen: boolean): void {
    this.playerName.text = name
    this.playerIcon.show(avatar)
    this.leaderMark.active = isLeader
    this.expandBtn.active = !isOpen
    this.foldBtn.active = this.background.active = isOpen

    const { node, body, background } = this
    const grid = isOpen ? TroopRow.gridHeight(armies.length) : 0
    node.height = body.height + grid
    body.y = grid / 2
    background.height = grid + body.height / 2
    background.y = (background.height - node.height) / 2
    this.armyParnent.destroyChildren()
    for (const { armyId, count } of isOpen ? armies : []) {
      const icon = instantiate(this.armyPrefab)
      this.armyParnent.addChild(icon)
      icon.getComponent(ArmyIconItem)!.updateItem(armyId, false, count)
    }
  }
}
