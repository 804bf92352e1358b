/*
 * Flies one picture, outside ResFlyCompent's pool, from a place on the screen to the bag or a
 * counter. The exported functions pick the goal, the prefab and the way to set the picture, and do
 * nothing when there is no goal. `fly` then loads the prefab, puts a copy on the UI's popLayer and
 * removes it after landing.
 */
import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { placeOnScreen } from '@/core/tools/nodes/flights'
import {
  type Action,
  call,
  instantiate,
  type Node,
  type Point,
  remove,
  runAction,
  Sprite,
  sequence,
  toLocal,
} from '@/engine'
import { serviceInUse } from '@/framework/service'
import { LoadManager } from '@/ui'
import { burst, flyTo } from './paths'
import { ResFlyTarget } from './ResFlyTarget'

const { Army, Building, Item } = GameDefine.ResourceType
const SMALL = 'ko_prefab/item/ResFly'
const LARGE = 'ko_prefab/item/ResFlyExp'

interface Flight {
  prefab: string
  from: Point
  to: Node
  /** Sets the picture of the flying sprite. */
  dress: (picture: Sprite) => void
  /** Which HUD counter reacts when the icon lands. */
  kind: number
  /**
   * Played before the flight to the goal; without it the icon sets off at once.
   */
  first?: Action
}

function fly({ prefab, from, to, dress, kind, first }: Flight): void {
  // The panel or the goal may be gone by the time the prefab arrives, so layer and goal are
  // checked in here and not before loading.
  LoadManager.loadPrefab(prefab, (_, made) => {
    const layer = serviceInUse('ui')?.popLayer
    if (!made || !layer?.isValid || !to.isValid) return
    const node = instantiate(made)
    dress(node.getComponentInChildren(Sprite)!)
    layer.addChild(node)
    node.position = toLocal(layer, from)
    // The goal's position is read only when this step runs, after `first`. A moveTo built earlier
    // would head for where the goal stood before the burst.
    const go = call(node => {
      const land = call(() => ResFlyTarget.of(kind)?.land())
      runAction(node, sequence(flyTo(toLocal(layer, placeOnScreen(to))), land, remove()))
    })
    runAction(node, first ? sequence(first, go) : go)
  })
}

/** A unit's picture flies to the bag, from a place on the screen. */
export function ArmyFlyWithPos(from: Point, path: string): void {
  const to = serviceInUse('mainUI')?.bagNode
  const dress = (picture: Sprite) => GameTools.setSpriteFrame(path, picture)
  if (to) fly({ prefab: SMALL, from, to, dress, kind: Army })
}

export const ArmyFly = (from: Node, path: string): void => ArmyFlyWithPos(placeOnScreen(from), path)

export function ItemFly(from: Node, itemId: number | string): void {
  const to = ResFlyTarget.of(Item)?.node
  const dress = (picture: Sprite) => GameTools.UpdateItemIcon(itemId, picture)
  // Only items spring aside first; armies and buildings fly straight.
  if (to) fly({ prefab: SMALL, from: placeOnScreen(from), to, dress, kind: Item, first: burst() })
}

/** A building goes into the box, from a place on the screen. */
export function BuildFly(from: Point, buildingId: number | string): void {
  const to = ResFlyTarget.of(Item)?.node
  const row = TABLE.getTableDataById('building', buildingId)
  const dress = (picture: Sprite) => GameTools.UpdateBuildingIcon(row, picture)
  if (to) fly({ prefab: LARGE, from, to, dress, kind: Building })
}
