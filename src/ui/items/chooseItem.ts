import type { Decision } from '@/features/bag/use/UseItemCommonPanel'
import { NET } from '@/net'
import { UI } from '@/ui'
import { payAsShown } from '../confirm/spendGold'

/** Lets the player choose the item that an action takes, or pay gold where he has none. */
export function chooseItem(itemIds: (number | string)[], act: (decision: Decision) => void): void {
  if (NET.isPaying()) return
  const decide = (decision: Decision) => payAsShown(() => act(decision))
  UI.OpenUI('UseItemCommonPanel', itemIds, decide, null, decide)
}
