import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { TerrainLayer } from '@/display/terrain'
import type { LoginSteps } from '../store'

const ROWS = 56
const COLUMNS = 57

/** The ground of the home map, which is the same for every player. */
export class Ground {
  /** Kind of ground by position id; water, as 0, has none. */
  readonly MapPoints = new Map<number, number>()
  HomeGround?: TerrainLayer

  /** Later rows of the table paint over earlier ones. */
  InitMapPoints(): void {
    for (const row of Object.values(TABLE.getTableGroup('map') ?? {})) {
      const { type, pos_x, pos_y, width, height, dispersed_points } = row
      const single = String(dispersed_points ?? '')
        .split('|')
        .map(point => point.split(','))
        .filter(point => point.length === 2)
        .map(([x, y]) => GameTools.getPosIdByMapPos(Number.parseInt(x!, 10), Number.parseInt(y!, 10)))
      const box = GameTools.getMapPosList(pos_x, pos_y, width, height)
      for (const cell of [...box, ...single]) this.MapPoints.set(cell, type)
    }
    this.initHomeGround()
  }

  private initHomeGround() {
    const ground = new TerrainLayer(ROWS, COLUMNS)
    for (const [cell, type] of this.MapPoints) {
      const { x, y } = GameTools.getMapPosByPosId(cell)
      if (type !== 0 && x < COLUMNS && y < ROWS) ground.setCell(x, y)
    }
    this.HomeGround = ground
  }

  static readonly login: LoginSteps = {
    ground: user => user.InitMapPoints(),
  }
}
