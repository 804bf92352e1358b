import { RemoteAssetType, RemoteTextLoader } from '@/display/assets'
import { clearTimer, setTimer } from '@/engine'
import { splitRows } from '../table/parseTable'

export type Texts = ReadonlyMap<string, string>

const LONGEST_PAUSE = 30_000
/** Attempts at one language before the next has its turn. */
const TRIES = 3

/**
 * Fetches the texts of the first language that can be had, retrying with backoff, and returns a cancel function. The
 * result of an abandoned attempt is ignored, since a newer attempt is running.
 */
export function fetchTexts(codes: readonly string[], done: (texts: Texts, code: string) => void): () => void {
  let live: RemoteTextLoader | null = null
  let timer = 0
  let attempts = 0
  const attempt = (pause: number) => {
    const code = codes[Math.floor(attempts++ / TRIES) % codes.length]!
    const again = () => {
      if (live !== loader) return
      live = null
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
