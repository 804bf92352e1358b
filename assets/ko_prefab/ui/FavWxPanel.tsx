/*
 * Shows a how-to dialog with five steps around the FavWxPanel component.
 */
import { HowToDialog } from '#/assets/kit/activities/account'
import { prefab } from '@/engine'
import { FavWxPanel } from '@/features/activities/sharing/howToPanels'

/**
 * Counts from 1, so the keys run from favorite_step1 to favorite_step5.
 */
const STEPS = [1, 2, 3, 4, 5].map(i => ({ text: `favorite_step${i}` }))

export default prefab(() => (
  <HowToDialog name="FavWxPanel" title="112089" heading="112090" steps={STEPS}>
    <FavWxPanel />
  </HowToDialog>
))
