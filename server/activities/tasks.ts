import { startOfWay, WAYS } from '#/content/tables/quests/ways'
import type { Deed, Prize, Target } from './Activity'

/** The first step of the finger that leads to the deed. What only happens to a player has none. */
export const wayTo = (deed: Deed): number | undefined =>
  deed in WAYS ? startOfWay(deed as keyof typeof WAYS) : undefined

/** A target with the usual words for its deed, and the finger's way to it. */
export const task = (counts: Deed, target: number, prize: Prize, record: Target['record'] = {}): Target => ({
  counts,
  target,
  prize,
  desc: `activity_do_${counts}`,
  record: { guideId: wayTo(counts), ...record },
})

export const daily = (target: Target): Target => ({ ...target, daily: true })
