/*
 * Joins the parts of alliance science into one feature: it furnishes ready-made alliances with
 * past research, answers requests for the list and the recommendation, and passes on the answers
 * for donations and level-ups. Joining and leaving go through the same check, which tells a player
 * of changed bonuses only where some science has a level.
 */
import { AllianceAuthorityType } from '@/data/alliance/AllianceCommon'
import type { Alliance } from '../alliance/Alliance'
import { allianceWithRight, ownAlliance } from '../alliance/rights'
import type { Answers, Feature } from '../core/Feature'
import type { Player } from '../core/Player'
import { donationAnswers, tellDonations } from './donations'
import { callOfficer, levelUpAnswers, tellBuffs } from './levelUps'
import { donateMeanwhile } from './neighbours'
import { allianceSciencesOf, openSciences, pushSciences, rowOf, scienceBuffsOf, scienceIn } from './sciences'

/** What a ready-made alliance has researched: the level, and the share of the next one that is donated. */
const PAST: [group: number, level: number, share: number][] = [
  [10100, 2, 0.45],
  [10200, 1, 0.95],
  [10300, 0, 0.3],
  [20100, 2, 0.2],
  [20400, 1, 0.6],
  [20700, 0, 0.9],
]
const RECOMMENDED = 10200

/**
 * The order of the entries matters: scienceIn refuses a closed science, so whatever opens a later
 * entry must stand before it. That is why new ones are opened after each level.
 */
function furnish(alliance: Alliance) {
  for (const [group, level, share] of PAST) {
    const science = scienceIn(alliance, group)
    science.lv = level
    // The level must be set by now, since rowOf picks the row by it. If that row takes 400, a
    // share of 0.95 gives 380.
    science.exp = Math.round(share * rowOf(science).lvup_exp)
    science.recommend = group === RECOMMENDED
    openSciences(alliance)
  }
  alliance.players.forEach(tellBuffs)
}

/** A new alliance gives no bonus, and its founder may be a ready-made player whose island isn't there yet. */
function membershipChanged(alliance: Alliance, player: Player) {
  if ([...allianceSciencesOf(alliance).values()].some(({ lv }) => lv > 0)) tellBuffs(player)
}

const answers = {
  ALLIANCE_GET_SCIENCE({ player }) {
    const alliance = ownAlliance(player)
    // A donation calls him only if no player has the right at that moment. If the last such player
    // has left since, a full science gets its start here.
    callOfficer(alliance)
    return { scs: [...allianceSciencesOf(alliance).values()] }
  },
  /** One science at a time has the mark. */
  ALLIANCE_RECOMMEND({ player, params }) {
    const alliance = allianceWithRight(player, AllianceAuthorityType.RecommendScience)
    const chosen = scienceIn(alliance, params.scienceId)
    // Chosen before the marks change, so the list holds the old bearer as well as the new one, and
    // clients can clear the old mark.
    const scs = [...allianceSciencesOf(alliance).values()].filter(one => one.recommend || one === chosen)
    for (const science of scs) science.recommend = science === chosen
    pushSciences(alliance, scs, player)
    return { scs }
  },
} satisfies Answers

export default {
  answers: [answers, donationAnswers, levelUpAnswers],
  lastingBuffs: scienceBuffsOf,
  alliance: {
    furnish,
    lived: donateMeanwhile,
    joined(alliance, player) {
      membershipChanged(alliance, player)
      tellDonations(player)
    },
    left: membershipChanged,
  },
} satisfies Feature
