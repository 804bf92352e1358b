import { areaWars } from '#/content/tables/world/areaWars'
import type { Reward } from '#/protocol'
import type { AreaWar } from '#/protocol/home'
import { GameDefine } from '@/core/const'
import { NBattleReportType } from '@/core/const/battle'
import { fight } from '../battle/fight'
import { musterUnits, wildForce } from '../battle/forces'
import { did } from '../core/deeds'
import type { Answers, Call } from '../core/Feature'
import type { Player } from '../core/Player'
import { CHANGED, must } from '../core/refusals'
import { energyNow, useEnergy } from '../player/energy'
import { give } from '../player/rewards'
import { tellChanges } from './changes'
import type { War } from './Island'
import { islandOf } from './islands'

const BEGUN = 1
const WON = 2
/** In the tutorial's opening battle these stand before the player's unit, so that it wins unhurt. */
const HELPERS = { ids: '90004,90004,90004', power: 1000 }

/** Pushes the start of a stage, or the victory in the last one. */
export const tellWar = (player: Player, areaId: number, war: War) =>
  player.push('PUSH_TILE_PVE', {
    msgType: war.won === areaWars[war.unlock - 1]!.stages.length ? WON : BEGUN,
    nowAreaWar: areaWarRecord(areaId, war),
  })

/** The fight for an area as clients are told of it: the stage that comes next. */
export function areaWarRecord(areaId: number, { unlock, won }: War): AreaWar {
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

/** Fights one stage; the last one opens the area. */
function attack(player: Player, params: Call<'NBATTLE_START_PVE_OBSTACLE'>['params']) {
  const { areaId, pveId, armyList, heroList } = params
  const war = islandOf(player).wars.get(areaId)
  // Rejects a request for an already won stage, rather than applying it to the next one.
  must(war && areaWarRecord(areaId, war).pveId === pveId, CHANGED)
  const stage = areaWars[war.unlock - 1]!.stages[war.won]!
  const own = musterUnits(player, armyList, heroList, stage.player_number)
  useEnergy(player, stage.cost_energy)
  const attackers = pveId === GameDefine.PVEFirstID ? [wildForce(HELPERS.ids, HELPERS.power), own] : [own]
  const { battle, won } = fight(NBattleReportType.PvM, attackers, [wildForce(stage.enemy_config)])
  if (!won) did(player, 'loseLand')
  const reward = won ? winStage(player, areaId, war) : {}
  return { battle, energy: energyNow(player, GameDefine.EnergyType.Action).point, reward }
}

function winStage(player: Player, areaId: number, war: War): Reward {
  const island = islandOf(player)
  const { stages, armyList } = areaWars[war.unlock - 1]!
  const { coin } = stages[war.won++]!
  const isLast = war.won === stages.length
  // The client places these units on their new ground.
  const armys = isLast ? armyList.map(({ armyId, armyNum }) => ({ itemId: armyId, itemCount: armyNum })) : []
  const reward = give(player, { armys, ...(coin > 0 && { resource: { coin } }) })
  if (isLast) {
    island.wars.delete(areaId)
    island.unlock(areaId)
    player.push('PUSH_AREA', { areaId })
    did(player, 'unlockArea')
  }
  tellWar(player, areaId, war)
  tellChanges(player)
  return reward
}

export const warAnswers = {
  NBATTLE_START_PVE_OBSTACLE: ({ player, params }) => attack(player, params),
  /** The older request, sent while the switch `chapter_battle_replace` is off, takes no heroes along. */
  STARTA_PVE_OBSTACLE: ({ player, params }) => attack(player, { ...params, heroList: [] }),
} satisfies Answers
