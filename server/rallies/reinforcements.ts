import type { ReinforcementRecord } from '#/protocol/rallies'
import { GameDefine } from '@/core/const'
import { type Force, muster, unitsIn } from '../battle/forces'
import type { Answers } from '../core/Feature'
import { type Player, slice } from '../core/Player'
import { must, Refusal } from '../core/refusals'
import { seconds } from '../core/time'
import { progressOf } from '../player/progress'
import { areAllied, badgeOf, City, cityOf } from '../world/cities/City'
import type { Errand } from '../world/marches/Errand'
import type { March } from '../world/marches/March'
import { type World, worldOf } from '../world/World'
import { armyListOf } from './records'

const { MarchState, MarchType } = GameDefine

/** Units of allies that a city houses for each level of its owner. */
const GUESTS_A_LEVEL = 2
/** Reinforcements that a city remembers. */
const KEPT = 30

const NOT_ALLIED = 'assistance_allianceinfo'
const NO_ROOM = 'reinforce_tip001'
const IS_THERE = 'reinforce_already'

/** Newest first. */
export const historyOf = slice(() => ({ records: [] as ReinforcementRecord[] }))

/** The reinforcements in the player's city, and those on their way to it. */
export const guestsOf = (world: World, host: Player): March[] =>
  world.marches.to(cityOf(host)).filter(({ type }) => type === MarchType.ALLIANCE_REINFORCE)

/** The troops that allies have stationed in the player's city. */
const stationedWith = (host: Player) => ({
  member: guestsOf(worldOf(host.server), host)
    .filter(({ isStaying }) => isStaying)
    .map(({ owner, force }) => ({
      uid: owner.uid,
      playerInfo: badgeOf(owner).playerInfo,
      armyList: armyListOf(force),
    })),
})

const roomOf = (world: World, host: Player) => ({
  nowNum: guestsOf(world, host).flatMap(({ force }) => unitsIn(force)).length,
  maxNum: GUESTS_A_LEVEL * progressOf(host).level,
})

function checkAllied(player: Player, host: Player) {
  if (host === player || !areAllied(player, host)) throw new Refusal(NOT_ALLIED)
}

/** The army stays in an ally's city and fights in its defence, until either of the two sends it home. */
const reinforcing: Errand<City> = {
  accepts: tile => tile instanceof City,

  check(player, { owner: host }, world) {
    checkAllied(player, host)
    if (guestsOf(world, host).some(({ owner }) => owner === player)) throw new Refusal(IS_THERE)
    return {}
  },

  arrive(march) {
    const { owner, force, target } = march
    march.stay(MarchState.ARRIVED)
    const record = { playerInfo: badgeOf(owner).playerInfo, amount: unitsIn(force).length, time: seconds() }
    const history = historyOf(target.owner)
    history.records = [record, ...history.records].slice(0, KEPT)
  },

  changed({ target: { owner: host } }) {
    host.push('ALLIANCE_Assistances', stationedWith(host))
  },
}

export function reinforce(world: World, owner: Player, target: City, force: Force): void {
  const { nowNum, maxNum } = roomOf(world, target.owner)
  if (nowNum + unitsIn(force).length > maxNum) throw new Refusal(NO_ROOM)
  world.marches.start({ owner, type: MarchType.ALLIANCE_REINFORCE, target, force }, reinforcing)
}

export const reinforcementAnswers = {
  Get_Assistance_Data({ player, params, server }) {
    const host = server.playerOf(params.beReinforceUid)
    must(host)
    checkAllied(player, host)
    return roomOf(worldOf(server), host)
  },

  ALLIANCE_Defend({ player, params, server, push }) {
    const world = worldOf(server)
    const city = world.tiles.at(params)
    if (!(city instanceof City)) throw new Refusal('march_no_target')
    reinforce(world, player, city, muster(player, params))
    push('PUSH_STRTIPS', 'alliance_reinforce_008')
    return {}
  },

  ALLIANCE_Assistances: ({ player }) => stationedWith(player),

  ALLIANCE_AssistanceRecored: ({ player }) => ({ reinforceList: historyOf(player).records }),

  // Troops that their owner has recalled meanwhile are no error: the client then fetches the list without them.
  ALLIANCE_BACKAssistance({ player, params, server }) {
    guestsOf(worldOf(server), player)
      .find(({ owner }) => owner.uid === params.uid)
      ?.turnBack('reinforce_sent_back')
    return {}
  },
} satisfies Answers
