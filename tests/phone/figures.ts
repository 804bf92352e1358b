import type { Download, Phone } from './Phone'
import { tour } from './tour'

/** What the game may cost on a phone, in bytes and requests. None of it depends on the machine. */
export const LIMITS = {
  firstVisit: 2.1e6,
  /** A browser fetches six files at a time, so each six small ones more cost a round trip. */
  requests: 76,
  rounds: 8,
  texturesAtHome: 70e6,
  decodedAfterTour: 160e6,
  panel: 150e3,
}

/** Answers that say what is current, so every visit asks for them. */
const ALWAYS_ASKED = /^\/$|app_config|appServerListServlet|shareconfig/

export const bytesOf = (downloads: Download[]): number => downloads.reduce((sum, { bytes }) => sum + bytes, 0)

/** Plays a first visit, a second one and a tour. */
export async function measureVisits(phone: Phone) {
  const rounds = await phone.visitInRounds()
  const firstVisit = phone.downloads
  const { textures: texturesAtHome } = await phone.memory()
  await phone.visit()
  const known = new Set(firstVisit.map(({ path }) => path))
  const fetchedAgain = phone.downloads
    .map(({ path }) => path)
    .filter(path => known.has(path) && !ALWAYS_ASKED.test(path))
  const keepsIsland = await phone.keeps('TEST_HOME_MAP', () => tour(phone))
  const { decoded: decodedAfterTour } = await phone.memory()
  return { rounds, firstVisit, texturesAtHome, fetchedAgain, decodedAfterTour, keepsIsland }
}

/** One line a round; tables and pictures are only counted. */
export const describeRounds = (rounds: string[][]): string =>
  rounds
    .map((paths, i) => {
      const named = paths.filter(path => !/\/table\/|\.webp$/.test(path)).map(path => path.split('/').at(-1))
      return `${i + 1}: ${paths.length} requests ${named.join(' ')}`
    })
    .join('\n')
