import { EventId, GameDefine } from '@/core/const'
import { BuildingGroup, firstOf } from '@/core/const/buildings'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { type ArmyData, BuildingData } from '@/data/home'
import type { Point } from '@/engine'
import { EVENT } from '@/framework/events'
import { UI } from '@/ui'
import type { Movable } from '../items/Movable'
import { WorkerMsgs } from '../worker'

type Stored = BuildingData | ArmyData

/** Id of the auto-collector, where the idle worker waits. */
const COLLECTOR = firstOf(BuildingGroup.AUTO_COLLECT)

/** The numbers of a thing's moves: the last one asked for, the last one answered, and the last one that succeeded. */
const counts = new WeakMap<Stored, { asked: number; answered: number; done: number }>()

/**
 * Call when a move is sent; call the returned function when the request ends, with the new position if any. A reply may
 * be late and even outlive the scene, so only its position is used, and never after a newer move's.
 */
export function awaitMove({ ID, ItemType }: Movable): (place?: Point) => void {
  const isBuilding = ItemType === GameDefine.BaseItemType.Building
  const stored = () =>
    isBuilding ? DATA.UserData.getBuildingByBuildingUuid(ID) : DATA.UserData.getArmyByArmyUuid(ID)
  const record = stored()
  if (!record) return () => {}
  const count = counts.get(record) ?? { asked: 0, answered: 0, done: 0 }
  counts.set(record, count)
  const move = ++count.asked
  return place => {
    if (stored() !== record) return
    if (place && move > count.done) {
      count.done = move
      keepPlace(record, GameTools.getPosIdByMapPos(place.x, place.y))
    }
    count.answered = Math.max(count.answered, move)
    // Until the last move is answered, the item stays where the player has let go of it.
    if (count.answered < count.asked) return
    const map = UI.HomeMap
    // A refused building jumps back; units always glide.
    if (isBuilding) map?.getBuildingItemById(ID)?.resetPos(place !== undefined)
    else map?.getArmyItemByID(ID)?.resetPos()
  }
}

function keepPlace(record: Stored, pos: number) {
  if (!(record instanceof BuildingData)) return DATA.UserData.moveArmy(record, pos)
  const before = record.Pos
  DATA.UserData.moveBuilding(record, pos)
  if (record.Data.type === GameDefine.MapPointType.Board)
    for (const cell of [before, pos]) EVENT.emit(EventId.Board_Update, cell)
  leadWorkerTo(record)
}

/** Call when a building has moved, whoever moved it. */
export function leadWorkerTo({ BuildingId }: BuildingData): void {
  if (BuildingId === COLLECTOR) WorkerMsgs.send(WorkerMsgs.MsgNames.WorkerMsgsMoveToAutoCollectBuilding)
}
