import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { isCoinPack } from '@/core/tools/rules/goods'

/** The caption of coins or experience with the amount behind it, by the type of the good. */
export function packName(type: number, amount: number): string {
  const name = isCoinPack(type)
    ? LOCAL.getText('101087')
    : GameTools.getResourceName(GameDefine.ResourceType.Exp)
  return `${name} ${GameTools.GetLargeNumberShow(amount)}`
}
