import { UI } from '@/ui'

export const marchSetup = {
  /** Opens the screen on which the player picks the army of a march. */
  ShowMarchPanel(): void {
    UI.OpenUI('BattleMainPanel')
  },
}
