import dailyTask from '#/content/tables/quests/dailyTask'
import guide_free from '#/content/tables/quests/guide_free'
import { type Counted, DEEDS } from '../quests/counted'
import type { Deed, Prize, Target } from './Activity'

/** What the training guide looks for: the barracks of land units. */
const LAND_ARMY = 101

/** The finger guide of the daily quest that counts the same deed. */
function guideTo(deed: Deed) {
  const condition = (DEEDS as Record<string, Counted | undefined>)[deed]?.daily
  const quest = dailyTask.rows.find(row => row.condition === condition)
  const step = quest?.guide_group && guide_free.rows.findLast(({ group }) => group === quest.guide_group)
  return step ? { guideId: step.id, guidePara: deed === 'trainUnit' ? LAND_ARMY : quest.condition_id } : {}
}

/** A target with the usual words for its deed, and the guide that leads to it. */
export const task = (counts: Deed, target: number, prize: Prize, record = {}): Target => ({
  counts,
  target,
  prize,
  desc: `activity_do_${counts}`,
  record: { ...guideTo(counts), ...record },
})

export const daily = (target: Target): Target => ({ ...target, daily: true })
