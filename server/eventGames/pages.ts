import { type Activity, everybody } from '../activities/Activity'

/** Activities that only open a page of the hub: their rules lie with the features that the page leads to. */
export const PAGES: Activity[] = [
  {
    id: 41,
    showUiType: 'ActivityLuckySpin',
    priority: 58,
    look: 'wheel',
    name: 'activitySpin001',
    desc: 'activitySpin003',
    isFor: everybody,
    record: { bannerDes: 'activitySpin002' },
  },
  {
    id: 77,
    showUiType: 'ActivityHammerBoss',
    priority: 34,
    look: 'warhammer',
    name: 'warhammer_guide_001',
    desc: 'activitydes_77',
    // The popup for a missing item sends every player here.
    isFor: everybody,
  },
  {
    id: 59,
    showUiType: 'ActivityRefugee',
    priority: 32,
    look: 'refugees',
    name: 'activitybannertitle_59',
    desc: 'activitydes_59',
    record: { bannerDes: 'activitybannerdes_59' },
  },
  {
    id: 51,
    showUiType: 'ActivityCrystle',
    priority: 4,
    look: 'crystal',
    name: 'activitybannertitle_51',
    desc: 'activitybannerdes_51',
    record: { recharge: 1 },
  },
]
