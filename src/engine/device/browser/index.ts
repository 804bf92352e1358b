import { installAssets } from '../../assets/Assets'
import { catalogueOf, type PictureCatalogue, type PictureManifest } from '../../assets/pictures'
import { installSpeaker } from '../../sound/audio'
import { WebSpeaker } from '../../view/sound/WebSpeaker'
import { device, installDevice } from '../currentDevice'
import type { HttpAnswer } from '../http'
import { BrowserDevice } from './BrowserDevice'
import { withUndrawnPictures } from './undrawnPictures'

/** Lets the engine use the page it runs in. Call it before anything else. */
export function usePage(): void {
  installDevice(new BrowserDevice())
  installSpeaker(new WebSpeaker())
  installAssets({ pictures: () => fetchCatalogue('/art/') })
}

export async function fetchCatalogue(folder: string): Promise<PictureCatalogue> {
  const answer = await new Promise<HttpAnswer>(resolve =>
    device().request({ url: `${folder}manifest.json` }, resolve),
  )
  if (!answer.ok) throw new Error(`No list of pictures at ${folder} (status ${answer.status})`)
  const manifest: PictureManifest = JSON.parse(answer.text)
  return import.meta.env.DEV ? withUndrawnPictures(manifest, folder) : catalogueOf(manifest, folder)
}
