/*
 * Registers coin help with the framework when it is loaded: the lazy service, the fetch after
 * login, the two panels and the strip on the main screen. The panel classes are imported as types
 * only, so this module doesn't pull in their code.
 */
import { EventId, GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { provideLazily, service } from '@/framework/service'
import { fetchAfterLogin, RequestId } from '@/net'
import { type Described, describePanels, panel } from '@/ui/panels'
import { addToMainScreen } from '@/ui/slots'
import type { AllianceHelpPanel } from './AllianceHelpPanel'
import type { AllianceWelfarePanel } from './welfare/AllianceWelfarePanel'

provideLazily(
  'allianceHelp',
  () => import('./allianceHelp'),
  code => code.allianceHelp,
)

// Gives null instead of parameters when the player has no access to alliance help.
fetchAfterLogin(
  RequestId.ALLIANCE_GET_HELPLIST,
  () => (DATA.UserData.hasAllianceFeature(GameDefine.FunctionKey.AllianceHelp) ? {} : null),
  data => DATA.UserData.Alliance.UpdateAllianceHelpData(data),
)

const panels = describePanels({
  AllianceHelpPanel: panel<AllianceHelpPanel>('alliance/AllianceHelpPanel_New'),
  AllianceWelfarePanel: panel<AllianceWelfarePanel>('alliance/AllianceWelfarePanel'),
})

/**
 * Taken from the object above, so a panel added there is typed without a second entry.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}

addToMainScreen({
  allianceWelfareNode: {
    slot: 'quest',
    order: 10,
    prefab: 'alliance/AllianceWelfareComponent',
    hiddenInTutorial: true,
    // Either kind of welfare is enough, and the events listed are those of the same two kinds.
    when: () => service('alliance').haveAllianceHelp() || service('alliance').haveAllianceFakeGift(),
    events: [EventId.AllianceHelpUpdate, EventId.AllianceFakeGiftUpdate],
  },
})
