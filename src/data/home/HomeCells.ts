import { GameTools } from '@/core/tools'

export interface HomeItemPoint {
  /** The map point type of what stands here. */
  itemType: number
  /** Where it stands: the position id of its top cell. */
  ownerPos: number
}

/**
 * Cells of the home grid and what holds each. An owner gives back exactly the cells that are still its own, so two
 * items that change places may do so one after the other.
 */
export class HomeCells<Owner> {
  readonly points = new Map<number, HomeItemPoint>()
  private readonly held = new Map<Owner, { point: HomeItemPoint; cells: number[] }>()

  /** Takes the owner to these cells, from whichever it held. */
  take(owner: Owner, ownerPos: number, width: number, height: number, itemType: number): void {
    this.free(owner)
    const point = { itemType, ownerPos }
    const { x, y } = GameTools.getMapPosByPosId(ownerPos)
    const cells = GameTools.getMapPosList(x, y, width, height)
    for (const cell of cells) this.points.set(cell, point)
    this.held.set(owner, { point, cells })
  }

  free(owner: Owner): void {
    const { point, cells } = this.held.get(owner) ?? { cells: [] }
    for (const cell of cells) if (this.points.get(cell) === point) this.points.delete(cell)
    this.held.delete(owner)
  }

  clear(): void {
    this.points.clear()
    this.held.clear()
  }
}
