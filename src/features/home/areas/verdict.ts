import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { settingList, TABLE } from '@/core/table'
import { DATA } from '@/data'
import { GuideSecAreaId, UnLockTileOrderIds } from '@/features/tutorial'

/** Whether an area can be unlocked now and, if not, the text that explains why. */
export interface Verdict {
  canunlock: boolean
  errstr: string
}

const { FunctionKey } = GameDefine
const YES: Verdict = { canunlock: true, errstr: '' }
const NOT_YET: Verdict = { canunlock: false, errstr: '' }
const no = (textId: string): Verdict => ({ canunlock: false, errstr: LOCAL.getText(textId) })

const FREE_SEA_STARTS = 2006

/** With the second set of rules, areas at sea open by themselves, and cost nothing. */
export const isFreeSea = (areaId: number): boolean =>
  DATA.UserData.FunctionOn(FunctionKey.Second_area_unlock) &&
  TABLE.getTableDataById('area', areaId)?.terrain_type === 0

export function judge(areaId: number): Verdict {
  const { UserData } = DATA
  if (UserData.VisitData) return no('101089')
  if (UserData.GetTilePveData(areaId)) return YES
  const guided = UnLockTileOrderIds.find(id => !UserData.checkAreaUnLock(id))
  if (guided !== undefined && guided !== areaId) return NOT_YET
  const isBeside = UserData.checkAreaAround(areaId)
  if (isFreeSea(areaId)) return judgeSea(areaId, isBeside)
  return isBeside || (UserData.AreaLandUnLockNum ?? 0) > 0 ? YES : NOT_YET
}

/** Sea unlocks in order: one of two bays, then the other, then any area next to the player's own. */
function judgeSea(areaId: number, isBeside: boolean): Verdict {
  const { Areas, UnlockOcean = 0 } = DATA.UserData
  if (UnlockOcean < 1) return no('101086')
  const starts = settingList(FREE_SEA_STARTS)
  const known = Areas.find(id => starts.includes(id))
  const left = starts.filter(id => id !== known)
  return isBeside || left.length === 0 || left.includes(areaId) ? YES : no('101090')
}

/** The price of the next area, whichever it is. */
export const nextPrice = () => TABLE.getTableDataById('area_unlock', DATA.UserData.AreaUnLockNum + 1)

/** No area can be unlocked below this player level. */
export const FIRST_LEVEL = 2

/** The level required for the next area; 0 when the player has reached it. */
export function missingLevel(): number {
  const level = Math.max(nextPrice()?.min_level ?? 0, FIRST_LEVEL)
  return level > DATA.UserData.Level ? level : 0
}

/** Whether the sign of one of the first areas waves: when the player can pay, and over the second area even before. */
export function isInviting(areaId: number): boolean {
  const { UserData } = DATA
  if (!UnLockTileOrderIds.includes(areaId) || UserData.Level < FIRST_LEVEL) return false
  const isEarly = areaId === GuideSecAreaId && !UserData.FunctionOn(FunctionKey.ban_guide_level2)
  return isEarly || getConditionIsOk()
}

/** The player has the level and the coins for it. */
export function getConditionIsOk(): boolean {
  const { Level, Resource } = DATA.UserData
  const price = nextPrice()
  return price !== undefined && Level >= price.min_level && Resource.Coin >= price.cost_coin
}
