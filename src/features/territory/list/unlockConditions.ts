/*
 * Turns a building's requirements into lines of text, each marked as met or not by the alliance's
 * present figures.
 */
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { AllianceTerritoryItemData } from '@/data/alliance'

/** What the alliance needs for a locked building. Only the strong members are counted by the server. */
export function unlockConditions(building: AllianceTerritoryItemData): { text: string; isMet: boolean }[] {
  const { MemberCount = 0, Power = 0, scienceData } = DATA.UserData.Alliance
  const { UnlockNeedNumberOfPeople: people, UnlockNeedPower: power } = building
  const sciences = building.UnlockNeedResearchScienceTotalNum
  // The requirement is a pair: how many members, then their level. Without a level the need counts
  // as 0 and its line drops out.
  const [strong = '', level] = building.UnlockNeedMember
  const lines: [need: number, have: number, text: string][] = [
    [people, MemberCount, `${LOCAL.getText('alliance_120552')} ${people}`],
    [power, Power, `${LOCAL.getText('alliance_120553')} ${GameTools.GetLargeNumberShow(power)}`],
    [sciences, scienceData.getTotalResearchNum(), LOCAL.getText('alliance_120554', sciences)],
    [level ? Number(strong) : 0, building.MyMember, LOCAL.getText('league_build_007', level ?? '', strong)],
  ]
  // A need of 50 against 42 gives an unmet line, 50 against 50 a met one; a need of 0 gives none.
  return lines.filter(([need]) => need > 0).map(([need, have, text]) => ({ text, isMet: have >= need }))
}
