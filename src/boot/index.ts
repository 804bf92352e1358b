import './features'
import '@/net/pushes'
import './reset/ResetGame'
import { loadScene } from '@/engine'
import { PFInterface } from '@/platform'
import { SceneName } from './scenes'

export { askAhead } from './start/AppConfigTask'

/**
 * Starts the game on the installed device. The platform is created first, since everything depends on it; the Login
 * scene then starts the rest in order.
 */
export function boot(): void {
  PFInterface.getInst()
  loadScene(SceneName.LOGIN)
}
