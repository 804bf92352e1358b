import type { PushOf } from '#/protocol'
import type { ItemUse } from '../bag/using'
import { type Player, slice } from '../core/Player'
import { Refusal } from '../core/refusals'
import { seconds } from '../core/time'

type State = PushOf<'PUSH_STATE'>

/** Effects that end, by their state id. */
const statesOf = slice(() => new Map<number, State>())

export const runningStates = (player: Player): State[] =>
  [...statesOf(player).values()].filter(({ endTime }) => endTime > seconds())

/** `para1` is "effect|value" and `para2` the seconds. It replaces a running effect that is no stronger. */
export const startState: ItemUse = ({ player, item, amount }) => {
  const [stateId = 0, effectValue = 0] = item.para1.split('|').map(Number)
  const running = runningStates(player).find(state => state.stateId === stateId)
  if (running && running.effectValue > effectValue) throw new Refusal('100155')
  const startTime = seconds()
  const state = {
    stateId,
    effectId: stateId,
    effectValue,
    startTime,
    endTime: startTime + Number(item.para2) * amount,
  }
  statesOf(player).set(stateId, state)
  player.push('PUSH_STATE', state)
  return {}
}
