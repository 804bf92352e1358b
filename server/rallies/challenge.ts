/*
 * Lets a player fight an ally for show: it picks the rival by his place in the alliance, simulates
 * one fight and answers with both sides and the winner's uid.
 */
import { NBattleReportType } from '@/core/const/battle'
import { defenceOf } from '../battle/defence'
import { simulate } from '../battle/fight'
import { type Force, muster, unitsIn } from '../battle/forces'
import type { Call } from '../core/Feature'
import { Refusal } from '../core/refusals'
import { islandOf } from '../home/islands'
import { profileOf } from '../profile/feature'
import { sideOf } from './Rally'

/**
 * Needs a force that belongs to a player, as both sides of a bout do.
 */
const oldSide = (force: Force) => ({
  playerUid: force.player!.uid,
  playerInfo: profileOf(force.player!),
  unitArray: unitsIn(force).map(({ id, armyId }) => ({ id, armyId })),
})

/** A friendly bout against the ally who holds place `rank` by power. Nobody is wounded, and the report has no steps. */
export function challenge({ player, params: { rank, armyList } }: Call<'ALLIANCE_PVP'>) {
  // Places count from 1. Rank 0 reads index -1 and so finds nobody, as does a rank past the end.
  const rival = sideOf(player).toSorted((a, b) => islandOf(b).power - islandOf(a).power)[rank - 1]
  // The player holds a place in the ranking too, and can't fight himself.
  if (!rival || rival === player) throw new Refusal('march_no_target')
  const [attacker, defender] = [muster(player, { armyList, heroList: [] }), defenceOf(rival)]
  const { won } = simulate(NBattleReportType.PvP, [attacker], [defender])
  const battle = { attacker: oldSide(attacker), defender: oldSide(defender) }
  return { fightProcessJson: { battle, battleStep: [], vicUid: (won ? player : rival).uid } }
}
