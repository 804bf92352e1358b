import { NBattleStates } from '@/core/const/battle'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import { NET } from '@/net'
import { NBattleModel } from '../formation/NBattleModel'
import { encodeFormation } from './encodeFormation'
import { start_PVE_OBSTACLE, start_PVP_Alliance } from './fightAtOnce'
import { MARCH_STARTS } from './marches'
import { awaitAnswer, refuse } from './screen'

/** Sends the formation to the battle of the current setup. False when nothing was sent, and it can still be edited. */
export function startFight(): boolean {
  const model = NBattleModel.instance
  if (!model.canEdit) return false
  // Set first: a march closes the screen at once, which resets the model.
  awaitAnswer()
  const isSent = start(model)
  if (!isSent) model.state = NBattleStates.SELECT
  return isSent
}

function start({ attackerArmyCount: count, capacity, attackerHeros: heroList }: NBattleModel): boolean {
  const setup = DATA.CurBattleData
  if (count === 0) return refuse('100013')
  if (!setup?.otherData) return false
  const { armyList, unitIds } = encodeFormation()
  if (setup.Type === BattleType.PVE_OBSTACLE) return start_PVE_OBSTACLE(setup.otherData, unitIds, heroList)
  if (count > capacity) return refuse('battle_121514')
  if (NET.isBehind()) return false
  if (setup.Type === BattleType.PVP_Alliance) return start_PVP_Alliance(setup.otherData, armyList)
  const { targetPos } = setup.otherData
  const march = MARCH_STARTS[setup.Type]
  if (!march || !targetPos) return false
  return march({ x: targetPos.x, y: targetPos.y, armyList, armyListNew: armyList, heroList }, setup.otherData)
}
