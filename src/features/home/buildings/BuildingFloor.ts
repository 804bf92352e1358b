import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { instantiate, type Node } from '@/engine'
import { withPrefab } from '../items/withPrefab'
import type { BuildingItem } from './BuildingItem'

const { Board } = GameDefine.MapPointType
/** The border of the templates. */
const USUAL = 'building_road_1_side'
/** Steps from a tile to the four tiles that share an edge with it, in the order of the borders 1 to 4. */
const NEIGHBOURS = [
  [-1, -1],
  [1, -1],
  [1, 1],
  [-1, 1],
] as const

/** Floor tiles have a border wherever no other tile lies beside them. */
export class BuildingFloor {
  BorderNode: Node | null = null

  /** Updates the borders after a floor tile was added, removed or moved at `pos`. */
  BoardUpdate(this: BuildingItem, pos: number): void {
    if (!this.IsGround) return
    const [own, other] = [this.Pos, pos].map(GameTools.getMapPosByPosId) as [Cell, Cell]
    this.InitBorderNode()
    if (Math.abs(own.x - other.x) > 1 || Math.abs(own.y - other.y) > 1) return
    const hasTile = tilesOf(this)
    for (const [i, [x, y]] of NEIGHBOURS.entries())
      this.NodeActive(this.BorderNode?.find(String(i + 1)), !hasTile(own.x + x, own.y + y))
  }

  private InitBorderNode(this: BuildingItem) {
    if (this.BorderNode) return
    this.BorderNode = this.NodeByKey('BorderNode')
    const border = this.ItemData?.is_border
    if (!this.BorderNode || !border || border === USUAL) return
    withPrefab(`ko_prefab/building/${border}`, this, prefab => {
      for (const side of this.BorderNode!.children) {
        side.destroyChildren()
        side.addChild(instantiate(prefab))
      }
    })
  }
}

interface Cell {
  x: number
  y: number
}

/** Returns a test for floor tiles on the player's own island or on the visited one. */
function tilesOf({ BuildingData }: BuildingItem): (x: number, y: number) => boolean {
  const { UserData } = DATA
  if (BuildingData) return (x, y) => UserData.getBoardByPosId(GameTools.getPosIdByMapPos(x, y)) !== undefined
  const points = UserData.VisitData?.data ?? []
  return (x, y) =>
    points.some(point => point.im && point.x === x && point.y === y && point.li?.some(({ t }) => t === Board))
}
