import { EventId } from '@/core/const'
import { EVENT } from '@/framework/events'
import type { LoginSteps } from '../store'

interface Point {
  x: number
  y: number
}

/** Where the player's city stands on the world map. */
export class WorldPlace {
  /** Below 0 while it has no place. */
  WorldCoord: Point = { x: -1, y: -1 }
  WorldId = -1
  /** The player level at which the world map opens. */
  OpenWorldLevel?: number

  UpdateWorldId(id: number): void {
    this.WorldId = Number(id)
    EVENT.emit(EventId.WorldIdUpdate)
  }

  /** Whether the player has a city on the world map. */
  get hasCity(): boolean {
    const { x, y } = this.WorldCoord
    return x >= 0 && y >= 0
  }

  updateWorldCoord(point: Point, worldId?: number | null): void {
    this.WorldCoord = point
    this.WorldId = Number(worldId ?? this.WorldId)
  }

  static readonly login: LoginSteps = {
    worldPoint: (user, point) => {
      if (point?.x != null && point.y != null) user.updateWorldCoord({ x: point.x, y: point.y })
    },
    openWorldLevel: (user, level) => (user.OpenWorldLevel = level),
    worldId: (user, id) => (user.WorldId = Number(id ?? -1)),
  }
}
