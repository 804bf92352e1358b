/*
 * Answers requests about other players: a profile put together from rank, progress and alliance,
 * and a report of somebody's chat. A report is only remembered with the reporting player, to hold
 * back the next one against the same uid.
 */
import { SETTING } from '@/core/const/settings'
import { allianceOf } from '../alliance/Alliance'
import type { Feature } from '../core/Feature'
import { slice } from '../core/Player'
import { must, Refusal } from '../core/refusals'
import { setting } from '../core/settings'
import { seconds } from '../core/time'
import { islandOf } from '../home/islands'
import { progressOf } from '../player/progress'
import { rankedPlayer } from '../ranks/rankedPlayer'

const REPORT_PAUSE = setting(SETTING.reportPauseSeconds)

/** When the player may report each uid again. The local server has no moderators to tell. */
const reportsOf = slice(() => new Map<number, number>())

export default {
  answers: {
    PLAYER_INFO({ params, server }) {
      const player = server.playerOf(params.uid)
      must(player)
      const { alliance } = allianceOf(player)
      return {
        ...rankedPlayer(player, islandOf(player).power),
        level: progressOf(player).level,
        allianceId: alliance?.id ?? 0,
        allianceTag: alliance?.basic.tag ?? '',
        allianceName: alliance?.basic.name ?? '',
      }
    },
    ChatReport({ player, params: { ban_uid }, server }) {
      // Nobody can report himself or a uid that this server does not know.
      must(ban_uid !== player.uid && server.playerOf(ban_uid))
      const reports = reportsOf(player)
      // A uid never reported counts as 0 and passes. With a pause of 60, a report at 1000 blocks
      // the next until 1060, when it is accepted again.
      if (seconds() < (reports.get(ban_uid) ?? 0)) throw new Refusal('report_too_soon')
      reports.set(ban_uid, seconds() + REPORT_PAUSE)
      return {}
    },
  },
} satisfies Feature
