/*
 * Lets a player attack another player's loaded transport on its way home and take a share of the
 * crate. `lookAt` serves both requests: it finds the transport among the loads, rules out the
 * player's own side and seeks a place where his army can be in time. That place becomes the target
 * of an ordinary march, and the errand here decides what happens on arrival. The shared map of
 * loads tells whether there is still something to rob.
 */
import type { Position } from '#/protocol/core'
import { NBattleReportType } from '@/core/const/battle'
import { MarchState, MarchType, partWay, WorldMapEntityType } from '@/core/world'
import { muster } from '../battle/forces'
import type { Answers } from '../core/Feature'
import type { Player } from '../core/Player'
import { Refusal } from '../core/refusals'
import { seconds } from '../core/time'
import { give } from '../player/rewards'
import { areAllied, cityOf } from '../world/cities/City'
import { ALLIED } from '../world/cities/raid'
import type { Tile } from '../world/map/Tiles'
import { clash } from '../world/marches/clash'
import type { Errand } from '../world/marches/Errand'
import type { March } from '../world/marches/March'
import { travelTime } from '../world/marches/travelTime'
import { worldOf } from '../world/World'
import { loadsOf, mustHoldSite, OWN_SHARE, ownShareOf } from './transport'

const [NEVER, NOT_NOW, ALLOWED] = [-1, 0, 1]

/** The place on a transport's road at which it is attacked. It isn't put on the map. */
interface Ambush extends Tile {
  prey: March
}

/** The first tile of the transport's road that the player's army reaches in time. */
function meetingPlace(player: Player, prey: March): Position | undefined {
  const { place: home } = cityOf(player)
  const { marchStartTime: start, marchArrive: end } = prey.record
  const now = seconds()
  for (let second = now; home && second < end; second++) {
    // The transport travels from the crate, `to`, back to the city, `from`. With a start of 100
    // and an end of 300, second 150 finds it a quarter of the way home.
    const spot = partWay(prey.to, prey.from, (second - start) / (end - start))
    const x = Math.round(spot.x)
    // Gives y the same parity as x: for x = 7 and a y of 10.6, (10.6 - 1) / 2 rounds to 5, which
    // makes 11.
    const place = { x, y: 2 * Math.round((spot.y - (x % 2)) / 2) + (x % 2) }
    // The army may be early but not late. As the seconds are tried in order, the first match is
    // the earliest meeting.
    if (now + travelTime(player, home, place) <= second) return place
  }
  return undefined
}

const interception: Errand<Ambush> = {
  accepts: (tile): tile is Ambush => 'prey' in tile,

  check(player) {
    mustHoldSite(player)
    // The shield stays: no screen on the way here warns of its loss.
    return {}
  },

  // A transport that has come home or been robbed is no longer among the loads, so the army finds
  // nothing.
  finds: ({ target, world }) => loadsOf(world.server).has(target.prey),

  forbids: ({ state }) => (state === MarchState.RETURNING ? undefined : 'deploy_no_steering'),

  arrive(march) {
    const { owner, world } = march
    const { prey } = march.target
    // `lookAt` ruled allies out at the start, but the two may have joined forces since.
    if (areAllied(owner, prey.owner)) return march.callOff(ALLIED)
    const loads = loadsOf(world.server)
    const won = clash(march, {
      fightType: NBattleReportType.PvR,
      defenders: [prey.force],
      // The share is worked out from the crate, so the load may be deleted only after the clash.
      onVictory: () => give(owner, ownShareOf(loads.get(prey)!)),
    })
    if (!won) return
    // The load must go before clients are told, because the transport's record is shaped by it:
    // they would still see a loaded one. Without a load, the robbed owner gets nothing when the
    // march comes home.
    loads.delete(prey)
    world.marches.tell(prey)
  },
}

/** The loaded transport of this id, and whether and where the player can intercept it. */
function lookAt(player: Player, marchId: number) {
  // The empty array leaves both names undefined if no loaded transport has this id; the verdict is
  // then NEVER.
  const [prey, crate] = [...loadsOf(player.server)].find(([{ id }]) => id === marchId) ?? []
  if (!prey || prey.owner === player || areAllied(prey.owner, player)) return { verdict: NEVER, crate }
  const place = meetingPlace(player, prey)
  return { verdict: place ? ALLOWED : NOT_NOW, crate, meeting: place && { ...place, prey } }
}

export const interceptionAnswers = {
  PRE_INTERCEPT_AIRDROP_MARCH({ player, params }) {
    const { verdict, crate } = lookAt(player, params.marchId)
    return { be_move: verdict, item: crate?.row.id, rate: crate && OWN_SHARE }
  },

  INTERCEPT_AIRDROP_MARCH({ player, params, server }) {
    const { verdict, meeting } = lookAt(player, params.marchId)
    if (!meeting) throw new Refusal(verdict === NEVER ? 'deploy_028' : 'deploy_016')
    const target: Ambush = { ...meeting, type: WorldMapEntityType.Blank, describe: () => ({}) }
    const orders = {
      owner: player,
      type: MarchType.AIR_DROP_INTERCEPT,
      target,
      force: muster(player, params),
    }
    worldOf(server).marches.start(orders, interception)
    return {}
  },
} satisfies Answers
