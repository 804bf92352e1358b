// The requests that change mails. Each changes the store on success only, also if its panel has closed by then, and
// exactly for the mails whose ids it sent.

import type { Reward } from '#/protocol'
import type { Mail } from '#/protocol/mail'
import { EventId } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import type { Node } from '@/engine'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { RequestId, SingleRequest } from '@/net'
import { CONFIRM, UI } from '@/ui'

/** Says so when a tap finds that all its mails wait already. */
const requests = new SingleRequest()
/** For each request, the ids of the mails that wait for its answer. A second tap leaves them out. */
const underWay = {
  MAIL_READ: new Set<Mail['mailId']>(),
  MAIL_DROP: new Set<Mail['mailId']>(),
  MAIL_FAVORITE: new Set<Mail['mailId']>(),
  MAIL_GETREWARD: new Set<Mail['mailId']>(),
}

function change(
  request: keyof typeof underWay,
  wanted: readonly Mail[],
  apply: (mail: Mail) => void,
  done?: (rewardResult?: Reward) => void,
) {
  const waiting = underWay[request]
  const mails = wanted.filter(mail => !waiting.has(mail.mailId))
  if (mails.length === 0)
    return void (wanted.length > 0 && request !== 'MAIL_READ' && requests.holdsBackAll())
  const mailIds = mails.map(({ mailId }) => mailId)
  for (const mailId of mailIds) waiting.add(mailId)
  const id = RequestId[request] as typeof RequestId.MAIL_GETREWARD
  requests.send(id, { mailIds }, ({ ok, data }) => {
    for (const mailId of mailIds) waiting.delete(mailId)
    // An empty answer brings nothing, and deletes nothing.
    if (request === 'MAIL_READ' ? !ok : !data) return
    for (const mail of mails) apply(mail)
    EVENT.emit(EventId.UpdateMailData)
    DATA.UserData.updateMailUnReadNum()
    done?.(data?.rewardResult)
  })
}

/** A login replaces the store's records, while an open panel still holds the old ones: both get the fields. */
const set = (fields: Partial<Mail>) => (mail: Mail) => {
  for (const record of [mail, DATA.UserData.GetMail(mail.mailId)]) if (record) Object.assign(record, fields)
}

export const markRead = (mails: readonly Mail[], done?: () => void): void =>
  change('MAIL_READ', mails, set({ status: 1 }), done)

export const keep = (mail: Mail, done: () => void): void =>
  change('MAIL_FAVORITE', [mail], set({ isFavorites: 1 }), done)

export const drop = (mails: readonly Mail[], done?: () => void): void =>
  change('MAIL_DROP', mails, ({ mailId }) => DATA.UserData.DelSingleMail(mailId), done)

/** How a claimed reward flies to the counters of the main screen. */
export interface Flight {
  /** Asked when the answer has come. Nothing flies from a node that no longer shows. */
  from(): Node | null
  /** What flies in place of the server's reward. */
  reward?: object
}

export function claim(mails: readonly Mail[], flight?: Flight, done?: () => void): void {
  change('MAIL_GETREWARD', mails, set({ rewardStatus: 1, status: 1 }), serverReward => {
    const from = flight?.from()
    if (from?.isValid && from.parent?.activeInHierarchy)
      service('resFly').Fly(from, flight?.reward ?? serverReward, { layer: UI.flyLayer })
    done?.()
    if (serverReward) UI.OpenUI('CommonRewardPanel', { serverReward })
  })
}

/** For a button that deletes. Gifts that are on their way already aren't asked about: then the player is told so. */
export function offerToClaim(mails: readonly Mail[], panel: object, agreed: () => void): void {
  if (mails.every(({ mailId }) => underWay.MAIL_GETREWARD.has(mailId))) requests.holdsBackAll()
  else ask(CLAIM_INSTEAD, panel, agreed)
}

const CLAIM_INSTEAD = '101061'
export const DELETE_ALL = '101062'

export const ask = (textId: string, panel: object, agreed: () => void): void =>
  CONFIRM.ShowView(LOCAL.getText(textId), LOCAL.getText('101073'), panel, agreed)
