// A player who knows the game and pays no money: `npm run month` lets him play for thirty days, a quarter of an hour
// three times a day, and prints a line about each; `npm run month 90 1.5` for ninety days and half as often.
// `npm run month 85 3 keep` also writes down what he owns, for the ready-made players who have played as long.
import { writeFileSync } from 'node:fs'
import { loadSource, silenceLog } from './loadSource.mjs'
import { root } from './setup.mjs'

const KEPT = [10, 30, 60, 85]
const [days = 30, sittings = 3] = process.argv.slice(2, 4).map(Number)
if (!(days >= 1 && sittings > 0)) {
  console.error('Usage: npm run month [DAYS] [TIMES A DAY] [keep]')
  process.exit(2)
}

const { playDays } = await loadSource('/tests/month/playDays.ts')
const print = silenceLog()
await playDays(days, sittings, print, process.argv[4] === 'keep' ? keep : undefined)
process.exit(0)

/** One line for each part, so that a later version shows what has changed. */
function keep(day, owned) {
  if (!KEPT.includes(day)) return
  const parts = Object.entries(owned).map(
    ([part, kept]) => `${JSON.stringify(part)}: ${JSON.stringify(kept)}`,
  )
  writeFileSync(`${root}server/playedOn/days/day${day}.json`, `{\n${parts.join(',\n')}\n}\n`)
}
