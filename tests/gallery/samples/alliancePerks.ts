import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { AllianceWelfareType } from '@/data/alliance'
import { withService } from '@/framework/service'
import { UI } from '@/ui'

const COIN_GATHERING = 10200

/** A science as the server might report it; without fields it is closed. */
function science(fields?: object) {
  const { scienceData } = DATA.UserData.Alliance
  scienceData.initAllianceInitData({ scs: fields ? [{ sid: COIN_GATHERING, ...fields }] : [] })
  return scienceData.getScienceItemDataByGroupId(COIN_GATHERING)!
}
const openScience = (fields?: object) => UI.OpenUI('AllianceSciencePopup', science(fields))

export default {
  'Alliance science'() {
    withService('allianceScience', net => net.getScienceData())
    UI.OpenUI('AllianceSciencePanel')
  },
  'Alliance science: donate': () => openScience({ lv: 3, exp: 1600 }),
  'Alliance science: rising': () =>
    openScience({ lv: 3, exp: 1600, status: 1, endTime: DATA.ServerTime + 1500 }),
  'Alliance science: closed': () => openScience(),
  'Alliance science: top level': () => openScience({ lv: 10, recommend: true }),
  'Alliance science: no donations left'() {
    DATA.UserData.getEnergy(GameDefine.EnergyType.ALLIANCE_DONATE_NUM)?.setPoint(0)
    UI.OpenUI('AllianceDonateConfirmPanel', science({ lv: 1 }))
  },
  'Honour shop': () => UI.OpenUI('AllianceShopPanel'),
  'Alliance help': () =>
    withService('allianceHelp', help => {
      help.getHelpList()
      help.ShowView()
    }),
  'Alliance welfare: gift': () => UI.OpenUI('AllianceWelfarePanel', AllianceWelfareType.FakeGift),
  'Alliance welfare: help'() {
    DATA.UserData.Alliance.UpdateSelfHelpData({
      requestHelp: { uid: DATA.UserData.UID, type: 0, qid: 0, num: 6200, state: 1 },
      helperInfo: { playerInfo: { nickname: 'Aunt Dot', avatarurl: 'granny' } },
    })
    UI.OpenUI('AllianceWelfarePanel')
  },
}
