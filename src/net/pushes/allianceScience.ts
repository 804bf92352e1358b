/*
 * Stores pushed science levels and donation numbers in the alliance's science data, then emits an
 * event for each so that listeners read the new values.
 */
import { EventId } from '@/core/const'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

handle(ResponseId.PUSH_ALLIANCE_SCIENCEDATA, ({ scs }) => {
  DATA.UserData.Alliance.scienceData.updateScienceItemList(scs)
  EVENT.emit(EventId.AllianceUpLevelScience)
})
handle(ResponseId.PUSH_ALLIANCE_DIAMOND_DONATE_NUM, donations => {
  DATA.UserData.Alliance.scienceData.updateDonations(donations)
  EVENT.emit(EventId.AllianceScienceDonate)
})
