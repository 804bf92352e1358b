import { findService, serviceInUse } from '@/framework/service'

// Stands in until the texts are there.
const LOCAL = { getText: (id: string) => id, getNetMsgText: (text: string) => text }

const tip = (text: string) => serviceInUse('ui')?.ShowTips(text)

/** Why the server refused: a text id and its arguments. */
export const tellRefusal = (text: string) => tip(LOCAL.getNetMsgText(text))

export const tellLost = () => tip(LOCAL.getText('100003'))

export function tellDeveloper(text: string): void {
  if (findService('platform')?.prod === false) tip(text)
}

export function askToReconnect(again: () => void): void {
  const [content, title, sure] = ['100001', '101001', '100002'].map(id => LOCAL.getText(id)) as [
    string,
    string,
    string,
  ]
  findService('confirm')?.ShowView(content, title, null, again, null, sure)
}
