/*
 * Maps captions to functions that open coin panels, one after filling in the coin tree's state.
 */
import { DATA } from '@/data'
import { UI } from '@/ui'

export default {
  'My coins': () => UI.OpenUI('MyCoinPanel'),
  'All ways to coins': () => {
    DATA.UserData.UpdateSharkMoneyTreeData({ moneyTreeUseFreeTime: 3, nowBaseCoin: 12_400 })
    UI.OpenUI('MyCoinPanel')
  },
}
