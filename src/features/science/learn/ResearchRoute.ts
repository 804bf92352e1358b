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

  /** Leaves behind what has been learned, here or elsewhere. False when nothing is left. */
  advance(isLearned: (link: ScienceGuideNode) => boolean): boolean {
    const learned = this.path.findIndex(isLearned)
    if (learned === 0) return false
    forget(this.path[0]!, isLearned)
    if (learned > 0) {
      this.path.length = learned
      this.descend()
    }
    return true
  }
}

function forget(link: ScienceGuideNode, isLearned: (link: ScienceGuideNode) => boolean) {
  link.conditions = link.conditions.filter(one => !isLearned(one))
  for (const one of link.conditions) forget(one, isLearned)
}
