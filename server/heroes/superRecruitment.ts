import { type Activity, everybody } from '../activities/Activity'

/** The activity that opens the super recruitment. */
export const SUPER_RECRUITMENT: Activity = {
  id: 44,
  showUiType: 'ActivitySuperHero',
  priority: 0,
  look: 'superHero',
  name: 'activityhero_001',
  desc: 'activityhero_002',
  isFor: everybody,
}
