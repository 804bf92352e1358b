import army from '#/content/tables/army/army'
import type { ArmyRecord } from '#/protocol/home'
import { ArmyState } from '@/data/home'
import { takeOut } from '../bag/stock'
import { did } from '../core/deeds'
import type { Answers, Call } from '../core/Feature'
import type { Player } from '../core/Player'
import { CHANGED, must, Refusal } from '../core/refusals'
import { restOf } from '../hospital/wards'
import { MOST_UNITS, tellChanges } from './changes'
import { islandOf } from './islands'
import { mustBeAtHand, placeIn, unitOf } from './things'

const ISLAND_FULL = '112254'

/** A unit out of the bag comes onto the island. */
function put({ player, params }: Call<'ARMY_PUT'>) {
  const island = islandOf(player)
  const id = params.armyId
  const at = placeIn(params)
  must(army.find(id))
  if (island.units.size >= MOST_UNITS) throw new Refusal(ISLAND_FULL)
  must(island.fits({ armyId: id, ...at }), CHANGED)
  must(takeOut(player, 'units', id), CHANGED)
  player.push('PUSH_ARMY', island.station({ id, ...at }))
  tellChanges(player)
  return {}
}

function dismiss({ player, params }: Call<'DELETE_ARMY'>) {
  const unit = unitOf(player, params.id)
  mustBeAtHand(unit)
  islandOf(player).remove(unit)
  player.push('DELETE_ARMY', unit)
  tellChanges(player)
  return {}
}

/** The worker heals an injured unit, with `all` every one, at once and for free. Heavy wounds take their time. */
function heal(player: Player, unitId: unknown, all = false) {
  const unit = unitOf(player, unitId)
  // On a slow line an earlier tap, on this unit or for all, has healed it before the client knew.
  if (unit.state === ArmyState.Normal) return {}
  must(unit.state === ArmyState.Injured, CHANGED)
  const rest = restOf(player, unit)
  if (rest > 0) throw new Refusal('heal_rests', Math.ceil(rest / 60))
  const isAlike = (one: ArmyRecord) => one.state === unit.state && restOf(player, one) === 0
  const updateArmys = all ? islandOf(player).troops.filter(isAlike) : [unit]
  for (const one of updateArmys) one.state = ArmyState.Normal
  player.push('ARMY_INFO_LIST', { updateArmys })
  did(player, 'healUnits', { times: updateArmys.length })
  return {}
}

export const unitAnswers = {
  ARMY_PUT: put,
  DELETE_ARMY: dismiss,
  ARMY_HELP: ({ player, params }) => heal(player, params.armyId),
  ARMY_HELP_ALL: ({ player, params }) => heal(player, params.armyId, true),
} satisfies Answers
