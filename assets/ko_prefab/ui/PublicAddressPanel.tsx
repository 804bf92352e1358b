/*
 * Explains in five steps how to do something, using the shared how-to dialog; each step pairs a
 * text key with the key of its explanation.
 */
import { HowToDialog } from '#/assets/kit/activities/account'
import { prefab } from '@/engine'
import { PublicAddressPanel } from '@/features/activities/sharing/howToPanels'

const STEPS = [
  { text: '102399', how: '102400' },
  { text: '102401', how: '102402' },
  { text: '102403', how: '102404' },
  { text: '102405', how: '102406' },
  { text: '102407', how: '102408' },
]

export default prefab(() => (
  <HowToDialog name="PublicAddressPanel" title="102398" steps={STEPS} end="102409">
    <PublicAddressPanel />
  </HowToDialog>
))
