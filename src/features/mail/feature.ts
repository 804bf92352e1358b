/*
 * Registers the mail feature when the module loads: what to fetch after a login, which panels
 * exist and what the main screen shows. The panel classes are imported as types only, so this
 * module doesn't pull in their code at run time. The panel keys are the names that `UI.OpenUI`
 * takes, as in the tap on the mail button.
 */
import { EventId, GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { MailType } from '@/data/mail'
import { fetchAfterLogin, RequestId } from '@/net'
import { UI } from '@/ui'
import { type Described, describePanels, panel } from '@/ui/panels'
import { addToMainScreen, MainUiUnlockLv } from '@/ui/slots'
import type { MailSystemPanel } from './detail/MailSystemPanel'
import type { MailSystemRewardPanel } from './detail/MailSystemRewardPanel'
import type { MailCollectionPanel } from './folded/MailCollectionPanel'
import type { MailScoutPanel } from './folded/MailScoutPanel'
import type { MailBattlePanel } from './legacy/MailBattlePanel'
import type { MailScoutDetailPanel } from './legacy/MailScoutDetailPanel'
import type { MailPanel } from './mailbox/MailPanel'
import type { NMailBattlePanel } from './report/NMailBattlePanel'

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
// Each kind has its own request, so that its answer is kept under the kind that was asked for. The
// parameters come from a function, which reads the mail switch when it is called and not at load
// time. It gives null while mail is switched off.
for (const mailType of FETCHED)
  fetchAfterLogin(
    RequestId.MAIL_GET_LIST,
    () => (DATA.UserData.FunctionOn(GameDefine.FunctionKey.Mail) ? { mailType } : null),
    ({ mails }) => DATA.UserData.keepMails(mailType, mails),
  )

/**
 * A key needn't match its class or prefab: NBattleReportMail is an NMailBattlePanel.
 */
const panels = describePanels({
  MailPanel: panel<MailPanel>({ prefab: 'ui/MailPanel', initType: 1 }),
  MailSystemPanel: panel<MailSystemPanel>('ui/MailSystemPanel'),
  MailSystemRewardPanel: panel<MailSystemRewardPanel>('ui/MailSystemRewardPanel'),
  MailCollectionPanel: panel<MailCollectionPanel>('ui/MailCollectionPanel'),
  MailScoutPanel: panel<MailScoutPanel>('ui/MailScoutPanel'),
  NBattleReportMail: panel<NMailBattlePanel>('battle_v3/PrefabNBattleMail'),
  MailBattlePanel: panel<MailBattlePanel>('ui/MailBattlePanel'),
  MailScoutDetailPanel: panel<MailScoutDetailPanel>('ui/MailScoutDetailPanel'),
})

/**
 * Derived from the descriptions above, so a new panel needs no second entry here.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}

/**
 * Shared by the entries that depend on mail being unlocked. The rally tips leave it out and so
 * carry neither this switch nor this level.
 */
const withMail = {
  switch: GameDefine.FunctionKey.Mail,
  level: MainUiUnlockLv.mailBtn,
} as const

addToMainScreen({
  mailBtn: {
    ...withMail,
    slot: 'foot',
    order: 4,
    icon: 'icon/mail',
    text: 'main_mail',
    redPoint: () => DATA.UserData.getMailUnReadNum,
    events: [EventId.UpdateUnReadMailNum],
    clearedInTutorial: true,
    onTap: () => UI.OpenUI('MailPanel'),
  },
  attackMonstrtTipsNode: {
    ...withMail,
    slot: 'screen',
    order: 40,
    prefab: 'hud/BattleMailTips',
    hiddenInTutorial: true,
  },
  AssemblyMailTipsNode: { slot: 'screen', order: 41, prefab: 'hud/RallyTips', hiddenInTutorial: true },
})
