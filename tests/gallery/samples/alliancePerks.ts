/*
 * Samples for what an alliance offers: science, its shop, help and welfare. Each writes into the
 * player's alliance data the way an answer of the server would, then opens a panel that reads it.
 * The small builders at the top make those answers, with times counted in seconds from the
 * server's clock, so they have to run when a sample opens and not on import.
 */
import alliance_shop from '#/content/tables/alliance/alliance_shop'
import { some } from '#/tests/some'
import { EventId, GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { AllianceWelfareType } from '@/data/alliance'
import { EVENT } from '@/framework/events'
import { UI } from '@/ui'

/**
 * Serves as the sid in the answer and as the group id in the lookup, so the two must agree.
 */
const COIN_GATHERING = 10200

/** A science as the server might report it; without fields it is closed. */
function science(fields?: object) {
  // Loads a list with this one science, or an empty list if there are no fields, and returns the
  // item that the data then holds for the group.
  const { scienceData } = DATA.UserData.Alliance
  scienceData.initAllianceInitData(some({ scs: fields ? [{ sid: COIN_GATHERING, ...fields }] : [] }))
  return scienceData.getScienceItemDataByGroupId(COIN_GATHERING)!
}
const openScience = (fields?: object) => UI.OpenUI('AllianceSciencePopup', science(fields))
/**
 * Spread over the other fields of a science; rising(120) ends two minutes after the server's
 * present time.
 */
const rising = (seconds: number) => ({ status: 1, endTime: DATA.ServerTime + seconds })
/**
 * The player info becomes a string here, so callers pass a plain object. Without one it is "{}",
 * which the player's own requests use.
 */
const request = (uid: number, num: number, playerInfo = {}, state = 0) => ({
  aid: 7,
  uid,
  type: 0,
  qid: 0,
  num,
  honor: 20,
  state,
  requestTime: DATA.ServerTime,
  playerInfo: JSON.stringify(playerInfo),
})

export default {
  'Alliance science'() {
    // A mix of states in one tree: a high level, partial progress, one that is rising, and some at
    // level 0. In the mapped row only the first, 20100, gets level 1.
    DATA.UserData.Alliance.scienceData.initAllianceInitData(
      some({
        scs: [
          { sid: 10100, lv: 10 },
          { sid: 10200, lv: 3, exp: 1600, recommend: true },
          { sid: 10300, lv: 0, ...rising(120) },
          { sid: 10500, lv: 0 },
          { sid: 10600, lv: 1 },
          ...[20100, 20200, 20400, 20700].map((sid, i) => ({ sid, lv: Number(i === 0) })),
        ],
      }),
    )
    UI.OpenUI('AllianceSciencePanel')
  },
  'Alliance science: donate': () => openScience({ lv: 3, exp: 1600 }),
  'Alliance science: rising': () => openScience({ lv: 3, exp: 1600, ...rising(1500) }),
  'Alliance science: closed': () => openScience(),
  'Alliance science: top level': () => openScience({ lv: 10, recommend: true }),
  'Alliance science: no donations left'() {
    // Uses up the donations before the panel opens. If the player has no such energy, nothing is
    // set.
    DATA.UserData.getEnergy(GameDefine.EnergyType.ALLIANCE_DONATE_NUM)?.setPoint(0)
    UI.OpenUI('AllianceDonateConfirmPanel', science({ lv: 1 }))
  },
  'Honour shop'() {
    // Stands in for the fetch, which a player without an alliance doesn't send.
    EVENT.once(EventId.GuideNodeOnUI, () => {
      // Items whose id divides by three count as bought three times, the others as not bought, so
      // the shop shows both kinds.
      const items = alliance_shop.rows.map(({ id }) => ({ shopId: id, buyTimes: id % 3 ? 0 : 3 }))
      // The shop closes in 27,000 seconds, which is seven and a half hours.
      DATA.UserData.Alliance.shopData.initByData({ end_time: DATA.ServerTime + 27_000, new: false, items })
      // Sent after the data is stored, so that listeners find the items in place.
      EVENT.emit(EventId.AllianceShopData)
    })
    // Opened last, because the handler above has to be listening by then; it runs once and doesn't
    // answer for later panels.
    UI.OpenUI('AllianceShopPanel')
  },
  'Alliance help'() {
    // Three requests of others and one of the player's own, which carries the same 6200 coins as
    // the field beside it.
    DATA.UserData.Alliance.UpdateAllianceHelpData({
      coinHelps: [
        request(1, 2600, { nickname: 'Aunt Dot', avatarurl: 'granny', gender: 2, level: 8 }),
        request(2, 85_000, { nickname: 'Old Iron', avatarurl: 'smith', gender: 1, level: 16 }),
        request(3, 14_800, { nickname: 'Juno', avatarurl: 'star', gender: 2, level: 12 }),
      ],
      selfCoinHelp: {
        todayRequestCount: 2,
        requestMaxCount: 5,
        alHelpCoinDailyHonor: 40,
        alHelpCoinDailyMaxHonor: 100,
        coin: 6200,
        requestHelp: request(DATA.UserData.UID, 6200),
      },
    })
    UI.OpenUI('AllianceHelpPanel')
  },
  'Alliance welfare: gift': () => UI.OpenUI('AllianceWelfarePanel', AllianceWelfareType.FakeGift),
  'Alliance welfare: help'() {
    // This request has state 1, unlike those in the help sample, and comes with a helper to show.
    DATA.UserData.Alliance.UpdateSelfHelpData(
      some({
        requestHelp: request(DATA.UserData.UID, 6200, {}, 1),
        helperInfo: { playerInfo: JSON.stringify({ nickname: 'Aunt Dot', avatarurl: 'granny' }) },
      }),
    )
    UI.OpenUI('AllianceWelfarePanel')
  },
}
