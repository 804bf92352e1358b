/*
 * Starts the view, shows the scene that the address names and shows it anew when the browser moves
 * through its history.
 */
import { usePage } from '@/engine/device/browser'
import { startView } from '@/engine/view/startView'
import { sceneInAddress, showScene } from './scenes'

async function show() {
  const { dataset } = document.documentElement
  // Gone until the new scene stands, so a waiting reader can't mistake the old scene for it.
  delete dataset.ready
  await showScene(sceneInAddress())
  dataset.ready = 'yes'
}

usePage()
await startView(document.body)
window.addEventListener('popstate', show)
await show()
