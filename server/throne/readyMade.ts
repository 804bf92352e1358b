/*
 * Gives a new kingdom a past: earlier kings, an alliance in the throne, a court with titles and
 * gifts, and points in the ranking. It does so only while there is no king and at least one
 * ready-made alliance qualifies; otherwise the kingdom comes back as it is. The king is crowned
 * before the court is chosen, because the court leaves him out.
 */
import { WEEK } from '@/core/const/time'
import { ThroneTitle } from '@/core/const/world'
import { allAlliances } from '../alliance/readyMade'
import { Dice } from '../core/Dice'
import { sharedSlice } from '../core/Slices'
import { seconds } from '../core/time'
import { cityOf } from '../world/cities/City'
import { FIRST_PROVINCE } from '../world/cities/settling'
import { isNeighbour } from '../world/neighbours/neighbours'
import { worldOf } from '../world/World'
import { kingdomOf } from './Kingdom'
import { seatOf } from './ThroneBuilding'

const TITLES = [ThroneTitle.Chancellor, 3, 4, 6, 7, 9]
/** The row of "throne_gift" that each official has received. */
const GIFTS = [1, 2, 2, 3, 3, 3]

/** The kingdom, with the past that the first call gives it: the leaders of the ready-made alliances have ruled in turn, and the last still does. */
export const foundKingdom = sharedSlice(server => {
  const kingdom = kingdomOf(server)
  const alliances = allAlliances(server).filter(({ leader }) => isNeighbour(leader))
  const alliance = alliances.at(-1)
  if (!alliance || kingdom.king) return kingdom
  // With three alliances the reigns begin two weeks ago, one week ago and now, so the last leader
  // crowned is the one who rules.
  for (const [i, { leader }] of alliances.entries())
    kingdom.crown(leader, seconds() - WEEK * (alliances.length - 1 - i))
  seatOf(worldOf(server)).handTo({ lord: alliance.leader, alliance })
  kingdom.name = 'Toyland'
  kingdom.notice = 'Peace to all islands! Keep your keys wound. Whoever wants my crown may come and fetch it.'

  const veterans = alliances.flatMap(({ players }) => players).filter(isNeighbour)
  const court = veterans
    .filter(one => one !== kingdom.king && cityOf(one).province !== FIRST_PROVINCE)
    .reverse()
  // Titles and gifts are matched by position. If the court has fewer than six members, the last
  // titles stay free.
  for (const [i, official] of court.slice(0, TITLES.length).entries()) {
    kingdom.appoint(TITLES[i]!, official)
    // Gifts 2 and 3 go to several officials, so each is added to the earlier receivers instead of
    // replacing them.
    kingdom.receivers.set(GIFTS[i]!, [...(kingdom.receivers.get(GIFTS[i]!) ?? []), official])
  }
  const roll = new Dice(alliance.id)
  // A war that is on already keeps its own scores. Points given in peace last until the next war
  // begins, which clears them.
  if (!kingdom.isFight) for (const one of veterans) kingdom.addPoints(one, 50 + 2 * roll.below(900))
  kingdom.tellAll()
  return kingdom
})
