import { RemoteAssetType, RemoteTextLoader } from '@/display/assets'
import { clearTimer, setTimer } from '@/engine'
import { splitRows } from '../table/parseTable'

export type Texts = ReadonlyMap<string, string>

const LONGEST_PAUSE = 30_000
/** How often the host must say that it lacks a language before the next has its turn. */
const REFUSALS = 3

/**
 * Fetches the texts of the first language that the host has, retrying with backoff, and returns a cancel function. A
 * lost line doesn't change the language. The result of an abandoned attempt is ignored, since a newer attempt is running.
 */
export function fetchTexts(codes: readonly string[], done: (texts: Texts, code: string) => void): () => void {
  let live: RemoteTextLoader | null = null
  let timer = 0
  let refusals = 0
  const attempt = (pause: number) => {
    const code = codes[Math.floor(refusals / REFUSALS) % codes.length]!
    const again = () => {
      if (live !== loader) return
      live = null
      // A file without texts is as good as none.
      if (loader.isMissing || loader.completed) refusals++
      timer = setTimer(() => attempt(Math.min(2 * pause, LONGEST_PAUSE)), pause)
    }
    const take = (_: string, file: string) => {
      const texts = readTexts(file)
      if (live !== loader || texts.size === 0) return
      live = null
      done(texts, code)
    }
    const loader = new RemoteTextLoader(code, RemoteAssetType.Locale, { func: take })
    live = loader
    loader.onError = { handler: again }
    // If the loader completes without having delivered texts, the file was empty: retry.
    loader.onCompleted = { handler: again }
    loader.begin()
  }
  attempt(1000)
  return () => {
    live = null
    clearTimer(timer)
  }
}

/** "id=text" a row. The text may hold more of the signs, and "\n" for a line break. */
function readTexts(file: string): Texts {
  const texts = new Map<string, string>()
  for (const row of splitRows(file)) {
    const end = row.indexOf('=')
    if (end > 0) texts.set(row.slice(0, end), row.slice(end + 1).replaceAll('\\n', '\n'))
  }
  return texts
}
