import { fetchWhole } from '../../src/engine/device/browser/fetchWhole'

/** Milliseconds for one file. */
const PATIENCE = 60_000

/** Files that are in the browser's cache, or on their way there. */
const fetched = new Map<string, Promise<unknown>>()

/**
 * Every `import()` of the production build runs through this function. Some browsers never ask again for a module that
 * failed to come, so its files are fetched before it is imported: a fetch can be repeated. They also come side by side.
 */
export async function importFetched<M>(load: () => Promise<M>, files: readonly string[]): Promise<M> {
  await Promise.all(files.map(file => fetchOnce(`${import.meta.env.BASE_URL}${file}`)))
  return load()
}

function fetchOnce(url: string): Promise<unknown> {
  const known = fetched.get(url)
  if (known) return known
  // The page itself has asked for the files of the start, and repeats those that fail.
  const isAsked = document.querySelector(`[href="${url}"], [src="${url}"]`) !== null
  const coming = isAsked ? Promise.resolve() : fetchFile(url)
  fetched.set(url, coming)
  coming.catch(() => fetched.delete(url))
  return coming
}

async function fetchFile(url: string) {
  // Only a file that has been read to its end is kept.
  const { reply } = await fetchWhole(url, { signal: AbortSignal.timeout(PATIENCE) }, file =>
    file.arrayBuffer(),
  )
  if (!reply.ok) throw new Error(`No script at ${url} (status ${reply.status})`)
}
