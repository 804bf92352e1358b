import { installAssets } from '../../assets/Assets'
import { manifestFrom } from '../../assets/pictureList'
import { catalogueOf, type PictureCatalogue } from '../../assets/pictures'
import { installSpeaker } from '../../sound/audio'
import { WebSpeaker } from '../../view/sound/WebSpeaker'
import { device, installDevice } from '../currentDevice'
import type { HttpAnswer } from '../http'
import { BrowserDevice } from './BrowserDevice'
import { withUndrawnPictures } from './undrawnPictures'

export { catchStepsBack } from './stepsBack'

/** Lets the engine use the page it runs in. Call it before anything else. */
export function usePage(): void {
  installDevice(new BrowserDevice())
  installSpeaker(new WebSpeaker())
  installAssets({ pictures: () => fetchCatalogue() })
}

/** The page names the list of pictures: in a build, its address changes with its content. */
export async function fetchCatalogue(): Promise<PictureCatalogue> {
  const url = document.querySelector('link#pictures')?.getAttribute('href') ?? '/art/manifest.json'
  const folder = url.slice(0, url.lastIndexOf('/') + 1)
  const answer = await new Promise<HttpAnswer>(resolve => device().request({ url }, resolve))
  if (!answer.ok) throw new Error(`No list of pictures at ${url} (status ${answer.status})`)
  const list = JSON.parse(answer.text)
  return import.meta.env.DEV ? withUndrawnPictures(list, folder) : catalogueOf(manifestFrom(list), folder)
}
