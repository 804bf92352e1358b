import { LOCAL } from '@/core/local'
import { findService, serviceInUse } from '@/framework/service'

const tip = (text: string) => serviceInUse('ui')?.ShowTips(text)

/** Why the server refused: a text id and its arguments. */
export const tellRefusal = (text: string) => tip(LOCAL.getNetMsgText(text))

export const tellLost = () => tip(LOCAL.getText('100003'))

export function tellDeveloper(text: string): void {
  if (findService('platform')?.prod === false) tip(text)
}

export function askToReconnect(again: () => void): void {
  const text = (id: string) => LOCAL.getText(id)
  findService('confirm')?.ShowView(text('100001'), text('101001'), null, again, null, text('100002'))
}
