import army from '#/content/tables/army/army'
import building from '#/content/tables/island/building'
import { type Placed, START } from '#/content/tables/island/start'
import { GameDefine } from '@/core/const'
import { ArmyState } from '@/data/home'
import { slice } from '../core/Player'
import { seconds } from '../core/time'
import { progressOf } from '../player/progress'
import { Island } from './Island'
import { town } from './town'

/** The town's areas in story order: the two that a new player has, and eleven more. */
const AREAS = [706, 806, 805, 705, 807, 707, 606, 605, 704, 804, 906, 905, 607]
/** The sea area in front of the town is free and doesn't count as an unlock. */
const COVE = 907
/** The additional areas of a rich player. */
const OUTSKIRTS = [505, 506, 507, 508, 604, 608, 808, 904, 908, 1005, 1006, 1007, 1008]
/** Beside the town. */
const FOUGHT_FOR = 708
/** How many of a new player's ruins are repaired after the tutorial. */
const REPAIRED = 2
/** Levels added to the town's things, which are drawn for a player of level 12. */
const betterAt = (playerLevel: number) => Math.floor((playerLevel - 12) / 2)

export const islandOf = slice(player => {
  const { kind, uid } = player
  const island = new Island(uid)
  if (kind === 'new') begin(island, progressOf(player).tutorial === GameDefine.GuideState.End)
  else settle(island, kind === 'rich' ? [...AREAS, ...OUTSKIRTS] : AREAS, betterAt(progressOf(player).level))
  return island
})

/** After the tutorial the first area is won, and some of its houses are inhabited again. */
function begin(island: Island, isAfterTutorial: boolean) {
  for (const id of START.areas) island.unlock(id)
  if (isAfterTutorial) {
    island.unlock(START.firstArea)
    island.unlocks = 1
  }
  const repaired = isAfterTutorial ? REPAIRED : 0
  for (const place of START.buildings) island.build(place)
  for (const place of START.broken.slice(0, repaired)) island.build(place, { proTime: seconds() })
  for (const place of START.broken.slice(repaired)) island.build(place, { broken: 1 })
  for (const place of START.units) island.station(place)
  for (const place of START.obstacles) island.grow(place)
}

function settle(island: Island, areas: number[], better: number) {
  for (const id of [...areas, COVE]) island.unlock(id)
  island.unlocks = areas.length - START.areas.length
  const { buildings, units, obstacles } = town(better, place => island.isOpen(place))
  island.wars.set(FOUGHT_FOR, { unlock: island.unlocks, won: 1 })
  for (const place of buildings) island.build(place, { proTime: makesCoins(place) ? harvestTime(place) : 0 })
  for (const place of units) island.station(place, isArtillery(place) ? ArmyState.Injured : ArmyState.Normal)
  for (const place of [...obstacles, ...START.obstacles.filter(place => !island.isOpen(place))])
    island.grow(place)
}

const makesCoins = ({ id }: Placed) => building.row(id).produce_type === GameDefine.ResourceType.Coin
/** The artillery starts out injured, waiting for the worker. */
const isArtillery = ({ id }: Placed) => army.row(id).key_name === 'army_line4'
/** Some houses have their coins ready, others soon will. */
const harvestTime = ({ x }: Placed) => seconds() + 20 * (x % 3) - 10
