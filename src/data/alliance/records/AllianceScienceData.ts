import { NumUtil } from '@/framework/tool'
import { recordsOf } from '../../store'
import { AllianceScienceItemData } from './AllianceScienceItemData'

type Data = Record<string, any>

/** Groups of the table "alliance_science" in the order of the two tabs. */
const DEVELOPMENT = [10100, 10200, 10300, 10500, 10600, 10700, 10800]
const WAR = [20100, 20200, 20300, 20400, 20500, 20600, 20700, 20800, 20900, 21000]

/** What the members research together. */
export class AllianceScienceData {
  scienceDevDataList: AllianceScienceItemData[] = []
  scienceWarDataList: AllianceScienceItemData[] = []
  /** Gold donations of the player, and the honour that all donations earned today. */
  DiamondDonateNum = 0
  donateDailyHonor = 0

  /** Sciences that the server doesn't name are still closed. */
  initAllianceInitData({ scs }: Data): void {
    this.scienceDevDataList = DEVELOPMENT.map(group => new AllianceScienceItemData({ sid: group }))
    this.scienceWarDataList = WAR.map(group => new AllianceScienceItemData({ sid: group }))
    this.updateScienceItemList(scs)
  }

  updateScienceItemList(list?: Data[] | null): AllianceScienceItemData[] {
    return recordsOf(list, 'scs', data => this.updateScienceItemData(data)).filter(one => one !== undefined)
  }

  /** The new record takes the old one's place; a science of neither tab is dropped. */
  updateScienceItemData(data: Data): AllianceScienceItemData | undefined {
    for (const list of [this.scienceDevDataList, this.scienceWarDataList]) {
      const place = list.findIndex(({ sid }) => sid === data.sid)
      if (place >= 0) return (list[place] = new AllianceScienceItemData(data, true))
    }
    return undefined
  }

  updateDonations({ alDiamondDonateNum, alDonateDailyHonor }: Data): void {
    this.DiamondDonateNum = NumUtil.toInt(alDiamondDonateNum, this.DiamondDonateNum)
    this.donateDailyHonor = NumUtil.toInt(alDonateDailyHonor, this.donateDailyHonor)
  }

  getScienceItemDataByGroupId(group: number): AllianceScienceItemData | undefined {
    return [...this.scienceDevDataList, ...this.scienceWarDataList].find(({ sid }) => sid === group)
  }

  /** All levels together. */
  getTotalResearchNum(): number {
    return [...this.scienceDevDataList, ...this.scienceWarDataList].reduce((sum, { lv }) => sum + lv, 0)
  }
}
