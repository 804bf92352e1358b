// What tile popups test before a march or a scout. A check that fails has told the player why, so they chain with &&.

import { GameDefine } from '@/core/const'
import { BuildingGroup, firstOf } from '@/core/const/buildings'
import { SETTING } from '@/core/const/settings'
import { setting, TABLE } from '@/core/table'
import { DATA } from '@/data'
import { service } from '@/framework/service'
import { tip, UI } from '@/ui'

const { FunctionKey } = GameDefine

const RALLY_HALL = firstOf(BuildingGroup.RALLY_HALL)

/** Returns `holds`, after the tip when it is false. */
export function check(holds: boolean, tipId: string, ...args: (string | number)[]): boolean {
  if (!holds) tip(tipId, ...args)
  return holds
}

export const checkSwitch = (key: GameDefine.FunctionKey, tipId = '110015'): boolean =>
  check(DATA.UserData.FunctionOn(key), tipId)

/** The tip gets the level that the row of "data_config" asks for. */
export const checkLevel = (settingId: number, tipId: string): boolean =>
  check(DATA.UserData.Level >= setting(settingId), tipId, setting(settingId))

/** Offers energy for sale; the tip shows where that is switched off. */
export function checkEnergy(cost: number, tipId: string): boolean {
  if (DATA.UserData.actionEnergy >= cost) return true
  if (checkSwitch(FunctionKey.Buy_Energy, tipId)) UI.OpenUI('BuyEnergyPanel')
  return false
}

export const checkScoutSwitch = (): boolean => checkSwitch(FunctionKey.scout, '110140')

export const checkScoutEnergy = (settingId: number = SETTING.scoutingEnergy): boolean =>
  check(DATA.UserData.actionEnergy >= setting(settingId), '100182')

export const hasRallyHall = (): boolean => DATA.UserData.getBuildingByBuildingId(RALLY_HALL) !== undefined

/** `holds` may ask for more than the hall. */
export const checkRallyHall = (holds = hasRallyHall()): boolean =>
  check(holds, 'assembly_buildinghelpinfo', TABLE.getTableDataById('building', RALLY_HALL)?.player_level ?? 1)

export const checkInAlliance = (): boolean =>
  check(DATA.UserData.Alliance.isInAlliance(), 'assembly_alliancehelpinfo')

/** Unlike `checkFreeMarchSlot`, it offers no further slot. */
export function checkRallySlot(): boolean {
  const { myMarchNum, myMarchNumMAX } = service('worldMarches')
  return check(myMarchNum < myMarchNumMAX, 'assembly_armysizehelpinfo')
}
