import './features'
import '@/net/pushes'
import './reset/ResetGame'
import { loadScene } from '@/engine'
import { PFInterface } from '@/platform'
import { SceneName } from './scenes'

/**
 * Starts the game on the device that is installed. The platform comes first, since everything asks it; the Login scene
 * brings up the rest, one after another.
 */
export function boot(): void {
  PFInterface.getInst()
  loadScene(SceneName.LOGIN)
}
