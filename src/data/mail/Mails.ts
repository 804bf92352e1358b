import type { Mail } from '#/protocol/mail'
import { EventId, MvcMsgs } from '@/core/const'
import { TABLE } from '@/core/table'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { NumUtil } from '@/framework/tool'
import { eachEntry } from '../store'
import { MailType } from './MailType'

declare module '@/framework/events' {
  interface EventValues {
    /** With the server's counts when it has sent them. */
    UpdateUnReadMailNum: [unread?: object]
  }
}

/** The kinds that a tab of the mail panel gathers; the other tabs show their own kind. */
const TABS: Record<number, readonly MailType[]> = {
  [MailType.type_system]: [MailType.type_system, MailType.type_plat_pay_reward],
  [MailType.type_war]: [
    MailType.type_war,
    MailType.type_challenge,
    MailType.type_collect,
    MailType.type_boss,
    MailType.type_scout,
    MailType.type_new_battle_report,
    MailType.type_attack_monster,
    MailType.type_AssemblyBoss,
    MailType.type_throne_attack,
  ],
}

/** The tab of the mailbox that lists the mail. */
export function tabOf({ mailType, isFavorites }: Mail): MailType {
  if (Number(isFavorites) === 1) return MailType.type_store
  const kind = Number(mailType) as MailType
  return Number(Object.keys(TABS).find(tab => TABS[Number(tab)]!.includes(kind)) ?? kind) as MailType
}

/** A notice on the main screen tells of these at once. */
const ANNOUNCED: readonly MailType[] = [MailType.type_attack_monster, MailType.type_war]

export class Mails {
  private readonly mails = new Map<string, Mail>()
  /** The number of unread mails. */
  getMailUnReadNum = 0

  UpdateMailList({ mails }: { mails?: Mail[] | null }): void {
    if (!mails?.length) return
    eachEntry(mails, 'UpdateMailList::mails', mail => this.mails.set(String(mail.mailId), mail))
    EVENT.emit(EventId.UpdateMailList)
  }

  /** Forgets the mails of a kind that the server's list no longer has. */
  keepMails(kind: MailType, list?: readonly Mail[] | null): void {
    const listed = new Set(list?.map(({ mailId }) => String(mailId)))
    for (const [id, { mailType }] of this.mails)
      if (Number(mailType) === kind && !listed.has(id)) this.mails.delete(id)
  }

  UpdateSingleMail(mail?: Mail | null): void {
    if (!mail) return
    this.mails.set(String(mail.mailId), mail)
    EVENT.emit(EventId.UpdateSingleMail)
    if (ANNOUNCED.includes(Number(mail.mailType) as MailType))
      MvcMsgs.send(MvcMsgs.Names.MVC_SHOW_ATTACK_MONSTER_MAIL_TIPS, mail.mailId)
  }

  /** Counts anew: panels mark mails as read in place. */
  updateMailUnReadNum(): void {
    this.getMailUnReadNum = this.getAllMailArray().filter(
      ({ status }) => NumUtil.toInt(status, -1) === 0,
    ).length
    EVENT.emit(EventId.UpdateUnReadMailNum)
  }

  GetMail(id: number | string): Mail | undefined {
    return this.mails.get(String(id))
  }

  getAllMailArray(): Mail[] {
    return [...this.mails.values()]
  }

  /** A tab's mails, the newest first. */
  MailList(tab: MailType): Mail[] {
    const kinds = TABS[tab] ?? [tab]
    const all = this.getAllMailArray()
    const kept = tab === MailType.type_store ? all.filter(mail => Number(mail.isFavorites) === 1) : []
    const own = all.filter(
      ({ mailType, isFavorites }) =>
        kinds.includes(Number(mailType) as MailType) && isFavorites != null && Number(isFavorites) === 0,
    )
    return [...kept, ...own].sort((a, b) => b.sendTime - a.sendTime)
  }

  DelSingleMail(id: number | string): void {
    this.mails.delete(String(id))
  }

  /** False for a reward that waits and that only another platform can give. */
  canDelete({ mailType, rewardStatus, xmlId }: Mail): boolean {
    const waits = Number(mailType) === MailType.type_plat_pay_reward && rewardStatus === 0
    return !waits || this.isPlatCanGetReward(xmlId)
  }

  /** Whether this platform gives the rewards of such mails. */
  isPlatCanGetReward(xmlId: number | string): boolean {
    const platforms = TABLE.getTableDataById('mail', String(xmlId))?.reward_plat
    return !platforms || String(platforms).split('|').includes(service('platform').platformSID)
  }
}
