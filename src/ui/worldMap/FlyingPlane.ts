import { GameTools } from '@/core/tools'
import { type Coord, type Leg, legAfter, partWay, readRoute } from '@/core/world'
import { DATA } from '@/data'
import { moveTo, type Node, type Point, runAction, stopAllActions } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'

/**
 * Moves a node along the route of the air drop's plane by the server's time. The position is computed once a leg; the
 * engine's motion does the rest.
 */
export abstract class FlyingPlane extends ComponentBase {
  static override readonly hears = hearing<FlyingPlane>({ WorldAirPlaneUpdate: 'UpdateAirPlane' })

  private legs: Leg[] | undefined
  /** When the leg that is shown began, in server seconds. */
  private legStart: number | undefined

  /** The node that moves. */
  protected abstract get plane(): Node
  /** Where a tile lies in the plane's parent. */
  protected abstract placeOf(tile: Coord): Point
  /** Turns the plane for this leg, or hides it for -1. */
  protected abstract PlayAirPlaneAnime(index: number): void

  override cpnEnable(): void {
    this.land()
    this.UpdateAirPlane()
  }

  override cpnUpdate1000MS(): void {
    this.UpdateAirPlane()
  }

  UpdateAirPlane(): void {
    const { Start, End } = DATA.UserData.AirDropData.AirPlaneData
    const now = DATA.ServerTime
    const legs = Start < now && now < End ? (this.legs ??= readRoute(GameTools.getDataConfigData)) : []
    if (legs.length === 0) {
      if (this.legStart !== undefined) this.land()
      return
    }
    const { index, flown } = legAfter(legs, now - Start)
    if (this.legStart === now - flown) return
    this.legStart = now - flown
    const { from, to, seconds } = legs[index]!
    this.PlayAirPlaneAnime(index)
    stopAllActions(this.plane)
    this.plane.position = partWay(this.placeOf(from), this.placeOf(to), flown / seconds)
    runAction(this.plane, moveTo(seconds - flown, this.placeOf(to)))
  }

  private land() {
    this.legStart = undefined
    stopAllActions(this.plane)
    this.PlayAirPlaneAnime(-1)
  }
}
