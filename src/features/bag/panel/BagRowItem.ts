import type { BagEntry } from '@/data/bag'
import { Component } from '@/engine'
import type { BagItem } from './BagItem'

/** A fixed row of bag cells. Cells without an entry are hidden. */
export class BagRowItem extends Component {
  cells: BagItem[] = []

  show(entries: readonly BagEntry[]): void {
    for (const [i, cell] of this.cells.entries()) {
      const entry = entries[i]
      cell.node.active = !!entry
      if (entry) cell.UpdateItem(entry)
    }
  }
}
