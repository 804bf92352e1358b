/*
 * Starts the gallery page and shows the scene that the address names, again whenever the browser
 * moves through its history.
 */
import { FakeHost, installHost } from '@/engine'
import { usePage } from '@/engine/device/browser'
import { startView } from '@/engine/view/startView'
import { sceneInAddress, showScene } from './scenes'

if (new URLSearchParams(location.search).has('still')) {
  // For tests, which move the time themselves: `clock.advance(seconds)`.
  const clock = new FakeHost()
  installHost(clock)
  Object.assign(window, { clock })
}
usePage()
await startView(document.body)
window.addEventListener('popstate', () => showScene(sceneInAddress()))
await showScene(sceneInAddress())
// Set only once the first scene is loaded and running, so a script can wait for it.
document.documentElement.dataset.ready = 'yes'
