/*
 * Samples for cards, funds and VIP offers. None of them prepares data: what differs is the panel
 * and its arguments.
 */
import { GameDefine } from '@/core/const'
import { UI } from '@/ui'

/**
 * The weekly card and the VIP shop are tabs of one panel, chosen by these values.
 */
const { GiftShopTabType: Tab } = GameDefine

export default {
  'Monthly card': () => UI.OpenUI('MonthlyCardPanel', 5001),
  'Monthly cards': () => UI.OpenUI('monthlyAdvanceCardPanel', 5001),
  'Weekly card': () => UI.OpenUI('GiftShopPanel', { tabType: Tab.WEEKLY_CARD_GIFT }),
  'Growth fund': () => UI.OpenUI('GrowthFundPanel'),
  'Growth fund: not bought': () => UI.OpenUI('GrowthFundUnBuyTips'),
  'Financial centre': () => UI.OpenUI('FinancialCenterPanel'),
  Journey: () => UI.OpenUI('growRoadPrefab'),
  VIP: () => UI.OpenUI('VipMainPanel'),
  'VIP gift': () => UI.OpenUI('vipGiftPop', { id: 15103, vipLevel: 3 }),
  'VIP shop': () => UI.OpenUI('GiftShopPanel', { tabType: Tab.VIP_SHOP }),
}
