import type { Position } from '#/protocol/core'
import type { GameServer } from '../../core/GameServer'
import type { Player } from '../../core/Player'

/** A part of the map: its centre, and how many coordinates it reaches to either side. */
export interface Box extends Position {
  width: number
  height: number
}

/** Whether the box touches the rectangle between two places, or holds the one place. */
export const touches = ({ x, y, width, height }: Box, from: Position, to = from): boolean =>
  Math.min(from.x, to.x) <= x + width &&
  Math.max(from.x, to.x) >= x - width &&
  Math.min(from.y, to.y) <= y + height &&
  Math.max(from.y, to.y) >= y - height

/** The players who have the map open, and the part that each of them last asked for. */
export class Viewers {
  private readonly boxes = new Map<Player, Box>()

  constructor(private readonly server: GameServer) {}

  look(player: Player, box: Box): void {
    this.boxes.set(player, box)
  }

  leave(player: Player): void {
    this.boxes.delete(player)
  }

  /** A viewer whose line is down keeps his box for the reconnection, but isn't listed. */
  get all(): [Player, Box][] {
    return [...this.boxes].filter(([player]) => this.server.sessionOf(player))
  }

  /** The players who see a place, or some of the way between two places. */
  of(from: Position, to = from): Player[] {
    return this.all.filter(([, box]) => touches(box, from, to)).map(([player]) => player)
  }
}
