import type { ScienceGuideNode } from '../rules/prerequisites'

/** Walks a chain of prerequisites, deepest first. A science is offered only when all below it are learned. */
export class ResearchRoute {
  /** From the root to the node shown, along first prerequisites. */
  private readonly path: ScienceGuideNode[]

  constructor(chain: ScienceGuideNode) {
    this.path = [structuredClone(chain)]
  }

  /** With `conditions` left it shows what it lacks; without, its price. */
  get shown(): ScienceGuideNode {
    return this.path.at(-1)!
  }

  /** Moves on to the first prerequisite, if there is one. */
  descend(): void {
    const [first] = this.shown.conditions
    if (first) this.path.push(first)
  }

  /** The science shown has been learned. False when it was the last. */
  advance(): boolean {
    if (this.path.length === 1) return false
    this.path.pop()
    this.shown.conditions.shift()
    this.descend()
    return true
  }
}
