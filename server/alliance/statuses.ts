import { StatusRefusal } from '../core/refusals'

/** The client has a tip for each of these. */
const STATUS = {
  hasAlliance: 2201,
  noSuchAlliance: 2202,
  nameTaken: 2203,
  tagTaken: 2204,
  badName: 2205,
  badTag: 2206,
  full: 2207,
  hasApplied: 2209,
  noApplication: 2210,
  levelTooLow: 2211,
  wrongProvince: 2215,
  closed: 2250,
  badSettings: 2251,
}
export type Objection = keyof typeof STATUS

/** 0 without an objection. */
export const statusOf = (objection?: Objection): number => (objection ? STATUS[objection] : 0)

export function refuseFor(objection?: Objection): void {
  if (objection) throw new StatusRefusal(STATUS[objection])
}
