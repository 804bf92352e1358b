/*
 * Does its work on being loaded: it registers the alliance's rally lists for fetching after login
 * and describes the feature's panels. The panel classes are imported as types only, so these
 * imports don't load their code.
 */
import { DATA } from '@/data'
import { RALLY_LISTS } from '@/data/alliance'
import { fetchAfterLogin } from '@/net'
import { type Described, describePanels, panel } from '@/ui/panels'
import type { AllianceAssemlbyDetailPanel } from './detail/AllianceAssemlbyDetailPanel'
import type { AllianceAssemlbyPanel } from './list/AllianceAssemlbyPanel'
import type { AssemblyBattleRecordPanel } from './records/AssemblyBattleRecordPanel'
import type { AllianceAssistanceRecordPanel } from './reinforcements/AllianceAssistanceRecordPanel'
import type { ReinforcementsDialog } from './reinforcements/AllianceAssistancesPanel'

// Membership is read when the callback runs, not on loading: a member gives empty parameters,
// anyone else null.
for (const list of RALLY_LISTS)
  fetchAfterLogin(list, () => (DATA.UserData.Alliance.isInAlliance() ? {} : null))

/**
 * The keys are the names given to UI.OpenUI. The detail panel's key and its prefab are spelled
 * differently, so neither can be derived from the other.
 */
const panels = describePanels({
  AllianceAssemlbyPanel: panel<AllianceAssemlbyPanel>('alliance/AllianceAssemlbyPanel'),
  AllianceAssemlbyDetailPanel: panel<AllianceAssemlbyDetailPanel>({
    prefab: 'alliance/AllianceAssemblyDetailPanel',
    isSnapshot: true,
  }),
  AssemblyBattleRecordPanel: panel<AssemblyBattleRecordPanel>('alliance/AssemblyBattleRecordPanel'),
  AllianceAssistancesPanel: panel<ReinforcementsDialog>('alliance/AllianceAssistancesPanel'),
  AllianceAssistanceRecordPanel: panel<AllianceAssistanceRecordPanel>(
    'alliance/AllianceAssistanceRecordPanel',
  ),
})

/**
 * Derived from the object above, so a new entry there is typed without a change here.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
