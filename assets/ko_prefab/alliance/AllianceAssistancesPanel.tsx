import { Dialog } from '#/assets/kit'
import { prefab } from '@/engine'
import { BaseUI } from '@/ui/base'
import { Reinforcements } from './AllianceAssistancesNode'

export default prefab(() => (
  <Dialog name="AllianceAssistancesPanel" title="assistance_army" icon="friends" width={590} height={860}>
    <BaseUI />
    <Reinforcements />
  </Dialog>
))
