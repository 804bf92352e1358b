/*
 * Registers `jumps` behind a dynamic import; the loaded module itself is the service.
 */
import { provideLazily } from '@/framework/service'

provideLazily(
  'jumps',
  () => import('./jumps'),
  code => code,
)
