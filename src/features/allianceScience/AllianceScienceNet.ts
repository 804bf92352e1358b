/*
 * Sends the science requests and puts their answers into the science store; the player's actions
 * then emit an event for the views to redraw on. Each reply passes through stored, which first
 * tells the caller that the request has ended and then applies the data. The two fetches take no
 * settled callback and are skipped while the player lacks the feature.
 */
import { EventId } from '@/core/const'
import { DATA } from '@/data'
import type { AllianceScienceData } from '@/data/alliance'
import { EVENT } from '@/framework/events'
import { NET, type Reply, RequestId } from '@/net'
import { tip } from '@/ui'
import { hasAllianceScience, storeAllianceScience } from './records'

/**
 * The values go to the server as the `type` of a donation.
 */
export enum Donation {
  Coins = 1,
  Gold = 2,
}

/** Runs when the request has ended, in whichever way. */
type Settled = () => void

/** Makes the callback of a request. It applies a success, unless the player has left the alliance meanwhile. */
function stored<Data>(apply: (records: AllianceScienceData, data: Data) => void, settled?: Settled) {
  // Read when the request is made. If the alliance record has been replaced by the time of the
  // reply, the comparison below fails and the old alliance's data is dropped.
  const { Alliance } = DATA.UserData
  return ({ data }: Reply<Data>) => {
    // Comes before the check of the data, so that a failed or outdated reply still frees the
    // caller.
    settled?.()
    if (data && Alliance === DATA.UserData.Alliance) apply(Alliance.scienceData, data)
  }
}

/** The requests of alliance science. Their replies go into `Alliance.scienceData`. */
export const AllianceScienceNet = {
  getScienceData(): void {
    if (!hasAllianceScience()) return
    NET.send(
      RequestId.ALLIANCE_GET_SCIENCE,
      {},
      stored((_, list) => storeAllianceScience(DATA.UserData.Alliance, list)),
    )
  },

  getDiamondDonateNum(): void {
    if (!hasAllianceScience()) return
    NET.send(
      RequestId.ALLIANCE_SCIENCE_INFO,
      {},
      stored((records, counts) => records.updateDonations(counts)),
    )
  },

  donateScience(scienceId: number, type: Donation, settled?: Settled): void {
    NET.send(
      RequestId.ALLIANCE_DOANTE_SCIENCE,
      { scienceId, type },
      stored((records, result) => {
        // A missing value counts as 0; undefined would turn the honour sum below into NaN.
        const { addExp = 0, addPoint = 0 } = result
        // The tip depends on the update's answer, the honour and the event don't. With 20
        // experience and 0 points it is '100309', with 5 points '100308'.
        if (records.updateScienceItemData(result)) tip(addPoint > 0 ? '100308' : '100309', addExp, addPoint)
        records.donateDailyHonor += addPoint
        EVENT.emit(EventId.AllianceScienceDonate)
      }, settled),
    )
  },

  uplevelScience(scienceId: number, settled?: Settled): void {
    NET.send(
      RequestId.ALLIANCE_UPLEVEL_SCIENCE,
      { scienceId },
      stored((records, science) => {
        records.updateScienceItemData(science)
        tip('100307')
        EVENT.emit(EventId.AllianceUpLevelScience)
      }, settled),
    )
  },

  uplevelScienceDone(scienceId: number, settled?: Settled): void {
    NET.send(
      RequestId.ALLIANCE_UPLEVEL_DONE,
      { scienceId },
      stored((records, { scs }) => {
        records.updateScienceItemList(scs)
        tip('100310')
        EVENT.emit(EventId.AllianceScienceDone)
      }, settled),
    )
  },

  AllianceRecommend(scienceId: number, settled?: Settled): void {
    NET.send(
      RequestId.ALLIANCE_RECOMMEND,
      { scienceId },
      stored((records, { scs }) => {
        tip('100311')
        records.updateScienceItemList(scs)
        EVENT.emit(EventId.AllianceScienceRecommend)
      }, settled),
    )
  },
}
