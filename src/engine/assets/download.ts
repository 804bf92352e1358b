import { answer, type Loaded } from './answer'
import { imageFiles } from './ImageFile'
import { Texture } from './Texture'

export interface DownloadItem {
  url: string
}

/** Returns the content or an error, or nothing and calls back later. */
export type DownloadHandler = (
  item: DownloadItem,
  callback: (error: unknown, content?: unknown) => void,
) => unknown

const handlers = new Map<string, DownloadHandler>()

/** Says how files with an ending ("bin") are fetched; all others are images. */
export function handleDownloads(ending: string, handler: DownloadHandler): void {
  handlers.set(ending, handler)
}

/** Fetches a file by its address. */
export function download<A = Texture>(url: string, callback: Loaded<A>): void {
  const ending = /\.(\w+)$/.exec(url.replace(/[?#].*/s, ''))?.[1] ?? ''
  const handler = handlers.get(ending.toLowerCase())
  answer(() => (handler ? handled(handler, url) : image(url)) as Promise<A>, callback)
}

const handled = (handler: DownloadHandler, url: string) =>
  new Promise<unknown>((resolve, reject) => {
    const content = handler({ url }, (error, content) => (error ? reject(error) : resolve(content)))
    if (content instanceof Error) reject(content)
    else if (content !== undefined) resolve(content)
  })

async function image(url: string): Promise<Texture> {
  const file = imageFiles.at(url)
  await file.load()
  return new Texture(url, file.width, file.height)
}
