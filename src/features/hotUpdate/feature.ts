/*
 * Registers `hotUpdate` so that its code is imported on demand.
 */
import { provideLazily } from '@/framework/service'

provideLazily(
  'hotUpdate',
  () => import('./HotUpdateManager'),
  code => code.HotUpdateManager.getInstance(),
)
