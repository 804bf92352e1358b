// What the player can do with his own city from its popup.
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Decision } from '@/features/bag/use/UseItemCommonPanel'
import { NET, RequestId } from '@/net'
import { CONFIRM, tip, UI } from '@/ui'
import { chooseItem } from '@/ui/items/chooseItem'
import { check, checkLevel, checkSwitch } from '@/ui/worldMap/checks'
import { MARCHES } from '../../marches/Marches'

/** The status with which the server refuses a shield while the player attacks. */
const AT_WAR = 4

/**
 * Asks first while a shield runs, until the server second `shieldTime`. Who has no city yet may look at the shields too;
 * the server refuses him one.
 */
export function offerShield(shieldTime = 0, raised = () => tip('101140')): void {
  if (!check(MARCHES.myMarchNum === 0, '101071')) return
  const left = shieldTime - DATA.ServerTime
  if (left <= 0) return chooseShield(raised)
  const question = LOCAL.getText('101072', GameTools.getShortTimeShow(left))
  CONFIRM.ShowView(question, LOCAL.getText('101073'), UI, () => chooseShield(raised))
}

function chooseShield(raised: () => void) {
  // An `amount` of 0 pays with gold.
  const raise = ({ itemId, amount }: Decision) =>
    NET.send(RequestId.PeaceShieldHandler, { itemId, amount, isPurchase: 1 - amount }, reply => {
      if (reply.status === AT_WAR) reply.explain('100132')
      if (reply.data) raised()
    })
  const items = TABLE.getTableIdByKeyValue('item', 'type', GameDefine.ItemType.HuDun) ?? []
  chooseItem(items, raise)
}

export const checkCastleSkins = (): boolean =>
  checkSwitch(GameDefine.FunctionKey.CastleFace, '100080') &&
  TABLE.getTableDataById('data_config', SETTING.castleLooksLevel) != null &&
  checkLevel(SETTING.castleLooksLevel, 'skin_011')
