// A player who knows the game and pays no money: `npm run month` lets him play for thirty days, a quarter of an hour
// three times a day, and prints a line about each; `npm run month 90 1.5` for ninety days and half as often.
import { loadSource, silenceLog } from './loadSource.mjs'

const [days = 30, sittings = 3] = process.argv.slice(2).map(Number)
if (!(days >= 1 && sittings > 0)) {
  console.error('Usage: npm run month [DAYS] [TIMES A DAY]')
  process.exit(2)
}

const { playDays } = await loadSource('/tests/month/playDays.ts')
const print = silenceLog()
await playDays(days, sittings, print)
process.exit(0)
