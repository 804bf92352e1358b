import { failed } from '../failures'

/**
 * Sizes and places that depend on others (texts, layouts) are worked out late, once, and in any case before
 * somebody reads them: every size or place read calls `settle()` while work is pending.
 */
export interface Settler {
  /** Higher goes first: texts before the layouts that hold them, inner layouts before outer ones. */
  settleRank(): number
  settle(): void
}

const pending = new Set<Settler>()
let settling = false
/** The limit of layout passes. Nested layouts need a few; only conflicting ones reach it. */
const MOST_ROUNDS = 200

export function needsSettling(settler: Settler): void {
  pending.add(settler)
}

export function settle(): void {
  // Every read of a place or size passes here: short enough to be compiled into the reader.
  if (pending.size > 0 && !settling) settleAll()
}

function settleAll(): void {
  settling = true
  try {
    for (let round = 0; pending.size > 0; round++) {
      if (round === MOST_ROUNDS) {
        pending.clear()
        failed(new Error('Texts, layouts or widgets keep changing the size of one node'), 'settle')
      }
      const batch = [...pending].sort((a, b) => b.settleRank() - a.settleRank())
      for (const settler of batch) if (pending.delete(settler)) settleOne(settler)
    }
  } finally {
    settling = false
  }
}

function settleOne(settler: Settler) {
  try {
    settler.settle()
  } catch (error) {
    failed(error, 'settle', settler)
  }
}
