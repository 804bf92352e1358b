import { GameDefine } from '@/core/const'
import { BuildingGroup, BuildingType } from '@/core/const/buildings'
import { setting, TABLE } from '@/core/table'
import { DATA } from '@/data'
import { service } from '@/framework/service'

/** These buildings feed the tree. */
const { HOUSE } = BuildingGroup
/** Settings: how many levels the houses may lag behind the player, and how many must not. */
const [LEVELS_BEHIND, HOUSES_NEEDED] = [50001, 50002]
const HOUSE_RESEARCH = 310000
const LEVEL_WITHOUT_RESEARCH = 5

/** How well the houses feed the tree, 0 to 100: twenty of the player's level fill it. */
export function fillPercent(): number {
  const { Buildings, Level } = DATA.UserData
  const usual = TABLE.getTableDataById('building', HOUSE + Level)?.para
  const sum = Buildings.reduce((all, { Data }) => all + (Data.type === BuildingType.House ? Data.para : 0), 0)
  return usual ? Math.min(100, Math.ceil((5 * sum) / usual)) : 0
}

/** Whether the build bar offers the player another house. */
export const canBuildHouses = (): boolean =>
  service('buildingList')
    .GetBuildingList()
    .some(({ group, player_level }) => group === HOUSE && player_level <= DATA.UserData.Level)

/** Under the server's switch, houses and research must keep up with the player's level. */
export function isTreeOpen(): boolean {
  const { UserData } = DATA
  if (!UserData.FunctionOn(GameDefine.FunctionKey.cointree_shutdown)) return true
  const least = UserData.Level - setting(LEVELS_BEHIND)
  const houses = UserData.getBuildingArrayByBuildingGroup(HOUSE).filter(({ Data }) => Data.level >= least)
  const research = UserData.getScienceByGroupId(HOUSE_RESEARCH)?.Data?.level ?? LEVEL_WITHOUT_RESEARCH
  return houses.length >= setting(HOUSES_NEEDED) && research >= least
}
