/*
 * Works out from the stored board which reset comes next, and shows it on a free or a paid button.
 * The decision is kept apart from the drawing, which has to be called again whenever the stored
 * board or count changes.
 */
import { CARD_POSITIONS } from '@/core/const/cards'
import { SETTING } from '@/core/const/settings'
import { LOCAL } from '@/core/local'
import { setting } from '@/core/table'
import { DATA } from '@/data'
import type { Button, Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'

/** What the next reset is. A board with all cards open is always laid anew for free. */
export function nextReset(): { kind: 'finished' | 'free' | 'paid' | 'none'; left: number; price: number } {
  const { reset_times = 0, open_positions } = DATA.UserData.ActivityReverseCardData
  // The count covers free and paid resets together, and the free ones go first. With 2 paid
  // resets, 5 left means 3 free; at 2 left this is 0 and the paid ones begin.
  const free = reset_times - setting(SETTING.cardPaidResets)
  // Tested before the counts, so a full board wins even with no resets left. An unknown board is
  // not full.
  if (CARD_POSITIONS.every(position => open_positions?.[position]))
    return { kind: 'finished', left: 0, price: 0 }
  if (free > 0) return { kind: 'free', left: free, price: 0 }
  return {
    kind: reset_times > 0 ? 'paid' : 'none',
    left: reset_times,
    price: setting(SETTING.cardResetPrice),
  }
}

/** The two buttons that reset the board, of which one shows. */
export class ResetButtons extends ComponentBase {
  resetFreeButton!: Button
  resetFreeDesc!: Label
  resetFreeCounter!: Node
  resetFreeTimes!: Label
  resetPayNode!: Node
  resetPayNum!: Label
  resetPayTimes!: Label

  updateRefreshBtn(): void {
    const { kind, left, price } = nextReset()
    this.resetPayNode.active = kind === 'paid'
    this.resetPayNum.text = String(price)
    this.resetPayTimes.text = LOCAL.getText('turn_card_desc005') + left
    this.resetFreeButton.node.active = kind !== 'paid'
    // With no resets left the free button still shows, but cannot be pressed.
    this.resetFreeButton.interactable = kind !== 'none'
    this.resetFreeDesc.text = LOCAL.getText(kind === 'finished' ? 'turn_card_btn006' : 'turn_card_btn005')
    this.resetFreeCounter.active = kind === 'free'
    this.resetFreeTimes.text = `${left}/${setting(SETTING.cardFreeResets)}`
  }
}
