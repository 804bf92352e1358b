import { catalogueOf, type PictureCatalogue, type PictureManifest } from '../../assets/pictures'

/**
 * For developers: the local server draws a picture when it is first needed. Prefabs measure their pictures as they
 * are built, so the page waits for the drawing, and then shows exactly what the production build will.
 */
export function withUndrawnPictures(manifest: PictureManifest, folder: string): PictureCatalogue {
  const drawn = catalogueOf(manifest, folder)
  const undrawn = new Set(manifest.undrawn)
  const prepare = (wanted: readonly string[]) => {
    const missing = wanted.filter(path => undrawn.has(path))
    if (missing.length === 0) return
    const request = new XMLHttpRequest()
    request.open('GET', `${folder}draw?${new URLSearchParams(missing.map(path => ['path', path]))}`, false)
    request.send()
    if (request.status !== 200) throw new Error(`"${missing}" could not be drawn: ${request.responseText}`)
    const { sheets, pictures }: PictureManifest = JSON.parse(request.responseText)
    for (const [path, place] of Object.entries(pictures)) {
      manifest.pictures[path] = { ...place, sheet: manifest.sheets.length + place.sheet }
      undrawn.delete(path)
    }
    manifest.sheets.push(...sheets)
  }
  const paths = [...drawn.paths!(), ...undrawn]
  return {
    ...drawn,
    paths: () => paths,
    prepare,
    find(path) {
      prepare([path])
      return drawn.find(path)
    },
  }
}
