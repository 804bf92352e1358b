import './features'
import '@/net/pushes'
import { PFInterface } from '@/platform'
import { loadLogin } from './reset/ResetGame'

export { askAhead } from './start/AppConfigTask'

/**
 * Starts the game on the installed device. The platform is created first, since everything depends on it; the Login
 * scene then starts the rest in order.
 */
export function boot(): void {
  PFInterface.getInst()
  loadLogin()
}
