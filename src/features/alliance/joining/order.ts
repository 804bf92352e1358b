import type { AllianceInfo } from '#/protocol/alliance'
import { DATA } from '@/data'

export const admitsProvince = (provinceLimit = -1): boolean =>
  provinceLimit === -1 || provinceLimit === DATA.UserData.WorldId

/** Recommendations that are easiest to join come first, and among equals the larger alliance. */
export function sortHandle(a: AllianceInfo, b: AllianceInfo): number {
  if (!a?.basic || !b?.basic) return 0
  return (
    a.basic.joinType - b.basic.joinType ||
    Number(admitsProvince(b.basic.provinceLimit)) - Number(admitsProvince(a.basic.provinceLimit)) ||
    a.basic.provinceLimit - b.basic.provinceLimit ||
    a.basic.levelLimit - b.basic.levelLimit ||
    b.memberCount - a.memberCount
  )
}
