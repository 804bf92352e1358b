import { LOCAL, tip } from '@/core/local'
import { findService, serviceInUse } from '@/framework/service'

/** Shows what the server has said in plain words. */
export function tellWords(text: string): void {
  if (text) serviceInUse('ui')?.ShowTips(text)
}

/** Shows why a request was refused, given as a text id and its arguments; null for a refusal without words. */
export function tellRefusal(text: string | null = 'request_refused'): void {
  if (text !== null) tellWords(LOCAL.getNetMsgText(text))
}

export const tellLost = () => tip('100003')

export const tellToWait = () => tip('request_waits')

export function tellDeveloper(text: string): void {
  if (findService('platform')?.prod === false) tellWords(text)
}

/**
 * Prompts to reconnect, once any other question is answered: he would play on without a line and not know it. A player
 * who closes the prompt stays offline, until the game wants to send something. In the tutorial he can't close it: there he
 * may have nothing to tap that sends.
 */
export function askToReconnect(owner: object, again: () => void): void {
  const text = (id: string) => LOCAL.getText(id)
  findService('confirm')?.insist({
    content: text('100001'),
    title: text('101001'),
    delegate: owner,
    sureCallBack: again,
    btnSureString: text('100002'),
    forceConfirm: serviceInUse('tutorial')?.IsInGuide,
  })
}

/** The line has come back by itself. */
export const stopAskingToReconnect = (owner: object): void => findService('confirm')?.withdraw(owner)
