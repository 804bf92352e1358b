import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { replaceService } from '@/framework/service'
import { UI } from '@/ui'

export default {
  'My coins': () => UI.OpenUI('MyCoinPanel'),
  'All ways to coins': () => {
    const rows = Object.values(TABLE.getTableGroup('shop')!)
    replaceService('shop', {
      canGoldBuyItem: () => ({ canBuy: false }),
      getGoldCanBuyItem: () => rows,
      getBuyTimes: () => 2,
    })
    DATA.UserData.UpdateSharkMoneyTreeData({ moneyTreeUseFreeTime: 3, nowBaseCoin: 12_400 })
    UI.OpenUI('MyCoinPanel')
  },
}
