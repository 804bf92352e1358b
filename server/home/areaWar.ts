import { areaWars } from '#/content/tables/world/areaWars'
import type { War } from './Island'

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
