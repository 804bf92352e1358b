import { GameDefine } from '@/core/const'
import type { Mail } from '@/data/mail/Mails'
import { UI } from '@/ui'
import { type Described, describePanels, panel } from '@/ui/panels'
import { addToMainScreen, MainUiUnlockLv } from '@/ui/slots'

const panels = describePanels({
  MailBattlePanel: 'ui/MailBattlePanel',
  MailSystemPanel: 'ui/MailSystemPanel',
  MailSystemRewardPanel: 'ui/MailSystemRewardPanel',
  MailCollectionPanel: 'ui/MailCollectionPanel',
  MailScoutPanel: 'ui/MailScoutPanel',
  MailScoutDetailPanel: 'ui/MailScoutDetailPanel',
  MailAllianceSendToAllPanel: 'ui/MailAllianceSendToAllPanel',
  MailPanel: { prefab: 'ui/MailPanel', initType: 1 },
  NBattleReportArmySelector: 'battle_v3/PrefabNArmyListSelector',
  NBattleReportMail: panel<[mail?: Mail, pages?: Mail[], collected?: Mail[], scouts?: Mail[]]>(
    'battle_v3/PrefabNBattleMail',
  ),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}

addToMainScreen({
  mailBtn: {
    slot: 'foot',
    order: 4,
    icon: 'icon/mail',
    text: 'main_mail',
    switch: GameDefine.FunctionKey.Mail,
    level: MainUiUnlockLv.mailBtn,
    hiddenInTutorial: true,
    onTap: () => UI.OpenUI('MailPanel'),
  },
})
