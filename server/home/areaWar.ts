import { areaWars } from '#/content/tables/world/areaWars'
import type { Answers } from '../core/Feature'
import type { Player } from '../core/Player'
import { useEnergy } from '../player/energy'
import { give } from '../player/rewards'
import { did } from '../quests/deeds'
import { tellChanges } from './changes'
import type { War } from './Island'
import { islandOf } from './islands'
import { must } from './things'

const BEGUN = 1
const WON = 2

/** A stage begins, or the last one was won. */
export const tellWar = (player: Player, areaId: number, war: War) =>
  player.push('PUSH_TILE_PVE', {
    msgType: war.won === areaWars[war.unlock - 1]!.stages.length ? WON : BEGUN,
    nowAreaWar: areaWarRecord(areaId, war),
  })

/** The fight for an area as clients are told of it: the stage that comes next. */
export function areaWarRecord(areaId: number, { unlock, won }: War) {
  const { icon, stages, armyList } = areaWars[unlock - 1]!
  const order = Math.min(won + 1, stages.length)
  return {
    areaId,
    chapterId: unlock,
    // The tutorial knows its own fight as 101.
    pveId: 100 * unlock + order,
    finish: Number(won === stages.length),
    pve_level: { ...stages[order - 1]!, order, level_count: stages.length },
    pve_node: { order: unlock, icon, name: 'army_name90002', armyList },
  }
}

export const warAnswers = {
  /** Until battles are fought, whoever attacks has won the whole war. */
  NBATTLE_START_PVE_OBSTACLE({ player, params }) {
    const island = islandOf(player)
    const areaId = params.areaId
    const war = island.wars.get(areaId)
    must(war)
    const { stages, armyList } = areaWars[war.unlock - 1]!
    useEnergy(player, stages[war.won]!.cost_energy)
    island.wars.delete(areaId)
    island.unlock(areaId)
    // The client places them on their new ground.
    const reward = give(player, {
      armys: armyList.map(({ armyId, armyNum }) => ({ itemId: armyId, itemCount: armyNum })),
    })
    player.push('PUSH_AREA', { areaId })
    tellWar(player, areaId, { ...war, won: stages.length })
    did(player, 'unlockArea')
    tellChanges(player)
    return { reward }
  },
} satisfies Answers
