import { HowToDialog } from '#/assets/kit/activities/account'
import { prefab } from '@/engine'
import { PublicAddressPanel } from '@/features/activities/sharing/howToPanels'

const STEPS = ['102399', '102400', '102401', '102402', '102403']

export default prefab(() => (
  <HowToDialog name="PublicAddressPanel" title="102398" steps={STEPS}>
    <PublicAddressPanel />
  </HowToDialog>
))
