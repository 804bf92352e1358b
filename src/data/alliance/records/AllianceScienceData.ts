import type { ReplyOf } from '#/protocol'
import type { AllianceScienceRecord, DonationCounts } from '#/protocol/allianceScience'
import type { Id } from '#/protocol/core'
import { SETTING } from '@/core/const/settings'
import { TABLE } from '@/core/table'
import { getDataConfigData } from '@/core/tools/rules/config'
import { ladderPrice } from '@/core/tools/rules/goods'
import { service } from '@/framework/service'
import { NumUtil } from '@/framework/tool'
import { eachEntry, sameId } from '../../store'
import type { AllianceAuthorityType } from '../AllianceCommon'
import { AllianceScienceItemData } from './AllianceScienceItemData'

export enum AllianceScienceType {
  develop = 1,
  war = 2,
}

/** Groups of the table "alliance_science", in the order in which the two tabs show them. */
const cfgDevGroupId = [10100, 10200, 10300, 10500, 10600, 10700, 10800]
const cfgWarGroupId = [20100, 20200, 20300, 20400, 20500, 20600, 20700, 20800, 20900, 21000]

/** What the members research together. */
export class AllianceScienceData {
  scienceDevDataList: AllianceScienceItemData[] = []
  scienceWarDataList: AllianceScienceItemData[] = []
  /** The player's gold donations, and the honour earned by all donations today. */
  DiamondDonateNum = 0
  donateDailyHonor = 0

  /** Sciences that the server doesn't name are still closed. */
  initAllianceInitData({ scs }: ReplyOf<'ALLIANCE_GET_SCIENCE'>): void {
    this.scienceDevDataList = cfgDevGroupId.map(closedScience)
    this.scienceWarDataList = cfgWarGroupId.map(closedScience)
    eachEntry(scs, 'scs', item => this.getScienceItemDataByGroupId(item.sid)?.initByServerData(item))
  }

  updateScienceItemList(items?: AllianceScienceRecord[] | null): void {
    eachEntry(items, 'scs', item => this.updateScienceItemData(item))
  }

  /** A new record takes the old one's place; a science of neither tab is dropped. */
  updateScienceItemData(item: AllianceScienceRecord): AllianceScienceItemData | undefined {
    for (const list of [this.scienceDevDataList, this.scienceWarDataList]) {
      const place = list.findIndex(({ sid }) => sameId(sid, item.sid))
      if (place < 0) continue
      const science = new AllianceScienceItemData()
      science.initByServerData(item)
      science.updateShowLine(list[place]!.lineIndex)
      return (list[place] = science)
    }
    return undefined
  }

  updateDonations({ alDiamondDonateNum, alDonateDailyHonor }: DonationCounts): void {
    this.DiamondDonateNum = NumUtil.toInt(alDiamondDonateNum, this.DiamondDonateNum)
    this.donateDailyHonor = NumUtil.toInt(alDonateDailyHonor, this.donateDailyHonor)
  }

  getScienceItemDataByGroupId(group: Id): AllianceScienceItemData | undefined {
    return [...this.scienceDevDataList, ...this.scienceWarDataList].find(({ sid }) => sameId(sid, group))
  }

  /** All levels together. */
  getTotalResearchNum(): number {
    return [...this.scienceDevDataList, ...this.scienceWarDataList].reduce((sum, { lv }) => sum + lv, 0)
  }

  getCostDiamond(): number {
    return this.getDataConfigDataBy(SETTING.donationGoldPrices, this.DiamondDonateNum)
  }

  getCostCoin(): number {
    return TABLE.getTableDataById('player_level', service('userData').Level)?.donation_gold ?? 0
  }

  /** The entry of a setting such as "10|20|50"; the last one repeats. */
  getDataConfigDataBy(configId: number, count: number): number {
    return count < 0 ? 0 : ladderPrice(getDataConfigData(configId), count)
  }

  /** Whether the player's rank has this right. */
  isEdit(permission: AllianceAuthorityType): boolean {
    return service('alliance').isHasPermission(permission)
  }
}

function closedScience(group: number, place: number): AllianceScienceItemData {
  const science = new AllianceScienceItemData()
  science.initByCfgData(group)
  // No line leads to the first science.
  science.updateShowLine(Math.max(0, place - 1))
  return science
}
