import { installAssets } from '../../assets/Assets'
import { catalogueOf, type PictureCatalogue, type PictureManifest } from '../../assets/pictures'
import { installSpeaker } from '../../sound/audio'
import { WebSpeaker } from '../../view/sound/WebSpeaker'
import { device, installDevice } from '../currentDevice'
import type { HttpAnswer } from '../http'
import { BrowserDevice } from './BrowserDevice'

/** Lets the engine use the page it runs in. Call it before anything else. */
export function usePage({ pictureFolder = '/art/' } = {}): void {
  installDevice(new BrowserDevice())
  installSpeaker(new WebSpeaker())
  installAssets({ pictures: () => fetchCatalogue(pictureFolder) })
}

async function fetchCatalogue(folder: string): Promise<PictureCatalogue> {
  const answer = await new Promise<HttpAnswer>(resolve =>
    device().request({ url: `${folder}manifest.json` }, resolve),
  )
  if (!answer.ok) throw new Error(`No list of pictures at ${folder} (status ${answer.status})`)
  return catalogueOf(JSON.parse(answer.text) as PictureManifest, folder)
}
