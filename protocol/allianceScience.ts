import { type Described, describeRequests, id, int, request } from './core'

/** One open science of an alliance. */
export interface AllianceScienceRecord {
  aid: number
  /** Its group in the table "alliance_science". */
  sid: number
  lv: number
  exp: number
  /** 1 while its level rises, until `endTime` in server seconds. */
  status: number
  endTime: number
  recommend: boolean
}

interface ScienceList {
  scs: AllianceScienceRecord[]
}

/** Today's gold donations of the player, and the honour that all his donations have earned today. */
export interface DonationCounts {
  alDiamondDonateNum?: number
  alDonateDailyHonor?: number
}

export const requests = describeRequests({
  ALLIANCE_GET_SCIENCE: request().reply<ScienceList>(),
  /** `type` 1 donates coins, 2 gold. */
  ALLIANCE_DOANTE_SCIENCE: request({ scienceId: id, type: int.min(1).max(2) }).reply<
    AllianceScienceRecord & { addExp: number; addPoint: number }
  >(),
  ALLIANCE_UPLEVEL_SCIENCE: request({ scienceId: id }).reply<AllianceScienceRecord>(),
  /** Ends a running level-up for gold. The reply includes the sciences that the new level opens. */
  ALLIANCE_UPLEVEL_DONE: request({ scienceId: id }).reply<ScienceList>(),
  /** The reply includes the science that loses the mark. */
  ALLIANCE_RECOMMEND: request({ scienceId: id }).reply<ScienceList>(),
  ALLIANCE_SCIENCE_INFO: request().reply<DonationCounts>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_ALLIANCE_SCIENCEDATA: ScienceList
    PUSH_ALLIANCE_DIAMOND_DONATE_NUM: DonationCounts
  }
}
