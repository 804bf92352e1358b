import { LOCAL } from '@/core/local'
import { endsShield, type MarchType } from '@/core/world'
import { DATA } from '@/data'
import { CONFIRM } from './Questions'

/** Whether such a march would end the player's running peace shield. */
export const losesShield = (type: MarchType, isContested: boolean): boolean =>
  endsShield(type, isContested) && (DATA.UserData.ShieldTime ?? 0) > DATA.ServerTime

/** Runs `attack` if the player agrees to lose his shield. */
export function askForShield(owner: object, attack: () => void, titleId = '101073'): void {
  CONFIRM.ShowView(LOCAL.getText('101143'), LOCAL.getText(titleId), owner, attack)
}
