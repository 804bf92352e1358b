import { GameTools } from '@/core/tools'
import {
  delay,
  moveTo,
  type Node,
  type Point,
  point,
  runAction,
  Skeleton,
  sequence,
  stopAllActions,
} from '@/engine'
import { ComponentBase } from '@/framework/component'

/** Whole numbers from the first up to, but not including, the second. */
type Span = readonly [from: number, to: number]

/** Ranges in seconds: the flight, then the pause before the next one. */
const PLANE: Span[] = [
  [15, 20],
  [5, 10],
]
const SEAGULL: Span[] = [
  [20, 25],
  [4, 8],
]

/** Life in the sky: an aircraft and a seagull cross the island again and again. */
export class PlaneNode extends ComponentBase {
  Plane!: Node
  Seagull: Node | null = null
  // Start and end markers of the two routes.
  Start1!: Node
  End1!: Node
  Start2!: Node
  End2!: Node

  override cpnStart(): void {
    this.PlaneFly()
    if (this.Seagull) this.SeagullFly()
  }

  PlaneFly(): void {
    const { Plane, Start1, End1, Start2, End2 } = this
    const isFirst = GameTools.getRandomNum(1, 1000) % 2 === 0
    Plane.setScale(isFirst ? -1 : 1, 1)
    this.fly(Plane, isFirst ? [Start1, End1] : [Start2, End2], PLANE, this.PlaneFlayCallBack)
  }

  PlaneFlayCallBack(): void {
    this.PlaneFly()
  }

  SeagullFly(): void {
    const { Seagull, Start1, End1, Start2, End2 } = this
    const routes = [
      [Start1, End1],
      [Start2, End2],
      [End1, Start1],
      [End2, Start2],
    ] as const
    const route = GameTools.getRandomNum(0, routes.length)
    Seagull!.getComponent(Skeleton)?.setAnimation(0, `haio${routes.length - route}`, true)
    this.fly(Seagull!, routes[route]!, SEAGULL, this.SeagullFlyCallBack)
  }

  SeagullFlyCallBack(): void {
    this.SeagullFly()
  }

  /** Shifts the point up or down by a random amount. */
  randomPos({ x, y }: Point): Point {
    return point(x, y + GameTools.getRandomNum(-100, 100))
  }

  private fly(node: Node, [from, to]: readonly [Node, Node], [flight, rest]: Span[], landed: () => void) {
    stopAllActions(node)
    node.position = this.randomPos(from.position)
    const aim = this.randomPos(to.position)
    const seconds = (span: Span) => GameTools.getRandomNum(...span)
    runAction(
      node,
      sequence(moveTo(seconds(flight!), aim), delay(seconds(rest!)), this.cpnCallFunc(landed, this)),
    )
  }
}
