import { SETTING } from '@/core/const/settings'
import { setting } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { UI } from '../manager'

/** The dialog in which the adviser gives a new player some coins, once. */
const GIFT = { id: 201, type: 4 }

/** Shows a player who lacks coins how to get more. */
export function offerCoins(): void {
  const { Level, npcCoin } = DATA.UserData
  const [txt, thanks] = GameTools.getDataConfigData(SETTING.adviserWords).split('|')
  const isGiven = npcCoin === 0 && Level < setting(SETTING.adviserCoinsBelowLevel) && thanks !== undefined
  if (!isGiven) return UI.OpenUI('MyCoinPanel')
  // The adviser's dialog needs the space that the build bar takes.
  EVENT.emit('BuildingListHide')
  service('tutorial').say({ ...GIFT, txt: txt! })
}
