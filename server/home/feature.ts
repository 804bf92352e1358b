import type { Feature } from '../core/Feature'
import { areaWarRecord } from './areaWar'
import { islandOf } from './islands'

const OBSTACLE = 3
const MOST_UNITS = 300

export default {
  login(player) {
    const island = islandOf(player)
    return {
      buildings: [...island.buildings.values()],
      armys: [...island.units.values()],
      points: [...island.obstacles.values()].map(({ id, x, y }) => ({
        x,
        y,
        im: true,
        li: [{ i: id, t: OBSTACLE }],
      })),
      areas: island.areas.join(),
      areaWars: [...island.wars].map(([areaId, war]) => areaWarRecord(areaId, war)),
      unlockArea: island.unlocks,
      unlockLand: 0,
      unlockOcean: 0,
      star: island.power,
      pop: island.units.size,
      popLimit: MOST_UNITS,
      defenseArmyInfo: [],
      adventures: [],
      collectorSelfMultiple: 1,
      npcCoin: 0,
    }
  },
} satisfies Feature
