import type { ParamsOf } from '#/protocol'
import type { TerritorySquare } from '#/protocol/world'
import { send } from '@/core/const/messages/WorldMapMsgs'
import type { Coord } from '@/core/world'
import { eachEntry } from '@/data/store'
import { singleton } from '@/framework/service'

/** A square of an alliance's land. It stays the same object while the server changes it. */
export type AllianceTerritoryInfo = TerritorySquare

export const getInfoKey = (x: number, y: number): number => 10_000 * y + x

/** A diamond of w × w cells around the point (x, y + 1). */
export const cellsOf = ({ x, y, w }: AllianceTerritoryInfo): Coord[] =>
  Array.from({ length: w * w }, (_, n) => {
    const [i, j] = [n % w, Math.floor(n / w)]
    return { x: x - w + 1 + i + j, y: y + 1 + i - j }
  })

/** The alliances' land, as far as the client has seen it. It is kept from one visit of the map to the next. */
export class Territory {
  /** Keyed by `getInfoKey` of their anchors. */
  readonly AllianceTerritory = new Map<number, AllianceTerritoryInfo>()
  /** The square that holds each cell. */
  private readonly AlliancePointPool = new Map<number, AllianceTerritoryInfo>()

  getAllianceDataByPoint(x: number, y: number): AllianceTerritoryInfo | undefined {
    return this.AlliancePointPool.get(getInfoKey(x, y))
  }

  UpdateAllianceTerritory(dataList: TerritorySquare[] | undefined, isDelete: boolean): void {
    const squares = this.AllianceTerritory
    let hasChanged = false
    eachEntry(dataList, 'infos', ({ x, y, w, h, owner: aid, time, buildId }) => {
      const key = getInfoKey(x, y)
      const owner = Number(aid)
      const known = squares.get(key)
      if (isDelete) {
        hasChanged = squares.delete(key) || hasChanged
        return
      }
      hasChanged ||= known?.w !== w || known.owner !== owner || known.time !== time
      squares.set(key, Object.assign(known ?? {}, { x, y, w, h, owner, time, buildId }))
    })
    if (!hasChanged) return
    this.UpdateTerritoryPointPool()
    send('AllianceTerritoryUpdate')
  }

  /** The known squares that reach into a box, which spans `width` and `height` to each side of its middle. */
  within({ x, y, width, height }: ParamsOf<'GET_TERRITORY_INFO'>): AllianceTerritoryInfo[] {
    return [...this.AllianceTerritory.values()].filter(
      square => Math.abs(square.x - x) <= width + square.w && Math.abs(square.y - y) <= height + square.w,
    )
  }

  /** Where squares overlap, the oldest holds the cell; of equally old ones, the one with the highest key. */
  private UpdateTerritoryPointPool() {
    this.AlliancePointPool.clear()
    const newestFirst = [...this.AllianceTerritory].sort(
      ([keyA, a], [keyB, b]) => b.time - a.time || keyA - keyB,
    )
    for (const [, square] of newestFirst)
      for (const { x, y } of cellsOf(square)) this.AlliancePointPool.set(getInfoKey(x, y), square)
  }
}

export const TERRITORY = singleton('worldTerritory', () => new Territory())
