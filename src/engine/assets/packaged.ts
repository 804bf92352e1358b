/*
 * Builds three tables of loaders for the files under `assets/`; a file is fetched only when its
 * loader is called. Texts take a detour through the device, whose updated copy goes before the
 * packaged one.
 */
import { device } from '../device/currentDevice'
import type { AssetSources } from './Assets'

const modules = import.meta.glob(
  [
    '/assets/**/*.{ts,tsx}',
    // Source material for other assets, not assets themselves.
    '!/assets/{art,fonts,kit,motion}/**',
    '!/assets/sound/synthesiser/**',
    '!/assets/**/*.test.*',
  ],
  { import: 'default' },
)
const texts = import.meta.glob(['/assets/**/*.{txt,json,manifest}', '!/assets/{art,fonts}/**'], {
  query: '?raw',
  import: 'default',
})
const sounds = import.meta.glob('/assets/**/*.{mp3,ogg,wav}', { query: '?url', import: 'default' })

/** What lies in the folder `assets/`, by path without ending. Each file is a chunk of its own. */
export const packaged = {
  prefabs: byPath(modules) as AssetSources['prefabs'],
  texts: byPath(updatedFirst(texts)) as AssetSources['texts'],
  sounds: byPath(sounds) as AssetSources['sounds'],
}

function updatedFirst(files: Record<string, () => Promise<unknown>>) {
  // The device is asked at each call, so an update that arrives after start still counts.
  const text = (file: string) => {
    const updated = device().updatedFile(file)
    return updated ? Promise.resolve(new TextDecoder().decode(updated)) : files[file]!()
  }
  // Keys stay whole file names here, since `updatedFile` is asked by them; `byPath` must shorten
  // them afterwards.
  return Object.fromEntries(Object.keys(files).map(file => [file, () => text(file)]))
}

/**
 * '/assets/sound/click.mp3' becomes 'sound/click'.
 */
function byPath<T>(files: Record<string, T>): Record<string, T> {
  return Object.fromEntries(
    Object.entries(files).map(([file, content]) => [
      file.slice('/assets/'.length).replace(/\.\w+$/, ''),
      content,
    ]),
  )
}
