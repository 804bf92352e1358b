/*
 * Puts one marker node on a tile diagonal to the player's city while the player has a free army
 * id. createFreeEnemy reads that id; refresh can run any number of times, since it stops at a
 * valid node and tries again where the prefab gave none.
 */
import { DATA } from '@/data'
import type { Node } from '@/engine'
import type { MapLayer } from '../extensions'
import type { WorldMapComponent } from '../scene/WorldMapComponent'

const PREFAB = 'ko_prefab/world/other/PrefabWmSpecialEnemy'

/** Shows beside the player's city that a free unit waits for him. */
export class FreeArmyMarker implements MapLayer {
  private isWanted = false
  private freeEnemyNode: Node | undefined

  constructor(private readonly scene: WorldMapComponent) {}

  createFreeEnemy(): void {
    this.isWanted = DATA.UserData.GetWorldFreeArmyId() > 0
    this.refresh()
  }

  refresh(): void {
    if (!this.isWanted || this.freeEnemyNode?.isValid) return
    const { prefabs, model, worldNode } = this.scene
    this.freeEnemyNode = prefabs.create(PREFAB)
    if (!this.freeEnemyNode) return
    const { x, y } = DATA.UserData.WorldCoord
    // A city at (10,10) tries (9,9), (9,11), (11,9), (11,11), and falls back to the first.
    const places = [-1, 1].flatMap(dx => [-1, 1].map(dy => ({ x: x + dx, y: y + dy })))
    const place = places.find(one => model.checkTileAvailable(one.x, one.y)) ?? places[0]!
    this.freeEnemyNode.position = model.getWorldPosByCoord(place)
    worldNode.uiNode.addChild(this.freeEnemyNode)
  }
}
