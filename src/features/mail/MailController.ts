import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { MailType } from '@/data/mail'
import { FMessageConnectionAbstract } from '@/framework/messages'
import { NET, RequestId } from '@/net'

/** Challenge mails are only ever pushed. */
const FETCHED = [
  MailType.type_system,
  MailType.type_war,
  MailType.type_attack_monster,
  MailType.type_owner,
  MailType.type_store,
  MailType.type_collect,
  MailType.type_boss,
  MailType.type_alliance,
  MailType.type_scout,
  MailType.type_new_battle_report,
  MailType.type_AssemblyBoss,
  MailType.type_throne_attack,
  MailType.type_plat_pay_reward,
]

/** Fetches the mail after each login. The store keeps it and counts what is unread. */
export class MailController extends FMessageConnectionAbstract {
  onFMessage_LOGIN_SUCCESS(): boolean {
    this.requestMailList()
    return true
  }

  requestMailList(): void {
    if (!DATA.UserData.FunctionOn(GameDefine.FunctionKey.Mail)) return
    for (const mailType of FETCHED) NET.send(RequestId.MAIL_GET_LIST, { mailType })
  }

  purge(): void {
    this.disconnect()
  }
}
