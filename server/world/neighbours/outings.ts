import { GameDefine } from '@/core/const'
import { defenceOf } from '../../battle/defence'
import type { Force } from '../../battle/forces'
import { Dice } from '../../core/Dice'
import type { Player } from '../../core/Player'
import { Refusal } from '../../core/refusals'
import { sharedSlice } from '../../core/Slices'
import { at, seconds } from '../../core/time'
import { cityOf } from '../cities/City'
import { distance } from '../map/places'
import { type Box, touches } from '../map/Viewers'
import type { World } from '../World'
import { unclaimedNear } from '../wilds/finding'
import { Mine } from '../wilds/Mine'
import { Monster } from '../wilds/Monster'
import { rest } from './life'
import { neighboursOf } from './neighbours'

const { MarchType } = GameDefine

/** Neighbours who are on the road in each viewer's part of the map. */
const ON_THE_ROAD = 3
/** Seconds between two looks at whether more should set out. */
const PAUSE = 20
/** In map pixels: neighbours leave what stands this near a real player's city to him. */
const COURTESY = 450
/** A walk that is long enough to be seen. */
const WORTH_WATCHING = 500
/** One outing in so many goes to a mine. */
const GATHERING = 4

const watchOf = sharedSlice(() => ({ isRunning: false }))

/** Sends a few neighbours out in this box, and goes on with that for as long as anybody looks at the map. */
export function keepNeighboursBusy(world: World, box: Box): void {
  sendOut(world, box)
  const watch = watchOf(world.server)
  if (watch.isRunning) return
  watch.isRunning = true
  at(seconds() + PAUSE, () => {
    watch.isRunning = false
    for (const [, seen] of world.viewers.all) keepNeighboursBusy(world, seen)
  })
}

function sendOut(world: World, box: Box) {
  const { marches, server } = world
  const here = neighboursOf(server).filter(one => touches(box, cityOf(one)) && !server.sessionOf(one))
  const idle = here.filter(one => marches.of(one).length === 0)
  const roll = new Dice(seconds())
  let moving = here.filter(one => marches.of(one).some(march => march.isMoving)).length
  while (moving < ON_THE_ROAD && idle.length > 0) {
    const [one] = idle.splice(roll.below(idle.length), 1)
    if (goOut(world, one!, roll)) moving++
  }
}

/** False when the neighbour finds nothing to do, or lacks the energy. */
function goOut(world: World, owner: Player, roll: Dice): boolean {
  const gathers = roll.below(GATHERING) === 0
  const neighbours = neighboursOf(world.server)
  const realCities = [...world.server.players.values()].filter(one => !neighbours.includes(one)).map(cityOf)
  const targets = unclaimedNear(world, owner).filter(
    tile =>
      tile instanceof (gathers ? Mine : Monster) &&
      distance(tile, cityOf(owner)) > WORTH_WATCHING &&
      realCities.every(city => distance(tile, city) > COURTESY),
  )
  if (targets.length === 0) return false
  const type = gathers ? MarchType.GATHER_RESOURCE : MarchType.ATTACK_MONSTER
  const force = restedForce(owner)
  return (
    force.stacks.length > 0 &&
    tries(() => world.marches.start({ owner, type, target: roll.pick(targets)!, force }))
  )
}

/** A neighbour's army at home, without wounds. */
export function restedForce(owner: Player): Force {
  rest(owner)
  return defenceOf(owner)
}

/** False when the server refuses a neighbour what he wants to do. */
export function tries(deed: () => unknown): boolean {
  try {
    deed()
    return true
  } catch (error) {
    if (error instanceof Refusal) return false
    throw error
  }
}
