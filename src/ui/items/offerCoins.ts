import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { UI } from '../manager'

/** The dialog in which the adviser gives a new player some coins, once. */
const GIFT = { id: 201, type: 4 }
/** Only below this level. */
const LEVEL = 10011
/** His offer, and his words afterwards. */
const WORDS = 10012

/** The player lacks coins: shows him where they come from. */
export function offerCoins(): void {
  const { Level, npcCoin } = DATA.UserData
  const [txt, thanks] = GameTools.getDataConfigData(WORDS).split('|')
  const isGiven = npcCoin === 0 && Level < Number(GameTools.getDataConfigData(LEVEL)) && thanks !== undefined
  if (!isGiven) return UI.OpenUI('MyCoinPanel')
  // He wants the room of the build bar.
  EVENT.emit('BuildingListHide')
  service('guideData').say({ ...GIFT, txt: txt! })
}
