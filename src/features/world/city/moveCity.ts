/*
 * Checks on the client whether the city may move to a tile, then lets the player choose how to pay
 * and sends the request.
 */
import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import type { Decision } from '@/features/bag/use/UseItemCommonPanel'
import { NET, RequestId } from '@/net'
import { tip } from '@/ui'
import { chooseItem } from '@/ui/items/chooseItem'
import { MARCHES } from '../marches/Marches'
import { WMM } from '../model/WorldMapModel'
import { TERRITORY } from '../territory/Territory'

/** Lets the player move his city to a tile, for an item or for gold. Its new place comes as a push. */
export function moveCity(x: number, y: number): void {
  const { UserData } = DATA
  if (!UserData.FunctionOn(GameDefine.FunctionKey.move_city) || !WMM.checkIsPlainTile(x, y)) return
  if (MARCHES.myMarchNum > 0) return tip('101151')
  // An owner of 0 means land without an alliance, which passes, as does the land of the player's
  // own alliance.
  const owner = TERRITORY.getAllianceDataByPoint(x, y)?.owner ?? 0
  if (owner > 0 && owner !== UserData.Alliance.Aid) return tip('league_move_007')

  // `isPurchase` is the complement of `amount`: 1 item gives 0, no item gives 1.
  const move = ({ itemId, amount }: Decision) =>
    NET.send(RequestId.MOVE_CITY_POSITION, { itemId, amount, isPurchase: 1 - amount, x, y }, ({ data }) => {
      if (data) tip('101152')
    })
  chooseItem(TABLE.getTableIdByKeyValue('item', 'type', GameDefine.ItemType.QianCheng) ?? [], move)
}
