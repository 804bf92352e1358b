import { GameConst } from '@/core/const'
import { NBattleForces } from '@/core/const/battle'
import {
  moveTo,
  type Node,
  type Point,
  point,
  powerOut,
  repeatForever,
  runAction,
  sequence,
  stopAllActions,
} from '@/engine'
import { FWS2DUtils, FWSTool } from '@/framework/tool'

const SWAY_TIME = 1.6
/** Pixels. A sway is so slow that most frames need not move the unit, with all that hangs on it. */
const SWAY_STEP = 0.5
/** Units of this army type sway across the line of fire, all others along it. */
const SWAYS_ACROSS = 1

/** The direction of the enemy, in degrees. */
export const forward = (force: NBattleForces): number =>
  GameConst.ModelRotaion + (force === NBattleForces.Attacker ? 0 : 180)

export const NBattleActions = {
  /** Lets a unit's node sway about its place without end. */
  runArmyMoveAction(node: Node | null, place: Point, armyType?: number): void {
    if (!node?.isValid) return
    const distance = FWSTool.Random.getInt(15, 20)
    const axis = GameConst.ModelRotaion - (armyType === SWAYS_ACROSS ? 90 : 0)
    const first = axis + (FWSTool.Random.getInt(0, 1) ? 0 : 180)
    const end = (angle: number) => FWS2DUtils.position(place, angle, distance)
    const steps = Math.ceil((distance * (node.parent?.scale ?? 1)) / SWAY_STEP)
    const moves = [end(first), place, end(first + 180), place].map(to =>
      moveTo(SWAY_TIME, to).easing(share => Math.round(share * steps) / steps),
    )
    stopAllActions(node)
    runAction(node, repeatForever(sequence(...moves)))
  },

  /** The recoil of a shot or a hit. It moves the model inside its swaying node, so the two add up. */
  playFireOrHitEffect(model: Node | null, force: NBattleForces, distance = 15): void {
    if (!model?.isValid) return
    const back = FWS2DUtils.position(point(), forward(force) + 180, distance)
    stopAllActions(model)
    runAction(model, sequence(moveTo(0.36, back), moveTo(0.72, point())).easing(powerOut(2)))
  },
}
