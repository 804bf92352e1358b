/** What covers which cells of the home grid. Several things may share a cell. */
export class CellIndex<Thing> {
  private readonly things = new Map<number, Thing[]>()
  private readonly cells = new Map<Thing, readonly number[]>()

  /** Moves the thing to these cells, releasing the ones it covered before. */
  put(thing: Thing, cells: readonly number[]): void {
    this.remove(thing)
    this.cells.set(thing, cells)
    for (const cell of cells) {
      const here = this.things.get(cell)
      if (here) here.push(thing)
      else this.things.set(cell, [thing])
    }
  }

  remove(thing: Thing): void {
    for (const cell of this.cells.get(thing) ?? []) {
      const here = this.things.get(cell)!
      if (here.length === 1) this.things.delete(cell)
      else here.splice(here.indexOf(thing), 1)
    }
    this.cells.delete(thing)
  }

  at(cell: number): readonly Thing[] {
    return this.things.get(cell) ?? NOTHING
  }
}

const NOTHING: readonly never[] = []
