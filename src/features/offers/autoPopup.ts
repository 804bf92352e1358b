import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { ExchangeController } from './ExchangeController'

const { GiftType, LocalDataKey } = GameDefine
const FROM_LEVEL = 6
/** Only the popups of special offers count. Those of cards leave the stored count as it is, even if it is of another day. */
const MOST_A_DAY = 3

function CheckHaveGiftToShow(offers: ExchangeController): GameDefine.GiftType {
  if (offers.isWeeklyCardCanBuy()) return GiftType.WEEKLY_CARD
  if (offers.isMonthlyCardCanBuy()) return GiftType.MONTHLY_CARD
  return offers.isPreferentialCanBuy() ? GiftType.PREFERENTIAL_GIFT : GiftType.NONE
}

/** Shows a returning player the first card or special offer that he can buy. False when nothing opens. */
export function openAutoPopup(offers: ExchangeController): boolean {
  const { UserData } = DATA
  if (!GameTools.PlayformPayEnable() || UserData.Level < FROM_LEVEL) return false
  const today = GameTools.GetTimeOfDay()
  const isSameDay = UserData.getLocalData(LocalDataKey.PopupGiftShowDay, 0) === today
  const shown = isSameDay ? UserData.getLocalData(LocalDataKey.PopupGiftShowTime, 0) : 0
  if (shown >= MOST_A_DAY) return false
  const kind = CheckHaveGiftToShow(offers)
  UserData.setLocalData(LocalDataKey.PopupGiftShowDay, today)
  if (kind === GiftType.NONE) return false
  if (kind === GiftType.PREFERENTIAL_GIFT) UserData.setLocalData(LocalDataKey.PopupGiftShowTime, shown + 1)
  if (kind === GiftType.MONTHLY_CARD) offers.openMonthlyCard()
  else offers.tryShowByGiftType(kind)
  return true
}
