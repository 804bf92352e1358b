/*
 * Samples for bosses, air-drops and camps. Some panels get all their data as arguments, others
 * need the server to be asked first.
 */
import { DATA } from '@/data'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { UI } from '@/ui'

export default {
  'The boss is here': () =>
    UI.OpenUI('WorldBossAppearTipPanel', {
      bossId: 1,
      id: 1,
      x: 64,
      y: 514,
      finishTime: 1000 * (DATA.ServerTime + 900),
    }),
  'The boss is coming': () => UI.OpenUI('WorldBossComeTipPanel'),
  'Boss prizes': () => {
    // Sent without a callback: the panel opens at once and doesn't wait for the answer.
    NET.send(RequestId.getBossInfo, {})
    UI.OpenUI('WorldBossRankPanel', 1)
  },
  'One more boss attack': () => UI.OpenUI('WorldBossAddAtkNumPop'),
  'Air-drop exchange': () => {
    // Needed first, as the exchange panel is opened for one of these activities.
    service('activity').requestActivityData()
    // Answers come in order, so the activities have arrived by this one.
    NET.send(RequestId.GET_AIRDROP_INFO, {}, () => UI.OpenUI('AirDropExchangePanel', 58))
  },
  'Refugee camps': () =>
    UI.OpenUI('RefugeePosPopup', [
      { x: 61, y: 533 },
      { x: 52, y: 524 },
      { x: 66, y: 520 },
    ]),
}
