/*
 * Wraps the Reinforcements view in a dialog, adding ReinforcementsDialog beside the panel
 * component that the view already brings with it.
 */
import { Dialog } from '#/assets/kit'
import { prefab } from '@/engine'
import { ReinforcementsDialog } from '@/features/rallies/reinforcements/AllianceAssistancesPanel'
import { Reinforcements } from './AllianceAssistancesNode'

export default prefab(() => (
  <Dialog name="AllianceAssistancesPanel" title="assistance_army" icon="friends" width={590} height={860}>
    <ReinforcementsDialog />
    <Reinforcements />
  </Dialog>
))
