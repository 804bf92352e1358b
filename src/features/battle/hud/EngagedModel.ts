/*
 * Loads the prefab of an army and swaps it in as the node's child. `armyId` holds the latest
 * request, which both skips repeated calls and tells late loads from the current one.
 */
import { NBattleForces, NBattleTerrainType } from '@/core/const/battle'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { instantiate } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { LoadManager } from '@/ui'
import { elementOf } from '../display/armyClass'

const SHIP_SCALE = 0.6

/** Shows the model of the unit with which a side is exchanging fire at the moment. */
export class EngagedModel extends ComponentBase {
  force = NBattleForces.Attacker
  /** -1 for none. */
  armyId = -1

  show(armyId: number): void {
    if (armyId === this.armyId) return
    this.armyId = armyId
    const army = TABLE.getTableDataById('army', armyId)
    // An id without a table row, such as -1, empties the node.
    if (!army) return this.node.destroyChildren()
    const path =
      this.force === NBattleForces.Attacker
        ? GameTools.getABTestResFullPath(armyId, 3)
        : `ko_prefab/army/${TABLE.getTableDataById('model', army.model_id)?.model_up}`
    LoadManager.loadPrefab(
      path,
      (_, prefab) => {
        // After show(7) and then show(9), a late prefab for 7 is dropped here. The old model stays
        // until its successor is ready.
        if (!prefab || armyId !== this.armyId) return
        const model = instantiate(prefab)
        model.scale = elementOf(army) === NBattleTerrainType.Water ? SHIP_SCALE : 1
        this.node.destroyChildren()
        this.node.addChild(model)
      },
      this,
    )
  }
}
