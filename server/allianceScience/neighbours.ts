import alliance_science from '#/content/tables/alliance/alliance_science'
import { DAY, WEEK } from '@/core/const/time'
import { dayOf } from '@/engine'
import type { Alliance } from '../alliance/Alliance'
import { allianceDid } from '../alliance/deeds'
import { timesBetween } from '../alliance/living'
import { neighboursIn } from '../alliance/readyMade'
import { addScore } from '../alliance/scores'
import type { Player } from '../core/Player'
import { today } from '../core/time'
import { startMeanwhile } from './levelUps'
import { allianceSciencesOf, lackingExp, pushSciences, rowOf, type Science } from './sciences'

/** How often a ready-made member donates in a day. */
const habitOf = ({ uid }: Player) => 2 + (uid % 7)
/** So many sciences always stay open for what players want to donate. */
const LEFT_OPEN = 3
/** What each donation counts as a contribution. */
const CONTRIBUTION = alliance_science.rows[0]!.donation_exp

/** What the ready-made members have given to the research between these seconds, and the levels that it has brought. */
export function donateMeanwhile(alliance: Alliance, since: number, until: number): void {
  const gifts = neighboursIn(alliance).map(
    one => [one, timesBetween(one, habitOf(one), since, until)] as const,
  )
  const donations = gifts.reduce((sum, [, times]) => sum + times, 0)
  const changed = new Set<Science>()
  for (let left = donations; left > 0; ) {
    const science = nextFor(alliance)
    if (!science) break
    const { donation_exp } = rowOf(science)
    const given = Math.min(left, Math.ceil(lackingExp(science) / donation_exp))
    science.exp += Math.min(given * donation_exp, lackingExp(science))
    left -= given
    changed.add(science)
    startMeanwhile(alliance, science, Math.floor(until - (left / donations) * (until - since)))
  }
  if (changed.size === 0) return
  allianceDid(alliance, 'donation', donations)
  // The ranking of the week tells days apart, and that of all times adds up the earlier ones.
  const day = Math.max(dayOf(1000 * until), today() - WEEK / DAY)
  for (const [member, times] of gifts)
    if (times > 0) addScore(member, 'contribution', CONTRIBUTION * times, day)
  pushSciences(alliance, [...changed])
}

/** They raise the lowest science first. The recommended one may be a level ahead. */
function nextFor(alliance: Alliance): Science | undefined {
  const open = [...allianceSciencesOf(alliance).values()].filter(one => lackingExp(one) > 0)
  const rankOf = ({ lv, recommend }: Science) => lv - 1.5 * Number(recommend)
  return open.length > LEFT_OPEN ? open.toSorted((a, b) => rankOf(a) - rankOf(b))[0] : undefined
}
