/*
 * Answers the client's requests about mail: listing, reading, marking, dropping, claiming rewards
 * and opening reports. Requests that change mails go through the player's own mailbox, while the
 * two that open a single mail or report also reach mails that others have shared. A reward goes
 * from unclaimed to claimed through rewardStatus, and a mail can't be dropped before that.
 */
import type { Mail } from '#/protocol/mail'
import type { Answers, Call, Feature } from '../core/Feature'
import { Refusal } from '../core/refusals'
import { give } from '../player/rewards'
import { giftIn, giftsIn } from './gifts'
import { mailsOf } from './mails'
import { fillMailbox } from './readyMade'
import { dropOldReports, reportsOf } from './reports'
import { findReadable, GONE } from './sharing'

const NOTHING_TO_CLAIM = 'mail_nothing_to_claim'
const CLAIM_FIRST = 'mail_claim_first'

/** The player's own mails among those that a request names, each once. */
const named = ({
  player,
  params,
}: Call<'MAIL_READ' | 'MAIL_FAVORITE' | 'MAIL_DROP' | 'MAIL_GETREWARD'>): Mail[] => {
  const mails = mailsOf(player)
  // An id that isn't in the player's own mailbox yields nothing and is passed over, so naming
  // another player's mail has no effect on it.
  return [...new Set(params.mailIds)].flatMap(id => mails.get(String(id)) ?? [])
}

const answers = {
  MAIL_GET_LIST({ player, params }) {
    // Has to come before the list is read: the first request fills the mailbox, later ones find it
    // filled.
    fillMailbox(player)
    dropOldReports(player, params.mailType)
    return { mails: [...mailsOf(player).values()].filter(({ mailType }) => mailType === params.mailType) }
  },
  MAIL_READ(call) {
    for (const mail of named(call)) mail.status = 1
    return {}
  },
  MAIL_FAVORITE(call) {
    const mails = named(call)
    if (mails.length === 0) throw new Refusal(GONE)
    for (const mail of mails) mail.isFavorites = 1
    return {}
  },
  MAIL_DROP(call) {
    for (const mail of named(call)) {
      if (giftIn(mail)) throw new Refusal(CLAIM_FIRST)
      mailsOf(call.player).delete(String(mail.mailId))
      // The report goes with its mail, so those with whom it was shared lose it too.
      reportsOf(call.player).delete(String(mail.reportId))
    }
    return {}
  },
  MAIL_GETREWARD(call) {
    const mails = named(call).filter(giftIn)
    if (mails.length === 0) throw new Refusal(NOTHING_TO_CLAIM)
    // The rewards are summed before the mails are marked, since giftIn finds nothing in a mail
    // whose rewardStatus is 1.
    const rewardResult = give(call.player, giftsIn(mails))
    for (const mail of mails) Object.assign(mail, { rewardStatus: 1, status: 1 })
    return { rewardResult }
  },
  MAIL_GETREPORT({ player, params, server }) {
    const reportId = String(params.reportId)
    // The report is looked up with the owner of the mail, who may be someone other than the player
    // who asks.
    const { owner } = findReadable(server, player, mail => mail.reportId === reportId)
    return { reportStr: JSON.parse(reportsOf(owner).get(reportId)!) }
  },
  // The answer is a copy, so its status of 1 doesn't mark the owner's mail as read.
  MAIL_QUERY({ player, params: { uid, mailId }, server }) {
    const isWanted = (mail: Mail, owner: { uid: number }) =>
      owner.uid === uid && mail.mailId === String(mailId)
    // Marked as read, so that the reader's client doesn't try to mark another player's mail.
    return { mail: { ...findReadable(server, player, isWanted).mail, status: 1 } }
  },
} satisfies Answers

export default { answers } satisfies Feature
