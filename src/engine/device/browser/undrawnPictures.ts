import { catalogueOf, type PictureCatalogue, type PictureManifest } from '../../assets/pictures'

/**
 * For developers: the local server draws a picture when it is first needed. Prefabs measure their pictures as they
 * are built, so the page waits for the drawing, and then shows exactly what the production build will.
 */
export function withUndrawnPictures(manifest: PictureManifest, folder: string): PictureCatalogue {
  const drawn = catalogueOf(manifest, folder)
  const undrawn = new Set(manifest.undrawn)
  const addressOf = (paths: readonly string[]) =>
    `${folder}draw?${new URLSearchParams(paths.map(path => ['path', path]))}`
  const take = (paths: readonly string[], status: number, text: string) => {
    if (status !== 200) throw new Error(`"${paths}" could not be drawn: ${text}`)
    const { sheets, pictures }: PictureManifest = JSON.parse(text)
    for (const [path, place] of Object.entries(pictures)) {
      manifest.pictures[path] = { ...place, sheet: manifest.sheets.length + place.sheet }
      undrawn.delete(path)
    }
    manifest.sheets.push(...sheets)
  }
  const prepare = (wanted: readonly string[]) => {
    const missing = wanted.filter(path => undrawn.has(path))
    if (missing.length === 0) return
    const request = new XMLHttpRequest()
    request.open('GET', addressOf(missing), false)
    request.send()
    take(missing, request.status, request.responseText)
  }
  const draw = async (path: string) => {
    const answer = await fetch(addressOf([path]))
    const text = await answer.text()
    // Meanwhile a prefab may have needed it at once.
    if (undrawn.has(path)) take([path], answer.status, text)
  }
  const paths = [...drawn.paths!(), ...undrawn]
  return {
    ...drawn,
    paths: () => paths,
    prepare,
    draw: path => (undrawn.has(path) ? draw(path) : undefined),
    find(path) {
      prepare([path])
      return drawn.find(path)
    },
  }
}
