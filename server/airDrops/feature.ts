import { MarchType } from '@/core/world'
import type { Feature } from '../core/Feature'
import type { Player } from '../core/Player'
import { midnightOf, nextDay, seconds, today } from '../core/time'
import { islandOf } from '../home/islands'
import { areAllied, cityOf } from '../world/cities/City'
import { distance } from '../world/map/places'
import { neighboursOf } from '../world/neighbours/neighbours'
import { restedForce, tries } from '../world/neighbours/outings'
import type { World } from '../world/World'
import { type Crate, dropsOf } from './Drops'
import { flightAt } from './flights'
import { interceptionAnswers } from './interception'
import { transport } from './transport'

/** How far a neighbour goes for a crate, in map pixels. */
const REACH = 3000
/** How strong he should be, against the player. */
const FAIR = 0.6

/** A neighbour fetches a crate that falls before a player's eyes, so that the player has a transport to intercept. */
function sendRival(world: World, target: Crate) {
  const [watcher] = world.viewers.of(target)
  if (!watcher) return
  // A neighbour needs no site: many are in no alliance.
  const errand = { ...transport, check: () => ({ itemId: target.row.id }) }
  // One whom the player may beat, but not in his sleep.
  const oddsOf = (one: Player) => Math.abs(Math.log(islandOf(one).power / (FAIR * islandOf(watcher).power)))
  neighboursOf(world.server)
    .filter(one => !areAllied(one, watcher) && distance(cityOf(one), target) < REACH)
    .filter(one => world.marches.of(one).length === 0)
    .sort((a, b) => oddsOf(a) - oddsOf(b))
    .some(owner => {
      const orders = { owner, type: MarchType.AIR_DROP, target, force: restedForce(owner) }
      return orders.force.stacks.length > 0 && tries(() => world.marches.start(orders, errand))
    })
}

export default {
  world: {
    populate(world) {
      // The cities choose their places first.
      neighboursOf(world.server)
      dropsOf(world.server).begin(crate => sendRival(world, crate))
    },
    errands: { [MarchType.AIR_DROP]: transport },
  },
  answers: [
    interceptionAnswers,
    {
      /** Each day is one round of the event. */
      GET_AIRDROP_INFO({ server }) {
        const drops = dropsOf(server)
        drops.announceFlights()
        const infos = [...drops.crates].map(({ record }) => record)
        const [start, end] = [midnightOf(), nextDay()]
        return { start, end, round: today(), airplane: flightAt(seconds()), infos }
      },
    },
  ],
} satisfies Feature
