import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { moveTo, type Node, type Point, point, runAction, stopAllActions } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { getNodePosByMapPos } from './frame'

/** Rows of "data_config": the corners of the route, and the seconds of each leg. */
const [ROUTE, DURATIONS] = [28201, 28202]
/** Counter-clockwise turns of a picture that points left, for legs that run down, left, up and right. */
const HEADINGS = [90, 0, -90, 180]

interface Leg {
  from: Point
  to: Point
  seconds: number
}

/** Flies the air drop's plane round its route on the overlay's small map. */
export class SupplyPlane extends ComponentBase {
  airPlaneNode!: Node

  private legs: Leg[] | undefined
  /** When the leg that is shown began, in server seconds. */
  private legStart: number | undefined

  override cpnEnable(): void {
    EVENT.on('WorldAirPlaneUpdate', this.UpdateAirPlaneLine, this)
    this.legStart = undefined
    this.UpdateAirPlaneLine()
  }

  override cpnDisable(): void {
    EVENT.off('WorldAirPlaneUpdate', this.UpdateAirPlaneLine, this)
  }

  override cpnUpdate1000MS(): void {
    this.UpdateAirPlaneLine()
  }

  private UpdateAirPlaneLine() {
    const { Start, End } = DATA.UserData.AirDropData.AirPlaneData
    const now = DATA.ServerTime
    const legs = Start < now && now < End ? (this.legs ??= readRoute()) : []
    this.airPlaneNode.active = legs.length > 0
    if (legs.length === 0) {
      this.legStart = undefined
      return
    }
    // A flight that outlasts its route goes round again. The last second of a leg still belongs to it.
    const round = legs.reduce((sum, leg) => sum + leg.seconds, 0)
    let flown = (now - Start) % round || round
    let index = 0
    while (flown > legs[index]!.seconds) flown -= legs[index++]!.seconds
    if (this.legStart === now - flown) return
    this.legStart = now - flown
    this.fly(legs[index]!, flown, HEADINGS[Math.min(index, HEADINGS.length - 1)]!)
  }

  private fly({ from, to, seconds }: Leg, flown: number, heading: number) {
    const plane = this.airPlaneNode
    const share = flown / seconds
    stopAllActions(plane)
    plane.angle = heading
    plane.position = point(from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share)
    runAction(plane, moveTo(seconds - flown, to))
  }
}

/** Empty unless every corner has its duration. */
function readRoute(): Leg[] {
  const [corners, durations] = [ROUTE, DURATIONS].map(id => GameTools.getDataConfigData(id).split('|'))
  const places = corners!.map(corner => {
    const [x = 0, y = 0] = corner.split(',').map(Number)
    return getNodePosByMapPos({ x, y })
  })
  const legs = places.map((from, i) => ({
    from,
    to: places[(i + 1) % places.length]!,
    seconds: Number(durations![i]),
  }))
  return legs.every(leg => leg.seconds > 0) ? legs : []
}
