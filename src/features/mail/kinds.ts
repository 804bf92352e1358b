// What follows from a mail's record: its reward, its row in the mailbox, and its panel.
import type { Mail } from '#/protocol/mail'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { MailType, tabOf } from '@/data/mail'
import { NumUtil } from '@/framework/tool'
import { UI } from '@/ui'

const FOLDED: readonly number[] = [MailType.type_collect, MailType.type_scout, MailType.type_throne_attack]
const BATTLES: readonly number[] = [
  MailType.type_war,
  MailType.type_challenge,
  MailType.type_boss,
  MailType.type_new_battle_report,
  MailType.type_attack_monster,
  MailType.type_AssemblyBoss,
]

export const kindOf = ({ mailType }: Mail): number => Number(mailType)
export const isUnread = ({ status }: Mail): boolean => NumUtil.toInt(status, -1) === 0
export const isFavorite = ({ isFavorites }: Mail): boolean => Number(isFavorites) === 1
export const isBattle = (mail: Mail): boolean => BATTLES.includes(kindOf(mail))
/** All mails of such a kind share one row of their tab. */
export const isFolded = (mail: Mail): boolean => FOLDED.includes(kindOf(mail))

/** The content of a report mail, which comes as JSON text or as an object. Empty for a plain text. */
export function contentOf(mail?: Mail | null): Record<string, any> {
  const content: unknown = mail?.content
  const parsed =
    typeof content === 'string' && content.startsWith('{') ? GameTools.JSON_PARSE(content) : content
  return parsed && typeof parsed === 'object' ? parsed : {}
}

export const tellsOfVictory = (mail?: Mail): boolean => NumUtil.toInt(contentOf(mail).result) === 1

// ── rewards ──

/** Only these letters open in the panel for gifts. "Claim all" of their tab also claims the gifts of others. */
const FOR_GIFTS: readonly number[] = [MailType.type_system, MailType.type_plat_pay_reward]

/** The server writes an absent reward as nothing, an empty text or an empty list. */
export const isFilled = <T>(field: T): field is NonNullable<T> =>
  field != null && (field as { length?: number }).length !== 0

/** Counts a reward in any form, also in the mailbox: else "Delete all" would throw those in `rewardStr` away unasked. */
export const carriesReward = ({ rewardId = 0, itemStr, resouceStr, rewardStr }: Mail): boolean =>
  rewardId > 0 || [itemStr, resouceStr, rewardStr].some(isFilled)

export const hasUnclaimedReward = (mail: Mail): boolean =>
  carriesReward(mail) && Number(mail.rewardStatus) === 0

/** False for a purchase reward that belongs to another platform. */
export const isForThisPlatform = (mail: Mail): boolean =>
  kindOf(mail) !== MailType.type_plat_pay_reward || DATA.UserData.isPlatCanGetReward(mail.xmlId)

// ── rows and panels ──

/** The rows of a tab: the newest mail of each folded kind stands for all of its kind. */
export function rowsOf(mails: readonly Mail[]): Mail[] {
  const seen = new Set<number>()
  return mails.filter(mail => !isFolded(mail) || (!seen.has(kindOf(mail)) && seen.add(kindOf(mail))))
}

const ofKind = (mails: readonly Mail[], kind: number): Mail[] => mails.filter(mail => kindOf(mail) === kind)

/** The mails that share a folded row with this one. */
export const groupOf = (mail: Mail): Mail[] => ofKind(DATA.UserData.MailList(tabOf(mail)), kindOf(mail))

export function GetUIPanelInfoByData(mail: Mail) {
  const kind = kindOf(mail)
  if (isBattle(mail)) return 'NBattleReportMail'
  if (isFolded(mail)) return kind === MailType.type_collect ? 'MailCollectionPanel' : 'MailScoutPanel'
  return FOR_GIFTS.includes(kind) && carriesReward(mail) ? 'MailSystemRewardPanel' : 'MailSystemPanel'
}

/** Opens the panel of the mail's row, with the rows of its tab to page through. */
export function openMail(mail: Mail): void {
  const mails = DATA.UserData.MailList(tabOf(mail))
  const row = (isFolded(mail) && ofKind(mails, kindOf(mail))[0]) || mail
  const scouts = ofKind(
    mails,
    kindOf(mail) === MailType.type_throne_attack ? kindOf(mail) : MailType.type_scout,
  )
  UI.OpenUI(GetUIPanelInfoByData(row), row, rowsOf(mails), ofKind(mails, MailType.type_collect), scouts)
}
