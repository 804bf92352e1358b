export interface HomeItemPoint {
  /** The map point type of what stands here. */
  readonly itemType: number
  /** Where it stands: the position id of its top cell. */
  readonly ownerPos: number
}

/** All cells of an item share this record, so its identity also tells the owner. */
interface Held extends HomeItemPoint {
  readonly width: number
  readonly height: number
}

/**
 * Cells of the home grid and what holds each. An owner gives back exactly the cells that are still its own, so two
 * items that change places may do so one after the other.
 */
export class HomeCells<Owner> {
  readonly points = new Map<number, HomeItemPoint>()
  private readonly held = new Map<Owner, Held>()

  /** Moves the owner to these cells, releasing the ones it held. */
  take(owner: Owner, ownerPos: number, width: number, height: number, itemType: number): void {
    this.free(owner)
    const point = { itemType, ownerPos, width, height }
    this.held.set(owner, point)
    eachCell(point, cell => this.points.set(cell, point))
  }

  free(owner: Owner): void {
    const point = this.held.get(owner)
    if (!point) return
    this.held.delete(owner)
    eachCell(point, cell => this.points.get(cell) === point && this.points.delete(cell))
  }

  clear(): void {
    this.points.clear()
    this.held.clear()
  }
}

/** As `GameTools.getMapPosList` lists them, but without a list: a login places thousands of items. */
function eachCell({ ownerPos, width, height }: Held, use: (cell: number) => void) {
  for (let left = 0; left < height; left++)
    for (let right = 0; right < width; right++) use(ownerPos + 1001 * right - 999 * left)
}
