import type { Decision } from '@/features/bag/use/UseItemCommonPanel'
import { UI } from '@/ui'
import { agreeInPanel } from '../confirm/spendGold'

/** Lets the player choose the item that an action takes, or pay gold where he has none. */
export function chooseItem(itemIds: (number | string)[], act: (decision: Decision) => void): void {
  agreeInPanel(pay => {
    const decide = (decision: Decision) => pay(() => act(decision))
    UI.OpenUI('UseItemCommonPanel', itemIds, decide, null, decide)
  })
}
