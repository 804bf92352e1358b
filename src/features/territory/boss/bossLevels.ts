import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'

/** The alliance boss's row of "monster_group". */
export const BOSS_GROUP = 7
/** A weaker boss can't be summoned, and shows what this level brings. */
export const FIRST_LEVEL = 10

export interface BossReward {
  title: string
  /** A row of "reward". */
  rewardId: number | string
}

/** The row of "pve_monster" for a level of the boss. */
function lineUpAt(level: number) {
  const monster = TABLE.getTableByKey('monster', 'group_id', BOSS_GROUP, 'level', level)?.at(-1)
  return monster && TABLE.getTableDataById('pve_monster', monster.monster_level)
}

export function fullHitPoints(bossLevel: number): number | undefined {
  const lineUp = lineUpAt(Math.max(bossLevel, FIRST_LEVEL))
  return lineUp && TABLE.getTableDataById('army', lineUp.enemy_config)?.boss_power
}

/** The rewards of this level and of the next, and the extra one. A level that the tables lack has none. */
export function bossRewards(bossLevel: number): BossReward[] {
  const shown = Math.max(bossLevel, FIRST_LEVEL)
  if (!lineUpAt(shown)) return []
  const rewards = [shown, shown + 1].flatMap((level): BossReward | [] => {
    const lineUp = lineUpAt(level)
    return lineUp ? { title: LOCAL.getText('allianceMachine004', level), rewardId: lineUp.reward } : []
  })
  const extra = TABLE.getTableDataById('data_config', SETTING.allianceBossLastBlowReward)
  return extra ? [...rewards, { title: LOCAL.getText('allianceMachine005'), rewardId: extra.value }] : rewards
}
