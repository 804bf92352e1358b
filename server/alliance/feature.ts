/*
 * Ties the alliances to the server's life: time passing, a player's furnishing, login and
 * retirement, and members coming and going. The work is done in the imported modules; here it is
 * put in order.
 */
import type { Feature } from '../core/Feature'
import { NEIGHBOUR } from '../friends/readyMade'
import { allianceOf } from './Alliance'
import { detailAnswers } from './details'
import { infoFor } from './info'
import { endInvitation, invitationAnswers, tellInvitation } from './invitations'
import { bringNewcomers, joiningAnswers } from './joining'
import { liveOn } from './living'
import { memberAnswers } from './members'
import { endApplications } from './membership'
import { allAlliances, bringCrew, foundForRich } from './readyMade'
import { mailStars, starsOf, starTaskAnswers } from './starTasks'

export default {
  timePassed: liveOn,
  furnish(player, server) {
    // The account `NEIGHBOUR` gets no alliance here although its kind may be rich.
    if (player.kind !== 'rich' || player.account === NEIGHBOUR) return
    const own = allianceOf(player)
    foundForRich(server, player)
    // Set directly, not through `welcome`, so that no gift is paid.
    own.joinedBefore = true
  },
  login(player, reply) {
    const { alliance, joinedBefore } = allianceOf(player)
    // Comes before `infoFor`, so the reply shows the alliance with its crew.
    if (alliance) bringCrew(alliance)
    reply.allianceInfo = alliance ? infoFor(alliance, player) : undefined
    reply.isJoinedBefore = joinedBefore
  },
  welcome: player => tellInvitation(player, 1),
  retired: player => endApplications(player),
  world: { populate: ({ server }) => allAlliances(server) },
  alliance: {
    lived: bringNewcomers,
    // Counts the star for members while there are so many.
    joined: alliance => void starsOf(alliance),
    // Any invitation ends, since no place is given.
    left(alliance, player) {
      endInvitation(player)
      mailStars(alliance, player)
    },
  },
  answers: [detailAnswers, joiningAnswers, memberAnswers, starTaskAnswers, invitationAnswers],
} satisfies Feature
