import { LOCAL } from '@/core/local'
import { UI } from '../manager'

/** Shows the text of an id as a passing tip. */
export const tip = (textId: string, ...values: (string | number)[]): void =>
  UI.ShowTips(LOCAL.getText(textId, ...values))
