import { type Described, describePanels, panel } from '@/ui/panels'
import type { AllianceAssemlbyDetailPanel } from './detail/AllianceAssemlbyDetailPanel'

const panels = describePanels({
  AllianceAssemlbyPanel: 'alliance/AllianceAssemlbyPanel',
  AllianceAssemlbyDetailPanel: panel<AllianceAssemlbyDetailPanel>('alliance/AllianceAssemblyDetailPanel'),
  AssemblyBattleRecordPanel: 'alliance/AssemblyBattleRecordPanel',
  AllianceAssistancesPanel: 'alliance/AllianceAssistancesPanel',
  AllianceAssistanceRecordPanel: 'alliance/AllianceAssistanceRecordPanel',
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
