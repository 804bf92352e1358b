import alliance_science from '#/content/tables/alliance/alliance_science'
import { DAY } from '@/core/const/time'
import { dayOf } from '@/engine'
import type { Alliance } from '../alliance/Alliance'
import { allianceDid } from '../alliance/deeds'
import { timesBetween } from '../alliance/living'
import { neighboursIn } from '../alliance/readyMade'
import { addScore } from '../alliance/scores'
import type { Player } from '../core/Player'
import { midnightOf, seconds, today } from '../core/time'
import { startMeanwhile } from './levelUps'
import { allianceSciencesOf, lackingExp, pushSciences, rowOf, type Science } from './sciences'

/** How often a ready-made member donates in a day. */
const habitOf = ({ uid }: Player) => 2 + (uid % 7)
/** So many sciences always stay open for what players want to donate. */
const LEFT_OPEN = 3
/** What each donation counts as a contribution. */
const CONTRIBUTION = alliance_science.rows[0]!.donation_exp
/** Days of which the member ranking tells. Earlier donations count for the first of them. */
const TOLD = 7

/** What the ready-made members have given to the research since that second, and the levels that it has brought. */
export function donateMeanwhile(alliance: Alliance, since: number): void {
  const members = neighboursIn(alliance)
  const donations = members.reduce((sum, one) => sum + timesBetween(one, habitOf(one), since), 0)
  const changed = new Set<Science>()
  for (let left = donations; left > 0; ) {
    const science = nextFor(alliance)
    if (!science) break
    const { donation_exp } = rowOf(science)
    const given = Math.min(left, Math.ceil(lackingExp(science) / donation_exp))
    science.exp += Math.min(given * donation_exp, lackingExp(science))
    left -= given
    changed.add(science)
    startMeanwhile(alliance, science, Math.floor(seconds() - (left / donations) * (seconds() - since)))
  }
  if (changed.size === 0) return
  allianceDid(alliance, 'donation', donations)
  for (const member of members) countDonations(member, since)
  pushSciences(alliance, [...changed])
}

/** They raise the lowest science first. The recommended one may be a level ahead. */
function nextFor(alliance: Alliance): Science | undefined {
  const open = [...allianceSciencesOf(alliance).values()].filter(one => lackingExp(one) > 0)
  const rankOf = ({ lv, recommend }: Science) => lv - 1.5 * Number(recommend)
  return open.length > LEFT_OPEN ? open.toSorted((a, b) => rankOf(a) - rankOf(b))[0] : undefined
}

function countDonations(member: Player, since: number) {
  let from = since
  for (let day = Math.max(dayOf(1000 * since), today() - TOLD + 1); day <= today(); day++) {
    const until = Math.min(midnightOf(day) + DAY, seconds())
    const times = timesBetween(member, habitOf(member), from, until)
    if (times > 0) addScore(member, 'contribution', CONTRIBUTION * times, day)
    from = until
  }
}
