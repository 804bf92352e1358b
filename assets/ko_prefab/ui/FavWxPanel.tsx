import { HowToDialog } from '#/assets/kit/activities/account'
import { prefab } from '@/engine'
import { FavWxPanel } from '@/features/activities/sharing/howToPanels'

const STEPS = ['102399', 'favourite_step2', 'favourite_step3', 'favourite_step4', 'favourite_step5']

export default prefab(() => (
  <HowToDialog name="FavWxPanel" title="112089" heading="112090" steps={STEPS}>
    <FavWxPanel />
  </HowToDialog>
))
