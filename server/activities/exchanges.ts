/*
 * Defines two trading activities that run for everybody. They list `trades` instead of `targets`,
 * so they count no deeds and never move to the front as claimable.
 */
import { TRADE_IDS } from '#/content/tables/activities/convert'
import { type Activity, everybody } from './Activity'

export const EXCHANGE: Activity = {
  id: 30,
  showUiType: 'ActivityExchange',
  priority: 60,
  look: 'exchange',
  name: 'convert_name',
  desc: 'convert_desc',
  isFor: everybody,
  record: { type: 6 },
  trades: TRADE_IDS.market,
}

export const AIR_DROP: Activity = {
  id: 58,
  showUiType: 'ActivityAirDrop',
  priority: 35,
  look: 'airDrop',
  name: 'activity_name_58',
  desc: 'activity_desc_58',
  isFor: everybody,
  trades: TRADE_IDS.airDrop,
}
