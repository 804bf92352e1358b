import { serviceInUse } from '@/framework/service'
import { LOCAL } from './LocalManager'

/** Shows the text of an id as a passing tip. */
export const tip = (textId: string | number, ...values: (string | number)[]): void =>
  serviceInUse('ui')?.ShowTips(LOCAL.getText(textId, ...values))
