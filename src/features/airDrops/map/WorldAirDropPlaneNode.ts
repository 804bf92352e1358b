import { type Coord, tileCentre } from '@/core/world'
import { instantiate, type Node, type Point } from '@/engine'
import { LoadManager } from '@/ui'
import { FlyingPlane } from '@/ui/worldMap/FlyingPlane'

/** The plane's models on the legs that run down, left and up. Later legs mirror the second. */
const MODELS = ['Effect_yunshuji_xia', 'Effect_yunshuji_zuo', 'Effect_yunshuji_shang']

/** The air drop's plane over the world map. */
export class WorldAirDropPlaneNode extends FlyingPlane {
  ModelNode!: Node

  /** -1 while the plane doesn't fly. */
  private CurrAirPlaneIndex = -1

  protected get plane(): Node {
    return this.node
  }

  protected placeOf(tile: Coord): Point {
    return tileCentre(tile)
  }

  protected PlayAirPlaneAnime(index: number): void {
    const { ModelNode: holder } = this
    this.CurrAirPlaneIndex = index
    holder.active = index >= 0
    if (index < 0) return
    holder.destroyChildren()
    holder.setScale(index < MODELS.length ? 1 : -1, 1)
    LoadManager.loadPrefab(
      `effect/prefab/${MODELS[index] ?? MODELS[1]}`,
      (_, model) => {
        if (!model || this.CurrAirPlaneIndex !== index) return
        holder.destroyChildren()
        holder.addChild(instantiate(model))
      },
      this,
    )
  }
}
